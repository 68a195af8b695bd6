import type { DuVuAttribute, DuVuSkill } from '#core/rows/duVu';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** Attributes that the player can upgrade. The numbers are the ids in the attribute table. */
export enum DuVuAttrKind {
  /** Number of moves in a combo. */
  GunQing = 1,
  /** Number of charge levels. */
  GunZHong = 2,
  /** Strength of the charged attack in each of the three stances. */
  GunPi = 3,
  GunLi = 4,
  GunChuo = 5,
  HP = 6,
  MaNA = 7,
  Energy = 8,
  /** Share of each hit that is ignored. */
  Def = 9,
  Atk = 10,
  Crit = 11,
  CritDamage = 12,
  /** Energy that is restored per second. */
  EnergySpeed = 13,
  /** Number of drinks in a full gourd. */
  HuluNum = 14,
  /** What one drink restores: hit points × 100 + mana. */
  HuLuEff = 15,
  /** The spell that stuns all enemies. */
  Stun = 16,
  Armor = 17,
  ExpAdd = 18,
}

export const upgradeLevelOf = (kind: DuVuAttrKind): number => GameData.inst.getDuvuAttrLv(kind);

export function attributeRowOf(kind: DuVuAttrKind): DuVuAttribute {
  const row = TableMgr.inst.sys_DuVuAttributes.getData(kind);
  if (!row) throw new Error(`attribute ${kind} is not in its table`);
  return row;
}

/** Removes rounding errors such as 0.30000000000000004. */
export const roundTo4Decimals = (value: number): number => Number(value.toFixed(4));

export function attributeValueOf(kind: DuVuAttrKind): number {
  const { Base, Up } = attributeRowOf(kind);
  return roundTo4Decimals(Base + Up * upgradeLevelOf(kind));
}

/** Splits a number from the attribute table into hit points and mana. */
export const unpackDrinkEffect = (packed: number) => ({
  hp: Math.floor(packed / 100),
  mana: Math.floor(packed % 100),
});

/** What one drink from the gourd restores at the current level. */
export function drinkEffect(): { readonly hp: number; readonly mana: number } {
  const { Base, Up } = attributeRowOf(DuVuAttrKind.HuLuEff);
  const level = upgradeLevelOf(DuVuAttrKind.HuLuEff);
  const baseEffect = unpackDrinkEffect(Base);
  const gainPerLevel = unpackDrinkEffect(Up);
  return {
    hp: baseEffect.hp + gainPerLevel.hp * level,
    mana: baseEffect.mana + gainPerLevel.mana * level,
  };
}

/** The table row that describes a level of an attribute. Some levels have none. */
export function findDuvuAttribute(kind: DuVuAttrKind, level: number): DuVuSkill | null {
  const rows = TableMgr.inst.sys_DuVuSkill.getArr();
  return rows.find(({ SkillType, Level }) => SkillType === kind && Level === level) ?? null;
}

/** The table row of the current level, or null if the table has none. */
export const currentSkillRowOf = (kind: DuVuAttrKind): DuVuSkill | null =>
  findDuvuAttribute(kind, upgradeLevelOf(kind));

/** The first upgrades for a new player, in this order. */
const RECOMMENDED_UPGRADES: readonly DuVuAttrKind[] = [
  DuVuAttrKind.GunQing,
  DuVuAttrKind.GunZHong,
  DuVuAttrKind.Atk,
  DuVuAttrKind.HuluNum,
  DuVuAttrKind.Atk,
  DuVuAttrKind.HuluNum,
];

/** The first recommended upgrade that the player does not have yet. Undefined when the player has them all. */
export function nextRecommendedUpgrade(): DuVuAttrKind | undefined {
  return RECOMMENDED_UPGRADES.find((kind, i) => {
    const earlierUpgrades = RECOMMENDED_UPGRADES.slice(0, i);
    const levelBefore = earlierUpgrades.filter((earlierKind) => earlierKind === kind).length;
    return upgradeLevelOf(kind) <= levelBefore;
  });
}

/** All other upgrades are paid with skill points. */
export const isPaidByVideo = (kind: DuVuAttrKind): boolean => kind >= DuVuAttrKind.Stun;

/** Whether skill points can still buy an upgrade. */
export function hasUpgradeForPoints(): boolean {
  const rows = TableMgr.inst.sys_DuVuAttributes.getArr();
  return rows.some(({ ID, max }) => !isPaidByVideo(ID) && upgradeLevelOf(ID) < max);
}

const MAX_EXP_PER_LEVEL = 1000;
/** Experience needed to get from this level to the next. */
export const expForNextLevel = (level: number): number => Math.min(MAX_EXP_PER_LEVEL, 100 + 50 * level);
