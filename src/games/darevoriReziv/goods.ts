import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldWp } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import { UwGoodsType } from './kinds.ts';

// ---- Item table

/** Items of one type, in the order of the table. */
export const getWpListByType = (type: number): UiWorldWp[] =>
  TableMgr.inst.sys_UiWorldWp.getArr().filter((row) => row.Type === type);

/** Splits a table cell such as "3&1&20" into numbers. */
export const parseNumbers = (cell: string): number[] => cell.split('&').map(Number);

/** Stands for coins wherever an item id is expected. */
export const COINS_ID = 0;

export const pictureUrl = (name: string): string => UIHelper.getItemURL('GameDarevoriReziv', name);
export const goodsPictureUrl = (id: number): string =>
  pictureUrl(id === COINS_ID ? 'coin' : (TableMgr.inst.sys_UiWorldWp.getData(id)?.Res ?? ''));

/** Shows an item and its number from a table cell such as "3&20". Without a cell, hides the slot. */
export function showStackFromTable(slot: DisplayObject, cell: string | undefined, countPrefix: string): void {
  const [id = 0, count = 0] = cell ? parseNumbers(cell) : [];
  slot.visible = cell !== undefined;
  slot.icon = goodsPictureUrl(id);
  slot.text = `${countPrefix}${count}`;
}

/** Describes the effects of an item, one per line. */
export function effectLinesOf({ Atk, Hp, AddHp }: UiWorldWp): string[] {
  return [
    ...(Atk ? [`攻击 ${Atk}`] : []),
    ...(Hp ? [`生命 +${Hp}`] : []),
    ...(AddHp ? [`回血 ${AddHp}/秒`] : []),
  ];
}

// ---- The player's items

/** Adds coins or items to what the player has. */
export function addReward({ id, num }: Stack): void {
  if (id === COINS_ID) GameData.inst.UIWordCoin += num;
  else GameData.inst.addUIWordBag(id, num);
  EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
}

const isWeapon = ({ Type }: UiWorldWp) => Type === UwGoodsType.JZ || Type === UwGoodsType.YC;
const isArmour = ({ Type }: UiWorldWp) => Type === UwGoodsType.CD;
export const isMaterial = ({ Type }: UiWorldWp) => Type === UwGoodsType.HC;

export function isEquipped(row: UiWorldWp): boolean {
  const { UiWordWeapon: weaponId, UiWordEquip: armourId } = GameData.inst;
  return row.ID === (isWeapon(row) ? weaponId : armourId);
}

/** Equips a weapon or armour. Materials can't be equipped, so they change nothing. */
export function equip(row: UiWorldWp): void {
  if (isWeapon(row)) GameData.inst.UiWordWeapon = row.ID;
  if (isArmour(row)) GameData.inst.UiWordEquip = row.ID;
  if (!isMaterial(row)) SoundMgr.instance.playSound('DarevoriReziv/equip');
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
}
