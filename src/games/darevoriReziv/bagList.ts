import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { List } from '#toolkit';
import { isEquipped, pictureUrl } from './goods.ts';
import { UwGoodsType } from './kinds.ts';
import { BagSlot } from './ui/GameDarevoriReziv.gen.ts';

/** Background colours of the slots, by type of item. */
const slotColorsByType: Readonly<Record<number, string>> = {
  [UwGoodsType.JZ]: 'orange',
  [UwGoodsType.YC]: 'blue',
  [UwGoodsType.CD]: 'purple',
  [UwGoodsType.HC]: 'green',
};

/** Shows the bag in a list. Equipped items have a frame. */
export function setUpBagList(list: List, onChoose: (row: UiWorldWp) => void): void {
  const goodsAt = (index: number) => {
    const stack = GameData.inst.getUIWordBag()[index];
    return stack && TableMgr.inst.sys_UiWorldWp.getData(stack.id);
  };
  list.setRenderer(BagSlot, (slot, index) => {
    const row = goodsAt(index);
    slot.name = row?.Name ?? '';
    slot.icon = row ? pictureUrl(row.Res) : '';
    slot.text = `×${GameData.inst.getUIWordBag()[index]?.num ?? 0}`;
    slot.selected = row !== undefined && isEquipped(row);
    slot.m_worth.selectedPage = slotColorsByType[row?.Type ?? UwGoodsType.HC] ?? 'green';
    slot.data = row;
  });
  list.onClickRow = (_slot, index) => {
    const row = goodsAt(index);
    if (row) onChoose(row);
  };
}

/** Returns the slot of an item, or null if it is not in the bag. */
export const bagSlotOf = (list: List, goods: UiWorldWp) => list.rowAt(indexInBag(goods));

const indexInBag = (goods: UiWorldWp): number =>
  GameData.inst.getUIWordBag().findIndex(({ id }) => id === goods.ID);
