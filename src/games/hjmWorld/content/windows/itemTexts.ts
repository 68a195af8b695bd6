import type { PartSource, TextSource } from '#kit';
import { text } from '#kit';
import { darkTextStyle } from './windowParts.ts';

/** The types of items, in the order of the table. */
export const itemKinds = ['block', 'ore', 'weapon', 'food', 'bought'] as const;

/** How the player can use each type of item. */
const usageByKind: Readonly<Record<(typeof itemKinds)[number], string>> = {
  block: '回到游戏点一下它\n再按攻击键放下',
  ore: '矿洞里挖得到\n在工作台做成武器',
  weapon: '回到游戏点一下它\n就能装备',
  food: '回到游戏点一下它\n再按攻击键吃掉',
  bought: '回到游戏点一下它\n就能装备',
};

export const textLine = (
  name: string,
  index: number,
  position: Pick<TextSource, 'x' | 'y' | 'width'>,
  content: string,
  size = 26,
): PartSource => text(content, { name, index, ...position, height: 36, ...darkTextStyle(size) });

/** Tells the player how to use an item. The window needs a controller called "type". */
export const usageText = (position: Pick<TextSource, 'x' | 'y' | 'width'>): PartSource =>
  text(usageByKind.block, {
    ...position,
    height: 64,
    ...darkTextStyle(22),
    alpha: 0.8,
    pages: { type: Object.fromEntries(itemKinds.map((kind) => [kind, { text: usageByKind[kind] }])) },
  });
