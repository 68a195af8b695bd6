import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#savedata/GameData';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirst } from '#tests/harness/fingers';
import { followHand } from '#tests/harness/followHand';
import { startGame } from '#tests/harness/startGame';
import { watchVideos } from '#tests/harness/watchVideos';
import figures from '../../src/games/zaRUD/content/figures.ts';
import content from '../../src/games/zaRUD/content/zaRUD.ts';
import '../../src/games/zaRUD/launch.ts';
import { LandGuide } from '../../src/games/zaRUD/LandGuide.ts';
import { ZaRudGameWnd } from '../../src/games/zaRUD/ZaRudGameWnd.ts';
import { game, role, stand, steer, strike } from '../node/games/zaRUDHero.ts';
import { playFor } from './Diary.ts';

const has = () => {
  const { zaRUDLevel } = GameData.inst;
  const pets = [...GameData.inst.getZaRUDPetIds(), ...GameData.inst.getZaRUDEqPetIds()];
  return [`level ${zaRUDLevel}`, ...pets.map((id) => `pet ${id}`)];
};

/** Goes where he is led, strikes there, and presses what the hand shows. */
function doAsTold(zeal: number): void {
  if (!(WindowMgr.Instance.stack.at(-1) instanceof ZaRudGameWnd)) {
    if (!followHand()) clickFirst('okBtn', 'closeBtn');
    return;
  }
  const { m_hint } = game().m_gameUI;
  const [goal] = m_hint.getScript(LandGuide)?.goals ?? [];
  if (goal && !overlap(goal, role())) {
    const [there, here] = [middleOf(goal), middleOf(role())];
    steer(Math.atan2(there.y - here.y, there.x - here.x));
    return;
  }
  stand();
  if (Math.random() < zeal && !followHand() && !m_hint.text.includes('歇')) strike();
}

/** His attack is doubled for the first ten minutes. */
function watchVideo(): void {
  watchVideos();
  click('ZaRudGameWnd/atkDbBtn');
}

beforeEach(() => startGame('ZaRUD', content, ...figures));

test('whoever does as he is told has something new every ten minutes, for an hour and a half', () => {
  const diary = playFor(90, { looksEveryMs: 200, act: () => doAsTold(1), has });
  expect(diary.longestWait).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const diary = playFor(60, { looksEveryMs: 600, act: () => doAsTold(0.5), has });
  expect(diary.minutesTo('level 10')).toBeLessThan(30);
});

test('a video helps, but takes nobody past the game', () => {
  watchVideo();
  const diary = playFor(30, { looksEveryMs: 200, act: () => doAsTold(1), has });
  expect(diary.minutesTo('level 10')).toBeGreaterThan(8);
});
