/*
 * Wires the home screen's buttons once in onConstruct, then on every show starts the lake music
 * and pays out money left in unpaidYuan. FishingLevelWnd stores the ticket price there when a trip
 * starts.
 */
import { Tips } from '#core/Tips';
import { setUpPlatformButtons } from '#shell/launch/platformButtons';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishingLevelWnd } from './FishingLevelWnd.ts';
import { addMoney, unpaidYuan } from './money.ts';
import { playLakeMusic } from './music.ts';
import { HomeWnd } from './ui/GameChineseFishing.gen.ts';
import { PriceWnd } from './windows/PriceWnd.ts';

/** The first window of the game. */
export class ChineseFishingHomeWnd extends GameScreen<HomeWnd> {
  constructor() {
    super(HomeWnd);
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.addButton(view.m_levelBtn, () => WindowMgr.Instance.openWindow(FishingLevelWnd));
    this.addButton(view.m_priceBtn, () => WindowMgr.Instance.openWindow(PriceWnd));
    this.setCloseButton(view.m_backBtn);
    setUpPlatformButtons(view);
  }

  protected override onShow(): void {
    super.onShow();
    playLakeMusic();
    this.collectUnpaidMoney();
  }

  /** Gives the player the money from a trip that ended because the page was closed. */
  private collectUnpaidMoney(): void {
    // Copied first, because the message still needs the sum after the clear.
    const amount = unpaidYuan.value;
    if (amount <= 0) return;
    addMoney(amount);
    // Without this, the next onShow would pay the same sum again.
    unpaidYuan.clear();
    Tips.showTips(`上次没结清的${amount}元已到账`);
  }
}
