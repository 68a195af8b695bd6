import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { BoostWnd } from './ui/ZezOzovud.gen.ts';

/** How long each boost lasts. */
const BOOST_MINUTES: readonly [attack: number, income: number] = [30, 10];

interface BoostOffer {
  /** 0 for attack, 1 for income. */
  readonly type: number;
}

/** Offers a boost for watching a video: double attack or double income for some minutes. */
export class ZezOzovudVideoBoostWindow extends PopUp<BoostWnd, BoostOffer> {
  constructor() {
    super(BoostWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => {
      const type = this.view.m_c1.selectedIndex === 0 ? 0 : 1;
      this.dismiss(EventNames.MVC_Video_Reward, [type, BOOST_MINUTES[type]]);
    });
  }

  protected override onShow(): void {
    super.onShow();
    const type = this.uiOpenData?.type ?? 0;
    const boostedValue = type === 0 ? '攻击' : '收入';
    this.view.m_c1.selectedIndex = type;
    this.view.m_infoTF.text = `${BOOST_MINUTES[type]}分钟${boostedValue}X2`;
  }
}
