import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { PopUp } from '#shell/window/PopUp';
import { HjmwEvents } from '../HjmwEvents.ts';
import { ResultWnd } from '../ui/GameHjmWorld.gen.ts';

/** Where the player has died. The values are pages of the window. */
export enum DeathPlace {
  InWorld = 0,
  InTrial = 1,
}

/** `wave` is the number of the wave in the trial. */
export interface DeathData {
  readonly type: DeathPlace;
  readonly wave?: number;
}

/** Opens when a single player dies. After a video, they continue at the same position. */
export class HjmwResultWindow extends PopUp<ResultWnd, DeathData> {
  constructor() {
    super(ResultWnd, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_result, m_videoBtn, m_homeBtn, m_wave } = this.view;
    const { type: deathPlace, wave = 0 } = this.uiOpenData!;
    m_result.selectedIndex = deathPlace;
    m_wave.setVar('value', wave);
    this.addVideoButton(m_videoBtn, () => this.dismiss(EventNames.MVC_Hjmw_REVIVE));
    // In the world, the player starts again in the middle of the map.
    const isInTrial = deathPlace === DeathPlace.InTrial;
    const homeEvent = isInTrial ? HjmwEvents.MVC_Hjmw_TRIAL_EXIT : EventNames.MVC_Hjmw_BIRTH;
    this.addButton(m_homeBtn, () => this.dismiss(homeEvent));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('GameHjmWorld/death');
  }
}
