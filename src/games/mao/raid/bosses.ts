import type { MaoBoss } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';

/** The boss of a number. Numbers beyond the last boss count back from there. */
export function bossOf(level = 1): MaoBoss {
  const bosses = TableMgr.inst.sys_MaoBoss.getArr().filter(({ Name }) => Name);
  return bosses.find(({ ID }) => ID === level) ?? bosses.at(bosses.length - level) ?? bosses[0]!;
}
