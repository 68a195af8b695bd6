/*
 * Draws the land side of a shore map as one component: ground, road, landing place, trees,
 * building and loose goods. landComponent takes everything that differs between maps from the
 * ShoreLook, and small helpers turn lists of drawings into placed pictures, starting the list
 * again when there are more positions than drawings. The order of the parts matters, because later
 * parts cover earlier ones.
 */
import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  barrel,
  Chance,
  component,
  crate,
  darker,
  faded,
  groundTile,
  lighter,
  oval,
  picture,
  scaled,
  scatteredPoints,
  shape,
} from '#kit';
import { fishingGear } from './fishingGear.ts';
import { landingPlaceLandEdge } from './landingPlace.ts';
import type { ShoreLook } from './shoreLooks.ts';
import { LANDING_PLACE_X, MAP_SIZE, MAX_WALKING_Y, SHORE_X } from './size.ts';

/** The road from the car to the landing place. Its end is hidden below the landing place. */
const ROAD = { x: 90, y: 450, width: LANDING_PLACE_X - 40, height: 92 } as const;
/**
 * As x, y, width and height this is 110, 330, 950 and 710, which ends at x = 1060 and y = 1040,
 * before the landing place and the covered lower area. Points with y from 430 to 592 are dropped
 * later to keep the road free, so the amounts passed to scatteredOnMeadow are upper limits.
 */
const MEADOW_AREA = [110, 330, LANDING_PLACE_X - 160, MAX_WALKING_Y - 370] as const;
const GRASS_PATCH_SIZE = { width: 300, height: 104 } as const;
/**
 * The oval lies around the origin, so a scattered point becomes the middle of the patch: the box
 * starts at (-150, -52) and is 300 by 104.
 */
const grassPatch = (color: Color): Art => {
  const [rx, ry] = [GRASS_PATCH_SIZE.width / 2, GRASS_PATCH_SIZE.height / 2];
  return artAt(-rx, -ry, GRASS_PATCH_SIZE.width, GRASS_PATCH_SIZE.height, oval(0, 0, rx, ry, color));
};

/** The area of boards or stone slabs along the water, where players fish. */
export const LANDING_PLACE = { x: LANDING_PLACE_X, width: SHORE_X - LANDING_PLACE_X } as const;

/** Positions between the stone slabs where plants grow. */
const GAPS_BETWEEN_SLABS = [
  [1146, 424],
  [1420, 338],
  [1166, 690],
  [1440, 640],
  [1330, 760],
  [1156, 812],
  [1436, 900],
] as const;
/**
 * The list must not be empty: the index would be NaN, and the `!` hides the undefined drawing from
 * the type checker. With three plants, the seven gaps get 0, 1, 2, 0, 1, 2, 0.
 */
const plantsInGaps = (plants: readonly Art[]): PartSource[] =>
  GAPS_BETWEEN_SLABS.map(([x, y], i) => picture(plants[i % plants.length]!, { x, y }));

/** Scatters flat decorations beside the road. */
const scatteredOnMeadow = (decorations: readonly Art[], amount: number): PartSource[] =>
  scatteredPoints(amount, MEADOW_AREA)
    .filter(({ y }) => y < ROAD.y - 20 || y > ROAD.y + ROAD.height + 50)
    .map((at, i) => picture(decorations[i % decorations.length]!, at));

export function landComponent(look: ShoreLook, id: number): ComponentSource {
  const { palette, ground, landingPlaceGround, edgeTrees, building, flatDecorations } = look;
  // Both upper tree rows draw from this one source, 15 values each in order, so an additional draw
  // before them changes where the trees stand.
  const random = new Chance(id);
  const roadEdgeColor = darker(palette.soil, 0.25);
  // x runs from 20 to 1532, past the shore at 1500, so both upper rows limit it. The lower edge
  // keeps only x below 1070, which leaves the first ten trees.
  const treeRow = Array.from({ length: 15 }, (_, i) => ({
    x: 20 + i * 108,
    art: edgeTrees[i % edgeTrees.length]!,
  }));
  // Grass patches come before the road and the landing place after it, so the road covers the
  // patches and its end at x = 1160 disappears under the slabs or boards.
  return component(`Land${id}`, SHORE_X, MAP_SIZE.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, ground, id), { width: SHORE_X, height: MAP_SIZE.height, tiled: true }),
      ...scatteredOnMeadow([grassPatch(faded(darker(palette.ground, 0.3), 0.16))], 9),
      shape('rect', {
        x: ROAD.x - 8,
        y: ROAD.y - 8,
        width: ROAD.width + 8,
        height: ROAD.height + 16,
        color: roadEdgeColor,
        radius: 54,
      }),
      shape('rect', { ...ROAD, color: lighter(palette.soil, 0.1), radius: 46 }),
      ...scatteredOnMeadow(flatDecorations, 26),
      picture(groundTile(palette, landingPlaceGround), {
        ...LANDING_PLACE,
        height: MAP_SIZE.height,
        tiled: true,
      }),
      ...(landingPlaceGround === 'stone' ? plantsInGaps(flatDecorations) : []),
      ...fishingGear,
      ...landingPlaceLandEdge(look, LANDING_PLACE.x, ROAD.y + ROAD.height / 2),
      ...treeRow.map(({ x, art }) =>
        picture(art, { x: Math.min(x, SHORE_X - 60), y: 96 + random.between(-14, 6) }),
      ),
      ...treeRow.map(({ x, art }, i) =>
        picture(treeRow[(i + 1) % treeRow.length]?.art ?? art, {
          x: Math.min(x + 54, SHORE_X - 40),
          y: 176 + random.between(-10, 14),
        }),
      ),
      picture(building, { x: 1340, y: 200 }),
      // Players can't walk this far up.
      picture(barrel(palette), { x: 1130, y: 236 }),
      picture(crate(palette), { x: 1200, y: 252 }),
      picture(scaled(0.8, barrel(palette)), { x: 1446, y: 246 }),
      // The lower edge of the map. The joystick and the buttons cover it.
      ...treeRow
        .filter(({ x }) => x < LANDING_PLACE.x - 40)
        .map(({ x, art }, i) => picture(art, { x: x + 20, y: MAX_WALKING_Y + 8 - art.y + (i % 2) * 20 })),
      ...[barrel, crate, barrel, barrel, crate].map((objectArt, i) =>
        picture(objectArt(palette), { x: 1160 + i * 78, y: 1178 + (i % 2) * 20 }),
      ),
    ],
  });
}
