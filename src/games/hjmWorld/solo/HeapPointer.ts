import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { nearest } from '#shell/map/nearest';
import { StraightPointer } from '#shell/map/StraightPointer';
import type { Belongings } from '../Belongings.ts';
import { HJMW_ATK_BONUS } from '../constants.ts';
import type { Need } from '../crafting.ts';
import { lackingOres } from '../crafting.ts';
import { idsOf, toolOf } from '../goods.ts';
import { nextStep } from '../hud/nextStep.ts';
import type { Ground } from '../world/Ground.ts';
import type { HjmwMapItemScript } from '../world/HjmwMapItemScript.ts';

const LOOK_MS = 500;
/** For a heap that takes more blows, a mine is the better way. */
const MOST_BLOWS = 20;

/** Points to the nearest heap in the world that gives ore for the next weapon, as soon as it falls quickly. */
export class HeapPointer extends StraightPointer {
  constructor(
    private readonly ground: Ground,
    private readonly walker: DisplayObject,
    private readonly own: Belongings,
  ) {
    super(walker);
  }

  override awake(): void {
    gameClock.loop(LOOK_MS, this, this.look);
    this.look();
  }

  private look(): void {
    const step = nextStep(this.own);
    const ore = step?.kind === 'gather' ? dearestOf(lackingOres(step.tool, this.own)) : undefined;
    const damage = (toolOf(this.own.hand)?.Atk ?? 0) + HJMW_ATK_BONUS;
    const isWorthIt = ({ row: { Hp = 0, Drop } }: HjmwMapItemScript) =>
      Hp <= MOST_BLOWS * damage && idsOf(Drop).some((id) => id === ore?.ID);
    const heap = ore ? nearest(this.ground.blocks.all.filter(isWorthIt), middleOf, this.walker) : null;
    this.goal = heap && middleOf(heap);
  }
}

/** What is cheaper turns up on the way to it. */
const dearestOf = (needs: readonly Need[]): HjmWorldTool | undefined =>
  needs.map(({ material }) => material).sort((a, b) => b.Price - a.Price)[0];
