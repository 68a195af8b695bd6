import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix } from '../color.ts';
import { firPath } from '../firPath.ts';
import type { Circle } from '../mergedCircles.ts';
import { mergedCircles } from '../mergedCircles.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient, verticalGradient, verticalGradientBetween } from '../paint.ts';
import type { Fill } from '../shapes.ts';
import { box, disc, line, oval, path, polygonPath, scaledAt, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';

/** Wide enough for the longest phones. On other screens, the sides are not visible. */
export const BACKDROP_WIDTH = 1600;
export const BACKDROP_HEIGHT = 720;

// Layers of a scene, from back to front. Distant objects have no outline.

/** Draws a rectangle across the whole picture. */
export const horizontalBand = (y: number, height: number, fill: Fill): string =>
  box(0, y, BACKDROP_WIDTH, height, 0, fill);

/** Draws the sky down to the horizon, where it becomes hazy. */
export const sky = ({ sky, haze }: Palette, horizon = BACKDROP_HEIGHT): string =>
  horizontalBand(0, horizon + 2, verticalGradientBetween(0, horizon, sky, mix(sky, haze, 0.55), haze));

/** Draws the sun or the moon with a soft light around it. */
export function sun(x: number, y: number, r: number, color: Color = '#fff3b0'): string {
  const glow = disc(x, y, r * 2.6, radialGradient(faded(color, 0.65), faded(color, 0.22), faded(color, 0)));
  const halo = disc(x, y, r * 1.42, faded(color, 0.35));
  return glow + halo + disc(x, y, r, color);
}

/** Draws a cloud with a flat base and a darker lower edge. */
export function cloud(x: number, y: number, size: number, color: Color = '#ffffff', alpha = 0.92): string {
  const darkCloud = drawCloudShape(mix(color, '#a9cde6', 0.32));
  // The light cloud is higher, but cut off at the edge of the dark one.
  const clipId = `cloud${color.slice(1)}`;
  const clipPath = `<clipPath id="${clipId}">${drawCloudShape('#ffffff')}</clipPath>`;
  const lightCloud = `<g clip-path="url(#${clipId})">${drawCloudShape(color, -9)}</g>`;
  return scaledAt(x, y, size, clipPath + withOpacity(alpha, darkCloud + lightCloud));
}

function drawCloudShape(fill: Color, offsetY = 0): string {
  const leftParts = disc(-62, -18 + offsetY, 20, fill) + disc(-34, -34 + offsetY, 29, fill);
  const middlePart = disc(4, -46 + offsetY, 38, fill);
  const rightParts = disc(42, -32 + offsetY, 30, fill) + disc(70, -17 + offsetY, 18, fill);
  const base = box(-84, -30 + offsetY, 174, 30, 15, fill);
  return leftParts + middlePart + rightParts + base;
}

/** Scatters clouds over the whole width, between the heights `top` and `bottom`. */
export const clouds = (chance: Chance, count: number, top: number, bottom: number, color?: Color): string =>
  times(count, (i) => {
    const x = ((i + 0.5) * BACKDROP_WIDTH) / count + chance.between(-90, 90);
    const y = chance.between(top, bottom);
    const size = chance.between(0.7, 1.35);
    return cloud(x, y, size, color, chance.between(0.7, 0.95));
  });

/** Draws a soft line of hills across the whole picture, filled down to `bottom`. */
export function hills(
  chance: Chance,
  y: number,
  amplitude: number,
  color: Color,
  bottom = BACKDROP_HEIGHT,
): string {
  const startX = Math.round(chance.between(-500, -100));
  const spacing = Math.round(chance.between(220, 290));
  const points = Array.from({ length: 12 }, (_, i): Point => {
    // Tops and valleys take turns.
    const direction = i % 2 ? 1 : -1;
    return [startX + i * spacing, Math.round(y + direction * amplitude * chance.between(0.4, 1))];
  });
  const gradientBottom = Math.min(y + amplitude * 3, bottom);
  const gradient = verticalGradientBetween(y - amplitude, gradientBottom, lighter(color, 0.12), color);
  return path(`${smoothPath(points)} V${bottom} H${startX}z`, gradient);
}

/** Draws pointed mountains with a darker side away from the light, and optional snow on top. */
export function peaks(chance: Chance, y: number, height: number, color: Color, snowColor?: Color): string {
  const spacing = height * 1.15;
  // The first mountain stands left of the picture, the last one right of it.
  const firstX = -spacing / 2;
  const count = Math.ceil(BACKDROP_WIDTH / spacing) + 2;
  return times(count, (i) => {
    const shift = chance.between(-0.2, 0.2) * spacing;
    const x = Math.round(firstX + i * spacing + shift);
    const topY = Math.round(y - height * chance.between(0.65, 1));
    const mountain = drawMountain(x, topY, y, color);
    return snowColor ? mountain + drawSnowCap(x, topY, y, snowColor) : mountain;
  });
}

/** Draws a triangular mountain with its top at (x, topY). The right side lies in the shade. */
function drawMountain(x: number, topY: number, baseY: number, color: Color): string {
  const halfWidth = Math.round((baseY - topY) * 0.95);
  const slopesPath = polygonPath([x - halfWidth, baseY], [x, topY], [x + halfWidth, baseY]);
  const slopes = path(slopesPath, verticalGradient(color, lighter(color, 0.25)));
  const shadePath = mountainShadePath(x, topY, baseY, halfWidth);
  const shade = path(shadePath, faded(darker(color, 0.35), 0.3));
  return slopes + shade;
}

/** Returns the path of a mountain's right side. It begins at a ridge that bends halfway down. */
function mountainShadePath(x: number, topY: number, baseY: number, halfWidth: number): string {
  const top = `${x} ${topY}`;
  const rightFoot = `${x + halfWidth} ${baseY}`;
  const ridgeFootX = x + halfWidth * 0.2;
  const ridgeBend = `${x - halfWidth * 0.1} ${Math.round((topY + baseY) / 2)}`;
  return `M${top} L${rightFoot} H${ridgeFootX} L${ridgeBend}z`;
}

/** Draws the snow on a mountain whose top is at (x, topY). The snow has a jagged lower edge. */
function drawSnowCap(x: number, topY: number, baseY: number, color: Color): string {
  const height = (baseY - topY) * 0.3;
  const halfWidth = Math.round(height * 0.95);
  const edgeY = Math.round(topY + height);
  const snowPath = polygonPath(
    [x, topY],
    // The lower edge, from right to left.
    [x + halfWidth, edgeY],
    [x + halfWidth * 0.45, edgeY - 7],
    [x + halfWidth * 0.1, edgeY + 9],
    [x - halfWidth * 0.35, edgeY - 6],
    [x - halfWidth, edgeY],
  );
  return path(snowPath, color);
}

/** Draws the edge of a forest: round treetops side by side, filled down to `bottom`. */
export function woods(
  chance: Chance,
  y: number,
  size: number,
  color: Color,
  bottom = y + size * 1.4,
): string {
  const shadeColor = darker(color, 0.13);
  const spacing = size * 0.98;
  const count = Math.ceil(BACKDROP_WIDTH / spacing) + 2;
  const treetopCircles = Array.from({ length: count }, (_, i): Circle => {
    const x = i * spacing + chance.between(-0.2, 0.2) * size;
    const treetopY = y + chance.between(-0.35, 0.35) * size;
    const r = size * chance.between(0.78, 1.05);
    return [Math.round(x), Math.round(treetopY), Math.round(r)];
  });
  const treetops = mergedCircles(treetopCircles, color, {
    outlineWidth: 0,
    shadeColor,
    highlightColor: lighter(color, 0.14),
  });
  return horizontalBand(y, bottom - y, shadeColor) + treetops;
}

/** Draws a row of distant fir trees. `size` is their average height. */
export function firs(chance: Chance, y: number, size: number, color: Color): string {
  const spacing = size * 0.62;
  const count = Math.ceil(BACKDROP_WIDTH / spacing) + 1;
  return times(count, (i) => {
    const x = Math.round(i * spacing + chance.between(-0.12, 0.12) * size);
    const height = Math.round(size * chance.between(0.8, 1.25));
    const treeColor = mix(color, darker(color, 0.16), chance.next());
    // Tall firs are not wider than the others.
    const fir = firPath(x, y, { height, heightForWidth: size, depthInGround: 4 });
    return path(fir, treeColor);
  });
}

const WAVE_ROWS = 7;

/** Draws water with waves, from the horizon to the bottom of the picture. */
export function sea(color: Color, horizon: number): string {
  const colors = [lighter(color, 0.2), color, darker(color, 0.42)];
  const waterColor = verticalGradientBetween(horizon, BACKDROP_HEIGHT, ...colors);
  const water = horizontalBand(horizon, BACKDROP_HEIGHT - horizon, waterColor);
  const horizonLight = horizontalBand(horizon, 4, faded('#ffffff', 0.5));
  const waves = times(WAVE_ROWS, (row) => drawWaves(row, horizon));
  return water + horizonLight + waves;
}

/** Draws a row of waves. Row 0 is at the horizon; closer waves are larger and fainter. */
function drawWaves(row: number, horizon: number): string {
  /** From nearly 0 at the horizon to nearly 1 at the bottom of the picture. */
  const nearness = (row + 0.6) / WAVE_ROWS;
  const y = Math.round(horizon + (BACKDROP_HEIGHT - horizon) * nearness ** 1.25);
  const width = Math.round(46 + nearness * 60);
  const height = 8 + nearness * 9;
  // Every other row is shifted by half a wave.
  const startX = row % 2 ? -width / 2 : -width;
  const lineWidth = 3 + nearness * 2;
  const opacity = 0.34 - nearness * 0.2;
  return line(wavyPath(startX, y, width, height), '#ffffff', lineWidth, opacity);
}

/** Returns the path of a wavy line from `startX` to beyond the right edge of the picture. */
function wavyPath(startX: number, y: number, waveWidth: number, waveHeight: number): string {
  const crest = `q${waveWidth / 2} -${waveHeight} ${waveWidth} 0`;
  // Each "t" continues the line with a mirrored copy of the wave before it.
  const furtherWaves = `t${waveWidth} 0 `.repeat(Math.ceil(BACKDROP_WIDTH / waveWidth) + 2);
  return `M${startX} ${y} ${crest} ${furtherWaves}`;
}

/** Draws a floor from `y` to the bottom of the picture, with a light edge at the back. */
export function plainFloor(color: Color, y: number): string {
  const height = BACKDROP_HEIGHT - y;
  const floorColor = verticalGradientBetween(y, BACKDROP_HEIGHT, lighter(color, 0.16), color);
  const lightEdge = horizontalBand(y, 7, lighter(color, 0.42));
  return horizontalBand(y, height, floorColor) + lightEdge;
}

/** Scatters small details over a floor. They become larger towards the front. */
export const scatterOnFloor = (
  chance: Chance,
  y: number,
  count: number,
  draw: (x: number, y: number, size: number) => string,
): string =>
  times(count, (i) => {
    const nearness = chance.next() ** 0.8;
    // Steps of the golden ratio spread the details evenly without a visible pattern.
    const x = ((i * 0.618) % 1) * BACKDROP_WIDTH;
    const detailY = y + 16 + nearness * (BACKDROP_HEIGHT - y - 24);
    return draw(Math.round(x), Math.round(detailY), 0.5 + nearness * 0.8);
  });

/** Scatters stars over the sky down to `bottom`. */
export const stars = (chance: Chance, count: number, bottom: number, color: Color = '#ffffff'): string =>
  times(count, () => {
    const [x, y] = [chance.between(0, BACKDROP_WIDTH), chance.between(0, bottom)];
    const r = chance.between(0.8, 2.6);
    return disc(x, y, r, color, ` opacity="${chance.between(0.3, 1)}"`);
  });

/** Draws three broad beams of light that fall in from above. `x` is the left edge of the first one at the top. */
export function lightBeams(color: Color, x: number, length = 560): string {
  const fadingColor = verticalGradientBetween(0, length, faded(color, 0.34), faded(color, 0));
  /** Draws a beam that becomes twice as wide towards the bottom. */
  const drawBeam = (left: number, width: number, lean: number) =>
    path(`M${left} 0 h${width} l${lean + width * 0.6} ${length} h${-width * 2}z`, fadingColor);
  return drawBeam(x, 90, -170) + drawBeam(x + 150, 60, -160) + drawBeam(x + 270, 110, -170);
}

/** Returns a function that draws one pebble of a floor, for `scatterOnFloor`. */
export const pebbleDrawer =
  (color: Color) =>
  (x: number, y: number, size: number): string => {
    const [rx, ry] = [+(9 * size).toFixed(1), +(3.6 * size).toFixed(1)];
    return oval(x, y, rx, ry, darker(color, 0.13));
  };

/** Returns a function that draws one tuft of grass on a floor, for `scatterOnFloor`. */
export const grassTuftDrawer =
  (color: Color) =>
  (x: number, y: number, size: number): string => {
    const tuft = path('M-8 0 l3 -13 l4 10 l3 -16 l5 19z', darker(color, 0.15));
    return scaledAt(x, y, +size.toFixed(2), tuft);
  };
