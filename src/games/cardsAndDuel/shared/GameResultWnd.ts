import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/Game.gen.ts';

/** How a fight has ended, as the page of the window that tells of it. */
export enum Ending {
  HeroFell = 1,
  DuelWon = 4,
  DuelLost = 5,
}

/** Who has beaten whom, by the names of their figures. */
export interface Fall {
  readonly fallen: string;
  /** What he wears. */
  readonly skin?: number;
  /** Stands over him. */
  readonly victor: string | undefined;
  /** The page of the place where he lies. */
  readonly place?: number;
}

interface Outcome {
  readonly win: Ending;
  readonly fall?: Fall;
}

/** The end of a fight: home, once again, or a revival for a video. It speaks to its game by events alone. */
export class GameResultWnd extends PopUp<ResultWnd, Outcome> {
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
    const { win = Ending.HeroFell, fall } = this.uiOpenData ?? {};
    this.view.m_result.selectedIndex = win;
    SoundMgr.instance.playSound(win === Ending.DuelWon ? 'Game/won' : 'Game/lost');
    if (fall) this.showFall(fall, win === Ending.DuelWon ? 'shifa' : 'daiji');
  }

  private showFall({ fallen, skin = 0, victor, place = 0 }: Fall, stance: string): void {
    const { m_place, m_fallen, m_victor } = this.view;
    m_place.selectedIndex = place;
    const loser = m_fallen.addChild(new Figure(fallen));
    loser.skin = skin;
    loser.play('daodi', false);
    if (!victor) return;
    const winner = m_victor.addChild(new Figure(victor));
    winner.scaleX = -1;
    winner.play(stance);
  }
}
