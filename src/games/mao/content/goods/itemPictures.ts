/*
 * Draws the pictures of drugs, bullets, trade goods, the mecha piece and the coin, and files them
 * under the names that the tables use. Small helpers return pieces of SVG, which are joined as
 * strings, so a later piece is painted over an earlier one. Most pictures are built once, when the
 * module loads. The number of a trade good is its index plus one: the null at index 17 makes
 * `bm-18` the gold bars.
 */
import type { Art, Color } from '#kit';
import {
  art,
  artAt,
  box,
  disc,
  fineline,
  icon,
  line,
  moved,
  OUTLINE,
  outlineStroke,
  oval,
  path,
  scaledSvg,
  shadedPath,
} from '#kit';

/**
 * The paths below use fixed coordinates for a square of 84, so another value would resize the
 * icons but not the hand-drawn shapes.
 */
const PICTURE_SIZE = 84;
const thinOutline = fineline;

/** A Dav coin with a paw on it. */
export const pawCoin = (size: number): Art =>
  art(
    size,
    size,
    scaledSvg(
      size / 48,
      disc(24, 25, 21, '#b96a12') +
        disc(24, 24, 21, '#ffc531', outlineStroke(3.4)) +
        disc(24, 24, 15.5, '#ffdf6a') +
        oval(24, 29, 7.5, 6, '#c87a14') +
        oval(14.5, 22.5, 3, 4, '#c87a14') +
        oval(20.5, 17, 3, 4, '#c87a14') +
        oval(27.5, 17, 3, 4, '#c87a14') +
        oval(33.5, 22.5, 3, 4, '#c87a14'),
    ),
  );

/**
 * The centre is at x and y, and each arm is `size` long. `cross(42, 47, 9)` runs from 33 to 51
 * across, well inside the white disc of radius 15.
 */
const cross = (x: number, y: number, size: number) =>
  path(
    `M${x - size} ${y} h${size * 2} M${x} ${y - size} v${size * 2}`,
    'none',
    ` stroke="#e2402c" stroke-width="${size * 0.75}"`,
  );
/**
 * The handle is stroked twice, 9 wide and then 4 wide, which leaves an outline of 2.5 on both
 * sides. `extraArt` comes last, so a badge lies on top of the case.
 */
const medicalKit = (color: Color, extraArt = '') =>
  art(
    PICTURE_SIZE,
    PICTURE_SIZE,
    line('M30 24 V14 H54 V24', OUTLINE, 9) +
      line('M30 24 V14 H54 V24', '#8d99a8', 4) +
      shadedPath('M10 24 H74 V70 H10 Z', color, { inside: line('M16 30 H60', '#ffffff', 4, 0.7) }) +
      disc(42, 47, 15, '#ffffff', thinOutline) +
      cross(42, 47, 9) +
      extraArt,
  );
const juice = art(
  PICTURE_SIZE,
  PICTURE_SIZE,
  line('M44 22 L52 4 H64', OUTLINE, 9) +
    line('M44 22 L52 4 H64', '#ffffff', 4) +
    shadedPath('M20 22 H64 L60 78 H24 Z', '#ff9a3c', { inside: path('M10 40 H74 V58 H10 Z', '#fff3dc') }) +
    path('M30 49 Q40 40 50 49 L57 44 V54 L50 49 Q40 58 30 49 Z', '#3f8fd8'),
);

/**
 * The origin is inside the case: the drawing reaches 34 up, 24 down and 9 to either side.
 */
const cartridge = (x: number, y: number) =>
  moved(
    x,
    y,
    shadedPath('M-7 -14 Q-6 -30 0 -34 Q6 -30 7 -14 Z', '#d8763c', { line: 3.4, depth: 2 }) +
      shadedPath('M-8 -14 H8 V20 H-8 Z', '#ffcf4a', {
        line: 3.4,
        depth: 3,
        inside: line('M-4 -10 V14', '#ffffff', 3, 0.8),
      }) +
      box(-9, 18, 18, 6, 2, '#d89a1c', thinOutline),
  );
/**
 * The middle cartridge stands 6 higher than the outer two.
 */
const bullets = art(PICTURE_SIZE, PICTURE_SIZE, cartridge(20, 50) + cartridge(64, 50) + cartridge(42, 44));

/**
 * x and y are the top left corner of a box of 40 by 20.
 */
const goldBar = (x: number, y: number) =>
  moved(
    x,
    y,
    shadedPath('M6 0 H34 L40 20 H0 Z', '#ffc928', {
      line: 3.6,
      inside: line('M10 5 h20', '#ffffff', 3.6, 0.8),
    }),
  );
/**
 * The upper bar comes last, so that its outline covers the lower ones. It is centred over them,
 * from 22 to 62.
 */
const goldBars = art(PICTURE_SIZE, PICTURE_SIZE, goldBar(3, 44) + goldBar(41, 44) + goldBar(22, 22));

/** A piece of the mecha. */
const mechaPiece = art(
  PICTURE_SIZE,
  PICTURE_SIZE,
  shadedPath('M14 12 H46 L52 34 L70 44 V72 H34 V54 L14 40 Z', '#8fa5bd', {
    inside: line('M20 18 h22', '#ffffff', 4, 0.8),
  }) +
    disc(44, 46, 13, '#ffb02e', thinOutline) +
    disc(44, 46, 5, '#5c4a3a') +
    line('M20 30 h16 M60 58 v8', OUTLINE, 3.4),
);

/**
 * Icons of the trade goods, in the order of their ids. Null stands for the gold bars, which have their own drawing.
 */
const tradeGoodIcons = [
  'yarn',
  'fish',
  'canned-food',
  'bell',
  'glass-of-milk',
  'compass',
  'world-map',
  'telescope',
  'radio',
  'toolbox',
  'camera',
  'laptop',
  'military-medal',
  'scroll',
  'mantelpiece-clock',
  'amphora',
  'framed-picture',
  null,
  'gem-stone',
  'crown',
];

/** Pictures by their names in the tables: `yp` for drugs, `zd` for bullets, `bm` for trade goods. */
export const itemPictures: Readonly<Record<string, Art>> = {
  'yp-6': icon('noto:adhesive-bandage', PICTURE_SIZE),
  'yp-5': juice,
  'yp-4': medicalKit('#f4f6fa'),
  'yp-3': icon('noto:syringe', PICTURE_SIZE),
  'yp-2': medicalKit(
    '#ffb02e',
    artAt(0, 0, 0, 0, disc(68, 24, 11, '#3fae5a', thinOutline) + line('M62 24 h12 M68 18 v12', '#ffffff', 4))
      .svg,
  ),
  'yp-1': icon('noto:pill', PICTURE_SIZE),
  'zd5.56-1': bullets,
  ...Object.fromEntries(
    tradeGoodIcons.map((name, i) => [`bm-${i + 1}`, name ? icon(`noto:${name}`, PICTURE_SIZE) : goldBars]),
  ),
  piece: mechaPiece,
  coin: pawCoin(48),
};
