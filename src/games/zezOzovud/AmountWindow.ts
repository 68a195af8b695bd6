import { setUpAmountSlider } from '#shell/controls/setUpAmountSlider';
import { PopUp } from '#shell/window/PopUp';
import { ShopBuyNumWnd } from './ui/ZezOzovud.gen.ts';

/** Asks how many, at least one, then does it. */
export abstract class AmountWindow<Data> extends PopUp<ShopBuyNumWnd, Data> {
  constructor(private readonly page: 'buy' | 'discard' = 'buy') {
    super(ShopBuyNumWnd);
  }

  protected abstract get most(): number;
  protected abstract confirm(count: number): void;
  /** What that many come to. */
  protected sumOf(_count: number): string {
    return '';
  }

  protected override onConstruct(): void {
    const { m_c1, m_closeBtn, m_cutBtn, m_addBtn, m_buyBtn, m_dqBtn, m_slider } = this.view;
    m_c1.selectedPage = this.page;
    this.setCloseButton(m_closeBtn);
    setUpAmountSlider(m_slider, m_cutBtn, m_addBtn, () => this.showSum());
    for (const button of [m_buyBtn, m_dqBtn]) {
      this.addButton(button, () => {
        this.confirm(m_slider.value);
        this.close();
      });
    }
  }

  protected override onShow(): void {
    super.onShow();
    const { m_slider } = this.view;
    m_slider.max = this.most;
    m_slider.value = 1;
    this.showSum();
  }

  private showSum(): void {
    const { m_sumTF, m_slider } = this.view;
    m_sumTF.text = this.sumOf(m_slider.value);
  }
}
