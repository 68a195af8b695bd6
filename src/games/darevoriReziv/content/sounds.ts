/*
 * Maps the sound names of the game to generated effects and music, and exports them as one set
 * with its folder. The effects are all turned down, by 3 for the loudest and 9 for the gun.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'DarevoriReziv',
  sounds: {
    homeBgm: music.adventure({ seed: 12, maxSeconds: 30 }),
    swing: sfx.slash({ gain: -8 }),
    bow: sfx.bow({ gain: -6 }),
    gun: sfx.gun({ semitonesHigher: 4, gain: -9 }),
    hit: sfx.punch({ gain: -4 }),
    hurt: sfx.hit({ gain: -5 }),
    down: sfx.breakApart({ of: 'stone', gain: -8 }),
    bossDown: sfx.explosion({ gain: -3 }),
    jump: sfx.jump({ gain: -8 }),
    roll: sfx.whoosh({ gain: -7 }),
    heal: sfx.heal({ gain: -5 }),
    coin: sfx.coin({ gain: -6 }),
    pickup: sfx.pickup({ gain: -5 }),
    wave: sfx.levelUp({ gain: -8 }),
    equip: sfx.unlock({ gain: -5 }),
    buy: sfx.coins({ gain: -3 }),
    win: music.win(),
    lose: music.lose(),
  },
});
