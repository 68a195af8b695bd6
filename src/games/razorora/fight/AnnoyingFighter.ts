import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { gameClock } from '#engine';
import { AnnoyingAIState, AnnoyingCamp } from '../kinds.ts';
import { AnnoyingActor } from './AnnoyingActor.ts';

/** How long a fighter walks before it checks the position of its target again. */
const TARGET_CHECK_INTERVAL_MS = 500;
const ATTACK_INTERVAL_MS = 1000;
const DECISION_DELAY_AFTER_JUMP_MS = 500;
/** With this delay, a state begins in the next step. */
const NO_DELAY = 0;
/** Fighters jump if their target is more than this much higher than they are. */
const MIN_HEIGHT_TO_JUMP_PX = 100;
/** Fighters walk on in the same direction if their target is lower than they are by this distance or more. */
const MIN_DEPTH_TO_WALK_ON_PX = 200;

/** The hit points and skills of a fighter. They are different for the boss and for a partner with the same role. */
interface FighterStats {
  readonly hp: number;
  readonly skills: readonly number[];
}

interface SkillCooldown {
  readonly skill: AnnoSkill;
  /** Time until the skill can be used again. It is ready at 0 or less. */
  remainingMs: number;
}

/**
 * A fighter that the computer controls: the boss, or a partner of either side. It follows and attacks the first fighter
 * of the other side.
 */
export class AnnoyingFighter extends AnnoyingActor {
  private m_skills: SkillCooldown[] = [];
  private m_target: AnnoyingActor | undefined;

  constructor(
    walls: readonly Box[],
    role: AnnoRole,
    private readonly m_enemys: readonly AnnoyingActor[],
    camp: AnnoyingCamp,
    private readonly stats: FighterStats = { hp: role.ZhHp, skills: role.ZhSkill },
  ) {
    super(walls, role, camp);
  }

  override awake(): void {
    super.awake();
    const { hp, skills } = this.stats;
    this.m_target = this.m_enemys[0];
    this.m_hpBar.max = hp;
    this.m_hpBar.value = hp;
    const skillRows = skills.map((id) => TableMgr.inst.sys_AnnoSkill.getData(id)).filter((row) => !!row);
    this.m_skills = skillRows.map((skill) => ({ skill, remainingMs: 0 }));
    this.startAi();
  }

  protected startAi(): void {
    this.ai(AnnoyingAIState.Idle);
  }

  override update(ms: number): void {
    super.update(ms);
    for (const cooldown of this.m_skills) cooldown.remainingMs -= ms;
  }

  /** The player's partners always look at their target, other fighters usually where they walk and attack. */
  protected override get drawnDirection(): 1 | -1 {
    const { m_target: target, camp, facing } = this;
    if (!target || target.disposed) return facing;
    const looksAtTarget = camp === AnnoyingCamp.My || this.isDrawnOnWrongSideOf(target);
    if (!looksAtTarget) return facing;
    const isTargetDrawnOnLeft = target.owner.drawnX < this.owner.drawnX;
    return isTargetDrawnOnLeft ? -1 : 1;
  }

  /** Close fighters are drawn side by side, so they can seem to swap places. */
  private isDrawnOnWrongSideOf(target: AnnoyingActor): boolean {
    const dx = target.X - this.X;
    const drawnDx = target.owner.drawnX - this.owner.drawnX;
    return dx * drawnDx < 0;
  }

  // ---- Decisions: each state schedules the next one

  /** Runs one state. A fighter without a living target stops. */
  ai(state: AnnoyingAIState): void {
    const target = this.m_target;
    if (!target || target.disposed) this.m_speed.x = 0;
    else if (state === AnnoyingAIState.Idle) this.decideToAttackOrChase(target);
    else if (state === AnnoyingAIState.Move) this.chaseTarget(target);
    else if (state === AnnoyingAIState.Atk) this.attack(target);
    else if (state === AnnoyingAIState.Jump) this.jump();
  }

  private decideToAttackOrChase(target: AnnoyingActor): void {
    this.m_speed.x = 0;
    this.scheduleState(this.isInRange(target) ? AnnoyingAIState.Atk : AnnoyingAIState.Move);
  }

  /**
   * Walks towards the target until the next state begins. If the target is far below, the fighter walks on in the same
   * direction until it falls off its platform.
   */
  private chaseTarget(target: AnnoyingActor): void {
    const isTargetFarBelow = target.Y - this.Y >= MIN_DEPTH_TO_WALK_ON_PX;
    const isTargetAbove = this.Y - target.Y > MIN_HEIGHT_TO_JUMP_PX;
    if (!isTargetFarBelow) this.turnToTarget(target);
    this.walkTowards(this.facing);

    if (isTargetAbove) this.scheduleState(AnnoyingAIState.Jump);
    else if (isTargetFarBelow) this.scheduleDecision(NO_DELAY);
    else if (this.isInRange(target)) this.scheduleState(AnnoyingAIState.Atk);
    else this.scheduleDecision(TARGET_CHECK_INTERVAL_MS);
  }

  protected attack(_target: AnnoyingActor): void {
    this.m_speed.x = 0;
    const skill = this.chooseSkill();
    if (skill) this.onPlayerSkill(skill);
    this.scheduleDecision(ATTACK_INTERVAL_MS);
  }

  private jump(): void {
    this.onPlayerJump();
    this.scheduleState(AnnoyingAIState.Move, DECISION_DELAY_AFTER_JUMP_MS);
  }

  /** After the delay, the fighter decides again to attack or to chase its target. */
  private scheduleDecision(delayMs: number): void {
    this.scheduleState(AnnoyingAIState.Idle, delayMs);
  }

  private scheduleState(state: AnnoyingAIState, delayMs = NO_DELAY): void {
    if (delayMs) gameClock.once(delayMs, this, this.ai, [state]);
    else gameClock.frameOnce(1, this, this.ai, [state]);
  }

  protected turnToTarget(target: AnnoyingActor): void {
    this.turnTowards(target.X - this.X);
  }

  private isInRange(target: AnnoyingActor): boolean {
    return Utils.GetDistance(this.X, this.Y, target.X, target.Y) < this.W;
  }

  /** Returns the last skill that is ready, or else the first one, which can always be used. */
  chooseSkill(): AnnoSkill | undefined {
    const lastReadySkill = this.m_skills.findLast(({ remainingMs }) => remainingMs <= 0);
    const chosenSkill = lastReadySkill ?? this.m_skills[0];
    if (chosenSkill) chosenSkill.remainingMs = chosenSkill.skill.CD * 1000;
    return chosenSkill?.skill;
  }

  // ---- Damage and death

  /** Also reports the death of the fighter to the fight. */
  override beAtk(skillIndex: number, damage: number, push?: number): boolean {
    const wasHit = super.beAtk(skillIndex, damage, push);
    const isDead = this.m_hpBar.value <= 0;
    if (wasHit && isDead) EventBus.Send(EventNames.MVC_ROLE_DIE, [this.camp, this]);
    return wasHit;
  }

  Destroy(): void {
    this.owner.dispose();
  }
}
