import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { Belongings } from '../Belongings.ts';
import { HJMW_ATK_BONUS } from '../constants.ts';
import { lackingOres } from '../crafting.ts';
import { idsOf, itemOf } from '../goods.ts';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { World } from '../world/World.ts';
import type { HjmwMapItemScript } from '../world/HjmwMapItemScript.ts';
import { leavesFirstLoot } from './leavesFirstLoot.ts';
import { nextStep } from './nextStep.ts';

const LOOK_MS = 500;
/** A foe so near is fought first: the arrow would lie on its name. */
const FOE_PX = 200;

/** Points to the nearest heap in the world that gives ore for the next weapon, if it is worth the blows. */
export class HeapPointer extends StraightPointer {
  /** Whether ore is wanted that no heap gives. */
  isInVain = false;
  private isFighting = false;

  constructor(
    private readonly world: World,
    private readonly walker: DisplayObject,
    private readonly own: Belongings,
    private readonly mostBlows: number,
  ) {
    super(walker);
  }

  override awake(): void {
    gameClock.loop(LOOK_MS, this, this.look);
    this.look();
  }

  override update(): void {
    super.update();
    if (this.isFighting) this.owner.visible = false;
  }

  private look(): void {
    const { world, own, walker } = this;
    this.isFighting = findNearest(world.map.childrenOf(Monster), (foe) => foe, walker, FOE_PX) !== null;
    const ores = leavesFirstLoot(world, own, walker) ? [] : wantedOres(own);
    const heap = ores.map((ore) => this.nearestWith(ore)).find((found) => found !== null);
    const damage = (itemOf(own.hand)?.Atk ?? 0) + HJMW_ATK_BONUS;
    const isWorthIt = heap && (heap.row.Hp ?? 0) <= this.mostBlows * damage;
    this.goal = isWorthIt ? middleOf(heap) : null;
    this.isInVain = ores.length > 0 && !heap;
  }

  private nearestWith(ore: number): HjmwMapItemScript | null {
    const kinds = TableMgr.inst.sys_HjmWorldMapItem.getArr().filter(({ Drop }) => idsOf(Drop).includes(ore));
    const heaps = this.world.blocks.all.filter(({ row }) => kinds.includes(row));
    return findNearest(heaps, middleOf, this.walker);
  }
}

/** The dearest one first: what is cheaper turns up on the way to it. */
function wantedOres(own: Belongings): readonly number[] {
  const step = nextStep(own);
  if (step.kind !== 'gather') return [];
  const ores = lackingOres(step.item, own).map(({ material }) => material);
  return ores.sort((a, b) => b.Price - a.Price).map(({ ID }) => ID);
}
