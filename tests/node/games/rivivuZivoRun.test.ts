import type { PointData } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Rectangle } from '#engine';
import { DisplayObject, gameClock, input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { areasNamed, pointBoxAt } from '#shell/map/boxes';
import { PathFinder } from '#shell/map/PathFinder';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { makeNextVideoLast } from '#tests/harness/makeNextVideoLast';
import { startGame } from '#tests/harness/startGame';
import type { List } from '#toolkit';
import { Component } from '#toolkit';
import {
  BOSS_DIAMOND_BASE,
  ENEMY_ATTACK_CD,
  ENEMY_COUNT,
  HP_PER_ROLE_LEVEL,
  PLAYER_ATTACK_CD,
  PLAYER_SPEED,
} from '../../../src/games/rivivuZivo/constants.ts';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
import { RivivuZivoItemType } from '../../../src/games/rivivuZivo/kinds.ts';
import '../../../src/games/rivivuZivo/launch.ts';
import { createMap } from '../../../src/games/rivivuZivo/run/createMap.ts';
import { RivivuZivoDuoBattleWnd } from '../../../src/games/rivivuZivo/run/duo/RivivuZivoDuoBattleWnd.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { Run } from '../../../src/games/rivivuZivo/run/Run.ts';
import { SchoolMap } from '../../../src/games/rivivuZivo/run/SchoolMap.ts';
import {
  BoxSkin,
  Corpse,
  Enemy,
  Player,
  WayArrow,
} from '../../../src/games/rivivuZivo/ui/GameRivivuZivo.gen.ts';

/** The arrow changes its direction about three times per second. */
const STEPS_PER_ARROW_UPDATE = 18;
const KEY_D = 68;
const KEY_J = 74;
const KEY_K = 75;
const [BROOM, PISTOL] = [3001, 3003];
/** Different goods, enough to make the list of the bag scroll. */
const MANY_GOODS = [2040, 2041, 2042, 2043, 2044, 2045, 2046, 2047];
const GOODS_PER_BOX = 3;
const HINTS = {
  findBox: '跟着箭头找箱子',
  takeWeapon: '点右边的武器，拿在手上',
  fight: '守卫来了！按右下角的攻击键',
  stayAtExit: '站着别动，马上就能撤离',
  followPartner: '同伴在撤离，一起回家',
};

const addGoodsToBag = (id: number) => GameData.inst.addRivivuZivoBag(id, 1, RivivuZivoItemType.Sell);
const addGunToBag = (id: number) => GameData.inst.addRivivuZivoBag(id, 1, RivivuZivoItemType.YC);
const addMeleeWeaponToBag = (id: number) => GameData.inst.addRivivuZivoBag(id, 1, RivivuZivoItemType.JZ);
const rowInBag = (goodsId: number) => GameData.inst.getRivivuZivoBag().findIndex(({ id }) => id === goodsId);
const carriedGoods = () => GameData.inst.getRivivuZivoBag().reduce((sum, { num }) => sum + num, 0);
const isRunOpen = () => WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd) !== undefined;

function startRun(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, data);
  runFor(100);
  return view.m_gameUI;
}

const mapAndPlayer = () => {
  const map = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view.m_game.childAt(0, Component);
  return { map, player: map.childrenOf(Player)[0]! };
};

const visibleArrowsOn = (map: Component) => map.childrenOf(WayArrow).filter(({ visible }) => visible);

const pressRow = (list: List, row: number) => list.onClickRow?.(list.rowAt(row)!, row);

function tapKey(key: number): void {
  input.keyDown(key);
  input.keyUp(key);
}

/** Walks to the right until the condition is true. */
function walkUntil(isDone: () => boolean): void {
  input.keyDown(KEY_D);
  for (let ms = 0; ms < 10_000 && !isDone(); ms += 50) runFor(50);
  input.keyUp(KEY_D);
  expect(isDone()).toBe(true);
}

const isInView = (list: List, row: number) => {
  const y = list.rowAt(row)?.middleIn(list).y ?? -1;
  return y > 0 && y < list.height;
};

const RIGHT_ARROW = 39;

function startDuoRun(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoDuoBattleWnd, data);
  runFor(100);
  const huds = [view.m_gameUI0, view.m_gameUI1] as const;
  const maps = huds.map((hud) => hud.m_game.childAt(0, Component)) as [Component, Component];
  return { huds, maps };
}

const DEADLY_DAMAGE = 1000;
const paysForSkin = ({ ID }: { readonly ID: number }) => ID > 10_000;
const hitPlayers = (damage: number) => EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [damage]);

beforeEach(() => startGame('RivivuZivo', content));

describe('one player', () => {
  test('a run starts with full hit points, ten enemies and twelve boxes', () => {
    const hud = startRun();

    const { enemies, boxes } = mapAndPlayer().map.getScript(Run)!;
    expect({ hp: hud.m_hpBar.value, enemies: enemies.length, boxes: boxes.length }).toEqual({
      hp: HP_PER_ROLE_LEVEL,
      enemies: ENEMY_COUNT,
      boxes: 12,
    });
  });

  test('the player keeps the goods from all runs after leaving through the exit', () => {
    for (const goodsBefore of [0, GOODS_PER_BOX]) {
      const hud = startRun();
      expect(carriedGoods()).toBe(goodsBefore);

      walkUntil(() => hud.m_handBtn.visible);
      click('RivivuZivoBattleWnd/handBtn');
      const { m_list: goodsInBox } = hud.m_boxComp;
      for (let left = GOODS_PER_BOX; left > 0; left--) {
        expect(goodsInBox.count).toBe(left);
        pressRow(goodsInBox, 0);
      }
      expect(hud.m_showBox.selectedPage).toBe('closed');
      expect(carriedGoods()).toBe(goodsBefore + GOODS_PER_BOX);

      // The player must stay at the exit for ten seconds.
      walkUntil(() => hud.m_home.selectedPage === 'inside');
      runFor(9800);
      expect(isRunOpen()).toBe(true);
      runFor(400);
      expect(isRunOpen()).toBe(false);
    }
    expect(carriedGoods()).toBe(2 * GOODS_PER_BOX);
  });

  test('the bag scrolls to new goods only when no better weapon is recommended', () => {
    for (const id of MANY_GOODS) addGoodsToBag(id);
    addGunToBag(PISTOL);
    const [firstRow, pistolRow] = [0, rowInBag(PISTOL)];
    const { m_bagList, m_hint } = startRun();
    const visibleRows = () => [firstRow, pistolRow].filter((row) => isInView(m_bagList, row));
    expect(m_hint.text).toBe(HINTS.takeWeapon);
    expect(visibleRows()).toEqual([pistolRow]);

    addGoodsToBag(MANY_GOODS[0]!);
    expect(visibleRows()).toEqual([pistolRow]);

    pressRow(m_bagList, pistolRow);
    runFor(50);
    expect(GameData.inst.RivivuZivoWeapon).toBe(PISTOL);
    expect(m_hint.text).not.toBe(HINTS.takeWeapon);

    addGoodsToBag(MANY_GOODS[0]!);
    runFor(50);
    expect(visibleRows()).toEqual([firstRow]);
  });

  test('when the player equips a worse weapon, the bag scrolls to the better one', () => {
    addMeleeWeaponToBag(BROOM);
    for (const id of MANY_GOODS) addGoodsToBag(id);
    addGunToBag(PISTOL);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    const { m_bagList } = startRun();
    const [broomRow, pistolRow] = [rowInBag(BROOM), rowInBag(PISTOL)];
    m_bagList.scrollTo(broomRow);

    pressRow(m_bagList, broomRow);

    expect(GameData.inst.RivivuZivoWeapon).toBe(BROOM);
    expect(isInView(m_bagList, pistolRow)).toBe(true);
  });

  test('only the held weapon has a frame in the bag, even when other goods are pressed', () => {
    addGoodsToBag(MANY_GOODS[0]!);
    addMeleeWeaponToBag(BROOM);
    const [goodsRow, broomRow] = [0, 1];
    const { m_bagList } = startRun();

    for (const row of [broomRow, goodsRow]) {
      tapAt(m_bagList.rowAt(row)!.middleIn(stage));
      const frames = m_bagList.rows.map((item) => item.getController('button')?.selectedPage);
      expect(frames).toEqual(['up', 'selected']);
    }
  });

  test('a gun is recommended instead of a sword when it is at least 1.5 times as strong', () => {
    const [katana, slightlyStrongerGun, muchStrongerGun] = [3008, 3009, 3010];
    GameData.inst.RivivuZivoWeapon = katana;

    addGunToBag(slightlyStrongerGun);
    const { m_hint } = startRun();
    expect(m_hint.text).toBe(HINTS.findBox);

    addGunToBag(muchStrongerGun);
    runFor(50);
    expect(m_hint.text).toBe(HINTS.takeWeapon);
  });

  test('the hint tells the player to attack when an enemy is in range', () => {
    const { m_hint } = startRun();
    const { map, player } = mapAndPlayer();
    expect(m_hint.text).toBe(HINTS.findBox);
    expect(visibleArrowsOn(map)).toHaveLength(1);

    map.childrenOf(Enemy)[0]!.moveTo(player.x + 60, player.y);
    runFor(500);

    expect(m_hint.text).toBe(HINTS.fight);
    expect(visibleArrowsOn(map)).toHaveLength(0);
  });

  test('corpses and damage numbers appear at the position in the event when it names no character', () => {
    startRun();
    const { map } = mapAndPlayer();

    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [700, 500]);
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [600, 500, 7]);

    const [corpse, damageNumber] = map.children.slice(-2);
    expect(corpse).toBeInstanceOf(Corpse);
    expect(corpse?.x).toBe(700);
    expect(damageNumber?.children[0]?.x).toBe(600);
  });

  test('the player turns to the enemy when attacking', () => {
    startRun();
    const { player, map } = mapAndPlayer();
    map.childrenOf(Enemy)[0]!.moveTo(player.x - 100, player.y);

    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);

    expect(player.m_skin.scaleX).toBe(-1);
  });

  test('the panel of an open box never covers the player', () => {
    const hud = startRun();
    const { player, map } = mapAndPlayer();
    const coversPlayer = ({ y, height }: DisplayObject) =>
      Math.abs(player.middleIn(hud).y - y - height / 2) < (player.height + height) / 2 - 1;

    const boxes = map.childrenNamed('mbx').map((box) => box.boundsInParent());
    const boxesWithCoveredPlayer = boxes.filter((box) => {
      player.moveTo(box.x + box.width / 2, box.y + 2);
      runFor(50);
      const needsVideo = hud.m_handBtn.m_video.visible;
      if (needsVideo) return false;
      tapKey(KEY_K);
      expect(hud.m_showBox.selectedPage).toBe('open');
      return coversPlayer(hud.m_boxComp);
    });

    expect(boxesWithCoveredPlayer).toEqual([]);
  });

  test('the player can open and empty a box with a single key', () => {
    const hud = startRun();
    walkUntil(() => hud.m_handBtn.visible);

    tapKey(KEY_K);
    for (let goods = 0; goods < GOODS_PER_BOX; goods++) tapKey(KEY_K);

    expect(carriedGoods()).toBe(GOODS_PER_BOX);
    expect(hud.m_showBox.selectedPage).toBe('closed');
  });

  test.each([
    ['thumb', () => press('RivivuZivoBattleWnd/atkBtn'), () => liftFinger()],
    ['key', () => input.keyDown(KEY_J), () => input.keyUp(KEY_J)],
  ])('the player keeps attacking while the %s is held down', (_, pressAttack, releaseAttack) => {
    startRun();
    let attacks = 0;
    vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => {
      if (name === 'RivivuZivo/atk') attacks++;
    });

    pressAttack();
    runFor(10 * PLAYER_ATTACK_CD);
    expect(attacks).toBeGreaterThanOrEqual(9);

    releaseAttack();
    attacks = 0;
    runFor(10 * PLAYER_ATTACK_CD);
    expect(attacks).toBe(0);
  });

  test('a player without hit points cannot leave through the exit', () => {
    const hud = startRun();
    walkUntil(() => hud.m_home.selectedPage === 'inside');
    const videoClosedEarly = 1;
    endVideosAtOnce(videoClosedEarly);

    hitPlayers(HP_PER_ROLE_LEVEL + 30);
    click('RivivuZivoReviveWnd/relifebtn');
    // The run continues behind the window.
    expect({ hp: hud.m_hpBar.value, isPaused: gameClock.paused }).toEqual({ hp: -30, isPaused: false });

    runFor(12_000);
    expect(isRunOpen()).toBe(true);
  });

  test('the player has full hit points after watching a video to revive', () => {
    const hud = startRun();
    endVideosAtOnce();

    hitPlayers(HP_PER_ROLE_LEVEL + 30);
    click('RivivuZivoReviveWnd/relifebtn');
    runFor(500);

    expect(hud.m_hpBar.value).toBe(HP_PER_ROLE_LEVEL);
    expect(gameClock.paused).toBe(false);
    expect(WindowMgr.Instance.hasOpenWindow()).toBe(false);
  });

  test('a player who gives up loses the weapon and the bag at once', () => {
    addGunToBag(PISTOL);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    startRun();

    hitPlayers(HP_PER_ROLE_LEVEL);
    click('RivivuZivoReviveWnd/homeBtn');
    runUntilPressable('RivivuZivoFailWnd/okbtn');
    expect(GameData.inst.getRivivuZivoBag()).toEqual([]);
    expect(GameData.inst.RivivuZivoWeapon).toBe(0);

    click('RivivuZivoFailWnd/okbtn');
    runFor(300);
    expect({ isRunOpen: isRunOpen(), isPaused: gameClock.paused }).toEqual({
      isRunOpen: false,
      isPaused: false,
    });
  });
});

describe('two players', () => {
  /** Direction, hit points and clothes of a character. */
  const lookOf = (actor: Player | Enemy) => ({
    facing: actor.m_skin.scaleX,
    ...(actor instanceof Enemy && { hp: actor.m_hpBar.value, clothes: actor.m_tx.selectedIndex }),
  });
  const charactersOn = (map: Component) => [...map.childrenOf(Player), ...map.childrenOf(Enemy)];

  /** Moves an enemy next to the first player, and returns both. */
  function placeEnemyNextToFirstPlayer(map: Component) {
    const [player, enemy] = [map.childrenOf(Player)[0]!, map.childrenOf(Enemy)[0]!];
    enemy.moveTo(player.x + 90, player.y);
    return { player, enemy };
  }

  test('the special box ignores skins that are owned in the single-player mode', () => {
    for (let skin = 1001; skin <= 1010; skin++) GameData.inst.addRivivuZivoRoleSkin(skin);

    const { maps } = startDuoRun();

    const specialBox = maps[0].getScript(Run)?.boxes.find(({ isLocked }) => isLocked);
    expect(specialBox?.goods.map(paysForSkin)).toEqual([true, true, true]);
  });

  test('the keys of the second player move only this player', () => {
    const { maps } = startDuoRun();
    const [first, second] = maps[0].childrenOf(Player);
    const [firstStartX, secondStartX] = [first!.x, second!.x];

    input.keyDown(RIGHT_ARROW);
    runFor(500);
    input.keyUp(RIGHT_ARROW);

    expect(first!.x).toBe(firstStartX);
    expect(second!.x).toBeGreaterThan(secondStartX + 100);
  });

  test('both halves of the screen show the same characters at the same positions', () => {
    GameData.inst.setRivivuZivoWeaponDb(0, PISTOL);
    const { maps } = startDuoRun();
    const { enemy } = placeEnemyNextToFirstPlayer(maps[0]);
    runFor(20);

    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK, [0]);
    runFor(200);

    expect(enemy.m_hpBar.value).toBeLessThan(enemy.m_hpBar.max);
    const [originals, copies] = [charactersOn(maps[0]), charactersOn(maps[1])];
    expect(copies.map(lookOf)).toEqual(originals.map(lookOf));
    // The copy can be one step behind.
    const distances = originals.map(({ x, y }, i) => Math.hypot(x - copies[i]!.x, y - copies[i]!.y));
    expect(Math.max(...distances)).toBeLessThan(5);
  });

  test('the bag of one player does not scroll when the other player gets a weapon', () => {
    const { inst } = GameData;
    for (const id of MANY_GOODS) inst.addRivivuZivoBagDb(0, id, 1, RivivuZivoItemType.Sell);
    inst.addRivivuZivoBagDb(0, PISTOL, 1, RivivuZivoItemType.YC);
    const { m_bagList } = startDuoRun().huds[0];
    m_bagList.scrollTo(0);

    inst.addRivivuZivoBagDb(1, PISTOL, 1, RivivuZivoItemType.YC);

    expect(isInView(m_bagList, 0)).toBe(true);
  });

  test('the halves of both players grow when the screen gets wider', () => {
    const { huds } = startDuoRun();

    stage.fit(1600, 720);
    const [left, right] = huds.map(({ x, width }) => ({ x, width }));
    stage.fit(1280, 720);

    expect(left).toEqual({ x: 0, width: 800 });
    expect(right).toEqual({ x: 800, width: 800 });
  });

  test('a dead enemy disappears from both halves of the screen', () => {
    const { maps } = startDuoRun();
    placeEnemyNextToFirstPlayer(maps[0]);

    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, [0, DEADLY_DAMAGE]);
    runFor(1500);

    for (const map of maps) expect(map.childrenOf(Enemy)).toHaveLength(ENEMY_COUNT - 1);
  });

  test('only one player gets the box when both open it at the same time', () => {
    const { huds, maps } = startDuoRun();
    const box = maps[0].childrenNamed('mbx')[0]!.boundsInParent();
    for (const player of maps[0].childrenOf(Player)) player.moveTo(box.x + 30, box.bottom - 10);
    runFor(50);

    const [firstFinger, secondFinger] = [1, 2];
    press('RivivuZivoDuoBattleWnd/gameUI0/handBtn', firstFinger);
    press('RivivuZivoDuoBattleWnd/gameUI1/handBtn', secondFinger);
    liftFinger(firstFinger);
    liftFinger(secondFinger);

    expect(huds.map((hud) => hud.m_showBox.selectedPage)).toEqual(['open', 'closed']);
  });

  test('the hint sends a player to the exit when the other player is already there', () => {
    const { huds, maps } = startDuoRun();
    const exit = maps[0].getChild('HomePoint')!.boundsInParent();

    maps[0].childrenOf(Player)[0]!.moveTo(exit.x + 50, exit.y + 50);
    runFor(350);

    expect(huds.map(({ m_hint }) => m_hint.text)).toEqual([HINTS.stayAtExit, HINTS.followPartner]);
    const arrowTargets = visibleArrowsOn(maps[1]).map(({ m_to }) => m_to.selectedPage);
    expect(arrowTargets).toEqual(['home']);
  });

  test('the run ends for both players when a defeated player gives up', () => {
    const { inst } = GameData;
    const [FIRST, SECOND] = [0, 1];
    for (const role of [FIRST, SECOND]) inst.addRivivuZivoBagDb(role, PISTOL, 1, RivivuZivoItemType.YC);
    startDuoRun();

    for (const role of [SECOND, FIRST])
      EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [DEADLY_DAMAGE, role, 0]);
    click('RivivuZivoReviveWnd/homeBtn');
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);

    expect(WindowMgr.Instance.getOpenWindow(RivivuZivoDuoBattleWnd)).toBeUndefined();
    expect(gameClock.paused).toBe(false);
    // Only the player who has given up loses the bag. Here, it is the one who was defeated last.
    expect(inst.getRivivuZivoBagDb(FIRST)).toHaveLength(1);
    expect(inst.getRivivuZivoBagDb(SECOND)).toHaveLength(0);
  });
});

/** A boss appears in half of the difficult runs: if the random number is below 0.5. */
const letBossAppear = () => vi.spyOn(Math, 'random').mockReturnValue(0.4);

test('a difficult run has a boss, stronger enemies and more valuable goods than an easy one', () => {
  letBossAppear();
  const startAndDescribeRun = (difficulty: number) => {
    startRun({ mapId: 3, difficulty });
    const { map } = mapAndPlayer();
    const enemies = map.childrenOf(Enemy);
    const goods = map.getScript(Run)!.boxes.flatMap((box) => box.goods);
    WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.close();
    return {
      bossCount: enemies.length - ENEMY_COUNT,
      enemyHp: enemies[0]!.m_hpBar.max,
      valueOfGoods: goods.reduce((sum, { Price }) => sum + Price, 0),
    };
  };

  const easyRun = startAndDescribeRun(1);
  const difficultRun = startAndDescribeRun(2);

  expect({ easy: easyRun.bossCount, difficult: difficultRun.bossCount }).toEqual({ easy: 0, difficult: 1 });
  expect(difficultRun.enemyHp).toBeGreaterThan(easyRun.enemyHp);
  expect(difficultRun.valueOfGoods).toBeGreaterThan(easyRun.valueOfGoods);
});

test('a defeated boss gives diamonds and does not attack anymore', () => {
  letBossAppear();
  GameData.inst.RivivuZivoRoleLevel = 12;
  const diamondsBefore = GameData.inst.RivivuZivoDiamond;
  const [mapId, difficulty] = [3, 2];
  const { m_hpBar } = startRun({ mapId, difficulty });
  const { map, player } = mapAndPlayer();
  const boss = map.childrenOf(Enemy).find((enemy) => enemy.m_hpBar.max === 360_000)!;

  // The boss attacks, and dies shortly before the next attack.
  for (let ms = 0; ms < 5000 && m_hpBar.value === m_hpBar.max; ms += 50) {
    boss.moveTo(player.x + 60, player.y);
    runFor(50);
  }
  runFor(ENEMY_ATTACK_CD - 200);
  const hpAfterFirstAttack = m_hpBar.value;
  for (let attack = 0; attack < 3; attack++) EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, 200_000);
  expect(GameData.inst.RivivuZivoDiamond - diamondsBefore).toBe(BOSS_DIAMOND_BASE * mapId * difficulty);

  click('RivivuZivoBossRewardWnd/okbtn');
  runFor(1000);
  expect(gameClock.paused).toBe(false);
  expect(m_hpBar.value).toBe(hpAfterFirstAttack);
});

test('the player can watch a video to open the special box', () => {
  const { m_showBox, m_boxComp } = startRun();
  const { map, player } = mapAndPlayer();
  const specialBoxArea = map.childrenOf(BoxSkin)[0]!.boundsInParent();
  player.moveTo(specialBoxArea.x + 10, specialBoxArea.bottom - 10);
  runFor(50);

  makeNextVideoLast(1000);
  click('RivivuZivoBattleWnd/handBtn');
  expect(m_showBox.selectedPage).toBe('closed');
  runFor(1100);
  expect(m_showBox.selectedPage).toBe('open');

  pressRow(m_boxComp.m_list, 0);
  const [goods] = GameData.inst.getRivivuZivoBag();
  expect(paysForSkin({ ID: goods!.id })).toBe(true);
});

test('the special box can replace any ordinary box', () => {
  const ordinaryBoxes = createMap(1).childrenNamed('mbx');
  const random = vi.spyOn(Math, 'random');
  /** Starts a run in which each random choice falls on this share of the possible range. */
  const findSpecialBox = (shareOfRange: number) => {
    random.mockReturnValue(shareOfRange);
    startRun();
    const { x, y } = mapAndPlayer().map.childrenOf(BoxSkin)[0]!;
    WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.close();
    return { x, y };
  };

  const specialBoxPositions = ordinaryBoxes.map((_, i) => findSpecialBox((i + 0.5) / ordinaryBoxes.length));

  expect(specialBoxPositions).toEqual(ordinaryBoxes.map(({ x, y }) => ({ x, y })));
});

/** Directions in eighths of a turn: diagonally, or first to one wall and then along it. */
const WALKS_INTO_CORNERS = [
  [1],
  [3],
  [5],
  [7],
  [0, 2],
  [0, 6],
  [4, 2],
  [4, 6],
  [2, 0],
  [2, 4],
  [6, 0],
  [6, 4],
];

describe.each([1, 2, 3, 4, 5, 6, 7, 8])('map %i', (mapId) => {
  const walker = new DisplayObject();
  let map: SchoolMap;
  let pathFinder: PathFinder;
  beforeEach(() => {
    map = new SchoolMap(createMap(mapId));
    pathFinder = new PathFinder(map.view, map.walls);
  });

  /** Walks in one direction and slides along walls. */
  const walkStraight = (angle: number, steps: number) => {
    const step = { x: Math.cos(angle) * PLAYER_SPEED, y: Math.sin(angle) * PLAYER_SPEED };
    for (let i = 0; i < steps; i++) walk(walker, step.x, step.y, map.walls, pointBoxAt(walker));
  };
  /** Follows the arrow, and returns whether it leads to the goal. */
  const reaches = (goal: Rectangle) => {
    for (let updates = 0; updates < 60 && !goal.contains(walker.x, walker.y); updates++) {
      const waypoint = pathFinder.nextWaypoint(walker, [goal]);
      if (waypoint)
        walkStraight(Math.atan2(waypoint.y - walker.y, waypoint.x - walker.x), STEPS_PER_ARROW_UPDATE);
    }
    return goal.contains(walker.x, walker.y);
  };

  test('the arrow leads to each box and to the exit', () => {
    const missedBoxes = map.view.childrenNamed('mbx').filter((box) => {
      walker.position.copyFrom(map.startPoint);
      return !reaches(box.boundsInParent()) || !reaches(map.exitArea);
    });

    expect(missedBoxes.map(({ name }) => name)).toEqual([]);
  });

  test('the arrow leads out of every corner', () => {
    const corners = map.enemyPoints.flatMap((point) =>
      WALKS_INTO_CORNERS.map((eighths) => {
        walker.position.copyFrom(point);
        for (const eighth of eighths) walkStraight((eighth * Math.PI) / 4, 200);
        return { x: walker.x, y: walker.y };
      }),
    );
    const isOutsideWalls = ({ x, y }: PointData) => !map.walls.some((wall) => wall.contains(x, y));
    const pointsJustAboveWalls = areasNamed(map.view, 'wall')
      .map(({ right, y }) => ({ x: right + 2, y: y - 0.6 }))
      .filter((point) => pathFinder.nextWaypoint(point, [map.exitArea]) && isOutsideWalls(point));

    const stuckPoints = [...corners, ...pointsJustAboveWalls].filter((point) => {
      walker.position.copyFrom(point);
      return !reaches(map.exitArea);
    });

    expect(stuckPoints).toEqual([]);
  });
});
