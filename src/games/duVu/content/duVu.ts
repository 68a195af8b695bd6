/*
 * Gathers the components and clips of this game into one pack, the module's default export.
 * Nothing is drawn here: each entry is built in the module it is imported from, and this list
 * decides what goes into the pack.
 */
import { pack } from '#kit';
import { boss, minion, player } from './actors.ts';
import { coinLabel, levelBar, vitalsBars } from './bars.ts';
import { chargeButton, gourdButton, spellButton, stanceButton } from './buttons.ts';
import { fightControls, gameLayers, gameScreen, joystickControl } from './hud.ts';
import { mountainMap } from './maps/GameMap.ts';
import { arenaMap } from './maps/GameWsMap.ts';
import { homeMap } from './maps/HomeMap.ts';
import { unusedBar, unusedIcon, unusedPanel, unusedTextBar } from './placeholders.ts';
import { gust, power, smash } from './staffClips.ts';
import { trainingTab, trainingWindow } from './training/attributeWnd.ts';
import {
  buyUpgradeButton,
  levelDescription,
  levelDescriptionList,
  playerAttributes,
} from './training/selectedUpgrade.ts';
import {
  attributeUpgradesPage,
  experienceUpgradePage,
  levelPoint,
  narrowUpgradeButton,
  spellUpgradesPage,
  staffUpgradesPage,
  wideUpgradeButton,
} from './training/upgrades.ts';
import { exitWindow, mapChoiceWindow, resultWindow, revivalWindow } from './windows.ts';

/**
 * Components are listed in an array, so they carry their own names: `vitalsBars`, for instance,
 * was created as `SxBars`. Clips are keyed by their variables instead, so renaming `smash`, `gust`
 * or `power` here would also change the key under which the clip is packed.
 */
export default pack({
  name: 'GameDuVu',
  id: 'x861l9ok',
  folder: 'subpack2/fgui',
  components: [
    boss,
    spellButton,
    buyUpgradeButton,
    vitalsBars,
    playerAttributes,
    minion,
    mapChoiceWindow,
    unusedTextBar,
    gameScreen,
    trainingWindow,
    staffUpgradesPage,
    wideUpgradeButton,
    levelDescriptionList,
    levelDescription,
    narrowUpgradeButton,
    attributeUpgradesPage,
    spellUpgradesPage,
    homeMap,
    stanceButton,
    chargeButton,
    levelPoint,
    experienceUpgradePage,
    gourdButton,
    unusedBar,
    levelBar,
    joystickControl,
    arenaMap,
    gameLayers,
    unusedPanel,
    trainingTab,
    resultWindow,
    revivalWindow,
    exitWindow,
    player,
    mountainMap,
    fightControls,
    unusedIcon,
    coinLabel,
  ],
  clips: { smash, gust, power },
});
