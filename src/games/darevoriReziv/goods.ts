import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { UwGoodsType } from './kinds.ts';

// ---- Rows

/** The goods of one kind, in the table's order. */
export const getWpListByType = (type: number): UiWorldWp[] =>
  TableMgr.inst.sys_UiWorldWp.getArr().filter((row) => row.Type === type);

/** "3&1&20" as numbers. */
export const numbersOf = (cell: string): number[] => cell.split('&').map(Number);

/** Coins have the id 0 among goods. */
export const COINS_ID = 0;

export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameDarevoriReziv', name);
export const goodsPictureUrl = (id: number): string =>
  pictureUrl(id === COINS_ID ? 'coin' : (TableMgr.inst.sys_UiWorldWp.getData(id)?.Res ?? ''));

/** What goods do for who wears them, a line each. */
export function statLinesOf({ Atk, Hp, AddHp }: UiWorldWp): string[] {
  return [
    ...(Atk ? [`攻击 ${Atk}`] : []),
    ...(Hp ? [`生命 +${Hp}`] : []),
    ...(AddHp ? [`回血 ${AddHp}/秒`] : []),
  ];
}

// ---- What the player has

/** Coins and goods alike. */
export function addReward({ id, num }: Stack): void {
  if (id === COINS_ID) GameData.inst.UIWordCoin += num;
  else GameData.inst.addUIWordBag(id, num);
  EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
}

const isWeapon = ({ Type }: UiWorldWp) => Type === UwGoodsType.JZ || Type === UwGoodsType.YC;

export const isWorn = (row: UiWorldWp): boolean =>
  row.ID === (isWeapon(row) ? GameData.inst.UiWordWeapon : GameData.inst.UiWordEquip);

/** Takes a weapon in hand or puts on armour; the rest can't be worn. */
export function equip(row: UiWorldWp): void {
  if (isWeapon(row)) GameData.inst.UiWordWeapon = row.ID;
  else if (row.Type === UwGoodsType.CD) GameData.inst.UiWordEquip = row.ID;
  if (row.Type !== UwGoodsType.HC) SoundMgr.instance.playSound('DarevoriReziv/equip');
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
}
