import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { Label, UiPackage } from '#toolkit';

/** Shortcuts to the pictures and components of packages. */
export const UIHelper = {
  /** Returns the address of a picture or component, or an empty text if it doesn't exist. */
  getItemURL(packageName: string, resourceName: string): string {
    return UiPackage.urlOf(packageName, resourceName) ?? '';
  },

  getIconResource(resourceName: string): string {
    return UIHelper.getItemURL('Game', resourceName);
  },

  /** Creates a new object in each call. Returns null if the component doesn't exist. */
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
