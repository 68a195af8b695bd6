import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovAttrType, ZavIrovEquipment, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { measureStepMs } from '#tests/harness/measureStepMs';
import { startGame } from '#tests/harness/startGame';
import { ZavIrovEnemyScript } from '../../../src/games/zavIrov/battle/ZavIrovEnemyScript.ts';
import { ZavIrovGameWindow } from '../../../src/games/zavIrov/battle/ZavIrovGameWindow.ts';
import {
  MAP_EDGE_MARGIN_PX,
  xxMapEnemyTotals,
  xxPointGains,
  xxVideoCoins,
} from '../../../src/games/zavIrov/constants.ts';
import content from '../../../src/games/zavIrov/content/zavIrov.ts';
import { nextHomeStep } from '../../../src/games/zavIrov/home/nextHomeStep.ts';
import { ZavIrovHomeWnd } from '../../../src/games/zavIrov/home/ZavIrovHomeWnd.ts';
import { ZavIrovLevelUpWindow } from '../../../src/games/zavIrov/home/ZavIrovLevelUpWindow.ts';
import { BaoXXWnd } from '../../../src/games/zavIrov/items/BaoXXWnd.ts';
import { XianPropType } from '../../../src/games/zavIrov/items/items.ts';
import '../../../src/games/zavIrov/launch.ts';
import { ZavIrovPropMenuWindow } from '../../../src/games/zavIrov/shop/ZavIrovPropMenuWindow.ts';
import { SwordSkill } from '../../../src/games/zavIrov/skills.ts';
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
const [firstLevel, secondLevel] = [sys_XianLevel.getData(1)!, sys_XianLevel.getData(2)!];
const firstSkill = sys_XianSkill.getData(100)!;
/** The same skill with the best book. */
const bestFirstSkill = sys_XianSkill.getData(103)!;
const BEST_SKILL_BOOK_ID = 7003;
/** The only enemy that a new player meets. */
const mushroom = sys_MapEnemy.getData(1)!;

const [E_KEY, J_KEY] = [69, 74];
const SKILL_KEYS = [J_KEY, 75, 76, 73, 85, 79];
const [SWORD, HAT, ROBE, SHOES, NECKLACE] = [1100, 2000, 3000, 4000, 5000];
const BEST_HAT_TO_RING = [2400, 3400, 4400, 5400, 6400];
const [POTION, MANA_POTION, FULL_POTION, TREASURE] = [10_001, 10_101, 10_200, 11_000];
/** Number of items that fit into the bag of a new player. */
const BAG_SIZE = 5;
const FIRST_WAVE_DELAY_MS = 10_000;

beforeEach(() => {
  gameData.clearData();
  startGame('ZavIrov', content);
});
afterEach(() => {
  vi.restoreAllMocks();
});

const isOpen = (name: string) => WindowMgr.Instance.stack.some(({ resName }) => resName === name);
const homeView = () => WindowMgr.Instance.getOpenWindow(ZavIrovHomeWnd)!.view;

/** Adds an item with the given attributes to the bag. */
function addToBag(id: number, attributes: Partial<ZavIrovEquipment> = {}): ZavIrovEquipment {
  const slot = sys_XianProp.getData(id)?.place ?? 0;
  const item = Object.assign(new ZavIrovEquipment(id, slot), attributes);
  gameData.xAddBag(item);
  return item;
}

function addSeveralToBag(count: number, id: number): void {
  for (let i = 0; i < count; i++) addToBag(id);
}

// ---- In battle

/** Moves the player to a door and presses the hand button. */
function enterDoor({ m_map }: HomeXXWnd | MapXXWnd, door: string): void {
  const { x, y, width, height } = m_map.getChild(door)!;
  m_map.childrenOf(PlayerXX)[0]!.moveTo(x + width / 2, y + height / 2);
  runFor(50);
  holdKeys(50, E_KEY);
}

function startBattle(level = 0) {
  enterDoor(homeView(), 'door');
  enterDoor(WindowMgr.Instance.getOpenWindow(ZavIrovMapWindow)!.view, `door${level}`);
  const { view } = WindowMgr.Instance.getOpenWindow(ZavIrovGameWindow)!;
  const player = view.m_game.childrenOf(PlayerXX)[0]!;
  const enemies = () => view.m_game.childrenOf(Enemy1);
  return { layer: view.m_game, hud: view.m_gameUI, player, enemies };
}

/** Lets all enemies appear at the same position, not far from the player. */
const letEnemiesAppearNearby = () => vi.spyOn(Math, 'random').mockReturnValue(0.75);
/** Lets all enemies appear at the player's position. */
const letEnemiesAppearAtPlayer = () => vi.spyOn(Math, 'random').mockReturnValue(0.5);

const killEnemy = (enemy: Enemy1) => enemy.getScript(ZavIrovEnemyScript)!.beHit({ Atk: 1e9 });

/** Gives an enemy so many hit points that it survives the test. Returns its life bar. */
function makeTough({ m_hp: lifeBar }: Enemy1) {
  lifeBar.max = 1000;
  lifeBar.value = 1000;
  return lifeBar;
}

test('a new player can defeat the first wave of enemies with the first skill', () => {
  expect(mushroom.MinLevel, 'level from which a new player meets enemies').toBe(1);
  const [enemyTotal] = xxMapEnemyTotals;
  const { enemies, hud } = startBattle();
  letEnemiesAppearNearby();

  runFor(FIRST_WAVE_DELAY_MS - 200);
  expect(enemies()).toHaveLength(0);
  runFor(200);
  expect(enemies()).toHaveLength(3);
  expect(hud.m_enemyNum.text).toBe(`${enemyTotal}`);

  const hitsToKill = Math.ceil(mushroom.Hp / (firstLevel.Atk * firstSkill.Atk));
  holdKeys(hitsToKill * firstSkill.CD * 1000 - 500, J_KEY);
  expect(enemies()).toHaveLength(0);
  expect(hud.m_enemyNum.text).toBe(`${enemyTotal - 3}`);
});

test("experience from defeated enemies raises the player's level", () => {
  const { player, enemies, layer, hud } = startBattle();
  letEnemiesAppearNearby();
  runFor(FIRST_WAVE_DELAY_MS);
  const enemyCount = enemies().length;
  for (const enemy of enemies()) killEnemy(enemy);
  const expBefore = firstLevel.Exp - 10;
  gameData.xPlayerExp = expBefore;

  const [drop] = layer.childrenOf(Exp);
  player.moveTo(drop!.x, drop!.y + 10);
  runFor(50);

  expect(gameData.xPlayerExp).toBe(expBefore + enemyCount * mushroom.Exp);
  expect(gameData.xPlayerLevel).toBe(2);
  expect(gameData.xAttribute).toBe(firstLevel.Points);
  expect(hud.m_hpBar.max).toBe(secondLevel.Hp);
});

test("equipment, attribute points and skill books increase the player's damage", () => {
  gameData.eqProp(addToBag(SWORD, { Atk: 89 }));
  gameData.eqProp(addToBag(BEST_SKILL_BOOK_ID));
  gameData.xAttribute = 1;
  gameData.addAttribute(ZavIrovAttrType.Atk);
  const { enemies } = startBattle();
  letEnemiesAppearNearby();
  runFor(FIRST_WAVE_DELAY_MS);
  const lifeBar = makeTough(enemies()[0]!);

  holdKeys(50, J_KEY);
  runFor(400);

  const attack = firstLevel.Atk + 89 + xxPointGains[ZavIrovAttrType.Atk];
  expect(lifeBar.max - lifeBar.value).toBe(attack * bestFirstSkill.Atk);
});

test('equipment reduces the damage that enemies do to the player', () => {
  gameData.eqProp(addToBag(SWORD, { Def: 5 }));
  const { m_hpBar } = startBattle().hud;
  const hpBefore = m_hpBar.value;

  EventBus.Send(EventNames.MVC_ENEMY_ATK, [20]);

  expect(hpBefore - m_hpBar.value).toBe(20 - firstLevel.Def - 5);
});

test('a message warns the player when enemies attack behind an open window', () => {
  const showTip = vi.spyOn(Tips, 'showTips');
  startBattle();
  click('ZavIrovGameWindow/bagBtn');

  letEnemiesAppearAtPlayer();
  runFor(FIRST_WAVE_DELAY_MS);

  expect(showTip).toHaveBeenNthCalledWith(1, '妖兽在打你，快关上窗口！');
});

test('the player loses all items in the bag when they die', () => {
  const onGoHome = vi.fn();
  EventBus.On(EventNames.MVC_GO_HOME, onGoHome, onGoHome);
  const { hud } = startBattle();
  addToBag(SWORD);
  click('ZavIrovGameWindow/bagBtn');
  runFor(300);
  expect(isOpen('BagXXWnd')).toBe(true);

  hud.m_hpBar.value = 5;
  letEnemiesAppearAtPlayer();
  runFor(FIRST_WAVE_DELAY_MS);

  expect(gameData.BagItemNum).toBe(0);
  expect(onGoHome).toHaveBeenCalledTimes(1);
  expect(isOpen('GameXXWnd')).toBe(false);
  expect(isOpen('BagXXWnd')).toBe(false);
  const { m_map, m_gameUI } = homeView();
  expect(m_map.childrenOf(PlayerXX)).toHaveLength(1);
  expect(m_gameUI.m_hpBar.value).toBe(m_gameUI.m_hpBar.max);
});

test('a treasure box keeps the items that do not fit into the bag', () => {
  const { player, layer } = startBattle();
  const { m_bx0: box } = layer.childrenOf(Map0)[0]!;
  player.moveTo(box.x + 70, box.y + 60);
  runFor(50);
  const openBox = () => {
    holdKeys(50, E_KEY);
    runFor(300);
    return WindowMgr.Instance.getOpenWindow(BaoXXWnd)!.view.m_list;
  };
  const takeFirstItem = () => {
    click('BaoXXWnd/list/ItemCellXX');
    click('BagXXItemWnd/takeBtn');
    runFor(300);
  };
  addSeveralToBag(BAG_SIZE - 1, SWORD);
  const itemCountBefore = openBox().count;

  takeFirstItem();
  takeFirstItem();
  expect(gameData.BagItemNum).toBe(BAG_SIZE);

  click('BaoXXWnd/closeBtn');
  runFor(300);
  expect(openBox().count).toBe(itemCountBefore - 1);
});

test('the player keeps the items in the bag when walking home', () => {
  const { player, layer, hud } = startBattle();
  addToBag(SWORD);
  const { m_home: home } = layer.childrenOf(Map0)[0]!;
  player.moveTo(home.x + 100, home.y + 60);
  runFor(50);
  expect(hud.m_handBtn.text).toBe('回家');

  holdKeys(50, E_KEY);

  expect(isOpen('GameXXWnd')).toBe(false);
  expect(gameData.BagItemNum).toBe(1);
});

test('a skill can be used only with its book, enough mana and no cooldown', () => {
  const { m_skill1, m_manaBar } = startBattle().hud;
  const isOnCooldownAfterUse = () => {
    holdKeys(50, J_KEY);
    return m_skill1.m_cd.selectedIndex === 1;
  };

  gameData.unEqProp(ZavIrovPlace.SKILL1);
  expect(isOnCooldownAfterUse(), 'without the book').toBe(false);

  gameData.eqProp(gameData.xBagItems()[0]!);
  m_manaBar.value = -9;
  expect(isOnCooldownAfterUse(), 'without mana').toBe(false);

  m_manaBar.value = 20;
  expect(isOnCooldownAfterUse(), 'with book and mana').toBe(true);
  expect(m_manaBar.value).toBe(20 - firstSkill.Mana);

  runFor(firstSkill.CD * 1000 + 100);
  expect(m_skill1.m_cd.selectedIndex, 'ready again').toBe(0);
});

test('the guide points at the second skill when the first one has no book', () => {
  const { m_pointer: hand, m_skill2 } = startBattle().hud;
  gameData.unEqProp(ZavIrovPlace.SKILL1);

  letEnemiesAppearNearby();
  runFor(FIRST_WAVE_DELAY_MS + 500);

  expect(hand.visible).toBe(true);
  expect(m_skill2.boundsInParent().contains(hand.x, hand.y)).toBe(true);
});

test('the guide suggests a potion for low health only if the bag window shows it', () => {
  const { hud } = startBattle();
  const hintForLowHp = () => {
    hud.m_hpBar.value = 10;
    runFor(300);
    return hud.m_hint.text;
  };

  addSeveralToBag(BAG_SIZE, SWORD);
  addToBag(POTION);
  expect(hintForLowHp()).toBe('倒下会丢光背包，跟着箭头回家');

  const [sword] = gameData.xBagItems();
  gameData.xDelBag(sword!);
  expect(hintForLowHp()).toBe('倒下会丢光背包，打开它吃丹药');
});

test('a flying sword never jumps back on its way to the enemy', () => {
  const { layer, player, enemies } = startBattle();
  runFor(FIRST_WAVE_DELAY_MS);
  for (const enemy of enemies()) enemy.moveTo(player.x + 300, player.y);
  const lifeBar = makeTough(enemies()[0]!);

  const [attack, level, cooldownS] = [1, 0, 0];
  EventBus.Send(EventNames.MVC_CREATE_SKILL, [SwordSkill.SwordFan, attack, level, cooldownS]);
  const sword = layer.childrenOf(SkillXXA)[0]!;
  const drawnPositions: number[] = [];
  for (; sword.parent; runFor(20)) drawnPositions.push(sword.drawnX);

  expect(drawnPositions.length).toBeGreaterThan(30);
  expect(drawnPositions).toEqual(drawnPositions.toSorted((a, b) => a - b));
  expect(lifeBar.value).toBeLessThan(lifeBar.max);
});

test('the player can reach the experience of an enemy that died at the edge of the map', () => {
  const { layer, player, enemies } = startBattle();
  runFor(FIRST_WAVE_DELAY_MS + 100);
  const [firstEnemy, secondEnemy] = enemies();
  firstEnemy!.moveTo(3, 20);
  secondEnemy!.moveTo(layer.width, layer.height + 30);

  killEnemy(firstEnemy!);
  killEnemy(secondEnemy!);
  runFor(500);

  const { side, top } = MAP_EDGE_MARGIN_PX;
  expect(layer.childrenOf(Exp).map(({ x, y }) => ({ x, y }))).toEqual([
    { x: side, y: top - player.height / 2 },
    { x: layer.width - side, y: layer.height },
  ]);
});

test('a step takes less than 4 ms with 200 enemies and all skills in use', () => {
  // The player can't be hurt and does no damage, so all enemies stay alive.
  gameData.eqProp(addToBag(ROBE, { Hp: 1e7, Mana: 1e7, Atk: -firstLevel.Atk }));
  const { enemies, hud } = startBattle(2);
  // The largest waves, until all enemies have appeared.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  runFor(266_000);
  expect(enemies()).toHaveLength(200);
  expect(hud.m_enemyNum.text).toBe('200');

  for (const key of SKILL_KEYS) input.keyDown(key);
  runFor(3000);
  expect(measureStepMs()).toBeLessThan(4);
  for (const key of SKILL_KEYS) input.keyUp(key);
});

// ---- At home

test('a potion restores hit points up to the maximum', () => {
  const { m_hpBar } = homeView().m_gameUI;
  m_hpBar.value = m_hpBar.max * 0.9;

  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(POTION));
  expect(m_hpBar.value).toBe(m_hpBar.max);

  EventBus.Send(EventNames.MVC_URE_PROP, addToBag(SWORD));
  expect(m_hpBar.value, 'after something that is no potion').toBe(m_hpBar.max);
});

test('mana recovers by itself up to the maximum', () => {
  const { m_manaBar } = homeView().m_gameUI;
  m_manaBar.value = m_manaBar.max - 0.4;

  runFor(1000);

  expect(m_manaBar.value).toBe(m_manaBar.max);
});

test('a mana potion can be used at home', () => {
  const { m_manaBar } = homeView().m_gameUI;
  addToBag(MANA_POTION);
  m_manaBar.value = 0;

  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/useBtn');

  expect(m_manaBar.value).toBe(m_manaBar.max);
  expect(gameData.BagItemNum).toBe(0);
});

describe('the shop', () => {
  /** The first item in the shop. */
  const woodenSword = sys_XianProp.getData(1000)!;

  function buyFirstItem(): void {
    click('ZavIrovHomeWnd/propBtn');
    click('PropMenuXXWnd/list/PropXXItem');
    click('PropBuyXXWnd/buyBtn');
    runFor(300);
  }

  test('a sword from the shop has a random attack between the limits in the table', () => {
    gameData.xCoin = woodenSword.Price;

    buyFirstItem();

    const [boughtItem] = gameData.xBagItems();
    const { AtkDown = 0, AtkUp = 0 } = woodenSword;
    const possibleAttacks = Array.from({ length: AtkUp - AtkDown }, (_, i) => AtkDown + i);
    expect(gameData.xCoin).toBe(0);
    expect(boughtItem?.Id).toBe(woodenSword.ID);
    expect(possibleAttacks).toContain(boughtItem?.Atk);
  });

  test('the player can watch a video to get coins when they cannot pay for an item', () => {
    endVideosAtOnce();
    gameData.xCoin = 0;

    buyFirstItem();
    click('VideoCoinWnd/videoBtn');
    runFor(300);

    expect(gameData.xCoin).toBe(xxVideoCoins);
    expect(gameData.BagItemNum).toBe(0);
  });

  test('a player with a full bag is not offered a video for coins', () => {
    addSeveralToBag(BAG_SIZE, FULL_POTION);
    gameData.xCoin = 0;

    buyFirstItem();

    expect(isOpen('VideoCoinWnd')).toBe(false);
    expect(gameData.BagItemNum).toBe(BAG_SIZE);
  });

  test('the last tab of the shop shows only potions', () => {
    click('ZavIrovHomeWnd/propBtn');
    click('PropMenuXXWnd/tab6');

    const potions = sys_XianProp.getArr().filter(({ Type }) => Type === XianPropType.Potion);
    const { m_list } = WindowMgr.Instance.getOpenWindow(ZavIrovPropMenuWindow)!.view;
    const shownNames = m_list.rows.map((row) => row instanceof PropXXItem && row.m_nameTF.text);
    expect(shownNames).toEqual(potions.map(({ Name }) => Name));
  });
});

test('selling an item pays a fifth of its price', () => {
  addToBag(SWORD, { Atk: 8 });
  const keptSword = addToBag(SWORD, { Atk: 9 });

  click('ZavIrovHomeWnd/bagBtn');
  click('BagXXWnd/bag/list/ItemCellXX');
  click('BagXXItemWnd/sellBtn');

  expect(gameData.xCoin).toBe(sys_XianProp.getData(SWORD)!.Price / 5);
  expect(gameData.xBagItems()).toEqual([keptSword]);
});

describe('attributes', () => {
  /** Reads the player's attributes in the window for training. */
  function readAttributes() {
    click('ZavIrovHomeWnd/abBtn');
    const { m_rSx0, m_rSx1, m_rSx2, m_rSx3 } = WindowMgr.Instance.getOpenWindow(ZavIrovLevelUpWindow)!.view;
    const [atk = 0, def = 0, hp = 0, mana = 0] = [m_rSx0, m_rSx1, m_rSx2, m_rSx3].map(({ text }) =>
      Number(text),
    );
    click('AttributeWnd/closeBtn');
    runFor(300);
    return { atk, def, hp, mana };
  }

  test('equipment adds its attributes to those of the player', () => {
    const { atk, def, hp, mana } = readAttributes();

    // Each item has another digit of the attack, so the sum shows which items count.
    for (const [i, id] of [SWORD, HAT, ROBE, SHOES, NECKLACE].entries()) {
      addToBag(id, { Atk: 10 ** i, Def: 1, Hp: 2, Mana: 3 });
      click('ZavIrovHomeWnd/bagBtn');
      click('BagXXWnd/bag/list/ItemCellXX');
      click('BagXXItemWnd/eqBtn');
      click('BagXXWnd/closeBtn');
      runFor(300);
    }

    expect(readAttributes()).toEqual({
      atk: atk + 11_111,
      def: def + 5 * 1,
      hp: hp + 5 * 2,
      mana: mana + 5 * 3,
    });
  });

  test('the player loses the attributes of an item by taking it off', () => {
    const attributesBefore = readAttributes();
    gameData.eqProp(addToBag(SWORD, { Atk: 1, Def: 1, Hp: 2, Mana: 3 }));

    click('ZavIrovHomeWnd/bagBtn');
    click('BagXXWnd/bag/eq1');
    click('BagXXItemWnd/unEqBtn');
    click('BagXXWnd/closeBtn');
    runFor(300);

    expect(gameData.xBagItems().map(({ Id }) => Id)).toEqual([SWORD]);
    expect(readAttributes()).toEqual(attributesBefore);
  });

  test('the player can spend an attribute point on hit points', () => {
    const attributesBefore = readAttributes();
    gameData.xAttribute = 1;

    click('ZavIrovHomeWnd/abBtn');
    click('AttributeWnd/aBtn2');
    click('AttributeWnd/closeBtn');

    expect(gameData.xAttribute).toBe(0);
    const hp = attributesBefore.hp + xxPointGains[ZavIrovAttrType.Hp];
    expect(readAttributes()).toEqual({ ...attributesBefore, hp });
  });
});

describe('at home', () => {
  const recommendedAction = () => nextHomeStep().kind;

  test('the guide sends the player out only when there is nothing else to do', () => {
    const equipment = sys_XianProp.getArr().filter(({ place }) => place <= ZavIrovPlace.JZ);
    const lowestPrice = Math.min(...equipment.map(({ Price }) => Price));
    expect(recommendedAction()).toBe('out');

    gameData.xCoin = lowestPrice - 1;
    addToBag(POTION);
    expect(recommendedAction(), 'with too few coins and a potion for the battle').toBe('out');

    gameData.xCoin = lowestPrice;
    expect(recommendedAction(), 'with enough coins for equipment').toBe('buy');

    addToBag(TREASURE);
    expect(recommendedAction(), 'with something that is only worth money').toBe('sell');

    const sword = addToBag(SWORD, { Atk: 9 });
    expect(recommendedAction(), 'with a better sword').toBe('wear');

    gameData.eqProp(sword);
    addToBag(SWORD, { Atk: 8 });
    expect(recommendedAction(), 'with a worse sword').toBe('sell');

    gameData.xAttribute = 1;
    expect(recommendedAction(), 'with an attribute point').toBe('train');
  });

  test('the guide suggests selling potions that fill more than half of the bag', () => {
    addSeveralToBag(4, POTION);
    expect(recommendedAction()).toBe('sell');

    gameData.xDelBag(gameData.xBagItems()[0]!);
    expect(recommendedAction()).toBe('out');
  });

  test('the guide recommends only purchases that are always better than the equipped item', () => {
    const equallyStrongSword = sys_XianProp.getData(1101)!;
    const betterSword = sys_XianProp.getData(1200)!;
    // Only the sword can still be improved.
    for (const id of BEST_HAT_TO_RING) gameData.eqProp(addToBag(id, { Hp: 999 }));
    gameData.eqProp(addToBag(1002, { Atk: equallyStrongSword.AtkDown! }));

    gameData.xCoin = equallyStrongSword.Price;
    expect(recommendedAction()).toBe('out');

    gameData.xCoin = betterSword.Price;
    expect(nextHomeStep().itemToBuy?.ID).toBe(betterSword.ID);
  });
});
