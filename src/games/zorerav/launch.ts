/*
 * Registers both games under their launch names. Each entry combines a package path, its binder,
 * the figures of the game and a callback that opens the game's window at level 0.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PERSON_FIGURE } from './meat/MeatChaserScript.ts';
import { meatConfig } from './meat/meatConfig.ts';
import { ZoreravMeatGameWnd } from './meat/ZoreravMeatGameWnd.ts';
import { ZoreravMeatUiBinder } from './ui/GameZoreravMeat.gen.ts';
import { ZoreravUiBinder } from './ui/Zorerav.gen.ts';
import { ZoreravGameWnd } from './zorerav/ZoreravGameWnd.ts';
import { zoreravConfig } from './zorerav/zoreravConfig.ts';

addLaunch('launchZorerav', {
  path: 'subpack2/fgui/Zorerav',
  bindAll: ZoreravUiBinder.bindAll,
  figures: Object.values(zoreravConfig.figures),
  open: () => WindowMgr.Instance.openWindow(ZoreravGameWnd, { level: 0 }),
});

// PERSON_FIGURE is listed separately because meatConfig.figures doesn't contain it.
addLaunch('launchZoreravMeat', {
  path: 'subpack2/fgui/GameZoreravMeat',
  bindAll: ZoreravMeatUiBinder.bindAll,
  figures: [...Object.values(meatConfig.figures), PERSON_FIGURE],
  open: () => WindowMgr.Instance.openWindow(ZoreravMeatGameWnd, { level: 0 }),
});
