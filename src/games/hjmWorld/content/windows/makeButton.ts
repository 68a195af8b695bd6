import type { ComponentSource, PartSource } from '#kit';
import { buttonColor, loudButton, tooDear, twin } from '#kit';
import { wild } from '../palette.ts';

/** Makes a weapon, or says what is missing for it. */
function makeButton(name: string, width: number, id?: string): ComponentSource {
  const plain = loudButton(name, wild, width, 72);
  // It can be pressed all the same: then it offers what is missing.
  const [grey] = loudButton(name, tooDear(wild), width, 72).parts;
  const rim = twin(buttonColor(wild, 'grey'));
  const lacking = { material: { text: '材料不足', rim }, coins: { text: '金币不足', rim } };
  return {
    ...plain,
    id,
    controllers: { cl: ['ready', 'material', 'coins'], ...plain.controllers },
    parts: plain.parts.flatMap((part): PartSource[] =>
      part.name === 'title' && part.part === 'text'
        ? [{ ...part, text: '合成', pages: { ...part.pages, cl: lacking } }]
        : [
            { ...part, only: { cl: ['ready'] } },
            { ...grey!, only: { cl: ['material', 'coins'] } },
          ],
    ),
  };
}

export const simpleBtn1 = makeButton('simpleBtn1', 230, 'i1aoq1');
export const simpleBtn2 = makeButton('simpleBtn2', 180);
