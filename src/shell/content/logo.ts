import type { Art, Color } from '#kit';
import { artAt, darker, downFrom, lighter, moved, OUTLINE, times } from '#kit';

/** Each letter with its colour, its lift and its turn. */
const letters: readonly (readonly [letter: string, color: Color, lift: number, turn: number])[] = [
  ['游', '#ff5a4d', 0, -7],
  ['戏', '#ffb01f', -12, 4],
  ['乐', '#35b558', -12, -4],
  ['园', '#2f93f0', 0, 7],
];

const SIZE = 150;
const STEP = 152;

/** The name of the whole, as it stands over the gate: around its middle. */
export function logo(): Art {
  const sign = (at: number, more: string) =>
    `<text x="0" y="${SIZE * 0.36}" font-family="Noto Sans SC" font-weight="800" font-size="${SIZE}" text-anchor="middle" stroke-linejoin="round" ${more}>${letters[at]![0]}</text>`;
  const layer = (down: number, look: (color: Color) => string) =>
    times(letters.length, (i) => {
      const [, color, lift, turn] = letters[i]!;
      return moved((i - 1.5) * STEP, lift + down, sign(i, look(color)), turn);
    });
  const edge = (color: Color, width: number) => `fill="${color}" stroke="${color}" stroke-width="${width}"`;
  const svg =
    layer(9, () => edge(OUTLINE, 46)) +
    layer(0, () => edge(OUTLINE, 46)) +
    layer(4, () => edge('#d8e6f4', 32)) +
    layer(0, () => edge('#ffffff', 32)) +
    layer(5, (color) => edge(darker(color, 0.35), 10)) +
    layer(
      0,
      (color) =>
        `fill="${downFrom(-SIZE * 0.5, SIZE * 0.45, lighter(color, 0.35), color)}" stroke="${color}" stroke-width="8" paint-order="stroke"`,
    );
  return artAt(-STEP * 2 - 40, -SIZE / 2 - 40, STEP * 4 + 80, SIZE + 80, svg);
}
