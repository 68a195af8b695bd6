/*
 * Sends a request when a ready button is used, and starts the cooldown when the cast is confirmed.
 * In between, the player script checks and pays the mana, then sends the confirming event with the
 * cooldown. A request refused for lack of mana therefore costs no cooldown. Mana and cooldown are
 * shown by two separate controllers on the button, so neither display disturbs the other.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, Script } from '#engine';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { SwordSkill, skillAtCurrentLevel } from '../skills.ts';
import type { GameUIXX, SkillBtnXX } from '../ui/GameZavIrov.gen.ts';

const COOLDOWN_UPDATE_INTERVAL_MS = 500;
const READY_PAGE = 0;
const COOLING_PAGE = 1;

/** Controls the skill buttons. After each use, a button counts down its cooldown. Without enough mana, it is grey. */
export class SkillButtons extends Script<GameUIXX> {
  private m_skillBtns: ReadonlyMap<number, SkillBtnXX> = new Map();
  /** Seconds until each used skill is ready; 0 or less if it is ready already. */
  private readonly cooldownsS = new Map<SkillBtnXX, number>();

  override awake(): void {
    const { m_skill1, m_skill2, m_skill3, m_skill4, m_skill5, m_skill7 } = this.owner;
    const buttons = [
      { skillNumber: SwordSkill.FallingSword, button: m_skill1, key: 'J' },
      { skillNumber: SwordSkill.SwordPair, button: m_skill2, key: 'K' },
      { skillNumber: SwordSkill.SwordSweep, button: m_skill3, key: 'L' },
      { skillNumber: SwordSkill.SwordCircle, button: m_skill4, key: 'I' },
      { skillNumber: SwordSkill.SwordFan, button: m_skill5, key: 'U' },
      { skillNumber: SwordSkill.BigSword, button: m_skill7, key: 'O' },
    ];
    this.m_skillBtns = new Map(buttons.map(({ skillNumber, button }) => [skillNumber, button]));
    for (const { skillNumber, button, key } of buttons)
      attackWhileHeld(button, key, () => this.useSkill(skillNumber));
    EventBus.On(EventNames.MVC_CREATE_SKILL, this, this.onCreateSkill);
    gameClock.loop(COOLDOWN_UPDATE_INTERVAL_MS, this, this.updateSkillCd);
  }

  /** Shows for which skills the player has enough mana. */
  override update(): void {
    const { value: availableMana } = this.owner.m_manaBar;
    for (const [skillNumber, button] of this.m_skillBtns) {
      const skillRow = skillAtCurrentLevel(skillNumber);
      // A skill without a table row at its current level counts as short of mana.
      const hasEnoughMana = skillRow && availableMana >= skillRow.Mana;
      button.m_mana.selectedPage = hasEnoughMana ? 'enough' : 'short';
    }
  }

  private useSkill(skillNumber: number): void {
    // An unknown skill number gives undefined here, which isn't the ready page, so nothing is
    // sent.
    const isReady = this.m_skillBtns.get(skillNumber)?.m_cd.selectedIndex === READY_PAGE;
    if (isReady) EventBus.Send(EventNames.MVc_USE_SKILL, [skillNumber]);
  }

  /** The player has used a skill: starts the cooldown of its button. */
  private onCreateSkill(skillNumber: number, _attack: number, _level: number, cooldownS: number): void {
    const button = this.m_skillBtns.get(skillNumber);
    if (!button) return;
    this.cooldownsS.set(button, cooldownS);
    button.m_cd.selectedIndex = COOLING_PAGE;
    button.text = `${cooldownS}`;
  }

  private updateSkillCd(): void {
    // Entries stay in the map after the cooldown and count on below 0, until the next cast
    // overwrites them. Setting a key that exists doesn't make the loop visit it again.
    for (const [button, secondsBefore] of this.cooldownsS) {
      // A cooldown of 2 seconds shows 2, 1.5, 1 and 0.5, and the fourth tick makes the button
      // ready. The ticks don't start with the cast, so the first may come less than 500 ms after
      // it.
      const secondsLeft = secondsBefore - COOLDOWN_UPDATE_INTERVAL_MS / 1000;
      this.cooldownsS.set(button, secondsLeft);
      if (secondsLeft > 0) button.text = `${secondsLeft}`;
      else button.m_cd.selectedIndex = READY_PAGE;
    }
  }
}
