import { Utils } from '#core/Utils';
import { gameClock } from '#engine';
import { Camp } from '../../shared/camps.ts';
import { FightEnding } from '../../shared/GameResultWnd.ts';
import { SkillId } from '../SkillId.ts';
import type { SkillEntry } from '../skillEntry.ts';
import { skillSlotsOf } from '../skillEntry.ts';
import { Villager } from './Villager.ts';
import type { VillagerSetup } from './VillagerBody.ts';

const FIRST_DECISION_DELAY_MS = 1000;
const DELAY_BEFORE_WALK_MS = 1000;
const WALK_DURATION_MS = 3000;
const REST_DURATION_MS = 2000;
/** The computer uses only the first three skill slots. */
const USED_SKILL_SLOT_COUNT = 3;
const STUN_DURATION_MS = 5000;

/** The computer always sends the bull and the dog to the right, so the player can avoid them on the left side. */
const RIGHTWARD_SKILLS: ReadonlySet<number> = new Set([SkillId.Bull, SkillId.Dog]);

interface SkillWithCooldown {
  readonly skill: SkillEntry;
  /** Time until the skill can be used again. */
  remainingCooldownS: number;
}

/** The opponent, which the computer controls. At random, it attacks or walks towards the player. */
export class VillagerEnemyAI extends Villager {
  protected readonly camp = Camp.Enemy;
  protected readonly endingOnDeath = FightEnding.DuelWon;
  protected readonly damageKind = 'dealt';
  private readonly skills: readonly SkillWithCooldown[];
  private nextAction: 'decide' | 'walk' | 'rest' = 'decide';
  isStunned = false;

  constructor(
    setup: VillagerSetup,
    private readonly player: Villager,
  ) {
    super(setup);
    this.skills = skillSlotsOf(setup.role)
      .slice(0, USED_SKILL_SLOT_COUNT)
      .filter((skill) => skill !== null)
      .map((skill) => ({ skill, remainingCooldownS: 0 }));
  }

  override awake(): void {
    super.awake();
    gameClock.once(FIRST_DECISION_DELAY_MS, this, this.Ai);
    gameClock.loop(1000, this, this.onUpdataSkillCd);
  }

  override update(ms: number): void {
    if (this.isStunned) return;
    super.update(ms);
    const isWaiting = !this.isMoving && this.canAttack && !this.isDead;
    if (isWaiting) this.lookAtPlayer();
  }

  private lookAtPlayer(): void {
    const { drawnX, drawnY } = this.owner;
    this.figure.faceAngle(Utils.GetAngle(this.player.X, this.player.Y, drawnX, drawnY));
  }

  /** A second has passed: shortens all cooldowns. */
  private onUpdataSkillCd(): void {
    for (const skill of this.skills) skill.remainingCooldownS--;
  }

  get defaultAimAngle(): number {
    return Utils.GetAngle(this.player.X, this.player.Y, this.X, this.Y);
  }

  /** Performs the next action. The opponent either attacks and rests, or pauses and walks. Then it decides again. */
  private Ai(): void {
    if (this.player.isDead) this.waitForRevival();
    else if (this.nextAction === 'decide') this.attackOrPrepareToWalk();
    else if (this.nextAction === 'walk') this.walkToPlayer();
    else this.rest();
  }

  private waitForRevival(): void {
    this.stopWalking();
    gameClock.once(REST_DURATION_MS, this, this.Ai);
  }

  private walkToPlayer(): void {
    this.walk(this.defaultAimAngle);
    gameClock.once(WALK_DURATION_MS, this, () => this.decideAgain());
  }

  private rest(): void {
    this.nextAction = 'decide';
    gameClock.once(REST_DURATION_MS, this, this.Ai);
  }

  /** Attacks now and rests from the next frame on, or waits for a moment and then walks. */
  private attackOrPrepareToWalk(): void {
    const willAttack = Math.random() > 0.5;
    if (willAttack) {
      this.attack();
      this.nextAction = 'rest';
      gameClock.frameOnce(1, this, this.Ai);
    } else {
      this.nextAction = 'walk';
      gameClock.once(DELAY_BEFORE_WALK_MS, this, this.Ai);
    }
  }

  private decideAgain(): void {
    this.nextAction = 'decide';
    this.Ai();
  }

  /** Uses a random skill that is ready. If there is none, attacks with the weapon. */
  private attack(): void {
    const skillId = this.chooseSkillAndStartCooldown() ?? SkillId.WeaponAttack;
    const goesRight = RIGHTWARD_SKILLS.has(skillId);
    if (goesRight) this.figure.turnTo(1);
    this.useSkill(skillId, this.defaultAimAngle);
    if (!goesRight && !this.isDashing) this.lookAtPlayer();
  }

  /** Chooses a random skill that is ready, and starts its cooldown. Returns null if there is none. */
  private chooseSkillAndStartCooldown(): number | null {
    const readySkills = this.skills.filter(({ remainingCooldownS }) => remainingCooldownS <= 0);
    const chosenSkill = readySkills[Utils.MakeRandomInt(readySkills.length)];
    if (!chosenSkill) return null;
    chosenSkill.remainingCooldownS = chosenSkill.skill.cooldownS;
    return chosenSkill.skill.skillId;
  }

  protected override onAnimationComplete(): void {
    super.onAnimationComplete();
    this.decideAgain();
  }

  override beAtk(damage: number, skillId: number): void {
    if (skillId === SkillId.Ghost) this.stun();
    super.beAtk(damage, skillId);
  }

  /** If the fighter is stunned several times, the stun ends when the first one would end. */
  private stun(): void {
    this.setStunned(true);
    gameClock.once(STUN_DURATION_MS, this, () => this.setStunned(false));
  }

  private setStunned(isStunned: boolean): void {
    this.isStunned = isStunned;
    this.owner.m_stars.visible = isStunned;
    if (this.figure.isWalking || this.isMoving) this.playMovement();
  }

  /** A stunned fighter doesn't move, even if it has a speed. */
  protected override get isMoving(): boolean {
    return !this.isStunned && super.isMoving;
  }
}
