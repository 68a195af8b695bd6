import { music, sfx, sounds } from '#kit';

/** Most names are the Chinese words for what is heard, such as `gongji` for an attack. */
export default sounds({
  folder: 'DouLuo',
  sounds: {
    bgm: music.mysterious({ seed: 21, maxSeconds: 40 }),
    gongji: sfx.whoosh({ gain: -5 }),
    mingzhong: sfx.slash({ gain: -6 }),
    shouji: sfx.hit({ gain: -5 }),
    jinbi: sfx.coin({ gain: -6 }),
    shiqu: sfx.pickup({ gain: -4 }),
    xihun: sfx.magic({ gain: -5 }),
    heyao: sfx.heal({ gain: -4 }),
    goumai: sfx.unlock({ gain: -4 }),
  },
});
