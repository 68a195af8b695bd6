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
    // The list may already be open behind the game that requests it.
    list.bringToTop();
    list.onReturn();
  },
});
