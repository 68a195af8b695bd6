import type { RivivuZivoEq, RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { TableMgr } from '#core/TableMgr';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { RivivuZivoItemType } from './kinds.ts';
import type { IconItem } from './ui/GameRivivuZivo.gen.ts';

/** The table row of a weapon or of goods. */
export type ItemRow = RivivuZivoEq | RivivuZivoGoods;

export const isWeaponType = (type: number): boolean =>
  type === RivivuZivoItemType.JZ || type === RivivuZivoItemType.YC;

/** Finds the table row of a stack from the bag or the warehouse. */
export function itemRowOf({ id, type }: Readonly<TypedStack>): ItemRow | undefined {
  const { sys_RivivuZivoEq, sys_RivivuZivoGoods } = TableMgr.inst;
  return (isWeaponType(type) ? sys_RivivuZivoEq : sys_RivivuZivoGoods).getData(id);
}

export const pictureUrl = (name: string | undefined): string =>
  name ? UIHelper.getItemURL('GameRivivuZivo', name) : '';

/** Picture of the player in a skin. */
export const skinPictureUrl = (skin: number): string =>
  pictureUrl(TableMgr.inst.sys_RivivuZivoRoleSkin.getData(skin)?.Icon);

/** Shows the picture and the quality of an item. */
export function showItem(item: IconItem, itemRow: ItemRow | undefined): void {
  item.m_Quality.selectedIndex = (itemRow?.Quality ?? 1) - 1;
  item.m_kind.selectedPage = itemRow && isWeaponType(itemRow.Type) ? 'weapon' : 'goods';
  item.icon = pictureUrl(itemRow?.Icon);
}
