/**
 * How wide the letters of the game's font are, in thousandths of its size. With them a text is laid out alike
 * on every device, and also where nothing is drawn.
 */
const FIRST_LETTER = 32;
const WIDTHS = [
  228, 384, 603, 599, 599, 974, 756, 338, 389, 389, 518, 599, 338, 377, 338, 386, 599, 599, 599, 599, 599,
  599, 599, 599, 599, 599, 338, 338, 599, 599, 599, 525, 1024, 651, 688, 662, 722, 623, 595, 725, 766, 340,
  577, 697, 588, 865, 757, 778, 677, 778, 695, 631, 633, 755, 631, 925, 642, 594, 616, 389, 386, 389, 599,
  570, 631, 598, 651, 532, 651, 588, 385, 607, 649, 313, 314, 619, 323, 974, 649, 631, 651, 651, 450, 502,
  433, 646, 591, 880, 580, 589, 522, 389, 304, 389, 599,
];
/** The small digits of formulas, as in H₂O. */
const [FIRST_LOW_DIGIT, LAST_LOW_DIGIT, LOW_DIGIT] = ['₀', '₉', 438] as const;
/** Chinese signs and their punctuation stand in squares. */
const SQUARE = 1000;

/** The part of the font's size above the line on which the letters stand. */
export const ASCENT = 0.88;
/** The distance of two lines, in parts of the font's size. */
export const LINE_HEIGHT = 1.2;

export function letterWidth(letter: string, size: number): number {
  const isLowDigit = letter >= FIRST_LOW_DIGIT && letter <= LAST_LOW_DIGIT;
  const other = isLowDigit ? LOW_DIGIT : SQUARE;
  return ((WIDTHS[letter.charCodeAt(0) - FIRST_LETTER] ?? other) * size) / 1000;
}
