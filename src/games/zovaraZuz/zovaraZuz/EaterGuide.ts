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

/** The parts of the game that the guide looks at. */
interface GameParts {
  readonly stats: EaterStats;
  readonly bag: EatingBag;
  readonly beasts: { readonly size: number; readonly isEmpty: boolean };
  readonly chests: TreasureChests;
  readonly map: ZovaraZuzMap;
}

/**
 * Finds the next object for the player of ZovaraZuz to press or walk to: first a sword, then the rewards of past
 * fights, then a beast that the player can beat.
 */
export class EaterGuide {
  /**
   * Highest and latest id of the beasts that were called since the game was opened. Stronger beasts have higher ids.
   */
  private highestCalledId = 0;
  private lastCalledId = 0;

  constructor(
    private readonly view: ZovaraZuzGame,
    private readonly game: GameParts,
  ) {}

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
    // Players who have eaten pellets already know how to attack.
    if (!beasts.isEmpty && stats.attack <= INITIAL_ATTACK) return m_attackBtn;
    const circleOrTeleport = this.recommendedCircle();
    return m_teleport.visible && circleOrTeleport && !(circleOrTeleport instanceof TitleHpItem)
      ? m_teleport
      : circleOrTeleport;
  }

  /**
   * Returns the circle of the next beast to call, or the teleport to its map. Returns null if the player's health is
   * too low for another beast.
   */
  private recommendedCircle(): DisplayObject | null {
    const { stats, beasts, map } = this.game;
    const beast = recommendedBeast(stats.strength, this.highestCalledId);
    // The guide doesn't lead the player away from a fight.
    if (!beasts.isEmpty && beast.ID !== this.lastCalledId) return null;
    const maxCount = maxBeastsAtOnce(beast, { ...stats.strength, maxHp: stats.health.hpCurrent });
    // Killed beasts count until their pellets are eaten. Otherwise, the guide would always ask for another beast.
    const killsNotEaten = this.foodCount / stats.dropMultiple;
    return beasts.size + killsNotEaten < maxCount ? map.circleOrTeleportFor(beast) : null;
  }

  /** Number of pellets and pills in the bag. */
  private get foodCount(): number {
    const isFood = ({ type, id }: BagEntry) => type === GoodsType.Pellet && id !== CHEST_ID;
    return ZovaraZuzData.inst.equipment.filter(isFood).reduce((sum, { count }) => sum + count, 0);
  }

  /** Returns the button or object with which the player can use the pellets, coins and chests of past fights. */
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
