import type { UiWorldLevelWnd, UiWorldWp } from '#core/rows/darevoriReziv';
import { GameData } from '#savedata/GameData';
import { COINS_ID, getWpListByType, numbersOf } from './goods.ts';
import { UwGoodsType } from './kinds.ts';
import { dropsGoods, winnableLevels } from './levels.ts';

/** How the player gets stronger right now. */
export interface Upgrade {
  readonly action: 'wear' | 'buy';
  readonly goods: UiWorldWp;
}

/** What can be worn in one place, and what makes one thing better than another there. */
interface EquipmentSlot {
  readonly rows: readonly UiWorldWp[];
  readonly equippedId: number;
  readonly powerOf: (row: UiWorldWp) => number;
}

/** A better weapon goes before better armour. */
const equipmentSlots = (): readonly EquipmentSlot[] => [
  {
    rows: [...getWpListByType(UwGoodsType.JZ), ...getWpListByType(UwGoodsType.YC)],
    equippedId: GameData.inst.UiWordWeapon,
    powerOf: ({ Atk = 0 }) => Atk,
  },
  {
    rows: getWpListByType(UwGoodsType.CD),
    equippedId: GameData.inst.UiWordEquip,
    powerOf: ({ Hp = 0 }) => Hp,
  },
];

/** Who buys what is hardly better waits longer for what is. */
const MIN_IMPROVEMENT_FACTOR = 1.2;

/** All that is better than what is worn, the best first. */
function betterItems({ rows, equippedId, powerOf }: EquipmentSlot): UiWorldWp[] {
  const equippedItem = rows.find(({ ID }) => ID === equippedId);
  return rows
    .filter((row) => powerOf(row) > (equippedItem ? powerOf(equippedItem) : 0) * MIN_IMPROVEMENT_FACTOR)
    .sort((a, b) => powerOf(b) - powerOf(a));
}

const isOwned = ({ ID }: UiWorldWp): boolean => GameData.inst.bagHasNum(ID) > 0;

/** At home; null when there is nothing to do but to open the gate. */
export function nextUpgrade(): Upgrade | null {
  for (const slot of equipmentSlots()) {
    const best = betterItems(slot).find((row) => isOwned(row) || canAfford(row));
    if (best) return { action: isOwned(best) ? 'wear' : 'buy', goods: best };
  }
  return null;
}

// ---- Prices

/** What the player has of something that the shop takes, and how much it takes. */
interface Price {
  readonly id: number;
  readonly owned: number;
  readonly needed: number;
}

function pricesOf({ Coin, Exchange = [] }: UiWorldWp): Price[] {
  const { inst } = GameData;
  const materials = Exchange.map(numbersOf).map(([id = 0, needed = 0]) => ({
    id,
    owned: inst.bagHasNum(id),
    needed,
  }));
  return [{ id: COINS_ID, owned: inst.UIWordCoin, needed: Coin }, ...materials];
}

/** Whether the shop would give it for what the player has. */
export const canAfford = (row: UiWorldWp): boolean =>
  pricesOf(row).every(({ owned, needed }) => owned >= needed);

interface SavingGoal extends Price {
  readonly goods: UiWorldWp;
}

/** The improvement that the player is nearest to, and what he lacks most for it: if possible, something that he can win. */
export function savingGoal(): SavingGoal | undefined {
  const levels = winnableLevels();
  const ownedShare = ({ owned, needed }: Price) => (needed ? owned / needed : 1);
  const priority = (price: Price) =>
    ownedShare(price) + Number(levels.some((level) => dropsGoods(level, price.id)));
  return equipmentSlots()
    .flatMap(betterItems)
    .flatMap((goods) => {
      const [scarcestPrice] = pricesOf(goods).sort((a, b) => ownedShare(a) - ownedShare(b));
      return scarcestPrice ? [{ ...scarcestPrice, goods }] : [];
    })
    .sort((a, b) => priority(b) - priority(a))[0];
}

/** The hardest level that is fair and gives what the player saves for. */
export function recommendedLevel(): UiWorldLevelWnd | undefined {
  const levels = winnableLevels();
  const { id = COINS_ID } = savingGoal() ?? {};
  return levels.findLast((level) => dropsGoods(level, id)) ?? levels.at(-1);
}
