import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { MaoHomeWnd } from './base/MaoHomeWnd.ts';
import { DovaVevUiBinder } from './ui/DovaVev.gen.ts';

addLaunch('launchMao', {
  path: 'subpack2/fgui/DovaVev',
  bindAll: DovaVevUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(MaoHomeWnd),
});
