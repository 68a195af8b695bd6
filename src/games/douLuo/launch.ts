/*
 * Registers the game under `launchDouLuo`, with its UI package, its generated classes, and coin
 * and power labels that read the save data.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DouLuoGameWnd } from './DouLuoGameWnd.ts';
import { CoinLabel, DouLuoUiBinder, PowerLabel } from './ui/GameDouLuo.gen.ts';
import { DlAddCoinWnd } from './windows/DlAddCoinWnd.ts';

/**
 * The last function opens the window that offers coins for a video.
 */
const DouLuoCoinLabel = valueLabel(
  CoinLabel,
  EventNames.MVC_CASH_CHANGE,
  () => GameData.inst.DlCoin,
  () => WindowMgr.Instance.openWindow(DlAddCoinWnd),
);
/**
 * Unlike the coin label, it is given no window to open.
 */
const DouLuoPowerLabel = valueLabel(PowerLabel, EventNames.MVC_SX_CHANGED, () => GameData.inst.DlRoleSX.HL);

addLaunch('launchDouLuo', {
  path: 'subpack2/fgui/GameDouLuo',
  bindAll: DouLuoUiBinder.bindAll,
  customClasses: [DouLuoCoinLabel, DouLuoPowerLabel],
  figures: ['DL/tafangrenwu'],
  open: () => WindowMgr.Instance.openWindow(DouLuoGameWnd),
});
