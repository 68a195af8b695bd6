import type { PartSource } from '#kit';
import { icon, picture } from '#kit';
import { camp } from '../palette.ts';
import { gunCard, itemBtn } from './items.ts';

interface Place {
  readonly x: number;
  readonly y: number;
}

const ghost = (name: string, what: string, { x, y }: Place, width: number, top: number, size = 60) =>
  picture(icon(`game-icons:${what}`, size, camp.ink), {
    name,
    x: x + (width - size) / 2,
    y: y + top,
    alpha: 0.3,
  });

/** What belongs into each place for something worn, as long as it is empty: helmet, clothing, backpack, then two guns. */
export const ghosts = (
  places: readonly [Place, Place, Place],
  guns: readonly [Place, Place],
): PartSource[] => [
  ghost('noHelmet', 'brodie-helmet', places[0], itemBtn.width, 20),
  ghost('noClothing', 'kevlar-vest', places[1], itemBtn.width, 20),
  ghost('noPackage', 'backpack', places[2], itemBtn.width, 20),
  ...guns.map((gun, i) => ghost(`noGun_${i + 1}`, 'ak47', gun, gunCard.width, 36, 78)),
];
