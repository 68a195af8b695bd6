/*
 * Importing this module registers the game under `launchMao`, with its UI package, figures, custom
 * classes and the window to open.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { MaoHomeWnd } from './base/MaoHomeWnd.ts';
import { MaoCoinLabel } from './goods/MaoCoinLabel.ts';
import { MaoRoleView } from './goods/MaoRoleView.ts';
import { GunView } from './raid/actors/GunView.ts';
import { HeroView } from './raid/actors/HeroView.ts';
import { SoldierView } from './raid/actors/SoldierView.ts';
import { MaoUiBinder } from './ui/DovaVev.gen.ts';

addLaunch('launchMao', {
  path: 'subpack2/fgui/DovaVev',
  bindAll: MaoUiBinder.bindAll,
  figures: ['Dav/soldier'],
  customClasses: [MaoCoinLabel, MaoRoleView, GunView, HeroView, SoldierView],
  // A function, so that registering the game opens no window until this is called.
  open: () => WindowMgr.Instance.openWindow(MaoHomeWnd),
});
