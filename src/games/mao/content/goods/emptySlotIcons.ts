/*
 * Places faint symbols over five equipment slots, using the widths of the real slot and gun card
 * so that they stay centred if those change. The order of the points decides which symbol goes
 * where. Guns are numbered from 1: `noGun_1` and `noGun_2`.
 */
import type { PartSource } from '#kit';
import { icon, picture } from '#kit';
import { camp } from '../palette.ts';
import { equipmentSlot, gunCard } from './items.ts';

/**
 * The upper left corner of a slot, in the coordinates of the window that gets the icons.
 */
interface Point {
  readonly x: number;
  readonly y: number;
}

/**
 * Centred across but not down: a slot at x 100 with width 120 and size 50 puts the icon at 135.
 */
const emptySlotIcon = (
  name: string,
  iconName: string,
  { x, y }: Point,
  width: number,
  topMargin: number,
  size = 60,
) =>
  picture(icon(`game-icons:${iconName}`, size, camp.ink), {
    name,
    x: x + (width - size) / 2,
    y: y + topMargin,
    alpha: 0.3,
  });

/** Symbols that show what belongs into an empty equipment slot: helmet, armour, backpack and two guns. */
export const emptySlotIcons = (
  armourSlots: readonly [Point, Point, Point],
  gunSlots: readonly [Point, Point],
): PartSource[] => [
  emptySlotIcon('noHelmet', 'brodie-helmet', armourSlots[0], equipmentSlot.width, 13),
  emptySlotIcon('noClothing', 'kevlar-vest', armourSlots[1], equipmentSlot.width, 18, 50),
  emptySlotIcon('noPackage', 'backpack', armourSlots[2], equipmentSlot.width, 18, 50),
  ...gunSlots.map((gun, i) => emptySlotIcon(`noGun_${i + 1}`, 'ak47', gun, gunCard.width, 36, 78)),
];
