/*
 * Draws the twenty beasts as SVG from kit figures and hands them out in two forms. Each entry of
 * `beastDrawings` already knows its body and colours and waits for a rank, which sets its scale.
 * `beastPictures` calls all entries once when the module loads and puts them on one common canvas,
 * so their sizes can be compared. `portrait` draws a beast anew on each call and enlarges or
 * shrinks it to fit the requested size. Ranks start at 1, while the array starts at 0.
 */
import type { Art, Color, FigureArtOptions, FigureBody } from '#kit';
import {
  art,
  artAt,
  at,
  beast,
  bird,
  darker,
  disc,
  dragon,
  faded,
  figureArt,
  fineline,
  lighter,
  monster,
  moved,
  outlined,
  path,
  radialGradient,
  scaled,
  scaledAt,
  times,
} from '#kit';

/**
 * The twenty beasts, from weak to strong. From the eleventh on, they are kings: larger, with a crown and a glow. All
 * beasts face right and stand at the origin.
 */

/** Scale of a beast on the map. Stronger beasts are larger. */
const beastScale = (rank: number) => 0.78 + rank * 0.016;

const GOLD = '#ffc531';

/**
 * The point (x, y) is the middle of the crown's lower edge, in the coordinates of the part that
 * wears it. At size 1 the crown is 42 wide and 28 high, so size 0.8 makes it about 34 by 22.
 */
const crownDrawing = (x: number, y: number, size = 1): string =>
  moved(
    x,
    y,
    path('M-17 0 L-21 -22 L-9 -12 L0 -28 L9 -12 L21 -22 L17 0 Z', GOLD, outlined) +
      path('M-15 -3 h30', 'none', ' stroke="#fff3b0" stroke-width="3"') +
      disc(0, -9, 4, '#ff5a5a', fineline),
    -4,
    size,
  );

/**
 * One path string can hold several closed shapes. The cow passes both of its horns in a single
 * call.
 */
const hornDrawing = (d: string, color: Color): string => path(d, color, outlined);

/**
 * Flames stand 19 apart, at x = -34, -15, 4, 23 and 42. Those with an odd index are 8 higher and
 * keep the full colour, the others are lighter, so neighbours stay distinguishable where they
 * overlap.
 */
const flamesDrawing = (color: Color): string =>
  times(5, (i) =>
    moved(
      -34 + i * 19,
      6 - (i % 2) * 8,
      path(
        'M-13 0 Q-16 -22 0 -46 Q2 -26 14 -12 Q16 0 -13 0 Z',
        i % 2 ? color : lighter(color, 0.35),
        outlined,
      ),
    ),
  );

/**
 * The wing is rooted near the origin and sweeps up to the left, which is backwards because beasts
 * face right. The second path adds three feather lines in a darker shade, and must come after the
 * filled shape to be visible.
 */
const wingDrawing = (color: Color): string =>
  path(
    'M6 8 Q-14 -52 -58 -74 Q-56 -50 -70 -44 Q-54 -30 -62 -18 Q-40 -14 -40 0 Q-18 4 6 8 Z',
    color,
    outlined,
  ) +
  path(
    'M2 2 L-50 -62 M0 4 L-56 -34 M-2 6 L-48 -12',
    'none',
    ` stroke="${darker(color, 0.3)}" stroke-width="4"`,
  );

/**
 * The row starts at the origin and runs right, at x = 0, 17, 34 and 51, with y = 0, 2, 4 and 0.
 * Callers therefore move it to the left to place it along the back.
 */
const spikesDrawing = (color: Color): string =>
  times(4, (i) => moved(i * 17, (i % 3) * 2, path('M-9 4 L-2 -18 L9 4 Z', color, outlined)));

/** Adds a glow behind a king. */
function withLight(color: Color, king: Art): Art {
  // The box of a figure doesn't start at 0, because the origin is at the feet. Its own x and y
  // must be included to find the centre.
  const [x, y] = [king.x + king.width / 2, king.y + king.height * 0.5];
  // Half of the shorter side keeps the glow inside the box: a king of 200 by 160 gets a radius of
  // 80.
  const r = Math.min(king.width, king.height) * 0.5;
  const light = disc(
    0,
    0,
    r,
    radialGradient(faded(lighter(color, 0.4), 0.75), faded(color, 0.35), faded(color, 0)),
  );
  // SVG paints in document order, so the glow has to come before the king to lie behind it. The
  // box stays that of the king, so the glow doesn't affect how `portrait` fits the picture.
  return artAt(king.x, king.y, king.width, king.height, moved(x, y, light) + king.svg);
}

/**
 * The first call fixes the body and colours, the second one takes the rank. Scales run from 0.796
 * at rank 1 to 0.94 at rank 10.
 */
const wildBeast =
  <Look>(body: FigureBody<Look>, look: Look, options?: FigureArtOptions) =>
  (rank: number): Art =>
    scaled(beastScale(rank), figureArt(body, look, options));

/**
 * The glow is added before scaling, so it grows together with the king. Rank 11 has a scale of
 * 0.956, rank 20 of 1.1.
 */
const kingBeast =
  <Look>(light: Color, body: FigureBody<Look>, look: Look, options?: FigureArtOptions) =>
  (rank: number): Art =>
    scaled(beastScale(rank), withLight(light, figureArt(body, look, options)));

/** A king with an especially large body. It is drawn smaller and moved by `offsetX` to be centred. */
const giantKing =
  (offsetX: number) =>
  <Look>(light: Color, body: FigureBody<Look>, look: Look, options?: FigureArtOptions) =>
  (rank: number): Art =>
    at(offsetX, 0, scaled(0.8, kingBeast(light, body, look, options)(rank)));

const raisedTail = { tail: 38 };

/**
 * Position decides the rank, and with it the scale and the picture name. Inserting or swapping
 * entries renames the beasts after them, and the pellet colours in `pellets.ts` follow the same
 * order.
 */
const beastDrawings: readonly ((rank: number) => Art)[] = [
  wildBeast(monster('slime'), { color: '#6fd46a' }),
  wildBeast(beast('rabbit'), { color: '#f6ecff', bellyColor: '#ffffff' }),
  wildBeast(beast('fox'), { color: '#ee7b30', bellyColor: '#fff3e0' }, { extraRotations: raisedTail }),
  wildBeast(bird('owl'), { color: '#6a7fd8' }),
  wildBeast(beast('boar'), { color: '#8a6a4f', marks: 'bristles', angry: true }),
  wildBeast(
    beast('wolf'),
    { color: '#7f94b5', bellyColor: '#e8f0fa', angry: true },
    { extraRotations: raisedTail },
  ),
  wildBeast(beast('deer'), { color: '#3fae8a', bellyColor: '#e9fff2', marks: 'spots', markColor: '#d9ffe9' }),
  wildBeast(beast('bear'), { color: '#6a4a3c', angry: true }),
  wildBeast(
    beast('tiger'),
    { color: '#f59a3c', bellyColor: '#fff3e0', marks: 'stripes', markColor: '#4a2f28', angry: true },
    {
      extraRotations: raisedTail,
    },
  ),
  wildBeast(
    beast('elephant'),
    { color: '#8fa6c4', bellyColor: '#dfe9f5' },
    { extraRotations: { tail: -30 } },
  ),

  kingBeast(
    '#ffd23c',
    beast('lion'),
    { color: '#ffc04a', bellyColor: '#fff3d0', angry: true },
    {
      extraRotations: raisedTail,
      worn: { head: crownDrawing(14, -56) },
    },
  ),
  kingBeast(
    '#6fd0ff',
    beast('wolf'),
    { color: '#c9ecff', bellyColor: '#ffffff', angry: true },
    {
      extraRotations: raisedTail,
      worn: { head: crownDrawing(10, -46, 0.8), rear: moved(-8, -20, spikesDrawing('#8fdcff')) },
    },
  ),
  kingBeast(
    '#b06aff',
    beast('cow'),
    { color: '#5a4286', bellyColor: '#c9a8ff', angry: true },
    {
      markupBehindBody: {
        head: hornDrawing(
          'M-6 -40 Q-26 -64 -10 -86 Q-6 -66 12 -50 Z M30 -48 Q52 -60 50 -88 Q36 -72 18 -58 Z',
          GOLD,
        ),
      },
      worn: { head: crownDrawing(14, -50, 0.9) },
    },
  ),
  kingBeast(
    '#ff7ab8',
    beast('fox'),
    { color: '#fff6fa', bellyColor: '#ffd0e4' },
    {
      markupBehindBody: {
        tail: [-64, -36, -8, 20, 46]
          .map((turn) =>
            moved(
              0,
              0,
              path('M4 6 Q-30 -20 -62 -10 Q-80 0 -62 12 Q-30 22 4 -4 Z', '#fff6fa', outlined) +
                path('M-58 -8 Q-76 0 -60 10 Q-50 0 -58 -8 Z', '#ff8fc0'),
              -turn,
            ),
          )
          .join(''),
      },
      worn: { head: crownDrawing(12, -46, 0.8) },
    },
  ),
  kingBeast(
    '#5fe08a',
    beast('bear'),
    { color: '#3f8f5a', bellyColor: '#d9ffb8', angry: true },
    {
      worn: { rear: moved(-10, -32, spikesDrawing('#a8f06a')), head: crownDrawing(14, -56) },
    },
  ),
  kingBeast(
    '#ff6a2b',
    bird('eagle'),
    { color: '#f2492e' },
    {
      markupBehindBody: {
        body: moved(0, -4, wingDrawing('#ff9a2b'), 8, 1.1) + moved(-2, 0, wingDrawing('#ffcf3c'), -26, 0.9),
      },
      worn: { head: crownDrawing(4, -30, 0.8) },
    },
  ),
  kingBeast(
    '#8fd0ff',
    beast('tiger'),
    { color: '#f4f9ff', bellyColor: '#ffffff', marks: 'stripes', markColor: '#3f6fd0', angry: true },
    {
      extraRotations: raisedTail,
      worn: { head: crownDrawing(14, -54) },
      markupBehindBody: { front: moved(10, -14, wingDrawing('#bfe0ff')) },
    },
  ),
  giantKing(-14)(
    '#ff5a3c',
    beast('elephant'),
    { color: '#8a3a34', bellyColor: '#ffb38a', angry: true },
    {
      markupBehindBody: { rear: scaledAt(20, -38, 1.2, flamesDrawing('#ff7a2e')) },
      worn: { head: crownDrawing(16, -72, 1.2) },
    },
  ),
  kingBeast(
    '#4a3aff',
    beast('lion'),
    { color: '#3a3560', bellyColor: '#8f7aff', angry: true },
    {
      extraRotations: raisedTail,
      markupBehindBody: { front: scaledAt(6, -12, 1.1, wingDrawing('#6a4fe0')) },
      worn: { head: crownDrawing(14, -58, 1.05) },
    },
  ),
  giantKing(22)(
    '#ffcf3c',
    dragon(),
    {
      color: '#e23f36',
      bellyColor: '#ffd65c',
      crestColor: '#ffb02c',
      hornColor: '#fff3b0',
      wingColor: '#ff8a2b',
      angry: true,
    },
    { worn: { head: crownDrawing(4, -40, 0.9) } },
  ),
];

/**
 * Size of all beast pictures. The feet are in the middle of the lower edge, so small beasts look small next to large
 * ones.
 */
export const BEAST_CANVAS = { width: 270, height: 232 } as const;
const MARGIN_BELOW_FEET = 10;

/**
 * Uses only the markup and ignores the box of the drawing, so nothing is fitted here. The origin
 * lands at (135, 222), and a beast that outgrows the canvas needs a larger `BEAST_CANVAS`.
 */
const placeOnCanvas = ({ svg }: Art): Art => {
  const { width, height } = BEAST_CANVAS;
  return art(width, height, moved(width / 2, height - MARGIN_BELOW_FEET, svg));
};

/** Empty space that `figureArt` leaves beside a figure. Above the figure, the ears fill half of it. */
const FIGURE_MARGIN = 34;

/** Returns a picture of a beast that fills the given size. */
export function portrait(rank: number, width: number, height: number): Art {
  // The rank must be a whole number from 1 to 20. The `!` only satisfies the type checker; with
  // another rank, the call throws.
  const drawing = beastDrawings[rank - 1]!(rank);
  // The drawing is already scaled by rank, so its margin has to be scaled too: 0.94 * 34 is about
  // 32 at rank 10.
  const margin = beastScale(rank) * FIGURE_MARGIN;
  // The smaller ratio wins, so that both directions fit. A drawing of 200 by 150 with a margin of
  // 32, put into 100 by 100, gives min(100 / 168, 92 / 134), about 0.6. The 8 is the space kept
  // below the feet.
  const scale = Math.min(width / (drawing.width - margin), (height - 8) / (drawing.height - margin / 2));
  return art(width, height, scaledAt(width / 2, height - 8, scale, drawing.svg));
}

/** Pictures by the names that the tables use. */
export const beastPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  beastDrawings.map((draw, i) => [`gw_${i + 1}`, placeOnCanvas(draw(i + 1))]),
);
