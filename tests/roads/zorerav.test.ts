import { beforeEach, expect, inject, test } from 'vitest';
import type { DisplayObject, Driver } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { shouldJump } from '#tests/harness/steadyRunner';

/** In the page only. */
declare const libs: { readonly '#engine': typeof import('#engine') };
declare const driver: Driver;

/** A small page is drawn fast where no graphics card helps. */
const PAGE = { width: 320, height: 180 } as const;
/** Jumps that a level needs at most. */
const MOST_JUMPS = 80;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'Zorerav', { viewport: PAGE });
});

/** In the page: winds the game on until the runner must jump. False when a window has opened instead. */
function runToNextJump(isTime: typeof shouldJump): boolean {
  const { stage, STEP_MS } = libs['#engine'];
  const find = (from: DisplayObject, name: string): DisplayObject | undefined =>
    from.children.find((child) => child.name === name) ??
    from.children.map((child) => find(child, name)).find((found) => found !== undefined);
  const map = find(stage, 'Map0');
  const player = map && find(map, 'player');
  for (let step = 0; player && step < 600; step++) {
    const { y } = player;
    driver.advance(STEP_MS, false);
    if (driver.windows().at(-1) !== 'ZoreravGameWnd') return false;
    const stands = Math.abs(player.y - y) < 0.5;
    if (stands && isTime(player, map.children)) return true;
  }
  return false;
}

test('the first level is won with the keyboard, and leads to the next one and home', async () => {
  await game.reach('ZoreravGameWnd/pauseBtn');
  const { keyboard } = game.page;
  await keyboard.down('d');
  for (let jumps = 0; jumps < MOST_JUMPS; jumps++) {
    if (!(await game.page.evaluate<boolean>(`(${runToNextJump})(${shouldJump})`))) break;
    await keyboard.press('Space');
  }
  await keyboard.up('d');
  await game.click('ZoreravResultWnd/closeBtn');
  await game.reach('ZoreravGameWnd/pauseBtn');
  expect((await game.call('find', 'ZoreravGameWnd/bar/tf'))?.text).toBe('第2关');
  await game.click('ZoreravGameWnd/pauseBtn');
  await game.click('ZoreravPauseWnd/homeBtn');
  await game.reach('LauncherWnd/startBtn');
  expect(game.errors).toEqual([]);
});
