import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { DisplayObject } from '#engine';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import type { EatingBag } from './EatingBag.ts';
import { CHEST } from './goods.ts';
import { bestPrey, mostAtOnce } from './prey.ts';
import type { TreasureChests } from './TreasureChests.ts';
import { FIRST_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import type { ZovaraZuzMap } from './ZovaraZuzMap.ts';

/** What the advice goes by. */
interface Visit {
  readonly stats: EaterStats;
  readonly bag: EatingBag;
  readonly herd: { readonly size: number; readonly isEmpty: boolean };
  readonly chests: TreasureChests;
  readonly map: ZovaraZuzMap;
}

/** Knows what brings the one who eats on: a sword in hand, then what he has won, then the next beast that he can beat. */
export class EaterAdvice {
  /** Of the strongest beast that was called in this visit, and of the latest one. */
  private metRank = 0;
  private latestRank = 0;

  constructor(
    private readonly view: ZovaraZuzGame,
    private readonly visit: Visit,
  ) {}

  /** A beast was called. */
  meet({ ID }: ZovaraZuzEnemy): void {
    this.metRank = Math.max(this.metRank, ID);
    this.latestRank = ID;
  }

  next(): DisplayObject | null {
    const { m_attackBtn, m_store, m_teleport } = this.view;
    const { bag, herd, stats } = this.visit;
    if (!ZovaraZuzData.inst.owns(GoodsType.Weapon)) return m_store;
    const errand = herd.isEmpty ? this.errand() : null;
    const sword = bag.panel.weaponToTake(!errand);
    if (sword || errand) return sword ?? errand;
    // Who has eaten before knows how to strike.
    if (!herd.isEmpty && stats.attack <= FIRST_ATTACK) return m_attackBtn;
    const circle = this.nextCircle();
    return m_teleport.visible && circle && !(circle instanceof TitleHpItem) ? m_teleport : circle;
  }

  /** Of a beast that is new to him, or that pays best, until as many are there as he can take on with the life that he has now. */
  private nextCircle(): DisplayObject | null {
    const { stats, herd, map } = this.visit;
    const prey = bestPrey(stats.strength, this.metRank);
    // Nobody is led away from a fight.
    if (!herd.isEmpty && prey.ID !== this.latestRank) return null;
    const most = mostAtOnce(prey, { ...stats.strength, life: stats.life.hpCurrent });
    // Those whose pellets are not eaten yet count, too: or else there would be no end to calling.
    const killed = this.food / stats.dropMultiple;
    return herd.size + killed < most ? map.circleOf(prey) : null;
  }

  /** So many pellets and pills are in the bag. */
  private get food(): number {
    const isFood = ({ type, id }: BagEntry) => type === GoodsType.Pellet && id !== CHEST;
    return ZovaraZuzData.inst.equipment.filter(isFood).reduce((sum, { count }) => sum + count, 0);
  }

  /** What is to be done with the pellets, coins and chests of past fights. */
  private errand(): DisplayObject | null {
    const { m_banner, m_store, m_useBtn } = this.view;
    const { bag, chests } = this.visit;
    if (this.food > 0) return m_banner.m_btnDan;
    if (bag.canBuyBetter) return m_store;
    if (!ZovaraZuzData.inst.owns(GoodsType.Pellet, CHEST)) return chests.free;
    return bag.panel.chosen?.type === GoodsType.Pellet ? m_useBtn : bag.panel.find(GoodsType.Pellet, CHEST);
  }
}
