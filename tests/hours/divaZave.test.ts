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

beforeEach(() => {
  startGame('DivaZave', content, ...figures, ...knifeFigures);
});

test.each([0, LAST_SEA])(
  'a steady player reaches a milestone every ten minutes until sea %i is complete',
  (mapId) => {
    GameData.inst.unLockMap(mapId);
    EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [mapId]);

    const diary = playOn(180, steady);

    expect(isDone()).toBe(true);
    // Most waits are shorter than eight minutes; a few are longer by chance.
    expect(diary.longestWaitMinutes).toBeLessThan(11);
  },
);

test('a clumsy player upgrades the knife five times within 45 minutes', () => {
  const diary = playOn(60, clumsy);

  expect(diary.minutesTo('锋利 5')).toBeLessThan(45);
});

test('diving only for treasures is hardly faster than cutting fish', () => {
  const diary = playOn(60, treasureHunter);

  expect(diary.minutesTo('锋利 3')).toBeGreaterThan(5);
});
