/*
 * Draws goods pictures as SVG markup. The shape helpers return pieces of markup, and `goodsArt`
 * joins them in an 80 × 80 picture. The order of the pieces is the order of painting, so what lies
 * behind has to come first. Bent tubes, such as the lamp arm or the rope, are the same path
 * painted twice: a wide outline stroke, then a narrower coloured stroke that leaves an edge on
 * both sides. `satisfies` checks that each entry is an `Art` but keeps the exact keys, so a
 * misspelled name in `goods.ts` is a type error.
 */
import type { Art, Color } from '#kit';
import {
  art,
  box,
  darker,
  disc,
  fineline,
  line,
  moved,
  OUTLINE,
  outlineStroke,
  oval,
  path,
  radialGradient,
  starPath,
  stroke,
  times,
} from '#kit';

/**
 * The coordinates below are written for this square and don't scale with it. `goods.ts` has its
 * own constant with the same value and reuses this markup without scaling, so both numbers have to
 * stay equal.
 */
const GOODS_SIZE = 80;
/**
 * Used for the main contours. Small inner details use `fineline` instead. Tubes need their own
 * wider outline, because a coloured stroke covers its middle: with widths 9 and 4, an edge of 2.5
 * stays visible on each side.
 */
const outline = outlineStroke(3.4);
/**
 * Shared by many of the drawings, so a new value recolours all of them together. The "gold" tone
 * of `tonedIcon` in `goods.ts` is a separate setting.
 */
const GOLD = '#f7bb34';
const WOOD = '#b9793e';

/**
 * Takes the pieces from back to front. They are joined without a separator, so each one has to be
 * complete markup by itself.
 */
const goodsArt = (...svg: readonly string[]): Art => art(GOODS_SIZE, GOODS_SIZE, svg.join(''));
/**
 * A box with a darker rim. The lighter face is inset by 2 at the left, right and top but by 5 at
 * the bottom, which looks like thickness. For the seal, (14, 36, 52, 28, 5) gives a face at (16,
 * 38) of 48 × 21 with radius 3, and a highlight from (22, 42) that is 15.6 long. `Math.max` keeps
 * the inner radius from becoming negative when `r` is below 2. The box has to be wider than 4 and
 * higher than 7, or the face has no area.
 */
const shadedBox = (x: number, y: number, w: number, h: number, r: number, color: Color) =>
  box(x, y, w, h, r, darker(color, 0.2), outline) +
  box(x + 2, y + 2, w - 4, h - 7, Math.max(r - 2, 0), color) +
  line(`M${x + r + 3} ${y + 6} h${w * 0.3}`, '#ffffff', 3, 0.6);

/** Pictures of goods that are missing in the icon set. */
export const drawnGoods = {
  seal: goodsArt(
    path('M28 38 Q22 12 40 10 Q58 12 52 38 Z', GOLD, outline),
    disc(40, 23, 7, '#fff1b0', fineline),
    shadedBox(14, 36, 52, 28, 5, GOLD),
    box(16, 62, 48, 9, 3, '#e2493b', outline),
  ),
  globeStand: goodsArt(
    path('M62 10 Q80 44 48 64', 'none', outlineStroke(9)),
    path('M62 10 Q80 44 48 64', 'none', stroke(GOLD, 4)),
    box(22, 64, 38, 11, 5, WOOD, outline),
  ),
  pearl: goodsArt(
    disc(40, 34, 33, '#c8ffe9', ' opacity=".45"'),
    path('M20 58 Q40 74 60 58 L56 74 H24 Z', '#8a4f9a', outline),
    disc(40, 36, 25, radialGradient('#ffffff', '#d2fff0', '#6fd8c8'), outline),
    oval(31, 27, 7, 5, '#ffffff'),
  ),
  chain: goodsArt(
    times(13, (i) => {
      // Thirteen links have twelve gaps, so dividing by 12 puts a link at both ends of the half
      // circle: `i` = 0 gives 0 and `i` = 12 gives π.
      const angle = (i / 12) * Math.PI;
      // SVG's y axis points down, so the positive sine makes the chain hang. The links go from
      // (70, 12) through the lowest point (40, 46) to (10, 12). `goods.ts` hangs a gem there at y
      // = 40, so its top overlaps the lowest link.
      return disc(40 + Math.cos(angle) * 30, 12 + Math.sin(angle) * 34, 5, GOLD, outlineStroke(2.4));
    }),
  ),
  tripod: goodsArt(
    path('M18 58 L14 76 H24 L28 58 Z M52 58 L56 76 H66 L62 58 Z', '#3f8a76', outline),
    path('M16 24 V8 H28 V24 M52 24 V8 H64 V24', 'none', outlineStroke(10)),
    path('M16 24 V8 H28 V24 M52 24 V8 H64 V24', 'none', stroke('#57ab92', 4)),
    path('M10 24 H70 L64 60 H16 Z', '#57ab92', outline),
    line('M20 34 H60 M24 44 h8 v6 h-6 M48 44 h8 M40 40 v12', '#2c6656', 3.4),
  ),
  inkstone: goodsArt(
    oval(40, 54, 35, 20, GOLD, outline),
    oval(40, 52, 28, 14, '#4a4658'),
    oval(32, 50, 14, 7, '#26232f'),
  ),
  goBoard: goodsArt(
    shadedBox(8, 10, 64, 62, 6, '#d9f7e6'),
    line(
      'M22 16 V62 M34 16 V62 M46 16 V62 M58 16 V62 M14 24 H66 M14 36 H66 M14 48 H66 M14 60 H66',
      '#4f9a7c',
      2.2,
    ),
    disc(34, 36, 7, '#38343f', fineline) +
      disc(46, 48, 7, '#ffffff', fineline) +
      disc(46, 24, 7, '#38343f', fineline),
  ),
  candlestick: goodsArt(
    ...[14, 40, 66].map((x, i) => {
      // The middle candle stands 10 higher than the others. Each candle is 18 high, so they end at
      // y = 32 and y = 42, exactly where the stem and the two arms of the holder begin. Change
      // these numbers together with the holder's path.
      const y = i === 1 ? 14 : 24;
      // The flame reaches from 14 above the candle down to its top edge. For the middle candle
      // that is y = 0, the upper border of the picture, so there is no room to raise it. The
      // holder is painted later and covers the lower ends of the candles.
      return (
        box(x - 5, y, 10, 18, 2, '#fff8e6', fineline) +
        path(`M${x} ${y - 14} q8 9 0 14 q-8 -5 0 -14 Z`, '#ffae2c')
      );
    }),
    path('M14 42 Q14 56 40 56 Q66 56 66 42 M40 32 V70', 'none', outlineStroke(9)),
    path('M14 42 Q14 56 40 56 Q66 56 66 42 M40 32 V70', 'none', stroke('#cfdbe6', 4)),
    box(24, 67, 32, 9, 4, '#cfdbe6', outline),
  ),
  plate: goodsArt(
    disc(40, 40, 35, '#f7fbff', outline),
    disc(40, 40, 29, 'none', stroke('#3a6fd0', 2.6)),
    times(6, (i) => moved(40, 40, path('M0 -20 q7 8 0 16 q-7 -8 0 -16 Z', '#3a6fd0'), i * 60)),
    disc(40, 40, 4, '#3a6fd0'),
    line('M16 30 Q22 16 34 12', '#ffffff', 3),
  ),
  calculator: goodsArt(
    shadedBox(16, 6, 48, 68, 8, '#5a6a80'),
    box(22, 14, 36, 14, 3, '#c9f2c0', fineline),
    times(9, (i) =>
      box(23 + (i % 3) * 12.5, 34 + Math.floor(i / 3) * 11.5, 9, 8, 2, i === 8 ? '#ff9e2c' : '#f2f5f8'),
    ),
  ),
  flask: goodsArt(
    shadedBox(24, 22, 32, 54, 8, '#ff7f6a'),
    box(24, 44, 32, 9, 0, '#fff1d0', fineline),
    shadedBox(27, 6, 26, 18, 5, '#dfe6ee'),
  ),
  deskLamp: goodsArt(
    path('M44 70 L28 44 L46 24', 'none', outlineStroke(10)),
    path('M44 70 L28 44 L46 24', 'none', stroke('#aebccb', 4.5)),
    path('M62 24 L78 56 H40 L48 32 Z', '#fff3a8', ' opacity=".6"'),
    path('M36 20 L54 6 Q70 12 68 32 L44 36 Z', '#4fb8a0', outline),
    box(24, 66, 40, 10, 5, '#4fb8a0', outline),
  ),
  rope: goodsArt(
    path('M18 42 Q4 74 40 72 Q76 74 62 42', 'none', outlineStroke(8)),
    path('M18 42 Q4 74 40 72 Q76 74 62 42', 'none', stroke('#ff6fa8', 3.6)),
    box(12, 8, 12, 36, 6, '#ffd24a', outline),
    box(56, 8, 12, 36, 6, '#ffd24a', outline),
  ),
  pencilCase: goodsArt(
    shadedBox(6, 38, 68, 32, 9, '#5fb8ff'),
    line('M14 48 H62', '#ffffff', 3),
    disc(64, 48, 4, GOLD, fineline),
  ),
  chalk: goodsArt(
    ...(['#ffffff', '#ffd9e6', '#cfe9ff'] as const).map((color, i) =>
      moved(24 + i * 15, 42, shadedBox(-7, -26 + i * 4, 14, 50, 5, color), -14),
    ),
  ),
  sharpener: goodsArt(
    path('M12 26 H68 L62 58 H18 Z', '#ff6a5c', outline),
    path('M24 32 H56 L52 50 H28 Z', '#dfe9f2', fineline),
    disc(40, 41, 4.5, '#7d8a99', fineline),
    line('M18 31 h10', '#ffffff', 3, 0.6),
  ),
  paperPlane: goodsArt(
    path('M6 40 L76 8 L56 70 L38 50 Z', '#ffffff', outline),
    path('M38 50 L76 8 L34 70 Z', '#b9d2ea', outline),
    path('M6 40 L76 8 L38 50 Z', '#f4f9ff', outline),
  ),
  marble: goodsArt(
    disc(40, 40, 32, radialGradient('#e8fbff', '#8fdcff', '#3f8fe0'), outline),
    path('M18 48 Q34 18 62 30 Q46 34 40 46 Q34 60 18 48 Z', '#ff8f3a'),
    path('M24 56 Q44 58 58 38 Q58 60 40 66 Q30 64 24 56 Z', '#ffe14a'),
    oval(28, 24, 9, 6, '#ffffff'),
  ),
  rattleDrum: goodsArt(
    line('M12 30 Q4 42 12 50 M68 30 Q76 42 68 50', OUTLINE, 3.4),
    box(36, 46, 8, 32, 3, WOOD, outline),
    disc(40, 32, 25, '#e2493b', outline),
    disc(40, 32, 17, '#fff1d0', fineline),
    path(starPath(40, 33, 10), '#ffb52c'),
    disc(12, 52, 6, GOLD, fineline) + disc(68, 52, 6, GOLD, fineline),
  ),
  windUpKey: goodsArt(
    line('M56 30 V12', OUTLINE, 6),
    oval(48, 10, 8, 6, GOLD, outline),
    oval(64, 10, 8, 6, GOLD, outline),
  ),
  bambooDragonfly: goodsArt(
    box(36, 24, 8, 52, 4, '#e3c06a', outline),
    path('M40 20 Q10 4 4 20 Q16 32 40 26 Q70 36 76 18 Q62 6 40 20 Z', '#8fc95a', outline),
    disc(40, 23, 5, '#ff7f5c', fineline),
  ),
  paperCrane: goodsArt(
    path('M40 46 L14 8 L34 20 Z', '#ffb0c8', outline),
    path('M40 48 L66 10 L58 44 Z', '#ff8fb0', outline),
    path('M4 44 L18 30 L40 50 L26 66 Z', '#ff9fbc', outline),
    path('M22 64 L40 42 L78 40 L50 68 Z', '#ffc9da', outline),
  ),
  kaleidoscope: goodsArt(
    moved(
      40,
      40,
      shadedBox(-36, -13, 48, 26, 5, '#8a63d2') +
        line('M-20 -11 V11 M-10 -11 V11', GOLD, 4) +
        oval(16, 0, 16, 22, '#ffffff', outline) +
        times(6, (i) =>
          moved(
            16,
            0,
            path('M0 0 L-6 -15 L6 -15 Z', (['#ff6a8f', '#ffd24a', '#4fc9e8'] as const)[i % 3]!),
            i * 60,
          ),
        ),
      -24,
    ),
  ),
  musicBox: goodsArt(
    shadedBox(8, 42, 58, 32, 6, '#c9538a'),
    disc(37, 57, 7, GOLD, fineline),
    line('M66 58 h9 v-10', OUTLINE, 4),
  ),
} satisfies Record<string, Art>;
