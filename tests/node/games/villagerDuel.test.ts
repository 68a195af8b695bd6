import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver, input, runFor } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../../src/games/cardsAndDuel/content/game.ts';
import { Camp } from '../../../src/games/cardsAndDuel/shared/camps.ts';
import { GameResultWnd } from '../../../src/games/cardsAndDuel/shared/GameResultWnd.ts';
import { PlayerF } from '../../../src/games/cardsAndDuel/ui/Game.gen.ts';
import { Duel } from '../../../src/games/cardsAndDuel/villagerDuel/Duel.ts';
import { VillagerEnemyAI } from '../../../src/games/cardsAndDuel/villagerDuel/fighters/VillagerEnemyAI.ts';
import { VillagerFigure } from '../../../src/games/cardsAndDuel/villagerDuel/fighters/VillagerFigure.ts';
import { VillagerGameWnd } from '../../../src/games/cardsAndDuel/villagerDuel/VillagerGameWnd.ts';
import '../../../src/games/cardsAndDuel/launch.ts';

const SMITH = 0;
const HUNTER = 2;
const CHICK = 6;

beforeEach(() => startGame('VillagerDuel', content, ...figures));

afterEach(() => vi.restoreAllMocks());

/** A duel against the smith, who neither goes nor strikes unless he is to act. */
function begin(roleId: number, isStill = true) {
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0);
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  if (!isStill) chance.mockRestore();
  runFor(100);
  const { player } = view.getScript(Duel)!;
  const fighters = view.m_map.childrenOf(PlayerF);
  const enemy = fighters.map((each) => each.getScript(VillagerEnemyAI)).find((script) => script !== null)!;
  if (isStill) enemy.update = () => {};
  return { view, hud: view.m_gameUI, player, enemy };
}
type Started = ReturnType<typeof begin>;

/** Puts the opponent beside the player. */
const meet = ({ player, enemy }: Started, dx: number, dy = 0) =>
  enemy.owner.moveTo(player.X + dx, player.Y + dy);
const lost = ({ hud }: Started) => hud.m_enemyHpBar.max - hud.m_enemyHpBar.value;
const result = () => WindowMgr.Instance.getOpenWindow(GameResultWnd)?.uiOpenData?.win;

test('every villager brings down an opponent with its fist and with each of its skills', () => {
  for (let roleId = 0; roleId <= CHICK; roleId++) {
    const duel = begin(roleId);
    for (const button of [
      duel.hud.m_skill1Btn,
      duel.hud.m_skill2Btn,
      duel.hud.m_skill3Btn,
      duel.hud.m_skill4Btn,
    ].filter(({ visible }) => visible)) {
      meet(duel, 150);
      EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
      EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
      click(`VillagerGameWnd/gameUI/${button.name}`);
      expect(button.m_time.selectedPage).toBe('cooling');
      runFor(3000);
    }
    expect(lost(duel)).toBeGreaterThan(0);
    duel.enemy.beAtk(duel.hud.m_enemyHpBar.value - 20, 0);
    while (duel.hud.m_enemyHpBar.value > 0) {
      meet(duel, 70);
      click('VillagerGameWnd/gameUI/atkBtn');
      runFor(800);
    }
    runFor(1300);
    expect(result()).toBe(4);
    click('GameResultWnd/homeBtn');
    runFor(500);
    expect(WindowMgr.Instance.getOpenWindow(VillagerGameWnd)).toBeUndefined();
  }
});

test('a skill flies where it was dragged to, and a tapped one where the villager looks', () => {
  const duel = begin(HUNTER);
  const { m_skill1Btn: bow } = duel.hud;
  const arrow = TableMgr.inst.sys_roleVillagerSkill.getData(2)!.Atk;
  meet(duel, 0, 400);
  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(0, 60);
  expect([duel.player.owner.m_jt.visible, bow.m_Cpoint.selectedPage]).toEqual([true, 'on']);
  liftFinger();
  runFor(600);
  expect([lost(duel), duel.player.owner.m_jt.visible]).toEqual([arrow, false]);
  click('VillagerGameWnd/gameUI/skill1Btn');
  runFor(600);
  expect(lost(duel)).toBe(arrow);
  // The second time he is out of reach.
  for (const distance of [400, 1100]) {
    runFor(7000);
    expect(bow.m_time.selectedPage).toBe('ready');
    meet(duel, distance);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
    press('VillagerGameWnd/gameUI/skill1Btn');
    drag(-3, 6);
    liftFinger();
    runFor(1000);
    expect(lost(duel)).toBe(arrow * 2);
  }
});

test('a hook draws its thrower to whom it hits', () => {
  const duel = begin(SMITH);
  meet(duel, 400);
  click('VillagerGameWnd/gameUI/skill4Btn');
  runFor(1500);
  expect(duel.player.X).toBeGreaterThan(800);
});

test('who only hammers is shown each skill that he has never used, once; later those that he leaves unused', () => {
  const shown = (duel: Started) => {
    meet(duel, 100);
    click('VillagerGameWnd/gameUI/atkBtn');
    runFor(250);
    const { m_hand, m_skill1Btn, m_skill2Btn } = duel.hud;
    const tip = m_hand.visible ? m_hand.position : { x: 0, y: 0 };
    return [m_skill1Btn, m_skill2Btn].findIndex(({ x, y }) => Math.hypot(x - tip.x, y - tip.y) < 60);
  };
  const duel = begin(HUNTER);
  expect(shown(duel)).toBe(0);
  click('VillagerGameWnd/gameUI/skill1Btn');
  expect(shown(duel)).toBe(1);
  click('VillagerGameWnd/gameUI/skill2Btn');
  EventBus.Send(EventNames.MVC_REGAME);
  const next = begin(HUNTER);
  expect(shown(next)).toBe(-1);
  runFor(4000);
  expect(shown(next)).toBe(0);
});

test('the opponent, while he stands, looks from where he is seen at whoever walks around him', () => {
  const duel = begin(HUNTER, false);
  const [figure] = duel.enemy.owner.childrenOf(VillagerFigure);
  for (const [dx, dy, side] of [
    [-100, 0, 1],
    [100, 0, -1],
    // Hardly to the left: he is still drawn on the right.
    [-2, 60, -1],
  ] as const) {
    meet(duel, dx, dy);
    runFor(200);
    expect(Math.sign(figure!.scaleX)).toBe(side);
  }
});

test('the pack of a giant bites three times, half as hard again, before it is gone', () => {
  const duel = begin(HUNTER);
  const pack = TableMgr.inst.sys_roleVillagerSkill.getData(17)!;
  const { X, Y, Height } = duel.enemy;
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [pack.ID, 0, X, Y - Height / 2, Camp.My, true]);
  runFor(3000);
  expect(lost(duel)).toBe(3 * Math.floor(pack.Atk * 1.5));
});

test('who is stunned stands still for five seconds, whoever runs into him', () => {
  const duel = begin(HUNTER);
  const { enemy } = duel;
  meet(duel, 20);
  const { X } = enemy;
  enemy.beAtk(10, 13);
  const places = [4900, 200].map((ms) => {
    runFor(ms);
    return enemy.X;
  });
  expect([places[0], places[1]! > X]).toEqual([X, true]);
});

test('a skill that would do nothing in the middle of a dash stays ready', () => {
  const { m_skill2Btn: dog, m_skill3Btn: dash } = begin(HUNTER).hud;
  const ready = [dash, dog, dog].map(({ name, m_time }) => {
    click(`VillagerGameWnd/gameUI/${name}`);
    runFor(300);
    return m_time.selectedPage;
  });
  expect(ready).toEqual(['cooling', 'ready', 'cooling']);
});

test('after a skill aimed to the left the next blows go there, too, one after the other', () => {
  const duel = begin(HUNTER);
  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(-60, 0);
  liftFinger();
  runFor(1000);
  meet(duel, -100);
  press('VillagerGameWnd/gameUI/atkBtn');
  runFor(1000);
  liftFinger();
  expect(lost(duel)).toBe(2 * TableMgr.inst.sys_roleVillagerSkill.getData(0)!.Atk);
});

const K = 75;
test.each([
  ['button', () => press('VillagerGameWnd/gameUI/skill1Btn'), () => liftFinger()],
  ['key', () => input.keyDown(K), () => input.keyUp(K)],
])('eggs fly as long as their %s is held and there are some, and grow again', (_what, hold, letGo) => {
  const { hud } = begin(CHICK);
  hold();
  runFor(6000);
  letGo();
  const left = Number(hud.m_eggNumTF.text);
  expect([0, 1]).toContain(left);
  runFor(2100);
  expect(Number(hud.m_eggNumTF.text)).toBe(left + 2);
});

test('who only stands there is beaten; the next duel has two fighters and full life', () => {
  const { view, hud, player } = begin(HUNTER, false);
  const { length: scripts } = hud.m_skill1Btn.scripts;
  for (let s = 0; s < 600 && !result(); s++) runFor(1000);
  // Nobody has pushed him away.
  expect([player.X, player.Y]).toEqual([500, 500]);
  expect([result(), hud.m_hpBar.value]).toEqual([5, 0]);
  click('GameResultWnd/reGameBtn');
  runFor(100);
  expect([view.m_map.childrenOf(PlayerF).length, hud.m_hpBar.value]).toEqual([2, hud.m_hpBar.max]);
  // None of the last villager's skills is left.
  expect(hud.m_skill1Btn.scripts).toHaveLength(scripts);
});

test('whoever goes after his opponent with the keys hits him', () => {
  const { hud, player, enemy } = begin(HUNTER, false);
  driver.seed(1);
  const [W, A, S, D, J] = [87, 65, 83, 68, 74];
  for (let step = 0; step < 100 && hud.m_enemyHpBar.value === hud.m_enemyHpBar.max; step++) {
    const [dx, dy] = [enemy.X - player.X, enemy.Y - player.Y];
    if (Math.abs(dx) > 60) input.keyDown(dx > 0 ? D : A);
    if (Math.abs(dy) > 30) input.keyDown(dy > 0 ? S : W);
    runFor(250);
    input.releaseAll();
    input.keyDown(J);
    input.keyUp(J);
  }
  expect(hud.m_enemyHpBar.value).toBeLessThan(hud.m_enemyHpBar.max);
});

test('a revival gives the player all life back, and the duel goes on', () => {
  const { hud, player, enemy } = begin(HUNTER);
  enemy.beAtk(100, 0);
  player.beAtk(9999, 0);
  runFor(1300);
  expect(result()).toBe(5);
  EventBus.Send(EventNames.MVC_GAME_FELIFE);
  expect([hud.m_hpBar.value, hud.m_enemyHpBar.max - hud.m_enemyHpBar.value]).toEqual([hud.m_hpBar.max, 100]);
});

test('whoever has won is not hit any more by what still flies', () => {
  const { hud, player, enemy } = begin(HUNTER);
  const arrow = [2, 0, player.X - 200, player.Y - player.Height / 2, Camp.Enemy, false] as const;
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, arrow);
  enemy.beAtk(9999, 0);
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, arrow);
  runFor(1300);
  expect([result(), hud.m_hpBar.value]).toEqual([4, hud.m_hpBar.max]);
});
