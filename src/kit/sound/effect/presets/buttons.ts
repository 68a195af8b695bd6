import type { EffectOptions, EffectSource } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, sequence, struck, thump, tone } from '../layers.ts';

/** Sound effects of windows, buttons and counters. */

const CLICK_LAYERS = {
  pop: [tone(0.07, [420, 980], { decay: 2 }), noise(0.012, { highPass: 2500, volume: 0.25 })],
  wood: [...struck('wood', 820, 0.07), noise(0.008, { lowPass: 5000, volume: 0.4 })],
  glass: struck('glass', 1500, 0.16),
  soft: [thump(0.07, 330, { distortion: 0 }), tone(0.05, 990, { volume: 0.3, decay: 4 })],
};

/** A button that is pressed. */
export function click(
  options: EffectOptions & { readonly style?: keyof typeof CLICK_LAYERS } = {},
): EffectSource {
  return effect(CLICK_LAYERS[options.style ?? 'pop'], { gain: -5, ...options });
}

/** Something is not possible: too expensive, locked or forbidden. */
export function denied(options: EffectOptions = {}): EffectSource {
  const buzz = (pitch: number) => [
    tone(0.13, pitch, { wave: 'square', lowPass: 1400, decay: 0.6 }),
    tone(0.13, pitch * 1.06, { wave: 'square', lowPass: 1100, decay: 0.6, volume: 0.5 }),
  ];
  return effect([sequence(0.14, [196, 156], buzz)], { gain: -5, ...options });
}

/** A ticking clock, or a number that counts up. */
export function tick(options: EffectOptions = {}): EffectSource {
  return effect([struck('wood', 1900, 0.035), noise(0.004, { highPass: 3000, volume: 0.5 })], {
    gain: -9,
    ...options,
  });
}
