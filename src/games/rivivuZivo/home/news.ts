import { TableMgr } from '#core/TableMgr';
import type { Belongings } from '../Belongings.ts';
import { RivivuZivoItemType } from '../kinds.ts';
import { ownedWeapons } from '../weapons.ts';
import { priceOfRise, topLevel } from './degrees.ts';
import { canPay } from './money.ts';

/** Kinds of goods in the bag that are there to be sold. What is collected for skins is not. */
export const countToSell = ({ bag }: Belongings): number =>
  bag.filter(({ type }) => type === RivivuZivoItemType.Sell).length;

/** Whether there is a weapon to buy that is better than all that are there. */
export function canBuyBetterWeapon(owner: Belongings): boolean {
  const best = Math.max(0, ...ownedWeapons(owner).map(({ Atk }) => Atk));
  return TableMgr.inst.sys_RivivuZivoEq.getArr().some((weapon) => weapon.Atk > best && canPay(owner, weapon));
}

export const canRise = (owner: Belongings): boolean =>
  owner.level < topLevel() && canPay(owner, priceOfRise(owner.level));

/** Whether a new skin can be paid, be it with money or with what was collected. */
export const canHaveNewSkin = (owner: Belongings): boolean =>
  TableMgr.inst.sys_RivivuZivoRoleSkin
    .getArr()
    .some(
      (skin) => !owner.hasSkin(skin.ID) && (canPay(owner, skin) || owner.countOf(skin.PayType) >= skin.Price),
    );
