import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

const GAME = 'ZovaraZuzGame';
/** The middle of the first thing in the bag. */
const FIRST_SLOT = 44;
const SWING_MS = 350;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.open(`${inject('site')}?driver`, { hasTouch: true });
});

const textOf = async (path: string) => (await game.call('find', path))?.text;

async function enter(): Promise<void> {
  await game.tap('LoadingScreenWnd/startBtn');
  await game.tap('LauncherWnd/ZovaraZuz');
  await game.reach(`${GAME}/attackBtn`);
}

async function swingUntil(done: () => Promise<boolean>): Promise<void> {
  // Looks before each swing, so nothing is struck once the goal is met. At most 60 swings of 350
  // ms make 21 seconds of game time; the check after the loop then fails the test.
  for (let swing = 0; swing < 60 && !(await done()); swing++) {
    await game.tap(`${GAME}/attackBtn`);
    await game.call('advance', SWING_MS);
  }
  expect(await done()).toBe(true);
}

test('a finger chooses the sword, calls beasts, kills them, eats their pellets; a reload keeps them, and home is home', async () => {
  await game.tap('PrivacyWnd/Btnyes');
  await enter();
  const bag = await game.reach(`${GAME}/banner/list`);
  await game.page.touchscreen.tap(bag.x + FIRST_SLOT, bag.y + FIRST_SLOT);
  // All three beasts are called before the first swing, and the coins have to reach 3.
  for (let beast = 0; beast < 3; beast++) await game.tap(`${GAME}/enemy1`);
  await swingUntil(async () => (await textOf(`${GAME}/coin`)) === '3');
  await game.tap(`${GAME}/btnDan`);
  expect(await textOf(`${GAME}/attack/text`)).toBe('13');

  await game.reload();
  // The privacy window was answered before the first `enter`; after the reload the way begins at
  // the loading screen again.
  await enter();
  expect([await textOf(`${GAME}/attack/text`), await textOf(`${GAME}/coin`)]).toEqual(['13', '3']);

  await game.tap(`${GAME}/pauseBtn`);
  await game.tap('ZovaraZuzPauseWnd/close');
  await game.reach('LauncherWnd/gamesBtn');
  expect(await game.page.evaluate("libs['#engine'].soundPlayer.music")).toContain('sound/bgm.');
  expect(game.errors).toEqual([]);
});
