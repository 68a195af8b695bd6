import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { skillAtCurrentLevel } from '../skills.ts';
import type { GameUIXX, SkillBtnXX } from '../ui/GameZavIrov.gen.ts';

const COOLDOWN_UPDATE_INTERVAL_MS = 500;
const READY_PAGE = 0;
const COOLING_PAGE = 1;

/**
 * Controls the skill buttons. After each use, a button counts down its cooldown. It is grey while there isn't enough
 * mana.
 */
export class SkillButtons extends Script<GameUIXX> {
  private m_skillBtns: ReadonlyMap<number, SkillBtnXX> = new Map();

  override awake(): void {
    const { m_skill1, m_skill2, m_skill3, m_skill4, m_skill5, m_skill7 } = this.owner;
    const buttons = [
      [1, m_skill1, 'J'],
      [2, m_skill2, 'K'],
      [3, m_skill3, 'L'],
      [4, m_skill4, 'I'],
      [5, m_skill5, 'U'],
      [7, m_skill7, 'O'],
    ] as const;
    this.m_skillBtns = new Map(buttons.map(([skill, button]) => [skill, button]));
    for (const [skill, button, key] of buttons) attackWhileHeld(button, key, () => this.useSkill(skill));
    EventBus.On(EventNames.MVC_CREATE_SKILL, this, this.onCreateSkill);
    gameClock.loop(COOLDOWN_UPDATE_INTERVAL_MS, this, this.updateSkillCd);
  }

  override update(): void {
    const { value } = this.owner.m_manaBar;
    for (const [skill, button] of this.m_skillBtns) {
      const row = skillAtCurrentLevel(skill);
      button.m_mana.selectedPage = row && value >= row.Mana ? 'enough' : 'short';
    }
  }

  private useSkill(skill: number): void {
    if (this.m_skillBtns.get(skill)?.m_cd.selectedIndex === READY_PAGE)
      EventBus.Send(EventNames.MVc_USE_SKILL, [skill]);
  }

  private onCreateSkill(skill: number, _attack: number, _level: number, seconds: number): void {
    const button = this.m_skillBtns.get(skill);
    if (!button) return;
    button.m_cd.selectedIndex = COOLING_PAGE;
    button.text = `${seconds}`;
  }

  private updateSkillCd(): void {
    for (const button of this.m_skillBtns.values()) {
      if (button.m_cd.selectedIndex !== COOLING_PAGE) continue;
      const secondsLeft = Number(button.text) - COOLDOWN_UPDATE_INTERVAL_MS / 1000;
      if (secondsLeft > 0) button.text = `${secondsLeft}`;
      else button.m_cd.selectedIndex = READY_PAGE;
    }
  }
}
