import type { Art, PartSource } from '#kit';
import { Chance, decorationCluster, picture } from '#kit';
import type { Area } from './mapPlan.ts';
import { occupiedPositions } from './mapPlan.ts';

/**
 * Part of a clearing's edge without decorations. The upper margin is larger, because positions refer to the base of a
 * decoration.
 */
const EDGE_MARGIN = { side: 30, top: 50 } as const;
/** Area without decorations around each monster or event point and its name, relative to the upper left corner. */
const KEPT_FREE_AREA = { left: -10, top: -84, right: 205, bottom: 210 } as const;
/** Decorations up to this width are placed in small groups, wider ones singly. */
const MAX_GROUPED_WIDTH_PX = 70;
/** Distance between the decorations in a group. */
const GROUP_SPACING_PX = 32;

const isFreePosition = ({ x = 0, y = 0 }: Pick<PartSource, 'x' | 'y'>): boolean =>
  occupiedPositions.every(
    ([left, top]) =>
      x < left + KEPT_FREE_AREA.left ||
      x > left + KEPT_FREE_AREA.right ||
      y < top + KEPT_FREE_AREA.top ||
      y > top + KEPT_FREE_AREA.bottom,
  );

/**
 * Scatters decorations over an area. Each cell of a grid, about `spacing` pixels wide, gets one decoration or a small
 * group.
 */
export function scatterDecorations(
  decorations: readonly Art[],
  [left, top, width, height]: Area,
  spacing: number,
): PartSource[] {
  const random = new Chance(left + top);
  const [innerWidth, innerHeight] = [width - 2 * EDGE_MARGIN.side, height - 2 * EDGE_MARGIN.side];
  const [columns, rows] = [Math.round(innerWidth / spacing), Math.round(innerHeight / spacing)];
  const randomShare = () => random.between(0.3, 0.7);
  return Array.from({ length: columns * rows }, (_, i) => ({
    x: Math.round(left + EDGE_MARGIN.side + ((i % columns) + randomShare()) * (innerWidth / columns)),
    y: Math.round(top + EDGE_MARGIN.top + (Math.floor(i / columns) + randomShare()) * (innerHeight / rows)),
  }))
    .filter(isFreePosition)
    .flatMap((position, i) => {
      const decoration = decorations[(i * 2 + Math.floor(i / decorations.length)) % decorations.length]!;
      return decoration.width > MAX_GROUPED_WIDTH_PX
        ? [picture(decoration, position)]
        : decorationCluster(random, [decoration], 2 + (i % 3), position, GROUP_SPACING_PX).filter(
            isFreePosition,
          );
    });
}
