/*
 * Maps the sound names of the mining game to generated music and effects.
 */
import { music, sfx, sounds } from '#kit';

/**
 * Breaking stone has the lowest gain, -8.
 */
export default sounds({
  folder: 'Mining',
  sounds: {
    bgm: music.jazzy({ seed: 5, maxSeconds: 40 }),
    atkGao: sfx.dig({ into: 'ore' }),
    atkJian: sfx.slash({ gain: -4 }),
    atkQt: sfx.whoosh({ gain: -4 }),
    broken: sfx.breakApart({ of: 'stone', gain: -8 }),
    coin: sfx.coins(),
    equip: sfx.unlock({ gain: -4 }),
    lift: sfx.openChest({ gain: -4 }),
  },
});
