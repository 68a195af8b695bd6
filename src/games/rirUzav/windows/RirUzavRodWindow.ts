import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameData } from '#savedata/GameData';
import type { CatchRecord } from '#savedata/parts/RirUzav';
import { spend } from '#savedata/spend';
import { PointingHand } from '#shell/effects/PointingHand';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import {
  RirUzavAttackAt,
  RirUzavLinearValue,
  RirUzavLineStrength,
  RirUzavSkillCost,
  RirUzavUpgradeCost,
} from '../formulas.ts';
import { keptOf, nextRod } from '../nextStep.ts';
import { fishPicture, pictureOf } from '../pictures.ts';
import { needsOf, pay, tellProgress } from '../requirements.ts';
import { BagListItem, BagWnd } from '../ui/GameRirUzav.gen.ts';
import { advice, buttonFor } from './bagAdvice.ts';
import { RirUzavSellWindow } from './RirUzavSellWindow.ts';
import { RirUzavUnlockFishWindow } from './RirUzavUnlockFishWindow.ts';
import { UnlockWnd } from './UnlockWnd.ts';

enum Tab {
  Fish = 0,
  Rods = 1,
  Skills = 2,
}
/** The pages of the panels for rods and skills. */
enum Owned {
  Yes = 0,
  No = 1,
  /** At its highest level. */
  Top = 2,
}
/** The page of the filter on which nothing is left out. */
const ALL_QUALITIES = 7;
/** Where the hand touches a button, as a share of its width: the price stands over the middle. */
const BESIDE_PRICE = 0.9;

const stateAt = (level: number, { MaxLevel }: { readonly MaxLevel: number }): Owned =>
  level >= MaxLevel ? Owned.Top : Owned.Yes;
/** Two on a line. */
const tellNeeds = (list: readonly number[]): string =>
  needsOf(list)
    .map((need, i) => `${tellProgress(need)}${i % 2 ? '\n' : '　'}`)
    .join('')
    .trim();

/** What the angler has: fish to sell, rods and skills to learn, raise and use. */
export class RirUzavRodWindow extends GameScreen<BagWnd> {
  private m_fishList: readonly CatchRecord[] = [];
  private m_rodList: readonly RirUzavRod[] = [];
  private m_dfList: readonly RirUzavSkill[] = [];
  private m_nowFishId = 0;
  private m_nowRodId = 0;
  private m_nowSkillId = 0;

  constructor() {
    super(BagWnd, { nativeAd: NativeAdType.Other, holdsGame: true });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_rodComp, m_skillComp, m_fishComp, m_menu, m_clComp, m_dfComp, m_list } = this.view;
    this.setCloseButton(m_closeBtn);
    this.addButton(m_fishComp.m_sellBtn, () => this.sell());
    this.addButton(m_rodComp.m_unlockBtn, () => this.unlockRod());
    this.addButton(m_rodComp.m_upBtn, () => this.raiseRod());
    this.addButton(m_rodComp.m_useBtn, () => this.useRod());
    this.addButton(m_skillComp.m_unlockBtn, () => this.unlockSkill());
    this.addButton(m_skillComp.m_upBtn, () => this.raiseSkill());
    m_menu.onChange(this, this.onMenuChange);
    m_clComp.m_cl.onChange(this, this.showList);
    m_dfComp.m_df.onChange(this, this.showList);
    m_list.setRenderer(BagListItem, (item, index) => this.renderItemList(index, item));
    m_list.onClickRow = (_item, index) => this.onListItemClick(index);
    this.view.m_pointer.addScript(new PointingHand(() => buttonFor(this.view), BESIDE_PRICE));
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
    m_list.selectedIndex = -1;
    this.showList();
    m_list.scrollTo(0);
    this.view.m_adviceTF.text = advice();
  }

  private showList(): void {
    const { m_menu, m_clComp, m_dfComp, m_list } = this.view;
    const page = m_clComp.m_cl.selectedIndex;
    const isShown = (Quality = 0) => page >= ALL_QUALITIES || Quality === page;
    const { sys_RirUzav, sys_RirUzavRod, sys_RirUzavSkill } = TableMgr.inst;
    if (m_menu.selectedIndex === Tab.Fish) {
      this.m_fishList = GameData.inst.RirUzavBag.filter(({ id }) =>
        isShown(sys_RirUzav.getData(id)?.Quality),
      );
      m_list.count = this.m_fishList.length;
    } else if (m_menu.selectedIndex === Tab.Rods) {
      this.m_rodList = sys_RirUzavRod.getArr().filter(({ Quality }) => isShown(Quality));
      m_list.count = this.m_rodList.length;
    } else {
      const type = m_dfComp.m_df.selectedIndex + 1;
      this.m_dfList = sys_RirUzavSkill.getArr().filter((skill) => skill.type === type);
      m_list.count = this.m_dfList.length;
    }
  }

  /** Rows are named as what they show. */
  private renderItemList(index: number, item: BagListItem): void {
    const tab = this.view.m_menu.selectedIndex;
    item.m_type.selectedIndex = tab;
    if (tab === Tab.Fish) {
      const entry = this.m_fishList[index]!;
      const fish = TableMgr.inst.sys_RirUzav.getData(entry.id);
      item.data = entry.id;
      item.icon = fishPicture(entry.id);
      item.text = fish?.Name ?? '';
      item.m_Quality.selectedIndex = fish?.Quality ?? 0;
      item.m_numTF.text = `${entry.count}`;
      item.m_icon.alpha = 1;
    } else if (tab === Tab.Rods) {
      const { ID, Icon, Name, Quality } = this.m_rodList[index]!;
      item.data = ID;
      item.icon = pictureOf(Icon);
      item.text = Name;
      item.m_Quality.selectedIndex = Quality;
      item.m_icon.alpha = alphaOf(GameData.inst.getRirUzavRod(ID));
    } else {
      const { ID, type, Name } = this.m_dfList[index]!;
      item.data = ID;
      item.icon = pictureOf(`jn${type}`);
      item.text = Name;
      item.m_Quality.selectedIndex = 0;
      item.m_icon.alpha = alphaOf(GameData.inst.hasRirUzavSkill(ID));
    }
    item.name = item.text;
  }

  private onListItemClick(index: number): void {
    const { m_menu, m_showInfo } = this.view;
    m_showInfo.selectedPage = 'shown';
    if (m_menu.selectedIndex === Tab.Fish) {
      this.m_nowFishId = this.m_fishList[index]!.id;
      const name = TableMgr.inst.sys_RirUzav.getData(this.m_nowFishId)?.Name ?? '';
      this.showPicked(fishPicture(this.m_nowFishId), name);
      this.showFishComp(this.m_nowFishId);
    } else if (m_menu.selectedIndex === Tab.Rods) {
      const { ID, Icon, Name } = this.m_rodList[index]!;
      this.m_nowRodId = ID;
      this.showPicked(pictureOf(Icon), Name);
      this.showRodComp(ID);
    } else {
      const { ID, Icon, Name } = this.m_dfList[index]!;
      this.m_nowSkillId = ID;
      this.showPicked(pictureOf(Icon), Name);
      this.showSkillComp(ID);
    }
  }

  private showPicked(picture: string, name: string): void {
    this.view.m_icon.icon = picture;
    this.view.m_nameTF.text = name;
  }

  // ---- Fish

  private showFishComp(fishId: number): void {
    const { m_showInfo, m_fishComp, m_list } = this.view;
    const isThere = GameData.inst.getRirUzavBagItem(fishId) !== undefined;
    m_showInfo.selectedPage = isThere ? 'shown' : 'hidden';
    if (!isThere) m_list.selectedIndex = -1;
    m_fishComp.m_coinTF.text = `每条金币：${TableMgr.inst.sys_RirUzav.getData(fishId)?.Price ?? 0}`;
    const kept = keptOf(fishId);
    m_fishComp.m_keepTF.text = kept > 0 ? `${nextRod()?.Name}要${kept}条，别卖光了` : '';
    this.view.m_adviceTF.text = advice();
    this.showList();
  }

  private sell(): void {
    WindowMgr.Instance.openWindow(RirUzavSellWindow, { fishId: this.m_nowFishId });
    Tips.showTips('拖动滑块，选卖几条');
  }

  // ---- Rods

  private showRodComp(rodId: number): void {
    const { m_unlock, m_inUse, m_costTF, m_levelTF, m_atkTF, m_valueTF, m_needTF } = this.view.m_rodComp;
    const rod = TableMgr.inst.sys_RirUzavRod.getData(rodId);
    if (!rod) return;
    const owned = GameData.inst.getRirUzavRod(rodId);
    const level = owned?.level ?? 1;
    m_levelTF.text = `${level}/${rod.MaxLevel}`;
    m_atkTF.text = `${RirUzavAttackAt(rodId, level)}`;
    m_valueTF.text = `${RirUzavLineStrength(rodId, level)}`;
    m_unlock.selectedIndex = owned ? stateAt(level, rod) : Owned.No;
    m_inUse.selectedIndex = rodId === GameData.inst.RirUzavRodId ? 1 : 0;
    m_costTF.text = `升级消耗：${RirUzavUpgradeCost(rodId, level)}`;
    m_needTF.text = tellNeeds(rod.UnlockFish);
    this.showList();
  }

  private unlockRod(): void {
    const rod = TableMgr.inst.sys_RirUzavRod.getData(this.m_nowRodId);
    if (!rod) return;
    if (!pay(rod.UnlockFish)) {
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: 0, rod });
      return;
    }
    GameData.inst.addRirUzavRod(rod.ID);
    EventBus.Send(EventNames.MVC_UNLOCK_ROD, [rod.ID]);
    tellUnlocked();
  }

  private raiseRod(): void {
    const rodId = this.m_nowRodId;
    const coin = RirUzavUpgradeCost(rodId, GameData.inst.getRirUzavRod(rodId)?.level ?? 1);
    if (!spend(GameData.inst, 'RirUzavCoin', coin)) {
      WindowMgr.Instance.openWindow(RirUzavUnlockFishWindow, { type: 1, coin, rodId });
      return;
    }
    GameData.inst.rirUzavRodLevelUp(rodId);
    EventBus.Send(EventNames.MVC_ROD_LEVEL_UP, [rodId]);
    tellRaised();
  }

  private useRod(): void {
    GameData.inst.RirUzavRodId = this.m_nowRodId;
    this.showRodComp(this.m_nowRodId);
    EventBus.Send(EventNames.MVC_CHANGE_ROD);
    Tips.showTips('换上了新鱼竿');
  }

  // ---- Skills

  private showSkillComp(skillId: number): void {
    const { m_unlock, m_costTF, m_levelTF, m_atkTF, m_aboutTF, m_needTF } = this.view.m_skillComp;
    const skill = TableMgr.inst.sys_RirUzavSkill.getData(skillId);
    if (!skill) return;
    const learnt = GameData.inst.hasRirUzavSkill(skillId);
    const level = learnt?.level ?? 1;
    m_levelTF.text = `${level}/${skill.MaxLevel}`;
    m_atkTF.text = `${RirUzavLinearValue(skillId, level)}`;
    m_aboutTF.text = `连打${skill.Duration}秒，冷却${skill.CD}秒`;
    m_unlock.selectedIndex = learnt ? stateAt(level, skill) : Owned.No;
    m_costTF.text = `升级消耗：${RirUzavSkillCost(skillId, level)}`;
    m_needTF.text = tellNeeds(skill.Unlock);
    this.showList();
  }

  private unlockSkill(): void {
    const skill = TableMgr.inst.sys_RirUzavSkill.getData(this.m_nowSkillId);
    if (!skill) return;
    if (!pay(skill.Unlock)) {
      WindowMgr.Instance.openWindow(UnlockWnd, { type: 0, skill });
      return;
    }
    GameData.inst.addRirUzavSkill(skill.ID, skill.type);
    EventBus.Send(EventNames.MVC_UNLOCK_SKILL, [skill.ID]);
    tellUnlocked();
  }

  private raiseSkill(): void {
    const skillId = this.m_nowSkillId;
    const coin = RirUzavSkillCost(skillId, GameData.inst.hasRirUzavSkill(skillId)?.level ?? 1);
    if (!spend(GameData.inst, 'RirUzavCoin', coin)) {
      WindowMgr.Instance.openWindow(UnlockWnd, { type: 1, coin, skillId });
      return;
    }
    GameData.inst.rirUzavSkillLevelUp(skillId);
    EventBus.Send(EventNames.MVC_SKILL_LEVEL_UP, [skillId]);
    tellRaised();
  }
}

/** What nobody has yet is pale. */
const alphaOf = (owned: object | undefined): number => (owned ? 1 : 0.45);

function tellUnlocked(): void {
  SoundMgr.instance.playSound('RirUzav/unlock');
  Tips.showTips('解锁成功！');
}

function tellRaised(): void {
  SoundMgr.instance.playSound('RirUzav/levelUp');
  Tips.showTips('升级成功！');
}
