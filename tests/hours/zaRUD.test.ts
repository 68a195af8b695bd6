/*
 * Plays a pet game by following its hints, and checks how fast the player's level rises. At every
 * decision, followHints looks at the top window, the arrow and the hand, in this order, and does
 * one thing. playFor repeats this for some minutes and records new milestones in a diary.
 */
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
import { attack, gameView, player, steer, stopMoving } from '../node/games/zaRUDHero.ts';
import type { PlayStyle } from './Diary.ts';
import { playFor } from './Diary.ts';

const milestones = () => {
  const { zaRUDLevel } = GameData.inst;
  // Equipped pets are in a list of their own, so both lists are needed to find all pets.
  const pets = [...GameData.inst.getZaRUDPetIds(), ...GameData.inst.getZaRUDEqPetIds()];
  return [`level ${zaRUDLevel}`, ...pets.map((id) => `pet ${id}`)];
};

/** Goes where the arrow points, attacks there, and presses the buttons that the hand points at. */
function followHints({ actShare }: PlayStyle): void {
  // Any window on top of the game comes first, since the player can't walk or fight behind it.
  const isWindowOpen = !(WindowMgr.Instance.stack.at(-1) instanceof ZaRudGameWnd);
  if (isWindowOpen) {
    // If the hand points at nothing, the player confirms or closes the window, so as not to get
    // stuck in it.
    if (!tapWhereHandPoints()) clickFirstAvailable('okBtn', 'closeBtn');
    return;
  }
  const { m_hint: hint } = gameView().m_gameUI;
  const [goal] = hint.getScript(LandGuide)?.destinations ?? [];
  if (goal && !overlap(goal, player())) {
    const [goalMiddle, playerMiddle] = [middleOf(goal), middleOf(player())];
    // A goal that is 100 px further right and has a y larger by 100 gives an angle of π/4.
    steer(Math.atan2(goalMiddle.y - playerMiddle.y, goalMiddle.x - playerMiddle.x));
    return;
  }
  stopMoving();
  // With a share of 1, the player acts at every decision, because Math.random() stays below 1.
  // With 0.5, about half of the decisions pass without an action. A successful tap replaces the
  // attack.
  if (Math.random() >= actShare || tapWhereHandPoints()) return;
  // The character means "rest". Attacking would go against this hint.
  const shouldRest = hint.text.includes('歇');
  if (!shouldRest) attack();
}

/** Watches a video that doubles the player's attack for ten minutes. */
function doubleAttackWithVideo(): void {
  // This must come before the click, which starts the video.
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
}

const STEADY: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
const CLUMSY: PlayStyle = { decisionIntervalMs: 600, actShare: 0.5 };

const play = (minutes: number, style: PlayStyle) =>
  playFor(minutes, { ...style, act: () => followHints(style), milestones });

beforeEach(() => startGame('ZaRUD', content, ...figures));

test('a player who follows the hints makes progress every ten minutes for 90 minutes', () => {
  const diary = play(90, STEADY);

  expect(diary.longestWaitMinutes).toBeLessThan(10);
});

test('a clumsy player reaches level 10 in half an hour', () => {
  const diary = play(60, CLUMSY);

  expect(diary.minutesTo('level 10')).toBeLessThan(30);
});

test('with doubled attack, a player still needs more than eight minutes to reach level 10', () => {
  doubleAttackWithVideo();

  const diary = play(30, STEADY);

  expect(diary.minutesTo('level 10')).toBeGreaterThan(8);
});
