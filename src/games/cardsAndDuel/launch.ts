import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { CardBattleWnd } from './cardBattle/CardBattleWnd.ts';
import { GameCashLabel } from './cardBattle/GameCashLabel.ts';
import { GameUiBinder } from './ui/Game.gen.ts';
import { VillagerSelectRoleWnd } from './villagerDuel/VillagerSelectRoleWnd.ts';

const ENEMIES = ['slime', 'mushroom', 'wolf', 'scorpion', 'ghost', 'dragon', 'dragonKing'];

addLaunch('launchCardBattle', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  customClasses: [GameCashLabel],
  figures: [...ENEMIES, 'hero'].map((name) => `game/${name}`),
  skipsLoadingScreen: true,
  open: () => WindowMgr.Instance.openWindow(CardBattleWnd),
});

const VILLAGERS = ['smith', 'farmer', 'hunter', 'cook', 'witch', 'guard', 'chick'];
const HELPERS = ['cactus', 'ghost', 'bull', 'dog'];

addLaunch('launchVillagerDuel', {
  path: 'subpack2/fgui/Game',
  bindAll: GameUiBinder.bindAll,
  figures: [...VILLAGERS, ...HELPERS].map((name) => `duel/${name}`),
  open: () => WindowMgr.Instance.openWindow(VillagerSelectRoleWnd),
});
