import type { XianProp } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { GameData } from '#savedata/GameData';
import { ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { UIHelper } from '#shell/UIHelper';
import { xxPointGains } from '../constants.ts';
import type { ItemCellXX } from '../ui/GameZavIrov.gen.ts';

export enum XianPropType {
  Potion = 2,
  /** Can only be sold. */
  Treasure = 6,
}

/** The attributes with random values, in the order in which they are shown. */
const RANDOM_STATS = ['Hp', 'Atk', 'Def', 'Mana'] as const;

export const propOf = ({ Id }: ZavIrovEquipment): XianProp | undefined =>
  TableMgr.inst.sys_XianProp.getData(Id);
/** Whether this is a skill book. Books are equipped like clothes, but the texts say "learn" instead of "wear". */
export const isBook = ({ place }: XianProp): boolean =>
  place >= ZavIrovPlace.SKILL1 && place <= ZavIrovPlace.JZWJ;
export const pictureUrlOf = ({ resId }: XianProp): string => UIHelper.getItemURL('GameZavIrov', resId);
export const sellPrice = ({ Price }: XianProp): number => Price / 5;
/** Returns the items that the bag window shows. After a change to a smaller ring, some items no longer fit in. */
export const visibleBagItems = (): readonly ZavIrovEquipment[] =>
  GameData.inst.xBagItems().slice(0, GameData.inst.getZavIrovBagSize());
export const isBagFull = (): boolean => GameData.inst.BagItemNum >= GameData.inst.getZavIrovBagSize();

export const getXianPropsByPlace = (place: ZavIrovPlace): XianProp[] =>
  TableMgr.inst.sys_XianProp.getArr().filter((row) => row.place === place);

/** Creates an item from its table row. Equipment gets random attributes between the limits in the row. */
export function rollZavIrovEquipment(row: XianProp, randomInt = Utils.MakeRandomInt): ZavIrovEquipment {
  const item = new ZavIrovEquipment(row.ID, row.place);
  if (row.place > ZavIrovPlace.XL) return item;
  for (const name of RANDOM_STATS) {
    const [max, min] = [row[`${name}Up`], row[`${name}Down`]];
    if (max && min) item[name] = randomInt(max, min);
  }
  return item;
}

export function buyZavIrovEquipment(row: XianProp): void {
  GameData.inst.xAddBag(rollZavIrovEquipment(row));
}

/** Returns the total value of an item's attributes, measured in attribute points. */
const valueInAttributePoints = ({ Atk, Def, Hp, Mana }: ZavIrovEquipment): number =>
  [Atk, Def, Hp, Mana].reduce((sum, value, i) => sum + value / (xxPointGains[i] ?? 1), 0);

/** Whether a shop item is better than the equipped one even with the lowest random attributes. */
export const isAlwaysBetterThanWorn = (row: XianProp): boolean =>
  isBetterThanWorn(rollZavIrovEquipment(row, (_max, min = 0) => min));

/** Whether an item is better than the equipped one of the same kind. */
export function isBetterThanWorn(item: ZavIrovEquipment): boolean {
  const row = propOf(item);
  if (!row || row.place > ZavIrovPlace.JZWJ) return false;
  const worn = GameData.inst.getBodyProp(row.place);
  if (!worn) return true;
  if (row.place <= ZavIrovPlace.XL) return valueInAttributePoints(item) > valueInAttributePoints(worn);
  return row.Quality > (propOf(worn)?.Quality ?? 0);
}

/** Shows an item, or an empty slot. A mark shows that the item is better than the equipped one. */
export function showItem(cell: ItemCellXX, item: ZavIrovEquipment | null | undefined, isWorn = false): void {
  const row = item && propOf(item);
  cell.icon = row ? pictureUrlOf(row) : '';
  cell.m_quality.selectedIndex = row ? row.Quality + 1 : 0;
  cell.m_better.selectedPage = item && !isWorn && isBetterThanWorn(item) ? 'yes' : 'no';
}
