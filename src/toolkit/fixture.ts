import { stage } from '#engine';
import type { Component } from './Component.ts';
import type { ComponentData, ItemData } from './PackageData.ts';
import { UiPackage } from './UiPackage.ts';

const PACKAGE_ID = 'testpack';

export const urlOf = (id: string): string => `ui://${PACKAGE_ID}${id}`;

const emptyComponent = { type: 'component', kind: 'component', width: 100, height: 100, parts: [] } as const;

/**
 * For tests: adds a package with these components. Creates the component that is listed first, and adds it to the
 * stage.
 */
export function createOnStage(components: Readonly<Record<string, Partial<ComponentData>>>): Component {
  const items: Record<string, ItemData> = {};
  for (const [name, data] of Object.entries(components)) items[name] = { ...emptyComponent, name, ...data };
  UiPackage.add('test/Test', { id: PACKAGE_ID, name: 'Test', sheets: [], resolution: 1, items });
  const [firstName = ''] = Object.keys(components);
  const component = UiPackage.createObject('Test', firstName);
  if (!component) throw new Error(`no component ${firstName}`);
  stage.addChild(component);
  return component;
}
