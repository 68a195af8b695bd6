import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { ResultWnd } from '../ui/GameDivaZave.gen.ts';

interface CutFishResult {
  readonly mapId: number;
  /** Whether the player has left the board. */
  readonly Exit: boolean;
  /** Meat that the player gets. */
  readonly get: number;
  /** Meat of the pieces that were not cut off. */
  readonly lost: number;
}

/** Shows the meat from a fish and offers the next fish. */
export class DivaZaveCutResultWindow extends PopUp<ResultWnd, CutFishResult> {
  constructor() {
    super(ResultWnd, { isFullWindow: true, endsRound: true });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_exitBtn, () => this.dismiss(EventNames.MVC_FISH_OUT_CABIN));
    this.addButton(this.view.m_nextBtn, () => this.dismiss(EventNames.MVC_FISH_NEXT_SK));
    this.addVideoButton(this.view.m_videoBtn, () => this.doubleMeat());
  }

  /** Shows the meat. Offers the next fish if there is one and the player has not left the cutting board. */
  protected override onShow(): void {
    super.onShow();
    const { m_c1: nextStep, m_c2: meatAmount, m_videoBtn: doubleMeatBtn } = this.view;
    const { mapId, Exit: hasLeftBoard, get: meat, lost: lostMeat } = this.uiOpenData!;
    const canCutNextFish = GameData.inst.getFishListNum(mapId) > 0 && !hasLeftBoard;
    nextStep.selectedPage = canCutNextFish ? 'next' : 'last';
    meatAmount.selectedPage = 'single';
    doubleMeatBtn.text = '获取双份';
    // Without meat, a video would bring nothing.
    doubleMeatBtn.enabled = meat > 0;
    this.showMeat(meat, lostMeat);
  }

  /** Praises the player if no meat was lost. */
  private showMeat(meat: number, lostMeat: number): void {
    const { m_info, m_perfect } = this.view;
    // The player's meat is counted in portions, whatever their size.
    const gainText = meat > 0 ? `获得1份鱼肉（分量${meat}）` : '没有切到鱼肉';
    if (lostMeat === 0) {
      m_info.text = gainText;
      m_perfect.selectedPage = 'yes';
      SoundMgr.instance.playSound('DivaZave/perfect');
    } else {
      m_info.text = `${gainText}，浪费${lostMeat}`;
      m_perfect.selectedPage = 'no';
    }
  }

  private doubleMeat(): void {
    const { mapId, get: meat } = this.uiOpenData!;
    this.view.m_videoBtn.text = '已领取';
    this.view.m_videoBtn.enabled = false;
    this.view.m_c2.selectedPage = 'double';
    GameData.inst.addFishMeatList(mapId, meat);
  }
}
