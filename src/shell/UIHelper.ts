import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { Label, UiPackage } from '#toolkit';

/** Short ways to the items of packages. */
export const UIHelper = {
  /** The address of a picture or component; an empty text when there is none. */
  getItemURL(packageName: string, resourceName: string): string {
    return UiPackage.urlOf(packageName, resourceName) ?? '';
  },

  getIconResource(resourceName: string): string {
    return UIHelper.getItemURL('Game', resourceName);
  },

  getObject(packageName: string, componentName: string): DisplayObject | null {
    return UiPackage.createObject(packageName, componentName);
  },

  getLabel(packageName: string, componentName: string): Label | null {
    const object = UiPackage.createObject(packageName, componentName);
    return object instanceof Label ? object : null;
  },

  getComp(packageName: string, componentName: string): Component | null {
    return UiPackage.createObject(packageName, componentName);
  },
};
