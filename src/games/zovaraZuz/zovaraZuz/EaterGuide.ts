import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import type { DisplayObject } from '#engine';
import { GoodsType } from '../shared/GrowthStore.ts';
import type { ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { EaterStats } from './EaterStats.ts';
import type { EatingBag } from './EatingBag.ts';
import { CHEST_ID, isFood } from './goods.ts';
import { maxBeastsAtOnce, recommendedBeast } from './recommendedBeast.ts';
import type { TreasureChests } from './TreasureChests.ts';
import { INITIAL_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import type { ZovaraZuzMap } from './ZovaraZuzMap.ts';

/** The parts of the game that the guide looks at. */
interface GameParts {
  readonly playerStats: EaterStats;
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

  recordCalledBeast({ ID }: ZovaraZuzEnemy): void {
    this.highestCalledId = Math.max(this.highestCalledId, ID);
    this.lastCalledId = ID;
  }

  /**
   * The most urgent target comes first. Rewards can wait until the end of a fight. If the target is in the bag, the bag
   * scrolls to it.
   */
  findGuideTarget(): DisplayObject | null {
    const { beasts, bag } = this.game;
    if (!ZovaraZuzData.inst.owns(GoodsType.Weapon)) return this.view.m_store;
    const rewardTarget = beasts.isEmpty ? this.findRewardTarget() : null;
    // The player may have chosen a chest to open it, so only a better weapon comes first.
    if (rewardTarget) return bag.bagPanel.suggestBetterWeapon() ?? rewardTarget;
    return bag.bagPanel.suggestWeaponForFight() ?? this.findFightTarget();
  }

  private findFightTarget(): DisplayObject | null {
    const { beasts, playerStats } = this.game;
    // Players who have eaten pellets already know how to attack.
    const isNewPlayer = playerStats.attack <= INITIAL_ATTACK;
    return !beasts.isEmpty && isNewPlayer ? this.view.m_attackBtn : this.findNextBeastTarget();
  }

  /** Returns the circle of the next beast to call, or the way to the other map. */
  private findNextBeastTarget(): DisplayObject | null {
    const { m_teleport: teleportButton } = this.view;
    const circleOrTeleport = this.findRecommendedCircle();
    const isTeleport = circleOrTeleport !== null && !(circleOrTeleport instanceof TitleHpItem);
    // The button is visible if the player stands next to a teleport.
    return isTeleport && teleportButton.visible ? teleportButton : circleOrTeleport;
  }

  /** Returns the circle of the next beast to call, or the teleport to its map. */
  private findRecommendedCircle(): DisplayObject | null {
    const { playerStats, beasts, map } = this.game;
    const beast = recommendedBeast(playerStats.strength, this.highestCalledId);
    // The guide doesn't lead the player away from a fight.
    if (!beasts.isEmpty && beast.ID !== this.lastCalledId) return null;
    return this.canFightAnother(beast) ? map.circleOrTeleportFor(beast) : null;
  }

  /** Whether the player's current health is enough for one more beast of this kind. */
  private canFightAnother(beast: ZovaraZuzEnemy): boolean {
    const { playerStats, beasts } = this.game;
    const currentStrength = { ...playerStats.strength, maxHp: playerStats.health.hpCurrent };
    // Killed beasts count until their pellets are eaten. Otherwise, the guide would always ask for another beast.
    const killsWithUneatenPellets = this.foodCount / playerStats.dropMultiple;
    return beasts.size + killsWithUneatenPellets < maxBeastsAtOnce(beast, currentStrength);
  }

  /** Number of pellets and pills in the bag. */
  private get foodCount(): number {
    return ZovaraZuzData.inst.equipment.filter(isFood).reduce((sum, { count }) => sum + count, 0);
  }

  /** Returns the button or object with which the player can use the pellets, coins and chests of past fights. */
  private findRewardTarget(): DisplayObject | null {
    const { m_banner, m_store: shopButton } = this.view;
    const { m_btnDan: eatAllButton } = m_banner;
    if (this.foodCount > 0) return eatAllButton;
    return this.game.bag.canBuyBetterSword ? shopButton : this.findChestTarget();
  }

  /** The player collects a chest from the map, then chooses it in the bag, and then opens it. */
  private findChestTarget(): DisplayObject | null {
    const { chests } = this.game;
    const { bagPanel } = this.game.bag;
    if (!ZovaraZuzData.inst.owns(GoodsType.Pellet, CHEST_ID)) return chests.oldestFreeChest;
    // The bag lists chests as pellets, and by now, it contains no others.
    const isChestChosen = bagPanel.chosenEntryOfType(GoodsType.Pellet) !== undefined;
    if (isChestChosen) return this.view.m_useBtn;
    // Otherwise, the bag would scroll back and forth between the weapon and the chest.
    if (bagPanel.isBetterWeaponSuggested) return null;
    return bagPanel.scrollToGoods(GoodsType.Pellet, CHEST_ID);
  }
}
