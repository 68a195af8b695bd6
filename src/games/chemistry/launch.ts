/*
 * Registers the chemistry game's launch entry on import; the window opens only when the `open`
 * callback runs.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ChemistryGameWnd } from './ChemistryGameWnd.ts';
import { ChemistryUiBinder } from './ui/GameChemistry.gen.ts';

addLaunch('launchChemistry', {
  path: 'subpack2/fgui/GameChemistry',
  bindAll: ChemistryUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(ChemistryGameWnd),
});
