import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { watchVideo } from '#shell/watchVideo';
import { GameScreen } from '#shell/window/GameScreen';
import type { Component, Controller } from '#toolkit';
import {
  attributeRowOf,
  attributeValueOf,
  DuVuAttrKind,
  isPaidByVideo,
  nextRecommendedUpgrade,
  roundTo4Decimals,
  unpackDrinkEffect,
  upgradeLevelOf,
} from '../attributes.ts';
import { AttributeWnd, InfoLine, ListBtn, ListBtn2, Point } from '../ui/GameDuVu.gen.ts';

/** A tab of the window. Its upgrades have consecutive ids in the attribute table. */
interface Tab {
  readonly button: DisplayObject;
  readonly firstAttribute: DuVuAttrKind;
  readonly selectionController: Controller;
  readonly upgradeButtons: readonly (ListBtn | ListBtn2)[];
  readonly isPaidByVideo: boolean;
}

const createTab = (
  button: DisplayObject,
  list: Component & { readonly m_c1: Controller },
  firstAttribute: DuVuAttrKind,
): Tab => ({
  button,
  firstAttribute,
  selectionController: list.m_c1,
  upgradeButtons: [...list.childrenOf(ListBtn), ...list.childrenOf(ListBtn2)],
  isPaidByVideo: isPaidByVideo(firstAttribute),
});

interface UpgradeDescription {
  readonly text: string;
  readonly isLevelReached: boolean;
}

/** The training window. Upgrades cost a skill point, which the player gets for each new level, or a video. */
export class DuVuAttributeWnd extends GameScreen<AttributeWnd> {
  private tabs: readonly Tab[] = [];
  private shownDescriptions: readonly UpgradeDescription[] = [];

  constructor() {
    super(AttributeWnd, { pausesGame: true, nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    this.tabs = this.createTabs();
    for (const tab of this.tabs) this.initTab(tab);
    const { m_skillType, m_skillInfo, m_pBtn, m_closeBtn, m_hand } = this.view;
    m_skillType.onChange(this, () => this.showSelectedKind());
    m_skillInfo.m_list.setRenderer(InfoLine, (line, i) => renderLine(line, this.shownDescriptions[i]));
    this.addButton(m_pBtn, () => this.onUpgrade());
    this.setCloseButton(m_closeBtn);
    m_hand.addScript(new PointingHand(() => this.nextButtonToPress()));
  }

  /** The tabs for the staff, the player's stats, spells and experience, each with the id of its first upgrade. */
  private createTabs(): readonly Tab[] {
    const { view } = this;
    return [
      createTab(view.m_tab0, view.m_gunComp1, DuVuAttrKind.GunQing),
      createTab(view.m_tab1, view.m_gunComp2, DuVuAttrKind.HP),
      createTab(view.m_tab2, view.m_gunComp3, DuVuAttrKind.Stun),
      createTab(view.m_tab3, view.m_gunComp4, DuVuAttrKind.ExpAdd),
    ];
  }

  /** The buttons of a tab are in the order of the attributes' ids. The points of reached levels are lit. */
  private initTab({ firstAttribute, upgradeButtons, selectionController }: Tab): void {
    selectionController.onChange(this, () => this.showSelectedKind());
    upgradeButtons.forEach(({ m_list: levelPoints }, i) => {
      levelPoints.setRenderer(Point, (point, pointIndex) => {
        const isLit = upgradeLevelOf(firstAttribute + i) > pointIndex;
        point.m_lit.selectedPage = isLit ? 'on' : 'off';
      });
    });
  }

  protected override onShow(): void {
    super.onShow();
    this.showUpgradesAndAttributes();
  }

  protected override onHide(): void {
    super.onHide();
    EventBus.Send(EventNames.MVC_CLOSE_SKILLWIN);
  }

  private get selectedTab(): Tab {
    return this.tabs[this.view.m_skillType.selectedIndex]!;
  }

  private get selectedKind(): DuVuAttrKind {
    return this.selectedTab.firstAttribute + this.selectedTab.selectionController.selectedIndex;
  }

  private get canPayForUpgrade(): boolean {
    return this.selectedTab.isPaidByVideo || GameData.inst.duvuSkillPoint > 0;
  }

  private get isMaxLevelReached(): boolean {
    return upgradeLevelOf(this.selectedKind) >= attributeRowOf(this.selectedKind).max;
  }

  // ---- Display

  private showUpgradesAndAttributes(): void {
    for (const tab of this.tabs) renderLevelPoints(tab);
    this.showAttributeValues();
    this.showSelectedKind();
  }

  /** The attributes with a value on the screen have consecutive ids, from the hit points on. */
  private showAttributeValues(): void {
    const { m_sx0, m_sx1, m_sx2, m_sx3, m_sx4, m_sx5, m_sx6, m_sx7 } = this.view.m_points;
    const valueFields = [m_sx0, m_sx1, m_sx2, m_sx3, m_sx4, m_sx5, m_sx6, m_sx7];
    valueFields.forEach((field, i) => {
      field.text = `${attributeValueOf(DuVuAttrKind.HP + i)}`;
    });
  }

  private showSelectedKind(): void {
    const { name } = attributeRowOf(this.selectedKind);
    this.view.m_title.text = `${name} ${upgradeLevelOf(this.selectedKind)}级`;
    this.showUpgradeButton();
    this.showDescriptions();
  }

  private showUpgradeButton(): void {
    const { m_pBtn } = this.view;
    m_pBtn.m_video.selectedPage = this.selectedTab.isPaidByVideo ? 'video' : 'points';
    // The price is one point. The number in brackets is how many the player has.
    m_pBtn.text = `1(${GameData.inst.duvuSkillPoint})`;
    const canUpgrade = this.canPayForUpgrade && !this.isMaxLevelReached;
    m_pBtn.m_purse.selectedPage = canUpgrade ? 'enough' : 'short';
  }

  /** Scrolls to the current level, or to the top if no level is reached yet. */
  private showDescriptions(): void {
    const { m_list } = this.view.m_skillInfo;
    this.shownDescriptions = descriptionsOf(this.selectedKind);
    m_list.count = this.shownDescriptions.length;
    const currentLevelIndex = this.shownDescriptions.findLastIndex(({ isLevelReached }) => isLevelReached);
    m_list.scrollTo(Math.max(0, currentLevelIndex));
  }

  /** New players should spend their points on the recommended upgrades, then close the window. */
  private nextButtonToPress(): DisplayObject | null {
    const { m_pBtn, m_closeBtn } = this.view;
    const recommendedKind = nextRecommendedUpgrade();
    if (!recommendedKind || this.selectedTab.isPaidByVideo) return null;
    if (GameData.inst.duvuSkillPoint === 0) return m_closeBtn;
    return recommendedKind === this.selectedKind ? m_pBtn : this.buttonThatLeadsTo(recommendedKind);
  }

  /** The button of the upgrade, or of its tab if another tab is selected. */
  private buttonThatLeadsTo(kind: DuVuAttrKind): DisplayObject | null {
    const tab = this.tabs.findLast(({ firstAttribute }) => firstAttribute <= kind);
    if (tab !== this.selectedTab) return tab?.button ?? null;
    // The hand points at the levels in the middle of the button. At the edge, it would cover the next upgrade.
    return tab.upgradeButtons[kind - tab.firstAttribute]?.m_list ?? null;
  }

  // ---- Upgrades

  private onUpgrade(): void {
    if (!this.canPayForUpgrade) Tips.showTips('点数不够，升级就有');
    else if (this.isMaxLevelReached) Tips.showTips('当前等级已满级');
    else this.buyUpgrade(this.selectedKind);
  }

  /** A skill point buys the next level at once. A video has to be watched to the end first. */
  private buyUpgrade(kind: DuVuAttrKind): void {
    if (this.selectedTab.isPaidByVideo) {
      watchVideo(this, () => this.addUpgradeLevel(kind));
    } else {
      GameData.inst.duvuSkillPoint--;
      this.addUpgradeLevel(kind);
    }
    // Nothing in this project listens to this event. It is sent even if the player still has to watch the video.
    EventBus.Send(EventNames.MVC_MALOSKILL_UP);
  }

  private addUpgradeLevel(kind: DuVuAttrKind): void {
    GameData.inst.upDuvuAttrLv(kind);
    SoundMgr.instance.playSound('DuVu/xuehui');
    this.showUpgradesAndAttributes();
  }
}

/** Each upgrade has one point per level. Setting the number of points also renders them again. */
function renderLevelPoints({ firstAttribute, upgradeButtons }: Tab): void {
  upgradeButtons.forEach(({ m_list: levelPoints }, i) => {
    levelPoints.count = attributeRowOf(firstAttribute + i).max;
  });
}

/** Levels that the player has reached have another colour. */
function renderLine(line: InfoLine, description: UpgradeDescription | undefined): void {
  line.text = description?.text ?? '';
  line.m_color.selectedPage = description?.isLevelReached ? 'reached' : 'open';
}

/**
 * Returns a line for each level that the table describes, except for level 0, which every player has. If there is none,
 * one line says what each level adds.
 */
function descriptionsOf(kind: DuVuAttrKind): readonly UpgradeDescription[] {
  const rows = TableMgr.inst.sys_DuVuSkill.getArr().filter(({ SkillType }) => SkillType === kind);
  const levelDescriptions = rows
    .filter(({ Level }) => Level > 0)
    .map(({ Desc, Level }) => ({ text: Desc, isLevelReached: Level <= upgradeLevelOf(kind) }));
  if (levelDescriptions.length > 0) return levelDescriptions;
  return [{ text: gainPerLevelText(kind), isLevelReached: false }];
}

function gainPerLevelText(kind: DuVuAttrKind): string {
  const { Up, name, max } = attributeRowOf(kind);
  if (max === 0) return '这一门还没有人传授';
  switch (kind) {
    case DuVuAttrKind.ExpAdd:
      return `每级增加${roundTo4Decimals(Up * 100)}%经验`;
    case DuVuAttrKind.HuLuEff: {
      const { hp, mana } = unpackDrinkEffect(Up);
      return `每级增加${hp}生命、${mana}法力`;
    }
    default:
      return `每级增加${Up}点${name}`;
  }
}
