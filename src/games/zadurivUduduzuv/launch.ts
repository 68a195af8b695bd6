/*
 * Registers how this game is launched. The figure names must match the paths in
 * `content/figures.ts`, with one `bang` for each entry of `obstacleLooks`.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { SupermanGameWnd } from './SupermanGameWnd.ts';
import { SupermanUiBinder } from './ui/ZadurivUduduzuv.gen.ts';

addLaunch('launchSuperman', {
  path: 'subpack2/fgui/ZadurivUduduzuv',
  bindAll: SupermanUiBinder.bindAll,
  figures: ['hero', 'enemy', 'bang0', 'bang1', 'bang2', 'bang3', 'bang4'].map((name) => `Superman/${name}`),
  open: () => WindowMgr.Instance.openWindow(SupermanGameWnd),
});
