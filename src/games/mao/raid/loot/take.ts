import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { GUN_BULLETS } from '../weapons/Magazine.ts';

/** Whether something is light enough for what room there is. */
export const fits = ({ type, id, num }: TypedStack): boolean => GameData.inst.hasRoomFor(type, id, num);

/** Puts something out of a crate into the package, with a gun some bullets; false for what is too heavy. */
export function take({ type, id, num }: TypedStack, checkWeight = true): boolean {
  if (!GameData.inst.addMaoGoodsToPackage(type, id, num, checkWeight)) return false;
  SoundMgr.instance.playSound('Dav/getGoods');
  if (type === MaoGoodsType.Goods_qx)
    GameData.inst.addMaoGoodsToPackage(MaoGoodsType.Goods_zd, GUN_BULLETS.id, GUN_BULLETS.num);
  return true;
}
