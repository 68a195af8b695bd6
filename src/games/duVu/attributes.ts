import type { DuVuAttribute, DuVuSkill } from '#core/rows/duVu';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';

/** What the fighter can learn, by its row in the table of attributes. */
export enum DuVuAttrKind {
  /** How many strokes a combo has. */
  GunQing = 1,
  /** How often the staff can be charged. */
  GunZHong = 2,
  /** The charged blow of each stance. */
  GunPi = 3,
  GunLi = 4,
  GunChuo = 5,
  HP = 6,
  MaNA = 7,
  Energy = 8,
  /** The part of each hit that is ignored. */
  Def = 9,
  Atk = 10,
  Crit = 11,
  CritDamage = 12,
  /** Energy that comes back in a second. */
  EnergySpeed = 13,
  /** How often one can drink from a full gourd. */
  HuluNum = 14,
  /** What that gives: hit points × 100 + mana. */
  HuLuEff = 15,
  /** The spell that holds foes. */
  Stun = 16,
  Armor = 17,
  ExpAdd = 18,
}

export const levelOf = (kind: DuVuAttrKind): number => GameData.inst.getDuvuAttrLv(kind);

export function attributeOf(kind: DuVuAttrKind): DuVuAttribute {
  const row = TableMgr.inst.sys_DuVuAttributes.getData(kind);
  if (!row) throw new Error(`attribute ${kind} is not in its table`);
  return row;
}

/** Without the crumbs that fractions leave. */
export const roundTo4Digits = (value: number): number => Number(value.toFixed(4));

export function attributeValueOf(kind: DuVuAttrKind): number {
  const { Base, Up } = attributeOf(kind);
  return roundTo4Digits(Base + Up * levelOf(kind));
}

/** Hit points and mana, as they are packed into one number of the gourd's row. */
export const unpackDrinkEffect = (packed: number) => ({
  hp: Math.floor(packed / 100),
  mana: Math.floor(packed % 100),
});

/** What one draught gives. */
export function drinkEffect(): { readonly hp: number; readonly mana: number } {
  const { Base, Up } = attributeOf(DuVuAttrKind.HuLuEff);
  const level = levelOf(DuVuAttrKind.HuLuEff);
  const [baseEffect, gainPerLevel] = [unpackDrinkEffect(Base), unpackDrinkEffect(Up)];
  return { hp: baseEffect.hp + gainPerLevel.hp * level, mana: baseEffect.mana + gainPerLevel.mana * level };
}

export function findDuvuAttribute(kind: DuVuAttrKind, level: number): DuVuSkill | null {
  const rows = TableMgr.inst.sys_DuVuSkill.getArr();
  return rows.find(({ SkillType, Level }) => SkillType === kind && Level === level) ?? null;
}

/** What the level that has been learnt gives. */
export const skillRowOf = (kind: DuVuAttrKind): DuVuSkill | null => findDuvuAttribute(kind, levelOf(kind));

/** What helps a newcomer most: a new stroke, a heavier staff, then strength and draughts by turns. */
const RECOMMENDED_UPGRADES: readonly DuVuAttrKind[] = [
  DuVuAttrKind.GunQing,
  DuVuAttrKind.GunZHong,
  DuVuAttrKind.Atk,
  DuVuAttrKind.HuluNum,
  DuVuAttrKind.Atk,
  DuVuAttrKind.HuluNum,
];

/** The first lesson of the course that he has not had yet; after it everybody finds his own way. */
export function nextRecommendedUpgrade(): DuVuAttrKind | undefined {
  return RECOMMENDED_UPGRADES.find(
    (kind, i) =>
      levelOf(kind) <= RECOMMENDED_UPGRADES.slice(0, i).filter((earlierKind) => earlierKind === kind).length,
  );
}

/** Whether a point can still buy something: the last kinds are learnt by videos. */
export function hasUpgradeForPoints(): boolean {
  return TableMgr.inst.sys_DuVuAttributes
    .getArr()
    .some(({ ID, max }) => ID < DuVuAttrKind.Stun && levelOf(ID) < max);
}

const MAX_EXP_PER_LEVEL = 1000;
/** The experience from one level of the fighter to the next. */
export const expForNextLevel = (level: number): number => Math.min(MAX_EXP_PER_LEVEL, 100 + 50 * level);
