import { WindowMgr } from '#shell/window/WindowMgr';

type RoomWindow = Parameters<WindowMgr['openWindow']>[0];

/** Shop and warehouse lead to each other. So that neither has to know the other, each is entered by its name. */
const rooms = new Map<'shop' | 'warehouse', RoomWindow>();

export const addRoom = (name: 'shop' | 'warehouse', window: RoomWindow): unknown => rooms.set(name, window);

export function enterRoom(name: 'shop' | 'warehouse'): void {
  const room = rooms.get(name);
  if (room) WindowMgr.Instance.openWindow(room);
}
