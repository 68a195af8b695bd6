/*
 * Plays a run-and-loot game as a simulated player, one decision at a time, with the front window
 * deciding what happens. At home the player sells, levels up and shops where a badge asks for it,
 * then opens the map selection, picks a map and hands the run over to the shared hero code.
 * Progress lives in the saved single player, from which the milestones are read. The diary of such
 * a session then tells how long a weapon took to get.
 */
import { TableMgr } from '#core/TableMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import type { List } from '#toolkit';
import { canPayWithMoney } from '../../../src/games/rivivuZivo/home/money.ts';
import { RivivuZivoHomeWnd } from '../../../src/games/rivivuZivo/home/one/RivivuZivoHomeWnd.ts';
import { RivivuZivoMapSelectWnd } from '../../../src/games/rivivuZivo/home/one/RivivuZivoMapSelectWnd.ts';
import { RivivuZivoSellWindow } from '../../../src/games/rivivuZivo/home/SellScreen.ts';
import { RivivuZivoShopWnd } from '../../../src/games/rivivuZivo/home/ShopScreen.ts';
import { RivivuZivoDuoBattleWnd } from '../../../src/games/rivivuZivo/run/duo/RivivuZivoDuoBattleWnd.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import { ownedWeaponsOf } from '../../../src/games/rivivuZivo/weapons.ts';
import type { PlayStyle } from '../../node/games/rivivuZivoHero.ts';
import { playRun, walkToExit } from '../../node/games/rivivuZivoHero.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';
import { findHero } from '../randomPlay/hero.ts';

const { Instance: windows } = WindowMgr;
const DIFFICULTIES = [1, 2, 3];
/** The most valuable map on which players who avoid all fights still reach the exit. */
const EVASIVE_PLAYER_MAP_ID = 3;

export const milestones = () => [
  ...ownedWeaponsOf(singlePlayer).map(({ Name }) => Name),
  `degree ${singlePlayer.level}`,
];

/** Makes one decision in the window at the front. */
export function actOnce(style: PlayStyle): void {
  const front = windows.stack.at(-1);
  if (front instanceof RivivuZivoBattleWnd) playRun(style);
  else if (front instanceof RivivuZivoHomeWnd) prepareRun(front);
  else if (front instanceof RivivuZivoMapSelectWnd) startRun(front, style);
  // A random player may have started a two-player run before. This player ends the run.
  else if (front instanceof RivivuZivoDuoBattleWnd) walkToExit(findHero()!);
  else clickFirstAvailable('oneBtn', 'okbtn', 'homeBtn', 'closeBtn', 'pauseBtn');
}

/**
 * Calls the row handler of the list directly instead of tapping the screen, and does nothing if
 * the list has no handler.
 */
const press = (list: List, row: number) => list.onClickRow?.(list.rowAt(row)!, row);

/** Uses all buttons with a badge, and then starts the next run. */
function prepareRun({ view }: RivivuZivoHomeWnd): void {
  // Selling comes first, so its proceeds can pay for the later steps. Each badge is read only when
  // its turn comes, so changes made by the earlier steps count.
  const { sys_RivivuZivoEq, sys_RivivuZivoGoods } = TableMgr.inst;
  if (view.m_bagBtn.m_news.visible) {
    click('RivivuZivoHomeWnd/bagBtn');
    const { m_list } = windows.getOpenWindow(RivivuZivoSellWindow)!.view;
    // The position in the goods table serves as the row number, so the list must show the goods in
    // table order.
    for (const [row, { ID }] of sys_RivivuZivoGoods.getArr().entries())
      if (singlePlayer.countInBag(ID)) press(m_list, row);
    click('RivivuZivoSellWindow/closeBtn');
  }
  if (view.m_upLevelBtn.m_news.visible) {
    click('RivivuZivoHomeWnd/upLevelBtn');
    click('RivivuZivoLevelUpWnd/upBtn');
    click('RivivuZivoLevelUpWnd/closeBtn');
  }
  if (view.m_shopBtn.m_news.visible) {
    click('RivivuZivoHomeWnd/shopBtn');
    const weapons = sys_RivivuZivoEq.getArr();
    // Picks the last weapon in table order that the player can pay for. Its table index is also
    // its row in the shop list.
    press(
      windows.getOpenWindow(RivivuZivoShopWnd)!.view.m_list,
      weapons.findLastIndex((weapon) => canPayWithMoney(singlePlayer, weapon)),
    );
    click('RivivuZivoShopWnd/closeBtn');
  }
  click('RivivuZivoHomeWnd/startBtn');
}

/** Chooses the most valuable map that is marked as easy. */
function startRun({ view }: RivivuZivoMapSelectWnd, { boxesBeforeExit }: PlayStyle): void {
  const maps = [1, 2, 3, 4, 5, 6, 7, 8] as const;
  // The danger marks are read once per difficulty, after switching the selector to it. The
  // selector counts from 0, difficulties from 1. The loop leaves it on the last difficulty, so it
  // has to be set again before the map is clicked.
  const easyRuns = DIFFICULTIES.flatMap((difficulty) => {
    view.m_difficulty.selectedIndex = difficulty - 1;
    return maps
      .filter((map) => view[`m_btnMap${map}`].m_danger.selectedPage === 'easy')
      .map((map) => ({ map, difficulty }));
  });
  // The value of a run is map times difficulty: map 2 on difficulty 3 (6) beats map 4 on
  // difficulty 1 (4). On a tie the higher difficulty wins, because the sort is stable and those
  // runs come later.
  const bestRun = easyRuns.sort((a, b) => a.map * a.difficulty - b.map * b.difficulty).at(-1)!;
  // With boxesBeforeExit set, the easy runs are ignored and the fixed map is played on difficulty
  // 1.
  const { map, difficulty } = boxesBeforeExit ? { map: EVASIVE_PLAYER_MAP_ID, difficulty: 1 } : bestRun;
  view.m_difficulty.selectedIndex = difficulty - 1;
  click(`RivivuZivoMapSelectWnd/btnMap${map}`);
}

export const play = (minutes: number, style: PlayStyle) =>
  playFor(minutes, { decisionIntervalMs: 100, act: () => actOnce(style), milestones });

/** Minutes until the player owned this weapon or a stronger one. A player with enough money skips some weapons. */
export function minutesToWeapon(diary: Diary, name: string): number {
  const weapons = TableMgr.inst.sys_RivivuZivoEq.getArr().map(({ Name }) => Name);
  // Takes the earliest time among this weapon and those after it in the table. If the third weapon
  // came after 20 minutes and the fourth after 12, the result is 12. The name must be in the
  // table: otherwise indexOf gives -1, and the slice keeps only the last weapon.
  return Math.min(...weapons.slice(weapons.indexOf(name)).map((weapon) => diary.minutesTo(weapon)));
}
