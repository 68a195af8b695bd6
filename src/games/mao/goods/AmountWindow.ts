import type { MaoGoods } from '#core/rows/dav';
import type { DisplayObject } from '#engine';
import { within } from '#engine';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { repeatWhileHeld } from '#shell/controls/repeatWhileHeld';
import { PointingHand } from '#shell/effects/PointingHand';
import type { WindowTraits } from '#shell/window/BaseWindow';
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
    traits: WindowTraits = {},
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
    const { m_closeBtn, m_jiaBtn, m_jianBtn, m_okBtn, m_title, m_bar } = this.view;
    this.setCloseButton(m_closeBtn);
    repeatWhileHeld(m_jiaBtn, () => this.choose(this.count + 1));
    repeatWhileHeld(m_jianBtn, () => this.choose(this.count - 1));
    this.addButton(m_okBtn, () => this.confirm(this.count));
    m_title.text = this.title;
    m_okBtn.text = this.act;
    m_bar.listen('change', this, () => this.choose(this.count));
    this.view.m_hand.addScript(new PointingHand(() => this.placeOfWanted()));
  }

  protected override onShow(): void {
    super.onShow();
    const { Name, Icon, Quality } = this.goods;
    this.view.m_name.text = Name;
    this.view.m_icon.icon = pictureOf(Icon);
    this.view.m_quality.selectedIndex = Quality;
    this.view.m_bar.max = this.most - 1;
    this.choose(1);
  }

  /** One piece is the least: the bar begins there. */
  private get count(): number {
    return this.view.m_bar.value + 1;
  }

  /** Half of all, or all. */
  private placeOfWanted(): DisplayObject | null {
    const { wanted, most } = this;
    if (this.count >= Math.min(wanted, most)) return null;
    return wanted > most / 2 ? this.view.m_end : this.view.m_bar;
  }

  private choose(wanted: number): void {
    const count = within(wanted, 1, this.most);
    this.view.m_bar.value = count - 1;
    this.view.m_num.text = String(count);
    this.view.m_price.text = short(this.unitPrice * count);
    this.view.m_weight.text = short(this.goods.Weight * count);
  }
}

/** Without the long tails that sums of decimals have. */
const short = (value: number) => String(Math.round(value * 100) / 100);
