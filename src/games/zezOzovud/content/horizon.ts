/*
 * Draws the row of distant landmarks behind the walkable area as one single drawing. For each land
 * that has a landmark type, it spreads copies evenly between the land's borders, varies their
 * heights and collects their paths. The borders come from `lands` in scene coordinates and are
 * shifted into the coordinates of the drawing. The table of landmarks must have the same order as
 * `lands`, because both are read with the same index.
 */
import type { PartSource, StyledPath } from '#kit';
import { Chance, shape } from '#kit';
import { lands } from './lands.ts';

// Landmarks at the horizon, far behind the ores. Each land has its own kind, in pale evening colours.

/** Returns the paths of a landmark with its centre at `x` and its foot at `baseY`. */
type DrawLandmark = (x: number, halfWidth: number, height: number, baseY: number) => readonly StyledPath[];

/**
 * A large mound and a second one at 62% of its size, shifted right by 0.7 half-widths. The second
 * reaches 1.32 half-widths from `x`, so it runs a little past the border of its land.
 */
const drawHill: DrawLandmark = (x, halfWidth, height, baseY) =>
  [1, 0.62].map((size, i): StyledPath => {
    const [centerX, moundHalfWidth, topY] = [
      x + i * halfWidth * 0.7,
      halfWidth * size,
      baseY - height * size,
    ];
    // `S` mirrors the previous control point, which makes the top round and the right slope a
    // mirror image of the left.
    return [
      `M${centerX - moundHalfWidth} ${baseY} C${centerX - moundHalfWidth * 0.6} ${baseY} ${centerX - moundHalfWidth * 0.5} ${topY} ${centerX} ${topY} S${centerX + moundHalfWidth * 0.6} ${baseY} ${centerX + moundHalfWidth} ${baseY}z`,
      i ? '#8a9a78' : '#9ba48a',
    ];
  });

/**
 * The mountain, its shaded right side, then the snow. The snow's zigzag moves left by 0.64
 * half-widths in total and returns to its starting height, so it ends exactly on the left slope.
 */
const drawPeak: DrawLandmark = (x, halfWidth, height, baseY) => [
  [`M${x - halfWidth} ${baseY} L${x} ${baseY - height} L${x + halfWidth} ${baseY}z`, '#a795b8'],
  [`M${x} ${baseY - height} L${x + halfWidth} ${baseY} H${x + halfWidth * 0.2}z`, '#9684aa'],
  [
    `M${x} ${baseY - height} L${x + halfWidth * 0.32} ${baseY - height * 0.68} l${-halfWidth * 0.16} ${-height * 0.05} l${-halfWidth * 0.14} ${height * 0.1} l${-halfWidth * 0.16} ${-height * 0.1} l${-halfWidth * 0.18} ${height * 0.05}z`,
    '#f3e6ee',
  ],
];

/**
 * The tall middle spike comes last so that it stands in front of the two side spikes, which have
 * 62% of its height.
 */
const drawSpikes: DrawLandmark = (x, halfWidth, height, baseY) =>
  [-0.55, 0.5, 0].map((side, i): StyledPath => {
    const [spikeX, spikeHeight] = [x + side * halfWidth, height * (i === 2 ? 1 : 0.62)];
    return [
      `M${spikeX - halfWidth * 0.34} ${baseY} L${spikeX - halfWidth * 0.1} ${baseY - spikeHeight} L${spikeX + halfWidth * 0.12} ${baseY - spikeHeight * 0.9} L${spikeX + halfWidth * 0.36} ${baseY}z`,
      i === 2 ? '#8f7bb4' : '#9d88b8',
    ];
  });

/**
 * The cone has a flat crater 0.44 half-widths wide. The lava starts along the same edge and ends
 * in a wavy line.
 */
const drawVolcano: DrawLandmark = (x, halfWidth, height, baseY) => [
  [
    `M${x - halfWidth} ${baseY} Q${x - halfWidth * 0.4} ${baseY - height * 0.4} ${x - halfWidth * 0.22} ${baseY - height} H${x + halfWidth * 0.22} Q${x + halfWidth * 0.4} ${baseY - height * 0.4} ${x + halfWidth} ${baseY}z`,
    '#93616e',
  ],
  [
    `M${x - halfWidth * 0.22} ${baseY - height} H${x + halfWidth * 0.22} l${halfWidth * 0.04} ${height * 0.26} q${-halfWidth * 0.07} ${height * 0.1} ${-halfWidth * 0.12} ${-height * 0.04} q${-halfWidth * 0.06} ${-height * 0.12} ${-halfWidth * 0.12} ${height * 0.14} q${-halfWidth * 0.08} ${height * 0.1} ${-halfWidth * 0.12} ${-height * 0.1}z`,
    '#ff9a52',
  ],
];

/** The landmarks of each land. The canyon has none, because its mountains are part of the sky picture. */
const landmarksByLand: readonly (
  | readonly [draw: DrawLandmark, spacing: number, halfWidth: number, height: number]
  | null
)[] = [
  null,
  [drawHill, 240, 260, 200],
  [drawPeak, 230, 210, 270],
  [drawSpikes, 190, 100, 250],
  [drawVolcano, 330, 220, 240],
];

/**
 * `offsetX` is the scene position of the drawing's left edge. With 300, a land border at 2800 is
 * drawn at 2500.
 */
export function horizon(width: number, baseY: number, offsetX: number): PartSource {
  const paths = landmarksByLand.flatMap((landmark, i) => {
    // This also keeps index 0 away from `lands[i - 1]`, which doesn't exist for the first land.
    if (!landmark) return [];
    const [drawLandmark, spacing, halfWidth, height] = landmark;
    const random = new Chance(i);
    // Centres stay half a width inside the borders. For the hills this gives 2800 - 300 + 260 =
    // 2760 to 4300 - 300 - 260 = 3740.
    const [firstX, lastX] = [lands[i - 1]!.endX - offsetX + halfWidth, lands[i]!.endX - offsetX - halfWidth];
    // Number of gaps, not of landmarks. The hills get round(980 / 240) = 4 gaps of 245 and so 5
    // landmarks. A land too narrow for one gap would lead to a division by zero below.
    const count = Math.round((lastX - firstX) / spacing);
    return Array.from({ length: count + 1 }, (_, n) =>
      drawLandmark(
        Math.round(firstX + ((lastX - firstX) * n) / count),
        halfWidth,
        // The first and last landmark are lower, so that the lands blend into each other.
        Math.round(height * random.between(0.7, 1) * (n % count ? 1 : 0.62)),
        baseY,
      ),
    ).flat();
  });
  // Shortens the path data: `-33.6` becomes `-34`, while whole numbers don't match and stay as
  // they are.
  const roundCoordinates = (d: string) =>
    d.replace(/-?\d+\.\d+/g, (number) => `${Math.round(Number(number))}`);
  return shape('drawing', {
    width,
    height: baseY,
    paths: paths.map(([d, ...colors]) => [roundCoordinates(d), ...colors]),
  });
}
