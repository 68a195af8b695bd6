import type { XianLevel } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { xxPointGains } from './constants.ts';

/** In the order of `ZavIrovAttrType`. */
const ATTRIBUTE_NAMES = ['Atk', 'Def', 'Hp', 'Mana'] as const;
/** The slots for equipment that adds attributes. */
const ATTRIBUTE_SLOTS = [ZavIrovPlace.WQ, ZavIrovPlace.MZ, ZavIrovPlace.YF, ZavIrovPlace.XZ, ZavIrovPlace.XL];

/** Returns the table row of the player's current level. */
export const currentLevel = (): XianLevel | undefined =>
  TableMgr.inst.sys_XianLevel.getData(GameData.inst.xPlayerLevel);

/** Returns the player's attributes from level, equipment and spent points, in the order of `ZavIrovAttrType`. */
export function getZavIrovTotals(): number[] {
  const game = GameData.inst;
  const equippedItems = ATTRIBUTE_SLOTS.map((slot) => game.getBodyProp(slot));
  const sources = [currentLevel(), ...equippedItems].filter((source) => !!source);
  const spentPoints = game.getAttribute();
  return ATTRIBUTE_NAMES.map((name, i) => {
    const valueWithoutPoints = sources.reduce((sum, source) => sum + source[name], 0);
    const gainPerPoint = xxPointGains[i] ?? 0;
    return valueWithoutPoints + (spentPoints[i] ?? 0) * gainPerPoint;
  });
}
