/*
 * Draws the oddities of the rooms as eight small pictures, each made of SVG pieces joined from
 * back to front. `glimpse` adds the wall as the backmost piece and cuts off what sticks out of the
 * rounded frame. The larger pieces come from the map's own drawings, scaled down or given smaller
 * sizes.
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
  sceneIcon,
  verticalGradient,
  withOpacity,
} from '#kit';
import {
  clockFace,
  footprints,
  paleArm,
  reachingShadow,
  soundRings,
  staringGirl,
  trail,
} from './maps/stories.ts';

/**
 * Also the size of the clipping frame, and some drawings rely on being cut: the board in `hand`
 * runs from 82 - 16 = 66 to 96, and `shadow` is placed at 92.
 */
export const GLIMPSE = { width: 140, height: 82 } as const;
const { width: W, height: H } = GLIMPSE;

/** A piece of a dark wall, with what is odd about it. */
const glimpse = (svg: string): Art =>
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
 * The shadow comes first, so that the object is painted over it. It grows with the object: for the
 * teddy bear it is 0.4 × 42 = 16.8. The object is centred on `x`, from 94 - 21 = 73.
 */
const floating = (name: IconName, size: number, x: number, y: number): string =>
  oval(x, H - 6, size * 0.4, 4, '#0a1020', ' opacity=".4"') +
  moved(x - size / 2, y, sceneIcon(name, size, 3).svg);

/**
 * The red disc gets 70 / 2 - 9 = 26, so the rim of the face stays free, and the hand of 24 ends
 * inside the disc.
 */
const [MIDDLE, CLOCK] = [W / 2, 70] as const;

/** What can be odd in a room, as it looks there. */
export const glimpses = {
  clock: glimpse(
    moved(
      MIDDLE,
      H / 2,
      clockFace('#8a6240', CLOCK).svg +
        withOpacity(0.45, disc(0, 0, CLOCK / 2 - 9, '#ff7a5c')) +
        trail(24) +
        line('M0 0 V-24', '#3a2a28', 5),
    ),
  ),
  hand: glimpse(
    moved(MIDDLE, H - 4, paleArm('#a8403f', 50, 0.62).svg) + box(28, H - 16, 84, 30, 4, '#a87a4f', outlined),
  ),
  shadow: glimpse(moved(MIDDLE, H + 10, reachingShadow.svg, 0, 0.3)),
  sound: glimpse(
    moved(MIDDLE, H / 2, soundRings(0.8).svg) +
      moved(MIDDLE - 20, H / 2 - 20, sceneIcon('noto:radio', 40, 3).svg),
  ),
  hanging: glimpse(
    box(0, -6, W, 16, 0, '#1d2740') +
      `<g transform="translate(${MIDDLE + 28} 66) rotate(180)">${sceneIcon('noto:chair', 56, 3).svg}</g>`,
  ),
  eyes: glimpse(
    box(32, 8, 76, 68, 5, '#b48a5a', outlined) +
      box(40, 16, 60, 52, 2, '#7fa2ba') +
      moved(MIDDLE, 68, staringGirl(0.42).svg),
  ),
  steps: glimpse(moved(MIDDLE - 14, H - 12, footprints('#f4f8f4', 3, 20).svg, 0, 0.6)),
  floats: glimpse(floating('noto:basketball', 34, 44, 14) + floating('noto:teddy-bear', 42, 94, 18)),
} as const;
