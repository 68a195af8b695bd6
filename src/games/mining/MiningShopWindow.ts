import { EventBus } from '#core/EventBus';
import type { MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { showAffordability } from '#shell/controls/showAffordability';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BELONGINGS_EVENTS, equippedAttack, iconUrlOf, renderBagAgain, setUpBagList } from './bag.ts';
import { MiningToolBuyWindow } from './MiningToolBuyWindow.ts';
import { MiningToolInfoWindow } from './MiningToolInfoWindow.ts';
import { ownsToolOrPass, videoPassForAttack } from './mines.ts';
import { nextUpgradeStep } from './nextStep.ts';
import { ShopItem, ShopWnd } from './ui/GameMining.gen.ts';

/** Shows the bag. If it is opened with the number of a mine, it also shows the shop of that mine. */
export class MiningShopWindow extends PopUp<ShopWnd, number> {
  /** The shop item that is highlighted. */
  private recommendedItem: MiningTool | null = null;

  constructor() {
    super(ShopWnd, { isFullWindow: true });
  }

  protected override onConstruct(): void {
    const { m_bag, m_shop, m_closeBtn } = this.view;
    const { m_shopList } = m_shop;
    setUpBagList(m_bag.m_bagList, (stack) => this.openItemInfo(stack));
    const shopItems = TableMgr.inst.sys_MiningTools.getArr();
    m_shopList.setRenderer(ShopItem, (item, i) => this.renderShopItem(item, shopItems[i]!));
    m_shopList.onClickRow = (_item, i) => WindowMgr.Instance.openWindow(MiningToolBuyWindow, shopItems[i]);
    this.setCloseButton(m_closeBtn);
    this.setCloseButton(m_shop.m_closeBtn);
  }

  private openItemInfo(data: TypedStack): void {
    const openTab = this.view.m_tab.selectedIndex;
    WindowMgr.Instance.openWindow(MiningToolInfoWindow, { type: openTab, data });
  }

  private renderShopItem(item: ShopItem, tool: MiningTool): void {
    item.icon = iconUrlOf(tool.Icon);
    item.name = tool.Name;
    item.text = tool.Name;
    item.m_priceTF.text = `${tool.Price}`;
    item.m_PayType.selectedIndex = tool.PayType;
    item.m_advised.selectedPage = tool === this.recommendedItem ? 'yes' : 'no';
    item.m_owned.selectedPage = ownsToolOrPass(tool) ? 'yes' : 'no';
    showAffordability(item.m_purse, tool.Price, GameData.inst.MiningCoin);
  }

  /** At the counter of a mine, the window opens with the shop, otherwise with the bag. */
  protected override onShow(): void {
    super.onShow();
    for (const event of BELONGINGS_EVENTS) EventBus.On(event, this, this.onOreBagChange);
    this.onOreBagChange();
    this.scrollToRecommendedItem();
    const { m_tab, m_shop } = this.view;
    const mapId = this.uiOpenData;
    m_shop.m_nameTF.text = mapId ? `${mapId}号矿场商店` : '';
    m_tab.selectedPage = mapId ? 'shop' : 'bag';
  }

  private scrollToRecommendedItem(): void {
    const shopItems = TableMgr.inst.sys_MiningTools.getArr();
    if (this.recommendedItem) this.view.m_shop.m_shopList.scrollTo(shopItems.indexOf(this.recommendedItem));
  }

  /** Draws both lists again, because the recommended item and the affordable ones may have changed, too. */
  private onOreBagChange(): void {
    const { m_bag, m_shop } = this.view;
    this.recommendedItem = findRecommendedItem();
    renderBagAgain(m_bag.m_bagList);
    m_shop.m_shopList.count = TableMgr.inst.sys_MiningTools.length;
  }
}

/** Returns an item that the player can pay for, or else a useful pass for a video, or else the item to save for. */
function findRecommendedItem(): MiningTool | null {
  const step = nextUpgradeStep();
  if (step?.action === 'buy') return step.tool;
  const videoPass = videoPassForAttack(equippedAttack());
  if (videoPass) return videoPass;
  return step && step.action !== 'equip' ? step.tool : null;
}
