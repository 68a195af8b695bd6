import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Script } from '#engine';
import { isDoublePress } from '#shell/controls/isDoublePress';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { MaterialRequirement } from '../crafting.ts';
import {
  craftableWeapons,
  craftingStatusOf,
  craftWeapon,
  isRequirementMet,
  materialRequirementsOf,
} from '../crafting.ts';
import { HjmwItemType } from '../itemTypes.ts';
import type { Role } from '../Role.ts';
import { showItem, showRequiredAmount, showWeaponStats } from '../showItem.ts';
import type { WorkbenchPanel, WorkbenchWnd } from '../ui/GameHjmWorld.gen.ts';
import { ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import { HjmwItemInfoWindow } from './HjmwItemInfoWindow.ts';
import { RecommendedWeaponHand } from './RecommendedWeaponHand.ts';
import { offerVideoReward, VideoReward } from './VideoWnd.ts';

const MATERIAL_SLOT_COUNT = 9;

/** Makes weapons from materials, in a window or in half of the split screen. */
export class HjmwWorkbenchPanel extends Script<WorkbenchWnd | WorkbenchPanel> {
  /** The weapons in the list. */
  private readonly m_hcList = craftableWeapons();
  private pointingHand!: RecommendedWeaponHand;

  constructor(private readonly role: Role) {
    super();
  }

  override awake(): void {
    const { m_rightList: weaponList, m_hcBtn: craftButton, m_hand } = this.owner;
    this.setUpLists();
    craftButton.onClick = () => this.craftSelectedWeapon();
    const weaponMenu = { list: weaponList, items: this.m_hcList, button: craftButton };
    this.pointingHand = m_hand.addScript(new RecommendedWeaponHand('craft', this.role.own, weaponMenu));
    // The player may be able to craft the weapon now.
    EventBus.On(EventNames.MVC_Hjmw_COIN_CHANGE, this, this.showSelectedWeapon);
    EventBus.On(EventNames.MVC_Hjmw_VIDEO_ORE_SUCCESS, this, this.showSelectedWeapon);
    this.selectFirstWeapon();
  }

  /** The list of materials is filled when a weapon is selected. */
  private setUpLists(): void {
    const { m_rightList: weaponList, m_leftList: materialList } = this.owner;
    weaponList.setRenderer(ToolBtn, (row, i) => showItem(row, this.m_hcList[i] ?? null));
    weaponList.onClickRow = () => this.showSelectedWeapon();
    weaponList.count = this.m_hcList.length;
    materialList.setRenderer(ToolBtn, (row, i) => this.showRequirement(row, this.requirements[i]));
    materialList.onClickRow = (_row, i) => this.showMaterialInfo(this.requirements[i]);
  }

  /** The first weapon is the weakest one. */
  selectFirstWeapon(): void {
    this.owner.m_rightList.selectedIndex = 0;
    this.pointingHand.scrollToWeaponAgain();
    this.showSelectedWeapon();
  }

  private get selectedWeapon(): HjmWorldTool {
    return this.m_hcList[this.owner.m_rightList.selectedIndex]!;
  }

  private get requirements(): readonly MaterialRequirement[] {
    return materialRequirementsOf(this.selectedWeapon, this.role.own);
  }

  /** Shows the weapon, its materials and its price. The button shows whether the player can make it. */
  private showSelectedWeapon(): void {
    const { owner, selectedWeapon, role } = this;
    const { m_leftList: materialList, m_jgLabel: weaponSlot, m_hcBtn: craftButton } = owner;
    const { MaterialCoin: price = 0 } = selectedWeapon;
    materialList.count = MATERIAL_SLOT_COUNT;
    showItem(weaponSlot, selectedWeapon);
    showWeaponStats(owner, selectedWeapon);
    showRequiredAmount(owner.m_coinTF, price, role.own.coins >= price, owner.m_cost.m_purse);
    craftButton.m_cl.selectedPage = craftingStatusOf(selectedWeapon, role.own).page;
  }

  /** Shows a material and how many the player has. Without a requirement, the row is empty. */
  private showRequirement(row: ToolBtn, requirement: MaterialRequirement | undefined): void {
    showItem(row, requirement?.material ?? null);
    row.m_use.selectedPage = 'recipe';
    if (requirement) showMaterialCount(row, requirement);
    else row.m_purse.selectedPage = 'enough';
  }

  private showMaterialInfo(requirement: MaterialRequirement | undefined): void {
    if (requirement) WindowMgr.Instance.openWindow(HjmwItemInfoWindow, requirement.material);
  }

  /** If coins or ore are missing, a window offers some for a video. */
  private craftSelectedWeapon(): void {
    if (isDoublePress(this)) return;
    const { selectedWeapon, role } = this;
    const status = craftingStatusOf(selectedWeapon, role.own);
    switch (status.page) {
      case 'coins':
        Tips.showTips('金币不足');
        offerVideoReward(VideoReward.Coins, role);
        break;
      case 'material':
        this.offerMissingMaterial(status.missingMaterial);
        break;
      case 'ready':
        craftWeapon(selectedWeapon, role.own);
        SoundMgr.instance.playSound('GameHjmWorld/color');
        Tips.showTips('合成成功！点一下背包里的它就能装备');
        this.showSelectedWeapon();
    }
  }

  /** Offers ore for a video. The player must make a missing weapon first. */
  private offerMissingMaterial(material: HjmWorldTool): void {
    if (material.Type === HjmwItemType.Wp) Tips.showTips(`请先获得：${material.Name}`);
    if (material.Type !== HjmwItemType.Ore) return;
    Tips.showTips('材料不足！');
    offerVideoReward(VideoReward.Ore, this.role, material);
  }
}

function showMaterialCount(row: ToolBtn, requirement: MaterialRequirement): void {
  const countText = `${requirement.ownedCount}/${requirement.requiredCount}`;
  showRequiredAmount(row.m_title, countText, isRequirementMet(requirement), row.m_purse);
}
