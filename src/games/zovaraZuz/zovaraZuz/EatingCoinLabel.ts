import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import { valueLabel } from '#shell/controls/showValue';
import { WindowMgr } from '#shell/window/WindowMgr';
import { EatingCoin } from '../ui/ZovaraZuz.gen.ts';
import { EatingCoinWnd } from './EatingCoinWnd.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

/** Shows the player's coins. A tap opens a window where the player can watch a video to get more. */
export const EatingCoinLabel = valueLabel(
  EatingCoin,
  EventNames.MVC_CASH_CHANGE,
  () => Utils.FormatCoin(ZovaraZuzData.inst.coin),
  () => WindowMgr.Instance.openWindow(EatingCoinWnd, { level: 0 }),
);
