import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'DivaZave',
  sounds: {
    bgm: music.seaside({ seed: 5 }),
    diveBgm: music.mysterious({ seed: 2 }),
    seaWave: sfx.sea(),
    openWnd: sfx.whoosh(),

    // The dive
    dive: sfx.splash(),
    hit: sfx.punch(),
    catch: sfx.pickup(),
    bigCatch: sfx.reward(),
    ReeelingIn: sfx.reel(),
    hookBack: sfx.splash({ size: 0.7, seed: 4 }),

    // The guests
    arrive: sfx.bubbles(),
    eat: sfx.eat(),
    coin: sfx.coins(),

    // The knife: the better it is, the fuller it sounds
    kill1: sfx.slash(),
    kill2: sfx.slash({ higher: 2, seed: 2 }),
    kill3: sfx.slash({ higher: 4, seed: 3, echo: { seconds: 0.12, back: 0.3 } }),
    kill4: sfx.slash({ higher: 7, seed: 4, echo: { seconds: 0.12, back: 0.4 } }),
    scrape: sfx.breakApart({ of: 'stone', higher: 8 }),
    perfect: sfx.sparkle(),
    upgrade: sfx.levelUp(),
    unlock: sfx.unlock(),
  },
});
