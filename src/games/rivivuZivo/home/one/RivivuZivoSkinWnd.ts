/*
 * Shows the skins of the lone player and can open the exchange window for one of them.
 */
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ofOne } from '../../Belongings.ts';
import { SkinScreen } from '../SkinScreen.ts';
import { RivivuZivoSkinExchangeWnd } from './RivivuZivoSkinExchangeWnd.ts';

export class RivivuZivoSkinWnd extends SkinScreen {
  protected readonly owner = ofOne;

  /**
   * The list holds just this skin, so index 0 refers to it.
   */
  protected openExchange(skin: RivivuZivoRoleSkin): void {
    WindowMgr.Instance.openWindow(RivivuZivoSkinExchangeWnd, { list: [skin], index: 0 });
  }
}
