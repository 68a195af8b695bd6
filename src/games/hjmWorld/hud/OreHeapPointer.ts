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

const CHECK_INTERVAL_MS = 500;
/**
 * If a monster is this close, the arrow is hidden. It would cover the monster's name, and the player should fight
 * first.
 */
const MONSTER_NEARBY_DISTANCE_PX = 200;

/**
 * An arrow that points to the nearest heap of ore for the player's next weapon. It ignores heaps that take more than
 * `maxHits` hits.
 */
export class OreHeapPointer extends StraightPointer {
  /** Whether the player needs ore, but no heap in the world contains it. */
  isOreExhausted = false;
  private isMonsterNearby = false;

  constructor(
    private readonly world: World,
    private readonly hero: DisplayObject,
    private readonly own: Belongings,
    private readonly maxHits: number,
  ) {
    super(hero);
  }

  override awake(): void {
    gameClock.loop(CHECK_INTERVAL_MS, this, this.checkSurroundings);
    this.checkSurroundings();
  }

  override update(): void {
    super.update();
    if (this.isMonsterNearby) this.owner.visible = false;
  }

  private checkSurroundings(): void {
    const { world, own, hero } = this;
    this.isMonsterNearby =
      findNearest(world.map.childrenOf(Monster), (monster) => monster, hero, MONSTER_NEARBY_DISTANCE_PX) !==
      null;
    const oreIds = needsPickUpHint(world, own, hero) ? [] : neededOreIds(own);
    const heap = oreIds.map((oreId) => this.findNearestHeap(oreId)).find((found) => found !== null);
    const damage = (itemById(own.heldItemId)?.Atk ?? 0) + HJMW_ATK_BONUS;
    const isWorthIt = heap && (heap.row.Hp ?? 0) <= this.maxHits * damage;
    this.goal = isWorthIt ? middleOf(heap) : null;
    this.isOreExhausted = oreIds.length > 0 && !heap;
  }

  private findNearestHeap(oreId: number): HjmwMapItemScript | null {
    const rows = TableMgr.inst.sys_HjmWorldMapItem
      .getArr()
      .filter(({ Drop }) => parseItemIds(Drop).includes(oreId));
    const heaps = this.world.blocks.allBlocks.filter(({ row }) => rows.includes(row));
    return findNearest(heaps, middleOf, this.hero);
  }
}

/** Returns the ores for the next weapon, most expensive first. The player finds the cheaper ones on the way. */
function neededOreIds(own: Belongings): readonly number[] {
  const step = nextStep(own);
  if (step.kind !== 'gather') return [];
  const missingOreRows = missingOresFor(step.item, own).map(({ material }) => material);
  return missingOreRows.sort((a, b) => b.Price - a.Price).map(({ ID }) => ID);
}
