import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';

/** The screens of this game: the worlds for one player and for two, the mine, and the trial. */
export type ScreenName = 'solo' | 'duo' | 'ore' | 'trial';

const windowsByScreen = new Map<ScreenName, new () => BaseWindow>();

/** The screens open each other by name, so that they don't import each other. */
export function registerScreen(screen: ScreenName, window: new () => BaseWindow): void {
  windowsByScreen.set(screen, window);
}

/** Closes the old screen first, because both may listen to the same events. */
export function switchScreen(oldScreen: BaseWindow, newScreen: ScreenName, data: unknown = null): void {
  if (!windowsByScreen.has(newScreen)) return;
  oldScreen.close();
  openScreen(newScreen, data);
}

export function openScreen(screen: ScreenName, data: unknown = null): void {
  const window = windowsByScreen.get(screen);
  if (window) WindowMgr.Instance.openWindow(window, data);
}

export interface TrialScreenData {
  /** The screen to open after the trial. */
  readonly returnScreen: ScreenName;
}

export interface MineScreenData {
  /** Number of the mine, 1 to 3. Deeper mines have better ore. */
  readonly mapId: number;
}
