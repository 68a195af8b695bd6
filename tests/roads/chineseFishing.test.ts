/*
 * Plays a whole fishing trip by touch, from the level selection to the sale and back to the
 * launcher. The test alternates between holding buttons and advancing the game's clock, so two
 * long waits need little real time.
 */
import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';
import { Hands } from '#tests/harness/Hands';

/** A small page is drawn fast where no graphics card helps. */
const PAGE = { width: 320, height: 180 } as const;
/**
 * Game time in milliseconds. It is advanced twice, before and after the offer of more time is
 * closed.
 */
const TRIP_MS = 120_000;

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'ChineseFishing', { viewport: PAGE, hasTouch: true });
  // Fixes the random numbers, so that each run meets the same fish.
  await game.call('seed', 3);
});

test('a free trip by touch: fish come on board, are sold, and the way leads home', async () => {
  const hands = new Hands(game, true);
  await game.tap('ChineseFishingHomeWnd/levelBtn');
  await game.tap('FishingLevelWnd/okBtn');
  for (let i = 0; i < 4; i++) {
    await hands.take('ChineseFishingGameWnd/pgBtn:1800');
    await hands.take('ChineseFishingGameWnd/leftBtn:600');
    await game.call('advance', 2000);
    // This window opens only after some catches, and has to be closed before the buttons are used
    // again.
    if ((await game.call('windows')).includes('RewardWnd')) await game.tap('RewardWnd/okBtn');
  }
  await game.call('advance', TRIP_MS);
  await game.tap('ChineseFishingAddTimeWnd/closeBtn');
  await game.call('advance', TRIP_MS);
  // Only who has something to sell is offered twice as much.
  await game.reach('FishResultWnd/videoBtn');
  await game.tap('FishResultWnd/okBtn');

  await game.tap('FishingLevelWnd/backBtn');
  await game.tap('ChineseFishingHomeWnd/backBtn');
  await game.reach('LauncherWnd/startBtn');
  expect(game.errors).toEqual([]);
});
