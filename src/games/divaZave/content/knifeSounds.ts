import { sfx, sounds } from '#kit';

/** The sound of a piece that comes off. Its pitch rises with the number of pieces in a stroke. */
const cutSound = (tier: number) =>
  sfx.slash({ semitonesHigher: tier * 2, seed: 11 + tier, gain: tier * 0.5 });

export default sounds({
  folder: 'DivaZave',
  sounds: {
    // Played when a fish comes onto the board. Better knives sound fuller.
    // The first knife's sound, kill1, is in sounds.ts.
    kill2: sfx.slash({ semitonesHigher: 2, seed: 2 }),
    kill3: sfx.slash({ semitonesHigher: 4, seed: 3, echo: { seconds: 0.12, feedback: 0.3 } }),
    kill4: sfx.slash({ semitonesHigher: 7, seed: 4, echo: { seconds: 0.12, feedback: 0.4 } }),

    cut0: cutSound(0),
    cut1: cutSound(1),
    cut2: cutSound(2),
    cut3: cutSound(3),
    cut4: cutSound(4),
    cut5: cutSound(5),
    hardHit: sfx.clang({ semitonesHigher: 5, gain: -5 }),
  },
});
