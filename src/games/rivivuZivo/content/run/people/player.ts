/*
 * Builds the player's component: ground mark, skin, held items, aiming line, role tag and two
 * flashes of light. `wpType` selects which held item is visible, and `roleIndex` marks the players
 * in the two-player mode. The skin and both weapon pictures are created with null, so this code
 * gives them no art. Attacks address parts by name: slashes also need `arc` and punches need
 * `jab`, which both start at alpha 0 and fade back to it. `fall` and `rise` are one animation with
 * opposite targets, so `rise` restores the angle and alpha that `fall` changed.
 */
import type { Color, TransitionSource } from '#kit';
import {
  art,
  artAt,
  box,
  bullet,
  component,
  disc,
  groundShadow,
  line,
  outlined,
  oval,
  picture,
  slashArc,
  stroke,
} from '#kit';
import { HELD_ITEM_SCALE } from '../../../constants.ts';
import { punchAnimation, slashAnimation } from './attackAnimations.ts';
import {
  FEET_POSITION,
  figurePlacement,
  HAND_Y,
  PERSON_HEIGHT,
  PERSON_WIDTH,
  personShadow,
} from './personArt.ts';
import { rolePages, roleStyles, roleTag } from './roleTag.ts';

/**
 * Repeats the box and shadow of `personShadow`, so changing the page of `roleIndex` does not shift
 * the ground mark. With half its stroke the ring reaches 42.5 by 15.5 units from the centre,
 * inside the box of 50 by 18. The page `alone` has no art of its own.
 */
const coloredRing = (color: Color) =>
  artAt(-50, -18, 100, 36, groundShadow(34, 10) + oval(0, 0, 40, 13, 'none', stroke(color, 5)));

/**
 * The part's anchor of -0.5 puts the pivot 14 units left of this 28-unit picture, so the fist's
 * centre is 28 units from the body's middle before scaling. A punch to the left makes `scaleX`
 * negative, which mirrors the fist to the other side.
 */
const fist = artAt(-14, -14, 28, 28, disc(0, 0, 10, '#ffd9ae', outlined) + line('M-3 -3 h6', '#e8b184', 3));

/** Dashed line that shows where a gun will hit. */
const aimingLine = art(
  330,
  10,
  Array.from({ length: 11 }, (_, i) =>
    box(i * 30, 3, 18, 4, 2, '#ffffff', ` opacity="${0.75 - i * 0.06}"`),
  ).join(''),
);

/**
 * A weapon is drawn beside the player's body and turns around the middle of the body. So it can point to the left and
 * to the right.
 */
const heldWeapon = { x: FEET_POSITION.x, y: HAND_Y, width: 175, height: 95, anchor: [0.12, 0.53] } as const;

/**
 * Raised and lowered angle; a slash to the left uses 95 and -60. In 320 ms the blade is up at 80
 * ms, down at 176 ms, and returns from 192 to 320 ms. The arc of light sweeps from 80 to 192 ms
 * and has faded by 256 ms.
 */
const SLASH_ANGLES = [-95, 60] as const;

/** The player falls to the ground and drops the weapon, or stands up again. */
const lieDownAnimation = (angle: number, heldItemAlpha: number): TransitionSource => ({
  steps: [
    { part: 'skin', to: { angle }, ms: 260, ease: 'quadIn' },
    ...['jzwp', 'ycwp', 'qtwp', 'line'].map((part) => ({ part, to: { alpha: heldItemAlpha }, ms: 120 })),
  ],
});

/** The player with a melee weapon (`jzwp`), a gun (`ycwp`) or bare fists (`qtwp`). */
export const player = component('Player', PERSON_WIDTH, PERSON_HEIGHT, {
  id: 'ap8g6g',
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: { wpType: ['fist', 'bare', 'melee', 'gun'], roleIndex: rolePages },
  parts: [
    picture(personShadow, {
      name: 'bg',
      index: 0,
      ...FEET_POSITION,
      pages: {
        roleIndex: {
          first: { art: coloredRing(roleStyles.first[0]) },
          second: { art: coloredRing(roleStyles.second[0]) },
        },
      },
    }),
    picture(null, {
      name: 'skin',
      index: 1,
      ...figurePlacement,
    }),
    picture(null, {
      name: 'jzwp',
      index: 2,
      ...heldWeapon,
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['melee'] },
    }),
    picture(aimingLine, {
      name: 'line',
      index: 3,
      x: FEET_POSITION.x,
      y: HAND_Y,
      anchor: [-0.24, 0.5],
      visibleOn: { wpType: ['gun'] },
    }),
    picture(null, {
      name: 'ycwp',
      index: 4,
      ...heldWeapon,
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['gun'] },
    }),
    roleTag({ name: 'tag', index: 5, x: FEET_POSITION.x, y: -14 }),
    picture(fist, {
      name: 'qtwp',
      index: 6,
      x: FEET_POSITION.x,
      y: HAND_Y,
      anchor: [-0.5, 0.5],
      scaleX: HELD_ITEM_SCALE,
      scaleY: HELD_ITEM_SCALE,
      visibleOn: { wpType: ['fist', 'bare'] },
    }),
    picture(slashArc(180, '#ffe9a0'), { name: 'arc', x: FEET_POSITION.x, y: HAND_Y, alpha: 0 }),
    picture(bullet(64, '#ffe9a0'), { name: 'jab', x: FEET_POSITION.x, y: HAND_Y, alpha: 0 }),
  ],
  transitions: {
    atk: slashAnimation('jzwp', SLASH_ANGLES, 320),
    atkLeft: slashAnimation('jzwp', SLASH_ANGLES, 320, 'left'),
    qtAtk: punchAnimation('qtwp', FEET_POSITION.x, 260),
    qtAtkLeft: punchAnimation('qtwp', FEET_POSITION.x, 260, 'left'),
    shot: {
      steps: [
        { part: 'ycwp', to: { scaleX: HELD_ITEM_SCALE * 0.8 }, ms: 50 },
        { part: 'ycwp', at: 50, to: { scaleX: HELD_ITEM_SCALE }, ms: 160 },
      ],
    },
    fall: lieDownAnimation(-88, 0),
    rise: lieDownAnimation(0, 1),
  },
});
