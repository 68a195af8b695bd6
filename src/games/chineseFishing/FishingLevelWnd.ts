import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import { UIHelper } from '#shell/UIHelper';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChineseFishingGameWnd } from './ChineseFishingGameWnd.ts';
import { addMoney, balanceText, unpaidYuan } from './money.ts';
import { playLakeMusic } from './music.ts';
import { SelectItem, FishingLevelWnd as View } from './ui/GameChineseFishing.gen.ts';

/** How often the card of a lake hops when its ticket has become affordable. */
const AFFORDABLE_HOP_COUNT = 6;

/** The window where the player chooses a lake and pays for the ticket. */
export class FishingLevelWnd extends GameScreen<View> {
  constructor() {
    super(View, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_backBtn, m_okBtn, m_list } = this.view;
    this.setCloseButton(m_backBtn);
    this.addButton(m_okBtn, () => this.startTrip(this.m_levelNow));
    m_list.setRenderer(SelectItem, (row, i) => renderLevelItem(row, this.lakes[i]!));
    m_list.onClickRow = () => this.showLakeInfo();
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_CFISH_COIN_CHANGE, this, this.onCFishCoinChange);
    this.onCFishCoinChange();
    this.view.m_list.selectedIndex = 0;
    this.showLakeInfo();
  }

  /** Restarts this game's music: at the end of a trip, the launcher has started its own. */
  override onReturn(): void {
    playLakeMusic();
  }

  private get lakes(): readonly ChineseLevel[] {
    return TableMgr.inst.sys_ChineseLevel.getArr();
  }

  private get m_levelNow(): ChineseLevel {
    const selectedIndex = Math.max(0, this.view.m_list.selectedIndex);
    return this.lakes[selectedIndex]!;
  }

  private showLakeInfo(): void {
    this.view.m_infoTF.text = this.m_levelNow.Info;
  }

  /** The player's money has changed. */
  private onCFishCoinChange(): void {
    this.view.m_coinTF.text = balanceText();
    this.view.m_list.count = this.lakes.length;
  }

  private startTrip({ Level: level, Price: ticketPrice }: ChineseLevel): void {
    if (GameData.inst.CFishCoin < ticketPrice) {
      Tips.showTips('钱不够买门票，先去别处多钓几条！');
      return;
    }
    addMoney(-ticketPrice);
    // If the page is closed during the trip, the player gets the price back.
    unpaidYuan.value = ticketPrice;
    WindowMgr.Instance.openWindow(ChineseFishingGameWnd, { level });
  }
}

/** The card hops if the player has earned enough for the ticket since it was last drawn. */
function renderLevelItem(card: SelectItem, { Level: level, Price: ticketPrice }: ChineseLevel): void {
  const { m_c1: affordability, m_opens: hopAnimation } = card;
  card.icon = UIHelper.getItemURL('GameChineseFishing', `cd${level}`);
  card.text = ticketPrice > 0 ? `门票：${ticketPrice}元` : '门票：免费';
  const wasTooExpensive = affordability.selectedPage === 'short';
  showAffordability(affordability, ticketPrice, GameData.inst.CFishCoin);
  const hasBecomeAffordable = wasTooExpensive && affordability.selectedPage === 'enough';
  if (hasBecomeAffordable) hopAnimation.play({ times: AFFORDABLE_HOP_COUNT });
}
