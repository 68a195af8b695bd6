import type { Circle } from '../billow.ts';
import { billow } from '../billow.ts';
import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient, verticalGradient, verticalGradientBetween } from '../paint.ts';
import { box, disc, line, moved, oval, path, times } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';

/** Wide enough for the longest phones. On other screens, the sides are not visible. */
export const BACKDROP_WIDTH = 1600;
export const BACKDROP_HEIGHT = 720;

// Layers of a scene, from back to front. Distant objects have no outline.

export const sky = ({ sky, haze }: Palette, horizon = BACKDROP_HEIGHT): string =>
  box(
    0,
    0,
    BACKDROP_WIDTH,
    horizon + 2,
    0,
    verticalGradientBetween(0, horizon, sky, mix(sky, haze, 0.55), haze),
  );

export const sun = (x: number, y: number, r: number, color: Color = '#fff3b0'): string =>
  disc(x, y, r * 2.6, radialGradient(faded(color, 0.65), faded(color, 0.22), faded(color, 0))) +
  disc(x, y, r * 1.42, faded(color, 0.35)) +
  disc(x, y, r, color);

export function cloud(x: number, y: number, size: number, color: Color = '#ffffff', alpha = 0.92): string {
  const shadeColor = mix(color, '#a9cde6', 0.32);
  const parts: Circle[] = [
    [-62, -18, 20],
    [-34, -34, 29],
    [4, -46, 38],
    [42, -32, 30],
    [70, -17, 18],
  ];
  const cloudShape = (offsetY: number, fillColor: Color) =>
    parts.map(([px, py, r]) => disc(px, py + offsetY, r, fillColor)).join('') +
    box(-84, -30 + offsetY, 174, 30, 15, fillColor);
  const id = `cloud${color.slice(1)}`;
  return moved(
    x,
    y,
    `<clipPath id="${id}">${cloudShape(0, '#ffffff')}</clipPath><g opacity="${alpha}">${cloudShape(0, shadeColor)}<g clip-path="url(#${id})">${cloudShape(-9, color)}</g></g>`,
    0,
    size,
  );
}

export const clouds = (chance: Chance, count: number, top: number, bottom: number, color?: Color): string =>
  times(count, (i) => {
    const x = ((i + 0.5) * BACKDROP_WIDTH) / count + chance.between(-90, 90);
    return cloud(x, chance.between(top, bottom), chance.between(0.7, 1.35), color, chance.between(0.7, 0.95));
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
    const side = i % 2 ? 1 : -1;
    return [startX + i * spacing, Math.round(y + side * amplitude * chance.between(0.4, 1))];
  });
  const hillsPath = `${smoothPath(points)} V${bottom} H${startX}z`;
  return path(
    hillsPath,
    verticalGradientBetween(y - amplitude, Math.min(y + amplitude * 3, bottom), lighter(color, 0.12), color),
  );
}

/** Draws pointed mountains with a darker side away from the light, and optional snow on top. */
export function peaks(chance: Chance, y: number, height: number, color: Color, snow?: Color): string {
  const spacing = height * 1.15;
  return times(Math.ceil(BACKDROP_WIDTH / spacing) + 2, (i) => {
    const x = Math.round(i * spacing - spacing * 0.5 + chance.between(-0.2, 0.2) * spacing);
    const top = Math.round(y - height * chance.between(0.65, 1));
    const halfWidth = Math.round((y - top) * 0.95);
    const snowHeight = (y - top) * 0.3;
    const snowY = Math.round(top + snowHeight);
    const snowHalfWidth = Math.round(snowHeight * 0.95);
    return (
      path(
        `M${x - halfWidth} ${y} L${x} ${top} L${x + halfWidth} ${y}z`,
        verticalGradient(color, lighter(color, 0.25)),
      ) +
      path(
        `M${x} ${top} L${x + halfWidth} ${y} H${x + halfWidth * 0.2} L${x - halfWidth * 0.1} ${Math.round(top + (y - top) * 0.5)}z`,
        faded(darker(color, 0.35), 0.3),
      ) +
      (snow
        ? path(
            `M${x} ${top} L${x + snowHalfWidth} ${snowY} L${x + snowHalfWidth * 0.45} ${snowY - 7} L${x + snowHalfWidth * 0.1} ${snowY + 9} L${x - snowHalfWidth * 0.35} ${snowY - 6} L${x - snowHalfWidth} ${snowY}z`,
            snow,
          )
        : '')
    );
  });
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
  const crowns = Array.from(
    { length: Math.ceil(BACKDROP_WIDTH / spacing) + 2 },
    (_, i): Circle => [
      Math.round(i * spacing + chance.between(-0.2, 0.2) * size),
      Math.round(y + chance.between(-0.35, 0.35) * size),
      Math.round(size * chance.between(0.78, 1.05)),
    ],
  );
  return (
    box(0, y, BACKDROP_WIDTH, bottom - y, 0, shadeColor) +
    billow(crowns, color, { outlineWidth: 0, shadeColor, highlightColor: lighter(color, 0.14) })
  );
}

/** Draws a row of distant fir trees. */
export const firs = (chance: Chance, y: number, size: number, color: Color): string =>
  times(Math.ceil(BACKDROP_WIDTH / (size * 0.62)) + 1, (i) => {
    const x = Math.round(i * size * 0.62 + chance.between(-0.12, 0.12) * size);
    const treeHeight = Math.round(size * chance.between(0.8, 1.25));
    const tierPath = (bottomY: number, halfWidth: number, topY: number) =>
      `M${x - halfWidth} ${bottomY} L${x} ${topY} L${x + halfWidth} ${bottomY}z`;
    const treeColor = mix(color, darker(color, 0.16), chance.next());
    return path(
      tierPath(y + 4, size * 0.36, y - treeHeight * 0.55) +
        tierPath(y - treeHeight * 0.34, size * 0.28, y - treeHeight * 0.82) +
        tierPath(y - treeHeight * 0.62, size * 0.19, y - treeHeight),
      treeColor,
    );
  });

/** Draws water from the horizon to the bottom of the picture. Closer waves are wider. */
export function sea(color: Color, horizon: number): string {
  const rows = 7;
  const depth = BACKDROP_HEIGHT - horizon;
  const drawWaveRow = (i: number) => {
    const nearness = (i + 0.6) / rows;
    const y = Math.round(horizon + depth * nearness ** 1.25);
    const waveLength = Math.round(46 + nearness * 60);
    const count = Math.ceil(BACKDROP_WIDTH / waveLength) + 2;
    const wavePath = `M${-waveLength * (i % 2 ? 0.5 : 1)} ${y} q${waveLength / 2} ${-8 - nearness * 9} ${waveLength} 0 ${`t${waveLength} 0 `.repeat(count)}`;
    return line(wavePath, '#ffffff', 3 + nearness * 2, 0.34 - nearness * 0.2);
  };
  return (
    box(
      0,
      horizon,
      BACKDROP_WIDTH,
      depth,
      0,
      verticalGradientBetween(horizon, BACKDROP_HEIGHT, lighter(color, 0.2), color, darker(color, 0.42)),
    ) +
    box(0, horizon, BACKDROP_WIDTH, 4, 0, faded('#ffffff', 0.5)) +
    times(rows, drawWaveRow)
  );
}

/** Draws a floor from `y` to the bottom of the picture, with a light edge at the back. */
export const floor = (color: Color, y: number): string =>
  box(
    0,
    y,
    BACKDROP_WIDTH,
    BACKDROP_HEIGHT - y,
    0,
    verticalGradientBetween(y, BACKDROP_HEIGHT, lighter(color, 0.16), color),
  ) + box(0, y, BACKDROP_WIDTH, 7, 0, lighter(color, 0.42));

/** Scatters small details over a floor. They become larger and farther apart towards the front. */
export const scatterOnFloor = (
  chance: Chance,
  y: number,
  count: number,
  draw: (x: number, y: number, size: number) => string,
): string =>
  times(count, (i) => {
    const nearness = chance.next() ** 0.8;
    const x = ((i * 0.618) % 1) * BACKDROP_WIDTH;
    return draw(
      Math.round(x),
      Math.round(y + 16 + nearness * (BACKDROP_HEIGHT - y - 24)),
      0.5 + nearness * 0.8,
    );
  });

export const stars = (chance: Chance, count: number, bottom: number, color: Color = '#ffffff'): string =>
  times(count, () =>
    disc(
      chance.between(0, BACKDROP_WIDTH),
      chance.between(0, bottom),
      chance.between(0.8, 2.6),
      color,
      ` opacity="${chance.between(0.3, 1)}"`,
    ),
  );

/** Draws broad beams of light that fall in from above. */
export const lightBeams = (color: Color, x: number, length = 560): string =>
  [
    [0, 90, -170],
    [150, 60, -160],
    [270, 110, -170],
  ]
    .map(([shift, width, lean]) =>
      path(
        `M${x + shift!} 0 h${width} l${lean! + width! * 0.6} ${length} h${-width! * 2}z`,
        verticalGradientBetween(0, length, faded(color, 0.34), faded(color, 0)),
      ),
    )
    .join('');

/** Returns a function that draws one pebble of a floor. */
export const pebble =
  (color: Color) =>
  (x: number, y: number, size: number): string =>
    oval(x, y, +(9 * size).toFixed(1), +(3.6 * size).toFixed(1), darker(color, 0.13));

/** Returns a function that draws one tuft of grass on a floor. */
export const blade =
  (color: Color) =>
  (x: number, y: number, size: number): string =>
    moved(x, y, path('M-8 0 l3 -13 l4 10 l3 -16 l5 19z', darker(color, 0.15)), 0, +size.toFixed(2));
