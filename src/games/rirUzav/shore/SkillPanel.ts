import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { FishingState, RirUzavSkillType } from '../constants.ts';
import { pictureOf } from '../pictures.ts';
import type { GameUI } from '../ui/GameRirUzav.gen.ts';
import { SkillItem } from '../ui/GameRirUzav.gen.ts';

const skillTypeNames: Readonly<Record<RirUzavSkillType, string>> = {
  [RirUzavSkillType.Xy]: '星陨',
  [RirUzavSkillType.Sd]: '雷电',
  [RirUzavSkillType.Tj]: '剑诀',
  [RirUzavSkillType.Qs]: '海灵',
};
enum PanelPage {
  Types = 0,
  Skills = 1,
  None = 2,
}

/** Buttons for skills. The first page has the four types, the second one the learnt skills of the chosen type. */
export class SkillPanel extends Script<GameUI> {
  /** Skills of the chosen type. */
  private shownSkills: readonly RirUzavSkill[] = [];

  override awake(): void {
    const { m_skillList1, m_skillList2, m_backBtn } = this.owner;
    m_skillList1.setRenderer(SkillItem, (item, index) => {
      item.icon = pictureOf(`jn${index + 1}`);
      item.text = Object.values(skillTypeNames)[index] ?? '';
      item.name = item.text;
      item.m_mask.fillAmount = 0;
    });
    m_skillList1.onClickRow = (_item, index) => this.showSkillsOfType(index + 1);
    m_skillList1.count = Object.keys(skillTypeNames).length;
    m_skillList2.onClickRow = (item, index) => {
      if (item instanceof SkillItem) this.useSkill(this.shownSkills[index]!, item);
    };
    m_backBtn.onClick = () => this.showTypes();
    // A new skill belongs to one of the types, so let the player choose again.
    EventBus.On(EventNames.MVC_UNLOCK_SKILL, this, this.showTypes);
  }

  private showTypes(): void {
    this.owner.m_skillType.selectedIndex = PanelPage.Types;
  }

  private showSkillsOfType(type: number): void {
    const { m_skillList2, m_skillType } = this.owner;
    this.shownSkills = GameData.inst
      .getRirUzavSkillsByType(type)
      .flatMap(({ id }) => TableMgr.inst.sys_RirUzavSkill.getData(id) ?? []);
    m_skillList2.setRenderer(SkillItem, (item, index) => {
      const skill = this.shownSkills[index]!;
      item.icon = pictureOf(skill.Icon);
      item.text = skill.Name;
      item.name = item.text;
      item.m_mask.fillAmount = 0;
    });
    m_skillList2.count = this.shownSkills.length;
    m_skillType.selectedIndex = this.shownSkills.length > 0 ? PanelPage.Skills : PanelPage.None;
  }

  private useSkill(skill: RirUzavSkill, item: SkillItem): void {
    if (item.m_mask.fillAmount > 0 || this.owner.m_btnType.selectedIndex !== FishingState.Fight) return;
    EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [skill, item]);
  }

  /** Shrinks the shade over each skill. When it is gone, the skill has cooled down. */
  override update(ms: number): void {
    for (const [i, item] of this.owner.m_skillList2.rows.entries()) {
      if (!(item instanceof SkillItem) || item.m_mask.fillAmount <= 0) continue;
      item.m_mask.fillAmount -= ms / this.shownSkills[i]!.CD / 1000;
    }
  }
}
