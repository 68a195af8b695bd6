/*
 * Turns a press on one of three buttons into an event that carries the number of the chosen mine.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { OreMapWnd } from '../ui/GameHjmWorld.gen.ts';

/** The window of the lift, in which the player selects a mine. */
export class HjmwOreMapWindow extends PopUp<OreMapWnd> {
  constructor() {
    super(OreMapWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_lvBtn1, m_lvBtn2, m_lvBtn3, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    for (const [i, mineButton] of [m_lvBtn1, m_lvBtn2, m_lvBtn3].entries()) {
      this.addButton(mineButton, () => {
        this.close();
        // The index counts from 0 but mines count from 1, so the second button sends 2.
        EventBus.Send(EventNames.MVC_HjmwORE_SELECT_MAP, [i + 1]);
      });
    }
  }
}
