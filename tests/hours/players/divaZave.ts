/*
 * Plays the fishing game without a person by looking at the screen and taking one fitting action
 * per call. The topmost window decides whether the player steers the hook, works on deck, uses the
 * knife or presses a button. Coins, fish and boxes are read from the saved data of the current
 * map, so no progress is kept here between calls. The game window has to be open before the
 * milestones or the end condition are read, because both ask it for the map.
 */
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveMapFishLists } from '../../../src/games/divaZave/data/DivaZaveMapFishLists.ts';
import { CleanFishWnd } from '../../../src/games/divaZave/knife/CleanFishWnd.ts';
import { boxStatesOf } from '../../../src/games/divaZave/knife/collection.ts';
import { DivaZaveWnd } from '../../../src/games/divaZave/knife/DivaZaveWnd.ts';
import { ToolsWnd } from '../../../src/games/divaZave/knife/ToolsWnd.ts';
import { tools } from '../../../src/games/divaZave/knife/tools.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import type { PlayStyle } from '../../node/games/divaZaveHero.ts';
import { drawKnife, steerHook, workAt } from '../../node/games/divaZaveHero.ts';
import { playFor } from '../Diary.ts';

/** The current map. */
const currentMap = () => windows.getOpenWindow(DivaZaveGameWnd)!.view.m_game.m_c1.selectedIndex;
/**
 * Maps are counted from 0, so five lists would give 4 here.
 */
export const LAST_SEA = DivaZaveMapFishLists.length - 1;
/**
 * The function above uses this constant before its declaration, which works because its body only
 * runs once it is called, after the module has loaded.
 */
const { Instance: windows } = WindowMgr;

export const steady: PlayStyle = { decisionIntervalMs: 100, steeringShare: 1, knifeSpeed: 0.7 };
export const clumsy: PlayStyle = { decisionIntervalMs: 50, steeringShare: 0.4, knifeSpeed: 2 };
export const treasureHunter: PlayStyle = { ...steady, wantsTreasures: true };

/** Levels of the tools, caught kinds and opened boxes. */
export const milestones = () => [
  ...tools.map(({ caption, currentLevelOf }) => `${caption}${currentLevelOf(currentMap())}`),
  ...DivaZaveFishList.flatMap(({ Name, Img }, id) =>
    GameData.inst.hasFishCollection(currentMap(), id) ? Name || `宝物 ${Img}` : [],
  ),
  ...boxStatesOf(currentMap()).flatMap((box, i) => (box === 'opened' ? `宝箱 ${i + 1}` : [])),
];

/**
 * Levels are indices, so a tool with six levels is finished at 5. Both conditions concern the
 * current map only, and a map without boxes passes the second one.
 */
export const isDone = () =>
  tools.every(({ levels, currentLevelOf }) => currentLevelOf(currentMap()) === levels.length - 1) &&
  boxStatesOf(currentMap()).every((box) => box === 'opened');

/** Does what the current screen requires. */
export function actOnce(style: PlayStyle): void {
  // The class checks give typed access to each view. The remaining windows are recognised by name
  // or by their buttons.
  const topWindow = windows.stack.at(-1);
  if (topWindow instanceof DivaZaveGameWnd) {
    if (topWindow.view.m_gameUI.m_fishing.selectedIndex === 1) steerHook(style);
    else workOnDeck();
  } else if (topWindow instanceof DivaZaveWnd) {
    // This check comes first, so a treasure hunter moves on even if there are fish left to cut.
    if (style.wantsTreasures) click('DivaZaveWnd/nextBtn');
    else if (GameData.inst.getFishListNum(currentMap())) drawKnife(topWindow.view.m_mouseComp, style);
    else click('DivaZaveWnd/closeBtn');
  } else if (topWindow instanceof CleanFishWnd) {
    if (topWindow.view.m_okHand.visible) click('CleanFishWnd/okBtn');
    else drawKnife(topWindow.view.m_mouseComp, style);
    // Only bait needs videos.
  } else if (driver.windows().at(-1) === 'AddBaitWnd') clickFirstAvailable('videoBtn');
  else clickFirstAvailable('nextBtn', 'exitBtn', 'okBtn', 'btnClose');
}

/**
 * Opens boxes and buys the cheapest upgrade first. Then uses the meat, cuts the fish on board, or dives for new fish.
 */
function workOnDeck(): void {
  const { inst } = GameData;
  // This is the first box that is ready, or -1 if there is none.
  const box = boxStatesOf(currentMap()).indexOf('ready');
  if (box >= 0) {
    // The reward window has to be confirmed before the collection beneath it can be closed.
    // Returning afterwards leaves upgrades and fishing to the next decision.
    click('DivaZaveGameWnd/tjBtn');
    click(`CollectionWnd/boxBtn${box}`);
    click('DivaZaveBoxRewardWindow/okBtn');
    click('CollectionWnd/btnClose');
    return;
  }
  const prices = tools.map(({ levels, currentLevelOf }) => levels[currentLevelOf(currentMap())]!.NextCoin);
  // Prices of 0 or less don't count as upgrades. For prices 300, 0 and 120 the result is 120,
  // which 150 coins can pay. If no price is left, the minimum is Infinity, so the player goes on
  // to the meat and the fish.
  const cheapest = Math.min(...prices.filter((price) => price > 0));
  if (cheapest <= inst.getCoinDivaZave(currentMap())) {
    click('DivaZaveGameWnd/toolsBtn');
    // The index comes from the unfiltered prices, so it still matches the order of the tools: 2 in
    // the example above. The window must already be open here.
    windows.getOpenWindow(ToolsWnd)!.view.m_c1.selectedIndex = prices.indexOf(cheapest);
    click('ToolsWnd/upBtn');
    click('ToolsWnd/btnClose');
  } else if (inst.getFishMeatNum(currentMap())) workAt('visitor');
  else workAt(inst.getFishListNum(currentMap()) ? 'cut' : 'dive');
}

export const playOn = (minutes: number, style: PlayStyle) =>
  playFor(minutes, {
    decisionIntervalMs: style.decisionIntervalMs,
    act: () => actOnce(style),
    milestones,
    isDone,
  });
