import type { FigureBody, PersonLook } from '#kit';
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { heldMouseWeapons } from './mice.ts';
import { heldSwords } from './swords.ts';

/**
 * Duration of one swing with a sword or a computer mouse. The next swing can't start earlier. Mice can be faster, because
 * they push enemies away.
 */
const SWORD_SWING_MS = 330;
const MOUSE_SWING_MS = 300;

interface ArmedLook extends PersonLook {
  /** SVG markup of the weapon in the near hand. */
  readonly weapon?: string;
}

const unarmedBody = person({ carries: 'blade' });
const armedBody: FigureBody<ArmedLook> = {
  ...unarmedBody,
  draw: ({ weapon = null, ...look }) => ({ ...unarmedBody.draw(look), held: weapon }),
};

const actions = (swingMs: number) => ({
  Idle: 'stand',
  Move: 'run',
  Attack: { ...unarmedBody.moves.blade!, ms: swingMs },
});

/** Skin 1 has empty hands. Each of the following skins holds one weapon. */
const skins = (look: PersonLook, weapons: readonly string[]): Record<string, ArmedLook> =>
  Object.fromEntries(
    [look, ...weapons.map((weapon) => ({ ...look, weapon }))].map((skin, i) => [i + 1, skin]),
  );

export default [
  figures({
    path: 'ZovaraZuz/eater',
    body: armedBody,
    skins: skins(cast.king, heldSwords),
    actions: actions(SWORD_SWING_MS),
  }),
  figures({
    path: 'ZovaraZuz/clicker',
    body: armedBody,
    skins: skins(cast.gamer, heldMouseWeapons),
    actions: actions(MOUSE_SWING_MS),
  }),
];
