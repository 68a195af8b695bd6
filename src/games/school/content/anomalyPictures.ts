/*
 * Builds the eight small anomaly pictures as SVG text when the module loads. Drawing helpers
 * return pieces, which are joined with `+` in painting order, so a later piece covers an earlier
 * one. The joined text goes through `anomalyPicture`, which puts the gradient wall behind it and
 * clips it all to one rounded rectangle.
 */
import type { Art, IconName } from '#kit';
import {
  art,
  box,
  clipped,
  disc,
  line,
  moved,
  outlined,
  oval,
  scaledAt,
  sceneIcon,
  verticalGradient,
  withOpacity,
} from '#kit';
import {
  clockFace,
  clockHandTrail,
  footprints,
  paleArm,
  reachingShadow,
  soundRings,
  staringGirl,
} from './maps/anomalies.ts';

/**
 * Only the positions written with `W` and `H` follow a change of this size. Plain numbers are
 * fitted to it by hand: the board in `hand` starts at 28 and is 84 wide, which leaves 28 on the
 * right of 140.
 */
export const ANOMALY_PICTURE_SIZE = { width: 140, height: 82 } as const;
const { width: W, height: H } = ANOMALY_PICTURE_SIZE;

/** Draws a small picture of an anomaly in front of a dark wall. */
const anomalyPicture = (svg: string): Art =>
  art(
    W,
    H,
    clipped(
      'glimpse',
      `<rect width="${W}" height="${H}" rx="8"/>`,
      box(0, 0, W, H, 0, verticalGradient('#4d6088', '#7388b0')) + svg,
    ),
  );
/**
 * `x` is the middle of the object and `y` its top edge. The basketball (34, 44, 14) starts at 44 -
 * 17 = 27, and its shadow stays near the bottom at 82 - 6 = 76 whatever `y` is, which makes it
 * look raised.
 */
const floatingObject = (name: IconName, size: number, x: number, y: number): string =>
  oval(x, H - 6, size * 0.4, 4, '#0a1020', ' opacity=".4"') +
  moved(x - size / 2, y, sceneIcon(name, size, 3).svg);

/**
 * Both are 70, but one is a position and the other a size.
 */
const [MIDDLE_X, CLOCK_SIZE] = [W / 2, 70] as const;

/** The pictures of all anomalies for the buttons of the room list. */
export const anomalyPictures = {
  clock: anomalyPicture(
    moved(
      MIDDLE_X,
      H / 2,
      clockFace('#8a6240', CLOCK_SIZE).svg +
        withOpacity(0.45, disc(0, 0, CLOCK_SIZE / 2 - 9, '#ff7a5c')) +
        clockHandTrail(24) +
        line('M0 0 V-24', '#3a2a28', 5),
    ),
  ),
  hand: anomalyPicture(
    moved(MIDDLE_X, H - 4, paleArm('#a8403f', 50, 0.62).svg) +
      box(28, H - 16, 84, 30, 4, '#a87a4f', outlined),
  ),
  shadow: anomalyPicture(scaledAt(MIDDLE_X, H + 10, 0.3, reachingShadow.svg)),
  sound: anomalyPicture(
    moved(MIDDLE_X, H / 2, soundRings(0.8).svg) +
      moved(MIDDLE_X - 20, H / 2 - 20, sceneIcon('noto:radio', 40, 3).svg),
  ),
  hanging: anomalyPicture(
    box(0, -6, W, 16, 0, '#1d2740') +
      `<g transform="translate(${MIDDLE_X + 28} 66) rotate(180)">${sceneIcon('noto:chair', 56, 3).svg}</g>`,
  ),
  eyes: anomalyPicture(
    box(32, 8, 76, 68, 5, '#b48a5a', outlined) +
      box(40, 16, 60, 52, 2, '#7fa2ba') +
      moved(MIDDLE_X, 68, staringGirl(0.42).svg),
  ),
  steps: anomalyPicture(scaledAt(MIDDLE_X - 14, H - 12, 0.6, footprints('#f4f8f4', 3, 20).svg)),
  floats: anomalyPicture(
    floatingObject('noto:basketball', 34, 44, 14) + floatingObject('noto:teddy-bear', 42, 94, 18),
  ),
} as const;
