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

/** Each letter with its colour, its lift and its turn. */
const letters: readonly (readonly [letter: string, color: Color, lift: number, turn: number])[] = [
  ['游', '#ff5a4d', 0, -7],
  ['戏', '#ffb01f', -12, 4],
  ['乐', '#35b558', -12, -4],
  ['园', '#2f93f0', 0, 7],
];

const SIZE = 150;
const STEP = 152;

/** All letters, lowered by some pixels, in the colour of their edge if `fill` gives no other. */
const layer = (
  down: number,
  edge: number,
  look: (color: Color) => Color,
  fill: (color: Color) => string = look,
) =>
  times(letters.length, (i) => {
    const [letter, color, lift, turn] = letters[i]!;
    const more = `${stroke(look(color), edge)} paint-order="stroke"`;
    return moved(
      (i - 1.5) * STEP,
      lift + down,
      lettering(0, SIZE * 0.36, SIZE, letter, fill(color), more),
      turn,
    );
  });

/** The name of the whole, as it stands over the gate: around its middle. */
export function logo(): Art {
  const svg =
    layer(9, 46, () => OUTLINE) +
    layer(0, 46, () => OUTLINE) +
    layer(4, 32, () => '#d8e6f4') +
    layer(0, 32, () => '#ffffff') +
    layer(5, 10, (color) => darker(color, 0.35)) +
    layer(
      0,
      8,
      (color) => color,
      (color) => verticalGradientBetween(-SIZE * 0.5, SIZE * 0.45, lighter(color, 0.35), color),
    );
  return artAt(-STEP * 2 - 40, -SIZE / 2 - 40, STEP * 4 + 80, SIZE + 80, svg);
}
