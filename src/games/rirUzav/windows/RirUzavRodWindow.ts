/*
 * Drives the bag screen, which has a filtered list for each tab and a panel for the selected item.
 * A click on a card fills the panel for that tab and stores the item's id, and the panel's buttons
 * later act on the stored id. Unlocking, levelling up and selling report back through events that
 * carry an id and run the same panel methods again. Those methods end in `showList`, which
 * rebuilds the entries, restores the selection and updates the guide. `listEntries` has to match
 * the list on screen, because cards and clicks find their entry by index.
 */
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
import { fishNeededToUnlock, nextUnlockStep } from '../nextStep.ts';
import { BagListItem, BagWnd } from '../ui/GameRirUzav.gen.ts';
import { BagGuide } from './bag/BagGuide.ts';
import type { BagEntry } from './bag/entries.ts';
import { ALL_QUALITIES_PAGE, BagTab, entriesForTab, showEntry } from './bag/entries.ts';
import { levelUpOrOfferVideo, showGear, shownLevelOf, unlockOrOfferVideo } from './bag/gearPanel.ts';
import { RirUzavSellWindow } from './RirUzavSellWindow.ts';
import { RirUzavUnlockFishWindow } from './RirUzavUnlockFishWindow.ts';
import { UnlockWnd } from './UnlockWnd.ts';
import { VideoReward } from './VideoUnlock.ts';

/** The bag. Players sell fish here, and unlock, upgrade and use rods and skills. */
export class RirUzavRodWindow extends GameScreen<BagWnd> {
  private guide!: BagGuide;
  private listEntries: readonly BagEntry[] = [];
  /** The last selected item of each tab. */
  private m_nowFishId = 0;
  /**
   * Stays 0 until a rod is first shown. `selectedRod` asserts that a row exists for this id, so
   * `showRodComp` has to run before anything reads that getter.
   */
  private m_nowRodId = 0;
  private m_nowSkillId = 0;

  constructor() {
    super(BagWnd, { nativeAd: NativeAdType.Other, pausesGame: true });
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.setCloseButton(view.m_closeBtn);
    this.setUpPanelButtons();
    this.setUpList();
    // `showList` uses the guide without a check, so it has to exist before the first `onShow`.
    this.guide = view.addScript(new BagGuide(view));
  }

  /**
   * The handlers look up the selected id when they are pressed, so one registration serves every
   * item that the panels show later.
   */
  private setUpPanelButtons(): void {
    const { m_fishComp: fishPanel, m_rodComp: rodPanel, m_skillComp: skillPanel } = this.view;
    this.addButton(fishPanel.m_sellBtn, () => this.openSellWindow());
    this.addButton(rodPanel.m_unlockBtn, () => this.unlockRod());
    this.addButton(rodPanel.m_upBtn, () => this.levelUpRod());
    this.addButton(rodPanel.m_useBtn, () => this.useRod());
    this.addButton(skillPanel.m_unlockBtn, () => this.unlockSkill());
    this.addButton(skillPanel.m_upBtn, () => this.levelUpSkill());
  }

  private setUpList(): void {
    const { m_menu: tabs, m_clComp: qualityFilter, m_dfComp: skillTypeFilter, m_list } = this.view;
    tabs.onChange(this, this.onMenuChange);
    // A filter change rebuilds the list but leaves the panel open. If the new filter excludes the
    // selected item, no card is framed although the panel still shows that item.
    qualityFilter.m_cl.onChange(this, this.showList);
    skillTypeFilter.m_df.onChange(this, this.showList);
    // The tab is read each time a card is drawn, not once at setup, because the same cards serve
    // all three tabs.
    m_list.setRenderer(BagListItem, (card, index) =>
      showEntry(card, tabs.selectedIndex, this.listEntries[index]!),
    );
    m_list.onClickRow = (_card, index) => this.selectEntry(this.listEntries[index]!);
  }

  protected override onShow(): void {
    super.onShow();
    // These events send the id of what has changed, and its panel is shown again.
    EventBus.On(EventNames.MVC_UNLOCK_ROD, this, this.showRodComp);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.showRodComp);
    EventBus.On(EventNames.MVC_UNLOCK_SKILL, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SKILL_LEVEL_UP, this, this.showSkillComp);
    EventBus.On(EventNames.MVC_SELL_FISH, this, this.showFishComp);
    this.view.m_menu.selectedIndex = BagTab.Fish;
    // Called directly, so that the filters, the panel and the scroll position are reset even if
    // the fish tab was already selected.
    this.onMenuChange();
  }

  // ---- The list

  /** Each tab opens with all qualities, or with the first type of skills. Nothing is selected yet. */
  private onMenuChange(): void {
    const { m_clComp: qualityFilter, m_dfComp: skillTypeFilter, m_showInfo, m_list } = this.view;
    // Has to come before `showList`, which would otherwise look for the remembered item of the new
    // tab and frame its card.
    m_showInfo.selectedPage = 'hidden';
    qualityFilter.m_cl.selectedIndex = ALL_QUALITIES_PAGE;
    // `entriesForTab` adds 1 to this index, so page 0 lists the skills whose `type` is 1.
    skillTypeFilter.m_df.selectedIndex = 0;
    this.showList();
    m_list.scrollTo(0);
  }

  /** Every selection, purchase and sale ends here, so the guide also looks for the next step. */
  private showList(): void {
    const { m_showInfo, m_list } = this.view;
    // The entries are replaced before the count is set, so that a card drawn for the new count
    // finds its own entry.
    this.listEntries = entriesForTab(this.view);
    m_list.count = this.listEntries.length;
    // The item that the panel shows keeps its selection frame.
    const isPanelShown = m_showInfo.selectedPage === 'shown';
    // No entry has the id null, so a hidden panel leaves the list without a selection, even though
    // the ids of earlier selections are still stored.
    const selectedEntryId = isPanelShown ? this.selectedEntryId : null;
    // With the ids 3, 5 and 8 in the list and 5 selected, this gives 1. An id that isn't in the
    // list gives -1, which selects nothing.
    m_list.selectedIndex = this.listEntries.findIndex(({ id }) => id === selectedEntryId);
    // Comes last because the guide's hint depends on the rows, the count and the selection that
    // were just set.
    this.guide.updateRecommendedStep();
  }

  private get selectedEntryId(): number {
    const { selectedIndex: tab } = this.view.m_menu;
    if (tab === BagTab.Fish) return this.m_nowFishId;
    return tab === BagTab.Rods ? this.m_nowRodId : this.m_nowSkillId;
  }

  /** Shows an item beside the list, in the panel for its kind. */
  private selectEntry({ id, name, picture }: BagEntry): void {
    const { m_menu, m_showInfo, m_icon, m_nameTF } = this.view;
    const { selectedIndex: tab } = m_menu;
    // Set before the panel method runs, because `showList` at its end frames the card only while
    // the panel is shown.
    m_showInfo.selectedPage = 'shown';
    m_icon.icon = picture;
    m_nameTF.text = name;
    if (tab === BagTab.Fish) this.showFishComp(id);
    else if (tab === BagTab.Rods) this.showRodComp(id);
    else this.showSkillComp(id);
  }

  // ---- Fish

  /** Selects a kind of fish and shows its panel. When the last fish has been sold, the panel disappears. */
  private showFishComp(fishId: number): void {
    const { m_showInfo, m_fishComp: fishPanel } = this.view;
    // A fish without a table row gets the price 0.
    const price = TableMgr.inst.sys_RirUzav.getData(fishId)?.Price ?? 0;
    const isInBag = GameData.inst.getRirUzavBagItem(fishId) !== undefined;
    this.m_nowFishId = fishId;
    // Decided before `showList` runs. After a sale of 3 out of 3 fish the bag has no such item, so
    // the panel is hidden and `showList` clears the selection too.
    m_showInfo.selectedPage = isInBag ? 'shown' : 'hidden';
    fishPanel.m_coinTF.text = `每条卖${price}金币`;
    fishPanel.m_keepTF.text = reasonNotToSell(fishId);
    this.showList();
  }

  private openSellWindow(): void {
    // Nothing is returned from this window. A completed sale arrives as `MVC_SELL_FISH`, which
    // runs `showFishComp` again.
    WindowMgr.Instance.openWindow(RirUzavSellWindow, { fishId: this.m_nowFishId });
    Tips.showTips('拖动滑块，选卖几条');
  }

  // ---- Rods

  private get selectedRod(): RirUzavRod {
    return TableMgr.inst.sys_RirUzavRod.getData(this.m_nowRodId)!;
  }

  private showRodComp(rodId: number): void {
    const { m_rodComp: rodPanel } = this.view;
    // Has to be stored before the next line, because `selectedRod` finds its row by this id.
    this.m_nowRodId = rodId;
    const gear = rodGear(this.selectedRod);
    showGear(rodPanel, gear);
    // A locked rod has level 0, but `shownLevelOf` raises that to 1, so the strength matches the
    // other values in the panel.
    rodPanel.m_valueTF.text = `${RirUzavLineStrength(rodId, shownLevelOf(gear))}`;
    rodPanel.m_inUse.selectedPage = rodId === rodInUse().ID ? 'yes' : 'no';
    this.showList();
  }

  /**
   * Tries to pay first and opens the video window only if that fails. The window tells its two
   * cases apart by the key: `rod` holds a row to unlock, `rodId` names a rod to level up.
   */
  private unlockRod(): void {
    const { selectedRod } = this;
    unlockOrOfferVideo(rodGear(selectedRod), () =>
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: VideoReward.Unlock, rod: selectedRod }),
    );
  }

  /**
   * `coin` is the price that the player couldn't pay. It is handed on so that the window can list
   * it.
   */
  private levelUpRod(): void {
    const rodId = this.m_nowRodId;
    levelUpOrOfferVideo(rodGear(this.selectedRod), (coin) =>
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: VideoReward.LevelUp, coin, rodId }),
    );
  }

  private useRod(): void {
    // Saved before the refresh and the event, so that the panel, the guide and the listeners work
    // with the new rod.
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
    const { m_skillComp: skillPanel } = this.view;
    // The id comes first here too, since the next line reads the row through it.
    this.m_nowSkillId = skillId;
    const { selectedSkill: skill } = this;
    showGear(skillPanel, skillGear(skill));
    skillPanel.m_aboutTF.text = `连打${skill.Duration}秒，冷却${skill.CD}秒`;
    this.showList();
  }

  /**
   * `UnlockWnd` is the window class for skills here, not the generated view with the same name. It
   * expects `skill` for unlocking and `skillId` for a level-up.
   */
  private unlockSkill(): void {
    const { selectedSkill } = this;
    unlockOrOfferVideo(skillGear(selectedSkill), () =>
      WindowMgr.Instance.openWindow(UnlockWnd, { type: VideoReward.Unlock, skill: selectedSkill }),
    );
  }

  private levelUpSkill(): void {
    const skillId = this.m_nowSkillId;
    levelUpOrOfferVideo(skillGear(this.selectedSkill), (coin) =>
      WindowMgr.Instance.openWindow(UnlockWnd, { type: VideoReward.LevelUp, coin, skillId }),
    );
  }
}

/**
 * `GRASS_CARP_ID` is tested first and has its own text, whatever the next unlock needs. For other
 * fish, a needed count of 5 gives a warning that ends in `要5条，别卖光了`.
 */
function reasonNotToSell(fishId: number): string {
  if (fishId === GRASS_CARP_ID) return '拿去换鱼更划算';
  const neededCount = fishNeededToUnlock(fishId);
  return neededCount > 0 ? `${nextUnlockStep()?.name}要${neededCount}条，别卖光了` : '';
}
