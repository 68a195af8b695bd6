import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'RivivuZivo',
  sounds: {
    home: music.sunny({ seed: 21, key: 'G', maxSeconds: 40 }),
    battle: music.adventure({ seed: 14, key: 'D', tempo: 134, maxSeconds: 30 }),

    atk: sfx.punch(),
    slash: sfx.slash(),
    shot: sfx.gun(),
    atk_danke: sfx.coin({ semitonesHigher: 7, gain: -10 }),
    death: sfx.voice('ha', { semitonesHigher: -4 }),

    open: sfx.openChest(),
    get: sfx.pickup(),
    // These sounds are played when a box is opened. The sound depends on the quality of the best goods in the box.
    good: sfx.sparkle(),
    great: sfx.reward(),
    color: sfx.levelUp(),
    treasure: music.win(),
  },
});
