import type { MiningOre, MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { PayType } from './bag.ts';

/** Ids of the passes for each mine: one costs coins, the other one a video. The first mine needs no pass. */
const PASS_IDS_BY_MINE: readonly (readonly number[])[] = [[], [16, 1002], [17, 1003]];

export const mineName = (mapId: number): string => `${'一二三'[mapId - 1]}号矿场`;

export const isMineOpen = (mapId: number): boolean => {
  const passIds = PASS_IDS_BY_MINE[mapId - 1] ?? [];
  return passIds.length === 0 || passIds.some((id) => GameData.inst.hasToosl(id));
};

/** Whether the player has this tool, or any pass to the same mine. */
export function ownsToolOrPass({ ID }: MiningTool): boolean {
  const passesToSameMine = PASS_IDS_BY_MINE.find((ids) => ids.includes(ID));
  const equivalentIds = passesToSameMine ?? [ID];
  return equivalentIds.some((id) => GameData.inst.hasToosl(id));
}

/** Whether a pass opens a deeper mine than all those that the player can enter. */
export function opensDeeperMine(pass: MiningTool): boolean {
  const mineIndex = PASS_IDS_BY_MINE.findIndex((ids) => ids.includes(pass.ID));
  const isSameOrDeeperMineOpen = PASS_IDS_BY_MINE.some((_, i) => i >= mineIndex && isMineOpen(i + 1));
  return mineIndex > 0 && !isSameOrDeeperMineOpen;
}

/** Returns the ores of a mine. The first one is the soil at its surface. */
export const oresOf = (mapId: number): readonly MiningOre[] =>
  TableMgr.inst.sys_MiningOre.getArr().filter(({ MapId }) => MapId === mapId);

/** Returns the deepest mine whose soil breaks after at most two hits. Deeper mines have more valuable ore. */
export function bestMineForAttack(atk: number): number {
  const soilHpOf = (mapId: number) => oresOf(mapId)[0]?.Hp ?? 0;
  return [3, 2].find((mapId) => soilHpOf(mapId) <= atk * 2) ?? 1;
}

/** Returns the best mine for this attack value that the player can enter. */
export function bestOpenMineForAttack(atk: number): number {
  let mapId = bestMineForAttack(atk);
  while (!isMineOpen(mapId)) mapId--;
  return mapId;
}

/**
 * Returns the pass to the most profitable mine if the player can get it for a video. The second and third mine are
 * almost equally profitable, so players who can enter one of them need no other pass.
 */
export function videoPassForAttack(atk: number): MiningTool | undefined {
  if (bestOpenMineForAttack(atk) > 1) return undefined;
  const passIds = PASS_IDS_BY_MINE[bestMineForAttack(atk) - 1] ?? [];
  return TableMgr.inst.sys_MiningTools
    .getArr()
    .find((tool) => tool.PayType === PayType.Video && passIds.includes(tool.ID));
}
