import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishVideoCoinWnd } from './FishVideoCoinWnd.ts';

/** Takes a price out of the purse. Who has less pays nothing and is shown where to get more. */
export function payCoins(price: number): boolean {
  if (spend(GameData.inst, 'fishCoin', price)) return true;
  Tips.showTips('金币不足！');
  WindowMgr.Instance.openWindow(FishVideoCoinWnd);
  return false;
}
