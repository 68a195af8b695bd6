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

const gameProgress = () => [
  GameData.inst.Coin,
  ZovaraZuzData.inst.coin,
  VadidUziraData.inst.clickNum,
  ZuriDevoData.inst.currentLevel,
];
const done = vi.fn();

beforeEach(() => {
  useStorage(new MemoryStorage());
  loadPackages([loading]);
  connectDriver();
  LoadingUiBinder.bindAll();
  GameData.inst.init();
  GameData.inst.Coin = 5;
  ZovaraZuzData.inst.coin = 6;
  VadidUziraData.inst.clickNum = 7;
  ZuriDevoData.inst.currentLevel = 3;
  done.mockClear();
});

test.each([
  ['noBtn', [5, 6, 7, 3], 0],
  ['yesBtn', [0, 0, 0, 1], 1],
])('%s in the clear-all window applies to all games', (button, expectedProgress, doneCalls) => {
  askToClearAll({}, done);
  runFor(500);
  expect([gameProgress(), gameClock.paused]).toEqual([[5, 6, 7, 3], true]);
  click(`ClearAllWnd/${button}`);
  runFor(500);
  expect([gameProgress(), done.mock.calls.length, gameClock.paused]).toEqual([
    expectedProgress,
    doneCalls,
    false,
  ]);
});
