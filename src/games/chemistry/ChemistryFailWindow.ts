import { EventNames } from '#core/EventNames';
import { PopUp } from '#shell/window/PopUp';
import { FailWnd } from './ui/GameChemistry.gen.ts';

/** Opens after an explosion. The player starts with an empty table or goes home. */
export class ChemistryFailWindow extends PopUp<FailWnd> {
  constructor() {
    super(FailWnd, { endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_newBtn, () => this.dismiss(EventNames.MVC_RESTART));
    this.addButton(this.view.m_homeBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
  }
}
