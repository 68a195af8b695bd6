import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RirUzavLineStrength, rodInHand } from '../formulas.ts';
import { rodGear, skillGear } from '../gear.ts';
import { GRASS_CARP } from '../kinds.ts';
import { keptOf, nextGoal } from '../nextStep.ts';
import { BagListItem, BagWnd } from '../ui/GameRirUzav.gen.ts';
import { BagGuide } from './bag/BagGuide.ts';
import type { Entry } from './bag/entries.ts';
import { ALL_QUALITIES, entriesOn, showEntry, Tab } from './bag/entries.ts';
import { buy, buyLevel, showGear } from './bag/gearPanel.ts';
import { RirUzavSellWindow } from './RirUzavSellWindow.ts';
import { RirUzavUnlockFishWindow } from './RirUzavUnlockFishWindow.ts';
import { UnlockWnd } from './UnlockWnd.ts';

/** What the angler has: fish to sell, rods and skills to unlock, raise and use. */
export class RirUzavRodWindow extends GameScreen<BagWnd> {
  private guide!: BagGuide;
  private entries: readonly Entry[] = [];
  /** What was picked last on each tab. */
  private m_nowFishId = 0;
  private m_nowRodId = 0;
  private m_nowSkillId = 0;

  constructor() {
    super(BagWnd, { nativeAd: NativeAdType.Other, pausesGame: true });
  }

  protected override onConstruct(): void {
    const { view } = this;
    const { m_rodComp, m_skillComp, m_fishComp, m_menu, m_clComp, m_dfComp, m_list } = view;
    this.setCloseButton(view.m_closeBtn);
    this.addButton(m_fishComp.m_sellBtn, () => this.sell());
    this.addButton(m_rodComp.m_unlockBtn, () => this.unlockRod());
    this.addButton(m_rodComp.m_upBtn, () => this.raiseRod());
    this.addButton(m_rodComp.m_useBtn, () => this.useRod());
    this.addButton(m_skillComp.m_unlockBtn, () => this.unlockSkill());
    this.addButton(m_skillComp.m_upBtn, () => this.raiseSkill());
    m_menu.onChange(this, this.onMenuChange);
    m_clComp.m_cl.onChange(this, this.showList);
    m_dfComp.m_df.onChange(this, this.showList);
    m_list.setRenderer(BagListItem, (card, i) => showEntry(card, m_menu.selectedIndex, this.entries[i]!));
    m_list.onClickRow = (_card, i) => this.pick(this.entries[i]!);
    this.guide = view.addScript(new BagGuide(view));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_UNLOCK_ROD, this, this.showRodComp);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.showRodComp);
    EventBus.On(EventNames.MVC_UNLOCK_SKILL, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SKILL_LEVEL_UP, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SELL_FISH, this, this.showFishComp);
    this.view.m_menu.selectedIndex = Tab.Fish;
    this.onMenuChange();
  }

  // ---- The list

  private onMenuChange(): void {
    const { m_clComp, m_dfComp, m_showInfo, m_list } = this.view;
    m_showInfo.selectedPage = 'hidden';
    m_clComp.m_cl.selectedIndex = ALL_QUALITIES;
    m_dfComp.m_df.selectedIndex = 0;
    this.showList();
    m_list.scrollTo(0);
  }

  private showList(): void {
    const { m_menu, m_showInfo, m_list } = this.view;
    this.entries = entriesOn(this.view);
    m_list.count = this.entries.length;
    // The frame stands around what the panel shows.
    const picked = [this.m_nowFishId, this.m_nowRodId, this.m_nowSkillId][m_menu.selectedIndex];
    const isShown = m_showInfo.selectedPage === 'shown';
    m_list.selectedIndex = isShown ? this.entries.findIndex(({ id }) => id === picked) : -1;
    this.guide.think();
  }

  private pick({ id, name, picture }: Entry): void {
    const { m_menu, m_showInfo, m_icon, m_nameTF } = this.view;
    m_showInfo.selectedPage = 'shown';
    m_icon.icon = picture;
    m_nameTF.text = name;
    if (m_menu.selectedIndex === Tab.Fish) this.showFishComp(id);
    else if (m_menu.selectedIndex === Tab.Rods) this.showRodComp(id);
    else this.showSkillComp(id);
  }

  // ---- Fish

  private showFishComp(fishId: number): void {
    const { m_showInfo, m_fishComp } = this.view;
    this.m_nowFishId = fishId;
    const isThere = GameData.inst.getRirUzavBagItem(fishId) !== undefined;
    m_showInfo.selectedPage = isThere ? 'shown' : 'hidden';
    m_fishComp.m_coinTF.text = `每条卖${TableMgr.inst.sys_RirUzav.getData(fishId)?.Price ?? 0}金币`;
    m_fishComp.m_keepTF.text = reasonToKeep(fishId);
    this.showList();
  }

  private sell(): void {
    WindowMgr.Instance.openWindow(RirUzavSellWindow, { fishId: this.m_nowFishId });
    Tips.showTips('拖动滑块，选卖几条');
  }

  // ---- Rods

  private get rod(): RirUzavRod {
    return TableMgr.inst.sys_RirUzavRod.getData(this.m_nowRodId)!;
  }

  private showRodComp(rodId: number): void {
    const { m_rodComp } = this.view;
    this.m_nowRodId = rodId;
    const gear = rodGear(this.rod);
    showGear(m_rodComp, gear);
    m_rodComp.m_valueTF.text = `${RirUzavLineStrength(rodId, Math.max(1, gear.level))}`;
    m_rodComp.m_inUse.selectedPage = rodId === rodInHand().ID ? 'yes' : 'no';
    this.showList();
  }

  private unlockRod(): void {
    const { rod } = this;
    buy(rodGear(rod), () => WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: 0, rod }));
  }

  private raiseRod(): void {
    const rodId = this.m_nowRodId;
    buyLevel(rodGear(this.rod), (coin) =>
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: 1, coin, rodId }),
    );
  }

  private useRod(): void {
    GameData.inst.RirUzavRodId = this.m_nowRodId;
    this.showRodComp(this.m_nowRodId);
    EventBus.Send(EventNames.MVC_CHANGE_ROD);
    Tips.showTips('换上了新鱼竿');
  }

  // ---- Skills

  private get skill(): RirUzavSkill {
    return TableMgr.inst.sys_RirUzavSkill.getData(this.m_nowSkillId)!;
  }

  private showSkillComp(skillId: number): void {
    const { m_skillComp } = this.view;
    this.m_nowSkillId = skillId;
    const { skill } = this;
    showGear(m_skillComp, skillGear(skill));
    m_skillComp.m_aboutTF.text = `连打${skill.Duration}秒，冷却${skill.CD}秒`;
    this.showList();
  }

  private unlockSkill(): void {
    const { skill } = this;
    buy(skillGear(skill), () => WindowMgr.Instance.openWindow(UnlockWnd, { type: 0, skill }));
  }

  private raiseSkill(): void {
    const skillId = this.m_nowSkillId;
    buyLevel(skillGear(this.skill), (coin) =>
      WindowMgr.Instance.openWindow(UnlockWnd, { type: 1, coin, skillId }),
    );
  }
}

function reasonToKeep(fishId: number): string {
  if (fishId === GRASS_CARP) return '拿去换鱼更划算';
  const kept = keptOf(fishId);
  return kept > 0 ? `${nextGoal()?.name}要${kept}条，别卖光了` : '';
}
