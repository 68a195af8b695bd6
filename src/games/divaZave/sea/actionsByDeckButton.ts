/*
 * Ties the buttons on deck to callbacks that open windows, show tips, start a video or launch
 * another game. A callback that depends on the sea asks `getSession` when it runs, so a map built
 * once still acts on the session that is current then. The helpers further down look at the saved
 * fish and bait counts first, and either open a window or tell the player what stands in the way.
 */
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Handler } from '#engine';
import { GameData } from '#savedata/GameData';
import { isGameAvailable, launch } from '#shell/launch/launch';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { AddBaitWnd } from '../knife/AddBaitWnd.ts';
import { CollectionWnd } from '../knife/CollectionWnd.ts';
import { DivaZaveWnd } from '../knife/DivaZaveWnd.ts';
import { ToolsWnd } from '../knife/ToolsWnd.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveLevelListWindow } from './DivaZaveLevelListWindow.ts';
import { DivaZaveMapWindow } from './DivaZaveMapWindow.ts';
import { DivaZavePauseWindow } from './DivaZavePauseWindow.ts';
import { stopWavesSound } from './music.ts';
import type { SeaSession } from './SeaSession.ts';

/** Number of extra fish that can be stored after a video. */
const EXTRA_FISH_SLOTS = 10;

const windowMgr = WindowMgr.Instance;

/** Returns what each button on deck does. `getSession` returns the current session when a button is pressed. */
export function actionsByDeckButton(
  ui: GameUI,
  owner: object,
  getSession: () => SeaSession,
): Map<DisplayObject, () => void> {
  // The outer call fixes the game's name while the map is built; the function it returns runs on
  // the press.
  const openOtherGame = (game: string) => () => {
    // The waves loop without end, so they must stop before another game starts. If the game isn't
    // available, the player stays on deck and keeps hearing them.
    if (isGameAvailable(game)) stopWavesSound();
    launch(game);
  };
  return new Map<DisplayObject, () => void>([
    [ui.m_dyBtn, () => prepareDive(getSession())],
    [ui.m_ccBtn, () => openCuttingBoard(getSession())],
    [ui.m_cleanBtn, () => getSession().visitors.openCleaningBoard()],

    [ui.m_toolsBtn, () => windowMgr.openWindow(ToolsWnd, { mapId: getSession().mapId })],
    [ui.m_tjBtn, () => windowMgr.openWindow(CollectionWnd, { mapId: getSession().mapId })],
    [ui.m_mapBtn, () => windowMgr.openWindow(DivaZaveMapWindow)],
    [ui.m_baitBtn, () => openBaitWindow(getSession())],
    [ui.m_bagBtn, () => watchVideo(owner, () => enlargeFishStorage(getSession()))],
    [ui.m_pauseBtn, () => windowMgr.openWindow(DivaZavePauseWindow)],

    [ui.m_rirUzavBtn, openOtherGame('launchRirUzav')],
    [ui.m_fishBtn, openOtherGame('launchVaviVivo')],
    [ui.m_gamesBtn, openOtherGame('openGameList')],
  ]);
}

/** A dive needs bait and space for fish. It starts when the player closes the window that offers better tackle. */
function prepareDive({ mapId, dive }: SeaSession): void {
  // Storage is checked before bait: with full storage and no bait, only the storage tip appears.
  if (dive.isFishStorageFull) {
    Tips.showTips('鱼舱满了，先去切鱼吧！');
    return;
  }
  // A negative count means unlimited bait, so only exactly 0 blocks the dive; -1 passes.
  const hasBait = GameData.inst.getBaitNum(mapId) !== 0;
  if (hasBait) {
    // `dive` goes along with its method, because a bare reference to `startGame` would lose its
    // `this`.
    const handler = Handler.create(dive, dive.startGame);
    windowMgr.openWindow(DivaZaveLevelListWindow, { mapId, handler });
  } else {
    windowMgr.openWindow(AddBaitWnd, { mapId });
    Tips.showTips('鱼饵用完了！');
  }
}

function openCuttingBoard({ mapId }: SeaSession): void {
  if (GameData.inst.getFishListNum(mapId) > 0) windowMgr.openWindow(DivaZaveWnd, { mapId });
  else Tips.showTips('暂无渔获，请去钓鱼！');
}

function openBaitWindow({ mapId }: SeaSession): void {
  // Zero still counts as limited, so an empty supply opens the window, while -1 leads to the tip.
  const isBaitLimited = GameData.inst.getBaitNum(mapId) >= 0;
  if (isBaitLimited) windowMgr.openWindow(AddBaitWnd, { mapId });
  else Tips.showTips('今天的鱼饵用不完！');
}

function enlargeFishStorage({ mapId }: SeaSession): void {
  // The new size builds on the saved one, so rewards add up: 20 becomes 30, then 40.
  const slots = GameData.inst.getFishMaxNum(mapId);
  GameData.inst.setFishMaxNum(mapId, slots + EXTRA_FISH_SLOTS);
}
