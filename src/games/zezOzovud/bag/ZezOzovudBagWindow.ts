import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { roleSkin } from '../goods.ts';
import { BagWnd } from '../ui/ZezOzovud.gen.ts';
import { showBag } from './showBag.ts';
import { ZezOzovudItemWindow } from './ZezOzovudItemWindow.ts';

/** Beside the one in the game. */
const HERO_SIZE = 1.5;

/** All that the player has, and he with what is in his hand; it stays open beneath what a tap opens. */
export class ZezOzovudBagWindow extends PopUp<BagWnd, TypedStack | null> {
  private readonly hero = new Figure('ZezOzovud/juese');

  constructor() {
    super(BagWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.view.m_hero.addChild(this.hero).scale.set(HERO_SIZE);
    showBag(this.view.m_list, (entry) => WindowMgr.Instance.openWindow(ZezOzovudItemWindow, entry));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.onBagChange);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
    this.onHandChange(this.uiOpenData ?? null);
    this.onBagChange();
  }

  private onHandChange(entry: TypedStack | null): void {
    this.hero.skin = roleSkin(entry);
  }

  private onBagChange(): void {
    this.view.m_list.count = GameData.inst.getBag().length;
  }
}
