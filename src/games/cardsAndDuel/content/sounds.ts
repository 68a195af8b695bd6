/*
 * Defines the sounds of both games in two folders, which keep equal names such as `hit` apart.
 */
import { music, sfx, sounds } from '#kit';

/**
 * One effect can serve several names with other settings: `chongci` is the same whoosh as
 * `gongji`, but four semitones lower and 1.8 times as long.
 */
export default [
  sounds({
    folder: 'Game',
    sounds: {
      bgm: music.adventure({ seed: 6, maxSeconds: 30 }),
      swing: sfx.whoosh({ gain: -6 }),
      hit: sfx.hit({ gain: -3 }),
      hurt: sfx.punch({ gain: -4 }),
      coin: sfx.coin({ gain: -4 }),
      levelUp: sfx.levelUp(),
      enter: sfx.teleport({ gain: -4 }),
      card: sfx.reward(),
      won: music.win(),
      lost: music.lose(),
    },
  }),
  sounds({
    folder: 'duel',
    sounds: {
      // These have the same names as the fighters' animations.
      gongji: sfx.whoosh({ gain: -4 }),
      touzhi: sfx.cast({ gain: -4 }),
      sheji: sfx.bow({ gain: -3 }),
      chongci: sfx.whoosh({ semitonesHigher: -4, lengthFactor: 1.8, gain: -2 }),
      zadi: sfx.breakApart({ gain: -4 }),
      shifa: sfx.magic({ gain: -6 }),
      hatch: sfx.breakApart({ semitonesHigher: 7, gain: -8 }),
      hit: sfx.punch({ gain: -2 }),
    },
  }),
];
