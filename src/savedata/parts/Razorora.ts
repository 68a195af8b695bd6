import { EventNames } from '#core/EventNames';
import { createPartClass } from '../SavePart.ts';

class RazororaFields {
  /** Coins of the player in this game. */
  cmCoin = 0;
  /** Ids of the unlocked roles. */
  unLockRoles = [1];
}

/** Names call this game "cm". */
export class Razorora extends createPartClass(RazororaFields, {
  /** Coins of the player in this game. */
  cmCoin: { field: 'cmCoin', eventAfterSave: EventNames.MVC_CASHCM_CHANGE },
}) {
  /** Whether a role is unlocked. */
  hasCmRole(id: number): boolean {
    return this.gameData.unLockRoles.includes(id);
  }

  /** Unlocks a role. */
  unLockCmRole(id: number): void {
    this.gameData.unLockRoles.push(id);
    this.saveData();
  }
}
