import type { MiningOre, MiningTool } from '#core/rows/mining';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import type { TypedStack } from '#savedata/stacks';
import { UIHelper } from '#shell/UIHelper';
import type { List } from '#toolkit';
import { BagItem } from './ui/GameMining.gen.ts';

/** The types of the table of tools. */
export enum ToolType {
  Tool = 1,
  Pass = 2,
}

/** How a tool is paid. */
export enum PayType {
  Coins = 1,
  Video = 2,
}

export const iconUrlOf = (icon: string): string => UIHelper.getItemURL('GameMining', icon);

export const toolOf = ({ type, id }: TypedStack): MiningTool | undefined =>
  type === MiningItemType.Tools ? TableMgr.inst.sys_MiningTools.getData(id) : undefined;

export const oreOf = ({ type, id }: TypedStack): MiningOre | undefined =>
  type === MiningItemType.Ore ? TableMgr.inst.sys_MiningOre.getData(id) : undefined;

export const equippedTool = (): MiningTool | undefined =>
  TableMgr.inst.sys_MiningTools.getData(GameData.inst.MiningTool);

/** What all ore in the bag sells for. */
export const totalOreValue = (): number =>
  GameData.inst.MiningBag.reduce((sum, entry) => sum + (oreOf(entry)?.Price ?? 0) * entry.num, 0);

/** Draws the bag as rows of a list; the tool in hand has a frame. */
export function setUpBagList(list: List, onTap: (entry: TypedStack) => void): void {
  list.setRenderer(BagItem, (item, index) => {
    const entry = GameData.inst.MiningBag[index];
    const row = entry && (toolOf(entry) ?? oreOf(entry));
    if (!row) return;
    item.icon = iconUrlOf(row.Icon);
    item.name = row.Name;
    item.text = `${entry.num}`;
    item.m_worth.selectedPage = entry.type === MiningItemType.Tools ? 'blue' : 'green';
    item.selected = row.ID === GameData.inst.MiningTool;
  });
  list.onClickRow = (_item, index) => {
    const { MiningBag } = GameData.inst;
    if (MiningBag[index]) onTap(MiningBag[index]);
    // A tapped slot has its frame only if its tool is in the hand now.
    list.count = MiningBag.length;
  };
}

/** What somebody should know of a tool or a pass. */
export const descriptionOf = ({ Type, Name, Atk, AtkRadius }: MiningTool): string =>
  Type === ToolType.Tool ? `攻击${Atk}  范围${AtkRadius}` : `进入${Name}`;
