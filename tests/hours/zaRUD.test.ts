import { beforeEach, expect, test } from 'vitest';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../src/games/zaRUD/content/figures.ts';
import content from '../../src/games/zaRUD/content/zaRUD.ts';
import '../../src/games/zaRUD/launch.ts';
import { Guide } from '../../src/games/zaRUD/Guide.ts';
import { eggPrice } from '../../src/games/zaRUD/pets.ts';
import { ZaRudGameWnd } from '../../src/games/zaRUD/ZaRudGameWnd.ts';
import { game, role, stand, steer, strike } from '../node/games/zaRUDHero.ts';
import { playFor } from './Diary.ts';
import { followHand } from './hand.ts';

const has = () => {
  const { zaRUDLevel } = GameData.inst;
  const pets = [...GameData.inst.getZaRUDPetIds(), ...GameData.inst.getZaRUDEqPetIds()];
  return [`level ${zaRUDLevel}`, ...pets.map((id) => `pet ${id}`)];
};

/** Who plays: how often he looks at the screen, and how often he strikes when he could. */
interface Habits {
  readonly looksEveryMs: number;
  readonly zeal: number;
}

/** Goes where he is led, strikes there, and presses what the hand shows. */
function doAsTold({ zeal }: Habits): void {
  if (!(WindowMgr.Instance.stack.at(-1) instanceof ZaRudGameWnd)) {
    if (!followHand()) leaveWindow();
    return;
  }
  const { m_hint } = game().m_gameUI;
  const [goal] = m_hint.getScript(Guide)?.goals ?? [];
  if (goal && !overlap(goal, role())) {
    const [there, here] = [middleOf(goal), middleOf(role())];
    steer(Math.atan2(there.y - here.y, there.x - here.x));
    return;
  }
  stand();
  if (Math.random() < zeal && !followHand() && !m_hint.text.includes('歇')) strike();
}

/** Knocks open what he can pay, and goes on. */
function leaveWindow(): void {
  const canPay = driver.find('KnockEggWnd/coinBtn')?.touchable && GameData.inst.zaRUDGold >= eggPrice();
  const buttons = canPay ? ['coinBtn'] : ['okBtn', 'closeBtn'];
  const [window] = driver.windows().slice(-1);
  const button = buttons.find((name) => driver.find(`${window}/${name}`)?.touchable);
  if (button) click(`${window}/${button}`);
}

beforeEach(() => startGame('ZaRUD', content, ...figures));

test('whoever does as he is told has something new every ten minutes for an hour', () => {
  const habits = { looksEveryMs: 200, zeal: 1 };
  const diary = playFor(60, { ...habits, act: () => doAsTold(habits), has });
  expect(diary.longestWait).toBeLessThan(10);
});

test('a clumsy player gets on, too', () => {
  const habits = { looksEveryMs: 600, zeal: 0.5 };
  const diary = playFor(60, { ...habits, act: () => doAsTold(habits), has });
  expect(diary.minutesTo('level 10')).toBeLessThan(30);
});
