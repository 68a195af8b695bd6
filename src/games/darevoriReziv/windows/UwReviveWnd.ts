import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { ReviveWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** The player is beaten: up again for a video, or back to the fort. */
export class UwReviveWnd extends PopUp<ReviveWnd> {
  constructor() {
    super(ReviveWnd, { pausesGame: 'atOnce', nativeAd: null });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_outBtn } = this.view;
    this.addVideoButton(m_videoBtn, () => this.dismiss(EventNames.MVC_UIWORD_REVIVE));
    this.addButton(m_outBtn, () => this.dismiss(EventNames.MVC_UIWORD_PAUSE_BACK));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('DarevoriReziv/lose');
  }

  /** Where he was beaten, and whether by a boss. */
  showLevel(id: number, byBoss: boolean): void {
    const { m_level, m_foes } = this.view.m_gate;
    m_level.selectedPage = `${id}`;
    m_foes.selectedPage = byBoss ? 'none' : 'two';
  }
}
