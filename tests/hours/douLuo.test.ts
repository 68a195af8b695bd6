import { beforeEach, expect, test } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { watchVideos } from '#tests/harness/watchVideos';
import content from '../../src/games/douLuo/content/douLuo.ts';
import figures from '../../src/games/douLuo/content/figures.ts';
import '../../src/games/douLuo/launch.ts';
import { doAsTold } from '../node/games/douLuoHero.ts';
import { playFor } from './Diary.ts';

/** Weapons, and souls: whoever has one has felled somebody in its place. */
const has = () =>
  GameData.inst.DlBag.map(({ id, type }) =>
    type === DlGoodsType.HH
      ? `soul of ${TableMgr.inst.sys_DLguai.getData(id)?.Name}`
      : `${TableMgr.inst.sys_DLweapon.getData(id)?.Name}`,
  );

/** Ten thousand coins for a video, as soon as the game begins. */
function watchVideo(): void {
  watchVideos();
  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');
}

beforeEach(() => startGame('DouLuo', content, figures));

test('whoever does as he is told has something new every ten minutes, for more than an hour', () => {
  const diary = playFor(75, { looksEveryMs: 200, act: () => doAsTold(1), has });
  expect(diary.longestWait).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const diary = playFor(60, { looksEveryMs: 600, act: () => doAsTold(0.5), has });
  expect(diary.minutesTo('精钢弯刀', 'soul of 洞窟蛛')).toBeLessThan(30);
});

test('a video helps, but takes nobody past the game', () => {
  watchVideo();
  const diary = playFor(40, { looksEveryMs: 200, act: () => doAsTold(1), has });
  expect(diary.minutesTo('soul of 紫晶魔龙')).toBeGreaterThan(25);
});
