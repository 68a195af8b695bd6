import { interfaceClock } from '#engine';
import type { ServedContent } from '#tests/harness/servePackages';
import { pressAnything } from './pressAnything.ts';
import { Visit } from './Visit.ts';
import { anyVideos } from './videos.ts';

const MINUTE_MS = 60_000;
/** So many of the latest acts a failure tells. */
const TRAIL = 12;
/** Nobody plays on while his hero is looked at. */
const HERO_EVERY = 20;

export function press(
  game: string,
  seed: number,
  minutes: number,
  content: readonly ServedContent[],
): string {
  const visit = new Visit(game, seed, content);
  anyVideos();
  const trail: string[] = [];
  const begun = interfaceClock.now;
  try {
    while (interfaceClock.now - begun < minutes * MINUTE_MS) {
      if (visit.isAtHome) {
        visit.checkHome();
        visit.enter();
      }
      trail.push(pressAnything());
      visit.check();
      if (trail.length % HERO_EVERY === 0) visit.checkHero();
    }
    visit.goHome();
    return 'whole';
  } catch (error) {
    const at = (interfaceClock.now - begun) / MINUTE_MS;
    throw new Error(`${game}, seed ${seed}, after ${at.toFixed(2)} min, ${trail.slice(-TRAIL).join(' > ')}`, {
      cause: error,
    });
  }
}
