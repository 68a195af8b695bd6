import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ArenaMap, PlayerComp } from './ui/GameDouLuo.gen.ts';
import { DouLuoReliveWindow, RevivalPlace } from './windows/DouLuoReliveWindow.ts';

/** Walking speed in pixels per step. */
const DL_SPEED = 4;
const KNOCK_BACK = { pxPerStep: 8, durationMs: 100 } as const;
const REVIVE_PROTECTION_MS = 5000;

enum DlAnim {
  Idle = 'daiji',
  Move = 'yidong',
  ATK = 'gongji',
}

/** Moves the player and handles hits and revivals. */
export class DouLuoPlayerScript extends Script<PlayerComp> {
  private readonly figure = new Figure('DL/tafangrenwu');
  private readonly speed = { x: 0, y: 0 };
  private isKnockedBack = false;
  private isInvulnerable = false;

  constructor(
    private readonly map: ArenaMap,
    private readonly walls: readonly Rectangle[],
  ) {
    super();
  }

  override awake(): void {
    const { owner, figure } = this;
    owner.m_hpBar.max = GameData.inst.DlRoleSX.Hp;
    owner.m_hpBar.value = owner.m_hpBar.max;
    owner.addChild(figure).moveTo(owner.width / 2, owner.height);
    figure.play(DlAnim.Idle);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_MONSTOR_ATK, this, this.onBeAtk);
    EventBus.On(EventNames.MVC_DL_RELIFE, this, this.onRelife);
  }

  override update(): void {
    const { owner, figure, speed } = this;
    if (speed.x || speed.y) walk(owner, speed.x, speed.y, this.walls);
    if (figure.skeleton) owner.m_wpIcon.position.copyFrom(figure.bonePositionIn(owner, 'held'));
  }

  /** The player can't steer while being knocked back. */
  private onMove(angle: number): void {
    if (angle === RELEASED) this.stop();
    else if (!this.isKnockedBack) {
      this.setVelocity(angle, DL_SPEED);
      this.faceTowards(horizontalPartOf(angle));
      this.figure.play(DlAnim.Move);
    }
  }

  private setVelocity(angle: number, speed: number): void {
    this.speed.x = Math.cos(angle) * speed;
    this.speed.y = Math.sin(angle) * speed;
  }

  private stop(): void {
    this.setVelocity(0, 0);
    this.figure.play(DlAnim.Idle);
  }

  /**
   * Keeps the direction if the player walks straight up or down. The HP bar is mirrored a second time, so that its
   * number stays readable.
   */
  private faceTowards(dx: number): void {
    const side = Math.sign(dx) || this.owner.scaleX;
    this.owner.scaleX = side;
    this.owner.m_hpBar.scaleX = side;
  }

  // ---- Hits and revival

  /** Called with the position of the monster, because a hit pushes the player away from it. */
  private onBeAtk(damage: number, x: number, y: number): void {
    const { owner } = this;
    const { m_hpBar, parent } = owner;
    if (this.isInvulnerable || m_hpBar.value <= 0) return;
    m_hpBar.value -= damage;
    SoundMgr.instance.playSound('DouLuo/shouji');
    if (parent) showDamage(parent, owner, damage, 'lost');
    this.knockBackFrom(x, y);
    if (m_hpBar.value <= 0) this.die();
  }

  private die(): void {
    this.owner.m_hpBar.value = 0;
    WindowMgr.Instance.openWindow(DouLuoReliveWindow);
  }

  private knockBackFrom(x: number, y: number): void {
    const { owner } = this;
    const awayFromAttacker = Utils.GetAngle(owner.x, owner.y, x, y);
    this.isKnockedBack = true;
    this.setVelocity(awayFromAttacker, KNOCK_BACK.pxPerStep);
    gameClock.once(KNOCK_BACK.durationMs, this, this.endKnockBack);
  }

  /** If the joystick is still held, the player walks on from the next step on. */
  private endKnockBack(): void {
    this.isKnockedBack = false;
    this.stop();
  }

  /** After a revival, the player is invulnerable for a few seconds. */
  private onRelife(place: RevivalPlace): void {
    const { m_hpBar, m_safe } = this.owner;
    m_hpBar.value = m_hpBar.max;
    if (place === RevivalPlace.Village) this.owner.position.copyFrom(this.map.m_start.position);
    this.isInvulnerable = true;
    m_safe.visible = true;
    gameClock.once(REVIVE_PROTECTION_MS, this, this.endProtection);
  }

  private endProtection(): void {
    this.isInvulnerable = false;
    this.owner.m_safe.visible = false;
  }
}
