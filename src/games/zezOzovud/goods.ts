import type { Exchange, Food, GodPet, ItemRow, Weapon } from '#core/rows/zezOzovud';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { placedPetIds } from './placedPets.ts';

/** Table row of an item in the bag. */
export type Goods = Weapon | Food | GodPet;

export const pictureOf = (icon: string): string => UIHelper.getItemURL('ZezOzovud', icon);

export function goodsOf({ type, id }: Pick<TypedStack, 'type' | 'id'>): Goods | undefined {
  const { sys_Weapon, sys_Food, sys_GodPet } = TableMgr.inst;
  if (type === GodGoodsType.WP) return sys_Weapon.getData(id);
  if (type === GodGoodsType.Food) return sys_Food.getData(id);
  return sys_GodPet.getData(id);
}

export const weaponOf = (stack: TypedStack | null): Weapon | undefined =>
  stack?.type === GodGoodsType.WP ? TableMgr.inst.sys_Weapon.getData(stack.id) : undefined;

/** Skin of the player's figure. Only weapons are visible in the hand. */
export const roleSkinHolding = (heldStack: TypedStack | null): string =>
  weaponOf(heldStack)?.icon ?? 'kongshou';

/** Whether the player has at least one piece, in the bag or placed in the scene. */
export const isOwned = (goods: Goods | Exchange): boolean =>
  GameData.inst.getBag().some((stack) => goodsOf(stack) === goods) ||
  placedPetIds().some((id) => TableMgr.inst.sys_GodPet.getData(id) === goods);

/** Describes the effect of an item for the list in the shop. */
export function effectTextOf(goods: Goods | Exchange): string {
  const isExchangeOffer = 'GetCoinNum' in goods;
  if (isExchangeOffer) return `获得${goods.Name}`;
  const isFood = 'Hp' in goods;
  return isFood ? `加${goods.Hp}最大血量` : `攻击:${goods.Atk}`;
}

/** Describes the effect of an item with units, for windows with more space. */
export const detailedEffectTextOf = (goods: Goods | Exchange): string =>
  'Atk' in goods ? `${effectTextOf(goods)}/秒` : effectTextOf(goods);

// ---- Coins

/** Names of the coin types. The index is the type. */
export const COIN_NAMES = ['铜币', '银币', '金币', '玉币', '晶币'] as const;

const TEN_THOUSAND = 10_000;
/** Larger amounts are shown in units of ten thousand, rounded down. */
export const formatCoins = (amount: number): string =>
  amount > TEN_THOUSAND ? `${Math.floor(amount / TEN_THOUSAND)}万` : `${amount}`;

/** Number of pieces that the player can pay for. */
export const affordableCount = ({ CoinType, CoinNum }: ItemRow): number =>
  Math.floor(GameData.inst.getCash(CoinType) / CoinNum);
