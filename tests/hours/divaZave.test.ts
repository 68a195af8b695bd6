import { beforeEach, expect, test } from 'vitest';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/divaZave/content/divaZave.ts';
import figures from '../../src/games/divaZave/content/figures.ts';
import knifeFigures from '../../src/games/divaZave/content/knifeFigures.ts';
import { DivaZaveFishList } from '../../src/games/divaZave/data/DivaZaveFishList.ts';
import { CleanFishWnd } from '../../src/games/divaZave/knife/CleanFishWnd.ts';
import { DivaZaveWnd } from '../../src/games/divaZave/knife/DivaZaveWnd.ts';
import { ToolsWnd } from '../../src/games/divaZave/knife/ToolsWnd.ts';
import { tools } from '../../src/games/divaZave/knife/tools.ts';
import { DivaZaveGameWnd } from '../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import '../../src/games/divaZave/launch.ts';
import type { Habits } from '../node/games/divaZaveHero.ts';
import { drawKnife, steerHook, workAt } from '../node/games/divaZaveHero.ts';
import { playFor } from './Diary.ts';
import { pressFirst } from './hand.ts';

const SEA = 0;
const { Instance: windows } = WindowMgr;

const steady: Habits = { looksEveryMs: 50, steers: 1, knifeSpeed: 0.7 };
const clumsy: Habits = { looksEveryMs: 50, steers: 0.4, knifeSpeed: 2 };
const sly: Habits = { ...steady, wantsTreasures: true };

/** The levels of his tools, and all kinds of fish that he has caught. */
const has = () => [
  ...tools.map(({ caption, levelOn }) => `${caption}${levelOn(SEA)}`),
  ...DivaZaveFishList.flatMap(({ Name }, id) =>
    Name && GameData.inst.hasFishCollection(SEA, id) ? Name : [],
  ),
];

/** Looks once at the screen, and does what has to be done there. */
function play(habits: Habits): void {
  const front = windows.stack.at(-1);
  if (front instanceof DivaZaveGameWnd) {
    if (front.view.m_gameUI.m_fishing.selectedIndex === 1) steerHook(habits);
    else workOnDeck();
  } else if (front instanceof DivaZaveWnd) {
    if (habits.wantsTreasures) click('DivaZaveWnd/nextBtn');
    else if (GameData.inst.getFishListNum(SEA)) drawKnife(front.view.m_mouseComp, habits);
    else click('DivaZaveWnd/closeBtn');
  } else if (front instanceof CleanFishWnd) {
    if (front.view.m_okHand.visible) click('CleanFishWnd/okBtn');
    else drawKnife(front.view.m_mouseComp, habits);
    // Bait comes from videos, all else without.
  } else if (driver.windows().at(-1) === 'AddBaitWnd') pressFirst('videoBtn');
  else pressFirst('nextBtn', 'exitBtn', 'okBtn', 'btnClose');
}

/** The cheapest tool that can be paid comes first, then whatever waits on board. */
function workOnDeck(): void {
  const { inst } = GameData;
  const prices = tools.map(({ levels, levelOn }) => levels[levelOn(SEA)]!.NextCoin);
  const cheapest = Math.min(...prices.filter((price) => price > 0));
  if (cheapest <= inst.getCoinDivaZave(SEA)) {
    click('DivaZaveGameWnd/toolsBtn');
    windows.getOpenWindow(ToolsWnd)!.view.m_c1.selectedIndex = prices.indexOf(cheapest);
    click('ToolsWnd/upBtn');
    click('ToolsWnd/btnClose');
  } else if (inst.getFishMeatNum(SEA)) workAt('guest');
  else workAt(inst.getFishListNum(SEA) ? 'cut' : 'dive');
}

const playAnHour = (habits: Habits) =>
  playFor(60, { looksEveryMs: habits.looksEveryMs, act: () => play(habits), has });

beforeEach(() => startGame('DivaZave', content, ...figures, ...knifeFigures));

test('a steady player has something new every ten minutes for an hour', () => {
  expect(playAnHour(steady).longestWait).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  expect(playAnHour(clumsy).minutesTo('锋利 5')).toBeLessThan(45);
});

test('whoever throws all fish away and dives for treasures is hardly faster', () => {
  expect(playAnHour(sly).minutesTo('锋利 3')).toBeGreaterThan(5);
});
