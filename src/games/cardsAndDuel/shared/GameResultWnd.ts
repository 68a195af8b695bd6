import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/Game.gen.ts';
import { FighterAction } from './FighterAction.ts';

/** How a fight ended. The values are page numbers of the result window. */
export enum FightEnding {
  HeroDied = 1,
  DuelWon = 4,
  DuelLost = 5,
}

/** The fighters to show in the result window, by the names of their figures. */
export interface ResultScene {
  readonly loser: string;
  readonly loserSkin?: number;
  readonly winner: string | undefined;
  /** Selects the background. */
  readonly mapId?: number;
}

/** Villagers cast a spell to celebrate. */
const CHEER_ACTION = 'shifa';

interface ResultData {
  /** How the fight ended, even if it was lost. */
  readonly win: FightEnding;
  readonly scene?: ResultScene;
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
    const { win: ending = FightEnding.HeroDied, scene } = this.uiOpenData ?? {};
    const hasPlayerWon = ending === FightEnding.DuelWon;
    this.view.m_result.selectedIndex = ending;
    SoundMgr.instance.playSound(hasPlayerWon ? 'Game/won' : 'Game/lost');
    if (scene) this.showScene(scene, hasPlayerWon ? CHEER_ACTION : FighterAction.Stand);
  }

  /** Shows the place of the fight, with the loser on the ground and the winner beside. */
  private showScene({ mapId = 0, loser, loserSkin, winner }: ResultScene, winnerAction: string): void {
    this.view.m_place.selectedIndex = mapId;
    this.showLoser(loser, loserSkin);
    if (winner) this.showWinner(winner, winnerAction);
  }

  private showLoser(figureName: string, skin = 0): void {
    const figure = this.view.m_fallen.addChild(new Figure(figureName));
    figure.skin = skin;
    figure.play(FighterAction.FallDown, false);
  }

  private showWinner(figureName: string, action: string): void {
    const figure = this.view.m_victor.addChild(new Figure(figureName));
    figure.scaleX = -1;
    figure.play(action);
  }
}
