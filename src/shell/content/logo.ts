import type { Art, Color } from '#kit';
import { artAt, darker, lettering, lighter, moved, OUTLINE, stroke, verticalGradientBetween } from '#kit';

interface Letter {
  readonly character: string;
  readonly color: Color;
  readonly y: number;
  /** Degrees. */
  readonly angle: number;
}

/** From left to right. */
const letters: readonly Letter[] = [
  { character: '游', color: '#ff5a4d', y: 0, angle: -7 },
  { character: '戏', color: '#ffb01f', y: -12, angle: 4 },
  { character: '乐', color: '#35b558', y: -12, angle: -4 },
  { character: '园', color: '#2f93f0', y: 0, angle: 7 },
];

const LETTER_SIZE_PX = 150;
const LETTER_SPACING_PX = 152;
const DARK_RIM_PX = 46;
const WHITE_RIM_PX = 32;

/** The name of the package, in letters with a white and a dark rim. The origin is in the centre. */
export function logo(): Art {
  // Behind each layer is a copy that is a little lower, which makes the layer look thick.
  const darkRim = drawRim(DARK_RIM_PX, OUTLINE, { lowerBy: 9 }) + drawRim(DARK_RIM_PX, OUTLINE);
  const whiteRim = drawRim(WHITE_RIM_PX, '#d8e6f4', { lowerBy: 4 }) + drawRim(WHITE_RIM_PX, '#ffffff');
  const coloredLetters = placeLetters(drawEdge, { lowerBy: 5 }) + placeLetters(drawFront);
  return artAt(-344, -115, 688, 230, darkRim + whiteRim + coloredLetters);
}

/** Draws all letters so thick that they form the rim of the letters in front of them. */
const drawRim = (width: number, color: Color, offset?: Offset): string =>
  placeLetters(({ character }) => outlinedLetter(character, width, color), offset);

function drawEdge({ character, color }: Letter): string {
  return outlinedLetter(character, 10, darker(color, 0.35));
}

function drawFront({ character, color }: Letter): string {
  const gradient = verticalGradientBetween(-75, 67.5, lighter(color, 0.35), color);
  return outlinedLetter(character, 8, color, gradient);
}

/** Draws a letter and its outline. By default, both have the same colour. */
function outlinedLetter(character: string, outlineWidth: number, color: Color, fill: string = color): string {
  const outline = `${stroke(color, outlineWidth)} paint-order="stroke"`;
  return lettering(0, 54, LETTER_SIZE_PX, character, fill, outline);
}

interface Offset {
  readonly lowerBy?: number;
}

/** Draws all letters side by side, with the origin in the middle. */
function placeLetters(draw: (letter: Letter) => string, { lowerBy = 0 }: Offset = {}): string {
  const firstX = -1.5 * LETTER_SPACING_PX;
  const placedLetters = letters.map((letter, i) =>
    moved(firstX + i * LETTER_SPACING_PX, letter.y + lowerBy, draw(letter), letter.angle),
  );
  return placedLetters.join('');
}
