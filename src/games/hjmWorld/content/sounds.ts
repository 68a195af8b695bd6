import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'GameHjmWorld',
  sounds: {
    bgm: music.sunny({ seed: 17, key: 'C', leadInstrument: 'ocarina', maxSeconds: 56 }),

    move: sfx.footstep({ gain: -16 }),
    PlaceBlock: sfx.put({ of: 'wood' }),
    coin: sfx.coin(),
    atkJian: sfx.whoosh({ semitonesHigher: 3, gain: -8 }),
    atkQt: sfx.bow({ gain: -6 }),
    death: music.lose(),

    // Played when a weak monster, a strong monster or a boss dies.
    highGrade: sfx.pickup(),
    color: sfx.sparkle(),
    star: sfx.reward(),
  },
});
