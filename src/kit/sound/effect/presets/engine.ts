import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, row, tone } from '../layers.ts';

const ENGINES = {
  /** Strokes a second, their height in hertz, and how dull they are. */
  car: { strokes: 28, pitch: 112, below: 1500 },
  truck: { strokes: 16, pitch: 80, below: 1100 },
  boat: { strokes: 10, pitch: 100, below: 1000 },
  motorbike: { strokes: 36, pitch: 144, below: 2600 },
  helicopter: { strokes: 12, pitch: 70, below: 900 },
};

/** A motor that runs, without end. */
export function engine(options: Variation & { readonly of?: keyof typeof ENGINES } = {}): EffectSource {
  const { strokes, pitch, below } = ENGINES[options.of ?? 'car'];
  const run = row(1 / strokes, Array.from({ length: strokes }), (_, index) => [
    tone(1.6 / strokes, [pitch * 1.5, pitch], {
      wave: 'saw',
      below,
      drive: 5,
      fall: 1.5,
      volume: index % 4 === 0 ? 1 : 0.8,
    }),
    noise(0.8 / strokes, { below: below * 2, volume: 0.35 }),
  ]);
  return effect([run], { gain: -8, ...options, round: 1 });
}
