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
import type { Fighter } from './players/villagerDuel.ts';
import { actOnce, steady } from './players/villagerDuel.ts';

const LONGEST_MS = 300_000;
const DUELS_EACH = 6;

const clumsy: Fighter = { ...steady, decisionIntervalMs: 600, actShare: 0.5 };
const newcomer: Fighter = { ...steady, skillsPx: 0, isNew: true };
const sly: Fighter = { ...steady, skillsPx: 900, keepsAwayPx: 450 };

interface Outcome {
  readonly seconds: number;
  /** What is left of it; nothing when he has lost. */
  readonly life: number;
}

/** One duel of a villager against a chance one. */
function duel(roleId: number, style: Fighter): Outcome {
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  let ms = 0;
  for (; ms < LONGEST_MS && !gameClock.paused; ms += style.decisionIntervalMs) {
    actOnce(style);
    runFor(style.decisionIntervalMs);
  }
  const life = view.m_gameUI.m_hpBar.share;
  EventBus.Send(EventNames.MVC_GO_HOME);
  WindowMgr.Instance.getOpenWindow(GameResultWnd)?.close();
  runFor(500);
  return { seconds: ms / 1000, life };
}

/** Duels with all villagers. */
function duels(style: Fighter): readonly Outcome[] {
  startGame('VillagerDuel', content, ...figures);
  return TableMgr.inst.sys_roleVillager.getArr().flatMap(({ ID, name }) => {
    const outcomes = Array.from({ length: DUELS_EACH }, (_, i) => {
      seedRandom(ID * DUELS_EACH + i + 1);
      return duel(ID, style);
    });
    const told = outcomes.map(({ seconds, life }) => `${seconds.toFixed(0)} s ${(life * 100).toFixed(0)} %`);
    process.stdout.write(`${name}  ${told.join('   ')}\n`);
    return outcomes;
  });
}

const wins = (outcomes: readonly Outcome[]) =>
  outcomes.filter(({ life }) => life > 0).length / outcomes.length;

test('who goes at the opponent wins, at times only just; who is clumsy or keeps away wins less often', () => {
  const [honest, slow, far] = [steady, clumsy, sly].map(duels);
  expect(wins(honest!)).toBeGreaterThan(0.9);
  expect(Math.min(...honest!.map(({ life }) => life))).toBeLessThan(0.25);
  expect(wins(slow!)).toBeGreaterThan(0.5);
  expect(wins(far!)).toBeLessThanOrEqual(wins(honest!));
});

test('a newcomer who does what the hand shows wins most duels', () => {
  expect(wins(duels(newcomer))).toBeGreaterThan(0.8);
});
