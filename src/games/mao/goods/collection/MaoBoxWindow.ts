import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { blockTouchedSpot } from '#shell/window/blockTouchedSpot';
import { WindowMgr } from '#shell/window/WindowMgr';
import { KanTanWnd } from '../../ui/DovaVev.gen.ts';
import { MaoScreen } from '../../windows.ts';
import { MaoCoinWindow } from '../MaoCoinWindow.ts';
import { MaoConst } from '../MaoConst.ts';
import { foundBoxLevel, getBoxLevel, NO_BOX, rollBoxReward } from './box.ts';
import { MAX_BOX_LEVEL } from './boxOdds.ts';
import { MaoBoxInfoWindow } from './MaoBoxInfoWindow.ts';
import { MaoBoxRewardWindow } from './MaoBoxRewardWindow.ts';

/** The player pays for an exploration that finds a box, can improve the box with videos, and then opens it. */
export class MaoBoxWindow extends MaoScreen<KanTanWnd> {
  constructor() {
    super(KanTanWnd);
  }

  /** Each video improves the found box by one level. */
  protected override onConstruct(): void {
    const { m_closeBtn, m_openBtn, m_infoBtn, m_ktBtn, m_upBoxBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_openBtn, () => this.openBox());
    this.addButton(m_infoBtn, () => WindowMgr.Instance.openWindow(MaoBoxInfoWindow));
    this.addButton(m_ktBtn, () => this.payForExploration());
    this.addVideoButton(m_upBoxBtn, () => this.setFoundBoxLevel(foundBoxLevel.value + 1));
    m_ktBtn.text = String(MaoConst.KanTanCoin);
  }

  protected override onShow(): void {
    super.onShow();
    this.showBox();
  }

  /** Pays for an exploration, which always finds a box. */
  private payForExploration(): void {
    if (!GameData.inst.useCoinMao(MaoConst.KanTanCoin)) {
      WindowMgr.Instance.openWindow(MaoCoinWindow);
      Tips.showTips('金币不足，看视频可以补给');
      return;
    }
    this.setFoundBoxLevel(getBoxLevel());
    // The button that opens the box appears here. A double tap would open it before it can be improved.
    blockTouchedSpot();
  }

  private setFoundBoxLevel(level: number): void {
    foundBoxLevel.value = level;
    this.showBox();
  }

  /** Shows the box that the player has found, if there is one. */
  private showBox(): void {
    const { m_c1: boxState, m_box, m_levelTF, m_t0: boxAnimation } = this.view;
    const level = foundBoxLevel.value;
    if (level === NO_BOX) {
      boxState.selectedPage = 'none';
      return;
    }
    m_box.m_level.selectedIndex = level;
    m_levelTF.text = `${level + 1}级装备箱`;
    boxState.selectedPage = level < MAX_BOX_LEVEL ? 'found' : 'top';
    boxAnimation.play();
  }

  private openBox(): void {
    const level = foundBoxLevel.value;
    if (level === NO_BOX) return;
    foundBoxLevel.clear();
    this.showBox();
    WindowMgr.Instance.openWindow(MaoBoxRewardWindow, rollBoxReward(level));
  }
}
