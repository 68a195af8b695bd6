/*
 * Lets a scripted player play whole single-player runs, to check that the danger rating of a map
 * agrees with how runs really end. Each test prepares the shared singlePlayer, opens a battle
 * window and advances the game in short steps, with one decision per step. The same seed before
 * each test makes the results repeatable.
 */
import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import { dangerLevelOf } from '../../../src/games/rivivuZivo/home/danger.ts';
import { singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import '../../../src/games/rivivuZivo/launch.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { RivivuZivoReviveWnd } from '../../../src/games/rivivuZivo/run/windows/RivivuZivoReviveWnd.ts';
import type { PlayStyle } from './rivivuZivoHero.ts';
import { clumsy, evasive, playRun } from './rivivuZivoHero.ts';

/** Time between two decisions of the player, and the maximum length of a run. */
const DECISION_INTERVAL_MS = 100;
/**
 * In game time, so a run gets at most 300,000 / 100 = 3000 decisions.
 */
const RUN_TIMEOUT_MS = 300_000;

/** Plays a run and returns whether the player reaches the exit. */
function reachesExit(mapId: number, style: PlayStyle): boolean {
  const windows = WindowMgr.Instance;
  const battle = windows.openWindow(RivivuZivoBattleWnd, { mapId, difficulty: 1 });
  for (let ms = 0; ms < RUN_TIMEOUT_MS; ms += DECISION_INTERVAL_MS) {
    runFor(DECISION_INTERVAL_MS);
    // The battle window closes by itself only at the exit. The revive window means defeat, and
    // running out of time counts as failure too.
    if (!windows.getOpenWindow(RivivuZivoBattleWnd)) return true;
    if (windows.getOpenWindow(RivivuZivoReviveWnd)) break;
    playRun(style);
  }
  // Clears away the unfinished run, so that the next call can start a new one.
  windows.closeWindow(battle);
  runFor(500);
  return false;
}

/** Takes stronger and stronger weapons until the map is marked as easy. */
function holdWeakestWeaponForEasyRun(mapId: number): void {
  // Checks before taking the next weapon, so the current one can already be enough. The last
  // weapon is taken without a check, which is why the test checks the rating again.
  for (const { ID } of TableMgr.inst.sys_RivivuZivoEq.getArr()) {
    if (dangerLevelOf({ mapId, difficulty: 1 }, [singlePlayer]) === 'easy') return;
    singlePlayer.heldWeaponId = ID;
  }
}

beforeEach(() => {
  startGame('RivivuZivo', content);
  driver.seed(1);
});

test.each([
  { mapId: 1, playerLevel: 1 },
  { mapId: 4, playerLevel: 1 },
  { mapId: 8, playerLevel: 3 },
])(
  'a clumsy player of level $playerLevel reaches the exit of map $mapId when it is marked as easy',
  ({ mapId, playerLevel }) => {
    singlePlayer.level = playerLevel;
    holdWeakestWeaponForEasyRun(mapId);
    expect(dangerLevelOf({ mapId, difficulty: 1 }, [singlePlayer])).toBe('easy');

    const hasReachedExit = reachesExit(mapId, clumsy);

    expect(hasReachedExit).toBe(true);
  },
);

test('a player who avoids all fights rarely reaches the exit of the last map', () => {
  const lastMap = 8;

  // The runs follow each other in the same game, without a new seed in between.
  const runs = Array.from({ length: 4 }, () => reachesExit(lastMap, evasive));

  const successfulRuns = runs.filter((hasReachedExit) => hasReachedExit);
  expect(successfulRuns.length).toBeLessThanOrEqual(1);
});
