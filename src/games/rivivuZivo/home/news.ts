import { TableMgr } from '#core/TableMgr';
import type { Belongings } from '../Belongings.ts';
import { WAREHOUSE_SLOTS } from '../constants.ts';
import { RivivuZivoItemType } from '../kinds.ts';
import { priceOfRise, topLevel } from './degrees.ts';
import { canPay } from './money.ts';

/** Kinds of goods in the bag that are there to be sold. What is collected for skins is not. */
export const countToSell = ({ bag }: Belongings): number =>
  bag.filter(({ type }) => type === RivivuZivoItemType.Sell).length;

/** Whether there is a weapon to buy that is better than all that are there. */
export function canBuyBetterWeapon(owner: Belongings): boolean {
  const weapons = TableMgr.inst.sys_RivivuZivoEq;
  const best = Math.max(...weaponsOf(owner).map((id) => weapons.getData(id)?.Atk ?? 0));
  return weapons.getArr().some((weapon) => weapon.Atk > best && canPay(owner, weapon));
}

export const hasWeapon = (owner: Belongings): boolean =>
  weaponsOf(owner).some((id) => TableMgr.inst.sys_RivivuZivoEq.getData(id));

/** Ids of all that he has, in the hand, the bag or the warehouse; some are of other things. */
function weaponsOf(owner: Belongings): number[] {
  const stored = Array.from({ length: WAREHOUSE_SLOTS }, (_, slot) => owner.stored(slot)?.id ?? 0);
  return [owner.weapon, ...owner.bag.map(({ id }) => id), ...stored];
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
