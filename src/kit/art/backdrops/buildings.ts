import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix, rgbOf } from '../color.ts';
import { at, compose, scaled } from '../compose.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradient, verticalGradientBetween } from '../paint.ts';
import { bookshelf, labBench } from '../scenery/furniture.ts';
import { school, templeGate } from '../scenery/houses.ts';
import { bush } from '../scenery/plants.ts';
import { lamp } from '../scenery/props.ts';
import { tree } from '../scenery/trees.ts';
import { fence } from '../scenery/walls.ts';
import { box, disc, line, moved, outlined, oval, path, stroke, times } from '../shapes.ts';
import type { Backdrop } from './backdrop.ts';
import { backdrop } from './backdrop.ts';
import {
  BACKDROP_WIDTH,
  blade,
  clouds,
  floor,
  hills,
  scatterOnFloor,
  sky,
  stars,
  sun,
  woods,
} from './layers.ts';

export const schoolyard = backdrop((palette, chance) => {
  const { ground, soil, leaf, haze } = palette;
  return (
    sky(palette, 450) +
    sun(290, 110, 50) +
    clouds(chance, 5, 80, 190) +
    hills(chance, 392, 26, mix(leaf, haze, 0.42)) +
    woods(chance, 430, 30, mix(leaf, haze, 0.12), 470) +
    floor(ground, 462) +
    times(21, (i) => moved(i * 80 - 20, 470, fence().svg)) +
    path('M700 474 H900 L1130 720 H470z', lighter(soil, 0.25)) +
    path('M700 474 H712 L490 720 H470z M900 474 H888 L1110 720 H1130z', darker(soil, 0.04)) +
    moved(800, 476, school(palette).svg, 0, 1.12) +
    scatterOnFloor(chance, 480, 46, (x, y, size) =>
      Math.abs(x - 800) > 130 + (y - 474) ? blade(ground)(x, y, size) : '',
    ) +
    [490, 1110].map((x) => moved(x, 486, bush(palette, x).svg)).join('') +
    moved(180, 560, tree(palette, 'round', 2).svg, 0, 1.6) +
    moved(1420, 560, tree(palette, 'round', 6).svg, 0, 1.6)
  );
});

/** Draws floorboards that run towards the viewer. */
function drawFloorboards(color: Color, y: number): string {
  return (
    floor(color, y) +
    times(19, (i) => {
      const x = 800 + (i - 9) * 92;
      const bottomX = 800 + (i - 9) * 190;
      return line(`M${x} ${y + 8} L${bottomX} 720`, darker(color, 0.17), 3.5);
    })
  );
}

export const laboratory = backdrop((palette, chance) => {
  const { haze, sky: skyColor, stone, main, secondary, water } = palette;
  const wallColor = mix(skyColor, haze, 0.35);
  const drawTank = (x: number, color: Color) =>
    box(x - 52, 196, 104, 250, 20, faded('#ffffff', 0.5), outlined) +
    box(x - 44, 226, 88, 212, 14, verticalGradient(lighter(color, 0.35), color)) +
    times(9, () =>
      disc(
        x + chance.between(-32, 32),
        chance.between(250, 424),
        chance.between(3, 8),
        '#ffffff',
        ' opacity=".55"',
      ),
    ) +
    line(`M${x - 34} 218 V410`, '#ffffff', 8, 0.65) +
    box(x - 62, 182, 124, 28, 8, lighter(stone, 0.2), outlined) +
    box(x - 62, 434, 124, 36, 8, stone, outlined);
  const drawScreen = (x: number, color: Color, curvePath: string) =>
    box(x, 150, 196, 128, 12, '#2b4354', outlined) +
    box(x + 11, 161, 174, 106, 6, '#123240') +
    line(`M${x + 22} 216 ${curvePath}`, color, 5) +
    line(`M${x + 22} 182 h44 M${x + 22} 250 h80`, faded('#ffffff', 0.5), 4);
  return (
    box(0, 0, BACKDROP_WIDTH, 480, 0, verticalGradientBetween(0, 480, lighter(wallColor, 0.1), wallColor)) +
    times(9, (i) => line(`M${i * 200} 0 V470`, darker(wallColor, 0.1), 4)) +
    box(0, 300, BACKDROP_WIDTH, 12, 0, mix(wallColor, main, 0.55)) +
    times(
      4,
      (i) =>
        box(130 + i * 400, 0, 140, 20, 8, '#ffffff') +
        path(
          `M${130 + i * 400} 18 h140 l60 150 h-260z`,
          verticalGradientBetween(18, 168, '#ffffff66', '#ffffff00'),
        ),
    ) +
    drawScreen(420, '#7ed63f', 'h30 l10 -32 l16 58 l14 -40 l10 14 h64') +
    drawScreen(984, '#ffc83d', 'q16 -50 32 0 t32 0 t32 0 t32 0 t22 0') +
    drawTank(250, water) +
    drawTank(1350, '#c48bf0') +
    box(0, 456, BACKDROP_WIDTH, 20, 0, mix(secondary, wallColor, 0.35)) +
    floor(lighter(stone, 0.2), 474) +
    times(5, (i) => line(`M0 ${500 + i * i * 12 + i * 12} H1600`, darker(stone, 0.02), 3, 0.7)) +
    times(17, (i) =>
      line(`M${800 + (i - 8) * 110} 480 L${800 + (i - 8) * 240} 720`, darker(stone, 0.02), 3, 0.7),
    ) +
    moved(800, 488, labBench(palette).svg, 0, 1.25) +
    moved(90, 500, bookshelf(palette).svg, 0, 1.15)
  );
});

interface HouseRowStyle {
  readonly minHeight: number;
  readonly maxHeight: number;
  readonly color: Color;
  /** Share of windows that are lit, and their possible colours. Without it, houses have no windows. */
  readonly litWindows?: { readonly share: number; readonly colors: readonly Color[] };
}

/**
 * Draws a row of houses. A house that is cut off at the right edge continues at the left one, so the picture can be
 * repeated.
 */
function drawHouseRow(chance: Chance, { minHeight, maxHeight, color, litWindows }: HouseRowStyle): string {
  const baseY = 520;
  let [x, svg] = [-20, ''];
  while (x < BACKDROP_WIDTH) {
    const [w, h] = [Math.round(chance.between(90, 160)), Math.round(chance.between(minHeight, maxHeight))];
    const houseColor = mix(color, darker(color, 0.2), chance.next());
    let house =
      box(x, baseY - h, w, h, 3, verticalGradient(lighter(houseColor, 0.1), houseColor)) +
      box(x, baseY - h, w, 7, 3, lighter(houseColor, 0.28));
    if (chance.next() > 0.6) house += line(`M${x + w / 2} ${baseY - h} v-34`, houseColor, 5);
    const columns = Math.floor((w - 20) / 24);
    if (litWindows)
      for (let i = 0; i < columns * Math.floor((h - 40) / 32); i++) {
        const isLit = chance.next() > 1 - litWindows.share;
        const [windowX, windowY] = [
          x + 14 + (i % columns) * 24,
          baseY - h + 24 + Math.floor(i / columns) * 32,
        ];
        house += box(
          windowX,
          windowY,
          13,
          18,
          2,
          isLit ? chance.pick(litWindows.colors) : darker(houseColor, 0.26),
        );
      }
    svg += house + (x + w > BACKDROP_WIDTH ? moved(-BACKDROP_WIDTH, 0, house) : '');
    x += w + 4;
  }
  return svg;
}

const isNight = ({ sky }: Palette): boolean => rgbOf(sky)[0] < 0.375;

/** The street without lamps, for games that place other objects there. It repeats seamlessly to both sides. */
export const houseFronts = backdrop((palette, chance) => {
  const { haze, stone, sky: skyColor } = palette;
  const groundColor = mix(stone, skyColor, 0.3);
  const litWindows: HouseRowStyle['litWindows'] = isNight(palette)
    ? { share: 0.58, colors: ['#ffe08a', '#ffe08a', '#9fe8ff'] }
    : { share: 0.8, colors: ['#e8f8ff'] };
  return (
    drawHouseRow(chance, { minHeight: 220, maxHeight: 370, color: mix(stone, haze, 0.62) }) +
    drawHouseRow(chance, {
      minHeight: 130,
      maxHeight: 280,
      color: mix(stone, skyColor, 0.34),
      litWindows,
    }) +
    box(0, 506, BACKDROP_WIDTH, 40, 0, lighter(groundColor, 0.3)) +
    box(0, 540, BACKDROP_WIDTH, 10, 0, groundColor) +
    box(
      0,
      550,
      BACKDROP_WIDTH,
      170,
      0,
      verticalGradientBetween(550, 720, darker(groundColor, 0.42), darker(groundColor, 0.5)),
    ) +
    times(11, (i) => path(`M${i * 160 + 8} 628 h86 l-8 14 h-86z`, '#ffe9a8', ' opacity=".85"'))
  );
});

/** The city without its sky, for games that scroll along it. It repeats seamlessly to both sides. */
export const street: Backdrop = (palette, seed) =>
  compose(
    houseFronts(palette, seed),
    ...[140, 620, 980, 1460].map((x) => at(x, 540, scaled(1.1, lamp(isNight(palette))))),
  );

/** The sky above the city: moon and stars, or sun and clouds. */
export const citySky = backdrop((palette, chance) =>
  isNight(palette)
    ? sky(palette, 520) + stars(chance, 90, 260) + sun(1220, 120, 46, '#fff6d8')
    : sky(palette, 520) + sun(1220, 120, 52) + clouds(chance, 4, 80, 180),
);

export const city: Backdrop = (palette, seed) => compose(citySky(palette, seed), street(palette, seed));

interface Spectator {
  readonly coatColor: Color;
  readonly skinColor: Color;
  /** Hair, eyes and mouth. */
  readonly lineColor: Color;
}

/**
 * Draws a spectator around the middle of the face; 1 unit is about half the width of the head. Cheering spectators
 * raise their arms.
 */
function drawSpectator({ coatColor, skinColor, lineColor }: Spectator, isCheering: boolean): string {
  const raisedArms =
    line('M-0.66 1.2 L-1 -0.5 M0.66 1.2 L1 -0.5', coatColor, 0.42) +
    disc(-1, -0.66, 0.24, skinColor) +
    disc(1, -0.66, 0.24, skinColor);
  return (
    (isCheering ? raisedArms : '') +
    box(-0.8, 0.6, 1.6, 2.2, 0.7, coatColor) +
    disc(0, 0, 0.72, skinColor) +
    path('M-0.74 0 a0.74 0.74 0 0 1 1.48 0 q-0.74 -0.4 -1.48 0z', lineColor) +
    disc(-0.26, 0.1, 0.09, lineColor) +
    disc(0.26, 0.1, 0.09, lineColor) +
    (isCheering ? oval(0, 0.4, 0.17, 0.2, lineColor) : line('M-0.18 0.36 q0.18 0.16 0.36 0', lineColor, 0.1))
  );
}

/** A fighting ring with a crowd. */
export const arena = backdrop((palette, chance) => {
  const { main, stone, ground, secondary } = palette;
  const darkColor = mix(darker(main, 0.62), '#2a1a34', 0.5);
  const skinColors: Color[] = ['#ffdcb8', '#f0c090', '#ffe0c2', '#c98d62'];
  const coatColors: Color[] = [main, secondary, '#ffc83d', '#55c04a', '#f4f4f8', '#b56cf2'];
  const drawCrowd = (y: number, size: number, darkness: number) =>
    times(Math.ceil(1640 / (size * 1.7)), (i) => {
      const x = Math.round(i * size * 1.7 + chance.between(-4, 4));
      const darkened = (color: Color) => mix(color, darkColor, darkness);
      const colors = {
        coatColor: darkened(chance.pick(coatColors)),
        skinColor: darkened(chance.pick(skinColors)),
        lineColor: darkened('#4a3228'),
      };
      const isCheering = chance.next() < 0.3;
      return moved(x, y + chance.between(-6, 6), drawSpectator(colors, isCheering), 0, size);
    });
  const drawSpotlight = (x: number, lean: number) =>
    path(
      `M${x - 20} 40 h40 l${lean + 190} 520 h-420z`,
      verticalGradientBetween(40, 560, '#fff6d066', '#fff6d000'),
    ) +
    box(x - 40, 14, 80, 30, 10, '#3a2a38') +
    oval(x, 44, 32, 9, '#fffbe0');
  const drawFlag = (x: number, color: Color) =>
    path(`M${x} 0 h64 v86 l-32 -22 l-32 22z`, color) +
    path(`M${x} 0 h10 v79 l-10 7z`, lighter(color, 0.25)) +
    disc(x + 32, 34, 13, '#ffe9b0');
  return (
    box(
      0,
      0,
      BACKDROP_WIDTH,
      500,
      0,
      verticalGradientBetween(0, 460, darker(darkColor, 0.3), lighter(darkColor, 0.14)),
    ) +
    // In the middle, because counters cover the corners of the screen.
    times(3, (i) => drawFlag(628 + i * 140, i % 2 ? main : secondary)) +
    drawCrowd(206, 17, 0.62) +
    box(0, 250, BACKDROP_WIDTH, 16, 0, darker(darkColor, 0.1)) +
    drawCrowd(286, 21, 0.42) +
    box(0, 340, BACKDROP_WIDTH, 18, 0, darker(darkColor, 0.05)) +
    drawCrowd(382, 26, 0.2) +
    box(
      0,
      430,
      BACKDROP_WIDTH,
      76,
      0,
      verticalGradientBetween(430, 506, lighter(stone, 0.15), darker(stone, 0.12)),
    ) +
    box(0, 430, BACKDROP_WIDTH, 9, 0, lighter(stone, 0.5)) +
    times(10, (i) => box(26 + i * 160, 452, 128, 36, 6, i % 2 ? main : secondary, ' opacity=".85"')) +
    floor(ground, 504) +
    oval(800, 630, 640, 92, 'none', stroke(lighter(ground, 0.45), 12)) +
    oval(800, 630, 190, 27, 'none', stroke(lighter(ground, 0.45), 9)) +
    drawSpotlight(360, -60) +
    drawSpotlight(1240, -320)
  );
});

export const templeCourt = backdrop((palette, chance) => {
  const { stone, leaf, haze, ground, main } = palette;
  return (
    sky(palette, 470) +
    sun(800, 230, 88, '#ffe6b8') +
    hills(chance, 350, 60, mix(leaf, haze, 0.62)) +
    hills(chance, 410, 34, mix(leaf, haze, 0.36)) +
    woods(chance, 450, 30, mix(leaf, haze, 0.08), 480) +
    floor(lighter(ground, 0.06), 474) +
    path('M640 480 H960 L1300 720 H300z', stone) +
    times(5, (i) =>
      line(
        `M${618 - i * i * 15 - i * 20} ${496 + i * i * 11 + i * 14} H${982 + i * i * 15 + i * 20}`,
        darker(stone, 0.2),
        4,
      ),
    ) +
    moved(800, 500, templeGate(palette).svg, 0, 1.7) +
    scatterOnFloor(chance, 490, 34, (x, y, size) =>
      Math.abs(x - 800) > 200 + (y - 474) * 1.4 ? blade(ground)(x, y, size) : '',
    ) +
    moved(200, 580, tree(palette, 'blossom', 3).svg, 0, 1.9) +
    moved(1420, 590, tree(palette, 'blossom', 8).svg, 0, 2) +
    times(40, () =>
      moved(
        chance.between(0, 1600),
        chance.between(120, 700),
        oval(0, 0, 7, 4, mix('#ffc0d6', main, 0.08)),
        chance.between(0, 180),
      ),
    )
  );
});

/** A living room or a shop. */
export const room = backdrop((palette) => {
  const { paper, main, wood, secondary } = palette;
  const wallColor = mix(paper, main, 0.16);
  const drawWindow = (x: number) =>
    box(x - 14, 96, 268, 232, 10, '#ffffff') +
    box(x, 110, 240, 204, 4, verticalGradient('#8fd4f5', '#e4f7ff')) +
    path(`M${x} 314 v-44 q60 -40 120 -8 q60 -36 120 2 v50z`, '#8cc98a') +
    box(x + 114, 110, 12, 204, 0, '#ffffff') +
    box(x, 204, 240, 12, 0, '#ffffff') +
    path(
      `M${x - 34} 84 q70 20 60 120 q-8 90 -60 120z M${x + 274} 84 q-70 20 -60 120 q8 90 60 120z`,
      secondary,
    ) +
    box(x - 50, 74, 340, 16, 8, darker(wood, 0.1));
  return (
    box(0, 0, BACKDROP_WIDTH, 490, 0, wallColor) +
    times(20, (i) => box(i * 80, 0, 40, 490, 0, lighter(wallColor, 0.2))) +
    drawWindow(330) +
    drawWindow(1030) +
    box(0, 400, BACKDROP_WIDTH, 92, 0, lighter(wood, 0.46)) +
    times(16, (i) => box(i * 100 + 10, 416, 80, 52, 5, lighter(wood, 0.6))) +
    box(0, 396, BACKDROP_WIDTH, 9, 0, '#ffffff') +
    box(0, 478, BACKDROP_WIDTH, 16, 0, '#ffffff') +
    drawFloorboards(lighter(wood, 0.14), 492) +
    oval(800, 620, 420, 66, mix(main, '#ffffff', 0.35)) +
    oval(800, 620, 384, 56, mix(main, '#ffffff', 0.62))
  );
});
