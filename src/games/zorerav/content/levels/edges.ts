import type { Art, Color, PartSource } from '#kit';
import { artAt, box, darker, line, mirrored, OUTLINE, path, picture, platformKinds, shape } from '#kit';
import type { Place } from '../places.ts';
import { heightsOf } from './blocks.ts';
import type { Cell } from './Plan.ts';
import { CELL, footOf, SCREEN_HEIGHT } from './Plan.ts';

const LINE = 4.5;
const SEAM = 8;

/** The last stone on top of a wall. */
function coping(color: Color): Art {
  const way = 'M24 2.25 H-2 Q-6 2.25 -6 7 V25 Q-6 30 -2 30 H24';
  const shaded = box(-5, 23, 29, 6, 2, darker(color, 0.16));
  return artAt(-9, 0, 33, 33, path(`${way}z`, color) + shaded + line(way, OUTLINE, LINE));
}

/** What covers the ground reaches over its edge to the left. */
function lip({ palette, ground }: Place): Art {
  const { cover, edge } = platformKinds[ground](palette);
  if (edge === 'straight') return coping(cover);
  const way = 'M24 2.25 H5 Q-5 2.25 -5 12 V17 Q-5 25 3 25 Q11 25 12 20';
  return artAt(-8, 0, 32, 28, path(`${way} H24z`, cover) + line(way, OUTLINE, LINE));
}

/** Rows of stones do not meet at a step: there one wall ends and another begins. */
function seam(x: number, y: number, { palette, ground }: Place): PartSource[] {
  const { body, inside } = platformKinds[ground](palette);
  if (inside !== 'joints') return [];
  const area = { x: x - SEAM / 2, y, width: SEAM, height: SCREEN_HEIGHT - y };
  return [shape('rect', { ...area, color: darker(body, 0.3) })];
}

/** How the ground ends at each step up or down. A post before it hides its lip. */
export function edgesOf(cells: readonly Cell[], columns: number, place: Place): PartSource[] {
  const heights = heightsOf(cells, columns);
  const posts = new Set(cells.filter(({ letter }) => letter === 'r').map(({ column }) => column));
  const left = lip(place);
  const right = mirrored(left);
  return heights.flatMap((height, column) => {
    const before = heights[column - 1] ?? height;
    if (before === height) return [];
    const [top, foot] = [footOf(Math.max(height, before)), footOf(Math.min(height, before))];
    const isUp = height > before;
    const x = column * CELL;
    const edge = shape('rect', {
      x: isUp ? x : x - LINE,
      y: top,
      width: LINE,
      height: foot - top + LINE,
      color: OUTLINE,
    });
    const hasPost = posts.has(isUp ? column - 1 : column);
    return [
      ...seam(x, foot + LINE, place),
      edge,
      ...(hasPost ? [] : [picture(isUp ? left : right, { x, y: top })]),
    ];
  });
}
