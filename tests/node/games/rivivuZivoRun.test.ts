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

/** The arrow is turned three times a second. */
const STEPS_BETWEEN_LOOKS = 18;
const D = 68;
const J = 74;
const K = 75;
const [BROOM, PISTOL] = [3001, 3003];
const carried = () => GameData.inst.getRivivuZivoBag().reduce((sum, { num }) => sum + num, 0);
const isOpen = () => WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd) !== undefined;

function begin(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, data);
  runFor(100);
  return view.m_gameUI;
}

const onMap = () => {
  const map = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view.m_game.childAt(0, Component);
  return { map, player: map.childrenOf(Player)[0]! };
};

/** Walks straight on until something has come about. */
function walkUntil(happened: () => boolean): void {
  input.keyDown(D);
  for (let ms = 0; ms < 10_000 && !happened(); ms += 50) runFor(50);
  input.keyUp(D);
  expect(happened()).toBe(true);
}

const isInView = (list: List, row: number) => {
  const y = list.rowAt(row)?.middleIn(list).y ?? -1;
  return y > 0 && y < list.height;
};

const RIGHT_ARROW = 39;

function beginDuo(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoDuoBattleWnd, data);
  runFor(100);
  const huds = [view.m_gameUI0, view.m_gameUI1] as const;
  const maps = huds.map((hud) => hud.m_game.childAt(0, Component)) as [Component, Component];
  return { huds, maps };
}

const hit = (damage: number) => EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [damage]);

beforeEach(() => startGame('RivivuZivo', content));

describe('one player', () => {
  test('opens the first box, takes all of it and gets home with it, run after run', () => {
    for (const before of [0, 3]) {
      const hud = begin();
      const { enemies, boxes } = onMap().map.getScript(Run)!;
      expect([carried(), hud.m_hpBar.value, enemies.length, boxes.length]).toEqual([before, 100, 10, 12]);
      walkUntil(() => hud.m_handBtn.visible);
      click('RivivuZivoBattleWnd/handBtn');
      const { m_list } = hud.m_boxComp;
      for (let left = 3; left > 0; left--) {
        expect(m_list.count).toBe(left);
        m_list.onClickRow?.(m_list.rowAt(0)!, 0);
      }
      expect([carried(), hud.m_showBox.selectedPage]).toEqual([before + 3, 'closed']);

      walkUntil(() => hud.m_home.selectedPage === 'inside');
      runFor(9800);
      expect(isOpen()).toBe(true);
      runFor(400);
      expect(isOpen()).toBe(false);
    }
    expect(carried()).toBe(6);
  });

  test('the bag keeps its order, and shows the weapon to take in hand, and only then what comes', () => {
    const [firstOfMany, latest] = [2040, 2048];
    for (let id = firstOfMany; id < latest; id++) GameData.inst.addRivivuZivoBag(id, 1, 5);
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    const { m_bagList, m_hint } = begin();
    const isSeen = (row: number) => isInView(m_bagList, row);
    const [hint, place] = [m_hint.text, latest - firstOfMany];
    expect([isSeen(0), isSeen(place)]).toEqual([false, true]);
    GameData.inst.addRivivuZivoBag(firstOfMany, 1, 5);
    expect([isSeen(0), isSeen(place)]).toEqual([false, true]);
    m_bagList.onClickRow?.(m_bagList.rowAt(place)!, place);
    runFor(50);
    expect([GameData.inst.RivivuZivoWeapon, m_hint.text === hint]).toEqual([PISTOL, false]);
    GameData.inst.addRivivuZivoBag(firstOfMany, 1, 5);
    runFor(50);
    expect([isSeen(0), isSeen(place)]).toEqual([true, false]);
  });

  test('whoever changes to a worse weapon is shown the better one that he is told to take', () => {
    GameData.inst.addRivivuZivoBag(BROOM, 1, 2);
    for (let id = 2040; id < 2048; id++) GameData.inst.addRivivuZivoBag(id, 1, 5);
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    const { m_bagList } = begin();
    m_bagList.scrollTo(0);
    m_bagList.onClickRow?.(m_bagList.rowAt(0)!, 0);
    expect([GameData.inst.RivivuZivoWeapon, isInView(m_bagList, 9)]).toEqual([BROOM, true]);
  });

  test('only the weapon in his hand is framed, not the goods that he has pressed', () => {
    GameData.inst.addRivivuZivoBag(2040, 1, 5);
    GameData.inst.addRivivuZivoBag(BROOM, 1, 2);
    const { m_bagList } = begin();
    const framed = [1, 0].map((row) => {
      tapAt(m_bagList.rowAt(row)!.middleIn(stage));
      return m_bagList.rows.map((item) => item.getController('button')?.selectedPage);
    });
    expect(framed).toEqual([
      ['up', 'selected'],
      ['up', 'selected'],
    ]);
  });

  test('a weapon of another kind is advised when it is half as strong again', () => {
    const [katana, rayGun, shotgun] = [3008, 3009, 3010];
    GameData.inst.RivivuZivoWeapon = katana;
    GameData.inst.addRivivuZivoBag(rayGun, 1, 3);
    const hud = begin();
    const hint = hud.m_hint.text;
    GameData.inst.addRivivuZivoBag(shotgun, 1, 3);
    runFor(50);
    expect([hint, hud.m_hint.text]).toEqual(['跟着箭头找箱子', '点右边的武器，拿在手上']);
  });

  test('a guard in reach comes before every box: he is told to strike, and no arrow lies over the fight', () => {
    const hud = begin();
    const { map, player } = onMap();
    const arrows = () => map.childrenOf(WayArrow).filter(({ visible }) => visible).length;
    const before = [hud.m_hint.text, arrows()];
    map.childrenOf(Enemy)[0]!.moveTo(player.x + 60, player.y);
    runFor(500);
    expect([before, [hud.m_hint.text, arrows()]]).toEqual([
      ['跟着箭头找箱子', 1],
      ['守卫来了！按右下角的攻击键', 0],
    ]);
  });

  test('a fall and a blow that name nobody are seen where they were', () => {
    begin();
    const { map } = onMap();
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [700, 500]);
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [600, 500, 7]);
    const [corpse, numbers] = map.children.slice(-2);
    expect([corpse, corpse?.x, numbers?.children[0]?.x]).toEqual([expect.any(Corpse), 700, 600]);
  });

  test('whoever swings turns to the one he hits', () => {
    begin();
    const { player, map } = onMap();
    map.childrenOf(Enemy)[0]!.moveTo(player.x - 100, player.y);
    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);
    expect(player.m_skin.scaleX).toBe(-1);
  });

  test('no open box covers its own player, not even at the upper edge of the map', () => {
    const hud = begin();
    const { player, map } = onMap();
    const boxes = map.childrenNamed('mbx').map((box) => box.boundsInParent());
    const covered = boxes.filter((box) => {
      player.moveTo(box.x + box.width / 2, box.y + 2);
      runFor(50);
      if (hud.m_handBtn.m_video.visible) return false;
      input.keyDown(K);
      input.keyUp(K);
      expect(hud.m_showBox.selectedPage).toBe('open');
      const { y, height } = hud.m_boxComp;
      return Math.abs(player.middleIn(hud).y - y - height / 2) < (player.height + height) / 2 - 1;
    });
    expect(covered).toEqual([]);
  });

  test('one key opens a box and takes all that is in it', () => {
    const hud = begin();
    walkUntil(() => hud.m_handBtn.visible);
    for (let press = 0; press < 4; press++) {
      input.keyDown(K);
      input.keyUp(K);
    }
    expect([carried(), hud.m_showBox.selectedPage]).toEqual([3, 'closed']);
  });

  test.each([
    ['thumb', () => press('RivivuZivoBattleWnd/atkBtn'), () => liftFinger()],
    ['key', () => input.keyDown(J), () => input.keyUp(J)],
  ])('a boss needs one press of a %s, not hundreds', (_, hold, letGo) => {
    begin();
    let blows = 0;
    vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => {
      if (name === 'RivivuZivo/atk') blows++;
    });
    hold();
    runFor(10 * PLAYER_ATTACK_CD);
    expect(blows).toBeGreaterThanOrEqual(9);
    blows = 0;
    letGo();
    runFor(10 * PLAYER_ATTACK_CD);
    expect(blows).toBe(0);
  });

  test('nobody is carried home lying down', () => {
    const hud = begin();
    walkUntil(() => hud.m_home.selectedPage === 'inside');
    endVideosAtOnce(1);
    hit(130);
    // The video was closed early: the school goes on beneath the window.
    click('RivivuZivoReviveWnd/relifebtn');
    expect([gameClock.paused, hud.m_hpBar.value]).toEqual([false, -30]);
    runFor(12_000);
    expect(isOpen()).toBe(true);
  });

  test('a video brings the fallen back with all his life, and the game goes on', () => {
    const hud = begin();
    endVideosAtOnce();
    hit(130);
    click('RivivuZivoReviveWnd/relifebtn');
    runFor(500);
    expect([hud.m_hpBar.value, gameClock.paused, WindowMgr.Instance.hasOpenWindow()]).toEqual([
      100,
      false,
      false,
    ]);
  });

  test('whoever gives up has lost his things before he has read it', () => {
    GameData.inst.addRivivuZivoBag(PISTOL, 1, 3);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    begin();
    hit(100);
    click('RivivuZivoReviveWnd/homeBtn');
    runUntilPressable('RivivuZivoFailWnd/okbtn');
    expect([GameData.inst.getRivivuZivoBag(), GameData.inst.RivivuZivoWeapon]).toEqual([[], 0]);
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);
    expect([isOpen(), gameClock.paused]).toEqual([false, false]);
  });
});

describe('two players', () => {
  /** What can be seen of everybody on a map. */
  const seen = (map: Component) =>
    [...map.childrenOf(Player), ...map.childrenOf(Enemy)].map((actor) => ({
      x: actor.x,
      y: actor.y,
      look: [
        actor.m_skin.scaleX,
        ...(actor instanceof Enemy ? [actor.m_hpBar.value, actor.m_tx.selectedIndex] : []),
      ],
    }));

  test('find what is collected for their own skins, whatever one of them has when he plays alone', () => {
    for (let skin = 1001; skin <= 1010; skin++) GameData.inst.addRivivuZivoRoleSkin(skin);
    const { maps } = beginDuo();
    const special = maps[0].getScript(Run)?.boxes.find(({ isLocked }) => isLocked);
    expect(special?.goods.map(({ ID }) => ID > 10_000)).toEqual([true, true, true]);
  });

  test('each steers his own, and both halves show the same', () => {
    GameData.inst.setRivivuZivoWeaponDb(0, PISTOL);
    const { maps } = beginDuo();
    const [first, second] = maps[0].childrenOf(Player);
    const from = [first!.x, second!.x];
    input.keyDown(RIGHT_ARROW);
    runFor(500);
    expect([first!.x, second!.x > from[1]! + 100]).toEqual([from[0], true]);
    input.keyUp(RIGHT_ARROW);

    const [enemy] = maps[0].childrenOf(Enemy);
    enemy!.moveTo(first!.x + 90, first!.y);
    runFor(20);
    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK, [0]);
    runFor(200);
    expect(enemy!.m_hpBar.value).toBeLessThan(enemy!.m_hpBar.max);
    const [shown, copied] = [seen(maps[0]), seen(maps[1])];
    expect(copied.map(({ look }) => look)).toEqual(shown.map(({ look }) => look));
    // A copy may be a step behind.
    const apart = shown.map(({ x, y }, i) => Math.hypot(x - copied[i]!.x, y - copied[i]!.y));
    expect(Math.max(...apart)).toBeLessThan(5);
  });

  test('each looks through his own bag, whatever the other one takes', () => {
    for (let id = 2040; id < 2048; id++) GameData.inst.addRivivuZivoBagDb(0, id, 1, 5);
    GameData.inst.addRivivuZivoBagDb(0, PISTOL, 1, 3);
    const { m_bagList } = beginDuo().huds[0];
    m_bagList.scrollTo(0);
    GameData.inst.addRivivuZivoBagDb(1, PISTOL, 1, 3);
    expect(isInView(m_bagList, 0)).toBe(true);
  });

  test('each keeps his half when the screen gets wider', () => {
    const { huds } = beginDuo();
    stage.fit(1600, 720);
    const halves = huds.map(({ x, width }) => [x, width]);
    stage.fit(1280, 720);
    expect(halves).toEqual([
      [0, 800],
      [800, 800],
    ]);
  });

  test('who falls in one half is gone from both', () => {
    const { maps } = beginDuo();
    const [first] = maps[0].childrenOf(Player);
    const [enemy] = maps[0].childrenOf(Enemy);
    enemy!.moveTo(first!.x + 90, first!.y);
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, [0, 1000]);
    runFor(1500);
    expect(maps.map((map) => map.childrenOf(Enemy).length)).toEqual([9, 9]);
  });

  test('a box that both open in one step is opened by one', () => {
    const { huds, maps } = beginDuo();
    const [first, second] = maps[0].childrenOf(Player);
    const box = maps[0].childrenNamed('mbx')[0]!.boundsInParent();
    for (const player of [first!, second!]) player.moveTo(box.x + 30, box.bottom - 10);
    runFor(50);
    for (const half of [0, 1]) press(`RivivuZivoDuoBattleWnd/gameUI${half}/handBtn`, half + 1);
    for (const finger of [1, 2]) liftFinger(finger);
    expect(huds.map((hud) => hud.m_showBox.selectedPage)).toEqual(['open', 'closed']);
  });

  test('who still looks for boxes is told that the other one takes him home, and shown the way', () => {
    const { huds, maps } = beginDuo();
    const [first] = maps[0].childrenOf(Player);
    const { x, y } = maps[0].getChild('HomePoint')!.boundsInParent();
    first!.moveTo(x + 50, y + 50);
    runFor(350);
    expect(huds.map(({ m_hint }) => m_hint.text)).toEqual(['站着别动，马上就能撤离', '同伴在撤离，一起回家']);
    const ways = maps[1].childrenOf(WayArrow).filter(({ visible }) => visible);
    expect(ways.map(({ m_to }) => m_to.selectedPage)).toEqual(['home']);
  });

  test('whoever fell first gives up and loses his things; the run ends for both', () => {
    for (const role of [0, 1]) GameData.inst.addRivivuZivoBagDb(role, PISTOL, 1, 3);
    beginDuo();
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

test('a beaten boss pays once and strikes no more; an easy run has none, weaker guards and worse things', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.4);
  const worthOf = (map: Component) => {
    const goods = map.getScript(Run)!.boxes.flatMap((box) => box.goods);
    return goods.reduce((sum, { Price }) => sum + Price, 0);
  };
  const before = GameData.inst.RivivuZivoDiamond;
  GameData.inst.RivivuZivoRoleLevel = 12;
  const { m_hpBar } = begin({ mapId: 3, difficulty: 2 });
  const { view } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!;
  const map = view.m_game.childAt(0, Component);
  const [player] = map.childrenOf(Player);
  const [guard] = map.childrenOf(Enemy);
  const worth = worthOf(map);
  const boss = map.childrenOf(Enemy).find((enemy) => enemy.m_hpBar.max === 360_000)!;
  for (let ms = 0; ms < 5000 && m_hpBar.value === m_hpBar.max; ms += 50) {
    boss.moveTo(player!.x + 60, player!.y);
    runFor(50);
  }
  // Just before his second blow.
  runFor(ENEMY_ATTACK_CD - 200);
  const life = m_hpBar.value;
  for (let blow = 0; blow < 3; blow++) EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, 200_000);
  expect(GameData.inst.RivivuZivoDiamond - before).toBe(120);
  click('RivivuZivoBossRewardWnd/okbtn');
  runFor(1000);
  expect([gameClock.paused, m_hpBar.value]).toEqual([false, life]);

  WindowMgr.Instance.closeWindow(WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!);
  begin({ mapId: 3, difficulty: 1 });
  const next = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view.m_game.childAt(0, Component);
  expect(next.childrenOf(Enemy)).toHaveLength(10);
  expect(next.childrenOf(Enemy)[0]!.m_hpBar.max).toBeLessThan(guard!.m_hpBar.max);
  expect(worthOf(next)).toBeLessThan(worth);
});

test('the special box opens for a video, and holds what no other does', () => {
  begin();
  const { view } = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!;
  const map = view.m_game.childAt(0, Component);
  const [player] = map.childrenOf(Player);
  const special = map.childrenOf(BoxSkin)[0]!.boundsInParent();
  player!.moveTo(special.x + 10, special.bottom - 10);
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

test('the special box stands in each place equally often', () => {
  const { length } = createMap(1).childrenNamed('mbx');
  const random = vi.spyOn(Math, 'random');
  const places = Array.from({ length }, (_, i) => {
    random.mockReturnValue((i + 0.5) / length);
    begin();
    const special = onMap().map.childrenOf(BoxSkin)[0]!;
    WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.close();
    return `${special.x}, ${special.y}`;
  });
  expect(new Set(places).size).toBe(length);
});

/** Aslant, or along one wall to the next. In eighths of a turn. */
const INTO_CORNERS = [[1], [3], [5], [7], [0, 2], [0, 6], [4, 2], [4, 6], [2, 0], [2, 4], [6, 0], [6, 4]];

describe.each([1, 2, 3, 4, 5, 6, 7, 8])('on map %i the arrow', (mapId) => {
  const walker = new DisplayObject();
  let map: SchoolMap;
  let ways: PathFinder;
  beforeEach(() => {
    map = new SchoolMap(createMap(mapId));
    ways = new PathFinder(map.view, map.walls);
  });

  /** Straight on, along the walls. */
  const go = (angle: number, steps: number) => {
    const step = { x: Math.cos(angle) * PLAYER_SPEED, y: Math.sin(angle) * PLAYER_SPEED };
    for (let i = 0; i < steps; i++) walk(walker, step.x, step.y, map.walls, pointBoxAt(walker));
  };
  const arrives = (goal: Rectangle) => {
    for (let looks = 0; looks < 60 && !goal.contains(walker.x, walker.y); looks++) {
      const to = ways.nextWaypoint(walker, [goal]);
      if (to) go(Math.atan2(to.y - walker.y, to.x - walker.x), STEPS_BETWEEN_LOOKS);
    }
    return goal.contains(walker.x, walker.y);
  };

  test('leads to each box and home', () => {
    const missed = map.view.childrenNamed('mbx').filter((box) => {
      walker.position.copyFrom(map.startPoint);
      return !arrives(box.boundsInParent()) || !arrives(map.exitArea);
    });
    expect(missed.map(({ name }) => name)).toEqual([]);
  });

  test('leads out of every corner', () => {
    const corners = map.enemyPoints.flatMap((point) =>
      INTO_CORNERS.map((eighths) => {
        walker.position.copyFrom(point);
        for (const eighth of eighths) go((eighth * Math.PI) / 4, 200);
        return { x: walker.x, y: walker.y };
      }),
    );
    const hairAbove = areasNamed(map.view, 'wall')
      .map(({ right, y }) => ({ x: right + 2, y: y - 0.6 }))
      .filter(
        ({ x, y }) =>
          ways.nextWaypoint({ x, y }, [map.exitArea]) && !map.walls.some((wall) => wall.contains(x, y)),
      );
    const held = [...corners, ...hairAbove].filter((corner) => {
      walker.position.copyFrom(corner);
      return !arrives(map.exitArea);
    });
    expect(held).toEqual([]);
  });
});
