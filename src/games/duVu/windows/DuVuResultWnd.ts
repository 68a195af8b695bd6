import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameDuVu.gen.ts';

/** The boss is dead, the run was lost, or the player has survived the arena. */
export type RunOutcome = 'won' | 'lost' | 'held';

/** Shows the result of a run. Its coins are already paid; watching a video pays them a second time. */
export class DuVuResultWnd extends PopUp<ResultWnd> {
  constructor() {
    super(ResultWnd, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_videoBtn, m_BtnClose, m_coinTF } = this.view;
    const { gameCoin } = GameData.inst;
    m_coinTF.text = `${gameCoin}`;
    this.addVideoButton(m_videoBtn, () => this.doubleCoins());
    m_videoBtn.enabled = gameCoin > 0;
    this.addButton(m_BtnClose, () => this.goHome());
  }

  showOutcome(outcome: RunOutcome): void {
    this.view.m_end.selectedPage = outcome;
  }

  private doubleCoins(): void {
    const { gameCoin } = GameData.inst;
    GameData.inst.DuvuCoin += gameCoin;
    GameData.inst.gameCoin = 0;
    this.goHome();
    Tips.showTips(`再得${gameCoin}金币`);
  }

  private goHome(): void {
    this.dismiss(EventNames.MVC_CHANGE_MAP, ['HomeMap']);
  }
}
