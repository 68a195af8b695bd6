/*
 * Measures how long a simulated player needs to win every level. Each measurement clears the saved
 * progress, starts the game and lets a hero act at the player's reaction interval until the
 * milestones report the final win or the time limit ends the run.
 */
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zuriDevo/content/figures.ts';
import content from '../../../src/games/zuriDevo/content/zuriDevo.ts';
import { ZuriDevoData } from '../../../src/games/zuriDevo/ZuriDevoData.ts';
import { ZuriDevoResultWnd } from '../../../src/games/zuriDevo/ZuriDevoResultWnd.ts';
import type { PlayStyle } from '../../node/games/zuriDevoHero.ts';
import { Hero, steady as steadyStyle } from '../../node/games/zuriDevoHero.ts';
import { playFor } from '../Diary.ts';

interface Player extends PlayStyle {
  /** How long the simulated player waits after each move. */
  readonly reactionMs: number;
}

export const steady: Player = { ...steadyStyle, reactionMs: 100 };
export const clumsy: Player = { holdMs: 100, reactionMs: 200, needlessJumpShare: 0 };
export const hasty: Player = { holdMs: 400, reactionMs: 0, needlessJumpShare: 1 };

const MAX_MINUTES = 15;
const ALL_LEVELS_WON = 'all';

function milestones(): string[] {
  const result = WindowMgr.Instance.getOpenWindow(ZuriDevoResultWnd)?.view;
  // The final win replaces the level entry. Before that, an open result window adds its page after
  // the level.
  if (result?.m_goesOn.selectedPage === 'fromFirst') return [ALL_LEVELS_WON];
  return [`level ${ZuriDevoData.inst.currentLevel}`, ...(result ? [result.m_result.selectedPage] : [])];
}

/** Returns how many minutes the simulated player needs to win all levels. */
export function minutesToWinAll({ reactionMs, ...style }: Player): number {
  // Without this, a second measurement would continue from the level that the previous one
  // reached.
  ZuriDevoData.inst.clearGameData();
  startGame('ZuriDevo', content, figures);
  const hero = new Hero(style);
  return playFor(MAX_MINUTES, {
    decisionIntervalMs: reactionMs,
    act: () => hero.actOnce(),
    milestones,
    // Must test the same text that `minutesTo` looks up below, so both use the constant.
    isDone: () => milestones().includes(ALL_LEVELS_WON),
  }).minutesTo(ALL_LEVELS_WON);
}
