import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { input, loader, runFor, STEP_MS } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/darevoriReziv/content/darevoriReziv.ts';
import figures from '../../../src/games/darevoriReziv/content/figures.ts';
import { equip } from '../../../src/games/darevoriReziv/goods.ts';
import {
  ATTACK_ANIMATION_PREFIX,
  BOSS_TYPE,
  COIN_VIDEO,
  HP_PLAYER,
  SPEED_PLAYER,
  UwCamp,
} from '../../../src/games/darevoriReziv/kinds.ts';
import type { Battle } from '../../../src/games/darevoriReziv/scene/Battle.ts';
import type { UwMonsterScript } from '../../../src/games/darevoriReziv/scene/UwMonsterScript.ts';
import '../../../src/games/darevoriReziv/launch.ts';
import { ShopItem } from '../../../src/games/darevoriReziv/ui/GameDarevoriReziv.gen.ts';
import { BagWnd } from '../../../src/games/darevoriReziv/windows/BagWnd.ts';
import { UwAddCoinWnd } from '../../../src/games/darevoriReziv/windows/UwAddCoinWnd.ts';
import { UwItemInfoWnd } from '../../../src/games/darevoriReziv/windows/UwItemInfoWnd.ts';
import { UwReviveWnd } from '../../../src/games/darevoriReziv/windows/UwReviveWnd.ts';
import { UwRewardWnd } from '../../../src/games/darevoriReziv/windows/UwRewardWnd.ts';
import { UwShopWnd } from '../../../src/games/darevoriReziv/windows/UwShopWnd.ts';
import { A, currentBattle, D, gameView, J, K, L, player } from './darevoriRezivHero.ts';

beforeEach(() => startGame('DarevoriReziv', content, ...figures));
afterEach(() => {
  vi.restoreAllMocks();
});

const { sys_UiWorldLevel, sys_UiWorldLevelWnd, sys_UiWorldMonster, sys_UiWorldWp } = TableMgr.inst;
const [COINS, TOOTH, BONE] = [0, 13, 14];
const woodenSword = sys_UiWorldWp.getData(1)!;
/** The monster in the first waves of the first level. */
const zombie = sys_UiWorldMonster.getData(1)!;
const zombieHpAfterOneHit = zombie.Hp - woodenSword.Atk!;
const { inst: save } = GameData;
const { Instance: windows } = WindowMgr;
const hp = () => gameView().m_gameUI.m_hpBar;

/** Returns the second number of a cell: 3 for "1&3". */
const countIn = (cell: string) => Number(cell.split('&')[1]);

// ---- Battles

/** Enters a level and waits until the player has landed. */
function enterLevel(level: number): Battle {
  EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [sys_UiWorldLevelWnd.getData(level)!]);
  runFor(1500);
  return currentBattle()!;
}

/** Enters the first level and waits for the first monster. */
function meetFirstMonster(): { fight: Battle; monster: UwMonsterScript } {
  const fight = enterLevel(1);
  runFor(2000);
  return { fight, monster: fight.m_monsters[0]! };
}

/** Moves a monster to a horizontal distance from the player. Negative distances are on the left. */
function placeMonster({ owner }: UwMonsterScript, dx: number): void {
  owner.moveTo(player().x + dx, player().y - 10);
}

/** Hits the player or a monster. `camp` is the side that attacks. */
function hit(target: { x: number; y: number; height: number }, damage: number, camp: UwCamp): void {
  const { x, y, height } = target;
  EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [x, y + height, 60, 60, 1, 1, damage, camp]);
}

const killPlayer = () => hit(player(), 500, UwCamp.Other);

function tapKey(key: number): void {
  input.keyDown(key);
  input.keyUp(key);
}

/** Returns the distance that the player moves to the right in this time, px. */
function distanceIn(ms: number): number {
  const { x: startX } = player();
  runFor(ms);
  return Math.round(player().x - startX);
}

const walkingDistanceIn = (ms: number) => Math.round(ms / STEP_MS) * SPEED_PLAYER;

/**
 * Attacks until the player or the boss is dead. With `dodgesBoss`, the player also turns to the nearest monster and rolls
 * away from the boss's attacks.
 */
function fightUntilOver(fight: Battle, dodgesBoss: boolean): void {
  const dxTo = ({ owner }: UwMonsterScript) => owner.x - player().x;
  for (let ms = 0; ms < 240_000 && !fight.isOver; ms += 100) {
    const { boss } = fight;
    const [nearestMonster] = [...fight.m_monsters].sort((a, b) => Math.abs(dxTo(a)) - Math.abs(dxTo(b)));
    const directionKey = nearestMonster && dxTo(nearestMonster) < 0 ? A : D;
    if (!dodgesBoss) setHeldKeys(J);
    else if (boss?.isAboutToHit && Math.abs(dxTo(boss)) < 90) setHeldKeys(player().x < 800 ? D : A, L);
    else if (nearestMonster && Math.abs(dxTo(nearestMonster)) < 160) setHeldKeys(directionKey, J);
    else if (boss) setHeldKeys(directionKey);
    else setHeldKeys();
    runFor(100);
  }
  setHeldKeys();
}

/** Kills every monster soon after it has appeared, until the boss is dead. */
function winAtOnce(fight: Battle): void {
  for (let s = 0; s < 120 && !fight.isOver; s++) {
    for (const { owner } of fight.m_monsters) hit(owner, 1e6, UwCamp.My);
    runFor(1000);
  }
}

// ---- Tables

test('every item has its pictures and animations', () => {
  const pictures = Object.keys(content.pictures ?? {});
  const { skins, actions, extras } = figures.find(({ path }) => path === 'DarevoriReziv/nanhai')!;
  const skinNames = skins.map(([name]) => name);
  const actionNames = actions.map(([name]) => name);
  const heldWeapons = extras.map(([name, slot]) => `${name} in ${slot}`);
  const armourPieces = extras.map(([name]) => name);

  for (const { Res: picture, Skin, Act, Hp } of sys_UiWorldWp.getArr()) {
    expect(pictures).toContain(picture);
    if (Skin) expect(skinNames).toContain(Skin);
    if (Act) expect(actionNames).toContain(ATTACK_ANIMATION_PREFIX + Act);
    if (Act) expect(heldWeapons).toContain(`${picture} in ${Act}`);
    if (Hp) expect(armourPieces).toContain(`${picture}/trunk`);
  }
});

test.each(sys_UiWorldLevelWnd.getArr())(
  'level $ID has a picture, and one boss in its last wave',
  ({ ID }) => {
    const isBoss = (cell: string) =>
      sys_UiWorldMonster.getData(Number(cell.split('&')[0]))?.Type === BOSS_TYPE;
    const waves = sys_UiWorldLevel.getArr().filter(({ Level }) => Level === ID);

    const bossCounts = waves.map(({ Monster }) => Monster.filter(isBoss).map(countIn));

    const wavesWithoutBoss = waves.slice(1).map(() => []);
    expect(bossCounts).toEqual([...wavesWithoutBoss, [1]]);
    expect(content.pictures).toHaveProperty(`guanqia${ID}`);
  },
);

// ---- Winning and losing

test('a new player can win the first level', () => {
  holdKeys(3200, D);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  click('LevelWnd/list/城外荒野');
  runFor(500);

  fightUntilOver(currentBattle()!, true);

  expect(hp().value).toBeGreaterThan(20);
  runUntilPressable('UwRewardWnd/closeBtn');
});

test('the player gets all rewards once when the boss is dead', () => {
  const [bossCoins, bossTeeth] = sys_UiWorldLevelWnd.getData(1)!.BossDrop.map(countIn) as [number, number];
  const fight = enterLevel(1);
  // The player hasn't picked this up yet.
  fight.drops.dropReward(fight.owner.width - 50, { id: COINS, num: 1000 });

  winAtOnce(fight);
  const rewards = { coins: save.UIWordCoin, teeth: save.bagHasNum(TOOTH) };
  expect(rewards.coins).toBeGreaterThanOrEqual(1000 + bossCoins);
  expect(rewards.teeth).toBeGreaterThanOrEqual(bossTeeth);
  expect(gameView().m_gameUI.m_bagList.count, 'a sword and teeth').toBe(2);

  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect({ coins: save.UIWordCoin, teeth: save.bagHasNum(TOOTH) }).toEqual(rewards);
  expect(currentBattle()).toBeNull();
});

test('the player cannot be hurt after the death of the boss', () => {
  const fight = enterLevel(1);
  winAtOnce(fight);
  hp().value = 50;

  killPlayer();
  runUntilPressable('UwRewardWnd/closeBtn');
  expect(hp().value).toBe(50);

  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect(hp().value, 'in the fort').toBe(HP_PLAYER);
});

test.each([
  { level: 1, weapon: 1, armour: 0 },
  { level: 2, weapon: 2, armour: 9 },
  { level: 3, weapon: 3, armour: 11 },
  { level: 4, weapon: 4, armour: 12 },
  { level: 5, weapon: 19, armour: 23 },
])('the player must dodge to defeat the boss of level $level', ({ level, weapon, armour }) => {
  save.UiWordWeapon = weapon;
  save.UiWordEquip = armour;
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
  const fightBoss = (dodgesBoss: boolean) => {
    const fight = enterLevel(level);
    fightUntilOver(fight, dodgesBoss);
    runFor(1500);
    return { isBossDead: fight.boss === undefined };
  };
  /** The picture in a result window: the landscape of the level, and whether monsters are in it. */
  const pictureIn = (window: UwReviveWnd | UwRewardWnd | undefined) => {
    const { m_level, m_foes } = window!.view.m_gate;
    return { level: m_level.selectedPage, monsters: m_foes.selectedPage };
  };

  expect(fightBoss(false)).toEqual({ isBossDead: false });
  expect(pictureIn(windows.getOpenWindow(UwReviveWnd))).toEqual({ level: `${level}`, monsters: 'none' });
  // The guide doesn't suggest healing after the player's death.
  expect(gameView().m_gameUI.m_hand.visible).toBe(false);
  click('UwReviveWnd/outBtn');
  runFor(500);

  expect(fightBoss(true)).toEqual({ isBossDead: true });
  expect(pictureIn(windows.getOpenWindow(UwRewardWnd))).toEqual({ level: `${level}`, monsters: 'two' });
  expect(gameView().m_gameUI.m_hand.visible).toBe(false);
});

test('after a defeat, the player can watch a video to continue with full health', () => {
  const { monster } = meetFirstMonster();
  killPlayer();
  // More hits make no difference.
  hit(player(), 30, UwCamp.Other);

  endVideosAtOnce(1);
  click('UwReviveWnd/videoBtn');
  const { x: monsterX } = monster.owner;
  runFor(1000);
  expect(hp().value, 'after a video that was closed early').toBe(0);
  expect(monster.owner.x, 'position of a waiting monster').toBe(monsterX);

  endVideosAtOnce();
  click('UwReviveWnd/videoBtn');
  runFor(500);
  expect(hp().value).toBe(HP_PLAYER);
  expect(monster.owner.x).toBeLessThan(monsterX);
});

test('a player who gives up after a defeat returns with full health and can heal at once', () => {
  enterLevel(1);
  click('DarevoriRezivGameWnd/gameUI/hpBtn');
  killPlayer();

  click('UwReviveWnd/outBtn');
  runFor(500);

  expect(hp().value).toBe(HP_PLAYER);
  expect(gameView().m_gameUI.m_hpBtn.text, 'remaining cooldown').toBe('');
});

// ---- Monsters

test('all figures of a level are loaded before the first monster appears', () => {
  enterLevel(2);

  const files = ['bones', 'king'].map((name) => `subpack2/sk/DarevoriReziv/monster/${name}.json`);
  expect(files.filter((file) => !loader.get(file))).toEqual([]);
  expect(currentBattle()?.m_monsters).toEqual([]);
});

test('a monster that has just passed the player is still drawn facing them', () => {
  const { monster } = meetFirstMonster();
  const { owner: view } = monster;
  placeMonster(monster, 60);
  runFor(1000);

  view.x = player().x - 5;
  runFor(50);

  // Monsters aren't drawn in front of the player. This one stands on the left, but is still drawn on the right.
  expect(view.drawOffsetX).toBeGreaterThan(40);
  const [figure] = view.m_sk.children;
  const isFacingLeft = figure!.scale.x < 0;
  expect(isFacingLeft).toBe(true);
});

test('a monster needs some time before its attack hurts the player', () => {
  const { monster } = meetFirstMonster();
  placeMonster(monster, 12);

  runFor(200);
  expect(hp().value).toBe(HP_PLAYER);

  runFor(500);
  expect(hp().value).toBe(HP_PLAYER - zombie.Atk);
});

test('the player picks up the coins of a dead monster by walking over them', () => {
  // Of the possible rewards, the monster leaves only the coins.
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(50);
  const droppedCoins = sys_UiWorldLevelWnd.getData(1)!.Drop.find((cell) => cell.startsWith(`${COINS}&`))!;
  const { fight, monster } = meetFirstMonster();
  monster.owner.moveTo(player().x + 200, 150);

  hit(monster.owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(fight.m_monsters).not.toContain(monster);

  holdKeys(1200, D);
  expect(fight.drops.dropLabels).toEqual([]);
  expect(save.UIWordCoin).toBe(countIn(droppedCoins));
});

test('different items that drop close together are drawn side by side', () => {
  const dropWidth = 64;
  const { drops } = enterLevel(1);

  drops.dropReward(900, { id: COINS, num: 1 });
  drops.dropReward(870, { id: TOOTH, num: 1 });
  drops.dropReward(930, { id: BONE, num: 1 });
  // These coins are added to the others.
  drops.dropReward(880, { id: COINS, num: 1 });

  const drawnPositions = drops.dropLabels.map(({ drawnX }) => drawnX).sort((a, b) => a - b);
  expect(drawnPositions).toEqual([900, 900 + dropWidth, 900 + 2 * dropWidth]);
});

test('the next wave of monsters starts when all monsters are dead or the time is up', () => {
  const [firstWave, secondWave] = sys_UiWorldLevel.getArr();
  const monstersInWave = ({ Monster }: { readonly Monster: readonly string[] }) => countIn(Monster[0]!);
  const fight = enterLevel(1);
  // The player survives until the end of the test.
  hp().max = 10_000;
  hp().value = 10_000;

  // A monster appears every three seconds.
  runFor(3000 * monstersInWave(firstWave!));
  expect(fight.waves.currentWaveNumber).toBe(1);
  expect(fight.m_monsters).toHaveLength(monstersInWave(firstWave!));

  for (const { owner } of fight.m_monsters) hit(owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(fight.waves.currentWaveNumber, 'after the death of all monsters').toBe(2);

  runFor(secondWave!.Time * 1000 - 100);
  expect(fight.waves.currentWaveNumber).toBe(2);
  expect(fight.m_monsters).toHaveLength(monstersInWave(secondWave!));

  runFor(200);
  expect(fight.waves.currentWaveNumber, 'after the time of the second wave').toBe(3);
});

// ---- Moving and attacking

test('the player faces the monsters at the start of a level', () => {
  // In the fort, the player turned to the left last.
  holdKeys(3600, D);
  holdKeys(300, A);
  const { monster } = meetFirstMonster();
  placeMonster(monster, 90);

  holdKeys(100, J);
  runFor(700);

  expect(monster.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test.each([
  ['a sword', 'all monsters in front', 1],
  ['a spiral sword', 'all monsters in front', 3],
  ['a bow', 'only the first monster', 5],
  ['a crossbow', 'only the first monster', 6],
  ['a gun', 'only the first monster', 7],
])('%s hits %s', (_, victims, weaponId) => {
  const weapon = sys_UiWorldWp.getData(weaponId)!;
  equip(weapon);
  const fight = enterLevel(1);
  runFor(5000);
  const [first, second] = fight.m_monsters;
  placeMonster(first!, 90);
  placeMonster(second!, 90);
  const [firstLifeBar, secondLifeBar] = [first!.owner.m_hpBar, second!.owner.m_hpBar];

  holdKeys(100, J);
  runFor(700);

  const isSecondMonsterHit = victims === 'all monsters in front';
  expect(firstLifeBar.max - firstLifeBar.value).toBe(weapon.Atk);
  expect(secondLifeBar.max - secondLifeBar.value).toBe(isSecondMonsterHit ? weapon.Atk : 0);
  runFor(2000);
  expect(fight.m_bullets, 'projectiles that are still flying').toEqual([]);
});

describe('while the direction key is held', () => {
  beforeEach(() => {
    enterLevel(1);
    input.keyDown(D);
    runFor(100);
  });

  test('the player keeps walking after a roll', () => {
    const rollingDistanceIn = (ms: number) => 4 * walkingDistanceIn(ms);

    tapKey(L);
    expect(distanceIn(400)).toBe(rollingDistanceIn(400));

    // A roll takes half a second. Another press doesn't make it longer.
    tapKey(L);
    runFor(150);
    expect(distanceIn(250)).toBe(walkingDistanceIn(250));
  });

  test('the player stands still during an attack and then walks on', () => {
    tapKey(J);
    runFor(50);
    expect(distanceIn(300)).toBe(0);

    runFor(200);
    expect(distanceIn(250)).toBe(walkingDistanceIn(250));
  });

  test('an attack still hits if the player releases the direction key during it', () => {
    runFor(3000);
    const [monster] = currentBattle()!.m_monsters;
    placeMonster(monster!, 90);

    tapKey(J);
    runFor(50);
    input.keyUp(D);
    runFor(500);

    expect(monster!.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
  });
});

test('walking towards a monster does not hurt it', () => {
  const { monster } = meetFirstMonster();

  input.keyDown(D);
  for (let i = 0; i < 20; i++) {
    // The monster stays in front of the player.
    placeMonster(monster, 90);
    runFor(100);
  }

  expect(monster.owner.m_hpBar.value).toBe(zombie.Hp);
});

test('the player cannot jump again in the air', () => {
  enterLevel(1);
  const { y: groundY } = player();

  const heights = Array.from({ length: 45 }, () => {
    holdKeys(17, K);
    return groundY - player().y;
  });

  expect(Math.max(...heights)).toBeLessThan(170);
});

test('the player can turn around while the attack button is held', () => {
  const { monster } = meetFirstMonster();
  holdKeys(500, D);
  input.keyDown(J);
  runFor(600);

  input.keyDown(A);
  runFor(600);
  placeMonster(monster, -90);
  runFor(450);

  expect(monster.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test('the player can use the heal button only once every ten seconds', () => {
  const healedHp = HP_PLAYER / 10;
  const pressHealButton = () => click('DarevoriRezivGameWnd/gameUI/hpBtn');
  hp().value = 50;

  pressHealButton();
  runFor(9000);
  pressHealButton();
  expect(hp().value).toBe(50 + healedHp);

  runFor(1000);
  pressHealButton();
  expect(hp().value).toBe(50 + 2 * healedHp);
});

// ---- Shop and bag

describe('in the shop', () => {
  beforeEach(() => {
    holdKeys(1000, D);
    click('DarevoriRezivGameWnd/gameUI/handBtn');
  });

  function buy(tab: string, name: string): void {
    click(`UwShopWnd/${tab}`);
    const { m_list } = windows.getOpenWindow(UwShopWnd)!.view;
    const row = m_list.rows.find((row) => row instanceof ShopItem && row.m_nameTF.text === name);
    if (row instanceof ShopItem) row.m_dhBtn.onClick?.(null as never);
  }

  test('the player can buy a sword only with enough coins', () => {
    const ironSword = sys_UiWorldWp.getData(2)!;

    save.UIWordCoin = ironSword.Coin - 1;
    buy('jzBtn', ironSword.Name);
    expect(save.bagHasNum(ironSword.ID)).toBe(0);

    save.UIWordCoin = ironSword.Coin;
    buy('jzBtn', ironSword.Name);
    expect(save.bagHasNum(ironSword.ID)).toBe(1);
    expect(save.UIWordCoin).toBe(0);
  });

  test('the player can buy armour only with all materials', () => {
    const boneArmour = sys_UiWorldWp.getData(11)!;
    const [neededBones, neededTeeth] = boneArmour.Exchange!.map(countIn) as [number, number];
    const itemCounts = () => ({
      armour: save.bagHasNum(boneArmour.ID),
      bones: save.bagHasNum(BONE),
      teeth: save.bagHasNum(TOOTH),
    });

    save.addUIWordBag(BONE, neededBones);
    buy('cdBtn', boneArmour.Name);
    expect(itemCounts()).toEqual({ armour: 0, bones: neededBones, teeth: 0 });

    save.addUIWordBag(TOOTH, neededTeeth + 1);
    buy('cdBtn', boneArmour.Name);
    expect(itemCounts()).toEqual({ armour: 1, bones: 0, teeth: 1 });
  });
});

test('the player gets coins for watching a video', () => {
  endVideosAtOnce();
  windows.openWindow(UwAddCoinWnd);

  click('UwAddCoinWnd/videoBtn');

  expect(save.UIWordCoin).toBe(COIN_VIDEO);
});

describe('in the bag', () => {
  const armour = sys_UiWorldWp.getArr().find(({ AddHp }) => AddHp)!;

  beforeEach(() => {
    save.addUIWordBag(armour.ID, 1);
    save.addUIWordBag(TOOTH, 5);
    EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
    click('DarevoriRezivGameWnd/gameUI/bagBtn');
    runFor(500);
  });

  function selectItem(slot: number): void {
    const { view } = windows.getOpenWindow(BagWnd)!;
    view.m_bagList.onClickRow?.(view, slot);
  }

  test('armour from the bag raises and restores hit points', () => {
    selectItem(1);
    click('UwItemInfoWnd/eqBtn');
    runFor(500);
    click('BagWnd/closeBtn');
    runFor(1400);

    expect(save.UiWordEquip).toBe(armour.ID);
    expect(hp().max).toBe(HP_PLAYER + armour.Hp!);
    expect(hp().value).toBe(HP_PLAYER + armour.AddHp!);
  });

  test('the player can throw away all items of a kind', () => {
    selectItem(2);
    expect(windows.getOpenWindow(UwItemInfoWnd)?.view.m_dqBtn.text).toBe('丢掉×5');

    click('UwItemInfoWnd/dqBtn');

    expect(save.bagHasNum(TOOTH)).toBe(0);
    expect(save.bagHasNum(woodenSword.ID)).toBe(1);
    expect(save.bagHasNum(armour.ID)).toBe(1);
  });
});
