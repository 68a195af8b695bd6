import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { MaoGunRecord } from '#savedata/parts/DavGoods';
import { MaoAccType, MaoGoodsType } from '#savedata/parts/DavGoods';
import { pictureOf } from '../../goods/goods.ts';
import { GunType } from '../../goods/guns.ts';
import type { GunSlot } from '../../ui/DovaVev.gen.ts';

/** The bullets that come with every gun that is found. */
export const GUN_BULLETS = { id: 1, num: 20 } as const;

/** Each hand by the number that the gun buttons send. */
export type Hand = 1 | 2;

export function gunIn(hand: Hand): MaoGunRecord | null {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return (hand === 1 ? Gun_1 : Gun_2) ?? null;
}

/** The bullets in the gun of one hand, shown on its button. They are out of the raid package until they come back. */
export class Magazine {
  /** It may have been taken out of the hand since. */
  private loaded: MaoGunRecord | null = null;

  constructor(
    private readonly hand: Hand,
    private readonly button: GunSlot,
  ) {}

  get gun(): MaoGunRecord | null {
    return gunIn(this.hand);
  }

  get rounds(): number {
    return this.loaded?.rounds ?? 0;
  }

  /** How many more of its bullets are in the package; a blade never runs out. */
  get reserve(): number {
    const { gun } = this;
    if (gun?.GunData.GunType === GunType.Melee) return Number.POSITIVE_INFINITY;
    return gun ? GameData.inst.getPackage(MaoGoodsType.Goods_zd, gun.GunData.Bullet) : 0;
  }

  /** A shot is gone for good, also for whoever closes the game after it. */
  takeOne(): void {
    if (this.loaded) this.loaded.rounds = this.rounds - 1;
    GameData.inst.saveData();
    this.button.text = `${this.rounds}`;
  }

  /** Puts back what is in it and takes as many as fit and are there. */
  refill(): void {
    this.giveBack();
    const { gun, reserve } = this;
    if (!gun || !reserve || !Number.isFinite(reserve)) return;
    this.loaded = gun;
    gun.rounds = Math.min(reserve, sizeOf(gun));
    GameData.inst.delPackage(MaoGoodsType.Goods_zd, gun.GunData.Bullet, gun.rounds);
  }

  giveBack(): void {
    if (this.loaded) unload(this.loaded);
    this.loaded = null;
  }

  show(): void {
    const { button, gun, reserve } = this;
    const counts = gun !== null && Number.isFinite(reserve);
    button.icon = pictureOf(gun?.GunData.Icon);
    button.m_empty.visible = gun === null;
    button.text = counts ? `${this.rounds}` : '';
    button.m_reserveNum.text = counts ? `/${reserve}` : '';
  }
}

/** Puts the bullets of a gun back into the package. */
function unload(gun: MaoGunRecord): void {
  const { rounds, GunData } = gun;
  if (!rounds) return;
  gun.rounds = 0;
  GameData.inst.addMaoGoodsToPackage(MaoGoodsType.Goods_zd, GunData.Bullet, rounds);
}

/** Where no raid runs no gun is loaded, unless the game was closed in the middle of one. */
export function unloadGuns(): void {
  for (const gun of [gunIn(1), gunIn(2)]) if (gun) unload(gun);
}

/** A larger magazine holds a share more. */
function sizeOf({ GunData, Accessorys }: MaoGunRecord): number {
  const { MagazineR = 0 } = TableMgr.inst.sys_Accessory.getData(Accessorys[MaoAccType.Acc_dx] ?? 0) ?? {};
  return Math.floor(GunData.Magazine * (1 + MagazineR));
}
