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
  private count = 0;
  private bulletId = 0;

  constructor(
    private readonly hand: Hand,
    private readonly button: GunSlot,
  ) {}

  get gun(): MaoGunRecord | null {
    return gunIn(this.hand);
  }

  get rounds(): number {
    return this.count;
  }

  /** How many more of its bullets are in the package; a blade never runs out. */
  get reserve(): number {
    const { gun } = this;
    if (gun?.GunData.GunType === GunType.Melee) return Number.POSITIVE_INFINITY;
    return gun ? GameData.inst.getPackage(MaoGoodsType.Goods_zd, gun.GunData.Bullet) : 0;
  }

  takeOne(): void {
    this.count--;
    this.button.text = `${this.count}`;
  }

  /** Puts back what is in it and takes as many as fit and are there. */
  refill(): void {
    this.giveBack();
    const { gun } = this;
    const bullet = gun && TableMgr.inst.sys_MaoBullet.getData(gun.GunData.Bullet);
    if (!bullet) return;
    this.bulletId = bullet.ID;
    this.count = Math.min(GameData.inst.getPackage(MaoGoodsType.Goods_zd, bullet.ID), sizeOf(gun));
    if (this.count) GameData.inst.delPackage(MaoGoodsType.Goods_zd, bullet.ID, this.count);
  }

  giveBack(): void {
    GameData.inst.addMaoGoodsToPackage(MaoGoodsType.Goods_zd, this.bulletId, this.count);
    this.count = 0;
  }

  show(): void {
    const { button, gun, reserve } = this;
    const counts = gun !== null && Number.isFinite(reserve);
    button.icon = pictureOf(gun?.GunData.Icon);
    button.text = counts ? `${this.count}` : '';
    button.m_reserveNum.text = counts ? `/${reserve}` : '';
  }
}

/** A larger magazine holds a share more. */
function sizeOf({ GunData, Accessorys }: MaoGunRecord): number {
  const { MagazineR = 0 } = TableMgr.inst.sys_Accessory.getData(Accessorys[MaoAccType.Acc_dx] ?? 0) ?? {};
  return Math.floor(GunData.Magazine * (1 + MagazineR));
}
