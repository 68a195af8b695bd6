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
import { AnnoyingAction, AnnoyingSkillType, isDash, isShot } from '../kinds.ts';
import type { Role } from '../ui/GameAnnoying.gen.ts';
import { Impact } from './Impact.ts';
import { leaveShade } from './leaveShade.ts';

// Speeds are pixels a step.
const WALK_SPEED = 5;
export const ROLL_SPEED = WALK_SPEED * 5;
export const DASH_SPEED = 30;
const JUMP_SPEED = -13;
const JUMPS = 2;
/** Lower walls are boards: they catch whoever falls, but bar nobody's way. */
const BOARD_PX = 200;

/** Whoever rolls or dashes leaves a shade behind each time after so many steps. */
const SHADE_STEPS = 4;

const GOES_ROUND = [AnnoyingAction.Idle, AnnoyingAction.Move, AnnoyingAction.Won];

const CAST_MS = 500;
/** Who strikes as he walks steps into the blow, and stands: so much of his speed is left after each step. */
const LUNGE_LEFT = 0.85;
/** Some skills come once more when the cast ends. */
const AGAIN_MS = 500;
const TRIPLE_SHOT = { id: 3, times: [200, 400] } as const;

/** What keeps somebody from walking; the latest one counts. */
type Doing = 'roll' | 'cast' | 'over' | null;

/**
 * Somebody in the ring: walks, jumps, casts and is hit. His place is the middle of his feet. What he decides, or who
 * decides it for him, is told by those who extend this.
 */
export abstract class AnnoyingActor extends Script<Role> {
  /** 1 to the right, -1 to the left. */
  facing: 1 | -1 = 1;
  m_hpBar!: ProgressBar;
  protected readonly m_speed = new Point();
  protected m_jumpNum = 0;
  /** The skill that is being cast. */
  protected m_skillNow: AnnoSkill | null = null;
  protected doing: Doing = null;
  protected m_sk!: Figure;
  protected impact!: Impact;
  private m_lastAct = '';
  private stands = false;
  /** Steps of all rolls and dashes. */
  private rushed = 0;
  /** What has hurt him already: nothing does so twice. */
  private readonly m_hasSkillIndex = new Set<number>();

  /** Walls that are higher than a board. */
  private readonly barring: readonly Box[];

  constructor(
    private readonly m_wallRect: readonly Box[],
    readonly m_roleData: AnnoRole,
    readonly camp: AnnoyingCamp,
  ) {
    super();
    this.barring = m_wallRect.filter(({ height }) => height > BOARD_PX);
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
  /** Over all of his own colours. */
  get tint(): number {
    return this.owner.m_figure.m_body.tint;
  }
  set tint(tint: number) {
    this.owner.m_figure.m_body.tint = tint;
  }

  override awake(): void {
    const { owner, m_roleData } = this;
    owner.setSize(m_roleData.W, m_roleData.H);
    this.m_hpBar = owner.m_hpBar;
    this.m_sk = this.newFigure();
    owner.m_figure.moveTo(this.W / 2, this.H).m_body.addChild(this.m_sk);
    owner.m_figure.m_camp.selectedIndex = this.camp;
    this.impact = new Impact(this.m_sk);
    this.playAct(AnnoyingAction.Idle);
  }

  private newFigure(): Figure {
    return new Figure(`Razorora/${this.m_roleData.Sk}`);
  }

  /** Where he is seen to look. */
  protected get looks(): 1 | -1 {
    return this.facing;
  }

  /** For what he leaves behind: it looks like him, and where he looks. */
  newImage(): Figure {
    const image = this.newFigure();
    image.scaleX = this.looks;
    image.tint = this.tint;
    return image;
  }

  override update(ms: number): void {
    if (this.impact.holds(ms)) return;
    const { owner, m_speed } = this;
    this.stands = fall(owner, m_speed, this.m_wallRect);
    if (this.stands) this.m_jumpNum = 0;
    if (this.stands && this.m_skillNow && !isDash(this.m_skillNow)) m_speed.x *= LUNGE_LEFT;
    walk(owner, m_speed.x + this.impact.push(), 0, this.barring);
    this.m_sk.scaleX = this.looks;
    owner.m_figure.m_ring.visible = this.stands;
    if (!this.doing) this.playAct(this.action);
    if (Math.abs(m_speed.x) >= ROLL_SPEED && ++this.rushed % SHADE_STEPS === 0)
      leaveShade(this, this.m_lastAct);
  }

  private get action(): AnnoyingAction {
    if (!this.stands) return AnnoyingAction.Jump;
    return this.m_speed.x ? AnnoyingAction.Move : AnnoyingAction.Idle;
  }

  /** What is shown already goes on. */
  playAct(action: AnnoyingAction, animation: string = action): void {
    if (animation === this.m_lastAct) return;
    this.m_lastAct = animation;
    this.m_sk.play(animation, GOES_ROUND.includes(action));
  }

  // ---- Moving

  /** To one side or the other; 0 stands. */
  protected go(side: number): void {
    this.m_speed.x = WALK_SPEED * side;
    this.turn(side);
  }

  /** Who has nothing to turn to keeps looking where he looks. */
  protected turn(side: number): void {
    if (side) this.facing = side > 0 ? 1 : -1;
  }

  onPlayerJump(): void {
    if (this.m_jumpNum >= JUMPS) return;
    this.m_jumpNum++;
    this.m_speed.y = JUMP_SPEED;
    SoundMgr.instance.playSound('Razorora/jump');
  }

  /** Whether a step of a roll would go into a wall: then there is none. */
  protected isBarred(speed: number): boolean {
    const { x, y, width, height } = this.Rect;
    const ahead = { x: x + speed * this.facing, y, width, height };
    return this.barring.some((wall) => overlap(wall, ahead));
  }

  /** What was begun before does not end it. */
  protected engage(doing: Doing, ms: number): void {
    this.doing = doing;
    gameClock.once(ms, this, this.atEase);
  }

  protected atEase(): void {
    this.doing = null;
    this.m_skillNow = null;
    this.m_speed.x = 0;
  }

  // ---- Skills

  onPlayerSkill(skill: AnnoSkill): void {
    this.m_skillNow = skill;
    this.engage('cast', CAST_MS);
    this.playAct(AnnoyingAction.Atk, skill.Act);
    if (isDash(skill)) this.m_speed.x = DASH_SPEED * this.facing;

    const place = this.placeFor(skill);
    this.create(skill, place);
    if (skill.Type === AnnoyingSkillType.SkillType6) this.later(AGAIN_MS, () => this.create(skill, place));
    if (skill.Type === AnnoyingSkillType.SkillType3) this.later(AGAIN_MS, () => this.create(skill));
    if (skill.ID === TRIPLE_SHOT.id)
      for (const ms of TRIPLE_SHOT.times) this.later(ms, () => this.create(skill));
  }

  /** Where a skill begins: its object stands there by the middle of its lower edge. */
  private placeFor(skill: AnnoSkill): { x: number; y: number } {
    const { X, Y, W, H, facing } = this;
    if (skill.Type === AnnoyingSkillType.SkillType0) return { x: X + (W / 2) * facing, y: Y };
    return { x: X, y: isShot(skill) ? Y - (H - skill.H) / 2 : Y };
  }

  protected create(skill: AnnoSkill, { x, y } = this.placeFor(skill)): void {
    EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skill, x, y, this.camp, this.facing]);
  }

  protected later(ms: number, act: () => void): void {
    gameClock.once(ms, this, act);
  }

  // ---- Being hit

  /** Takes a hit, unless the same thing has hurt him before. `push` says how hard, and to which side. */
  beAtk(skillIndex: number, damage: number, push = 0): boolean {
    if (this.m_hasSkillIndex.has(skillIndex)) return false;
    this.m_hasSkillIndex.add(skillIndex);
    this.impact.take(this, damage, push);
    this.m_hpBar.value -= damage;
    return true;
  }

  /** Stands still for a moment, as all do when a blow lands. */
  freeze(ms: number): void {
    this.impact.freeze(ms);
  }
}
