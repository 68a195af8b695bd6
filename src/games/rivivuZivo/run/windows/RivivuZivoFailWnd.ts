import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { FailWnd } from '../../ui/GameRivivuZivo.gen.ts';
import type { DefeatData } from './DefeatData.ts';

/** Whoever gives up loses his weapon and his bag, at once and not only when he has read it. */
export class RivivuZivoFailWnd extends PopUp<FailWnd, DefeatData> {
  constructor() {
    // A partner who falls while it opens would be offered his life in a run that is over.
    super(FailWnd, { pausesGame: 'atOnce', endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_okbtn, () => this.dismiss(EventNames.MVC_RivivuZivo_HOME, [false]));
  }

  protected override onShow(): void {
    super.onShow();
    const { role } = this.uiOpenData ?? {};
    this.view.m_roleIndex.selectedIndex = role?.rolePage ?? 0;
    role?.loseWeaponAndBag();
  }
}
