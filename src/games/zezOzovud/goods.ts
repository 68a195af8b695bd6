import type { Exchange, Food, GodPet, ItemRow, Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { petsOutside } from './petsOutside.ts';

/** What can lie in the bag. */
export type Goods = Weapon | Food | GodPet;

export const pictureOf = (icon: string): string => UIHelper.getItemURL('ZezOzovud', icon);

export function goodsOf({ type, id }: Pick<TypedStack, 'type' | 'id'>): Goods | undefined {
  const { sys_Weapon, sys_Food, sys_GodPet } = TableMgr.inst;
  if (type === GodGoodsType.WP) return sys_Weapon.getData(id);
  return type === GodGoodsType.Food ? sys_Food.getData(id) : sys_GodPet.getData(id);
}

export const weaponOf = (entry: TypedStack | null): Weapon | undefined =>
  entry?.type === GodGoodsType.WP ? TableMgr.inst.sys_Weapon.getData(entry.id) : undefined;

/** How the role looks with that in hand; only weapons are seen there. */
export const roleSkin = (entry: TypedStack | null): string => weaponOf(entry)?.icon ?? 'kongshou';

/** Whether he has some, in the bag or at work. */
export const isOwned = (ware: Goods | Exchange): boolean =>
  GameData.inst.getBag().some((entry) => goodsOf(entry) === ware) ||
  petsOutside().some((id) => TableMgr.inst.sys_GodPet.getData(id) === ware);

/** What somebody gets from goods, as their shop has it. */
export function effectOf(ware: Goods | Exchange): string {
  if ('GetCoinNum' in ware) return `获得${ware.Name}`;
  return 'Hp' in ware ? `加${ware.Hp}最大血量` : `攻击:${ware.Atk}`;
}

/** The same where there is more room. */
export const wholeEffectOf = (ware: Goods | Exchange): string =>
  'Atk' in ware ? `${effectOf(ware)}/秒` : effectOf(ware);

// ---- Coins

/** By coin type. */
export const COIN_NAMES = ['铜币', '银币', '金币', '玉币', '晶币'] as const;

const WAN = 10_000;
/** From here on in whole ten thousands. */
export const coinText = (amount: number): string =>
  amount > WAN ? `${Math.floor(amount / WAN)}万` : `${amount}`;

/** How many pieces the coins of that type pay for. */
export const affordable = ({ CoinType, CoinNum }: ItemRow): number =>
  Math.floor(GameData.inst.getCash(CoinType) / CoinNum);
