/*
 * Registers how this game is launched, together with a label class tied to the saved coins and
 * their change event.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RirUzavGameWnd } from './RirUzavGameWnd.ts';
import { CashLabel, RirUzavUiBinder } from './ui/GameRirUzav.gen.ts';

/**
 * The coins are read inside a function, so each call gets the current amount.
 */
const RirUzavCashLabel = valueLabel(
  CashLabel,
  EventNames.MVC_RIRUZAVCASH_CHANGE,
  () => GameData.inst.RirUzavCoin,
);

addLaunch('launchRirUzav', {
  path: 'subpack2/fgui/GameRirUzav',
  bindAll: RirUzavUiBinder.bindAll,
  customClasses: [RirUzavCashLabel],
  figures: ['RirUzav/angler'],
  open: () => WindowMgr.Instance.openWindow(RirUzavGameWnd),
});
