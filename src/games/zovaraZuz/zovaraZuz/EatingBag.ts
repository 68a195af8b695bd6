import type { WeaponEating } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Hands } from '../shared/BagPanel.ts';
import { BagPanel } from '../shared/BagPanel.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType, sameGoods } from '../shared/GrowthStore.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import { aboutOf, CHEST, DAMAGE_PILL, DROP_PILL, pelletOf, pictureOf, weaponOf, worthOf } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

const PILL_GAIN = 0.1;
const CHEST_COINS = 500;

/** The bag of the one who eats: swords to choose, and what makes strong. */
export class EatingBag {
  readonly panel: BagPanel;

  constructor(
    { m_banner, m_attackBtn, m_useBtn }: ZovaraZuzGame,
    private readonly stats: EaterStats,
    hands: Hands,
  ) {
    this.panel = new BagPanel(
      { banner: m_banner, weapon: m_attackBtn, pellet: m_useBtn },
      ZovaraZuzData.inst,
      { pictureOf, worthOf, aboutOf, powerOf: (sword) => weaponOf(sword)?.Attack ?? 0 },
      hands,
      () => this.showMultiple(),
    );
  }

  /** The chosen sword, if it is one. */
  get weapon() {
    const { chosen } = this.panel;
    return chosen?.type === GoodsType.Weapon ? weaponOf(chosen.id) : undefined;
  }

  /** The shop has a better sword than any in the bag, for no more coins than there are. */
  get canBuyBetter(): boolean {
    const { coin } = ZovaraZuzData.inst;
    const isBetter = ({ Attack, coinCount }: WeaponEating) =>
      Attack > this.panel.bestPower && coinCount <= coin;
    return TableMgr.inst.weaponEating.getArr().some(isBetter);
  }

  drop(): void {
    this.panel.drop();
  }

  /** Eats one of the chosen goods. */
  onClickEquipment(): void {
    const { chosen } = this.panel;
    if (chosen?.type === GoodsType.Pellet) this.onUseProp(chosen);
    else this.panel.askForPellet();
  }

  /** Eats everything but the chests. */
  btnDan(): void {
    const store = ZovaraZuzData.inst;
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    for (const entry of store.equipment) {
      if (entry.type !== GoodsType.Pellet || entry.id === CHEST) continue;
      this.eat(entry.id, entry.count);
      store.useAllProp(store.equipment.findIndex((left) => sameGoods(left, entry)));
    }
    this.panel.findAgain();
    this.showMultiple();
  }

  /** The multiple depends on the chosen sword. */
  private showMultiple(): void {
    this.stats.damage = ZovaraZuzData.inst.damageMultiple;
  }

  private onUseProp({ id, type }: BagEntry): void {
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    ZovaraZuzData.inst.useProp(id, type);
    this.eat(id, 1);
    if (id === CHEST) this.onClickTreasureChest();
  }

  private eat(id: number, count: number): void {
    const { stats } = this;
    const pellet = pelletOf(id);
    if (!pellet) return;
    stats.hp += pellet.hp * count;
    stats.attack += pellet.attack * count;
    // One after the other: the stored sum is that of single pills.
    if (id === DAMAGE_PILL) for (let i = 0; i < count; i++) stats.damage += PILL_GAIN;
    if (id === DROP_PILL) stats.dropMultiple += count;
  }

  private onClickTreasureChest(): void {
    const store = ZovaraZuzData.inst;
    const rewards = [
      () => {
        store.addProp(DAMAGE_PILL, GoodsType.Pellet);
        return '获得伤害加成丹';
      },
      () => {
        store.addProp(DROP_PILL, GoodsType.Pellet);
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
