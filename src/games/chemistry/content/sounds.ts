import { music, sfx, sounds } from '#kit';

/** The music and the sounds of the laboratory. The names say what makes the sound. */
export default sounds({
  folder: 'Chemistry',
  sounds: {
    bgm: music.laboratory({ seed: 7 }),
    match: sfx.hiss({ semitonesHigher: 5, gain: -3 }),
    cap: sfx.put({ of: 'glass' }),
    explosion: sfx.explosion(),
    pour: sfx.drip(),
    bubbles: sfx.bubbles({ gain: -4 }),
    burn: sfx.flame({ gain: -4 }),
    puff: sfx.whoosh({ gain: -3 }),
    react: sfx.sparkle({ gain: -3 }),
    crack: sfx.breakApart({ of: 'glass', gain: -4 }),
  },
});
