import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { gameClock, input, runFor } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, reach } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import '../../../src/games/rivivuZivo/launch.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';

const D = 68;
const PISTOL = 3003;
const isOpen = () => WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd) !== undefined;

function begin(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, data);
  runFor(100);
  return view.m_gameUI;
}

/** Walks straight on until something has come about. */
function walkUntil(happened: () => boolean): void {
  input.keyDown(D);
  for (let ms = 0; ms < 10_000 && !happened(); ms += 50) runFor(50);
  input.keyUp(D);
  expect(happened()).toBe(true);
}

const hit = (damage: number) => EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [damage]);

beforeEach(() => startGame('RivivuZivo', content));

describe('one player', () => {
  test('opens the first box, takes all of it and gets home with it', () => {
    const hud = begin();
    walkUntil(() => hud.m_handBtn.visible);
    click('RivivuZivoBattleWnd/handBtn');
    const { m_list } = hud.m_boxComp;
    for (let left = 3; left > 0; left--) {
      expect(m_list.count).toBe(left);
      m_list.onClickRow?.(m_list.rowAt(0)!, 0);
    }
    const carried = GameData.inst.getRivivuZivoBag().reduce((sum, { num }) => sum + num, 0);
    expect([carried, hud.m_showBox.selectedPage]).toEqual([3, 'closed']);

    walkUntil(() => hud.m_home.selectedPage === 'inside');
    runFor(9800);
    expect(isOpen()).toBe(true);
    runFor(400);
    expect(isOpen()).toBe(false);
    expect(GameData.inst.getRivivuZivoBag()).not.toEqual([]);
  });

  test('nobody is carried home lying down', () => {
    const hud = begin();
    walkUntil(() => hud.m_home.selectedPage === 'inside');
    vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, onEnd) => onEnd?.({ code: 1 }));
    hit(130);
    // The video was closed early: the school goes on beneath the window.
    click('RivivuZivoReviveWnd/relifebtn');
    expect([gameClock.paused, hud.m_hpBar.value]).toEqual([false, -30]);
    runFor(12_000);
    expect(isOpen()).toBe(true);
  });

  test('a video brings the fallen back with all his life, and the game goes on', () => {
    const hud = begin();
    vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockImplementation((_caller, onEnd) => onEnd?.({ code: 0 }));
    hit(130);
    click('RivivuZivoReviveWnd/relifebtn');
    runFor(500);
    expect([hud.m_hpBar.value, gameClock.paused, WindowMgr.Instance.hasOpenWindow()]).toEqual([
      100,
      false,
      false,
    ]);
  });

  test('whoever gives up has lost his things before he has read it', () => {
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    begin();
    hit(100);
    click('RivivuZivoReviveWnd/homeBtn');
    reach('RivivuZivoFailWnd/okbtn');
    expect([GameData.inst.getRivivuZivoBag(), GameData.inst.RivivuZivoWeapon]).toEqual([[], 0]);
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);
    expect([isOpen(), gameClock.paused]).toEqual([false, false]);
  });
});
