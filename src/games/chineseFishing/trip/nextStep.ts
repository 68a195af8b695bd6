import type { ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { LandedFish } from '../catches.ts';
import { GOURD_ID, isTagged } from '../catches.ts';

/** Something that is worth sailing to. */
export interface CatchGoal {
  readonly id: number;
  readonly text: string;
}

/** What somebody still has to learn: how a fish is caught, what else there is to fetch, or nothing. */
export type GuideStep = 'fish' | CatchGoal | null;

const gourdGoal: CatchGoal = { id: GOURD_ID, text: '开船去捞百宝葫芦，里面有好工具' };

function taggedFishGoal({ TargetReward }: ChineseLevel): CatchGoal {
  const { ID: id } = TableMgr.inst.sys_ChineseFish.getArr().find(isTagged)!;
  return { id, text: `开船去钓标鱼，悬赏${TargetReward}元` };
}

/** Whether there is money for the first lake that costs something. */
function canAffordNextLake(): boolean {
  const ticketPrices = TableMgr.inst.sys_ChineseLevel.getArr().map(({ Price }) => Price);
  return GameData.inst.CFishCoin >= Math.min(...ticketPrices.filter((price) => price > 0));
}

/**
 * New is who has never sold anything. A ticket pays only for who knows of the reward: every trip begins with that. On the
 * free lake there is advice until the next one can be paid.
 */
export function nextStep(
  lake: ChineseLevel,
  landedFish: readonly LandedFish[],
  hasTools: boolean,
): GuideStep {
  const isCatchEmpty = landedFish.length === 0;
  if (lake.Price > 0) return isCatchEmpty ? taggedFishGoal(lake) : null;
  if (canAffordNextLake()) return null;
  if (isCatchEmpty && GameData.inst.CFishCoin === 0) return 'fish';
  if (!hasTools) return gourdGoal;
  return landedFish.some(({ fish }) => isTagged(fish)) ? null : taggedFishGoal(lake);
}
