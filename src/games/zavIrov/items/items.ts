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
  /** Good for nothing but its price. */
  Treasure = 6,
}

/** In the order in which an item's values are told. */
const RANDOM_STATS = ['Hp', 'Atk', 'Def', 'Mana'] as const;

export const propOf = ({ Id }: ZavIrovEquipment): XianProp | undefined =>
  TableMgr.inst.sys_XianProp.getData(Id);
/** Of a skill: it is worn, too, but one says that it is learnt. */
export const isBook = ({ place }: XianProp): boolean =>
  place >= ZavIrovPlace.SKILL1 && place <= ZavIrovPlace.JZWJ;
export const pictureUrlOf = ({ resId }: XianProp): string => UIHelper.getItemURL('GameZavIrov', resId);
export const sellPrice = ({ Price }: XianProp): number => Price / 5;
/** What the bag shows: what a smaller ring has pushed out of sight can't be pressed. */
export const visibleBagItems = (): readonly ZavIrovEquipment[] =>
  GameData.inst.xBagItems().slice(0, GameData.inst.getZavIrovBagSize());
export const isBagFull = (): boolean => GameData.inst.BagItemNum >= GameData.inst.getZavIrovBagSize();

export const getXianPropsByPlace = (place: ZavIrovPlace): XianProp[] =>
  TableMgr.inst.sys_XianProp.getArr().filter((row) => row.place === place);

/** Makes an item; what is worn gets values of its own between the bounds of its row. */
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

/** What an item's values are worth, in attribute points. */
const valueInAttributePoints = ({ Atk, Def, Hp, Mana }: ZavIrovEquipment): number =>
  [Atk, Def, Hp, Mana].reduce((sum, value, i) => sum + value / (xxPointGains[i] ?? 1), 0);

/** Whether the player had better wear what a shop sells, however little it turns out to give. */
export const isAlwaysBetterThanWorn = (row: XianProp): boolean =>
  isBetterThanWorn(rollZavIrovEquipment(row, (_max, min = 0) => min));

/** Whether the player had better wear it than what he wears. */
export function isBetterThanWorn(item: ZavIrovEquipment): boolean {
  const row = propOf(item);
  if (!row || row.place > ZavIrovPlace.JZWJ) return false;
  const worn = GameData.inst.getBodyProp(row.place);
  if (!worn) return true;
  if (row.place <= ZavIrovPlace.XL) return valueInAttributePoints(item) > valueInAttributePoints(worn);
  return row.Quality > (propOf(worn)?.Quality ?? 0);
}

/** Shows what lies in a place, or that it is empty; what is not worn yet with a mark if it should be. */
export function showItem(cell: ItemCellXX, item: ZavIrovEquipment | null | undefined, isWorn = false): void {
  const row = item && propOf(item);
  cell.icon = row ? pictureUrlOf(row) : '';
  cell.m_quality.selectedIndex = row ? row.Quality + 1 : 0;
  cell.m_better.selectedPage = item && !isWorn && isBetterThanWorn(item) ? 'yes' : 'no';
}
