import type { Art } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import { picture } from '../describe.ts';

/** A pond's middle, and half its width and height. */
export interface Pond {
  readonly x: number;
  readonly y: number;
  readonly across: number;
  readonly down: number;
}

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

/** How far a curve's handles reach for a quarter of an ellipse. */
const ROUND = 0.56;

/** Rounder on one side than on the other; `part` is its size beside the whole pond. */
export function pondOutline({ x, y, across, down }: Pond, part = 1): string {
  const [w, h] = [across * part, down * part];
  const [top, bottom] = [x + w * 0.25, x - w * 0.2];
  const [left, right] = [x - w, x + w];
  const bend = h * ROUND;
  const curves = [
    [left, y - bend, top - (top - left) * ROUND, y - h, top, y - h],
    [top + (right - top) * ROUND, y - h, right, y - bend, right, y],
    [right, y + bend, bottom + (right - bottom) * ROUND, y + h, bottom, y + h],
    [bottom - (bottom - left) * ROUND, y + h, left, y + bend, left, y],
  ];
  return `M${left} ${y}${curves.map((curve) => `C${curve.map(Math.round).join(' ')}`).join('')}z`;
}

/** What the game draws of a pond: its rim and bank, the shallows, the deep and some light on it. */
export function pondWays(pond: Pond, { shallow, deep, bank, rim, light }: Water) {
  const { x, y, across, down } = pond;
  const ripple = (byX: number, byY: number) =>
    `M${Math.round(x + across * byX)} ${Math.round(y + down * byY)} q20 -12 40 0 t40 0`;
  return [
    [pondOutline(pond), null, rim, 42],
    [pondOutline(pond), shallow, bank, 32],
    [pondOutline(pond, 0.74), deep, 0, 0],
    [ripple(-0.5, -0.3) + ripple(0.1, 0.35) + ripple(0.3, -0.45), null, light, 5],
  ] as const;
}

/** Things that stand along the bank, the nearest ones drawn last. */
export const alongBank = ({ x, y, across, down }: Pond, things: readonly Art[]): PartSource[] =>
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
    .map(({ thing, ...place }) => picture(thing, place));
