import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { FishLevelWnd } from './FishLevelWnd.ts';
import { VaviVivoUiBinder } from './ui/VaviVivo.gen.ts';

addLaunch('launchVaviVivo', {
  path: 'subpack2/fgui/VaviVivo',
  bindAll: VaviVivoUiBinder.bindAll,
  skipsVideoBox: true,
  open: () => WindowMgr.Instance.openWindow(FishLevelWnd),
});
