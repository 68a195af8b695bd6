/*
 * Defines the sounds of two folders with presets from the kit; `hit` is in both, as a punch and as
 * a slash.
 */
import { music, sfx, sounds } from '#kit';

export default [
  sounds({
    folder: 'Zorerav',
    sounds: {
      jump: sfx.jump({ style: 'light', gain: -8 }),
      hit: sfx.punch(),
      boss: sfx.curse(),
      win: music.nextLevel(),
      lose: music.lose(),
    },
  }),
  sounds({
    folder: 'ZoreravMeat',
    sounds: {
      bgm: music.adventure({ seed: 5, maxSeconds: 40 }),
      hit: sfx.slash(),
      got: sfx.pickup({ gain: -4 }),
    },
  }),
];
