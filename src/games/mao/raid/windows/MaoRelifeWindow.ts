import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import { RelifeWnd } from '../../ui/DovaVev.gen.ts';
import { MaoPopUp } from '../../windows.ts';

/** The cat is down: a video brings it back, or the raid is lost. */
export class MaoRelifeWindow extends MaoPopUp<RelifeWnd> {
  constructor() {
    super(RelifeWnd);
    this.closeDispose = true;
    this.holdsGame = true;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_relifeBtn);
    this.addButton(this.view.m_cancelBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_relifeBtn) watchVideo(this, () => this.answer(true));
    else this.answer(false);
  }

  private answer(revived: boolean): void {
    EventBus.Send(EventNames.MVC_GAME_FELIFE, [revived]);
    this.close();
  }
}
