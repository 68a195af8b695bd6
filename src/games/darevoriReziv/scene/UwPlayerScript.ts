import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Box, DisplayObject, Rectangle } from '#engine';
import { gameClock, Point, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { flash } from '#shell/effects/flash';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { fall } from '#shell/map/fall';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { walk } from '#shell/map/walk';
import type { Component, ProgressBar } from '#toolkit';
import {
  ARMOUR_SLOTS,
  ATTACK_ANIMATION_PREFIX,
  SPEED_JUMP,
  SPEED_PLAYER,
  UwButtonKind,
  UwCamp,
  UwGoodsType,
  UwPlayerAct,
} from '../kinds.ts';
import type { Player } from '../ui/GameDarevoriReziv.gen.ts';
import { Health } from './Health.ts';

const ROLL_SPEED = SPEED_PLAYER * 4;
const ROLL_DURATION_MS = 500;

/** The player can walk during these animations. */
const steerableAnimations: readonly string[] = [UwPlayerAct.Idle, UwPlayerAct.Move, UwPlayerAct.Jump];
/** Sounds of bows, crossbows and guns. All swords use `swing`. */
const rangedAttackSounds: Readonly<Record<string, string>> = { gong: 'bow', nu: 'bow', qiang: 'gun' };

/** The player's character. The weapon hits at the end of every attack, jump and roll. */
export class UwPlayerScript extends Script<Player> {
  private readonly m_playerSk = new Figure('DarevoriReziv/nanhai');
  private readonly m_speed = new Point();
  private m_wallRect: readonly Box[] = [];
  private m_buildings: readonly DisplayObject[] = [];
  private m_isRoll = false;
  private m_lastAct = '';
  private m_wp: UiWorldWp | undefined;
  private health!: Health;
  /** 1 is right, -1 is left. */
  facing = 1;
  private isOnGround = false;
  /** True from the player's death until the revival. */
  private isDefeated = false;

  constructor(
    private readonly m_gameComp: Component,
    private readonly m_hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    this.owner.m_sk.addChild(this.m_playerSk);
    this.m_playerSk.listen('stopped', this, this.onStopped);
    this.health = this.owner.addScript(new Health(this.m_hpBar));
    this.onWearEquip();
    this.playAct(UwPlayerAct.Idle);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_UIWORD_EVENT, this, this.onButtonEvent);
    EventBus.On(EventNames.MVC_UIWORD_WEAR_EQUIP, this, this.onWearEquip);
    EventBus.On(EventNames.MVC_UIWORD_REVIVE, this, this.onRevive);
  }

  get hitRect(): Rectangle {
    return this.owner.boundsInParent();
  }

  get isGunner(): boolean {
    return this.m_wp?.Act === 'qiang';
  }

  /** Puts the player on a map with full health, facing the monsters on the right. */
  enterMap(map: Component, x: number, y: number): void {
    this.findWallsAndBuildings(map);
    this.owner.moveTo(x, y);
    this.m_speed.set(0, 0);
    this.facing = 1;
    this.onRevive();
  }

  /** The names of their parts contain "wall" and "jz". */
  private findWallsAndBuildings(map: Component): void {
    const walls = map.childrenNamedLike('wall');
    this.m_wallRect = walls.map((wall) => wall.boundsInParent());
    this.m_buildings = map.childrenNamedLike('jz').filter((child) => !walls.includes(child));
  }

  override update(): void {
    const { owner, m_speed, m_wallRect } = this;
    this.isOnGround = fall(owner, m_speed, m_wallRect);
    walk(owner, m_speed.x, 0, m_wallRect);
    this.m_playerSk.scaleX = this.facing;
    scrollMapTo(this.m_gameComp, owner);
    // While the player is in front of a building, there is a button to enter it.
    EventBus.Send(EventNames.MVC_UIWORD_BUILDING_EVENT, [this.touchedBuilding?.name ?? null]);
  }

  private get touchedBuilding(): DisplayObject | undefined {
    const playerArea = this.hitRect;
    return this.m_buildings.find((building) => overlap(building.boundsInParent(), playerArea));
  }

  // ---- Moving

  /** Called in every step while the joystick is held, so its direction counts again after an attack or a roll. */
  private onJoystickMove(angle: number): void {
    if (this.m_isRoll || this.isDefeated) return;
    const canWalk = steerableAnimations.includes(this.m_lastAct);
    const direction = canWalk ? Math.sign(horizontalPartOf(angle)) : 0;
    this.m_speed.x = direction * SPEED_PLAYER;
    if (direction) this.facing = direction;
    if (canWalk && this.isOnGround) this.playAct(direction ? UwPlayerAct.Move : UwPlayerAct.Idle);
  }

  private jump(): void {
    if (!this.isOnGround) return;
    this.isOnGround = false;
    this.m_speed.y = SPEED_JUMP;
    this.playAct(UwPlayerAct.Jump);
    SoundMgr.instance.playSound('DarevoriReziv/jump');
  }

  /** During a roll, the player can neither turn nor attack. */
  private roll(): void {
    if (this.m_isRoll) return;
    this.playAct(UwPlayerAct.Roll);
    this.m_isRoll = true;
    this.m_speed.x = ROLL_SPEED * this.facing;
    SoundMgr.instance.playSound('DarevoriReziv/roll');
    gameClock.once(ROLL_DURATION_MS, this, this.endRoll);
  }

  private endRoll(): void {
    gameClock.clear(this, this.endRoll);
    this.m_isRoll = false;
    this.m_speed.x = 0;
    this.playAct(UwPlayerAct.Idle);
  }

  // ---- Actions

  private onButtonEvent(kind: UwButtonKind): void {
    if (this.isDefeated) return;
    if (kind === UwButtonKind.BtnAtk) this.attack();
    else if (kind === UwButtonKind.BtnJump) this.jump();
    else if (kind === UwButtonKind.BtnRoll) this.roll();
    else if (kind === UwButtonKind.BtnHp) this.health.heal();
  }

  /** Called in every step while the button is held. An attack that is already running continues. */
  private attack(): void {
    const attackName = this.m_wp?.Act;
    if (!attackName || !this.playAct(ATTACK_ANIMATION_PREFIX + attackName)) return;
    SoundMgr.instance.playSound(`DarevoriReziv/${rangedAttackSounds[attackName] ?? 'swing'}`);
  }

  /** Returns whether the animation has started. No animation can start during a roll or after the player's death. */
  private playAct(name: string): boolean {
    if (this.m_isRoll || this.isDefeated || name === this.m_lastAct) return false;
    const isLooped = name === UwPlayerAct.Idle || name === UwPlayerAct.Move;
    this.m_lastAct = name;
    this.m_playerSk.play(name, isLooped);
    return true;
  }

  /** An animation has ended, so the weapon hits now. */
  private onStopped(): void {
    if (this.isDefeated) return;
    this.createHitArea();
    this.playAct(UwPlayerAct.Idle);
  }

  /** Hits everything in front of the player, or shoots a projectile from the middle of the body. */
  private createHitArea(): void {
    if (!this.m_wp) return;
    const { x, y, width, height } = this.owner;
    const { Width = 0, Height = 0, Type, Atk = 0 } = this.m_wp;
    const isMelee = Type === UwGoodsType.JZ;
    // The area extends from here in the direction `facing`, and upwards from `bottomY`.
    const middleX = x + width / 2;
    const bottomY = y + (isMelee ? height : height / 2);
    const area = [middleX, bottomY, Width, Height] as const;
    EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [...area, Type, this.facing, Atk, UwCamp.My]);
  }

  // ---- Equipment

  private onWearEquip(): void {
    const { sys_UiWorldWp } = TableMgr.inst;
    this.holdWeapon(sys_UiWorldWp.getData(GameData.inst.UiWordWeapon));
    this.putOnArmour(sys_UiWorldWp.getData(GameData.inst.UiWordEquip));
  }

  /** The column `Act` also names the slot of the figure that shows the weapon. */
  private holdWeapon(weapon: UiWorldWp | undefined): void {
    const { m_playerSk, m_wp: oldWeapon } = this;
    if (oldWeapon?.Act) m_playerSk.setSlotPicture(oldWeapon.Act);
    this.m_wp = weapon;
    m_playerSk.skin = weapon?.Skin ?? 'default';
    if (weapon?.Act) m_playerSk.setSlotPicture(weapon.Act, weapon.Res);
  }

  private putOnArmour(armour: UiWorldWp | undefined): void {
    for (const slot of ARMOUR_SLOTS) this.m_playerSk.setSlotPicture(slot, armour && `${armour.Res}/${slot}`);
    this.health.setArmour(armour);
  }

  // ---- Death and revival

  /** Returns whether the player has died. */
  beAtk(damage: number): boolean {
    flash(this.m_playerSk);
    return this.health.takeDamage(damage);
  }

  die(): void {
    this.endRoll();
    this.playAct(UwPlayerAct.Fallen);
    this.isDefeated = true;
    this.m_speed.x = 0;
  }

  /** The player has watched a video after a defeat, or has entered a map. */
  private onRevive(): void {
    this.isDefeated = false;
    this.endRoll();
    this.health.restoreFullHp();
  }
}
