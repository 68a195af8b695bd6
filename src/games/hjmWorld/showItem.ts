import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Controller, Picture, TextField } from '#toolkit';
import { itemOf, pictureUrlOf } from './items.ts';
import { HjmwItemType, isWeapon } from './itemTypes.ts';
import type { IconLabel1, ToolBtn } from './ui/GameHjmWorld.gen.ts';

/** Fills a slot with goods, or empties it. The words are mostly how many there are. */
export function showItem(slot: ToolBtn | IconLabel1, item: HjmWorldTool | null, text = ''): void {
  slot.icon = pictureUrlOf(item?.Icon);
  slot.text = text;
  slot.m_c1.selectedPage = slotPageOf(item);
}

function slotPageOf(item: HjmWorldTool | null): 'weapon' | 'other' | 'free' {
  if (!item) return 'free';
  return isWeapon(item.Type) ? 'weapon' : 'other';
}

/** The same for what lies in a bag. */
export const showStack = (slot: ToolBtn, stack: Stack | undefined): void =>
  showItem(slot, itemOf(stack?.id ?? 0), `${stack?.num ?? ''}`);

/** What is told of a weapon wherever one is bought or made. */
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

/** Tells all of something that somebody can have, also what it brings when it is sold. */
export function showItemInfo(view: ItemInfoView, item: HjmWorldTool): void {
  view.m_type.selectedIndex = item.Type - HjmwItemType.MapItem;
  view.m_icon.icon = pictureUrlOf(item.Icon);
  showWeaponStats(view, item);
  view.m_priceTF.setVar('value', item.Price > 0 ? item.Price : '不能出售');
}

const [WHITE, GRAY, RED] = [0xffffff, 0x5b6470, 0xff0000] as const;

/** A number of something that is asked for, in red for whoever has less: then its ground is light. */
export function showRequiredAmount(
  field: TextField,
  amountText: string | number,
  hasEnough: boolean,
  { m_purse }: { readonly m_purse: Controller },
): void {
  m_purse.selectedPage = hasEnough ? 'enough' : 'short';
  field.text = `${amountText}`;
  field.color = hasEnough ? WHITE : RED;
  field.outlineColor = hasEnough ? GRAY : WHITE;
}
