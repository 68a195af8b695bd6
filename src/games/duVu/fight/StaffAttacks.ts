import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { gameClock, Script } from '#engine';
import { attributeValueOf, currentSkillRowOf, DuVuAttrKind } from '../attributes.ts';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { facingOf } from './PlayerMovement.ts';
import { showQuakeEffect, showSmashEffect } from './staffEffects.ts';
import type { DuVuSkillType } from './stances.ts';
import { hitSizeOf, stances } from './stances.ts';

const NORMAL_HIT_SIZE_PX = 100;
const SURROUNDING_HIT_SIZE_PX = 150;
/** Swings the staff around the player: several weak hits in a row. */
const WHIRL_ATTACK = { hits: 4, intervalMs: 100, damageShare: 0.4 } as const;
/** Includes level 0. */
const CHARGE_LEVEL_COUNT = 5;

/** The hits of the player's attacks: area, damage, sound and effects. */
export class StaffAttacks extends Script<DuVuPlayer> {
  private attackPower = 0;
  /** Number of enemies that the current attack has hit. */
  private hitEnemyCount = 0;

  override awake(): void {
    EventBus.On(DuVuEvents.MVC_DUVU_STRUCK, this, () => this.hitEnemyCount++);
  }

  applyUpgrades(): void {
    this.attackPower = attributeValueOf(DuVuAttrKind.Atk);
  }

  /** A normal hit in front of the player. */
  blow(): void {
    this.hitInFront(this.attackPower, NORMAL_HIT_SIZE_PX, NORMAL_HIT_SIZE_PX);
  }

  whirl(remainingHits: number = WHIRL_ATTACK.hits): void {
    this.hitAround(this.attackPower * WHIRL_ATTACK.damageShare);
    if (remainingHits > 1) gameClock.once(WHIRL_ATTACK.intervalMs, this, this.whirl, [remainingHits - 1]);
  }

  /** The last move of a long combo. It hits everything around the player at once. */
  quake(): void {
    const { owner } = this;
    if (owner.parent) showQuakeEffect(owner.parent, owner, SURROUNDING_HIT_SIZE_PX);
    this.hitAround(this.attackPower);
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [1 / CHARGE_LEVEL_COUNT]);
  }

  /** The charged attack. The screen shakes harder after a longer charge, and half as much if no enemy was hit. */
  smash(stance: DuVuSkillType, chargeLevel: number): void {
    const { owner } = this;
    const { width, height } = hitSizeOf(stance, chargeLevel);
    if (owner.parent) showSmashEffect(owner.parent, owner, stance, width);
    const hitEnemyCount = this.hitInFront(this.smashDamage(stance, chargeLevel), width, height);
    SoundMgr.instance.playSound('DuVu/zhonggun');
    const fullShakeForce = (chargeLevel + 1) / CHARGE_LEVEL_COUNT;
    const shakeForce = hitEnemyCount > 0 ? fullShakeForce : fullShakeForce / 2;
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [shakeForce]);
  }

  private smashDamage(stance: DuVuSkillType, chargeLevel: number): number {
    const { Atk = 1, AtkRate = 1 } = currentSkillRowOf(stances[stance].attribute) ?? {};
    return this.attackPower * Atk * AtkRate * (1 + chargeLevel);
  }

  /** Returns how many enemies were hit. */
  private hitInFront(damage: number, width: number, height: number): number {
    const { x, y } = this.owner;
    const isFacingRight = facingOf(this.owner) > 0;
    return this.hitArea(damage, { x: isFacingRight ? x : x - width, y: y - height, width, height });
  }

  private hitAround(damage: number): void {
    const { x, y } = this.owner;
    const size = SURROUNDING_HIT_SIZE_PX;
    this.hitArea(damage, { x: x - size / 2, y: y - size / 2, width: size, height: size });
  }

  /** Returns how many enemies were hit. Each of them answers at once with `MVC_DUVU_STRUCK`. */
  private hitArea(damage: number, area: Box): number {
    this.hitEnemyCount = 0;
    EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, damage, area]);
    if (this.hitEnemyCount > 0) SoundMgr.instance.playSound('DuVu/mingzhong');
    return this.hitEnemyCount;
  }
}
