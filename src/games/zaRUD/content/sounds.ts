import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'ZaRUD',
  sounds: {
    bgm: music.sunny({ seed: 23, key: 'D', maxSeconds: 36 }),
    // Start of the game, each new level, and each new look.
    ready: sfx.pickup({ gain: -6 }),
    up: sfx.levelUp({ gain: -4 }),
    change: sfx.reward({ gain: -3 }),
    // Attacks, by weapon.
    bat: sfx.punch({ gain: -6 }),
    hammer: sfx.hit({ gain: -5 }),
    blade: sfx.slash({ gain: -6 }),
    magic: sfx.slash({ semitonesHigher: 4, gain: -5 }),
    hurt: sfx.hit({ semitonesHigher: 5, gain: -9 }),
    do: sfx.voice('ha', { semitonesHigher: 7, gain: -5 }),
    coin: sfx.coin({ gain: -8 }),
    break: sfx.breakApart({ of: 'stone', gain: -5 }),
    pet: sfx.reward(),
  },
});
