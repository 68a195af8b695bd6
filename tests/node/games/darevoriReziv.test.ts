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
import { A, battle, D, J, K, L, player, view } from './darevoriRezivHero.ts';

beforeEach(() => startGame('DarevoriReziv', content, ...figures));

const { inst: tables } = TableMgr;
const hp = () => view().m_gameUI.m_hpBar;

/** Enters a level; the player has come down to the ground. */
function enterLevel(level: number): Battle {
  EventBus.Send(EventNames.MVC_UIWORD_ENTER_LEVEL, [tables.sys_UiWorldLevelWnd.getData(level)!]);
  runFor(1500);
  return battle()!;
}

/** A blow from nowhere, onto the player or onto a monster. */
function hit(target: { x: number; y: number; height: number }, atk: number, camp: UwCamp): void {
  const { x, y, height } = target;
  EventBus.Send(EventNames.MVC_UIWORD_CREATE_BULLET, [x, y + height, 60, 60, 1, 1, atk, camp]);
}

/** Holds the attack until somebody is beaten; `isAwake` turns to who is near, and rolls when the boss has drawn back. */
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

test('all that the tables name is there, and each level ends with its one boss', () => {
  const pictures = new Set(Object.keys(content.pictures ?? {}));
  const player = figures.find(({ path }) => path === 'DarevoriReziv/nanhai')!;
  const has = (list: readonly (readonly [string, ...unknown[]])[], name?: string) =>
    name === undefined || list.some(([other]) => other === name);
  const missing = tables.sys_UiWorldWp
    .getArr()
    .filter(
      ({ Res, Skin, Act }) =>
        !pictures.has(Res) ||
        !has(player.skins, Skin) ||
        !has(player.actions, Act && `gongji_${Act}`) ||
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
    const bosses = waves.map(({ Monster }) => Monster.filter(isBoss).map((cell) => cell.split('&')[1]));
    expect(bosses).toEqual([...waves.slice(1).map(() => []), ['1']]);
    expect(pictures.has(`guanqia${ID}`)).toBe(true);
  }
});

test('a newcomer walks to the gate, holds the wall, is paid once and is back at the fort', () => {
  holdKeys(3200, D);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  click('LevelWnd/list/城外荒野');
  runFor(500);
  const fight = battle()!;
  // What still lies about at the end is his.
  fight.drops.dropReward(fight.owner.width - 50, { id: 0, num: 1000 });
  fightUntilOver(fight, true);
  const left = hp().value;
  expect(left).toBeGreaterThan(20);

  // The boss lies on the ground: nobody is hurt any more, and what he has left can't be lost.
  hit(player(), 500, UwCamp.Other);
  const { UIWordCoin: coins } = GameData.inst;
  const teeth = GameData.inst.bagHasNum(13);
  expect([coins >= 1150, teeth >= 2, view().m_gameUI.m_bagList.count]).toEqual([true, true, 2]);
  runUntilPressable('UwRewardWnd/closeBtn');
  expect(hp().value).toBe(left);
  click('UwRewardWnd/closeBtn');
  runFor(500);
  expect([hp().value, GameData.inst.UIWordCoin, GameData.inst.bagHasNum(13)]).toEqual([100, coins, teeth]);
  expect(battle()).toBeNull();
});

test.each([
  [1, 1, 0],
  [2, 2, 9],
  [3, 3, 11],
  [4, 4, 12],
  [5, 19, 23],
])(
  'level %i: its boss beats who only stands and strikes, not who rolls out of its way',
  (level, weapon, armour) => {
    const { inst } = GameData;
    [inst.UiWordWeapon, inst.UiWordEquip] = [weapon, armour];
    EventBus.Send(EventNames.MVC_UIWORD_WEAR_EQUIP);
    const ends = [false, true].map((rolls) => {
      const fight = enterLevel(level);
      fightUntilOver(fight, rolls);
      const isBeaten = fight.boss === undefined;
      runFor(1500);
      // Nobody is told to heal himself who has fallen.
      expect(view().m_gameUI.m_hand.visible).toBe(false);
      const { Instance } = WindowMgr;
      const window = Instance.getOpenWindow(UwRewardWnd) ?? Instance.getOpenWindow(UwReviveWnd);
      click(rolls ? 'UwRewardWnd/closeBtn' : 'UwReviveWnd/outBtn');
      runFor(500);
      const { m_level, m_foes } = window!.view.m_gate;
      return [isBeaten, m_level.selectedPage, m_foes.selectedPage];
    });
    expect(ends).toEqual([
      [false, `${level}`, 'none'],
      [true, `${level}`, 'two'],
    ]);
  },
);

test('who comes to the gate from the right faces the monsters all the same', () => {
  holdKeys(3600, D);
  holdKeys(300, A);
  const fight = enterLevel(1);
  runFor(2000);
  const monster = fight.m_monsters[0]!.owner;
  monster.moveTo(player().x + 90, player().y - 10);
  holdKeys(100, J);
  runFor(700);
  expect(monster.m_hpBar.value).toBe(20);
});

test('a monster looks at the player from where it is seen, also when he has stepped over it', () => {
  const fight = enterLevel(1);
  runFor(2000);
  const monster = fight.m_monsters[0]!.owner;
  monster.moveTo(player().x + 60, player().y - 10);
  runFor(1000);
  monster.moveTo(player().x - 5, monster.y);
  runFor(50);
  expect([monster.drawOffsetX > 40, monster.m_sk.children[0]!.scale.x < 0]).toEqual([true, true]);
});

test('whoever comes in a level is there when it comes, and walks at once', () => {
  enterLevel(2);
  const files = ['bones', 'king'].map((name) => `subpack2/sk/DarevoriReziv/monster/${name}.json`);
  expect(files.filter((file) => !loader.get(file))).toEqual([]);
  expect(battle()?.m_monsters).toEqual([]);
});

test('who is beaten leaves, or gets up whole for a video; what was on its way to him is gone', () => {
  const fight = enterLevel(1);
  const owner = player();
  runFor(3000);
  hit(owner, 500, UwCamp.Other);
  hit(owner, 30, UwCamp.Other);
  endVideosAtOnce(1);
  click('UwReviveWnd/videoBtn');
  expect(hp().value).toBe(0);
  const [monster] = fight.m_monsters;
  const from = monster!.owner.x;
  runFor(1000);
  expect(monster!.owner.x).toBe(from);

  endVideosAtOnce();
  click('UwReviveWnd/videoBtn');
  runFor(500);
  expect([hp().value, monster!.owner.x < from]).toEqual([100, true]);

  click('DarevoriRezivGameWnd/gameUI/hpBtn');
  hit(owner, 500, UwCamp.Other);
  click('UwReviveWnd/outBtn');
  runFor(500);
  expect([hp().value, view().m_gameUI.m_hpBtn.text]).toEqual([100, '']);
});

test.each([
  [1, 'swings at all before him', [1, 1]],
  [3, 'stabs all before him', [1, 1]],
  [5, 'shoots an arrow at the first one', [1, 0]],
  [6, 'shoots a bolt', [1, 0]],
  [7, 'shoots a bullet', [1, 0]],
])('with weapon %i he %s', (weapon, _what, hits) => {
  const row = tables.sys_UiWorldWp.getData(weapon)!;
  equip(row);
  const fight = enterLevel(1);
  runFor(5000);
  const { x, y } = player();
  const two = fight.m_monsters.slice(0, 2);
  const life = two.map(({ owner }) => owner.m_hpBar);
  for (const { owner } of two) owner.moveTo(x + 90, y - 10);
  holdKeys(100, J);
  runFor(700);
  expect(life.map(({ max, value }) => (max - value) / row.Atk!)).toEqual(hits);
  runFor(2000);
  expect(fight.m_bullets).toEqual([]);
});

test('what is held counts again after a roll and a blow; letting go ends neither, and no roll begins in a roll', () => {
  const fight = enterLevel(1);
  const owner = player();
  const wayIn = (ms: number) => {
    const from = owner.x;
    runFor(ms);
    return Math.round(owner.x - from);
  };
  input.keyDown(D);
  runFor(100);
  input.keyDown(L);
  input.keyUp(L);
  const rolled = wayIn(400);
  input.keyDown(L);
  input.keyUp(L);
  runFor(150);
  expect([rolled, wayIn(250)]).toEqual([24 * 16, 15 * 4]);

  input.keyDown(J);
  input.keyUp(J);
  runFor(50);
  expect(wayIn(300)).toBe(0);
  runFor(200);
  expect(wayIn(250)).toBe(15 * 4);

  runFor(3000);
  const [monster] = fight.m_monsters;
  monster!.owner.moveTo(owner.x + 90, owner.y - 10);
  input.keyDown(J);
  input.keyUp(J);
  runFor(50);
  input.keyUp(D);
  runFor(500);
  expect(monster!.owner.m_hpBar.value).toBe(20);

  // In the air there is nothing to jump from.
  const ground = owner.y;
  let highest = ground;
  for (let step = 0; step < 45; step++) {
    holdKeys(17, K);
    highest = Math.min(highest, owner.y);
  }
  expect(ground - highest).toBeLessThan(170);
});

test('who strikes on and on can still turn around', () => {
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
  expect(monster!.owner.m_hpBar.value).toBe(20);
});

test('a monster falls in at the far end, is seen to strike, and leaves what one can pick up', () => {
  vi.spyOn(Utils, 'MakeRandomInt').mockReturnValue(50);
  const fight = enterLevel(1);
  const owner = player();
  runFor(2000);
  const monster = fight.m_monsters[0]!;
  monster.owner.moveTo(owner.x + 12, owner.y - 10);
  runFor(200);
  expect(hp().value).toBe(100);
  runFor(500);
  expect(hp().value).toBe(95);

  monster.owner.moveTo(owner.x + 200, 150);
  hit(monster.owner, 30, UwCamp.My);
  runFor(50);
  expect(fight.m_monsters).not.toContain(monster);
  holdKeys(1200, D);
  expect([fight.drops.labels, GameData.inst.UIWordCoin]).toEqual([[], 15]);
});

test('the heart gives a tenth of all life back, and rests for ten seconds', () => {
  hp().value = 50;
  for (const ms of [0, 9000, 1000]) {
    runFor(ms);
    click('DarevoriRezivGameWnd/gameUI/hpBtn');
  }
  expect(hp().value).toBe(70);
});

test('whatever falls beside something else is seen apart from it, and more of the same lies on it', () => {
  const { drops } = enterLevel(1);
  for (const [x, id] of [
    [900, 0],
    [870, 13],
    [930, 14],
    [880, 0],
  ] as const)
    drops.dropReward(x, { id, num: 1 });
  const places = drops.labels.map(({ x, drawOffsetX }) => x + drawOffsetX).sort((a, b) => a - b);
  expect(places).toEqual([900, 964, 1028]);
});

test('a wave that is beaten calls the next one, and so does one that takes too long', () => {
  const fight = enterLevel(1);
  runFor(9000);
  const isNext = () => fight.waves.currentNumber;
  expect([isNext(), fight.m_monsters.length]).toEqual([1, 3]);
  for (const { owner } of fight.m_monsters) hit(owner, 30, UwCamp.My);
  runFor(50);
  expect(isNext()).toBe(2);
  hp().max = 10_000;
  hp().value = 10_000;
  runFor(29_900);
  expect([isNext(), fight.m_monsters.length]).toEqual([2, 5]);
  runFor(200);
  expect(isNext()).toBe(3);
});

test('the shop sells for coins and for materials, and gives nothing for too few', () => {
  const { inst } = GameData;
  const buy = (tab: string, name: string) => {
    click(`UwShopWnd/${tab}`);
    const wnd = WindowMgr.Instance.getOpenWindow(UwShopWnd)!;
    const row = wnd.view.m_list.rows.find((row) => row instanceof ShopItem && row.m_nameTF.text === name);
    if (row instanceof ShopItem) row.m_dhBtn.onClick?.(null as never);
  };
  holdKeys(1000, D);
  click('DarevoriRezivGameWnd/gameUI/handBtn');
  inst.UIWordCoin = 299;
  buy('jzBtn', '铁剑');
  expect(inst.bagHasNum(2)).toBe(0);
  inst.UIWordCoin = 300;
  buy('jzBtn', '铁剑');
  expect([inst.bagHasNum(2), inst.UIWordCoin]).toEqual([1, 0]);

  const armour = tables.sys_UiWorldWp.getData(11)!;
  const [bones, teeth] = armour.Exchange!.map((cell) => Number(cell.split('&')[1])) as [number, number];
  const owned = () => [armour.ID, 14, 13].map((id) => inst.bagHasNum(id));
  inst.addUIWordBag(14, bones);
  buy('cdBtn', armour.Name);
  expect(owned()).toEqual([0, bones, 0]);
  inst.addUIWordBag(13, teeth + 1);
  buy('cdBtn', armour.Name);
  expect(owned()).toEqual([1, 0, 1]);

  endVideosAtOnce();
  WindowMgr.Instance.openWindow(UwAddCoinWnd);
  click('UwAddCoinWnd/videoBtn');
  expect(inst.UIWordCoin).toBe(500);
});

test('what is bought is worn from the bag or thrown away, and armour makes the player last longer', () => {
  const { inst } = GameData;
  const armour = tables.sys_UiWorldWp.getArr().find(({ AddHp }) => AddHp === 1)!;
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
  expect([inst.UiWordEquip, hp().max, hp().value]).toEqual([armour.ID, 100 + armour.Hp!, 101]);
});
