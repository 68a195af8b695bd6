import { disc, fineline, line, OUTLINE, outlineStroke, oval, path } from '../art/shapes.ts';

/** How an animal's eyes look; the first is the usual one. */
const looks = ['', 'blink', 'hurt', 'dead'] as const;
export type Look = (typeof looks)[number];

export interface Eye {
  readonly x: number;
  readonly y: number;
  readonly r: number;
}

interface EyeOptions {
  /** White around the pupil, as fish and monsters have it; otherwise all of the eye is dark. */
  readonly white?: boolean;
  /** A brow that says: keep away. */
  readonly angry?: boolean;
}

/** An eye that looks to the right. */
export function eye({ x, y, r }: Eye, look: Look, { white, angry }: EyeOptions = {}): string {
  const width = Math.max(2.6, r * 0.42);
  if (look === 'blink') return line(`M${x - r} ${y} q${r} ${r * 0.8} ${r * 2} 0`, OUTLINE, width);
  if (look === 'hurt')
    return line(`M${x - r} ${y - r * 0.8} l${r * 1.7} ${r * 0.8} l${-r * 1.7} ${r * 0.8}`, OUTLINE, width);
  if (look === 'dead')
    return line(
      `M${x - r * 0.8} ${y - r * 0.8} l${r * 1.6} ${r * 1.6} m0 ${-r * 1.6} l${-r * 1.6} ${r * 1.6}`,
      OUTLINE,
      width,
    );
  const ball = white
    ? disc(x, y, r, '#ffffff', fineline) +
      disc(x + r * 0.25, y, r * 0.55, OUTLINE) +
      disc(x + r * 0.45, y - r * 0.28, r * 0.2, '#ffffff')
    : oval(x, y, r * 0.82, r, OUTLINE) + disc(x + r * 0.28, y - r * 0.4, r * 0.32, '#ffffff');
  const lid = angry
    ? path(
        `M${x - r * 1.5} ${y - r * 1.5} L${x + r * 1.4} ${y - r * 0.5} L${x + r * 1.2} ${y - r * 1.7} Z`,
        OUTLINE,
      )
    : '';
  return ball + lid;
}

export const allEyes = (eyes: readonly Eye[], look: Look, options?: EyeOptions): string =>
  eyes.map((each) => eye(each, look, options)).join('');

/** A mouth that bites. */
export const openMouth = (d: string, line = 3): string => path(d, '#8e2f3c', outlineStroke(line));

/** The looks of a slot named "face", from one function. */
export function faceLooks(draw: (look: Look) => string): Record<string, string> {
  return Object.fromEntries(looks.map((look) => [look ? `face/${look}` : 'face', draw(look)]));
}
