import type { XianSkill } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';

/** Skills 1 to 3 need a book. Each book has its own equipment slot. */
const LAST_SKILL_WITH_BOOK = 3;

export function findXianSkill(skill: number, level: number): XianSkill | null {
  const rows = TableMgr.inst.sys_XianSkill.getArr();
  return rows.find((row) => row.Skill === skill && row.Level === level) ?? null;
}

/** Returns the skill at the level of its equipped book, or null if the player has no book for it. */
export function skillAtCurrentLevel(skill: number): XianSkill | null {
  if (skill > LAST_SKILL_WITH_BOOK) return findXianSkill(skill, 0);
  const book = GameData.inst.getBodyProp(ZavIrovPlace.SKILL1 + skill - 1);
  const row = book && TableMgr.inst.sys_XianProp.getData(book.Id);
  return row ? findXianSkill(skill, row.Quality) : null;
}
