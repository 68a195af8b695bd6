import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, repeated, tone } from '../layers.ts';

const [STROKES_PER_SECOND, STROKE_PITCH_HZ] = [28, 112];
/** Makes the engine sound muffled. */
const LOW_PASS_HZ = 1500;

/** A running engine. Loops. */
export function engine(options: Variation = {}): EffectSource {
  const loopSeconds = 1;
  const strokes = repeated(1 / STROKES_PER_SECOND, STROKES_PER_SECOND * loopSeconds, (index) => {
    const isLoudStroke = index % 4 === 0;
    return [
      tone(1.6 / STROKES_PER_SECOND, [STROKE_PITCH_HZ * 1.5, STROKE_PITCH_HZ], {
        wave: 'saw',
        lowPass: LOW_PASS_HZ,
        distortion: 5,
        decay: 1.5,
        volume: isLoudStroke ? 1 : 0.8,
      }),
      noise(0.8 / STROKES_PER_SECOND, { lowPass: LOW_PASS_HZ * 2, volume: 0.35 }),
    ];
  });
  return effect([strokes], { gain: -8, ...options, loopSeconds });
}
