/*
 * Lets a player who follows the game's hints play for a given time, and checks when weapons and
 * souls first appear in the bag. Names from the game's tables connect the two sides: `milestones`
 * turns the bag into names, and the tests ask the diary for names built by the same functions. A
 * new game starts before each test, and whatever a test does before `play` belongs to its starting
 * position.
 */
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
import type { PlayStyle } from './Diary.ts';
import { playFor } from './Diary.ts';

/**
 * These tables are read while the module loads, before the first `beforeEach`, because the
 * constants below already need names from them.
 */
const { sys_DLguai, sys_DLweapon } = TableMgr.inst;
/**
 * An id without a row gives the text "undefined" instead of an error.
 */
const weaponName = (id: number) => `${sys_DLweapon.getData(id)?.Name}`;
const soulName = (monsterId: number) => `soul of ${sys_DLguai.getData(monsterId)?.Name}`;

const STEEL_SABRE = weaponName(4);
const [SPIDER_SOUL, CRYSTAL_DRAGON_SOUL] = [soulName(5), soulName(9)];

/** Weapons and souls in the bag. A soul shows that the player has defeated this kind of monster. */
const milestones = () =>
  GameData.inst.DlBag.map(({ id, type }) => (type === DlGoodsType.HH ? soulName(id) : weaponName(id)));

/** Gets ten thousand coins at the start of the game. */
function watchVideo(): void {
  // This has to come before the click on the video button, so that it already applies to that
  // video.
  endVideosAtOnce();
  click('DouLuoGameWnd/coin');
  click('DlAddCoinWnd/videoBtn');
}

const STEADY: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
const CLUMSY: PlayStyle = { decisionIntervalMs: 600, actShare: 0.5 };

/**
 * Splits the style: the interval sets how often `playFor` calls `act`, and the share goes to
 * `followHints` at each call.
 */
const play = (minutes: number, { decisionIntervalMs, actShare }: PlayStyle) =>
  playFor(minutes, { decisionIntervalMs, act: () => followHints(actShare), milestones });

beforeEach(() => startGame('DouLuo', content, figures));

test('a steady player gets something new at least every ten minutes for more than an hour', () => {
  // With 75 minutes, the waits after the first hour count as well.
  const diary = play(75, STEADY);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets a steel sabre and defeats a cave spider within half an hour', () => {
  const diary = play(60, CLUMSY);

  // Both names go into one call, so a single limit covers the sabre and the spider.
  expect(diary.minutesTo(STEEL_SABRE, SPIDER_SOUL)).toBeLessThan(30);
});

test('even with coins from a video, the player needs more than 25 minutes to defeat the crystal dragon', () => {
  watchVideo();

  const diary = play(40, STEADY);

  expect(diary.minutesTo(CRYSTAL_DRAGON_SOUL)).toBeGreaterThan(25);
});
