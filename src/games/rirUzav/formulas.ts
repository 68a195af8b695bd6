import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

const rodOf = (id: number): RirUzavRod => TableMgr.inst.sys_RirUzavRod.getData(id)!;
const skillOf = (id: number): RirUzavSkill => TableMgr.inst.sys_RirUzavSkill.getData(id)!;

// What a rod or a skill costs and does at a level. The cost is that of the next one.

export const RirUzavUpgradeCost = (rodId: number, level: number): number =>
  Math.floor(rodOf(rodId).Coin * (1 + 0.2 * level));

export const RirUzavAttackAt = (rodId: number, level: number): number => rodOf(rodId).Atk * level;

/** How far the line can be pulled out. */
export function RirUzavLineStrength(rodId: number, level: number): number {
  const { Line1, Line2 } = rodOf(rodId);
  return Line1 + Line2 * level;
}

export const RirUzavSkillCost = (skillId: number, level: number): number => skillOf(skillId).Coin * level;

/** How many times as hard as a pull a skill strikes. */
export function RirUzavLinearValue(skillId: number, level: number): number {
  const { Atk1, Atk2 } = skillOf(skillId);
  return Math.floor(Atk1 + Atk2 * level);
}

// ---- What he has. A save may hold a rod that there is not, and higher levels than there are

/** 0 until it is unlocked. */
export const ownedRodLevel = ({ ID, MaxLevel }: RirUzavRod): number =>
  Math.min(GameData.inst.getRirUzavRod(ID)?.level ?? 0, MaxLevel);

/** 0 until it is learnt. */
export const ownedSkillLevel = ({ ID, MaxLevel }: RirUzavSkill): number =>
  Math.min(GameData.inst.hasRirUzavSkill(ID)?.level ?? 0, MaxLevel);

export const bestOwnedRod = (): RirUzavRod =>
  TableMgr.inst.sys_RirUzavRod.getArr().findLast((rod) => ownedRodLevel(rod) > 0)!;

export const rodInUse = (): RirUzavRod =>
  TableMgr.inst.sys_RirUzavRod.getData(GameData.inst.RirUzavRodId) ?? bestOwnedRod();

// ---- The angler himself

/** Each level makes him so much stronger. */
const ATTACK_BONUS_PER_LEVEL = 0.01;

/** What one pull takes from a fish: by the rod in use, by all skins that he has, and by his level. */
export function attackPower(): number {
  const rod = rodInUse();
  const rodAttack = RirUzavAttackAt(rod.ID, ownedRodLevel(rod));
  return Math.floor(
    rodAttack * (1 + skinAttackBonus() + GameData.inst.RirUzavLevel * ATTACK_BONUS_PER_LEVEL),
  );
}

/** Between two strikes of a skill. */
export const SKILL_HIT_INTERVAL_S = 0.2;
/** Whoever has to pull more often than this for a fish does better elsewhere. */
const MAX_PULLS_PER_FISH = 100;

/** Whether a fish with so many hit points is beyond the angler, with all the skills that he has. */
export function isTooStrong(hp: number): boolean {
  const skillPulls = TableMgr.inst.sys_RirUzavSkill.getArr().reduce((pulls, skill) => {
    const level = ownedSkillLevel(skill);
    return level
      ? pulls + (RirUzavLinearValue(skill.ID, level) * skill.Duration) / SKILL_HIT_INTERVAL_S
      : pulls;
  }, 0);
  return hp > attackPower() * (MAX_PULLS_PER_FISH + skillPulls);
}

export const skinAttackBonus = (): number =>
  GameData.inst.RirUzavSkins.reduce(
    (sum, id) => sum + (TableMgr.inst.sys_RirUzavSkin.getData(id)?.atk ?? 0),
    0,
  );

/** Who has changed his first rod for a better one finds his buttons alone. */
const FIRST_ROD_ID = 1;
export const isNewcomer = (): boolean => rodInUse().ID === FIRST_ROD_ID;

/** Fish to catch until the next level. */
export const catchesForNextLevel = (level: number): number => 4 + 2 * level;

const LEVELS_PER_REALM = 5;

const realmIndexOf = (level: number): number =>
  Math.min(TableMgr.inst.sys_RirUzavRealm.getArr().length - 1, Math.floor(level / LEVELS_PER_REALM));

/** The last realm has no end. */
export const realmNameOf = (level: number): string =>
  TableMgr.inst.sys_RirUzavRealm.getArr()[realmIndexOf(level)]?.Name ?? '';

/** The one after, and how many levels it takes; null in the last one. */
export function nextRealm(level: number): { readonly name: string; readonly levelsLeft: number } | null {
  const firstLevel = (realmIndexOf(level) + 1) * LEVELS_PER_REALM;
  const name = realmNameOf(firstLevel);
  return name === realmNameOf(level) ? null : { name, levelsLeft: firstLevel - level };
}
