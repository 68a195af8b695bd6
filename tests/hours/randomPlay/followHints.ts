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
/** A key is held if the x or y part of the direction is at least this large: the sine of 22.5°. */
const AXIS_KEY_THRESHOLD = 0.38;
/** Probability that the player presses a random button or walks in a random direction. */
const EXPLORE_CHANCE = 0.15;

/** Buttons that usually continue the game, the best ones first. */
const CONTINUE_BUTTONS = [
  /^(ok|yes|get|start|go(?!Home)|next|one|re|con)/i,
  /^(eq|use|up|buy|sell|submit|dh)/i,
  /close|^(no|cancel|home|back)/i,
];
const CLOSE_BUTTONS = /close|^(no|cancel)/i;
/** Probability that the player prefers a close button. The other buttons may open the same windows again and again. */
const CLOSE_CHANCE = 0.3;

/** Delay before a button is pressed. Shortly after a window has closed, nothing can be pressed. */
const READING_DELAY_MS = 600;

/** Position of the hero at the last decision. */
let lastPosition = { x: 0, y: 0 };

/** Makes one decision of a player who follows only the tutorial's hand, the arrow and the hint text. */
export function followHints(): void {
  const hero = findHero();
  setHeldKeys();
  if (tapWhereHandPoints()) return;
  if (!hero) {
    pressLikelyButton();
    return;
  }
  const angle = hintedAngle(hero);
  const isStuck = hero.x === lastPosition.x && hero.y === lastPosition.y;
  lastPosition = { x: hero.x, y: hero.y };
  if (angle !== null) setHeldKeys(...directionKeys(angle), ...(isStuck ? [K] : []));
  else if (Math.random() < EXPLORE_CHANCE) setHeldKeys(J, pickRandom([A, D, W, S])!);
  else setHeldKeys(J);
}

/** Presses the button that most likely continues the game, or sometimes any other. */
export function pressLikelyButton(): void {
  driver.advance(READING_DELAY_MS);
  const buttons = buttonsInReach().filter(({ name }) => !/video/i.test(name));
  const patterns = Math.random() < CLOSE_CHANCE ? [CLOSE_BUTTONS, ...CONTINUE_BUTTONS] : CONTINUE_BUTTONS;
  const [bestButton] = patterns.flatMap((pattern) => buttons.filter(({ name }) => pattern.test(name)));
  const button = bestButton && Math.random() > EXPLORE_CHANCE ? bestButton : pickRandom(buttons);
  if (button) tap(button);
}

/** Returns the one or two keys that move the hero in this direction. */
function directionKeys(angle: number): number[] {
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  const keys: number[] = [];
  if (x > AXIS_KEY_THRESHOLD) keys.push(D);
  if (x < -AXIS_KEY_THRESHOLD) keys.push(A);
  if (y > AXIS_KEY_THRESHOLD) keys.push(S);
  if (y < -AXIS_KEY_THRESHOLD) keys.push(W);
  return keys;
}

/** Returns the direction of the arrow, or else of the guide's goal. Null if there is no goal or the hero has reached it. */
function hintedAngle(hero: DisplayObject): number | null {
  const visibleObjects = [...visibleInFrontWindow()];
  const arrow = visibleObjects.find((object) => object.constructor.name === 'WayArrow');
  if (arrow) return arrow.rotation;
  const guides = visibleObjects.flatMap(({ scripts }) => scripts.filter((script) => script instanceof Guide));
  const [goal] = guides.flatMap(({ destinations }) => destinations);
  if (!goal || overlap(goal, hero)) return null;
  const [target, start] = [middleOf(goal), middleOf(hero)];
  return Math.atan2(target.y - start.y, target.x - start.x);
}
