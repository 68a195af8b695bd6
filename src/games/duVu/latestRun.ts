/** How the latest run has ended, for the window that tells it. Its coins are `GameData.inst.gameCoin`. */
export const latestRun = { isWon: false };
