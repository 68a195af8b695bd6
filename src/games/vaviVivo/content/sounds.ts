/*
 * Assigns the background music and eight sound effects to the keys by which the game names them.
 */
import { music, sfx, sounds } from '#kit';

export default sounds({
  folder: 'VaviVivo',
  sounds: {
    bgm: music.calm({ seed: 12, key: 'D', tempo: 128, maxSeconds: 30 }),
    cast: sfx.cast(),
    bite: sfx.splash({ size: 0.6, seed: 3 }),
    pull: sfx.reel({ gain: -6 }),
    catch: sfx.reward(),
    lost: sfx.bubbles(),
    combo: sfx.levelUp(),
    failed: sfx.denied(),
    buy: sfx.unlock(),
  },
});
