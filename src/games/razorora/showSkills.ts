/*
 * Fills a list with the icons of a role's skills, after looking up each id in the skill table.
 */
import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { SkillSign } from './ui/GameAnnoying.gen.ts';

/** What a role can do, in the order of its buttons. */
export function showSkills(list: List, { Skills }: AnnoRole): void {
  // An id without a table row becomes an empty array, which flatMap drops, so the icons after it
  // move up.
  const skills = Skills.flatMap((id) => TableMgr.inst.sys_AnnoSkill.getData(id) ?? []);
  list.setRenderer(SkillSign, (sign, i) => {
    sign.m_icon.icon = UIHelper.getItemURL('GameAnnoying', skills[i]?.icon ?? '');
  });
  list.count = skills.length;
}
