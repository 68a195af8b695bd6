import { EventNames } from '#core/EventNames';
import { addOnce } from '#core/lists';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';

/** Stored value if the player has agreed to the privacy text. All other values mean no consent. */
export const CONSENTED = 1;

/** Only `coin`, `secret`, `musicOnOff` and `soundOnOff` are in use. All saves contain the others, too. */
class CommonFields {
  /** Whether the player has signed in. */
  isSign = false;
  isNewPlayer = true;
  coin = 0;
  /** Consent to the privacy text: `CONSENTED` or 0. */
  secret = 0;
  musicOnOff = true;
  soundOnOff = true;
  /** Step of the tutorial. */
  guide = 0;
  /** Number of lucky draws that are left. */
  luckDrawNum = 5;
  /** Energy. */
  power = 10;
  /** Number of unlocked items. */
  unLockIndex = 1;
  /** Ids of the unlocked roles. */
  unLockRole = [0];
}

/** Settings and values that all games share. */
export class Common extends createPartClass(CommonFields, {
  music: { field: 'musicOnOff' },
  sound: { field: 'soundOnOff' },
  Coin: { field: 'coin', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  Power: { field: 'power', eventAfterSave: EventNames.MVC_POWER },
  isSign: { field: 'isSign' },
  isNewPlayer: { field: 'isNewPlayer' },
  guide: { field: 'guide' },
  luckDrawNum: { field: 'luckDrawNum' },
  unLockIndex: { field: 'unLockIndex' },
}) {
  /** Time at which the save was last stored. */
  get aliveTime(): number {
    return this.gameData.aliveTime;
  }

  /** Returns `CONSENTED` if the player has agreed to the privacy text. */
  getSecret(): number {
    return this.gameData.secret;
  }

  /** Records that the player has agreed to the privacy text. */
  setSecret(): void {
    this.gameData.secret = CONSENTED;
    this.saveData();
  }

  /** Pays with coins. Returns false if there are not enough. */
  useCoin(amount: number): boolean {
    return spend(this, 'Coin', amount);
  }

  /** Uses one point of energy. Returns false if there is none. */
  usePower(): boolean {
    if (this.Power <= 0) return false;
    this.Power -= 1;
    return true;
  }

  get unLockRoleList(): readonly number[] {
    return this.gameData.unLockRole;
  }

  hasUnLockRole(id: number): boolean {
    return this.gameData.unLockRole.includes(id);
  }

  unLockRole(id: number): void {
    if (addOnce(this.gameData.unLockRole, id)) this.saveData();
  }
}
