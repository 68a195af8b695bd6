/*
 * Registers the launch entry `launchSchool` as soon as the module is imported. The entry names the
 * UI package, its bindings, the custom coin label and the figures to load, and opens the game
 * window.
 */
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { valueLabel } from '#shell/controls/showValue';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { SchoolGameWnd } from './SchoolGameWnd.ts';
import { CoinLabel, SchoolUiBinder } from './ui/GameSchool.gen.ts';
import { SchoolVideoCashWindow } from './windows/SchoolVideoCashWindow.ts';

/**
 * Takes functions instead of values, so the balance is read when needed and the cash window is not
 * opened during registration.
 */
const SchoolCoinLabel = valueLabel(
  CoinLabel,
  EventNames.MVC_SCASH_CHANGE,
  () => GameData.inst.SchoolCoin,
  () => WindowMgr.Instance.openWindow(SchoolVideoCashWindow),
);

addLaunch('launchSchool', {
  path: 'subpack2/fgui/GameSchool',
  bindAll: SchoolUiBinder.bindAll,
  customClasses: [SchoolCoinLabel],
  // Load all figures first, so that no monster attacks while it is still invisible.
  figures: ['player', 'monster/ghost', 'monster/pumpkin', 'monster/bones'].map((name) => `School/${name}`),
  open: () => WindowMgr.Instance.openWindow(SchoolGameWnd),
});
