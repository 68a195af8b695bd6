import { disc, fineline, line, OUTLINE, outlineStroke, oval, path } from '../art/shapes.ts';

const animalExpressions = ['neutral', 'blink', 'hurt', 'dead'] as const;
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
export function drawAnimalEye(shape: Eye, expression: AnimalExpression, options: EyeOptions = {}): string {
  const closedEye = closedEyePath(shape, expression);
  if (closedEye) return line(closedEye, OUTLINE, Math.max(2.6, shape.r * 0.42));
  const openEye = options.hasWhite ? whiteEye(shape) : darkEye(shape);
  return openEye + (options.angry ? angryBrow(shape) : '');
}

function closedEyePath({ x, y, r }: Eye, expression: AnimalExpression): string | null {
  switch (expression) {
    case 'blink':
      return `M${x - r} ${y} q${r} ${r * 0.8} ${r * 2} 0`;
    // Squeezed together, like the sign ">".
    case 'hurt':
      return `M${x - r} ${y - r * 0.8} l${r * 1.7} ${r * 0.8} l${-r * 1.7} ${r * 0.8}`;
    // A cross.
    case 'dead':
      return `M${x - r * 0.8} ${y - r * 0.8} l${r * 1.6} ${r * 1.6} m0 ${-r * 1.6} l${-r * 1.6} ${r * 1.6}`;
    default:
      return null;
  }
}

function whiteEye({ x, y, r }: Eye): string {
  const eyeball = disc(x, y, r, '#ffffff', fineline);
  const pupil = disc(x + r * 0.25, y, r * 0.55, OUTLINE);
  const gleam = disc(x + r * 0.45, y - r * 0.28, r * 0.2, '#ffffff');
  return eyeball + pupil + gleam;
}

function darkEye({ x, y, r }: Eye): string {
  const eyeball = oval(x, y, r * 0.82, r, OUTLINE);
  const gleam = disc(x + r * 0.28, y - r * 0.4, r * 0.32, '#ffffff');
  return eyeball + gleam;
}

/** A wedge above an eye. It is thick and low on the right, where the animal looks. */
function angryBrow({ x, y, r }: Eye): string {
  const backEnd = `${x - r * 1.5} ${y - r * 1.5}`;
  const frontBottom = `${x + r * 1.4} ${y - r * 0.5}`;
  const frontTop = `${x + r * 1.2} ${y - r * 1.7}`;
  return path(`M${backEnd} L${frontBottom} L${frontTop} Z`, OUTLINE);
}

export const drawAllEyes = (
  eyes: readonly Eye[],
  expression: AnimalExpression,
  options?: EyeOptions,
): string => eyes.map((shape) => drawAnimalEye(shape, expression, options)).join('');

/** Draws the inside of an open mouth. */
export const drawOpenMouth = (d: string, lineWidth = 3): string =>
  path(d, '#8e2f3c', outlineStroke(lineWidth));

/** Draws a face with every expression, as the looks of the slot `face`. The neutral face is its normal look. */
export function faceLooks(draw: (expression: AnimalExpression) => string): Record<string, string> {
  const lookOf = (expression: AnimalExpression) => (expression === 'neutral' ? 'face' : `face/${expression}`);
  return Object.fromEntries(animalExpressions.map((expression) => [lookOf(expression), draw(expression)]));
}
