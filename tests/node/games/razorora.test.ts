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
import { D, fightOn, J, letGo, SKILLS } from './razororaHero.ts';

const [E, W] = [69, 87];
const BOXER = 0;
/** The blows after a dash. */
const FLURRY = 13;
/** On the floor. */
const GROUND = 609;

beforeEach(() => {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(BOXER);
  return startGame('Annoying', content, ...figures);
});

const roles = () => TableMgr.inst.sys_AnnoRole.getArr();
const skill = (id: number) => TableMgr.inst.sys_AnnoSkill.getData(id)!;

function fightAs(role = BOXER): Fight {
  const window = WindowMgr.Instance.openWindow(AnnoyingGameWnd, roles()[role]!);
  const fight = window.view.m_game.children[0]?.getScript(Fight);
  if (!fight) throw new Error('nobody fights');
  runFor(1000);
  return fight;
}

/** Puts the boss beside the player, where he does nothing by himself. */
function faceToFace(fight: Fight, apart = 90) {
  const [boss] = fight.m_enemys;
  if (!(boss instanceof AnnoyingFighter)) throw new Error('there is no boss');
  boss.ai(AnnoyingAIState.Idle);
  gameClock.clearAll(boss);
  boss.owner.moveTo(fight.player.X + apart, GROUND);
  return boss;
}

/** Until one side is beaten. */
function fightOut(fight: Fight, skills: readonly number[]): void {
  for (let ms = 0; ms < 60_000 && fight.m_enemys[0] && fight.player.m_hpBar.value > 0; ms += 100) {
    fightOn(fight, skills);
    runFor(100);
  }
  letGo();
}

test('every role can be player, partner and boss: all that its skills show is there', () => {
  const drawn = new Set(Object.keys(content.pictures ?? {}));
  const missing = roles().flatMap(({ Name, Sk, Icon, Head, Skills, ZhSkill, BossSkills }) => {
    const actions =
      figures.find(({ path }) => path === `Razorora/${Sk}`)?.actions.map(([name]) => name) ?? [];
    const own = [...Skills, ...ZhSkill, ...BossSkills].map(skill);
    const pictures = [Icon, Head, ...own.flatMap(({ icon, MoveIcon }) => [icon, MoveIcon])];
    return [
      ...(ZhSkill.length && BossSkills.length ? [] : [`${Name} stands idle`]),
      ...own.filter(({ Act }) => !actions.includes(Act)).map(({ ID, Act }) => `${Name}: ${Act} of ${ID}`),
      ...pictures.filter((name) => name && !drawn.has(name)).map((name) => `${Name}: ${name}`),
    ];
  });
  expect(missing).toEqual([]);
});

test('whoever is bought strikes harder than the free role', () => {
  const [free = 0, ...bought] = roles().map(({ Skills: [first = 0] }) => skill(first).Atk / skill(first).CD);
  expect(Math.min(...bought)).toBeGreaterThan(free);
});

test('a newcomer walks to the boss, strikes, is paid and goes home; the last blow ends the fight once', () => {
  click('AnnoyingRoleSelectWnd/list/okBtn');
  runFor(500);
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  const fight = view.m_game.children[0]!.getScript(Fight)!;
  const { m_foeBar } = view.m_gameUI;
  expect(m_foeBar.share).toBe(1);
  fightOut(fight, [J]);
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

test('every role can fight, and win', () => {
  const ends = roles().map(({ Name }, i) => {
    vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue((i + 3) % roles().length);
    const fight = fightAs(i);
    fightOut(fight, SKILLS);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(500);
    return [Name, fight.m_enemys.length];
  });
  expect(ends).toEqual(roles().map(({ Name }) => [Name, 0]));
});

test('who is beaten gets up for a video, or has lost; a lost fight pays for a video only', () => {
  const fight = fightAs();
  const boss = faceToFace(fight);
  fight.player.beAtk(1000, 5000);
  runFor(50);
  // Whatever still flies about: nobody wins once he is down.
  EventBus.Send(EventNames.MVC_CREATE_SKILL1, [skill(1), boss.X, boss.Y, AnnoyingCamp.My, 1]);
  endVideosAtOnce(1);
  click('AnnoyingRelifeWnd/videoBtn');
  expect(fight.player.m_hpBar.value).toBeLessThan(0);
  endVideosAtOnce();
  click('AnnoyingRelifeWnd/videoBtn');
  expect([fight.player.m_hpBar.value, boss.m_hpBar.value]).toEqual([1000, 1000]);

  fight.player.beAtk(1001, 5000);
  click('AnnoyingRelifeWnd/fqBtn');
  runUntilPressable('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(0);
  click('AnnoyingResultWnd/videoBtn');
  expect(GameData.inst.cmCoin).toBe(1000);
});

test('two jumps, no third one before the ground; what is held counts again after a roll', () => {
  const { player } = fightAs();
  expect(player.Y).toBe(GROUND);
  let highest = GROUND;
  for (let jump = 0; jump < 3; jump++) {
    input.keyDown(W);
    input.keyUp(W);
    for (let step = 0; step < 26; step++) {
      driver.advance(1000 / 60);
      highest = Math.min(highest, player.Y);
    }
  }
  expect(GROUND - highest).toBe(325);
  runFor(2000);

  const from = player.X;
  input.keyDown(D);
  holdKeys(400, E);
  const rolled = player.X - from;
  runFor(500);
  input.keyUp(D);
  expect([rolled > 500, player.X - from - rolled > 140]).toEqual([true, true]);
});

test.each([
  ['a blow', 1, 1],
  ['three shots', 3, 3],
  ['a shot that goes through, and another one', 14, 2],
  ['two explosions', 6, 2],
  ['a rocket that bursts', 12, 1],
  ['a bomb that waits', 7, 1],
  ['a dash', 4, 1],
  ['a dash, then six blows', 8, 6, FLURRY],
])('%s', (_what, id, hits, hurting = id) => {
  const fight = fightAs(7);
  const boss = faceToFace(fight);
  const from = fight.player.X;
  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skill(id));
  let pushed = 0;
  for (let step = 0; step < 150; step++) {
    const { X } = boss;
    driver.advance(1000 / 60);
    pushed += boss.X - X;
    boss.owner.moveTo(fight.player.X + 90, GROUND);
  }
  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(hits * skill(hurting).Atk);
  // A rocket bursts in the middle of him.
  expect(pushed).toBeGreaterThanOrEqual(0);
  expect(fight.player.X).toBeGreaterThanOrEqual(from);
});

test('a dash at the wall strikes whoever stands there', () => {
  const fight = fightAs(1);
  const dash = skill(roles()[1]!.Skills[3]!);
  expect(dash.Act).toBe('rush');
  fight.player.owner.moveTo(2490 - fight.player.W / 2, GROUND);
  const boss = faceToFace(fight, -90);
  click('AnnoyingGameWnd/skillBtn3');
  expect(boss.m_hpBar.max - boss.m_hpBar.value).toBe(dash.Atk);
});

test('the boss follows onto the boards; a partner fights until nobody is left, then stands', () => {
  const fight = fightAs(7);
  fight.player.owner.moveTo(1060, 300);
  runFor(9000);
  const boss = fight.m_enemys[0]!;
  expect(fight.player.m_hpBar.value).toBeLessThan(fight.player.m_hpBar.max);

  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skill(9));
  expect(fight.m_players).toHaveLength(2);
  boss.beAtk(2000, 5000);
  EventBus.Send(EventNames.MVC_PLAYER_SKILL, skill(9));
  runFor(300);
  const places = fight.m_players.slice(1).map(({ X }) => X);
  runFor(300);
  expect(fight.m_players.slice(1).map(({ X }) => X)).toEqual(places);
});

test('a role costs its price; who has less is told and offered more', () => {
  const [, monk] = roles();
  GameData.inst.cmCoin = monk!.Price - 1;
  runFor(100);
  click('AnnoyingRoleSelectWnd/list/unLockBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect(GameData.inst.hasCmRole(monk!.ID)).toBe(false);
  endVideosAtOnce();
  click('AnnoyingCoinRewardWnd/videoBtn');
  click('AnnoyingUnlockRoleWnd/coinBtn');
  expect([GameData.inst.cmCoin, GameData.inst.hasCmRole(monk!.ID)]).toEqual([2999, true]);

  // He fights as soon as he is chosen.
  WindowMgr.Instance.getOpenWindow(AnnoyingRoleSelectWnd)!.view.m_list.rowAt(1)!.name = 'monk';
  click('AnnoyingRoleSelectWnd/monk/okBtn');
  runFor(500);
  const { view } = WindowMgr.Instance.getOpenWindow(AnnoyingGameWnd)!;
  expect(view.m_game.children[0]!.getScript(Fight)!.player.m_roleData).toBe(monk);
});
