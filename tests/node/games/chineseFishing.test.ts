import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, gameClock, input, runFor, soundPlayer } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { ChineseFishingGameWnd } from '../../../src/games/chineseFishing/ChineseFishingGameWnd.ts';
import { BONUS_ID, pictureOf } from '../../../src/games/chineseFishing/catches.ts';
import content from '../../../src/games/chineseFishing/content/chineseFishing.ts';
import figures from '../../../src/games/chineseFishing/content/figures.ts';
import { FishingLevelWnd } from '../../../src/games/chineseFishing/FishingLevelWnd.ts';
import { ToolType } from '../../../src/games/chineseFishing/tools.ts';
import { Fish } from '../../../src/games/chineseFishing/ui/GameChineseFishing.gen.ts';
import { ChineseFishingAddTimeWnd } from '../../../src/games/chineseFishing/windows/ChineseFishingAddTimeWnd.ts';
import { FishResultWnd } from '../../../src/games/chineseFishing/windows/FishResultWnd.ts';
import { RewardWnd } from '../../../src/games/chineseFishing/windows/RewardWnd.ts';
import '../../../src/games/chineseFishing/launch.ts';

const [A, D, S] = [65, 68, 83];
const [TAGGED, CARP, STURGEON, JUNK] = [1, 5, 16, 1001];
const REELING = 'subpack2/sound/ChineseFish/ReeelingIn.mp3';
const { Instance: windows } = WindowMgr;

beforeEach(() => startGame('ChineseFishing', content, ...figures));

const game = () => windows.getOpenWindow(ChineseFishingGameWnd)!.view;
const ship = () => game().m_game.m_ship;
const seconds = () => Number(game().m_gameUI.m_timeLabel.text);
const fishIn = () => game().m_game.m_fishView.childrenOf(Fish);
const fishOf = (id: number) => TableMgr.inst.sys_ChineseFish.getData(id)!;
const land = (id: number) => EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fishOf(id)]);
const tool = (Type: ToolType, Value: number, level = 1) =>
  EventBus.Send(EventNames.MVC_GET_TOOlS, [
    [{ ...TableMgr.inst.sys_ChineseProp.getArr()[0]!, Type, Value, level }],
  ]);

function sail(level = 1): void {
  if (!windows.getOpenWindow(FishingLevelWnd)) click('ChineseFishingHomeWnd/levelBtn');
  windows.openWindow(ChineseFishingGameWnd, { level });
  runFor(100);
}

function endTrip(): void {
  runUntilPressable('ChineseFishingAddTimeWnd/closeBtn', 120_000);
  click('ChineseFishingAddTimeWnd/closeBtn');
  runUntilPressable('FishResultWnd/okBtn');
}

/** Puts the first fish that is left onto the hook, wherever that is. */
function bite(count = 1): void {
  const { m_fishView } = game().m_game;
  const hook = ship().m_hook.convertPointTo(m_fishView, { x: 0, y: 0 });
  for (const fish of fishIn().slice(0, count)) fish.moveTo(hook.x, hook.y);
  runFor(17);
}

test('two free trips: the thumb sails and lowers the line, a fish bites, comes up by itself and is sold', () => {
  const { TargetReward } = TableMgr.inst.sys_ChineseLevel.getData(1)!;
  for (let trip = 0; trip < 2; trip++) {
    const before = GameData.inst.CFishCoin;
    click('ChineseFishingHomeWnd/levelBtn');
    click('FishingLevelWnd/okBtn');
    const { x } = ship();
    press('ChineseFishingGameWnd/leftBtn');
    runFor(600);
    liftFinger();
    expect(ship().x).toBeLessThan(x - 50);
    press('ChineseFishingGameWnd/gameUI/pgBtn');
    runFor(500);
    bite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
    expect(soundPlayer.playing).toContain(REELING);
    liftFinger();
    runFor(1500);
    expect(soundPlayer.playing).not.toContain(REELING);
    expect(game().m_gameUI.m_basket.text).toBe('1');

    endTrip();
    click('FishResultWnd/okBtn');
    runFor(700);
    expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
    expect(windows.getOpenWindow(FishingLevelWnd)!.view.m_coinTF.text).toBe(
      `余额：${GameData.inst.CFishCoin}元`,
    );
    expect(SoundMgr.instance.isPlaying('ChineseFish/bgm')).toBe(true);
    // The first fish of every lake is the tagged one.
    expect(GameData.inst.CFishCoin).toBe(before + TargetReward);
    click('FishingLevelWnd/backBtn');
  }
  driver.goHome();
  launch('ChineseFishing');
  runUntilPressable('ChineseFishingHomeWnd/levelBtn');
  expect(GameData.inst.CFishCoin).toBe(2 * TargetReward);
});

test.each([
  ['during a trip', () => {}],
  ['before the money is taken', endTrip],
])('when the page goes %s, the next visit pays the catch, once', (_, goOn) => {
  sail(2);
  land(TAGGED);
  land(CARP);
  goOn();
  expect(GameData.inst.CFishCoin).toBe(0);
  for (let visit = 0; visit < 2; visit++) {
    reloadGame();
    expect(GameData.inst.CFishCoin).toBeGreaterThan(800);
    expect(GameData.inst.CFishCoin).toBeLessThan(900);
  }
});

test('whoever has sold once goes on being advised until he can pay for the next lake', () => {
  GameData.inst.CFishCoin = 900;
  sail();
  runFor(500);
  const { m_hint } = game().m_gameUI;
  expect(m_hint.visible).toBe(true);
  GameData.inst.CFishCoin = 1500;
  runFor(500);
  expect(m_hint.visible).toBe(false);
});

test('of two gourds he is shown the way to the nearer one, and none while a fish is on the line', () => {
  GameData.inst.CFishCoin = 900;
  sail();
  runFor(30_000);
  const hook = ship().m_hook.convertPointTo(game().m_game.m_fishView, { x: 0, y: 0 });
  const [far, near] = fishIn().filter(({ icon }) => icon === pictureOf({ ID: BONUS_ID }));
  far!.moveTo(hook.x + 800, 300);
  near!.moveTo(hook.x - 200, 300);
  runFor(500);
  const { x } = ship();
  tapWhereHandPoints(300);
  expect(ship().x).toBeLessThan(x);
  ship().m_hookState.selectedPage = 'taken';
  runFor(500);
  expect(game().m_gameUI.m_hint.visible).toBe(false);
});

test('a ticket is paid, or refused to who has less, and lost by who goes home', () => {
  const { Price } = TableMgr.inst.sys_ChineseLevel.getData(2)!;
  GameData.inst.CFishCoin = Price - 0.1;
  click('ChineseFishingHomeWnd/levelBtn');
  runFor(300);
  windows.getOpenWindow(FishingLevelWnd)!.view.m_list.selectedIndex = 1;
  click('FishingLevelWnd/okBtn');
  expect(windows.getOpenWindow(ChineseFishingGameWnd)).toBeUndefined();
  GameData.inst.CFishCoin = Price;
  click('FishingLevelWnd/okBtn');
  const { selectedPage: lake } = game().m_game.m_bg.m_level;
  expect([lake, seconds() > 119, GameData.inst.CFishCoin]).toEqual(['2', true, 0]);
  click('ChineseFishingGameWnd/gameUI/pauseBtn');
  click('ChineseFishingPauseWnd/homeBtn');
  reloadGame();
  expect(GameData.inst.CFishCoin).toBe(0);
});

describe('on the lake', () => {
  beforeEach(() => sail());

  test('keys sail, tilt the boat and stop at the last fish; one that is let go leaves the other in force', () => {
    const { m_fishView } = game().m_game;
    input.keyDown(A);
    runFor(7000);
    expect(ship().x).toBeCloseTo(m_fishView.x, -1);
    expect(ship().m_ship.angle).toBeCloseTo(20);
    input.keyDown(D);
    runFor(1000);
    input.keyUp(A);
    runFor(14_000);
    expect(ship().x).toBeCloseTo(m_fishView.x + m_fishView.width + 60, -1);
    input.keyUp(D);
    runFor(1000);
    expect(ship().m_ship.angle).toBeCloseTo(0);
  });

  test('the line goes down to the ground while the key is held, and comes back', () => {
    game().m_game.m_fishView.disposeChildren();
    input.keyDown(S);
    runFor(4000);
    expect(ship().m_line.height).toBe(600);
    input.keyUp(S);
    runFor(4000);
    expect(ship().m_line.height).toBe(20);
  });

  test('of two fish at the hook one is caught, the other swims on', () => {
    const before = fishIn().filter(({ visible }) => visible).length;
    bite(2);
    expect(fishIn().filter(({ visible }) => visible)).toHaveLength(before - 1);
  });

  test('what has been caught does not come again', () => {
    const count = (id: number) =>
      fishIn().filter(({ visible, icon }) => visible && icon === pictureOf(fishOf(id))).length;
    const before = [TAGGED, CARP].map(count);
    for (const id of [TAGGED, CARP]) {
      const fish = fishIn().find(({ icon }) => icon === pictureOf(fishOf(id)))!;
      const hook = ship().m_hook.convertPointTo(fish.parent!, { x: 0, y: 0 });
      fish.moveTo(hook.x, hook.y);
      runFor(1000);
    }
    runFor(8000);
    expect([TAGGED, CARP].map(count)).toEqual(before.map((fish) => fish - 1));
  });

  test.each([
    ['more time', () => EventBus.Send(EventNames.MVC_ADD_GAME_TIME)],
    [
      'all tools',
      () => EventBus.Send(EventNames.MVC_GET_TOOlS, [TableMgr.inst.sys_ChineseProp.getArr().slice(-3)]),
    ],
  ])('whoever has paid for %s with a video never sails on an empty lake', (_, pay) => {
    const count = () => fishIn().filter(({ visible }) => visible).length;
    const catchLast = () => {
      for (const fish of fishIn()) fish.visible = false;
      land(CARP);
    };
    catchLast();
    expect(count()).toBe(0);
    pay();
    const shoal = count();
    expect(shoal).toBeGreaterThan(30);
    expect(fishIn().filter(({ visible, icon }) => visible && icon === pictureOf(fishOf(TAGGED)))).toEqual([]);
    land(CARP);
    expect(count()).toBe(shoal);
    catchLast();
    expect(count()).toBe(shoal);
  });

  test('who leaves with a fish on the line finds the hook free on the next trip, and sails on by the key', () => {
    input.keyDown(A);
    input.keyDown(S);
    runFor(500);
    bite();
    click('ChineseFishingGameWnd/gameUI/pauseBtn');
    click('ChineseFishingPauseWnd/homeBtn');
    runFor(700);
    expect(soundPlayer.playing).not.toContain(REELING);
    expect(GameData.inst.CFishCoin).toBe(0);
    sail();
    const { x } = ship();
    expect([ship().m_hookState.selectedPage, seconds() > 119]).toEqual(['free', true]);
    runFor(500);
    expect(ship().x).toBeCloseTo(x - 100, -1);
    input.releaseAll();
    const stop = ship().x;
    runFor(500);
    expect(ship().x).toBe(stop);
  });

  test.each([
    ['once', [0.25], 0.75],
    ['to a stop', [0.5, 0.5], 0.2],
    ['backwards', [0.5, 0.8], 0.2],
    ['to a stop by fifths', [0.2, 0.2, 0.2, 0.2, 0.2], 0.2],
    ['once more when it hardly goes', [0.9, 0.1], 0.1],
  ])('a slow clock, turned %s, still goes', (_, values, rate) => {
    for (const value of values) tool(ToolType.SlowClock, value);
    const before = seconds();
    runFor(10_000);
    expect(before - seconds()).toBeCloseTo(10 * rate, 1);
  });

  test('tools work at once, for this trip', () => {
    const { m_mask } = game().m_game;
    const dark = m_mask.y;
    const lowered = () => {
      game().m_game.m_fishView.disposeChildren();
      input.keyDown(S);
      runFor(1000);
      input.keyUp(S);
      return ship().m_line.height;
    };
    tool(ToolType.Light, 0.25);
    tool(ToolType.Light, 0.25);
    runFor(800);
    expect(m_mask.y).toBe(dark + m_mask.height / 2);
    const swum = () => {
      const before = fishIn().map(({ x }) => x);
      runFor(1000);
      return fishIn().reduce((way, { x }, i) => way + Math.abs(x - before[i]!), 0);
    };
    const fast = swum();
    tool(ToolType.SlowFish, 4);
    // Each ends the way that it is on.
    runFor(5000);
    expect(swum()).toBeLessThan(fast / 2);
    tool(ToolType.FastBoat, 2);
    const { x } = ship();
    holdKeys(500, D);
    expect(ship().x - x).toBeCloseTo(200, -1);
    tool(ToolType.FastLine, 1);
    expect(lowered()).toBeCloseTo(420, -1);
    EventBus.Send(EventNames.MVC_GO_HOME);
    runFor(300);
    sail();
    // By then the line is up.
    runFor(3000);
    expect([m_mask.y, lowered()]).toEqual([dark, expect.closeTo(220, -1)]);
  });

  test('a smart hook leaves junk alone and still takes fish', () => {
    const junk = fishIn().at(-1)!;
    tool(ToolType.SmartHook, 1);
    const hook = ship().m_hook.convertPointTo(junk.parent!, { x: 0, y: 0 });
    junk.moveTo(hook.x, hook.y);
    runFor(17);
    expect(junk.visible).toBe(true);
    bite();
    expect(ship().m_hookState.selectedPage).toBe('taken');
  });

  test('a gourd holds three tools; the trip waits until one is taken', () => {
    const before = seconds();
    land(BONUS_ID);
    runFor(5000);
    expect(seconds()).toBeCloseTo(before, 0);
    const { view } = windows.getOpenWindow(RewardWnd)!;
    expect(new Set([view.m_tool0, view.m_tool1, view.m_tool2].map(({ text }) => text)).size).toBe(3);
    click('RewardWnd/tool2');
    const got = vi.fn();
    EventBus.On(EventNames.MVC_GET_TOOlS, null, got);
    click('RewardWnd/okBtn');
    const [tools] = got.mock.lastCall!;
    expect(tools).toEqual([expect.objectContaining({ Name: view.m_tool2.text })]);
    runFor(2000);
    expect(seconds()).toBeLessThan(before - 0.5);
  });

  test('for a video come three others, or all three are taken', () => {
    endVideosAtOnce();
    land(BONUS_ID);
    const { m_tool0, m_tool1, m_tool2 } = windows.getOpenWindow(RewardWnd)!.view;
    let before: readonly string[] = [];
    for (let draw = 0; draw < 8; draw++) {
      const offered = [m_tool0, m_tool1, m_tool2].map(({ text }) => text);
      expect(offered.filter((name) => before.includes(name))).toEqual([]);
      before = offered;
      click('RewardWnd/refreshBtn');
    }
    click('RewardWnd/videoBtn');
    expect(game().m_gameUI.m_tools.count).toBe(3);
  });

  test('at ten seconds more time is offered: for a video, and again later', () => {
    runFor(110_100);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();
    const video = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');
    video.mockImplementation((caller, done) => done?.call(caller ?? null, { code: 1 }));
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(5000);
    expect(seconds()).toBeCloseTo(10, 0);
    video.mockRestore();
    click('ChineseFishingAddTimeWnd/videoBtn');
    runFor(300);
    expect(seconds()).toBeGreaterThan(39);
    runFor(30_000);
    expect(windows.getOpenWindow(ChineseFishingAddTimeWnd)).toBeDefined();
  });

  test('a window over another holds the trip until both are gone', () => {
    land(BONUS_ID);
    windows.openWindow(ChineseFishingAddTimeWnd);
    runFor(300);
    click('ChineseFishingAddTimeWnd/closeBtn');
    expect(gameClock.paused).toBe(true);
    click('RewardWnd/okBtn');
    runFor(300);
    expect(gameClock.paused).toBe(false);
  });

  test('tagged fish pay their reward once; junk, and what nobody buys, pays nothing', () => {
    for (const id of [TAGGED, TAGGED, STURGEON, JUNK]) land(id);
    endTrip();
    land(TAGGED);
    const { view, uiOpenData } = windows.getOpenWindow(FishResultWnd)!;
    const { TargetReward } = TableMgr.inst.sys_ChineseLevel.getData(1)!;
    expect(uiOpenData!.fishList).toHaveLength(2);
    expect(view.m_coinTF.text).toBe(`合计：0元+标鱼奖励${TargetReward}`);
    click('FishResultWnd/videoBtn');
    expect(GameData.inst.CFishCoin).toBe(2 * TargetReward);
  });
});

test('fish are weighed and paid by the pound', () => {
  const fishList = [{ fish: { ...fishOf(3), Price: 4 }, weight: 750 }];
  const { view } = windows.openWindow(FishResultWnd, { fishList, level: 1 });
  expect(view.m_list.rowAt(0)).toMatchObject({
    m_priceTF: { text: '6元' },
    m_weightTF: { text: '重量：750克' },
  });
});
