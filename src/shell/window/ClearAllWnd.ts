import { Tips } from '#core/Tips';
import { Handler } from '#engine';
import { GameData } from '#savedata/GameData';
import { clearAllComp } from '../ui/Loading.gen.ts';
import { PopUp } from './PopUp.ts';
import { WindowMgr } from './WindowMgr.ts';

/** Asks whether the data of all games are to be cleared, while the game stands still. */
export class ClearAllWnd extends PopUp<clearAllComp, Handler> {
  constructor() {
    super(clearAllComp, { clickModelClose: true, pausesGame: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_yesBtn, () => this.clear());
    this.setCloseButton(this.view.m_noBtn);
  }

  private clear(): void {
    const done = this.uiOpenData;
    this.close();
    GameData.inst.clearData();
    Tips.showTips('数据已清除');
    done?.run();
    // The music is on again too.
    WindowMgr.Instance.topFullWindow?.onReturn();
  }
}

/**
 * What every "clear all data" button calls: asks the player first. `done` runs when the data were cleared and the
 * owner is still there.
 */
export function askToClearAll(owner: object, done: () => void = () => {}): void {
  WindowMgr.Instance.openWindow(ClearAllWnd, Handler.create(owner, done));
}
