import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import type { Controller } from '#toolkit';
import figures from '../../../src/games/rirUzav/content/figures.ts';
import content from '../../../src/games/rirUzav/content/rirUzav.ts';
import { attackPower } from '../../../src/games/rirUzav/formulas.ts';
import '../../../src/games/rirUzav/launch.ts';
import { FishingState, GRASS_CARP_ID, SERPENT_ISLAND_ID } from '../../../src/games/rirUzav/constants.ts';
import { RirUzavGameWnd } from '../../../src/games/rirUzav/RirUzavGameWnd.ts';
import { recommendedStep } from '../../../src/games/rirUzav/recommendedStep.ts';
import { tryToPay } from '../../../src/games/rirUzav/requirements.ts';
import {
  BagWnd,
  Fish,
  Player,
  QualityItem,
  RewardWnd,
  SellWnd,
} from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { RirUzavRodWindow } from '../../../src/games/rirUzav/windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from '../../../src/games/rirUzav/windows/RirUzavSkinWindow.ts';

const [D, J] = [68, 74];
const TAP_EVERY_MS = 220;
const [UI, BAG] = ['RirUzavGameWnd/gameUI', 'RirUzavRodWindow'] as const;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startGame('RirUzav', content, figures);
});

const game = () => WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)!.view;
const ui = () => game().m_gameUI;
const state = (): FishingState => ui().m_btnType.selectedIndex;
const player = () =>
  game()
    .m_game.childrenOf(Player)
    .find(({ zIndex }) => zIndex === 1)!;
const fish = () => game().m_game.childrenOf(Fish)[0];
const fishInBag = () => GameData.inst.RirUzavBag.reduce((sum, { count }) => sum + count, 0);
/** Who swims on is seen a step later. */
const expectInMiddle = (who: DisplayObject) => expect(who.middleIn(stage).x).toBeCloseTo(stage.width / 2, -1);

function until(wanted: FishingState): void {
  for (let ms = 0; state() !== wanted; ms += 50) {
    if (ms > 20_000) throw new Error(`it stays ${FishingState[state()]}`);
    runFor(50);
  }
}

function walkToWater(): void {
  input.keyDown(D);
  until(FishingState.Ready);
  runFor(500);
  input.keyUp(D);
}

function hookFish(): void {
  click(`${UI}/paoBtn`);
  until(FishingState.Bite);
  click(`${UI}/shangBtn`);
}

function catchFish(): void {
  hookFish();
  while (state() === FishingState.Fight) click(`${UI}/xianBtn`);
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  until(FishingState.Ready);
}

test('a newcomer walks to the water, casts, hooks a fish and pulls it to land; and then the next one', () => {
  walkToWater();
  for (const catches of [1, 2]) {
    hookFish();
    const { x } = player();
    expect([fish()!.x, ui().m_fishHpBar.value < ui().m_fishHpBar.max]).toEqual([
      expect.closeTo(x + 560, -1),
      true,
    ]);
    expectInMiddle(player());
    input.keyDown(D);
    runFor(200);
    input.keyUp(D);
    expect(player().x).toBe(x);
    click(`${UI}/xianBtn`);
    runFor(1000);
    expectInMiddle(fish()!);
    while (state() === FishingState.Fight) click(`${UI}/xianBtn`);
    runUntilPressable('RirUzavCatchWindow/okBtn');
    expect([fishInBag(), GameData.inst.RirUzavExp]).toEqual([10 + catches, catches]);
    click('RirUzavCatchWindow/okBtn');
    until(FishingState.Ready);
    expect(fish()).toBeUndefined();
  }
});

test('who presses only where the hand points raises his rod and his level within four minutes', () => {
  walkToWater();
  for (let ms = 0; GameData.inst.RirUzavLevel < 3; ms += TAP_EVERY_MS) {
    if (ms > 4 * 60_000) throw new Error(`level ${GameData.inst.RirUzavLevel} after four minutes`);
    const { view } = WindowMgr.Instance.stack.at(-1)!;
    if (view instanceof RewardWnd) click('RirUzavCatchWindow/okBtn');
    else if (view instanceof SellWnd) {
      view.m_bar.value = view.m_bar.max;
      click('RirUzavSellWindow/sellBtn');
    } else if (!tapWhereHandPoints() && view instanceof BagWnd) click(`${BAG}/closeBtn`);
    runFor(TAP_EVERY_MS);
  }
  expect(GameData.inst.nowFishRodLevel()).toBeGreaterThan(2);
});

test('others who fish make room for the player and for each other', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.6);
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  input.keyDown(D);
  runFor(15_000);
  input.keyUp(D);
  const heights = game()
    .m_game.childrenOf(Player)
    .map(({ y, drawOffsetY }) => y + drawOffsetY)
    .sort((a, b) => a - b);
  expect(heights.length).toBeGreaterThan(2);
  for (const [i, y] of heights.slice(1).entries()) expect(y - heights[i]!).toBeGreaterThanOrEqual(140);
});

test('who does not pull loses the fish, but not while he looks into his bag, and can throw again', () => {
  walkToWater();
  hookFish();
  click(`${UI}/bagBtn`);
  runFor(20_000);
  click(`${BAG}/closeBtn`);
  expect(state()).toBe(FishingState.Fight);
  until(FishingState.Ready);
  // Back from another map while the line is still coming in
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  expect([fish(), GameData.inst.RirUzavExp]).toEqual([undefined, 0]);
  walkToWater();
  click(`${UI}/paoBtn`);
  expect(state()).toBe(FishingState.Waiting);
});

test('who keeps the button down, or has hooked a fish beyond him, hears what to do instead', () => {
  const { m_hint } = ui();
  walkToWater();
  hookFish();
  input.keyDown(J);
  runFor(1500);
  expect([m_hint.text, state()]).toEqual(['要连点收线，不是按住', FishingState.Fight]);
  input.keyUp(J);
  runFor(500);
  expect(m_hint.text).toBe('连点收线，把鱼拉到岸边');
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [4]);
  walkToWater();
  hookFish();
  runFor(500);
  expect([m_hint.text, ui().m_pointer.visible]).toEqual(['这条鱼太强了，松手，换片水域', false]);
});

test('a beaten fish on its way to land is his, also when the page goes; the camera stays with who pulls by a video', () => {
  endVideosAtOnce();
  walkToWater();
  click(`${UI}/autoBtn`);
  hookFish();
  until(FishingState.Landing);
  expectInMiddle(player());
  reloadGame();
  expect([fishInBag(), GameData.inst.RirUzavExp]).toEqual([11, 1]);
});

test('after ten catches on one visit only rare fish bite', () => {
  GameData.inst.addRirUzavRod(7);
  GameData.inst.RirUzavRodId = 7;
  EventBus.Send(EventNames.MVC_CHANGE_ROD);
  walkToWater();
  for (let i = 0; i < 10; i++) catchFish();
  const before = GameData.inst.RirUzavBag.map((entry) => ({ ...entry }));
  for (let i = 0; i < 4; i++) catchFish();
  const more = GameData.inst.RirUzavBag.filter(
    ({ id, count }) => count > (before.find((entry) => entry.id === id)?.count ?? 0),
  );
  const { Fish2 } = TableMgr.inst.sys_RirUzavMap.getData(1)!;
  expect(more.every(({ id }) => Fish2.includes(id))).toBe(true);
  // Six catches make level 2, eight more level 3.
  expect(GameData.inst.RirUzavLevel).toBe(3);
});

test('each map lets one walk from the car to the water; what was on the line stays behind', () => {
  for (const { ID } of TableMgr.inst.sys_RirUzavMap.getArr()) {
    EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [ID]);
    runFor(100);
    expect(ui().m_hand.data).toBe('Car');
    walkToWater();
    click(`${UI}/paoBtn`);
    runFor(4000);
  }
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
  runFor(3000);
  expect([state(), fish()]).toEqual([FishingState.AwayFromWater, undefined]);
  click(`${UI}/hand`);
  click('RirUzavMapWindow/list/荷塘');
  expect(game().m_game.children[0]?.name).toBe('Map2');
});

test.each([
  { seconds: 0.6, hits: 3 },
  { seconds: 1, hits: 5 },
  { seconds: 2, hits: 11 },
])('a skill of $seconds s strikes $hits times; the next one waits for its end', ({ seconds, hits }) => {
  const skill = { ...TableMgr.inst.sys_RirUzavSkill.getData(1)!, Duration: seconds };
  GameData.inst.addRirUzavSkill(skill.ID, skill.type);
  const heard = vi.fn();
  EventBus.On(EventNames.MVC_FISH_BEATK, heard, heard);
  const item = ui().m_skillList1.rowAt(0)!;
  // The second one comes too early.
  for (const wait of [100, 4000, 4000]) {
    EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [skill, item]);
    runFor(wait);
  }
  // At its first level twice as hard as a pull.
  expect(heard.mock.calls).toEqual(Array(2 * hits).fill([2 * attackPower()]));
  EventBus.offAllCaller(heard);
});

test('who casts a skill is seen doing it; whoever has felled the fish by it reels no more', () => {
  GameData.inst.addRirUzavSkill(2, 1);
  walkToWater();
  hookFish();
  ui().m_fishHpBar.value = 10_000;
  click(`${UI}/xianBtn`);
  click(`${UI}/skillList1/星陨`);
  click(`${UI}/skillList2/星陨`);
  runFor(1000);
  expectInMiddle(player());
  ui().m_fishHpBar.value = 1;
  until(FishingState.Landing);
  const act = vi.spyOn(Figure.prototype, 'play');
  runFor(700);
  expect(act).not.toHaveBeenCalledWith('reel');
  vi.restoreAllMocks();
  // It has to cool down before it strikes the next one.
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  until(FishingState.Ready);
  hookFish();
  const { value } = ui().m_fishHpBar;
  click(`${UI}/skillList2/星陨`);
  expect(ui().m_fishHpBar.value).toBe(value);
});

test('a skill that was missed in a fight is learnt, and cast in the same one', () => {
  GameData.inst.RirUzavCoin = 400_000;
  walkToWater();
  hookFish();
  click(`${UI}/skillList1/星陨`);
  click(`${UI}/bagBtn`);
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/closeBtn`);
  click(`${UI}/skillList1/星陨`);
  const { value } = ui().m_fishHpBar;
  click(`${UI}/skillList2/流星`);
  expect(ui().m_fishHpBar.value).toBeLessThan(value);
});

test('fish are sold, rod and skills are raised in the bag: line and pull are stronger at once', () => {
  click(`${UI}/bagBtn`);
  const { view } = WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!;
  click(`${BAG}/list/草鱼`);
  click(`${BAG}/fishComp/sellBtn`);
  for (let i = 0; i < 9; i++) click('RirUzavSellWindow/jiaBtn');
  click('RirUzavSellWindow/sellBtn');
  runFor(500);
  expect([GameData.inst.RirUzavCoin, view.m_list.count]).toEqual([100_000, 0]);

  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/青竹竿`);
  const [pull, line] = [attackPower(), ui().m_lineBar.max];
  click(`${BAG}/rodComp/upBtn`);
  expect([attackPower(), ui().m_lineBar.max, GameData.inst.RirUzavCoin]).toEqual([pull * 2, line + 1, 4000]);

  // The next level is beyond his means: a video gives it, and takes nothing.
  endVideosAtOnce();
  click(`${BAG}/rodComp/upBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');
  expect([GameData.inst.nowFishRodLevel(), GameData.inst.RirUzavCoin]).toEqual([3, 4000]);

  GameData.inst.RirUzavCoin = 700_000;
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/skillComp/upBtn`);
  expect([GameData.inst.hasRirUzavSkill(1)?.level, GameData.inst.RirUzavCoin]).toEqual([2, 0]);
});

test('in the bag the frame stands around what the panel shows, also when the list is filled anew', () => {
  for (const id of [4, 5]) GameData.inst.addFishBag(id);
  click(`${UI}/bagBtn`);
  const { m_list, m_nameTF, m_clComp, m_dfComp } = WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!.view;
  const framedOn = (filter: Controller, page: number) => {
    filter.selectedIndex = page;
    return [m_nameTF.text, m_list.rowAt(m_list.selectedIndex)?.text];
  };
  click(`${BAG}/list/听笛鳜`);
  expect(framedOn(m_clComp.m_cl, 1)).toEqual(['听笛鳜', '听笛鳜']);
  expect(framedOn(m_clComp.m_cl, 0)).toEqual(['听笛鳜', undefined]);
  click(`${BAG}/skillsTab`);
  click(`${BAG}/list/流星`);
  expect(framedOn(m_dfComp.m_df, 1)).toEqual(['流星', undefined]);
  expect(framedOn(m_dfComp.m_df, 0)).toEqual(['流星', '流星']);
});

test('another rod counts as soon as it is put on: for pull, line and what is told to do', () => {
  GameData.inst.addRirUzavRod(3);
  walkToWater();
  hookFish();
  const before = ui().m_fishHpBar.value;
  click(`${UI}/bagBtn`);
  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/桃木灵竿`);
  click(`${BAG}/rodComp/useBtn`);
  click(`${BAG}/closeBtn`);
  click(`${UI}/xianBtn`);
  expect([GameData.inst.RirUzavRodId, ui().m_lineBar.max]).toEqual([3, 20]);
  expect(before - ui().m_fishHpBar.value).toBe(3636);
});

test('a video unlocks a rod that one cannot pay, and takes nothing; another one brings coins', () => {
  endVideosAtOnce();
  click(`${UI}/bagBtn`);
  click(`${BAG}/rodsTab`);
  click(`${BAG}/list/碧玉竿`);
  click(`${BAG}/rodComp/unlockBtn`);
  click('RirUzavUnlockFishWindow/unlockBtn');
  expect([GameData.inst.getRirUzavRod(2), GameData.inst.hasFishBagCount(GRASS_CARP_ID)]).toEqual([
    { id: 2, level: 1 },
    10,
  ]);
  click(`${BAG}/closeBtn`);
  click(`${UI}/flBtn`);
  expect(GameData.inst.RirUzavCoin).toBe(10_050_000);
});

test('coins decide alone what something costs; fish are taken only if all are there', () => {
  const has = () => [GameData.inst.RirUzavCoin, GameData.inst.hasFishBagCount(GRASS_CARP_ID)];
  expect([tryToPay([GRASS_CARP_ID, 3, 1, 1]), tryToPay([0, 50_001]), has()]).toEqual([
    false,
    false,
    [50_000, 10],
  ]);
  expect([tryToPay([GRASS_CARP_ID, 3, 0, 500]), has()]).toEqual([true, [49_500, 10]]);
  GameData.inst.addFishBag(1);
  expect([tryToPay([GRASS_CARP_ID, 3, 1, 1]), has()]).toEqual([true, [49_500, 7]]);
});

test('nobody is told to sell grass carps, for which the old man gives more', () => {
  // With their price he could just pay for a better rod.
  GameData.inst.RirUzavExp = 1;
  expect(recommendedStep().kind).toBe('fish');
});

test('the old man has fish for grass carps, and can be left', () => {
  input.keyDown(D);
  while (ui().m_hand.data !== 'Exchange') runFor(50);
  input.keyUp(D);
  click(`${UI}/hand`);
  click('ExchangeWnd/list/溪石斑/tradeBtn');
  expect([GameData.inst.hasFishBagCount(1), GameData.inst.hasFishBagCount(GRASS_CARP_ID)]).toEqual([1, 6]);
  click('ExchangeWnd/closeBtn');
  runFor(500);
  expect(WindowMgr.Instance.stack.map(({ view }) => view.name)).not.toContain('ExchangeWnd');
});

test('who misses no more for his next rod than his grass carps pay for is sent to the old man', () => {
  const told = () => {
    EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [1]);
    runFor(500);
    return ui().m_hint.text;
  };
  for (const id of [1, 1, 2, 2, 4, 4, 4, 5]) GameData.inst.addFishBag(id);
  expect(told()).not.toContain('老人');
  GameData.inst.addFishBag(5);
  expect(told()).toContain('听笛鳜');
  input.keyDown(D);
  while (ui().m_hand.data !== 'Exchange') runFor(50);
  input.keyUp(D);
  runFor(500);
  tapWhereHandPoints();
  click('ExchangeWnd/list/听笛鳜/tradeBtn');
  click('ExchangeWnd/closeBtn');
  expect(recommendedStep().kind).toBe('unlock');
});

/** With its first level. */
const RICHEST_FOR_LAST_ROD = 7;

test.each([
  [18, '再升2级就是“烟波钓叟”'],
  [95, '四海闻名'],
])('who has every rod and the greatest skill fishes for his name: at level %i', (level, words) => {
  const { inst } = GameData;
  for (const { ID } of TableMgr.inst.sys_RirUzavRod.getArr()) inst.addRirUzavRod(ID);
  for (const { ID, type } of TableMgr.inst.sys_RirUzavSkill.getArr()) inst.addRirUzavSkill(ID, type);
  inst.RirUzavRodId = 7;
  inst.RirUzavCoin = 0;
  inst.RirUzavLevel = level;
  EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [RICHEST_FOR_LAST_ROD]);
  walkToWater();
  expect(ui().m_hint.text).toContain(words);
});

test('a skin from a video makes stronger at once whoever wears another one; each tells what it is to him', () => {
  endVideosAtOnce();
  input.keyDown(D);
  while (ui().m_hand.data !== 'Skin') runFor(50);
  input.keyUp(D);
  click(`${UI}/hand`);
  const list = WindowMgr.Instance.getOpenWindow(RirUzavSkinWindow)!.view.m_list;
  const states = () =>
    [0, 1, 2].map((i) => {
      const row = list.rowAt(i);
      return row instanceof QualityItem && row.m_state.selectedPage;
    });
  expect([attackPower(), ...states()]).toEqual([101, 'worn', 'locked', 'locked']);
  click('RirUzavSkinWindow/list/蓑衣渔翁');
  click('RirUzavSkinWindow/skinComp/unlockBtn');
  expect([attackPower(), ...states()]).toEqual([106, 'worn', 'owned', 'locked']);
  click('RirUzavSkinWindow/skinComp/useBtn');
  expect(states()).toEqual(['owned', 'worn', 'locked']);
  click('RirUzavSkinWindow/closeBtn');
  walkToWater();
  hookFish();
  const { max, value } = ui().m_fishHpBar;
  expect(max - value).toBe(106);
});

test('the pause holds a bite back and leads home', () => {
  walkToWater();
  click(`${UI}/paoBtn`);
  click(`${UI}/pauseBtn`);
  runFor(9000);
  expect(state()).toBe(FishingState.Waiting);
  click('RirUzavPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)).toBeUndefined();
});

test('all that the tables name is there to be seen', () => {
  const { sys_RirUzav, sys_RirUzavRod, sys_RirUzavSkill, sys_RirUzavSkin, sys_RirUzavMap } = TableMgr.inst;
  const names = [
    ...sys_RirUzav.getArr().map(({ ID }) => `wp${ID}`),
    ...sys_RirUzavRod.getArr().map(({ Icon }) => Icon),
    ...sys_RirUzavSkill.getArr().flatMap(({ Icon, type }) => [Icon, `jn${type}`]),
    ...sys_RirUzavSkin.getArr().map(({ ID }) => `skin${ID}`),
    ...sys_RirUzavMap.getArr().map(({ ID }) => `Map${ID}`),
    ...sys_RirUzavMap.getArr().flatMap(({ ID }) => (ID === SERPENT_ISLAND_ID ? [] : [`dt${ID}`])),
  ];
  expect(names.filter((name) => !UIHelper.getItemURL('GameRirUzav', name))).toEqual([]);
  const drawn = figures.map(({ path }) => path);
  expect(sys_RirUzavSkill.getArr().filter(({ sk }) => !drawn.includes(`RirUzav/${sk}`))).toEqual([]);
  const fish = new Set(sys_RirUzav.getArr().map(({ ID }) => ID));
  for (const { Fish1, Fish2 } of sys_RirUzavMap.getArr())
    expect([...Fish1, ...Fish2].every((id) => fish.has(id))).toBe(true);
});
