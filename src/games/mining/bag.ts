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

export const iconUrlOf = (icon: string): string => UIHelper.getItemURL('GameMining', icon);

/** Returns the table row of a tool or a pass in the bag. `oreOf` does the same for ore. */
export const toolOf = ({ type, id }: TypedStack): MiningTool | undefined =>
  type === MiningItemType.Tools ? TableMgr.inst.sys_MiningTools.getData(id) : undefined;

export const oreOf = ({ type, id }: TypedStack): MiningOre | undefined =>
  type === MiningItemType.Ore ? TableMgr.inst.sys_MiningOre.getData(id) : undefined;

export const equippedTool = (): MiningTool | undefined =>
  TableMgr.inst.sys_MiningTools.getData(GameData.inst.MiningTool);

/** Returns the price of all ore in the bag. */
export const totalOreValue = (): number =>
  GameData.inst.MiningBag.reduce((sum, entry) => sum + (oreOf(entry)?.Price ?? 0) * entry.num, 0);

/** Shows the bag in a list. The equipped tool has a frame. */
export function setUpBagList(list: List, onTap: (entry: TypedStack) => void): void {
  list.setRenderer(BagItem, (item, index) => {
    const entry = GameData.inst.MiningBag[index];
    if (entry) renderBagItem(item, entry);
  });
  list.onClickRow = (_item, index) => {
    const { MiningBag } = GameData.inst;
    const entry = MiningBag[index];
    if (entry) onTap(entry);
    // The click has selected this slot. Rendering the list again selects the equipped tool.
    list.count = MiningBag.length;
  };
}

/** Tools and ore have slots of different colours. */
function renderBagItem(item: BagItem, entry: TypedStack): void {
  const row = toolOf(entry) ?? oreOf(entry);
  if (!row) return;
  item.icon = iconUrlOf(row.Icon);
  item.name = row.Name;
  item.text = `${entry.num}`;
  item.m_worth.selectedPage = entry.type === MiningItemType.Tools ? 'blue' : 'green';
  item.selected = row.ID === GameData.inst.MiningTool;
}

export const toolDescription = ({ Type, Name, Atk, AtkRadius }: MiningTool): string =>
  Type === ToolType.DiggingTool ? `攻击${Atk}  范围${AtkRadius}` : `进入${Name}`;
