import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { driver, input, loader, runFor, STEP_MS } from '#engine';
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
import { UwItemInfoWnd } from '../../../src/games/darevoriReziv/windows/UwItemInfoWnd.ts';
import { UwReviveWnd } from '../../../src/games/darevoriReziv/windows/UwReviveWnd.ts';
import { UwRewardWnd } from '../../../src/games/darevoriReziv/windows/UwRewardWnd.ts';
import { UwShopWnd } from '../../../src/games/darevoriReziv/windows/UwShopWnd.ts';
import {
  ATTACK_KEY,
  currentBattle,
  gameView,
  JUMP_KEY,
  LEFT_KEY,
  player,
  RIGHT_KEY,
  ROLL_KEY,
} from './darevoriRezivHero.ts';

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
const hand = () => gameView().m_gameUI.m_hand;
/** How a rewarded video can end. */
const CLOSED_EARLY = 1;

// A cell such as "1&3" of a table means three monsters or items with the id 1.
const idIn = (cell: string) => Number(cell.split('&')[0]);
const countIn = (cell: string) => Number(cell.split('&')[1]);

// ---- Battles

/** Enters a level and waits until the player has landed. */
function enterLevel(level: number): Battle {
  EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [sys_UiWorldLevelWnd.getData(level)!]);
  runFor(1500);
  return currentBattle()!;
}

/** A monster appears every three seconds. */
const SPAWN_INTERVAL_MS = 3000;

/** Enters the first level and waits for the first monster. */
function meetFirstMonster(): { fight: Battle; monster: UwMonsterScript } {
  const fight = enterLevel(1);
  runFor(2000);
  return { fight, monster: fight.m_monsters[0]! };
}

/** Weapons hit a monster at this distance in front of the player. */
const IN_REACH_PX = 90;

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
const killMonster = ({ owner }: UwMonsterScript) => hit(owner, 1e6, UwCamp.My);

function tapKey(key: number): void {
  input.keyDown(key);
  input.keyUp(key);
}

/**
 * Attacks until the player or the boss is dead. With `dodgesBoss`, the player also turns to the nearest monster and rolls
 * away from the boss's attacks.
 */
function fightUntilOver(fight: Battle, { dodgesBoss }: { readonly dodgesBoss: boolean }): void {
  const dxTo = ({ owner }: UwMonsterScript) => owner.x - player().x;
  for (let ms = 0; ms < 240_000 && !fight.isOver; ms += 100) {
    const { boss } = fight;
    const [nearestMonster] = [...fight.m_monsters].sort((a, b) => Math.abs(dxTo(a)) - Math.abs(dxTo(b)));
    const directionKey = nearestMonster && dxTo(nearestMonster) < 0 ? LEFT_KEY : RIGHT_KEY;
    if (!dodgesBoss) setHeldKeys(ATTACK_KEY);
    else if (boss?.isAboutToHit && Math.abs(dxTo(boss)) < 90)
      setHeldKeys(player().x < 800 ? RIGHT_KEY : LEFT_KEY, ROLL_KEY);
    else if (nearestMonster && Math.abs(dxTo(nearestMonster)) < 160) setHeldKeys(directionKey, ATTACK_KEY);
    else if (boss) setHeldKeys(directionKey);
    else setHeldKeys();
    runFor(100);
  }
  setHeldKeys();
}

/** Kills every monster soon after it has appeared, until the boss appears. */
function killMonstersBeforeBoss(fight: Battle): void {
  for (let s = 0; s < 120 && !fight.boss; s++) {
    for (const monster of fight.m_monsters) killMonster(monster);
    runFor(1000);
  }
  expect(fight.boss).toBeDefined();
}

/** Wins the battle. The game still runs, because the reward window opens a moment later. */
function winAtOnce(fight: Battle): void {
  killMonstersBeforeBoss(fight);
  killMonster(fight.boss!);
  runFor(100);
  expect(fight.isOver).toBe(true);
}

// ---- Tables

test('every item and every level has a picture', () => {
  const itemPictures = sys_UiWorldWp.getArr().map(({ Res }) => Res);
  const levelPictures = sys_UiWorldLevelWnd.getArr().map(({ ID }) => `guanqia${ID}`);

  const { pictures = {} } = content;
  expect([...itemPictures, ...levelPictures].filter((name) => !pictures[name])).toEqual([]);
});

test("the player's figure has the pictures and animations for all weapons and armour", () => {
  const { skins, actions, extraPictures } = figures.find(({ path }) => path === 'DarevoriReziv/nanhai')!;
  const skinNames = skins.map(([name]) => name);
  const actionNames = actions.map(([name]) => name);
  /** Pictures that the player's figure can show, such as `wp1 in jian`: the wooden sword in the slot for swords. */
  const slotPictures = extraPictures.map(([name, slot]) => `${name} in ${slot}`);

  for (const { Res: picture, Skin: weaponSkin, Act: weaponKind, Hp: armourHp } of sys_UiWorldWp.getArr()) {
    if (weaponSkin) expect(skinNames).toContain(weaponSkin);
    if (weaponKind) expect(actionNames).toContain(ATTACK_ANIMATION_PREFIX + weaponKind);
    if (weaponKind) expect(slotPictures).toContain(`${picture} in ${weaponKind}`);
    if (armourHp) expect(slotPictures).toContain(`${picture}/trunk in trunk`);
  }
});

test.each(sys_UiWorldLevelWnd.getArr())('level $ID has one boss, in its last wave', ({ ID }) => {
  const isBoss = (cell: string) => sys_UiWorldMonster.getData(idIn(cell))?.Type === BOSS_TYPE;
  const waves = sys_UiWorldLevel.getArr().filter(({ Level }) => Level === ID);
  const bosses = waves.flatMap(({ Monster }) => Monster.filter(isBoss));

  expect(bosses.map(countIn)).toEqual([1]);
  expect(waves.at(-1)!.Monster).toContain(bosses[0]);
});

// ---- Winning and losing

test('a new player can win the first level with some hit points left', () => {
  holdKeys(3200, RIGHT_KEY);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  click('LevelWnd/list/城外荒野');
  runFor(500);

  fightUntilOver(currentBattle()!, { dodgesBoss: true });

  expect(hp().value).toBeGreaterThan(HP_PLAYER / 5);
  runUntilPressable('UwRewardWnd/closeBtn');
});

test('the death of the boss brings its rewards and everything that still lies on the map, but only once', () => {
  // With 99, only rewards with a chance of 100 % are dropped: those of the boss.
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(99);
  const [bossCoins, bossTeeth] = sys_UiWorldLevelWnd.getData(1)!.BossDrop.map(countIn);
  const coinsOnMap = 1000;
  const expectedRewards = { coins: coinsOnMap + bossCoins!, teeth: bossTeeth };
  const ownedRewards = () => ({ coins: save.UIWordCoin, teeth: save.bagHasNum(TOOTH) });

  const fight = enterLevel(1);
  const farFromPlayer = fight.owner.width - 50;
  fight.drops.dropReward(farFromPlayer, { id: COINS, num: coinsOnMap });
  winAtOnce(fight);
  // The player has the rewards before the window shows them.
  expect(ownedRewards()).toEqual(expectedRewards);
  expect(gameView().m_gameUI.m_bagList.count, 'slots for the first sword and the teeth').toBe(2);

  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect(currentBattle()).toBeNull();
  expect(ownedRewards()).toEqual(expectedRewards);
});

test('the player cannot be hurt after the death of the boss, and returns home with full health', () => {
  const fight = enterLevel(1);
  winAtOnce(fight);
  hp().value = 50;

  killPlayer();
  runUntilPressable('UwRewardWnd/closeBtn');
  expect(hp().value).toBe(50);

  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect(hp().value).toBe(HP_PLAYER);
});

/** The equipment with which players usually reach each level. */
const USUAL_EQUIPMENT = [
  { level: 1, weapon: 1, armour: 0 },
  { level: 2, weapon: 2, armour: 9 },
  { level: 3, weapon: 3, armour: 11 },
  { level: 4, weapon: 4, armour: 12 },
  { level: 5, weapon: 19, armour: 23 },
];

test.each(USUAL_EQUIPMENT)('the player must dodge to defeat the boss of level $level', (equipment) => {
  save.UiWordWeapon = equipment.weapon;
  save.UiWordEquip = equipment.armour;
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);

  const firstFight = enterLevel(equipment.level);
  fightUntilOver(firstFight, { dodgesBoss: false });
  expect(firstFight.boss, 'the boss has survived').toBeDefined();
  click('UwReviveWnd/outBtn');
  runFor(500);

  const secondFight = enterLevel(equipment.level);
  fightUntilOver(secondFight, { dodgesBoss: true });
  expect(secondFight.boss, 'the boss is dead').toBeUndefined();
  runUntilPressable('UwRewardWnd/closeBtn');
});

/** Enters a level and kills all monsters until the boss appears. */
function meetBoss(level: number): Battle {
  const fight = enterLevel(level);
  killMonstersBeforeBoss(fight);
  return fight;
}

/** The landscape in a result window, and whether monsters are in it. */
function pictureIn(window: UwReviveWnd | UwRewardWnd | undefined) {
  const { m_level, m_foes } = window!.view.m_gate;
  return { level: m_level.selectedPage, monsters: m_foes.selectedPage };
}

test.each(sys_UiWorldLevelWnd.getArr())(
  'after a defeat or victory in level $ID, a window shows a picture of this level, and hints are hidden',
  ({ ID }) => {
    meetBoss(ID);
    killPlayer();
    runFor(1500);
    expect(pictureIn(windows.getOpenWindow(UwReviveWnd))).toEqual({ level: `${ID}`, monsters: 'none' });
    expect(hand().visible).toBe(false);
    click('UwReviveWnd/outBtn');
    runFor(500);

    const fight = meetBoss(ID);
    // Before the end of the fight, the hand would point at the button for healing.
    hp().value = 10;
    winAtOnce(fight);
    runFor(1500);
    expect(pictureIn(windows.getOpenWindow(UwRewardWnd))).toEqual({ level: `${ID}`, monsters: 'two' });
    expect(hand().visible).toBe(false);
  },
);

test('after a defeat, monsters wait until the player has watched a video and continues with full health', () => {
  const { monster } = meetFirstMonster();
  killPlayer();
  // More hits make no difference.
  hit(player(), 30, UwCamp.Other);

  endVideosAtOnce(CLOSED_EARLY);
  click('UwReviveWnd/videoBtn');
  const { x: monsterX } = monster.owner;
  runFor(1000);
  expect(hp().value).toBe(0);
  expect(monster.owner.x).toBe(monsterX);

  endVideosAtOnce();
  click('UwReviveWnd/videoBtn');
  runFor(500);
  expect(hp().value).toBe(HP_PLAYER);
  expect(monster.owner.x).toBeLessThan(monsterX);
});

test('a player who was revived by a video can die again', () => {
  enterLevel(1);
  endVideosAtOnce();
  killPlayer();
  click('UwReviveWnd/videoBtn');
  runFor(500);
  expect(hp().value).toBe(HP_PLAYER);

  killPlayer();

  runUntilPressable('UwReviveWnd/outBtn');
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

test('the figures of all monsters in a level are loaded before the first one appears', () => {
  const figuresInLevel2 = ['bones', 'king'];

  const fight = enterLevel(2);

  const files = figuresInLevel2.map((name) => `subpack2/sk/DarevoriReziv/monster/${name}.json`);
  expect(files.filter((file) => !loader.get(file))).toEqual([]);
  expect(fight.m_monsters).toEqual([]);
});

test('a monster that runs into the player is drawn beside them, on the side it came from, and faces them', () => {
  const { monster } = meetFirstMonster();
  const { owner: view } = monster;
  const [rightOfPlayer, justLeftOfPlayer] = [60, -5];
  placeMonster(monster, rightOfPlayer);
  runFor(1000);

  placeMonster(monster, justLeftOfPlayer);
  runFor(50);

  // A monster so close to the player is drawn at some distance, so that both can be seen.
  const minDrawnDistance = 35;
  expect(view.drawnX - player().x).toBeGreaterThan(minDrawnDistance);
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

/** Lets the monsters of the first level leave only coins. Returns how many each of them leaves. */
function letMonstersDropOnlyCoins(): number {
  // A monster leaves an item if this number is lower than the chance in percent. Only the one of coins is so high.
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(50);
  const { Drop: possibleRewards } = sys_UiWorldLevelWnd.getData(1)!;
  return countIn(possibleRewards.find((cell) => idIn(cell) === COINS)!);
}

test('the player picks up the coins of a dead monster by walking over them', () => {
  const coinsPerMonster = letMonstersDropOnlyCoins();
  const { fight, monster } = meetFirstMonster();
  // The monster dies high in the air, but its coins lie on the ground.
  monster.owner.moveTo(player().x + 200, player().y - 300);

  hit(monster.owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(fight.m_monsters).not.toContain(monster);
  expect(fight.drops.dropLabels).toHaveLength(1);

  holdKeys(1200, RIGHT_KEY);
  expect(fight.drops.dropLabels).toEqual([]);
  expect(save.UIWordCoin).toBe(coinsPerMonster);
});

test('an item that drops too close to others is drawn in the next free place on the right', () => {
  const DROP_WIDTH_PX = 64;
  const { drops } = enterLevel(1);

  drops.dropReward(900, { id: COINS, num: 1 });
  drops.dropReward(870, { id: TOOTH, num: 1 });
  drops.dropReward(930, { id: BONE, num: 1 });
  // These coins are added to the others.
  drops.dropReward(880, { id: COINS, num: 1 });

  const drawnItems = drops.dropLabels.map(({ m_c1, drawnX }) => ({ id: Number(m_c1.selectedPage), drawnX }));
  expect(drawnItems).toEqual([
    { id: COINS, drawnX: 900 },
    { id: TOOTH, drawnX: 900 + DROP_WIDTH_PX },
    { id: BONE, drawnX: 900 + 2 * DROP_WIDTH_PX },
  ]);
});

test('the next wave of monsters starts when all monsters are dead or the time is up', () => {
  const [firstWave, secondWave] = sys_UiWorldLevel.getArr();
  const [firstMonsterCount, secondMonsterCount] = [firstWave, secondWave].map((wave) =>
    countIn(wave!.Monster[0]!),
  );
  const fight = enterLevel(1);
  // The player survives until the end of the test.
  hp().max = 10_000;
  hp().value = 10_000;

  runFor(firstMonsterCount! * SPAWN_INTERVAL_MS);
  expect(fight.waves.currentWaveNumber).toBe(1);
  expect(fight.m_monsters).toHaveLength(firstMonsterCount!);

  for (const { owner } of fight.m_monsters) hit(owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(fight.waves.currentWaveNumber, 'after the death of all monsters').toBe(2);

  runFor(secondWave!.Time * 1000 - 100);
  expect(fight.waves.currentWaveNumber).toBe(2);
  expect(fight.m_monsters).toHaveLength(secondMonsterCount!);

  runFor(200);
  expect(fight.waves.currentWaveNumber, 'after the time of the second wave').toBe(3);
});

// ---- Moving and attacking

test('the player faces the monsters at the start of a level', () => {
  // In the fort, the player turns to the left last.
  holdKeys(3600, RIGHT_KEY);
  holdKeys(300, LEFT_KEY);
  const { monster } = meetFirstMonster();
  placeMonster(monster, IN_REACH_PX);

  // An attack only hits what the player faces.
  holdKeys(100, ATTACK_KEY);
  runFor(700);

  expect(monster.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test.each([
  ['a sword hits all monsters in front', { weaponId: 1, hitsAll: true }],
  ['a spiral sword hits all monsters in front', { weaponId: 3, hitsAll: true }],
  ['a bow hits only the first monster', { weaponId: 5, hitsAll: false }],
  ['a crossbow hits only the first monster', { weaponId: 6, hitsAll: false }],
  ['a gun hits only the first monster', { weaponId: 7, hitsAll: false }],
])('%s', (_, { weaponId, hitsAll }) => {
  const weapon = sys_UiWorldWp.getData(weaponId)!;
  equip(weapon);
  const fight = enterLevel(1);
  runFor(2 * SPAWN_INTERVAL_MS - 1000);
  const [first, second] = fight.m_monsters;
  placeMonster(first!, IN_REACH_PX);
  placeMonster(second!, IN_REACH_PX);

  holdKeys(100, ATTACK_KEY);
  runFor(700);

  const damageTo = ({ owner: { m_hpBar } }: UwMonsterScript) => m_hpBar.max - m_hpBar.value;
  expect(damageTo(first!)).toBe(weapon.Atk);
  expect(damageTo(second!)).toBe(hitsAll ? weapon.Atk : 0);
  runFor(2000);
  expect(fight.m_bullets, 'projectiles that are still flying').toEqual([]);
});

/** Enters the first level, and holds the key for walking to the right. */
function startWalking(): void {
  enterLevel(1);
  input.keyDown(RIGHT_KEY);
  runFor(100);
}

/** Lets this time pass, and returns how far the player moves to the right in it, px. */
function runAndMeasureWay(ms: number): number {
  const { x: startX } = player();
  runFor(ms);
  return Math.round(player().x - startX);
}

const walkingDistance = (ms: number) => Math.round(ms / STEP_MS) * SPEED_PLAYER;

test('a walking player moves four times as fast during a roll, and then walks on', () => {
  const ROLL_DURATION_MS = 500;
  startWalking();

  tapKey(ROLL_KEY);
  expect(runAndMeasureWay(ROLL_DURATION_MS - 100)).toBe(4 * walkingDistance(ROLL_DURATION_MS - 100));

  // Another press during the roll doesn't make it longer.
  tapKey(ROLL_KEY);
  runFor(150);
  expect(runAndMeasureWay(250)).toBe(walkingDistance(250));
});

test('a walking player stands still during an attack, and then walks on', () => {
  startWalking();

  // An attack takes about half a second.
  tapKey(ATTACK_KEY);
  runFor(50);
  expect(runAndMeasureWay(300)).toBe(0);

  runFor(200);
  expect(runAndMeasureWay(250)).toBe(walkingDistance(250));
});

test('an attack still hits if the player stops walking during it', () => {
  startWalking();
  runFor(SPAWN_INTERVAL_MS);
  const [monster] = currentBattle()!.m_monsters;
  placeMonster(monster!, IN_REACH_PX);

  tapKey(ATTACK_KEY);
  runFor(50);
  input.keyUp(RIGHT_KEY);
  runFor(500);

  expect(monster!.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test('walking towards a monster does not hurt it', () => {
  const { monster } = meetFirstMonster();

  input.keyDown(RIGHT_KEY);
  for (let i = 0; i < 20; i++) {
    // The monster stays in front of the player.
    placeMonster(monster, IN_REACH_PX);
    runFor(100);
  }

  expect(monster.owner.m_hpBar.value).toBe(zombie.Hp);
});

/** Presses the jump key once per step. Returns the greatest height of the player in the first second, px. */
function greatestHeightAfter({ jumpKeyPresses }: { readonly jumpKeyPresses: number }): number {
  const { y: groundY } = player();
  const heights = Array.from({ length: 60 }, (_, step) => {
    if (step < jumpKeyPresses) tapKey(JUMP_KEY);
    runFor(STEP_MS);
    return groundY - player().y;
  });
  return Math.max(...heights);
}

test('the player cannot jump again in the air', () => {
  enterLevel(1);
  const heightOfOneJump = greatestHeightAfter({ jumpKeyPresses: 1 });
  expect(heightOfOneJump).toBeGreaterThan(0);

  expect(greatestHeightAfter({ jumpKeyPresses: 40 })).toBe(heightOfOneJump);
});

test('the player can turn around while the attack button is held', () => {
  const { monster } = meetFirstMonster();
  // The player walks to the right, and then attacks in this direction.
  holdKeys(500, RIGHT_KEY);
  input.keyDown(ATTACK_KEY);
  runFor(600);

  // The player turns to the left after the current attack, which ends within this time.
  input.keyDown(LEFT_KEY);
  runFor(600);

  const leftOfPlayer = -IN_REACH_PX;
  placeMonster(monster, leftOfPlayer);
  const timeForOneHitMs = 450;
  runFor(timeForOneHitMs);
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
    holdKeys(1000, RIGHT_KEY);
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

  test('the player can buy a bow and leave the shop', () => {
    const bow = sys_UiWorldWp.getData(5)!;
    save.UIWordCoin = bow.Coin;

    buy('ycBtn', bow.Name);
    click('UwShopWnd/closeBtn');

    expect(save.bagHasNum(bow.ID)).toBe(1);
    expect(driver.windows()).toEqual(['DarevoriRezivGameWnd']);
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

test('the player gets coins for watching a video, but not for closing the offer', () => {
  endVideosAtOnce();

  click('DarevoriRezivGameWnd/gameUI/coin');
  click('UwAddCoinWnd/closeBtn');
  expect(save.UIWordCoin).toBe(0);

  click('DarevoriRezivGameWnd/gameUI/coin');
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

  function selectItem(itemId: number): void {
    const { view } = windows.getOpenWindow(BagWnd)!;
    const slot = save.getUIWordBag().findIndex(({ id }) => id === itemId);
    view.m_bagList.onClickRow?.(view, slot);
  }

  test('the player can put on armour, which raises the maximum hit points and heals once per second', () => {
    selectItem(armour.ID);
    click('UwItemInfoWnd/eqBtn');
    runFor(500);
    click('BagWnd/closeBtn');
    // The bag closes and the game continues, but for less than two seconds.
    runFor(1400);

    expect(save.UiWordEquip).toBe(armour.ID);
    expect(save.bagHasNum(armour.ID), 'the armour stays in the bag').toBe(1);
    const { Hp: additionalHp, AddHp: hpPerSecond } = armour;
    expect(hp().max).toBe(HP_PLAYER + additionalHp!);
    expect(hp().value).toBe(HP_PLAYER + hpPerSecond!);
  });

  test('the player can throw away all items of a kind', () => {
    selectItem(TOOTH);
    expect(windows.getOpenWindow(UwItemInfoWnd)?.view.m_dqBtn.text, 'throw away 5').toBe('丢掉×5');

    click('UwItemInfoWnd/dqBtn');

    expect(save.bagHasNum(TOOTH)).toBe(0);
    expect(save.bagHasNum(woodenSword.ID)).toBe(1);
    expect(save.bagHasNum(armour.ID)).toBe(1);
  });

  test('the player can close an item and then the bag', () => {
    selectItem(TOOTH);

    click('UwItemInfoWnd/closeBtn');
    click('BagWnd/closeBtn');
    runFor(500);

    expect(driver.windows()).toEqual(['DarevoriRezivGameWnd']);
  });
});
