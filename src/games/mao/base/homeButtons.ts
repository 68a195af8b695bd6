/*
 * Links the buttons of the home window to what they open, and prepares the posters and optional
 * buttons. `homeButtonClickHandlers` only builds a flat list of button and function pairs; nothing
 * is attached here. The posters are used twice: `postersOf` pairs them with bosses by position,
 * then `showPosters` draws them and `posterHandlers` starts a raid against the same boss, so
 * picture and raid can't drift apart. `setUpOptionalButtons` deals with visibility separately from
 * the click functions.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Handler } from '#engine';
import { canShowMoreGames } from '#platform/gates';
import { launch } from '#shell/launch/launch';
import { setUpClearDataButton, setUpPlatformButtons } from '#shell/launch/platformButtons';
import { VideoBoxGate } from '#shell/launch/VideoBoxGate';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BenefitWnd } from '../goods/collection/BenefitWnd.ts';
import { JiJiaWnd } from '../goods/collection/JiJiaWnd.ts';
import { MaoBoxWindow } from '../goods/collection/MaoBoxWindow.ts';
import { MaoCatalogueWindow } from '../goods/collection/MaoCatalogueWindow.ts';
import { MaoSkinWindow } from '../goods/collection/MaoSkinWindow.ts';
import { pictureUrl } from '../goods/goods.ts';
import { bossOf, isBossDefeated } from '../raid/bosses.ts';
import type { HomeWnd } from '../ui/DovaVev.gen.ts';
import { GunShopWnd } from './GunShopWnd.ts';
import { MaoBossSelectWindow } from './MaoBossSelectWindow.ts';
import { MaoEquipmentWindow } from './MaoEquipmentWindow.ts';
import type { MaoHomeWnd } from './MaoHomeWnd.ts';
import { openStartWindow } from './MaoStartWindow.ts';

/**
 * Read once, when this module loads, so every handler below uses the same manager.
 */
const windows = WindowMgr.Instance;

/** Bosses on the posters that lead directly to a boss raid. */
const POSTER_BOSS_IDS = [2, 3, 8, 7] as const;

/** The posters at the base with their bosses. */
const postersOf = ({ m_bossBtn0, m_bossBtn1, m_bossBtn2, m_bossBtn3 }: HomeWnd) =>
  [m_bossBtn0, m_bossBtn1, m_bossBtn2, m_bossBtn3].map((poster, i) => ({
    poster,
    boss: bossOf(POSTER_BOSS_IDS[i]),
  }));

/**
 * The defeats are read at the moment of the call, so a poster changes from 'wanted' to 'beaten'
 * only when this runs again. Posters and ids are matched by index: `m_bossBtn2` is at index 2 and
 * therefore gets boss 8, not boss 2.
 */
export function showPosters(view: HomeWnd): void {
  for (const { poster, boss } of postersOf(view)) {
    poster.icon = pictureUrl(`${boss.Icon}_head`);
    poster.m_state.selectedPage = isBossDefeated(boss) ? 'beaten' : 'wanted';
  }
}

/**
 * The functions take no arguments, so whatever an action needs, such as `home` or a boss, is
 * captured while the list is built.
 */
type ClickHandlers = readonly (readonly [button: DisplayObject, onClick: () => void])[];

/** The function to call for each button of the home window. */
export const homeButtonClickHandlers = (view: HomeWnd, home: MaoHomeWnd): ClickHandlers => [
  ...raidButtonHandlers(view, home),
  ...posterHandlers(view),
  ...goodsButtonHandlers(view),
  ...otherGameButtonHandlers(view),
  [view.m_closeBtn, () => leaveGame(home)],
];

/** `yx` is a raid at night. */
const raidButtonHandlers = (view: HomeWnd, home: MaoHomeWnd): ClickHandlers => [
  [view.m_startGameBtn, () => runAfterVideoBox(home, () => openStartWindow())],
  [view.m_levelBtn, () => openStartWindow()],
  [view.m_yxGameBtn, () => runAfterVideoBox(home, () => openStartWindow({ yx: true }))],
  [view.m_bossBtn, () => windows.openWindow(MaoBossSelectWindow)],
];

/** On some platforms, the player first has to tap open a box. */
function runAfterVideoBox(home: MaoHomeWnd, action: () => void): void {
  // The action is handed over instead of being called here, so the gate decides when the start
  // window opens. `m_levelBtn` and the posters don't pass through it.
  VideoBoxGate.Instance.showWnd(Handler.create(home, action));
}

/**
 * `level` carries the boss's ID here, together with `Boss: true`, so the two options belong
 * together.
 */
const posterHandlers = (view: HomeWnd): ClickHandlers =>
  postersOf(view).map(({ poster, boss }) => [poster, () => openStartWindow({ Boss: true, level: boss.ID })]);

/** Equipment, collections and gifts. */
const goodsButtonHandlers = (view: HomeWnd): ClickHandlers => [
  [view.m_gunShopBtn, () => windows.openWindow(GunShopWnd)],
  [view.m_eqBtn, () => windows.openWindow(MaoEquipmentWindow)],
  [view.m_ktBtn, () => windows.openWindow(MaoBoxWindow)],
  [view.m_qdjjBtn, () => windows.openWindow(JiJiaWnd)],
  [view.m_skinBtn, () => windows.openWindow(MaoSkinWindow)],
  [view.m_catalogueBtn, () => windows.openWindow(MaoCatalogueWindow)],
  [view.m_flBtn0, () => windows.openWindow(BenefitWnd, { gift: 0 })],
  [view.m_flBtn1, () => windows.openWindow(BenefitWnd, { gift: 1 })],
];

const otherGameButtonHandlers = (view: HomeWnd): ClickHandlers => [
  [view.m_fishBtn, () => launch('launchRirUzav')],
  [view.m_godWpBtn, () => launch('launchZezOzovud')],
  [view.m_hxsyBtn, () => launch('launchChemistry')],
  [view.m_moreGBtn, () => launch('openGameList')],
];

/**
 * Closing the window alone would not announce the return to the main screen, so the event is sent
 * as well, before the window closes.
 */
function leaveGame(home: MaoHomeWnd): void {
  EventBus.Send(EventNames.MVC_GO_HOME);
  home.close();
}

/** Hides the buttons that the current platform doesn't support. */
export function setUpOptionalButtons(view: HomeWnd, home: MaoHomeWnd): void {
  setUpPlatformButtons(view);
  // The arrow function keeps `home` as the receiver of `onSaveDeleted`; passing the bare method
  // would lose it.
  setUpClearDataButton(view.m_zxBtn, home, () => home.onSaveDeleted());
  // This comes after `setUpPlatformButtons`, so `canShowMoreGames` has the last word on this
  // button.
  view.m_moreGBtn.visible = canShowMoreGames();
}
