/*
 * Registers the music and the sound effects of this game under the names by which they are played.
 */
import { music, sfx, sounds } from '#kit';

/**
 * The order gives the names `bang1` to `bang7`. They count from 1, while the explosion figures
 * count from 0.
 */
const explosionSounds = [
  sfx.explosion(),
  sfx.explosion({ semitonesHigher: 4 }),
  sfx.explosion({ semitonesHigher: -3, lengthFactor: 1.2 }),
  sfx.explosion({ seed: 3 }),
  sfx.cannon(),
  sfx.breakApart({ of: 'stone' }),
  sfx.explosion({ semitonesHigher: 7, seed: 5 }),
];

export default sounds({
  folder: 'Superman',
  sounds: {
    bgm: music.battle({ seed: 8, key: 'E' }),
    ram: sfx.punch({ lengthFactor: 1.3 }),
    voice1: sfx.voice('hey'),
    voice2: sfx.voice('ha'),
    ...Object.fromEntries(explosionSounds.map((bang, i) => [`bang${i + 1}`, bang])),
    win: music.win(),
    lose: music.lose(),
  },
});
