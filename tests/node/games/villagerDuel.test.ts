/*
 * Fights duels between villagers in the game's own window and checks damage, aiming, cooldowns,
 * the tutorial's hand and the end of a fight. startDuel opens the window and returns its view,
 * HUD, player and opponent, and most helpers take this object. They place the opponent relative to
 * the player, press buttons or send events, and the damage is then read from the opponent's health
 * bar. By default, the opponent is passive, so its own decisions can't disturb the numbers. Mocks
 * are restored after each test, because a passive duel leaves Math.random fixed.
 */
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

const [SMITH, HUNTER, CHICK] = [0, 2, 6];
const VILLAGER_IDS = [0, 1, 2, 3, 4, 5, 6];
const DEADLY_DAMAGE = 9999;
/** The result window opens after this time. */
const RESULT_DELAY_MS = 1300;

beforeEach(() => startGame('VillagerDuel', content, ...figures));

afterEach(() => vi.restoreAllMocks());

/** Starts a duel against the smith. A passive opponent doesn't move or attack. */
function startDuel(roleId: number, { isEnemyPassive = true } = {}) {
  // Has to be in place before the window opens, so that the random choices made while opening,
  // such as the opponent, come out the same each time.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0);
  const { view } = WindowMgr.Instance.openWindow(VillagerGameWnd, { roleId });
  // An active opponent needs real random numbers for its decisions. In a passive duel, the value
  // stays 0 until the test ends.
  if (!isEnemyPassive) random.mockRestore();
  runFor(100);
  const { player } = view.getScript(Duel)!;
  const fighters = view.m_map.childrenOf(PlayerF);
  // Both fighters are PlayerF objects, but only the opponent carries this script.
  const enemy = fighters.map((each) => each.getScript(VillagerEnemyAI)).find((script) => script !== null)!;
  // Replaces the method on this one script only. The opponent can still be hit, stunned and
  // pushed.
  if (isEnemyPassive) enemy.update = () => {};
  return { view, hud: view.m_gameUI, player, enemy };
}
type StartedDuel = ReturnType<typeof startDuel>;

/** Moves the opponent to this distance from the player. */
const placeEnemy = ({ player, enemy }: StartedDuel, dx: number, dy = 0) =>
  enemy.owner.moveTo(player.X + dx, player.Y + dy);
/** Starts a skill with its centre at this point, directed to the right, as if a fighter had used it there. */
const startSkillAt = ({ x, y }: PointData, skillId: SkillId, attacker: Camp, isAttackerGiant = false) =>
  EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [skillId, 0, x, y, attacker, isAttackerGiant]);
/**
 * Counts everything lost since full health, so two equal hits give twice the damage of one.
 */
const damageDealt = ({ hud }: StartedDuel) => hud.m_enemyHpBar.max - hud.m_enemyHpBar.value;
const damageOf = (skillId: SkillId) => TableMgr.inst.sys_roleVillagerSkill.getData(skillId)!.Atk;
/**
 * Undefined as long as no result window is open, which also means that the duel is still going on.
 */
const currentResult = () => WindowMgr.Instance.getOpenWindow(GameResultWnd)?.uiOpenData?.win;

/** Turns the player to the right with the joystick. */
function faceRight(): void {
  // An angle of 0 points to the right. The release directly afterwards ends the walk, but the
  // player keeps facing that way.
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [0]);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [RELEASED]);
}

/** Uses each skill once, with the opponent in front of the player. */
function useAllSkills(duel: StartedDuel): void {
  const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = duel.hud;
  for (const button of [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn]) {
    // A villager with fewer skills has no use for the remaining buttons, which are hidden.
    if (!button.visible) continue;
    // Repeated for each skill, because the one before may have moved either fighter.
    placeEnemy(duel, 150);
    faceRight();
    click(`VillagerGameWnd/gameUI/${button.name}`);
    expect(button.m_time.selectedPage).toBe('cooling');
    // Lets the skill finish before the next one, so that a skill still in progress doesn't block
    // it.
    runFor(3000);
  }
}

/** Defeats an opponent who has only a few hit points left. */
function defeatWeakenedEnemy(duel: StartedDuel): void {
  const { m_enemyHpBar } = duel.hud;
  // Leaves 20 hit points: with 500 on the bar, the blow takes 480. The weapon then has to do the
  // rest.
  duel.enemy.beAtk(m_enemyHpBar.value - 20, SkillId.WeaponAttack);
  while (m_enemyHpBar.value > 0) {
    // Brings the opponent back within reach before each blow, since a hit or a push may have moved
    // the fighters apart.
    placeEnemy(duel, 70);
    click('VillagerGameWnd/gameUI/atkBtn');
    runFor(800);
  }
  runFor(RESULT_DELAY_MS);
}

test.each(VILLAGER_IDS)('villager %i can use all its skills, win a duel and go home', (roleId) => {
  const duel = startDuel(roleId);

  useAllSkills(duel);
  // Checked before the final blows, so the damage must come from the skills.
  expect(damageDealt(duel)).toBeGreaterThan(0);

  defeatWeakenedEnemy(duel);
  expect(currentResult()).toBe(FightEnding.DuelWon);

  click('GameResultWnd/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(VillagerGameWnd)).toBeUndefined();
});

test('an arrow shows the direction in which the player drags a skill button, and the skill goes there', () => {
  const duel = startDuel(HUNTER);
  const { m_jt: aimArrow } = duel.player.owner;
  const { m_Cpoint: aimKnob } = duel.hud.m_skill1Btn;
  const belowPlayer = 400;
  // Straight below the player, so an arrow that flew to either side would miss.
  placeEnemy(duel, 0, belowPlayer);

  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(0, 60);
  runFor(50);
  expect(aimArrow.visible).toBe(true);
  // The picture of the arrow points up, so the arrow points down after half a turn.
  expect(aimArrow.angle).toBeCloseTo(180);
  expect(aimKnob.selectedPage).toBe('on');

  liftFinger();
  runFor(600);
  expect(damageDealt(duel)).toBe(damageOf(SkillId.Arrow));
  expect(aimArrow.visible).toBe(false);
});

// The first shot leaves an aimed direction behind, and the second one is a plain click that must
// not reuse it.
test('a skill that is not aimed goes where the player faces, not where the last one was aimed', () => {
  const duel = startDuel(HUNTER);
  placeEnemy(duel, 400);
  const cooldownMs = 8000;

  // The first arrow is aimed down, so it misses the opponent on the right.
  press('VillagerGameWnd/gameUI/skill1Btn');
  drag(0, 60);
  liftFinger();
  // The cooldown has to be over, or the click below would not shoot a second arrow.
  runFor(cooldownMs);
  // Confirms the miss, so any damage at the end belongs to the second arrow.
  expect(damageDealt(duel)).toBe(0);

  faceRight();
  click('VillagerGameWnd/gameUI/skill1Btn');
  runFor(600);

  expect(damageDealt(duel)).toBe(damageOf(SkillId.Arrow));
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
  // This click comes only about 600 ms after the first shot, so it must have no effect.
  shootArrow();
  expect(damageDealt(duel)).toBe(damageOf(SkillId.Arrow));

  // Together with the two waits of 600 ms, at least 8.2 seconds have passed since the first arrow,
  // which is enough for the cooldown.
  runFor(7000);
  expect(duel.hud.m_skill1Btn.m_time.selectedPage).toBe('ready');
  shootArrow();
  expect(damageDealt(duel)).toBe(2 * damageOf(SkillId.Arrow));
});

// The two distances lie on either side of the arrow's range.
test.each([
  { distance: 400, result: 'hits', hits: 1 },
  { distance: 1100, result: 'does not reach', hits: 0 },
])(
  'an arrow that is shot straight ahead $result an opponent at a distance of $distance px',
  ({ distance, hits }) => {
    const duel = startDuel(HUNTER);
    placeEnemy(duel, distance);
    faceRight();

    // The short drag below goes to the lower left. An arrow that followed it would miss the
    // opponent on the right, so a hit proves that the direction in which the player faces was
    // used.
    press('VillagerGameWnd/gameUI/skill1Btn');
    // The finger moves too little to aim.
    drag(-3, 6);
    liftFinger();
    runFor(1000);

    // Shows that the arrow was really shot. Otherwise, zero damage at 1100 px could also mean that
    // the skill never started.
    expect(duel.hud.m_skill1Btn.m_time.selectedPage).toBe('cooling');
    expect(damageDealt(duel)).toBe(hits * damageOf(SkillId.Arrow));
  },
);

test('a fighter who throws a hook is pulled to the opponent', () => {
  const duel = startDuel(SMITH);
  const { X: startX } = duel.player;
  placeEnemy(duel, 400);

  click('VillagerGameWnd/gameUI/skill4Btn');
  runFor(1500);

  // The opponent stands 400 px away, so the player has to cover more than three quarters of the
  // distance.
  expect(duel.player.X).toBeGreaterThan(startX + 300);
});

/** Attacks a close opponent with the weapon. Returns the skill button to which the tutorial's hand then points. */
function attackAndFindHint(duel: StartedDuel): string | undefined {
  placeEnemy(duel, 100);
  click('VillagerGameWnd/gameUI/atkBtn');
  runFor(250);
  const { m_hand, m_skill1Btn, m_skill2Btn } = duel.hud;
  // The hand counts as pointing at a button less than 60 px away: offsets of 30 and 40 give a
  // distance of 50, which is close enough.
  const isPointedAt = ({ x, y }: PointData) => m_hand.visible && Math.hypot(x - m_hand.x, y - m_hand.y) < 60;
  // Undefined if the hand is hidden or near neither button.
  return [m_skill1Btn, m_skill2Btn].find(isPointedAt)?.name;
}

test("the tutorial's hand points to a new skill immediately, and to a known one after a delay", () => {
  const firstDuel = startDuel(HUNTER);
  expect(attackAndFindHint(firstDuel)).toBe('skill1Btn');
  // Once the first skill has been used, the hand moves on to the next one that is new to the
  // player.
  click('VillagerGameWnd/gameUI/skill1Btn');
  expect(attackAndFindHint(firstDuel)).toBe('skill2Btn');
  click('VillagerGameWnd/gameUI/skill2Btn');

  // From now on, the player knows both skills.
  EventBus.Send(EventNames.MVC_REGAME);
  const secondDuel = startDuel(HUNTER);
  expect(attackAndFindHint(secondDuel)).toBeUndefined();
  // The hint for a known skill is due within these four seconds; right after the start of the
  // duel, there was none.
  runFor(4000);
  expect(attackAndFindHint(secondDuel)).toBe('skill1Btn');
});

test('an opponent faces the player, even when it is drawn beside its real position', () => {
  const duel = startDuel(HUNTER, { isEnemyPassive: false });
  const [figure] = duel.enemy.owner.childrenOf(VillagerFigure);
  // The figure is mirrored to turn around, so the sign of its horizontal scale tells the side. The
  // wait gives the opponent's script time to turn it.
  const facingSide = () => {
    runFor(200);
    return figure!.scaleX > 0 ? 'right' : 'left';
  };

  placeEnemy(duel, -100);
  expect(facingSide()).toBe('right');
  placeEnemy(duel, 100);
  expect(facingSide()).toBe('left');

  // So close, the opponent would cover the player. Therefore, it is still drawn on the right.
  const [slightlyLeft, belowPlayer] = [-2, 60];
  // Its real position is 2 px to the left of the player, which on its own would make it face
  // right.
  placeEnemy(duel, slightlyLeft, belowPlayer);
  expect(duel.enemy.owner.drawnX).toBeGreaterThan(duel.player.X);
  // The drawn position counts here: the opponent appears on the right, so it has to look left to
  // face the player.
  expect(facingSide()).toBe('left');
});

test('dogs that are called by a giant do 50 % more damage with each of their three bites', () => {
  const duel = startDuel(HUNTER);
  const { X, Y, Height } = duel.enemy;
  const isGiant = true;

  // Half the height above Y is the middle of the opponent, so the dogs start right at their
  // target.
  startSkillAt({ x: X, y: Y - Height / 2 }, SkillId.DogPack, Camp.My, isGiant);
  runFor(3000);

  // Rounded down for each bite, not for the sum: a base of 25 gives 37 per bite and 111 in total,
  // whereas rounding the sum would give 112.
  const damagePerBite = Math.floor(damageOf(SkillId.DogPack) * 1.5);
  expect(damageDealt(duel)).toBe(3 * damagePerBite);
});

test('a stunned fighter cannot move or be pushed for five seconds', () => {
  const duel = startDuel(HUNTER);
  const { enemy } = duel;
  // The player pushes an opponent who is so close.
  placeEnemy(duel, 20);
  // No game time passes before the stun, so the push hasn't begun yet.
  const { X: stunnedX } = enemy;

  // This skill causes the stun; the damage of 10 is too small to matter.
  enemy.beAtk(10, SkillId.Ghost);

  // 4.9 seconds end just before the stun does, and the next 200 ms go past its end, when the push
  // takes effect.
  runFor(4900);
  expect(enemy.X).toBe(stunnedX);
  runFor(200);
  expect(enemy.X).toBeGreaterThan(stunnedX);
});

test('a skill stays ready when the player presses its button during a dash', () => {
  const { m_skill2Btn: dog, m_skill3Btn: dash } = startDuel(HUNTER).hud;
  const pressSkill = ({ name }: DisplayObject) => {
    click(`VillagerGameWnd/gameUI/${name}`);
    // Short enough that the dash is still running at the first press of the other skill, but two
    // such waits outlast it.
    runFor(300);
  };

  pressSkill(dash);
  expect(dash.m_time.selectedPage).toBe('cooling');
  // The press is ignored during the dash. If it started the cooldown anyway, the player would lose
  // the skill without using it.
  pressSkill(dog);
  expect(dog.m_time.selectedPage).toBe('ready');

  // Now the dash is over.
  pressSkill(dog);
  expect(dog.m_time.selectedPage).toBe('cooling');
});

test('the player attacks in the direction of the last aimed skill', () => {
  const duel = startDuel(HUNTER);
  press('VillagerGameWnd/gameUI/skill1Btn');
  // Aiming to the left also turns the player, and no joystick input follows that could turn the
  // player back.
  drag(-60, 0);
  liftFinger();
  runFor(1000);
  placeEnemy(duel, -100);

  // Holding the button repeats the attack, which is why one press leads to two hits within the
  // second.
  press('VillagerGameWnd/gameUI/atkBtn');
  runFor(1000);
  liftFinger();

  const hitsPerSecond = 2;
  expect(damageDealt(duel)).toBe(hitsPerSecond * damageOf(SkillId.WeaponAttack));
});

const K = 75;
// The actions are wrapped in functions, because the table is built before a game has been started.
test.each([
  ['button', () => press('VillagerGameWnd/gameUI/skill1Btn'), () => liftFinger()],
  ['key', () => input.keyDown(K), () => input.keyUp(K)],
])('the player throws eggs only while holding the %s', (_what, hold, release) => {
  const { hud } = startDuel(CHICK);
  const eggsInStock = () => Number(hud.m_eggNumTF.text);

  hold();
  // Long enough to use up the 16 eggs as well as those that are added in the meantime.
  runFor(6000);
  release();
  const eggsLeft = eggsInStock();
  // The player has thrown all 16 eggs, but gets a new one every second, so one can be left.
  expect([0, 1]).toContain(eggsLeft);

  // Two new eggs, and none of them is thrown.
  runFor(2100);
  // If the release had been missed, the new eggs would have been thrown as well.
  expect(eggsInStock()).toBe(eggsLeft + 2);
});

test('a player who does nothing loses the duel, but is never pushed out of place', () => {
  const { hud, player } = startDuel(HUNTER, { isEnemyPassive: false });
  const { X, Y } = player;

  // Ends with the first result. The limit of 600 seconds keeps a duel that is never decided from
  // running forever.
  for (let seconds = 0; seconds < 600 && !currentResult(); seconds++) runFor(1000);

  expect({ result: currentResult(), hp: hud.m_hpBar.value }).toEqual({ result: FightEnding.DuelLost, hp: 0 });
  // The opponent walks up and attacks, but must not move a player who stands still, not even by a
  // pixel.
  expect({ X: player.X, Y: player.Y }).toEqual({ X, Y });
});

test('after a defeat, the player can start a new duel, which keeps nothing of the old one', () => {
  const { view, hud, player } = startDuel(HUNTER);
  // A script that is left from the old duel would use each skill a second time.
  const scriptCountBefore = hud.m_skill1Btn.scripts.length;
  // More than any health bar used here holds, so this one blow ends the duel.
  player.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);

  click('GameResultWnd/reGameBtn');
  runFor(100);

  const playerAndOpponent = view.m_map.childrenOf(PlayerF);
  // A fighter left over from the old duel would raise the number to three or more.
  expect(playerAndOpponent).toHaveLength(2);
  // The new duel uses the same window, so the HUD from before the defeat now shows the new
  // fighters.
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
  expect(hud.m_skill1Btn.scripts).toHaveLength(scriptCountBefore);
});

/** Walks towards the opponent for a moment, unless the weapon already reaches the opponent. */
function walkTowardsEnemy({ player, enemy }: StartedDuel): void {
  const [W, A, S, D] = [87, 65, 83, 68];
  const WEAPON_RANGE_PX = { x: 60, y: 30 };
  const [dx, dy] = [enemy.X - player.X, enemy.Y - player.Y];
  // The two axes are handled separately, so both keys can be down for a diagonal walk. With the
  // opponent 100 px to the right and 20 px below, only D is pressed.
  if (Math.abs(dx) > WEAPON_RANGE_PX.x) input.keyDown(dx > 0 ? D : A);
  if (Math.abs(dy) > WEAPON_RANGE_PX.y) input.keyDown(dy > 0 ? S : W);
  runFor(250);
  // Without this, the player would keep walking during the attack and the following attempts.
  input.releaseAll();
}

test('the player can follow and hit the opponent with the keyboard', () => {
  const duel = startDuel(HUNTER, { isEnemyPassive: false });
  // The opponent's random decisions are the same in every run.
  driver.seed(1);
  const ATTACK_KEY = 74;

  for (let attempt = 0; attempt < 100 && damageDealt(duel) === 0; attempt++) {
    // The opponent moves as well, so the direction is worked out again before each blow.
    walkTowardsEnemy(duel);
    input.keyDown(ATTACK_KEY);
    input.keyUp(ATTACK_KEY);
  }

  expect(damageDealt(duel)).toBeGreaterThan(0);
});

test('after a revival, the player has full health, but the opponent is still wounded', () => {
  const duel = startDuel(HUNTER);
  const earlierDamage = 100;
  duel.enemy.beAtk(earlierDamage, SkillId.WeaponAttack);
  duel.player.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);
  // The result has to be open first, because the revival is offered after a defeat.
  runFor(RESULT_DELAY_MS);
  expect(currentResult()).toBe(FightEnding.DuelLost);

  EventBus.Send(EventNames.MVC_GAME_FELIFE);

  expect(duel.hud.m_hpBar.value).toBe(duel.hud.m_hpBar.max);
  // The revival continues the same duel: the 100 points of damage from before the defeat still
  // count.
  expect(damageDealt(duel)).toBe(earlierDamage);
});

test('projectiles cannot hurt the winner after the duel', () => {
  const { hud, player, enemy } = startDuel(HUNTER);
  const leftOfPlayer = { x: player.X - 200, y: player.Y - player.Height / 2 };
  // The arrow belongs to the opponent's camp, so during the duel it would hurt the player.
  const shootAtPlayer = () => startSkillAt(leftOfPlayer, SkillId.Arrow, Camp.Enemy);

  // One arrow is already flying when the opponent dies, the other one starts later.
  shootAtPlayer();
  // No game time has passed since the first shot, so that arrow is still 200 px away when the duel
  // is decided.
  enemy.beAtk(DEADLY_DAMAGE, SkillId.WeaponAttack);
  shootAtPlayer();
  runFor(RESULT_DELAY_MS);

  expect(currentResult()).toBe(FightEnding.DuelWon);
  // A full bar shows that neither arrow did damage, although both had time to arrive.
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
});
