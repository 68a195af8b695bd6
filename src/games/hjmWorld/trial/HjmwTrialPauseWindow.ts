/*
 * Both buttons close the window, but only the video button passes an event on dismissal.
 */
import { PopUp } from '#shell/window/PopUp';
import { HjmwEvents } from '../HjmwEvents.ts';
import type { TrialScreenData } from '../screens.ts';
import { TrialPauseWnd } from '../ui/GameHjmWorld.gen.ts';

/** Opens before the first wave. After a video, weapons attack automatically. */
export class HjmwTrialPauseWindow extends PopUp<TrialPauseWnd, TrialScreenData> {
  constructor() {
    super(TrialPauseWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_videoBtn, m_from } = this.view;
    // Missing data, or any return screen but 'duo', gives page 'one'.
    m_from.selectedPage = this.uiOpenData?.returnScreen === 'duo' ? 'two' : 'one';
    this.addButton(m_closeBtn, () => this.dismiss());
    this.addVideoButton(m_videoBtn, () => this.dismiss(HjmwEvents.MVC_Hjmw_VIDEO_AUTO_ATTACK));
  }
}
