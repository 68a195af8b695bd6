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
export const rodLevel = ({ ID, MaxLevel }: RirUzavRod): number =>
  Math.min(GameData.inst.getRirUzavRod(ID)?.level ?? 0, MaxLevel);

/** 0 until it is learnt. */
export const skillLevel = ({ ID, MaxLevel }: RirUzavSkill): number =>
  Math.min(GameData.inst.hasRirUzavSkill(ID)?.level ?? 0, MaxLevel);

export const bestRod = (): RirUzavRod =>
  TableMgr.inst.sys_RirUzavRod.getArr().findLast((rod) => rodLevel(rod) > 0)!;

export const rodInHand = (): RirUzavRod =>
  TableMgr.inst.sys_RirUzavRod.getData(GameData.inst.RirUzavRodId) ?? bestRod();

// ---- The angler himself

/** Each level makes him so much stronger. */
const STRONGER = 0.01;

/** What one pull takes from a fish: by the rod in use, by all skins that he has, and by his level. */
export function attack(): number {
  const rod = rodInHand();
  const base = RirUzavAttackAt(rod.ID, rodLevel(rod));
  return Math.floor(base * (1 + skinBonus() + GameData.inst.RirUzavLevel * STRONGER));
}

/** Between two strikes of a skill. */
export const HIT_SECONDS = 0.2;
/** Whoever has to pull more often than this for a fish does better elsewhere. */
const MOST_PULLS = 100;

/** Whether a fish with so many hit points is beyond the angler, with all the skills that he has. */
export function isTooStrong(hp: number): boolean {
  const skills = TableMgr.inst.sys_RirUzavSkill.getArr().reduce((pulls, skill) => {
    const level = skillLevel(skill);
    return level ? pulls + (RirUzavLinearValue(skill.ID, level) * skill.Duration) / HIT_SECONDS : pulls;
  }, 0);
  return hp > attack() * (MOST_PULLS + skills);
}

export const skinBonus = (): number =>
  GameData.inst.RirUzavSkins.reduce(
    (sum, id) => sum + (TableMgr.inst.sys_RirUzavSkin.getData(id)?.atk ?? 0),
    0,
  );

/** Who has changed his first rod for a better one finds his buttons alone. */
const FIRST_ROD = 1;
export const isNewcomer = (): boolean => rodInHand().ID === FIRST_ROD;

/** Fish to catch until the next level. */
export const catchesFor = (level: number): number => 4 + 2 * level;

const LEVELS_IN_REALM = 5;

const realmAt = (level: number): number =>
  Math.min(TableMgr.inst.sys_RirUzavRealm.getArr().length - 1, Math.floor(level / LEVELS_IN_REALM));

/** The last realm has no end. */
export const realmOf = (level: number): string =>
  TableMgr.inst.sys_RirUzavRealm.getArr()[realmAt(level)]?.Name ?? '';

/** The one after, and how many levels it takes; null in the last one. */
export function nextRealm(level: number): { readonly name: string; readonly levels: number } | null {
  const start = (realmAt(level) + 1) * LEVELS_IN_REALM;
  const name = realmOf(start);
  return name === realmOf(level) ? null : { name, levels: start - level };
}
