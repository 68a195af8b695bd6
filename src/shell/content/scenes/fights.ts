/*
 * Composes the scenes of fighting games as constants that are built when the module loads, so a
 * constant used by a scene has to stand above it. Each call of `scene` takes the fixed layers
 * first and then the actors, and later ones are painted over earlier ones. `character` gives a
 * figure a ground shadow unless its stance is airborne. `actor` gives none, which also holds for
 * the mirrored fighters, because `facingLeft` returns finished art that only `actor` accepts.
 */
import type { Art, Color } from '#kit';
import {
  arena,
  artAt,
  at,
  box,
  candyland,
  cave,
  compose,
  crate,
  desert,
  disc,
  farm,
  house,
  meadow,
  mirrored,
  outlined,
  palettes,
  path,
  scaled,
  templeCourt,
  tower,
  turned,
  verticalGradient,
} from '#kit';
import { cast } from '../cast/cast.ts';
import { posed } from '../cast/posed.ts';
import { stances } from '../cast/stances.ts';
import { centeredIcon, flash, glowAt, glowingBackdrop, iconAt, sceneDrawing, sparkle } from './pieces.ts';
import { actor, backdropView, character, scene } from './Scene.ts';

/**
 * Colours both the temple courtyard and the last tower, so a change shows in two scenes.
 */
const { dojo } = palettes;
/**
 * Takes the same arguments as `posed`, and follows along if those change.
 */
const facingLeft = (...person: Parameters<typeof posed>) => mirrored(posed(...person));

/** A fighter with a staff in the courtyard of a temple. */
export const staffFighter = scene(
  [backdropView(templeCourt(dojo), 800, 610)],
  character({ ...cast.monk, held: 'staff' }, 200, stances.guards, { size: 1.08 }),
);

/** Two fighters in an arena. */
export const arenaBrawl = scene(
  [backdropView(arena(palettes.arena), 800, 600), flash(202, -70, 96)],
  character(cast.red, 104, stances.punches),
  actor(facingLeft(cast.villain, stances.punches), 300, 0, 'bobs'),
);

/**
 * Drawn directly in scene coordinates, from x = 164 to x = 244, so that it strikes between the
 * neighbours at 94 and 308. If they move, these numbers have to move too.
 */
const lightning = path(
  'M214 -178 L164 -88 h32 L180 -14 L244 -112 h-36 L238 -178z',
  verticalGradient('#fff08a', '#ff9a1f'),
  outlined,
);

/** Two angry neighbours with a shovel and a hammer. */
export const neighbourDuel = scene(
  [
    backdropView(farm(palettes.farm), 620, 560),
    at(70, -22, scaled(0.72, house(palettes.farm, 1))),
    at(336, -22, scaled(0.72, house(palettes.sea, 2))),
    sceneDrawing(lightning),
  ],
  character({ ...cast.farmer, heldInOtherHand: 'shovel' }, 94, stances.strikes),
  actor(facingLeft({ ...cast.smith, heldInOtherHand: 'hammer' }, stances.strikes), 308, 0, 'bobs'),
);

/**
 * The origin is the middle of the card, as in `centeredIcon`, so the picture needs no shift.
 */
function cardWithPicture(color: Color, picture: Art): Art {
  // Reaches from -52 to 52 and from -74 to 74. The art area below is 4 units larger on each side,
  // which leaves room for the outline.
  const card = box(-52, -74, 104, 148, 14, '#ffffff', outlined);
  // Lies 10 units inside the card on each side, which leaves a white border.
  const background = box(-42, -64, 84, 128, 9, verticalGradient('#ffffff', color));
  return compose(artAt(-56, -78, 112, 156, card + background), picture);
}

/** Three cards of a card battle. */
export const cardFight = scene(
  [
    glowingBackdrop('#2f2480', '#9a5cf0', '#e0b0ff'),
    sceneDrawing(sparkle(52, -170, 14) + sparkle(352, -150, 13) + sparkle(340, 0, 9)),
  ],
  actor(turned(-14, cardWithPicture('#8cc8ff', centeredIcon('noto:shield', 68))), 96, -68, 'sways'),
  actor(turned(14, cardWithPicture('#ffc766', centeredIcon('noto:fire', 68))), 304, -68, 'sways'),
  actor(scaled(1.12, cardWithPicture('#ff9db4', centeredIcon('noto:crossed-swords', 74))), 200, -82, 'hops'),
);

/** A floating flame with eyes. */
function soul(color: Color): Art {
  // Starts at the bottom (0, 30), runs up the left side to the tip at (16, -62) and returns on the
  // right. The steps are relative, so changing one shifts all that follow.
  const flameShape =
    'M0 30 q-30 0 -28 -30 q2 -18 17 -29 q0 14 9 14 q-4 -29 18 -47 q-4 29 9 40 q10 9 6 23 q-6 29 -31 29z';
  // White at one end of the gradient, so that souls differ only in the other colour and the glow.
  const flame = path(flameShape, verticalGradient('#ffffff', color), outlined);
  const eyes = disc(-8, 4, 4.5, '#17385c') + disc(9, 4, 4.5, '#17385c');
  // The order matters: the glow lies behind the flame and the eyes on top. The area is 88 wide,
  // just enough for a glow with radius 44.
  return artAt(-44, -70, 88, 110, glowAt(0, 0, 44, color) + flame + eyes);
}

/** A swordsman who collects souls in a cave. */
export const soulCollector = scene(
  [backdropView(cave(palettes.space), 800, 620), sceneDrawing(glowAt(280, -80, 170, '#4fd8ff'))],
  actor(soul('#58e0ff'), 262, -92, 'drifts'),
  actor(soul('#b8a0ff'), 336, -30, 'drifts'),
  actor(soul('#7af0c8'), 352, -136, 'drifts'),
  character(
    {
      ...cast.immortal,
      heldInOtherHand: 'katana',
      coatColor: '#3f5fc8',
      trimColor: '#8ae6ff',
      trouserColor: '#2f3f88',
    },
    120,
    stances.strikes,
  ),
);

/** A cat with a rifle, and a parachute with supplies. */
export const catWithRifle = scene(
  [backdropView(desert(palettes.desert), 560, 590), at(322, 6, scaled(0.8, crate(palettes.farm)))],
  actor(centeredIcon('noto:parachute', 92), 318, -132, 'sways'),
  character({ ...cast.cat, held: 'rifle' }, 128, stances.aims, { size: 1.08 }),
);

/** A tamer with a hammer and a pet against an ogre. */
export const petFight = scene(
  [backdropView(candyland(palettes.candy), 760, 610), iconAt('noto:egg', 176, -18, 44, 8)],
  actor(centeredIcon('noto:ogre', 118), 312, -62, 'sways'),
  actor(centeredIcon('noto:hatching-chick', 74), 226, -36, 'hops'),
  character({ ...cast.tamer, heldInOtherHand: 'hammer' }, 92, { ...stances.strikes, face: 'happy' }),
);

/**
 * The four colours have to follow the spread, otherwise those of the arena would replace them.
 */
const eveningPalette = {
  ...palettes.arena,
  sky: '#5a3f8c',
  haze: '#ffb070',
  leaf: '#7a4f6a',
  ground: '#a8825c',
} as const;

/** Zombies that attack the last tower. */
export const towerDefence = scene(
  [backdropView(meadow(eveningPalette), 800, 600), at(82, 10, scaled(0.86, tower(dojo)))],
  actor(centeredIcon('noto:bomb', 50), 168, -128, 'drifts'),
  actor(facingLeft(cast.zombie, stances.gropes), 246, 0, 'sways'),
  actor(
    facingLeft({ ...cast.zombie, coatColor: '#5a6a8a', hairColor: '#7a4a2c' }, stances.gropes),
    330,
    6,
    'sways',
  ),
);
