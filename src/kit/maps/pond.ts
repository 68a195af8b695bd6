import type { Color } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import type { Way } from '../ways.ts';
import { filled, lined } from '../ways.ts';
import type { Patch } from './patch.ts';
import { outlineOf } from './patch.ts';
import type { Thing } from './stand.ts';
import { stand } from './stand.ts';

export interface Water {
  readonly shallow: Color;
  readonly deep: Color;
  /** The ground around it, and the line around that. */
  readonly bank: Color;
  readonly rim: Color;
  readonly light: Color;
}

/** Between green banks. */
export const clearWater: Water = {
  shallow: '#7fd6dc',
  deep: '#55bcc9',
  bank: '#cbb98a',
  rim: '#6f7f5a',
  light: '#e4fafb',
};

/** What the game draws of a pond: its rim and bank, the shallows, the deep and some light on it. */
export function pondWays(pond: Patch, { shallow, deep, bank, rim, light }: Water): Way[] {
  const { x, y, across, down } = pond;
  const ripple = (byX: number, byY: number) =>
    `M${Math.round(x + across * byX)} ${Math.round(y + down * byY)} q20 -12 40 0 t40 0`;
  return [
    lined(rim, 42, outlineOf(pond)),
    [outlineOf(pond), shallow, bank, 32],
    filled(deep, outlineOf(pond, 0.74)),
    lined(light, 5, ripple(-0.5, -0.3) + ripple(0.1, 0.35) + ripple(0.3, -0.45)),
  ];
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
