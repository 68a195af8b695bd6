import { EventNames } from '#core/EventNames';
import { addOnce } from '#core/lists';
import { createPartClass } from '../SavePart.ts';
import { spend } from '../spend.ts';

/** Value of `secret` if the player has agreed to the privacy text. All other values mean no consent. */
export const CONSENTED = 1;

/**
 * Games use only `coin`, `secret`, `musicOnOff` and `soundOnOff`. The other fields stay, because all saves have them.
 */
class CommonFields {
  /** Whether the player has signed in. */
  isSign = false;
  /** Whether the player is new. */
  isNewPlayer = true;
  /** The coins that all games share. */
  coin = 0;
  /** Consent to the privacy text: `CONSENTED` or 0. */
  secret = 0;
  musicOnOff = true;
  soundOnOff = true;
  /** Step of the tutorial. */
  guide = 0;
  /** Number of lucky draws that the player has left. */
  luckDrawNum = 5;
  /** Energy that the player has left. */
  power = 10;
  /** Number of items that the player has unlocked. */
  unLockIndex = 1;
  /** Ids of the unlocked roles. */
  unLockRole = [0];
}

/** Settings and values that all games share. */
export class Common extends createPartClass(CommonFields, {
  /** Whether the music is on. */
  music: { field: 'musicOnOff' },
  /** Whether the sound effects are on. */
  sound: { field: 'soundOnOff' },
  /** The coins that all games share. */
  Coin: { field: 'coin', eventAfterSave: EventNames.MVC_CASH_CHANGE },
  /** Energy that the player has left. Nothing uses it at present. */
  Power: { field: 'power', eventAfterSave: EventNames.MVC_POWER },
  /** Whether the player has signed in. Nothing uses it at present. */
  isSign: { field: 'isSign' },
  /** Whether the player is new. Nothing uses it at present. */
  isNewPlayer: { field: 'isNewPlayer' },
  /** Step of the tutorial. Nothing uses it at present. */
  guide: { field: 'guide' },
  /** Number of lucky draws that the player has left. Nothing uses it at present. */
  luckDrawNum: { field: 'luckDrawNum' },
  /** Number of items that the player has unlocked. Nothing uses it at present. */
  unLockIndex: { field: 'unLockIndex' },
}) {
  /** Time at which the save was last stored. */
  get aliveTime(): number {
    return this.gameData.aliveTime;
  }

  /** Returns whether the player has agreed to the privacy text: `CONSENTED` or 0. */
  getSecret(): number {
    return this.gameData.secret;
  }

  /** Stores that the player has agreed to the privacy text. No secret is stored here, in spite of the name. */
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

  /** Ids of the unlocked roles. Nothing uses them at present. */
  get unLockRoleList(): readonly number[] {
    return this.gameData.unLockRole;
  }

  /** Whether a role is unlocked. */
  hasUnLockRole(id: number): boolean {
    return this.gameData.unLockRole.includes(id);
  }

  /** Unlocks a role. */
  unLockRole(id: number): void {
    if (addOnce(this.gameData.unLockRole, id)) this.saveData();
  }
}
