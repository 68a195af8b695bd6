import type { PartSource } from '../describe.ts';
import type { Patch } from './patch.ts';
import { outlineOf } from './patch.ts';
import type { Thing } from './stand.ts';
import { stand } from './stand.ts';

export interface Water {
  readonly shallow: number;
  readonly deep: number;
  /** The ground around it, and the line around that. */
  readonly bank: number;
  readonly rim: number;
  readonly light: number;
}

/** Between green banks. */
export const clearWater: Water = {
  shallow: 0x7fd6dc,
  deep: 0x55bcc9,
  bank: 0xcbb98a,
  rim: 0x6f7f5a,
  light: 0xe4fafb,
};

/** What the game draws of a pond: its rim and bank, the shallows, the deep and some light on it. */
export function pondWays(pond: Patch, { shallow, deep, bank, rim, light }: Water) {
  const { x, y, across, down } = pond;
  const ripple = (byX: number, byY: number) =>
    `M${Math.round(x + across * byX)} ${Math.round(y + down * byY)} q20 -12 40 0 t40 0`;
  return [
    [outlineOf(pond), null, rim, 42],
    [outlineOf(pond), shallow, bank, 32],
    [outlineOf(pond, 0.74), deep, 0, 0],
    [ripple(-0.5, -0.3) + ripple(0.1, 0.35) + ripple(0.3, -0.45), null, light, 5],
  ] as const;
}

/** Things that stand along the bank, the nearest ones drawn last. */
export const alongBank = ({ x, y, across, down }: Patch, things: readonly Thing[]): PartSource[] =>
  Array.from({ length: 14 }, (_, i) => {
    // In threes, with room between them.
    const angle = -Math.PI / 2 + Math.floor(i / 3) * 1.26 + (i % 3) * 0.24;
    return {
      thing: things[i % things.length]!,
      x: Math.round(x + Math.cos(angle) * (across + 14)),
      y: Math.round(y + Math.sin(angle) * (down + 18) + 10),
    };
  })
    .sort((a, b) => a.y - b.y)
    .map(({ thing, ...place }) => stand(thing, place));
