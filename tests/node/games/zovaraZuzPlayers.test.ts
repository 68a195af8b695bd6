import { expect, test, vi } from 'vitest';
import { Tips } from '#core/Tips';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zovaraZuz/content/figures.ts';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { VadidUziraGameWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzGame } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';
import type { Habits } from './zovaraZuzHero.ts';
import { follow } from './zovaraZuzHero.ts';

const eater = { name: 'ZovaraZuz', type: ZovaraZuzGame, store: ZovaraZuzData.inst };
const clicker = { name: 'VadidUzira', type: VadidUziraGameWnd, store: VadidUziraData.inst };

const steady: Habits = { looksFor: 500, holdsFor: 1000, zeal: 1 };
const clumsy: Habits = { looksFor: 900, holdsFor: 200, zeal: 0.35 };
const sly: Habits = { ...steady, keepsAway: 108 };

/** The minutes until somebody who goes by the hand and the arrow has the pellet of a beast, and how often he was beaten. */
function playTo(rank: number, { name, type, store }: typeof eater | typeof clicker, habits: Habits) {
  store.clearGameData();
  startGame(name, content, figures);
  const tell = vi.spyOn(Tips, 'showTips');
  const { view } = WindowMgr.Instance.getOpenWindow<ZovaraZuzGame | VadidUziraGameWnd>(type)!;
  const minutes = follow(view, habits, 3, () => store.owns(GoodsType.Pellet, rank));
  const defeats = tell.mock.calls.filter(([text]) => text.includes('打倒了')).length;
  tell.mockRestore();
  return { minutes, defeats };
}

test.each([
  ['ZovaraZuz', 2, eater],
  ['VadidUzira', 1, clicker],
] as const)('%s: whoever goes by the hand gets on, and nobody by keeping away', (_name, rank, game) => {
  const [first, slow, far] = [steady, clumsy, sly].map((habits) => playTo(rank, game, habits));
  expect(first!.defeats).toBe(0);
  expect(first!.minutes).toBeLessThan(2);
  expect(slow!.minutes).toBeLessThan(3);
  expect(far!.minutes).toBeGreaterThan(first!.minutes * 0.8);
});
