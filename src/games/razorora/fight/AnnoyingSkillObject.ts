import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { UIHelper } from '#shell/UIHelper';
import type { AnnoyingCamp } from '../kinds.ts';
import { isDash, isShot, SkillKind } from '../kinds.ts';
import type { Skill } from '../ui/GameAnnoying.gen.ts';
import { DASH_PX_PER_STEP } from './AnnoyingActor.ts';
import { DamageSource } from './DamageSource.ts';

const MELEE_DURATION_STEPS = 10;
const SHOT_SPEED_PX_PER_MS = 1;
const SHOT_RANGE_PX = 1000;
const DASH_DURATION_MS = 500;
const QUAKE_DURATION_MS = 600;
const BOMB_DELAY_MS = 1000;

/** The area in which a skill has its effect: a hit, a shot, a dash, a quake or a bomb. */
export class AnnoyingSkillObject extends DamageSource<Skill> {
  IsDestroyed = false;
  private m_moveDis = 0;

  constructor(
    skill: AnnoSkill,
    camp: AnnoyingCamp,
    readonly direction: 1 | -1,
    skillIndex: number,
  ) {
    super(skill, camp, skillIndex);
  }

  override awake(): void {
    const { owner, SkillData, direction } = this;
    const { Type, W, H, MoveIcon, Sound } = SkillData;
    owner.setSize(W, H);
    if (Sound) SoundMgr.instance.playSound(`Razorora/${Sound}`);
    owner.icon = MoveIcon ? UIHelper.getItemURL('GameAnnoying', MoveIcon) : '';
    const pointsForward = Type === SkillKind.Melee || isShot(SkillData);
    if (pointsForward) owner.scaleX = direction;
    if (Type === SkillKind.Quake) playClip(owner.m_bg, 'GameAnnoying', 'quake', W / 2, H);
    this.scheduleEnd();
  }

  /** Shots have no timer. They end after a distance. */
  private scheduleEnd(): void {
    switch (this.SkillData.Type) {
      case SkillKind.Melee:
        gameClock.frameOnce(MELEE_DURATION_STEPS, this, this.removeObject);
        break;
      case SkillKind.PiercingDash:
      case SkillKind.StoppingDash:
        gameClock.once(DASH_DURATION_MS, this, this.removeObject);
        break;
      case SkillKind.Quake:
        gameClock.once(QUAKE_DURATION_MS, this, this.removeObject);
        break;
      case SkillKind.Bomb:
        gameClock.once(BOMB_DELAY_MS, this, this.explode);
        break;
    }
  }

  override update(ms: number): void {
    if (isShot(this.SkillData)) this.moveShot(ms);
    else if (isDash(this.SkillData)) this.moveUp();
  }

  /** Moves the hit area of a dash at the same speed as the fighter. */
  private moveUp(): void {
    this.owner.x += DASH_PX_PER_STEP * this.direction;
  }

  private moveShot(ms: number): void {
    const distance = ms * SHOT_SPEED_PX_PER_MS;
    this.owner.x += distance * this.direction;
    this.m_moveDis += distance;
    if (this.m_moveDis >= SHOT_RANGE_PX) this.removeObject();
  }

  private explode(): void {
    const { x, y, height } = this.owner;
    EventBus.Send(EventNames.MVC_CREATE_EXPLOSION, [this.SkillData, x, y - height / 2, this.Camp]);
    this.removeObject();
  }

  /** Removes the object in the next step, so that it can still hit other enemies in the current step. */
  Destroy(): void {
    this.IsDestroyed = true;
    gameClock.frameOnce(1, this, this.removeObject);
  }

  private removeObject(): void {
    this.owner.dispose();
  }

  override destroy(): void {
    EventBus.Send(EventNames.MVC_DEL_SKILL, [this]);
  }
}
