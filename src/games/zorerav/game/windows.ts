import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { watchVideo } from '#shell/watchVideo';
import type { ViewClass } from '#shell/window/BaseWindow';
import { PopUp } from '#shell/window/PopUp';
import type { CheckpointOfferView, GoToCheckpointView, ResultView } from './views.ts';

interface LevelResult {
  readonly win: boolean;
  readonly isLastLevel: boolean;
  /** Replaces the usual text after a win. */
  readonly winMessage?: string;
}

/**
 * Shown at the end of a level. The player continues with the next level, or repeats this one after a defeat. After the
 * last level, the first one follows.
 */
export abstract class ResultWindow extends PopUp<ResultView, LevelResult> {
  constructor(view: ViewClass<ResultView>) {
    super(view, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn, () => this.dismiss(EventNames.MVC_REGAME, [this.isWon]));
    this.addButton(this.view.m_homeBtn, () => this.dismiss(EventNames.MVC_GO_HOME));
  }

  private get isWon(): boolean {
    return this.uiOpenData?.win ?? false;
  }

  protected override onShow(): void {
    super.onShow();
    const { m_result, m_goesOn, m_feat } = this.view;
    const { isLastLevel, winMessage } = this.uiOpenData ?? {};
    m_result.selectedPage = this.isWon ? 'won' : 'lost';
    m_goesOn.selectedPage = this.isWon && isLastLevel ? 'fromFirst' : 'next';
    if (this.isWon && winMessage) m_feat.text = winMessage;
    SoundMgr.instance.playSound(this.isWon ? 'Zorerav/win' : 'Zorerav/lose');
  }
}

/** Offers the checkpoint that the player has touched in exchange for watching a video. */
export abstract class CheckpointOfferWindow extends PopUp<CheckpointOfferView> {
  constructor(view: ViewClass<CheckpointOfferView>) {
    super(view, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn, () => this.dismiss());
    this.addButton(this.view.m_saveBtn, () => this.buyCheckpoint());
  }

  private buyCheckpoint(): void {
    this.dismiss();
    // The first argument can't be this window, because a closed window isn't notified when the video ends.
    watchVideo(EventBus, () => EventBus.Send(EventNames.MVC_Save_Success));
  }
}

interface CheckpointState {
  /** Whether the player has a checkpoint. */
  readonly has: boolean;
  readonly levelHasCheckpoints: boolean;
}

/** Returns the player to the checkpoint, or says that there is none yet, or none in this level. */
export abstract class GoToCheckpointWindow extends PopUp<GoToCheckpointView, CheckpointState> {
  constructor(view: ViewClass<GoToCheckpointView>) {
    super(view, { pausesGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_goBtn, m_okBtn } = this.view;
    for (const button of [m_closeBtn, m_okBtn]) this.addButton(button, () => this.dismiss());
    this.addButton(m_goBtn, () => this.dismiss(EventNames.MVC_Go_Save));
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_c1.selectedPage = this.uiOpenData?.has ? 'has' : 'none';
    this.view.m_flags.selectedPage = this.uiOpenData?.levelHasCheckpoints ? 'some' : 'none';
  }
}
