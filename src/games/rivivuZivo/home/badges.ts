import { TableMgr } from '#core/TableMgr';
import { RivivuZivoItemType } from '../kinds.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { ownedWeaponsOf } from '../weapons.ts';
import { levelUpPrice, maxRoleLevel } from './degrees.ts';
import { canPayWithGoods, canPayWithMoney } from './money.ts';

/** Number of different goods in the bag that the player can only sell. Goods that pay for skins don't count. */
export const countSellableStacks = ({ bag }: SavedPlayer): number =>
  bag.filter(({ type }) => type === RivivuZivoItemType.Sell).length;

/** Whether the player can afford a weapon that is stronger than all owned ones. */
export function canBuyBetterWeapon(player: SavedPlayer): boolean {
  const highestOwnedAttack = Math.max(0, ...ownedWeaponsOf(player).map(({ Atk }) => Atk));
  return TableMgr.inst.sys_RivivuZivoEq
    .getArr()
    .some((weapon) => weapon.Atk > highestOwnedAttack && canPayWithMoney(player, weapon));
}

export const canLevelUp = (player: SavedPlayer): boolean =>
  player.level < maxRoleLevel() && canPayWithMoney(player, levelUpPrice(player.level));

export const canAffordNewSkin = (player: SavedPlayer): boolean =>
  TableMgr.inst.sys_RivivuZivoRoleSkin
    .getArr()
    .filter(({ ID }) => !player.ownsSkin(ID))
    .some((skin) => canPayWithMoney(player, skin) || canPayWithGoods(player, skin));
