/*
 * Shows one row of the tool table and adds the item to the bag once it is paid for. The row comes
 * in as `uiOpenData`; coins go through `buy`, a video leads straight to `addToBag`, and both ways
 * end there. A new tool is not equipped here, the player does that in the bag.
 */
import type { MiningTool } from '#core/rows/mining';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { spend } from '#savedata/spend';
import { PopUp } from '#shell/window/PopUp';
import { iconUrlOf, PayType, ToolType, toolDescription } from './bag.ts';
import { ownsToolOrPass } from './mines.ts';
import { BuyToolWnd } from './ui/GameMining.gen.ts';

/** Offers a tool or a pass for coins or for a video, depending on its table row. */
export class MiningToolBuyWindow extends PopUp<BuyToolWnd, MiningTool> {
  constructor() {
    super(BuyToolWnd);
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_buyBtn, m_videoBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_buyBtn, () => this.buy());
    this.addVideoButton(m_videoBtn, () => this.addToBag());
  }

  protected override onShow(): void {
    super.onShow();
    const tool = this.uiOpenData;
    if (!tool) return;
    const { m_Icon, m_nameTF, m_infoTF, m_PayType, m_priceTF, m_owned, m_buyBtn, m_videoBtn } = this.view;
    m_Icon.icon = iconUrlOf(tool.Icon);
    m_nameTF.text = tool.Name;
    m_infoTF.text = toolDescription(tool);
    // The table value is used directly as the page index: 1 for coins, 2 for a video.
    m_PayType.selectedIndex = tool.PayType;
    m_priceTF.text = tool.PayType === PayType.Coins ? `${tool.Price}金币` : '看视频免费领';
    // Owning the item changes only the mark and the button texts; the player can still get another
    // one.
    const isOwned = ownsToolOrPass(tool);
    m_owned.selectedPage = isOwned ? 'yes' : 'no';
    m_buyBtn.text = isOwned ? '再买一个' : '购买';
    m_videoBtn.text = isOwned ? '再领一个' : '免费领';
  }

  private buy(): void {
    // The item is added only if `spend` succeeds; otherwise the player just sees a hint to sell
    // ore.
    if (spend(GameData.inst, 'MiningCoin', this.uiOpenData?.Price ?? 0)) this.addToBag();
    else Tips.showTips('钱不够，先去卖矿');
  }

  /** Called when the player has paid or watched the video. */
  private addToBag(): void {
    if (!this.uiOpenData) return;
    const { ID, Name, Type } = this.uiOpenData;
    GameData.inst.addMiningBag(MiningItemType.Tools, ID, 1);
    this.close();
    SoundMgr.instance.playSound('Mining/equip');
    const howToUse = Type === ToolType.DiggingTool ? '在背包里点它就能用' : '坐电梯就能去';
    Tips.showTips(`得到${Name}，${howToUse}`);
  }
}
