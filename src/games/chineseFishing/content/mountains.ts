/*
 * Draws mountain ranges and matching snow as strips that can be repeated sideways. `peaksOf` turns
 * a seed, a height and a count into peaks, and `drawMountains` has a callback draw each peak and
 * joins the results into one picture. `mountainRange` and `snowCaps` share this path, so the same
 * options put the snow exactly on the peaks.
 */
import type { Art, Color } from '#kit';
import { art, Chance, darker, faded, line, moved, path, smoothPath, times, verticalGradient } from '#kit';

/** Width of the mountain pictures, which repeat without a visible seam. */
export const MOUNTAIN_PICTURE_WIDTH = 800;

interface Peak {
  readonly x: number;
  readonly topY: number;
  readonly halfWidth: number;
}

interface Mountains {
  readonly seed: number;
  readonly height: number;
  readonly count: number;
}

/**
 * The order of the draws is part of the result: position, top and width for one peak, then the
 * next. With 4 peaks the spacing is 200 px and the half width 144 to 196 px, so neighboring slopes
 * overlap.
 */
function peaksOf({ seed, height, count }: Mountains): readonly Peak[] {
  const random = new Chance(seed);
  return Array.from({ length: count }, (_, i) => ({
    x: (i + 0.5 + random.between(-0.2, 0.2)) * (MOUNTAIN_PICTURE_WIDTH / count),
    topY: height * random.between(0.06, 0.42),
    halfWidth: (MOUNTAIN_PICTURE_WIDTH / count) * random.between(0.72, 0.98),
  }));
}

/**
 * Points from the left foot over the peak to the right foot. The first number is a share of the
 * half width, the second a share of the way from the peak (0) down to the lower edge (1).
 */
const slopeOutline = [
  [-1, 1],
  [-0.6, 0.6],
  [-0.32, 0.18],
  [-0.1, 0],
  [0.12, 0.04],
  [0.3, 0.28],
  [0.6, 0.56],
  [1, 1],
] as const;

/**
 * Draws all peaks three times, one picture width apart. A slope that leaves on the right thus
 * comes in again on the left, which makes the seam invisible.
 */
const drawMountains = (mountains: Mountains, drawPeak: (peak: Peak) => string): Art => {
  const peaksSvg = peaksOf(mountains).map(drawPeak).join('');
  return art(
    MOUNTAIN_PICTURE_WIDTH,
    mountains.height,
    times(3, (i) => moved((i - 1) * MOUNTAIN_PICTURE_WIDTH, 0, peaksSvg)),
  );
};

/** Mountains that look like brush strokes and fade into mist at the bottom. */
export const mountainRange = (mountains: Mountains, color: Color): Art =>
  drawMountains(mountains, ({ x, topY, halfWidth }) => {
    const { height } = mountains;
    const slopePath = smoothPath(
      slopeOutline.map(([dx, dy]) => [x + dx * halfWidth, topY + dy * (height - topY)]),
    );
    const brushLines = `M${x - halfWidth * 0.05} ${topY + 16} q-6 30 -24 ${height * 0.3} M${x + halfWidth * 0.12} ${topY + 30} q10 26 16 ${height * 0.28}`;
    return (
      path(`${slopePath}z`, verticalGradient(color, faded(color, 0.75), faded(color, 0))) +
      line(brushLines, darker(color, 0.35), 3.5, 0.28)
    );
  });

/** Snow for the mountains that `mountainRange` draws with the same options. */
export const snowCaps = (mountains: Mountains): Art =>
  drawMountains(mountains, ({ x, topY, halfWidth }) => {
    const peakHeight = mountains.height - topY;
    // Uses the same shares as `slopeOutline`, so the upper edge of the snow follows the slope.
    // With height 300 and top 60, a `dy` of 0.5 gives 60 + 120 = 180.
    const pointAt = (dx: number, dy: number) => `${x + dx * halfWidth} ${topY + dy * peakHeight}`;
    return path(
      `M${pointAt(-0.36, 0.27)} Q${pointAt(-0.24, 0.03)} ${pointAt(-0.1, 0)} Q${pointAt(0.02, -0.02)} ${pointAt(0.12, 0.04)} Q${pointAt(0.24, 0.14)} ${pointAt(0.33, 0.34)} L${pointAt(0.2, 0.26)} L${pointAt(0.11, 0.42)} L${pointAt(0, 0.24)} L${pointAt(-0.12, 0.38)} L${pointAt(-0.22, 0.2)}z`,
      verticalGradient('#ffffff', faded('#ffffff', 0.82)),
    );
  });
