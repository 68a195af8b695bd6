import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import { PopUp } from '#shell/window/PopUp';
import { AddTimeWnd } from '../ui/GameChineseFishing.gen.ts';

/** Ten seconds are left: more of them for a video? */
export class ChineseFishingAddTimeWnd extends PopUp<AddTimeWnd> {
  constructor() {
    super(AddTimeWnd, { holdsGame: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn);
    this.addButton(this.view.m_videoBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    if (button === this.view.m_closeBtn) this.close();
    else watchVideo(this, () => this.addTime());
  }

  private addTime(): void {
    this.close();
    EventBus.Send(EventNames.MVC_ADD_GAME_TIME);
  }
}
