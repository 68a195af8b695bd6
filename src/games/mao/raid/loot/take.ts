import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { GUN_BULLETS } from '../weapons/Magazine.ts';

/** Whether something is light enough for what room there is. */
export const fits = ({ type, id, num }: TypedStack): boolean => GameData.inst.hasRoomFor(type, id, num);

/** Whether a new gun would take the place of one with accessories: during a raid they are gone with it. */
export function losesAccessories(): boolean {
  const { Gun_1, Gun_2 } = GameData.inst.WearEq;
  return Gun_1 && Gun_2 ? Gun_1.Accessorys.some((id) => (id ?? 0) > 0) : false;
}

/** Puts something out of a crate into the package, with a gun some bullets; false for what is too heavy. */
export function take({ type, id, num }: TypedStack, checkWeight = true): boolean {
  if (!GameData.inst.addMaoGoodsToPackage(type, id, num, checkWeight)) return false;
  SoundMgr.instance.playSound('Dav/getGoods');
  if (type === MaoGoodsType.Goods_qx)
    GameData.inst.addMaoGoodsToPackage(MaoGoodsType.Goods_zd, GUN_BULLETS.id, GUN_BULLETS.num);
  return true;
}
