import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { Belongings } from '../Belongings.ts';
import { HJMW_ATK_BONUS } from '../constants.ts';
import { missingOresFor } from '../crafting.ts';
import { itemById, parseItemIds } from '../items.ts';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { HjmwMapItemScript } from '../world/HjmwMapItemScript.ts';
import type { World } from '../world/World.ts';
import { needsPickUpHint } from './needsPickUpHint.ts';
import { nextStep } from './nextStep.ts';

const SURROUNDINGS_CHECK_INTERVAL_MS = 500;
/** While a monster is this close, the arrow is hidden. The player should see the monster's name and fight first. */
const NEARBY_MONSTER_DISTANCE_PX = 200;

/** An arrow to the nearest heap of ore for the player's next weapon, if `maxHits` hits can break it. */
export class OreHeapPointer extends StraightPointer {
  /** Whether the player needs ore, but no heap in the world contains it. */
  isOreExhausted = false;
  private isMonsterNearby = false;

  constructor(
    private readonly world: World,
    private readonly hero: DisplayObject,
    private readonly belongings: Belongings,
    private readonly maxHits = Infinity,
  ) {
    super(hero);
  }

  override awake(): void {
    gameClock.loop(SURROUNDINGS_CHECK_INTERVAL_MS, this, this.lookForOreAndMonsters);
    this.lookForOreAndMonsters();
  }

  override update(): void {
    super.update();
    if (this.isMonsterNearby) this.owner.visible = false;
  }

  private lookForOreAndMonsters(): void {
    this.isMonsterNearby = this.findNearbyMonster() !== null;
    const oreIds = this.findNeededOreIds();
    const heap = this.findHeapWithAnyOf(oreIds);
    this.goal = heap && this.canMineInFewHits(heap) ? middleOf(heap) : null;
    this.isOreExhausted = oreIds.length > 0 && !heap;
  }

  private findNearbyMonster(): Monster | null {
    const monsters = this.world.map.childrenOf(Monster);
    return findNearest(monsters, (monster) => monster, this.hero, NEARBY_MONSTER_DISTANCE_PX);
  }

  /**
   * Returns the ores for the next weapon, most expensive first. The player finds the cheaper ones on the way. Returns
   * none while the player should pick up their first loot.
   */
  private findNeededOreIds(): readonly number[] {
    const { world, belongings, hero } = this;
    if (needsPickUpHint(world, belongings, hero)) return [];
    const step = nextStep(belongings);
    if (step.kind !== 'gather') return [];
    const ores = missingOresFor(step.item, belongings).map(({ material }) => material);
    return ores.sort((a, b) => b.Price - a.Price).map(({ ID }) => ID);
  }

  /** Returns the nearest heap with the first of these ores that exists in the world. */
  private findHeapWithAnyOf(oreIds: readonly number[]): HjmwMapItemScript | null {
    for (const oreId of oreIds) {
      const heap = this.findNearestHeapWith(oreId);
      if (heap) return heap;
    }
    return null;
  }

  private findNearestHeapWith(oreId: number): HjmwMapItemScript | null {
    const rowsWithOre = TableMgr.inst.sys_HjmWorldMapItem
      .getArr()
      .filter(({ Drop }) => parseItemIds(Drop).includes(oreId));
    const heaps = this.world.blocks.allBlocks.filter(({ row }) => rowsWithOre.includes(row));
    return findNearest(heaps, middleOf, this.hero);
  }

  private canMineInFewHits(heap: HjmwMapItemScript): boolean {
    const damagePerHit = (itemById(this.belongings.heldItemId)?.Atk ?? 0) + HJMW_ATK_BONUS;
    return (heap.row.Hp ?? 0) <= this.maxHits * damagePerHit;
  }
}
