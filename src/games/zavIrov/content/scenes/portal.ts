/*
 * Stacks ovals from the largest to the smallest and lays eight runes on top. The lowest oval, 6 px
 * further down, gives the stone its thickness.
 */
import type { Art, Color } from '#kit';
import { artAt, faded, line, outlined, oval, stroke, times } from '#kit';

/** A ring of runes on the ground that marks a door to another map. */
export function portal(color: Color, stone: Color = '#c4d0cb'): Art {
  const rune = (i: number) => {
    // An eighth of a full turn for each rune. Rune 2 lands at (0, 42), between the inner oval and
    // the rim of the coloured one.
    const turn = (i * Math.PI) / 4;
    const [x, y] = [Math.cos(turn) * 78, Math.sin(turn) * 42];
    return line(`M${(x - 5).toFixed(1)} ${(y - 5).toFixed(1)} l10 0 l-5 10z`, '#ffffff', 3.5);
  };
  return artAt(
    -120,
    -76,
    240,
    152,
    oval(0, 6, 108, 62, stone, outlined) +
      oval(0, 0, 108, 62, stone, outlined) +
      oval(0, 0, 96, 54, faded(color, 0.75), stroke('#ffffff', 4, 0.8)) +
      oval(0, 0, 60, 32, faded('#ffffff', 0.35), stroke('#ffffff', 4, 0.9)) +
      times(8, rune),
  );
}
