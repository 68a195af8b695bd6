import { music, sfx, sounds } from '#kit';

/** Most names are the Chinese words for what is heard, such as `gongji` for an attack. */
export default sounds({
  folder: 'DuVu',
  sounds: {
    bgm: music.chinese({ seed: 11, maxSeconds: 40 }),
    gongji: sfx.whoosh({ gain: -5, semitonesHigher: -3 }),
    tuijin: sfx.jump({ gain: -6 }),
    zhonggun: sfx.explosion({ size: 0.5, gain: -7 }),
    mingzhong: sfx.punch({ gain: -5 }),
    xvli: sfx.tick({ semitonesHigher: 5, gain: -4 }),
    boss: sfx.curse({ gain: -4 }),
    shengji: sfx.levelUp({ gain: -5 }),
    xuehui: sfx.sparkle({ gain: -5 }),
    hulu: sfx.heal({ gain: -4 }),
    dingshen: sfx.magic({ gain: -4 }),
    shouji: sfx.hit({ gain: -6 }),
    win: music.win(),
    lose: music.lose(),
  },
});
