import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { TableMgr } from '#core/TableMgr';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { FishingState, RirUzavSkillType } from '../constants.ts';
import { pictureUrl } from '../pictures.ts';
import type { GameUI } from '../ui/GameRirUzav.gen.ts';
import { SkillItem } from '../ui/GameRirUzav.gen.ts';

/** The types of skills, in the order of their buttons. */
const skillTypes = [
  { type: RirUzavSkillType.Xy, name: '星陨' },
  { type: RirUzavSkillType.Sd, name: '雷电' },
  { type: RirUzavSkillType.Tj, name: '剑诀' },
  { type: RirUzavSkillType.Qs, name: '海灵' },
] as const;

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
    this.setUpTypeList();
    this.setUpSkillList();
    this.showSkillTypes();
    this.owner.m_backBtn.onClick = () => this.showSkillTypes();
    // A new skill belongs to one of the types, so let the player choose again.
    EventBus.On(EventNames.MVC_UNLOCK_SKILL, this, this.showSkillTypes);
  }

  private setUpTypeList(): void {
    const { m_skillList1: typeList } = this.owner;
    typeList.setRenderer(SkillItem, (item, index) => {
      const { type, name } = skillTypes[index]!;
      const hasLearntSkill = GameData.inst.getRirUzavSkillsByType(type).length > 0;
      renderSkillItem(item, hasLearntSkill ? `jn${type}` : `jn${type}_none`, name);
    });
    typeList.onClickRow = (_item, index) => this.showSkillsOfType(skillTypes[index]!.type);
  }

  private setUpSkillList(): void {
    const { m_skillList2: skillList } = this.owner;
    skillList.setRenderer(SkillItem, (item, index) => {
      const { Icon, Name } = this.shownSkills[index]!;
      renderSkillItem(item, Icon, Name);
    });
    skillList.onClickRow = (item, index) => {
      if (item instanceof SkillItem) this.useSkill(this.shownSkills[index]!, item);
    };
  }

  private showSkillTypes(): void {
    this.owner.m_skillList1.count = skillTypes.length;
    this.owner.m_skillType.selectedIndex = PanelPage.Types;
  }

  /** Shows the skills of a type that the player has learnt, or a note if there are none. */
  private showSkillsOfType(type: RirUzavSkillType): void {
    const { m_skillList2: skillList, m_skillType: page } = this.owner;
    const learntSkills = GameData.inst.getRirUzavSkillsByType(type);
    this.shownSkills = learntSkills.flatMap(({ id }) => TableMgr.inst.sys_RirUzavSkill.getData(id) ?? []);
    skillList.count = this.shownSkills.length;
    page.selectedIndex = this.shownSkills.length > 0 ? PanelPage.Skills : PanelPage.None;
  }

  private useSkill(skill: RirUzavSkill, item: SkillItem): void {
    const isCoolingDown = item.m_mask.fillAmount > 0;
    const isFighting = this.owner.m_btnType.selectedIndex === FishingState.Fight;
    if (isFighting && !isCoolingDown) EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [skill, item]);
  }

  /** Shrinks the shade over each skill. When it is gone, the skill has cooled down. */
  override update(ms: number): void {
    for (const [index, item] of this.owner.m_skillList2.rows.entries()) {
      if (!(item instanceof SkillItem) || item.m_mask.fillAmount <= 0) continue;
      const cooldownSeconds = this.shownSkills[index]!.CD;
      item.m_mask.fillAmount -= ms / cooldownSeconds / 1000;
    }
  }
}

/** Shows a skill or a type of skills, without the shade of a cooldown. */
function renderSkillItem(item: SkillItem, pictureName: string, title: string): void {
  item.icon = pictureUrl(pictureName);
  item.text = title;
  item.name = item.text;
  item.m_mask.fillAmount = 0;
}
