import type { DLguai, DLweapon } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { Prop } from './goods.ts';
import { bestWeapon, strengthOf } from './goods.ts';

/** A place sends a new monster so often: nobody is paid faster. */
export const RISE_S = 5;
/** From one monster to the next, with what it leaves. */
const WAY_S = 2;
/** He should stand so many hits of one monster. */
const HITS_TO_STAND = 12;

/** The weapon to save for: the cheapest one that is better than all in the bag. */
export function nextWeapon(): DLweapon | undefined {
  const best = strengthOf(bestWeapon());
  const isBetter = (row: DLweapon) =>
    row.Type === DlGoodsType.WQ && !row.Video && strengthOf({ type: DlGoodsType.WQ, data: row }) > best;
  return TableMgr.inst.sys_DLweapon
    .getArr()
    .filter(isBetter)
    .sort((a, b) => a.Price - b.Price)[0];
}

/** The best weapon that he can buy now, if it is better than his own. */
export function affordable(): DLweapon | undefined {
  const next = nextWeapon();
  if (!next || next.Price > GameData.inst.DlCoin) return undefined;
  const bought = TableMgr.inst.sys_DLweapon
    .getArr()
    .filter(({ Type, Video, Price }) => Type === DlGoodsType.WQ && !Video && Price <= GameData.inst.DlCoin);
  return bought.reduce((best, row) => (row.Result > best.Result ? row : best), next);
}

/** The place where he grows fastest, and does not fall. */
export function bestPlace(weapon: Prop | null): DLguai | undefined {
  const { ATK, Hp } = GameData.inst.DlRoleSX;
  const growth = ({ ID, Hp: life }: DLguai) =>
    (TableMgr.inst.sys_DLhun.getData(ID)?.Atk ?? 0) /
    Math.max(RISE_S, WAY_S + life / Math.max(ATK * strengthOf(weapon), 1));
  const [first, ...others] = TableMgr.inst.sys_DLguai.getArr();
  const bearable = others.filter(({ Atk }) => Atk * HITS_TO_STAND <= Hp);
  return first && bearable.reduce((best, row) => (growth(row) > growth(best) ? row : best), first);
}
