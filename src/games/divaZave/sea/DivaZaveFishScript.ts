import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import type { DivaZaveFishRecord } from '../data/DivaZaveFishList.ts';
import type { FishItem } from '../ui/GameDivaZave.gen.ts';
import type { HookScript } from './HookScript.ts';
import type { Rocks } from './Rocks.ts';

const LIGHTNING_BALL_RADIUS_PX = 100;
/** A fish that stays in the lightning ball is hit again after this time. */
const BALL_HIT_COOLDOWN_MS = 500;
const HIT_FLASH_DURATION_MS = 200;
const [HIT_TINT, NO_TINT] = [0xff0000, 0xffffff];
/** Caught fish reappear between the left edge of the sea and this x position. */
const MAX_RESPAWN_X = 2090;
/** A fish turns by one degree at random intervals of up to this length. */
const MAX_TURN_INTERVAL_MS = 200;
/** A fish is drawn with only this share of its swimming angle, because steep fish look unnatural. */
const FISH_PICTURE_TILT_SHARE = 0.45;

/**
 * Moves a fish between two depths and around rocks, and checks whether the hook hits it. A
 * caught fish reappears elsewhere.
 */
export class DivaZaveFishScript extends Script<FishItem> {
  private hp: number;
  /** Each contact with the hook hits the fish only once. */
  private canBeHit = true;
  private msUntilTurn = 0;

  constructor(
    readonly record: DivaZaveFishRecord,
    private readonly hook: HookScript,
    private readonly rocks: Rocks,
  ) {
    super();
    this.hp = record.HP;
  }

  override awake(): void {
    this.turnTo(Utils.MakeRandomInt(360));
  }

  override update(ms: number): void {
    if (!this.hook.isRetract) this.checkHookContact();
    this.turnSlowly(ms);
    this.swim();
  }

  // ---- Swimming

  private turnSlowly(ms: number): void {
    this.msUntilTurn -= ms;
    if (this.msUntilTurn > 0) return;
    this.turnTo(this.owner.angle + 1);
    this.msUntilTurn = Utils.MakeRandomInt(MAX_TURN_INTERVAL_MS);
  }

  /** Swims one step. The fish turns around at the limits of its depth, and turns away from rocks. */
  private swim(): void {
    const { owner, record } = this;
    const [minY, maxY] = record.Depth;
    const isOutsideDepth = owner.y < minY || owner.y > maxY;
    if (isOutsideDepth) this.turnTo(owner.angle + 180);
    const nextX = owner.x + record.Speed * Math.cos(owner.rotation);
    const nextY = owner.y + record.Speed * Math.sin(owner.rotation);
    // On the way back to its depth, a fish also swims through rocks.
    const isBlocked = !isOutsideDepth && this.rocks.isInsideRock(nextX, nextY);
    if (isBlocked) this.turnTo(Utils.MakeRandomInt(360));
    else owner.moveTo(nextX, nextY);
  }

  /** Sets the swimming direction. A fish that swims to the left is mirrored, so that it isn't upside down. */
  private turnTo(degrees: number): void {
    const { owner } = this;
    owner.angle = degrees % 360;
    owner.scaleY = Math.cos(owner.rotation) < 0 ? -owner.scaleX : owner.scaleX;
    owner.m_img.rotation = Math.asin(Math.sin(owner.rotation)) * (FISH_PICTURE_TILT_SHARE - 1);
    if (owner.m_life.visible) this.updateHpBar();
  }

  // ---- Being caught

  private checkHookContact(): void {
    if (!this.isTouchingHook()) this.canBeHit = true;
    else if (this.canBeHit) this.beAtk();
  }

  /** Whether the tip of the hook is inside the fish, or its lightning ball touches the fish. */
  private isTouchingHook(): boolean {
    if (this.isFarFromHook()) return false;
    const { owner, hook } = this;
    const { m_pt0, m_pt1, m_pt2, m_pt3 } = owner;
    const outline = [m_pt0, m_pt1, m_pt2, m_pt3];
    const hookTip = owner.parent!.convertPointTo(owner, hook.tipPosition);
    return hook.hasLightningBall
      ? Utils.isCirclePolyCollision(hookTip, LIGHTNING_BALL_RADIUS_PX / owner.scaleX, outline)
      : Utils.PointInPoly(hookTip, outline);
  }

  /** A quick check, so that the outline is compared only for the few fish near the hook. */
  private isFarFromHook(): boolean {
    const { owner, hook } = this;
    const { tipPosition: tip, hasLightningBall: hasBall } = hook;
    const maxDistance =
      (owner.width + owner.height) * owner.scaleX + (hasBall ? LIGHTNING_BALL_RADIUS_PX : 0);
    return Math.abs(tip.x - owner.x) > maxDistance || Math.abs(tip.y - owner.y) > maxDistance;
  }

  /** The hook has hit this fish. */
  private beAtk(): void {
    SoundMgr.instance.playSound('DivaZave/hit');
    this.hp -= this.hook.record.Attack;
    if (this.hp <= 0) {
      this.getCaught();
      return;
    }
    // The hook has to leave the fish before it can hit again. A lightning ball doesn't.
    this.canBeHit = false;
    if (this.hook.hasLightningBall) gameClock.once(BALL_HIT_COOLDOWN_MS, this, this.allowNextHit);
    this.owner.m_img.tint = HIT_TINT;
    gameClock.once(HIT_FLASH_DURATION_MS, this, this.endHitFlash);
    this.updateHpBar();
  }

  /** Shows the hit points of a damaged fish. The bar stays horizontal when the fish turns. */
  private updateHpBar(): void {
    const { m_life: hpBar, angle, scaleY } = this.owner;
    const fullHp = this.record.HP;
    hpBar.visible = this.hp < fullHp;
    hpBar.max = fullHp;
    hpBar.value = this.hp;
    // -1 while the fish swims to the left, which mirrors it and its bar.
    const mirrorFactor = Math.sign(scaleY);
    hpBar.scaleY = mirrorFactor;
    hpBar.angle = -angle * mirrorFactor;
  }

  private endHitFlash(): void {
    this.owner.m_img.tint = NO_TINT;
  }

  private allowNextHit(): void {
    this.canBeHit = true;
  }

  /** Reports the catch. Then the fish reappears elsewhere with full hit points. */
  private getCaught(): void {
    const { Level: fishId, HP, Depth } = this.record;
    this.hp = HP;
    this.endHitFlash();
    this.updateHpBar();
    EventBus.Send(EventNames.MVC_FISH_CATCH, [fishId]);
    // A listener of the event may have left this sea and disposed of the fish.
    if (!this.disposed) this.owner.position.copyFrom(this.rocks.randomFreePosition(MAX_RESPAWN_X, Depth));
  }
}
