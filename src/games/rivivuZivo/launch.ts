/*
 * Registers the game with the launcher, along with its UI package and money labels. The listed
 * figures are the exit smoke and the bullet casings of a run.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { RivivuZivoCashLabel, RivivuZivoDiamondLabel } from './home/moneyLabels.ts';
import { RivivuZivoModeSelectWnd } from './home/RivivuZivoModeSelectWnd.ts';
import { RivivuZivoUiBinder } from './ui/GameRivivuZivo.gen.ts';

addLaunch('launchRivivuZivo', {
  path: 'subpack2/fgui/GameRivivuZivo',
  bindAll: RivivuZivoUiBinder.bindAll,
  figures: ['RivivuZivo/yan', 'Dav/danke'],
  customClasses: [RivivuZivoCashLabel, RivivuZivoDiamondLabel],
  // Wrapped in a function, so the window opens when this is called and not when the module loads.
  open: () => WindowMgr.Instance.openWindow(RivivuZivoModeSelectWnd),
});
