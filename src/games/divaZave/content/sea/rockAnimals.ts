/*
 * Returns SVG text for small rock animals, each drawn round the given point so that a rock form
 * can join the strings into its artwork.
 */
import type { Color } from '#kit';
import { darker, disc, fineline, lighter, line, outlined, outlineStroke, oval, path, starPath } from '#kit';

// Animals that grow on rocks under water.

/** Three tubes that have grown together, open at the top. */
export const sponge = (x: number, y: number, color: Color) => {
  const tube = (dx: number, height: number, r: number) =>
    path(
      `M${x + dx - r * 0.7} ${y + 6} L${x + dx - r} ${y - height} H${x + dx + r} L${x + dx + r * 0.7} ${y + 6}z`,
      color,
      outlined,
    ) + oval(x + dx, y - height, r, 4.5, darker(color, 0.45), fineline);
  // The middle tube is the tallest and comes last, so it is painted over the other two.
  return tube(-15, 30, 9) + tube(15, 38, 9) + tube(0, 54, 11);
};

export const anemone = (x: number, y: number, color: Color) => {
  const arms = `M${x - 14} ${y - 14} Q${x - 12} ${y} ${x} ${y} T${x + 14} ${y - 14} M${x - 5} ${y - 20} L${x} ${y} L${x + 6} ${y - 20}`;
  // The same arms are stroked twice: the dark 12 px stroke shows about 3 px on either side of the
  // 5.5 px one, as an outline.
  return line(arms, darker(color, 0.62), 12) + line(arms, color, 5.5);
};

export const starfish = (x: number, y: number, color: Color) =>
  path(starPath(x, y, 17, 0.46), color, fineline) + disc(x, y, 3, lighter(color, 0.5));

export const barnacles = (x: number, y: number) => {
  const barnacle = (dx: number, dy: number, r: number) =>
    disc(x + dx, y + dy, r, '#eef0ea', outlineStroke(2.5)) + disc(x + dx, y + dy, r * 0.35, '#5c6478');
  return barnacle(0, 0, 8) + barnacle(14, 5, 6) + barnacle(3, 13, 5);
};
