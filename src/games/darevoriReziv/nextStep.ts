import type { UiWorldLevelWnd, UiWorldWp } from '#core/rows/darevoriReziv';
import { GameData } from '#savedata/GameData';
import { COINS, getWpListByType, numbersOf } from './goods.ts';
import { UwGoodsType } from './kinds.ts';
import { fairLevels, gives } from './levels.ts';

/** How the player gets stronger right now. */
export interface Step {
  readonly act: 'wear' | 'buy';
  readonly goods: UiWorldWp;
}

/** What can be worn in one place, and what makes one thing better than another there. */
interface Kind {
  readonly rows: readonly UiWorldWp[];
  readonly worn: number;
  readonly worth: (row: UiWorldWp) => number;
}

/** A better weapon goes before better armour. */
const kinds = (): readonly Kind[] => [
  {
    rows: [...getWpListByType(UwGoodsType.JZ), ...getWpListByType(UwGoodsType.YC)],
    worn: GameData.inst.UiWordWeapon,
    worth: ({ Atk = 0 }) => Atk,
  },
  { rows: getWpListByType(UwGoodsType.CD), worn: GameData.inst.UiWordEquip, worth: ({ Hp = 0 }) => Hp },
];

/** Who buys what is hardly better waits longer for what is. */
const WORTH_IT = 1.2;

/** All that is better than what is worn, the best first. */
function improvements({ rows, worn, worth }: Kind): UiWorldWp[] {
  const now = rows.find(({ ID }) => ID === worn);
  return rows
    .filter((row) => worth(row) > (now ? worth(now) : 0) * WORTH_IT)
    .sort((a, b) => worth(b) - worth(a));
}

const isOwned = ({ ID }: UiWorldWp): boolean => GameData.inst.bagHasNum(ID) > 0;

/** At home; null when there is nothing to do but to open the gate. */
export function nextStep(): Step | null {
  for (const kind of kinds()) {
    const best = improvements(kind).find((row) => isOwned(row) || canGet(row));
    if (best) return { act: isOwned(best) ? 'wear' : 'buy', goods: best };
  }
  return null;
}

// ---- Prices

/** What the player has of something that the shop takes, and how much it takes. */
interface Price {
  readonly id: number;
  readonly has: number;
  readonly needs: number;
}

function pricesOf({ Coin, Exchange = [] }: UiWorldWp): Price[] {
  const { inst } = GameData;
  const materials = Exchange.map(numbersOf).map(([id = 0, needs = 0]) => ({
    id,
    has: inst.bagHasNum(id),
    needs,
  }));
  return [{ id: COINS, has: inst.UIWordCoin, needs: Coin }, ...materials];
}

/** Whether the shop would give it for what the player has. */
export const canGet = (row: UiWorldWp): boolean => pricesOf(row).every(({ has, needs }) => has >= needs);

interface Savings extends Price {
  readonly goods: UiWorldWp;
}

/** The improvement that the player is nearest to, and what he lacks most for it: if possible, something that he can win. */
export function savings(): Savings | undefined {
  const levels = fairLevels();
  const share = ({ has, needs }: Price) => (needs ? has / needs : 1);
  const nearness = (price: Price) => share(price) + Number(levels.some((level) => gives(level, price.id)));
  return kinds()
    .flatMap(improvements)
    .flatMap((goods) => {
      const [lack] = pricesOf(goods).sort((a, b) => share(a) - share(b));
      return lack ? [{ ...lack, goods }] : [];
    })
    .sort((a, b) => nearness(b) - nearness(a))[0];
}

/** The hardest level that is fair and gives what the player saves for. */
export function levelToFight(): UiWorldLevelWnd | undefined {
  const levels = fairLevels();
  const { id = COINS } = savings() ?? {};
  return levels.findLast((level) => gives(level, id)) ?? levels.at(-1);
}
