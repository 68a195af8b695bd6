import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { gameClock } from '#engine';
import { AnnoyingAIState, AnnoyingCamp } from '../kinds.ts';
import { AnnoyingActor } from './AnnoyingActor.ts';

/** He walks so long before he looks again where his target is. */
const STRETCH_MS = 500;
const REST_MS = 1000;
const JUMP_MS = 500;
/** A target that is so much higher is jumped after; one that is so much lower is not turned to. */
const HIGHER_PX = 100;
const LOWER_PX = 200;

/** What a role brings along as a partner, or as the boss. */
interface Means {
  readonly hp: number;
  readonly skills: readonly number[];
}

interface ReadySkill {
  readonly skill: AnnoSkill;
  /** Milliseconds until it is ready again. */
  cd: number;
}

/** A partner of either side: chases the first of its enemies and strikes when it is near. */
export class AnnoyingFighter extends AnnoyingActor {
  private m_skills: ReadySkill[] = [];
  private m_target: AnnoyingActor | undefined;

  constructor(
    walls: readonly Box[],
    role: AnnoRole,
    private readonly m_enemys: readonly AnnoyingActor[],
    camp: AnnoyingCamp,
    private readonly means: Means = { hp: role.ZhHp, skills: role.ZhSkill },
  ) {
    super(walls, role, camp);
  }

  override awake(): void {
    super.awake();
    const { hp, skills } = this.means;
    this.m_target = this.m_enemys[0];
    this.m_hpBar.max = hp;
    this.m_hpBar.value = hp;
    this.m_skills = skills.flatMap((id) => {
      const skill = TableMgr.inst.sys_AnnoSkill.getData(id);
      return skill ? [{ skill, cd: 0 }] : [];
    });
    this.begin();
  }

  protected begin(): void {
    this.ai(AnnoyingAIState.Idle);
  }

  override update(ms: number): void {
    super.update(ms);
    for (const ready of this.m_skills) ready.cd -= ms;
  }

  /**
   * The player's partner looks where his foe is seen: both are drawn beside where they stand. A foe does only when he is
   * drawn on the other side of his target than he stands.
   */
  protected override get looks(): 1 | -1 {
    const { m_target: target, facing } = this;
    if (!target || target.disposed) return facing;
    const way = target.owner.drawnX - this.owner.drawnX;
    const isCrossed = (target.X - this.X) * way < 0;
    if (this.camp === AnnoyingCamp.Enemy && !isCrossed) return facing;
    return way < 0 ? -1 : 1;
  }

  // ---- What he does next: each step appoints the one after it

  /** Whoever has no target left stands. */
  ai(state: AnnoyingAIState): void {
    const target = this.m_target;
    if (!target || target.disposed) this.m_speed.x = 0;
    else if (state === AnnoyingAIState.Idle) this.look(target);
    else if (state === AnnoyingAIState.Move) this.chase(target);
    else if (state === AnnoyingAIState.Atk) this.strike(target);
    else if (state === AnnoyingAIState.Jump) this.leap();
  }

  private look(target: AnnoyingActor): void {
    this.m_speed.x = 0;
    this.next(this.reaches(target) ? AnnoyingAIState.Atk : AnnoyingAIState.Move);
  }

  private chase(target: AnnoyingActor): void {
    const below = this.Y - target.Y;
    if (below > -LOWER_PX) this.face(target);
    if (below > HIGHER_PX) this.next(AnnoyingAIState.Jump);
    else if (below <= -LOWER_PX) this.next(AnnoyingAIState.Idle);
    else if (this.reaches(target)) this.next(AnnoyingAIState.Atk);
    else this.next(AnnoyingAIState.Idle, STRETCH_MS);
    this.go(this.facing);
  }

  protected strike(_target: AnnoyingActor): void {
    this.m_speed.x = 0;
    const skill = this.chooseSkill();
    if (skill) this.onPlayerSkill(skill);
    this.next(AnnoyingAIState.Idle, REST_MS);
  }

  private leap(): void {
    this.onPlayerJump();
    this.next(AnnoyingAIState.Move, JUMP_MS);
  }

  /** In the next step, or later. */
  private next(state: AnnoyingAIState, ms = 0): void {
    if (ms) gameClock.once(ms, this, this.ai, [state]);
    else gameClock.frameOnce(1, this, this.ai, [state]);
  }

  protected face(target: AnnoyingActor): void {
    this.turn(target.X - this.X);
  }

  private reaches(target: AnnoyingActor): boolean {
    return Utils.GetDistance(this.X, this.Y, target.X, target.Y) < this.W;
  }

  /** The last one that is ready; the first one always is. */
  chooseSkill(): AnnoSkill | undefined {
    const chosen = this.m_skills.findLast(({ cd }) => cd <= 0) ?? this.m_skills[0];
    if (chosen) chosen.cd = chosen.skill.CD * 1000;
    return chosen?.skill;
  }

  // ---- The end

  override beAtk(skillIndex: number, damage: number, push?: number): boolean {
    const isHurt = super.beAtk(skillIndex, damage, push);
    if (isHurt && this.m_hpBar.value <= 0) EventBus.Send(EventNames.MVC_ROLE_DIE, [this.camp, this]);
    return isHurt;
  }

  Destroy(): void {
    this.owner.dispose();
  }
}
