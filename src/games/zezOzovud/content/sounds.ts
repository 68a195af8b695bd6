/*
 * Describes the background music and three sound effects by parameters, under one folder name.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'godWp',
  sounds: {
    bgm: music.adventure({ seed: 11, maxSeconds: 40 }),
    godAtk: sfx.dig({ into: 'ore', gain: -2 }),
    coin: sfx.coins({ gain: -4 }),
    buy: sfx.unlock({ gain: -4 }),
  },
});
