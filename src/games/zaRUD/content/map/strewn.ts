import type { Art, PartSource } from '#kit';
import { Chance, cluster, picture } from '#kit';
import type { Area } from './plan.ts';
import { taken } from './plan.ts';

/** Of the rim of a land, where nothing lies. Things are held by their feet: above them there is more of it. */
const RIM = { side: 30, top: 50 } as const;
/** Around somebody who stands there and his name, from his left upper corner. */
const STAND = { left: -10, top: -84, right: 205, bottom: 210 } as const;
/** Wider things lie alone, smaller ones in groups, px from one to the next. */
const [SMALL, APART] = [70, 32] as const;

const isFree = ({ x = 0, y = 0 }: Pick<PartSource, 'x' | 'y'>): boolean =>
  taken.every(
    ([left, top]) =>
      x < left + STAND.left || x > left + STAND.right || y < top + STAND.top || y > top + STAND.bottom,
  );

/** What lies and grows in an area, one thing or group in each square of some size. */
export function strewn(what: readonly Art[], [left, top, width, height]: Area, square: number): PartSource[] {
  const chance = new Chance(left + top);
  const [across, down] = [width - 2 * RIM.side, height - 2 * RIM.side];
  const [columns, rows] = [Math.round(across / square), Math.round(down / square)];
  const aside = () => chance.between(0.3, 0.7);
  return Array.from({ length: columns * rows }, (_, i) => ({
    x: Math.round(left + RIM.side + ((i % columns) + aside()) * (across / columns)),
    y: Math.round(top + RIM.top + (Math.floor(i / columns) + aside()) * (down / rows)),
  }))
    .filter(isFree)
    .flatMap((place, i) => {
      const thing = what[(i * 2 + Math.floor(i / what.length)) % what.length]!;
      return thing.width > SMALL
        ? [picture(thing, place)]
        : cluster(chance, [thing], 2 + (i % 3), place, APART).filter(isFree);
    });
}
