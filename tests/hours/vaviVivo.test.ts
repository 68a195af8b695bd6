import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/vaviVivo/content/figures.ts';
import content from '../../src/games/vaviVivo/content/vaviVivo.ts';
import '../../src/games/vaviVivo/launch.ts';
import { roles } from '../../src/games/vaviVivo/shopCategories.ts';
import { play } from './players/vaviVivo.ts';

beforeEach(() => {
  startGame('VaviVivo', content, ...figures);
  GameData.inst.init();
});

test('whoever goes where he is sent has something new every ten minutes for an hour', () => {
  const steady = play({ decisionIntervalMs: 150, actShare: 1 });
  expect(steady.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const clumsy = play({ decisionIntervalMs: 400, actShare: 0.7 });
  expect(clumsy.minutesTo('荷花湾')).toBeLessThan(20);
});

test('who takes the angler of the video is hardly faster', () => {
  const byVideo = roles.itemRows().find(({ ID, Coin }) => ID > roles.idInUse() && !Coin);
  if (byVideo) roles.use(byVideo.ID);
  const sly = play({ decisionIntervalMs: 150, actShare: 1 }, 30);
  expect(sly.minutesTo('月下龙潭')).toBeGreaterThan(12);
});
