/*
 * Declares one music track and two sound effects for this game.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'RivivuZivo',
  sounds: {
    home: music.sunny({ seed: 29, key: 'D' }),
    get: sfx.coins({ gain: -2 }),
    levelUp: sfx.levelUp(),
  },
});
