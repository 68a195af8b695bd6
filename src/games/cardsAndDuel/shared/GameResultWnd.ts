import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/Game.gen.ts';

/** How a fight has ended, as the page of the window that tells of it. */
export enum Ending {
  HeroDied = 1,
  DuelWon = 4,
  DuelLost = 5,
}

/** Who has beaten whom, by the names of their figures. */
export interface Defeat {
  readonly loser: string;
  /** What he wears. */
  readonly loserSkin?: number;
  /** Stands over him. */
  readonly winner: string | undefined;
  /** The page of the place where he lies. */
  readonly mapId?: number;
}

interface ResultData {
  readonly win: Ending;
  readonly defeat?: Defeat;
}

/** The end of a fight: home, once again, or a revival for a video. It speaks to its game by events alone. */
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
