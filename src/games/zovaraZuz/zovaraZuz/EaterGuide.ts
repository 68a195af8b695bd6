import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { DisplayObject } from '#engine';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import type { EatingBag } from './EatingBag.ts';
import { CHEST_ID } from './goods.ts';
import { maxBeastsAtOnce, recommendedBeast } from './recommendedBeast.ts';
import type { TreasureChests } from './TreasureChests.ts';
import { INITIAL_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import type { ZovaraZuzMap } from './ZovaraZuzMap.ts';

/** What the advice goes by. */
interface GameParts {
  readonly stats: EaterStats;
  readonly bag: EatingBag;
  readonly beasts: { readonly size: number; readonly isEmpty: boolean };
  readonly chests: TreasureChests;
  readonly map: ZovaraZuzMap;
}

/** Knows what brings the one who eats on: a sword in hand, then what he has won, then the next beast that he can beat. */
export class EaterGuide {
  /** Of the strongest beast that was called in this visit, and of the latest one. */
  private highestCalledId = 0;
  private lastCalledId = 0;

  constructor(
    private readonly view: ZovaraZuzGame,
    private readonly game: GameParts,
  ) {}

  /** A beast was called. */
  recordCall({ ID }: ZovaraZuzEnemy): void {
    this.highestCalledId = Math.max(this.highestCalledId, ID);
    this.lastCalledId = ID;
  }

  findTarget(): DisplayObject | null {
    const { m_attackBtn, m_store, m_teleport } = this.view;
    const { bag, beasts, stats } = this.game;
    if (!ZovaraZuzData.inst.owns(GoodsType.Weapon)) return m_store;
    const rewardTarget = beasts.isEmpty ? this.rewardTarget() : null;
    const weaponRow = bag.panel.scrollToSuggestedWeapon(!rewardTarget);
    if (weaponRow || rewardTarget) return weaponRow ?? rewardTarget;
    // Who has eaten before knows how to strike.
    if (!beasts.isEmpty && stats.attack <= INITIAL_ATTACK) return m_attackBtn;
    const circleOrTeleport = this.recommendedCircle();
    return m_teleport.visible && circleOrTeleport && !(circleOrTeleport instanceof TitleHpItem)
      ? m_teleport
      : circleOrTeleport;
  }

  /** Of a beast that is new to him, or that pays best, until as many are there as he can take on with the life that he has now. */
  private recommendedCircle(): DisplayObject | null {
    const { stats, beasts, map } = this.game;
    const beast = recommendedBeast(stats.strength, this.highestCalledId);
    // Nobody is led away from a fight.
    if (!beasts.isEmpty && beast.ID !== this.lastCalledId) return null;
    const maxCount = maxBeastsAtOnce(beast, { ...stats.strength, maxHp: stats.health.hpCurrent });
    // Those whose pellets are not eaten yet count, too: or else there would be no end to calling.
    const killsNotEaten = this.foodCount / stats.dropMultiple;
    return beasts.size + killsNotEaten < maxCount ? map.circleOrTeleportFor(beast) : null;
  }

  /** So many pellets and pills are in the bag. */
  private get foodCount(): number {
    const isFood = ({ type, id }: BagEntry) => type === GoodsType.Pellet && id !== CHEST_ID;
    return ZovaraZuzData.inst.equipment.filter(isFood).reduce((sum, { count }) => sum + count, 0);
  }

  /** What is to be done with the pellets, coins and chests of past fights. */
  private rewardTarget(): DisplayObject | null {
    const { m_banner, m_store, m_useBtn } = this.view;
    const { bag, chests } = this.game;
    if (this.foodCount > 0) return m_banner.m_btnDan;
    if (bag.canBuyBetterSword) return m_store;
    if (!ZovaraZuzData.inst.owns(GoodsType.Pellet, CHEST_ID)) return chests.freeChest;
    return bag.panel.chosenEntry?.type === GoodsType.Pellet
      ? m_useBtn
      : bag.panel.scrollToGoods(GoodsType.Pellet, CHEST_ID);
  }
}
