import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { input, loader, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys, setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/darevoriReziv/content/darevoriReziv.ts';
import figures from '../../../src/games/darevoriReziv/content/figures.ts';
import { equip } from '../../../src/games/darevoriReziv/goods.ts';
import { BOSS_TYPE, UwCamp } from '../../../src/games/darevoriReziv/kinds.ts';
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

const { inst: tables } = TableMgr;
const zombie = tables.sys_UiWorldMonster.getData(1)!;
const woodenSword = tables.sys_UiWorldWp.getData(1)!;
const zombieHpAfterOneHit = zombie.Hp - woodenSword.Atk!;
const hp = () => gameView().m_gameUI.m_hpBar;

/** Returns the second number of a cell: 3 for "1&3". */
const countIn = (cell: string) => Number(cell.split('&')[1]);

/** Enters a level and waits until the player has landed. */
function enterLevel(level: number): Battle {
  EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [tables.sys_UiWorldLevelWnd.getData(level)!]);
  runFor(1500);
  return currentBattle()!;
}

/** Hits the player or a monster. `camp` is the side that attacks. */
function hit(target: { x: number; y: number; height: number }, atk: number, camp: UwCamp): void {
  const { x, y, height } = target;
  EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [x, y + height, 60, 60, 1, 1, atk, camp]);
}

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

test("all pictures and animations listed in the game's tables exist", () => {
  const pictures = new Set(Object.keys(content.pictures ?? {}));
  const player = figures.find(({ path }) => path === 'DarevoriReziv/nanhai')!;
  const includesName = (list: readonly (readonly [string, ...unknown[]])[], name?: string) =>
    name === undefined || list.some(([other]) => other === name);
  const missing = tables.sys_UiWorldWp
    .getArr()
    .filter(
      ({ Res, Skin, Act }) =>
        !pictures.has(Res) ||
        !includesName(player.skins, Skin) ||
        !includesName(player.actions, Act && `gongji_${Act}`) ||
        (Act && !player.extras.some(([name, slot]) => name === Res && slot === Act)),
    );
  expect(missing).toEqual([]);
  const armours = tables.sys_UiWorldWp.getArr().filter(({ Hp }) => Hp);
  const pieces = player.extras.map(([name]) => name);
  expect(armours.filter(({ Res }) => !pieces.includes(`${Res}/trunk`))).toEqual([]);

  const isBoss = (cell: string) =>
    tables.sys_UiWorldMonster.getData(Number(cell.split('&')[0]))?.Type === BOSS_TYPE;
  for (const { ID } of tables.sys_UiWorldLevelWnd.getArr()) {
    const waves = tables.sys_UiWorldLevel.getArr().filter(({ Level }) => Level === ID);
    const bosses = waves.map(({ Monster }) => Monster.filter(isBoss).map(countIn));
    expect(bosses).toEqual([...waves.slice(1).map(() => []), [1]]);
    expect(pictures.has(`guanqia${ID}`)).toBe(true);
  }
});

test('a new player can win the first level', () => {
  holdKeys(3200, D);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  click('LevelWnd/list/城外荒野');
  runFor(500);
  const fight = currentBattle()!;
  // The player gets remaining drops at the end.
  fight.drops.dropReward(fight.owner.width - 50, { id: 0, num: 1000 });
  fightUntilOver(fight, true);
  const hpAfterFight = hp().value;
  expect(hpAfterFight).toBeGreaterThan(20);

  // After the boss's death, the player can't be hurt, and already has the rewards.
  hit(player(), 500, UwCamp.Other);
  const { UIWordCoin: coins } = GameData.inst;
  const teeth = GameData.inst.bagHasNum(13);
  expect([coins >= 1150, teeth >= 2, gameView().m_gameUI.m_bagList.count]).toEqual([true, true, 2]);
  runUntilPressable('UwRewardWnd/closeBtn');
  expect(hp().value).toBe(hpAfterFight);
  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect([hp().value, GameData.inst.UIWordCoin, GameData.inst.bagHasNum(13)]).toEqual([100, coins, teeth]);
  expect(currentBattle()).toBeNull();
});

test.each([
  [1, 1, 0],
  [2, 2, 9],
  [3, 3, 11],
  [4, 4, 12],
  [5, 19, 23],
])('the player must dodge to defeat the boss of level %i', (level, weapon, armour) => {
  const { inst } = GameData;
  [inst.UiWordWeapon, inst.UiWordEquip] = [weapon, armour];
  EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
  const results = [false, true].map((dodgesBoss) => {
    const fight = enterLevel(level);
    fightUntilOver(fight, dodgesBoss);
    const isBossDead = fight.boss === undefined;
    runFor(1500);
    // The guide doesn't suggest healing after the player's death.
    expect(gameView().m_gameUI.m_hand.visible).toBe(false);
    const { Instance } = WindowMgr;
    const window = Instance.getOpenWindow(UwRewardWnd) ?? Instance.getOpenWindow(UwReviveWnd);
    click(dodgesBoss ? 'UwRewardWnd/closeBtn' : 'UwReviveWnd/outBtn');
    runFor(500);
    const { m_level, m_foes } = window!.view.m_gate;
    return [isBossDead, m_level.selectedPage, m_foes.selectedPage];
  });
  expect(results).toEqual([
    [false, `${level}`, 'none'],
    [true, `${level}`, 'two'],
  ]);
});

test('the player faces the monsters at the start of a level', () => {
  holdKeys(3600, D);
  holdKeys(300, A);
  const fight = enterLevel(1);
  runFor(2000);
  const monster = fight.m_monsters[0]!.owner;
  monster.moveTo(player().x + 90, player().y - 10);
  holdKeys(100, J);
  runFor(700);
  expect(monster.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test('a monster still faces the player when drawn beside its real position', () => {
  const fight = enterLevel(1);
  runFor(2000);
  const monster = fight.m_monsters[0]!.owner;
  monster.moveTo(player().x + 60, player().y - 10);
  runFor(1000);
  monster.moveTo(player().x - 5, monster.y);
  runFor(50);
  expect([monster.drawOffsetX > 40, monster.m_sk.children[0]!.scale.x < 0]).toEqual([true, true]);
});

test('all figures of a level are loaded before the first monster appears', () => {
  enterLevel(2);
  const files = ['bones', 'king'].map((name) => `subpack2/sk/DarevoriReziv/monster/${name}.json`);
  expect(files.filter((file) => !loader.get(file))).toEqual([]);
  expect(currentBattle()?.m_monsters).toEqual([]);
});

test('after a defeat, the player can watch a video to continue with full health', () => {
  const fight = enterLevel(1);
  const owner = player();
  runFor(3000);
  hit(owner, 500, UwCamp.Other);
  hit(owner, 30, UwCamp.Other);
  endVideosAtOnce(1);
  click('UwReviveWnd/videoBtn');
  expect(hp().value).toBe(0);
  const [monster] = fight.m_monsters;
  const monsterX = monster!.owner.x;
  runFor(1000);
  expect(monster!.owner.x).toBe(monsterX);

  endVideosAtOnce();
  click('UwReviveWnd/videoBtn');
  runFor(500);
  expect([hp().value, monster!.owner.x < monsterX]).toEqual([100, true]);

  click('DarevoriRezivGameWnd/gameUI/hpBtn');
  hit(owner, 500, UwCamp.Other);
  click('UwReviveWnd/outBtn');
  runFor(500);
  expect([hp().value, gameView().m_gameUI.m_hpBtn.text]).toEqual([100, '']);
});

test.each([
  [1, 'hits all monsters in front', [1, 1]],
  [3, 'hits all monsters in front', [1, 1]],
  [5, 'hits the first monster', [1, 0]],
  [6, 'hits the first monster', [1, 0]],
  [7, 'hits the first monster', [1, 0]],
])('weapon %i %s', (weapon, _effect, hits) => {
  const row = tables.sys_UiWorldWp.getData(weapon)!;
  equip(row);
  const fight = enterLevel(1);
  runFor(5000);
  const { x, y } = player();
  const monsters = fight.m_monsters.slice(0, 2);
  const lifeBars = monsters.map(({ owner }) => owner.m_hpBar);
  for (const { owner } of monsters) owner.moveTo(x + 90, y - 10);
  holdKeys(100, J);
  runFor(700);
  expect(lifeBars.map(({ max, value }) => (max - value) / row.Atk!)).toEqual(hits);
  runFor(2000);
  expect(fight.m_bullets).toEqual([]);
});

test('the player keeps walking after a roll if the direction key is still held', () => {
  const fight = enterLevel(1);
  const owner = player();
  const distanceIn = (ms: number) => {
    const startX = owner.x;
    runFor(ms);
    return Math.round(owner.x - startX);
  };
  input.keyDown(D);
  runFor(100);
  input.keyDown(L);
  input.keyUp(L);
  const rollDistance = distanceIn(400);
  input.keyDown(L);
  input.keyUp(L);
  runFor(150);
  expect([rollDistance, distanceIn(250)]).toEqual([24 * 16, 15 * 4]);

  input.keyDown(J);
  input.keyUp(J);
  runFor(50);
  expect(distanceIn(300)).toBe(0);
  runFor(200);
  expect(distanceIn(250)).toBe(15 * 4);

  runFor(3000);
  const [monster] = fight.m_monsters;
  monster!.owner.moveTo(owner.x + 90, owner.y - 10);
  input.keyDown(J);
  input.keyUp(J);
  runFor(50);
  input.keyUp(D);
  runFor(500);
  expect(monster!.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);

  // The player can't jump again in the air.
  const groundY = owner.y;
  let highestY = groundY;
  for (let step = 0; step < 45; step++) {
    holdKeys(17, K);
    highestY = Math.min(highestY, owner.y);
  }
  expect(groundY - highestY).toBeLessThan(170);
});

test('the player can turn around while the attack button is held', () => {
  const fight = enterLevel(1);
  runFor(2000);
  const owner = player();
  const [monster] = fight.m_monsters;
  holdKeys(500, D);
  input.keyDown(J);
  runFor(600);
  input.keyDown(A);
  runFor(600);
  monster!.owner.moveTo(owner.x - 90, owner.y - 10);
  runFor(450);
  input.keyUp(J);
  input.keyUp(A);
  expect(monster!.owner.m_hpBar.value).toBe(zombieHpAfterOneHit);
});

test('a monster needs some time before its attack hurts the player', () => {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(50);
  const fight = enterLevel(1);
  const owner = player();
  runFor(2000);
  const monster = fight.m_monsters[0]!;
  monster.owner.moveTo(owner.x + 12, owner.y - 10);
  runFor(200);
  expect(hp().value).toBe(100);
  runFor(500);
  expect(hp().value).toBe(100 - zombie.Atk);

  monster.owner.moveTo(owner.x + 200, 150);
  hit(monster.owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(fight.m_monsters).not.toContain(monster);
  holdKeys(1200, D);
  const coinDrop = tables.sys_UiWorldLevelWnd.getData(1)!.Drop.find((cell) => cell.startsWith('0&'))!;
  expect([fight.drops.dropLabels, GameData.inst.UIWordCoin]).toEqual([[], countIn(coinDrop)]);
});

test('the player can use the heal button only once every ten seconds', () => {
  hp().value = 50;
  for (const ms of [0, 9000, 1000]) {
    runFor(ms);
    click('DarevoriRezivGameWnd/gameUI/hpBtn');
  }
  expect(hp().value).toBe(70);
});

test('different items that drop close together are drawn side by side', () => {
  const { drops } = enterLevel(1);
  for (const [x, id] of [
    [900, 0],
    [870, 13],
    [930, 14],
    [880, 0],
  ] as const)
    drops.dropReward(x, { id, num: 1 });
  const drawnPositions = drops.dropLabels.map(({ x, drawOffsetX }) => x + drawOffsetX).sort((a, b) => a - b);
  expect(drawnPositions).toEqual([900, 964, 1028]);
});

test('the next wave of monsters starts when all monsters are dead', () => {
  const [firstWave, secondWave] = tables.sys_UiWorldLevel.getArr();
  const firstCount = countIn(firstWave!.Monster[0]!);
  const secondCount = countIn(secondWave!.Monster[0]!);
  const fight = enterLevel(1);
  runFor(3000 * firstCount);
  const waveNumber = () => fight.waves.currentWaveNumber;
  expect([waveNumber(), fight.m_monsters.length]).toEqual([1, firstCount]);
  for (const { owner } of fight.m_monsters) hit(owner, zombie.Hp, UwCamp.My);
  runFor(50);
  expect(waveNumber()).toBe(2);
  hp().max = 10_000;
  hp().value = 10_000;
  runFor(secondWave!.Time * 1000 - 100);
  expect([waveNumber(), fight.m_monsters.length]).toEqual([2, secondCount]);
  runFor(200);
  expect(waveNumber()).toBe(3);
});

test('the player can buy an item only with enough coins or materials', () => {
  const { inst } = GameData;
  const buy = (tab: string, name: string) => {
    click(`UwShopWnd/${tab}`);
    const wnd = WindowMgr.Instance.getOpenWindow(UwShopWnd)!;
    const row = wnd.view.m_list.rows.find((row) => row instanceof ShopItem && row.m_nameTF.text === name);
    if (row instanceof ShopItem) row.m_dhBtn.onClick?.(null as never);
  };
  holdKeys(1000, D);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  const ironSword = tables.sys_UiWorldWp.getData(2)!;
  inst.UIWordCoin = ironSword.Coin - 1;
  buy('jzBtn', ironSword.Name);
  expect(inst.bagHasNum(ironSword.ID)).toBe(0);
  inst.UIWordCoin = ironSword.Coin;
  buy('jzBtn', ironSword.Name);
  expect([inst.bagHasNum(ironSword.ID), inst.UIWordCoin]).toEqual([1, 0]);

  const armour = tables.sys_UiWorldWp.getData(11)!;
  const [bones, teeth] = armour.Exchange!.map(countIn) as [number, number];
  const itemCounts = () => [armour.ID, 14, 13].map((id) => inst.bagHasNum(id));
  inst.addUIWordBag(14, bones);
  buy('cdBtn', armour.Name);
  expect(itemCounts()).toEqual([0, bones, 0]);
  inst.addUIWordBag(13, teeth + 1);
  buy('cdBtn', armour.Name);
  expect(itemCounts()).toEqual([1, 0, 1]);

  endVideosAtOnce();
  WindowMgr.Instance.openWindow(UwAddCoinWnd);
  click('UwAddCoinWnd/videoBtn');
  expect(inst.UIWordCoin).toBe(500);
});

test("equipping armour from the bag raises the player's maximum hit points", () => {
  const { inst } = GameData;
  const armour = tables.sys_UiWorldWp.getArr().find(({ AddHp }) => AddHp)!;
  inst.addUIWordBag(armour.ID, 1);
  inst.addUIWordBag(13, 5);
  EventBus.Send(EventNames.MVC_UIWORD_BAG_CHANGE);
  click('DarevoriRezivGameWnd/gameUI/bagBtn');
  runFor(500);
  const bag = WindowMgr.Instance.getOpenWindow(BagWnd)!;
  bag.view.m_bagList.onClickRow?.(bag.view, 1);
  expect(WindowMgr.Instance.getOpenWindow(UwItemInfoWnd)?.view.m_dqBtn.text).toBe('丢掉×1');
  click('UwItemInfoWnd/eqBtn');
  runFor(500);
  bag.view.m_bagList.onClickRow?.(bag.view, 2);
  click('UwItemInfoWnd/dqBtn');
  expect([1, armour.ID, 13].map((id) => inst.bagHasNum(id))).toEqual([1, 1, 0]);
  runFor(500);
  click('BagWnd/closeBtn');
  runFor(1400);
  expect([inst.UiWordEquip, hp().max, hp().value]).toEqual([
    armour.ID,
    100 + armour.Hp!,
    100 + armour.AddHp!,
  ]);
});
