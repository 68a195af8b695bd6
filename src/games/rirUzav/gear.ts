import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import {
  RirUzavAttackAt,
  RirUzavLinearValue,
  RirUzavSkillCost,
  RirUzavUpgradeCost,
  rodLevel,
  skillLevel,
} from './formulas.ts';

/** A rod or a skill as the angler has it now: unlocked once, then raised level by level. */
export interface Gear {
  readonly id: number;
  /** 0 until it is unlocked. */
  readonly level: number;
  readonly maxLevel: number;
  /** What unlocks it, in pairs of what and how much. */
  readonly needs: readonly number[];
  readonly costAt: (id: number, level: number) => number;
  readonly powerAt: (id: number, level: number) => number;
  readonly add: () => void;
  readonly levelUp: () => void;
  /** Which events tell of that. */
  readonly added: string;
  readonly raised: string;
}

export const rodGear = (rod: RirUzavRod): Gear => ({
  id: rod.ID,
  level: rodLevel(rod),
  maxLevel: rod.MaxLevel,
  needs: rod.UnlockFish,
  costAt: RirUzavUpgradeCost,
  powerAt: RirUzavAttackAt,
  add: () => GameData.inst.addRirUzavRod(rod.ID),
  levelUp: () => GameData.inst.rirUzavRodLevelUp(rod.ID),
  added: EventNames.MVC_UNLOCK_ROD,
  raised: EventNames.MVC_ROD_LEVEL_UP,
});

export const skillGear = (skill: RirUzavSkill): Gear => ({
  id: skill.ID,
  level: skillLevel(skill),
  maxLevel: skill.MaxLevel,
  needs: skill.Unlock,
  costAt: RirUzavSkillCost,
  powerAt: RirUzavLinearValue,
  add: () => GameData.inst.addRirUzavSkill(skill.ID, skill.type),
  levelUp: () => GameData.inst.rirUzavSkillLevelUp(skill.ID),
  added: EventNames.MVC_UNLOCK_SKILL,
  raised: EventNames.MVC_SKILL_LEVEL_UP,
});

export function unlock({ id, add, added }: Gear): void {
  add();
  EventBus.Send(added, [id]);
  SoundMgr.instance.playSound('RirUzav/unlock');
  Tips.showTips('解锁成功！');
}

export function raise({ id, levelUp, raised }: Gear): void {
  levelUp();
  EventBus.Send(raised, [id]);
  SoundMgr.instance.playSound('RirUzav/levelUp');
  Tips.showTips('升级成功！');
}
