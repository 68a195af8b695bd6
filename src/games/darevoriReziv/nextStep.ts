import type { UiWorldLevelWnd, UiWorldWp } from '#core/rows/darevoriReziv';
import { GameData } from '#savedata/GameData';
import { COINS_ID, getWpListByType, parseNumbers } from './goods.ts';
import { UwGoodsType } from './kinds.ts';
import { canDropItem, winnableLevels } from './levels.ts';

/** Something that would make the player stronger right now. If they own the item, they only need to equip it. */
export interface Upgrade {
  readonly action: 'wear' | 'buy';
  readonly goods: UiWorldWp;
}

/** The player can equip one item in each slot. There is a slot for weapons and one for armour. */
interface EquipmentSlot {
  readonly items: readonly UiWorldWp[];
  readonly equippedId: number;
  /** Returns the value by which the items of the slot are compared. */
  readonly powerOf: (row: UiWorldWp) => number;
}

/** Weapons come first, so they are recommended before armour. */
const equipmentSlots = (): readonly EquipmentSlot[] => [
  {
    items: [...getWpListByType(UwGoodsType.JZ), ...getWpListByType(UwGoodsType.YC)],
    equippedId: GameData.inst.UiWordWeapon,
    powerOf: ({ Atk = 0 }) => Atk,
  },
  {
    items: getWpListByType(UwGoodsType.CD),
    equippedId: GameData.inst.UiWordEquip,
    powerOf: ({ Hp = 0 }) => Hp,
  },
];

/**
 * An item is recommended only if it is this many times as strong as the equipped one. For smaller improvements, it is
 * better to save the money.
 */
const MIN_IMPROVEMENT_FACTOR = 1.2;

/** Returns items that are clearly stronger than the equipped one, the strongest first. */
function betterItems({ items, equippedId, powerOf }: EquipmentSlot): UiWorldWp[] {
  const equippedItem = items.find(({ ID }) => ID === equippedId);
  const equippedPower = equippedItem ? powerOf(equippedItem) : 0;
  return items
    .filter((item) => powerOf(item) > equippedPower * MIN_IMPROVEMENT_FACTOR)
    .sort((a, b) => powerOf(b) - powerOf(a));
}

const isOwned = ({ ID }: UiWorldWp): boolean => GameData.inst.bagHasNum(ID) > 0;

/** Returns a better item that the player can equip or buy now, or null if there is none and they should fight. */
export function nextUpgrade(): Upgrade | null {
  for (const slot of equipmentSlots()) {
    const bestAvailable = betterItems(slot).find((item) => isOwned(item) || canAfford(item));
    if (bestAvailable) return { action: isOwned(bestAvailable) ? 'wear' : 'buy', goods: bestAvailable };
  }
  return null;
}

// ---- Prices

/** A part of an item's price: coins or a material, and how much of it the player has. */
interface PricePart {
  readonly id: number;
  readonly owned: number;
  readonly needed: number;
}

/** Returns the coins and materials that an item costs. */
function pricePartsOf({ Coin, Exchange = [] }: UiWorldWp): PricePart[] {
  const { inst } = GameData;
  const materials = Exchange.map(parseNumbers).map(([id = 0, needed = 0]) => ({
    id,
    owned: inst.bagHasNum(id),
    needed,
  }));
  return [{ id: COINS_ID, owned: inst.UIWordCoin, needed: Coin }, ...materials];
}

export const canAfford = (row: UiWorldWp): boolean =>
  pricePartsOf(row).every(({ owned, needed }) => owned >= needed);

/** The item that the player should save for, and the part of its price that they lack most. */
interface SavingGoal {
  readonly goods: UiWorldWp;
  readonly scarcestPart: PricePart;
}

/**
 * Returns the item whose price the player is closest to, among those that are stronger than the equipped ones. Prefers
 * items for which the player can get the missing coins or material in a level that is not too hard.
 */
export function savingGoal(): SavingGoal | undefined {
  const betterGoods = equipmentSlots().flatMap(betterItems);
  const goals = betterGoods.map((goods) => ({ goods, scarcestPart: scarcestPricePartOf(goods) }));
  const levels = winnableLevels();
  return goals.sort((a, b) => priorityOf(b, levels) - priorityOf(a, levels))[0];
}

/** If a level drops the missing coins or material, that counts as much as owning the whole price. */
function priorityOf({ scarcestPart }: SavingGoal, levels: readonly UiWorldLevelWnd[]): number {
  const isObtainable = levels.some((level) => canDropItem(level, scarcestPart.id));
  return ownedShareOfPrice(scarcestPart) + (isObtainable ? 1 : 0);
}

/** Returns the part of an item's price that the player lacks most. */
const scarcestPricePartOf = (goods: UiWorldWp): PricePart =>
  pricePartsOf(goods).reduce((scarcest, price) =>
    ownedShareOfPrice(price) < ownedShareOfPrice(scarcest) ? price : scarcest,
  );

const ownedShareOfPrice = ({ owned, needed }: PricePart): number => (needed ? owned / needed : 1);

/** Returns the hardest winnable level where monsters drop what the player needs for the saving goal. */
export function recommendedLevel(): UiWorldLevelWnd | undefined {
  const levels = winnableLevels();
  const neededId = savingGoal()?.scarcestPart.id ?? COINS_ID;
  return levels.findLast((level) => canDropItem(level, neededId)) ?? levels.at(-1);
}
