/*
 * Asks whether to sell the ore in the bag and, on a yes, passes its total price and its stacks to
 * the reward window. Nothing is paid or removed here; that happens when the player takes the coins
 * there.
 */
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { totalOreValue } from './bag.ts';
import { MiningSellRewardWindow } from './MiningSellRewardWindow.ts';
import { SellWnd } from './ui/GameMining.gen.ts';

/** Offers to sell all ore at once. */
export class MiningSellConfirmWindow extends PopUp<SellWnd> {
  constructor() {
    super(SellWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_noBtn, () => this.close());
    this.addButton(this.view.m_yesBtn, () => {
      this.close();
      this.sellAllOre();
    });
  }

  private sellAllOre(): void {
    const coin = totalOreValue();
    // Tools and passes stay out of the sale. `filter` makes a new array, so `finishSale` can
    // remove stacks from the bag while it loops over this list.
    const allOre = GameData.inst.MiningBag.filter(({ type }) => type === MiningItemType.Ore);
    if (coin > 0) WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin, list: allOre });
    else Tips.showTips('背包里还没有矿石，先去挖一点');
  }
}
