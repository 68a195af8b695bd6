import type { RirUzavRod, RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

const rodWithId = (id: number): RirUzavRod => TableMgr.inst.sys_RirUzavRod.getData(id)!;
const skillWithId = (id: number): RirUzavSkill => TableMgr.inst.sys_RirUzavSkill.getData(id)!;

// ---- Costs and effects of rods and skills at a level. The cost is that of the next level.

export const RirUzavUpgradeCost = (rodId: number, level: number): number =>
  Math.floor(rodWithId(rodId).Coin * (1 + 0.2 * level));

export const RirUzavAttackAt = (rodId: number, level: number): number => rodWithId(rodId).Atk * level;

/** Returns the strength of the line. It is the maximum of the tension bar. */
export function RirUzavLineStrength(rodId: number, level: number): number {
  const { Line1, Line2 } = rodWithId(rodId);
  return Line1 + Line2 * level;
}

export const RirUzavSkillCost = (skillId: number, level: number): number => skillWithId(skillId).Coin * level;

/** Returns the damage of each hit of a skill, as a multiple of the damage of a pull. */
export function RirUzavLinearValue(skillId: number, level: number): number {
  const { Atk1, Atk2 } = skillWithId(skillId);
  return Math.floor(Atk1 + Atk2 * level);
}

// ---- The player's rods and skills. Old saves can contain unknown rods and levels above the maximum.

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

// ---- The player

const ATTACK_BONUS_PER_LEVEL = 0.01;

/** Returns the damage of one pull. All owned skins increase it, not only the worn one. */
export function attackPower(): number {
  const rod = rodInUse();
  const rodAttack = RirUzavAttackAt(rod.ID, ownedRodLevel(rod));
  const levelBonus = GameData.inst.RirUzavLevel * ATTACK_BONUS_PER_LEVEL;
  return Math.floor(rodAttack * (1 + skinAttackBonus() + levelBonus));
}

export const SKILL_HIT_INTERVAL_S = 0.2;
/** A fish is too strong if it needs more pulls than this in addition to all skills. */
const MAX_PULLS_PER_FISH = 100;

/** Whether a fish with these hit points is too strong, even if the player uses each skill once. */
export function isFishTooStrong(hp: number): boolean {
  const skills = TableMgr.inst.sys_RirUzavSkill.getArr();
  const skillPulls = skills.reduce((sum, skill) => sum + pullsSavedBySkill(skill), 0);
  return hp > attackPower() * (MAX_PULLS_PER_FISH + skillPulls);
}

/** Returns how many pulls do as much damage as using a skill once, or 0 if the player doesn't have the skill. */
function pullsSavedBySkill(skill: RirUzavSkill): number {
  const level = ownedSkillLevel(skill);
  if (level === 0) return 0;
  const pullsPerHit = RirUzavLinearValue(skill.ID, level);
  return (pullsPerHit * skill.Duration) / SKILL_HIT_INTERVAL_S;
}

export const skinAttackBonus = (): number =>
  GameData.inst.RirUzavSkins.reduce(
    (sum, id) => sum + (TableMgr.inst.sys_RirUzavSkin.getData(id)?.atk ?? 0),
    0,
  );

/** New players still use this rod. With a better one, they no longer need the pointing hand. */
const FIRST_ROD_ID = 1;
export const isNewcomer = (): boolean => rodInUse().ID === FIRST_ROD_ID;

/** Fish to catch until the next level. */
export const catchesForNextLevel = (level: number): number => 4 + 2 * level;

const LEVELS_PER_TITLE = 5;

const titleIndexAt = (level: number): number =>
  Math.min(TableMgr.inst.sys_RirUzavRealm.getArr().length - 1, Math.floor(level / LEVELS_PER_TITLE));

/** The title changes every few levels, until the last one. The data table calls titles "realms". */
export const playerTitleAt = (level: number): string =>
  TableMgr.inst.sys_RirUzavRealm.getArr()[titleIndexAt(level)]?.Name ?? '';

/** Returns the next title and the number of levels until then, or null if there is none. */
export function nextPlayerTitle(
  level: number,
): { readonly name: string; readonly levelsLeft: number } | null {
  const firstLevel = (titleIndexAt(level) + 1) * LEVELS_PER_TITLE;
  const name = playerTitleAt(firstLevel);
  return name === playerTitleAt(level) ? null : { name, levelsLeft: firstLevel - level };
}
