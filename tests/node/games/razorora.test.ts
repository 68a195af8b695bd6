import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole } from '#core/rows/razorora';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { driver, gameClock, input, runFor, runStep } from '#engine';
import { GameData } from '#savedata/GameData';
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
import { AnnoyingAIState, AnnoyingCamp } from '../../../src/games/razorora/kinds.ts';
import '../../../src/games/razorora/launch.ts';
import { attackEnemy, D, J, releaseKeys, SKILL_KEYS } from './razororaHero.ts';

/** Key codes for rolling and jumping. */
const [E, W] = [69, 87];
const [BOXER_INDEX, MONK_INDEX, CHAMPION_INDEX] = [0, 1, 7];
/** The skill that hits repeatedly after a dash. */
const HITS_AFTER_DASH_ID = 13;
/** Position of a fighter who stands on the floor. */
const FLOOR_Y = 609;
const COINS_FOR_WIN = 1000;
/** More than the hit points of any fighter. */
const DEADLY_DAMAGE = 5000;

beforeEach(() => {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(BOXER_INDEX);
  return startGame('Annoying', content, ...figures);
});

const allRoles = () => TableMgr.inst.sys_AnnoRole.getArr();
const boxer = allRoles()[BOXER_INDEX]!;
const monk = allRoles()[MONK_INDEX]!;
const skillRow = (id: number) => TableMgr.inst.sys_AnnoSkill.getData(id)!;
const useSkill = (id: number) => EventBus.Send(EventNames.MVC_PLAYER_SKILL, skillRow(id));

/** Returns the fight that has just started. */
function currentFight(): Fight {
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  const fight = view.m_game.children[0]?.getScript(Fight);
  if (!fight) throw new Error('the fight has not started');
  return fight;
}

function fightAs(roleIndex: number): Fight {
  WindowMgr.Instance.openWindow(AnnoyingGameWnd, allRoles()[roleIndex]!);
  const fight = currentFight();
  runFor(1000);
  return fight;
}

/** Places the boss next to the player and stops its decisions. */
function placeBossNextToPlayer(fight: Fight, distance = 90) {
  const [boss] = fight.m_enemys;
  if (!(boss instanceof AnnoyingFighter)) throw new Error('there is no boss');
  boss.ai(AnnoyingAIState.Idle);
  gameClock.clearAll(boss);
  boss.owner.moveTo(fight.player.X + distance, FLOOR_Y);
  return boss;
}

/** Each attack has its own number, because it can hit a fighter only once. */
let lastAttackIndex = 1000;
const defeat = (actor: AnnoyingActor) => actor.beAtk(++lastAttackIndex, DEADLY_DAMAGE);

/** Fights until one side has no hit points left, for two minutes at most. */
function fightUntilEnd(fight: Fight, skillKeys: readonly number[]): void {
  for (let ms = 0; ms < 120_000 && fight.m_enemys[0] && fight.player.m_hpBar.value > 0; ms += 100) {
    attackEnemy(fight, skillKeys);
    runFor(100);
  }
  releaseKeys();
}

// ---- Characters

test('every playable character has all animations and pictures for its skills', () => {
  const pictureNames = Object.keys(content.pictures ?? {});
  for (const { Name, Sk, Icon, Head, Skills, ZhSkill, BossSkills } of allRoles()) {
    expect(ZhSkill.length, `number of ${Name}'s skills as a partner`).toBeGreaterThan(0);
    expect(BossSkills.length, `number of ${Name}'s skills as a boss`).toBeGreaterThan(0);

    const skills = [...Skills, ...ZhSkill, ...BossSkills].map(skillRow);
    const figure = figures.find(({ path }) => path === `Razorora/${Sk}`);
    const animations = figure?.actions.map(([name]) => name);
    expect(animations, Name).toEqual(expect.arrayContaining(skills.map(({ Act }) => Act)));

    const skillPictures = skills.flatMap(({ icon, MoveIcon }) => [icon, MoveIcon]).filter(Boolean);
    expect(pictureNames, Name).toEqual(expect.arrayContaining([Icon, Head, ...skillPictures]));
  }
});

test("the first skill of each paid character is stronger than the free character's", () => {
  const firstSkillDamagePerSecond = ({ Skills: [firstSkill = 0] }: AnnoRole) =>
    skillRow(firstSkill).Atk / skillRow(firstSkill).CD;
  const [freeRole, ...paidRoles] = allRoles();
  for (const role of paidRoles)
    expect(firstSkillDamagePerSecond(role), role.Name).toBeGreaterThan(firstSkillDamagePerSecond(freeRole!));
});

test('the player can win a fight with every character', () => {
  for (const [i, { Name }] of allRoles().entries()) {
    const bossIndex = (i + 3) % allRoles().length;
    vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(bossIndex);
    const fight = fightAs(i);
    fightUntilEnd(fight, SKILL_KEYS);
    expect(fight.m_enemys, `enemies left after ${Name}'s fight`).toHaveLength(0);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(500);
  }
});

test('the player can watch a video to get coins for a new character', () => {
  const videoCoins = 3000;
  GameData.inst.cmCoin = monk.Price - 1;
  runFor(100);
  click('AnnoyingRoleSelectWnd/list/unLockBtn');

  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk.ID)).toBe(false);

  endVideosAtOnce();
  click('AnnoyingCoinRewardWnd/videoBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk.ID)).toBe(true);
  expect(GameData.inst.cmCoin).toBe(videoCoins - 1);
});

test('the player can fight with a new character at once', () => {
  GameData.inst.cmCoin = monk.Price;
  runFor(100);
  click('AnnoyingRoleSelectWnd/list/unLockBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');

  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingRoleSelectWnd)!;
  view.m_list.rowAt(MONK_INDEX)!.name = 'monk';
  click('AnnoyingRoleSelectWnd/monk/okBtn');
  runFor(500);

  expect(currentFight().player.m_roleData).toBe(monk);
});

// ---- The end of a fight

test('a new player gets coins only once for winning the first fight', () => {
  click('AnnoyingRoleSelectWnd/list/okBtn');
  runFor(500);
  fightUntilEnd(currentFight(), [J]);
  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);

  click('AnnoyingGameWnd/pauseBtn');
  click('AnnoyingPauseWnd/continueBtn');
  runUntilPressable('AnnoyingResultWnd/returnBtn');
  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);
  expect(driver.find('AnnoyingRelifeWnd')).toBeNull();

  click('AnnoyingResultWnd/returnBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)).toBeUndefined();
  runUntilPressable('AnnoyingRoleSelectWnd/list/okBtn');
});

test("the bar at the edge of the screen shows the enemy's remaining hit points", () => {
  const fight = fightAs(BOXER_INDEX);
  const { m_foeBar } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!.view.m_gameUI;
  expect(m_foeBar.share).toBe(1);

  defeat(fight.m_enemys[0]!);
  runFor(50);
  expect(m_foeBar.share).toBe(0);
});

test('a defeated player can watch a video to revive', () => {
  const fight = fightAs(BOXER_INDEX);
  const boss = placeBossNextToPlayer(fight);
  const { m_hpBar: playerHp } = fight.player;
  defeat(fight.player);
  runFor(50);
  // A late hit on the boss doesn't turn the defeat into a win.
  EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skillRow(1), boss.X, boss.Y, AnnoyingCamp.My, 1]);

  const closedEarly = 1;
  endVideosAtOnce(closedEarly);
  click('AnnoyingRelifeWnd/videoBtn');
  expect(playerHp.value).toBeLessThan(0);

  endVideosAtOnce();
  click('AnnoyingRelifeWnd/videoBtn');
  expect({ player: playerHp.value, boss: boss.m_hpBar.value }).toEqual({ player: boxer.Hp, boss: boxer.Hp });
});

test('after a defeat, the player can get the coins for a win by watching a video', () => {
  const fight = fightAs(BOXER_INDEX);
  endVideosAtOnce();
  defeat(fight.player);
  click('AnnoyingRelifeWnd/fqBtn');
  runUntilPressable('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(0);

  click('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(COINS_FOR_WIN);
});

// ---- Moving

test('the player can jump only once more while in the air', () => {
  const { player } = fightAs(BOXER_INDEX);
  const doubleJumpHeight = 325;
  expect(player.Y).toBe(FLOOR_Y);

  let highestY = FLOOR_Y;
  for (let jump = 0; jump < 3; jump++) {
    input.keyDown(W);
    input.keyUp(W);
    for (let step = 0; step < 26; step++) {
      runStep();
      highestY = Math.min(highestY, player.Y);
    }
  }

  expect(FLOOR_Y - highestY).toBe(doubleJumpHeight);
});

test('the player rolls fast and keeps walking afterwards', () => {
  const { player } = fightAs(BOXER_INDEX);
  const { X: startX } = player;

  input.keyDown(D);
  holdKeys(400, E);
  const { X: xAfterRoll } = player;
  runFor(500);
  input.keyUp(D);

  expect(xAfterRoll - startX).toBeGreaterThan(500);
  expect(player.X - xAfterRoll).toBeGreaterThan(140);
});

// ---- Skills

test.each([
  { skill: 'a simple hit', id: 1, hitCount: 1 },
  { skill: 'a triple shot', id: 3, hitCount: 3 },
  { skill: 'a double shot', id: 14, hitCount: 2 },
  { skill: 'a double explosion', id: 6, hitCount: 2 },
  { skill: 'a rocket', id: 12, hitCount: 1 },
  { skill: 'a bomb', id: 7, hitCount: 1 },
  { skill: 'a dash', id: 4, hitCount: 1 },
  { skill: 'a dash with follow-up hits', id: 8, hitCount: 6, damagingId: HITS_AFTER_DASH_ID },
])('the boss gets the damage of every hit from $skill', ({ id, hitCount, damagingId = id }) => {
  const fight = fightAs(CHAMPION_INDEX);
  const boss = placeBossNextToPlayer(fight);
  const { X: startX } = fight.player;

  useSkill(id);
  let bossPushPx = 0;
  for (let step = 0; step < 150; step++) {
    const { X: bossX } = boss;
    runStep();
    bossPushPx += boss.X - bossX;
    // Keeps the boss in reach of the next hit.
    boss.owner.moveTo(fight.player.X + 90, FLOOR_Y);
  }

  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(hitCount * skillRow(damagingId).Atk);
  // A rocket explodes in the middle of the boss, so it doesn't push.
  expect(bossPushPx).toBeGreaterThanOrEqual(0);
  expect(fight.player.X).toBeGreaterThanOrEqual(startX);
});

test('a dash towards a wall still hits an enemy next to the player', () => {
  const wallX = 2490;
  const dashButtonIndex = 3;
  const dash = skillRow(monk.Skills[dashButtonIndex]!);
  const fight = fightAs(MONK_INDEX);
  fight.player.owner.moveTo(wallX - fight.player.W / 2, FLOOR_Y);
  const boss = placeBossNextToPlayer(fight, -90);
  expect(dash.Act).toBe('rush');

  click(`AnnoyingGameWnd/skillBtn${dashButtonIndex}`);

  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(dash.Atk);
});

test('the boss can hurt a player who stands on a platform', () => {
  const { player } = fightAs(CHAMPION_INDEX);
  const platform = { x: 1060, y: 300 };
  player.owner.moveTo(platform.x, platform.y);

  runFor(9000);

  expect(player.m_hpBar.value).toBeLessThan(player.m_hpBar.max);
});

test("the player's partners stand still after the boss is defeated", () => {
  const summonPartnerId = 9;
  const fight = fightAs(CHAMPION_INDEX);
  const partnerPositions = () => fight.m_players.slice(1).map(({ X }) => X);
  useSkill(summonPartnerId);
  expect(partnerPositions()).toHaveLength(1);

  defeat(fight.m_enemys[0]!);
  useSkill(summonPartnerId);
  runFor(300);

  const positionsAfterWin = partnerPositions();
  runFor(300);
  expect(partnerPositions()).toEqual(positionsAfterWin);
});
