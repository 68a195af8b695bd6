import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/vaviVivo/content/figures.ts';
import content from '../../../src/games/vaviVivo/content/vaviVivo.ts';
import { FishingGameWnd } from '../../../src/games/vaviVivo/FishingGameWnd.ts';
import { FishLevelWnd } from '../../../src/games/vaviVivo/FishLevelWnd.ts';
import type { FightState } from '../../../src/games/vaviVivo/pond/states.ts';
import { RodState } from '../../../src/games/vaviVivo/pond/states.ts';
import { BuyRodWnd } from '../../../src/games/vaviVivo/windows/BuyWnd.ts';
import { FishCatchResultWnd } from '../../../src/games/vaviVivo/windows/FishCatchResultWnd.ts';
import { FishNewMapWnd } from '../../../src/games/vaviVivo/windows/FishNewMapWnd.ts';
import { FishRecordWnd } from '../../../src/games/vaviVivo/windows/FishRecordWnd.ts';
import { FishVideoCoinWnd } from '../../../src/games/vaviVivo/windows/FishVideoCoinWnd.ts';
import '../../../src/games/vaviVivo/launch.ts';

const GAME = 'FishingGameWnd';
const ROD = `${GAME}/ganBtn`;
const isOpen = (type: Parameters<typeof WindowMgr.Instance.getOpenWindow>[0]) =>
  WindowMgr.Instance.getOpenWindow(type) !== undefined;
const save = () => GameData.inst;
const hud = () => WindowMgr.Instance.getOpenWindow(FishingGameWnd)!.view.m_gameUI;
const rod = (): RodState => hud().m_ganBtn.m_type.selectedIndex;
const fight = (): FightState => hud().m_type.selectedIndex;

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  save().init();
});

function goFishing(): void {
  click('FishLevelWnd/okBtn');
  runFor(200);
}

function bite(): void {
  click(ROD);
  runFor(2000);
  expect(rod()).toBe(RodState.Hook);
}

/** Pulls until the fish is out of the water. */
function pullOut(): void {
  for (let pulls = 0; pulls < 100 && rod() !== RodState.Busy; pulls++) {
    click(ROD);
    runFor(100);
  }
}

test('a catch pays by its weight, is a record, and is still there after a reload', () => {
  goFishing();
  bite();
  const weight = hud().m_fishBar.max;
  pullOut();
  runFor(800);
  expect([save().fishCoin, save().ATK]).toEqual([weight, 2 + weight / 2000]);
  click('FishCatchResultWnd/okBtn');
  runFor(300);
  expect([save().maxWeight, isOpen(FishRecordWnd), rod()]).toEqual([weight, true, RodState.Cast]);
  save().init();
  expect([save().fishCoin, save().maxWeight]).toEqual([weight, weight]);
});
