import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, row, tone } from '../layers.ts';

/** Strokes a second, and their height in hertz. */
const [STROKES, PITCH] = [28, 112];
/** Nothing higher is heard of them, hertz. */
const DULL = 1500;

/** A motor that runs, without end. */
export function engine(options: Variation = {}): EffectSource {
  const run = row(1 / STROKES, Array.from({ length: STROKES }), (_, index) => [
    tone(1.6 / STROKES, [PITCH * 1.5, PITCH], {
      wave: 'saw',
      below: DULL,
      drive: 5,
      fall: 1.5,
      volume: index % 4 === 0 ? 1 : 0.8,
    }),
    noise(0.8 / STROKES, { below: DULL * 2, volume: 0.35 }),
  ]);
  return effect([run], { gain: -8, ...options, round: 1 });
}
