import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevel, UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { UwGoodsType } from './kinds.ts';
import { BagSlot } from './ui/GameDarevoriReziv.gen.ts';

// ---- Rows

/** The goods of one kind, in the table's order. */
export const getWpListByType = (type: number): UiWorldWp[] =>
  TableMgr.inst.sys_UiWorldWp.getArr().filter((row) => Number(row.Type) === Number(type));

/** The waves of a level, in the order in which they come. */
export const getWaveListByLevel = (level: number): UiWorldLevel[] =>
  TableMgr.inst.sys_UiWorldLevel.getArr().filter((row) => Number(row.Level) === Number(level));

/** "3&1&20" as numbers. */
export const numbersOf = (cell: string): number[] => cell.split('&').map(Number);

/** Coins have the id 0 among goods. */
export const COINS = 0;

export const pictureNamed = (name: string): string => UIHelper.getItemURL('GameDarevoriReziv', name);
export const pictureOf = (id: number): string =>
  pictureNamed(id === COINS ? 'coin' : (TableMgr.inst.sys_UiWorldWp.getData(id)?.Res ?? ''));

/** What goods do for who wears them, a line each. */
export function linesOf({ Atk, Hp, AddHp }: UiWorldWp): string[] {
  return [
    ...(Atk ? [`攻击 ${Atk}`] : []),
    ...(Hp ? [`生命 +${Hp}`] : []),
    ...(AddHp ? [`回血 ${AddHp}/秒`] : []),
  ];
}

// ---- What the player has

/** Coins and goods alike. */
export function gain({ id, num }: Stack): void {
  if (id === COINS) GameData.inst.UIWordCoin += num;
  else GameData.inst.addUIWordBag(id, num);
}

const isWeapon = ({ Type }: UiWorldWp) => Type === UwGoodsType.JZ || Type === UwGoodsType.YC;

export const isWorn = (row: UiWorldWp): boolean =>
  row.ID === (isWeapon(row) ? GameData.inst.UiWordWeapon : GameData.inst.UiWordEquip);

/** Takes a weapon in hand or puts on armour; the rest can't be worn. */
export function wear(row: UiWorldWp): void {
  if (isWeapon(row)) GameData.inst.UiWordWeapon = row.ID;
  else if (row.Type === UwGoodsType.CD) GameData.inst.UiWordEquip = row.ID;
  if (row.Type !== UwGoodsType.HC) SoundMgr.instance.playSound('DarevoriReziv/equip');
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
}

/** Colours of the fields, by the kind of the goods. */
const fields: Readonly<Record<number, string>> = {
  [UwGoodsType.JZ]: 'orange',
  [UwGoodsType.YC]: 'blue',
  [UwGoodsType.CD]: 'purple',
  [UwGoodsType.HC]: 'green',
};

/** Lets a list show the bag; what is worn is framed. */
export function listBag(list: List, choose: (row: UiWorldWp) => void): void {
  const rowAt = (index: number) => {
    const stack = GameData.inst.getUIWordBag()[index];
    return stack && TableMgr.inst.sys_UiWorldWp.getData(stack.id);
  };
  list.setRenderer(BagSlot, (slot, index) => {
    const row = rowAt(index);
    slot.name = row?.Name ?? '';
    slot.icon = row ? pictureNamed(row.Res) : '';
    slot.text = `×${GameData.inst.getUIWordBag()[index]?.num ?? 0}`;
    slot.selected = row !== undefined && isWorn(row);
    slot.m_worth.selectedPage = fields[row?.Type ?? UwGoodsType.HC] ?? 'green';
    slot.data = row;
  });
  list.onClickRow = (_slot, index) => {
    const row = rowAt(index);
    if (row) choose(row);
  };
}

/** Where such a list shows goods, if the bag has them. */
export const slotOf = (list: List, goods: UiWorldWp) => list.rowAt(placeInBag(goods));

export const placeInBag = (goods: UiWorldWp): number =>
  GameData.inst.getUIWordBag().findIndex(({ id }) => id === goods.ID);
