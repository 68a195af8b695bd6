import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import {
  ownedRodLevel,
  ownedSkillLevel,
  RirUzavAttackAt,
  RirUzavLinearValue,
  RirUzavSkillCost,
  RirUzavUpgradeCost,
} from './formulas.ts';

/** A rod or a skill with its current level. Players unlock it first, then they upgrade it. */
export interface Gear {
  readonly id: number;
  /** 0 until it is unlocked. */
  readonly level: number;
  readonly maxLevel: number;
  /** Price for unlocking it, as a flat list: [fish, amount, fish, amount …]. */
  readonly unlockPrice: readonly number[];
  readonly levelUpCostAt: (level: number) => number;
  /** Attack power of a rod, or damage factor of a skill. */
  readonly powerAt: (level: number) => number;
  readonly unlock: () => void;
  readonly levelUp: () => void;
  /** Event that is sent after unlocking. */
  readonly unlockEvent: string;
  readonly levelUpEvent: string;
}

export const rodGear = (rod: RirUzavRod): Gear => ({
  id: rod.ID,
  level: ownedRodLevel(rod),
  maxLevel: rod.MaxLevel,
  unlockPrice: rod.UnlockFish,
  levelUpCostAt: (level) => RirUzavUpgradeCost(rod.ID, level),
  powerAt: (level) => RirUzavAttackAt(rod.ID, level),
  unlock: () => GameData.inst.addRirUzavRod(rod.ID),
  levelUp: () => GameData.inst.rirUzavRodLevelUp(rod.ID),
  unlockEvent: EventNames.MVC_UNLOCK_ROD,
  levelUpEvent: EventNames.MVC_ROD_LEVEL_UP,
});

export const skillGear = (skill: RirUzavSkill): Gear => ({
  id: skill.ID,
  level: ownedSkillLevel(skill),
  maxLevel: skill.MaxLevel,
  unlockPrice: skill.Unlock,
  levelUpCostAt: (level) => RirUzavSkillCost(skill.ID, level),
  powerAt: (level) => RirUzavLinearValue(skill.ID, level),
  unlock: () => GameData.inst.addRirUzavSkill(skill.ID, skill.type),
  levelUp: () => GameData.inst.rirUzavSkillLevelUp(skill.ID),
  unlockEvent: EventNames.MVC_UNLOCK_SKILL,
  levelUpEvent: EventNames.MVC_SKILL_LEVEL_UP,
});

export function unlockGear({ id, unlock, unlockEvent }: Gear): void {
  unlock();
  EventBus.Send(unlockEvent, [id]);
  SoundMgr.instance.playSound('RirUzav/unlock');
  Tips.showTips('解锁成功！');
}

export function levelUpGear({ id, levelUp, levelUpEvent }: Gear): void {
  levelUp();
  EventBus.Send(levelUpEvent, [id]);
  SoundMgr.instance.playSound('RirUzav/levelUp');
  Tips.showTips('升级成功！');
}
