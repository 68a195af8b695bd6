import type { Art, ChildSource, ComponentSource, Palette, PartSource, PlatformKind } from '#kit';
import {
  art,
  BACKDROP_WIDTH,
  box,
  component,
  darker,
  groundStrip,
  lighter,
  line,
  outlined,
  picture,
  place,
  shape,
  times,
  verticalGradient,
} from '#kit';
import { groundDetails } from './groundDetails.ts';

/** Y position of the ground. It is above the buttons, so that they don't hide any characters. */
export const FLOOR_Y = 500;
const MAP_HEIGHT = 720;
/** How much of the ground is visible behind the characters' feet. */
const GROUND_BEHIND_FEET_PX = 14;
/** The end walls continue this far above the map, so that nobody can jump over them. */
const WALL_HEIGHT_ABOVE_MAP = 900;

interface WalledMapSource {
  readonly palette: Palette;
  readonly width: number;
  /** Scrolls more slowly than the map. */
  readonly background: Art;
  readonly ground: PlatformKind;
  /** From back to front. */
  readonly decorations: readonly PartSource[];
  readonly wallWidths: readonly [left: number, right: number];
  /** Child indexes of the floor, the left wall and the right wall. */
  readonly wallChildIndexes: readonly [number, number, number];
  readonly extraParts?: readonly PartSource[];
  readonly id?: string;
}

/** Creates a map of flat ground between two walls. Parts whose names contain "wall" are solid. */
export function walledMap(name: string, source: WalledMapSource): ComponentSource {
  const {
    palette,
    width,
    background,
    ground,
    decorations,
    wallWidths,
    wallChildIndexes: [floorIndex, leftWallIndex, rightWallIndex],
    extraParts = [],
    id,
  } = source;
  const [leftWidth, rightWidth] = wallWidths;
  const scenery: ChildSource = place(
    component(`${name}Scenery`, width, MAP_HEIGHT, {
      clickThrough: true,
      parts: [
        ...decorations,
        picture(groundStrip(palette, ground, MAP_HEIGHT - FLOOR_Y + GROUND_BEHIND_FEET_PX), {
          y: FLOOR_Y - GROUND_BEHIND_FEET_PX,
          width,
          tiled: true,
        }),
        // Paved ground has no stones or grass.
        ...(ground === 'stone' ? [] : groundDetails(palette, width, FLOOR_Y, MAP_HEIGHT - FLOOR_Y)),
      ],
    }),
  );
  return component(name, width, MAP_HEIGHT, {
    id,
    clickThrough: true,
    parts: sortByIndex([
      // The other children have fixed indexes, so the background must be a single child.
      place(
        component(`${name}Far`, BACKDROP_WIDTH, MAP_HEIGHT, {
          clickThrough: true,
          parts: [picture(background, { width: BACKDROP_WIDTH, height: MAP_HEIGHT })],
        }),
        {
          name: 'far',
          index: 0,
        },
      ),
      { ...scenery, index: floorIndex - 1 },
      shape('none', { name: 'wall0', index: floorIndex, y: FLOOR_Y, width, height: MAP_HEIGHT - FLOOR_Y }),
      shape('none', {
        name: 'wall1',
        index: leftWallIndex,
        y: -WALL_HEIGHT_ABOVE_MAP,
        width: leftWidth,
        height: WALL_HEIGHT_ABOVE_MAP + FLOOR_Y,
      }),
      shape('none', {
        name: 'wall2',
        index: rightWallIndex,
        x: width - rightWidth,
        y: -WALL_HEIGHT_ABOVE_MAP,
        width: rightWidth,
        height: WALL_HEIGHT_ABOVE_MAP + FLOOR_Y,
      }),
      ...extraParts,
    ]),
  });
}

const sortByIndex = (parts: readonly PartSource[]) =>
  [...parts].sort((a, b) => (a.index ?? 0) - (b.index ?? 0));

/** A section of the fort's wall, which can be repeated side by side. */
export function rampartTile({ stone }: Palette, height = 300): Art {
  const tileWidth = 160;
  const jointColor = darker(stone, 0.28);
  return art(
    tileWidth,
    height,
    box(0, 34, tileWidth, height - 34, 0, verticalGradient(stone, darker(stone, 0.2))) +
      box(8, 2, 62, 40, 4, stone, outlined) +
      box(88, 2, 62, 40, 4, stone, outlined) +
      box(0, 36, tileWidth, 14, 0, lighter(stone, 0.25)) +
      line(`M0 36 H${tileWidth}`, '#3a2a28', 4) +
      times(Math.floor((height - 60) / 44), (i) => {
        const y = 72 + i * 44;
        const x = i % 2 ? 30 : 104;
        return line(`M0 ${y} H${tileWidth} M${x} ${y - 20} V${y}`, jointColor, 3, 0.55);
      }),
  );
}
