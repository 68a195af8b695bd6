/*
 * Plays runs in game time and checks the screen, the saved data and the map. The usual path is to
 * fill the saved bag, open a battle window with startRun or startDuoRun, act through keys, taps or
 * events, advance time with runFor, and read the result. Bag, weapon and level must mostly be set
 * before the run starts, because they decide what the run shows first. Boss tests also fix the
 * random numbers before that. The last block needs no battle window: it walks a lone point over
 * each map to check the path finding.
 */
import type { PointData } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Rectangle } from '#engine';
import { DisplayObject, gameClock, input, runFor, stage } from '#engine';
import { VideoOutcome } from '#platform/VideoGate';
import { GameData } from '#savedata/GameData';
import { areasNamedLike, pointBoxAt } from '#shell/map/boxes';
import { PathFinder } from '#shell/map/PathFinder';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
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
import { RivivuZivoBoss } from '../../../src/games/rivivuZivo/run/actors/RivivuZivoBoss.ts';
import { createMap } from '../../../src/games/rivivuZivo/run/createMap.ts';
import { RivivuZivoDuoBattleWnd } from '../../../src/games/rivivuZivo/run/duo/RivivuZivoDuoBattleWnd.ts';
import { RivivuZivoBattleWnd } from '../../../src/games/rivivuZivo/run/one/RivivuZivoBattleWnd.ts';
import { Run } from '../../../src/games/rivivuZivo/run/Run.ts';
import { SchoolMap } from '../../../src/games/rivivuZivo/run/SchoolMap.ts';
import { singlePlayer } from '../../../src/games/rivivuZivo/SavedPlayer.ts';
import {
  BoxSkin,
  Corpse,
  Enemy,
  Player,
  WayArrow,
} from '../../../src/games/rivivuZivo/ui/GameRivivuZivo.gen.ts';

/** The arrow changes its direction about three times per second. */
const STEPS_PER_ARROW_UPDATE = 18;
/**
 * Key codes of the first player: D walks to the right, J attacks, and K opens a box and then takes
 * its goods.
 */
const KEY_D = 68;
const KEY_J = 74;
const KEY_K = 75;
/**
 * The broom is a melee weapon and the weaker of the two. The pistol is a gun.
 */
const [BROOM, PISTOL] = [3001, 3003];
/** Different goods, enough to make the list of the bag scroll. */
const MANY_GOODS = [2040, 2041, 2042, 2043, 2044, 2045, 2046, 2047] as const;
/**
 * Also the number of presses that it takes to empty an open box.
 */
const GOODS_PER_BOX = 3;
/** The player must stay at the exit for this time. */
const TIME_AT_EXIT_MS = 10_000;
/**
 * The tests compare whole texts, so these must match the hints in the game character by character.
 */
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
/**
 * Returns -1 when the goods are not in the bag.
 */
const rowInBag = (goodsId: number) => GameData.inst.getRivivuZivoBag().findIndex(({ id }) => id === goodsId);
/**
 * Counts pieces rather than stacks, so the result doesn't depend on whether equal goods share a
 * stack. Weapons in the bag count as well.
 */
const carriedGoods = () => GameData.inst.getRivivuZivoBag().reduce((sum, { num }) => sum + num, 0);
const isRunOpen = () => WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd) !== undefined;

/**
 * Returns the part of the window with the controls, after a short time in which the run can set
 * itself up. The default is the easiest run on the first map.
 */
function startRun(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoBattleWnd, data);
  runFor(100);
  return view.m_gameUI;
}

/**
 * Needs an open run and throws without one.
 */
const closeRun = () => WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.close();

/**
 * The map is the first child of its container. In a single-player run, its first player is the one
 * that the keys move.
 */
const mapAndPlayer = () => {
  const map = WindowMgr.Instance.getOpenWindow(RivivuZivoBattleWnd)!.view.m_game.childAt(0, Component);
  return { map, player: map.childrenOf(Player)[0]! };
};

/**
 * Hidden arrows remain children of the map, so counting the children alone would not show what the
 * player sees.
 */
const visibleArrowsOn = (map: Component) => map.childrenOf(WayArrow).filter(({ visible }) => visible);

/**
 * Calls the handler of the list directly instead of tapping. Tests in which the touch itself
 * matters use tapAt.
 */
const pressRow = (list: List, row: number) => list.onClickRow?.(list.rowAt(row)!, row);

/**
 * No time passes between the two events, so this is a short press, not a held key.
 */
function tapKey(key: number): void {
  input.keyDown(key);
  input.keyUp(key);
}

/** Walks to the right until the condition is true. */
function walkUntil(isDone: () => boolean): void {
  input.keyDown(KEY_D);
  // Stops after 10 seconds of game time, so a condition that never becomes true fails the test
  // instead of blocking it.
  for (let ms = 0; ms < 10_000 && !isDone(); ms += 50) runFor(50);
  // The key must be released in any case, or the player would walk on during the rest of the test.
  input.keyUp(KEY_D);
  expect(isDone()).toBe(true);
}

/**
 * A row counts as visible when its middle is inside the list. A row that doesn't exist gets -1 and
 * therefore counts as hidden.
 */
const isInView = (list: List, row: number) => {
  const y = list.rowAt(row)?.middleIn(list).y ?? -1;
  return y > 0 && y < list.height;
};

/**
 * The key with which the second player walks to the right.
 */
const RIGHT_ARROW = 39;

/**
 * Each player has their own controls and their own picture of the map. Index 0 belongs to the
 * first player in both results.
 */
function startDuoRun(data = { mapId: 1, difficulty: 1 }) {
  const { view } = WindowMgr.Instance.openWindow(RivivuZivoDuoBattleWnd, data);
  runFor(100);
  const huds = [view.m_gameUI0, view.m_gameUI1] as const;
  const maps = huds.map((hud) => hud.m_game.childAt(0, Component)) as [Component, Component];
  return { huds, maps };
}

/**
 * Far more than the hit points of a player at level 1 or of an ordinary enemy on the first map.
 */
const DEADLY_DAMAGE = 1000;
/**
 * Tells the goods apart by id: 10004 can be exchanged for a skin, while 2040 can only be sold.
 */
const isExchangeableForSkin = ({ ID }: { readonly ID: number }) => ID > 10_000;
/** The only box that the player can't open without a video. */
const specialBoxOn = (map: Component) => map.getScript(Run)!.boxes.find(({ isLocked }) => isLocked)!;
/**
 * Names no player, which is enough with one player. With two players, the event also carries the
 * index of its target.
 */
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
    // The second run starts with the goods of the first, so the expected number is 3 and then 6.
    for (const run of [1, 2]) {
      const hud = startRun();
      // The button appears as soon as a box is within reach. On this map, a box and then the exit
      // lie to the right of the start.
      walkUntil(() => hud.m_handBtn.visible);
      // The first press opens the box, the others take the goods.
      for (let press = 0; press < 1 + GOODS_PER_BOX; press++) tapKey(KEY_K);
      walkUntil(() => hud.m_home.selectedPage === 'inside');
      // The extra 200 ms make sure that the ten seconds are really over.
      runFor(TIME_AT_EXIT_MS + 200);

      expect({ isRunOpen: isRunOpen(), goods: carriedGoods() }).toEqual({
        isRunOpen: false,
        goods: run * GOODS_PER_BOX,
      });
    }
  });

  test('the run goes on until the player has stayed at the exit for ten seconds', () => {
    const hud = startRun();
    walkUntil(() => hud.m_home.selectedPage === 'inside');

    // Checks both sides of the limit: after 9.8 seconds the run is still open, and 0.4 seconds
    // later, at 10.2 seconds, it is closed.
    runFor(TIME_AT_EXIT_MS - 200);
    expect(isRunOpen()).toBe(true);

    runFor(400);
    expect(isRunOpen()).toBe(false);
  });

  describe('with a pistol at the end of a long bag', () => {
    const [GOODS_AT_TOP] = MANY_GOODS;
    // Runs after the outer beforeEach, so startGame can't remove these goods again. The pistol
    // comes last and is thus in the bottom row.
    beforeEach(() => {
      for (const id of MANY_GOODS) addGoodsToBag(id);
      addGunToBag(PISTOL);
    });
    // The bag is too long to show both ends, so these two values tell to which end it is scrolled.
    const visibleEndsOf = (bagList: List) => ({
      top: isInView(bagList, rowInBag(GOODS_AT_TOP)),
      pistol: isInView(bagList, rowInBag(PISTOL)),
    });

    test('the bag keeps showing the recommended weapon when the player finds goods', () => {
      const { m_bagList, m_hint } = startRun();
      expect(m_hint.text).toBe(HINTS.takeWeapon);
      expect(visibleEndsOf(m_bagList)).toEqual({ top: false, pistol: true });

      // One more piece of the goods in the first row. Without the recommended weapon, the bag
      // would scroll up to it.
      addGoodsToBag(GOODS_AT_TOP);

      expect(visibleEndsOf(m_bagList)).toEqual({ top: false, pistol: true });
    });

    test('the bag scrolls to new goods when the player already holds the pistol', () => {
      const { m_bagList, m_hint } = startRun();
      // Once the player holds the pistol, no better weapon is left to recommend, so nothing keeps
      // the bag at the bottom.
      pressRow(m_bagList, rowInBag(PISTOL));
      runFor(50);
      expect(GameData.inst.RivivuZivoWeapon).toBe(PISTOL);
      expect(m_hint.text).not.toBe(HINTS.takeWeapon);

      addGoodsToBag(GOODS_AT_TOP);
      runFor(50);

      expect(visibleEndsOf(m_bagList)).toEqual({ top: true, pistol: false });
    });
  });

  test('when the player equips a worse weapon, the bag scrolls to the better one', () => {
    addMeleeWeaponToBag(BROOM);
    for (const id of MANY_GOODS) addGoodsToBag(id);
    addGunToBag(PISTOL);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    const { m_bagList } = startRun();
    // Moves the pistol out of view. The next line makes sure of that, since the test would prove
    // nothing if the pistol were visible all the time.
    m_bagList.scrollTo(rowInBag(BROOM));
    expect(isInView(m_bagList, rowInBag(PISTOL))).toBe(false);

    // Takes the broom in hand, which makes the pistol the better weapon again.
    pressRow(m_bagList, rowInBag(BROOM));

    expect(GameData.inst.RivivuZivoWeapon).toBe(BROOM);
    expect(isInView(m_bagList, rowInBag(PISTOL))).toBe(true);
  });

  test('only the held weapon is highlighted in the bag, even when other goods are pressed', () => {
    addGoodsToBag(MANY_GOODS[0]);
    addMeleeWeaponToBag(BROOM);
    const { m_bagList } = startRun();
    // A real tap, because the touch itself could change the state of the row's button.
    const tapInBag = (id: number) => tapAt(m_bagList.rowAt(rowInBag(id))!.middleIn(stage));
    const stateInBag = (id: number) => m_bagList.rowAt(rowInBag(id))?.getController('button')?.selectedPage;

    // The first tap puts the broom into the player's hand.
    for (const tappedItem of [BROOM, MANY_GOODS[0]]) {
      tapInBag(tappedItem);
      expect({ broom: stateInBag(BROOM), goods: stateInBag(MANY_GOODS[0]) }).toEqual({
        broom: 'selected',
        goods: 'up',
      });
    }
  });

  test('a gun is recommended instead of a sword when it is at least 1.5 times as strong', () => {
    const [katana, slightlyStrongerGun, muchStrongerGun] = [3008, 3009, 3010];
    // The sword is only in the hand, not in the bag, so the guns are the only weapons that could
    // be recommended.
    GameData.inst.RivivuZivoWeapon = katana;

    addGunToBag(slightlyStrongerGun);
    const { m_hint } = startRun();
    // The first gun is stronger than the sword, but by less than the factor of 1.5, so the hint
    // still leads to a box.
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

    // Places the enemy so close that it is in range.
    map.childrenOf(Enemy)[0]!.moveTo(player.x + 60, player.y);
    runFor(500);

    expect(m_hint.text).toBe(HINTS.fight);
    // The arrow to the next box would distract from the fight, so it must be hidden.
    expect(visibleArrowsOn(map)).toHaveLength(0);
  });

  test('corpses and damage numbers appear at the given position if the event contains no character', () => {
    startRun();
    const { map } = mapAndPlayer();

    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_DEATH, [700, 500]);
    EventBus.Send(EventNames.MVC_RivivuZivo_SHOW_HURT, [600, 500, 7]);

    // New children go to the end of the map, in the order of the two events: the corpse first,
    // then the numbers.
    const [corpse, damageNumbers] = map.children.slice(-2);
    expect(corpse).toBeInstanceOf(Corpse);
    expect(corpse?.x).toBe(700);
    // The map gets a container for the damage numbers, so the position is that of the first child
    // in it.
    expect(damageNumbers?.children[0]?.x).toBe(600);
  });

  test('the player turns to the enemy when attacking', () => {
    startRun();
    const { player, map } = mapAndPlayer();
    // To the left of the player, so the attack has to turn the player around.
    map.childrenOf(Enemy)[0]!.moveTo(player.x - 100, player.y);

    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK);

    // The value -1 mirrors the figure, which then looks to the left.
    expect(player.m_skin.scaleX).toBe(-1);
  });

  test('the panel of an open box never covers the player', () => {
    // On this map, the panel must open below the player at some boxes, because there is no space above.
    const hud = startRun({ mapId: 2, difficulty: 1 });
    const { player, map } = mapAndPlayer();
    const panel = hud.m_boxComp;
    const ROUNDING_ERROR_PX = 1;
    // Two areas overlap vertically when their middles are closer than half the sum of their
    // heights. With heights of 100 and 200, they touch at a distance of 150. A distance of 149.5
    // still counts as touching because of the tolerance, and 148 counts as covered.
    const isPanelOverPlayer = () => {
      const distance = Math.abs(player.middleIn(hud).y - panel.middleIn(hud).y);
      return distance < (player.height + panel.height) / 2 - ROUNDING_ERROR_PX;
    };

    // The locked box is left out, because it opens only after a video.
    const ordinaryBoxes = map.getScript(Run)!.boxes.filter(({ isLocked }) => !isLocked);
    // Without any boxes, the loop would check nothing and the test would still pass.
    expect(ordinaryBoxes.length).toBeGreaterThan(0);
    for (const { rect: areaToOpenBox } of ordinaryBoxes) {
      // Just inside the upper edge of the area, in the middle of its width.
      player.moveTo(areaToOpenBox.x + areaToOpenBox.width / 2, areaToOpenBox.y + 2);
      runFor(50);
      tapKey(KEY_K);

      expect(hud.m_showBox.selectedPage).toBe('open');
      expect(isPanelOverPlayer()).toBe(false);
    }
  });

  test.each([
    {
      method: 'by touch',
      openBox: () => click('RivivuZivoBattleWnd/handBtn'),
      // Row 0 each time: goods that were taken leave the list, and the next ones move up.
      takeGoods: (goodsInBox: List) => pressRow(goodsInBox, 0),
    },
    { method: 'with a single key', openBox: () => tapKey(KEY_K), takeGoods: () => tapKey(KEY_K) },
  ])('the player can open a box and take all its goods $method', ({ openBox, takeGoods }) => {
    const hud = startRun();
    const { m_list: goodsInBox } = hud.m_boxComp;
    walkUntil(() => hud.m_handBtn.visible);

    openBox();
    // Checks the list before each piece is taken, so the count must go 3, 2, 1.
    for (let remainingGoods = GOODS_PER_BOX; remainingGoods > 0; remainingGoods--) {
      expect(goodsInBox.count).toBe(remainingGoods);
      takeGoods(goodsInBox);
    }

    expect(carriedGoods()).toBe(GOODS_PER_BOX);
    // The panel closes by itself with the last piece, without a further press.
    expect(hud.m_showBox.selectedPage).toBe('closed');
  });

  test.each([
    ['thumb', () => press('RivivuZivoBattleWnd/atkBtn'), () => liftFinger()],
    ['key', () => input.keyDown(KEY_J), () => input.keyUp(KEY_J)],
  ])('the player keeps attacking while the %s is held down', (_, pressAttack, releaseAttack) => {
    startRun();
    let attacks = 0;
    // Counts attacks by their sound. The mock also replaces the playback, so no sound is played.
    vi.spyOn(SoundMgr.instance, 'playSound').mockImplementation((name) => {
      if (name === 'RivivuZivo/atk') attacks++;
    });

    pressAttack();
    runFor(10 * PLAYER_ATTACK_CD);
    // Ten cooldowns give about ten attacks. One is allowed to be missing, because the last can
    // fall just after the end of the period.
    expect(attacks).toBeGreaterThanOrEqual(9);

    releaseAttack();
    // Counting starts again after the release, so only attacks that come too late would be seen.
    attacks = 0;
    runFor(10 * PLAYER_ATTACK_CD);
    expect(attacks).toBe(0);
  });

  test('a player without hit points cannot leave through the exit', () => {
    const hud = startRun();
    walkUntil(() => hud.m_home.selectedPage === 'inside');

    // More than all hit points: with 100 at level 1, a hit of 130 leaves -30. The bar is not
    // limited to 0, which the last check uses.
    const damage = HP_PER_ROLE_LEVEL + 30;
    hitPlayers(damage);
    // If the video is closed early, the player isn't revived, but the run continues.
    endVideosAtOnce(VideoOutcome.ClosedEarly);
    click('RivivuZivoReviveWnd/relifebtn');
    // Longer than the ten seconds at the exit, so a living player would have left by now.
    runFor(TIME_AT_EXIT_MS + 2000);

    expect(isRunOpen()).toBe(true);
    expect(gameClock.paused).toBe(false);
    expect(hud.m_hpBar.value).toBe(HP_PER_ROLE_LEVEL - damage);
  });

  test('the player has full hit points after watching a video to revive', () => {
    const hud = startRun();
    // Without an argument, the videos count as watched to the end.
    endVideosAtOnce();

    hitPlayers(HP_PER_ROLE_LEVEL + 30);
    click('RivivuZivoReviveWnd/relifebtn');
    runFor(500);

    expect(hud.m_hpBar.value).toBe(HP_PER_ROLE_LEVEL);
    // The game pauses for the defeat and must go on after the revival.
    expect(gameClock.paused).toBe(false);
    expect(WindowMgr.Instance.hasOpenWindow()).toBe(false);
  });

  test('a defeated player who gives up loses the weapon and the bag, and the run ends', () => {
    addGunToBag(PISTOL);
    GameData.inst.RivivuZivoWeapon = PISTOL;
    startRun();

    // Exactly as much as the player has. The defeat must already come at 0, not only below it.
    const allHp = HP_PER_ROLE_LEVEL;
    hitPlayers(allHp);
    click('RivivuZivoReviveWnd/homeBtn');
    runUntilPressable('RivivuZivoFailWnd/okbtn');
    // The loss is saved before the player confirms the window, so leaving the game at this point
    // would not keep the bag.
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
  // Indexes of the players in the saved data, in the events and in the results of startDuoRun.
  const [FIRST, SECOND] = [0, 1] as const;

  // The same as the helpers at the top of the file, but with the index of the player whose bag
  // gets the goods.
  const addGoodsToBagOf = (player: number, id: number) =>
    GameData.inst.addRivivuZivoBagDb(player, id, 1, RivivuZivoItemType.Sell);
  const addGunToBagOf = (player: number, id: number) =>
    GameData.inst.addRivivuZivoBagDb(player, id, 1, RivivuZivoItemType.YC);

  /** Direction, hit points and clothes of a character. */
  const lookOf = (actor: Player | Enemy) => ({
    facing: actor.m_skin.scaleX,
    ...(actor instanceof Enemy && { hp: actor.m_hpBar.value, clothes: actor.m_tx.selectedIndex }),
  });
  // Both halves list their characters in the same order, so an index refers to the same character
  // on both maps.
  const charactersOn = (map: Component) => [...map.childrenOf(Player), ...map.childrenOf(Enemy)];

  /** Moves an enemy next to the first player, and returns both. */
  function placeEnemyNextToFirstPlayer(map: Component) {
    const [player, enemy] = [map.childrenOf(Player)[0]!, map.childrenOf(Enemy)[0]!];
    enemy.moveTo(player.x + 90, player.y);
    return { player, enemy };
  }

  test('players who own all skins only in the single-player mode still find goods to exchange for skins', () => {
    // The two-player mode has its own saved players. Their missing skins must decide what the box
    // contains, not those of this player.
    for (const { ID } of TableMgr.inst.sys_RivivuZivoRoleSkin.getArr()) singlePlayer.addSkin(ID);

    const { maps } = startDuoRun();

    const { goods } = specialBoxOn(maps[0]);
    // Needed as well, because the check of every item would also pass for an empty box.
    expect(goods).toHaveLength(GOODS_PER_BOX);
    expect(goods.every(isExchangeableForSkin)).toBe(true);
  });

  test('the keys of the second player move only this player', () => {
    const { maps } = startDuoRun();
    const [first, second] = maps[0].childrenOf(Player);
    const [firstStartX, secondStartX] = [first!.x, second!.x];

    holdKeys(500, RIGHT_ARROW);

    // Compared exactly: the first player must not move at all.
    expect(first!.x).toBe(firstStartX);
    expect(second!.x).toBeGreaterThan(secondStartX + 100);
  });

  test('both halves of the screen show the same characters at the same positions', () => {
    GameData.inst.setRivivuZivoWeaponDb(FIRST, PISTOL);
    const { maps } = startDuoRun();
    // The second player leaves the start point.
    holdKeys(500, RIGHT_ARROW);
    const { enemy } = placeEnemyNextToFirstPlayer(maps[0]);
    // Lets the second half take over the new position of the enemy before the attack.
    runFor(20);

    // A wounded enemy must look the same on both halves, too.
    EventBus.Send(EventNames.MVC_RivivuZivo_ATTACK, [FIRST]);
    runFor(200);
    // Makes sure that the hit has landed. With full bars, the comparison would not show whether
    // wounds are copied.
    expect(enemy.m_hpBar.value).toBeLessThan(enemy.m_hpBar.max);

    const [originals, copies] = [charactersOn(maps[0]), charactersOn(maps[1])];
    expect(copies.map(lookOf)).toEqual(originals.map(lookOf));
    // The copy can be one step behind.
    const distances = originals.map(({ x, y }, i) => Math.hypot(x - copies[i]!.x, y - copies[i]!.y));
    expect(Math.max(...distances)).toBeLessThan(5);
  });

  test('the bag of one player does not scroll when the other player gets a weapon', () => {
    for (const id of MANY_GOODS) addGoodsToBagOf(FIRST, id);
    // The first player also has a pistol. Otherwise, their bag would have no weapon to scroll to.
    addGunToBagOf(FIRST, PISTOL);
    const { m_bagList } = startDuoRun().huds[FIRST];
    const topRow = 0;
    // The pistol is at the bottom. If the bag reacted to the weapon of the other player, it would
    // jump down to it.
    m_bagList.scrollTo(topRow);

    addGunToBagOf(SECOND, PISTOL);

    expect(isInView(m_bagList, topRow)).toBe(true);
  });

  test("each player's half of the screen grows with the screen", () => {
    const { huds } = startDuoRun();

    // The width grows from 1280 to 1600, so each half must grow from 640 to 800.
    stage.fit(1600, 720);
    const [left, right] = huds.map(({ x, width }) => ({ x, width }));
    // The stage is shared, so it gets its old size back before the checks. A failing check then
    // can't affect later tests.
    stage.fit(1280, 720);

    expect(left).toEqual({ x: 0, width: 800 });
    expect(right).toEqual({ x: 800, width: 800 });
  });

  test('a dead enemy disappears from both halves of the screen', () => {
    const { maps } = startDuoRun();
    placeEnemyNextToFirstPlayer(maps[0]);

    // The first player deals the damage. The enemy next to this player is the only one that is
    // sure to be in reach.
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, [0, DEADLY_DAMAGE]);
    // The body needs some time to disappear.
    runFor(1500);

    for (const map of maps) expect(map.childrenOf(Enemy)).toHaveLength(ENEMY_COUNT - 1);
  });

  test('only one player gets the box when both open it at the same time, and can close it again', () => {
    const { huds, maps } = startDuoRun();
    const box = maps[0].childrenNamedLike('mbx')[0]!.boundsInParent();
    // Puts both players into the area of the same box, so that both get the button.
    for (const player of maps[0].childrenOf(Player)) player.moveTo(box.x + 30, box.bottom - 10);
    runFor(50);

    const [firstFinger, secondFinger] = [1, 2];
    // Both fingers are down before one is lifted, so the presses overlap as they would with two
    // people at one screen.
    press('RivivuZivoDuoBattleWnd/gameUI0/handBtn', firstFinger);
    press('RivivuZivoDuoBattleWnd/gameUI1/handBtn', secondFinger);
    liftFinger(firstFinger);
    liftFinger(secondFinger);

    // The first press gets the box, and the second must not open the panel for the other player.
    expect(huds.map((hud) => hud.m_showBox.selectedPage)).toEqual(['open', 'closed']);

    click('RivivuZivoDuoBattleWnd/gameUI0/boxComp/closeBtn');
    expect(huds[FIRST].m_showBox.selectedPage).toBe('closed');
  });

  test('the hint sends a player to the exit when the other player is already there', () => {
    const { huds, maps } = startDuoRun();
    const exit = maps[0].getChild('HomePoint')!.boundsInParent();
    const [playerAtExit] = maps[0].childrenOf(Player);

    playerAtExit!.moveTo(exit.x + 50, exit.y + 50);
    // The arrow changes about every 333 ms, so 350 ms include at least one update.
    runFor(350);

    expect(huds.map(({ m_hint }) => m_hint.text)).toEqual([HINTS.stayAtExit, HINTS.followPartner]);
    // Each half shows only the arrow for its own player, so the partner's arrow is on the second
    // map.
    const arrowsOfPartner = visibleArrowsOn(maps[SECOND]);
    expect(arrowsOfPartner.map(({ m_to }) => m_to.selectedPage)).toEqual(['home']);
  });

  test('if one of two defeated players gives up, the run ends for both, but only this player loses the bag', () => {
    for (const player of [FIRST, SECOND]) addGunToBagOf(player, PISTOL);
    startDuoRun();
    const killPlayer = (player: number) =>
      EventBus.Send(EventNames.MVC_RivivuZivo_ENEMY_ATTACK, [DEADLY_DAMAGE, player]);

    // The order matters: the player who is defeated first is the one who gets the question.
    killPlayer(SECOND);
    killPlayer(FIRST);
    // Only the player who was defeated first, here the second one, is asked and gives up.
    click('RivivuZivoReviveWnd/homeBtn');
    click('RivivuZivoFailWnd/okbtn');
    runFor(300);

    expect(WindowMgr.Instance.getOpenWindow(RivivuZivoDuoBattleWnd)).toBeUndefined();
    expect(gameClock.paused).toBe(false);

    // The first player was defeated too, but didn't give up, and therefore keeps the pistol.
    expect(GameData.inst.getRivivuZivoBagDb(FIRST)).toHaveLength(1);
    expect(GameData.inst.getRivivuZivoBagDb(SECOND)).toHaveLength(0);
  });
});

/**
 * Values for the difficulty of a run. They are also factors in the strength and the reward of a
 * boss.
 */
const [EASY, DIFFICULT] = [1, 2];
/** Level at which the player has more hit points than a boss takes with one attack. */
const LEVEL_TO_SURVIVE_BOSS = 12;

/** A boss appears in half of the difficult runs: if the random number is below 0.5. */
const allowBosses = () => vi.spyOn(Math, 'random').mockReturnValue(0.4);

test('a difficult run has a boss, stronger enemies and more valuable goods than an easy one', () => {
  const mapId = 3;
  const bossBaseHp = 10_000;
  // The constant random number also makes both runs choose in the same way, so the differences
  // come from the difficulty.
  allowBosses();
  // Adds up the prices in all boxes. Bosses stand behind the ordinary enemies in the list, so the
  // part after the first ENEMY_COUNT entries contains only them.
  const startAndDescribeRun = (difficulty: number) => {
    startRun({ mapId, difficulty });
    const { enemies, boxes } = mapAndPlayer().map.getScript(Run)!;
    const goods = boxes.flatMap((box) => box.goods);
    return {
      hpOfBosses: enemies.slice(ENEMY_COUNT).map((boss) => boss.m_hpBar.max),
      enemyHp: enemies[0]!.m_hpBar.max,
      valueOfGoods: goods.reduce((sum, { Price }) => sum + Price, 0),
    };
  };

  const easyRun = startAndDescribeRun(EASY);
  // The easy run must be gone before the next one starts, or the helper could find the wrong
  // window.
  closeRun();
  const difficultRun = startAndDescribeRun(DIFFICULT);

  expect(easyRun.hpOfBosses).toEqual([]);
  // On map 3 with difficulty 2, this is 10,000 × 6² = 360,000.
  expect(difficultRun.hpOfBosses).toEqual([bossBaseHp * (mapId * DIFFICULT) ** 2]);
  expect(difficultRun.enemyHp).toBeGreaterThan(easyRun.enemyHp);
  expect(difficultRun.valueOfGoods).toBeGreaterThan(easyRun.valueOfGoods);
});

/** Starts a difficult run in which a boss stands next to the player. The player survives its attacks. */
function startBossFight(mapId: number) {
  // Random numbers and level must be set before the run starts, because it creates the boss and
  // the player's hit points then.
  allowBosses();
  GameData.inst.RivivuZivoRoleLevel = LEVEL_TO_SURVIVE_BOSS;
  const { m_hpBar: playerHp } = startRun({ mapId, difficulty: DIFFICULT });
  const { map, player } = mapAndPlayer();
  // A boss is an Enemy as well, so only its script tells it apart from the others.
  const boss = map.childrenOf(Enemy).find((enemy) => enemy.getScript(RivivuZivoBoss))!;
  boss.moveTo(player.x + 60, player.y);
  return { boss, player, playerHp };
}

/** Kills the boss with the second of three hits. */
function killBossAndHitAgain(boss: Enemy): void {
  // The first hit leaves 1 hit point, the second brings the boss to 0, and the third hits it when
  // it is already dead.
  for (const damage of [boss.m_hpBar.max - 1, 1, 1])
    EventBus.Send(EventNames.MVC_RivivuZivo_PLAYER_ATTACK, damage);
}

test('the player gets diamonds for a boss only once, even if it is hit again after its death', () => {
  const mapId = 3;
  const { boss } = startBossFight(mapId);
  const diamondsBefore = GameData.inst.RivivuZivoDiamond;

  killBossAndHitAgain(boss);

  // On map 3 with difficulty 2, this is 6 times the base. A second payment would double it.
  const reward = BOSS_DIAMOND_BASE * mapId * DIFFICULT;
  expect(GameData.inst.RivivuZivoDiamond).toBe(diamondsBefore + reward);
});

test('a dead boss does not attack anymore', () => {
  const { boss, player, playerHp } = startBossFight(3);
  const hasBossAttacked = () => playerHp.value < playerHp.max;
  // Puts the boss back next to the player in each step, because it could have moved away. The loop
  // ends within 50 ms of the first attack, so the time of the next one is known well enough.
  for (let ms = 0; ms < 5000 && !hasBossAttacked(); ms += 50) {
    boss.moveTo(player.x + 60, player.y);
    runFor(50);
  }
  expect(hasBossAttacked()).toBe(true);
  const hpAfterAttack = playerHp.value;

  // The boss dies shortly before its next attack.
  runFor(ENEMY_ATTACK_CD - 200);
  killBossAndHitAgain(boss);
  click('RivivuZivoBossRewardWnd/okbtn');
  // Long enough for the attack that was due about 200 ms after the death of the boss.
  runFor(1000);

  // With a paused game no attack could happen, and the next check would prove nothing.
  expect(gameClock.paused).toBe(false);
  expect(playerHp.value).toBe(hpAfterAttack);
});

test('a video opens the special box, which contains goods for a new skin', () => {
  const { m_showBox, m_boxComp } = startRun();
  const { map, player } = mapAndPlayer();
  const { rect: areaToOpenBox } = specialBoxOn(map);
  // A point inside the area of the box, near its lower left corner.
  player.moveTo(areaToOpenBox.x + 10, areaToOpenBox.bottom - 10);
  runFor(50);

  // The video takes one second, which leaves time to check that the box is still closed meanwhile.
  makeNextVideoLast(1000);
  click('RivivuZivoBattleWnd/handBtn');
  expect(m_showBox.selectedPage, 'box during the video').toBe('closed');
  runFor(1100);
  expect(m_showBox.selectedPage, 'box after the video').toBe('open');

  pressRow(m_boxComp.m_list, 0);
  // The bag was empty before, so its first entry is what came out of the box.
  const [goods] = GameData.inst.getRivivuZivoBag();
  expect(isExchangeableForSkin({ ID: goods!.id })).toBe(true);
});

test('at the start of a run, the special box can take the place of any ordinary box', () => {
  // A map without a run still has all its ordinary boxes, so it gives the positions to compare
  // with.
  const ordinaryBoxes = createMap(1).childrenNamedLike('mbx');
  const random = vi.spyOn(Math, 'random');

  // With 12 boxes and i = 3, the number is 3.5 / 12 ≈ 0.29, which times 12 is 3.5 and rounds down
  // to 3. The added half keeps rounding errors away from the borders between two boxes.
  const specialBoxPositions = ordinaryBoxes.map((_, i) => {
    // With this number, the random choice falls on the box with index i.
    random.mockReturnValue((i + 0.5) / ordinaryBoxes.length);
    startRun();
    const { x, y } = mapAndPlayer().map.childrenOf(BoxSkin)[0]!;
    // Each choice needs a new run, and the helper must not find the previous one.
    closeRun();
    return { x, y };
  });

  // The positions must match in order too, so each random number led to a different box.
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
  // Has a position but is on no map, so it can be placed anywhere without starting a run.
  const walker = new DisplayObject();
  let map: SchoolMap;
  let pathFinder: PathFinder;
  beforeEach(() => {
    // Built anew for each test, together with the path finder, which needs the view and the walls
    // of the same map.
    map = new SchoolMap(createMap(mapId));
    pathFinder = new PathFinder(map.view, map.walls);
  });

  /** Walks in one direction and slides along walls. */
  const walkStraight = (angle: number, steps: number) => {
    // Splits the speed into its two directions. The angle 0 points to the right, and a quarter
    // turn points down, since y grows downwards.
    const step = { x: Math.cos(angle) * PLAYER_SPEED, y: Math.sin(angle) * PLAYER_SPEED };
    for (let i = 0; i < steps; i++) walk(walker, step.x, step.y, map.walls, pointBoxAt(walker));
  };
  /** Follows the arrow, and returns whether it leads to the goal. */
  const followArrowTo = (goal: Rectangle) => {
    // Allows 60 updates of 18 steps, which is 1080 steps in all. A walker that circles or gets
    // stuck thus ends with false.
    for (let updates = 0; updates < 60 && !goal.contains(walker.x, walker.y); updates++) {
      // The direction stays fixed until the next update, as in a run, so the walker can pass the
      // waypoint or slide along a wall. Without a waypoint it stays where it is.
      const waypoint = pathFinder.nextWaypoint(walker, [goal]);
      if (waypoint)
        walkStraight(Math.atan2(waypoint.y - walker.y, waypoint.x - walker.x), STEPS_PER_ARROW_UPDATE);
    }
    return goal.contains(walker.x, walker.y);
  };

  test('the arrow leads to each box and from there to the exit', () => {
    const missedBoxes = map.view.childrenNamedLike('mbx').filter((box) => {
      // Each box is tried from the start of the map, not from where the previous walk ended.
      walker.position.copyFrom(map.startPoint);
      const isBoxReached = followArrowTo(box.boundsInParent());
      // Goes on from the place where the first walk ended, which is the box if it was reached.
      const isExitReached = followArrowTo(map.exitArea);
      return !isBoxReached || !isExitReached;
    });

    // Compares names, so a failure shows which boxes can't be reached.
    expect(missedBoxes.map(({ name }) => name)).toEqual([]);
  });

  /** Walks from all positions of enemies into the corners around them. */
  const findCorners = (): PointData[] =>
    map.enemyPoints.flatMap((start) =>
      WALKS_INTO_CORNERS.map((eighths) => {
        walker.position.copyFrom(start);
        // An eighth of a turn is π / 4, so [0, 2] means 200 steps to the right and then 200 down.
        // The steps along a wall are what brings the walker into the corner.
        for (const eighth of eighths) walkStraight((eighth * Math.PI) / 4, 200);
        return { x: walker.x, y: walker.y };
      }),
    );

  /** Points at the upper right ends of walls, hardly outside of the wall. */
  const findWallEnds = (): PointData[] => {
    // Another wall can cover the end of a wall, and a player could never stand there.
    const isInsideWall = ({ x, y }: PointData) => map.walls.some((wall) => wall.contains(x, y));
    return areasNamedLike(map.view, 'wall')
      .map(({ right, y }) => ({ x: right + 2, y: y - 0.6 }))
      .filter((point) => !isInsideWall(point) && pathFinder.nextWaypoint(point, [map.exitArea]));
  };

  test('the arrow leads to the exit from every corner and wall end', () => {
    // Tries each point on its own, with the walker placed exactly there, and keeps those from
    // which the exit isn't reached.
    const stuckPoints = [...findCorners(), ...findWallEnds()].filter((point) => {
      walker.position.copyFrom(point);
      return !followArrowTo(map.exitArea);
    });

    // Compares the points themselves, so a failure shows where on the map the walker gets stuck.
    expect(stuckPoints).toEqual([]);
  });
});
