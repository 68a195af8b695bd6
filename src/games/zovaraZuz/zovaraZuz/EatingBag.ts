import { EventBus } from '#core/EventBus';
import type { WeaponEating } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Button } from '#toolkit';
import { BagPanel } from '../shared/BagPanel.ts';
import type { BasePlayerScript } from '../shared/BasePlayerScript.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { areSameGoods, GoodsType } from '../shared/GrowthStore.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import {
  CHEST_ID,
  DAMAGE_PILL_ID,
  DROP_PILL_ID,
  descriptionOf,
  isFood,
  pelletRowOf,
  pictureUrlOf,
  qualityPageOf,
  swordRowOf,
} from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

const DAMAGE_FACTOR_PER_PILL = 0.1;
const CHEST_COINS = 500;

/** A chest contains one of these rewards, each with the same probability. */
const CHEST_REWARDS = [
  {
    message: '获得伤害加成丹',
    give: () => ZovaraZuzData.inst.addProp(DAMAGE_PILL_ID, GoodsType.Pellet),
  },
  {
    message: '获得掉落倍率丹',
    give: () => ZovaraZuzData.inst.addProp(DROP_PILL_ID, GoodsType.Pellet),
  },
  {
    message: `获得${CHEST_COINS}金币`,
    give: () => {
      ZovaraZuzData.inst.coin += CHEST_COINS;
    },
  },
] as const;

/** The bag in ZovaraZuz. It contains swords as weapons, and pellets, pills and chests. */
export class EatingBag {
  readonly bagPanel: BagPanel;
  private readonly eatAllButton: Button;

  constructor(
    { m_banner, m_attackBtn, m_useBtn }: ZovaraZuzGame,
    private readonly playerStats: EaterStats,
    getPlayer: () => BasePlayerScript,
  ) {
    this.eatAllButton = m_banner.m_btnDan;
    this.bagPanel = new BagPanel(
      { banner: m_banner, weaponButton: m_attackBtn, pelletButton: m_useBtn },
      ZovaraZuzData.inst,
      {
        pictureUrlOf,
        qualityPageOf,
        descriptionOf,
        weaponPowerOf: (swordId) => swordRowOf(swordId)?.Attack ?? 0,
      },
      getPlayer,
      () => playerStats.showDamageFactor(),
    );
    // Otherwise, a press on the grey button would reach the map.
    this.eatAllButton.blocksTouches = true;
    this.updateEatAllButton();
    EventBus.On(ZovaraZuzEvents.MVC_UPDATE_EQUIPMENT_LIST, this.eatAllButton, () =>
      this.updateEatAllButton(),
    );
  }

  /** The button is grey while there is nothing to eat. */
  private updateEatAllButton(): void {
    this.eatAllButton.enabled = ZovaraZuzData.inst.equipment.some(isFood);
  }

  /** The chosen sword, or undefined if something else is chosen. */
  get chosenSword() {
    const chosenWeapon = this.bagPanel.chosenEntryOfType(GoodsType.Weapon);
    return chosenWeapon && swordRowOf(chosenWeapon.id);
  }

  /** Whether the player can afford a sword that is better than all in the bag. */
  get canBuyBetterSword(): boolean {
    const { coin } = ZovaraZuzData.inst;
    const isBetterAndAffordable = ({ Attack, coinCount }: WeaponEating) =>
      Attack > this.bagPanel.bestWeaponPower && coinCount <= coin;
    return TableMgr.inst.weaponEating.getArr().some(isBetterAndAffordable);
  }

  /** Uses one of the chosen pellets, pills or chests. */
  onClickEquipment(): void {
    const chosenPellet = this.bagPanel.chosenEntryOfType(GoodsType.Pellet);
    if (chosenPellet) this.onUseProp(chosenPellet);
    else this.bagPanel.promptForPellet();
  }

  /** The button "eat all": uses all pellets and pills, but no chests. */
  btnDan(): void {
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    const foodInBag = ZovaraZuzData.inst.equipment.filter(isFood);
    for (const food of foodInBag) this.eatWholeEntry(food);
    this.bagPanel.restoreChosenEntry();
    this.updateEatAllButton();
    this.playerStats.showDamageFactor();
  }

  /** Eats all pieces of an entry and removes it from the bag. */
  private eatWholeEntry(food: BagEntry): void {
    const store = ZovaraZuzData.inst;
    this.eatPellets(food.id, food.count);
    store.useAllProp(store.equipment.findIndex((entry) => areSameGoods(entry, food)));
  }

  /** Uses one piece of an entry. */
  private onUseProp({ id, type }: BagEntry): void {
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    ZovaraZuzData.inst.useProp(id, type);
    this.eatPellets(id, 1);
    if (id === CHEST_ID) this.onClickTreasureChest();
  }

  /** Pellets increase hit points and attack. Two kinds of pills increase the factors for drops or damage. */
  private eatPellets(id: number, count: number): void {
    const { playerStats } = this;
    const pelletRow = pelletRowOf(id);
    if (!pelletRow) return;
    playerStats.hp += pelletRow.hp * count;
    playerStats.attack += pelletRow.attack * count;
    if (id === DROP_PILL_ID) playerStats.dropMultiple += count;
    if (id === DAMAGE_PILL_ID) {
      // Adds the pills one by one, so that the rounding is the same as for pills that are eaten separately.
      for (let i = 0; i < count; i++) playerStats.damageMultiple += DAMAGE_FACTOR_PER_PILL;
    }
  }

  /** Gives the player a random reward from a chest. */
  private onClickTreasureChest(): void {
    const reward = CHEST_REWARDS[Utils.MakeRandomInt(CHEST_REWARDS.length)]!;
    reward.give();
    Tips.showTips(reward.message);
  }
}
