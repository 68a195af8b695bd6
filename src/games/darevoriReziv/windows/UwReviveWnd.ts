import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { ReviveWnd } from '../ui/GameDarevoriReziv.gen.ts';

/** After a defeat, the player can watch a video to continue, or return to the fort. */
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

  /** Shows a picture of the level. Monsters are visible in it unless a boss has won. */
  showLevelPicture(id: number, isDefeatedByBoss: boolean): void {
    const { m_level, m_foes } = this.view.m_gate;
    m_level.selectedPage = `${id}`;
    m_foes.selectedPage = isDefeatedByBoss ? 'none' : 'two';
  }
}
