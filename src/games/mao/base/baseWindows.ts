import { WindowMgr } from '#shell/window/WindowMgr';

type BaseWindowClass = Parameters<WindowMgr['openWindow']>[0];

/** The shop and the warehouse open each other. They use these names, because importing each other would be circular. */
const windowsByName = new Map<'shop' | 'warehouse', BaseWindowClass>();

export const registerBaseWindow = (name: 'shop' | 'warehouse', windowClass: BaseWindowClass): unknown =>
  windowsByName.set(name, windowClass);

export function openBaseWindow(name: 'shop' | 'warehouse'): void {
  const windowClass = windowsByName.get(name);
  if (windowClass) WindowMgr.Instance.openWindow(windowClass);
}
