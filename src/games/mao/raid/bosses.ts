import type { MaoBoss } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { storedNumbers } from '#savedata/stored';

/** The bosses that there are; the table has empty rows for those to come. */
export const allBosses = (): MaoBoss[] => TableMgr.inst.sys_MaoBoss.getArr().filter(({ Name }) => Name);

/** The boss of a number. Numbers beyond the last boss count back from there. */
export function bossOf(level = 1): MaoBoss {
  const bosses = allBosses();
  return bosses.find(({ ID }) => ID === level) ?? bosses.at(bosses.length - level) ?? bosses[0]!;
}

/** The numbers of the bosses that have fallen. */
const beaten = storedNumbers('mao.beatenBosses');

export const isBeaten = ({ ID = 0 }: Partial<MaoBoss>): boolean => beaten.value.includes(ID);

export function noteBeaten(boss: MaoBoss): void {
  if (!isBeaten(boss)) beaten.value = [...beaten.value, boss.ID];
}
