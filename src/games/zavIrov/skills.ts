import type { XianSkill } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';

/** The first skills are learnt from books, each of which is worn in a place of its own. */
const SKILLS_WITH_BOOKS = 3;

export function findXianSkill(skill: number, level: number): XianSkill | null {
  const rows = TableMgr.inst.sys_XianSkill.getArr();
  return rows.find((row) => row.Skill === skill && row.Level === level) ?? null;
}

/** A skill as the player has it now; null without its book. */
export function skillAtCurrentLevel(skill: number): XianSkill | null {
  if (skill > SKILLS_WITH_BOOKS) return findXianSkill(skill, 0);
  const book = GameData.inst.getBodyProp(ZavIrovPlace.SKILL1 + skill - 1);
  const row = book && TableMgr.inst.sys_XianProp.getData(book.Id);
  return row ? findXianSkill(skill, row.Quality) : null;
}
