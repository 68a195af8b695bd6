import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { driver, gameClock, input, runFor } from '#engine';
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
import { AnnoyingFighter } from '../../../src/games/razorora/fight/AnnoyingFighter.ts';
import { Fight } from '../../../src/games/razorora/fight/Fight.ts';
import { AnnoyingAIState, AnnoyingCamp } from '../../../src/games/razorora/kinds.ts';
import '../../../src/games/razorora/launch.ts';
import { attackEnemy, D, J, releaseKeys, SKILL_KEYS } from './razororaHero.ts';

/** Key codes. */
const [E, W] = [69, 87];
const BOXER_INDEX = 0;
/** The skill that hits repeatedly after a dash. */
const DASH_FOLLOW_UP_ID = 13;
/** Position of a fighter who stands on the floor. */
const FLOOR_Y = 609;

beforeEach(() => {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(BOXER_INDEX);
  return startGame('Annoying', content, ...figures);
});

const allRoles = () => TableMgr.inst.sys_AnnoRole.getArr();
const boxer = allRoles()[BOXER_INDEX]!;
const skillRow = (id: number) => TableMgr.inst.sys_AnnoSkill.getData(id)!;

function fightAs(roleIndex = BOXER_INDEX): Fight {
  const window = WindowMgr.Instance.openWindow(AnnoyingGameWnd, allRoles()[roleIndex]!);
  const fight = window.view.m_game.children[0]?.getScript(Fight);
  if (!fight) throw new Error('the fight has not started');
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

/** Fights until one side has no hit points left, for two minutes at most. */
function fightUntilEnd(fight: Fight, skillKeys: readonly number[]): void {
  for (let ms = 0; ms < 120_000 && fight.m_enemys[0] && fight.player.m_hpBar.value > 0; ms += 100) {
    attackEnemy(fight, skillKeys);
    runFor(100);
  }
  releaseKeys();
}

test('every playable character has all animations and pictures for its skills', () => {
  const pictureNames = new Set(Object.keys(content.pictures ?? {}));
  const missing = allRoles().flatMap(({ Name, Sk, Icon, Head, Skills, ZhSkill, BossSkills }) => {
    const actions =
      figures.find(({ path }) => path === `Razorora/${Sk}`)?.actions.map(([name]) => name) ?? [];
    const skillRows = [...Skills, ...ZhSkill, ...BossSkills].map(skillRow);
    const pictures = [Icon, Head, ...skillRows.flatMap(({ icon, MoveIcon }) => [icon, MoveIcon])];
    return [
      ...(ZhSkill.length && BossSkills.length ? [] : [`${Name} has no skills as a partner or boss`]),
      ...skillRows
        .filter(({ Act }) => !actions.includes(Act))
        .map(({ ID, Act }) => `${Name}: ${Act} of ${ID}`),
      ...pictures.filter((name) => name && !pictureNames.has(name)).map((name) => `${Name}: ${name}`),
    ];
  });
  expect(missing).toEqual([]);
});

test("the first skill of each paid character is stronger than the free character's", () => {
  const [free = 0, ...bought] = allRoles().map(
    ({ Skills: [first = 0] }) => skillRow(first).Atk / skillRow(first).CD,
  );
  expect(Math.min(...bought)).toBeGreaterThan(free);
});

test('a new player gets coins only once for winning the first fight', () => {
  click('AnnoyingRoleSelectWnd/list/okBtn');
  runFor(500);
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  const fight = view.m_game.children[0]!.getScript(Fight)!;
  const { m_foeBar } = view.m_gameUI;
  expect(m_foeBar.share).toBe(1);
  fightUntilEnd(fight, [J]);
  runFor(50);
  expect(m_foeBar.share).toBe(0);
  expect(GameData.inst.cmCoin).toBe(1000);
  click('AnnoyingGameWnd/pauseBtn');
  click('AnnoyingPauseWnd/continueBtn');
  runUntilPressable('AnnoyingResultWnd/returnBtn');
  expect([GameData.inst.cmCoin, driver.find('AnnoyingRelifeWnd')]).toEqual([1000, null]);
  click('AnnoyingResultWnd/returnBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)).toBeUndefined();
  runUntilPressable('AnnoyingRoleSelectWnd/list/okBtn');
});

test('the player can win a fight with every character', () => {
  const remainingEnemies = allRoles().map(({ Name }, i) => {
    vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue((i + 3) % allRoles().length);
    const fight = fightAs(i);
    fightUntilEnd(fight, SKILL_KEYS);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(500);
    return [Name, fight.m_enemys.length];
  });
  expect(remainingEnemies).toEqual(allRoles().map(({ Name }) => [Name, 0]));
});

test('a defeated player can watch a video to revive', () => {
  const fight = fightAs();
  const boss = placeBossNextToPlayer(fight);
  fight.player.beAtk(boxer.Hp, 5000);
  runFor(50);
  // A late hit on the boss doesn't turn the defeat into a win.
  EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skillRow(1), boss.X, boss.Y, AnnoyingCamp.My, 1]);
  endVideosAtOnce(1);
  click('AnnoyingRelifeWnd/videoBtn');
  expect(fight.player.m_hpBar.value).toBeLessThan(0);
  endVideosAtOnce();
  click('AnnoyingRelifeWnd/videoBtn');
  expect([fight.player.m_hpBar.value, boss.m_hpBar.value]).toEqual([boxer.Hp, boxer.Hp]);

  fight.player.beAtk(boxer.Hp + 1, 5000);
  click('AnnoyingRelifeWnd/fqBtn');
  runUntilPressable('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(0);
  click('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(1000);
});

test('the player can jump only once more while in the air', () => {
  const { player } = fightAs();
  expect(player.Y).toBe(FLOOR_Y);
  let minY = FLOOR_Y;
  for (let jump = 0; jump < 3; jump++) {
    input.keyDown(W);
    input.keyUp(W);
    for (let step = 0; step < 26; step++) {
      driver.advance(1000 / 60);
      minY = Math.min(minY, player.Y);
    }
  }
  expect(FLOOR_Y - minY).toBe(325);
  runFor(2000);

  const startX = player.X;
  input.keyDown(D);
  holdKeys(400, E);
  const rollDistance = player.X - startX;
  runFor(500);
  input.keyUp(D);
  expect([rollDistance > 500, player.X - startX - rollDistance > 140]).toEqual([true, true]);
});

test.each([
  ['a simple hit', 1, 1],
  ['a triple shot', 3, 3],
  ['a double shot', 14, 2],
  ['a double explosion', 6, 2],
  ['a rocket', 12, 1],
  ['a bomb', 7, 1],
  ['a dash', 4, 1],
  ['a dash with follow-up hits', 8, 6, DASH_FOLLOW_UP_ID],
])('the boss gets the damage of every hit from %s', (_skill, id, hits, damagingId = id) => {
  const fight = fightAs(7);
  const boss = placeBossNextToPlayer(fight);
  const startX = fight.player.X;
  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skillRow(id));
  let bossPushPx = 0;
  for (let step = 0; step < 150; step++) {
    const { X } = boss;
    driver.advance(1000 / 60);
    bossPushPx += boss.X - X;
    boss.owner.moveTo(fight.player.X + 90, FLOOR_Y);
  }
  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(hits * skillRow(damagingId).Atk);
  // A rocket explodes in the middle of the boss, so it doesn't push.
  expect(bossPushPx).toBeGreaterThanOrEqual(0);
  expect(fight.player.X).toBeGreaterThanOrEqual(startX);
});

test('a dash towards a wall still hits an enemy next to the player', () => {
  const fight = fightAs(1);
  const dash = skillRow(allRoles()[1]!.Skills[3]!);
  expect(dash.Act).toBe('rush');
  fight.player.owner.moveTo(2490 - fight.player.W / 2, FLOOR_Y);
  const boss = placeBossNextToPlayer(fight, -90);
  click('AnnoyingGameWnd/skillBtn3');
  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(dash.Atk);
});

test('the boss can hurt a player who stands on a platform', () => {
  const fight = fightAs(7);
  fight.player.owner.moveTo(1060, 300);
  runFor(9000);
  const boss = fight.m_enemys[0]!;
  expect(fight.player.m_hpBar.value).toBeLessThan(fight.player.m_hpBar.max);

  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skillRow(9));
  expect(fight.m_players).toHaveLength(2);
  boss.beAtk(2000, 5000);
  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skillRow(9));
  runFor(300);
  const partnerPositions = fight.m_players.slice(1).map(({ X }) => X);
  runFor(300);
  expect(fight.m_players.slice(1).map(({ X }) => X)).toEqual(partnerPositions);
});

test('the player can watch a video to get coins for a new character', () => {
  const [, monk] = allRoles();
  GameData.inst.cmCoin = monk!.Price - 1;
  runFor(100);
  click('AnnoyingRoleSelectWnd/list/unLockBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk!.ID)).toBe(false);
  endVideosAtOnce();
  click('AnnoyingCoinRewardWnd/videoBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect([GameData.inst.cmCoin, GameData.inst.hasCmRole(monk!.ID)]).toEqual([2999, true]);

  // The new role can be used at once.
  WindowMgr.Instance.getOpenWindow(AnnoyingRoleSelectWnd)!.view.m_list.rowAt(1)!.name = 'monk';
  click('AnnoyingRoleSelectWnd/monk/okBtn');
  runFor(500);
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  expect(view.m_game.children[0]!.getScript(Fight)!.player.m_roleData).toBe(monk);
});
