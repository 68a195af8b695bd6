import type { ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { LandedFish } from '../catches.ts';
import { GOURD_ID, isTagged } from '../catches.ts';

/** A valuable catch that the guide leads to. */
export interface CatchGoal {
  readonly id: number;
  readonly text: string;
}

/** What the guide shows: how to catch a fish, the way to a catch, or nothing. */
export type GuideStep = 'fish' | CatchGoal | null;

const gourdGoal: CatchGoal = { id: GOURD_ID, text: '开船去捞百宝葫芦，里面有好工具' };

function taggedFishGoal({ TargetReward }: ChineseLevel): CatchGoal {
  const { ID: id } = TableMgr.inst.sys_ChineseFish.getArr().find(isTagged)!;
  return { id, text: `开船去钓标鱼，悬赏${TargetReward}元` };
}

/** Whether the player has the money for the cheapest lake with a ticket. */
function canAffordNextLake(): boolean {
  const ticketPrices = TableMgr.inst.sys_ChineseLevel.getArr().map(({ Price }) => Price);
  return GameData.inst.CFishCoin >= Math.min(...ticketPrices.filter((price) => price > 0));
}

/**
 * Returns what the guide should show. On a lake with a ticket, it shows only the tagged fish, until the first catch. On
 * the free lake, it continues until the player can afford the next one.
 */
export function nextGuideStep(
  lake: ChineseLevel,
  landedFish: readonly LandedFish[],
  hasTools: boolean,
): GuideStep {
  const needsTicket = lake.Price > 0;
  if (needsTicket) return landedFish.length === 0 ? taggedFishGoal(lake) : null;
  return canAffordNextLake() ? null : freeLakeStep(lake, landedFish, hasTools);
}

/** Players without any money are first shown how to fish, all others how to get tools and the reward. */
function freeLakeStep(lake: ChineseLevel, landedFish: readonly LandedFish[], hasTools: boolean): GuideStep {
  const hasEarnedNothing = landedFish.length === 0 && GameData.inst.CFishCoin === 0;
  if (hasEarnedNothing) return 'fish';
  if (!hasTools) return gourdGoal;
  const hasTaggedFish = landedFish.some(({ fish }) => isTagged(fish));
  return hasTaggedFish ? null : taggedFishGoal(lake);
}
