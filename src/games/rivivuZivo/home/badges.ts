import { TableMgr } from '#core/TableMgr';
import { RivivuZivoItemType } from '../kinds.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { ownedWeaponsOf } from '../weapons.ts';
import { levelUpPrice, maxLevel } from './degrees.ts';
import { canPay } from './money.ts';

/** Kinds of goods in the bag that are there to be sold. What is collected for skins is not. */
export const countSellableKinds = ({ bag }: SavedPlayer): number =>
  bag.filter(({ type }) => type === RivivuZivoItemType.Sell).length;

/** Whether there is a weapon to buy that is better than all that are there. */
export function canBuyBetterWeapon(player: SavedPlayer): boolean {
  const best = Math.max(0, ...ownedWeaponsOf(player).map(({ Atk }) => Atk));
  return TableMgr.inst.sys_RivivuZivoEq
    .getArr()
    .some((weapon) => weapon.Atk > best && canPay(player, weapon));
}

export const canLevelUp = (player: SavedPlayer): boolean =>
  player.level < maxLevel() && canPay(player, levelUpPrice(player.level));

/** Whether a new skin can be paid, be it with money or with what was collected. */
export const canAffordNewSkin = (player: SavedPlayer): boolean =>
  TableMgr.inst.sys_RivivuZivoRoleSkin
    .getArr()
    .some(
      (skin) =>
        !player.hasSkin(skin.ID) && (canPay(player, skin) || player.countInBag(skin.PayType) >= skin.Price),
    );
