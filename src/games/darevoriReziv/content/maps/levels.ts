/*
 * Builds the five battle maps when the module loads. Each combines the shared layout with a
 * palette, a width, a kind of ground and the background that `landscapes` holds under the same
 * level number. Decorations are listed from back to front: the rift comes first, so anything near
 * it stands before it, and the tower comes last, in front of the rest.
 */
import type { Art, Color, Palette, PartSource } from '#kit';
import {
  artAt,
  box,
  bush,
  crate,
  crystals,
  fence,
  groundShadow,
  lamp,
  line,
  outlined,
  path,
  picture,
  rock,
  signpost,
  torch,
  tower,
  tree,
} from '#kit';
import { landscapes } from '../landscapes.ts';
import { abyss, dusk, embers, frost, night } from '../palette.ts';
import { rift } from './rift.ts';
import { FLOOR_Y, walledMap } from './walledMap.ts';

/**
 * Draws the rift from which monsters fall. `Battle` creates the monsters at the same distance from the end of the map.
 */
const riftNearEnd = (palette: Palette, width: number, light: Color): PartSource =>
  decoration(rift(palette, light), width - 300);

/**
 * Draws around a point on the ground, with y 0 at the foot and 8 below it for the shadow. Odd
 * seeds give a rounded stone, even ones a cross. `LevelMap2` passes 0 to 5, so the shapes
 * alternate while the scale repeats 1, 1.14, 1.28. Together they make six different graves.
 */
const graveArt = (seed: number): Art =>
  artAt(
    -40,
    -96,
    80,
    104,
    groundShadow(38, 7) +
      (seed % 2
        ? path('M-28 0 V-60 Q-28 -90 0 -90 Q28 -90 28 -60 V0z', '#9aa6bf', outlined) +
          line('M-12 -60 h24 M-12 -46 h24', '#5f6a86', 5)
        : box(-8, -88, 16, 88, 3, '#9aa6bf', outlined) +
          box(-28, -70, 56, 16, 3, '#9aa6bf', outlined) +
          box(-6, -68, 12, 12, 0, '#9aa6bf')),
  );

/**
 * The default y is 496, slightly behind the feet at 500 but still on the ground, which begins at
 * 486. `riftNearEnd` above refers to this constant before it is initialised. That works because
 * the first call comes with `LevelMap1`, further down. A map built above this line would throw a
 * ReferenceError.
 */
const decoration = (art: Art, x: number, scale = 1, y = FLOOR_Y - 4): PartSource =>
  picture(art, { x, y, scaleX: scale, scaleY: scale });

/** The player defends this tower, at the left end of every level. */
const fortTower = (p: Palette): PartSource => decoration(tower(p), 44, 2);

/**
 * The rift moves with the width: it stands at 1380, 1600 or 1820. Other decorations keep their
 * fixed x, such as the rock at 1860 in the medium maps, so check them after changing a width.
 */
const [SHORT_MAP_WIDTH, MEDIUM_MAP_WIDTH, LONG_MAP_WIDTH] = [1680, 1900, 2120];
/**
 * The floor index of 16 puts the scenery at 15, one below it. The solid ends reach 110 in from the
 * left and 60 from the right, so in the short map the right one starts at 1620. `as const` is
 * needed because `walledMap` expects tuples, and plain arrays of numbers wouldn't fit.
 */
const commonLayout = { wallWidths: [110, 60], wallChildIndexes: [16, 18, 19] } as const;

/** Fields in front of the gate, at dusk. */
export const LevelMap1 = walledMap('LevelMap1', {
  ...commonLayout,
  palette: dusk,
  width: SHORT_MAP_WIDTH,
  background: landscapes[1].background,
  ground: 'earth',
  decorations: [
    riftNearEnd(dusk, SHORT_MAP_WIDTH, '#b46aff'),
    decoration(tree(dusk, 'autumn', 2), 470, 1.2),
    decoration(fence(3), 620),
    decoration(signpost(dusk, 'right'), 330),
    decoration(bush(dusk, 1), 980),
    decoration(tree(dusk, 'bare', 1), 1120, 1.3),
    decoration(crate(dusk), 1222),
    decoration(tree(dusk, 'autumn', 5), 1620, 1.5),
    fortTower(dusk),
  ],
});

/** A graveyard in the moonlight. */
export const LevelMap2 = walledMap('LevelMap2', {
  ...commonLayout,
  palette: night,
  width: MEDIUM_MAP_WIDTH,
  background: landscapes[2].background,
  ground: 'grass',
  decorations: [
    riftNearEnd(night, MEDIUM_MAP_WIDTH, '#4fd8ff'),
    ...[420, 600, 860, 1040, 1300, 1440].map((x, i) => decoration(graveArt(i), x, 1 + (i % 3) * 0.14)),
    decoration(tree(night, 'bare', 2), 730, 1.5),
    decoration(lamp(true), 960),
    decoration(tree(night, 'bare', 4), 1200, 1.3),
    decoration(lamp(true), 1370),
    decoration(rock(night, 3), 1860, 2.2),
    fortTower(night),
  ],
});

/** The mountain of the dragon. */
export const LevelMap3 = walledMap('LevelMap3', {
  ...commonLayout,
  palette: embers,
  width: LONG_MAP_WIDTH,
  background: landscapes[3].background,
  ground: 'rock',
  decorations: [
    riftNearEnd(embers, LONG_MAP_WIDTH, '#ff8a3c'),
    decoration(crystals('#ff7a3c'), 450, 1.1),
    decoration(rock(embers, 1), 640, 1.3),
    decoration(tree(embers, 'bare', 3), 820, 1.4),
    decoration(crystals('#ffb04a'), 1060, 1.4),
    decoration(rock(embers, 2), 1290, 1.6),
    decoration(crystals('#ff5a4a'), 1500, 1.2),
    decoration(tree(embers, 'bare', 5), 1620, 1.5),
    decoration(rock(embers, 4), 2080, 2.4),
    fortTower(embers),
  ],
});

/** A snowy mountain pass. */
export const LevelMap4 = walledMap('LevelMap4', {
  ...commonLayout,
  palette: frost,
  width: MEDIUM_MAP_WIDTH,
  background: landscapes[4].background,
  ground: 'snow',
  decorations: [
    riftNearEnd(frost, MEDIUM_MAP_WIDTH, '#8fe8ff'),
    decoration(tree(frost, 'snowy', 1), 400, 1.3),
    decoration(crystals('#8fe8ff'), 580, 1.1),
    decoration(tree(frost, 'snowy', 4), 760, 1.6),
    decoration(rock(frost, 2), 980, 1.4),
    decoration(crystals('#b0d8ff'), 1180, 1.5),
    decoration(tree(frost, 'snowy', 2), 1380, 1.4),
    decoration(rock(frost, 5), 1860, 2.2),
    fortTower(frost),
  ],
});

/** The world behind the rifts. */
export const LevelMap5 = walledMap('LevelMap5', {
  ...commonLayout,
  palette: abyss,
  width: LONG_MAP_WIDTH,
  background: landscapes[5].background,
  ground: 'rock',
  decorations: [
    riftNearEnd(abyss, LONG_MAP_WIDTH, '#ff5ac8'),
    decoration(crystals('#c07aff'), 430, 1.4),
    decoration(tree(abyss, 'bare', 6), 640, 1.5),
    decoration(torch(abyss), 820, 1.3),
    decoration(rock(abyss, 1), 1000, 1.6),
    decoration(crystals('#ff5ac8'), 1220, 1.2),
    decoration(torch(abyss), 1420, 1.3),
    decoration(tree(abyss, 'bare', 3), 1620, 1.7),
    decoration(crystals('#8a5aff'), 2060, 2),
    fortTower(abyss),
  ],
});
