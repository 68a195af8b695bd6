/*
 * Registers how the game is launched: the UI package to load, the classes to bind and the window
 * to open. The coin label reads the saved coins, is tied to the coin change event and opens the
 * coin window.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CoinLabel, ZaRudUiBinder } from './ui/GameZaRUD.gen.ts';
import { ZaRudCoinWnd } from './windows/ZaRudCoinWnd.ts';
import { ZaRudGameWnd } from './ZaRudGameWnd.ts';

const ZaRudCoinLabel = valueLabel(
  CoinLabel,
  EventNames.MVC_ZARUD_COIN_CHANGE,
  () => GameData.inst.zaRUDGold,
  () => WindowMgr.Instance.openWindow(ZaRudCoinWnd),
);

addLaunch('launchZaRUD', {
  path: 'subpack2/fgui/GameZaRUD',
  bindAll: ZaRudUiBinder.bindAll,
  customClasses: [ZaRudCoinLabel],
  figures: ['ZaRUD/role_1'],
  open: () => WindowMgr.Instance.openWindow(ZaRudGameWnd),
});
