/*
 * Draws vests, helmets and backpacks as SVG strings and makes two pictures of each: one worn by
 * the cat and one icon. The drawings use the coordinates of the cat's picture, so they need no
 * shifting when worn, while an icon is cut out around the visible middle of its drawing. Small
 * helpers hold the shared shapes, and three lists combine them into the single items. The position
 * in a list becomes the number in the key, so new items belong at the end.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  darker,
  disc,
  fineline,
  line,
  OUTLINE,
  oval,
  path,
  scaled,
  shadedPath,
  visibleBoundsOf,
  withOpacity,
  withTopLeftOrigin,
} from '#kit';
import { catPicture } from './cat.ts';

const thinOutline = fineline;

const VEST_PATH = 'M-20 -54 H-6 Q4 -46 14 -54 H26 Q35 -32 30 -15 Q4 -7 -24 -15 Q-29 -32 -20 -54 Z';
/**
 * The overlay is simply appended and lies on top of the finished vest. Stripes go into the inside
 * option instead, since some of them run past the edge of the vest, such as those of the first one
 * that reach x 44.
 */
const vest = (color: Color, inside: string, overlay = '') =>
  shadedPath(VEST_PATH, color, { line: 4, depth: 3, inside }) + overlay;
/**
 * The corner at x and y is the upper left one. The flap line keeps 2 units away from both sides:
 * size 14 at x -46 gives a pouch from -46 to -32 and a line from -44 to -34.
 */
const pouch = (x: number, y: number, color: Color, size = 11) =>
  shadedPath(`M${x} ${y} h${size} v${size} h${-size} Z`, color, { line: 2.6, depth: 2 }) +
  line(`M${x + 2} ${y + 4} h${size - 4}`, OUTLINE, 1.8);
const armourPlate = (color: Color) =>
  shadedPath('M-11 -44 H20 L23 -24 Q5 -17 -14 -24 Z', color, {
    line: 3,
    depth: 3,
    inside: line('M-5 -38 h19', '#ffffff', 3, 0.6),
  });

const vests: readonly string[] = [
  vest('#d8c7a6', line('M4 -48 V0 M-30 -34 h20 M-30 -26 h20 M14 -34 h30 M14 -26 h30', '#b39d76', 3)),
  vest(
    '#5a86b8',
    line('M4 -48 V0', darker('#5a86b8', 0.4), 3.4) + line('M-18 -50 V-12 M23 -50 V-12', '#f0c46a', 2),
    pouch(9, -32, '#6f9ccc'),
  ),
  vest('#6f8f4c', line('M4 -48 V0', '#4c6a32', 3), pouch(-17, -33, '#8aa864') + pouch(10, -33, '#8aa864')),
  vest('#4a5a74', line('M-30 -30 H40 M-30 -20 H40', '#34425a', 4), armourPlate('#5f7290')),
  vest(
    '#5d5548',
    '',
    armourPlate('#b08a50') +
      pouch(-14, -25, '#80694a', 10) +
      pouch(0, -23, '#80694a', 10) +
      pouch(14, -25, '#80694a', 10),
  ),
  vest(
    '#53606e',
    '',
    shadedPath('M-30 -56 L-12 -58 L-14 -38 L-32 -36 Z', '#8796a6', { line: 3.4, depth: 3 }) +
      shadedPath('M18 -58 L34 -56 L38 -36 L20 -38 Z', '#8796a6', { line: 3.4, depth: 3 }) +
      armourPlate('#a9b8c6') +
      disc(4, -32, 5, '#ff6a4c', thinOutline),
  ),
  vest(
    '#8a5430',
    line('M5 -46 V0', '#ffd65c', 3),
    shadedPath('M-21 -57 Q-8 -44 4 -44 Q18 -44 28 -57 L31 -48 Q20 -36 4 -36 Q-14 -36 -24 -48 Z', '#fff3dc', {
      line: 3.2,
      depth: 2,
    }) + path('M12 -32 l3 5 l6 0 l-5 4 l2 6 l-6 -3 l-5 3 l1 -6 l-4 -4 h6 Z', '#ffd65c'),
  ),
  vest(
    '#f0a818',
    '',
    shadedPath('M-32 -58 L-12 -60 L-14 -38 L-34 -36 Z', '#ffd84a', { line: 3.4, depth: 3 }) +
      shadedPath('M18 -60 L36 -58 L40 -36 L20 -38 Z', '#ffd84a', { line: 3.4, depth: 3 }) +
      armourPlate('#ffe27a') +
      path('M5 -39 l6 7 l-6 8 l-6 -8 Z', '#e2402c', thinOutline),
  ),
];

const DOME_PATH = 'M-40 -85 Q-42 -117 4 -118 Q50 -117 48 -85 Q4 -96 -40 -85 Z';
const helmetDome = (color: Color, inside = '') =>
  shadedPath(DOME_PATH, color, {
    line: 4,
    depth: 4,
    inside: line('M-26 -102 q10 -9 24 -10', '#ffffff', 4, 0.5) + inside,
  });
/**
 * Comes first in each helmet that has it, so that the dome and its fittings are painted over the
 * strap.
 */
const chinStrap = line('M-33 -84 Q-34 -56 -6 -48 M43 -84 Q44 -58 24 -48', OUTLINE, 4);
/**
 * The extra width moves the ends outwards on both sides but leaves the height of the curve alone.
 * With 9, the upper edge runs from x -49 to 57 and the lower one from -47 to 55.
 */
const brim = (color: Color, extraWidth: number) =>
  shadedPath(
    `M${-40 - extraWidth} -86 Q4 -103 ${48 + extraWidth} -86 L${46 + extraWidth} -79 Q4 -93 ${-38 - extraWidth} -79 Z`,
    color,
    { line: 4, depth: 2 },
  );
/**
 * The helmets wrap this whole drawing in withOpacity, so its outline and highlights fade together
 * with the glass and what lies below shows through.
 */
const visor = (color: Color) =>
  shadedPath('M-14 -96 Q22 -102 50 -94 L49 -62 Q22 -55 -12 -63 Z', color, {
    line: 3.6,
    inside: line('M-4 -88 l10 -3 M-4 -79 l20 -6', '#ffffff', 4, 0.8),
  });

const helmets: readonly string[] = [
  helmetDome('#d8504a', line('M-50 -104 H60', '#ffe9d0', 6)) +
    shadedPath('M-42 -91 Q4 -103 50 -91 L50 -81 Q4 -93 -42 -81 Z', '#fff3dc', { line: 3.6, depth: 2 }) +
    disc(4, -121, 9, '#fff3dc', thinOutline),
  helmetDome(
    '#8a9a58',
    oval(-18, -102, 9, 6, '#66783c') + oval(20, -108, 11, 6, '#66783c') + oval(38, -94, 7, 5, '#66783c'),
  ) + brim('#8a9a58', 9),
  chinStrap + helmetDome('#6c7a62', line('M-50 -96 Q4 -106 60 -96', '#4d5a46', 3)) + brim('#5d6a54', 3),
  shadedPath('M-41 -62 Q-46 -117 4 -119 Q52 -117 50 -92 H-6 Q-16 -76 -12 -54 Q-34 -50 -41 -62 Z', '#2f8fd8', {
    line: 4,
    depth: 4,
    inside: line('M-30 -84 q4 -20 22 -26', '#ffffff', 5, 0.6),
  }) + withOpacity(0.55, visor('#bfe9ff')),
  chinStrap +
    helmetDome('#a58a5c') +
    shadedPath('M-12 -106 Q22 -112 47 -104 L47 -90 Q20 -98 -12 -92 Z', '#3a4456', {
      line: 3.4,
      inside: line('M-2 -101 h16', '#9fe0ff', 4, 0.9),
    }) +
    disc(-30, -88, 6, '#6a5a3c', thinOutline),
  chinStrap +
    shadedPath(
      'M-42 -60 Q-46 -118 4 -120 Q54 -118 51 -94 H-8 Q-18 -78 -14 -52 Q-36 -48 -42 -60 Z',
      '#3f4a5c',
      {
        line: 4,
        depth: 4,
        inside: line('M-32 -82 q4 -22 22 -28', '#ffffff', 5, 0.4),
      },
    ) +
    withOpacity(0.6, visor('#cfd8e4')) +
    line('M-12 -95 Q20 -102 50 -94', '#ff8a2c', 4),
  chinStrap +
    helmetDome('#4c5a48') +
    shadedPath('M4 -112 H26 V-98 H4 Z', '#333d38', { line: 3, depth: 2 }) +
    disc(8, -92, 9, '#3a4640', thinOutline) +
    disc(8, -92, 5, '#7dff8a') +
    disc(30, -92, 9, '#3a4640', thinOutline) +
    disc(30, -92, 5, '#7dff8a'),
  chinStrap +
    helmetDome('#ffc928') +
    brim('#f0a818', 3) +
    path('M4 -116 l7 10 l-7 11 l-7 -11 Z', '#e2402c', thinOutline) +
    disc(-24, -98, 4, '#fff3b0', thinOutline) +
    disc(32, -98, 4, '#fff3b0', thinOutline),
];

/**
 * The straight right edge at x -18 is the axis on which bagFromBehind mirrors the drawing: x
 * becomes -36 - x, so -50 lands on 14 and -18 stays in place. An edge further left would leave a
 * gap in the middle of the icon.
 */
const BAG_PATH = 'M-50 -50 Q-50 -60 -38 -60 H-18 V-12 H-40 Q-52 -12 -50 -24 Z';
const bag = (color: Color, overlay: string, inside = '') =>
  shadedPath(BAG_PATH, color, { line: 4, depth: 3, inside }) + overlay;
const bagFlap = (color: Color) =>
  shadedPath('M-53 -48 Q-52 -63 -38 -63 H-18 V-42 H-50 Z', color, { line: 3.6, depth: 3 });

/**
 * Only the part to the left of the mirror axis is drawn here. The seventh backpack stays clear of
 * the axis, so its icon shows two separate shapes side by side.
 */
const backpacks: readonly string[] = [
  shadedPath('M-46 -40 Q-48 -50 -36 -50 H-18 V-14 H-36 Q-48 -14 -46 -26 Z', '#d9b888', {
    line: 4,
    depth: 3,
    inside: path('M-40 -36 h12 v12 h-12 Z', '#e2604a'),
  }) + line('M-36 -50 q6 -10 14 -2', OUTLINE, 4),
  bag('#4f8fd8', bagFlap('#6fb0f2') + pouch(-46, -32, '#ffd65c', 14)),
  bag(
    '#d8603c',
    bagFlap('#f08a5c') +
      shadedPath('M-50 -74 H-20 Q-14 -68 -20 -62 H-50 Q-56 -68 -50 -74 Z', '#6f9c54', {
        line: 3.6,
        depth: 2,
      }),
  ),
  bag('#6b7a4a', bagFlap('#82945c') + pouch(-58, -40, '#59683c', 16) + line('M-40 -52 v12', '#d8c48a', 3)),
  shadedPath('M-58 -62 Q-58 -74 -44 -74 H-18 V-10 H-46 Q-60 -10 -58 -24 Z', '#8a7650', {
    line: 4,
    depth: 3,
  }) +
    shadedPath('M-60 -58 Q-60 -76 -44 -76 H-18 V-50 H-58 Z', '#a8925f', { line: 3.6, depth: 3 }) +
    pouch(-52, -40, '#75633f', 15) +
    pouch(-34, -40, '#75633f', 13),
  shadedPath('M-60 -72 H-18 V-10 H-60 Z', '#7f8d9c', {
    line: 4,
    depth: 4,
    inside: line('M-70 -54 H0 M-70 -26 H0', '#5c6876', 5),
  }) + disc(-40, -40, 7, '#ff8a2c', thinOutline),
  shadedPath('M-44 -12 L-50 4 L-38 -2 L-30 6 L-28 -12 Z', '#ffb02e', { line: 3, depth: 2 }) +
    shadedPath('M-54 -56 Q-42 -78 -30 -56 V-12 H-54 Z', '#e8edf4', {
      line: 4,
      depth: 3,
      inside: path('M-60 -46 h40 v10 h-40 Z', '#e2402c'),
    }),
  shadedPath('M-60 -62 Q-60 -76 -44 -76 H-18 V-10 H-46 Q-62 -10 -60 -24 Z', '#f0a818', {
    line: 4,
    depth: 3,
  }) +
    shadedPath('M-62 -58 Q-62 -78 -44 -78 H-18 V-50 H-60 Z', '#ffd84a', { line: 3.6, depth: 3 }) +
    path('M-40 -46 l7 9 l-7 10 l-7 -10 Z', '#e2402c', thinOutline),
];

const ICON_SIZE = 84;

/** Draws an icon in which a square of `sourceSize` around the middle of the drawing is visible. */
function centeredIcon(svg: string, sourceSize: number): Art {
  // The bounds come from the drawing itself, so its position near the cat's head or back doesn't
  // matter. A drawing 60 wide that starts at x -30 gets, for a source size of 82, a left edge of
  // -30 + (60 - 82) / 2 = -41, which leaves 11 free on both sides. If the drawing is larger than
  // the square, the difference turns positive and both sides lose the same amount.
  const { x, y, width, height } = visibleBoundsOf(svg);
  const left = x + (width - sourceSize) / 2;
  const top = y + (height - sourceSize) / 2;
  // The square is scaled to 84 whatever its source size, so a larger source size gives a smaller
  // item: 82 enlarges slightly, by about 1.02, while 108 shrinks to about 0.78.
  return withTopLeftOrigin(scaled(ICON_SIZE / sourceSize, artAt(left, top, sourceSize, sourceSize, svg)));
}

/** Shows the whole backpack, because the cat covers half of it when it is worn. */
const bagFromBehind = (svg: string) => `<g transform="translate(-36 0) scale(-1 1)">${svg}</g>${svg}`;

/**
 * The optional iconDrawing changes the icon alone; the worn picture is made from the drawing as it
 * stands in the list.
 */
function wornAndIconPictures(
  name: string,
  drawings: readonly string[],
  iconSourceSize: number,
  iconDrawing = (svg: string) => svg,
): Record<string, Art> {
  // Each drawing yields two entries: the first one under the name yf becomes yfw-1 when worn and
  // yf-1 as an icon. The names must differ between calls, because the results are spread into one
  // object where a later key replaces an equal one.
  return Object.fromEntries(
    drawings.flatMap((svg, i) => [
      [`${name}w-${i + 1}`, catPicture(svg)],
      [`${name}-${i + 1}`, centeredIcon(iconDrawing(svg), iconSourceSize)],
    ]),
  );
}

/**
 * Pictures of armour (`yf`), helmets (`tk`) and backpacks (`bb`), worn by the cat and as icons. The keys are the
 * names in the tables.
 */
export const wornPictures: Readonly<Record<string, Art>> = {
  ...wornAndIconPictures('yf', vests, 82),
  ...wornAndIconPictures('tk', helmets, 108),
  ...wornAndIconPictures('bb', backpacks, 88, bagFromBehind),
};
