import type { MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { equippedTool, ToolType, toolOf, totalOreValue } from './bag.ts';
import { opensDeeperMine } from './mines.ts';

/** Ids of useful tools and passes, in buying order. Others hardly improve on the tool that the player has by then. */
const RECOMMENDED_ITEM_IDS = [2, 4, 5, 7, 10, 11, 12, 13, 16, 14, 15, 17] as const;

export interface UpgradeStep {
  readonly action: 'equip' | 'buy' | 'sell' | 'dig';
  /** The tool or pass to equip, buy or save for. */
  readonly tool: MiningTool;
}

const isDiggingTool = ({ Type }: MiningTool): boolean => Type === ToolType.DiggingTool;

/** Returns the damage of one hit to all blocks in range together. Without a tool, it is 0. */
function totalDamagePerHit(tool: MiningTool | undefined): number {
  const { Atk = 0, AtkRadius = 0 } = tool ?? {};
  const columnCount = AtkRadius + 1;
  const rowCount = 2 * AtkRadius + 1;
  return Atk * columnCount * rowCount;
}

/** Returns the next step to a better tool or mine, or null if the player has everything useful. */
export function nextUpgradeStep(): UpgradeStep | null {
  const bestTool = findBestOwnedTool();
  const ownsBetterTool = totalDamagePerHit(bestTool) > totalDamagePerHit(equippedTool());
  if (bestTool && ownsBetterTool) return { action: 'equip', tool: bestTool };
  const usefulItems = findUsefulItems(bestTool);
  const itemToBuy = findItemToBuy(usefulItems);
  if (itemToBuy) return { action: 'buy', tool: itemToBuy };
  const [nextUsefulItem] = usefulItems;
  return nextUsefulItem ? stepToEarnPriceOf(nextUsefulItem) : null;
}

function stepToEarnPriceOf(tool: MiningTool): UpgradeStep {
  const canPayAfterSellingOre = GameData.inst.MiningCoin + totalOreValue() >= tool.Price;
  return { action: canPayAfterSellingOre ? 'sell' : 'dig', tool };
}

/** Returns the best affordable tool, because it makes weaker ones unnecessary, or else the first affordable pass. */
function findItemToBuy(usefulItems: readonly MiningTool[]): MiningTool | undefined {
  const affordableItems = usefulItems.filter(({ Price }) => Price <= GameData.inst.MiningCoin);
  return affordableItems.findLast(isDiggingTool) ?? affordableItems[0];
}

/** Returns the tool with the most damage, in the bag or in the miner's hand. */
function findBestOwnedTool(): MiningTool | undefined {
  return GameData.inst.MiningBag.map(toolOf).reduce(
    (bestTool, tool) => (totalDamagePerHit(tool) > totalDamagePerHit(bestTool) ? tool : bestTool),
    equippedTool(),
  );
}

/** Returns the recommended tools that are better than this one, and the passes to deeper mines, in recommended order. */
function findUsefulItems(bestTool: MiningTool | undefined): MiningTool[] {
  const recommendedItems = RECOMMENDED_ITEM_IDS.flatMap(
    (id) => TableMgr.inst.sys_MiningTools.getData(id) ?? [],
  );
  return recommendedItems.filter((item) =>
    isDiggingTool(item) ? totalDamagePerHit(item) > totalDamagePerHit(bestTool) : opensDeeperMine(item),
  );
}
