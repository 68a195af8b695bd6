/*
 * Sets up the music and the sound effects of the game under the names they are played by. Several
 * names share a generator and differ by size, seed, gain or pitch, such as `bite`, `splash` and
 * `skill4`.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'RirUzav',
  sounds: {
    bgm: music.chinese({ seed: 5, key: 'G', tempo: 132, maxSeconds: 30 }),
    throw: sfx.cast(),
    pull: sfx.reel({ gain: -3 }),
    bite: sfx.splash({ size: 0.6, seed: 3 }),
    strike: sfx.reel({ gain: -8, semitonesHigher: 3 }),
    splash: sfx.splash({ size: 0.9, seed: 7, gain: -3 }),
    catch: sfx.reward(),
    lost: sfx.bubbles(),
    levelUp: sfx.levelUp({ gain: -3 }),
    unlock: sfx.unlock(),
    sell: sfx.coins(),
    // Sounds for the four types of skills
    skill1: sfx.magic({ semitonesHigher: -3, gain: -3 }),
    skill2: sfx.lightning({ gain: -3 }),
    skill3: sfx.slash({ into: 'metal', gain: -3 }),
    skill4: sfx.splash({ size: 1.3, seed: 5 }),
  },
});
