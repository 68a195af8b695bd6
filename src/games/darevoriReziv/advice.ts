import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { getWpListByType, numbersOf } from './goods.ts';
import { UwGoodsType } from './kinds.ts';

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

/** The best of a kind that lies in the bag, or else that can be had: if it beats what is worn. */
function better(goods: readonly UiWorldWp[], worn: number, worth: (row: UiWorldWp) => number): Advice | null {
  const now = goods.find(({ ID }) => ID === worn);
  const above = goods
    .filter((row) => worth(row) > (now ? worth(now) : 0))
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

/** The blows that a monster should not outlast. */
const MOST_BLOWS = 4;

/** The hardest level whose first monsters the weapon in hand soon beats. */
export function levelToFight(): number {
  const { inst } = TableMgr;
  const atk = inst.sys_UiWorldWp.getData(GameData.inst.UiWordWeapon)?.Atk ?? 0;
  const isFair = (level: number) => {
    const wave = inst.sys_UiWorldLevel.getArr().find(({ Level }) => Level === level);
    const [monster = 0] = numbersOf(wave?.Monster[0] ?? '');
    return (inst.sys_UiWorldMonster.getData(monster)?.Hp ?? 0) <= atk * MOST_BLOWS;
  };
  const levels = inst.sys_UiWorldLevelWnd.getArr();
  return levels.findLast(({ ID }) => isFair(ID))?.ID ?? levels[0]?.ID ?? 0;
}
