import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, takeFrom } from '../stacks.ts';

/** Goods of this type and lower ones are not stacked. */
const MAX_UNSTACKED_TYPE = 1;

class SchoolFields {
  /** Items in the bag. */
  schoolBag = records<Stack>();
  /** Coins of the player in this game. */
  schoolCoin = 5000;
  /** Id of the gun in use. 0: none. */
  schoolGun = 0;
  /** Id of the worn dress. 0: none. */
  schoolDress = 0;
}

export class School extends createPartClass(SchoolFields, {
  /** Coins of the player in this game. */
  SchoolCoin: { field: 'schoolCoin', eventAfterSave: EventNames.MVC_SCASH_CHANGE },
  /** Id of the gun in use. 0: none. */
  SchoolGun: { field: 'schoolGun' },
  /** Id of the worn dress. 0: none. */
  SchoolDress: { field: 'schoolDress' },
}) {
  /** Returns the items in the bag. */
  getSchoolBag(): readonly Stack[] {
    return this.gameData.schoolBag;
  }

  /** Puts items into the bag. */
  addSchoolBag(id: number, num: number): void {
    if (num <= 0) return;
    const type = TableMgr.inst.sys_ShoolGoods.getData(id)?.Type ?? MAX_UNSTACKED_TYPE;
    if (type <= MAX_UNSTACKED_TYPE) this.gameData.schoolBag.push({ id, num });
    else addById(this.gameData.schoolBag, { id, num });
    this.saveData();
  }

  /** Removes `num` pieces of an item from the bag, one by one, because they may be in several stacks. */
  removeSchoolBag(id: number, num: number): void {
    for (let i = 0; i < num; i++) takeFrom(this.gameData.schoolBag, 1, id);
    this.saveData();
  }
}
