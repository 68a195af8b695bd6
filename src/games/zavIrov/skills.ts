import type { XianSkill } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';

/** The numbers of the skills in the table. */
export enum SwordSkill {
  /** A sword that falls on an enemy and damages all enemies around it. */
  FallingSword = 1,
  SwordPair = 2,
  SwordSweep = 3,
  SwordCircle = 4,
  SwordFan = 5,
  BigSword = 7,
}

/** Skills 1 to 3 need a book. Each book has its own equipment slot. */
const LAST_SKILL_WITH_BOOK = SwordSkill.SwordSweep;
/** The only level of skills that need no book. */
const LEVEL_WITHOUT_BOOK = 0;

export function findXianSkill(skillNumber: number, level: number): XianSkill | null {
  const rows = TableMgr.inst.sys_XianSkill.getArr();
  return rows.find((row) => row.Skill === skillNumber && row.Level === level) ?? null;
}

/** Returns the table row of a skill at its current level, or null if the player has no book for the skill. */
export function skillAtCurrentLevel(skillNumber: number): XianSkill | null {
  const needsBook = skillNumber <= LAST_SKILL_WITH_BOOK;
  if (!needsBook) return findXianSkill(skillNumber, LEVEL_WITHOUT_BOOK);
  const bookSlot = ZavIrovPlace.SKILL1 + skillNumber - 1;
  const book = GameData.inst.getBodyProp(bookSlot);
  const bookRow = book && TableMgr.inst.sys_XianProp.getData(book.Id);
  // The level of the skill is the quality of the book.
  return bookRow ? findXianSkill(skillNumber, bookRow.Quality) : null;
}
