import { setUpAmountSlider } from '#shell/controls/setUpAmountSlider';
import { PopUp } from '#shell/window/PopUp';
import { ShopBuyNumWnd } from './ui/ZezOzovud.gen.ts';

/** The player chooses a number of pieces, at least one, and confirms. */
export abstract class AmountWindow<Data> extends PopUp<ShopBuyNumWnd, Data> {
  constructor(private readonly page: 'buy' | 'discard' = 'buy') {
    super(ShopBuyNumWnd);
  }

  protected abstract get maxCount(): number;
  protected abstract confirm(count: number): void;
  /** Returns a line below the slider, for example the total price. */
  protected summaryFor(_count: number): string {
    return '';
  }

  protected override onConstruct(): void {
    const { m_c1, m_closeBtn, m_cutBtn, m_addBtn, m_buyBtn, m_dqBtn: discardButton, m_slider } = this.view;
    m_c1.selectedPage = this.page;
    this.setCloseButton(m_closeBtn);
    setUpAmountSlider(m_slider, m_cutBtn, m_addBtn, () => this.showSummary());
    // Each page shows one of these buttons.
    for (const button of [m_buyBtn, discardButton]) {
      this.addButton(button, () => {
        this.confirm(m_slider.value);
        this.close();
      });
    }
  }

  protected override onShow(): void {
    super.onShow();
    const { m_slider } = this.view;
    m_slider.max = this.maxCount;
    m_slider.value = 1;
    this.showSummary();
  }

  private showSummary(): void {
    const { m_sumTF, m_slider } = this.view;
    m_sumTF.text = this.summaryFor(m_slider.value);
  }
}
