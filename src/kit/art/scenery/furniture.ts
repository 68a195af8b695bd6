import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, fineline, groundShadow, line, outlined, path, times } from '../shapes.ts';
import { slab } from '../slab.ts';

/** A table from the side. */
export function table({ wood }: Palette, width = 150): Art {
  const halfWidth = width / 2;
  const legWidth = 13;
  const legInset = 12;
  const drawLeg = (x: number) => box(x, -52, legWidth, 54, 3, darker(wood, 0.2), outlined);
  const legs = drawLeg(-halfWidth + legInset) + drawLeg(halfWidth - legInset - legWidth);
  const frame = box(-halfWidth + 6, -52, width - 12, 14, 2, darker(wood, 0.3), outlined);
  const top = slab(-halfWidth, -70, width, 22, 6, lighter(wood, 0.16));
  return artAt(-halfWidth - 4, -74, width + 8, 84, groundShadow(halfWidth, 9) + legs + frame + top);
}

const GLASS_COLOR: Color = '#e8f6fa';

/** A laboratory bench with flasks and test tubes. */
export function labBench({ stone, main }: Palette): Art {
  const steelColor = lighter(stone, 0.1);
  const body = slab(-94, -56, 188, 58, 5, steelColor);
  const doorColor = lighter(steelColor, 0.3);
  const doors = [-86, -29, 28].map((x) => drawCabinetDoor(x, doorColor)).join('');
  const flasks = drawFlask(-56, '#6be36b') + drawFlask(56, '#ff8fc0');
  const testTubes = drawTestTube(-18, '#58b7ff') + drawTestTube(-3, '#ffc83d') + drawTestTube(12, '#c48bf0');
  const tubeRack = box(-24, -88, 54, 7, 3, darker(main, 0.1), fineline);
  const worktop = slab(-100, -74, 200, 20, 6, lighter(steelColor, 0.5));
  const bench = body + doors + flasks + testTubes + tubeRack + worktop;
  return artAt(-104, -132, 208, 144, groundShadow(100, 10) + bench);
}

/** Draws a cupboard door with its left edge at `x`. */
function drawCabinetDoor(x: number, color: Color): string {
  const door = box(x, -44, 58, 38, 4, color, fineline);
  const handle = line(`M${x + 22} -34 h14`, '#5e7d92', 5);
  return door + handle;
}

/** Draws a conical flask with its middle at `x`, half full of a bubbling liquid. */
function drawFlask(x: number, liquidColor: Color): string {
  const glass = path(flaskPath(x), GLASS_COLOR, outlined);
  const liquid = path(liquidPath(x), liquidColor);
  const bubbles =
    disc(x - 3, -86, 2.6, '#ffffff', ' opacity=".8"') + disc(x + 5, -82, 2, '#ffffff', ' opacity=".8"');
  const rim = box(x - 9, -126, 18, 6, 3, GLASS_COLOR, fineline);
  return glass + liquid + bubbles + rim;
}

const flaskPath = (x: number): string =>
  [
    `M${x - 6} -122 V-104 L${x - 20} -79`, // down the neck and the left side
    `Q${x - 20} -74 ${x - 15} -74 H${x + 15} Q${x + 20} -74 ${x + 20} -79`, // along the bottom
    `L${x + 6} -104 V-122z`, // up the right side
  ].join(' ');

const liquidPath = (x: number): string =>
  [
    `M${x - 11} -93 H${x + 11} L${x + 17.5} -79`, // along the surface and down the right side
    `Q${x + 17} -76.5 ${x + 14} -76.5 H${x - 14} Q${x - 17} -76.5 ${x - 17.5} -79z`, // back along the bottom
  ].join(' ');

/** Draws a half full test tube with its left edge at `x`. */
function drawTestTube(x: number, liquidColor: Color): string {
  const glass = box(x, -108, 11, 32, 5, GLASS_COLOR, fineline);
  const liquid = box(x + 2, -94, 7, 16, 3.5, liquidColor);
  return glass + liquid;
}

const BOOK_COLORS: readonly Color[] = [
  '#e8503f',
  '#3f8cff',
  '#55c04a',
  '#ffc83d',
  '#b56cf2',
  '#e88f4a',
  '#2fb5a8',
];

/** A bookshelf with three full shelves. */
export function bookshelf({ wood }: Palette): Art {
  const drawShelf = (y: number, variant: number) => {
    const backWall = box(-44, y - 38, 88, 38, 2, darker(wood, 0.45));
    return backWall + drawBooks(y, variant);
  };
  const frame = slab(-52, -152, 104, 154, 6, lighter(wood, 0.1));
  const shelves = drawShelf(-100, 0) + drawShelf(-54, 2) + drawShelf(-8, 4);
  return artAt(-58, -158, 116, 168, groundShadow(54, 9) + frame + shelves);
}

/** Draws a row of books that stand on `y`. Each variant has other colours and heights. */
function drawBooks(y: number, variant: number): string {
  return times(7, (i) => {
    const color = BOOK_COLORS[(variant + i) % BOOK_COLORS.length]!;
    // Irregular heights from 22 to 30.
    const height = 30 - ((variant * 3 + i * 7) % 9);
    return box(-42 + i * 12, y - height, 11, height, 2, color, fineline);
  });
}

/** A bed from the side, with its head on the left. */
export function bed({ wood, secondary }: Palette): Art {
  const headboard = box(-82, -70, 14, 72, 5, wood, outlined);
  const footboard = box(68, -44, 14, 46, 5, wood, outlined);
  const frame = slab(-72, -26, 144, 20, 4, lighter(wood, 0.14));
  const mattress = box(-70, -42, 142, 20, 8, '#ffffff', outlined);
  const blanket =
    path('M-20 -44 H66 Q74 -44 74 -34 V-18 H-26 Q-30 -36 -20 -44z', secondary, outlined) +
    line('M-10 -36 H52', lighter(secondary, 0.45), 5);
  const pillow = box(-66, -56, 40, 18, 8, '#fff6e0', outlined);
  const furniture = headboard + footboard + frame + mattress + blanket + pillow;
  return artAt(-88, -76, 176, 88, groundShadow(82, 9) + furniture);
}
