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
import { nextHomeStep } from '../../../src/games/zavIrov/home/nextHomeStep.ts';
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

const gameData = GameData.inst;
const { sys_MapEnemy, sys_XianLevel, sys_XianProp, sys_XianSkill } = TableMgr.inst;
const firstLevel = sys_XianLevel.getData(1)!;
const firstSkill = sys_XianSkill.getData(100)!;
const [E_KEY, J_KEY] = [69, 74];
const BEST_SKILL_BOOK_ID = 7003;
const SKILL_KEYS = [J_KEY, 75, 76, 73, 85, 79];
const [SWORD, ROBE, POTION, MANA_POTION, FULL_POTION, TREASURE] = [
  1100, 3000, 10_001, 10_101, 10_200, 11_000,
];

beforeEach(() => {
  gameData.clearData();
  startGame('ZavIrov', content);
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** Adds an item with the given attributes to the bag. */
function addToBag(id: number, attributes: Partial<ZavIrovEquipment> = {}): ZavIrovEquipment {
  const slot = sys_XianProp.getData(id)?.place ?? 0;
  const item = Object.assign(new ZavIrovEquipment(id, slot), attributes);
  gameData.xAddBag(item);
  return item;
}

/** Moves the player to a door and presses the hand button. */
function enterDoor({ m_map }: HomeXXWnd | MapXXWnd, door: string): void {
  const { x, y, width, height } = m_map.getChild(door)!;
  m_map.childrenOf(PlayerXX)[0]!.moveTo(x + width / 2, y + height / 2);
  runFor(50);
  holdKeys(50, E_KEY);
}

function startBattle(level = 0) {
  enterDoor(WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view, 'door');
  enterDoor(WindowMgr.Instance.getOpenWindow(ZavIrovMapWindow)!.view, `door${level}`);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovGameWindow)!;
  const player = view.m_game.childrenOf(PlayerXX)[0]!;
  const enemies = () => view.m_game.childrenOf(Enemy1);
  return { layer: view.m_game, hud: view.m_gameUI, player, enemies };
}

const isOpen = (name: string) => WindowMgr.Instance.stack.some(({ resName }) => resName === name);

test("experience from defeated enemies raises the player's level", () => {
  const mushroom = sys_MapEnemy.getData(1)!;
  expect(mushroom.MinLevel, 'level from which a new player meets enemies').toBe(1);
  const { player, enemies, layer, hud } = startBattle();
  // All enemies appear at the same position.
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(9800);
  expect(enemies()).toHaveLength(0);
  runFor(200);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([3, '100']);
  const hitsToKill = Math.ceil(mushroom.Hp / (firstLevel.Atk * firstSkill.Atk));
  holdKeys(hitsToKill * firstSkill.CD * 1000 - 500, J_KEY);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([0, '97']);

  const expBefore = firstLevel.Exp - 10;
  gameData.xPlayerExp = expBefore;
  const [drop] = layer.childrenOf(Exp);
  player.moveTo(drop!.x, drop!.y + 10);
  runFor(50);
  expect([gameData.xPlayerExp, gameData.xPlayerLevel, gameData.xAttribute, hud.m_hpBar.max]).toEqual([
    expBefore + 3 * mushroom.Exp,
    2,
    firstLevel.Points,
    sys_XianLevel.getData(2)!.Hp,
  ]);
});

test("equipment, attribute points and skill books increase the player's damage", () => {
  for (const item of [addToBag(SWORD, { Atk: 89, Def: 5 }), addToBag(BEST_SKILL_BOOK_ID)])
    gameData.eqProp(item);
  gameData.xAttribute = 1;
  gameData.addAttribute(0);
  const { enemies, hud } = startBattle();
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(10_000);
  const { m_hp } = enemies()[0]!;
  m_hp.max = m_hp.value = 1000;
  holdKeys(50, J_KEY);
  runFor(400);
  const hpBefore = hud.m_hpBar.value;
  EventBus.Send(EventNames.MVC_ENEMY_ATK, [20]);
  const atk = firstLevel.Atk + 89 + 1;
  const def = firstLevel.Def + 5;
  const bestSkill = sys_XianSkill.getData(103)!;
  expect([m_hp.value, hpBefore - hud.m_hpBar.value]).toEqual([1000 - atk * bestSkill.Atk, 20 - def]);
});

test('the player loses all items in the bag when they die', () => {
  const { hud } = startBattle();
  addToBag(SWORD);
  click('ZavIrovGameWindow/bagBtn');
  runFor(300);
  expect(isOpen('BagXXWnd')).toBe(true);
  const onGoHome = vi.fn();
  EventBus.On(EventNames.MVC_GO_HOME, onGoHome, onGoHome);
  const tips = vi.spyOn(Tips, 'showTips');
  // Three enemies appear at the player's position.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  hud.m_hpBar.value = 5;
  runFor(10_000);
  expect(onGoHome).toHaveBeenCalledTimes(1);
  expect(tips).toHaveBeenNthCalledWith(1, '妖兽在打你，快关上窗口！');
  expect([gameData.BagItemNum, isOpen('GameXXWnd'), isOpen('BagXXWnd')]).toEqual([0, false, false]);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!;
  expect(view.m_map.childrenOf(PlayerXX)).toHaveLength(1);
  expect(view.m_gameUI.m_hpBar.value).toBe(view.m_gameUI.m_hpBar.max);
});

test('the player keeps items from a box when walking home', () => {
  const { player, layer, hud } = startBattle();
  for (let i = 0; i < 4; i++) addToBag(SWORD);
  const { m_bx0, m_home } = layer.childrenOf(Map0)[0]!;
  player.moveTo(m_bx0.x + 70, m_bx0.y + 60);
  runFor(50);
  const openBoxList = () => {
    holdKeys(50, E_KEY);
    runFor(300);
    const [list] = WindowMgr.Instance.stack.filter(({ resName }) => resName === 'BaoXXWnd');
    return list?.view.getChild('list');
  };
  const itemCountBefore = Reflect.get(openBoxList() ?? {}, 'count');
  for (const _ of [1, 2]) {
    click('BaoXXWnd/list/ItemCellXX');
    click('BagXXItemWnd/takeBtn');
    runFor(300);
  }
  expect(gameData.BagItemNum).toBe(5);
  click('BaoXXWnd/closeBtn');
  runFor(300);
  expect(Reflect.get(openBoxList() ?? {}, 'count')).toBe(itemCountBefore - 1);
  click('BaoXXWnd/closeBtn');
  runFor(300);

  player.moveTo(m_home.x + 100, m_home.y + 60);
  runFor(50);
  expect(hud.m_handBtn.text).toBe('回家');
  holdKeys(50, E_KEY);
  expect([isOpen('GameXXWnd'), gameData.BagItemNum]).toEqual([false, 5]);
});

test('a skill can be used only with its book, enough mana and no cooldown', () => {
  const { hud } = startBattle();
  const cooldownPage = () => hud.m_skill1.m_cd.selectedIndex;
  gameData.unEqProp(ZavIrovPlace.SKILL1);
  holdKeys(50, J_KEY);
  expect(cooldownPage()).toBe(0);
  gameData.eqProp(gameData.xBagItems()[0]!);
  hud.m_manaBar.value = -9;
  holdKeys(50, J_KEY);
  expect(cooldownPage()).toBe(0);
  hud.m_manaBar.value = 20;
  holdKeys(50, J_KEY);
  expect([cooldownPage(), hud.m_manaBar.value]).toEqual([1, 20 - firstSkill.Mana]);
  runFor(firstSkill.CD * 1000 + 100);
  expect(cooldownPage()).toBe(0);

  hud.m_hpBar.value = hud.m_hpBar.max * 0.9;
  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(POTION));
  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(SWORD));
  expect(hud.m_hpBar.value).toBe(hud.m_hpBar.max);
  // The remaining 0.4 mana recovers by itself.
  hud.m_manaBar.value = hud.m_manaBar.max - 0.4;
  runFor(1000);
  expect(hud.m_manaBar.value).toBe(hud.m_manaBar.max);
});

test('a mana potion can be used at home', () => {
  const { m_manaBar } = WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view.m_gameUI;
  addToBag(MANA_POTION);
  m_manaBar.value = 0;
  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/useBtn');
  expect([m_manaBar.value, gameData.BagItemNum]).toEqual([m_manaBar.max, 0]);
});

test('the guide points at the second skill when the first one has no book', () => {
  const { hud } = startBattle();
  gameData.unEqProp(ZavIrovPlace.SKILL1);
  vi.spyOn(Math, 'random').mockReturnValue(0.75);
  runFor(10_500);
  const { x, y } = hud.m_pointer;
  expect([hud.m_pointer.visible, hud.m_skill2.boundsInParent().contains(x, y)]).toEqual([true, true]);
});

test('with low health, the guide suggests a potion only if the bag shows it', () => {
  const { hud } = startBattle();
  const currentHint = () => {
    hud.m_hpBar.value = 10;
    runFor(300);
    return hud.m_hint.text;
  };
  for (let i = 0; i < 5; i++) addToBag(SWORD);
  addToBag(POTION);
  expect(currentHint()).toBe('倒下会丢光背包，跟着箭头回家');
  gameData.xDelBag(gameData.xBagItems()[0]!);
  expect(currentHint()).toBe('倒下会丢光背包，打开它吃丹药');
});

test('a flying sword never jumps back on its way to the enemy', () => {
  const { layer, player, enemies } = startBattle();
  runFor(10_000);
  for (const enemy of enemies()) enemy.moveTo(player.x + 300, player.y);
  const { m_hp } = enemies()[0]!;
  m_hp.max = m_hp.value = 1000;
  EventBus.Send(EventNames.MVC_CREATE_SKILL, [5, 1, 0, 0]);
  const [sword] = layer.childrenOf(SkillXXA);
  const drawnPositions: number[] = [];
  for (; sword!.parent; runFor(20)) drawnPositions.push(sword!.x + sword!.drawOffsetX);
  expect(drawnPositions.length).toBeGreaterThan(30);
  expect(drawnPositions).toEqual(drawnPositions.toSorted((a, b) => a - b));
  expect(m_hp.value).toBeLessThan(1000);
});

test('the player can watch a video to get coins when they cannot pay for an item in the shop', () => {
  endVideosAtOnce();
  const buyFirstItem = () => {
    click('PropMenuXXWnd/list/PropXXItem');
    click('PropBuyXXWnd/buyBtn');
    runFor(300);
  };
  click('ZavIrovHomeWnd/propBtn');
  const woodenSword = sys_XianProp.getData(1000)!;
  gameData.xCoin = woodenSword.Price;
  buyFirstItem();
  const [boughtItem] = gameData.xBagItems();
  expect([gameData.xCoin, boughtItem?.Id]).toEqual([0, woodenSword.ID]);
  const { AtkDown = 0, AtkUp = 0 } = woodenSword;
  const possibleAttacks = Array.from({ length: AtkUp - AtkDown }, (_, i) => AtkDown + i);
  expect(possibleAttacks).toContain(boughtItem?.Atk);

  buyFirstItem();
  click('VideoCoinWnd/videoBtn');
  runFor(300);
  expect([gameData.xCoin, gameData.BagItemNum]).toEqual([100_000, 1]);
  click('PropBuyXXWnd/closeBtn');
  runFor(300);

  for (let i = 0; i < 4; i++) addToBag(FULL_POTION);
  gameData.xCoin = 0;
  buyFirstItem();
  expect([isOpen('VideoCoinWnd'), gameData.BagItemNum]).toEqual([false, 5]);
});

test('the shop shows only potions in its last tab', () => {
  click('ZavIrovHomeWnd/propBtn');
  click('PropMenuXXWnd/tab6');
  const potions = sys_XianProp.getArr().filter(({ Type }) => Type === XianPropType.Potion);
  const { m_list } = WindowMgr.Instance.getOpenWindow(ZavIrovPropMenuWindow)!.view;
  const shownNames = m_list.rows.map((row) => row instanceof PropXXItem && row.m_nameTF.text);
  expect(shownNames).toEqual(potions.map(({ Name }) => Name));
});

test('selling an item pays a fifth of its price', () => {
  addToBag(SWORD, { Atk: 8 });
  const keptSword = addToBag(SWORD, { Atk: 9 });
  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/sellBtn');
  expect([gameData.xCoin, gameData.xBagItems()]).toEqual([
    sys_XianProp.getData(SWORD)!.Price / 5,
    [keptSword],
  ]);
});

test('equipment and spent points are added to the attributes', () => {
  const readTotals = () => {
    click('ZavIrovHomeWnd/abBtn');
    const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovLevelUpWindow)!;
    const attributes = [view.m_rSx0, view.m_rSx1, view.m_rSx2, view.m_rSx3].map(({ text }) => Number(text));
    click('AttributeWnd/closeBtn');
    runFor(300);
    return attributes;
  };
  const [atk = 0, def = 0, hp = 0, mana = 0] = readTotals();
  [SWORD, 2000, ROBE, 4000, 5000].forEach((id, i) => {
    addToBag(id, { Atk: 10 ** i, Def: 1, Hp: 2, Mana: 3 });
    click('ZavIrovHomeWnd/bagBtn');
    click('BagXXWnd/bag/list/ItemCellXX');
    click('BagXXItemWnd/eqBtn');
    click('BagXXWnd/closeBtn');
    runFor(300);
  });
  expect(readTotals()).toEqual([atk + 11_111, def + 5, hp + 10, mana + 15]);

  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/eq1');
  click('BagXXItemWnd/unEqBtn');
  click('BagXXWnd/closeBtn');
  gameData.xAttribute = 1;
  click('ZavIrovHomeWnd/abBtn');
  click('AttributeWnd/aBtn2');
  click('AttributeWnd/closeBtn');
  expect([gameData.xBagItems().map(({ Id }) => Id), gameData.xAttribute]).toEqual([[SWORD], 0]);
  expect(readTotals()).toEqual([atk + 11_110, def + 4, hp + 8 + 10, mana + 12]);
});

test('the guide at home sends the player out only when there is nothing else to do', () => {
  const recommendedAction = () => nextHomeStep().kind;
  expect(recommendedAction()).toBe('out');
  const equipment = sys_XianProp.getArr().filter(({ place }) => place <= ZavIrovPlace.JZ);
  const lowestPrice = Math.min(...equipment.map(({ Price }) => Price));
  gameData.xCoin = lowestPrice - 1;
  addToBag(POTION);
  expect(recommendedAction()).toBe('out');
  gameData.xCoin = lowestPrice;
  expect(recommendedAction()).toBe('buy');
  addToBag(TREASURE);
  expect(recommendedAction()).toBe('sell');
  const sword = addToBag(SWORD, { Atk: 9 });
  expect(recommendedAction()).toBe('wear');
  gameData.eqProp(sword);
  addToBag(SWORD, { Atk: 8 });
  expect(recommendedAction()).toBe('sell');
  gameData.xAttribute = 1;
  expect(recommendedAction()).toBe('train');
});

test('the guide recommends only purchases that are always better than the equipped item', () => {
  for (let i = 0; i < 4; i++) addToBag(POTION);
  expect(nextHomeStep().kind).toBe('sell');
  gameData.xDelBag(gameData.xBagItems()[0]!);
  expect(nextHomeStep().kind).toBe('out');

  for (const id of [2400, 3400, 4400, 5400, 6400]) gameData.eqProp(addToBag(id, { Hp: 999 }));
  const equallyStrongSword = sys_XianProp.getData(1101)!;
  const betterSword = sys_XianProp.getData(1200)!;
  gameData.eqProp(addToBag(1002, { Atk: equallyStrongSword.AtkDown! }));
  gameData.xCoin = equallyStrongSword.Price;
  expect(nextHomeStep().kind).toBe('out');
  gameData.xCoin = betterSword.Price;
  expect(nextHomeStep().itemToBuy?.ID).toBe(betterSword.ID);
});

test('the player can reach the experience of an enemy that died at the edge of the map', () => {
  const { layer, enemies } = startBattle();
  runFor(10_100);
  const [firstEnemy, secondEnemy] = enemies();
  firstEnemy!.moveTo(3, 20);
  secondEnemy!.moveTo(layer.width, layer.height + 30);
  for (const enemy of [firstEnemy, secondEnemy]) enemy!.getScript(ZavIrovEnemyScript)!.beHit({ Atk: 1e9 });
  runFor(500);
  expect(layer.childrenOf(Exp).map(({ x, y }) => [x, y])).toEqual([
    [50, 152],
    [layer.width - 50, layer.height],
  ]);
});

test('a step takes less than 4 ms with 200 enemies and all skills in use', () => {
  // The player can't be hurt and does no damage, so all enemies stay alive.
  gameData.eqProp(addToBag(ROBE, { Hp: 1e7, Mana: 1e7, Atk: -firstLevel.Atk }));
  const { enemies, hud } = startBattle(2);
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  runFor(266_000);
  expect([enemies().length, hud.m_enemyNum.text]).toEqual([200, '200']);

  for (const key of SKILL_KEYS) input.keyDown(key);
  runFor(3000);
  expect(measureStepMs()).toBeLessThan(4);
  for (const key of SKILL_KEYS) input.keyUp(key);
});
