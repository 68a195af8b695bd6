import type { DisplayObject } from '#engine';
import { driver } from '#engine';
import { Guide } from '#shell/effects/Guide';
import { middleOf, overlap } from '#shell/map/boxes';
import { setHeldKeys } from '#tests/harness/keys';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';
import { buttonsInReach, pickRandom, tap } from './buttons.ts';
import { findHero } from './hero.ts';

const [A, D, W, S, J, K] = [65, 68, 87, 83, 74, 75] as const;
/** A key counts from here on, as a share of the way. */
const SLANT = 0.38;
/** Who is told nothing looks around. */
const CURIOUS = 0.15;

/** What leads on in a window without a hand, the best first. */
const WAYS_ON = [
  /^(ok|yes|get|start|go(?!Home)|next|one|re|con)/i,
  /^(eq|use|up|buy|sell|submit|dh)/i,
  /close|^(no|cancel|home|back)/i,
];
/** What leads on at times only leads in a circle. */
const [WAY_OUT, LEAVES] = [/close|^(no|cancel)/i, 0.3] as const;

/** So long he reads a window: where one has just gone nothing can be pressed before. */
const READS_MS = 600;

/** Where he stood when he last looked. */
let stood = { x: 0, y: 0 };

/** One look at the screen, by somebody who does just what hand, arrow and hint line say. */
export function followHints(): void {
  const hero = findHero();
  setHeldKeys();
  if (tapWhereHandPoints()) return;
  if (!hero) {
    answerWindow();
    return;
  }
  const way = wayFor(hero);
  const isStuck = hero.x === stood.x && hero.y === stood.y;
  stood = { x: hero.x, y: hero.y };
  if (way === null) setHeldKeys(J, ...(Math.random() < CURIOUS ? [pickRandom([A, D, W, S])!] : []));
  else setHeldKeys(...keysFor(way), ...(isStuck ? [K] : []));
}

/** Leaves a window by the way that leads on, or tries any other. */
export function answerWindow(): void {
  driver.advance(READS_MS);
  const buttons = buttonsInReach().filter(({ name }) => !/video/i.test(name));
  const ways = Math.random() < LEAVES ? [WAY_OUT, ...WAYS_ON] : WAYS_ON;
  const [first] = ways.flatMap((way) => buttons.filter(({ name }) => way.test(name)));
  const button = first && Math.random() > CURIOUS ? first : pickRandom(buttons);
  if (button) tap(button);
}

const keysFor = (angle: number): number[] => {
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  return [...(x > SLANT ? [D] : x < -SLANT ? [A] : []), ...(y > SLANT ? [S] : y < -SLANT ? [W] : [])];
};

/** As the arrow points; else straight to where the guide wants him. Null if he is there, or told of nothing. */
function wayFor(hero: DisplayObject): number | null {
  const seen = [...visibleInFrontWindow()];
  const arrow = seen.find((object) => object.constructor.name === 'WayArrow');
  if (arrow) return arrow.rotation;
  const guides = seen.flatMap(({ scripts }) => scripts.filter((script) => script instanceof Guide));
  const [goal] = guides.flatMap(({ destinations }) => destinations);
  if (!goal || overlap(goal, hero)) return null;
  const [there, here] = [middleOf(goal), middleOf(hero)];
  return Math.atan2(there.y - here.y, there.x - here.x);
}
