import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZavIrovHomeWnd } from './home/ZavIrovHomeWnd.ts';
import { ZavIrovCoinLabel, ZavIrovExpBar } from './labels.ts';
import { GameZavIrovUiBinder } from './ui/GameZavIrov.gen.ts';

addLaunch('launchZavIrov', {
  path: 'subpack2/fgui/GameZavIrov',
  bindAll: GameZavIrovUiBinder.bindAll,
  classes: [ZavIrovCoinLabel, ZavIrovExpBar],
  open: () => WindowMgr.Instance.openWindow(ZavIrovHomeWnd),
});
