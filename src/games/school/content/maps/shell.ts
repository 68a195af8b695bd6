import type { Art, Color, PartSource } from '#kit';
import { art, box, component, darker, lighter, line, picture, place, shape, times } from '#kit';
import { FLOOR_SEEN } from '../../constants.ts';

/** Where walls meet the floor, and where things stand that somebody walks past. */
export const WALL_FOOT = 500;
export const STANDS_Y = 516;
export const CEILING_Y = 44;
/** What hangs on a wall begins here: above it lie the buttons. */
export const HUNG_Y = 160;

const BAND_Y = 330;
const FLOOR_HEIGHT = 720 + FLOOR_SEEN.below - WALL_FOOT;
const TILE = 240;

interface Surfaces {
  readonly wall: Color;
  /** The painted lower half. */
  readonly paint: Color;
  readonly floor: Color;
  readonly tiled?: boolean;
}

/** Boards as one sees them along the floor; nearer ones are broader. */
function boards(color: Color): Art {
  const rows = [0, 16, 38, 68, 106, 154, 220];
  return art(
    TILE,
    FLOOR_HEIGHT,
    box(0, 0, TILE, FLOOR_HEIGHT, 0, color) +
      times(3, (i) => box(0, rows[i * 2]!, TILE, rows[i * 2 + 1]! - rows[i * 2]!, 0, darker(color, 0.07))) +
      rows.map((y) => line(`M0 ${y} H${TILE}`, darker(color, 0.3), 3)).join('') +
      times(6, (i) => {
        const x = (i * 97) % TILE;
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

/** The bare room: ceiling, wall with its painted lower half, floor. */
export function surfaces(width: number, { wall, paint, floor, tiled }: Surfaces): PartSource[] {
  const band = { y: BAND_Y, width, height: WALL_FOOT - BAND_Y };
  return [
    shape('rect', { colors: [darker(wall, 0.35), wall], width, height: BAND_Y }),
    tiled
      ? picture(wallTiles(paint), { ...band, tiled: true })
      : shape('rect', { colors: [paint, darker(paint, 0.2)], ...band }),
    shape('rect', { color: lighter(paint, 0.28), y: BAND_Y - 5, width, height: 6 }),
    shape('rect', { color: darker(wall, 0.62), width, height: CEILING_Y }),
    shape('rect', { color: darker(wall, 0.45), y: CEILING_Y, width, height: 7 }),
    picture(boards(floor), { y: WALL_FOOT, width, height: FLOOR_HEIGHT, tiled: true }),
    shape('rect', { color: darker(paint, 0.45), y: WALL_FOOT - 14, width, height: 16 }),
  ];
}

/** All that only stands there is one child of its map. */
export const ground = (name: string, width: number, parts: readonly PartSource[]): PartSource =>
  place(component(name, width, 720, { clickThrough: true, parts }), { name: 'ground', index: 0 });

/** Nobody leaves by the ends of a map, nor through its ceiling. */
export function walls(width: number, index: number): PartSource[] {
  const side = { y: 0, width: 60, height: 720 };
  return [
    shape('none', { name: 'wall1', index, x: 0, ...side }),
    shape('none', { name: 'wall2', index: index + 1, x: width - side.width, ...side }),
    shape('none', { name: 'wall3', index: index + 2, x: 0, y: 0, width, height: CEILING_Y }),
  ];
}
