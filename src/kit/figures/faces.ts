import { disc, fineline, line, OUTLINE, outlineStroke, oval, path } from '../art/shapes.ts';

/** The empty name stands for the normal face. */
const animalExpressions = ['', 'blink', 'hurt', 'dead'] as const;
export type AnimalExpression = (typeof animalExpressions)[number];

export interface Eye {
  readonly x: number;
  readonly y: number;
  readonly r: number;
}

interface EyeOptions {
  /** Draws white around the pupil, as in fish and monsters. By default the whole eye is dark. */
  readonly hasWhite?: boolean;
  /** Adds an angry brow. */
  readonly angry?: boolean;
}

/** Draws an eye that looks to the right. */
export function eye(
  { x, y, r }: Eye,
  expression: AnimalExpression,
  { hasWhite, angry }: EyeOptions = {},
): string {
  const lineWidth = Math.max(2.6, r * 0.42);
  if (expression === 'blink') return line(`M${x - r} ${y} q${r} ${r * 0.8} ${r * 2} 0`, OUTLINE, lineWidth);
  if (expression === 'hurt')
    return line(
      `M${x - r} ${y - r * 0.8} l${r * 1.7} ${r * 0.8} l${-r * 1.7} ${r * 0.8}`,
      OUTLINE,
      lineWidth,
    );
  if (expression === 'dead')
    return line(
      `M${x - r * 0.8} ${y - r * 0.8} l${r * 1.6} ${r * 1.6} m0 ${-r * 1.6} l${-r * 1.6} ${r * 1.6}`,
      OUTLINE,
      lineWidth,
    );
  const eyeball = hasWhite
    ? disc(x, y, r, '#ffffff', fineline) +
      disc(x + r * 0.25, y, r * 0.55, OUTLINE) +
      disc(x + r * 0.45, y - r * 0.28, r * 0.2, '#ffffff')
    : oval(x, y, r * 0.82, r, OUTLINE) + disc(x + r * 0.28, y - r * 0.4, r * 0.32, '#ffffff');
  const brow = angry
    ? path(
        `M${x - r * 1.5} ${y - r * 1.5} L${x + r * 1.4} ${y - r * 0.5} L${x + r * 1.2} ${y - r * 1.7} Z`,
        OUTLINE,
      )
    : '';
  return eyeball + brow;
}

export const allEyes = (eyes: readonly Eye[], expression: AnimalExpression, options?: EyeOptions): string =>
  eyes.map((position) => eye(position, expression, options)).join('');

export const openMouth = (d: string, lineWidth = 3): string => path(d, '#8e2f3c', outlineStroke(lineWidth));

/** Draws a face with every expression, as the looks of the slot `face`. */
export function faceLooks(draw: (expression: AnimalExpression) => string): Record<string, string> {
  return Object.fromEntries(
    animalExpressions.map((expression) => [expression ? `face/${expression}` : 'face', draw(expression)]),
  );
}
