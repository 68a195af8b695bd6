import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BagWnd } from '../ui/ZezOzovud.gen.ts';
import { showBag } from './showBag.ts';
import { ZezOzovudItemWindow } from './ZezOzovudItemWindow.ts';

/** All that the player has; it stays open beneath what a tap opens. */
export class ZezOzovudBagWindow extends PopUp<BagWnd> {
  constructor() {
    super(BagWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    showBag(this.view.m_list, (entry) => WindowMgr.Instance.openWindow(ZezOzovudItemWindow, entry));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.onBagChange);
    this.onBagChange();
  }

  private onBagChange(): void {
    this.view.m_list.count = GameData.inst.getBag().length;
  }
}
