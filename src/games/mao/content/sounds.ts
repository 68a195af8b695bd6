/*
 * Maps names to two seeded music tracks, two result tunes and seven effects.
 */
import { music, sfx, sounds } from '#kit';

/**
 * The negative `semitonesHigher` of `down` lowers the punch by three semitones.
 */
export default sounds({
  folder: 'Dav',
  sounds: {
    home: music.jazzy({ seed: 8, key: 'C', maxSeconds: 32 }),
    battle: music.battle({ seed: 5, key: 'E', maxSeconds: 32 }),
    won: music.win(),
    lost: music.lose(),

    shoot: sfx.gun({ gain: -6 }),
    reload: sfx.reload(),
    daoAtk: sfx.slash(),
    down: sfx.punch({ semitonesHigher: -3 }),
    feiji: sfx.engine(),
    open: sfx.openChest(),
    getGoods: sfx.pickup(),
  },
});
