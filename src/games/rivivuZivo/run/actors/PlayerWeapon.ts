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
  HELD_ITEM_SCALE,
  MELEE_HIT_RANGE,
  PLAYER_ATTACK_CD,
} from '../../constants.ts';
import { pictureUrl } from '../../items.ts';
import { RivivuZivoCamp, RivivuZivoItemType } from '../../kinds.ts';
import type { Enemy, Player } from '../../ui/GameRivivuZivo.gen.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';

const CASING_SOUND_DELAY_MS = 100;

/** Turns a player and the held weapon to the right (1) or to the left (-1). */
export function turnPlayer(player: Player, direction: number): void {
  const { m_jzwp: meleeWeapon, m_qtwp: fist, m_skin } = player;
  meleeWeapon.scaleX = direction * HELD_ITEM_SCALE;
  fist.scaleX = direction * HELD_ITEM_SCALE;
  m_skin.scaleX = direction;
}

/** The attacks of a player. Bare fists and melee weapons hit all enemies nearby. Guns aim by themselves. */
export class PlayerWeapon extends Script<Player> {
  private weapon: RivivuZivoEq | null = null;
  /** Time until the next attack is possible. */
  private cooldownMs = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    /** A player without hit points can't attack. */
    private readonly hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_WEAPON, this, this.onRivivuZivoWeapon);
    EventBus.On(EventNames.MVC_RivivuZivo_ATTACK, this, this.onRivivuZivoAttack);
    this.updateWeapon();
  }

  override update(ms: number): void {
    this.cooldownMs -= ms;
    if (this.hasGun) this.aimAtNearestEnemy();
  }

  private get attackPower(): number {
    return this.weapon?.Atk ?? BASE_ATTACK;
  }

  private get hasGun(): boolean {
    return this.weapon?.Type === RivivuZivoItemType.YC;
  }

  /**
   * A player has equipped a weapon. In the two-player mode, the event contains the player's index. In the single-player
   * mode, it contains the weapon instead.
   */
  private onRivivuZivoWeapon(roleIndexOrWeapon?: unknown): void {
    const isAboutOtherPlayer = typeof roleIndexOrWeapon === 'number' && !this.role.matches(roleIndexOrWeapon);
    if (!isAboutOtherPlayer) this.updateWeapon();
  }

  /** The type of the weapon selects the page on which either the melee weapon or the gun is visible. */
  private updateWeapon(): void {
    const { m_wpType, m_jzwp: meleeWeapon, m_ycwp: gun } = this.owner;
    this.weapon = TableMgr.inst.sys_RivivuZivoEq.getData(this.role.own.heldWeaponId) ?? null;
    m_wpType.selectedIndex = this.weapon?.Type ?? 0;
    if (!this.weapon) return;
    meleeWeapon.icon = pictureUrl(this.weapon.Icon);
    gun.icon = pictureUrl(this.weapon.Icon);
  }

  /** Aims at the nearest enemy in range. If there is none, the gun keeps its direction. */
  private aimAtNearestEnemy(): void {
    const { x, y, m_ycwp: gun, m_line: aimingLine } = this.owner;
    const target = this.nearestEnemy(AUTO_AIM_RANGE);
    if (!target) return;
    const angle = Utils.GetAngle(target.x, target.y, x, y);
    gun.rotation = angle;
    aimingLine.rotation = angle;
    // Without this, a gun that points to the left would be upside down.
    gun.scaleY = target.x < x ? -HELD_ITEM_SCALE : HELD_ITEM_SCALE;
    this.turnTowards(target);
  }

  private nearestEnemy(rangePx: number): Enemy | null {
    return findNearest(this.run.enemies, (enemy) => enemy, this.owner, rangePx);
  }

  private turnTowards({ x }: Enemy): void {
    turnPlayer(this.owner, x < this.owner.x ? -1 : 1);
  }

  /** A player has pressed the attack button. */
  private onRivivuZivoAttack(roleIndex?: number): void {
    if (!this.role.matches(roleIndex) || this.cooldownMs > 0 || this.hpBar.value <= 0) return;
    this.cooldownMs = PLAYER_ATTACK_CD;
    if (this.hasGun) this.shoot();
    else this.attackNearbyEnemies();
  }

  /** Hits all enemies in range, and turns the player to the nearest one. */
  private attackNearbyEnemies(): void {
    const target = this.nearestEnemy(MELEE_HIT_RANGE);
    if (target) this.turnTowards(target);
    if (this.weapon) this.slash();
    else this.punch();
    this.role.hitNearbyEnemies(this.attackPower);
  }

  private slash(): void {
    const { m_atk: slashRight, m_atkLeft: slashLeft } = this.owner;
    (this.isFacingLeft ? slashLeft : slashRight).play();
    SoundMgr.instance.playSound('RivivuZivo/slash');
  }

  private punch(): void {
    const { m_qtAtk: punchRight, m_qtAtkLeft: punchLeft } = this.owner;
    (this.isFacingLeft ? punchLeft : punchRight).play();
    SoundMgr.instance.playSound('RivivuZivo/atk');
  }

  private get isFacingLeft(): boolean {
    return this.owner.m_skin.scaleX < 0;
  }

  /** Fires a bullet in the direction in which the gun points. */
  private shoot(): void {
    const { owner, attackPower } = this;
    const { x, y, m_ycwp: gun } = owner;
    SoundMgr.instance.playSound('RivivuZivo/shot');
    owner.m_shot.play();
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOOT, [x, y, attackPower, gun.rotation, RivivuZivoCamp.Player]);
    if (this.weapon?.Casing) this.ejectCasing();
  }

  private ejectCasing(): void {
    const { x, y, height } = this.owner;
    this.run.ejectCasing(x, y - height / 2);
    this.clock?.once(CASING_SOUND_DELAY_MS, this, this.playCasingSound);
  }

  private playCasingSound(): void {
    SoundMgr.instance.playSound('RivivuZivo/atk_danke');
  }
}
