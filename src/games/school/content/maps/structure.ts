import type { Art, Color, PartSource } from '#kit';
import { art, box, component, darker, lighter, line, picture, place, shape, times } from '#kit';
import { MAP_MARGINS } from '../../constants.ts';

/** The height of the edge between wall and floor. */
export const WALL_BOTTOM_Y = 500;
/** The height at which furniture stands, behind the characters. */
export const FURNITURE_Y = 516;
export const CEILING_Y = 44;
/** The upper edge of wall decorations. Higher ones would be covered by the buttons. */
export const WALL_DECORATION_Y = 160;

/** The height at which the painted lower half of the wall begins. */
const PAINT_TOP_Y = 330;
const FLOOR_HEIGHT = 720 + MAP_MARGINS.below - WALL_BOTTOM_Y;
const TILE_WIDTH = 240;

interface SurfaceColors {
  readonly wall: Color;
  /** Colour of the lower half of the wall. */
  readonly paint: Color;
  readonly floor: Color;
  readonly tiled?: boolean;
}

/** Floorboards in perspective: those at the front are wider. */
function floorBoards(color: Color): Art {
  const rows = [0, 16, 38, 68, 106, 154, 220];
  return art(
    TILE_WIDTH,
    FLOOR_HEIGHT,
    box(0, 0, TILE_WIDTH, FLOOR_HEIGHT, 0, color) +
      times(3, (i) =>
        box(0, rows[i * 2]!, TILE_WIDTH, rows[i * 2 + 1]! - rows[i * 2]!, 0, darker(color, 0.07)),
      ) +
      rows.map((y) => line(`M0 ${y} H${TILE_WIDTH}`, darker(color, 0.3), 3)).join('') +
      times(6, (i) => {
        const x = (i * 97) % TILE_WIDTH;
        return line(`M${x} ${rows[i]} V${rows[i + 1]}`, darker(color, 0.3), 3);
      }),
  );
}

function wallTiles(color: Color): Art {
  return art(
    80,
    80,
    box(0, 0, 80, 80, 0, darker(color, 0.16)) +
      times(4, (i) => {
        const [x, y] = [(i % 2) * 40, Math.floor(i / 2) * 40];
        return (
          box(x + 1.5, y + 1.5, 37, 37, 3, color) + line(`M${x + 7} ${y + 8} h14`, lighter(color, 0.2), 3)
        );
      }),
  );
}

/** The ceiling, the wall with its painted lower half, and the floor. */
export function wallAndFloor(width: number, { wall, paint, floor, tiled }: SurfaceColors): PartSource[] {
  const paintedArea = { y: PAINT_TOP_Y, width, height: WALL_BOTTOM_Y - PAINT_TOP_Y };
  return [
    shape('rect', { colors: [darker(wall, 0.35), wall], width, height: PAINT_TOP_Y }),
    tiled
      ? picture(wallTiles(paint), { ...paintedArea, tiled: true })
      : shape('rect', { colors: [paint, darker(paint, 0.2)], ...paintedArea }),
    shape('rect', { color: lighter(paint, 0.28), y: PAINT_TOP_Y - 5, width, height: 6 }),
    shape('rect', { color: darker(wall, 0.62), width, height: CEILING_Y }),
    shape('rect', { color: darker(wall, 0.45), y: CEILING_Y, width, height: 7 }),
    picture(floorBoards(floor), { y: WALL_BOTTOM_Y, width, height: FLOOR_HEIGHT, tiled: true }),
    shape('rect', { color: darker(paint, 0.45), y: WALL_BOTTOM_Y - 14, width, height: 16 }),
  ];
}

/** Puts all decorations of a map into a single part. */
export const mapBackground = (name: string, width: number, parts: readonly PartSource[]): PartSource =>
  place(component(name, width, 720, { clickThrough: true, parts }), { name: 'ground', index: 0 });

/** Invisible walls at both ends of a map and at its ceiling. Characters can't pass them. */
export function solidWalls(width: number, index: number): PartSource[] {
  const sideWall = { y: 0, width: 60, height: 720 };
  return [
    shape('none', { name: 'wall1', index, x: 0, ...sideWall }),
    shape('none', { name: 'wall2', index: index + 1, x: width - sideWall.width, ...sideWall }),
    shape('none', { name: 'wall3', index: index + 2, x: 0, y: 0, width, height: CEILING_Y }),
  ];
}
