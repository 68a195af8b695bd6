import type { UiWorldLevelWnd, UiWorldWp } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { getWaveListByLevel, getWpListByType, numbersOf } from './goods.ts';
import { HP_PLAYER, UwGoodsType } from './kinds.ts';

/** How the player gets stronger right now. */
export interface Advice {
  readonly act: 'wear' | 'buy';
  readonly goods: UiWorldWp;
}

/** At home; null when there is nothing to do but to open the gate. A better weapon goes before better armour. */
export function advise(): Advice | null {
  const { UiWordWeapon, UiWordEquip } = GameData.inst;
  const weapons = [...getWpListByType(UwGoodsType.JZ), ...getWpListByType(UwGoodsType.YC)];
  return (
    better(weapons, UiWordWeapon, ({ Atk = 0 }) => Atk) ??
    better(getWpListByType(UwGoodsType.CD), UiWordEquip, ({ Hp = 0 }) => Hp)
  );
}

/** Who buys what is hardly better waits longer for what is. */
const WORTH_IT = 1.2;

/** The best of a kind that lies in the bag, or else that can be had: if it beats what is worn. */
function better(goods: readonly UiWorldWp[], worn: number, worth: (row: UiWorldWp) => number): Advice | null {
  const now = goods.find(({ ID }) => ID === worn);
  const above = goods
    .filter((row) => worth(row) > (now ? worth(now) : 0) * WORTH_IT)
    .sort((a, b) => worth(b) - worth(a));
  const owned = above.find(({ ID }) => GameData.inst.bagHasNum(ID) > 0);
  const wanted = above.find(canGet);
  if (wanted && (!owned || worth(wanted) > worth(owned))) return { act: 'buy', goods: wanted };
  return owned ? { act: 'wear', goods: owned } : null;
}

/** Whether the shop would give it for what the player has. */
export const canGet = ({ Coin, Exchange = [] }: UiWorldWp): boolean =>
  GameData.inst.UIWordCoin >= Coin &&
  Exchange.map(numbersOf).every(([id = 0, count = 0]) => GameData.inst.bagHasNum(id) >= count);

/** A monster should not outlast so many blows, and the player should outlast so many of its own. */
const MOST_BLOWS = 4;
const LEAST_BLOWS = 12;

/** The hardest level whose first monsters the player is a match for. */
export function levelToFight(): number {
  const { inst } = TableMgr;
  const { Atk = 0 } = inst.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon) ?? {};
  const { Hp = 0 } = inst.sys_UiWorldWp.getData(GameData.inst.UiWordEquip) ?? {};
  const isFair = ({ ID }: UiWorldLevelWnd) => {
    const [first] = getWaveListByLevel(ID);
    const monster = inst.sys_UiWorldMonster.getData(numbersOf(first?.Monster[0] ?? '')[0] ?? 0);
    return monster && monster.Hp <= Atk * MOST_BLOWS && monster.Atk * LEAST_BLOWS <= HP_PLAYER + Hp;
  };
  const levels = inst.sys_UiWorldLevelWnd.getArr();
  return (levels.findLast(isFair) ?? levels[0])?.ID ?? 0;
}
