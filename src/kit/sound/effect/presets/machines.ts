import type { EffectSource, Variation } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { later, noise, row, steady, struck, tone } from '../layers.ts';

/** Engines, alarms, bells. */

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

/** The hum of a laboratory, a portal, a spaceship, without end. */
export function hum(options: Variation = {}): EffectSource {
  // Whole numbers of swings in each round meet themselves at its end.
  const voices = [128, 192, 257, 384].flatMap((pitch, index) =>
    steady(4, tone(1, pitch, { wave: 'triangle', volume: 1 / (index + 1) })),
  );
  return effect([voices, steady(4, noise(1, { around: 840, narrow: 3, volume: 0.5 }))], {
    gain: -11,
    ...options,
    round: 4,
  });
}

const ALARMS = {
  siren: [tone(1, [560, 1050, 560], { wave: 'saw', below: 2800, fall: 0 })],
  beeper: row(0.5, [0, 1], () => [
    tone(0.2, 1320, { wave: 'square', below: 4200, fall: 0 }),
    tone(0.2, 990, { wave: 'square', below: 3200, fall: 0, at: 0.22, volume: 0.8 }),
  ]),
  horn: [tone(0.75, [180, 233, 233], { wave: 'saw', below: 1500, fall: 0.2, attack: 0.05, drive: 1 })],
};

/** Danger, without end until it is stopped. */
export function alarm(options: Variation & { readonly of?: keyof typeof ALARMS } = {}): EffectSource {
  return effect([ALARMS[options.of ?? 'siren']], { gain: -5, ...options, round: 1 });
}

/** A school bell, a ring of boxing, a temple: by how high it hangs. */
export function bell(options: Variation = {}): EffectSource {
  return effect([struck('bell', 620, 2.2), struck('metal', 1240, 0.15, { volume: 0.3 })], {
    gain: -3,
    room: 0.2,
    ...options,
  });
}

/** The referee's. */
export function whistle(options: Variation = {}): EffectSource {
  const blow = (seconds: number) => [
    tone(seconds, 2350, { vibrato: { rate: 32, depth: 0.9 }, attack: 0.015, fall: 0.3 }),
    noise(seconds, { around: 2500, narrow: 6, volume: 0.5, fall: 0.3 }),
  ];
  return effect([blow(0.12), later(0.17, blow(0.45))], { gain: -5, ...options });
}

/** A gate, a lift, a robot's arm. */
export function servo(options: Variation = {}): EffectSource {
  return effect(
    [
      tone(0.5, [180, 420, 400, 260], { wave: 'saw', below: 1900, around: 900, attack: 0.04, fall: 0.2 }),
      tone(0.5, [724, 1680, 1600, 1040], { wave: 'triangle', volume: 0.25, attack: 0.04, fall: 0.2 }),
      later(0.48, struck('metal', 520, 0.1), 0.7),
    ],
    { gain: -6, ...options },
  );
}
