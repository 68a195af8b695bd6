import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { noise, note, row, struck, swish, thump, tone } from '../layers.ts';

/** What windows, buttons and counters say. */

const CLICKS = {
  pop: [tone(0.07, [420, 980], { fall: 2 }), noise(0.012, { above: 2500, volume: 0.25 })],
  wood: [...struck('wood', 820, 0.07), noise(0.008, { below: 5000, volume: 0.4 })],
  glass: struck('glass', 1500, 0.16),
  soft: [thump(0.07, 330, { drive: 0 }), tone(0.05, 990, { volume: 0.3, fall: 4 })],
};

export function click(options: Variation & { readonly of?: keyof typeof CLICKS } = {}): EffectSource {
  return effect(CLICKS[options.of ?? 'pop'], { gain: -5, ...options });
}

/** A switch or a check box. */
export function toggle(options: Variation & { readonly off?: boolean } = {}): EffectSource {
  const steps = options.off ? [12, 5] : [5, 12];
  return effect([row(0.06, steps, (step) => struck('wood', note(step + 12), 0.09))], {
    gain: -5,
    ...options,
  });
}

/** A window or a drawer that comes, or goes with `away`. */
export function slide(options: Variation & { readonly away?: boolean } = {}): EffectSource {
  const way = options.away ? ([2600, 1400, 500] as const) : ([500, 1400, 2600] as const);
  return effect([swish(0.24, way), tone(0.16, options.away ? [520, 260] : [260, 520], { volume: 0.15 })], {
    gain: -6,
    ...options,
  });
}

/** No: too dear, locked, not allowed. */
export function denied(options: Variation = {}): EffectSource {
  const buzz = (pitch: number) => [
    tone(0.13, pitch, { wave: 'square', below: 1400, fall: 0.6 }),
    tone(0.13, pitch * 1.06, { wave: 'square', below: 1100, fall: 0.6, volume: 0.5 }),
  ];
  return effect([row(0.14, [196, 156], buzz)], { gain: -5, ...options });
}

/** A clock, or a number that counts up. */
export function tick(options: Variation = {}): EffectSource {
  return effect([struck('wood', 1900, 0.035), noise(0.004, { above: 3000, volume: 0.5 })], {
    gain: -9,
    ...options,
  });
}

/** "Three, two, one": and `last` for the start. */
export function countdown(options: Variation & { readonly last?: boolean } = {}): EffectSource {
  const pitch = note(options.last ? 21 : 9);
  const seconds = options.last ? 0.6 : 0.22;
  return effect(
    [
      tone(seconds, pitch, { wave: 'triangle', fall: 1.2 }),
      tone(seconds, pitch * 2, { volume: 0.25, fall: 2 }),
      tone(seconds, pitch * 1.005, { wave: 'square', below: 2500, volume: 0.3, fall: 1.5 }),
    ],
    { gain: -3, room: 0.15, ...options },
  );
}

/** Pages, cards, notes. */
export function paper(options: Variation = {}): EffectSource {
  return effect(
    [
      swish(0.16, [3200, 5200, 2600], { narrow: 0.8, tremolo: { rate: 38, depth: 0.6 } }),
      noise(0.03, { at: 0.13, around: 1700, volume: 0.7 }),
    ],
    { gain: -7, ...options },
  );
}
