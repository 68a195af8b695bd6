import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CoinLabel } from '../ui/DovaVev.gen.ts';
import { MaoCoinWindow } from './MaoCoinWindow.ts';

/** Shows the number of Dav coins. A press opens the window with more coins. */
export const MaoCoinLabel = valueLabel(
  CoinLabel,
  EventNames.MVC_CASHMAO_CHANGE,
  () => GameData.inst.CoinMao,
  () => WindowMgr.Instance.openWindow(MaoCoinWindow),
);
