/*
 * Gives each sound of the game a name and a recipe from the kit, with two pieces of music and many
 * short effects.
 */
import { music, sfx, sounds } from '#kit';

/**
 * `hookBack` passes its own size and seed, so it differs from the splash of `dive`.
 */
export default sounds({
  folder: 'DivaZave',
  sounds: {
    bgm: music.seaside({ seed: 5, tempo: 108, maxSeconds: 36 }),
    diveBgm: music.mysterious({ seed: 2, tempo: 122, maxSeconds: 24 }),
    seaWave: sfx.sea(),
    openWnd: sfx.whoosh(),

    // Dives
    dive: sfx.splash(),
    hit: sfx.punch(),
    catch: sfx.pickup(),
    bigCatch: sfx.reward(),
    ReeelingIn: sfx.reel(),
    hookBack: sfx.splash({ size: 0.7, seed: 4 }),

    // Animals and monsters at the boat
    arrive: sfx.bubbles(),
    eat: sfx.eat(),
    coin: sfx.coins(),

    // Cutting and rewards
    kill1: sfx.slash(),
    scrape: sfx.breakApart({ of: 'stone', semitonesHigher: 8 }),
    perfect: sfx.sparkle(),
    upgrade: sfx.levelUp(),
    unlock: sfx.unlock(),
  },
});
