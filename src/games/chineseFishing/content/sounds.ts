/*
 * Defines the music and effects of this game, each under the key by which it is played, exactly as
 * spelled here.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'ChineseFish',
  sounds: {
    bgm: music.chinese({ seed: 8, maxSeconds: 40 }),
    ReeelingIn: sfx.reel(),
    cast: sfx.cast({ gain: -4 }),
    bite: sfx.splash({ size: 0.7 }),
    land: sfx.pickup(),
    tagged: sfx.reward(),
    junk: sfx.boing({ gain: -4 }),
    tool: sfx.magic(),
    hurry: sfx.tick(),
    sell: sfx.coins(),
  },
});
