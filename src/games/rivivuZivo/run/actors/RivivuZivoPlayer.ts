import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Point, Script } from '#engine';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { pointBoxAt } from '#shell/map/boxes';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ProgressBar } from '#toolkit';
import { HP_PER_ROLE_LEVEL, PLAYER_SPEED } from '../../constants.ts';
import { pictureUrl } from '../../items.ts';
import type { Player } from '../../ui/GameRivivuZivo.gen.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import { RivivuZivoReviveWnd } from '../windows/RivivuZivoReviveWnd.ts';
import { PlayerWeapon, turnPlayer } from './PlayerWeapon.ts';
import { personPicture } from './personPicture.ts';

/** Moves a player with the joystick, reports boxes and the exit, and handles damage and revival. */
export class RivivuZivoPlayer extends Script<Player> {
  /** Distance per step. */
  private readonly m_speed = new Point();
  /** Whether the player is at the exit. */
  private m_isHome = false;

  constructor(
    readonly role: Role,
    private readonly run: Run,
    /** Stores the hit points. They can be negative. */
    private readonly m_hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    const { owner, role, m_hpBar } = this;
    m_hpBar.max = HP_PER_ROLE_LEVEL * role.own.level;
    m_hpBar.value = m_hpBar.max;
    const skin = TableMgr.inst.sys_RivivuZivoRoleSkin.getData(role.own.wornSkinId);
    if (skin) owner.m_skin.icon = pictureUrl(skin.Icon);
    owner.addScript(new PlayerWeapon(role, this.run, m_hpBar));
    owner.addScript(new WalkAnimation([owner.m_skin], personPicture));

    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, this, this.onRivivuZivoEnemyAttack);
    EventBus.On(EventNames.MVC_RivivuZivo_REVIVE, this, this.onRivivuZivoRevive);
  }

  override update(): void {
    if (!this.isDead) this.move();
    this.checkBox();
    this.checkHome();
  }

  private get isDead(): boolean {
    return this.m_hpBar.value <= 0;
  }

  // ---- Movement

  /** A player has moved or released the joystick. */
  private onJoystickMove(angle: number, roleIndex?: number): void {
    if (!this.role.matches(roleIndex)) return;
    if (angle === RELEASED) {
      this.m_speed.set(0, 0);
      return;
    }
    this.m_speed.set(Math.cos(angle) * PLAYER_SPEED, Math.sin(angle) * PLAYER_SPEED);
    const direction = Math.sign(horizontalPartOf(angle));
    if (direction) turnPlayer(this.owner, direction);
  }

  private move(): void {
    const { owner, m_speed, run } = this;
    walk(owner, m_speed.x, m_speed.y, run.map.walls, pointBoxAt(owner));
  }

  private checkBox(): void {
    const { x, y } = this.owner;
    const nearbyBox = this.run.boxes.find(({ rect: openingArea }) => openingArea.contains(x, y));
    this.role.send(EventNames.MVC_RivivuZivo_BOX, nearbyBox ?? null);
  }

  /** Sends an event when the player reaches or leaves the exit. */
  private checkHome(): void {
    const { x, y } = this.owner;
    const isAtExit = this.run.map.exitArea.contains(x, y);
    if (isAtExit === this.m_isHome) return;
    this.m_isHome = isAtExit;
    this.role.send(EventNames.MVC_RivivuZivo_SHOW_HOME_TIME, isAtExit);
  }

  // ---- Damage

  /** An enemy has attacked a player. */
  private onRivivuZivoEnemyAttack(damage: number, roleIndex?: number): void {
    if (!this.role.matches(roleIndex) || this.isDead) return;
    const { x, y } = this.owner;
    this.m_hpBar.value -= damage;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [x, y, damage, this.owner]);
    if (this.isDead) this.die();
  }

  private die(): void {
    this.owner.m_fall.play();
    SoundMgr.instance.playSound('RivivuZivo/death');
    WindowMgr.Instance.openWindow(RivivuZivoReviveWnd, { role: this.role });
  }

  /**
   * A player has watched a video to be revived. It restores the hit points of both players, so the event has no player
   * index.
   */
  private onRivivuZivoRevive(): void {
    if (this.isDead) this.owner.m_rise.play();
    this.m_hpBar.value = this.m_hpBar.max;
  }
}
