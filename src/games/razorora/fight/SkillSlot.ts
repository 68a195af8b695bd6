import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { SkillBtn } from '../ui/GameAnnoying.gen.ts';

enum CooldownPage {
  Ready = 0,
  Cooling = 1,
}

/** A skill button: uses one of the player's skills and shows its cooldown. */
export class SkillSlot extends Script<SkillBtn> {
  /** Whether the player has used the skill in this fight. */
  wasUsed = false;
  private skill: AnnoSkill | undefined;
  /** Milliseconds until the skill is ready. */
  private m_skillCD = 0;

  /** Assigns a skill at the start of a fight. Without a skill, the button is hidden. */
  setUp(skillId: number | undefined): void {
    const { owner } = this;
    this.skill = skillId ? TableMgr.inst.sys_AnnoSkill.getData(skillId) : undefined;
    owner.visible = this.skill !== undefined;
    owner.m_cd.selectedIndex = CooldownPage.Ready;
    this.m_skillCD = 0;
    this.wasUsed = false;
    if (this.skill) owner.icon = UIHelper.getItemURL('GameAnnoying', this.skill.icon);
  }

  private get isReady(): boolean {
    return this.owner.m_cd.selectedIndex === CooldownPage.Ready;
  }

  /** Uses the skill and starts its cooldown. */
  useSkill(): void {
    const { owner, skill } = this;
    if (!skill || !this.isReady) return;
    this.wasUsed = true;
    EventBus.Send(EventNames.MVC_PLAYER_SKILL, skill);
    owner.m_cd.selectedIndex = CooldownPage.Cooling;
    this.m_skillCD = skill.CD * 1000;
    owner.m_cdMask.fillAmount = 1;
    owner.text = skill.CD < 1 ? '' : `${skill.CD}`;
  }

  /** Counts down the cooldown. */
  override update(ms: number): void {
    const { owner, skill } = this;
    if (!skill || this.isReady) return;
    owner.m_cdMask.fillAmount = this.m_skillCD / (skill.CD * 1000);
    this.m_skillCD -= ms;
    // Cooldowns below one second are shown without a number.
    if (skill.CD >= 1) owner.text = `${Math.floor(this.m_skillCD / 1000)}`;
    if (this.m_skillCD <= 0) owner.m_cd.selectedIndex = CooldownPage.Ready;
  }
}
