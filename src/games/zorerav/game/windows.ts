import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { watchVideo } from '#shell/watchVideo';
import type { ViewClass } from '#shell/window/BaseWindow';
import { AnsweringWindow } from './AnsweringWindow.ts';
import type { GoView, ResultView, SaveView } from './views.ts';

interface Result {
  readonly win: boolean;
  /** Whether no other level comes after this one. */
  readonly isLast: boolean;
}

/** Won: on to the next level, and from the last one to the first. Lost: the same one again. */
export abstract class ResultWindow extends AnsweringWindow<ResultView, Result> {
  constructor(view: ViewClass<ResultView>) {
    super(view, NativeAdType.Result);
  }

  protected get buttons(): readonly DisplayObject[] {
    return [this.view.m_closeBtn, this.view.m_homeBtn];
  }

  private get isWon(): boolean {
    return this.uiOpenData?.win ?? false;
  }

  protected override onShow(): void {
    super.onShow();
    const { m_result, m_title, m_closeBtn } = this.view;
    m_result.selectedIndex = this.isWon ? 0 : 1;
    if (this.isWon) {
      const isLast = this.uiOpenData?.isLast;
      m_title.text = isLast ? '全部通关！' : '闯关成功！';
      m_closeBtn.text = isLast ? '从头再来' : '下一关';
    }
    SoundMgr.instance.playSound(this.isWon ? 'Zorerav/win' : 'Zorerav/lose');
  }

  protected answer(button: DisplayObject): void {
    if (button === this.view.m_closeBtn) EventBus.Send(EventNames.MVC_REGAME, [this.isWon]);
    else EventBus.Send(EventNames.MVC_GO_HOME);
  }
}

/** Offers the checkpoint that the player has touched, for a video. */
export abstract class SaveWindow extends AnsweringWindow<SaveView> {
  constructor(view: ViewClass<SaveView>) {
    super(view, NativeAdType.Other);
  }

  protected get buttons(): readonly DisplayObject[] {
    return [this.view.m_closeBtn, this.view.m_saveBtn];
  }

  protected answer(button: DisplayObject): void {
    if (button === this.view.m_saveBtn) watchVideo(this, () => EventBus.Send(EventNames.MVC_Save_Success));
  }
}

/** Leads back to the checkpoint, or tells that there is none yet. */
export abstract class GoWindow extends AnsweringWindow<GoView, { readonly has: boolean }> {
  constructor(view: ViewClass<GoView>) {
    super(view, NativeAdType.Other);
  }

  protected get buttons(): readonly DisplayObject[] {
    const { m_closeBtn, m_goBtn, m_okBtn } = this.view;
    return [m_closeBtn, m_goBtn, m_okBtn];
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_c1.selectedIndex = this.uiOpenData?.has ? 0 : 1;
  }

  protected answer(button: DisplayObject): void {
    if (button === this.view.m_goBtn) EventBus.Send(EventNames.MVC_Go_Save);
  }
}
