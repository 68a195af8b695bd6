import { TableMgr } from '#core/TableMgr';
import { ROLE_UPGRADE_COST_BASE } from '../constants.ts';
import type { Price } from './money.ts';
import { Currency } from './RewardWnd.ts';

export const maxLevel = (): number => TableMgr.inst.sys_RivivuZivoRoleLevel.length;

/** Of a level, or the highest when there are fewer. */
export function degreeNameOf(level: number): string {
  const degrees = TableMgr.inst.sys_RivivuZivoRoleLevel;
  return (degrees.getData(level) ?? degrees.getArr().at(-1))?.Name ?? '';
}

/** For the step from a level to the next one. */
export const levelUpPrice = (level: number): Price => ({
  PayType: Currency.Cash,
  Price: ROLE_UPGRADE_COST_BASE * level ** 2,
});
