import type { DLhun, DLweapon } from '#core/rows/douLuo';
import type { Row } from '#core/rows/Row';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import type { BagBtn1 } from './ui/GameDouLuo.gen.ts';

/** Readable names for the types of items in the bag. */
export const GoodsType = {
  Weapon: DlGoodsType.WQ,
  Potion: DlGoodsType.YS,
  Soul: DlGoodsType.HH,
} as const;

/** An item of the bag, with its kind and its table row. Events use the same form. */
export type Prop =
  | { readonly type: DlGoodsType.HH; readonly data: DLhun }
  | { readonly type: DlGoodsType.WQ | DlGoodsType.YS; readonly data: DLweapon };

export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameDouLuo', name);

/** Looks up an item of the bag in the table for its type. All types except souls and potions count as weapons. */
function findProp({ type, id }: TypedStack): Prop | null {
  if (type === GoodsType.Soul) {
    const row = TableMgr.inst.sys_DLhun.getData(id);
    return row ? { type, data: row } : null;
  }
  // The table of weapons also contains the potions.
  const row = TableMgr.inst.sys_DLweapon.getData(id);
  const propType = type === GoodsType.Potion ? GoodsType.Potion : GoodsType.Weapon;
  return row ? { type: propType, data: row } : null;
}

export const countInBag = ({ type, data: row }: Prop): number => GameData.inst.getDlBagNum(row.ID, type);

const isSameProp = (a: Prop | null, b: Prop | null): boolean =>
  a !== null && b !== null && a.type === b.type && a.data.ID === b.data.ID;

/** All items of the bag, in its order. Null stands for an item that is not in the tables. */
export const propsInBag = (): readonly (Prop | null)[] => GameData.inst.DlBag.map(findProp);

/** Index in the bag, or -1 if the item is not there. */
export const bagIndexOf = (prop: Prop | null): number =>
  propsInBag().findIndex((other) => isSameProp(other, prop));

export function bestWeapon(): Prop | null {
  const weapons = propsInBag().filter((prop) => prop?.type === GoodsType.Weapon);
  return weapons.reduce(
    (best, prop) => (weaponStrengthOf(prop) > weaponStrengthOf(best) ? prop : best),
    null,
  );
}

/** Damage per second for each point of attack, or 0 if the item is not a weapon. */
export const weaponStrengthOf = (prop: Prop | null): number =>
  prop?.type === GoodsType.Weapon ? (1 + prop.data.Result) / prop.data.CD : 0;

export function effectTextOf(prop: Prop): string {
  if (prop.type !== GoodsType.Soul) return prop.data.Info;
  const { Hp, Atk, Hun } = prop.data;
  return `生命+${Hp}，攻击+${Atk}，魂力+${Hun}`;
}

/** Number of background colours for items, from common to rare. */
const ITEM_QUALITY_COUNT = 7;
/** The stronger an item is compared to others of its kind, the higher its quality. */
export function qualityOf({ type, data: row }: Prop): number {
  const itemsOfKind = itemsWeakestFirst(type);
  const rank = itemsOfKind.findIndex(({ ID }) => ID === row.ID);
  return Math.floor((rank * ITEM_QUALITY_COUNT) / itemsOfKind.length);
}

function itemsWeakestFirst(type: DlGoodsType): readonly Row[] {
  const { sys_DLhun, sys_DLweapon } = TableMgr.inst;
  // The table of souls is already in this order.
  if (type === GoodsType.Soul) return sys_DLhun.getArr();
  return sys_DLweapon
    .getArr()
    .filter(({ Type }) => Type === type)
    .sort((a, b) => a.Result - b.Result);
}

/** Shows an item in a cell of the bag. */
export function showProp(slot: BagBtn1, bagIndex: number, heldProp: Prop | null = null): void {
  const stack = GameData.inst.DlBag[bagIndex];
  const prop = stack && findProp(stack);
  if (!prop) return;
  slot.name = prop.data.Icon;
  slot.icon = pictureUrl(prop.data.Icon);
  slot.text = `${stack.num}`;
  slot.m_showtitle.selectedPage = prop.type === GoodsType.Weapon ? 'no' : 'yes';
  slot.m_worth.selectedIndex = qualityOf(prop);
  slot.data = prop;
  slot.selected = isSameProp(prop, heldProp);
}
