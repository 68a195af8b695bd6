/*
 * Declares three duel sounds, each lowered by a negative gain.
 */
import { sfx, sounds } from '#kit';

export default sounds({
  folder: 'duel',
  sounds: {
    strike: sfx.whoosh({ gain: -4 }),
    hit: sfx.punch({ gain: -2 }),
    skill: sfx.magic({ gain: -6 }),
  },
});
