/*
 * Builds the icons of all items and collects them in one record. The drawing functions return SVG
 * text for a shape in a given colour or in fixed colours, and `itemIcon` turns that text into art
 * of the common size. Swords, gems, the energy ball and the `noto:` icons arrive as finished art
 * and skip that step. Within a drawing, text that comes later is painted over text that comes
 * earlier, so the order of the joined pieces matters.
 */
import type { Art, Color } from '#kit';
import {
  art,
  disc,
  energyBall,
  fittedIntoSquare,
  gemStone,
  heldSvg,
  icon,
  lettering,
  lighter,
  line,
  moved,
  OUTLINE,
  oval,
  path,
  shadedPath,
} from '#kit';
import { swordIcons } from './swords.ts';

/**
 * The shapes below are written in coordinates for a 96 by 96 square and don't read this constant.
 * Changing it alone would alter the canvas but not the paths.
 */
const ICON_SIZE_PX = 96;
const itemIcon = (svg: string): Art => art(ICON_SIZE_PX, ICON_SIZE_PX, svg);

// Equipment of the same kind has the same shape. The items differ in colour.

const scarf = (color: Color): string =>
  shadedPath('M18 56 Q18 20 48 20 Q78 20 78 56 Q48 42 18 56 Z', color, {
    inside: line('M28 42 Q32 28 46 26', lighter(color, 0.5), 5),
  }) +
  shadedPath('M78 50 L92 40 L90 56 L94 70 L78 62 Z', lighter(color, 0.2)) +
  shadedPath('M14 56 Q48 38 82 56 L80 72 Q48 54 16 72 Z', lighter(color, 0.25));

/** A crown for masters, with a pin to hold it in the hair. */
const crown = (color: Color): string =>
  line('M8 62 H88', OUTLINE, 11) +
  line('M8 62 H88', '#f2c14a', 5) +
  shadedPath('M22 78 L28 36 Q36 44 40 30 L48 12 L56 30 Q60 44 68 36 L74 78 Q48 88 22 78 Z', color, {
    inside: path('M18 68 H78 V76 H18 Z', lighter(color, 0.5)),
  }) +
  disc(48, 52, 8, '#ff6a5a', ` stroke="${OUTLINE}" stroke-width="4"`);

/**
 * The three lines start together below the tip at (48, 22) and spread to the brim, which makes the
 * flat shape look like a cone.
 */
const strawHat = (color: Color): string =>
  shadedPath('M48 20 L90 66 Q48 84 6 66 Z', color, {
    inside: line('M48 22 L30 72 M48 22 L48 76 M48 22 L66 72', OUTLINE, 2.5, 0.4),
  });

/**
 * The belt comes last inside the robe, so it covers the seam that runs down from the collar at y
 * 40 to y 88.
 */
const robe = (color: Color): string =>
  shadedPath('M34 12 L62 12 L90 34 L80 54 L70 48 L76 88 L20 88 L26 48 L16 54 L6 34 Z', color, {
    inside:
      path('M34 8 L48 40 L62 8 Z', '#fffdf0') +
      line('M48 40 L40 88', lighter(color, 0.45), 5) +
      path('M18 54 H78 V64 H18 Z', lighter(color, 0.5)),
  });

/**
 * Draws one shoe and places it twice. The shoe covers about x 6 to 62 and y 14 to 60, so the
 * copies reach x 90 and y 86 at most and stay on the canvas.
 */
const shoes = (color: Color): string => {
  // The sole and the upper band are wider than the shoe (x 0 to 70), so they cross it from edge to
  // edge.
  const shoe = shadedPath('M8 14 L34 14 L36 42 Q60 44 62 60 L6 60 Z', color, {
    inside: path('M0 52 H70 V64 H0 Z', '#fff7e0') + path('M0 10 H40 V20 H0 Z', lighter(color, 0.4)),
  });
  // The front shoe has to come second, because it overlaps the one behind it.
  return moved(28, 8, shoe) + moved(6, 26, shoe);
};

/**
 * The stone is a circle of radius 20 around (48, 64), where the pale disc also sits. Its arc ends
 * at x 47.9 instead of 48, because SVG draws nothing for an arc that ends exactly where it starts.
 * The ring, the pill and the coin use the same trick.
 */
const pendant = (color: Color): string =>
  line('M20 8 Q26 44 48 50 Q70 44 76 8', OUTLINE, 9) +
  line('M20 8 Q26 44 48 50 Q70 44 76 8', '#f0d9a8', 4) +
  shadedPath('M48 44 A20 20 0 1 1 47.9 44 Z', color, { inside: oval(41, 56, 6, 4, lighter(color, 0.7)) }) +
  disc(48, 64, 6, '#fffdf0', ` stroke="${OUTLINE}" stroke-width="3.5"`);

/**
 * The gold line is 9 wide on a dark line of 18, which leaves an outline of 4.5 on each side. The
 * stone is drawn last and hides the tiny gap at the top of the band.
 */
const ring = (color: Color): string =>
  line('M48 36 A24 24 0 1 1 47.9 36', OUTLINE, 18) +
  line('M48 36 A24 24 0 1 1 47.9 36', '#f2b632', 9) +
  shadedPath('M34 22 L42 10 L54 10 L62 22 L48 42 Z', color, { inside: line('M42 16 h9', '#ffffff', 4, 0.8) });

/**
 * The character is centred at x 52, the middle of the white label from 34 to 70. With the colour,
 * it is what tells the books apart.
 */
const book = (color: Color, character: string): string =>
  shadedPath('M18 10 L76 10 L76 86 L18 86 Z', color, {
    inside: path('M18 6 H28 V90 H18 Z', lighter(color, 0.35)),
  }) +
  path('M34 18 H70 V62 H34 Z', '#fffdf0', ` stroke="${OUTLINE}" stroke-width="3"`) +
  lettering(52, 50, 26, character, OUTLINE);

const pill = (color: Color): string =>
  shadedPath('M48 20 A30 30 0 1 1 47.9 20 Z', color, {
    inside:
      oval(38, 36, 9, 6, '#ffffff', ' opacity=".8"') + line('M30 64 Q48 74 66 62', lighter(color, 0.4), 4),
  });

/**
 * The ribbon is drawn after the body and runs from x 34 to 63, slightly beyond the waist (x 38 to
 * 60 at y 42), so that it looks tied around it.
 */
const gourd = (color: Color): string =>
  shadedPath(
    'M44 8 L54 8 L54 20 Q68 28 60 42 Q82 54 74 76 Q66 90 48 90 Q30 90 22 76 Q14 54 38 42 Q30 28 44 20 Z',
    color,
    {
      inside: oval(38, 60, 7, 11, '#ffffff', ' opacity=".6"'),
    },
  ) + line('M34 43 Q48 50 63 43', '#f04a3a', 7);

/**
 * The square hole is a dark shape painted on the middle of the coin at (48, 48), not an opening,
 * so the background doesn't show through it.
 */
const coin = (): string =>
  shadedPath('M48 12 A36 36 0 1 1 47.9 12 Z', '#d9a441', {
    inside: disc(48, 48, 28, 'none', ' stroke="#a87426" stroke-width="4"'),
  }) + path('M38 38 H58 V58 H38 Z', '#6b4a1c', ` stroke="${OUTLINE}" stroke-width="4"`);

const fang = (): string =>
  shadedPath('M26 14 Q48 4 70 14 Q74 54 40 90 Q46 56 26 14 Z', '#fff8e6', {
    inside: line('M38 18 Q50 40 48 60', '#e0cfa8', 5),
  });

const sceptre = (): string =>
  shadedPath(
    'M14 30 Q10 12 28 12 Q36 4 44 14 Q58 18 50 32 Q70 46 84 74 L74 86 Q56 54 36 46 Q18 48 14 30 Z',
    '#7fd6b0',
    {
      inside: line('M24 24 Q32 18 40 24', '#ffffff', 4, 0.8),
    },
  );

/**
 * Draws the same shape once for each entry and keeps the entry's name as the key: `g6_1:
 * '#5fd68a'` becomes a green ring under `g6_1`. The names are plain strings to the compiler, so a
 * misspelt one isn't reported. Since the results are spread into `itemIcons`, a repeated name
 * would replace the earlier icon.
 */
const iconsInColors = (drawItem: (color: Color) => string, colorsByName: Readonly<Record<string, Color>>) =>
  Object.fromEntries(Object.entries(colorsByName).map(([name, color]) => [name, itemIcon(drawItem(color))]));

/**
 * The keys are the picture names in the table. `g2` to `g6` are kinds of equipment, and the first digit after `_` is the
 * quality. `drug` is a potion. `sale` is a treasure that can only be sold.
 */
export const itemIcons: Readonly<Record<string, Art>> = {
  ...swordIcons(ICON_SIZE_PX),
  g2_0: itemIcon(scarf('#a9917a')),
  g2_02: itemIcon(scarf('#7a8fb0')),
  ...iconsInColors(crown, {
    g2_1: '#b07a48',
    g2_11: '#cfdce8',
    g2_2: '#9a6af0',
    g2_3: '#f08ab8',
    g2_4: '#ffd84a',
  }),
  g2_01: itemIcon(strawHat('#e8c878')),
  ...iconsInColors(robe, {
    g3_0: '#c9b08a',
    g3_01: '#5f9fd0',
    g3_02: '#d8906a',
    g3_1: '#8f98a6',
    g3_11: '#5cc4b0',
    g3_2: '#e8b23c',
    g3_3: '#f08ab8',
    g3_4: '#b98cff',
  }),
  ...iconsInColors(shoes, {
    g4_0: '#dcb968',
    g4_01: '#6f83a0',
    g4_02: '#b8a888',
    g4_1: '#9a6238',
    g4_11: '#8fc8f0',
    g4_2: '#a77bf0',
    g4_3: '#f08ab8',
    g4_4: '#ffd84a',
  }),
  ...iconsInColors(pendant, {
    g5_0: '#a8693c',
    g5_01: '#6fcf9a',
    g5_02: '#e8dcc0',
    g5_1: '#4fc0d8',
    g5_11: '#f4eef8',
    g5_2: '#f0a030',
    g5_3: '#8fb4ff',
    g5_4: '#ff5a4a',
  }),
  ...iconsInColors(ring, { g6_0: '#9fb4c4', g6_1: '#5fd68a', g6_2: '#a77bf0', g6_4: '#ff5a4a' }),
  book1: itemIcon(book('#3f7fd0', '御')),
  book2: itemIcon(book('#e0553a', '飞')),
  book3: itemIcon(book('#8a5ad0', '万')),
  drug00: icon('noto:herb', ICON_SIZE_PX),
  drug01: itemIcon(pill('#f0564a')),
  drug02: icon('noto:lotus', ICON_SIZE_PX),
  drug03: itemIcon(pill('#4a9df0')),
  drug10: itemIcon(gourd('#f0804a')),
  drug11: itemIcon(gourd('#5fa8f0')),
  drug20: itemIcon(gourd('#ffd24a')),
  sale00: gemStone('#8fe0e8', ICON_SIZE_PX),
  sale01: itemIcon(fang()),
  sale02: icon('noto:bone', ICON_SIZE_PX),
  sale03: itemIcon(coin()),
  sale04: energyBall(ICON_SIZE_PX, '#b06af0'),
  sale05: icon('noto:feather', ICON_SIZE_PX),
  sale06: gemStone('#f0a030', ICON_SIZE_PX),
  sale07: icon('noto:spiral-shell', ICON_SIZE_PX),
  sale08: icon('noto:mushroom', ICON_SIZE_PX),
  sale09: icon('noto:chestnut', ICON_SIZE_PX),
  sale10: gemStone('#5fe08a', ICON_SIZE_PX),
  sale11: itemIcon(sceptre()),
};

/** Used for skills when the player has no weapon. */
export const defaultSword: Art = fittedIntoSquare(heldSvg('sword', '#dff6ff'), ICON_SIZE_PX);
