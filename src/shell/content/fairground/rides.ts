import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  box,
  component,
  darker,
  disc,
  lighter,
  line,
  outlined,
  oval,
  path,
  picture,
  place,
  spin,
  times,
  verticalGradient,
} from '#kit';
import { ENDLESS } from '../motions.ts';

const WHEEL_RADIUS_PX = 176;
const CABIN_COLORS: readonly Color[] = [
  '#ff5a4d',
  '#ffb01f',
  '#35b558',
  '#2f93f0',
  '#b86af0',
  '#ff7fae',
  '#22c3b0',
  '#ff8a3c',
];
const TURN_DURATION_MS = 40_000;

/** Returns where a cabin hangs, relative to the axle. Cabin 0 is at the top. */
function cabinPosition(i: number): { x: number; y: number } {
  const angle = (i * Math.PI * 2) / CABIN_COLORS.length;
  return {
    x: Math.round(Math.sin(angle) * WHEEL_RADIUS_PX),
    y: Math.round(-Math.cos(angle) * WHEEL_RADIUS_PX),
  };
}

/** The Ferris wheel without its cabins and legs. */
function wheelFace(): Art {
  const spokes = times(CABIN_COLORS.length, (i) => {
    const { x, y } = cabinPosition(i);
    return line(`M0 0 L${x} ${y}`, '#ffffff', 6, 0.95);
  });
  const rim = ring(WHEEL_RADIUS_PX, '#d9447a', 13) + ring(WHEEL_RADIUS_PX, '#ff8ab5', 6);
  const innerRing = ring(WHEEL_RADIUS_PX * 0.6, '#ffd0e0', 6);
  const hub = disc(0, 0, 26, verticalGradient('#ffe27a', '#ffb01f'), outlined);
  const outerRadius = WHEEL_RADIUS_PX + 10;
  return artAt(-outerRadius, -outerRadius, outerRadius * 2, outerRadius * 2, spokes + rim + innerRing + hub);
}

/** A circular line around the origin. */
function ring(radius: number, color: Color, width: number): string {
  return disc(0, 0, radius, 'none', ` stroke="${color}" stroke-width="${width}"`);
}

/** A cabin of the Ferris wheel. It hangs from its origin. */
function cabin(color: Color): Art {
  const roofFill = verticalGradient(lighter(color, 0.3), color);
  const roof = path('M-22 14 q0 -16 22 -18 q22 2 22 18z', roofFill, outlined);
  const window = box(-17, 14, 34, 16, 0, '#dff4ff', outlined);
  const bodyFill = verticalGradient(lighter(color, 0.15), darker(color, 0.1));
  const body = path('M-22 28 h44 q0 22 -14 22 h-16 q-14 0 -14 -22z', bodyFill, outlined);
  return artAt(-26, -6, 52, 62, roof + window + body);
}

const wheel = component('Wheel', WHEEL_RADIUS_PX * 2, WHEEL_RADIUS_PX * 2, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(wheelFace(), { x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
    ...CABIN_COLORS.map((color, i): PartSource => {
      const { x, y } = cabinPosition(i);
      return picture(cabin(color), { name: `cabin${i}`, x: WHEEL_RADIUS_PX + x, y: WHEEL_RADIUS_PX + y });
    }),
  ],
  // The cabins turn backwards, so they stay upright while the wheel turns.
  transitions: {
    hang: {
      autoplay: ENDLESS,
      steps: CABIN_COLORS.map((_, i) => ({
        part: `cabin${i}`,
        from: { angle: 0 },
        to: { angle: -360 },
        ms: TURN_DURATION_MS,
        ease: 'linear' as const,
      })),
    },
  },
});

/** The legs of the Ferris wheel, with the origin at the axle. */
function legs(): Art {
  const twoLegs = 'M0 0 L-96 264 M0 0 L96 264';
  const beams = line(twoLegs, '#3f6fb0', 17) + line(twoLegs, '#7fb2ee', 8);
  const crossbar = line('M-58 160 H58', '#3f6fb0', 10);
  const shadow = oval(0, 268, 118, 10, '#14261c', ' opacity=".2"');
  return artAt(-120, -20, 240, 300, beams + crossbar + shadow);
}

/** A turning Ferris wheel with its origin at the axle. */
export const bigWheel = component('BigWheel', WHEEL_RADIUS_PX * 2, WHEEL_RADIUS_PX * 2, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(legs(), { x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
    place(wheel, { name: 'wheel', x: WHEEL_RADIUS_PX, y: WHEEL_RADIUS_PX }),
  ],
  transitions: { turn: spin('wheel', TURN_DURATION_MS) },
});

/** A hot-air balloon with its origin at the basket. */
export function balloon(color: Color): Art {
  const envelopeShape = 'M0 -176 Q64 -174 58 -108 Q50 -70 18 -44 H-18 Q-50 -70 -58 -108 Q-64 -174 0 -176z';
  const envelope = path(envelopeShape, color, outlined);
  const whiteStripe = middleStripe(34, '#fff6e6');
  const narrowStripe = middleStripe(14, color, darker(color, 0.08));
  const gloss = line('M-40 -136 q4 -18 18 -26', '#ffffff', 7, 0.6);
  const ropes = line('M-15 -42 L-11 -18 M15 -42 L11 -18', '#6a4527', 3.5);
  const basket = box(-15, -20, 30, 22, 5, verticalGradient('#d9a765', '#a9713e'), outlined);
  const svg = envelope + whiteStripe + narrowStripe + gloss + ropes + basket;
  return artAt(-62, -182, 124, 192, svg);
}

/** A stripe down the middle of a balloon. */
function middleStripe(halfWidth: number, leftColor: Color, rightColor = leftColor): string {
  return halfStripe(-halfWidth, leftColor) + halfStripe(halfWidth, rightColor);
}

/** Draws the left or right half of a balloon's middle stripe. Its edge is at `edgeX` where the stripe is widest. */
function halfStripe(edgeX: number, color: Color): string {
  const [upperBendX, lowerBendX, lowerEndX] = [edgeX * 1.9, edgeX * 0.7, edgeX * 0.25];
  const edge = `Q${upperBendX} -150 ${edgeX} -92 Q${lowerBendX} -62 ${lowerEndX} -44`;
  return path(`M0 -176 ${edge} L0 -44z`, color);
}
