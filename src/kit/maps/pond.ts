import type { Color, Point } from '../art/index.ts';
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
  const outline = patchOutline(pond);
  const bankWidth = 32;
  const rimWidth = 5;
  const rimBehindBank = strokedPath(rim, bankWidth + 2 * rimWidth, outline);
  const waterWithBank = filledAndStrokedPath(shallow, bank, bankWidth, outline);
  const deepWater = filledPath(deep, patchOutline(pond, 0.74));
  // Half of the bank covers the edge of the water.
  const water = { ...pond, rx: pond.rx - bankWidth / 2, ry: pond.ry - bankWidth / 2 };
  const ripples = strokedPath(light, 5, ripplePaths(water));
  return [rimBehindBank, waterWithBank, deepWater, ripples];
}

/** Returns the paths of three short waves, which are shorter on small ponds. */
function ripplePaths({ x, y, rx, ry }: Patch): string {
  const scale = Math.min(1, rx / 180);
  const [bend, height, halfLength] = [20, -12, 40].map((px) => Math.round(px * scale));
  const starts: Point[] = [
    [x - rx * 0.5, y - ry * 0.3],
    [x + rx * 0.1, y + ry * 0.35],
    [x + rx * 0.3, y - ry * 0.45],
  ];
  return starts
    .map(
      ([startX, startY]) =>
        `M${Math.round(startX)} ${Math.round(startY)} q${bend} ${height} ${halfLength} 0 t${halfLength} 0`,
    )
    .join('');
}

/** Places decorations along the bank of a pond. Those in front are drawn last. */
export const decorationsAlongBank = (
  { x, y, rx, ry }: Patch,
  decorations: readonly Decoration[],
): PartSource[] =>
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
