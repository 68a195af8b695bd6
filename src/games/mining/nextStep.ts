import type { MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { equippedTool, ToolType, toolOf, totalOreValue } from './bag.ts';
import { opensDeeperMine } from './mines.ts';

/**
 * Ids of the tools and passes that are worth buying, in this order. All others hardly improve on the tool that the
 * player has by then.
 */
const RECOMMENDED_IDS = [2, 4, 5, 7, 10, 11, 12, 13, 16, 14, 15, 17] as const;

export interface UpgradeStep {
  readonly action: 'equip' | 'buy' | 'sell' | 'dig';
  /** The tool or pass to equip, buy or save for. */
  readonly tool: MiningTool;
}

const isTool = ({ Type }: MiningTool): boolean => Type === ToolType.Tool;

/** Returns the damage of one hit to all blocks in range together. */
function totalDamageOf({ Atk = 0, AtkRadius = 0 }: MiningTool): number {
  return Atk * (AtkRadius + 1) * (2 * AtkRadius + 1);
}

/**
 * Returns what to do next to get a better tool or to reach a better mine, or null if the player has everything useful.
 */
export function nextStep(): UpgradeStep | null {
  const damageOrZero = (tool: MiningTool | undefined) => (tool ? totalDamageOf(tool) : 0);
  const bestTool = GameData.inst.MiningBag.map(toolOf).reduce(
    (a, b) => (damageOrZero(b) > damageOrZero(a) ? b : a),
    equippedTool(),
  );
  if (bestTool && damageOrZero(bestTool) > damageOrZero(equippedTool()))
    return { action: 'equip', tool: bestTool };
  const { MiningCoin } = GameData.inst;
  const goals = RECOMMENDED_IDS.flatMap((id) => TableMgr.inst.sys_MiningTools.getData(id) ?? []).filter(
    (item) => (isTool(item) ? totalDamageOf(item) > damageOrZero(bestTool) : opensDeeperMine(item)),
  );
  const affordableGoals = goals.filter(({ Price }) => Price <= MiningCoin);
  const affordableGoal = affordableGoals.findLast(isTool) ?? affordableGoals[0];
  if (affordableGoal) return { action: 'buy', tool: affordableGoal };
  const [goal] = goals;
  if (!goal) return null;
  return { action: MiningCoin + totalOreValue() >= goal.Price ? 'sell' : 'dig', tool: goal };
}
