/*
 * Registers the game under a launch name, together with its UI package, label classes and a
 * callback that opens its window.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DivaZaveGameWnd } from './sea/DivaZaveGameWnd.ts';
import { DivaZaveBaitLabel, DivaZaveMapValueLabel, FishLabel } from './sea/labels.ts';
import { DivaZaveUiBinder } from './ui/GameDivaZave.gen.ts';

addLaunch('launchDivaZave', {
  path: 'subpack2/fgui/GameDivaZave',
  bindAll: DivaZaveUiBinder.bindAll,
  customClasses: [FishLabel, DivaZaveMapValueLabel, DivaZaveBaitLabel],
  figures: ['DivaZave/sailor'],
  // Map ids index tables such as DivaZaveMapFishLists, so 0 is the first sea.
  open: () => WindowMgr.Instance.openWindow(DivaZaveGameWnd, { mapId: 0 }),
});
