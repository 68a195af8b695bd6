import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GRASS_CARP_ID } from '../constants.ts';
import { RirUzavLineStrength, rodInUse } from '../formulas.ts';
import { rodGear, skillGear } from '../gear.ts';
import { fishNeededForGoal, savingGoal } from '../nextStep.ts';
import { BagListItem, BagWnd } from '../ui/GameRirUzav.gen.ts';
import { BagGuide } from './bag/BagGuide.ts';
import type { BagEntry } from './bag/entries.ts';
import { ALL_QUALITIES_PAGE, BagTab, entriesForTab, showEntry } from './bag/entries.ts';
import { levelUpOrOfferVideo, showGear, unlockOrOfferVideo } from './bag/gearPanel.ts';
import { RirUzavSellWindow } from './RirUzavSellWindow.ts';
import { RirUzavUnlockFishWindow } from './RirUzavUnlockFishWindow.ts';
import { UnlockWnd } from './UnlockWnd.ts';

/** The bag. Players sell fish here, and unlock, upgrade and use rods and skills. */
export class RirUzavRodWindow extends GameScreen<BagWnd> {
  private guide!: BagGuide;
  private listEntries: readonly BagEntry[] = [];
  /** The last selected item of each tab. */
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
    this.addButton(m_fishComp.m_sellBtn, () => this.openSellWindow());
    this.addButton(m_rodComp.m_unlockBtn, () => this.unlockRod());
    this.addButton(m_rodComp.m_upBtn, () => this.levelUpRod());
    this.addButton(m_rodComp.m_useBtn, () => this.useRod());
    this.addButton(m_skillComp.m_unlockBtn, () => this.unlockSkill());
    this.addButton(m_skillComp.m_upBtn, () => this.levelUpSkill());
    m_menu.onChange(this, this.onMenuChange);
    m_clComp.m_cl.onChange(this, this.showList);
    m_dfComp.m_df.onChange(this, this.showList);
    m_list.setRenderer(BagListItem, (card, index) =>
      showEntry(card, m_menu.selectedIndex, this.listEntries[index]!),
    );
    m_list.onClickRow = (_card, index) => this.selectEntry(this.listEntries[index]!);
    this.guide = view.addScript(new BagGuide(view));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_UNLOCK_ROD, this, this.showRodComp);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.showRodComp);
    EventBus.On(EventNames.MVC_UNLOCK_SKILL, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SKILL_LEVEL_UP, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SELL_FISH, this, this.showFishComp);
    this.view.m_menu.selectedIndex = BagTab.Fish;
    this.onMenuChange();
  }

  // ---- The list

  private onMenuChange(): void {
    const { m_clComp, m_dfComp, m_showInfo, m_list } = this.view;
    m_showInfo.selectedPage = 'hidden';
    m_clComp.m_cl.selectedIndex = ALL_QUALITIES_PAGE;
    m_dfComp.m_df.selectedIndex = 0;
    this.showList();
    m_list.scrollTo(0);
  }

  private showList(): void {
    const { m_showInfo, m_list } = this.view;
    this.listEntries = entriesForTab(this.view);
    m_list.count = this.listEntries.length;
    const { selectedId } = this;
    // Keep the selection frame on the item that the panel shows.
    const isPanelShown = m_showInfo.selectedPage === 'shown';
    m_list.selectedIndex = isPanelShown ? this.listEntries.findIndex(({ id }) => id === selectedId) : -1;
    this.guide.updateRecommendedStep();
  }

  /** The last selected item of the current tab. */
  private get selectedId(): number {
    const { selectedIndex: tab } = this.view.m_menu;
    if (tab === BagTab.Fish) return this.m_nowFishId;
    return tab === BagTab.Rods ? this.m_nowRodId : this.m_nowSkillId;
  }

  private selectEntry({ id, name, picture }: BagEntry): void {
    const { m_menu, m_showInfo, m_icon, m_nameTF } = this.view;
    const { selectedIndex: tab } = m_menu;
    m_showInfo.selectedPage = 'shown';
    m_icon.icon = picture;
    m_nameTF.text = name;
    if (tab === BagTab.Fish) this.showFishComp(id);
    else if (tab === BagTab.Rods) this.showRodComp(id);
    else this.showSkillComp(id);
  }

  // ---- Fish

  /** Selects a kind of fish and shows its panel. */
  private showFishComp(fishId: number): void {
    const { m_showInfo, m_fishComp } = this.view;
    this.m_nowFishId = fishId;
    const isInBag = GameData.inst.getRirUzavBagItem(fishId) !== undefined;
    m_showInfo.selectedPage = isInBag ? 'shown' : 'hidden';
    m_fishComp.m_coinTF.text = `每条卖${TableMgr.inst.sys_RirUzav.getData(fishId)?.Price ?? 0}金币`;
    m_fishComp.m_keepTF.text = reasonNotToSell(fishId);
    this.showList();
  }

  private openSellWindow(): void {
    WindowMgr.Instance.openWindow(RirUzavSellWindow, { fishId: this.m_nowFishId });
    Tips.showTips('拖动滑块，选卖几条');
  }

  // ---- Rods

  private get selectedRod(): RirUzavRod {
    return TableMgr.inst.sys_RirUzavRod.getData(this.m_nowRodId)!;
  }

  /** Selects a rod and shows its panel. */
  private showRodComp(rodId: number): void {
    const { m_rodComp } = this.view;
    this.m_nowRodId = rodId;
    const gear = rodGear(this.selectedRod);
    showGear(m_rodComp, gear);
    m_rodComp.m_valueTF.text = `${RirUzavLineStrength(rodId, Math.max(1, gear.level))}`;
    m_rodComp.m_inUse.selectedPage = rodId === rodInUse().ID ? 'yes' : 'no';
    this.showList();
  }

  private unlockRod(): void {
    const { selectedRod } = this;
    unlockOrOfferVideo(rodGear(selectedRod), () =>
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: 0, rod: selectedRod }),
    );
  }

  private levelUpRod(): void {
    const rodId = this.m_nowRodId;
    levelUpOrOfferVideo(rodGear(this.selectedRod), (coin) =>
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

  private get selectedSkill(): RirUzavSkill {
    return TableMgr.inst.sys_RirUzavSkill.getData(this.m_nowSkillId)!;
  }

  /** Selects a skill and shows its panel. */
  private showSkillComp(skillId: number): void {
    const { m_skillComp } = this.view;
    this.m_nowSkillId = skillId;
    const { selectedSkill } = this;
    showGear(m_skillComp, skillGear(selectedSkill));
    m_skillComp.m_aboutTF.text = `连打${selectedSkill.Duration}秒，冷却${selectedSkill.CD}秒`;
    this.showList();
  }

  private unlockSkill(): void {
    const { selectedSkill } = this;
    unlockOrOfferVideo(skillGear(selectedSkill), () =>
      WindowMgr.Instance.openWindow(UnlockWnd, { type: 0, skill: selectedSkill }),
    );
  }

  private levelUpSkill(): void {
    const skillId = this.m_nowSkillId;
    levelUpOrOfferVideo(skillGear(this.selectedSkill), (coin) =>
      WindowMgr.Instance.openWindow(UnlockWnd, { type: 1, coin, skillId }),
    );
  }
}

function reasonNotToSell(fishId: number): string {
  if (fishId === GRASS_CARP_ID) return '拿去换鱼更划算';
  const neededCount = fishNeededForGoal(fishId);
  return neededCount > 0 ? `${savingGoal()?.name}要${neededCount}条，别卖光了` : '';
}
