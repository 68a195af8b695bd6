import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { fillInDefaults } from './fillInDefaults.ts';
import { BossRanking } from './parts/BossRanking.ts';
import { CardBattle } from './parts/CardBattle.ts';
import { Chemistry } from './parts/Chemistry.ts';
import { ChineseFishing } from './parts/ChineseFishing.ts';
import { Common } from './parts/Common.ts';
import { DarevoriReziv } from './parts/DarevoriReziv.ts';
import { Dav } from './parts/Dav.ts';
import { DivaZave } from './parts/DivaZave.ts';
import { DouLuo } from './parts/DouLuo.ts';
import { DuVu } from './parts/DuVu.ts';
import { Frog } from './parts/Frog.ts';
import { HjmWorld } from './parts/HjmWorld.ts';
import { Launcher } from './parts/Launcher.ts';
import { Mining } from './parts/Mining.ts';
import { Razorora } from './parts/Razorora.ts';
import { RirUzav } from './parts/RirUzav.ts';
import { RivivuZivo } from './parts/RivivuZivo.ts';
import { School } from './parts/School.ts';
import { VaviVivo } from './parts/VaviVivo.ts';
import { ZaRUD } from './parts/ZaRUD.ts';
import { ZavIrov } from './parts/ZavIrov.ts';
import { ZezOzovud } from './parts/ZezOzovud.ts';
import { combineParts } from './SavePart.ts';
import { SaveStore } from './SaveStore.ts';
import { clearStored } from './stored.ts';

/** The order of the parts is the order of the fields in the stored save. */
const AllParts = combineParts(
  Common,
  BossRanking,
  CardBattle,
  VaviVivo,
  Frog,
  ZezOzovud,
  Dav,
  ZavIrov,
  DouLuo,
  Razorora,
  DuVu,
  School,
  Launcher,
  RirUzav,
  DivaZave,
  Chemistry,
  ChineseFishing,
  ZaRUD,
  DarevoriReziv,
  RivivuZivo,
  Mining,
  HjmWorld,
);

const MIN_DAILY_BAIT = 10;
const withDailyBait = (bait: number): number => Math.max(bait, MIN_DAILY_BAIT);
const isUnlimited = (bait: number): boolean => bait < 0;

/** False for missing values and NaN, too. */
const isPositive = (value: number): boolean => value > 0;

/** The progress of all games and the settings. Every change is stored. The accessors of each game are in `parts/`. */
export class GameData extends AllParts {
  static readonly inst = new GameData();

  /** Loads the save, or creates a new one. */
  init(): void {
    const text = SaveStore.inst.getData();
    const isLoaded = text !== null && this.tryToLoad(text);
    if (!isLoaded) {
      this.gameData = this.newSave();
      this.buildBossRanking();
    }
    this.recordStart();
    // This object has the settings `music` and `sound`.
    SoundMgr.useSettings(this);
  }

  /** Starts with a new save and clears all values that games store outside of it. */
  clearData(): void {
    SaveStore.inst.clearData();
    this.init();
    clearStored();
    EventBus.Send(EventNames.MVC_CASH_CHANGE);
  }

  /** Loads a save and brings it up to date. If any step fails, keeps the text under another key and returns false. */
  private tryToLoad(text: string): boolean {
    try {
      this.gameData = this.parseSave(text);
      this.restoreEssentials();
      this.dailyReset();
      const hasBossRanking = this.gameData.topData.length > 0;
      if (!hasBossRanking) this.buildBossRanking();
      return true;
    } catch (error) {
      SaveStore.inst.setAside(text, error);
      return false;
    }
  }

  /** Reads a save and adds missing fields. Throws an error if the text is not a save. */
  private parseSave(text: string): GameData['gameData'] {
    const save = JSON.parse(text);
    // Every save contains the time at which it was stored.
    if (!('aliveTime' in save)) throw new Error('not a save');
    this._addDataField(save);
    return save;
  }

  /** Adds fields that an older save doesn't have, with their initial values. */
  private _addDataField(save: object): void {
    fillInDefaults(save, this.newSave());
  }

  /** Restores values without which the player could not continue, if they are missing. */
  private restoreEssentials(): void {
    const save = this.gameData;
    const newSave = this.newSave();
    if (!isPositive(save.maxHp)) save.maxHp = newSave.maxHp;
    const { DLRoleSX: attributes, rirUzavRod: fishingRods } = save;
    if (!isPositive(attributes.Hp)) attributes.Hp = newSave.DLRoleSX.Hp;
    const firstRod = newSave.rirUzavRod[0]!;
    const hasFirstRod = fishingRods.some((rod) => rod.id === firstRod.id);
    if (!hasFirstRod) fishingRods.unshift(firstRod);
  }

  /** Resets the daily values at the first start of a day. */
  private dailyReset(): void {
    const wasSavedToday = isToday(this.gameData.aliveTime);
    if (!wasSavedToday) this.startNewDay({ keepsBoughtBait: false });
    else if (hasPlayedPastMidnight()) this.startNewDay({ keepsBoughtBait: true });
  }

  private startNewDay({ keepsBoughtBait }: { readonly keepsBoughtBait: boolean }): void {
    const save = this.gameData;
    save.atkBoss = 0;
    save.benefit = [];
    if (keepsBoughtBait) this.refillBait();
    else this.resetBait();
    this.saveData();
  }

  private resetBait(): void {
    const save = this.gameData;
    save.baitNum = save.baitNum.map(withDailyBait);
    save.buyBaitNum = [0, 0, 0, 0, 0];
  }

  /** Refills the bait without changing what the player has bought. */
  private refillBait(): void {
    const save = this.gameData;
    save.baitNum = save.baitNum.map((bait) => (isUnlimited(bait) ? bait : withDailyBait(bait)));
  }

  /** Records the first start of each day, for `dailyReset`. */
  private recordStart(): void {
    const lastStart = SaveStore.inst.getLastStart();
    if (lastStart !== null && isToday(lastStart)) return;
    SaveStore.inst.saveData(SaveStore.START_KEY, `${DateUtil.getCrtTime()}`);
  }
}

const isToday = (time: number): boolean => DateUtil.isSameDay(time, DateUtil.getCrtTime());

/** Whether the last start was on an earlier day. Older versions have not recorded their starts. */
function hasPlayedPastMidnight(): boolean {
  const lastStart = SaveStore.inst.getLastStart();
  return lastStart !== null && !isToday(lastStart);
}
