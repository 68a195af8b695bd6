import type { MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { oreValue, PayType, ToolType, toolInHand, toolOf } from './bag.ts';

/** A tool is worth its money when it digs so many times as much as the one before. */
const WORTH_BUYING = 2;

export interface Step {
  readonly act: 'equip' | 'buy' | 'sell' | 'dig';
  /** The tool that it is for. */
  readonly tool: MiningTool;
}

/** What one blow takes from all blocks that it reaches. */
function powerOf({ Atk = 0, AtkRadius = 0 }: MiningTool): number {
  return Atk * (AtkRadius + 1) * (2 * AtkRadius + 1);
}

/** What brings the miner further now; nothing when he has the best of all tools. */
export function nextStep(): Step | null {
  const power = (tool: MiningTool | undefined) => (tool ? powerOf(tool) : 0);
  const best = GameData.inst.MiningBag.map(toolOf).reduce(
    (a, b) => (power(b) > power(a) ? b : a),
    toolInHand(),
  );
  if (best && power(best) > power(toolInHand())) return { act: 'equip', tool: best };
  const { MiningCoin } = GameData.inst;
  const better = TableMgr.inst.sys_MiningTools
    .getArr()
    .filter((tool) => tool.Type === ToolType.Tool && tool.PayType === PayType.Coins)
    .filter((tool) => powerOf(tool) >= power(best) * WORTH_BUYING);
  const affordable = better.findLast(({ Price }) => Price <= MiningCoin);
  if (affordable) return { act: 'buy', tool: affordable };
  const [goal] = better;
  if (!goal) return null;
  return { act: MiningCoin + oreValue() >= goal.Price ? 'sell' : 'dig', tool: goal };
}
