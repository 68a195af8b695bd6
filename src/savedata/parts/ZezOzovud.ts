import { EventNames } from '#core/EventNames';
import { fixedSlots, records } from '../fillInDefaults.ts';
import { floorToDecimals } from '../floorToDecimals.ts';
import { createPartClass } from '../SavePart.ts';
import type { TypedStack } from '../stacks.ts';
import { addByType, countOf, takeFrom } from '../stacks.ts';

/** The types of items in the bag. */
export enum GodGoodsType {
  /** Weapon. */
  WP,
  Food,
  Pet,
}

class ZezOzovudFields {
  /** Number of coins of each kind. 0: copper, 1: silver, 2: gold, 3: jade, 4: crystal. */
  cashs = fixedSlots(0, 0, 0, 0, 0);
  /** Items in the bag. */
  bag = records<TypedStack>({ type: GodGoodsType.WP, id: 1, num: 1 });
  /** Maximum hit points of the player. */
  maxHp = 1;
}

export class ZezOzovud extends createPartClass(ZezOzovudFields, {}) {
  /** Remaining seconds of the boosts that a video gives: doubled attack and doubled income. */
  GodVideoTimes: [attack: number, income: number] = [0, 0];

  /** Maximum hit points of the player, rounded down to four decimal places. */
  get maxHp(): number {
    return this.gameData.maxHp;
  }
  set maxHp(hp: number) {
    this.gameData.maxHp = floorToDecimals(hp, 4);
    this.saveData();
  }

  /** Returns the number of coins of one kind. 0: copper, 1: silver, 2: gold, 3: jade, 4: crystal. */
  getCash(type: number): number {
    return this.gameData.cashs[type] ?? 0;
  }

  /** Adds coins of one kind. */
  addCash(type: number, amount: number): void {
    this.gameData.cashs[type] = this.getCash(type) + amount;
    this.saveAndSend(EventNames.MVC_CASH_CHANGE);
  }

  /** Pays with coins of one kind. The caller must check that there are enough. */
  useCash(type: number, amount: number): void {
    this.addCash(type, -amount);
  }

  /** Returns the items in the bag. */
  getBag(): TypedStack[] {
    return this.gameData.bag;
  }

  /** Returns how many of an item are in the bag. */
  getBagGoodsNum(type: GodGoodsType, id: number): number {
    return countOf(this.gameData.bag, id, type);
  }

  /** Puts items into the bag. */
  addBag(type: GodGoodsType, id: number, num: number): void {
    addByType(this.gameData.bag, { type, id, num });
    this.saveAndSend(EventNames.MVC_BAG_CHANGE);
  }

  /** Removes `num` pieces of an item from the bag. */
  delBag(type: GodGoodsType, id: number, num: number): void {
    if (takeFrom(this.gameData.bag, num, id, type)) this.saveAndSend(EventNames.MVC_BAG_CHANGE);
  }
}
