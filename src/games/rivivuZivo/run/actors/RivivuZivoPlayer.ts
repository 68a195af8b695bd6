import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Point, Script } from '#engine';
import { RELEASED, sideways } from '#shell/controls/stick';
import { pointOf } from '#shell/map/boxes';
import { Gait } from '#shell/map/Gait';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { ProgressBar } from '#toolkit';
import {
  AUTO_AIM_RANGE,
  BASE_ATTACK,
  HP_PER_ROLE_LEVEL,
  MELEE_HIT_RANGE,
  PLAYER_ATTACK_CD,
  PLAYER_SPEED,
  SIZE_OF_HELD,
} from '../../constants.ts';
import { RivivuZivoCamp, RivivuZivoItemType } from '../../kinds.ts';
import type { Enemy, Player } from '../../ui/GameRivivuZivo.gen.ts';
import { pictureOf } from '../../wares.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import { RivivuZivoReviveWnd } from '../windows/RivivuZivoReviveWnd.ts';
import { standing } from './standing.ts';

const CASING_SOUND_MS = 100;

/** Walks by the stick, fights by the attack button, and tells what he stands on. */
export class RivivuZivoPlayer extends Script<Player> {
  private readonly m_speed = new Point();
  private m_atk = BASE_ATTACK;
  private m_lastAtkTime = 0;
  private m_isHome = false;
  private m_wpData: RivivuZivoEq | null = null;

  constructor(
    readonly role: Role,
    private readonly run: Run,
    /** Hit points live here, below 0 too. */
    private readonly m_hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    const { owner, role, m_hpBar } = this;
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    EventBus.On(EventNames.MVC_RivivuZivo_ATTACK, this, this.onRivivuZivoAttack);
    EventBus.On(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, this, this.onRivivuZivoEnemyAttack);
    EventBus.On(EventNames.MVC_RivivuZivo_REVIVE, this, this.onRivivuZivoRevive);
    m_hpBar.max = HP_PER_ROLE_LEVEL * role.own.level;
    m_hpBar.value = m_hpBar.max;
    const skin = TableMgr.inst.sys_RivivuZivoRoleSkin.getData(role.own.skin);
    if (skin) owner.m_skin.icon = pictureOf(skin.Icon);
    this.wield();
    owner.addScript(new Gait([owner.m_skin], standing));
  }

  override update(ms: number): void {
    this.m_lastAtkTime -= ms;
    if (!this.isDown) this.walk();
    this.checkBox();
    this.checkHome();
    this.checkGun();
  }

  /** Whoever has fallen can do nothing until he is revived. */
  private get isDown(): boolean {
    return this.m_hpBar.value <= 0;
  }

  // ---- Walking

  private onJoystickMove(angle: number, role?: number): void {
    if (!this.role.isMeant(role)) return;
    if (angle === RELEASED) {
      this.m_speed.set(0, 0);
      return;
    }
    this.m_speed.set(Math.cos(angle) * PLAYER_SPEED, Math.sin(angle) * PLAYER_SPEED);
    const side = Math.sign(sideways(angle));
    if (side) this.face(side);
  }

  private walk(): void {
    const { owner, m_speed, run } = this;
    walk(owner, m_speed.x, m_speed.y, run.map.walls, pointOf(owner));
  }

  private face(side: number): void {
    const { m_jzwp, m_qtwp, m_skin } = this.owner;
    m_jzwp.scaleX = side * SIZE_OF_HELD;
    m_qtwp.scaleX = side * SIZE_OF_HELD;
    m_skin.scaleX = side;
  }

  private checkBox(): void {
    const { x, y } = this.owner;
    const box = this.run.boxes.find(({ rect }) => rect.contains(x, y));
    this.role.tell(EventNames.MVC_RivivuZivo_BOX, box ?? null);
  }

  private checkHome(): void {
    const { x, y } = this.owner;
    const isHome = this.run.map.home.contains(x, y);
    if (isHome === this.m_isHome) return;
    this.m_isHome = isHome;
    this.role.tell(EventNames.MVC_RivivuZivo_SHOW_HOME_TIME, isHome);
  }

  // ---- Fighting

  private onRivivuZivoWeapon(role?: unknown): void {
    if (typeof role !== 'number' || this.role.isMeant(role)) this.wield();
  }

  private wield(): void {
    const { m_wpType, m_jzwp, m_ycwp } = this.owner;
    const weapon = TableMgr.inst.sys_RivivuZivoEq.getData(this.role.own.weapon);
    this.m_wpData = weapon ?? null;
    this.m_atk = weapon?.Atk ?? BASE_ATTACK;
    m_wpType.selectedIndex = weapon?.Type ?? 0;
    if (!weapon) return;
    m_jzwp.icon = pictureOf(weapon.Icon);
    m_ycwp.icon = pictureOf(weapon.Icon);
  }

  /** A gun turns to the nearest enemy, if he is near enough; otherwise it stays as it is. */
  private checkGun(): void {
    if (this.m_wpData?.Type !== RivivuZivoItemType.YC) return;
    const { x, y, m_ycwp, m_line } = this.owner;
    const nearest = this.nearestEnemy(AUTO_AIM_RANGE);
    if (!nearest) return;
    const angle = Utils.GetAngle(nearest.x, nearest.y, x, y);
    m_ycwp.rotation = angle;
    m_line.rotation = angle;
    // To the left it would lie upside down.
    m_ycwp.scaleY = nearest.x < x ? -SIZE_OF_HELD : SIZE_OF_HELD;
    this.face(nearest.x < x ? -1 : 1);
  }

  /** Whoever stands nearer than `range` and nearest of all; of two the first. */
  private nearestEnemy(range: number): Enemy | null {
    const { x, y } = this.owner;
    let [nearest, far]: [Enemy | null, number] = [null, range];
    for (const enemy of this.run.enemies) {
      const distance = Utils.GetDistance(enemy.x, enemy.y, x, y);
      if (distance < far) [nearest, far] = [enemy, distance];
    }
    return nearest;
  }

  private onRivivuZivoAttack(role?: number): void {
    if (!this.role.isMeant(role) || this.m_lastAtkTime > 0 || this.isDown) return;
    this.m_lastAtkTime = PLAYER_ATTACK_CD;
    if (this.m_wpData?.Type === RivivuZivoItemType.YC) this.shoot(this.m_wpData);
    else this.strike();
  }

  /** He hits all around him, and turns to the nearest. */
  private strike(): void {
    const target = this.nearestEnemy(MELEE_HIT_RANGE);
    if (target) this.face(target.x < this.owner.x ? -1 : 1);
    const { m_atk, m_atkLeft, m_qtAtk, m_qtAtkLeft, m_skin } = this.owner;
    const toLeft = m_skin.scaleX < 0;
    const [blow, blowLeft] = this.m_wpData ? [m_atk, m_atkLeft] : [m_qtAtk, m_qtAtkLeft];
    (toLeft ? blowLeft : blow).play();
    SoundMgr.instance.playSound(this.m_wpData ? 'RivivuZivo/slash' : 'RivivuZivo/atk');
    this.role.strike(this.m_atk);
  }

  private shoot({ Casing }: RivivuZivoEq): void {
    const { x, y, m_ycwp, m_shot } = this.owner;
    SoundMgr.instance.playSound('RivivuZivo/shot');
    m_shot.play();
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOOT, [
      x,
      y,
      this.m_atk,
      m_ycwp.rotation,
      RivivuZivoCamp.Player,
    ]);
    if (!Casing) return;
    this.run.throwCasing(x, y - this.owner.height / 2);
    this.clock?.once(CASING_SOUND_MS, this, this.soundOfCasing);
  }

  private soundOfCasing(): void {
    SoundMgr.instance.playSound('RivivuZivo/atk_danke');
  }

  // ---- Falling

  private onRivivuZivoEnemyAttack(damage: number, role?: number): void {
    if (!this.role.isMeant(role) || this.isDown) return;
    const { x, y } = this.owner;
    this.m_hpBar.value -= damage;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [x, y, damage, this.owner]);
    if (!this.isDown) return;
    this.owner.m_fall.play();
    SoundMgr.instance.playSound('RivivuZivo/death');
    WindowMgr.Instance.openWindow(RivivuZivoReviveWnd, { role: this.role });
  }

  /** Names nobody: a friend is healed, too. */
  private onRivivuZivoRevive(): void {
    if (this.isDown) this.owner.m_rise.play();
    this.m_hpBar.value = this.m_hpBar.max;
  }
}
