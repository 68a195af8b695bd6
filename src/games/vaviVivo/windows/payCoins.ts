import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { spend } from '#savedata/spend';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishVideoCoinWnd } from './FishVideoCoinWnd.ts';

/**
 * Takes the coins and returns true. If the player has too few, opens a window where they can watch a video to get coins,
 * and returns false.
 */
export function payCoins(price: number): boolean {
  if (spend(GameData.inst, 'fishCoin', price)) return true;
  Tips.showTips('金币不足！');
  WindowMgr.Instance.openWindow(FishVideoCoinWnd);
  return false;
}
