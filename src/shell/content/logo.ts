import type { Art, Color } from '#kit';
import { artAt, darker, lettering, lighter, moved, OUTLINE, stroke, verticalGradientBetween } from '#kit';

/** The letters from left to right. `angle` is in degrees. */
const letters: readonly { character: string; color: Color; y: number; angle: number }[] = [
  { character: '游', color: '#ff5a4d', y: 0, angle: -7 },
  { character: '戏', color: '#ffb01f', y: -12, angle: 4 },
  { character: '乐', color: '#35b558', y: -12, angle: -4 },
  { character: '园', color: '#2f93f0', y: 0, angle: 7 },
];

const LETTER_SIZE_PX = 150;
const LETTER_SPACING_PX = 152;

/** How one layer draws the letters. The functions get the colour of a letter. */
interface LayerStyle {
  /** How far the layer is below the letters. */
  readonly offsetY?: number;
  readonly outlineWidth: number;
  readonly outlineColor: (letterColor: Color) => Color;
  /** Default: the colour of the outline. */
  readonly fill?: (letterColor: Color) => string;
}

/** The name of the package, with its origin in the centre. Its layers are listed from back to front. */
export function logo(): Art {
  const darkShadow = drawLetters({ offsetY: 9, outlineWidth: 46, outlineColor: () => OUTLINE });
  const darkRim = drawLetters({ outlineWidth: 46, outlineColor: () => OUTLINE });
  const whiteRimShadow = drawLetters({ offsetY: 4, outlineWidth: 32, outlineColor: () => '#d8e6f4' });
  const whiteRim = drawLetters({ outlineWidth: 32, outlineColor: () => '#ffffff' });
  const letterShadows = drawLetters({
    offsetY: 5,
    outlineWidth: 10,
    outlineColor: (color) => darker(color, 0.35),
  });
  const colorfulLetters = drawLetters({
    outlineWidth: 8,
    outlineColor: (color) => color,
    fill: (color) =>
      verticalGradientBetween(-LETTER_SIZE_PX * 0.5, LETTER_SIZE_PX * 0.45, lighter(color, 0.35), color),
  });
  return artAt(
    -LETTER_SPACING_PX * 2 - 40,
    -LETTER_SIZE_PX / 2 - 40,
    LETTER_SPACING_PX * 4 + 80,
    LETTER_SIZE_PX + 80,
    darkShadow + darkRim + whiteRimShadow + whiteRim + letterShadows + colorfulLetters,
  );
}

/** Draws one layer of the logo: all letters side by side, with the origin in the middle. */
function drawLetters({ offsetY = 0, outlineWidth, outlineColor, fill }: LayerStyle): string {
  const middleIndex = (letters.length - 1) / 2;
  const baselineY = LETTER_SIZE_PX * 0.36;
  const drawnLetters = letters.map(({ character, color, y, angle }, i) => {
    const x = (i - middleIndex) * LETTER_SPACING_PX;
    const strokeColor = outlineColor(color);
    const letterFill = fill ? fill(color) : strokeColor;
    const outline = `${stroke(strokeColor, outlineWidth)} paint-order="stroke"`;
    const letter = lettering(0, baselineY, LETTER_SIZE_PX, character, letterFill, outline);
    return moved(x, y + offsetY, letter, angle);
  });
  return drawnLetters.join('');
}
