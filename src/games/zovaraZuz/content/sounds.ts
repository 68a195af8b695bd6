/*
 * Assigns a generated music track or sound effect to each sound name of the game.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'ZovaraZuz',
  sounds: {
    bgm: music.adventure({ seed: 15, key: 'D' }),
    btn: sfx.click({ style: 'pop' }),
    sword: sfx.slash({ into: 'flesh' }),
    mouse: sfx.whoosh(),
    eat: sfx.eat(),
    reward: sfx.coin(),
  },
});
