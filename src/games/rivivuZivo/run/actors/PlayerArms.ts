import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RivivuZivoEq } from '#core/rows/rivivuZivo';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { findNearest } from '#shell/map/findNearest';
import type { ProgressBar } from '#toolkit';
import {
  AUTO_AIM_RANGE,
  BASE_ATTACK,
  MELEE_HIT_RANGE,
  PLAYER_ATTACK_CD,
  SIZE_OF_HELD,
} from '../../constants.ts';
import { RivivuZivoCamp, RivivuZivoItemType } from '../../kinds.ts';
import type { Enemy, Player } from '../../ui/GameRivivuZivo.gen.ts';
import { pictureOf } from '../../wares.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';

const CASING_SOUND_MS = 100;

/** Turns a player, and what he holds, to the right (1) or to the left (-1). */
export function face({ m_jzwp, m_qtwp, m_skin }: Player, side: number): void {
  m_jzwp.scaleX = side * SIZE_OF_HELD;
  m_qtwp.scaleX = side * SIZE_OF_HELD;
  m_skin.scaleX = side;
}

/** What a player fights with: bare fists, a blade that hits all around him, or a gun that aims by itself. */
export class PlayerArms extends Script<Player> {
  private weapon: RivivuZivoEq | null = null;
  /** Until he can strike again. */
  private waitMs = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    /** Whoever has no hit points left strikes nobody. */
    private readonly hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    EventBus.On(EventNames.MVC_RivivuZivo_ATTACK, this, this.onRivivuZivoAttack);
    this.wield();
  }

  override update(ms: number): void {
    this.waitMs -= ms;
    if (this.hasGun) this.aim();
  }

  private get attack(): number {
    return this.weapon?.Atk ?? BASE_ATTACK;
  }

  private get hasGun(): boolean {
    return this.weapon?.Type === RivivuZivoItemType.YC;
  }

  /** Who plays alone is told the weapon itself. */
  private onRivivuZivoWeapon(role?: unknown): void {
    if (typeof role !== 'number' || this.role.matches(role)) this.wield();
  }

  private wield(): void {
    const { m_wpType, m_jzwp, m_ycwp } = this.owner;
    this.weapon = TableMgr.inst.sys_RivivuZivoEq.getData(this.role.own.weapon) ?? null;
    m_wpType.selectedIndex = this.weapon?.Type ?? 0;
    if (!this.weapon) return;
    m_jzwp.icon = pictureOf(this.weapon.Icon);
    m_ycwp.icon = pictureOf(this.weapon.Icon);
  }

  /** A gun turns to the nearest enemy, if he is near enough; otherwise it stays as it is. */
  private aim(): void {
    const { x, y, m_ycwp, m_line } = this.owner;
    const target = this.nearestEnemy(AUTO_AIM_RANGE);
    if (!target) return;
    const angle = Utils.GetAngle(target.x, target.y, x, y);
    m_ycwp.rotation = angle;
    m_line.rotation = angle;
    // To the left it would lie upside down.
    m_ycwp.scaleY = target.x < x ? -SIZE_OF_HELD : SIZE_OF_HELD;
    this.turnTo(target);
  }

  private nearestEnemy(reach: number): Enemy | null {
    return findNearest(this.run.enemies, (enemy) => enemy, this.owner, reach);
  }

  private turnTo({ x }: Enemy): void {
    face(this.owner, x < this.owner.x ? -1 : 1);
  }

  private onRivivuZivoAttack(role?: number): void {
    if (!this.role.matches(role) || this.waitMs > 0 || this.hpBar.value <= 0) return;
    this.waitMs = PLAYER_ATTACK_CD;
    if (this.hasGun) this.shoot();
    else this.strike();
  }

  /** He hits all around him, and turns to the nearest. */
  private strike(): void {
    const target = this.nearestEnemy(MELEE_HIT_RANGE);
    if (target) this.turnTo(target);
    const { m_atk, m_atkLeft, m_qtAtk, m_qtAtkLeft, m_skin } = this.owner;
    const [blow, blowLeft] = this.weapon ? [m_atk, m_atkLeft] : [m_qtAtk, m_qtAtkLeft];
    (m_skin.scaleX < 0 ? blowLeft : blow).play();
    SoundMgr.instance.playSound(this.weapon ? 'RivivuZivo/slash' : 'RivivuZivo/atk');
    this.role.strike(this.attack);
  }

  private shoot(): void {
    const { x, y, height, m_ycwp, m_shot } = this.owner;
    SoundMgr.instance.playSound('RivivuZivo/shot');
    m_shot.play();
    const { Player } = RivivuZivoCamp;
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOOT, [x, y, this.attack, m_ycwp.rotation, Player]);
    if (!this.weapon?.Casing) return;
    this.run.throwCasing(x, y - height / 2);
    this.clock?.once(CASING_SOUND_MS, this, this.soundOfCasing);
  }

  private soundOfCasing(): void {
    SoundMgr.instance.playSound('RivivuZivo/atk_danke');
  }
}
