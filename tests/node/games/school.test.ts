import { beforeEach, expect, test } from 'vitest';
import { input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/school/content/gameSchool.ts';
import '../../../src/games/school/launch.ts';
import { SchoolGameWnd } from '../../../src/games/school/SchoolGameWnd.ts';
import { Player } from '../../../src/games/school/ui/GameSchool.gen.ts';

const [A, D] = [65, 68];

beforeEach(() => startGame('School', content));

const game = () => WindowMgr.Instance.getOpenWindow(SchoolGameWnd)!.view;
const player = () => game().m_game.childrenOf(Player)[0]!;
const hand = () => game().m_gameUI.m_hand.selectedPage;

/** What the game advises now. */
function told(): string {
  runFor(200);
  return game().m_gameUI.m_goal.m_tf.text;
}

/** Walks until he stands at a place of the map. */
function walkTo(x: number): void {
  const key = x < player().x ? A : D;
  input.keyDown(key);
  for (let ms = 0; ms < 20_000 && Math.abs(player().x - x) > 5; ms += 20) runFor(20);
  input.keyUp(key);
  runFor(50);
}

test('a newcomer buys a gun, puts it on and goes into the school, as he is told', () => {
  expect(told()).toContain('商店');
  click('SchoolGameWnd/shopBtn');
  click('ShopWnd/gunList/强光手枪');
  click('GoodsWnd/buyBtn');
  click('ShopWnd/closeBtn');
  expect([GameData.inst.SchoolCoin, told()]).toEqual([500, expect.stringContaining('背包')]);
  click('SchoolGameWnd/bagBtn');
  click('SchoolGoodsBoxWindow/bagList/强光手枪');
  click('GoodsWnd/useBtn');
  click('SchoolGoodsBoxWindow/closeBtn');
  expect([GameData.inst.SchoolGun, GameData.inst.getSchoolBag()]).toEqual([1, []]);
  expect(told()).toContain('门');
  walkTo(930);
  expect(hand()).toBe('start');
  click('SchoolGameWnd/handBtn');
  click('SchoolModeWindow/mode0Btn');
  walkTo(500);
  click('SchoolGameWnd/handBtn');
  runFor(50);
  expect([player().x, hand()]).toEqual([150, 'leave']);
});
