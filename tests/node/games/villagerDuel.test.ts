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
import { SkillId } from '../../../src/games/cardsAndDuel/villagerDuel/SkillId.ts';
import { VillagerGameWnd } from '../../../src/games/cardsAndDuel/villagerDuel/VillagerGameWnd.ts';
import '../../../src/games/cardsAndDuel/launch.ts';

const SMITH = 0;
const HUNTER = 2;
const CHICK = 6;

beforeEach(() => startGame('VillagerDuel', content, ...figures));

afterEach(() => vi.restoreAllMocks());

/** Starts a duel against the smith. A passive opponent doesn't move or attack. */
function startDuel(roleId: number, isEnemyPassive = true) {
  const random = vi.spyOn(Math, 'random').mockReturnValue(0);
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  if (!isEnemyPassive) random.mockRestore();
  runFor(100);
  const { player } = view.getScript(Duel)!;
  const fighters = view.m_map.childrenOf(PlayerF);
  const enemy = fighters.map((each) => each.getScript(VillagerEnemyAI)).find((script) => script !== null)!;
  if (isEnemyPassive) enemy.update = () => {};
  return { view, hud: view.m_gameUI, player, enemy };
}
type StartedDuel = ReturnType<typeof startDuel>;

/** Moves the opponent to this distance from the player. */
const placeEnemy = ({ player, enemy }: StartedDuel, dx: number, dy = 0) =>
  enemy.owner.moveTo(player.X + dx, player.Y + dy);
const damageDealt = ({ hud }: StartedDuel) => hud.m_enemyHpBar.max - hud.m_enemyHpBar.value;
const currentResult = () => WindowMgr.Instance.getOpenWindow(GameResultWnd)?.uiOpenData?.win;

test('every villager can use all its skills and win a duel', () => {
  for (let roleId = 0; roleId <= CHICK; roleId++) {
    const duel = startDuel(roleId);
    for (const button of [
      duel.hud.m_skill1Btn,
      duel.hud.m_skill2Btn,
      duel.hud.m_skill3Btn,
      duel.hud.m_skill4Btn,
    ].filter(({ visible }) => visible)) {
      placeEnemy(duel, 150);
      EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
      EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
      click(`VillagerGameWnd/gameUI/${button.name}`);
      expect(button.m_time.selectedPage).toBe('cooling');
      runFor(3000);
    }
    expect(damageDealt(duel)).toBeGreaterThan(0);
    duel.enemy.beAtk(duel.hud.m_enemyHpBar.value - 20, SkillId.WeaponAttack);
    while (duel.hud.m_enemyHpBar.value > 0) {
      placeEnemy(duel, 70);
      click('VillagerGameWnd/gameUI/atkBtn');
      runFor(800);
    }
    runFor(1300);
    expect(currentResult()).toBe(4);
    click('GameResultWnd/homeBtn');
    runFor(500);
    expect(WindowMgr.Instance.getOpenWindow(VillagerGameWnd)).toBeUndefined();
  }
});

test('a skill goes in the direction in which the player has aimed it', () => {
  const duel = startDuel(HUNTER);
  const { m_skill1Btn: bow } = duel.hud;
  const arrowDamage = TableMgr.inst.sys_roleVillagerSkill.getData(SkillId.Arrow)!.Atk;
  placeEnemy(duel, 0, 400);
  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(0, 60);
  expect([duel.player.owner.m_jt.visible, bow.m_Cpoint.selectedPage]).toEqual([true, 'on']);
  liftFinger();
  runFor(600);
  expect([damageDealt(duel), duel.player.owner.m_jt.visible]).toEqual([arrowDamage, false]);
  click('VillagerGameWnd/gameUI/skill1Btn');
  runFor(600);
  expect(damageDealt(duel)).toBe(arrowDamage);
  // The second distance is out of range.
  for (const distance of [400, 1100]) {
    runFor(7000);
    expect(bow.m_time.selectedPage).toBe('ready');
    placeEnemy(duel, distance);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
    press('VillagerGameWnd/gameUI/skill1Btn');
    drag(-3, 6);
    liftFinger();
    runFor(1000);
    expect(damageDealt(duel)).toBe(arrowDamage * 2);
  }
});

test('a fighter who throws a hook is pulled to the opponent', () => {
  const duel = startDuel(SMITH);
  placeEnemy(duel, 400);
  click('VillagerGameWnd/gameUI/skill4Btn');
  runFor(1500);
  expect(duel.player.X).toBeGreaterThan(800);
});

test("the tutorial's hand points to a new skill immediately", () => {
  const recommendedSkill = (duel: StartedDuel) => {
    placeEnemy(duel, 100);
    click('VillagerGameWnd/gameUI/atkBtn');
    runFor(250);
    const { m_hand, m_skill1Btn, m_skill2Btn } = duel.hud;
    const fingertip = m_hand.visible ? m_hand.position : { x: 0, y: 0 };
    return [m_skill1Btn, m_skill2Btn].findIndex(
      ({ x, y }) => Math.hypot(x - fingertip.x, y - fingertip.y) < 60,
    );
  };
  const duel = startDuel(HUNTER);
  expect(recommendedSkill(duel)).toBe(0);
  click('VillagerGameWnd/gameUI/skill1Btn');
  expect(recommendedSkill(duel)).toBe(1);
  click('VillagerGameWnd/gameUI/skill2Btn');
  EventBus.Send(EventNames.MVC_REGAME);
  const next = startDuel(HUNTER);
  expect(recommendedSkill(next)).toBe(-1);
  runFor(4000);
  expect(recommendedSkill(next)).toBe(0);
});

test('a standing opponent always faces the player', () => {
  const duel = startDuel(HUNTER, false);
  const [figure] = duel.enemy.owner.childrenOf(VillagerFigure);
  for (const [dx, dy, side] of [
    [-100, 0, 1],
    [100, 0, -1],
    // The opponent is slightly to the left, but is drawn on the right.
    [-2, 60, -1],
  ] as const) {
    placeEnemy(duel, dx, dy);
    runFor(200);
    expect(Math.sign(figure!.scaleX)).toBe(side);
  }
});

test('the dogs of a giant bite three times with 50 % more damage', () => {
  const duel = startDuel(HUNTER);
  const pack = TableMgr.inst.sys_roleVillagerSkill.getData(SkillId.DogPack)!;
  const { X, Y, Height } = duel.enemy;
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [pack.ID, 0, X, Y - Height / 2, Camp.My, true]);
  runFor(3000);
  expect(damageDealt(duel)).toBe(3 * Math.floor(pack.Atk * 1.5));
});

test('a stunned fighter cannot move or be pushed for five seconds', () => {
  const duel = startDuel(HUNTER);
  const { enemy } = duel;
  placeEnemy(duel, 20);
  const { X } = enemy;
  enemy.beAtk(10, SkillId.Ghost);
  const enemyPositions = [4900, 200].map((ms) => {
    runFor(ms);
    return enemy.X;
  });
  expect([enemyPositions[0], enemyPositions[1]! > X]).toEqual([X, true]);
});

test('a skill stays ready when the player presses its button during a dash', () => {
  const { m_skill2Btn: dog, m_skill3Btn: dash } = startDuel(HUNTER).hud;
  const buttonStates = [dash, dog, dog].map(({ name, m_time }) => {
    click(`VillagerGameWnd/gameUI/${name}`);
    runFor(300);
    return m_time.selectedPage;
  });
  expect(buttonStates).toEqual(['cooling', 'ready', 'cooling']);
});

test('the player attacks in the direction of the last aimed skill', () => {
  const duel = startDuel(HUNTER);
  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(-60, 0);
  liftFinger();
  runFor(1000);
  placeEnemy(duel, -100);
  press('VillagerGameWnd/gameUI/atkBtn');
  runFor(1000);
  liftFinger();
  expect(damageDealt(duel)).toBe(2 * TableMgr.inst.sys_roleVillagerSkill.getData(SkillId.WeaponAttack)!.Atk);
});

const K = 75;
test.each([
  ['button', () => press('VillagerGameWnd/gameUI/skill1Btn'), () => liftFinger()],
  ['key', () => input.keyDown(K), () => input.keyUp(K)],
])('the player throws eggs while holding the %s', (_what, hold, release) => {
  const { hud } = startDuel(CHICK);
  hold();
  runFor(6000);
  release();
  const eggsLeft = Number(hud.m_eggNumTF.text);
  expect([0, 1]).toContain(eggsLeft);
  runFor(2100);
  expect(Number(hud.m_eggNumTF.text)).toBe(eggsLeft + 2);
});

test('a player who does nothing loses the duel', () => {
  const { view, hud, player } = startDuel(HUNTER, false);
  const { length: scripts } = hud.m_skill1Btn.scripts;
  for (let s = 0; s < 600 && !currentResult(); s++) runFor(1000);
  // The opponent hasn't pushed the player away.
  expect([player.X, player.Y]).toEqual([500, 500]);
  expect([currentResult(), hud.m_hpBar.value]).toEqual([5, 0]);
  click('GameResultWnd/reGameBtn');
  runFor(100);
  expect([view.m_map.childrenOf(PlayerF).length, hud.m_hpBar.value]).toEqual([2, hud.m_hpBar.max]);
  // The skills of the previous duel have been removed.
  expect(hud.m_skill1Btn.scripts).toHaveLength(scripts);
});

test('the player can follow and hit the opponent with the keyboard', () => {
  const { hud, player, enemy } = startDuel(HUNTER, false);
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

test('the player continues the duel with full health after a revival', () => {
  const { hud, player, enemy } = startDuel(HUNTER);
  enemy.beAtk(100, SkillId.WeaponAttack);
  player.beAtk(9999, SkillId.WeaponAttack);
  runFor(1300);
  expect(currentResult()).toBe(5);
  EventBus.Send(EventNames.MVC_GAME_FELIFE);
  expect([hud.m_hpBar.value, hud.m_enemyHpBar.max - hud.m_enemyHpBar.value]).toEqual([hud.m_hpBar.max, 100]);
});

test('projectiles cannot hurt the winner after the duel', () => {
  const { hud, player, enemy } = startDuel(HUNTER);
  const arrow = [SkillId.Arrow, 0, player.X - 200, player.Y - player.Height / 2, Camp.Enemy, false] as const;
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, arrow);
  enemy.beAtk(9999, SkillId.WeaponAttack);
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, arrow);
  runFor(1300);
  expect([currentResult(), hud.m_hpBar.value]).toEqual([4, hud.m_hpBar.max]);
});
