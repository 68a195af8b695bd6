import type { EffectOptions, EffectSource, Layer } from '../Effect.ts';
import { effect } from '../Effect.ts';
import { delayed, noise, randomPitch, scatteredOverTime, struck, swish, thump, tone } from '../layers.ts';

/** Sound effects of hits, blades, guns and explosions. */

/** 1 is normal, 2 is huge, 0.5 is small. */
interface SizeOption {
  readonly size?: number;
}

/** A short hit that fits everywhere. */
export function hit(options: EffectOptions = {}): EffectSource {
  return effect(
    [
      thump(0.14, 260, { distortion: 2 }),
      noise(0.07, { bandPass: [1900, 700], volume: 0.8 }),
      tone(0.09, [700, 220], { wave: 'square', lowPass: 2200, volume: 0.25 }),
    ],
    { gain: -2, ...options },
  );
}

/** A punch, after the swish of the sleeve. */
export function punch({ size = 1, ...effectOptions }: EffectOptions & SizeOption = {}): EffectSource {
  const sleeve = swish(0.09, [700, 1800], { volume: 0.35 });
  const seconds = 0.13 + 0.05 * size;
  const pitch = 210 / size;
  const impact = [
    thump(seconds, pitch, { distortion: 3 }),
    noise(0.045, { bandPass: 1300, bandSharpness: 0.8 }),
    noise(0.12, { lowPass: 500, volume: 0.8 }),
  ];
  return effect([sleeve, delayed(0.06, impact)], { gain: -1, ...effectOptions });
}

const IMPACT_LAYERS = {
  flesh: [thump(0.1, 190), noise(0.12, { bandPass: [3600, 900], bandSharpness: 0.9 })],
  metal: [...struck('metal', 1150, 0.5, { volume: 0.6 }), noise(0.02, { highPass: 3000 })],
};

/** A blade that swings through the air. With `into`, it also hits something. */
export function slash(
  options: EffectOptions & { readonly into?: keyof typeof IMPACT_LAYERS } = {},
): EffectSource {
  const { into, ...effectOptions } = options;
  const impact = into ? IMPACT_LAYERS[into] : [];
  return effect(
    [
      swish(0.2, [1200, 5200, 2400], { bandSharpness: 2.5 }),
      tone(0.16, [2600, 4200], {
        frequencyModulation: { ratio: 1.37, depth: 1.5 },
        volume: 0.08,
        attack: 0.05,
      }),
      delayed(0.1, impact),
    ],
    { gain: -3, ...effectOptions },
  );
}

/** A blade that hits a blade, armour or a shield. */
export function clang(options: EffectOptions = {}): EffectSource {
  return effect([struck('metal', 640, 0.8), struck('metal', 975, 0.5, { volume: 0.5 }), thump(0.06, 300)], {
    gain: -3,
    reverb: 0.15,
    ...options,
  });
}

/** A bowstring, then the flying arrow. */
export function bow(options: EffectOptions = {}): EffectSource {
  return effect(
    [
      tone(0.16, [210, 150], {
        wave: 'saw',
        lowPass: [2600, 400],
        decay: 3,
        vibrato: { rate: 45, depth: 0.5 },
      }),
      delayed(0.02, [swish(0.25, [2800, 1100], { attack: 0.02, volume: 0.7 })]),
    ],
    { gain: -4, ...options },
  );
}

const GUN_SOUNDS = {
  pistol: { crackSeconds: 0.09, startPitch: 170, tailSeconds: 0.3, lowPassHz: 2600 },
  rifle: { crackSeconds: 0.06, startPitch: 210, tailSeconds: 0.35, lowPassHz: 4200 },
  shotgun: { crackSeconds: 0.14, startPitch: 110, tailSeconds: 0.55, lowPassHz: 1900 },
  sniper: { crackSeconds: 0.1, startPitch: 130, tailSeconds: 0.95, lowPassHz: 3400 },
  /** For guns that fire many times per second. */
  burst: { crackSeconds: 0.05, startPitch: 190, tailSeconds: 0.1, lowPassHz: 3200 },
};

/** One shot. */
export function gun(options: EffectOptions & { readonly of?: keyof typeof GUN_SOUNDS } = {}): EffectSource {
  const { crackSeconds, startPitch, tailSeconds, lowPassHz } = GUN_SOUNDS[options.of ?? 'pistol'];
  return effect(
    [
      noise(crackSeconds, { attack: 0.0005, decay: 3, distortion: 2 }),
      thump(0.13, startPitch, { distortion: 4 }),
      noise(tailSeconds, { lowPass: [lowPassHz, 500], decay: 3.5, volume: 0.55 }),
    ],
    { gain: -1, ...options },
  );
}

/** A magazine that is inserted, then the bolt. */
export function reload(options: EffectOptions = {}): EffectSource {
  const magazine = [...metalClickLayers(820), ...delayed(0.16, metalClickLayers(560))];
  const slidingBolt = noise(0.06, { bandPass: [1500, 3000] });
  const bolt = [slidingBolt, ...delayed(0.07, metalClickLayers(1000))];
  return effect([magazine, delayed(0.3, bolt)], { gain: -6, ...options });
}

function metalClickLayers(pitch: number): Layer[] {
  return [...struck('metal', pitch, 0.05, { volume: 0.6 }), noise(0.025, { bandPass: pitch * 2.4 })];
}

/** An explosion. The larger its `size`, the longer and deeper it sounds: 1 is normal, 2 is huge. */
export function explosion(options: EffectOptions & SizeOption = {}): EffectSource {
  const { size = 1, seed = 1 } = options;
  // The length and the depth grow more slowly than the size.
  const seconds = 0.9 * size ** 0.6;
  const pitch = 130 / size ** 0.5;

  const bang = noise(0.06, { attack: 0.0005, distortion: 2 });
  const thud = thump(seconds * 0.6, pitch, { distortion: 4 });
  const blast = noise(seconds, { lowPass: [3800, 700, 160], decay: 1.8, distortion: 2 });
  const rumble = noise(seconds * 1.2, { lowPass: [300, 90], volume: 1.4, decay: 1.5, attack: 0.02 });
  const rubble = scatteredOverTime({ count: Math.round(9 * size), seconds, seed }, (chance) =>
    noise(0.05, { bandPass: randomPitch(chance, 300, 1600), volume: 0.3 }),
  );
  return effect([bang, thud, blast, rumble, delayed(0.08, rubble)], { gain: 1, reverb: 0.1, ...options });
}

/** A cannon, a mortar or the start of a rocket. */
export function cannon(options: EffectOptions = {}): EffectSource {
  const bang = thump(0.4, 120, { distortion: 5 });
  const blast = noise(0.5, { lowPass: [2200, 200], decay: 3, distortion: 1 });
  const flyingShot = swish(0.5, [900, 300], { volume: 0.3 });
  return effect([bang, blast, delayed(0.05, [flyingShot])], { reverb: 0.12, ...options });
}

/** A shield that blocks an attack. */
export function block(options: EffectOptions = {}): EffectSource {
  return effect([thump(0.1, 200), struck('wood', 260, 0.14), struck('metal', 720, 0.25, { volume: 0.35 })], {
    gain: -3,
    ...options,
  });
}
