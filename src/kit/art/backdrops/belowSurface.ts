import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix } from '../color.ts';
import { radialGradient, verticalGradientBetween } from '../paint.ts';
import { oreColors } from '../scenery/ores.ts';
import { coral, seaweed } from '../scenery/plants.ts';
import { crystals, rock } from '../scenery/rocks.ts';
import { mineCart } from '../scenery/vehicles.ts';
import { box, disc, line, moved, OUTLINE, oval, path, times } from '../shapes.ts';
import type { Point } from '../smooth.ts';
import { smoothPath } from '../smooth.ts';
import { backdrop } from './backdrop.ts';
import {
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  floor,
  hills,
  lightBeams,
  pebble,
  scatterOnFloor,
} from './layers.ts';

/** Draws a rock ceiling with rounded teeth that hang down. */
function drawCeiling(chance: Chance, depth: number, color: Color): string {
  const points = Array.from(
    { length: 21 },
    (_, i): Point => [
      -40 + i * 84,
      i % 2 ? depth * chance.between(0.7, 1.3) : depth * chance.between(0.2, 0.55),
    ],
  );
  return path(
    `${smoothPath(points)} V-10 H-40z`,
    verticalGradientBetween(0, depth, darker(color, 0.2), color),
  );
}

export const cave = backdrop((palette, chance) => {
  const { sky, haze, stone, water } = palette;
  const farRockColor = mix(sky, stone, 0.36);
  return (
    box(0, 0, BACKDROP_WIDTH, BACKDROP_HEIGHT, 0, verticalGradientBetween(0, 560, sky, haze)) +
    disc(800, 330, 420, radialGradient(faded(water, 0.5), faded(water, 0.16), faded(water, 0))) +
    drawCeiling(chance, 190, mix(farRockColor, haze, 0.2)) +
    hills(chance, 430, 46, mix(farRockColor, haze, 0.3)) +
    drawCeiling(chance, 110, farRockColor) +
    times(26, () =>
      disc(
        chance.between(0, 1600),
        chance.between(120, 440),
        chance.between(1.5, 4),
        lighter(water, 0.5),
        ` opacity="${chance.between(0.3, 0.9)}"`,
      ),
    ) +
    hills(chance, 500, 20, mix(farRockColor, stone, 0.3)) +
    floor(mix(stone, sky, 0.3), 540) +
    scatterOnFloor(chance, 540, 34, pebble(mix(stone, sky, 0.3))) +
    moved(150, 590, crystals(water).svg, 0, 1.5) +
    moved(1460, 600, crystals().svg, 0, 1.7) +
    moved(330, 566, rock(palette, 3).svg) +
    moved(1270, 570, rock(palette, 5).svg, 0, 1.1)
  );
});

export const mine = backdrop((palette, chance) => {
  const { sky, haze, stone, wood, soil } = palette;
  const wallColor = mix(soil, sky, 0.42);
  const drawBeam = (x: number) =>
    box(x, 84, 38, 470, 0, darker(wood, 0.28)) +
    box(x, 84, 14, 470, 0, darker(wood, 0.06)) +
    line(`M${x + 22} 150 v70 M${x + 26} 300 v90`, darker(wood, 0.45), 4);
  const drawHangingLamp = (x: number) =>
    disc(x, 180, 170, radialGradient(faded('#ffd27a', 0.6), faded('#ffd27a', 0.15), faded('#ffd27a', 0))) +
    line(`M${x} 92 V152`, OUTLINE, 4) +
    path(`M${x - 26} 176 q0 -26 26 -26 q26 0 26 26z`, '#4a4f5c') +
    disc(x, 180, 13, '#fff1b8');
  const drawVein = (x: number, y: number, color: Color) => {
    const gems = [
      [0, 0, 14],
      [24, 10, 9],
      [-20, 13, 9],
    ]
      .map(
        ([dx, dy, r]) =>
          path(
            `M${x + dx!} ${y + dy! - r!} l${r!} ${r!} l${-r!} ${r!} l${-r!} ${-r!}z`,
            mix(color, wallColor, 0.2),
          ) +
          path(`M${x + dx!} ${y + dy! - r!} l${r! * 0.5} ${r! * 0.6} h${-r! * 1.1}z`, lighter(color, 0.6)),
      )
      .join('');
    return oval(x + 2, y + 8, 44, 25, darker(wallColor, 0.3)) + gems;
  };
  const drawBoulder = () => {
    const [x, y, w, h] = [
      chance.between(-60, 1560),
      chance.between(110, 520),
      chance.between(60, 130),
      chance.between(30, 56),
    ] as const;
    const boulderColor = mix(wallColor, darker(wallColor, 0.2), chance.next());
    return (
      box(x, y + 6, w, h, h / 2.4, darker(boulderColor, 0.22)) +
      box(x, y, w, h, h / 2.4, boulderColor) +
      box(x + h * 0.4, y + 7, w * 0.4, 5, 2.5, lighter(boulderColor, 0.14))
    );
  };
  return (
    box(
      0,
      0,
      BACKDROP_WIDTH,
      BACKDROP_HEIGHT,
      0,
      verticalGradientBetween(0, 560, darker(wallColor, 0.25), wallColor),
    ) +
    times(40, drawBoulder) +
    path('M520 560 V330 Q520 190 800 190 Q1080 190 1080 330 V560z', darker(wallColor, 0.5)) +
    path('M600 560 V360 Q600 250 800 250 Q1000 250 1000 360 V560z', darker(wallColor, 0.66)) +
    disc(800, 470, 190, radialGradient(faded(haze, 0.4), faded(haze, 0))) +
    drawVein(318, 270, oreColors.sapphire) +
    drawVein(420, 410, oreColors.gold) +
    drawVein(1180, 330, oreColors.emerald) +
    drawVein(1300, 440, oreColors.copper) +
    drawVein(96, 330, oreColors.copper) +
    drawVein(1500, 300, oreColors.gold) +
    [180, 500, 1062, 1382].map(drawBeam).join('') +
    box(0, 60, BACKDROP_WIDTH, 40, 0, darker(wood, 0.1)) +
    box(0, 92, BACKDROP_WIDTH, 12, 0, darker(wood, 0.44)) +
    drawCeiling(chance, 56, darker(wallColor, 0.4)) +
    [350, 800, 1240].map(drawHangingLamp).join('') +
    floor(mix(soil, sky, 0.14), 556) +
    scatterOnFloor(chance, 560, 34, pebble(mix(soil, sky, 0.14))) +
    times(24, (i) => box(i * 70, 610, 22, 22, 3, darker(wood, 0.24))) +
    box(0, 604, BACKDROP_WIDTH, 8, 3, darker(stone, 0.05)) +
    box(0, 604, BACKDROP_WIDTH, 3, 1, lighter(stone, 0.5)) +
    moved(1290, 606, mineCart(palette, oreColors.gold).svg, 0, 1.2) +
    moved(100, 600, rock(palette, 2).svg, 0, 1.2)
  );
});

export const underwater = backdrop((palette, chance) => {
  const { water, soil } = palette;
  const sandColor = mix('#f2dca4', soil, 0.3);
  const drawBubble = () => {
    const [x, y, r] = [chance.between(0, 1600), chance.between(60, 640), chance.between(4, 12)] as const;
    return (
      disc(x, y, r, faded('#ffffff', 0.16), ' stroke="#ffffff" stroke-opacity=".5" stroke-width="2"') +
      disc(x - r * 0.3, y - r * 0.35, r * 0.25, '#ffffff', ' opacity=".8"')
    );
  };
  const plants: readonly (readonly [x: number, y: number, size: number, svg: string])[] = [
    [90, 672, 1.5, seaweed('#3fae7a', 1).svg],
    [190, 690, 1.2, coral('#ff7f8f').svg],
    [300, 668, 1, seaweed('#5fc98a', 4).svg],
    [1180, 664, 1, coral('#ffb03f').svg],
    [1330, 676, 1.3, seaweed('#7a8fe0', 2).svg],
    [1440, 692, 1.5, coral('#d98cf0').svg],
    [1530, 676, 1.5, seaweed('#3fae7a', 6).svg],
  ];
  return (
    box(
      0,
      0,
      BACKDROP_WIDTH,
      BACKDROP_HEIGHT,
      0,
      verticalGradientBetween(0, 720, lighter(water, 0.42), water, darker(water, 0.5)),
    ) +
    lightBeams('#ffffff', 420, 640) +
    lightBeams('#ffffff', 1060, 560) +
    hills(chance, 520, 60, mix(water, darker(water, 0.5), 0.6)) +
    hills(chance, 590, 40, mix(sandColor, water, 0.55)) +
    hills(chance, 660, 16, mix(sandColor, water, 0.14)) +
    scatterOnFloor(chance, 668, 26, pebble(mix(sandColor, water, 0.14))) +
    plants.map(([x, y, size, svg]) => moved(x, y, svg, 0, size)).join('') +
    times(24, drawBubble)
  );
});
