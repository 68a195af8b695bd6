/*
 * Registers the villager duel on import; it opens with the choice of a role, not with the fight
 * itself.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GameUiBinder } from '../ui/Game.gen.ts';
import { VillagerSelectRoleWnd } from './VillagerSelectRoleWnd.ts';

addLaunch('launchVillagerDuel', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(VillagerSelectRoleWnd),
});
