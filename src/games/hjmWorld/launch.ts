import { addLaunch } from '#shell/launch/launch';
import { GameDbWnd } from './duo/GameDbWnd.ts';
import { HjmWorldCurrencyLabel, HjmWorldDbCurrencyLabel } from './hud/moneyLabels.ts';
import { HjmwOreWindow } from './ore/HjmwOreWindow.ts';
import { addPlace, openPlace } from './places.ts';
import { HjmWorldSoloWnd } from './solo/HjmWorldSoloWnd.ts';
import { HjmwTrialWindow } from './trial/HjmwTrialWindow.ts';
import { HjmWorldUiBinder } from './ui/GameHjmWorld.gen.ts';

addPlace('solo', HjmWorldSoloWnd);
addPlace('duo', GameDbWnd);
addPlace('ore', HjmwOreWindow);
addPlace('trial', HjmwTrialWindow);

/** No button leads here: the page's address does, with 1 for one player and 0 for two. */
addLaunch('launchHjmWorld', {
  path: 'subpack2/fgui/GameHjmWorld',
  bindAll: HjmWorldUiBinder.bindAll,
  classes: [HjmWorldCurrencyLabel, HjmWorldDbCurrencyLabel],
  open: (mode = 1) => openPlace(mode === 0 ? 'duo' : 'solo'),
});
