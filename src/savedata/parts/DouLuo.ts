import { EventNames } from '#core/EventNames';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addByType, countOf, takeFrom } from '../stacks.ts';

/** The types of items in the bag. */
export enum DlGoodsType {
  /** Weapons. */
  WQ,
  /** Potions. */
  YS,
  /** Soul items. */
  HH,
}

class DouLuoFields {
  /** Coins of the player in this game. */
  DLCoin = 0;
  /** Items in the bag. */
  DLBagList = records<TypedStack>();
  /** Attributes of the player. `Hp`: hit points, `ATK`: attack, `HL`: soul power. */
  DLRoleSX = { Hp: 200, ATK: 10, HL: 0 };
}

export class DouLuo extends createPartClass(DouLuoFields, {
  /** Coins of the player in this game. */
  DlCoin: { field: 'DLCoin', eventAfterSave: EventNames.MVC_CASH_CHANGE },
}) {
  /** Remaining seconds of doubled attack. */
  dbAtkTime = 0;
  /** Remaining seconds of doubled coins. */
  dbCoinTime = 0;

  /** Attributes of the player. `Hp`: hit points, `ATK`: attack, `HL`: soul power. */
  get DlRoleSX(): Readonly<DouLuoFields['DLRoleSX']> {
    return this.gameData.DLRoleSX;
  }

  /** Adds to the attributes of the player. `hl` is soul power. */
  addDlRoleSX(hp: number, atk: number, hl: number): void {
    const role = this.gameData.DLRoleSX;
    role.Hp += hp;
    role.ATK += atk;
    role.HL += hl;
    this.saveAndSend(EventNames.MVC_SX_CHANGED);
  }

  /** Items in the bag. */
  get DlBag(): readonly TypedStack[] {
    return this.gameData.DLBagList;
  }

  /** Returns how many of an item are in the bag. */
  getDlBagNum(id: number, type: DlGoodsType): number {
    return countOf(this.gameData.DLBagList, id, type);
  }

  /** Puts items into the bag. Weapons are not stacked: each one has its own entry. */
  addDlBag(id: number, type: DlGoodsType, num: number): void {
    const added = { id, num, type };
    if (type === DlGoodsType.WQ) this.gameData.DLBagList.push(added);
    else addByType(this.gameData.DLBagList, added);
    this.saveAndSend(EventNames.MVC_BAG_CHANGED);
  }

  /** Removes `num` pieces of an item from the bag. */
  delDlBag(id: number, type: DlGoodsType, num: number): void {
    takeFrom(this.gameData.DLBagList, num, id, type);
    this.saveAndSend(EventNames.MVC_BAG_CHANGED);
  }
}
