import { expect, test } from 'vitest';
import { seedRandom } from '#engine';
import { click } from '#tests/harness/fingers';
import { GoodsType } from '../../src/games/zovaraZuz/shared/GrowthStore.ts';
import type { PlayStyle } from '../node/games/zovaraZuzHero.ts';
import { clicker, DECISION_INTERVAL_MS, eater, startGameAs, steady } from '../node/games/zovaraZuzHero.ts';
import type { Diary } from './Diary.ts';
import { playFor } from './Diary.ts';

const clumsy: PlayStyle = { reactionMs: 900, holdMs: 700, actShare: 0.35 };
const evasive: PlayStyle = { ...steady, fleeDistancePx: 108 };

/**
 * Plays for an hour and follows only the hand and the arrow. The milestones are the weapons and pellets in the bag.
 * Each beast drops its own kind of pellet.
 */
function play(game: typeof eater | typeof clicker, style: PlayStyle, video?: string, seed = 1): Diary {
  const player = startGameAs(game, style);
  seedRandom(seed);
  if (video) click(video);
  const milestones = () =>
    game.store.equipment.map(({ type, id }) => `${type === GoodsType.Weapon ? 'weapon' : 'pellet'} ${id}`);
  return playFor(60, { decisionIntervalMs: DECISION_INTERVAL_MS, act: () => player.act(), milestones });
}

/**
 * Chests make some players much faster than others. So this plays three times and returns the diary with the median
 * waiting time.
 */
const playWithMedianLuck = (game: typeof eater | typeof clicker): Diary =>
  [1, 2, 3]
    .map((seed) => play(game, steady, undefined, seed))
    .sort((a, b) => a.longestWaitMinutes - b.longestWaitMinutes)[1]!;

test.each([
  { ...eater, doubleDamageVideo: 'ZovaraZuzGame/attackAD' },
  { ...clicker, doubleDamageVideo: 'VadidUziraGameWnd/attackAD' },
])('$name: players progress every ten minutes, and running away saves less than 40 % of the time', (game) => {
  const steadyDiary = playWithMedianLuck(game);
  // This player also deals double damage.
  const evasiveDiary = play(game, evasive, game.doubleDamageVideo);
  const minutesToGoal = (diary: Diary) => diary.minutesTo('pellet 8');

  expect(steadyDiary.longestWaitMinutes).toBeLessThan(10);
  expect(minutesToGoal(evasiveDiary)).toBeGreaterThan(0.6 * minutesToGoal(steadyDiary));
});

test.each([eater, clicker])('$name: a clumsy player gets the fifth pellet within 35 minutes', (game) => {
  const diary = play(game, clumsy);

  expect(diary.minutesTo('pellet 5')).toBeLessThan(35);
});
