import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { bagSlotOf, setUpBagList } from '../bagList.ts';
import { nextUpgrade } from '../nextStep.ts';
import { BagWnd as BagView } from '../ui/GameDarevoriReziv.gen.ts';
import { UwItemInfoWnd } from './UwItemInfoWnd.ts';

const SLIDE_DURATION_MS = 300;

/** Shows the bag, which slides in from the right edge. A press on an item opens its description. */
export class BagWnd extends PopUp<BagView> {
  /** Whether the bag is fully open. It is false while the bag slides in or out. */
  private m_moveEnd = false;
  /** Horizontal distances of the close button and the list from the panel, so that they can slide with it. */
  private offsetsFromPanel = { button: 0, list: 0 };

  constructor() {
    super(BagView, {
      isFullWindow: true,
      showEffect: false,
      hideEffect: false,
      pausesGame: true,
      nativeAd: null,
    });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_bagList, m_hand } = this.view;
    setUpBagList(m_bagList, showItemInfo);
    this.addButton(m_closeBtn, () => this.slideOut());
    m_hand.addScript(new PointingHand(() => this.findHintTarget()));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_UIWORD_BAG_CHANGE, this, this.setBag);
    EventBus.On(EventNames.MVC_UIWORD_WEAR_EQUIP, this, this.setBag);
    this.setBag();
    this.slideIn();
  }

  /** Moves the panel from beyond the right edge of the screen to its place. */
  private slideIn(): void {
    const { m_bg: panel, width } = this.view;
    this.rememberOffsetsFromPanel();
    panel.x = width;
    this.moveButtonAndListWithPanel();
    const done = () => this.onFullyOpen();
    Tween.to(panel, { x: width - panel.width }, SLIDE_DURATION_MS, { ease: 'quadOut', done });
  }

  private rememberOffsetsFromPanel(): void {
    const { m_bg: panel, m_closeBtn, m_bagList } = this.view;
    this.offsetsFromPanel = { button: m_closeBtn.x - panel.x, list: m_bagList.x - panel.x };
  }

  private onFullyOpen(): void {
    this.m_moveEnd = true;
  }

  protected override update(): void {
    this.moveButtonAndListWithPanel();
  }

  private moveButtonAndListWithPanel(): void {
    const { m_bg: panel, m_closeBtn, m_bagList } = this.view;
    m_closeBtn.x = panel.x + this.offsetsFromPanel.button;
    m_bagList.x = panel.x + this.offsetsFromPanel.list;
  }

  private setBag(): void {
    this.view.m_bagList.count = GameData.inst.getUIWordBag().length;
  }

  /** Closes the window, unless it is still sliding in. */
  private slideOut(): void {
    if (!this.m_moveEnd) return;
    this.m_moveEnd = false;
    const { m_bg, width } = this.view;
    Tween.to(m_bg, { x: width }, SLIDE_DURATION_MS, { ease: 'quadIn', done: () => this.dismiss() });
  }

  private findHintTarget() {
    const upgrade = nextUpgrade();
    if (upgrade?.action !== 'wear' || !this.m_moveEnd) return null;
    return bagSlotOf(this.view.m_bagList, upgrade.goods);
  }
}

function showItemInfo(row: UiWorldWp): void {
  console.log('查看：', row);
  WindowMgr.Instance.openWindow(UwItemInfoWnd, row);
}
