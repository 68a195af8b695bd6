import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { JiJiaWnd as MechaView } from '../../ui/DovaVev.gen.ts';
import { MaoConst } from '../MaoConst.ts';
import { MaoPiecesNeededWindow } from './MaoPiecesNeededWindow.ts';

const { PieceNum } = MaoConst;

/** The mecha: built once from its pieces, then worn or not. */
export class JiJiaWnd extends BaseWindow<MechaView> {
  constructor() {
    super(MechaView);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_zzBtn, m_wearBtn, m_tdBtn } = this.view;
    for (const button of [m_closeBtn, m_zzBtn, m_wearBtn, m_tdBtn]) this.addButton(button);
  }

  protected override onShow(): void {
    super.onShow();
    const { pieceNum } = GameData.inst;
    this.view.m_zzBtn.text = `${pieceNum}/${PieceNum}`;
    this.showState();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  protected override onClickButton(button: DisplayObject): void {
    const { m_closeBtn, m_zzBtn, m_wearBtn } = this.view;
    if (button === m_closeBtn) this.close();
    else if (button === m_zzBtn) this.build();
    else this.wear(button === m_wearBtn);
  }

  /** The pieces stay. */
  private build(): void {
    if (GameData.inst.pieceNum < PieceNum) {
      WindowMgr.Instance.openWindow(MaoPiecesNeededWindow);
      this.close();
      return;
    }
    GameData.inst.hasJJ = true;
    this.showState();
  }

  private wear(worn: boolean): void {
    GameData.inst.wearJJ = worn;
    this.showState();
  }

  private showState(): void {
    const { hasJJ, wearJJ } = GameData.inst;
    this.view.m_c1.selectedPage = !hasJJ ? 'pieces' : wearJJ ? 'worn' : 'owned';
  }
}
