import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient } from '../paint.ts';
import { box, disc, fineline, groundShadow, line, moved, OUTLINE, outlined, oval, path } from '../shapes.ts';
import { slab } from '../slab.ts';

// All objects stand on the origin and include their shadow.

export function crate({ wood }: Palette): Art {
  const lightWood = lighter(wood, 0.14);
  return artAt(
    -42,
    -78,
    84,
    88,
    groundShadow(42, 10) +
      slab(-36, -72, 72, 74, 6, wood) +
      box(-25, -61, 50, 48, 3, darker(wood, 0.16), fineline) +
      path('M-25 -24 L14 -61 H25 V-51 L-14 -13 H-25z', lightWood, fineline) +
      [
        [-30, -66],
        [30, -66],
        [-30, -9],
        [30, -9],
      ]
        .map(([x, y]) => disc(x!, y!, 2.6, darker(wood, 0.5)))
        .join(''),
  );
}

export function chest({ wood }: Palette, isOpen = false): Art {
  const gold = '#ffc83d';
  const body =
    box(-38, -40, 76, 42, 5, darker(wood, 0.2), outlined) +
    box(-36, -38, 72, 31, 3, wood) +
    box(-38, -40, 11, 42, 3, gold, fineline) +
    box(27, -40, 11, 42, 3, gold, fineline);
  const lock =
    box(-9, -48, 18, 20, 4, '#ffe07a', fineline) +
    disc(0, -40, 3.2, '#5b3a1c') +
    box(-1.4, -40, 2.8, 7, 1, '#5b3a1c');
  const lid =
    path('M-42 -38 V-46 Q-42 -66 -22 -66 H22 Q42 -66 42 -46 V-38z', lighter(wood, 0.2), outlined) +
    path('M-40 -40 V-46 H40 V-40z', wood) +
    path('M-30 -38 V-62 Q-26 -66 -20 -66 V-38z M30 -38 V-62 Q26 -66 20 -66 V-38z', gold, fineline) +
    line('M-12 -58 H10', lighter(wood, 0.6), 5);
  const openLid =
    path('M-42 -62 V-72 Q-42 -94 -22 -94 H22 Q42 -94 42 -72 V-62z', lighter(wood, 0.2), outlined) +
    path('M-37 -42 L-40 -62 H40 L37 -42z', '#4a2b1c', outlined) +
    line('M-14 -84 H10', lighter(wood, 0.6), 5);
  const drawCoin = (x: number, y: number) =>
    oval(x, y, 9, 7, '#ffd84f', fineline) + line(`M${x - 3} ${y - 2} h4`, '#fff3b0', 2.5);
  const coins = [
    [-24, -44],
    [24, -44],
    [-9, -49],
    [11, -50],
    [0, -43],
    [-17, -41],
    [17, -41],
  ]
    .map(([x, y]) => drawCoin(x!, y!))
    .join('');
  return artAt(
    -62,
    -122,
    124,
    134,
    groundShadow(44, 11) +
      (isOpen
        ? disc(0, -60, 60, radialGradient(faded('#fff1a8', 0.9), faded('#fff1a8', 0))) +
          openLid +
          coins +
          body
        : body + lid + lock),
  );
}

export function barrel({ wood }: Palette): Art {
  const drawHoop = (y: number, halfWidth: number) =>
    path(
      `M${-halfWidth} ${y} Q0 ${y + 9} ${halfWidth} ${y} V${y + 9} Q0 ${y + 18} ${-halfWidth} ${y + 9}z`,
      '#6b7684',
      fineline,
    );
  return artAt(
    -38,
    -82,
    76,
    92,
    groundShadow(35, 9) +
      path('M-26 -70 Q-38 -36 -26 -2 Q0 8 26 -2 Q38 -36 26 -70z', wood, outlined) +
      path('M8 -70 H24 Q35 -36 24 -4 Q16 0 8 1z', darker(wood, 0.18)) +
      line('M-14 -60 Q-20 -36 -14 -8 M2 -58 V0', darker(wood, 0.3), 3) +
      drawHoop(-57, 29.5) +
      drawHoop(-24, 31.5) +
      oval(0, -70, 26, 8, lighter(wood, 0.3), outlined) +
      line('M-14 -71 H12', darker(wood, 0.1), 3),
  );
}

/** A blank sign, or one that points left or right. */
export function signpost({ wood }: Palette, direction: 'none' | 'left' | 'right' = 'none'): Art {
  const board = {
    none: 'M-40 -84 H40 V-44 H-40z',
    right: 'M-38 -84 H28 L44 -64 L28 -44 H-38z',
    left: 'M38 -84 H-28 L-44 -64 L-28 -44 H38z',
  }[direction];
  const color = lighter(wood, 0.22);
  return artAt(
    -50,
    -92,
    100,
    100,
    groundShadow(22, 6) +
      box(-6, -88, 12, 90, 4, darker(wood, 0.14), outlined) +
      path(board, color, outlined) +
      line('M-28 -76 H4', lighter(color, 0.5), 4) +
      line('M-26 -58 H22', darker(color, 0.16), 3) +
      disc(0, -77, 2.5, darker(wood, 0.5)) +
      disc(0, -51, 2.5, darker(wood, 0.5)),
  );
}

export function lamp(isLit = true): Art {
  const steelColor = '#4d5a6b';
  return artAt(
    -56,
    -190,
    112,
    200,
    groundShadow(22, 6) +
      (isLit
        ? disc(
            0,
            -140,
            54,
            radialGradient(faded('#ffe9a0', 0.85), faded('#ffe9a0', 0.3), faded('#ffe9a0', 0)),
          )
        : '') +
      path('M-14 2 L-10 -8 H10 L14 2 Q0 7 -14 2z', steelColor, outlined) +
      box(-4.5, -118, 9, 112, 2, steelColor, outlined) +
      path('M-14 -118 L-18 -154 H18 L14 -118z', isLit ? '#ffe58a' : '#b9c8d6', outlined) +
      path('M-9 -122 L-12 -150 H-4 V-122z', '#ffffff', ' opacity=".7"') +
      path('M-23 -154 Q0 -182 23 -154z', steelColor, outlined) +
      disc(0, -172, 4.5, steelColor, fineline),
  );
}

export function torch({ wood }: Palette): Art {
  return artAt(
    -46,
    -118,
    92,
    126,
    disc(0, -76, 42, radialGradient(faded('#ffb347', 0.8), faded('#ffb347', 0))) +
      path('M-6 2 L-9 -52 H9 L6 2z', wood, outlined) +
      box(-13, -60, 26, 13, 4, '#5c6470', outlined) +
      path(
        'M-14 -60 Q-22 -80 -6 -94 Q-6 -84 0 -82 Q-2 -98 8 -110 Q8 -94 16 -84 Q22 -70 14 -60 Q0 -54 -14 -60z',
        '#ff7a2e',
        outlined,
      ) +
      path('M-7 -60 Q-11 -72 -1 -78 Q2 -74 5 -82 Q13 -70 7 -60 Q0 -57 -7 -60z', '#ffe27a'),
  );
}

/** A fire on the ground. */
export const flame: Art = artAt(
  -34,
  -98,
  68,
  104,
  path(
    'M-22 0 Q-34 -34 -10 -56 Q-8 -42 -1 -40 Q-4 -66 12 -84 Q12 -58 22 -46 Q36 -22 22 0z',
    '#ff7a2e',
    outlined,
  ) + path('M-11 0 Q-18 -20 -4 -32 Q0 -22 5 -36 Q20 -16 11 0z', '#ffe27a'),
);

export function campfire({ wood }: Palette): Art {
  return artAt(
    -62,
    -102,
    124,
    120,
    disc(0, -34, 60, radialGradient(faded('#ffb347', 0.75), faded('#ffb347', 0))) +
      groundShadow(42, 10) +
      moved(0, -10, flame.svg) +
      moved(0, -4, box(-40, -7, 80, 14, 7, wood, outlined) + disc(-33, 0, 4, lighter(wood, 0.5)), 12) +
      moved(
        0,
        -4,
        box(-40, -7, 80, 14, 7, lighter(wood, 0.1), outlined) + disc(33, 0, 4, lighter(wood, 0.5)),
        -12,
      ),
  );
}

export function door({ wood }: Palette, isOpen = false): Art {
  const frameColor = darker(wood, 0.3);
  return artAt(
    -44,
    -126,
    88,
    138,
    box(-38, -120, 76, 122, 6, frameColor, outlined) +
      (isOpen
        ? box(-28, -110, 56, 112, 3, '#2b2430') +
          path('M-28 -110 L-12 -102 V6 L-28 2z', lighter(wood, 0.1), outlined) +
          disc(-17, -46, 3, '#ffd65c', fineline)
        : box(-28, -110, 56, 112, 3, darker(wood, 0.08), fineline) +
          box(-19, -101, 38, 40, 3, lighter(wood, 0.2), fineline) +
          box(-19, -50, 38, 42, 3, lighter(wood, 0.2), fineline) +
          disc(21, -52, 4.5, '#ffd65c', fineline)),
  );
}

export function pot(color: Color = '#d9804f'): Art {
  return artAt(
    -30,
    -58,
    60,
    66,
    groundShadow(26, 7) +
      path('M-12 -46 Q-32 -26 -16 0 Q0 6 16 0 Q32 -26 12 -46z', color, outlined) +
      path('M6 -42 Q24 -24 12 -1 Q4 3 0 3 Q14 -20 6 -42z', darker(color, 0.18)) +
      line('M-13 -32 Q-19 -24 -15 -14', lighter(color, 0.5), 5) +
      box(-16, -54, 32, 10, 4, lighter(color, 0.14), outlined),
  );
}

const coilPath =
  'M-24 0 a24 10 0 1 0 48 0 a24 10 0 1 0 -48 0 M-17 -7 a17 8 0 1 0 34 0 a17 8 0 1 0 -34 0 M23 2 q8 6 16 1';
/** A coil of rope, flat enough to walk over. */
export const rope: Art = artAt(
  -34,
  -24,
  80,
  42,
  oval(0, 5, 30, 9, OUTLINE, ' opacity=".14"') + line(coilPath, OUTLINE, 10) + line(coilPath, '#d9ad6c', 5),
);
