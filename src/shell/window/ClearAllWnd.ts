import { Tips } from '#core/Tips';
import { Handler } from '#engine';
import { GameData } from '#savedata/GameData';
import { clearAllComp } from '../ui/Loading.gen.ts';
import { PopUp } from './PopUp.ts';
import { WindowMgr } from './WindowMgr.ts';

/**
 * Asks the player whether to clear the data of all games. The handler that is passed to `openWindow` runs after the
 * data has been cleared.
 */
export class ClearAllWnd extends PopUp<clearAllComp, Handler> {
  constructor() {
    super(clearAllComp, { clickModelClose: true, pausesGame: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_yesBtn, () => this.clear(this.uiOpenData));
    this.setCloseButton(this.view.m_noBtn);
  }

  private clear(onCleared: Handler | null): void {
    this.close();
    GameData.inst.clearData();
    Tips.showTips('数据已清除');
    onCleared?.run();
    restartMusic();
  }
}

/** Starts the music of the window behind, because clearing the data has turned the music setting on. */
function restartMusic(): void {
  WindowMgr.Instance.topFullWindow?.onReturn();
}

/**
 * Asks the player whether to clear all data. `done` is called afterwards, if the player has agreed and the owner still
 * exists.
 */
export function askToClearAll(owner: object, done: () => void = () => {}): void {
  WindowMgr.Instance.openWindow(ClearAllWnd, Handler.create(owner, done));
}
