/*
 * Defines the sounds of the `School` folder, mostly from ready-made kit effects, plus layered
 * footsteps and whispers built here. Other code plays a sound by folder and key, for example
 * `School/gone`.
 */
import { music, sfx, sounds } from '#kit';

const { effect, noise, scatteredOverTime, struck, tone } = sfx;

/** Duration of two running steps, in seconds. The sound repeats after this time. */
const STRIDE_S = 0.5;
/**
 * Shifts all layers of one footstep by `at` seconds, which keeps their distances to each other. A
 * layer without a delay counts as 0, so with `at` = 0.27 it starts at 0.27 s.
 */
const footstep = (at: number) =>
  sfx
    .footstep({ on: 'wood' })
    .layers.map((layer) => ({ ...layer, delaySeconds: (layer.delaySeconds ?? 0) + at }));

/** The sound of an anomaly: creaking, knocking and whispering behind a wall. */
const whispers = effect(
  [
    tone(1.3, [190, 260, 170, 230], {
      wave: 'saw',
      bandPass: [900, 1500, 700],
      bandSharpness: 5,
      attack: 0.3,
      volume: 0.5,
    }),
    ...[0.9, 1.25, 2.3].map((delaySeconds) => struck('wood', 210, 0.16, { delaySeconds })),
    scatteredOverTime({ count: 9, seconds: 2.6, seed: 4 }, (random) =>
      noise(0.24, { bandPass: 1800 + random.next() * 2600, bandSharpness: 4, attack: 0.08, volume: 0.5 }),
    ),
  ],
  { reverb: 0.7 },
);

/**
 * In `step`, the footsteps are shifted by 0.02 s and 0.27 s. The loop restarts after 0.5 s, so the
 * 0.25 s rhythm continues across the seam.
 */
export default sounds({
  folder: 'School',
  sounds: {
    bgm: music.spooky({ seed: 4, maxSeconds: 40 }),
    step: effect([footstep(0.02), footstep(0.02 + STRIDE_S / 2)], { loopSeconds: STRIDE_S, gain: -13 }),
    noise: whispers,
    door: sfx.door({ reverb: 0.4 }),
    find: sfx.openChest({ gain: -4 }),
    take: sfx.pickup({ gain: -3 }),
    asked: sfx.reward({ gain: -2 }),
    shoot: sfx.gun({ of: 'burst', semitonesHigher: 9, gain: -7 }),
    gone: sfx.teleport({ gain: -5 }),
    eat: sfx.eat({ gain: -4 }),
    equip: sfx.unlock({ gain: -4 }),
    coins: sfx.coins({ gain: -3 }),
    paid: music.win({ leadInstrument: 'music box' }),
    nothing: music.lose(),
  },
});
