/*
 * Describes a small package in code and registers it under the name Bench, from which scenes take
 * their blocks and pictures. The items refer to each other by URL: a block contains a bar, and
 * both draw the coin. `addBenchPackage` has to run before a scene uses these items, and page.ts
 * loads the sheet before that.
 */
import type { ComponentData, ItemData } from '#toolkit';
import { UiPackage } from '#toolkit';
import { PICTURE_SIZE_PX } from './sheet.ts';

const PACKAGE_ID = 'benchpac';
export const BLOCK_SIZE_PX = 64;

export function benchItemUrl(id: string): string {
  return `ui://${PACKAGE_ID}${id}`;
}

function componentWithTransitions(
  kind: ComponentData['kind'],
  name: string,
  parts: ComponentData['parts'],
): ComponentData {
  const transitions = ['shake', 'flash'].map((transition) => ({
    name: transition,
    steps: [{ at: 0, part: '', to: { alpha: 0.5 }, ms: 500 }],
  }));
  return { type: 'component', kind, name, width: BLOCK_SIZE_PX, height: BLOCK_SIZE_PX, parts, transitions };
}

const coin = { part: 'picture', url: benchItemUrl('coin'), width: 60, height: 8, fit: 'stretch' } as const;

/**
 * In `block`, the bar must stay the second part, because blockWorld.ts gets it as child 1.
 */
const items: Readonly<Record<string, ItemData>> = {
  coin: {
    type: 'picture',
    name: 'coin',
    width: PICTURE_SIZE_PX,
    height: PICTURE_SIZE_PX,
    sheet: 0,
    frame: [0, 0, PICTURE_SIZE_PX, PICTURE_SIZE_PX],
  },
  bar: componentWithTransitions('progress', 'bar', [
    { ...coin, tint: 0x333333 },
    { ...coin, name: 'bar' },
  ]),
  block: componentWithTransitions('component', 'block', [
    { ...coin, width: BLOCK_SIZE_PX, height: BLOCK_SIZE_PX },
    { part: 'component', name: 'bar', item: benchItemUrl('bar'), y: 50, value: 50 },
    { part: 'text', name: 'level', text: '12', size: 18, width: BLOCK_SIZE_PX, height: 24 },
  ]),
};

export const SHEET_URL = 'sheet';

/** Adds a package with a block that contains a picture, a bar and a text, and has two transitions. */
export function addBenchPackage(): void {
  UiPackage.add('Bench', { id: PACKAGE_ID, name: 'Bench', sheets: [SHEET_URL], resolution: 1, items });
}
