/*
 * Lets the player choose how many fish of one kind to sell, and then makes the sale. The slider
 * holds the chosen count, which the two buttons also change, and both the coin text and the
 * proceeds are derived from it. The fish id comes from the data that the window was opened with.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { repeatWhileHeld } from '#shell/controls/repeatWhileHeld';
import { PopUp } from '#shell/window/PopUp';
import { fishPictureUrl } from '../pictures.ts';
import { SellWnd } from '../ui/GameRirUzav.gen.ts';

/** Sells some or all fish of one kind. */
export class RirUzavSellWindow extends PopUp<SellWnd, { readonly fishId: number }> {
  constructor() {
    super(SellWnd);
  }

  protected override onConstruct(): void {
    const { m_bar, m_closeBtn, m_sellBtn, m_jiaBtn, m_jianBtn } = this.view;
    m_bar.listen('change', this, this.showCoin);
    this.setCloseButton(m_closeBtn);
    this.addButton(m_sellBtn, () => this.sellFish());
    repeatWhileHeld(m_jiaBtn, () => this.increaseCount());
    repeatWhileHeld(m_jianBtn, () => this.decreaseCount());
  }

  protected override onShow(): void {
    super.onShow();
    const { m_bar, m_nameTF, m_icon } = this.view;
    m_bar.max = GameData.inst.hasFishBagCount(this.fishId);
    m_bar.value = 1;
    m_nameTF.text = this.fishRow?.Name ?? '';
    m_icon.icon = fishPictureUrl(this.fishId);
    // The text is filled in directly, without relying on a change event from the assignments
    // above.
    this.showCoin();
  }

  private get fishId(): number {
    return this.uiOpenData?.fishId ?? 0;
  }
  private get fishRow() {
    return TableMgr.inst.sys_RirUzav.getData(this.fishId);
  }
  /**
   * 3 fish at a price of 20 give 60. A fish without a table row gives 0.
   */
  private get totalPrice(): number {
    return this.view.m_bar.value * (this.fishRow?.Price ?? 0);
  }

  private showCoin(): void {
    const { m_coinTF, m_bar } = this.view;
    m_coinTF.text = `${m_bar.value}条，共${this.totalPrice}金币`;
  }

  private increaseCount(): void {
    const { m_bar } = this.view;
    if (m_bar.value < m_bar.max) m_bar.value++;
    this.showCoin();
  }

  /** This button stops at 2. For a single fish, players use the slider, or keep the initial number. */
  private decreaseCount(): void {
    const { m_bar } = this.view;
    if (m_bar.value > 2) m_bar.value--;
    this.showCoin();
  }

  private sellFish(): void {
    const { value: count } = this.view.m_bar;
    // At 0 nothing is sold and the window stays open.
    if (count <= 0) return;
    GameData.inst.RirUzavCoin += this.totalPrice;
    GameData.inst.delFishBag(this.fishId, count);
    // Sent after the fish have left the bag, because `showFishComp` checks the bag to decide
    // whether its panel stays visible.
    EventBus.Send(EventNames.MVC_SELL_FISH, [this.fishId]);
    this.close();
    SoundMgr.instance.playSound('RirUzav/sell');
    Tips.showTips('出售成功');
  }
}
