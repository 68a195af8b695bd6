/*
 * Describes an explosion of 620 ms whose colours are passed to `draw`. The curves are pure
 * functions of the moment, so nothing here keeps state between frames. `flyOutward` spreads the
 * puffs and scraps, while flash and ring get curves of their own. `boneNames` is the shared key:
 * each name is a bone, a slot and an entry in the markup.
 */
import type { BodyBone, BoneCurves, Color, FigureBody, MarkupBySlot } from '#kit';
import { darker, disc, lighter, line, outlineStroke, path, stroke } from '#kit';

export interface ExplosionColors {
  readonly color: Color;
  /** Colour of the flying scraps. */
  readonly scrap: Color;
}

const PUFF_COUNT = 8;
const SCRAP_COUNT = 6;
/**
 * With 6 scraps and an offset of 0.5, scrap 0 flies at 30 degrees and scrap 1 at 90.
 */
const directionOnCircle = (index: number, count: number, angleOffset: number) => {
  const angle = ((index + angleOffset) / count) * 2 * Math.PI;
  return { x: Math.cos(angle), y: Math.sin(angle) };
};
/**
 * Counts from 0, so `puff` with a count of 8 gives `puff0` to `puff7`.
 */
const numberedNames = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i}`);

const FLIGHT_DISTANCE_PX = 78;
/** Returns the share of the distance that a piece has flown. Pieces are fast at first, then slow down. */
const distanceShareAt = (moment: number) => 1 - (1 - moment) ** 3;

/**
 * Returns the movements of `count` pieces that fly away in all directions. `angleOffset` turns the directions, as a
 * share of the angle between two pieces.
 */
function flyOutward(
  name: string,
  count: number,
  distance: number,
  angleOffset: number,
  size: (moment: number) => number,
): BoneCurves {
  return Object.fromEntries(
    numberedNames(name, count).map((bone, i) => {
      const direction = directionOnCircle(i, count, angleOffset);
      // For the scraps, `distance` is 78 * 1.5 = 117, so even ones fly about 129 pixels and odd
      // ones about 94.
      const boneDistance = distance * (i % 2 ? 0.8 : 1.1);
      return [
        bone,
        {
          // The share is already 0.875 at moment 0.5, so a piece covers most of its way in the
          // first half.
          x: (moment: number) => direction.x * boneDistance * distanceShareAt(moment),
          y: (moment: number) => direction.y * boneDistance * distanceShareAt(moment),
          scaleX: size,
          scaleY: size,
          rotation: (moment: number) => moment * (i % 2 ? 200 : -260),
        },
      ];
    }),
  );
}

const boneNames = [
  'ring',
  ...numberedNames('puff', PUFF_COUNT),
  'flash',
  ...numberedNames('scrap', SCRAP_COUNT),
];
/**
 * All bones rest at the origin, so x and y in the curves are distances from the centre.
 */
const bones: readonly BodyBone[] = boneNames.map((name) => ({ name, x: 0, y: 0 }));

const burstPath = (outerRadius: number, innerRadius: number) => {
  const points = Array.from({ length: 18 }, (_, i) => {
    const { x, y } = directionOnCircle(i, 18, 0);
    // Alternating radii make the spikes. An odd number of points would put two outer ones side by
    // side where the path closes.
    const radius = i % 2 ? innerRadius : outerRadius;
    return `${(x * radius).toFixed(1)} ${(y * radius).toFixed(1)}`;
  });
  return `M${points.join('L')}z`;
};

/** An explosion with a flash, a ring of light, clouds of fire and flying scraps. */
export const explosionBody: FigureBody<ExplosionColors> = {
  box: [-100, -100, 200, 200],
  bones,
  limbs: [],
  slots: boneNames.map((name) => ({ name, bone: name })),
  moves: {
    bang: {
      ms: 620,
      bones: {
        flash: {
          // Without the floor, the scale would turn negative after about moment 0.48, and the
          // flash would grow again, turned over.
          scaleX: (moment) => Math.max(0.01, 1.25 - moment * 2.6),
          scaleY: (moment) => Math.max(0.01, 1.25 - moment * 2.6),
          rotation: (moment) => moment * 60,
        },
        ring: {
          // At moment 0.62, where the look of the ring changes, the scale is about 1.53, so the
          // radius has grown from 21 to about 107.
          scaleX: (moment) => 0.3 + distanceShareAt(moment) * 1.3,
          scaleY: (moment) => 0.3 + distanceShareAt(moment) * 1.3,
        },
        ...flyOutward('puff', PUFF_COUNT, FLIGHT_DISTANCE_PX * 0.62, 0.2, (moment) =>
          Math.max(0.01, 1.15 - moment ** 2 * 1.15),
        ),
        ...flyOutward('scrap', SCRAP_COUNT, FLIGHT_DISTANCE_PX * 1.5, 0.5, (moment) =>
          Math.max(0.01, 1.1 - moment ** 3),
        ),
      },
      lookChanges: { ring: { 0: '', 0.62: null }, flash: { 0: '', 0.5: null } },
    },
  },
  draw: ({ color, scrap }): MarkupBySlot => {
    // The parameter hides the outer `color`, so each puff is shaded from the fill it is given.
    const drawPuff = (color: Color) =>
      disc(0, 0, 25, darker(color, 0.16), outlineStroke(4)) +
      disc(-2, -4, 20, color) +
      disc(-7, -9, 7, lighter(color, 0.5));
    const scrapSvg =
      path('M-10 -7 L7 -11 L12 4 L-4 11z', scrap, outlineStroke(3.5)) +
      line('M-5 -4 L4 -6', lighter(scrap, 0.5), 3);
    return {
      ring: `<circle r="70" fill="none" stroke="${lighter(color, 0.6)}" stroke-width="9" stroke-opacity=".75"/>`,
      flash:
        path(burstPath(92, 46), color, stroke(darker(color, 0.3), 4)) + path(burstPath(62, 32), '#fff3b0'),
      ...Object.fromEntries(
        numberedNames('puff', PUFF_COUNT).map((name, i) => [
          name,
          drawPuff(i % 2 ? color : lighter(color, 0.45)),
        ]),
      ),
      ...Object.fromEntries(numberedNames('scrap', SCRAP_COUNT).map((name) => [name, scrapSvg])),
    };
  },
};
