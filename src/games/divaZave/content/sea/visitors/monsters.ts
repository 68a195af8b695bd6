/*
 * Builds the components of the sea monsters that wait at the boat with barnacles on them. Body and
 * barnacles are separate pictures, so the `clean` page can hide the barnacles without a second
 * drawing of the body. Both use the same position, scale and swaying, which keeps the barnacles
 * attached. The row forms the component name that `Comp` in the monster table refers to, so both
 * lists need the same order.
 */
import type { Art, ComponentSource } from '#kit';
import {
  artAt,
  component,
  disc,
  figureArt,
  fineline,
  fish,
  mirrored,
  picture,
  pingPongSteps,
  scaled,
  text,
  turtle,
  whiteTextOn,
} from '#kit';
import { openSea } from '../../palette.ts';
import { drawSwimming, HEIGHT_ABOVE_WATER, VISITOR_HEIGHT, VISITOR_WIDTH } from './floating.ts';

/** Small enough not to be covered by the action button. */
const MONSTER_SCALE = 0.82;

/**
 * The dark centre has 45% of the radius: 6.3 px for a radius of 14.
 */
const drawBarnacle = (x: number, y: number, r: number) =>
  disc(x, y, r, '#efe6d2', fineline) + disc(x, y, r * 0.45, '#8a7a68');

/**
 * Lengths are px before `MONSTER_SCALE`, except `offsetX`, which is added to the component
 * position unscaled.
 */
interface Monster {
  /** Faces right; it is mirrored to look at the boat. */
  readonly body: Art;
  /** Moves the body away from the stern. */
  readonly offsetX: number;
  /**
   * Applied before clipping: a positive value sinks the body deeper and hides more of it. The foam
   * and the barnacles stay where they are.
   */
  readonly offsetY: number;
  /** Half the width of the foam around the body. */
  readonly foamHalfWidth: number;
  /**
   * Measured from the waterline origin, after mirroring and `offsetY`. They have to fit into x -80
   * to 80 and y -90 to -10, the box of their picture.
   */
  readonly barnacles: readonly (readonly [x: number, y: number, r: number])[];
}

/** The monsters, by row of their table. */
const monsters: readonly Monster[] = [
  {
    body: scaled(2.1, figureArt(turtle(), {}, { hiddenSlots: ['shadow'] })),
    offsetX: 39,
    offsetY: 30,
    foamHalfWidth: 112,
    barnacles: [
      [-10, -74, 13],
      [24, -62, 15],
      [50, -44, 11],
      [-40, -56, 10],
    ],
  },
  {
    body: scaled(1.7, figureArt(fish('whale'), {})),
    offsetX: 24,
    offsetY: -20,
    foamHalfWidth: 126,
    barnacles: [
      [-50, -60, 14],
      [-10, -74, 12],
      [26, -56, 15],
      [-20, -44, 10],
      [60, -34, 10],
    ],
  },
  {
    body: scaled(1.75, figureArt(fish('shark'), {})),
    offsetX: 43,
    offsetY: -22,
    foamHalfWidth: 126,
    barnacles: [
      [-46, -44, 12],
      [-8, -52, 14],
      [34, -40, 12],
      [64, -28, 9],
    ],
  },
];

export const monsterComps: readonly ComponentSource[] = monsters.map(
  ({ body, offsetX, offsetY, foamHalfWidth, barnacles }, row) => {
    // The turtle gets x 150 + 39 = 189, so its barnacle at (24, -62) appears near (209, 199).
    const position = {
      x: VISITOR_WIDTH / 2 + offsetX,
      y: HEIGHT_ABOVE_WATER,
      scaleX: MONSTER_SCALE,
      scaleY: MONSTER_SCALE,
    };
    // Body and barnacles need equal angles and times, or the barnacles would slide over the skin.
    const sway = (part: string) => pingPongSteps(part, { angle: -2 }, { angle: 2 }, 1900);
    // The barnacles come after the body to be drawn on top of it. The row in the clip name keeps
    // the clips of the monsters apart.
    return component(`CleanFish${row}`, VISITOR_WIDTH, VISITOR_HEIGHT, {
      ...(row === 1 ? { id: 'k4tfon' } : {}),
      anchor: [0.5, HEIGHT_ABOVE_WATER / VISITOR_HEIGHT],
      clickThrough: true,
      controllers: { c1: ['overgrown', 'clean'] },
      parts: [
        picture(
          drawSwimming(
            `monster${row}`,
            `<g transform="translate(0 ${offsetY})">${mirrored(body).svg}</g>`,
            foamHalfWidth,
          ),
          { name: 'body', ...position },
        ),
        text('', { name: 'name', y: 40, width: VISITOR_WIDTH, height: 40, ...whiteTextOn(openSea.hud, 28) }),
        picture(artAt(-80, -90, 160, 80, barnacles.map((place) => drawBarnacle(...place)).join('')), {
          name: 'barnacles',
          ...position,
          visibleOn: { c1: ['overgrown'] },
        }),
      ],
      transitions: { t0: { autoplay: -1, steps: [...sway('body'), ...sway('barnacles')] } },
    });
  },
);
