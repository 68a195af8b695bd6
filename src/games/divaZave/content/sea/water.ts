/*
 * Assembles the underwater scene from water, light, bubbles, cliffs, rocks and seabed. The `sea`
 * controller shows the water gradient of the current sea, and the far and near layers follow the
 * same page. The order of the parts is the drawing order, so the rocks cover the beams and
 * bubbles. The finished background becomes a single child of `seaMap`, next to the rock corners.
 */
import type { PartSource } from '#kit';
import {
  art,
  blurFilter,
  component,
  disc,
  faded,
  path,
  picture,
  pingPongSteps,
  place,
  shape,
  stroke,
  verticalGradient,
} from '#kit';
import { cliffs } from './cliffs.ts';
import { darknessBelow, farWater, nearWater } from './distantWater.ts';
import { rockCorners, rockPictures } from './rocks.ts';
import { HOOK_POINT, SCENE_HEIGHT, SCENE_WIDTH, WATERLINE_Y } from './sceneLayout.ts';
import { seabed } from './seabed.ts';
import { seaPages, seas } from './seas.ts';
import { WATER_DEPTH } from './waterColors.ts';

/**
 * Size on screen, px. The art is 65 x 190 and is enlarged four times, which also turns the blur of
 * 3.5 into about 14. The path starts at y -12, above the art, so that the blur does not soften the
 * ray at the surface.
 */
const [BEAM_WIDTH, BEAM_DEPTH] = [260, 760];
/** A ray of light that fades below the surface. It is blurred and drawn at a quarter of its size. */
const beamArt = art(
  BEAM_WIDTH / 4,
  BEAM_DEPTH / 4,
  path(
    'M24 -12 H41 L54 190 H11 Z',
    verticalGradient(faded('#ffffff', 0.3), faded('#ffffff', 0.14), faded('#ffffff', 0)),
    ` filter="${blurFilter(3.5)}"`,
  ),
);
/**
 * `stretch` makes the small art fill the whole component.
 */
const beam = component('Beam', BEAM_WIDTH, BEAM_DEPTH, {
  clickThrough: true,
  parts: [picture(beamArt, { width: BEAM_WIDTH, height: BEAM_DEPTH, fit: 'stretch' })],
});

/**
 * The names are needed by the `light` transition, which finds the beams by them. Odd beams are 338
 * px wide and even ones 234 px, and they brighten in turn: while one fades to 0.35, its neighbours
 * rise to 0.9.
 */
const beams: PartSource[] = [240, 620, 980, 1420, 1800].map((x, i) =>
  place(beam, { name: `beam${i}`, x, y: WATERLINE_Y, scaleX: i % 2 ? 1.3 : 0.9 }),
);

/**
 * The outline reaches about 12.25 px from the centre at 14, so it stays inside the art.
 */
const bubbleArt = art(
  28,
  28,
  disc(14, 14, 11, faded('#ffffff', 0.16), stroke('#ffffff', 2.5, 0.6)) + disc(10, 10, 3, '#ffffff'),
);

/**
 * A bubble climbs from y 420 to 60 in 3000 ms. Its fade starts after 2600 ms and lasts 400, so it
 * vanishes just as it arrives. Bubble 3 starts at 2700 ms and ends at 5700, which is the length of
 * one round.
 */
const BUBBLE_RISE_HEIGHT = 420;
/** Bubbles that rise one after the other. */
const bubbleVent = component('Bubbles', 60, BUBBLE_RISE_HEIGHT, {
  clickThrough: true,
  parts: [0, 1, 2, 3].map((i) =>
    picture(bubbleArt, { name: `b${i}`, x: (i * 17) % 32, y: BUBBLE_RISE_HEIGHT, alpha: 0 }),
  ),
  transitions: {
    rise: {
      autoplay: -1,
      steps: [0, 1, 2, 3].flatMap((i) => [
        {
          part: `b${i}`,
          at: i * 900,
          from: { y: BUBBLE_RISE_HEIGHT, alpha: 0.9 },
          to: { y: 60 },
          ms: 3000,
          ease: 'linear' as const,
        },
        { part: `b${i}`, at: i * 900 + 2600, to: { alpha: 0 }, ms: 400 },
      ]),
    },
  },
});

/** Everything visible below the waterline. */
const seaBackground = component('SeaMapBg', SCENE_WIDTH, SCENE_HEIGHT, {
  clickThrough: true,
  controllers: { sea: seaPages },
  parts: [
    ...seas.map(({ water }, map) =>
      shape('rect', {
        y: WATERLINE_Y,
        width: SCENE_WIDTH,
        height: WATER_DEPTH,
        colors: water,
        visibleOn: { sea: [`${map}`] },
      }),
    ),
    place(farWater, { name: 'far', followsParent: ['sea'] }),
    place(nearWater, { name: 'near', followsParent: ['sea'] }),
    place(darknessBelow, { name: 'deeper', y: HOOK_POINT.y }),
    ...beams,
    ...[700, 1560].map((x, i) => place(bubbleVent, { x, y: 1500 + i * 900 })),
    ...[3300, 4700, 6100, 7500, 8500].map((y, i) => place(bubbleVent, { x: 300 + ((i * 670) % 1500), y })),
    ...cliffs,
    ...rockPictures,
    ...seabed,
  ],
  transitions: {
    light: {
      autoplay: -1,
      steps: beams.flatMap(({ name }, i) =>
        pingPongSteps(name!, { alpha: i % 2 ? 0.9 : 0.35 }, { alpha: i % 2 ? 0.35 : 0.9 }, 2400),
      ),
    },
  },
});

/**
 * The sea and the corners of its rocks. It has no other children, because the game reads all of its groups as rocks.
 */
export const seaMap = component('SeaMap', SCENE_WIDTH, SCENE_HEIGHT, {
  clickThrough: true,
  parts: [place(seaBackground, { name: 'bg' }), ...rockCorners],
});
