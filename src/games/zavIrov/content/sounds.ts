/*
 * Names the game's music and sound effects. Background tracks get a seed and a maximum length, and
 * negative gains make effects quieter.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'ZavIrov',
  sounds: {
    homeBgm: music.chinese({ seed: 23, maxSeconds: 34 }),
    gameBgm: music.battle({ seed: 31, maxSeconds: 30 }),
    sk1: sfx.magic({ gain: -6 }),
    sk2: sfx.slash({ gain: -6 }),
    exp: sfx.pickup({ gain: -8 }),
    hurt: sfx.hit({ gain: -4 }),
    levelUp: sfx.levelUp(),
    box: sfx.openChest({ gain: -3 }),
    death: music.lose(),
  },
});
