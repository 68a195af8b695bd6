import type { MaoBoss } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { storedNumbers } from '#savedata/stored';

/** All bosses that exist. The table also has rows without a name for future bosses. */
export const allBosses = (): MaoBoss[] => TableMgr.inst.sys_MaoBoss.getArr().filter(({ Name }) => Name);

/** The boss with this `ID`. If there is none, the IDs after the last boss count back from the end of the list. */
export function bossOf(level = 1): MaoBoss {
  const bosses = allBosses();
  const levelsAfterLast = level - bosses.length;
  return bosses.find(({ ID }) => ID === level) ?? bosses.at(-levelsAfterLast) ?? bosses[0]!;
}

/** The `ID` of each defeated boss. */
const defeatedBossIds = storedNumbers('mao.beatenBosses');

export const isBossDefeated = ({ ID = 0 }: Partial<MaoBoss>): boolean => defeatedBossIds.value.includes(ID);

export function recordBossDefeat(boss: MaoBoss): void {
  if (!isBossDefeated(boss)) defeatedBossIds.value = [...defeatedBossIds.value, boss.ID];
}
