import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import figures from '../../src/games/zaRUD/content/figures.ts';
import content from '../../src/games/zaRUD/content/zaRUD.ts';
import '../../src/games/zaRUD/launch.ts';
import { LandGuide } from '../../src/games/zaRUD/LandGuide.ts';
import { ZaRudGameWnd } from '../../src/games/zaRUD/ZaRudGameWnd.ts';
import { game, role, stand, steer, strike } from '../node/games/zaRUDHero.ts';
import { playFor } from './Diary.ts';

const milestones = () => {
  const { zaRUDLevel } = GameData.inst;
  const pets = [...GameData.inst.getZaRUDPetIds(), ...GameData.inst.getZaRUDEqPetIds()];
  return [`level ${zaRUDLevel}`, ...pets.map((id) => `pet ${id}`)];
};

/** Goes where the arrow points, attacks there, and presses the buttons that the hand points at. */
function followHints(actShare: number): void {
  if (!(WindowMgr.Instance.stack.at(-1) instanceof ZaRudGameWnd)) {
    if (!tapWhereHandPoints()) clickFirstAvailable('okBtn', 'closeBtn');
    return;
  }
  const { m_hint } = game().m_gameUI;
  const [goal] = m_hint.getScript(LandGuide)?.destinations ?? [];
  if (goal && !overlap(goal, role())) {
    const [there, here] = [middleOf(goal), middleOf(role())];
    steer(Math.atan2(there.y - here.y, there.x - here.x));
    return;
  }
  stand();
  if (Math.random() < actShare && !tapWhereHandPoints() && !m_hint.text.includes('歇')) strike();
}

/** Doubles the player's attack for the first ten minutes. */
function watchVideo(): void {
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
}

beforeEach(() => startGame('ZaRUD', content, ...figures));

test('whoever does as he is told has something new every ten minutes, for an hour and a half', () => {
  const diary = playFor(90, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const diary = playFor(60, { decisionIntervalMs: 600, act: () => followHints(0.5), milestones });
  expect(diary.minutesTo('level 10')).toBeLessThan(30);
});

test('a video helps, but takes nobody past the game', () => {
  watchVideo();
  const diary = playFor(30, { decisionIntervalMs: 200, act: () => followHints(1), milestones });
  expect(diary.minutesTo('level 10')).toBeGreaterThan(8);
});
