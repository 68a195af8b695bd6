/*
 * Registers the mining game's launch entry: its UI package path, the binder and coin label class
 * for that package, and a callback that opens the game window.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { MiningGameWnd } from './MiningGameWnd.ts';
import { CoinLabel, MiningUiBinder } from './ui/GameMining.gen.ts';

/**
 * The balance is passed as a function, so nothing reads the save data while this module loads.
 */
const MiningCashLabel = valueLabel(CoinLabel, EventNames.MVC_ORE_CASH_CHANGE, () => GameData.inst.MiningCoin);

addLaunch('launchMining', {
  path: 'subpack2/fgui/GameMining',
  bindAll: MiningUiBinder.bindAll,
  customClasses: [MiningCashLabel],
  open: () => WindowMgr.Instance.openWindow(MiningGameWnd),
});
