import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import type { MaoGunRecord } from '#savedata/parts/DavGoods';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { pictureOf } from '../../goods/goods.ts';
import { GunType, pickRandomTopGun } from '../../goods/guns.ts';
import type { HeroView } from '../actors/HeroView.ts';
import type { MaoPlayerScript } from '../actors/MaoPlayerScript.ts';
import { MapGift } from '../actors/MaoPlayerScript.ts';
import type { Aim } from './Aim.ts';
import type { Hand, Magazine } from './Magazine.ts';
import { GUN_BULLETS } from './Magazine.ts';

/** Between the bullets of one shot. */
const BULLET_MS = 100;
const RELOAD_CLICKS = 4;

/** The cat's two guns: which one is in hand, how it fires, and where its bullets come from. */
export class Guns extends Script<HeroView> {
  private m_gunIndex: Hand = 1;
  private m_gunData: MaoGun | null = null;
  private m_atk = 0;
  private m_shootSpeed = 0;
  private m_fillingTime = 0;
  private m_shootTime = Number.NEGATIVE_INFINITY;
  /** Bullets without end. */
  private m_hasZyGift = false;
  private isHeld = false;

  constructor(
    private readonly player: MaoPlayerScript,
    private readonly aim: Aim,
    private readonly magazines: Readonly<Record<Hand, Magazine>>,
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
    this.addMagazineBt(1, 2);
  }

  /** Whatever is left in the guns goes home. */
  override destroy(): void {
    for (const magazine of this.all) magazine.giveBack();
  }

  // ---- The gun in hand

  private get magazine(): Magazine {
    return this.magazines[this.m_gunIndex];
  }

  /** What the cat needs before it can fight. */
  get lacks(): 'gun' | 'bullets' | 'rounds' | 'change' | null {
    const { gun, rounds, reserve } = this.magazine;
    if (GameData.inst.wearJJ) return null;
    if (!gun) return 'gun';
    if (this.m_hasZyGift || rounds > 0 || gun.GunData.GunType === GunType.Melee) return null;
    if (reserve) return 'rounds';
    return this.all.some(canStrike) ? 'change' : 'bullets';
  }

  private get all(): readonly Magazine[] {
    return [this.magazines[1], this.magazines[2]];
  }

  private onGunChanged(slot: Hand): void {
    const { gun } = this.magazines[slot];
    if (!gun) return;
    this.m_gunIndex = slot;
    this.m_gunData = gun.GunData;
    if (!GameData.inst.wearJJ) this.show(gun.GunData);
    this.initGunData(gun);
    this.addMagazineBt(slot);
    this.pull();
  }

  private show({ GunType: type, Icon }: MaoGun): void {
    const { m_sk, m_gun } = this.owner;
    m_sk.selectedPage = type === GunType.Melee ? 'melee' : 'gun';
    m_gun.icon = pictureOf(Icon);
  }

  /** Each accessory changes what those before it have left. None makes a gun aim farther. */
  private initGunData({ GunData, Accessorys }: MaoGunRecord): void {
    this.m_atk = GunData.Atk;
    this.m_shootSpeed = GunData.ShootInterval * 1000;
    this.m_fillingTime = GunData.ReloadTime * 1000;
    this.aim.range = GunData.AimRange;
    for (const id of Accessorys) {
      const accessory = TableMgr.inst.sys_Accessory.getData(id ?? 0);
      const { AtkR = 0, ShootS = 0, ReloadR = 0 } = accessory ?? {};
      this.m_atk *= 1 + AtkR;
      this.m_shootSpeed *= 1 - ShootS;
      this.m_fillingTime *= 1 - ReloadR;
    }
  }

  private addMagazineBt(...slots: readonly Hand[]): void {
    for (const slot of slots) this.magazines[slot].refill();
    this.showMagazines();
  }

  private showMagazines(): void {
    for (const magazine of this.all) magazine.show();
  }

  // ---- Firing

  private onAtkDown(pressed: boolean): void {
    this.isHeld = pressed;
    this.pull();
  }

  /** The first shot comes as soon as the gun is ready, and the others as fast as it can, for as long as it is held. */
  private pull(): void {
    gameClock.clear(this, this.pull);
    gameClock.clear(this, this.shoot);
    if (!this.isHeld || !this.m_gunData || this.owner.m_sk.selectedPage !== 'gun') return;
    const wait = this.m_shootTime + this.m_shootSpeed - gameClock.now;
    if (wait > 0) {
      gameClock.once(wait, this, this.pull);
      return;
    }
    gameClock.loop(this.m_shootSpeed, this, this.shoot);
    this.shoot();
  }

  private get canShoot(): boolean {
    return !this.player.isDown && (this.m_hasZyGift || this.magazine.rounds > 0);
  }

  private shoot(): void {
    if (!this.m_gunData || !this.canShoot) return;
    this.m_shootTime = gameClock.now;
    this.shootOne();
    for (let i = 1; i < this.m_gunData.ShootNum; i++)
      gameClock.once(BULLET_MS * i, this, () => this.shootOne());
  }

  private shootOne(): void {
    if (!this.m_gunData || !this.canShoot) return;
    if (!this.m_hasZyGift) {
      this.magazine.takeOne();
      if (this.magazine.rounds === 0) this.reload();
    }
    this.owner.m_gun.m_t0.play();
    this.aim.shoot(this.m_atk, this.m_gunData.ID);
    this.owner.throwCase();
  }

  private reload(): void {
    SoundMgr.instance.playSound('Dav/reload', RELOAD_CLICKS);
    gameClock.once(this.m_fillingTime, this, this.endReload);
  }

  private endReload(): void {
    this.addMagazineBt(this.m_gunIndex);
  }

  // ---- New guns and bullets

  /** The other hand may hold the only gun now. */
  private onWearEq(): void {
    const other = this.m_gunIndex === 1 ? 2 : 1;
    const hand = this.magazine.gun ? this.m_gunIndex : other;
    if (this.magazines[hand].gun) EventBus.Send(EventNames.MVC_GUN_CHANGE, [hand]);
    this.addMagazineBt(other);
  }

  /** A gun goes into an empty hand at once; bullets go into the guns, also those that come with a gun. */
  private onPickGoods(type: MaoGoodsType, id: number): void {
    const hasFreeHand = this.all.some(({ gun }) => !gun);
    if (type === MaoGoodsType.Goods_qx && hasFreeHand) {
      GameData.inst.wearGameEq(type, id);
      GameData.inst.delPackage(type, id, 1);
      EventBus.Send(EventNames.MVC_Wear_EQ);
    } else if (type === MaoGoodsType.Goods_zd || type === MaoGoodsType.Goods_qx) this.addMagazineBt(1, 2);
  }

  private onMapGift(kind: number): void {
    const gun = kind === MapGift.Gun ? pickRandomTopGun() : null;
    if (!gun) return;
    GameData.inst.wearGameEq(MaoGoodsType.Goods_qx, gun.ID);
    GameData.inst.addMaoGoodsToPackage(MaoGoodsType.Goods_zd, GUN_BULLETS.id, GUN_BULLETS.num, false);
    EventBus.Send(EventNames.MVC_Wear_EQ);
  }

  private onZYGift(): void {
    this.m_hasZyGift = true;
  }
}

/** Whether an arm does harm as it is. */
const canStrike = ({ gun, rounds }: Magazine) => rounds > 0 || gun?.GunData.GunType === GunType.Melee;
