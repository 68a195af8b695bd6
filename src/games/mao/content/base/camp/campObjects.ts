/*
 * Draws the objects that stand on the base map and around the windows. Each drawing is a string of
 * shapes joined with plus signs, and what comes first lies behind, so the ground shadow opens the
 * string and details close it. The first four numbers of artAt give the left, top, width and
 * height of the area around the origin, so a shape that grows past them needs a larger area. The
 * colours come partly from the camp palette and partly from fixed values.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  barrel,
  box,
  compose,
  crate,
  darker,
  disc,
  fineline,
  groundShadow,
  lighter,
  line,
  moved,
  outlined,
  outlinedLine,
  oval,
  path,
  scaled,
  slab,
  times,
} from '#kit';
import { camp } from '../../palette.ts';

// The objects of the base. The origin of each drawing is the middle of its lower edge.

/** A cat's paw, the symbol of the camp. */
export const pawPrint = (x: number, y: number, r: number, color: Color): string =>
  oval(x, y + r * 0.34, r * 0.62, r * 0.5, color) +
  [-0.72, -0.26, 0.26, 0.72]
    .map((side) => oval(x + side * r, y - r * (Math.abs(side) > 0.5 ? 0.2 : 0.54), r * 0.23, r * 0.29, color))
    .join('');

/**
 * A function rather than a constant, because the shade on the side, the roof, the highlight and
 * the door flaps are all derived from the canvas colour. The ropes reach x -136 and 136, just
 * inside the area from -140 to 140.
 */
export const bigTent = (canvas: Color): Art =>
  artAt(
    -140,
    -196,
    280,
    210,
    groundShadow(132, 14) +
      path('M-124 2 V-72 L-84 -148 H84 L124 -72 V2z', canvas, outlined) +
      path('M84 -146 L122 -72 V0 H78 V-72z', darker(canvas, 0.16)) +
      path('M-124 -72 L-84 -148 H84 L124 -72z', lighter(canvas, 0.14), outlined) +
      line('M-74 -138 H20', lighter(canvas, 0.5), 6) +
      pawPrint(0, -118, 15, '#fff3de') +
      path('M-34 2 V-62 H34 V2z', '#3d3a2c', outlined) +
      path('M-34 2 V-62 H-4 Q-8 -26 -24 2z', lighter(canvas, 0.34), fineline) +
      path('M34 2 V-62 H8 Q12 -26 26 2z', lighter(canvas, 0.34), fineline) +
      line('M-124 -2 L-136 6 M124 -2 L136 6', camp.wood, 5),
  );

/**
 * The legs come before the platform and the posts before the roof, so that their upper ends are
 * covered. The four plank lines stand at x -36, -12, 12 and 36.
 */
export const watchtower: Art = artAt(
  -84,
  -312,
  168,
  326,
  groundShadow(62, 12) +
    outlinedLine('M-44 0 L-34 -176 M44 0 L34 -176', camp.wood, 9) +
    outlinedLine('M-40 -50 L38 -110 M40 -50 L-38 -110', lighter(camp.wood, 0.16), 5) +
    box(-56, -244, 8, 74, 2, camp.wood, outlined) +
    box(48, -244, 8, 74, 2, camp.wood, outlined) +
    slab(-66, -204, 132, 44, 5, lighter(camp.wood, 0.16)) +
    times(4, (i) => line(`M${-36 + i * 24} -192 v18`, darker(camp.wood, 0.1), 3)) +
    path('M-78 -240 L0 -298 L78 -240 Q0 -228 -78 -240z', camp.main, outlined) +
    line('M-50 -250 L-6 -284', lighter(camp.main, 0.45), 6),
);

/**
 * Takes the upper left corner of the bag, not the middle of its base.
 */
const sandbag = (x: number, y: number) => slab(x, y, 48, 25, 11, '#dcbf8f');
/**
 * Bags are 48 wide but 46 apart, so neighbours overlap by 2. The lower row starts at x -70, -24
 * and 22, the upper one at -48 and -2, over the joints. The upper row ends at y -21, 3 below the
 * top of the lower one, which leaves no gap.
 */
export const sandbags: Art = artAt(
  -78,
  -56,
  156,
  68,
  groundShadow(72, 10) +
    times(3, (i) => sandbag(i * 46 - 70, -24)) +
    times(2, (i) => sandbag(i * 46 - 48, -46)),
);

/**
 * The three pairs are the points around which the rounds are drawn, one for each crate: the first
 * crate spans x -64 to 2, so its middle is -31. Moving a crate means moving its pair too.
 */
export const ammunition: Art = artAt(
  -72,
  -84,
  144,
  96,
  groundShadow(66, 11) +
    slab(-64, -42, 66, 44, 5, '#6f8a52') +
    slab(4, -42, 58, 44, 5, '#7d9a5c') +
    slab(-38, -80, 62, 40, 5, '#86a564') +
    [
      [-31, -18],
      [33, -18],
      [-7, -58],
    ]
      .map(([x, y]) =>
        moved(
          x!,
          y!,
          times(3, (i) => box(-12 + i * 9, -7, 6, 14, 3, '#ffd05a', fineline)),
        ),
      )
      .join(''),
);

/**
 * The rings are full discs from large to small, each covering the middle of the one before. The
 * three dark holes come last to stay on top, and the legs come first so that the board hides their
 * ends.
 */
export const shootingTarget: Art = artAt(
  -44,
  -118,
  88,
  128,
  groundShadow(30, 8) +
    outlinedLine('M-18 2 L-6 -60 M18 2 L6 -60', camp.wood, 5) +
    disc(0, -74, 38, '#fff6e6', outlined) +
    disc(0, -74, 26, '#e8523f') +
    disc(0, -74, 16, '#fff6e6') +
    disc(0, -74, 7, '#e8523f') +
    disc(-14, -84, 3.5, '#3a2a28') +
    disc(8, -66, 3.5, '#3a2a28') +
    disc(20, -92, 3.5, '#3a2a28'),
);

/** The workshop for the mecha. */
export const workshop: Art = artAt(
  -170,
  -226,
  340,
  240,
  groundShadow(160, 15) +
    path('M-156 2 V-110 Q-150 -212 0 -212 Q150 -212 156 -110 V2z', '#8fa3b0', outlined) +
    path('M-156 2 V-110 Q-150 -212 0 -212 Q-106 -196 -112 -104 V2z', lighter('#8fa3b0', 0.28)) +
    path('M-112 2 V-92 Q-104 -168 0 -168 Q104 -168 112 -92 V2z', '#2f3a46', outlined) +
    box(-106, -20, 212, 22, 0, '#4b5a68') +
    moved(
      0,
      -18,
      slab(-30, -52, 60, 40, 8, '#ff9b3d') +
        slab(-22, -88, 44, 34, 9, '#ffb867') +
        box(-14, -78, 28, 11, 5, '#7fe0ff', fineline) +
        slab(-52, -50, 20, 44, 7, '#e07f2a') +
        slab(32, -50, 20, 44, 7, '#e07f2a') +
        slab(-26, -14, 20, 20, 4, '#5b6a78') +
        slab(6, -14, 20, 20, 4, '#5b6a78'),
    ) +
    line('M-60 -152 L-30 -104 M70 -150 L44 -100', '#ffd24a', 5) +
    box(-46, -206, 92, 30, 6, camp.primaryButton, outlined) +
    pawPrint(0, -190, 11, '#fff3de'),
);

/** The flag is a separate part, because it is animated. */
export const flagpole: Art = artAt(
  -36,
  -276,
  72,
  288,
  groundShadow(26, 7) +
    slab(-24, -14, 48, 16, 5, '#b7a68a') +
    box(-5, -262, 10, 250, 4, '#e9edf0', outlined) +
    disc(0, -264, 8, '#ffd24a', fineline),
);

/**
 * Unlike the other drawings, this one starts at its upper left corner, the side at the pole. The
 * banner places it at x 32, beside the pole at x 28, and animates its width and angle.
 */
export const flag: Art = artAt(
  0,
  -4,
  132,
  88,
  path('M2 2 Q34 -8 64 4 Q96 16 124 4 V74 Q96 86 64 74 Q34 62 2 72z', camp.primaryButton, outlined) +
    path('M4 58 Q34 50 64 62 Q96 74 122 62 V72 Q96 84 64 72 Q34 60 4 70z', darker(camp.primaryButton, 0.16)) +
    pawPrint(62, 38, 21, '#fff3de'),
);

/** A log to sit on at the campfire. */
export const log: Art = artAt(
  -56,
  -32,
  112,
  44,
  groundShadow(52, 8) +
    slab(-50, -28, 100, 30, 14, camp.wood) +
    oval(-38, -13, 10, 12, lighter(camp.wood, 0.5), fineline) +
    oval(-38, -13, 4, 5, camp.wood),
);

/**
 * The small crate is added last and sits lowest, at y 6 against -8 and -4, so it appears in front
 * of the other two.
 */
export const supplies: Art = compose(
  at(-40, -8, scaled(0.86, crate(camp))),
  at(34, -4, scaled(0.86, barrel(camp))),
  at(4, 6, scaled(0.7, crate(camp))),
);

/**
 * One upright of the net. The goal draws four, at x -15, -5, 5 and 15.
 */
const netLine = (x: number) => line(`M${x} -62 v56`, '#ffffff', 2.5, 0.8);

/** A football goal, seen from the side. */
export const footballGoal: Art = artAt(
  -30,
  -92,
  60,
  102,
  groundShadow(26, 7) +
    times(4, (i) => netLine(-15 + i * 10)) +
    line('M-18 -46 h36 M-18 -28 h36 M-18 -10 h36', '#ffffff', 2.5, 0.8) +
    outlinedLine('M-22 0 V-64 L-8 -82 H22 V-14 M-22 -64 H8 L22 -82 M8 -64 V0', '#ffffff', 5),
);
