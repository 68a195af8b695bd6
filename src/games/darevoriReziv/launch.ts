/*
 * Registers how the game is launched: the path of its UI package, the binder for its generated
 * classes, the coin label that replaces the plain one, and the window to open.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DarevoriRezivGameWnd } from './DarevoriRezivGameWnd.ts';
import { CoinLabel, DarevoriRezivUiBinder } from './ui/GameDarevoriReziv.gen.ts';
import { UwAddCoinWnd } from './windows/UwAddCoinWnd.ts';

/** Shows the player's coins. A press opens a window where the player can get more. */
const DarevoriRezivCoinLabel = valueLabel(
  CoinLabel,
  EventNames.MVC_UIWORD_COIN_CHANGE,
  () => GameData.inst.UIWordCoin,
  () => WindowMgr.Instance.openWindow(UwAddCoinWnd),
);

addLaunch('launchDarevoriReziv', {
  path: 'subpack2/fgui/GameDarevoriReziv',
  bindAll: DarevoriRezivUiBinder.bindAll,
  customClasses: [DarevoriRezivCoinLabel],
  figures: ['DarevoriReziv/nanhai'],
  // A function, so that importing this module only registers the launch and the window waits until
  // `open` is called.
  open: () => WindowMgr.Instance.openWindow(DarevoriRezivGameWnd),
});
