import { GameListWnd } from '../launcher/GameListWnd.ts';
import { HomeUiBinder } from '../ui/Home.gen.ts';
import { WindowMgr } from '../window/WindowMgr.ts';
import { addLaunch } from './launch.ts';

export const HOME_PACKAGE = 'res/fgui/Home';

addLaunch('openGameList', {
  path: HOME_PACKAGE,
  bindAll: HomeUiBinder.bindAll,
  skipsVideoBox: true,
  open() {
    const list = WindowMgr.Instance.openWindow(GameListWnd);
    // It may still stand open beneath the game that asks for it.
    list.bringToTop();
    list.onReturn();
  },
});
