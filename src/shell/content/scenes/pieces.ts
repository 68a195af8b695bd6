import type { Art, Color, IconName } from '#kit';
import {
  artAt,
  at,
  box,
  disc,
  faded,
  icon,
  lettering,
  line,
  moved,
  outlined,
  path,
  radialGradient,
  stroke,
  turned,
  verticalGradient,
} from '#kit';
import { SCENE_WIDTH } from './Scene.ts';

/** An icon with its centre at (`x`, `y`). */
export const iconAt = (name: IconName, x: number, y: number, size: number, angle = 0): Art =>
  turned(angle, at(x - size / 2, y - size / 2, icon(name, size)));

/** An icon with its centre at the origin, for actors. */
export const centeredIcon = (name: IconName, size: number): Art => at(-size / 2, -size / 2, icon(name, size));

/** The flash of a hit or an explosion. It has no outline, because it is light. */
export const flash = (x: number, y: number, size: number): Art =>
  at(x - size / 2, y - size / 2, icon('noto:collision', size, { outline: false }));

/** Turns SVG markup into a picture with the coordinates of the scene. */
export const sceneDrawing = (svg: string): Art => artAt(0, -400, SCENE_WIDTH, 460, svg);

/** A shining star with four points around (`x`, `y`). */
export function sparkle(x: number, y: number, r: number, color: Color = '#ffffff'): string {
  // From the upper point to the right one. The curve bends inwards and almost touches the centre.
  const toRight: Curve = { bendX: r * 0.12, bendY: r * 0.88, endX: r, endY: r };
  const toBottom = quarterTurn(toRight);
  const toLeft = quarterTurn(toBottom);
  const toTop = quarterTurn(toLeft);
  const curves = [toRight, toBottom, toLeft, toTop].map(curveCommand).join(' ');
  return path(`M${x} ${y - r} ${curves}z`, color);
}

/** A curve of an SVG path, relative to its start. */
interface Curve {
  readonly bendX: number;
  readonly bendY: number;
  readonly endX: number;
  readonly endY: number;
}

/** Turns a curve clockwise by 90 degrees. */
function quarterTurn({ bendX, bendY, endX, endY }: Curve): Curve {
  return { bendX: -bendY, bendY: bendX, endX: -endY, endY: endX };
}

function curveCommand({ bendX, bendY, endX, endY }: Curve): string {
  return `q${bendX} ${bendY} ${endX} ${endY}`;
}

/** A light that fades out around a point. */
export const glowAt = (x: number, y: number, r: number, color: Color): string =>
  disc(x, y, r, radialGradient(faded(color, 0.85), faded(color, 0.35), faded(color, 0)));

/** A glowing background without a landscape. */
export const glowingBackdrop = (top: Color, bottom: Color, light: Color): Art =>
  sceneDrawing(
    box(-100, -560, SCENE_WIDTH + 200, 660, 0, verticalGradient(top, bottom)) + glowAt(230, -110, 210, light),
  );

/** A glowing ball. */
export function orb(x: number, y: number, r: number, color: Color): string {
  const glow = disc(x, y, r * 1.6, color, ' opacity=".3"');
  const ball = disc(x, y, r, verticalGradient('#ffffff', color), outlined);
  const gloss = disc(x - r * 0.3, y - r * 0.35, r * 0.24, '#ffffff');
  return glow + ball + gloss;
}

/** Text with an outline. */
export const letters = (
  x: number,
  y: number,
  size: number,
  text: string,
  color: Color,
  outlineColor: Color,
): string => lettering(x, y, size, text, color, `${stroke(outlineColor, size / 5)} paint-order="stroke"`);

/** Two gold bars side by side, and one on top of them. */
export function goldBars(x: number, y: number): string {
  const front = path('M-27 0 L-20 -22 H20 L27 0z', verticalGradient('#fff08a', '#ffb01f'), outlined);
  const bar = front + line('M-12 -15 H10', '#ffffff', 4, 0.8);
  return moved(x, y, moved(-29, 0, bar) + moved(29, 0, bar) + moved(0, -22, bar));
}
