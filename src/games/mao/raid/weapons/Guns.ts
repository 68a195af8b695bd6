import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType, MaoGunRecord } from '#savedata/parts/DavGoods';
import { GoodsType } from '../../goods/GoodsType.ts';
import { pictureUrl } from '../../goods/goods.ts';
import { isMelee, pickRandomTopGun } from '../../goods/guns.ts';
import { isMechaWorn } from '../../goods/worn.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import { MapGift } from '../actors/MaoPlayerScript.ts';
import type { Aim } from './Aim.ts';
import type { GunHand, Magazine } from './Magazine.ts';
import { BULLETS_WITH_GUN } from './Magazine.ts';

/** Time between the bullets of one shot. */
const BULLET_INTERVAL_MS = 100;
const RELOAD_SOUND_COUNT = 4;

export type AttackProblem = 'gun' | 'bullets' | 'rounds' | 'change';

/** The cat's two guns: switches between them, fires and reloads. */
export class Guns extends Script<HeroView> {
  /** The gun that the cat is holding. */
  private m_gunIndex: GunHand = 1;
  /** The table row of the held gun. */
  private m_gunData: MaoGun | null = null;
  /** Damage per bullet, including accessories. */
  private m_atk = 0;
  /** Time between two shots in milliseconds, including accessories. */
  private m_shootSpeed = 0;
  /** Time to reload in milliseconds, including accessories. */
  private m_fillingTime = 0;
  /** Game time of the latest shot. */
  private m_shootTime = Number.NEGATIVE_INFINITY;
  /** Whether the cat has picked up the supply of endless bullets. */
  private m_hasZyGift = false;
  private isTriggerHeld = false;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly aim: Aim,
    private readonly magazines: Readonly<Record<GunHand, Magazine>>,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_GUN_CHANGE, this, this.onGunChanged);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    EventBus.On(EventNames.MVC_Wear_EQ, this, this.onWearEq);
    EventBus.On(EventNames.MVC_Mao_PICK_GOODS, this, this.onPickGoods);
    EventBus.On(EventNames.MVC_DEL_PACKAGE, this, this.showMagazines);
    EventBus.On(EventNames.MVC_GAME_ZY_GIFT, this, this.onZYGift);
    EventBus.On(EventNames.MVC_GAME_MAP_GIFT, this, this.onMapGift);
    this.refillBothGuns();
  }

  /** Puts the remaining bullets back into the package when the raid ends. */
  override destroy(): void {
    for (const magazine of this.bothMagazines) magazine.returnBullets();
  }

  // ---- The gun in hand

  private get heldGunMagazine(): Magazine {
    return this.magazines[this.m_gunIndex];
  }

  /**
   * Why the cat can't attack, or null if it can. `gun`: this hand is empty; `rounds`: the gun has to be reloaded;
   * `change`: only the other weapon is usable; `bullets`: there are no bullets left.
   */
  get attackProblem(): AttackProblem | null {
    const { heldGunMagazine: magazine, m_hasZyGift: hasEndlessBullets } = this;
    if (isMechaWorn()) return null;
    if (!magazine.gun) return 'gun';
    if (hasEndlessBullets || magazine.canAttack) return null;
    if (magazine.carriedBullets) return 'rounds';
    return this.bothMagazines.some(({ canAttack }) => canAttack) ? 'change' : 'bullets';
  }

  private get bothMagazines(): readonly Magazine[] {
    return [this.magazines[1], this.magazines[2]];
  }

  /** The cat takes the gun of this hand and reloads it. It keeps firing if the button is held. */
  private onGunChanged(hand: GunHand): void {
    const { gun } = this.magazines[hand];
    if (!gun) return;
    this.m_gunIndex = hand;
    if (!isMechaWorn()) this.showHeldGun(gun.GunData);
    this.initGunData(gun);
    this.refillHeldGun();
    this.fireWhileHeld();
  }

  private showHeldGun(gun: MaoGun): void {
    const { m_sk, m_gun } = this.owner;
    m_sk.selectedPage = isMelee(gun) ? 'melee' : 'gun';
    m_gun.icon = pictureUrl(gun.Icon);
  }

  /** Uses the values of a gun, improved by its accessories. None of them changes the range. */
  private initGunData({ GunData, Accessorys }: MaoGunRecord): void {
    this.m_gunData = GunData;
    let damage = GunData.Atk;
    let shotIntervalMs = GunData.ShootInterval * 1000;
    let reloadMs = GunData.ReloadTime * 1000;
    for (const id of Accessorys) {
      const accessory = TableMgr.inst.sys_Accessory.getData(id ?? 0);
      const { AtkR = 0, ShootS = 0, ReloadR = 0 } = accessory ?? {};
      damage *= 1 + AtkR;
      shotIntervalMs *= 1 - ShootS;
      reloadMs *= 1 - ReloadR;
    }
    this.m_atk = damage;
    this.m_shootSpeed = shotIntervalMs;
    this.m_fillingTime = reloadMs;
    this.aim.aimRange = GunData.AimRange;
  }

  /** Reloads the guns in these hands. */
  private addMagazineBt(...hands: readonly GunHand[]): void {
    for (const hand of hands) this.magazines[hand].refill();
    this.showMagazines();
  }

  private refillBothGuns(): void {
    this.addMagazineBt(1, 2);
  }

  private showMagazines(): void {
    for (const magazine of this.bothMagazines) magazine.showOnButton(this.m_hasZyGift);
  }

  // ---- Firing

  private onAtkDown(pressed: boolean): void {
    this.isTriggerHeld = pressed;
    this.fireWhileHeld();
  }

  /** Fires as soon as the gun is ready, then repeats at its full rate until the button is released. */
  private fireWhileHeld(): void {
    this.stopFiring();
    if (!this.isTriggerHeld || !this.m_gunData || !this.owner.isHoldingGun) return;
    const msUntilReady = this.m_shootTime + this.m_shootSpeed - gameClock.now;
    if (msUntilReady > 0) gameClock.once(msUntilReady, this, this.fireWhileHeld);
    else this.startFiring();
  }

  private stopFiring(): void {
    gameClock.clear(this, this.fireWhileHeld);
    gameClock.clear(this, this.shoot);
  }

  private startFiring(): void {
    gameClock.loop(this.m_shootSpeed, this, this.shoot);
    this.shoot();
  }

  private get canShoot(): boolean {
    return !this.player.isDown && (this.m_hasZyGift || this.heldGunMagazine.loadedBullets > 0);
  }

  /** Fires all bullets of a shot, one after the other. */
  private shoot(): void {
    if (!this.m_gunData || !this.canShoot) return;
    this.m_shootTime = gameClock.now;
    this.shootOne();
    for (let i = 1; i < this.m_gunData.ShootNum; i++)
      gameClock.once(BULLET_INTERVAL_MS * i, this, () => this.shootOne());
  }

  private shootOne(): void {
    if (!this.m_gunData || !this.canShoot) return;
    if (!this.m_hasZyGift) this.useBullet();
    this.owner.m_gun.playShotAnimation();
    this.aim.shoot(this.m_atk, this.m_gunData.ID);
    this.owner.ejectCasing();
  }

  private useBullet(): void {
    this.heldGunMagazine.useBullet();
    if (this.heldGunMagazine.loadedBullets === 0) this.reload();
  }

  private reload(): void {
    SoundMgr.instance.playSound('Dav/reload', RELOAD_SOUND_COUNT);
    gameClock.once(this.m_fillingTime, this, this.refillHeldGun);
  }

  private refillHeldGun(): void {
    this.addMagazineBt(this.m_gunIndex);
  }

  // ---- New guns and bullets

  /** Switches to the other hand if this one is empty now. */
  private onWearEq(): void {
    const otherHand = this.m_gunIndex === 1 ? 2 : 1;
    const hand = this.heldGunMagazine.gun ? this.m_gunIndex : otherHand;
    if (this.magazines[hand].gun) EventBus.Send(EventNames.MVC_GUN_CHANGE, [hand]);
    this.addMagazineBt(otherHand);
  }

  /** Equips a new gun at once if a hand is free. Otherwise reloads both guns, because new guns also bring bullets. */
  private onPickGoods(type: MaoGoodsType, id: number): void {
    const isGun = type === GoodsType.Weapon;
    const hasFreeHand = this.bothMagazines.some(({ gun }) => !gun);
    if (isGun && hasFreeHand) this.equipCarriedGun(id);
    else if (isGun || type === GoodsType.Bullet) this.refillBothGuns();
  }

  private equipCarriedGun(id: number): void {
    GameData.inst.wearGameEq(GoodsType.Weapon, id);
    GameData.inst.delPackage(GoodsType.Weapon, id, 1);
    EventBus.Send(EventNames.MVC_Wear_EQ);
  }

  /** Equips the gun from a gift box. */
  private onMapGift(giftType: number): void {
    if (giftType !== MapGift.Gun) return;
    const gun = pickRandomTopGun();
    if (!gun) return;
    const { id: bulletId, num: bulletCount } = BULLETS_WITH_GUN;
    GameData.inst.wearGameEq(GoodsType.Weapon, gun.ID);
    const checksWeight = false;
    GameData.inst.addMaoGoodsToPackage(GoodsType.Bullet, bulletId, bulletCount, checksWeight);
    EventBus.Send(EventNames.MVC_Wear_EQ);
  }

  /** Called when the player has picked up the supply of endless bullets. */
  private onZYGift(): void {
    this.m_hasZyGift = true;
    this.showMagazines();
  }
}
