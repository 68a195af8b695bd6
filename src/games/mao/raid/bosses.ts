import type { MaoBoss } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { storage } from '#engine';
import { addOwnStore } from '#savedata/ownStores';

/** The bosses that there are; the table has empty rows for those to come. */
export const allBosses = (): MaoBoss[] => TableMgr.inst.sys_MaoBoss.getArr().filter(({ Name }) => Name);

/** The boss of a number. Numbers beyond the last boss count back from there. */
export function bossOf(level = 1): MaoBoss {
  const bosses = allBosses();
  return bosses.find(({ ID }) => ID === level) ?? bosses.at(bosses.length - level) ?? bosses[0]!;
}

/** The numbers of the bosses that have fallen are kept beside the save. */
const BEATEN = 'mao.beatenBosses';
const beatenNumbers = (): string[] => (storage.read(BEATEN) ?? '').split(' ');

export const isBeaten = ({ ID }: Partial<MaoBoss>): boolean => beatenNumbers().includes(`${ID}`);

export function noteBeaten(boss: MaoBoss): void {
  if (!isBeaten(boss)) storage.write(BEATEN, [...beatenNumbers(), boss.ID].join(' ').trim());
}

addOwnStore(() => storage.remove(BEATEN));
