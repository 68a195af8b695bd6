import type { PartSource } from '#kit';
import { group, picture, shape } from '#kit';
import { mountainArt, rockArt } from './rockArt.ts';
import type { Corner, RockFormName } from './rockForms.ts';
import { rockForms } from './rockForms.ts';
import { HOOK_POINT, SCENE_WIDTH, SEA_FLOOR_Y } from './sceneLayout.ts';
import { blendedIntoWater, tintedByWater } from './waterColors.ts';

interface RockPlacement {
  readonly form: RockFormName;
  readonly x: number;
  readonly y: number;
  readonly mirrored?: boolean;
}

/** There are more rocks the deeper it gets, but always room to pass them on both sides. */
const rockPlacements: readonly RockPlacement[] = [
  { form: 'ledge', x: 90, y: 1180 },
  { form: 'ledge', x: 1760, y: 1420, mirrored: true },
  { form: 'boulder', x: 760, y: 1750 },
  { form: 'pillar', x: 1500, y: 2080 },
  { form: 'ledge', x: 80, y: 2330 },
  { form: 'boulder', x: 1300, y: 2680, mirrored: true },
  { form: 'ledge', x: 1750, y: 2900, mirrored: true },
  { form: 'pillar', x: 520, y: 3120 },
  { form: 'ledge', x: 1260, y: 3520 },
  { form: 'boulder', x: 80, y: 3760 },
  { form: 'pillar', x: 1820, y: 3900, mirrored: true },
  { form: 'boulder', x: 820, y: 4180 },
  { form: 'ledge', x: 1380, y: 4520, mirrored: true },
  { form: 'ledge', x: 90, y: 4720 },
  { form: 'pillar', x: 960, y: 4980, mirrored: true },
  { form: 'boulder', x: 1740, y: 5200 },
  { form: 'ledge', x: 420, y: 5520 },
  { form: 'pillar', x: 1330, y: 5640 },
  { form: 'boulder', x: 90, y: 5980, mirrored: true },
  { form: 'ledge', x: 1740, y: 6060, mirrored: true },
  { form: 'boulder', x: 880, y: 6260 },
  { form: 'pillar', x: 440, y: 6560 },
  { form: 'ledge', x: 1240, y: 6720 },
  { form: 'boulder', x: 1800, y: 7040 },
  { form: 'pillar', x: 900, y: 7180, mirrored: true },
  { form: 'ledge', x: 90, y: 7420 },
  { form: 'ledge', x: 1460, y: 7600, mirrored: true },
  { form: 'boulder', x: 600, y: 7860 },
  { form: 'pillar', x: 1180, y: 8120 },
  { form: 'boulder', x: 1760, y: 8340, mirrored: true },
  { form: 'ledge', x: 160, y: 8460 },
];

const cornersAt = ({ form, x, y, mirrored }: RockPlacement): Corner[] =>
  rockForms[form].corners.map(
    ([dx, dy]): Corner => [x + (mirrored ? rockForms[form].width - dx : dx), y + dy],
  );

const rectangleCorners = (left: number, top: number, right: number, bottom: number): Corner[] => [
  [left, top],
  [right, top],
  [right, bottom],
  [left, bottom],
];

const WALL_THICKNESS = 3000;
/** The hook can't rise above this y position, because it never leaves the water. */
const SURFACE_Y = HOOK_POINT.y - 6;
export const CLIFF_WIDTH = 64;

/** Borders that keep everything in the sea: the surface, the cliffs and the sea floor. */
const walls: readonly Corner[][] = [
  rectangleCorners(-WALL_THICKNESS, -WALL_THICKNESS, SCENE_WIDTH + WALL_THICKNESS, SURFACE_Y),
  rectangleCorners(-WALL_THICKNESS, SURFACE_Y, CLIFF_WIDTH, SEA_FLOOR_Y + WALL_THICKNESS),
  rectangleCorners(
    SCENE_WIDTH - CLIFF_WIDTH,
    SURFACE_Y,
    SCENE_WIDTH + WALL_THICKNESS,
    SEA_FLOOR_Y + WALL_THICKNESS,
  ),
  rectangleCorners(-WALL_THICKNESS, SEA_FLOOR_Y, SCENE_WIDTH + WALL_THICKNESS, SEA_FLOOR_Y + WALL_THICKNESS),
];

/** Invisible points for collisions. Each rock is a numbered group of its corners. */
export const rockCorners: PartSource[] = [...rockPlacements.map(cornersAt), ...walls].flatMap(
  (corners, rock) => [
    ...corners.map(([x, y]) => shape('none', { x, y, group: `${rock}` })),
    group(`${rock}`),
  ],
);

/** Scale of the mountain's picture, and how much lighter than the water it is, 0 to 1. */
const [MOUNTAIN_SCALE, MOUNTAIN_LIGHTENING] = [2.7, 0.05];
/** Height of the part of a mountain that is hidden behind its rock, px. */
const MOUNTAIN_OVERLAP_PX = 60;

const mountains = rockPlacements.map(({ form, x, y, mirrored }) => {
  const { width, height } = rockForms[form];
  return picture(mountainArt, {
    x: x + width / 2,
    y: y + height - MOUNTAIN_OVERLAP_PX,
    scaleX: mirrored ? -MOUNTAIN_SCALE : MOUNTAIN_SCALE,
    scaleY: MOUNTAIN_SCALE,
    ...blendedIntoWater(y + height, MOUNTAIN_LIGHTENING),
  });
});

const rocks = rockPlacements.map(({ form, x, y, mirrored }) =>
  picture(rockArt[form], {
    x: mirrored ? x + rockForms[form].width : x,
    y,
    scaleX: mirrored ? -1 : 1,
    ...tintedByWater(y),
  }),
);

/** The visible rocks. All mountains are behind all rocks. */
export const rockPictures: PartSource[] = [...mountains, ...rocks];
