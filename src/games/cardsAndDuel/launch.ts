/*
 * Registers the launches of the card battle and the villager duel. Both use the same UI package
 * path and binder, but each lists its own figures and opens its own window through a callback.
 */
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CardBattleWnd } from './cardBattle/CardBattleWnd.ts';
import { GameCashLabel } from './cardBattle/GameCashLabel.ts';
import { GameUiBinder } from './ui/Game.gen.ts';
import { VillagerSelectRoleWnd } from './villagerDuel/VillagerSelectRoleWnd.ts';

const ENEMY_FIGURES = ['slime', 'mushroom', 'wolf', 'scorpion', 'ghost', 'dragon', 'dragonKing'];

addLaunch('launchCardBattle', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  customClasses: [GameCashLabel],
  figures: [...ENEMY_FIGURES, 'hero'].map((name) => `game/${name}`),
  skipsLoadingScreen: true,
  open: () => WindowMgr.Instance.openWindow(CardBattleWnd),
});

const VILLAGER_FIGURES = ['smith', 'farmer', 'hunter', 'cook', 'witch', 'guard', 'chick'];
const SUMMONED_FIGURES = ['cactus', 'ghost', 'bull', 'dog'];

// The prefix turns 'smith' into 'duel/smith'. Duel builds its fighters' figure names with the same
// prefix, so both have to change together.
addLaunch('launchVillagerDuel', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  figures: [...VILLAGER_FIGURES, ...SUMMONED_FIGURES].map((name) => `duel/${name}`),
  open: () => WindowMgr.Instance.openWindow(VillagerSelectRoleWnd),
});
