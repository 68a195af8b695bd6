/*
 * Lets the player pick one of two modes: each mode button dismisses the window with MVC_GAME_MODE
 * and the chosen mode as its only argument, while the close button is set up without an event or a
 * mode.
 */
import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { SchoolGameMode } from '../kinds.ts';
import { ModeWnd } from '../ui/GameSchool.gen.ts';

/** Opens at the school gate: the player chooses the task for the night. */
export class SchoolModeWindow extends PopUp<ModeWnd> {
  constructor() {
    super(ModeWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_mode0Btn, m_mode1Btn } = this.view;
    const begin = (mode: SchoolGameMode) => this.dismiss(EventNames.MVC_GAME_MODE, [mode]);
    this.setCloseButton(m_closeBtn);
    this.addButton(m_mode0Btn, () => begin(SchoolGameMode.GameMode0));
    this.addButton(m_mode1Btn, () => begin(SchoolGameMode.GameMode1));
  }
}
