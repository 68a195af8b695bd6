import type { PointData } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, input, runFor } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../../src/games/cardsAndDuel/content/game.ts';
import { Camp } from '../../../src/games/cardsAndDuel/shared/camps.ts';
import { FightEnding, GameResultWnd } from '../../../src/games/cardsAndDuel/shared/GameResultWnd.ts';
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
const DEADLY_DAMAGE = 9999;
/** The result window opens after this time. */
const RESULT_DELAY_MS = 1300;

beforeEach(() => startGame('VillagerDuel', content, ...figures));

afterEach(() => vi.restoreAllMocks());

/** Starts a duel against the smith. A passive opponent doesn't move or attack. */
function startDuel(roleId: number, { isEnemyPassive = true } = {}) {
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
const damageOf = (skillId: SkillId) => TableMgr.inst.sys_roleVillagerSkill.getData(skillId)!.Atk;
const currentResult = () => WindowMgr.Instance.getOpenWindow(GameResultWnd)?.uiOpenData?.win;

/** Turns the player to the right with the joystick. */
function faceRight(): void {
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
}

/** Uses each skill once, with the opponent in front of the player. */
function useAllSkills(duel: StartedDuel): void {
  const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = duel.hud;
  for (const button of [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn]) {
    if (!button.visible) continue;
    placeEnemy(duel, 150);
    faceRight();
    click(`VillagerGameWnd/gameUI/${button.name}`);
    expect(button.m_time.selectedPage).toBe('cooling');
    runFor(3000);
  }
}

/** Defeats an opponent who has only a few hit points left. */
function defeatWeakenedEnemy(duel: StartedDuel): void {
  const { m_enemyHpBar } = duel.hud;
  duel.enemy.beAtk(m_enemyHpBar.value - 20, SkillId.WeaponAttack);
  while (m_enemyHpBar.value > 0) {
    placeEnemy(duel, 70);
    click('VillagerGameWnd/gameUI/atkBtn');
    runFor(800);
  }
  runFor(RESULT_DELAY_MS);
}

test('every villager can use all its skills and win a duel', () => {
  for (let roleId = 0; roleId <= CHICK; roleId++) {
    const duel = startDuel(roleId);

    useAllSkills(duel);
    expect(damageDealt(duel)).toBeGreaterThan(0);

    defeatWeakenedEnemy(duel);
    expect(currentResult()).toBe(FightEnding.DuelWon);

    click('GameResultWnd/homeBtn');
    runFor(500);
    expect(WindowMgr.Instance.getOpenWindow(VillagerGameWnd)).toBeUndefined();
  }
});

test('a skill goes in the direction in which the player drags its button', () => {
  const duel = startDuel(HUNTER);
  const { m_jt: aimArrow } = duel.player.owner;
  const { m_Cpoint: aimKnob } = duel.hud.m_skill1Btn;
  placeEnemy(duel, 0, 400);

  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(0, 60);
  expect({ arrow: aimArrow.visible, knob: aimKnob.selectedPage }).toEqual({ arrow: true, knob: 'on' });

  liftFinger();
  runFor(600);
  expect(damageDealt(duel)).toBe(damageOf(SkillId.Arrow));
  expect(aimArrow.visible).toBe(false);
});

test('a skill cannot be used again until it has cooled down', () => {
  const duel = startDuel(HUNTER);
  placeEnemy(duel, 400);
  faceRight();
  const shootArrow = () => {
    click('VillagerGameWnd/gameUI/skill1Btn');
    runFor(600);
  };

  shootArrow();
  shootArrow();
  expect(damageDealt(duel)).toBe(damageOf(SkillId.Arrow));

  runFor(7000);
  expect(duel.hud.m_skill1Btn.m_time.selectedPage).toBe('ready');
  shootArrow();
  expect(damageDealt(duel)).toBe(2 * damageOf(SkillId.Arrow));
});

test.each([
  { distance: 400, result: 'hits', hits: 1 },
  { distance: 1100, result: 'does not reach', hits: 0 },
])('an arrow without aim $result an opponent $distance px ahead', ({ distance, hits }) => {
  const duel = startDuel(HUNTER);
  placeEnemy(duel, distance);
  faceRight();

  press('VillagerGameWnd/gameUI/skill1Btn');
  // The finger moves too little to aim.
  drag(-3, 6);
  liftFinger();
  runFor(1000);

  expect(duel.hud.m_skill1Btn.m_time.selectedPage).toBe('cooling');
  expect(damageDealt(duel)).toBe(hits * damageOf(SkillId.Arrow));
});

test('a fighter who throws a hook is pulled to the opponent', () => {
  const duel = startDuel(SMITH);
  const { X: startX } = duel.player;
  placeEnemy(duel, 400);

  click('VillagerGameWnd/gameUI/skill4Btn');
  runFor(1500);

  expect(duel.player.X).toBeGreaterThan(startX + 300);
});

test("the tutorial's hand points to a new skill immediately, and to a known one after a delay", () => {
  /** Attacks, and returns the skill at which the hand points then. */
  const recommendedSkill = (duel: StartedDuel) => {
    placeEnemy(duel, 100);
    click('VillagerGameWnd/gameUI/atkBtn');
    runFor(250);
    const { m_hand, m_skill1Btn, m_skill2Btn } = duel.hud;
    const isPointedAt = ({ x, y }: PointData) =>
      m_hand.visible && Math.hypot(x - m_hand.x, y - m_hand.y) < 60;
    return [m_skill1Btn, m_skill2Btn].find(isPointedAt)?.name;
  };

  const firstDuel = startDuel(HUNTER);
  expect(recommendedSkill(firstDuel)).toBe('skill1Btn');
  click('VillagerGameWnd/gameUI/skill1Btn');
  expect(recommendedSkill(firstDuel)).toBe('skill2Btn');
  click('VillagerGameWnd/gameUI/skill2Btn');

  EventBus.Send(EventNames.MVC_REGAME);
  const secondDuel = startDuel(HUNTER);
  expect(recommendedSkill(secondDuel)).toBeUndefined();
  runFor(4000);
  expect(recommendedSkill(secondDuel)).toBe('skill1Btn');
});

test('a standing opponent always faces the player', () => {
  const duel = startDuel(HUNTER, { isEnemyPassive: false });
  const [figure] = duel.enemy.owner.childrenOf(VillagerFigure);
  const facingAt = (dx: number, dy: number) => {
    placeEnemy(duel, dx, dy);
    runFor(200);
    return figure!.scaleX > 0 ? 'right' : 'left';
  };

  expect(facingAt(-100, 0)).toBe('right');
  expect(facingAt(100, 0)).toBe('left');
  // Opponents aren't drawn in front of the player. This one stands slightly to the left, but is drawn on the right.
  expect(facingAt(-2, 60)).toBe('left');
});

test('the dogs of a giant bite three times with 50 % more damage', () => {
  const duel = startDuel(HUNTER);
  const { X, Y, Height } = duel.enemy;
  const isGiant = true;

  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [SkillId.DogPack, 0, X, Y - Height / 2, Camp.My, isGiant]);
  runFor(3000);

  const damagePerBite = Math.floor(damageOf(SkillId.DogPack) * 1.5);
  expect(damageDealt(duel)).toBe(3 * damagePerBite);
});

test('a stunned fighter cannot move or be pushed for five seconds', () => {
  const duel = startDuel(HUNTER);
  const { enemy } = duel;
  // The player pushes an opponent who is so close.
  placeEnemy(duel, 20);
  const { X: stunnedX } = enemy;

  enemy.beAtk(10, SkillId.Ghost);

  runFor(4900);
  expect(enemy.X).toBe(stunnedX);
  runFor(200);
  expect(enemy.X).toBeGreaterThan(stunnedX);
});

test('a skill stays ready when the player presses its button during a dash', () => {
  const { m_skill2Btn: dog, m_skill3Btn: dash } = startDuel(HUNTER).hud;
  const pressSkill = ({ name }: DisplayObject) => {
    click(`VillagerGameWnd/gameUI/${name}`);
    runFor(300);
  };

  pressSkill(dash);
  expect(dash.m_time.selectedPage).toBe('cooling');
  pressSkill(dog);
  expect(dog.m_time.selectedPage).toBe('ready');

  // Now the dash is over.
  pressSkill(dog);
  expect(dog.m_time.selectedPage).toBe('cooling');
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

  const hitsPerSecond = 2;
  expect(damageDealt(duel)).toBe(hitsPerSecond * damageOf(SkillId.WeaponAttack));
});

const K = 75;
test.each([
  ['button', () => press('VillagerGameWnd/gameUI/skill1Btn'), () => liftFinger()],
  ['key', () => input.keyDown(K), () => input.keyUp(K)],
])('the player throws eggs only while holding the %s', (_what, hold, release) => {
  const { hud } = startDuel(CHICK);
  const eggCount = () => Number(hud.m_eggNumTF.text);

  hold();
  runFor(6000);
  release();
  const eggsLeft = eggCount();
  // The player gets a new egg every second, so one can be left.
  expect([0, 1]).toContain(eggsLeft);

  runFor(2100);
  expect(eggCount()).toBe(eggsLeft + 2);
});

test('a player who does nothing loses the duel', () => {
  const { hud, player } = startDuel(HUNTER, { isEnemyPassive: false });
  const { X, Y } = player;

  for (let seconds = 0; seconds < 600 && !currentResult(); seconds++) runFor(1000);

  expect({ result: currentResult(), hp: hud.m_hpBar.value }).toEqual({ result: FightEnding.DuelLost, hp: 0 });
  expect({ X: player.X, Y: player.Y }, 'position, which the opponent must not change').toEqual({ X, Y });
});

test('the player can start a new duel after a defeat', () => {
  const { view, hud, player } = startDuel(HUNTER);
  const { length: scriptCount } = hud.m_skill1Btn.scripts;
  player.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);

  click('GameResultWnd/reGameBtn');
  runFor(100);

  expect(view.m_map.childrenOf(PlayerF)).toHaveLength(2);
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
  expect(hud.m_skill1Btn.scripts, 'scripts without those of the previous duel').toHaveLength(scriptCount);
});

test('the player can follow and hit the opponent with the keyboard', () => {
  const { hud, player, enemy } = startDuel(HUNTER, { isEnemyPassive: false });
  driver.seed(1);
  const [W, A, S, D, J] = [87, 65, 83, 68, 74];

  const isUnhurt = () => hud.m_enemyHpBar.value === hud.m_enemyHpBar.max;
  for (let step = 0; step < 100 && isUnhurt(); step++) {
    const [dx, dy] = [enemy.X - player.X, enemy.Y - player.Y];
    if (Math.abs(dx) > 60) input.keyDown(dx > 0 ? D : A);
    if (Math.abs(dy) > 30) input.keyDown(dy > 0 ? S : W);
    runFor(250);
    input.releaseAll();
    input.keyDown(J);
    input.keyUp(J);
  }

  expect(isUnhurt()).toBe(false);
});

test('the player continues the duel with full health after a revival', () => {
  const duel = startDuel(HUNTER);
  duel.enemy.beAtk(100, SkillId.WeaponAttack);
  duel.player.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);
  runFor(RESULT_DELAY_MS);
  expect(currentResult()).toBe(FightEnding.DuelLost);

  EventBus.Send(EventNames.MVC_GAME_FELIFE);

  expect(duel.hud.m_hpBar.value).toBe(duel.hud.m_hpBar.max);
  expect(damageDealt(duel)).toBe(100);
});

test('projectiles cannot hurt the winner after the duel', () => {
  const { hud, player, enemy } = startDuel(HUNTER);
  const middleY = player.Y - player.Height / 2;
  const shootAtPlayer = () =>
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [
      SkillId.Arrow,
      0,
      player.X - 200,
      middleY,
      Camp.Enemy,
      false,
    ]);

  shootAtPlayer();
  enemy.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);
  shootAtPlayer();
  runFor(RESULT_DELAY_MS);

  expect(currentResult()).toBe(FightEnding.DuelWon);
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
});
