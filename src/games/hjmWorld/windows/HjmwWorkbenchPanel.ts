import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { WindowMgr } from '#shell/window/WindowMgr';
import { craft, needsOf, readinessFor, recipes } from '../crafting.ts';
import { HjmwItemType } from '../kinds.ts';
import type { Role } from '../Role.ts';
import { showCost, showFacts, showTool } from '../showTool.ts';
import type { WorkbenchPanel, WorkbenchWnd } from '../ui/GameHjmWorld.gen.ts';
import { ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import { HjmwItemInfoWindow } from './HjmwItemInfoWindow.ts';
import { leadToAdvised } from './leadToAdvised.ts';
import { Gift, offer } from './VideoWnd.ts';

const SLOTS = 9;

/** Makes weapons of what somebody has: on a screen of its own, or in his half of one. */
export class HjmwWorkbenchPanel extends Script<WorkbenchWnd | WorkbenchPanel> {
  private readonly m_hcList = recipes();
  private showAdvised!: () => void;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_rightList, m_leftList, m_hcBtn, m_hand } = this.owner;
    m_rightList.setRenderer(ToolBtn, (row, i) => showTool(row, this.m_hcList[i] ?? null));
    m_rightList.onClickRow = () => this.show();
    m_rightList.count = this.m_hcList.length;
    m_leftList.setRenderer(ToolBtn, (row, i) => this.showNeed(row, i));
    m_leftList.onClickRow = (_row, i) => {
      const need = this.needs[i];
      if (need) WindowMgr.Instance.openWindow(HjmwItemInfoWindow, need.material);
    };
    m_hcBtn.onClick = () => this.make();
    this.showAdvised = leadToAdvised(m_hand, 'craft', this.role.own, {
      list: m_rightList,
      items: this.m_hcList,
      button: m_hcBtn,
    });
    EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, this, this.show);
    EventBus.On(EventNames.MVC_Hjmw_VIDEO_ORE_SUCCESS, this, this.show);
    this.open();
  }

  /** Begins with the simplest weapon. */
  open(): void {
    this.owner.m_rightList.selectedIndex = 0;
    this.showAdvised();
    this.show();
  }

  private get chosen(): HjmWorldTool {
    return this.m_hcList[this.owner.m_rightList.selectedIndex]!;
  }

  private get needs() {
    return needsOf(this.chosen, this.role.own);
  }

  private show(): void {
    const { owner, chosen, role } = this;
    const { MaterialCoin = 0 } = chosen;
    owner.m_leftList.count = SLOTS;
    showTool(owner.m_jgLabel, chosen);
    showFacts(owner, chosen);
    showCost(owner.m_coinTF, MaterialCoin, role.own.coins >= MaterialCoin, owner.m_cost);
    owner.m_hcBtn.m_cl.selectedPage = readinessFor(chosen, role.own).page;
  }

  private showNeed(row: ToolBtn, index: number): void {
    const need = this.needs[index];
    showTool(row, need?.material ?? null);
    row.m_purse.selectedPage = 'enough';
    if (need) showCost(row.m_title, `${need.owned}/${need.num}`, need.owned >= need.num, row);
  }

  private make(): void {
    if (isDoublePress(this)) return;
    const { chosen, role } = this;
    const readiness = readinessFor(chosen, role.own);
    if (readiness.page === 'coins') {
      Tips.showTips('金币不足');
      offer(Gift.Coins, role);
    } else if (readiness.page === 'material') this.tellLack(readiness.lacking);
    else {
      craft(chosen, role.own);
      SoundMgr.instance.playSound('GameHjmWorld/color');
      Tips.showTips('合成成功！点一下背包里的它就能装备');
      this.show();
    }
  }

  private tellLack(material: HjmWorldTool): void {
    if (material.Type === HjmwItemType.Wp) Tips.showTips(`请先获得：${material.Name}`);
    if (material.Type !== HjmwItemType.Ore) return;
    Tips.showTips('材料不足！');
    offer(Gift.Ore, this.role, material);
  }
}
