import type { XianLevel } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovAttrType, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { xxPointGains } from './constants.ts';

const { Atk, Def, Hp, Mana } = ZavIrovAttrType;
const ATTRIBUTE_SLOTS = [ZavIrovPlace.WQ, ZavIrovPlace.MZ, ZavIrovPlace.YF, ZavIrovPlace.XZ, ZavIrovPlace.XL];

/** Returns the table row of the player's current level. */
export const currentLevel = (): XianLevel | undefined =>
  TableMgr.inst.sys_XianLevel.getData(GameData.inst.xPlayerLevel);

/**
 * Returns the player's attributes, in the order of `ZavIrovAttrType`. They are the sum of level, equipment and spent
 * points.
 */
export function getZavIrovTotals(): number[] {
  const game = GameData.inst;
  const totals = [currentLevel(), ...ATTRIBUTE_SLOTS.map((slot) => game.getBodyProp(slot))].reduce(
    (sums, source) => {
      if (!source) return sums;
      sums[Atk] += source.Atk;
      sums[Def] += source.Def;
      sums[Hp] += source.Hp;
      sums[Mana] += source.Mana;
      return sums;
    },
    [0, 0, 0, 0] as [number, number, number, number],
  );
  return totals.map((total, i) => total + (game.getAttribute()[i] ?? 0) * (xxPointGains[i] ?? 0));
}
