import type { Handler } from '#engine';
import { Tween } from '#engine';
import { switchWnd } from '#shell/ui/Home.gen';
import { BaseWindow } from '#shell/window/BaseWindow';

const SCREEN_COVERED_DURATION_MS = 500;
const SCREEN_UNCOVER_DURATION_MS = 800;

/** How the screen looks when the window opens. */
export enum InitialScreenState {
  Uncovered = 0,
  Covered = 1,
}

interface SwitchOptions {
  readonly switch: InitialScreenState;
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
    if (this.uiOpenData?.switch === InitialScreenState.Uncovered) this.coverAndUncoverScreen();
    else this.uncoverScreen();
  }

  /** Between the two animations, the caller changes the scene. */
  private coverAndUncoverScreen(): void {
    const { m_mask_Close: coverAnimation, m_mask_Open: uncoverAnimation } = this.view;
    coverAnimation.play({
      done: () => {
        this.onLoad();
        uncoverAnimation.play({ done: () => this.close() });
      },
    });
  }

  /** The screen is covered already, so the caller can change the scene at once. */
  private uncoverScreen(): void {
    this.onLoad();
    const tweenOptions = {
      delay: SCREEN_COVERED_DURATION_MS,
      ease: 'linear',
      done: () => this.close(),
    } as const;
    Tween.to(this.view.m_mask, { fillAmount: 0 }, SCREEN_UNCOVER_DURATION_MS, tweenOptions);
  }

  /** Lets the caller change the scene while the screen is covered. */
  private onLoad(): void {
    this.uiOpenData?.handler?.run();
    this.bringToTop();
  }
}
