import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { Label, UiPackage } from '#toolkit';
import { logErrorOnce } from './logErrorOnce.ts';

/** Shortcuts to the pictures and components of packages. */
export const UIHelper = {
  /** Returns the address of a picture or component. If it doesn't exist, logs an error and returns an empty text. */
  getItemURL(packageName: string, resourceName: string): string {
    const url = UiPackage.urlOf(packageName, resourceName);
    // Games use an empty name for no picture.
    const isMissing = url === null && resourceName !== '';
    if (isMissing) logErrorOnce(`there is no ${packageName}/${resourceName}: is its package loaded?`);
    return url ?? '';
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
