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
    m_list.setRenderer(SelectItem, (row, i) => renderLevelItem(row, this.levels[i]!));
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

  private get levels(): readonly ChineseLevel[] {
    return TableMgr.inst.sys_ChineseLevel.getArr();
  }

  private get m_levelNow(): ChineseLevel {
    return this.levels[Math.max(0, this.view.m_list.selectedIndex)]!;
  }

  private showLakeInfo(): void {
    this.view.m_infoTF.text = this.m_levelNow.Info;
  }

  /** The player's money has changed. */
  private onCFishCoinChange(): void {
    this.view.m_coinTF.text = balanceText();
    this.view.m_list.count = this.levels.length;
  }

  private startTrip({ Level: level, Price }: ChineseLevel): void {
    if (GameData.inst.CFishCoin < Price) {
      Tips.showTips('钱不够买门票，先去别处多钓几条！');
      return;
    }
    addMoney(-Price);
    unpaidYuan.value = Price;
    WindowMgr.Instance.openWindow(ChineseFishingGameWnd, { level });
  }
}

function renderLevelItem(row: SelectItem, { Level, Price }: ChineseLevel): void {
  row.icon = UIHelper.getItemURL('GameChineseFishing', `cd${Level}`);
  row.text = Price > 0 ? `门票：${Price}元` : '门票：免费';
  const wasTooExpensive = row.m_c1.selectedPage === 'short';
  showAffordability(row.m_c1, Price, GameData.inst.CFishCoin);
  if (wasTooExpensive && row.m_c1.selectedPage === 'enough')
    row.m_opens.play({ times: AFFORDABLE_HOP_COUNT });
}
