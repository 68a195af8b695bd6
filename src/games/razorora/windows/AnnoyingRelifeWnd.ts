/*
 * Offers a choice after a defeat. The video button dismisses the window with the revive event,
 * while the other button leads on to the result window. The role given as open data is shown lying
 * down and is passed along.
 */
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RelifeWnd } from '../ui/GameAnnoying.gen.ts';
import { AnnoyingResultWnd } from './AnnoyingResultWnd.ts';
import { showFighter } from './showFighter.ts';

/** Opens when the player has no hit points left: they can revive for a video or give up. */
export class AnnoyingRelifeWnd extends PopUp<RelifeWnd, AnnoRole> {
  constructor() {
    super(RelifeWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_fqBtn } = this.view;
    this.addVideoButton(m_videoBtn, () => this.dismiss(EventNames.MVC_ROLE_RELIFE));
    this.addButton(m_fqBtn, () => this.giveUp());
  }

  protected override onShow(): void {
    super.onShow();
    showFighter(this.view.m_fighter, this.uiOpenData, false);
  }

  private giveUp(): void {
    this.dismiss();
    // With win set to false, the result window shows its lost page and writes no coin text.
    WindowMgr.Instance.openWindow(AnnoyingResultWnd, { win: false, role: this.uiOpenData });
  }
}
