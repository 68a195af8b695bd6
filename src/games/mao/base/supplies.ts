/*
 * Reads from the save data which guns the cat holds, and how many bullets for a gun are carried or
 * stored.
 */
import type { MaoGun } from '#core/rows/dav';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';

/** What the cat holds, the first gun first. */
export function heldArms(): MaoGun[] {
  // An empty slot adds nothing, so a lone second gun comes first in the result.
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return [Gun_1, Gun_2].flatMap((gun) => gun?.GunData ?? []);
}

export const carriedBullets = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getPackage(MaoGoodsType.Goods_zd, Bullet);

export const storedBullets = ({ Bullet }: Pick<MaoGun, 'Bullet'>): number =>
  GameData.inst.getWarehouse(MaoGoodsType.Goods_zd).find(({ id }) => id === Bullet)?.num ?? 0;
