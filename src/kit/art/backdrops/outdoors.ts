import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { bush, flower } from '../scenery/plants.ts';
import { rock } from '../scenery/rocks.ts';
import { tree, trees } from '../scenery/trees.ts';
import { box, disc, line, moved, oval, path, times, withOpacity } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';
import type { Backdrop } from './backdrop.ts';
import { backdrop } from './backdrop.ts';
import {
  blade,
  clouds,
  firs,
  floor,
  hills,
  lightBeams,
  peaks,
  pebble,
  scatterOnFloor,
  sea,
  sky,
  sun,
  woods,
} from './layers.ts';

/** Mixes the colour of a distant object with the colour of the air. */
const withHaze = (color: Color, hazeColor: Color, share: number): Color => mix(color, hazeColor, share);

export const seaside = backdrop((palette, chance) => {
  const { leaf, haze, water } = palette;
  return (
    sky(palette, 350) +
    sun(1230, 120, 56) +
    clouds(chance, 5, 90, 210) +
    hills(chance, 306, 34, withHaze(leaf, haze, 0.5), 350) +
    hills(chance, 328, 22, withHaze(leaf, haze, 0.18), 350) +
    sea(water, 346)
  );
});

export const forest = backdrop((palette, chance) => {
  const { leaf, haze, ground } = palette;
  const drawTrunks = (y: number, color: Color, width: number) =>
    times(15, (i) => {
      const x = i * 112 + chance.between(-30, 30);
      return path(`M${x} 0 h${width} l6 ${y} h${-width - 12}z`, color);
    });
  return (
    sky(palette, 460) +
    woods(chance, 250, 74, withHaze(leaf, haze, 0.62), 470) +
    drawTrunks(450, withHaze(leaf, haze, 0.36), 18) +
    woods(chance, 372, 56, withHaze(leaf, haze, 0.26), 470) +
    lightBeams('#fffbd0', 560) +
    woods(chance, 34, 92, darker(leaf, 0.1), 34) +
    floor(ground, 452) +
    woods(chance, 452, 24, darker(leaf, 0.06), 462) +
    scatterOnFloor(chance, 452, 60, blade(ground)) +
    moved(206, 560, tree(palette, 'round', 3).svg, 0, 1.7) +
    moved(1400, 590, tree(palette, 'round', 5).svg, 0, 1.9) +
    moved(400, 500, bush(palette, 2).svg) +
    moved(1220, 520, bush(palette, 4, true).svg, 0, 1.2)
  );
});

export const farm = backdrop((palette, chance) => {
  const { leaf, haze, ground, soil } = palette;
  const furrowEdge = (i: number) => [300 + i * 62.5, -100 + i * 112.5] as const;
  const drawFurrow = (i: number) => {
    const [[topX, bottomX], [nextTopX, nextBottomX]] = [furrowEdge(i), furrowEdge(i + 0.6)];
    return path(
      `M${topX} 470 H${nextTopX} L${nextBottomX} 720 H${bottomX}z`,
      i % 2 ? soil : lighter(soil, 0.06),
    );
  };
  return (
    sky(palette, 380) +
    sun(300, 120, 54) +
    clouds(chance, 5, 80, 200) +
    hills(chance, 330, 40, withHaze(leaf, haze, 0.45)) +
    hills(chance, 380, 26, withHaze(leaf, haze, 0.15)) +
    woods(chance, 408, 20, leaf, 424) +
    floor(ground, 420) +
    path('M300 470 H1300 L1700 720 H-100z', darker(soil, 0.16)) +
    times(16, drawFurrow) +
    scatterOnFloor(chance, 424, 40, (x, y, size) =>
      Math.abs(x - 800) > (y - 380) * 2.4 + 340 ? blade(ground)(x, y, size) : '',
    ) +
    moved(140, 480, tree(palette, 'round', 1).svg, 0, 1.15) +
    moved(1470, 500, tree(palette, 'round', 4).svg, 0, 1.3) +
    [250, 1330, 1400].map((x, i) => moved(x, 520 + i * 40, flower(palette, i).svg)).join('')
  );
});

export const desert = backdrop((palette, chance) => {
  const { ground, haze, leaf, stone } = palette;
  const drawButte = (x: number, w: number, h: number) => {
    const color = withHaze(stone, haze, 0.25);
    return (
      path(`M${x} 404 l${w * 0.12} ${-h} h${w * 0.76} l${w * 0.12} ${h}z`, color) +
      path(`M${x + w * 0.6} 404 l${w * 0.04} ${-h} h${w * 0.24} l${w * 0.12} ${h}z`, darker(color, 0.13)) +
      line(
        `M${x + w * 0.13} ${404 - h * 0.66} h${w * 0.7} M${x + w * 0.1} ${404 - h * 0.36} h${w * 0.76}`,
        lighter(color, 0.3),
        5,
        0.7,
      )
    );
  };
  return (
    sky(palette, 450) +
    sun(1180, 130, 62, '#ffeaa0') +
    clouds(chance, 3, 90, 150) +
    drawButte(180, 210, 190) +
    drawButte(420, 120, 110) +
    drawButte(1240, 260, 150) +
    hills(chance, 410, 22, withHaze(ground, haze, 0.3)) +
    hills(chance, 452, 26, lighter(ground, 0.06)) +
    hills(chance, 540, 30, darker(ground, 0.06)) +
    scatterOnFloor(chance, 470, 26, (x, y, size) =>
      line(`M${x} ${y} q${14 * size} -8 ${28 * size} 0 t${28 * size} 0`, darker(ground, 0.14), 4),
    ) +
    moved(250, 540, trees.cactus(leaf), 0, 1.1) +
    moved(1410, 590, trees.cactus(leaf), 0, 1.4) +
    moved(1180, 500, rock(palette, 2).svg, 0, 0.9)
  );
});

export const snowfield = backdrop((palette, chance) => {
  const { haze, leaf, ground, stone } = palette;
  return (
    sky(palette, 444) +
    clouds(chance, 4, 70, 150) +
    peaks(chance, 400, 270, withHaze(stone, haze, 0.3), '#ffffff') +
    firs(chance, 410, 62, withHaze(leaf, haze, 0.45)) +
    hills(chance, 424, 16, '#eaf5fc') +
    firs(chance, 470, 96, withHaze(leaf, haze, 0.1)) +
    hills(chance, 486, 20, '#f6fbff') +
    hills(chance, 600, 26, mix(ground, '#ffffff', 0.3)) +
    moved(150, 600, tree(palette, 'snowy', 1).svg, 0, 1.5) +
    moved(1480, 620, tree(palette, 'snowy', 2).svg, 0, 1.8) +
    times(70, () =>
      disc(chance.between(0, 1600), chance.between(0, 700), chance.between(2, 5), '#ffffff', ' opacity=".8"'),
    )
  );
});

export const candyland = backdrop((palette, chance) => {
  const { haze, ground, leaf } = palette;
  const colors: Color[] = ['#ff8fb8', '#8fd0ff', '#ffd27a', '#b99cf5'];
  const drawLollipop = (x: number, y: number, size: number, color: Color) =>
    moved(
      x,
      y,
      box(-5, -110, 10, 190, 5, '#ffffff') +
        disc(0, -132, 42, color) +
        line('M0 -132 q10 -10 16 2 q4 18 -16 18 q-26 -2 -24 -24 q4 -26 30 -24', '#ffffff', 7, 0.85),
      0,
      size,
    );
  return (
    sky(palette, 460) +
    clouds(chance, 6, 80, 240, '#fff6fb') +
    hills(chance, 380, 60, withHaze('#ffb3d4', haze, 0.35)) +
    hills(chance, 430, 40, withHaze('#b6a4f0', haze, 0.3)) +
    times(9, (i) =>
      drawLollipop(
        90 + i * 180,
        470 + chance.between(-20, 14),
        chance.between(0.7, 1.1),
        chance.pick(colors),
      ),
    ) +
    hills(chance, 480, 22, leaf) +
    hills(chance, 560, 24, ground) +
    scatterOnFloor(chance, 580, 50, (x, y, size) =>
      moved(x, y, box(-7, -2.5, 14, 5, 2.5, chance.pick(colors)), chance.between(0, 180), size),
    )
  );
});

/** Steep mountains in the mist, in the style of an ink painting. */
export const inkPeaks = backdrop((palette, chance) => {
  const { haze, leaf, stone } = palette;
  /** Draws a steep mountain whose foot fades into the mist. */
  const drawMountain = (x: number, topY: number, halfWidth: number, color: Color) => {
    const baseY = 560;
    const id = `ink${color.slice(1)}`;
    const outlinePoints: readonly Point[] = [
      [-1, 1],
      [-0.62, 0.62],
      [-0.34, 0.2],
      [-0.12, 0.01],
      [0.1, 0.03],
      [0.3, 0.26],
      [0.56, 0.52],
      [1, 1],
    ];
    const mountainPath = `${smoothPath(outlinePoints.map(([dx, dy]) => [x + dx * halfWidth, topY + dy * (baseY - topY)]))}z`;
    return (
      `<linearGradient id="${id}" x2="0" y2="1"><stop offset="0" stop-color="${color}"/><stop offset=".5" stop-color="${color}" stop-opacity=".8"/><stop offset=".88" stop-color="${color}" stop-opacity="0"/></linearGradient>` +
      path(mountainPath, `url(#${id})`) +
      line(
        `M${x - halfWidth * 0.06} ${topY + 30} q-8 50 -34 92 M${x + halfWidth * 0.12} ${topY + 50} q14 44 22 90`,
        darker(color, 0.3),
        5,
        0.25,
      )
    );
  };
  const drawMist = (y: number) =>
    times(6, (i) =>
      oval(i * 320 + chance.between(-60, 60), y + chance.between(-14, 14), 260, 26, haze, ' opacity=".62"'),
    );
  const drawBird = (x: number, y: number) =>
    line(`M${x} ${y} q8 -9 14 0 q7 -9 15 -1`, darker(stone, 0.6), 3.5);
  return (
    sky(palette) +
    sun(1120, 150, 58, '#e2694c') +
    times(5, (i) => drawMountain(140 + i * 350, chance.between(130, 220), 230, withHaze(stone, haze, 0.42))) +
    drawMist(430) +
    times(4, (i) =>
      drawMountain(20 + i * 480, chance.between(220, 300), 260, withHaze(darker(stone, 0.34), haze, 0.16)),
    ) +
    drawMist(520) +
    drawBird(620, 190) +
    drawBird(668, 214) +
    drawBird(590, 226) +
    hills(chance, 590, 18, withHaze(leaf, haze, 0.3)) +
    withOpacity(0.9, scatterOnFloor(chance, 600, 30, blade(leaf)))
  );
});

/** The ink painting with bamboo and a pine in the foreground. */
export const inkMountains: Backdrop = (palette, seed) => {
  const { leaf, wood } = palette;
  const peaks = inkPeaks(palette, seed);
  const plants =
    moved(250, 640, trees.bamboo(leaf), 0, 1.5) +
    moved(
      1360,
      650,
      `<g>${path('M-14 4 Q0 -40 -22 -80 Q-40 -108 -78 -112 Q-34 -124 -8 -96 Q10 -120 44 -126 Q20 -100 10 -74 Q-2 -40 18 4z', darker(wood, 0.3))}${[
        [-78, -118, 48],
        [44, -132, 54],
        [-14, -150, 50],
      ]
        .map(
          ([x, y, r]) =>
            oval(x!, y!, r!, 15, darker(leaf, 0.24)) + oval(x! - 6, y! - 5, r! * 0.8, 9, lighter(leaf, 0.06)),
        )
        .join('')}</g>`,
      0,
      1.35,
    );
  return { ...peaks, svg: peaks.svg + plants };
};

export const meadow = backdrop((palette, chance) => {
  const { leaf, haze, ground, stone } = palette;
  return (
    sky(palette, 420) +
    sun(1240, 120, 56) +
    clouds(chance, 5, 90, 220) +
    peaks(chance, 430, 170, withHaze(mix(leaf, palette.sky, 0.5), haze, 0.3)) +
    hills(chance, 384, 36, withHaze(leaf, haze, 0.34)) +
    woods(chance, 424, 26, withHaze(leaf, haze, 0.08), 450) +
    floor(ground, 444) +
    scatterOnFloor(chance, 444, 70, blade(ground)) +
    scatterOnFloor(chance, 470, 12, pebble(stone))
  );
});
