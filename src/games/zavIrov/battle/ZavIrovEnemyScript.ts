import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MapEnemy } from '#core/rows/zavIrov';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { gameClock } from '#engine';
import { Actor } from '#shell/map/Actor';
import { overlap } from '#shell/map/boxes';
import { zIndexAt } from '#shell/map/zIndexAt';
import { UIHelper } from '#shell/UIHelper';
import { xxMoveSpeed } from '../constants.ts';
import type { Enemy1, PlayerXX } from '../ui/GameZavIrov.gen.ts';

export enum MapEnemyType {
  Ordinary,
  Boss,
}

/** Speed of ordinary enemies as a share of the player's speed. */
const ORDINARY_ENEMY_SPEED_FACTOR = 0.7;
/** Enemies stop when they are this close to their destination. */
const MIN_CHASE_DISTANCE_PX = 30;
const ATTACK_COOLDOWN_MS = 2000;
/** Enemies sway while they walk: maximum angle, and number of steps for a full swing. */
const MAX_SWAY_RADIANS = 0.09;
const SWAY_PERIOD_STEPS = 24;
const HIT_TINT = 0xff9a8a;
const HIT_TINT_STEPS = 5;

/** Returns the kinds of enemies that appear on a map at the player's level. */
export const getMapEnemies = (map: number, type: MapEnemyType, level: number): MapEnemy[] =>
  TableMgr.inst.sys_MapEnemy
    .getArr()
    .filter((row) => row.Map === map && row.Type === type && row.MinLevel <= level);

/** An enemy that follows the player and attacks by touching. */
export class ZavIrovEnemyScript extends Actor<Enemy1> {
  isOver = false;
  private m_canAtk = true;
  /** Destination relative to the player. It differs between enemies, so that a crowd spreads out. */
  private readonly m_offset: { readonly x: number; readonly y: number };
  private readonly m_speed: number;
  private swayStep = Utils.MakeRandomInt(SWAY_PERIOD_STEPS);
  private tintStepsLeft = 0;

  constructor(
    private readonly m_player: PlayerXX,
    private readonly m_data: MapEnemy,
  ) {
    super();
    const { width, height } = m_player;
    this.m_offset = {
      x: Utils.MakeRandomInt(width) - width / 2,
      y: Utils.MakeRandomInt(height) - height / 2,
    };
    const isBoss = m_data.Type === MapEnemyType.Boss;
    this.m_speed = isBoss ? xxMoveSpeed : xxMoveSpeed * ORDINARY_ENEMY_SPEED_FACTOR;
  }

  override awake(): void {
    const { owner, m_data } = this;
    owner.m_hp.max = m_data.Hp;
    owner.m_hp.value = m_data.Hp;
    // Hidden until the first hit, because a crowd would be covered with bars.
    owner.m_hp.visible = false;
    owner.m_img.icon = UIHelper.getItemURL('GameZavIrov', m_data.resId);
  }

  override update(): void {
    this.chasePlayer();
    if (this.m_canAtk && this.isTouchingPlayer) this.attackPlayer();
    if (!this.owner.offScreen) this.updateAppearance();
  }

  /** Walks one step towards the player. */
  private chasePlayer(): void {
    const { owner, m_player, m_offset, m_speed } = this;
    const destinationX = m_player.x + m_offset.x;
    const destinationY = m_player.y + m_offset.y;
    const distance = Utils.GetDistance(destinationX, destinationY, owner.x, owner.y);
    if (distance <= MIN_CHASE_DISTANCE_PX) return;
    const angle = Utils.GetAngle(destinationX, destinationY, owner.x, owner.y);
    owner.moveTo(owner.x + Math.cos(angle) * m_speed, owner.y + Math.sin(angle) * m_speed);
  }

  private get isTouchingPlayer(): boolean {
    return overlap(this.m_player.boundsInParent(), this.owner.boundsInParent());
  }

  private attackPlayer(): void {
    this.m_canAtk = false;
    gameClock.once(ATTACK_COOLDOWN_MS, this, this.endAttackCooldown);
    EventBus.Send(EventNames.MVC_ENEMY_ATK, [this.m_data.Atk]);
  }

  private endAttackCooldown(): void {
    this.m_canAtk = true;
  }

  /** The enemy sways while it walks, and looks at the player. */
  private updateAppearance(): void {
    const { m_img: picture, drawnX, drawnY } = this.owner;
    this.owner.zIndex = zIndexAt(drawnY);
    this.swayStep++;
    const swayPhase = (this.swayStep / SWAY_PERIOD_STEPS) * 2 * Math.PI;
    picture.rotation = Math.sin(swayPhase) * MAX_SWAY_RADIANS;
    const isPlayerOnLeft = this.m_player.x < drawnX;
    picture.scaleX = isPlayerOnLeft ? -1 : 1;
    if (this.tintStepsLeft > 0) this.continueHitTint();
  }

  private continueHitTint(): void {
    this.tintStepsLeft--;
    if (this.tintStepsLeft === 0) this.owner.m_img.tint = 0xffffff;
  }

  /** Returns whether this hit has killed the enemy. */
  beHit({ Atk: damage }: { readonly Atk: number }): boolean {
    if (this.isOver) return false;
    const { owner, m_data } = this;
    const { m_hp: hpBar, m_img: picture } = owner;
    hpBar.value -= damage;
    hpBar.visible = true;
    picture.tint = HIT_TINT;
    this.tintStepsLeft = HIT_TINT_STEPS;
    if (hpBar.value > 0) return false;
    this.isOver = true;
    // The battle removes the dead enemy.
    EventBus.Send(EventNames.MVC_XX_ENEMY_DEAD, [owner, m_data.Exp, owner.x, owner.y]);
    return true;
  }
}
