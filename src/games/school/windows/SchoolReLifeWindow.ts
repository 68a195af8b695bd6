import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { ReLifeWnd } from '../ui/GameSchool.gen.ts';

/** Opens when the player has no hit points left: they can revive for a video or go home without a reward. */
export class SchoolReLifeWindow extends PopUp<ReLifeWnd> {
  constructor() {
    super(ReLifeWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_reLifeBtn } = this.view;
    this.addButton(m_closeBtn, () => this.dismiss(EventNames.MVC_RE_LIFE, [false]));
    this.addVideoButton(m_reLifeBtn, () => this.dismiss(EventNames.MVC_RE_LIFE, [true]));
  }
}
