import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { UIHelper } from '#shell/UIHelper';
import type { AnnoyingCamp } from '../kinds.ts';
import { AnnoyingSkillType, isDash, isShot } from '../kinds.ts';
import type { Skill } from '../ui/GameAnnoying.gen.ts';
import { DASH_SPEED } from './AnnoyingActor.ts';
import { Harm } from './Harm.ts';

const BLOW_STEPS = 10;
const SHOT_PX_PER_MS = 1;
const RANGE_PX = 1000;
const DASH_MS = 500;
const BLAST_MS = 600;
const FUSE_MS = 1000;

/** A blow, a shot, a dash, a blast or a bomb: whatever hurts whom it touches. */
export class AnnoyingSkillObject extends Harm<Skill> {
  IsDestroyed = false;
  private m_moveDis = 0;

  constructor(
    skill: AnnoSkill,
    camp: AnnoyingCamp,
    readonly direction: 1 | -1,
    index: number,
  ) {
    super(skill, camp, index);
  }

  override awake(): void {
    const { owner, SkillData, direction } = this;
    const { Type, W, H, MoveIcon, Sound } = SkillData;
    owner.setSize(W, H);
    if (Sound) SoundMgr.instance.playSound(`Razorora/${Sound}`);
    owner.icon = MoveIcon ? UIHelper.getItemURL('GameAnnoying', MoveIcon) : '';
    if (Type === AnnoyingSkillType.SkillType0 || isShot(SkillData)) owner.scaleX = direction;
    switch (Type) {
      case AnnoyingSkillType.SkillType0:
        gameClock.frameOnce(BLOW_STEPS, this, this.end);
        break;
      case AnnoyingSkillType.SkillType4:
      case AnnoyingSkillType.SkillType8:
        gameClock.once(DASH_MS, this, this.end);
        break;
      case AnnoyingSkillType.SkillType5:
        playClip(owner.m_bg, 'GameAnnoying', 'quake', W / 2, H);
        gameClock.once(BLAST_MS, this, this.end);
        break;
      case AnnoyingSkillType.SkillType7:
        gameClock.once(FUSE_MS, this, this.goOff);
        break;
    }
  }

  override update(ms: number): void {
    if (isShot(this.SkillData)) this.move(ms);
    else if (isDash(this.SkillData)) this.moveUp();
  }

  /** Keeps pace with whoever dashes. */
  private moveUp(): void {
    this.owner.x += DASH_SPEED * this.direction;
  }

  private move(ms: number): void {
    const step = ms * SHOT_PX_PER_MS;
    this.owner.x += step * this.direction;
    this.m_moveDis += step;
    if (this.m_moveDis >= RANGE_PX) this.end();
  }

  private goOff(): void {
    const { x, y, height } = this.owner;
    EventBus.Send(EventNames.MVC_CREATE_EXPLOSION, [this.SkillData, x, y - height / 2, this.Camp]);
    this.end();
  }

  /** In its last step it still touches whomever it touches. */
  Destroy(): void {
    this.IsDestroyed = true;
    gameClock.frameOnce(1, this, this.end);
  }

  private end(): void {
    this.owner.dispose();
  }

  override destroy(): void {
    EventBus.Send(EventNames.MVC_DEL_SKILL, [this]);
  }
}
