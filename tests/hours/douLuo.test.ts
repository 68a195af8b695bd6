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

/** Weapons and souls in the bag. A soul shows that the player has defeated this kind of monster. */
const milestones = () =>
  GameData.inst.DlBag.map(({ id, type }) =>
    type === DlGoodsType.HH
      ? `soul of ${TableMgr.inst.sys_DLguai.getData(id)?.Name}`
      : `${TableMgr.inst.sys_DLweapon.getData(id)?.Name}`,
  );

/** Gets ten thousand coins at the start of the game. */
function watchVideo(): void {
  endVideosAtOnce();
  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');
}

beforeEach(() => startGame('DouLuo', content, figures));

test('a steady player gets something new at least every ten minutes for more than an hour', () => {
  const diary = playFor(75, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player makes progress, too', () => {
  const diary = playFor(60, { decisionIntervalMs: 600, act: () => followHints(0.5), milestones });
  expect(diary.minutesTo('精钢弯刀', 'soul of 洞窟蛛')).toBeLessThan(30);
});

test('coins from a video do not make the game too short', () => {
  watchVideo();
  const diary = playFor(40, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.minutesTo('soul of 紫晶魔龙')).toBeGreaterThan(25);
});
