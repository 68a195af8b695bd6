import { RivivuZivoItemType } from '../kinds.ts';

/** Weapons stand in the equipment table, all other things among the goods. */
export const isWeapon = (type: number): boolean =>
  type === RivivuZivoItemType.JZ || type === RivivuZivoItemType.YC;
