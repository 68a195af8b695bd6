import { TableMgr } from '#core/TableMgr';
import { ROLE_UPGRADE_COST_BASE } from '../constants.ts';
import type { Price } from './money.ts';
import { Currency } from './RewardWnd.ts';

export const maxRoleLevel = (): number => TableMgr.inst.sys_RivivuZivoRoleLevel.length;

/** Returns the name of the highest degree if the level is too high. */
export function degreeNameOf(level: number): string {
  const degrees = TableMgr.inst.sys_RivivuZivoRoleLevel;
  return (degrees.getData(level) ?? degrees.getArr().at(-1))?.Name ?? '';
}

/** Price for reaching the next level. */
export const levelUpPrice = (level: number): Price => ({
  PayType: Currency.Cash,
  Price: ROLE_UPGRADE_COST_BASE * level ** 2,
});
