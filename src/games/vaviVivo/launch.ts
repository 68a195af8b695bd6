import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishLevelWnd } from './FishLevelWnd.ts';
import { VaviVivoUiBinder } from './ui/VaviVivo.gen.ts';

addLaunch('launchVaviVivo', {
  path: 'subpack2/fgui/VaviVivo',
  bindAll: VaviVivoUiBinder.bindAll,
  /** A getter, because the player may choose another angler before the next launch. */
  get figures() {
    const role = TableMgr.inst.sys_FishRole.getData(GameData.inst.nowRole);
    return role ? [`Fish/${role.SkName}`] : [];
  },
  // The video box appears before each pond instead.
  skipsVideoBox: true,
  open: () => WindowMgr.Instance.openWindow(FishLevelWnd),
});
