/*
 * Registers the game under its launch name, with its UI package path, binder and custom label
 * classes, and a callback that opens the home window.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZavIrovHomeWnd } from './home/ZavIrovHomeWnd.ts';
import { ZavIrovCoinLabel, ZavIrovExpBar } from './labels.ts';
import { ZavIrovUiBinder } from './ui/GameZavIrov.gen.ts';

addLaunch('launchZavIrov', {
  path: 'subpack2/fgui/GameZavIrov',
  bindAll: ZavIrovUiBinder.bindAll,
  customClasses: [ZavIrovCoinLabel, ZavIrovExpBar],
  open: () => WindowMgr.Instance.openWindow(ZavIrovHomeWnd),
});
