/*
 * Plays a fishing game with simulated players and checks how long they wait for something new and
 * how fast the knife improves. A new game starts before each test, and `playOn` then continues
 * from whatever state the test has prepared. The limits work in both directions: some things must
 * not take too long, others must not come too soon.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/divaZave/content/divaZave.ts';
import figures from '../../src/games/divaZave/content/figures.ts';
import knifeFigures from '../../src/games/divaZave/content/knifeFigures.ts';
import '../../src/games/divaZave/launch.ts';
import { clumsy, isDone, LAST_SEA, playOn, steady, treasureHunter } from './players/divaZave.ts';

const MAX_MINUTES_PER_SEA = 180;
/** Names of milestones: the knife has reached this level. */
const [KNIFE_LEVEL_3, KNIFE_LEVEL_5] = ['锋利 3', '锋利 5'];

beforeEach(() => {
  startGame('DivaZave', content, ...figures, ...knifeFigures);
});

test.each([0, LAST_SEA])(
  'a steady player completes sea %i and never waits longer than eleven minutes for something new',
  (mapId) => {
    // The new game must have this sea unlocked before the event below asks to change to it.
    GameData.inst.unLockMap(mapId);
    EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [mapId]);

    const diary = playOn(MAX_MINUTES_PER_SEA, steady);

    // Short waits alone do not prove that the sea was completed within the 180 minutes.
    expect(isDone()).toBe(true);
    // Most waits are shorter than eight minutes; a few are longer by chance.
    expect(diary.longestWaitMinutes).toBeLessThan(11);
  },
);

test('a clumsy player upgrades the knife five times within 45 minutes', () => {
  // The 60 minutes go beyond the limit of 45, so a knife that is only a little late still shows
  // its minute in the failure.
  const diary = playOn(60, clumsy);

  expect(diary.minutesTo(KNIFE_LEVEL_5)).toBeLessThan(45);
});

test('a player who throws away all fish needs more than five minutes for three knife upgrades', () => {
  const diary = playOn(60, treasureHunter);

  expect(diary.minutesTo(KNIFE_LEVEL_3)).toBeGreaterThan(5);
});
