import type { MiningOre, MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { PayType } from './bag.ts';

/** Any of these passes opens a mine, however it was paid; the first mine needs none. */
const PASS_IDS: readonly (readonly number[])[] = [[], [16, 1002], [17, 1003]];

/** The name of a mine, as on the buttons of the lift. */
export const mineName = (mapId: number): string => `${'一二三'[mapId - 1]}号矿场`;

export const isMineOpen = (mapId: number): boolean => {
  const passIds = PASS_IDS[mapId - 1] ?? [];
  return passIds.length === 0 || passIds.some((id) => GameData.inst.hasToosl(id));
};

/** Whether he has a tool, or any pass to the same mine. */
export const playerOwns = ({ ID }: MiningTool): boolean =>
  (PASS_IDS.find((ids) => ids.includes(ID)) ?? [ID]).some((id) => GameData.inst.hasToosl(id));

/** Whether a pass leads deeper than he can go by now. */
export function opensDeeperMine(pass: MiningTool): boolean {
  const mineIndex = PASS_IDS.findIndex((ids) => ids.includes(pass.ID));
  return mineIndex > 0 && !PASS_IDS.some((_, i) => i >= mineIndex && isMineOpen(i + 1));
}

/** What lies in a mine, from its surface down. */
export const oresOf = (mapId: number): readonly MiningOre[] =>
  TableMgr.inst.sys_MiningOre.getArr().filter(({ MapId }) => MapId === mapId);

/** The deeper the mine, the more its ore is worth; but its soil should break at the second blow. */
export function bestMineFor(atk: number): number {
  return [3, 2].find((mapId) => (oresOf(mapId)[0]?.Hp ?? 0) <= atk * 2) ?? 1;
}

/** As far on the way there as his passes let him go. */
export function bestOpenMineFor(atk: number): number {
  let mapId = bestMineFor(atk);
  while (!isMineOpen(mapId)) mapId--;
  return mapId;
}

/**
 * The pass that a video gives to the mine that pays best for his tool. All below the first one pay nearly alike: whoever
 * can go to any of them needs none.
 */
export function videoPassFor(atk: number): MiningTool | undefined {
  const passIds = bestOpenMineFor(atk) === 1 ? (PASS_IDS[bestMineFor(atk) - 1] ?? []) : [];
  return TableMgr.inst.sys_MiningTools
    .getArr()
    .find((tool) => tool.PayType === PayType.Video && passIds.includes(tool.ID));
}
