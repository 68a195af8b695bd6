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
import { ENEMY_ATTACK_CD, PLAYER_ATTACK_CD, PLAYER_SPEED } from '../../../src/games/rivivuZivo/constants.ts';
import content from '../../../src/games/rivivuZivo/content/rivivuZivo.ts';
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

const hitPlayers = (damage: number) => EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [damage]);

beforeEach(() => startGame('RivivuZivo', content));

describe('one player', () => {
  test('the player keeps the goods from a box after leaving through the exit', () => {
    for (const goodsBefore of [0, 3]) {
      const hud = startRun();
      const { enemies, boxes } = mapAndPlayer().map.getScript(Run)!;
      expect([carriedGoods(), hud.m_hpBar.value, enemies.length, boxes.length]).toEqual([
        goodsBefore,
        100,
        10,
        12,
      ]);
      walkUntil(() => hud.m_handBtn.visible);
      click('RivivuZivoBattleWnd/handBtn');
      const { m_list } = hud.m_boxComp;
      for (let left = 3; left > 0; left--) {
        expect(m_list.count).toBe(left);
        m_list.onClickRow?.(m_list.rowAt(0)!, 0);
      }
      expect([carriedGoods(), hud.m_showBox.selectedPage]).toEqual([goodsBefore + 3, 'closed']);

      walkUntil(() => hud.m_home.selectedPage === 'inside');
      runFor(9800);
      expect(isRunOpen()).toBe(true);
      runFor(400);
      expect(isRunOpen()).toBe(false);
    }
    expect(carriedGoods()).toBe(6);
  });

  test('the bag scrolls to new goods only when no better weapon is recommended', () => {
    const [firstOfMany, latest] = [2040, 2048];
    for (let id = firstOfMany; id < latest; id++) GameData.inst.addRivivuZivoBag(id, 1, 5);
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    const { m_bagList, m_hint } = startRun();
    const isVisible = (row: number) => isInView(m_bagList, row);
    const [hint, pistolRow] = [m_hint.text, latest - firstOfMany];
    expect([isVisible(0), isVisible(pistolRow)]).toEqual([false, true]);
    GameData.inst.addRivivuZivoBag(firstOfMany, 1, 5);
    expect([isVisible(0), isVisible(pistolRow)]).toEqual([false, true]);
    m_bagList.onClickRow?.(m_bagList.rowAt(pistolRow)!, pistolRow);
    runFor(50);
    expect([GameData.inst.RivivuZivoWeapon, m_hint.text === hint]).toEqual([PISTOL, false]);
    GameData.inst.addRivivuZivoBag(firstOfMany, 1, 5);
    runFor(50);
    expect([isVisible(0), isVisible(pistolRow)]).toEqual([true, false]);
  });

  test('when the player equips a worse weapon, the bag scrolls to the better one', () => {
    GameData.inst.addRivivuZivoBag(BROOM, 1, 2);
    for (let id = 2040; id < 2048; id++) GameData.inst.addRivivuZivoBag(id, 1, 5);
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    const { m_bagList } = startRun();
    m_bagList.scrollTo(0);
    m_bagList.onClickRow?.(m_bagList.rowAt(0)!, 0);
    expect([GameData.inst.RivivuZivoWeapon, isInView(m_bagList, 9)]).toEqual([BROOM, true]);
  });

  test('only the held weapon has a frame in the bag, even when other goods are pressed', () => {
    GameData.inst.addRivivuZivoBag(2040, 1, 5);
    GameData.inst.addRivivuZivoBag(BROOM, 1, 2);
    const { m_bagList } = startRun();
    const selectedPages = [1, 0].map((row) => {
      tapAt(m_bagList.rowAt(row)!.middleIn(stage));
      return m_bagList.rows.map((item) => item.getController('button')?.selectedPage);
    });
    expect(selectedPages).toEqual([
      ['up', 'selected'],
      ['up', 'selected'],
    ]);
  });

  test('a gun is recommended instead of a sword when it is at least 1.5 times as strong', () => {
    const [katana, rayGun, shotgun] = [3008, 3009, 3010];
    GameData.inst.RivivuZivoWeapon = katana;
    GameData.inst.addRivivuZivoBag(rayGun, 1, 3);
    const hud = startRun();
    const hint = hud.m_hint.text;
    GameData.inst.addRivivuZivoBag(shotgun, 1, 3);
    runFor(50);
    expect([hint, hud.m_hint.text]).toEqual(['跟着箭头找箱子', '点右边的武器，拿在手上']);
  });

  test('the hint tells the player to attack when an enemy is in range', () => {
    const hud = startRun();
    const { map, player } = mapAndPlayer();
    const visibleArrowCount = () => map.childrenOf(WayArrow).filter(({ visible }) => visible).length;
    const hintAndArrowsBefore = [hud.m_hint.text, visibleArrowCount()];
    map.childrenOf(Enemy)[0]!.moveTo(player.x + 60, player.y);
    runFor(500);
    expect([hintAndArrowsBefore, [hud.m_hint.text, visibleArrowCount()]]).toEqual([
      ['跟着箭头找箱子', 1],
      ['守卫来了！按右下角的攻击键', 0],
    ]);
  });

  test('a corpse appears at the position in the event when the event names no character', () => {
    startRun();
    const { map } = mapAndPlayer();
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [700, 500]);
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [600, 500, 7]);
    const [corpse, damageNumber] = map.children.slice(-2);
    expect([corpse, corpse?.x, damageNumber?.children[0]?.x]).toEqual([expect.any(Corpse), 700, 600]);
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
    const boxes = map.childrenNamed('mbx').map((box) => box.boundsInParent());
    const coveringBoxes = boxes.filter((box) => {
      player.moveTo(box.x + box.width / 2, box.y + 2);
      runFor(50);
      if (hud.m_handBtn.m_video.visible) return false;
      input.keyDown(KEY_K);
      input.keyUp(KEY_K);
      expect(hud.m_showBox.selectedPage).toBe('open');
      const { y, height } = hud.m_boxComp;
      return Math.abs(player.middleIn(hud).y - y - height / 2) < (player.height + height) / 2 - 1;
    });
    expect(coveringBoxes).toEqual([]);
  });

  test('the player can open and empty a box with a single key', () => {
    const hud = startRun();
    walkUntil(() => hud.m_handBtn.visible);
    for (let press = 0; press < 4; press++) {
      input.keyDown(KEY_K);
      input.keyUp(KEY_K);
    }
    expect([carriedGoods(), hud.m_showBox.selectedPage]).toEqual([3, 'closed']);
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
    attacks = 0;
    releaseAttack();
    runFor(10 * PLAYER_ATTACK_CD);
    expect(attacks).toBe(0);
  });

  test('a player without hit points cannot leave through the exit', () => {
    const hud = startRun();
    walkUntil(() => hud.m_home.selectedPage === 'inside');
    endVideosAtOnce(1);
    hitPlayers(130);
    // The video was closed early, so the run continues behind the window.
    click('RivivuZivoReviveWnd/relifebtn');
    expect([gameClock.paused, hud.m_hpBar.value]).toEqual([false, -30]);
    runFor(12_000);
    expect(isRunOpen()).toBe(true);
  });

  test('the player has full hit points after watching a video to revive', () => {
    const hud = startRun();
    endVideosAtOnce();
    hitPlayers(130);
    click('RivivuZivoReviveWnd/relifebtn');
    runFor(500);
    expect([hud.m_hpBar.value, gameClock.paused, WindowMgr.Instance.hasOpenWindow()]).toEqual([
      100,
      false,
      false,
    ]);
  });

  test('a player who gives up loses the weapon and the bag at once', () => {
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    startRun();
    hitPlayers(100);
    click('RivivuZivoReviveWnd/homeBtn');
    runUntilPressable('RivivuZivoFailWnd/okbtn');
    expect([GameData.inst.getRivivuZivoBag(), GameData.inst.RivivuZivoWeapon]).toEqual([[], 0]);
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);
    expect([isRunOpen(), gameClock.paused]).toEqual([false, false]);
  });
});

describe('two players', () => {
  /** Position, direction, hit points and look of all characters on a map. */
  const appearanceOf = (map: Component) =>
    [...map.childrenOf(Player), ...map.childrenOf(Enemy)].map((actor) => ({
      x: actor.x,
      y: actor.y,
      look: [
        actor.m_skin.scaleX,
        ...(actor instanceof Enemy ? [actor.m_hpBar.value, actor.m_tx.selectedIndex] : []),
      ],
    }));

  test('the special box ignores skins that are owned in the single-player mode', () => {
    for (let skin = 1001; skin <= 1010; skin++) GameData.inst.addRivivuZivoRoleSkin(skin);
    const { maps } = startDuoRun();
    const specialBox = maps[0].getScript(Run)?.boxes.find(({ isLocked }) => isLocked);
    expect(specialBox?.goods.map(({ ID }) => ID > 10_000)).toEqual([true, true, true]);
  });

  test('both halves of the screen show the same characters at the same positions', () => {
    GameData.inst.setRivivuZivoWeaponDb(0, PISTOL);
    const { maps } = startDuoRun();
    const [first, second] = maps[0].childrenOf(Player);
    const startX = [first!.x, second!.x];
    input.keyDown(RIGHT_ARROW);
    runFor(500);
    expect([first!.x, second!.x > startX[1]! + 100]).toEqual([startX[0], true]);
    input.keyUp(RIGHT_ARROW);

    const [enemy] = maps[0].childrenOf(Enemy);
    enemy!.moveTo(first!.x + 90, first!.y);
    runFor(20);
    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK, [0]);
    runFor(200);
    expect(enemy!.m_hpBar.value).toBeLessThan(enemy!.m_hpBar.max);
    const [originals, copies] = [appearanceOf(maps[0]), appearanceOf(maps[1])];
    expect(copies.map(({ look }) => look)).toEqual(originals.map(({ look }) => look));
    // The copy can be one step behind.
    const distances = originals.map(({ x, y }, i) => Math.hypot(x - copies[i]!.x, y - copies[i]!.y));
    expect(Math.max(...distances)).toBeLessThan(5);
  });

  test('the bag of one player does not scroll when the other player gets a weapon', () => {
    for (let id = 2040; id < 2048; id++) GameData.inst.addRivivuZivoBagDb(0, id, 1, 5);
    GameData.inst.addRivivuZivoBagDb(0, PISTOL, 1, 3);
    const { m_bagList } = startDuoRun().huds[0];
    m_bagList.scrollTo(0);
    GameData.inst.addRivivuZivoBagDb(1, PISTOL, 1, 3);
    expect(isInView(m_bagList, 0)).toBe(true);
  });

  test('the halves of both players grow when the screen gets wider', () => {
    const { huds } = startDuoRun();
    stage.fit(1600, 720);
    const halves = huds.map(({ x, width }) => [x, width]);
    stage.fit(1280, 720);
    expect(halves).toEqual([
      [0, 800],
      [800, 800],
    ]);
  });

  test('a dead enemy disappears from both halves of the screen', () => {
    const { maps } = startDuoRun();
    const [first] = maps[0].childrenOf(Player);
    const [enemy] = maps[0].childrenOf(Enemy);
    enemy!.moveTo(first!.x + 90, first!.y);
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, [0, 1000]);
    runFor(1500);
    expect(maps.map((map) => map.childrenOf(Enemy).length)).toEqual([9, 9]);
  });

  test('only one player gets the box when both open it at the same time', () => {
    const { huds, maps } = startDuoRun();
    const [first, second] = maps[0].childrenOf(Player);
    const box = maps[0].childrenNamed('mbx')[0]!.boundsInParent();
    for (const player of [first!, second!]) player.moveTo(box.x + 30, box.bottom - 10);
    runFor(50);
    for (const half of [0, 1]) press(`RivivuZivoDuoBattleWnd/gameUI${half}/handBtn`, half + 1);
    for (const finger of [1, 2]) liftFinger(finger);
    expect(huds.map((hud) => hud.m_showBox.selectedPage)).toEqual(['open', 'closed']);
  });

  test('the hint sends a player to the exit when the other player is already there', () => {
    const { huds, maps } = startDuoRun();
    const [first] = maps[0].childrenOf(Player);
    const { x, y } = maps[0].getChild('HomePoint')!.boundsInParent();
    first!.moveTo(x + 50, y + 50);
    runFor(350);
    expect(huds.map(({ m_hint }) => m_hint.text)).toEqual(['站着别动，马上就能撤离', '同伴在撤离，一起回家']);
    const visibleArrows = maps[1].childrenOf(WayArrow).filter(({ visible }) => visible);
    expect(visibleArrows.map(({ m_to }) => m_to.selectedPage)).toEqual(['home']);
  });

  test('the run ends for both players when a defeated player gives up', () => {
    for (const role of [0, 1]) GameData.inst.addRivivuZivoBagDb(role, PISTOL, 1, 3);
    startDuoRun();
    for (const role of [1, 0]) EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [500, role, 0]);
    click('RivivuZivoReviveWnd/homeBtn');
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);
    expect([0, 1].map((role) => GameData.inst.getRivivuZivoBagDb(role).length)).toEqual([1, 0]);
    expect([WindowMgr.Instance.getOpenWindow(RivivuZivoDuoBattleWnd), gameClock.paused]).toEqual([
      undefined,
      false,
    ]);
  });
});

test('a difficult run has stronger enemies and more valuable goods than an easy one', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.4);
  const valueOfGoods = (map: Component) => {
    const goods = map.getScript(Run)!.boxes.flatMap((box) => box.goods);
    return goods.reduce((sum, { Price }) => sum + Price, 0);
  };
  const diamondsBefore = GameData.inst.RivivuZivoDiamond;
  GameData.inst.RivivuZivoRoleLevel = 12;
  const { m_hpBar } = startRun({ mapId: 3, difficulty: 2 });
  const { view } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!;
  const map = view.m_game.childAt(0, Component);
  const [player] = map.childrenOf(Player);
  const [guard] = map.childrenOf(Enemy);
  const hardRunValue = valueOfGoods(map);
  const boss = map.childrenOf(Enemy).find((enemy) => enemy.m_hpBar.max === 360_000)!;
  for (let ms = 0; ms < 5000 && m_hpBar.value === m_hpBar.max; ms += 50) {
    boss.moveTo(player!.x + 60, player!.y);
    runFor(50);
  }
  // Shortly before the second attack of the boss.
  runFor(ENEMY_ATTACK_CD - 200);
  const hpBefore = m_hpBar.value;
  for (let attack = 0; attack < 3; attack++) EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, 200_000);
  expect(GameData.inst.RivivuZivoDiamond - diamondsBefore).toBe(120);
  click('RivivuZivoBossRewardWnd/okbtn');
  runFor(1000);
  expect([gameClock.paused, m_hpBar.value]).toEqual([false, hpBefore]);

  WindowMgr.Instance.closeWindow(WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!);
  startRun({ mapId: 3, difficulty: 1 });
  const easyMap = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view.m_game.childAt(0, Component);
  expect(easyMap.childrenOf(Enemy)).toHaveLength(10);
  expect(easyMap.childrenOf(Enemy)[0]!.m_hpBar.max).toBeLessThan(guard!.m_hpBar.max);
  expect(valueOfGoods(easyMap)).toBeLessThan(hardRunValue);
});

test('the player can watch a video to open the special box', () => {
  startRun();
  const { view } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!;
  const map = view.m_game.childAt(0, Component);
  const [player] = map.childrenOf(Player);
  const specialBoxArea = map.childrenOf(BoxSkin)[0]!.boundsInParent();
  player!.moveTo(specialBoxArea.x + 10, specialBoxArea.bottom - 10);
  runFor(50);
  makeNextVideoLast(1000);
  click('RivivuZivoBattleWnd/handBtn');
  const { m_showBox, m_boxComp } = view.m_gameUI;
  expect(m_showBox.selectedPage).toBe('closed');
  runFor(1100);
  expect(m_showBox.selectedPage).toBe('open');
  m_boxComp.m_list.onClickRow?.(m_boxComp.m_list.rowAt(0)!, 0);
  expect(GameData.inst.getRivivuZivoBag()[0]?.id).toBeGreaterThan(10_000);
});

test('the special box can replace any ordinary box', () => {
  const { length } = createMap(1).childrenNamed('mbx');
  const random = vi.spyOn(Math, 'random');
  const positions = Array.from({ length }, (_, i) => {
    random.mockReturnValue((i + 0.5) / length);
    startRun();
    const specialBox = mapAndPlayer().map.childrenOf(BoxSkin)[0]!;
    WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.close();
    return `${specialBox.x}, ${specialBox.y}`;
  });
  expect(new Set(positions).size).toBe(length);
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
    const pointsJustAboveWalls = areasNamed(map.view, 'wall')
      .map(({ right, y }) => ({ x: right + 2, y: y - 0.6 }))
      .filter(
        ({ x, y }) =>
          pathFinder.nextWaypoint({ x, y }, [map.exitArea]) && !map.walls.some((wall) => wall.contains(x, y)),
      );
    const stuckPoints = [...corners, ...pointsJustAboveWalls].filter((corner) => {
      walker.position.copyFrom(corner);
      return !reaches(map.exitArea);
    });
    expect(stuckPoints).toEqual([]);
  });
});
