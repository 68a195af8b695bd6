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

export const itemRowOf = ({ Id }: ZavIrovEquipment): XianProp | undefined =>
  TableMgr.inst.sys_XianProp.getData(Id);
export const qualityOf = (item: ZavIrovEquipment): number => itemRowOf(item)?.Quality ?? 0;
/** Whether this is a skill book. Books are equipped like clothes, but the texts say "learn" instead of "wear". */
export const isBook = ({ place }: XianProp): boolean =>
  place >= ZavIrovPlace.SKILL1 && place <= ZavIrovPlace.JZWJ;
/** Whether the player can equip this. Potions and treasures have the places after the last book. */
const isEquipment = ({ place }: XianProp): boolean => place <= ZavIrovPlace.JZWJ;
/** Whether this is equipment that adds attributes. Rings and books don't. */
export const addsAttributes = ({ place }: XianProp): boolean => place <= ZavIrovPlace.XL;
export const pictureUrlOf = ({ resId }: XianProp): string => UIHelper.getItemURL('GameZavIrov', resId);
export const sellPriceOf = ({ Price }: XianProp): number => Price / 5;
/** Returns the items that the bag window shows. After a change to a smaller ring, some items no longer fit in. */
export const visibleBagItems = (): readonly ZavIrovEquipment[] =>
  GameData.inst.xBagItems().slice(0, GameData.inst.getZavIrovBagSize());
export const isBagFull = (): boolean => GameData.inst.BagItemNum >= GameData.inst.getZavIrovBagSize();

export const getXianPropsByPlace = (place: ZavIrovPlace): XianProp[] =>
  TableMgr.inst.sys_XianProp.getArr().filter((row) => row.place === place);

/** Creates an item from its table row. Equipment gets random attributes between the limits in the row. */
export function rollZavIrovEquipment(row: XianProp, randomInt = Utils.MakeRandomInt): ZavIrovEquipment {
  const item = new ZavIrovEquipment(row.ID, row.place);
  if (!addsAttributes(row)) return item;
  for (const stat of RANDOM_STATS) {
    const max = row[`${stat}Up`];
    const min = row[`${stat}Down`];
    if (max && min) item[stat] = randomInt(max, min);
  }
  return item;
}

export function buyZavIrovEquipment(row: XianProp): void {
  GameData.inst.xAddBag(rollZavIrovEquipment(row));
}

/** Returns the total value of an item's attributes, measured in attribute points. */
const valueInAttributePoints = ({ Atk, Def, Hp, Mana }: ZavIrovEquipment): number =>
  [Atk, Def, Hp, Mana].reduce((points, value, i) => points + value / (xxPointGains[i] ?? 1), 0);

/** Whether a shop item is better than the equipped one even with the lowest random attributes. */
export const isAlwaysBetterThanWorn = (row: XianProp): boolean =>
  isBetterThanWorn(rollZavIrovEquipment(row, (_max, min = 0) => min));

/** Whether an item is better than the equipped one of the same kind. */
export function isBetterThanWorn(item: ZavIrovEquipment): boolean {
  const row = itemRowOf(item);
  if (!row || !isEquipment(row)) return false;
  const wornItem = GameData.inst.getBodyProp(row.place);
  if (!wornItem) return true;
  return addsAttributes(row)
    ? valueInAttributePoints(item) > valueInAttributePoints(wornItem)
    : row.Quality > qualityOf(wornItem);
}

/** Shows an item, or an empty slot. Items that are not worn get a mark if they are better than the worn one. */
export function showItem(
  cell: ItemCellXX,
  item: ZavIrovEquipment | null | undefined,
  { isWorn = false } = {},
): void {
  const row = item && itemRowOf(item);
  cell.icon = row ? pictureUrlOf(row) : '';
  // The first page is the empty slot.
  cell.m_quality.selectedIndex = row ? row.Quality + 1 : 0;
  const isBetter = item && !isWorn && isBetterThanWorn(item);
  cell.m_better.selectedPage = isBetter ? 'yes' : 'no';
}
