import { DateUtil } from '#core/DateUtil';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { fillUp } from './fillUp.ts';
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
import { combined } from './SavePart.ts';
import { SaveStore } from './SaveStore.ts';
import { clearStored } from './stored.ts';

/** Their order is the order of the fields in the stored save. */
const AllParts = combined(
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

const FREE_BAIT = 10;

/** The progress of all games and the settings, stored on every change. Each game's accessors stand in `parts/`. */
export class GameData extends AllParts {
  static readonly inst = new GameData();

  /** Loads the save, or begins a new one. */
  init(): void {
    const text = SaveStore.inst.getData();
    if (!text || !this.load(text)) {
      this.gameData = this.newSave();
      this.buildBossRanking();
    }
    this.noteStart();
    SoundMgr.useSettings(this);
  }

  /** Begins anew, also with what games keep beside the save. */
  clearData(): void {
    SaveStore.inst.clearData();
    this.init();
    clearStored();
    EventBus.Send(EventNames.MVC_CASH_CHANGE);
  }

  /** False for a damaged text, which is set aside. */
  private load(text: string): boolean {
    try {
      const save = JSON.parse(text);
      if (!('aliveTime' in save)) throw new Error('not a save');
      this._addDataField(save);
      this.gameData = save;
      this.keepPlayable();
      this.dailyReset();
      if (save.topData.length === 0) this.buildBossRanking();
      return true;
    } catch (error) {
      SaveStore.inst.setAside(text, error);
      return false;
    }
  }

  /** What saves from before do not have is as in a new one. */
  private _addDataField(save: object): void {
    fillUp(save, this.newSave());
  }

  /** Whoever has no hit points or no first rod in his save could never play again. */
  private keepPlayable(): void {
    const { gameData: save } = this;
    const { DLRoleSX, maxHp, rirUzavRod } = this.newSave();
    if (!(save.maxHp > 0)) save.maxHp = maxHp;
    if (!(save.DLRoleSX.Hp > 0)) save.DLRoleSX.Hp = DLRoleSX.Hp;
    const [firstRod] = rirUzavRod;
    if (firstRod && !this.getRirUzavRod(firstRod.id)) save.rirUzavRod.unshift(firstRod);
  }

  /** On the first start of a day. */
  private dailyReset(): void {
    const save = this.gameData;
    // Whoever has played past midnight has a save of today, but has got nothing of what today brings.
    const lastStart = SaveStore.inst.getLastStart() ?? save.aliveTime;
    const isLate = isToday(save.aliveTime);
    if (isLate && isToday(lastStart)) return;
    save.atkBoss = 0;
    save.benefit = [];
    // What is late takes nothing: he may have bought bait, or no end of it, since midnight.
    if (!isLate) save.buyBaitNum = [0, 0, 0, 0, 0];
    save.baitNum = save.baitNum.map((bait) => (isLate && bait < 0 ? bait : Math.max(bait, FREE_BAIT)));
    this.saveData();
  }

  private noteStart(): void {
    const lastStart = SaveStore.inst.getLastStart();
    if (lastStart !== null && isToday(lastStart)) return;
    SaveStore.inst.saveData(SaveStore.START_KEY, `${DateUtil.getCrtTime()}`);
  }
}

const isToday = (time: number): boolean => DateUtil.isSameDay(time, DateUtil.getCrtTime());
