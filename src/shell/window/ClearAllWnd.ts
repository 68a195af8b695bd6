import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { Handler } from '#engine';
import { GameData } from '#savedata/GameData';
import { clearAllComp } from '../ui/Loading.gen.ts';
import { BaseWindow } from './BaseWindow.ts';
import { WindowMgr } from './WindowMgr.ts';

/** Asks whether the data of all games are to be cleared, while the game stands still. */
export class ClearAllWnd extends BaseWindow<clearAllComp, Handler> {
  constructor() {
    super(clearAllComp);
    this.isModel = true;
    this.clickModelClose = true;
    this.closeDispose = true;
    this.holdsGame = true;
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_yesBtn);
    this.addButton(this.view.m_noBtn);
  }

  protected override onClickButton(button: DisplayObject): void {
    const done = this.uiOpenData;
    this.close();
    if (button !== this.view.m_yesBtn) return;
    GameData.inst.clearData();
    Tips.showTips('数据已清除');
    done?.run();
  }
}

/**
 * What every "clear all data" button calls: asks the player first. `done` runs when the data were cleared and the
 * owner is still there.
 */
export function askToClearAll(owner: object, done: () => void = () => {}): void {
  WindowMgr.Instance.openWindow(ClearAllWnd, Handler.create(owner, done));
}
