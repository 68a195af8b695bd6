/*
 * Draws the sea to the right of the shore and the foam along it, in shades of one map's water
 * colour. Both use tiles with the same uneven edge, so the depth bands and the foam have matching
 * outlines. `waterPart` lists the shallow base first, then the darker bands, the shoal, the
 * ripples and the floating objects. Its transition finds the shoal and the ripples by their part
 * names.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  art,
  component,
  darker,
  dyed,
  lighter,
  line,
  path,
  picture,
  place,
  scatteredPoints,
  shape,
  times,
} from '#kit';
import { fishPictures } from '../fish.ts';
import type { ShoreLook } from './shoreLooks.ts';
import { MAP_SIZE, SHORE_X } from './size.ts';

const WATER_WIDTH = MAP_SIZE.width - SHORE_X;
const TILE_HEIGHT = 180;

/** An uneven edge from top to bottom. It continues in the next tile. */
const SHORELINE_PATH = `M20 0 Q44 ${TILE_HEIGHT * 0.25} 20 ${TILE_HEIGHT * 0.5} T20 ${TILE_HEIGHT}`;
const WHITE: Color = '#ffffff';
/**
 * Only dyed copies of this white tile are used. The edge swings between x 8 and 32 around 20, and
 * the rest up to 64 is filled.
 */
const shorelineTile = art(64, TILE_HEIGHT, path(`${SHORELINE_PATH} H64 V0z`, WHITE));
/**
 * Slicing at `Q` drops the `M20 0` that would break the line in two. The stroke runs 20 past the
 * tile above and below, so its ends don't show at the seams.
 */
const surfTile = art(
  64,
  TILE_HEIGHT,
  line(
    `M20 -20 L20 0 ${SHORELINE_PATH.slice(SHORELINE_PATH.indexOf('Q'))} V${TILE_HEIGHT + 20}`,
    WHITE,
    9,
    0.8,
  ),
);

const ripplesTile: Art = art(
  360,
  240,
  times(7, (i) => {
    // The remainder scatters the ripples: x runs 14, 171, 58, 215, while y goes down evenly. The
    // rightmost one starts at 259 and ends at 338, inside the tile.
    const [x, y] = [14 + ((i * 157) % 270), 22 + i * 31];
    return line(
      `M${x} ${y} q${14 + i * 2} -9 ${30 + i * 3} 0 t${24 + i * 2} 0`,
      WHITE,
      4,
      0.32 - (i % 3) * 0.08,
    );
  }),
);

/** Distances from the shore at which the water gets deeper, and how dark it is there. */
const WATER_DEPTHS = [
  [150, 0.1],
  [430, 0.2],
  [860, 0.3],
] as const;

/**
 * Map 2 gets `wp6` to `wp10`. `fishPictures` needs these five names for each map id, since the `!`
 * hides a missing one.
 */
const FISH_KINDS_PER_MAP = 5;
/** Returns fish deep below the surface. They have the colour of the water. */
const shoalParts = (waterColor: Color, id: number): PartSource[] =>
  scatteredPoints(12, [330, 320, 1150, 740]).map((at, i) =>
    picture(fishPictures[`wp${(id - 1) * FISH_KINDS_PER_MAP + (i % FISH_KINDS_PER_MAP) + 1}`]!, {
      ...at,
      scaleX: i % 3 ? 0.8 : -0.8,
      scaleY: 0.8,
      tint: darker(waterColor, 0.45),
      alpha: 0.3,
    }),
  );

/** Returns the moving water to the right of the shore. */
export function waterPart({ waterColor: color, floatingObjects }: ShoreLook, id: number): PartSource {
  const shallow = lighter(color, 0.18);
  // Each band's tile starts 20 before its distance, so that the edge swings around it, and the
  // rectangle overlaps the tile by 1 to leave no gap. `floatingObjects` must not be empty, or the
  // index becomes NaN. The ripples are 160 wider than the water, so they still cover it while
  // drifting, and both drifts end where they began.
  const sea = component(`Water${id}`, WATER_WIDTH, MAP_SIZE.height, {
    clipsContent: true,
    clickThrough: true,
    parts: [
      shape('rect', { width: WATER_WIDTH, height: MAP_SIZE.height, color: shallow }),
      ...WATER_DEPTHS.flatMap(([x, darkness]): PartSource[] => [
        picture(dyed(darker(color, darkness - 0.08), shorelineTile), {
          x: x - 20,
          width: 64,
          height: MAP_SIZE.height,
          tiled: true,
        }),
        shape('rect', {
          x: x + 43,
          width: WATER_WIDTH - x - 43,
          height: MAP_SIZE.height,
          color: darker(color, darkness - 0.08),
        }),
      ]),
      place(
        component(`Shoal${id}`, WATER_WIDTH, MAP_SIZE.height, {
          clickThrough: true,
          parts: shoalParts(color, id),
        }),
        {
          name: 'shoal',
        },
      ),
      picture(ripplesTile, {
        name: 'ripples',
        x: -80,
        width: WATER_WIDTH + 160,
        height: MAP_SIZE.height,
        tiled: true,
      }),
      ...Array.from({ length: 16 }, (_, i) =>
        picture(floatingObjects[i % floatingObjects.length]!, {
          // Keep the area free where fish are pulled in.
          x: 330 + ((i * 397) % (WATER_WIDTH - 420)),
          y: i % 2 ? 70 + ((i * 53) % 90) : MAP_SIZE.height - 30 - ((i * 37) % 70),
        }),
      ),
    ],
    transitions: {
      drift: {
        autoplay: -1,
        steps: [
          { part: 'ripples', from: { x: -80 }, to: { x: -20 }, ms: 4200, ease: 'sineInOut' },
          { part: 'ripples', at: 4200, to: { x: -80 }, ms: 4200, ease: 'sineInOut' },
          { part: 'shoal', from: { x: 0 }, to: { x: -26 }, ms: 4200, ease: 'sineInOut' },
          { part: 'shoal', at: 4200, to: { x: 0 }, ms: 4200, ease: 'sineInOut' },
        ],
      },
    },
  });
  return place(sea, { x: SHORE_X });
}

export const FOAM_X = SHORE_X + 2;
const fullHeightTile = { width: 64, height: MAP_SIZE.height, tiled: true } as const;

/** Returns the foam along the shore. */
export const foamPart = ({ waterColor: color }: ShoreLook, id: number): PartSource =>
  place(
    component(`Foam${id}`, 64, MAP_SIZE.height, {
      clickThrough: true,
      parts: [
        picture(dyed(lighter(color, 0.18), shorelineTile), fullHeightTile),
        picture(surfTile, fullHeightTile),
      ],
    }),
    { name: 'foam', x: FOAM_X },
  );
