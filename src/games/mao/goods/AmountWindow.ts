import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { setUpAmountSlider } from '#shell/controls/setUpAmountSlider';
import { PointingHand } from '#shell/effects/PointingHand';
import type { WindowOptions } from '#shell/window/BaseWindow';
import { GoodsNumWnd } from '../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../windows.ts';
import { pictureUrl } from './goods.ts';

/** An entry of the warehouse with its row in the table. */
export interface StoredGoods {
  readonly type: MaoGoodsType;
  readonly data: MaoGoods;
  readonly num: number;
}

/** A window with a slider that asks for a number of pieces, for example to buy or sell. */
export abstract class AmountWindow<Data> extends MaoPopUp<GoodsNumWnd, Data> {
  constructor(
    private readonly title: string,
    private readonly confirmText: string,
    options: WindowOptions = {},
  ) {
    super(GoodsNumWnd, options);
  }

  protected abstract get goods(): MaoGoods;
  /** Price of one piece in Dav coins. */
  protected abstract get unitPrice(): number;
  protected abstract get maxCount(): number;
  protected abstract confirm(count: number): void;

  /** A hand points to the slider until this number is selected. */
  protected get recommendedCount(): number {
    return 1;
  }

  protected override onConstruct(): void {
    const { view } = this;
    const { m_jianBtn: minusButton, m_jiaBtn: plusButton, m_bar: slider } = view;
    this.setCloseButton(view.m_closeBtn);
    setUpAmountSlider(slider, minusButton, plusButton, () => this.showTotals());
    this.addButton(view.m_okBtn, () => this.confirm(slider.value));
    view.m_title.text = this.title;
    view.m_okBtn.text = this.confirmText;
    view.m_hand.addScript(new PointingHand(() => this.pointingHandTarget(), { pointsFromBelow: true }));
  }

  protected override onShow(): void {
    super.onShow();
    const { Name, Icon, Quality } = this.goods;
    this.view.m_name.text = Name;
    this.view.m_icon.icon = pictureUrl(Icon);
    this.view.m_quality.selectedIndex = Quality;
    this.view.m_bar.max = this.maxCount;
    this.view.m_bar.value = 1;
    this.showTotals();
  }

  /** The middle or the end of the slider, depending on the recommended number. */
  private pointingHandTarget(): DisplayObject | null {
    const { recommendedCount, maxCount } = this;
    const { m_bar, m_end } = this.view;
    if (m_bar.value >= Math.min(recommendedCount, maxCount)) return null;
    return recommendedCount > maxCount / 2 ? m_end : m_bar;
  }

  private showTotals(): void {
    const { m_bar, m_num, m_price, m_weight } = this.view;
    m_num.text = String(m_bar.value);
    m_price.text = formatRounded(this.unitPrice * m_bar.value);
    m_weight.text = formatRounded(this.goods.Weight * m_bar.value);
  }
}

/** Rounds to two decimals, because sums such as 0.1 + 0.2 have many. */
const formatRounded = (value: number) => String(Math.round(value * 100) / 100);
