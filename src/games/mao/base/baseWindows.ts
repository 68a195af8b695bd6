import { WindowMgr } from '#shell/window/WindowMgr';

type BaseWindowClass = Parameters<WindowMgr['openWindow']>[0];

/** The shop and the warehouse open each other. They use these names, because importing each other would be circular. */
const windowsByName = new Map<'shop' | 'warehouse', BaseWindowClass>();

export const registerBaseWindow = (name: 'shop' | 'warehouse', windowClass: BaseWindowClass): unknown =>
  windowsByName.set(name, windowClass);

export function switchBaseWindow(current: { close(): void }, next: 'shop' | 'warehouse'): void {
  current.close();
  const windowClass = windowsByName.get(next);
  if (windowClass) WindowMgr.Instance.openWindow(windowClass);
}
