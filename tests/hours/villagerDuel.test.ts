import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { gameClock, runFor, seedChance } from '#engine';
import { RELEASED } from '#shell/controls/stick';
import { WindowMgr } from '#shell/window/WindowMgr';
import { followHand } from '#tests/harness/followHand';
import { hold } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../src/games/cardsAndDuel/content/game.ts';
import { GameResultWnd } from '../../src/games/cardsAndDuel/shared/GameResultWnd.ts';
import { PlayerF } from '../../src/games/cardsAndDuel/ui/Game.gen.ts';
import '../../src/games/cardsAndDuel/launch.ts';
import { SKILL_KEYS } from '../../src/games/cardsAndDuel/villagerDuel/SkillButton.ts';
import { VillagerGameWnd } from '../../src/games/cardsAndDuel/villagerDuel/VillagerGameWnd.ts';
import type { Habits } from './Diary.ts';

const REACH_PX = 130;
const LONGEST_MS = 300_000;
const DUELS_EACH = 6;

interface Fighter extends Habits {
  /** Knows of skills only what the hand shows. */
  readonly isNew?: boolean;
  /** From here on he uses his skills. */
  readonly skillsPx: number;
  /** Nearer than that he never goes. */
  readonly keepsAwayPx: number;
}
const steady: Fighter = { looksEveryMs: 200, zeal: 1, skillsPx: 350, keepsAwayPx: 0 };
const clumsy: Fighter = { looksEveryMs: 600, zeal: 0.5, skillsPx: 350, keepsAwayPx: 0 };
const newcomer: Fighter = { looksEveryMs: 200, zeal: 1, skillsPx: 0, keepsAwayPx: 0, isNew: true };
const sly: Fighter = { looksEveryMs: 200, zeal: 1, skillsPx: 900, keepsAwayPx: 450 };

const tap = (key: string) => hold(50, key.charCodeAt(0));

interface Outcome {
  readonly seconds: number;
  /** What is left of it; nothing when he has lost. */
  readonly life: number;
}

/** One duel of a villager against a chance one. */
function duel(roleId: number, habits: Fighter): Outcome {
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = view.m_gameUI;
  const skills = [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn];
  const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);
  let ms = 0;
  for (; ms < LONGEST_MS && !gameClock.paused; ms += habits.looksEveryMs) {
    const [hero, rival] = ['player', 'enemy'].map((name) =>
      view.m_map.childrenOf(PlayerF).find((each) => each.name === name),
    );
    const [dx, dy] = [rival!.x - hero!.x, rival!.y - hero!.y];
    const far = Math.hypot(dx, dy);
    const angle = Math.atan2(dy, dx);
    if (far < habits.keepsAwayPx) steer(angle + Math.PI);
    else if (far > Math.max(REACH_PX, habits.keepsAwayPx)) steer(angle);
    else steer(RELEASED);
    if (habits.isNew) {
      const { m_hand, m_ctrl } = view.m_gameUI;
      if (m_hand.visible && m_hand.x < m_ctrl.width) {
        steer(angle);
        runFor(50);
        steer(RELEASED);
      } else if (far < REACH_PX && !followHand()) tap('J');
    } else if (Math.random() < habits.zeal) {
      const ready = skills.find(({ visible, m_time }) => visible && m_time.selectedPage === 'ready');
      if (far < habits.skillsPx && ready) {
        steer(angle);
        tap(SKILL_KEYS[skills.indexOf(ready)]!);
      } else if (far < REACH_PX) tap('J');
    }
    runFor(habits.looksEveryMs);
  }
  const life = view.m_gameUI.m_hpBar.share;
  EventBus.Send(EventNames.MVC_GO_HOME);
  WindowMgr.Instance.getOpenWindow(GameResultWnd)?.close();
  runFor(500);
  return { seconds: ms / 1000, life };
}

/** Duels with all villagers. */
function duels(habits: Fighter): readonly Outcome[] {
  startGame('VillagerDuel', content, ...figures);
  return TableMgr.inst.sys_roleVillager.getArr().flatMap(({ ID, name }) => {
    const outcomes = Array.from({ length: DUELS_EACH }, (_, i) => {
      seedChance(ID * DUELS_EACH + i + 1);
      return duel(ID, habits);
    });
    const told = outcomes.map(({ seconds, life }) => `${seconds.toFixed(0)} s ${(life * 100).toFixed(0)} %`);
    process.stdout.write(`${name}  ${told.join('   ')}\n`);
    return outcomes;
  });
}

const wins = (outcomes: readonly Outcome[]) =>
  outcomes.filter(({ life }) => life > 0).length / outcomes.length;

test('who goes at the opponent wins, at times only just; who is clumsy or keeps away wins less often', () => {
  const [honest, slow, far] = [steady, clumsy, sly].map(duels);
  expect(wins(honest!)).toBeGreaterThan(0.9);
  expect(Math.min(...honest!.map(({ life }) => life))).toBeLessThan(0.25);
  expect(wins(slow!)).toBeGreaterThan(0.5);
  expect(wins(far!)).toBeLessThanOrEqual(wins(honest!));
});

test('a newcomer who does what the hand shows wins most duels', () => {
  expect(wins(duels(newcomer))).toBeGreaterThan(0.8);
});
