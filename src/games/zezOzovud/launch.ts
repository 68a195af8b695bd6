import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GameGodWnd } from './GameGodWnd.ts';
import { ZezOzovudUiBinder } from './ui/ZezOzovud.gen.ts';

// In fixed names such as "GameGodWnd" and "GodPet", "God" stands for this game.
addLaunch('launchZezOzovud', {
  path: 'subpack2/fgui/ZezOzovud',
  bindAll: ZezOzovudUiBinder.bindAll,
  figures: ['ZezOzovud/juese', 'ZezOzovud/chongwu'],
  open: () => WindowMgr.Instance.openWindow(GameGodWnd),
});
