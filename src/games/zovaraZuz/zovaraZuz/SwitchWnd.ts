import type { Handler } from '#engine';
import { Tween } from '#engine';
import { switchWnd } from '#shell/ui/Home.gen';
import { BaseWindow } from '#shell/window/BaseWindow';

const COVERED_DURATION_MS = 500;
const UNCOVER_DURATION_MS = 800;

/** How the screen looks when the window opens. */
export enum SwitchStart {
  Uncovered = 0,
  Covered = 1,
}

interface SwitchOptions {
  readonly switch: SwitchStart;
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
    if (this.uiOpenData?.switch === SwitchStart.Uncovered) this.coverAndUncover();
    else this.uncover();
  }

  private coverAndUncover(): void {
    const { m_mask_Close: coverScreen, m_mask_Open: uncoverScreen } = this.view;
    coverScreen.play({
      done: () => {
        this.onLoad();
        uncoverScreen.play({ done: () => this.close() });
      },
    });
  }

  private uncover(): void {
    this.onLoad();
    const tweenOptions = { delay: COVERED_DURATION_MS, ease: 'linear', done: () => this.close() } as const;
    Tween.to(this.view.m_mask, { fillAmount: 0 }, UNCOVER_DURATION_MS, tweenOptions);
  }

  /** Lets the caller change the scene while the screen is covered. */
  private onLoad(): void {
    this.uiOpenData?.handler?.run();
    this.bringToTop();
  }
}
