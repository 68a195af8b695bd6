import type { Color } from '../art/index.ts';
import type { PartSource } from '../describe.ts';
import type { StyledPath } from '../StyledPath.ts';
import { filledAndStrokedPath, filledPath, strokedPath } from '../StyledPath.ts';
import type { Decoration } from './decorationAt.ts';
import { decorationAt } from './decorationAt.ts';
import type { Patch } from './patch.ts';
import { patchOutline } from './patch.ts';

export interface WaterColors {
  readonly shallow: Color;
  readonly deep: Color;
  /** The ground around the water, and the line around that ground. */
  readonly bank: Color;
  readonly rim: Color;
  readonly light: Color;
}

/** Colours for ponds with green banks. */
export const clearWater: WaterColors = {
  shallow: '#7fd6dc',
  deep: '#55bcc9',
  bank: '#cbb98a',
  rim: '#6f7f5a',
  light: '#e4fafb',
};

/** Returns the shapes of a pond: its rim and bank, shallow and deep water, and light ripples. */
export function pondPaths(pond: Patch, { shallow, deep, bank, rim, light }: WaterColors): StyledPath[] {
  const { x, y, rx, ry } = pond;
  const outline = patchOutline(pond);
  // The rim is a wider line behind the bank, so 5 px of it are visible on the outside.
  const rimPath = strokedPath(rim, 42, outline);
  const waterWithBank = filledAndStrokedPath(shallow, bank, 32, outline);
  const deepWater = filledPath(deep, patchOutline(pond, 0.74));

  /** A wavy line, 80 px long. (0, 0) starts it in the middle of the pond, (1, 1) at the lower right. */
  const ripple = (xShare: number, yShare: number) =>
    `M${Math.round(x + rx * xShare)} ${Math.round(y + ry * yShare)} q20 -12 40 0 t40 0`;
  const leftRipple = ripple(-0.5, -0.3);
  const lowerRipple = ripple(0.1, 0.35);
  const rightRipple = ripple(0.3, -0.45);
  const ripples = strokedPath(light, 5, leftRipple + lowerRipple + rightRipple);
  return [rimPath, waterWithBank, deepWater, ripples];
}

/** Places decorations along the bank of a pond. Those in front are drawn last. */
export const alongBank = ({ x, y, rx, ry }: Patch, decorations: readonly Decoration[]): PartSource[] =>
  Array.from({ length: 14 }, (_, i) => {
    // Groups of three with gaps between them, from the top clockwise.
    const [group, indexInGroup] = [Math.floor(i / 3), i % 3];
    const angle = -Math.PI / 2 + group * 1.26 + indexInGroup * 0.24;
    return {
      decoration: decorations[i % decorations.length]!,
      x: Math.round(x + Math.cos(angle) * (rx + 14)),
      y: Math.round(y + Math.sin(angle) * (ry + 18) + 10),
    };
  })
    .sort((a, b) => a.y - b.y)
    .map(({ decoration, ...position }) => decorationAt(decoration, position));
