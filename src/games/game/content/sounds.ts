/*
 * Makes the sounds of both games in code, grouped by folder. Both folders have a `hit`, so the
 * folder must be part of the name: the duel plays `duel/strike`, for instance.
 */
import { music, sfx, sounds } from '#kit';

export default [
  sounds({
    folder: 'Game',
    sounds: {
      bgm: music.adventure({ seed: 6, longest: 30 }),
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
      strike: sfx.whoosh({ gain: -4 }),
      hit: sfx.punch({ gain: -2 }),
      skill: sfx.magic({ gain: -6 }),
    },
  }),
];
