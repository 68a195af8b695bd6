/*
 * Tests a fighting game on three levels: the tables of characters and skills, the windows around a
 * fight, and the fight itself. Most fight tests open the game window with a chosen character, take
 * the `Fight` object from its view, place the boss, and then act through keys, clicks or events.
 * The random choice of the boss is replaced by a fixed one, which has to be set before the fight
 * begins. Damage is measured from the hit point bars, and positions are measured in pixels with y
 * growing downwards. Game time moves only when a helper runs it, so steps can be counted exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { driver, gameClock, input, runFor, runStep } from '#engine';
import { GameData } from '#savedata/GameData';
import { areasNamedLike } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { AnnoyingGameWnd } from '../../../src/games/razorora/AnnoyingGameWnd.ts';
import { AnnoyingRoleSelectWnd } from '../../../src/games/razorora/AnnoyingRoleSelectWnd.ts';
import figures from '../../../src/games/razorora/content/figures.ts';
import content from '../../../src/games/razorora/content/razorora.ts';
import type { AnnoyingActor } from '../../../src/games/razorora/fight/AnnoyingActor.ts';
import { AnnoyingFighter } from '../../../src/games/razorora/fight/AnnoyingFighter.ts';
import { Fight } from '../../../src/games/razorora/fight/Fight.ts';
import { AnnoyingAIState, AnnoyingCamp, isDash } from '../../../src/games/razorora/kinds.ts';
import '../../../src/games/razorora/launch.ts';
import { attackEnemy, D, J, releaseKeys, SKILL_KEYS } from './razororaHero.ts';

/** Key codes for rolling and jumping. */
const [E, W] = [69, 87];
/**
 * Positions in the list of characters, not their ids. `fightAs` and `letBossBe` both expect such a
 * position.
 */
const [BOXER_INDEX, MONK_INDEX, CHAMPION_INDEX] = [0, 1, 7];
/** The skill that hits repeatedly after a dash. */
const HITS_AFTER_DASH_ID = 13;
/** Position of a fighter who stands on the floor. */
const FLOOR_Y = 609;
const COINS_FOR_WIN = 1000;
/** More than the hit points of any fighter. */
const DEADLY_DAMAGE = 5000;

/**
 * Fixes the result of `MakeRandomInt` for whoever calls it, not only for the choice of the boss. A
 * further call replaces the earlier value, so a test can pick another boss before it starts a
 * fight.
 */
const letBossBe = (roleIndex: number) => vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(roleIndex);

beforeEach(() => {
  // Chosen before the game starts, so that fights which a test opens by clicking have a known boss
  // as well.
  letBossBe(BOXER_INDEX);
  return startGame('Annoying', content, ...figures);
});

const allRoles = () => TableMgr.inst.sys_AnnoRole.getArr();
const monk = allRoles()[MONK_INDEX]!;
const skillRow = (id: number) => TableMgr.inst.sys_AnnoSkill.getData(id)!;
/**
 * Sends the row of the skill straight to the fight, without a button. That way one character can
 * try skills by their ids.
 */
const useSkill = (id: number) => EventBus.Send(EventNames.MVC_PLAYER_SKILL, skillRow(id));

/** Returns the fight that has just started. */
function currentFight(): Fight {
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  // The optional access turns a view without children into the clear error below.
  const fight = view.m_game.children[0]?.getScript(Fight);
  if (!fight) throw new Error('the fight has not started');
  return fight;
}

function fightAs(roleIndex: number): Fight {
  WindowMgr.Instance.openWindow(AnnoyingGameWnd, allRoles()[roleIndex]!);
  // The fight is fetched before time runs. The following second lets it get going before the test
  // interferes.
  const fight = currentFight();
  runFor(1000);
  return fight;
}

/** Places the boss next to the player and stops its decisions. */
function placeBossNextToPlayer(fight: Fight, distance = 90) {
  const [boss] = fight.m_enemys;
  // Covers an empty list of enemies as well, and narrows the type for the calls below.
  if (!(boss instanceof AnnoyingFighter)) throw new Error('there is no boss');
  boss.ai(AnnoyingAIState.Idle);
  // Idle alone is not enough: timers that are already set could still make the boss act, so they
  // are removed too.
  gameClock.clearAll(boss);
  // A positive distance is to the right of the player, a negative one to the left.
  boss.owner.moveTo(fight.player.X + distance, FLOOR_Y);
  return boss;
}

/** Each attack has its own number, because it can hit a fighter only once. */
let lastAttackIndex = 1000;
/**
 * Raises the number before using it, so the first hit has number 1001. With a repeated number, the
 * fighter would ignore the hit.
 */
const hit = (actor: AnnoyingActor, damage: number) => actor.beAtk(++lastAttackIndex, damage);
const defeat = (actor: AnnoyingActor) => hit(actor, DEADLY_DAMAGE);

/** Fights until one side has no hit points left, for two minutes at most. */
function fightUntilEnd(fight: Fight, skillKeys: readonly number[]): void {
  // Ends when the list of enemies is empty, when the player has no hit points left, or after 1200
  // rounds of 100 ms.
  for (let ms = 0; ms < 120_000 && fight.m_enemys[0] && fight.player.m_hpBar.value > 0; ms += 100) {
    // Repeated in each round because the enemy moves: the walking direction is chosen anew from
    // the current positions.
    attackEnemy(fight, skillKeys);
    runFor(100);
  }
  // Keys that stay down would carry over into the next fight of the same test.
  releaseKeys();
}

// ---- Characters

/** Returns all skills that a character has when the player, a partner or the boss uses it. */
const skillsOf = ({ Skills, ZhSkill, BossSkills }: AnnoRole) =>
  [...Skills, ...ZhSkill, ...BossSkills].map(skillRow);

test('every character has skills as a partner and as the boss, and an animation for each skill', () => {
  for (const role of allRoles()) {
    const figure = figures.find(({ path }) => path === `Razorora/${role.Sk}`);
    // Stays undefined if no figure has this path, and then the comparison below fails with the
    // character's name.
    const animations = figure?.actions.map(([name]) => name);

    expect(role.ZhSkill, `${role.Name}'s skills as a partner`).not.toEqual([]);
    expect(role.BossSkills, `${role.Name}'s skills as the boss`).not.toEqual([]);
    const neededAnimations = skillsOf(role).map(({ Act }) => Act);
    expect(animations, role.Name).toEqual(expect.arrayContaining(neededAnimations));
  }
});

test('there are pictures of every character and of its skills', () => {
  const pictureNames = Object.keys(content.pictures ?? {});
  for (const role of allRoles()) {
    // Not every skill needs both pictures, so empty names are filtered out below.
    const skillPictures = skillsOf(role).flatMap(({ icon, MoveIcon }) => [icon, MoveIcon]);
    const neededPictures = [role.Icon, role.Head, ...skillPictures.filter(Boolean)];

    expect(pictureNames, role.Name).toEqual(expect.arrayContaining(neededPictures));
  }
});

test('the first skill of each paid character does more damage per second than that of the free one', () => {
  const damagePerSecond = ({ Skills }: AnnoRole) => {
    const firstSkill = skillRow(Skills[0]!);
    // For example, 30 damage with a cooldown of 2 gives 15, which beats 40 damage with a cooldown
    // of 4.
    return firstSkill.Atk / firstSkill.CD;
  };
  // Relies on the free character being the first row of the table.
  const [freeRole, ...paidRoles] = allRoles();

  for (const role of paidRoles)
    expect(damagePerSecond(role), role.Name).toBeGreaterThan(damagePerSecond(freeRole!));
});

test('the player can win a fight as every character', () => {
  for (const [roleIndex, { Name }] of allRoles().entries()) {
    // The boss is one of the other characters.
    const bossIndex = (roleIndex + 3) % allRoles().length;
    // Has to happen before `fightAs`, which creates the boss. Three positions further on, wrapped
    // around at the end of the list, is a different character.
    letBossBe(bossIndex);
    const fight = fightAs(roleIndex);

    fightUntilEnd(fight, SKILL_KEYS);

    expect(fight.m_enemys, `enemies left after ${Name}'s fight`).toHaveLength(0);
    // Leaves the finished fight and gives the window time to close, so that `currentFight` finds
    // the next fight and not this one.
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(500);
  }
});

test('the player can watch a video to get coins for a new character', () => {
  const videoCoins = 3000;
  const missingCoins = 1;
  // One coin short, so the first attempt to pay must fail and lead to the video.
  GameData.inst.cmCoin = monk.Price - missingCoins;
  runFor(100);

  // The player can't pay, so a window offers a video instead.
  click('AnnoyingRoleSelectWnd/list/unLockBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk.ID)).toBe(false);

  endVideosAtOnce();
  click('AnnoyingCoinRewardWnd/videoBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk.ID)).toBe(true);
  // The video adds 3000 to a balance of price minus 1, and the purchase takes the price, so 2999
  // coins are left.
  expect(GameData.inst.cmCoin).toBe(videoCoins - missingCoins);
});

test('the player can fight with a new character at once', () => {
  GameData.inst.cmCoin = monk.Price;
  runFor(100);
  click('AnnoyingRoleSelectWnd/list/unLockBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');

  // `click` finds list rows only by their names.
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingRoleSelectWnd)!;
  // Gives the row a name of its own so that the path in the next line leads to the monk and not to
  // another row.
  view.m_list.rowAt(MONK_INDEX)!.name = 'monk';
  click('AnnoyingRoleSelectWnd/monk/okBtn');
  runFor(500);

  expect(currentFight().player.m_roleData).toBe(monk);
});

// ---- The end of a fight

test('after winning the first fight, a new player gets coins and can choose a character again', () => {
  click('AnnoyingRoleSelectWnd/list/okBtn');
  runFor(500);
  // Uses only the first skill, so the test also shows that a beginner can win without the others.
  fightUntilEnd(currentFight(), [J]);
  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);

  runUntilPressable('AnnoyingResultWnd/returnBtn');
  click('AnnoyingResultWnd/returnBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)).toBeUndefined();
  runUntilPressable('AnnoyingRoleSelectWnd/list/okBtn');
});

test('a pause right after a victory neither pays the coins again nor turns it into a defeat', () => {
  const fight = fightAs(BOXER_INDEX);
  // The result window is not open yet at this point, so the pause falls into the gap between the
  // victory and its result.
  defeat(fight.m_enemys[0]!);

  click('AnnoyingGameWnd/pauseBtn');
  click('AnnoyingPauseWnd/continueBtn');
  runUntilPressable('AnnoyingResultWnd/returnBtn');

  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);
  const reviveWindow = driver.find('AnnoyingRelifeWnd');
  expect(reviveWindow).toBeNull();
});

test("the bar at the edge of the screen shows the enemy's remaining hit points", () => {
  const [boss] = fightAs(BOXER_INDEX).m_enemys;
  const { m_foeBar } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!.view.m_gameUI;
  expect(m_foeBar.filledShare).toBe(1);

  hit(boss!, boss!.m_hpBar.max / 4);
  // The bar on the screen follows the hit points with a short delay.
  runFor(50);
  expect(m_foeBar.filledShare).toBe(3 / 4);

  defeat(boss!);
  runFor(50);
  // The damage is far greater than the remaining hit points, and the bar still has to stop at 0.
  expect(m_foeBar.filledShare).toBe(0);
});

test('after watching a video to its end, a defeated player goes on fighting against the wounded boss', () => {
  const fight = fightAs(BOXER_INDEX);
  const boss = placeBossNextToPlayer(fight);
  const { m_hpBar: playerHp } = fight.player;
  const { Hp: fullHp } = fight.player.m_roleData;
  // A small wound, which shows later that reviving the player does not heal the boss.
  hit(boss, 100);
  defeat(fight.player);

  const closedEarly = 1;
  endVideosAtOnce(closedEarly);
  click('AnnoyingRelifeWnd/videoBtn');
  // The deadly hit pushes the value below zero. It stays there because the video was not watched
  // to its end.
  expect(playerHp.value).toBeLessThan(0);

  endVideosAtOnce();
  click('AnnoyingRelifeWnd/videoBtn');
  expect(playerHp.value).toBe(fullHp);
  expect(boss.m_hpBar.value).toBe(boss.m_roleData.Hp - 100);

  // After another defeat, the player can watch another video.
  defeat(fight.player);
  runUntilPressable('AnnoyingRelifeWnd/videoBtn');
});

test('after the defeat of the player, a late hit does not damage the boss', () => {
  const fight = fightAs(BOXER_INDEX);
  const boss = placeBossNextToPlayer(fight);
  const toTheRight = 1;
  defeat(fight.player);
  runFor(50);

  // Creates the attack directly at the boss and on the player's side, like a shot that was already
  // on its way when the player fell.
  EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skillRow(1), boss.X, boss.Y, AnnoyingCamp.My, toTheRight]);
  runFor(500);

  expect(boss.m_hpBar.value).toBe(boss.m_hpBar.max);
});

test('after a defeat, the player can get the coins for a win by watching a video', () => {
  const fight = fightAs(BOXER_INDEX);
  endVideosAtOnce();
  defeat(fight.player);
  click('AnnoyingRelifeWnd/fqBtn');
  runUntilPressable('AnnoyingResultWnd/videoBtn');
  // Giving up pays nothing by itself. The coins come only with the video.
  expect(GameData.inst.cmCoin).toBe(0);

  click('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);
});

// ---- Moving

/** Number of steps from the start of a jump to its highest point. */
const RISE_STEPS = 26;

/** Presses the jump key several times, each time at the highest point of the last jump. Returns the maximum height. */
function jumpInTheAir({ player }: Fight, pressCount: number): number {
  let highestY = player.Y;
  for (let press = 0; press < pressCount; press++) {
    input.keyDown(W);
    input.keyUp(W);
    for (let step = 0; step < RISE_STEPS; step++) {
      // Advances by single steps, because a longer run could jump over the highest point.
      runStep();
      // Smaller y means higher up. A peak at y 284 would be 325 px above the floor at 609.
      highestY = Math.min(highestY, player.Y);
    }
  }
  // Lets the player land, so that the next call starts from the floor again.
  runFor(1000);
  return FLOOR_Y - highestY;
}

test('the player can jump only once more while in the air', () => {
  const fight = fightAs(BOXER_INDEX);
  const doubleJumpHeight = 325;

  expect(jumpInTheAir(fight, 2)).toBe(doubleJumpHeight);
  // A third press in the air changes nothing, so the height is the same as with two.
  expect(jumpInTheAir(fight, 3)).toBe(doubleJumpHeight);
});

test('the player rolls more than four times as fast as they walk, and walks on afterwards', () => {
  const { player } = fightAs(BOXER_INDEX);
  const walkingSpeedPxPerS = 300;
  const measureDistance = (run: () => void) => {
    const { X: startX } = player;
    run();
    return player.X - startX;
  };

  // Stays down during all three measurements. The roll is therefore pressed while walking, and
  // walking has to resume without a new key press.
  input.keyDown(D);
  const walkedPx = measureDistance(() => runFor(400));
  const rolledPx = measureDistance(() => holdKeys(400, E));
  const walkedPxAfterRoll = measureDistance(() => runFor(400));
  input.keyUp(D);

  // 0.4 s at 300 px per second are 120 px, so the roll must cover more than 480 px in the same
  // time.
  expect(walkedPx).toBe(0.4 * walkingSpeedPxPerS);
  expect(rolledPx).toBeGreaterThan(4 * walkedPx);
  expect(walkedPxAfterRoll).toBe(walkedPx);
});

// ---- Skills

/** Uses a skill, and keeps the boss next to the player until all its hits have reached the boss. */
function useSkillOnBoss(fight: Fight, skillId: number) {
  // The boss has full hit points here, which the damage calculation at the end depends on.
  const boss = placeBossNextToPlayer(fight);
  const { X: startX } = fight.player;
  useSkill(skillId);
  let bossPushPx = 0;
  for (let step = 0; step < 150; step++) {
    const { X: bossX } = boss;
    runStep();
    // Adds up only what the step itself did to the boss. The move in the next line comes after the
    // measurement and is not counted.
    bossPushPx += boss.X - bossX;
    // A dash carries the player away and hits push the boss, so the distance of 90 px is restored
    // after each step. Otherwise later hits of the same skill could miss.
    boss.owner.moveTo(fight.player.X + 90, FLOOR_Y);
  }
  const damage = boss.m_hpBar.max - boss.m_hpBar.value;
  return { damage, bossPushPx, playerMovePx: fight.player.X - startX };
}

test.each([
  { skill: 'simple attack', id: 1, hitCount: 1 },
  { skill: 'triple shot', id: 3, hitCount: 3 },
  { skill: 'double shot', id: 14, hitCount: 2 },
  { skill: 'double explosion', id: 6, hitCount: 2 },
  { skill: 'rocket', id: 12, hitCount: 1 },
  { skill: 'bomb', id: 7, hitCount: 1 },
  { skill: 'dash', id: 4, hitCount: 1 },
  { skill: 'dash with follow-up hits', id: 8, hitCount: 6, damagingId: HITS_AFTER_DASH_ID },
])(
  'each hit of the skill $skill damages the boss and does not pull it closer',
  ({ id, hitCount, damagingId = id }) => {
    // `damagingId` is the skill itself unless the row names another one. The dash with id 8 does
    // its damage through skill 13, so six times that skill's attack is expected.
    const { damage, bossPushPx, playerMovePx } = useSkillOnBoss(fightAs(CHAMPION_INDEX), id);

    expect(damage).toBe(hitCount * skillRow(damagingId).Atk);
    expect(bossPushPx).toBeGreaterThanOrEqual(0);
    expect(playerMovePx).toBeGreaterThanOrEqual(0);
  },
);

/** Places the player so close to the wall on the right that a dash can't move them. */
function placePlayerAtWall({ owner: map, player }: Fight): void {
  const gapPx = 10;
  const wall = areasNamedLike(map, 'wall').find(({ x }) => x > player.X)!;
  // X is the middle of the fighter, so half the width is subtracted to leave 10 px between their
  // right edge and the wall.
  player.owner.moveTo(wall.x - gapPx - player.W / 2, FLOOR_Y);
}

test('a dash against a wall still hits an enemy right behind the player', () => {
  // The position in the character's list is also the number of the skill button that is clicked
  // below.
  const dashIndex = monk.Skills.findIndex((id) => isDash(skillRow(id)));
  const dash = skillRow(monk.Skills[dashIndex]!);
  const fight = fightAs(MONK_INDEX);
  placePlayerAtWall(fight);
  const behindPlayer = -90;
  const boss = placeBossNextToPlayer(fight, behindPlayer);

  click(`AnnoyingGameWnd/skillBtn${dashIndex}`);

  // Exactly one hit: being stopped by the wall must neither cancel the damage nor repeat it.
  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(dash.Atk);
});

test('the boss can hurt a player who stands on a platform', () => {
  const { player, owner: map } = fightAs(CHAMPION_INDEX);
  // Platforms and side walls share the name, so the height tells them apart.
  const platform = areasNamedLike(map, 'wall').find(({ height }) => height < 100)!;
  // Starts 100 px above the platform, from where the player drops onto it.
  player.owner.moveTo(platform.x + platform.width / 2, platform.y - 100);

  runFor(9000);

  // Confirms that the player is still up there, so the damage was not taken on the floor.
  expect(player.Y).toBeLessThanOrEqual(platform.y);
  expect(player.m_hpBar.value).toBeLessThan(player.m_hpBar.max);
});

test("after the boss is defeated, the player's partner stands still, and no other one can be summoned", () => {
  const summonPartnerId = 9;
  const fight = fightAs(CHAMPION_INDEX);
  // The first entry is the player, and partners come after it.
  const partnerPositions = () => fight.m_players.slice(1).map(({ X }) => X);
  useSkill(summonPartnerId);
  expect(partnerPositions()).toHaveLength(1);

  defeat(fight.m_enemys[0]!);
  useSkill(summonPartnerId);
  runFor(300);
  // Still the partner from before the victory. The second summons had no effect.
  expect(partnerPositions()).toHaveLength(1);

  const positionsAfterWin = partnerPositions();
  runFor(300);
  expect(partnerPositions()).toEqual(positionsAfterWin);
});
