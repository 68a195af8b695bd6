import { addLaunch } from '#shell/launch/launch';
import { GameDbWnd } from './duo/GameDbWnd.ts';
import { HjmWorldCurrencyLabel, HjmWorldDbCurrencyLabel } from './hud/moneyLabels.ts';
import { HjmwOreWindow } from './ore/HjmwOreWindow.ts';
import type { ScreenName } from './screens.ts';
import { openScreen, registerScreen } from './screens.ts';
import { HjmWorldSoloWnd } from './solo/HjmWorldSoloWnd.ts';
import { HjmwTrialWindow } from './trial/HjmwTrialWindow.ts';
import { HjmWorldUiBinder } from './ui/GameHjmWorld.gen.ts';

registerScreen('solo', HjmWorldSoloWnd);
registerScreen('duo', GameDbWnd);
registerScreen('ore', HjmwOreWindow);
registerScreen('trial', HjmwTrialWindow);

/** `launch()` is called with mode 0 for two players and 1 for one player. */
const screensByMode = new Map<unknown, ScreenName>([
  [0, 'duo'],
  [1, 'solo'],
]);

/** No button starts this game. It is opened by the page's address, with the mode as a parameter. */
addLaunch('launchHjmWorld', {
  path: 'subpack2/fgui/GameHjmWorld',
  bindAll: HjmWorldUiBinder.bindAll,
  customClasses: [HjmWorldCurrencyLabel, HjmWorldDbCurrencyLabel],
  open: (mode = 1) => {
    const screen = screensByMode.get(mode);
    if (screen) openScreen(screen);
  },
});
