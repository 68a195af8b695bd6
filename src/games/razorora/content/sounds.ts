import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'Razorora',
  sounds: {
    bgm: music.battle({ seed: 9, maxSeconds: 30 }),
    jump: sfx.jump({ gain: -6 }),
    roll: sfx.whoosh({ gain: -5 }),
    // Sounds of the skills. The keys are the names in the column `Sound` of the skill table.
    punch: sfx.whoosh({ semitonesHigher: 5, gain: -7 }),
    swing: sfx.whoosh({ semitonesHigher: -3, gain: -5 }),
    slash: sfx.slash({ gain: -7 }),
    shot: sfx.cannon({ semitonesHigher: 7, gain: -8 }),
    throw: sfx.whoosh({ semitonesHigher: 8, gain: -5 }),
    rush: sfx.whoosh({ semitonesHigher: -6, lengthFactor: 1.5, gain: -2 }),
    quake: sfx.breakApart({ of: 'stone', gain: -4 }),
    magic: sfx.magic({ gain: -8 }),
    // Hits and events of a fight
    hit: sfx.punch({ gain: -2 }),
    heavy: sfx.punch({ size: 1.7, gain: 0 }),
    boom: sfx.explosion({ size: 0.8, gain: -4 }),
    friend: sfx.teleport({ gain: -6 }),
    ko: sfx.hit({ semitonesHigher: -7, lengthFactor: 1.6, reverb: 0.25 }),
    win: music.win(),
    lose: music.lose(),
    buy: sfx.unlock(),
  },
});
