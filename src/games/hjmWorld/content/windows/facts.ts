import type { PartSource, TextSource } from '#kit';
import { text } from '#kit';
import { ink } from './frame.ts';

/** The kinds of goods, as the table counts them. */
export const kinds = ['block', 'ore', 'weapon', 'food', 'bought'] as const;

/** What becomes of each kind. */
const uses: Readonly<Record<(typeof kinds)[number], string>> = {
  block: '回到游戏点一下它\n再按攻击键放下',
  ore: '矿洞里挖得到\n在工作台做成武器',
  weapon: '回到游戏点一下它\n就能装备',
  food: '回到游戏点一下它\n再按攻击键吃掉',
  bought: '回到游戏点一下它\n就能装备',
};

export const line = (
  name: string,
  index: number,
  place: Pick<TextSource, 'x' | 'y' | 'width'>,
  words: string,
  size = 26,
): PartSource => text(words, { name, index, ...place, height: 36, ...ink(size) });

/** For the page of its controller "type": what one does with it. */
export const useOf = (place: Pick<TextSource, 'x' | 'y' | 'width'>): PartSource =>
  text(uses.block, {
    ...place,
    height: 64,
    ...ink(22),
    alpha: 0.8,
    pages: { type: Object.fromEntries(kinds.map((kind) => [kind, { text: uses[kind] }])) },
  });
