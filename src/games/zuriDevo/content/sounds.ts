/*
 * Maps the game's sound names to kit effects and music; the second jump sounds four semitones
 * higher than the first.
 */
import { music, sfx, sounds } from '#kit';

export default [
  sounds({
    folder: 'zuriDevo',
    sounds: {
      jump1: sfx.jump({ gain: -4 }),
      jump2: sfx.jump({ semitonesHigher: 4, gain: -4 }),
      key: sfx.reward(),
      door: sfx.door(),
      revive: sfx.levelUp({ gain: -3 }),
      splash: sfx.splash(),
      win: music.nextLevel(),
      lose: music.lose(),
    },
  }),
];
