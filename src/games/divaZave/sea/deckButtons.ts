/*
 * Builds a lookup from deck button to the action that a press should run. Actions that concern a
 * sea call `trip` late, at the press or when the video's reward arrives, and hand the result to a
 * small helper. These helpers take only `mapId`, and for diving also `dive`, from the trip.
 * Everything else they need is read from the save at that moment, so no count is cached here.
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
import { silenceWaves } from './music.ts';
import type { Trip } from './Trip.ts';

/** A video makes room for so many more fish. */
const MORE_ROOM = 10;

const windows = WindowMgr.Instance;

/** What each button on deck does. `trip` is the one under way when it is pressed. */
export function deckButtons(ui: GameUI, owner: object, trip: () => Trip): Map<DisplayObject, () => void> {
  // Called three times while the map is built, once per game; nothing launches until the returned
  // function runs.
  const leaveFor = (game: string) => () => {
    // Silencing depends on availability, but `launch` is called either way. An unavailable game
    // therefore leaves the waves playing on deck.
    if (isGameAvailable(game)) silenceWaves();
    launch(game);
  };
  return new Map<DisplayObject, () => void>([
    [ui.m_dyBtn, () => askToDive(trip())],
    [ui.m_ccBtn, () => openCutting(trip())],
    [ui.m_cleanBtn, () => trip().visitors.clean()],

    [ui.m_toolsBtn, () => windows.openWindow(ToolsWnd, { mapId: trip().mapId })],
    [ui.m_tjBtn, () => windows.openWindow(CollectionWnd, { mapId: trip().mapId })],
    [ui.m_mapBtn, () => windows.openWindow(DivaZaveMapWindow)],
    [ui.m_baitBtn, () => openBait(trip())],
    [ui.m_bagBtn, () => watchVideo(owner, () => addRoom(trip()))],
    [ui.m_pauseBtn, () => windows.openWindow(DivaZavePauseWindow)],

    [ui.m_rirUzavBtn, leaveFor('launchRirUzav')],
    [ui.m_fishBtn, leaveFor('launchVaviVivo')],
    [ui.m_gamesBtn, leaveFor('openGameList')],
  ]);
}

function askToDive({ mapId, dive }: Trip): void {
  // A full hold ends the check here, so the player is sent to cut fish before bait matters.
  // Otherwise 5 or -1 bait leads to the level list, and 0 to the bait window.
  if (dive.isHoldFull) {
    Tips.showTips('鱼舱满了，先去切鱼吧！');
  } else if (GameData.inst.getBaitNum(mapId) !== 0) {
    // The level list receives the start of the dive as a handler bound to `dive`, so nothing
    // starts in this function.
    const handler = Handler.create(dive, dive.startGame);
    windows.openWindow(DivaZaveLevelListWindow, { mapId, handler });
  } else {
    windows.openWindow(AddBaitWnd, { mapId });
    Tips.showTips('鱼饵用完了！');
  }
}

function openCutting({ mapId }: Trip): void {
  // The cutting window opens only with at least one stored fish.
  if (GameData.inst.getFishListNum(mapId) > 0) windows.openWindow(DivaZaveWnd, { mapId });
  else Tips.showTips('暂无渔获，请去钓鱼！');
}

function openBait({ mapId }: Trip): void {
  // Below zero stands for endless bait, for which there is nothing to add.
  if (GameData.inst.getBaitNum(mapId) >= 0) windows.openWindow(AddBaitWnd, { mapId });
  else Tips.showTips('今天的鱼饵用不完！');
}

/**
 * Reads the saved room and writes it back larger: 15 becomes 25. No upper limit is applied here.
 */
const addRoom = ({ mapId }: Trip) =>
  GameData.inst.setFishMaxNum(mapId, GameData.inst.getFishMaxNum(mapId) + MORE_ROOM);
