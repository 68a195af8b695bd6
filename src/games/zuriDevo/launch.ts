/*
 * Registers how this game is launched: its UI package, the binder for it, its figures and the
 * window that opens.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZuriDevoUiBinder } from './ui/zuriDevo.gen.ts';
import { ZuriDevoGameWnd } from './ZuriDevoGameWnd.ts';

addLaunch('launchZuriDevo', {
  path: 'subpack2/fgui/zuriDevo',
  bindAll: ZuriDevoUiBinder.bindAll,
  figures: ['zuriDevo/1', 'zuriDevo/2'],
  open: () => WindowMgr.Instance.openWindow(ZuriDevoGameWnd),
});
