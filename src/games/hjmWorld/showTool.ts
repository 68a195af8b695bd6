import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Controller, Picture, TextField } from '#toolkit';
import { pictureOf, itemOf } from './goods.ts';
import { HjmwItemType, isWeapon } from './kinds.ts';
import type { IconLabel1, ToolBtn } from './ui/GameHjmWorld.gen.ts';

/** Fills a slot with goods, or empties it. The words are mostly how many there are. */
export function showTool(slot: ToolBtn | IconLabel1, item: HjmWorldTool | null, words = ''): void {
  slot.icon = pictureOf(item?.Icon);
  slot.text = words;
  slot.m_c1.selectedPage = pageOf(item);
}

function pageOf(item: HjmWorldTool | null): 'weapon' | 'other' | 'free' {
  if (!item) return 'free';
  return isWeapon(item.Type) ? 'weapon' : 'other';
}

/** The same for what lies in a bag. */
export const showStack = (slot: ToolBtn, stack: Stack | undefined): void =>
  showTool(slot, itemOf(stack?.id ?? 0), `${stack?.num ?? ''}`);

/** What is told of a weapon wherever one is bought or made. */
interface FactsView {
  readonly m_nameTF: TextField;
  readonly m_atkTF: TextField;
  readonly m_hpTF: TextField;
}

export function showFacts(
  { m_nameTF, m_atkTF, m_hpTF }: FactsView,
  { Name, Atk = 0, Hp = 0 }: HjmWorldTool,
): void {
  m_nameTF.text = Name;
  m_atkTF.setVar('value', Atk);
  m_hpTF.setVar('value', Hp);
}

interface ToolView extends FactsView {
  readonly m_type: Controller;
  readonly m_icon: Picture;
  readonly m_priceTF: TextField;
}

/** Tells all of something that somebody can have, also what it brings when it is sold. */
export function describe(view: ToolView, item: HjmWorldTool): void {
  view.m_type.selectedIndex = item.Type - HjmwItemType.MapItem;
  view.m_icon.icon = pictureOf(item.Icon);
  showFacts(view, item);
  view.m_priceTF.setVar('value', item.Price > 0 ? item.Price : '不能出售');
}

const [WHITE, GRAY, RED] = [0xffffff, 0x5b6470, 0xff0000] as const;

/** A number of something that is asked for, in red for whoever has less: then its ground is light. */
export function showCost(
  field: TextField,
  words: string | number,
  isPaid: boolean,
  { m_purse }: { readonly m_purse: Controller },
): void {
  m_purse.selectedPage = isPaid ? 'enough' : 'short';
  field.text = `${words}`;
  field.color = isPaid ? WHITE : RED;
  field.outlineColor = isPaid ? GRAY : WHITE;
}
