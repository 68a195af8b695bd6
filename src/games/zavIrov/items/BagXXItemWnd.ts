/*
 * Shows the details of one item and carries out what the player chooses to do with it. The opener
 * passes the saved record and a page, and the page decides which buttons can be seen. Each action
 * changes the saved game first, then `MVC_BAG_CHANGED` is sent and the window closes. Taking an
 * item out of a box also sends `MVC_BOX_GET`, to which `BaoXXWnd` responds by removing it from its
 * list.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianProp } from '#core/rows/zavIrov';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import type { Button } from '#toolkit';
import { BagXXItemWnd as View } from '../ui/GameZavIrov.gen.ts';
import { isBagFull, isBook, itemRowOf, pictureUrlOf, sellPriceOf, XianPropType } from './items.ts';
import { potionEffectTexts, showStatTexts } from './statTexts.ts';

const BAG_FULL_MESSAGE = '背包满了';

/** The pages of the item window. Each page shows other buttons. */
export enum ItemPage {
  /**
   * The values, from 0 here to 4 for `InBox`, are used directly as page indexes of the view's
   * controller `m_type`, so the order must match its pages.
   */
  Equipment,
  ForSale,
  Potion,
  Worn,
  InBox,
}

const pagesByPropType: Readonly<Record<number, ItemPage>> = {
  [XianPropType.Potion]: ItemPage.Potion,
  [XianPropType.Treasure]: ItemPage.ForSale,
};
/**
 * Types without an entry get the equipment page. `Worn` and `InBox` are never returned, because
 * they depend on where the item is and not on its type, so the opener has to choose them.
 */
export const itemPageInBag = (item: ZavIrovEquipment): ItemPage =>
  pagesByPropType[itemRowOf(item)?.Type ?? 0] ?? ItemPage.Equipment;

interface ItemWindowData {
  /** The saved record itself, because two items of the same kind are separate records. */
  readonly item: ZavIrovEquipment;
  readonly type: ItemPage;
  /** Whether this is a battle. Items can't be sold there. */
  readonly isGame: boolean;
}

/** Shows one item and the actions for it. Each action closes the window. */
export class BagXXItemWnd extends PopUp<View, ItemWindowData> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    this.addButton(this.view.m_closeBtn, () => this.refreshBagAndClose());
    const data = this.uiOpenData;
    const row = data && itemRowOf(data.item);
    // The close button is already connected, so the window can be closed even if there is no item
    // to show.
    if (!row) return;
    this.showItem(data, row);
    this.addItemActions(data.item, sellPriceOf(row));
  }

  private showItem({ item, type: page, isGame: isInBattle }: ItemWindowData, row: XianProp): void {
    const { view } = this;
    view.m_type.selectedIndex = page;
    view.m_isGame.selectedIndex = isInBattle ? 1 : 0;
    view.m_quality.selectedIndex = row.Quality;
    view.m_icon.icon = pictureUrlOf(row);
    view.m_nameTF.text = row.Name;
    view.m_priceTF.text = `${sellPriceOf(row)}`;
    view.m_eqBtn.text = isBook(row) ? '学会' : '穿上';
    // Potions are described by their table row, but equipment by the saved record, as its values
    // belong to the single item.
    const isPotion = row.place === ZavIrovPlace.YS;
    showStatTexts(view, isPotion ? potionEffectTexts(row) : statTextsOf(item));
  }

  /** Sets up all buttons. The page of the window decides which of them are visible. */
  private addItemActions(item: ZavIrovEquipment, price: number): void {
    const { m_eqBtn, m_unEqBtn, m_useBtn, m_sellBtn, m_dqBtn: discardBtn, m_storeBtn, m_takeBtn } = this.view;
    this.addItemAction(m_eqBtn, () => GameData.inst.eqProp(item));
    this.addItemAction(m_unEqBtn, () => takeOff(item));
    this.addItemAction(m_useBtn, () => usePotion(item));
    this.addItemAction(m_sellBtn, () => sellItem(item, price));
    this.addItemAction(discardBtn, () => GameData.inst.xDelBag(item));
    this.addItemAction(m_storeBtn, () => moveToStorehouse(item));
    this.addItemAction(m_takeBtn, () => takeFromBox(item));
  }

  private addItemAction(button: Button, action: () => void): void {
    this.addButton(button, () => {
      // The action must come first, so that listeners to the bag event already find the changed
      // bag.
      action();
      this.refreshBagAndClose();
    });
  }

  private refreshBagAndClose(): void {
    EventBus.Send(EventNames.MVC_BAG_CHANGED);
    this.close();
  }
}

function takeOff({ Place }: ZavIrovEquipment): void {
  const wasTakenOff = GameData.inst.unEqProp(Place);
  // The window closes even if nothing was taken off, so a tip explains why the item is still worn.
  if (!wasTakenOff) Tips.showTips(BAG_FULL_MESSAGE);
}

function usePotion(potion: ZavIrovEquipment): void {
  GameData.inst.xDelBag(potion);
  // The potion has left the bag by now, so the event carries the record for listeners to apply.
  EventBus.Send(EventNames.MVC_URE_PROP, potion);
}

function sellItem(item: ZavIrovEquipment, price: number): void {
  GameData.inst.xCoin += price;
  GameData.inst.xDelBag(item);
}

function moveToStorehouse(item: ZavIrovEquipment): void {
  GameData.inst.xAddStorehouse(item);
  GameData.inst.xDelBag(item);
}

/** Puts an item from a treasure box into the bag. */
function takeFromBox(item: ZavIrovEquipment): void {
  if (isBagFull()) {
    Tips.showTips(BAG_FULL_MESSAGE);
    // Returning before the event keeps the item in the box. The window still closes.
    return;
  }
  GameData.inst.xAddBag(item);
  EventBus.Send(EventNames.MVC_BOX_GET, item);
}

/** Describes the attributes that the item adds. */
function statTextsOf({ Hp, Atk, Def, Mana }: ZavIrovEquipment): string[] {
  const stats = [
    { label: '生命', value: Hp },
    { label: '攻击', value: Atk },
    { label: '防御', value: Def },
    { label: '法力', value: Mana },
  ];
  // Only positive values are listed. Hp 30, Atk 0, Def 5 and Mana 0 give "生命+30" and "防御+5".
  return stats.filter(({ value }) => value > 0).map(({ label, value }) => `${label}+${value}`);
}
