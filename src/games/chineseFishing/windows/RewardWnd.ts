import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { UIHelper } from '#shell/UIHelper';
import { PopUp } from '#shell/window/PopUp';
import { RewardWnd as View } from '../ui/GameChineseFishing.gen.ts';

/** On page 0, no tool is selected. */
const FIRST_TOOL_PAGE = 1;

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
    const { m_okBtn, m_videoBtn, m_refreshBtn: otherToolsBtn, m_c1: selection } = this.view;
    this.m_allTools = [...TableMgr.inst.sys_ChineseProp.getArr()];
    this.addButton(m_okBtn, () => {
      if (this.selectedTool) this.giveTools([this.selectedTool]);
    });
    this.addVideoButton(m_videoBtn, () => this.giveTools(this.offeredTools));
    this.addVideoButton(otherToolsBtn, () => this.getTool());
    selection.onChange(this, () => this.showToolInfo());
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playSound('ChineseFish/tool');
    this.getTool();
  }

  private get selectedTool(): ChineseProp | undefined {
    return this.offeredTools[this.view.m_c1.selectedIndex - FIRST_TOOL_PAGE];
  }

  /** Offers three tools in place of those that are on offer, and selects the first one. */
  private getTool(): void {
    const { m_tool0, m_tool1, m_tool2, m_c1: selection } = this.view;
    this.offeredTools = this.chooseRandomTools();
    [m_tool0, m_tool1, m_tool2].forEach((toolCard, i) => {
      const tool = this.offeredTools[i]!;
      toolCard.icon = UIHelper.getItemURL('GameChineseFishing', tool.Icon);
      toolCard.text = tool.Name;
    });
    selection.selectedIndex = FIRST_TOOL_PAGE;
    this.showToolInfo();
  }

  /** Chooses three random tools. Those that were offered just before come last, so they are not chosen again. */
  private chooseRandomTools(): readonly ChineseProp[] {
    const orderOf = (tool: ChineseProp) => (this.offeredTools.includes(tool) ? 1 : 0);
    return Utils.MixArray(this.m_allTools)
      .sort((tool, otherTool) => orderOf(tool) - orderOf(otherTool))
      .slice(0, 3);
  }

  private showToolInfo(): void {
    this.view.m_infoTF.text = this.selectedTool?.Info ?? '';
  }

  private giveTools(tools: readonly ChineseProp[]): void {
    this.dismiss(EventNames.MVC_GET_TOOlS, [tools]);
  }
}
