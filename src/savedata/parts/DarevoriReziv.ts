import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, countOf, takeFrom, takeStack } from '../stacks.ts';

class DarevoriRezivFields {
  /** Coins of the player in this game. */
  uiWordCoin = 0;
  /** Items in the player's bag. */
  uiWordBag = records<Stack>({ id: 1, num: 1 });
  /** Id of the worn armour. 0: none. */
  uiWordEquip = 0;
  /** Id of the weapon in use. */
  uiWordWeapon = 1;
}

/** Names call this game "UIWord" or "UiWord". */
export class DarevoriReziv extends createPartClass(DarevoriRezivFields, {
  /** Coins of the player in this game. */
  UIWordCoin: { field: 'uiWordCoin', eventBeforeSave: EventNames.MVC_UIWORD_COIN_CHANGE },
  /** Id of the worn armour. 0: none. */
  UiWordEquip: { field: 'uiWordEquip' },
  /** Id of the weapon in use. */
  UiWordWeapon: { field: 'uiWordWeapon' },
}) {
  /** Returns the items in the player's bag. */
  getUIWordBag(): readonly Stack[] {
    return this.gameData.uiWordBag;
  }

  /** Returns how many of an item are in the bag. */
  bagHasNum(id: number): number {
    return countOf(this.gameData.uiWordBag, id);
  }

  /** Puts items into the bag. */
  addUIWordBag(id: number, num: number): void {
    addById(this.gameData.uiWordBag, { id, num });
    this.saveData();
  }

  /** Removes `num` pieces of an item from the bag. */
  removeUIWordBag(id: number, num: number): void {
    if (takeFrom(this.gameData.uiWordBag, num, id)) this.saveData();
  }

  /** Removes an item from the bag, however many there are. */
  delUIWordBag(id: number): void {
    if (takeStack(this.gameData.uiWordBag, id)) this.saveData();
  }
}
