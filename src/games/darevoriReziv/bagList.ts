import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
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
  list.setRenderer(BagSlot, (slot, index) => showStack(slot, GameData.inst.getUIWordBag()[index]));
  list.onClickRow = (_slot, index) => {
    const goods = goodsOf(GameData.inst.getUIWordBag()[index]);
    if (goods) onChoose(goods);
  };
}

const goodsOf = (stack: Stack | undefined): UiWorldWp | undefined =>
  stack && TableMgr.inst.sys_UiWorldWp.getData(stack.id);

/** If an item is not in the table, its slot shows only the number. */
function showStack(slot: BagSlot, stack: Stack | undefined): void {
  const goods = goodsOf(stack);
  slot.name = goods?.Name ?? '';
  slot.icon = goods ? pictureUrl(goods.Res) : '';
  slot.text = `×${stack?.num ?? 0}`;
  slot.selected = goods !== undefined && isEquipped(goods);
  slot.m_worth.selectedPage = (goods && slotColorsByType[goods.Type]) ?? 'green';
  slot.data = goods;
}

/** Returns the slot of an item, or null if it is not in the bag. */
export const bagSlotOf = (list: List, goods: UiWorldWp) => list.rowAt(indexInBag(goods));

const indexInBag = (goods: UiWorldWp): number =>
  GameData.inst.getUIWordBag().findIndex(({ id }) => id === goods.ID);
