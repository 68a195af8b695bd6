/** Pixels a step. */
export const xxMoveSpeed = 2;
/** Enemies nearer than this are aimed at, and so far swords fly. Pixels. */
export const xxAimRange = 500;
/** How many enemies come in each battle. */
export const xxMapEnemyTotals = [100, 150, 200] as const;
/** What a point adds to attack, defence, hit points and mana. */
export const xxPointGains = [1, 1, 10, 5] as const;
/** What a video pays. */
export const xxVideoCoins = 100_000;

/** Where every figure begins, on every map. */
export const START_POSITION = { x: 500, y: 500 } as const;

/** So far from the sides and from the top of a map the player stays. */
export const MAP_EDGE_MARGIN_PX = { side: 50, top: 200 } as const;

/** From these levels on a player is strong enough for each battle; the signs over the doors say so. */
const MIN_LEVELS_BY_BATTLE = [1, 8, 14];
export const recommendedBattle = (playerLevel: number): number =>
  MIN_LEVELS_BY_BATTLE.findLastIndex((minLevel) => playerLevel >= minLevel);
