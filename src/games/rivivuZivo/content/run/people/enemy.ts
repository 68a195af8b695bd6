/*
 * Builds the component of an enemy: shadow, body, baton, health bar, name and alarm sign in one
 * area anchored at the feet. The table of looks feeds both the page names of `tx` and the art of
 * each page, so the two cannot drift apart. Transitions find their parts by name, so a renamed
 * part must be renamed in the animations too. The left-hand transitions reuse the same animations
 * with mirrored angles.
 */
import type { PersonLook, TransitionSource } from '#kit';
import { artAt, box, component, disc, hpBar, line, outlined, picture, place, text, whiteTextOn } from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';
import { campusPalette } from '../../palette.ts';
import { swingAnimation } from './attackAnimations.ts';
import {
  FEET_POSITION,
  figurePlacement,
  HAND_Y,
  PERSON_HEIGHT,
  PERSON_WIDTH,
  personArt,
  personShadow,
} from './personArt.ts';

/** Looks of the enemies. The keys are the pages of the controller `tx`. */
const enemyLooks = {
  guard: {
    hat: 'police',
    clothes: 'jacket',
    coatColor: '#44587a',
    trimColor: '#c8d6ea',
    trouserColor: '#35455f',
    mood: 'angry',
  },
  soldier: { hat: 'soldier', clothes: 'vest', coatColor: '#7a8a4a', trouserColor: '#5f6c3a', mood: 'angry' },
  bully: {
    hair: 'mohawk',
    hairColor: '#f0483c',
    clothes: 'jacket',
    coatColor: '#3a3a48',
    trouserColor: '#4a5a8a',
    mood: 'wild',
  },
  zombie: { head: 'zombie', clothes: 'rags', coatColor: '#8a7a5a', trouserColor: '#5a5a4a' },
  skeleton: { head: 'skull', clothes: 'hoodie', coatColor: '#5a4a7a', trouserColor: '#3a3a4a' },
  robot: { head: 'robot', clothes: 'metal', coatColor: '#9fb0be', trouserColor: '#6f8494' },
  masked: {
    hat: 'ninja',
    hatColor: '#b8403a',
    clothes: 'robe',
    coatColor: '#b8403a',
    trouserColor: '#5a2a2a',
    mood: 'sly',
  },
} as const satisfies Readonly<Record<string, PersonLook>>;
/**
 * Keeps the order of the table. The first key, `guard`, also supplies the default art of the part
 * `skin`, so moving another look to the front changes that default.
 */
const lookPages = Object.keys(enemyLooks);
/**
 * Draws each look once at load and wraps it as `{ art }`, the form that `pages` takes.
 */
const artByLook = Object.fromEntries(
  Object.entries(enemyLooks).map(([page, look]) => [page, { art: personArt(look) }]),
);

/**
 * The handle is drawn last to cover the left end of the stick. The part's anchor of -0.12 puts the
 * pivot about 11.5 units (0.12 * 96) left of the picture, so the baton circles the body at a
 * distance.
 */
const baton = artAt(
  -10,
  -14,
  96,
  28,
  box(-6, -7, 86, 14, 7, '#6a4a38', outlined) +
    line('M6 -2 H66', '#a37a5c', 4) +
    box(-6, -8, 24, 16, 6, '#3d4250', outlined),
);

/**
 * A line and a dot form an exclamation mark. The box leaves 4 units around the disc of radius 18
 * for its outline.
 */
const alarmMark = artAt(
  -22,
  -22,
  44,
  44,
  disc(0, 0, 18, '#ff4b33', outlined) + line('M0 -9 V2', '#ffffff', 6) + disc(0, 9, 3.4, '#ffffff'),
);

/**
 * Raised and lowered angle. In a swing of 420 ms the baton is up at 105 ms, down at 231 ms, and
 * returns from 252 to 420 ms.
 */
const SWING_ANGLES = [-110, 70] as const;

/**
 * The body tips over in 260 ms, lies until 420 ms, then fades out with its shadow by 680 ms. The
 * sign of `angle` sets the side. No transition here makes the faded parts visible again.
 */
const fallAnimation = (angle: number): TransitionSource => ({
  steps: [
    { part: 'hpBar', to: { alpha: 0 } },
    { part: 'alarm', to: { alpha: 0 } },
    { part: 'qtwp', to: { alpha: 0 }, ms: 120 },
    { part: 'skin', to: { angle }, ms: 260, ease: 'quadIn' },
    { part: 'skin', at: 420, to: { alpha: 0 }, ms: 260 },
    { part: 'bg', at: 420, to: { alpha: 0 }, ms: 260 },
  ],
});

/** An enemy with its baton (`qtwp`). The controller `tx` selects what it looks like. */
export const enemy = component('Enemy', PERSON_WIDTH, PERSON_HEIGHT, {
  id: 'ap8g5m',
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { wpType: ['club'], tx: lookPages, mood: ['calm', 'roused'] },
  parts: [
    picture(personShadow, { name: 'bg', index: 0, ...FEET_POSITION }),
    picture(artByLook[lookPages[0]!]!.art, {
      name: 'skin',
      index: 2,
      ...figurePlacement,
      pages: { tx: artByLook },
    }),
    picture(null, { name: 'ycwp', index: 3, x: FEET_POSITION.x, y: HAND_Y }),
    place(hpBar('EnemyHp', campusPalette, 88, 16, 'enemy'), { name: 'hpBar', index: 4, x: 6, y: -26 }),
    picture(baton, {
      name: 'qtwp',
      index: 5,
      x: FEET_POSITION.x,
      y: HAND_Y,
      anchor: [-0.12, 0.5],
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
    }),
    text('', {
      name: 'name',
      index: 6,
      x: -30,
      y: -50,
      width: 160,
      height: 26,
      ...whiteTextOn('#d8342a', 22),
    }),
    // Visible while the enemy has noticed a player.
    picture(alarmMark, {
      name: 'alarm',
      x: PERSON_WIDTH + 12,
      y: -18,
      visibleOn: { mood: ['roused'] },
    }),
  ],
  transitions: {
    atk: swingAnimation('qtwp', SWING_ANGLES, 420),
    qAtk: swingAnimation('qtwp', SWING_ANGLES, 420),
    drop: fallAnimation(88),
    qAtkLeft: swingAnimation('qtwp', SWING_ANGLES, 420, 'left'),
    dropLeft: fallAnimation(-88),
  },
});
