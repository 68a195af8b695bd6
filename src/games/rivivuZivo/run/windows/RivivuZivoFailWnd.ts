import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { FailWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { DefeatData } from './DefeatData.ts';

/** Opens when a player gives up. The player loses the weapon and the bag at once. */
export class RivivuZivoFailWnd extends PopUp<FailWnd, DefeatData> {
  constructor() {
    // Pauses at once. Otherwise the other player could die while the window opens, and would be offered a revival in a
    // run that is over.
    super(FailWnd, { pausesGame: 'atOnce', endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn, () => this.dismiss(EventNames.MVC_RivivuZivo_HOME, [false]));
  }

  protected override onShow(): void {
    super.onShow();
    const { role } = this.uiOpenData ?? {};
    this.view.m_roleIndex.selectedIndex = role?.roleIndexPage ?? 0;
    role?.loseWeaponAndBag();
  }
}
