import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import { cloud } from '../backdrops/layers.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { firPath } from '../firPath.ts';
import type { Circle } from '../mergedCircles.ts';
import { mergedCircles } from '../mergedCircles.ts';
import { verticalGradientBetween } from '../paint.ts';
import { line, path } from '../shapes.ts';

// Layers that repeat seamlessly to both sides. As tiled pictures that move at different speeds, they create depth.

const STRIP_WIDTH_PX = 800;

/** Water with a wavy surface. */
export function waveStrip(color: Color = '#2fa3d6', height = 120): Art {
  const waterColor = verticalGradientBetween(10, height, lighter(color, 0.18), darker(color, 0.25));
  const water = path(`${wavyPath(18)} V${height} H-160z`, waterColor);
  const surface = line(wavyPath(18), '#ffffff', 6, 0.75);
  const deeperWave = line(wavyPath(Math.round(height * 0.5)), '#ffffff', 4, 0.25);
  return art(STRIP_WIDTH_PX, height, water + surface + deeperWave);
}

/** Returns the path of a line with 14 waves. It starts and ends 160 px outside the strip. */
const wavyPath = (y: number): string => `M-160 ${y} q40 -18 80 0${' t80 0'.repeat(13)}`;

/** The treetops of a distant wood. */
export function treetopStrip(color: Color, height = 160, seed = 0): Art {
  const treetopSize = height * 0.3;
  const shadeColor = darker(color, 0.14);
  const darkUndergrowth = path(`M0 ${treetopSize * 1.4} H${STRIP_WIDTH_PX} V${height} H0z`, shadeColor);
  const treetopCircles = withCopiesOnBothSides(createTreetops(treetopSize, new Chance(seed)));
  const treetops = mergedCircles(treetopCircles, color, {
    outlineWidth: 0,
    shadeColor,
    highlightColor: lighter(color, 0.14),
  });
  return art(STRIP_WIDTH_PX, height, darkUndergrowth + treetops);
}

/** Returns a row of treetops of different sizes and heights. */
function createTreetops(treetopSize: number, chance: Chance): Circle[] {
  const count = Math.round(STRIP_WIDTH_PX / treetopSize);
  return Array.from({ length: count }, (_, i): Circle => {
    const radius = Math.round(treetopSize * chance.between(0.8, 1.05));
    const x = (i * STRIP_WIDTH_PX) / count;
    const y = treetopSize * 1.1 + chance.between(0, 0.4) * treetopSize;
    return [x, y, radius];
  });
}

/** Adds copies to the left and right. They complete the treetops that are cut off at the edges of the strip. */
function withCopiesOnBothSides(treetopCircles: readonly Circle[]): Circle[] {
  const isNearStrip = ([x, , r]: Circle) => x > -r * 2 && x < STRIP_WIDTH_PX + r * 2;
  return [-STRIP_WIDTH_PX, 0, STRIP_WIDTH_PX]
    .flatMap((offsetX) => treetopCircles.map(([x, y, r]): Circle => [x + offsetX, y, r]))
    .filter(isNearStrip);
}

/** A row of distant firs. */
export function firStrip(color: Color, height = 120, seed = 0): Art {
  const firs = createFirs(color, height, new Chance(seed));
  // The strip repeats: its last fir also stands before the first one, and the first one after the last.
  const firBefore = movedFir(firs.at(-1)!, -STRIP_WIDTH_PX);
  const firAfter = movedFir(firs[0]!, STRIP_WIDTH_PX);
  const drawnFirs = [firBefore, ...firs, firAfter].map((fir) => drawFir(fir, height));
  return art(STRIP_WIDTH_PX, height, drawnFirs.join(''));
}

interface Fir {
  readonly x: number;
  readonly height: number;
  readonly color: Color;
}

/** Returns a row of firs of different heights and shades. */
function createFirs(color: Color, stripHeight: number, chance: Chance): Fir[] {
  const count = Math.round(STRIP_WIDTH_PX / (stripHeight * 0.5));
  const spacing = STRIP_WIDTH_PX / count;
  return Array.from({ length: count }, (_, i) => ({
    x: Math.round((i + chance.between(0.4, 0.6)) * spacing),
    height: Math.round(stripHeight * chance.between(0.66, 0.98)),
    color: mix(color, darker(color, 0.16), chance.next()),
  }));
}

const movedFir = (fir: Fir, distance: number): Fir => ({ ...fir, x: fir.x + distance });

const drawFir = ({ x, height, color }: Fir, groundY: number): string =>
  path(firPath(x, groundY, { height, depthInGround: height * 0.05 }), color);

/** A single cloud that can drift across a scene. */
export function cloudPicture(size = 1, color: Color = '#ffffff'): Art {
  return artAt(-88 * size, -88 * size, 182 * size, 94 * size, cloud(0, 0, size, color));
}
