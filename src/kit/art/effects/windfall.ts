import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import type { Color } from '../color.ts';
import { mix } from '../color.ts';
import { at, compose, scaled, turned } from '../compose.ts';
import type { IconName } from '../icon.ts';
import { radialGradient } from '../paint.ts';
import { sceneIcon } from '../sceneIcon.ts';
import { box, clipped, moved, oval, path, starPath } from '../shapes.ts';
import { beamsAround } from './rays.ts';

const CORNER = 16;
const BEAMS = 14;
const GOLD: Color = '#ffd166';
const PALE: Color = '#fff6d8';
/** How far the small ones lie from the thing's foot, and how large they are, in its widths; then their lean. */
const BEHIND = [
  [-0.98, -0.02, 0.44, -14],
  [0.96, -0.04, 0.42, 16],
] as const;
const BEFORE = [
  [-0.6, 0.06, 0.5, 8],
  [0.6, 0.07, 0.5, -10],
] as const;
/** How far sparks twinkle from its middle. */
const SPARKS = [
  [-1.55, -0.32],
  [-1.2, -0.12],
  [1.24, -0.2],
  [1.5, -0.2],
] as const;

/** The scene of a window in which somebody is given a thing: it stands in a sunburst, small ones lie around it. */
export function windfall(width: number, height: number, thing: Art, small: Art): Art {
  const [x, y] = [width / 2, height / 2];
  const size = thing.width;
  const foot = y + thing.height / 2;
  const lying = ([dx, dy, share, lean]: (typeof BEHIND | typeof BEFORE)[number]) => {
    const one = scaled((share * size) / small.width, small);
    return turned(lean, at(x + dx * size - one.width / 2, foot + dy * size - one.height, one));
  };
  const light =
    box(0, 0, width, height, 0, radialGradient(PALE, mix(GOLD, PALE, 0.3), GOLD)) +
    moved(x, y, beamsAround(width, BEAMS, '#ffffff', ' opacity=".4"')) +
    oval(x, foot + size * 0.04, size * 1.3, size * 0.13, '#b9781f', ' opacity=".28"') +
    path(SPARKS.map(([dx, dy]) => starPath(x + dx * size, y + dy * size, 7, 0.3, 4)).join(''), '#ffffff');
  return compose(
    art(width, height, clipped('windfall', box(0, 0, width, height, CORNER, '#ffffff'), light)),
    ...BEHIND.map(lying),
    at(x - size / 2, foot - thing.height, thing),
    ...BEFORE.map(lying),
  );
}

const rimmedIcon = (name: IconName, size: number) => sceneIcon(name, size, 3);

export const coinWindfall = (width: number, height: number): Art =>
  windfall(width, height, rimmedIcon('noto:money-bag', height * 0.74), rimmedIcon('noto:coin', height * 0.4));

export const gemWindfall = (width: number, height: number): Art =>
  windfall(
    width,
    height,
    rimmedIcon('noto:gem-stone', height * 0.7),
    rimmedIcon('noto:gem-stone', height * 0.4),
  );
