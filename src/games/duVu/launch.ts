/*
 * Importing this module registers the game under `launchDuVu` as a side effect, with its package
 * path, UI bindings, a coin label that reads the saved `DuvuCoin`, and the callback that opens its
 * window.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DuVuGameWnd } from './DuVuGameWnd.ts';
import { CoinLabel, DuVuUiBinder } from './ui/GameDuVu.gen.ts';

const DuVuCoinLabel = valueLabel(CoinLabel, EventNames.MVC_MALOCASH_CHANGE, () => GameData.inst.DuvuCoin);

addLaunch('launchDuVu', {
  path: 'subpack2/fgui/GameDuVu',
  bindAll: DuVuUiBinder.bindAll,
  customClasses: [DuVuCoinLabel],
  figures: ['DuVu/player'],
  open: () => WindowMgr.Instance.openWindow(DuVuGameWnd),
});
