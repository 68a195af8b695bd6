import { EventNames } from '#core/EventNames';
import { addOnce, remove } from '#core/lists';
import { records } from '../fillInDefaults.ts';
import { createPartClass } from '../SavePart.ts';

export interface RodRecord {
  id: number;
  level: number;
}

export interface SkillRecord extends RodRecord {
  /** Group in the skill menu, from 1 to 4. */
  type: number;
}

export interface CatchRecord {
  id: number;
  count: number;
}

class RirUzavFields {
  /** Level of the player in this game. */
  rirUzavLevel = 1;
  /** Experience of the player in this game. */
  rirUzavExp = 0;
  /** Coins of the player in this game. */
  rirUzavCoin = 50000;
  /** Id of the rod in use. */
  rirUzavRodId = 1;
  /** The rods that the player owns. */
  rirUzavRod = records<RodRecord>({ id: 1, level: 1 });
  /** The skills that the player has learnt. */
  rirUzavSkill = records<SkillRecord>();
  /** Ids of the skins that the player owns. */
  rirUzavSkins = [1];
  /** Id of the worn skin. */
  rirUzavSkinNow = 1;
  /** Fish and other items in the bag. */
  rirUzavBag = records<CatchRecord>({ id: 41, count: 10 });
}

function findById<R extends { id: number }>(records: readonly R[], id: number): R | undefined {
  return records.find((record) => record.id === id);
}

export class RirUzav extends createPartClass(RirUzavFields, {
  /** Level of the player in this game. */
  RirUzavLevel: { field: 'rirUzavLevel' },
  /** Experience of the player in this game. */
  RirUzavExp: { field: 'rirUzavExp' },
  /** Coins of the player in this game. */
  RirUzavCoin: { field: 'rirUzavCoin', eventAfterSave: EventNames.MVC_RIRUZAVCASH_CHANGE },
  /** Id of the rod in use. */
  RirUzavRodId: { field: 'rirUzavRodId' },
  /** Id of the worn skin. */
  RirUzavSkinNow: { field: 'rirUzavSkinNow' },
}) {
  // ---- Rods

  /** Returns the level of the rod in use. */
  nowFishRodLevel(): number {
    return this.getRirUzavRod(this.RirUzavRodId)?.level ?? 0;
  }

  /** Returns the id and level of a rod, or undefined if the player doesn't own it. */
  getRirUzavRod(id: number): RodRecord | undefined {
    return findById(this.gameData.rirUzavRod, id);
  }

  /** Gives a rod to the player, unless the player already has it. */
  addRirUzavRod(id: number): void {
    if (this.getRirUzavRod(id)) return;
    this.gameData.rirUzavRod.push({ id, level: 1 });
    this.saveData();
  }

  /** Raises the level of a rod by one. */
  rirUzavRodLevelUp(id: number): void {
    this.levelUp(this.getRirUzavRod(id));
  }

  // ---- Skills

  /** Returns the id and level of a skill, or undefined if the player has not learnt it. */
  hasRirUzavSkill(id: number): SkillRecord | undefined {
    return findById(this.gameData.rirUzavSkill, id);
  }

  /** Returns the learnt skills in a group of the skill menu, from 1 to 4. */
  getRirUzavSkillsByType(type: number): SkillRecord[] {
    return this.gameData.rirUzavSkill.filter((skill) => skill.type === type);
  }

  /** Teaches the player a skill, unless the player already knows it. */
  addRirUzavSkill(id: number, type: number): void {
    if (this.hasRirUzavSkill(id)) return;
    this.gameData.rirUzavSkill.push({ id, level: 1, type });
    this.gameData.rirUzavSkill.sort((a, b) => a.id - b.id);
    this.saveData();
  }

  /** Raises the level of a skill by one. */
  rirUzavSkillLevelUp(id: number): void {
    this.levelUp(this.hasRirUzavSkill(id));
  }

  private levelUp(record: RodRecord | undefined): void {
    if (!record) return;
    record.level++;
    this.saveData();
  }

  // ---- Skins

  /** Ids of the skins that the player owns. */
  get RirUzavSkins(): readonly number[] {
    return this.gameData.rirUzavSkins;
  }

  /** Whether the player owns a skin. */
  hasRirUzavSkin(id: number): boolean {
    return this.gameData.rirUzavSkins.includes(id);
  }

  /** Gives a skin to the player. */
  addRirUzavSkin(id: number): void {
    if (addOnce(this.gameData.rirUzavSkins, id)) this.saveData();
  }

  // ---- Bag

  /** Fish and other items in the bag. */
  get RirUzavBag(): readonly CatchRecord[] {
    return this.gameData.rirUzavBag;
  }

  /** Returns the id and number of an item in the bag, or undefined if there is none. */
  getRirUzavBagItem(id: number): CatchRecord | undefined {
    return findById(this.gameData.rirUzavBag, id);
  }

  /** Returns how many of an item are in the bag. */
  hasFishBagCount(id: number): number {
    return this.getRirUzavBagItem(id)?.count ?? 0;
  }

  /** Puts one item into the bag. */
  addFishBag(id: number): void {
    const bag = this.gameData.rirUzavBag;
    const item = findById(bag, id);
    if (item) item.count++;
    else bag.push({ id, count: 1 });
    this.saveData();
  }

  /** Removes `count` pieces of an item from the bag. */
  delFishBag(id: number, count: number): void {
    const bag = this.gameData.rirUzavBag;
    const item = findById(bag, id);
    if (item) {
      item.count -= count;
      if (item.count <= 0) remove(bag, item);
    }
    this.saveData();
  }
}
