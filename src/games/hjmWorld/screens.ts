import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';

/** Where one can be: the world alone or with two, a mine, the trial. */
export type ScreenName = 'solo' | 'duo' | 'ore' | 'trial';

const windowsByScreen = new Map<ScreenName, new () => BaseWindow>();

/** These screens lead to each other, so each knows only the names of the others; the launch tells which they are. */
export function registerScreen(screen: ScreenName, window: new () => BaseWindow): void {
  windowsByScreen.set(screen, window);
}

/** The old place closes before the new one opens: the same events mean something else there. */
export function switchScreen(from: BaseWindow, screen: ScreenName, data: unknown = null): void {
  if (!windowsByScreen.has(screen)) return;
  from.close();
  openScreen(screen, data);
}

export function openScreen(screen: ScreenName, data: unknown = null): void {
  const window = windowsByScreen.get(screen);
  if (window) WindowMgr.Instance.openWindow(window, data);
}

/** What the trial is opened with: where its player goes afterwards. */
export interface TrialData {
  readonly back: ScreenName;
}

/** What a mine is opened with: 1 to 3, the deeper the richer. */
export interface OreData {
  readonly mapId: number;
}
