import { stage } from '#engine';
import type { Component } from './Component.ts';
import type { ComponentData, ItemData } from './PackageData.ts';
import { UiPackage } from './UiPackage.ts';

const PACKAGE_ID = 'testpack';

export const urlOf = (id: string): string => `ui://${PACKAGE_ID}${id}`;

/** For tests: a package of these components, the first of which is made and put on the stage. */
export function show(components: Readonly<Record<string, Partial<ComponentData>>>): Component {
  const items: Record<string, ItemData> = {};
  for (const [name, data] of Object.entries(components)) {
    items[name] = { type: 'component', kind: 'component', name, width: 100, height: 100, parts: [], ...data };
  }
  UiPackage.add('test/Test', { id: PACKAGE_ID, name: 'Test', sheets: [], resolution: 1, items });
  const [first = ''] = Object.keys(components);
  const made = UiPackage.createObject('Test', first);
  if (!made) throw new Error(`no component ${first}`);
  stage.addChild(made);
  return made;
}
