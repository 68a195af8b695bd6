import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import type { List } from '#toolkit';
import { goodsOf, pictureOf } from '../goods.ts';
import { BagSlot } from '../ui/ZezOzovud.gen.ts';

/** Draws the bag as slots of a list. `list.count` shows it anew. */
export function showBag(
  list: List,
  onTap: (entry: TypedStack) => void,
  isInHand: (entry: TypedStack) => boolean = () => false,
): void {
  list.setRenderer(BagSlot, (item, index) => {
    const entry = GameData.inst.getBag()[index];
    const goods = entry && goodsOf(entry);
    if (!goods) return;
    item.name = goods.Name;
    item.icon = pictureOf(goods.icon);
    item.text = `${entry.num}`;
    item.selected = isInHand(entry);
  });
  list.onClickRow = (_item, index) => {
    const bag = GameData.inst.getBag();
    if (bag[index]) onTap(bag[index]);
    // A tapped slot has its frame only if its goods are in hand now.
    list.count = bag.length;
  };
}
