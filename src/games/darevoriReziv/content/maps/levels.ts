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
import { lands } from '../lands.ts';
import { abyss, dusk, embers, frost, night } from '../palette.ts';
import { FLOOR, field } from './field.ts';
import { rift } from './rift.ts';

/** Out of its rift they drop, 300 px before the end of the map. */
const opening = (palette: Palette, width: number, light: Color): PartSource =>
  standing(rift(palette, light), width - 300);

const grave = (seed: number): Art =>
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

const standing = (art: Art, x: number, scale = 1, y = FLOOR - 4): PartSource =>
  picture(art, { x, y, scaleX: scale, scaleY: scale });

/** The fort that is defended, at the left end of all levels. */
const fort = (p: Palette): PartSource => standing(tower(p), 44, 2);

const [SHORT, MIDDLE, LONG] = [1680, 1900, 2120];
const common = { ends: [110, 60], walls: [16, 18, 19] } as const;

/** Fields before the gate, at dusk. */
export const LevelMap1 = field('LevelMap1', {
  ...common,
  palette: dusk,
  width: SHORT,
  far: lands[1].far,
  ground: 'earth',
  things: [
    opening(dusk, SHORT, '#b46aff'),
    standing(tree(dusk, 'autumn', 2), 470, 1.2),
    standing(fence(3), 620),
    standing(signpost(dusk, 'right'), 330),
    standing(bush(dusk, 1), 980),
    standing(tree(dusk, 'bare', 1), 1120, 1.3),
    standing(crate(dusk), 1222),
    standing(tree(dusk, 'autumn', 5), 1620, 1.5),
    fort(dusk),
  ],
});

/** Graves by moonlight. */
export const LevelMap2 = field('LevelMap2', {
  ...common,
  palette: night,
  width: MIDDLE,
  far: lands[2].far,
  ground: 'grass',
  things: [
    opening(night, MIDDLE, '#4fd8ff'),
    ...[420, 600, 860, 1040, 1300, 1440].map((x, i) => standing(grave(i), x, 1 + (i % 3) * 0.14)),
    standing(tree(night, 'bare', 2), 730, 1.5),
    standing(lamp(true), 960),
    standing(tree(night, 'bare', 4), 1200, 1.3),
    standing(lamp(true), 1370),
    standing(rock(night, 3), 1860, 2.2),
    fort(night),
  ],
});

/** Where the dragon lives. */
export const LevelMap3 = field('LevelMap3', {
  ...common,
  palette: embers,
  width: LONG,
  far: lands[3].far,
  ground: 'rock',
  things: [
    opening(embers, LONG, '#ff8a3c'),
    standing(crystals('#ff7a3c'), 450, 1.1),
    standing(rock(embers, 1), 640, 1.3),
    standing(tree(embers, 'bare', 3), 820, 1.4),
    standing(crystals('#ffb04a'), 1060, 1.4),
    standing(rock(embers, 2), 1290, 1.6),
    standing(crystals('#ff5a4a'), 1500, 1.2),
    standing(tree(embers, 'bare', 5), 1620, 1.5),
    standing(rock(embers, 4), 2080, 2.4),
    fort(embers),
  ],
});

/** The pass behind the mountains. */
export const LevelMap4 = field('LevelMap4', {
  ...common,
  palette: frost,
  width: MIDDLE,
  far: lands[4].far,
  ground: 'snow',
  things: [
    opening(frost, MIDDLE, '#8fe8ff'),
    standing(tree(frost, 'snowy', 1), 400, 1.3),
    standing(crystals('#8fe8ff'), 580, 1.1),
    standing(tree(frost, 'snowy', 4), 760, 1.6),
    standing(rock(frost, 2), 980, 1.4),
    standing(crystals('#b0d8ff'), 1180, 1.5),
    standing(tree(frost, 'snowy', 2), 1380, 1.4),
    standing(rock(frost, 5), 1860, 2.2),
    fort(frost),
  ],
});

/** Beyond the last rift. */
export const LevelMap5 = field('LevelMap5', {
  ...common,
  palette: abyss,
  width: LONG,
  far: lands[5].far,
  ground: 'rock',
  things: [
    opening(abyss, LONG, '#ff5ac8'),
    standing(crystals('#c07aff'), 430, 1.4),
    standing(tree(abyss, 'bare', 6), 640, 1.5),
    standing(torch(abyss), 820, 1.3),
    standing(rock(abyss, 1), 1000, 1.6),
    standing(crystals('#ff5ac8'), 1220, 1.2),
    standing(torch(abyss), 1420, 1.3),
    standing(tree(abyss, 'bare', 3), 1620, 1.7),
    standing(crystals('#8a5aff'), 2060, 2),
    fort(abyss),
  ],
});
