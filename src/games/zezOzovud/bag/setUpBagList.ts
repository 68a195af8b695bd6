import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import type { List } from '#toolkit';
import { goodsOf, pictureOf } from '../goods.ts';
import { BagSlot } from '../ui/ZezOzovud.gen.ts';

/** Makes a list show the contents of the bag. To refresh it, set `list.count`. */
export function setUpBagList(
  list: List,
  onTap: (stack: TypedStack) => void,
  isInHand: (stack: TypedStack) => boolean = () => false,
): void {
  list.setRenderer(BagSlot, (item, index) => {
    const stack = GameData.inst.getBag()[index];
    const goods = stack && goodsOf(stack);
    if (!goods) return;
    item.name = goods.Name;
    item.icon = pictureOf(goods.icon);
    item.text = `${stack.num}`;
    item.selected = isInHand(stack);
  });
  list.onClickRow = (_item, index) => {
    const bag = GameData.inst.getBag();
    if (bag[index]) onTap(bag[index]);
    // Refreshes the frames of all slots. The tapped one only has a frame if the player now holds its item.
    list.count = bag.length;
  };
}
