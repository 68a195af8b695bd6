import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { records } from '../fillInDefaults.ts';
import { savePart } from '../SavePart.ts';
import type { Stack } from '../stacks.ts';
import { addById, findStack, takeFrom } from '../stacks.ts';

/** Goods of this type and lower ones are not stacked. */
const MAX_UNSTACKED_TYPE = 1;

class SchoolFields {
  schoolBag = records<Stack>();
  schoolCoin = 5000;
  /** Id of the gun in use. 0 means none. */
  schoolGun = 0;
  /** Id of the worn clothes. 0 means none. */
  schoolDress = 0;
}

export class School extends savePart(SchoolFields, {
  SchoolCoin: { field: 'schoolCoin', eventAfterSave: EventNames.MVC_SCASH_CHANGE },
  SchoolGun: { field: 'schoolGun' },
  SchoolDress: { field: 'schoolDress' },
}) {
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

  /** Removes items from the bag, from several entries if necessary. */
  removeSchoolBag(id: number, num: number): void {
    const { schoolBag } = this.gameData;
    let remaining = num;
    while (remaining > 0) {
      const stack = findStack(schoolBag, id);
      if (!stack?.num) break;
      const removed = Math.min(remaining, stack.num);
      takeFrom(schoolBag, removed, id);
      remaining -= removed;
    }
    this.saveData();
  }
}
