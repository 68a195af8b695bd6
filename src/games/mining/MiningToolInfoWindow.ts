import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { descriptionOf, iconUrlOf, oreOf, ToolType, toolOf } from './bag.ts';
import { MiningSellRewardWindow } from './MiningSellRewardWindow.ts';
import { ToolInfoWnd } from './ui/GameMining.gen.ts';

interface ShownItem {
  /** 0 if the window was opened in the shop, where the player can sell items, otherwise 1. */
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

  protected override onShow(): void {
    super.onShow();
    if (!this.uiOpenData) return;
    const { type, data } = this.uiOpenData;
    const [tool, ore] = [toolOf(data), oreOf(data)];
    const row = tool ?? ore;
    if (!row) return;
    const { m_page, m_Icon, m_nameTF, m_priceTF, m_infoTF, m_equipBtn } = this.view;
    const price = sellPriceOf(data);
    const canSell = type === 0 && price > 0;
    if (tool) m_page.selectedIndex = canSell ? tool.Type : 0;
    else m_page.selectedIndex = canSell ? 2 : 3;
    m_Icon.icon = iconUrlOf(row.Icon);
    m_nameTF.text = row.Name;
    m_priceTF.text = price > 0 ? `在商店能卖${price}币` : '不能卖';
    m_infoTF.text = tool ? descriptionOf(tool) : '挖出来的矿石，收矿铺和商店都收';
    m_equipBtn.visible = tool?.Type === ToolType.Tool;
  }

  /** The item stays in the bag until the player takes the coins. */
  private sell(): void {
    this.close();
    if (!this.uiOpenData) return;
    const { data } = this.uiOpenData;
    WindowMgr.Instance.openWindow(MiningSellRewardWindow, { coin: sellPriceOf(data), list: [data] });
  }

  private equip(): void {
    this.close();
    if (this.uiOpenData) GameData.inst.MiningTool = this.uiOpenData.data.id;
  }
}

/** Returns the price for the whole stack. A stack of tools costs half the price of one tool, however many there are. */
function sellPriceOf(data: TypedStack): number {
  const tool = toolOf(data);
  return tool ? tool.Price / 2 : (oreOf(data)?.Price ?? 0) * data.num;
}
