import type { DisplayObject } from '#engine';
import { input, runStep } from '#engine';
import type { WindowClass } from '#shell/window/WindowMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { shouldJump } from '#tests/harness/shouldJump';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zorerav/content/figures.ts';
import meat from '../../../src/games/zorerav/content/meat.ts';
import zorerav from '../../../src/games/zorerav/content/zorerav.ts';
import '../../../src/games/zorerav/launch.ts';
import type { PlatformerGameWnd } from '../../../src/games/zorerav/game/PlatformerGameWnd.ts';
import { ZoreravPlayerScript } from '../../../src/games/zorerav/game/ZoreravPlayerScript.ts';
import { ZoreravGameWnd } from '../../../src/games/zorerav/zorerav/ZoreravGameWnd.ts';

/** Key codes. */
export const [A, D, SPACE] = [65, 68, 32];
const MAX_RUN_STEPS = 60 * 90;

export let game: PlatformerGameWnd;
export let hero: DisplayObject;
export let player: ZoreravPlayerScript;

export function startPlatformer(type: WindowClass<PlatformerGameWnd>): void {
  if (type === ZoreravGameWnd) startGame('Zorerav', zorerav, figures, meat);
  else startGame('ZoreravMeat', meat, figures);
  game = WindowMgr.Instance.getOpenWindow(type)!;
  findHero();
}

/** Updates `hero` and `player`, because each start of a level creates new ones. */
function findHero(): void {
  hero = levelObject('player');
  player = hero.scripts.find((script) => script instanceof ZoreravPlayerScript)!;
}

/** Rows for `test.each`. */
export const bothLevels = [
  ['the first level', { level: 0, nextLevel: 1 }],
  ['the last level', { level: 1, nextLevel: 0 }],
] as const;

/** Starts a level from the beginning. */
export function startLevel(level: number): void {
  game.m_level = level;
  game.onReGame(false);
  findHero();
}

/** Closes the result window, which starts the next level or the same one again. */
export function closeResult(): void {
  click(`${topWindow()}/closeBtn`);
  findHero();
}

export const levelObject = (name: string) => game.m_map!.getChild(name)!;
export const topWindow = () => WindowMgr.Instance.stack.at(-1)?.constructor.name;

/** Drops the player onto an object. */
export const dropOn = ({ x, y }: DisplayObject, dx = 0) => hero.moveTo(x + dx, y - hero.height - 20);

export function tap(code: number): void {
  input.keyDown(code);
  input.keyUp(code);
}

/**
 * Runs to the right and jumps over all obstacles until a window opens. The player sees `unseenObjects` only after they
 * have been knocked back there. Returns the number of knockbacks.
 */
export function runToEnd(
  jump: () => void,
  { unseenObjects = [] }: { readonly unseenObjects?: readonly DisplayObject[] } = {},
): number {
  let knockBackCount = 0;
  let seenObjects = game.m_map!.children.filter((object) => !unseenObjects.includes(object));
  for (let i = 0; i < MAX_RUN_STEPS && topWindow() === game.constructor.name; i++) {
    if (shouldJump(hero, seenObjects)) jump();
    const wasRunning = !player.knockBack.isActive;
    runStep();
    if (wasRunning && player.knockBack.isActive) {
      knockBackCount++;
      seenObjects = game.m_map!.children.filter(
        (object) => !unseenObjects.includes(object) || object.x < hero.x + 300,
      );
    }
  }
  return knockBackCount;
}
