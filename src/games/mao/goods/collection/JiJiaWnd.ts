/*
 * Lets the player build the mecha and put it on or take it off. The state lives in the saved game,
 * not in the window, so each action changes a saved flag and then calls `showMechaPage` to choose
 * the page from the flags again.
 */
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { JiJiaWnd as MechaView } from '../../ui/DovaVev.gen.ts';
import { MaoScreen } from '../../windows.ts';
import { MaoConst } from '../MaoConst.ts';
import { MaoPiecesNeededWindow } from './MaoPiecesNeededWindow.ts';

const { PieceNum: REQUIRED_PIECE_COUNT } = MaoConst;

/** The mecha: the player builds it once from collected pieces, then can wear it in raids. */
export class JiJiaWnd extends MaoScreen<MechaView> {
  constructor() {
    super(MechaView);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_zzBtn, m_wearBtn, m_tdBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_zzBtn, () => this.buildMecha());
    this.addButton(m_wearBtn, () => this.setMechaWorn(true));
    this.addButton(m_tdBtn, () => this.setMechaWorn(false));
  }

  protected override onShow(): void {
    super.onShow();
    const { pieceNum } = GameData.inst;
    this.view.m_zzBtn.text = `${pieceNum}/${REQUIRED_PIECE_COUNT}`;
    this.showMechaPage();
  }

  /** Building the mecha doesn't use up the pieces. */
  private buildMecha(): void {
    // Exactly 100 pieces are enough. With 95, this window closes and the one that leads to the
    // boxes opens instead.
    if (GameData.inst.pieceNum < REQUIRED_PIECE_COUNT) {
      this.close();
      WindowMgr.Instance.openWindow(MaoPiecesNeededWindow);
      return;
    }
    GameData.inst.hasJJ = true;
    this.showMechaPage();
  }

  private setMechaWorn(isWorn: boolean): void {
    GameData.inst.wearJJ = isWorn;
    this.showMechaPage();
  }

  private showMechaPage(): void {
    this.view.m_c1.selectedPage = mechaPage();
  }
}

/**
 * Ownership is tested first, so `wearJJ` has no effect on the page until the mecha is built. An
 * owned mecha gives 'worn' or 'owned', depending on that flag.
 */
function mechaPage(): 'pieces' | 'worn' | 'owned' {
  const { hasJJ, wearJJ } = GameData.inst;
  if (!hasJJ) return 'pieces';
  return wearJJ ? 'worn' : 'owned';
}
