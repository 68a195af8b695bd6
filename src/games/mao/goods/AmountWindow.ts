import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { setUpAmountSlider } from '#shell/controls/setUpAmountSlider';
import { PointingHand } from '#shell/effects/PointingHand';
import type { WindowOptions } from '#shell/window/BaseWindow';
import { GoodsNumWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { pictureOf } from './goods.ts';

/** Goods of one kind in a list of the warehouse. */
export interface StoredGoods {
  readonly type: MaoGoodsType;
  readonly data: MaoGoods;
  readonly num: number;
}

/** Asks how many pieces of some goods, then does it. */
export abstract class AmountWindow<Data> extends MaoPopUp<GoodsNumWnd, Data> {
  constructor(
    private readonly title: string,
    private readonly act: string,
    traits: WindowOptions = {},
  ) {
    super(GoodsNumWnd, traits);
  }

  protected abstract get goods(): MaoGoods;
  /** What a single piece costs or brings. */
  protected abstract get unitPrice(): number;
  /** How many there can be. */
  protected abstract get most(): number;
  protected abstract confirm(count: number): void;

  /** With fewer a hand points at the bar. */
  protected get wanted(): number {
    return 1;
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_jiaBtn, m_jianBtn, m_okBtn, m_title, m_bar, m_hand } = this.view;
    this.setCloseButton(m_closeBtn);
    setUpAmountSlider(m_bar, m_jianBtn, m_jiaBtn, () => this.showSum());
    this.addButton(m_okBtn, () => this.confirm(m_bar.value));
    m_title.text = this.title;
    m_okBtn.text = this.act;
    m_hand.addScript(new PointingHand(() => this.placeOfWanted()));
  }

  protected override onShow(): void {
    super.onShow();
    const { Name, Icon, Quality } = this.goods;
    this.view.m_name.text = Name;
    this.view.m_icon.icon = pictureOf(Icon);
    this.view.m_quality.selectedIndex = Quality;
    this.view.m_bar.max = this.most;
    this.view.m_bar.value = 1;
    this.showSum();
  }

  /** Half of all, or all. */
  private placeOfWanted(): DisplayObject | null {
    const { wanted, most } = this;
    const { m_bar, m_end } = this.view;
    if (m_bar.value >= Math.min(wanted, most)) return null;
    return wanted > most / 2 ? m_end : m_bar;
  }

  private showSum(): void {
    const { m_bar, m_num, m_price, m_weight } = this.view;
    m_num.text = String(m_bar.value);
    m_price.text = short(this.unitPrice * m_bar.value);
    m_weight.text = short(this.goods.Weight * m_bar.value);
  }
}

/** Without the long tails that sums of decimals have. */
const short = (value: number) => String(Math.round(value * 100) / 100);
