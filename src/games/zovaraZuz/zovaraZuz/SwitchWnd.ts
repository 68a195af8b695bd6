import type { Handler } from '#engine';
import { Tween } from '#engine';
import { switchWnd } from '#shell/ui/Home.gen';
import { BaseWindow } from '#shell/window/BaseWindow';

const COVERED_DURATION_MS = 500;
const UNCOVER_DURATION_MS = 800;

interface SwitchOptions {
  /** 0 covers the screen and uncovers it again. 1 starts with a covered screen. */
  readonly switch: 0 | 1;
  /** Called while the screen is covered. */
  readonly handler?: Handler;
}

/** Covers the screen while the scene behind it changes. */
export class SwitchWnd extends BaseWindow<switchWnd, SwitchOptions> {
  constructor() {
    super(switchWnd, { isFullWindow: true, closeDispose: true, showEffect: false });
  }

  protected override onShow(): void {
    super.onShow();
    const { m_mask, m_mask_Close, m_mask_Open } = this.view;
    if (this.uiOpenData?.switch === 0) {
      m_mask_Close.play({
        done: () => {
          this.onLoad();
          m_mask_Open.play({ done: () => this.close() });
        },
      });
      return;
    }
    this.onLoad();
    const tweenOptions = { delay: COVERED_DURATION_MS, ease: 'linear', done: () => this.close() } as const;
    Tween.to(m_mask, { fillAmount: 0 }, UNCOVER_DURATION_MS, tweenOptions);
  }

  private onLoad(): void {
    this.uiOpenData?.handler?.run();
    this.bringToTop();
  }
}
