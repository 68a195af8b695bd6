import type { SchoolGoods } from '#core/rows/school';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { countOf } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { BAG_MAX_NUM } from './constants.ts';
import { SchoolGoodsType } from './kinds.ts';
import { SchoolGoodsItem } from './ui/GameSchool.gen.ts';

export const pictureUrlOf = ({ Res }: Pick<SchoolGoods, 'Res'>): string =>
  UIHelper.getItemURL('GameSchool', Res);

export const goodsRowOf = ({ id }: Stack): SchoolGoods | undefined =>
  TableMgr.inst.sys_ShoolGoods.getData(id);

export const goodsOfType = (type: SchoolGoodsType): readonly SchoolGoods[] =>
  TableMgr.inst.sys_ShoolGoods.getArr().filter(({ Type }) => Type === type);

/** Whether goods are a gun or clothes, which the player can equip. */
export const isEquipment = ({ Type }: Pick<SchoolGoods, 'Type'>): boolean =>
  Type <= SchoolGoodsType.Goods_Dress;

export const isBagFull = (): boolean => GameData.inst.getSchoolBag().length >= BAG_MAX_NUM;

/** Returns the equipped gun or clothes. Other types can't be equipped. */
export function equippedOfType(type: SchoolGoodsType): SchoolGoods | undefined {
  const { SchoolGun, SchoolDress } = GameData.inst;
  const { sys_ShoolGoods } = TableMgr.inst;
  if (type === SchoolGoodsType.Goods_Gun) return sys_ShoolGoods.getData(SchoolGun);
  if (type === SchoolGoodsType.Goods_Dress) return sys_ShoolGoods.getData(SchoolDress);
  return undefined;
}

/** Returns whether the bag has room for the item that is replaced. The new item may free its own slot. */
export function hasSpaceToEquip({ ID, Type }: SchoolGoods): boolean {
  const freesSlot = countOf(GameData.inst.getSchoolBag(), ID) === 1;
  return !isBagFull() || freesSlot || !equippedOfType(Type);
}

type Effect = Pick<SchoolGoods, 'Type' | 'Atk' | 'Def' | 'Hp'>;

/** Describes the effect of an item, for example the damage of a gun. */
export function effectTextOf({ Type, Atk = 0, Def = 0, Hp = 0 }: Effect): string {
  if (Type === SchoolGoodsType.Goods_Gun) return `攻击：${Atk}`;
  if (Type === SchoolGoodsType.Goods_Dress) return `防御：${Def}`;
  if (Type === SchoolGoodsType.Goods_Drug) return `恢复生命：${Math.round(Hp * 100)}%`;
  return Type === SchoolGoodsType.Goods_Sell ? '可出售' : '任务要找的东西';
}

/** Shows goods in the slots of a list. The remaining slots stay empty. */
export function setUpGoodsList(
  list: List,
  getGoods: () => readonly Stack[],
  onTap: (entry: Stack) => void,
): void {
  list.setRenderer(SchoolGoodsItem, (item, index) => {
    const entry = getGoods()[index];
    const row = entry && goodsRowOf(entry);
    item.name = row?.Name ?? '';
    item.icon = row ? pictureUrlOf(row) : '';
    item.text = row ? `${entry.num}` : '';
    item.m_Quality.selectedIndex = row ? row.Quality - 1 : 0;
    // The background of the list already shows the empty slots.
    item.alpha = row ? 1 : 0;
  });
  list.onClickRow = (_item, index) => {
    const entry = getGoods()[index];
    if (entry) onTap(entry);
  };
}
