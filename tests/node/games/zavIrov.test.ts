import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { measureStepMs } from '#tests/harness/measureStepMs';
import { startGame } from '#tests/harness/startGame';
import { ZavIrovEnemyScript } from '../../../src/games/zavIrov/battle/ZavIrovEnemyScript.ts';
import { ZavIrovGameWindow } from '../../../src/games/zavIrov/battle/ZavIrovGameWindow.ts';
import content from '../../../src/games/zavIrov/content/zavIrov.ts';
import { nextStep } from '../../../src/games/zavIrov/home/nextStep.ts';
import { ZavIrovHomeWnd } from '../../../src/games/zavIrov/home/ZavIrovHomeWnd.ts';
import { ZavIrovLevelUpWindow } from '../../../src/games/zavIrov/home/ZavIrovLevelUpWindow.ts';
import { XianPropType } from '../../../src/games/zavIrov/items/items.ts';
import '../../../src/games/zavIrov/launch.ts';
import { ZavIrovPropMenuWindow } from '../../../src/games/zavIrov/shop/ZavIrovPropMenuWindow.ts';
import type { HomeXXWnd, MapXXWnd } from '../../../src/games/zavIrov/ui/GameZavIrov.gen.ts';
import {
  Enemy1,
  Exp,
  Map0,
  PlayerXX,
  PropXXItem,
  SkillXXA,
} from '../../../src/games/zavIrov/ui/GameZavIrov.gen.ts';
import { ZavIrovMapWindow } from '../../../src/games/zavIrov/ZavIrovMapWindow.ts';

const game = GameData.inst;
const [E, J] = [69, 74];
const BEST_BOOK = 7003;
const SKILL_KEYS = [J, 75, 76, 73, 85, 79];
const [SWORD, ROBE, POTION, MANA_POTION, FULL_POTION, TREASURE] = [
  1100, 3000, 10_001, 10_101, 10_200, 11_000,
];

beforeEach(() => {
  game.clearData();
  startGame('ZavIrov', content);
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** Adds an item with the given attributes to the bag. */
function own(id: number, values: Partial<ZavIrovEquipment> = {}): ZavIrovEquipment {
  const place = TableMgr.inst.sys_XianProp.getData(id)?.place ?? 0;
  const item = Object.assign(new ZavIrovEquipment(id, place), values);
  game.xAddBag(item);
  return item;
}

/** Moves the player to a door and presses the hand button. */
function goThrough({ m_map }: HomeXXWnd | MapXXWnd, door: string): void {
  const { x, y, width, height } = m_map.getChild(door)!;
  m_map.childrenOf(PlayerXX)[0]!.moveTo(x + width / 2, y + height / 2);
  runFor(50);
  holdKeys(50, E);
}

function fight(level = 0) {
  goThrough(WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view, 'door');
  goThrough(WindowMgr.Instance.getOpenWindow(ZavIrovMapWindow)!.view, `door${level}`);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovGameWindow)!;
  const player = view.m_game.childrenOf(PlayerXX)[0]!;
  const enemies = () => view.m_game.childrenOf(Enemy1);
  return { layer: view.m_game, hud: view.m_gameUI, player, enemies };
}

const isOpen = (name: string) => WindowMgr.Instance.stack.some(({ resName }) => resName === name);

test('one cast fells the first wave, and what it leaves makes the player rise', () => {
  const { player, enemies, layer, hud } = fight();
  // All enemies appear at the same position.
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(9800);
  expect(enemies()).toHaveLength(0);
  runFor(200);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([3, '100']);
  holdKeys(500, J);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([0, '97']);

  game.xPlayerExp = 140;
  const [drop] = layer.childrenOf(Exp);
  player.moveTo(drop!.x, drop!.y + 10);
  runFor(50);
  expect([game.xPlayerExp, game.xPlayerLevel, game.xAttribute, hud.m_hpBar.max]).toEqual([167, 2, 2, 132]);
});

test('in a fight all counts: what he wears, the points that he has spent, and the best of his books', () => {
  for (const item of [own(SWORD, { Atk: 89, Def: 5 }), own(BEST_BOOK)]) game.eqProp(item);
  game.xAttribute = 1;
  game.addAttribute(0);
  const { enemies, hud } = fight();
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(10_000);
  const { m_hp } = enemies()[0]!;
  m_hp.max = m_hp.value = 1000;
  holdKeys(50, J);
  runFor(400);
  const before = hud.m_hpBar.value;
  EventBus.Send(EventNames.MVC_ENEMY_ATK, [20]);
  expect([m_hp.value, before - hud.m_hpBar.value]).toEqual([1000 - 100 * 4.5, 20 - 7]);
});

test('who falls does so once, loses his bag with all windows over it, and stands at home alone and well', () => {
  const { hud } = fight();
  own(SWORD);
  click('ZavIrovGameWindow/bagBtn');
  runFor(300);
  expect(isOpen('BagXXWnd')).toBe(true);
  const home = vi.fn();
  EventBus.On(EventNames.MVC_GO_HOME, home, home);
  const tips = vi.spyOn(Tips, 'showTips');
  // Three enemies appear at the player's position.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  hud.m_hpBar.value = 5;
  runFor(10_000);
  expect(home).toHaveBeenCalledTimes(1);
  expect(tips).toHaveBeenNthCalledWith(1, '妖兽在打你，快关上窗口！');
  expect([game.BagItemNum, isOpen('GameXXWnd'), isOpen('BagXXWnd')]).toEqual([0, false, false]);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!;
  expect(view.m_map.childrenOf(PlayerXX)).toHaveLength(1);
  expect(view.m_gameUI.m_hpBar.value).toBe(view.m_gameUI.m_hpBar.max);
});

test('a box gives what fits into the bag and keeps the rest; whoever walks home keeps it all', () => {
  const { player, layer, hud } = fight();
  for (let i = 0; i < 4; i++) own(SWORD);
  const { m_bx0, m_home } = layer.childrenOf(Map0)[0]!;
  player.moveTo(m_bx0.x + 70, m_bx0.y + 60);
  runFor(50);
  const items = () => {
    holdKeys(50, E);
    runFor(300);
    const [list] = WindowMgr.Instance.stack.filter(({ resName }) => resName === 'BaoXXWnd');
    return list?.view.getChild('list');
  };
  const before = Reflect.get(items() ?? {}, 'count');
  for (const _ of [1, 2]) {
    click('BaoXXWnd/list/ItemCellXX');
    click('BagXXItemWnd/takeBtn');
    runFor(300);
  }
  expect(game.BagItemNum).toBe(5);
  click('BaoXXWnd/closeBtn');
  runFor(300);
  expect(Reflect.get(items() ?? {}, 'count')).toBe(before - 1);
  click('BaoXXWnd/closeBtn');
  runFor(300);

  player.moveTo(m_home.x + 100, m_home.y + 60);
  runFor(50);
  expect(hud.m_handBtn.text).toBe('回家');
  holdKeys(50, E);
  expect([isOpen('GameXXWnd'), game.BagItemNum]).toEqual([false, 5]);
});

test('a skill needs its book and its mana, and cools down; a potion fills up to the brim', () => {
  const { hud } = fight();
  const cooling = () => hud.m_skill1.m_cd.selectedIndex;
  game.unEqProp(ZavIrovPlace.SKILL1);
  holdKeys(50, J);
  expect(cooling()).toBe(0);
  game.eqProp(game.xBagItems()[0]!);
  hud.m_manaBar.value = -9;
  holdKeys(50, J);
  expect(cooling()).toBe(0);
  hud.m_manaBar.value = 20;
  holdKeys(50, J);
  expect([cooling(), hud.m_manaBar.value]).toEqual([1, 19]);
  runFor(1100);
  expect(cooling()).toBe(0);

  hud.m_hpBar.value = hud.m_hpBar.max * 0.9;
  EventBus.Send(EventNames.MVC_URE_PROP, own(POTION));
  EventBus.Send(EventNames.MVC_URE_PROP, own(SWORD));
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
  // The remaining 0.4 mana recovers by itself.
  hud.m_manaBar.value = hud.m_manaBar.max - 0.4;
  runFor(1000);
  expect(hud.m_manaBar.value).toBe(hud.m_manaBar.max);
});

test('a potion for mana works at home, too, and is used up', () => {
  const { m_manaBar } = WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view.m_gameUI;
  own(MANA_POTION);
  m_manaBar.value = 0;
  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/useBtn');
  expect([m_manaBar.value, game.BagItemNum]).toEqual([m_manaBar.max, 0]);
});

test('whoever has put his first book away is shown a button that does something', () => {
  const { hud } = fight();
  game.unEqProp(ZavIrovPlace.SKILL1);
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(10_500);
  const { x, y } = hud.m_pointer;
  expect([hud.m_pointer.visible, hud.m_skill2.boundsInParent().contains(x, y)]).toEqual([true, true]);
});

test('whoever is about to fall is sent to a potion only if his bag shows it, else home', () => {
  const { hud } = fight();
  const advised = () => {
    hud.m_hpBar.value = 10;
    runFor(300);
    return hud.m_hint.text;
  };
  for (let i = 0; i < 5; i++) own(SWORD);
  own(POTION);
  expect(advised()).toBe('倒下会丢光背包，跟着箭头回家');
  game.xDelBag(game.xBagItems()[0]!);
  expect(advised()).toBe('倒下会丢光背包，打开它吃丹药');
});

test('swords that wait before the player set off from where they are seen, and hurt whoever is in their way', () => {
  const { layer, player, enemies } = fight();
  runFor(10_000);
  for (const foe of enemies()) foe.moveTo(player.x + 300, player.y);
  const { m_hp } = enemies()[0]!;
  m_hp.max = m_hp.value = 1000;
  EventBus.Send(EventNames.MVC_CREATE_SKILL, [5, 1, 0, 0]);
  const [sword] = layer.childrenOf(SkillXXA);
  const seen: number[] = [];
  for (; sword!.parent; runFor(20)) seen.push(sword!.x + sword!.drawOffsetX);
  expect(seen.length).toBeGreaterThan(30);
  expect(seen).toEqual(seen.toSorted((a, b) => a - b));
  expect(m_hp.value).toBeLessThan(1000);
});

test('the shop wants room before coins, takes the last coin, and offers a video to whoever has too few', () => {
  endVideosAtOnce();
  const buy = () => {
    click('PropMenuXXWnd/list/PropXXItem');
    click('PropBuyXXWnd/buyBtn');
    runFor(300);
  };
  click('ZavIrovHomeWnd/propBtn');
  game.xCoin = 5000;
  buy();
  const [bought] = game.xBagItems();
  expect([game.xCoin, bought?.Id]).toEqual([0, 1000]);
  expect([3, 4, 5]).toContain(bought?.Atk);

  buy();
  click('VideoCoinWnd/videoBtn');
  runFor(300);
  expect([game.xCoin, game.BagItemNum]).toEqual([100_000, 1]);
  click('PropBuyXXWnd/closeBtn');
  runFor(300);

  for (let i = 0; i < 4; i++) own(FULL_POTION);
  game.xCoin = 0;
  buy();
  expect([isOpen('VideoCoinWnd'), game.BagItemNum]).toEqual([false, 5]);
});

test('the last tab of the shop has potions only', () => {
  click('ZavIrovHomeWnd/propBtn');
  click('PropMenuXXWnd/tab6');
  const potions = TableMgr.inst.sys_XianProp.getArr().filter(({ Type }) => Type === XianPropType.Potion);
  const { m_list } = WindowMgr.Instance.getOpenWindow(ZavIrovPropMenuWindow)!.view;
  const shown = m_list.rows.map((row) => row instanceof PropXXItem && row.m_nameTF.text);
  expect(shown).toEqual(potions.map(({ Name }) => Name));
});

test('a thing sold pays a fifth of its price and is gone; its like stays', () => {
  own(SWORD, { Atk: 8 });
  const kept = own(SWORD, { Atk: 9 });
  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/sellBtn');
  expect([game.xCoin, game.xBagItems()]).toEqual([3000, [kept]]);
});

test('what is worn counts, in each of the five places, until it is taken off; so does a point that is spent', () => {
  const totals = () => {
    click('ZavIrovHomeWnd/abBtn');
    const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovLevelUpWindow)!;
    const numbers = [view.m_rSx0, view.m_rSx1, view.m_rSx2, view.m_rSx3].map(({ text }) => Number(text));
    click('AttributeWnd/closeBtn');
    runFor(300);
    return numbers;
  };
  const [atk = 0, def = 0, hp = 0, mana = 0] = totals();
  [SWORD, 2000, ROBE, 4000, 5000].forEach((id, i) => {
    own(id, { Atk: 10 ** i, Def: 1, Hp: 2, Mana: 3 });
    click('ZavIrovHomeWnd/bagBtn');
    click('BagXXWnd/bag/list/ItemCellXX');
    click('BagXXItemWnd/eqBtn');
    click('BagXXWnd/closeBtn');
    runFor(300);
  });
  expect(totals()).toEqual([atk + 11_111, def + 5, hp + 10, mana + 15]);

  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/eq1');
  click('BagXXItemWnd/unEqBtn');
  click('BagXXWnd/closeBtn');
  game.xAttribute = 1;
  click('ZavIrovHomeWnd/abBtn');
  click('AttributeWnd/aBtn2');
  click('AttributeWnd/closeBtn');
  expect([game.xBagItems().map(({ Id }) => Id), game.xAttribute]).toEqual([[SWORD], 0]);
  expect(totals()).toEqual([atk + 11_110, def + 4, hp + 8 + 10, mana + 12]);
});

test('home says what to do next: spend, wear, sell, buy, and only then out', () => {
  const advised = () => nextStep().kind;
  expect(advised()).toBe('out');
  game.xCoin = 4999;
  own(POTION);
  expect(advised()).toBe('out');
  game.xCoin = 5000;
  expect(advised()).toBe('buy');
  own(TREASURE);
  expect(advised()).toBe('sell');
  const sword = own(SWORD, { Atk: 9 });
  expect(advised()).toBe('wear');
  game.eqProp(sword);
  own(SWORD, { Atk: 8 });
  expect(advised()).toBe('sell');
  game.xAttribute = 1;
  expect(advised()).toBe('train');
});

test('a bag full of potions makes room; what is advised to buy is better, however little it gives', () => {
  for (let i = 0; i < 4; i++) own(POTION);
  expect(nextStep().kind).toBe('sell');
  game.xDelBag(game.xBagItems()[0]!);
  expect(nextStep().kind).toBe('out');

  for (const id of [2400, 3400, 4400, 5400, 6400]) game.eqProp(own(id, { Hp: 999 }));
  // The minimum attack of the next quality is 8 or 11, and that of the one after it is 18.
  game.eqProp(own(1002, { Atk: 11 }));
  game.xCoin = 20_000;
  expect(nextStep().kind).toBe('out');
  game.xCoin = 50_000;
  expect(nextStep().itemToBuy?.ID).toBe(1200);
});

test('what falls where nobody can go slides into reach', () => {
  const { layer, enemies } = fight();
  runFor(10_100);
  const [one, other] = enemies();
  one!.moveTo(3, 20);
  other!.moveTo(layer.width, layer.height + 30);
  for (const foe of [one, other]) foe!.getScript(ZavIrovEnemyScript)!.beHit({ Atk: 1e9 });
  runFor(500);
  expect(layer.childrenOf(Exp).map(({ x, y }) => [x, y])).toEqual([
    [50, 152],
    [layer.width - 50, layer.height],
  ]);
});

test('all 200 of the last battle come, and with every skill at work a step costs less than 4 ms', () => {
  // The player can't be hurt and does no damage, so all enemies stay alive.
  game.eqProp(own(ROBE, { Hp: 1e7, Mana: 1e7, Atk: -10 }));
  const { enemies, hud } = fight(2);
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  runFor(266_000);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([200, '200']);

  for (const key of SKILL_KEYS) input.keyDown(key);
  runFor(3000);
  expect(measureStepMs()).toBeLessThan(4);
  for (const key of SKILL_KEYS) input.keyUp(key);
});
