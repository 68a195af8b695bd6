import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Controller, Picture, TextField } from '#toolkit';
import { itemById, itemPictureUrlOf } from './items.ts';
import { HjmwItemType, isWeapon } from './itemTypes.ts';
import type { IconLabel1, ToolBtn } from './ui/GameHjmWorld.gen.ts';

/** Shows an item in a slot, or empties the slot. The text is usually the number of items. */
export function showItem(slot: ToolBtn | IconLabel1, item: HjmWorldTool | null, text = ''): void {
  slot.icon = itemPictureUrlOf(item);
  slot.text = text;
  slot.m_c1.selectedPage = slotPageOf(item);
}

function slotPageOf(item: HjmWorldTool | null): 'weapon' | 'other' | 'free' {
  if (!item) return 'free';
  return isWeapon(item) ? 'weapon' : 'other';
}

/** Shows items from a bag with their number. */
export const showItemStack = (slot: ToolBtn, stack: Stack | undefined): void =>
  showItem(slot, itemById(stack?.id ?? 0), `${stack?.num ?? ''}`);

/** Text fields that show the values of a weapon. */
interface WeaponStatsView {
  readonly m_nameTF: TextField;
  readonly m_atkTF: TextField;
  readonly m_hpTF: TextField;
}

export function showWeaponStats(
  { m_nameTF, m_atkTF, m_hpTF }: WeaponStatsView,
  { Name, Atk = 0, Hp = 0 }: HjmWorldTool,
): void {
  m_nameTF.text = Name;
  m_atkTF.setVar('value', Atk);
  m_hpTF.setVar('value', Hp);
}

interface ItemInfoView extends WeaponStatsView {
  readonly m_type: Controller;
  readonly m_icon: Picture;
  readonly m_priceTF: TextField;
}

/** Shows all information about an item, including its price. */
export function showItemInfo(view: ItemInfoView, item: HjmWorldTool): void {
  // The pages are in the order of the types, and `MapItem` is the first type.
  view.m_type.selectedIndex = item.Type - HjmwItemType.MapItem;
  view.m_icon.icon = itemPictureUrlOf(item);
  showWeaponStats(view, item);
  view.m_priceTF.setVar('value', item.Price > 0 ? item.Price : '不能出售');
}

const [WHITE, GRAY, RED] = [0xffffff, 0x5b6470, 0xff0000] as const;

/** Shows a required number of coins or items. If the player has fewer, it is red on a light background. */
export function showRequiredAmount(
  field: TextField,
  amountText: string | number,
  hasEnough: boolean,
  background: Controller,
): void {
  background.selectedPage = hasEnough ? 'enough' : 'short';
  field.text = `${amountText}`;
  field.color = hasEnough ? WHITE : RED;
  field.outlineColor = hasEnough ? GRAY : WHITE;
}
