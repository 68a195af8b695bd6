import type { Art, Color, Held } from '#kit';
import { heldPicture, ores } from '#kit';
import { numbered } from './minerals.ts';

/** Weapons lie across their picture, the grip at the lower left: so they are held, too. */
export const WEAPON = 84;

const drawn = (weapons: readonly (readonly [Held, Color])[]): Art[] =>
  weapons.map(([kind, color]) => heldPicture(kind, WEAPON, color));

const crafted = drawn([
  ['sword', '#c08a50'],
  ['sword', '#a3a8b6'],
  ['sword', ores.copper],
  ['sword', '#e6eef6'],
  ['greatsword', ores.gold],
  ['greatsword', ores.emerald],
  ['greatsword', '#f23f86'],
  ['greatsword', ores.diamond],
  ['trident', '#3fc8d8'],
  ['greatsword', '#6a5560'],
  ['greatsword', '#5a3fa0'],
  ['greatsword', '#e0412a'],
  ['greatsword', '#7ab8ff'],
  ['launcher', '#ffb02e'],
  ['bow', '#b56cf2'],
]);
const bought = drawn([
  ['katana', '#e6eef6'],
  ['axe', '#c3ced9'],
  ['katana', '#ff9f5c'],
  ['wand', '#6be36b'],
  ['saber', '#8a6af0'],
  ['saber', '#4ad0c8'],
  ['saber', '#fff1d0'],
  ['saber', '#3fae5a'],
  ['greatsword', '#d8342a'],
  ['greatsword', '#fff6d8'],
  ['greatsword', '#8a2a5a'],
  ['greatsword', '#ffe27a'],
]);

export const weapons: Record<string, Art> = {
  ...numbered('t', crafted, 101),
  ...numbered('t', bought, 1001),
};
