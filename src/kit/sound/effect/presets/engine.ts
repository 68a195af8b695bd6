import type { EffectOptions, EffectSource } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, repeated, tone } from '../layers.ts';

const STROKES_PER_SECOND = 28;
const STROKE_PITCH_HZ = 112;
/** Makes the engine sound muffled. */
const LOW_PASS_HZ = 1500;

/** A running engine. Loops. */
export function engine(options: EffectOptions = {}): EffectSource {
  const loopSeconds = 1;
  const strokeCount = STROKES_PER_SECOND * loopSeconds;
  const gapSeconds = 1 / STROKES_PER_SECOND;
  // Each tone continues into the next stroke, but the noise ends before it.
  const toneSeconds = 1.6 / STROKES_PER_SECOND;
  const noiseSeconds = 0.8 / STROKES_PER_SECOND;
  const strokes = repeated(gapSeconds, strokeCount, (index) => {
    const isLoudStroke = index % 4 === 0;
    return [
      tone(toneSeconds, [STROKE_PITCH_HZ * 1.5, STROKE_PITCH_HZ], {
        wave: 'saw',
        lowPass: LOW_PASS_HZ,
        distortion: 5,
        decay: 1.5,
        volume: isLoudStroke ? 1 : 0.8,
      }),
      noise(noiseSeconds, { lowPass: LOW_PASS_HZ * 2, volume: 0.35 }),
    ];
  });
  return effect([strokes], { gain: -8, ...options, loopSeconds });
}
