import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { SkillBtn } from '../ui/GameAnnoying.gen.ts';

enum Page {
  Ready = 0,
  Cooling = 1,
}

/** One of the player's skills on its button: asks him to cast it, then cools down. */
export class SkillSlot extends Script<SkillBtn> {
  /** Whether it has been used in this fight. */
  isTried = false;
  private skill: AnnoSkill | undefined;
  /** Milliseconds until it is ready. */
  private m_skillCD = 0;

  /** Begins a fight with a skill; without one the button is away. */
  load(id: number | undefined): void {
    const { owner } = this;
    this.skill = id ? TableMgr.inst.sys_AnnoSkill.getData(id) : undefined;
    owner.visible = this.skill !== undefined;
    owner.m_cd.selectedIndex = Page.Ready;
    this.m_skillCD = 0;
    this.isTried = false;
    if (this.skill) owner.icon = UIHelper.getItemURL('GameAnnoying', this.skill.icon);
  }

  press(): void {
    const { owner, skill } = this;
    if (!skill || owner.m_cd.selectedIndex !== Page.Ready) return;
    this.isTried = true;
    EventBus.Send(EventNames.MVC_PLAYER_SKILL, skill);
    owner.m_cd.selectedIndex = Page.Cooling;
    this.m_skillCD = skill.CD * 1000;
    owner.m_cdMask.fillAmount = 1;
    owner.text = skill.CD < 1 ? '' : `${skill.CD}`;
  }

  override update(ms: number): void {
    const { owner, skill } = this;
    if (!skill || owner.m_cd.selectedIndex !== Page.Cooling) return;
    owner.m_cdMask.fillAmount = this.m_skillCD / (skill.CD * 1000);
    this.m_skillCD -= ms;
    // What is ready again at once counts no seconds.
    if (skill.CD >= 1) owner.text = `${Math.floor(this.m_skillCD / 1000)}`;
    if (this.m_skillCD <= 0) owner.m_cd.selectedIndex = Page.Ready;
  }
}
