import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { DlResultWnd } from '../ui/GameDouLuo.gen.ts';

/** The player has fallen: he gets up in the village, or for a video where he is. */
export class DouLuoReliveWindow extends PopUp<DlResultWnd> {
  constructor() {
    super(DlResultWnd, { pausesGame: 'atOnce', endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_noBtn, () => this.dismiss(EventNames.MVC_DL_RELIFE, [0]));
    this.addVideoButton(this.view.m_videoBtn, () => this.dismiss(EventNames.MVC_DL_RELIFE, [1]));
  }
}
