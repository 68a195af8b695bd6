/*
 * Registers both games as launches when this module is imported. They share one UI package and
 * binder and differ in the window they open.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CardBattleWnd } from './cardBattle/CardBattleWnd.ts';
import { GameCashLabel } from './cardBattle/GameCashLabel.ts';
import { GameUiBinder } from './ui/Game.gen.ts';
import { VillagerSelectRoleWnd } from './villagerDuel/VillagerSelectRoleWnd.ts';

addLaunch('launchCardBattle', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  classes: [GameCashLabel],
  figures: ['game/hero', 'game/slime', 'game/mushroom'],
  uncovered: true,
  // Being a function, it asks for the window manager only when the game is opened, not on import.
  open: () => WindowMgr.Instance.openWindow(CardBattleWnd),
});

addLaunch('launchVillagerDuel', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  open: () => WindowMgr.Instance.openWindow(VillagerSelectRoleWnd),
});
