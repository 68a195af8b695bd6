/*
 * Lets simulated players fight duels with every villager and compares how often different styles
 * win. For each style, playDuels starts the game once and runs several seeded duels per villager.
 * Each of them opens the game window, acts until the clock is paused, and cleans up for the next
 * one. The tests then work with the shares of wins and of health.
 */
import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { gameClock, runFor, seedRandom } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../src/games/cardsAndDuel/content/game.ts';
import { GameResultWnd } from '../../src/games/cardsAndDuel/shared/GameResultWnd.ts';
import '../../src/games/cardsAndDuel/launch.ts';
import { VillagerGameWnd } from '../../src/games/cardsAndDuel/villagerDuel/VillagerGameWnd.ts';
import type { DuelStyle } from './players/villagerDuel.ts';
import { actOnce, steady } from './players/villagerDuel.ts';

/**
 * Limits a duel that doesn't come to an end. At 600 ms per decision, that is 500 decisions.
 */
const DUEL_TIMEOUT_MS = 300_000;
const DUELS_PER_VILLAGER = 6;

const clumsy: DuelStyle = { ...steady, decisionIntervalMs: 600, actShare: 0.5 };
/**
 * Apart from the skill range and the hints, this player is as good as the steady one.
 */
const newcomer: DuelStyle = { ...steady, skillRangePx: 0, followsHints: true };
const distant: DuelStyle = { ...steady, skillRangePx: 900, minDistancePx: 450 };

interface DuelOutcome {
  readonly seconds: number;
  /** Share of full health that the player has left. It is 0 after a defeat. */
  readonly hpShare: number;
}

/** Plays a duel of this villager against a random one. */
function playDuel(roleId: number, style: DuelStyle): DuelOutcome {
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  let ms = 0;
  // A paused game clock is taken as the end of the duel.
  for (; ms < DUEL_TIMEOUT_MS && !gameClock.paused; ms += style.decisionIntervalMs) {
    actOnce(style);
    runFor(style.decisionIntervalMs);
  }
  // The health has to be read before the game is left.
  const hpShare = view.m_gameUI.m_hpBar.filledShare;
  EventBus.Send(EventNames.MVC_GO_HOME);
  // After a timeout, there may be no result window to close.
  WindowMgr.Instance.getOpenWindow(GameResultWnd)?.close();
  runFor(500);
  return { seconds: ms / 1000, hpShare };
}

/** Plays several duels with each villager, and prints their results. */
function playDuels(style: DuelStyle): readonly DuelOutcome[] {
  startGame('VillagerDuel', content, ...figures);
  return TableMgr.inst.sys_roleVillager.getArr().flatMap(({ ID, name }) => {
    const outcomes = Array.from({ length: DUELS_PER_VILLAGER }, (_, i) => {
      // Gives every duel its own seed: 7 to 12 for villager 1, 13 to 18 for villager 2. Since the
      // seeds don't depend on the style, all styles meet the same random numbers at the start.
      seedRandom(ID * DUELS_PER_VILLAGER + i + 1);
      return playDuel(ID, style);
    });
    const descriptions = outcomes.map(
      ({ seconds, hpShare }) => `${seconds.toFixed(0)} s ${(hpShare * 100).toFixed(0)} %`,
    );
    process.stdout.write(`${name}  ${descriptions.join('   ')}\n`);
    return outcomes;
  });
}

const winShare = (outcomes: readonly DuelOutcome[]) =>
  outcomes.filter(({ hpShare }) => hpShare > 0).length / outcomes.length;

test('steady players win more than 90 % of the duels, clumsy ones half, and keeping a distance does not help', () => {
  const steadyOutcomes = playDuels(steady);
  const clumsyOutcomes = playDuels(clumsy);
  const distantOutcomes = playDuels(distant);

  expect(winShare(steadyOutcomes)).toBeGreaterThan(0.9);
  expect(winShare(clumsyOutcomes)).toBeGreaterThan(0.5);
  // An equal share is allowed, as both styles might win every duel.
  expect(winShare(distantOutcomes)).toBeLessThanOrEqual(winShare(steadyOutcomes));
  const hpShareAfterHardestDuel = Math.min(...steadyOutcomes.map(({ hpShare }) => hpShare));
  // At least one duel has to be a close one, even for a steady player.
  expect(hpShareAfterHardestDuel).toBeLessThan(0.25);
});

test('a new player who follows the hints wins most duels', () => {
  const outcomes = playDuels(newcomer);

  expect(winShare(outcomes)).toBeGreaterThan(0.8);
});
