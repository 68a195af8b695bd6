import type { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';

/** Where one can be: the world alone or with two, a mine, the trial. */
export type Place = 'solo' | 'duo' | 'ore' | 'trial';

const windows = new Map<Place, new () => BaseWindow>();

/** These screens lead to each other, so each knows only the names of the others; the launch tells which they are. */
export function addPlace(place: Place, window: new () => BaseWindow): void {
  windows.set(place, window);
}

/** The old place closes before the new one opens: the same events mean something else there. */
export function leaveFor(from: BaseWindow, place: Place, data: unknown = null): void {
  if (!windows.has(place)) return;
  from.close();
  openPlace(place, data);
}

export function openPlace(place: Place, data: unknown = null): void {
  const window = windows.get(place);
  if (window) WindowMgr.Instance.openWindow(window, data);
}

/** What the trial is opened with: where its player goes afterwards. */
export interface TrialData {
  readonly back: Place;
}

/** What a mine is opened with: 1 to 3, the deeper the richer. */
export interface OreData {
  readonly mapId: number;
}
