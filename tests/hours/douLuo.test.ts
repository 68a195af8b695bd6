import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../src/games/douLuo/content/douLuo.ts';
import figures from '../../src/games/douLuo/content/figures.ts';
import '../../src/games/douLuo/launch.ts';
import { followHints } from '../node/games/douLuoHero.ts';
import { playFor } from './Diary.ts';

/** Weapons, and souls: whoever has one has felled somebody in its place. */
const milestones = () =>
  GameData.inst.DlBag.map(({ id, type }) =>
    type === DlGoodsType.HH
      ? `soul of ${TableMgr.inst.sys_DLguai.getData(id)?.Name}`
      : `${TableMgr.inst.sys_DLweapon.getData(id)?.Name}`,
  );

/** Ten thousand coins for a video, as soon as the game begins. */
function watchVideo(): void {
  endVideosAtOnce();
  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');
}

beforeEach(() => startGame('DouLuo', content, figures));

test('whoever does as he is told has something new every ten minutes, for more than an hour', () => {
  const diary = playFor(75, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const diary = playFor(60, { decisionIntervalMs: 600, act: () => followHints(0.5), milestones });
  expect(diary.minutesTo('精钢弯刀', 'soul of 洞窟蛛')).toBeLessThan(30);
});

test('a video helps, but takes nobody past the game', () => {
  watchVideo();
  const diary = playFor(40, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.minutesTo('soul of 紫晶魔龙')).toBeGreaterThan(25);
});
