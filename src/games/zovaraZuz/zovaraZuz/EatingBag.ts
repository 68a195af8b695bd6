import type { WeaponEating } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { HeldGoods } from '../shared/BagPanel.ts';
import { BagPanel } from '../shared/BagPanel.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { areSameGoods, GoodsType } from '../shared/GrowthStore.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import {
  CHEST_ID,
  DAMAGE_PILL_ID,
  DROP_PILL_ID,
  descriptionOf,
  pelletRowOf,
  pictureOf,
  qualityOf,
  swordRowOf,
} from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

const DAMAGE_PILL_GAIN = 0.1;
const CHEST_COINS = 500;

/** The bag in ZovaraZuz. It contains swords as weapons, and pellets, pills and chests. */
export class EatingBag {
  readonly panel: BagPanel;

  constructor(
    { m_banner, m_attackBtn, m_useBtn }: ZovaraZuzGame,
    private readonly stats: EaterStats,
    heldGoods: HeldGoods,
  ) {
    this.panel = new BagPanel(
      { banner: m_banner, weaponButton: m_attackBtn, pelletButton: m_useBtn },
      ZovaraZuzData.inst,
      { pictureOf, qualityOf, descriptionOf, weaponPowerOf: (swordId) => swordRowOf(swordId)?.Attack ?? 0 },
      heldGoods,
      () => this.updateDamageFactor(),
    );
  }

  /** The chosen sword, or undefined if something else is chosen. */
  get chosenSword() {
    const { chosenEntry } = this.panel;
    return chosenEntry?.type === GoodsType.Weapon ? swordRowOf(chosenEntry.id) : undefined;
  }

  /** Whether the player can afford a sword that is better than all in the bag. */
  get canBuyBetterSword(): boolean {
    const { coin } = ZovaraZuzData.inst;
    const isBetterAndAffordable = ({ Attack, coinCount }: WeaponEating) =>
      Attack > this.panel.bestWeaponPower && coinCount <= coin;
    return TableMgr.inst.weaponEating.getArr().some(isBetterAndAffordable);
  }

  clearChoice(): void {
    this.panel.clearChoice();
  }

  /** Uses one of the chosen pellets, pills or chests. */
  onClickEquipment(): void {
    const { chosenEntry } = this.panel;
    if (chosenEntry?.type === GoodsType.Pellet) this.onUseProp(chosenEntry);
    else this.panel.promptForPellet();
  }

  /** The button "eat all": uses all pellets and pills, but no chests. */
  btnDan(): void {
    const store = ZovaraZuzData.inst;
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    for (const entry of store.equipment) {
      if (entry.type !== GoodsType.Pellet || entry.id === CHEST_ID) continue;
      this.eat(entry.id, entry.count);
      store.useAllProp(store.equipment.findIndex((remaining) => areSameGoods(remaining, entry)));
    }
    this.panel.restoreChoice();
    this.updateDamageFactor();
  }

  /** The factor depends on the chosen sword. */
  private updateDamageFactor(): void {
    this.stats.damage = ZovaraZuzData.inst.damageMultiple;
  }

  private onUseProp({ id, type }: BagEntry): void {
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    ZovaraZuzData.inst.useProp(id, type);
    this.eat(id, 1);
    if (id === CHEST_ID) this.onClickTreasureChest();
  }

  private eat(id: number, count: number): void {
    const { stats } = this;
    const pellet = pelletRowOf(id);
    if (!pellet) return;
    stats.hp += pellet.hp * count;
    stats.attack += pellet.attack * count;
    // Adds the pills one by one, so that the rounding is the same as for pills that are eaten separately.
    if (id === DAMAGE_PILL_ID) for (let i = 0; i < count; i++) stats.damage += DAMAGE_PILL_GAIN;
    if (id === DROP_PILL_ID) stats.dropMultiple += count;
  }

  private onClickTreasureChest(): void {
    const store = ZovaraZuzData.inst;
    const rewards = [
      () => {
        store.addProp(DAMAGE_PILL_ID, GoodsType.Pellet);
        return '获得伤害加成丹';
      },
      () => {
        store.addProp(DROP_PILL_ID, GoodsType.Pellet);
        return '获得掉落倍率丹';
      },
      () => {
        store.coin += CHEST_COINS;
        return `获得${CHEST_COINS}金币`;
      },
    ];
    Tips.showTips(rewards[Utils.MakeRandomInt(rewards.length)]!());
  }
}
