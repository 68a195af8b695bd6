import type { ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Landed } from '../catches.ts';
import { BONUS_ID, isTagged } from '../catches.ts';

/** Something that is worth sailing to. */
export interface Errand {
  readonly id: number;
  readonly words: string;
}

/** What somebody still has to learn: how a fish is caught, what else there is to fetch, or nothing. */
export type Step = 'fish' | Errand | null;

const toGourd: Errand = { id: BONUS_ID, words: '开船去捞百宝葫芦，里面有好工具' };

function toTagged({ TargetReward }: ChineseLevel): Errand {
  const { ID: id } = TableMgr.inst.sys_ChineseFish.getArr().find(isTagged)!;
  return { id, words: `开船去钓标鱼，悬赏${TargetReward}元` };
}

/** Whether there is money for the first lake that costs something. */
function canGoOn(): boolean {
  const tickets = TableMgr.inst.sys_ChineseLevel.getArr().map(({ Price }) => Price);
  return GameData.inst.CFishCoin >= Math.min(...tickets.filter((price) => price > 0));
}

/**
 * New is who has never sold anything. A ticket pays only for who knows of the reward: every trip begins with that. On the
 * free lake there is advice until the next one can be paid.
 */
export function nextStep(lake: ChineseLevel, landed: readonly Landed[], hasTools: boolean): Step {
  const isFirst = landed.length === 0;
  if (lake.Price > 0) return isFirst ? toTagged(lake) : null;
  if (canGoOn()) return null;
  if (isFirst && GameData.inst.CFishCoin === 0) return 'fish';
  if (!hasTools) return toGourd;
  return landed.some(({ fish }) => isTagged(fish)) ? null : toTagged(lake);
}
