import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChineseFishingHomeWnd } from './ChineseFishingHomeWnd.ts';
import { GameChineseFishingUiBinder } from './ui/GameChineseFishing.gen.ts';

addLaunch('launchChineseFishing', {
  path: 'subpack2/fgui/GameChineseFishing',
  bindAll: GameChineseFishingUiBinder.bindAll,
  figures: ['ChineseFish/angler', 'ChineseFish/shuihua', 'ChineseFish/bowen'],
  open: () => WindowMgr.Instance.openWindow(ChineseFishingHomeWnd),
});
