import type { MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { oreValue, ToolType, toolInHand, toolOf } from './bag.ts';
import { opensBetterMine } from './mines.ts';

/**
 * What to save for, by the ids of the table: each earns its price sooner than what comes after it. All others dig hardly
 * more than what he has by then.
 */
const GOALS = [2, 4, 5, 7, 10, 11, 12, 13, 16, 14, 15, 17] as const;

export interface Step {
  readonly act: 'equip' | 'buy' | 'sell' | 'dig';
  /** The tool or the pass that it is for. */
  readonly tool: MiningTool;
}

const isTool = ({ Type }: MiningTool): boolean => Type === ToolType.Tool;

/** What one blow takes from all blocks that it reaches. */
function powerOf({ Atk = 0, AtkRadius = 0 }: MiningTool): number {
  return Atk * (AtkRadius + 1) * (2 * AtkRadius + 1);
}

/** What brings the miner further now; nothing when he has all that does. */
export function nextStep(): Step | null {
  const power = (tool: MiningTool | undefined) => (tool ? powerOf(tool) : 0);
  const best = GameData.inst.MiningBag.map(toolOf).reduce(
    (a, b) => (power(b) > power(a) ? b : a),
    toolInHand(),
  );
  if (best && power(best) > power(toolInHand())) return { act: 'equip', tool: best };
  const { MiningCoin } = GameData.inst;
  const goals = GOALS.flatMap((id) => TableMgr.inst.sys_MiningTools.getData(id) ?? []).filter((ware) =>
    isTool(ware) ? powerOf(ware) > power(best) : opensBetterMine(ware),
  );
  const affordable = goals.filter(({ Price }) => Price <= MiningCoin);
  const ware = affordable.findLast(isTool) ?? affordable[0];
  if (ware) return { act: 'buy', tool: ware };
  const [goal] = goals;
  if (!goal) return null;
  return { act: MiningCoin + oreValue() >= goal.Price ? 'sell' : 'dig', tool: goal };
}
