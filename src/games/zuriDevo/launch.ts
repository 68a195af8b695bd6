import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { zuriDevoUiBinder } from './ui/zuriDevo.gen.ts';
import { ZuriDevoGameWnd } from './ZuriDevoGameWnd.ts';

addLaunch('launchZuriDevo', {
  path: 'subpack2/fgui/zuriDevo',
  bindAll: zuriDevoUiBinder.bindAll,
  figures: ['zuriDevo/1', 'zuriDevo/2'],
  open: () => WindowMgr.Instance.openWindow(ZuriDevoGameWnd),
});
