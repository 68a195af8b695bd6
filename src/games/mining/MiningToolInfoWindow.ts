import type { MiningTool } from '#core/rows/mining';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { iconUrlOf, oreOf, ToolType, toolDescription, toolOf } from './bag.ts';
import { MiningSellRewardWindow } from './MiningSellRewardWindow.ts';
import { ToolInfoWnd } from './ui/GameMining.gen.ts';

/** Number of the tab with the shop, where the player can sell items. */
const SHOP_TAB_INDEX = 0;

interface ShownItem {
  /** The tab of the shop window on which the player has pressed the item. */
  readonly type: number;
  readonly data: TypedStack;
}

/** Describes an item in the bag and offers to equip or sell it. */
export class MiningToolInfoWindow extends PopUp<ToolInfoWnd, ShownItem> {
  constructor() {
    super(ToolInfoWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_cellBtn, m_equipBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_cellBtn, () => this.sell());
    this.addButton(m_equipBtn, () => this.equip());
  }

  /** Items can be sold only in the shop, but their price is always visible. */
  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { type: openTab, data: stack } = this.uiOpenData;
    const tool = toolOf(stack);
    const item = tool ?? oreOf(stack);
    if (!item) return;
    const { m_page: buttons, m_Icon, m_nameTF, m_priceTF, m_infoTF, m_equipBtn } = this.view;
    const price = sellPriceOfStack(stack);
    const canSellHere = price > 0 && openTab === SHOP_TAB_INDEX;
    m_Icon.icon = iconUrlOf(item.Icon);
    m_nameTF.text = item.Name;
    m_infoTF.text = tool ? toolDescription(tool) : '挖出来的矿石，收矿铺和商店都收';
    m_priceTF.text = price > 0 ? `在商店能卖${price}金币` : '不能卖';
    buttons.selectedPage = buttonsPageFor(tool, canSellHere);
    m_equipBtn.visible = tool?.Type === ToolType.DiggingTool;
  }

  /** The item stays in the bag until the player takes the coins. */
  private sell(): void {
    this.close();
    if (!this.uiOpenData) return;
    const { data } = this.uiOpenData;
    WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin: sellPriceOfStack(data), list: [data] });
  }

  private equip(): void {
    this.close();
    if (this.uiOpenData) GameData.inst.MiningTool = this.uiOpenData.data.id;
  }
}

/** The page with the buttons for an item. Passes are sold like ore. */
function buttonsPageFor(tool: MiningTool | undefined, canSell: boolean): string {
  if (!canSell) return tool ? 'tool' : 'ore';
  return tool?.Type === ToolType.DiggingTool ? 'toolAtShop' : 'goodsAtShop';
}

/** Returns the price for the whole stack. A stack of tools costs half the price of one tool, however many there are. */
function sellPriceOfStack(data: TypedStack): number {
  const tool = toolOf(data);
  return tool ? tool.Price / 2 : (oreOf(data)?.Price ?? 0) * data.num;
}
