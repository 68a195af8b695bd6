import { stage } from '#engine';
import type { Component } from './Component.ts';
import type { ComponentData, ItemData } from './PackageData.ts';
import { UiPackage } from './UiPackage.ts';

const PACKAGE_ID = 'testpack';

export const urlOf = (id: string): string => `ui://${PACKAGE_ID}${id}`;

/** For tests: adds a package with these components, then creates the first one and adds it to the stage. */
export function createOnStage(components: Readonly<Record<string, Partial<ComponentData>>>): Component {
  const items: Record<string, ItemData> = {};
  for (const [name, data] of Object.entries(components)) {
    items[name] = { type: 'component', kind: 'component', name, width: 100, height: 100, parts: [], ...data };
  }
  UiPackage.add('test/Test', { id: PACKAGE_ID, name: 'Test', sheets: [], resolution: 1, items });
  const [first = ''] = Object.keys(components);
  const component = UiPackage.createObject('Test', first);
  if (!component) throw new Error(`no component ${first}`);
  stage.addChild(component);
  return component;
}
