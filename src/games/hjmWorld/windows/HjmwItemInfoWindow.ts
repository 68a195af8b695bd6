/*
 * Describes the one material passed when the window is opened. It is read once, during
 * construction, so the caller must always pass an item.
 */
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { PopUp } from '#shell/window/PopUp';
import { showItemInfo } from '../showItem.ts';
import { ItemInfoWnd } from '../ui/GameHjmWorld.gen.ts';

/** Shows information about a material of a weapon. */
export class HjmwItemInfoWindow extends PopUp<ItemInfoWnd, HjmWorldTool> {
  constructor() {
    super(ItemInfoWnd, { pausesGame: true });
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_okBtn);
    showItemInfo(this.view, this.uiOpenData!);
  }
}
