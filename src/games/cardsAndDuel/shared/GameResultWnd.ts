import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/Game.gen.ts';

/** How a fight ended. The values are page numbers of the result window. */
export enum Ending {
  HeroDied = 1,
  DuelWon = 4,
  DuelLost = 5,
}

/** The fighters to show in the result window, by the names of their figures. */
export interface Defeat {
  readonly loser: string;
  readonly loserSkin?: number;
  readonly winner: string | undefined;
  /** Selects the background. */
  readonly mapId?: number;
}

interface ResultData {
  readonly win: Ending;
  readonly defeat?: Defeat;
}

/**
 * Shows the result of a fight. The player can go home, play again, or revive after a video. Both games use this window,
 * so its buttons send events.
 */
export class GameResultWnd extends PopUp<ResultWnd, ResultData> {
  constructor() {
    super(ResultWnd, { showEffect: false, pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_homeBtn, m_reGameBtn, m_relifeBtn } = this.view;
    this.addButton(m_homeBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
    this.addButton(m_reGameBtn, () => this.dismiss(EventNames.MVC_REGAME));
    this.addVideoButton(m_relifeBtn, () => this.dismiss(EventNames.MVC_GAME_FELIFE));
  }

  protected override onShow(): void {
    super.onShow();
    const { win = Ending.HeroDied, defeat } = this.uiOpenData ?? {};
    this.view.m_result.selectedIndex = win;
    SoundMgr.instance.playSound(win === Ending.DuelWon ? 'Game/won' : 'Game/lost');
    if (defeat) this.showDefeat(defeat, win === Ending.DuelWon ? 'shifa' : 'daiji');
  }

  private showDefeat({ loser, loserSkin = 0, winner, mapId = 0 }: Defeat, winnerAction: string): void {
    const { m_place, m_fallen, m_victor } = this.view;
    m_place.selectedIndex = mapId;
    const loserFigure = m_fallen.addChild(new Figure(loser));
    loserFigure.skin = loserSkin;
    loserFigure.play('daodi', false);
    if (!winner) return;
    const winnerFigure = m_victor.addChild(new Figure(winner));
    winnerFigure.scaleX = -1;
    winnerFigure.play(winnerAction);
  }
}
