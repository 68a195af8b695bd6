/*
 * Bundles the components drawn in the `home` folder into the package `Home`. It draws nothing
 * itself: a look is changed in the component's own module, and a new component must be listed here
 * to join the package.
 */
import { pack } from '#kit';
import { ctrComp, tww } from './home/controls.ts';
import { switchWnd } from './home/curtain.ts';
import { gameListComp, gameMenu, simpleBtn1 } from './home/gameMenu.ts';
import { hiddenPanel } from './home/hiddenPanel.ts';
import { launcherComp } from './home/launcher.ts';
import { loadingBarComp } from './home/loadingBar.ts';
import { gameItem, homeMapComp, homePanel, maskComp, player } from './home/placeholders.ts';

export default pack({
  name: 'Home',
  id: 'qudwlxjz',
  folder: 'res/fgui',
  components: [
    hiddenPanel,
    launcherComp,
    homeMapComp,
    gameItem,
    homePanel,
    player,
    ctrComp,
    gameMenu,
    simpleBtn1,
    gameListComp,
    maskComp,
    loadingBarComp,
    switchWnd,
    tww,
  ],
});
