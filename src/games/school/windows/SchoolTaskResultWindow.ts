import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { FIND_CASH } from '../constants.ts';
import { SchoolGameMode } from '../kinds.ts';
import type { DiaryPageCount, SchoolRun } from '../scene/SchoolRun.ts';
import { countMarks } from '../scene/SchoolRun.ts';
import { ResultWnd } from '../ui/GameSchool.gen.ts';

interface ResultData extends DiaryPageCount {
  readonly data: Pick<SchoolRun, 'Abnormal' | 'TaskData'>;
  readonly model: SchoolGameMode;
}

/** Pays the reward of a run, and doubles it for a video. */
export class SchoolTaskResultWindow extends PopUp<ResultWnd, ResultData> {
  private m_getCash = 0;

  constructor() {
    super(ResultWnd, { pausesGame: true, endsRound: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_videoBtn } = this.view;
    this.addButton(m_closeBtn, () => this.dismiss(EventNames.MVC_RESULT_CLOSE));
    // The player already has the reward. The video pays it a second time.
    this.addVideoButton(m_videoBtn, () => {
      this.payReward();
      this.dismiss(EventNames.MVC_RESULT_CLOSE);
    });
  }

  /** Pays the reward at once. */
  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const [found, missed] = countFinds(this.uiOpenData);
    this.m_getCash = found * FIND_CASH;
    this.payReward();
    this.showResult(this.uiOpenData.model, found, missed);
  }

  /** Called when the window opens, and again after a video. */
  private payReward(): void {
    GameData.inst.SchoolCoin += this.m_getCash;
  }

  private showResult(mode: SchoolGameMode, found: number, missed: number): void {
    const { m_mode, m_end, m_findTF, m_noFindTF, m_getCashTF, m_videoBtn } = this.view;
    m_mode.selectedIndex = mode;
    m_end.selectedPage = found ? 'found' : 'nothing';
    m_findTF.text = `${found}`;
    m_noFindTF.text = `${missed}`;
    m_getCashTF.text = `${this.m_getCash}`;
    // Without a reward, there is nothing to double.
    m_videoBtn.enabled = found > 0;
    SoundMgr.instance.playSound(found ? 'School/paid' : 'School/nothing');
  }
}

/** Counts right and wrong marks, or found and missing diary pages, depending on the task. */
function countFinds({ model, data, goodsNum, maxNum }: ResultData): readonly [found: number, missed: number] {
  return model === SchoolGameMode.GameMode0 ? countMarks(data) : [goodsNum, maxNum - goodsNum];
}
