import { EventNames } from '#core/EventNames';
import type { MiningOre, MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { BagItem } from './ui/GameMining.gen.ts';

/** Values of `Type` in the table of tools. */
export enum ToolType {
  DiggingTool = 1,
  Pass = 2,
}

/** Values of `PayType` in the table of tools. */
export enum PayType {
  Coins = 1,
  Video = 2,
}

const { MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL } = EventNames;
/** Sent when the content of the bag, the player's coins or the equipped tool have changed. */
export const BELONGINGS_EVENTS = [MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL] as const;

export const iconUrlOf = (icon: string): string => UIHelper.getItemURL('GameMining', icon);

/** Returns the table row of a tool or a pass in the bag. `oreOf` does the same for ore. */
export const toolOf = ({ type, id }: TypedStack): MiningTool | undefined =>
  type === MiningItemType.Tools ? TableMgr.inst.sys_MiningTools.getData(id) : undefined;

export const oreOf = ({ type, id }: TypedStack): MiningOre | undefined =>
  type === MiningItemType.Ore ? TableMgr.inst.sys_MiningOre.getData(id) : undefined;

export const equippedTool = (): MiningTool | undefined =>
  TableMgr.inst.sys_MiningTools.getData(GameData.inst.MiningTool);

export const equippedAttack = (): number => equippedTool()?.Atk ?? 0;

/** Returns the price of all ore in the bag. */
export const totalOreValue = (): number =>
  GameData.inst.MiningBag.reduce((sum, entry) => sum + (oreOf(entry)?.Price ?? 0) * entry.num, 0);

/** Shows the bag in a list, with the equipped tool selected. */
export function setUpBagList(list: List, onTap: (entry: TypedStack) => void): void {
  list.setRenderer(BagItem, (item, index) => renderBagItem(item, GameData.inst.MiningBag[index]));
  list.onClickRow = (_item, index) => {
    const entry = GameData.inst.MiningBag[index];
    if (entry) onTap(entry);
    // The click has selected this slot instead of the equipped tool.
    renderBagAgain(list);
  };
}

export function renderBagAgain(bagList: List): void {
  bagList.count = GameData.inst.MiningBag.length;
}

/** Tools and ore have slots of different colours. */
function renderBagItem(item: BagItem, entry: TypedStack | undefined): void {
  const row = entry && (toolOf(entry) ?? oreOf(entry));
  if (!row) return;
  item.icon = iconUrlOf(row.Icon);
  item.name = row.Name;
  item.text = `${entry.num}`;
  item.m_worth.selectedPage = entry.type === MiningItemType.Tools ? 'blue' : 'green';
  item.selected = row.ID === GameData.inst.MiningTool;
}

export const toolDescription = ({ Type, Name, Atk, AtkRadius }: MiningTool): string =>
  Type === ToolType.DiggingTool ? `攻击${Atk}  范围${AtkRadius}` : `进入${Name}`;
