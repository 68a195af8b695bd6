import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { ReLifeWnd as View } from '../ui/GameDuVu.gen.ts';

/** Opens when the player dies. Watching a video revives them; otherwise the run ends. */
export class ReLifeWnd extends PopUp<View> {
  constructor() {
    super(View, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_BtnClose } = this.view;
    this.addVideoButton(m_videoBtn, () => this.dismiss(EventNames.MVC_MALORELIFE));
    this.addButton(m_BtnClose, () => this.dismiss(EventNames.MVC_SHOW_RESULT));
  }
}
