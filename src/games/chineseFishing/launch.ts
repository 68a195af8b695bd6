/*
 * Registers the game's launch entry as a side effect of being imported, bundling its interface
 * package, binder and figures with the call that opens the home window.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChineseFishingHomeWnd } from './ChineseFishingHomeWnd.ts';
import { ChineseFishingUiBinder } from './ui/GameChineseFishing.gen.ts';

addLaunch('launchChineseFishing', {
  path: 'subpack2/fgui/GameChineseFishing',
  bindAll: ChineseFishingUiBinder.bindAll,
  figures: ['ChineseFish/angler', 'ChineseFish/shuihua', 'ChineseFish/bowen'],
  open: () => WindowMgr.Instance.openWindow(ChineseFishingHomeWnd),
});
