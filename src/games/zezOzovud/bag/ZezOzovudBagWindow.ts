import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { Figure } from '#shell/Figure';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { roleSkinHolding } from '../goods.ts';
import { BagWnd } from '../ui/ZezOzovud.gen.ts';
import { setUpBagList } from './setUpBagList.ts';
import { ZezOzovudItemWindow } from './ZezOzovudItemWindow.ts';

/** Size of the player's figure in this window, compared with the figure in the game. */
const HERO_FIGURE_SCALE = 1.5;

/** Shows the player with the held item, and everything in the bag. Tapping an item opens its window on top. */
export class ZezOzovudBagWindow extends PopUp<BagWnd, TypedStack | null> {
  private readonly hero = new Figure('ZezOzovud/juese');

  constructor() {
    super(BagWnd);
  }

  protected override onConstruct(): void {
    this.setCloseButton(this.view.m_closeBtn);
    this.view.m_hero.addChild(this.hero).scale.set(HERO_FIGURE_SCALE);
    setUpBagList(this.view.m_list, (entry) => WindowMgr.Instance.openWindow(ZezOzovudItemWindow, entry));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.onBagChange);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
    this.onHandChange(this.uiOpenData ?? null);
    this.onBagChange();
  }

  private onHandChange(heldStack: TypedStack | null): void {
    this.hero.skin = roleSkinHolding(heldStack);
  }

  private onBagChange(): void {
    this.view.m_list.count = GameData.inst.getBag().length;
  }
}
