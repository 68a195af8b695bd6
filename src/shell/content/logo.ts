import type { Art, Color } from '#kit';
import {
  artAt,
  darker,
  lettering,
  lighter,
  moved,
  OUTLINE,
  stroke,
  times,
  verticalGradientBetween,
} from '#kit';

const letters: readonly (readonly [letter: string, color: Color, lift: number, turn: number])[] = [
  ['游', '#ff5a4d', 0, -7],
  ['戏', '#ffb01f', -12, 4],
  ['乐', '#35b558', -12, -4],
  ['园', '#2f93f0', 0, 7],
];

const LETTER_SIZE_PX = 150;
const LETTER_SPACING_PX = 152;

/** Draws all letters once, moved down by `offsetY`. By default, they are filled with the outline colour. */
const letterLayer = (
  offsetY: number,
  outlineWidth: number,
  outlineColor: (color: Color) => Color,
  fillColor: (color: Color) => string = outlineColor,
) =>
  times(letters.length, (i) => {
    const [letter, color, lift, angle] = letters[i]!;
    const attributes = `${stroke(outlineColor(color), outlineWidth)} paint-order="stroke"`;
    return moved(
      (i - 1.5) * LETTER_SPACING_PX,
      lift + offsetY,
      lettering(0, LETTER_SIZE_PX * 0.36, LETTER_SIZE_PX, letter, fillColor(color), attributes),
      angle,
    );
  });

/** The name of the package, with its origin in the centre. */
export function logo(): Art {
  const svg =
    letterLayer(9, 46, () => OUTLINE) +
    letterLayer(0, 46, () => OUTLINE) +
    letterLayer(4, 32, () => '#d8e6f4') +
    letterLayer(0, 32, () => '#ffffff') +
    letterLayer(5, 10, (color) => darker(color, 0.35)) +
    letterLayer(
      0,
      8,
      (color) => color,
      (color) =>
        verticalGradientBetween(-LETTER_SIZE_PX * 0.5, LETTER_SIZE_PX * 0.45, lighter(color, 0.35), color),
    );
  return artAt(
    -LETTER_SPACING_PX * 2 - 40,
    -LETTER_SIZE_PX / 2 - 40,
    LETTER_SPACING_PX * 4 + 80,
    LETTER_SIZE_PX + 80,
    svg,
  );
}
