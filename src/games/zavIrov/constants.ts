/** Speed of the player in pixels per step. */
export const xxMoveSpeed = 2;
/** Distance in pixels that swords fly. They are aimed at the nearest enemy within the same distance. */
export const xxAimRange = 500;
/** Number of enemies in each battle. */
export const xxMapEnemyTotals = [100, 150, 200] as const;
/** Increase in attack, defence, hit points and mana for each attribute point. */
export const xxPointGains = [1, 1, 10, 5] as const;
/** Number of coins that the player gets for watching a video. */
export const xxVideoCoins = 100_000;

/** The player can't get closer to the sides and the top of a map than this. */
export const MAP_EDGE_MARGIN_PX = { side: 50, top: 200 } as const;

/** Player levels from which each battle is recommended. The signs at the doors show the same levels. */
const MIN_LEVELS_BY_BATTLE = [1, 8, 14];
/** Returns the number of the hardest battle that is recommended at this level. */
export const recommendedBattleNumber = (playerLevel: number): number =>
  MIN_LEVELS_BY_BATTLE.findLastIndex((minLevel) => playerLevel >= minLevel);
