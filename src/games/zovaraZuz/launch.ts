/*
 * Registers the two games of this package under their launch names. They share one UI package, its
 * binder and a custom class, and differ in figures and window.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZovaraZuzUiBinder } from './ui/ZovaraZuz.gen.ts';
import { VadidUziraGameWnd } from './vadidUzira/VadidUziraGameWnd.ts';
import { EatingCoinLabel } from './zovaraZuz/EatingCoinLabel.ts';
import { ZovaraZuzGame } from './zovaraZuz/ZovaraZuzGame.ts';

const sharedOptions = {
  path: 'subpack2/fgui/ZovaraZuz',
  bindAll: ZovaraZuzUiBinder.bindAll,
  customClasses: [EatingCoinLabel],
};

addLaunch('launchZovaraZuz', {
  ...sharedOptions,
  figures: ['ZovaraZuz/eater'],
  // Wrapped in a function, so `WindowMgr.Instance` is first read here when the launch opens.
  open: () => WindowMgr.Instance.openWindow(ZovaraZuzGame),
});
addLaunch('launchVadidUzira', {
  ...sharedOptions,
  figures: ['ZovaraZuz/clicker'],
  open: () => WindowMgr.Instance.openWindow(VadidUziraGameWnd),
});
