import type { Art, Color, HeldItem } from '#kit';
import { heldItemPicture, icon, oreColors } from '#kit';

const PICTURE_SIZE = 100;

/** Weapons of the shop, by their ids in the weapon table. */
const weapons = {
  1: ['club', '#b9773a'],
  2: ['dagger', '#c3ccd8'],
  3: ['axe', oreColors.copper],
  4: ['saber', '#dfe9f2'],
  5: ['spear', oreColors.silver],
  6: ['hammer', '#ff7a4a'],
  7: ['trident', '#4aa8ff'],
  8: ['greatsword', oreColors.amethyst],
  9: ['katana', oreColors.emerald],
  12: ['hammer', oreColors.sapphire],
  13: ['axe', oreColors.ruby],
  14: ['sword', oreColors.gold],
} as const satisfies Record<number, readonly [HeldItem, Color]>;

/** Pictures of weapons, food and potions. The keys are "wq" and the id in the weapon table. */
export const goodsPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(
    Object.entries(weapons).map(([id, [kind, color]]) => [
      `wq${id}`,
      heldItemPicture(kind, PICTURE_SIZE, color),
    ]),
  ),
  wq10: icon('noto:meat-on-bone', PICTURE_SIZE),
  wq11: icon('game-icons:health-potion', PICTURE_SIZE, '#e8506a'),
};
