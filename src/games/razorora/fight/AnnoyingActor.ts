import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import type { Box, Rectangle } from '#engine';
import { gameClock, Point, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { fall } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import type { ProgressBar } from '#toolkit';
import type { AnnoyingCamp } from '../kinds.ts';
import { AnnoyingAction, isDash, isShot, SkillKind } from '../kinds.ts';
import type { Role } from '../ui/GameAnnoying.gen.ts';
import { HitReaction } from './HitReaction.ts';
import { leaveAfterimage } from './leaveAfterimage.ts';

const WALK_PX_PER_STEP = 5;
export const ROLL_PX_PER_STEP = WALK_PX_PER_STEP * 5;
export const DASH_PX_PER_STEP = 30;
const JUMP_PX_PER_STEP = -13;
const MAX_JUMPS = 2;
/** Walls up to this height are platforms: fighters can land on them and also walk past them. */
const MAX_PLATFORM_HEIGHT_PX = 200;

/** Fighters that roll or dash leave a fading copy of their figure behind, one per this number of steps. */
const AFTERIMAGE_INTERVAL_STEPS = 4;

const ENDLESS_ANIMATIONS = [AnnoyingAction.Idle, AnnoyingAction.Move, AnnoyingAction.Victorious];

const SKILL_ACTION_DURATION_MS = 500;
/** A walking fighter slows down during an attack: the speed is multiplied by this factor in each step. */
const ATTACK_SLOWDOWN_FACTOR_PER_STEP = 0.85;
/** Some skills create a second shot or explosion after this time. */
const SECOND_ATTACK_DELAY_MS = 500;
/** This skill shoots again after each of these delays. */
const TRIPLE_SHOT = { skillId: 3, delaysMs: [200, 400] } as const;

/** Actions during which a fighter can't walk. "over" means that the fight has ended. */
type ActionInProgress = 'roll' | 'cast' | 'over' | null;

/**
 * A fighter that can walk, jump, use skills and be hit. Its position is the middle of its feet. The player controls one
 * subclass, the other ones act by themselves.
 */
export abstract class AnnoyingActor extends Script<Role> {
  /** 1 to the right, -1 to the left. */
  facing: 1 | -1 = 1;
  m_hpBar!: ProgressBar;
  protected readonly m_speed = new Point();
  protected m_jumpNum = 0;
  /** The skill that the fighter is using. */
  protected m_skillNow: AnnoSkill | null = null;
  protected actionInProgress: ActionInProgress = null;
  protected m_sk!: Figure;
  protected hitReaction!: HitReaction;
  private m_lastAct = '';
  private isOnGround = false;
  /** Number of steps spent rolling or dashing in this fight. */
  private fastStepCount = 0;
  /** Indexes of the attacks that have already hit this fighter. Each attack hits only once. */
  private readonly m_hasSkillIndex = new Set<number>();

  /** All walls except platforms. */
  private readonly blockingWalls: readonly Box[];

  constructor(
    private readonly m_wallRect: readonly Box[],
    readonly m_roleData: AnnoRole,
    readonly camp: AnnoyingCamp,
  ) {
    super();
    this.blockingWalls = m_wallRect.filter(({ height }) => height > MAX_PLATFORM_HEIGHT_PX);
  }

  get X(): number {
    return this.owner.x;
  }
  get Y(): number {
    return this.owner.y;
  }
  get W(): number {
    return this.owner.width;
  }
  get H(): number {
    return this.owner.height;
  }
  get Rect(): Rectangle {
    return this.owner.boundsInParent();
  }
  /** A colour that is multiplied with all colours of the figure. */
  get tint(): number {
    return this.owner.m_figure.m_body.tint;
  }
  set tint(tint: number) {
    this.owner.m_figure.m_body.tint = tint;
  }

  override awake(): void {
    const { owner, m_roleData } = this;
    this.m_sk = this.createFigure();
    owner.setSize(m_roleData.W, m_roleData.H);
    owner.m_figure.moveTo(this.W / 2, this.H);
    owner.m_figure.m_body.addChild(this.m_sk);
    owner.m_figure.m_camp.selectedIndex = this.camp;
    this.m_hpBar = owner.m_hpBar;
    this.hitReaction = new HitReaction(this, this.m_sk);
    this.playAct(AnnoyingAction.Idle);
  }

  private createFigure(): Figure {
    return new Figure(`Razorora/${this.m_roleData.Sk}`);
  }

  /** The direction in which the figure is drawn. It can differ from `facing`, which attacks use. */
  protected get drawnDirection(): 1 | -1 {
    return this.facing;
  }

  /**
   * Creates a figure with the same appearance and direction. It is used for effects that stay behind when the fighter
   * moves on.
   */
  copyFigure(): Figure {
    const copy = this.createFigure();
    copy.scaleX = this.drawnDirection;
    copy.tint = this.tint;
    return copy;
  }

  /** A strong hit stops everything for a moment. */
  override update(ms: number): void {
    this.hitReaction.continueFreeze(ms);
    if (this.hitReaction.isFrozen) return;
    this.fallOrStand();
    this.walkOrBePushed();
    this.m_sk.scaleX = this.drawnDirection;
    this.owner.m_figure.m_ring.visible = this.isOnGround;
    if (!this.actionInProgress) this.playAct(this.movementAction);
    const isRollingOrDashing = Math.abs(this.m_speed.x) >= ROLL_PX_PER_STEP;
    if (isRollingOrDashing) this.leaveAfterimages();
  }

  private fallOrStand(): void {
    this.isOnGround = fall(this.owner, this.m_speed, this.m_wallRect);
    if (this.isOnGround) this.m_jumpNum = 0;
  }

  private walkOrBePushed(): void {
    const { owner, m_speed, m_skillNow } = this;
    const isSlowedByAttack = this.isOnGround && m_skillNow && !isDash(m_skillNow);
    if (isSlowedByAttack) m_speed.x *= ATTACK_SLOWDOWN_FACTOR_PER_STEP;
    const dx = m_speed.x + this.hitReaction.continuePush();
    walk(owner, dx, 0, this.blockingWalls);
  }

  private leaveAfterimages(): void {
    this.fastStepCount++;
    if (this.fastStepCount % AFTERIMAGE_INTERVAL_STEPS === 0) leaveAfterimage(this, this.m_lastAct);
  }

  private get movementAction(): AnnoyingAction {
    if (!this.isOnGround) return AnnoyingAction.Jump;
    return this.m_speed.x ? AnnoyingAction.Move : AnnoyingAction.Idle;
  }

  /** Plays an animation, unless it is already the current one. */
  playAct(action: AnnoyingAction, animation: string = action): void {
    if (animation === this.m_lastAct) return;
    this.m_lastAct = animation;
    this.m_sk.play(animation, ENDLESS_ANIMATIONS.includes(action));
  }

  // ---- Moving

  /** Pass a positive number to walk right, a negative one to walk left, and 0 to stop. */
  protected walkTowards(direction: number): void {
    this.m_speed.x = WALK_PX_PER_STEP * direction;
    this.turnTowards(direction);
  }

  /** Turns right if `dx` is positive and left if it is negative. 0 changes nothing. */
  protected turnTowards(dx: number): void {
    if (dx) this.facing = dx > 0 ? 1 : -1;
  }

  /** The player has pressed the jump button, or a fighter of the computer has decided to jump. */
  onPlayerJump(): void {
    if (this.m_jumpNum >= MAX_JUMPS) return;
    this.m_jumpNum++;
    this.m_speed.y = JUMP_PX_PER_STEP;
    SoundMgr.instance.playSound('Razorora/jump');
  }

  /** Returns whether there is a wall within `distance` pixels in front of the fighter. */
  protected isWallAhead(distance: number): boolean {
    const { x, y, width, height } = this.Rect;
    const nextBounds = { x: x + distance * this.facing, y, width, height };
    return this.blockingWalls.some((wall) => overlap(wall, nextBounds));
  }

  /**
   * If another action is in progress, this one replaces it. The timer of the old action is replaced, too, so it can't
   * end the new one.
   */
  protected startAction(action: ActionInProgress, durationMs: number): void {
    this.actionInProgress = action;
    gameClock.once(durationMs, this, this.endAction);
  }

  protected endAction(): void {
    this.actionInProgress = null;
    this.m_skillNow = null;
    this.m_speed.x = 0;
  }

  // ---- Skills

  /** The player has pressed a skill button, or a fighter of the computer has chosen a skill. */
  onPlayerSkill(skill: AnnoSkill): void {
    this.m_skillNow = skill;
    this.startAction('cast', SKILL_ACTION_DURATION_MS);
    this.playAct(AnnoyingAction.Atk, skill.Act);
    if (isDash(skill)) this.m_speed.x = DASH_PX_PER_STEP * this.facing;

    const position = this.startPositionOf(skill);
    this.createSkillObject(skill, position);
    this.scheduleRepetitions(skill, position);
  }

  /** Some skills attack again. Explosions stay at their first position; shots start where the fighter is by then. */
  private scheduleRepetitions(skill: AnnoSkill, firstPosition: PointData): void {
    const explodeAgain = () => this.createSkillObject(skill, firstPosition);
    const shootAgain = () => this.createSkillObject(skill);
    if (skill.Type === SkillKind.Explosions) this.runLater(SECOND_ATTACK_DELAY_MS, explodeAgain);
    if (skill.Type === SkillKind.PiercingShots) this.runLater(SECOND_ATTACK_DELAY_MS, shootAgain);
    if (skill.ID === TRIPLE_SHOT.skillId)
      for (const delayMs of TRIPLE_SHOT.delaysMs) this.runLater(delayMs, shootAgain);
  }

  /** Returns where a new skill object starts: the position of the middle of its lower edge. */
  private startPositionOf(skill: AnnoSkill): PointData {
    const { X, Y, W, H, facing } = this;
    if (skill.Type === SkillKind.Melee) return { x: X + (W / 2) * facing, y: Y };
    const isAtBodyHeight = isShot(skill);
    return { x: X, y: isAtBodyHeight ? Y - (H - skill.H) / 2 : Y };
  }

  /** Without a position, the skill object starts at the fighter. */
  protected createSkillObject(skill: AnnoSkill, { x, y } = this.startPositionOf(skill)): void {
    EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skill, x, y, this.camp, this.facing]);
  }

  /** You can pass the same function several times. Without the wrapper, each timer would replace the previous one. */
  protected runLater(delayMs: number, callback: () => void): void {
    gameClock.once(delayMs, this, () => callback());
  }

  // ---- Taking hits

  /**
   * Damages the fighter. Returns false if the same attack has already hit this fighter. `push` is the distance in
   * pixels that the hit moves the fighter in the first step. It is negative to the left.
   */
  beAtk(skillIndex: number, damage: number, push = 0): boolean {
    if (this.m_hasSkillIndex.has(skillIndex)) return false;
    this.m_hasSkillIndex.add(skillIndex);
    this.hitReaction.start(damage, push);
    this.m_hpBar.value -= damage;
    return true;
  }

  /** Stops the fighter for a moment. After a strong hit, all fighters stop, so that the player feels it. */
  freeze(ms: number): void {
    this.hitReaction.freeze(ms);
  }
}
