import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { RewardWnd as View } from '../ui/GameChineseFishing.gen.ts';

/**
 * Opens when a gourd is caught, and offers three tools. One is free. For a video, the player gets all three or can
 * choose from other ones.
 */
export class RewardWnd extends PopUp<View> {
  private m_allTools: ChineseProp[] = [];
  private offeredTools: readonly ChineseProp[] = [];

  constructor() {
    super(View, { pausesGame: true, nativeAd: null });
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.addButton(view.m_okBtn, () => this.selectedTool && this.giveTools([this.selectedTool]));
    this.addVideoButton(view.m_videoBtn, () => this.giveTools(this.offeredTools));
    this.addVideoButton(view.m_refreshBtn, () => this.getTool());
    view.m_c1.onChange(this, () => this.showToolInfo());
    this.m_allTools = [...TableMgr.inst.sys_ChineseProp.getArr()];
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('ChineseFish/tool');
    this.getTool();
  }

  /** Page 0 means that no tool is selected, so the first tool has page 1. */
  private get selectedTool(): ChineseProp | undefined {
    return this.offeredTools[this.view.m_c1.selectedIndex - 1];
  }

  /** Offers three tools. */
  private getTool(): void {
    const { m_tool0, m_tool1, m_tool2, m_c1 } = this.view;
    this.offeredTools = this.drawTools();
    for (const [i, card] of [m_tool0, m_tool1, m_tool2].entries()) {
      const { Icon, Name } = this.offeredTools[i]!;
      card.icon = UIHelper.getItemURL('GameChineseFishing', Icon);
      card.text = Name;
    }
    m_c1.selectedIndex = 1;
    this.showToolInfo();
  }

  /** Chooses three random tools, but not those that were offered just before. */
  private drawTools(): readonly ChineseProp[] {
    const wasOffered = (tool: ChineseProp) => Number(this.offeredTools.includes(tool));
    return Utils.MixArray(this.m_allTools)
      .sort((one, other) => wasOffered(one) - wasOffered(other))
      .slice(0, 3);
  }

  private showToolInfo(): void {
    this.view.m_infoTF.text = this.selectedTool?.Info ?? '';
  }

  private giveTools(tools: readonly ChineseProp[]): void {
    this.dismiss(EventNames.MVC_GET_TOOlS, [tools]);
  }
}
