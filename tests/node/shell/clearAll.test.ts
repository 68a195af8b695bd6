/*
 * Answers the clear-all window once with "no" and once with "yes", and compares progress from four
 * places: the common save and the data objects of three games. Before each row, the hook sets all
 * four to known values, so one snapshot function can serve for the state before and after the
 * answer. The callback count and the game clock then show whether the clearing was reported and
 * whether the pause ended.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameClock, MemoryStorage, runFor, useStorage } from '#engine';
import { GameData } from '#savedata/GameData';
import { connectDriver } from '#shell/connectDriver';
import { LoadingUiBinder } from '#shell/ui/Loading.gen';
import { askToClearAll } from '#shell/window/ClearAllWnd';
import { click } from '#tests/harness/fingers';
import { loadPackages } from '#tests/harness/loadPackages';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import loading from '../../../src/shell/content/Loading.ts';

/** Three of the games store their progress outside of the common save. */
const readProgress = () => ({
  sharedCoins: GameData.inst.Coin,
  zovaraZuzCoins: ZovaraZuzData.inst.coin,
  vadidUziraClicks: VadidUziraData.inst.clickNum,
  zuriDevoLevel: ZuriDevoData.inst.currentLevel,
});

const earnedProgress = { sharedCoins: 5, zovaraZuzCoins: 6, vadidUziraClicks: 7, zuriDevoLevel: 3 };
/**
 * The level of a new player is 1, while the three counters start at 0.
 */
const newPlayerProgress = { sharedCoins: 0, zovaraZuzCoins: 0, vadidUziraClicks: 0, zuriDevoLevel: 1 };
const onCleared = vi.fn();

beforeEach(() => {
  useStorage(new MemoryStorage());
  loadPackages([loading]);
  connectDriver();
  LoadingUiBinder.bindAll();
  GameData.inst.init();
  GameData.inst.Coin = earnedProgress.sharedCoins;
  ZovaraZuzData.inst.coin = earnedProgress.zovaraZuzCoins;
  VadidUziraData.inst.clickNum = earnedProgress.vadidUziraClicks;
  ZuriDevoData.inst.currentLevel = earnedProgress.zuriDevoLevel;
  // Both rows share this mock, so calls from one row would otherwise count in the next.
  onCleared.mockClear();
});

test.each([
  { answer: 'no', effect: 'keeps', progressAfterwards: earnedProgress, clearedCount: 0 },
  { answer: 'yes', effect: 'deletes', progressAfterwards: newPlayerProgress, clearedCount: 1 },
])('$answer in the clear-all window $effect the progress of all games', (row) => {
  askToClearAll({}, onCleared);
  runFor(500);
  // Opening the window must not delete anything before the player answers.
  expect(readProgress()).toEqual(earnedProgress);
  expect(gameClock.paused).toBe(true);

  // The answer is also part of the button's name: "no" clicks `ClearAllWnd/noBtn`.
  click(`ClearAllWnd/${row.answer}Btn`);
  runFor(500);

  expect(readProgress()).toEqual(row.progressAfterwards);
  expect(onCleared).toHaveBeenCalledTimes(row.clearedCount);
  expect(gameClock.paused).toBe(false);
});
