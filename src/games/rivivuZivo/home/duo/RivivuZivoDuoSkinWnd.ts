/*
 * Shows the skins of the one of two players named in the opening data.
 */
import type { RivivuZivoRoleSkin } from '#core/rows/rivivuZivo';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { RoleData } from '../Screen.ts';
import { SkinScreen } from '../SkinScreen.ts';
import { ownerOf } from './ownerOf.ts';
import { RivivuZivoDuoSpecialSkinWnd } from './RivivuZivoDuoSpecialSkinWnd.ts';

export class RivivuZivoDuoSkinWnd extends SkinScreen<RoleData> {
  protected get owner() {
    return ownerOf(this);
  }

  protected openExchange(skin: RivivuZivoRoleSkin): void {
    // Passed on so that the exchange window finds the same owner. Without an index, both windows
    // fall back to player 0.
    const roleIndex = this.uiOpenData?.roleIndex ?? 0;
    WindowMgr.Instance.openWindow(RivivuZivoDuoSpecialSkinWnd, { list: [skin], index: 0, roleIndex });
  }
}
