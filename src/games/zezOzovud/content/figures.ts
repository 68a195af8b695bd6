/*
 * Builds the animated figures of the player and the pets. The looks and held items come from the
 * tables in the goods module, and one two-handed swing serves both sets as their attack. That
 * swing lasts 420 ms and sends its hit event at 0.76, about 319 ms in, at the fourth of its five
 * poses.
 */
import type { Move, PersonLook } from '#kit';
import { figures, person } from '#kit';
import { petBody, pets, weapons } from './goods.ts';

/** A swing with both hands. The game deals the damage at the end of the move, just after the tool has hit. */
const attackMove: Move = {
  ms: 420,
  poseMoments: [0, 0.42, 0.6, 0.76, 1],
  bones: {
    hips: { x: [-2, -6, 3, 6, 2], y: [3, 0, 4, 8, 5] },
    chest: { rotation: [4, -16, 10, 26, 14] },
    head: { rotation: [2, -8, 4, 14, 8] },
    nearFoot: { x: -9 },
    farFoot: { x: 8 },
    nearArm: { rotation: [-30, -168, -90, -46, -34] },
    nearFore: { rotation: [-50, -38, -20, -16, -34] },
    held: { rotation: [-36, -142, -50, 44, 14] },
  },
  grips: { farHand: ['held', 20, 0] },
  lookChanges: { face: { 0.5: 'shout', 0.95: '' } },
  events: { 0.76: 'hit' },
};

/**
 * Holds no item, so each user adds its own: the skins below and the boost scene spread this look
 * and set `held`.
 */
export const roleLook: PersonLook = {
  hat: 'band',
  hatColor: '#e2493b',
  hair: 'spiky',
  hairColor: '#3b2a3c',
  clothes: 'vest',
  coatColor: '#3f7fd0',
  trimColor: '#ffe9c8',
  gloveColor: '#8a5a3c',
  bootColor: '#6a4433',
  mood: 'glad',
};

/**
 * The pets below list their own actions, without `yidong`.
 */
const actions = { daiji: 'stand', yidong: 'run', gongji: attackMove };

/**
 * Skin names are lookup keys: weapon skins reuse the keys of `weapons`, and pet 2 becomes `pet2`.
 */
export default [
  figures({
    path: 'ZezOzovud/juese',
    body: person({ carries: 'tool' }),
    skins: {
      kongshou: roleLook,
      ...Object.fromEntries(
        Object.entries(weapons).map(([name, [held, heldItemColor]]) => [
          name,
          { ...roleLook, held, heldItemColor },
        ]),
      ),
    },
    actions,
    scale: 0.95,
  }),
  figures({
    path: 'ZezOzovud/chongwu',
    body: petBody,
    skins: Object.fromEntries(Object.entries(pets).map(([id, look]) => [`pet${id}`, look])),
    actions: { daiji: 'stand', gongji: attackMove },
    scale: 0.8,
  }),
];
