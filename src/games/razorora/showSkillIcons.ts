import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { SkillSign } from './ui/GameAnnoying.gen.ts';

/** Lists the icons of a role's skills, in the order of the skill buttons. */
export function showSkillIcons(list: List, { Skills }: AnnoRole): void {
  const skills = Skills.flatMap((id) => TableMgr.inst.sys_AnnoSkill.getData(id) ?? []);
  list.setRenderer(SkillSign, (item, i) => {
    item.m_icon.icon = UIHelper.getItemURL('GameAnnoying', skills[i]?.icon ?? '');
  });
  list.count = skills.length;
}
