import { sfx, sounds } from '#kit';

/** A piece comes off: the longer the stroke, the higher. */
const cut = (tier: number) => sfx.slash({ higher: tier * 2, seed: 11 + tier, gain: tier * 0.5 });

export default sounds({
  folder: 'DivaZave',
  sounds: {
    cut0: cut(0),
    cut1: cut(1),
    cut2: cut(2),
    cut3: cut(3),
    cut4: cut(4),
    cut5: cut(5),
    hardHit: sfx.clang({ higher: 5, gain: -5 }),
  },
});
