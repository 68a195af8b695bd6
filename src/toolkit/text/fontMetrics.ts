/** Character code of the first entry in `LATIN_LETTER_WIDTHS`: a space. */
const FIRST_LATIN_CHAR_CODE = 32;
/**
 * Widths of the characters in the game's font, in thousandths of the font size. With fixed widths, the layout of a text
 * is the same on every device, and also in tests that draw nothing.
 */
const LATIN_LETTER_WIDTHS = [
  228, 384, 603, 599, 599, 974, 756, 338, 389, 389, 518, 599, 338, 377, 338, 386, 599, 599, 599, 599, 599,
  599, 599, 599, 599, 599, 338, 338, 599, 599, 599, 525, 1024, 651, 688, 662, 722, 623, 595, 725, 766, 340,
  577, 697, 588, 865, 757, 778, 677, 778, 695, 631, 633, 755, 631, 925, 642, 594, 616, 389, 386, 389, 599,
  570, 631, 598, 651, 532, 651, 588, 385, 607, 649, 313, 314, 619, 323, 974, 649, 631, 651, 651, 450, 502,
  433, 646, 591, 880, 580, 589, 522, 389, 304, 389, 599,
];
/** Subscript digits of formulas such as H₂O. */
const [FIRST_SUBSCRIPT, LAST_SUBSCRIPT, SUBSCRIPT_WIDTH] = ['₀', '₉', 438] as const;
/** Chinese characters and their punctuation are as wide as high. */
const CHINESE_LETTER_WIDTH = 1000;

/** Height above the baseline, as a fraction of the font size. */
export const FONT_ASCENT_SHARE = 0.88;
/** Distance between two baselines, as a fraction of the font size. */
export const LINE_HEIGHT_SHARE = 1.2;

export function letterWidth(letter: string, size: number): number {
  const isSubscript = letter >= FIRST_SUBSCRIPT && letter <= LAST_SUBSCRIPT;
  const defaultWidth = isSubscript ? SUBSCRIPT_WIDTH : CHINESE_LETTER_WIDTH;
  return ((LATIN_LETTER_WIDTHS[letter.charCodeAt(0) - FIRST_LATIN_CHAR_CODE] ?? defaultWidth) * size) / 1000;
}
