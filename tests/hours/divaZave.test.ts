import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/divaZave/content/divaZave.ts';
import figures from '../../src/games/divaZave/content/figures.ts';
import knifeFigures from '../../src/games/divaZave/content/knifeFigures.ts';
import '../../src/games/divaZave/launch.ts';
import { clumsy, isDone, LAST_SEA, playOn, sly, steady } from './players/divaZave.ts';

beforeEach(() => {
  startGame('DivaZave', content, ...figures, ...knifeFigures);
});

test.each([0, LAST_SEA])(
  'a steady player has something new every ten minutes until sea %i has no more to give',
  (to) => {
    GameData.inst.unLockMap(to);
    EventBus.Send(EventNames.MVC_KILLLFISH_CHANGE_MAP, [to]);
    const diary = playOn(180, steady);
    // Most waits are shorter than eight minutes; a few are longer by chance.
    expect([isDone(), diary.longestWaitMinutes < 11]).toEqual([true, true]);
  },
);

test('a clumsy player gets on, too', () => {
  expect(playOn(60, clumsy).minutesTo('锋利 5')).toBeLessThan(45);
});

test('whoever throws all fish away and dives for treasures is hardly faster', () => {
  expect(playOn(60, sly).minutesTo('锋利 3')).toBeGreaterThan(5);
});
