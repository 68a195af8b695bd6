import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishVideoCoinWnd } from './FishVideoCoinWnd.ts';

/** Takes a price out of the purse. Who has less pays nothing and is shown where to get more. */
export function payCoins(price: number): boolean {
  const { fishCoin } = GameData.inst;
  if (fishCoin < price) {
    Tips.showTips('金币不足！');
    WindowMgr.Instance.openWindow(FishVideoCoinWnd);
    return false;
  }
  GameData.inst.fishCoin = fishCoin - price;
  return true;
}
