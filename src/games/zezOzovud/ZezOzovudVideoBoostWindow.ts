import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { BoostWnd } from './ui/ZezOzovud.gen.ts';

/** By boost. */
const MINUTES: readonly [attack: number, income: number] = [30, 10];

interface Boost {
  /** 0 for attack, 1 for income. */
  readonly type: number;
}

/** Doubles something for some minutes, for a video. */
export class ZezOzovudVideoBoostWindow extends PopUp<BoostWnd, Boost> {
  constructor() {
    super(BoostWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.addVideoButton(this.view.m_videoBtn, () => {
      const type = this.view.m_c1.selectedIndex === 0 ? 0 : 1;
      this.dismiss(EventNames.MVC_Video_Reward, [type, MINUTES[type]]);
    });
  }

  protected override onShow(): void {
    super.onShow();
    const type = this.uiOpenData?.type ?? 0;
    this.view.m_c1.selectedIndex = type;
    this.view.m_infoTF.text = `${MINUTES[type]}${type === 0 ? '分钟攻击X2' : '分钟收入X2'}`;
  }
}
