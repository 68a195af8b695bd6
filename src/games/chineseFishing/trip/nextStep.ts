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
 * the free lake, it continues until the player can afford the next one; a player without any money is first shown how
 * to fish.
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
