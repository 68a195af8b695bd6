import type { ComponentSource } from '#kit';
import { loudButton } from '#kit';
import { wild } from '../palette.ts';

/** Makes a weapon, or says what is missing for it. */
function makeButton(name: string, width: number, id?: string): ComponentSource {
  const plain = loudButton(name, wild, width, 72);
  const lacking = { material: { text: '材料不足' }, coins: { text: '金币不足' } };
  return {
    ...plain,
    id,
    controllers: { cl: ['ready', 'material', 'coins'], ...plain.controllers },
    parts: plain.parts.map((part) =>
      part.name === 'title' && part.part === 'text'
        ? { ...part, text: '合成', pages: { ...part.pages, cl: lacking } }
        : { ...part, pages: { ...part.pages, cl: { material: { alpha: 0.6 }, coins: { alpha: 0.6 } } } },
    ),
  };
}

export const simpleBtn1 = makeButton('simpleBtn1', 230, 'i1aoq1');
export const simpleBtn2 = makeButton('simpleBtn2', 180);
