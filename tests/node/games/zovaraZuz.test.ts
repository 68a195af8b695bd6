/*
 * Tests two games that come from one package: in ZovaraZuz the player fights beasts and eats
 * pellets, in VadidUzira the player trains by clicking buttons. Each test first opens its game,
 * directly or through a helper, then acts by taps, keys or events and lets game time pass before
 * it looks at the result. The state lives in the singletons `eater` and `clicker`, which tests
 * read and also change to skip long preparation. Expected numbers are mostly computed from the
 * game's tables and the values of a new player, so they follow a change of a table row.
 */
import { expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { input, runFor, STEP_MS, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/zovaraZuz/content/package.ts';
import '../../../src/games/zovaraZuz/launch.ts';
import { CAPTION_COLORS } from '../../../src/games/zovaraZuz/shared/FightWarning.ts';
import { FightOutcome } from '../../../src/games/zovaraZuz/shared/fightOutcome.ts';
import type { BagEntry } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ZovaraZuzEvents } from '../../../src/games/zovaraZuz/shared/ZovaraZuzEvents.ts';
import type {
  map1,
  TitleHpItem,
  VadidUziraGameWnd as VadidUziraGameView,
} from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { enemy, treasureChest, WayArrow } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraData.ts';
import { VadidUziraGameWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import { VadidUziraItemWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraItemWnd.ts';
import { DiscardWnd } from '../../../src/games/zovaraZuz/zovaraZuz/DiscardWnd.ts';
import { EatingShopWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingShopWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';
import { ZovaraZuzGame } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';

/**
 * Coins, pellets and chests appear after the death animation, so a test must wait this long before
 * it looks for them.
 */
const DEATH_DURATION_MS = 400;
const WINDOW_OPENING_MS = 500;
/**
 * An attack area large enough to hit whatever is on the map, so a test doesn't have to aim.
 */
const WHOLE_MAP = { x: 0, y: 0, width: 10_000, height: 10_000 };
const KEY = { A: 65, D: 68, K: 75, L: 76, S: 83, W: 87 } as const;

/**
 * Read while the module loads, before a test has started a game.
 */
const { mouseProp, soulPellet, soulPelletEating, UpClickEnemy, weaponEating, ZovaraZuzEnemy } = TableMgr.inst;

const latestTip = () => Tips.tipsList.at(-1)?.text;
/**
 * Converts the middle of the object to stage coordinates, because the finger touches the screen
 * and not the object itself. A missing object throws here, so the test fails at the tap and not at
 * a later check.
 */
const tap = (object: DisplayObject | null | undefined) => tapAt(object!.middleIn(stage));

// ---- ZovaraZuz: the player eats pellets to become stronger

const eater = ZovaraZuzData.inst;
const NEW_EATER = { hp: 200, attack: 10, damageFactor: 1 } as const;
const CHEST_ID = 23;
const DAMAGE_PILL = { id: 21, addedFactor: 0.1 } as const;
const firstBeast = ZovaraZuzEnemy.getData(1)!;
const FIRST_SWORD_ID = 1;
const secondSword = weaponEating.getData(2)!;
const thirdSword = weaponEating.getData(3)!;
const [firstPellet, secondPellet] = [soulPelletEating.getData(1)!, soulPelletEating.getData(2)!];

const eaterView = () => WindowMgr.Instance.getOpenWindow(ZovaraZuzGame)!.view;
/**
 * Looked up on each call, because a teleport replaces the map and a stored one would be outdated.
 */
const eaterMap = () => eaterView().m_Scene.children[0] as map1;
const beastsOnMap = () => eaterMap().m_Box.childrenOf(enemy);
const chestsOnMap = () => eaterMap().m_Box.childrenOf(treasureChest);

function openEater() {
  startGame('ZovaraZuz', content);
  return eaterView();
}

/** Presses the stone circle of a beast. */
function callBeast(beastId: number): void {
  const [circle] = eaterMap().children.filter(({ name }) => name === `enemy${beastId}`);
  tap(circle);
}

/**
 * The bus passes the array on as arguments: first the area, then the damage. The other game has an
 * extra argument in between, see `hitAllEnemies`.
 */
const hitAllBeasts = (damage: number) =>
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, damage]);

/** Calls this number of weak beasts and kills all of them. */
function killBeasts(count: number): void {
  // The beasts gather first and then die from a single hit with their full hit points, so killing
  // 40 takes no longer than killing one.
  for (let i = 0; i < count; i++) callBeast(firstBeast.ID);
  hitAllBeasts(firstBeast.Hp);
  runFor(DEATH_DURATION_MS);
}

/** An entry of the bag. */
const sword = (id: number) => ({ id, type: GoodsType.Weapon, count: 1 });
/**
 * Has the shape of a stack in the bag, so `toEqual` compares id, type and number at once.
 */
const pellets = (id: number, count: number) => ({ id, type: GoodsType.Pellet, count });

/** Scrolls to an entry of the bag and taps it. */
function chooseGoods(id: number, type: GoodsType): void {
  const { m_list } = eaterView().m_banner;
  // The id alone is not unique: sword 1 and pellet 1 can both be in the bag, so the type has to
  // match as well.
  const index = eater.equipment.findIndex((entry) => entry.id === id && entry.type === type);
  // The entry may be outside the visible part of the list, where a tap on the screen would miss
  // it.
  m_list.scrollTo(index);
  tap(m_list.rowAt(index));
}

/** Presses the "eat all" button, which uses up all pellets and pills in the bag. */
const eatAll = () => tap(eaterView().m_banner.m_btnDan);

test('a new player has full health and a sword, and gets tips on how to eat and fight', () => {
  const { m_hp: hpBar, m_useBtn: eatButton, m_attackBtn: attackButton } = openEater();
  expect(eater.equipment).toEqual([sword(1)]);
  expect(hpBar.m_text.text).toBe(`${NEW_EATER.hp}/${NEW_EATER.hp}`);

  // The bag holds just a sword, so there is nothing to eat, and the tip says that there are no
  // pellets yet.
  tap(eatButton);
  expect(latestTip()).toContain('还没有丹药');

  // Owning the sword is not enough. It has not been chosen yet, so the attack leads to a tip about
  // the sword.
  tap(attackButton);
  expect(latestTip()).toContain('长剑');
});

test('the player can neither eat a sword nor attack with a pellet', () => {
  const { m_useBtn: eatButton, m_attackBtn: attackButton } = openEater();
  chooseGoods(FIRST_SWORD_ID, GoodsType.Weapon);
  tap(eatButton);
  expect(latestTip()).toContain('还没有丹药');

  // The bag now contains a pellet, but the chosen entry decides what the attack button does.
  eater.addProp(firstPellet.ID, GoodsType.Pellet);
  chooseGoods(firstPellet.ID, GoodsType.Pellet);
  tap(attackButton);
  expect(latestTip()).toContain('长剑');
});

test("choosing a better sword increases the player's damage", () => {
  const view = openEater();
  eater.addProp(thirdSword.ID, GoodsType.Weapon);

  chooseGoods(thirdSword.ID, GoodsType.Weapon);

  const { m_multiple: damageFactor, m_banner: bag } = view;
  expect(damageFactor.m_text.text).toBe(`${NEW_EATER.damageFactor + thirdSword.Attack}`);
  expect(bag.m_title.text).toBe(`${thirdSword.Name}\n${thirdSword.Info}`);
});

test('the player gets coins and pellets for a killed beast, multiplied by the drop factor', () => {
  const dropFactor = 2;
  openEater();
  eater.dropMultiple = dropFactor;
  callBeast(firstBeast.ID);

  // The second hit kills the beast.
  const damagePerHit = 0.6 * firstBeast.Hp;
  // Two hits of 60 % are needed: with 100 hit points, the first would leave 40 and the second
  // would kill.
  hitAllBeasts(damagePerHit);
  hitAllBeasts(damagePerHit);
  expect(eater.coin, 'coins during the death animation').toBe(0);

  runFor(DEATH_DURATION_MS);
  expect(eater.coin).toBe(dropFactor * firstBeast.Coin);
  expect(eaterView().m_coin.text).toBe(`${eater.coin}`);
  // The pellet has the id of the beast that dropped it, and the drop factor of 2 shows up as the
  // size of the stack.
  expect(eater.equipment).toEqual([sword(1), pellets(firstBeast.ID, dropFactor)]);
});

test('every tenth kill leaves a chest on the map', () => {
  openEater();

  killBeasts(9);
  expect(chestsOnMap()).toHaveLength(0);
  killBeasts(1);
  expect(chestsOnMap()).toHaveLength(1);

  // With the first ten, 50 beasts have died, which makes a chest each at 10, 20, 30, 40 and 50.
  // The 40 die from one hit, so the kills must still be counted one by one.
  killBeasts(40);
  expect(eater.coin).toBe((10 + 40) * firstBeast.Coin);
  expect(chestsOnMap()).toHaveLength(5);
});

/** Opens the game with five chests on the map. All of them need a video, which never ends. */
function openEaterWithVideoChests() {
  openEater();
  // The mock returns without calling back, so the video starts but doesn't end. This separates
  // what happens at the start of a video from the reward at its end.
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo').mockReturnValue();
  killBeasts(50);
  const chests = chestsOnMap();
  // Sets the kind of each chest, so that the number of videos doesn't depend on what the game has
  // chosen.
  for (const chest of chests) chest.m_kind.selectedPage = 'video';

  const { m_player: player } = eaterMap();
  // Centres the player on the point, as `moveTo` sets the upper left corner: a player 80 px wide
  // goes to x = 460 for a target at 500. The default of 2 seconds is long enough to open a chest.
  const stopAt = ({ x, y }: { x: number; y: number }, ms = 2000) => {
    player.moveTo(x - player.width / 2, y - player.height / 2);
    runFor(ms);
  };
  // A chest counts as opened once it is gone from the map, which happens even though its video
  // doesn't end.
  const counts = () => ({
    videos: showVideo.mock.calls.length,
    openedChests: chests.filter(({ disposed }) => disposed).length,
  });
  return { chests, stopAt, counts };
}

test('the video of a chest starts only if the player stops next to it for a while', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [chest] = chests;

  const tooShortMs = 500;
  stopAt(chest!, tooShortMs);
  expect(counts()).toEqual({ videos: 0, openedChests: 0 });

  stopAt(chest!);
  expect(counts()).toEqual({ videos: 1, openedChests: 1 });
});

test('a player who stops next to two chests gets the video of only one of them', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [firstChest, secondChest] = chests;
  const besideFirstChest = { x: firstChest!.x + 20, y: firstChest!.y };
  // Only 20 px separate the chests, so the player is within reach of both.
  secondChest!.moveTo(besideFirstChest.x, besideFirstChest.y);

  stopAt(firstChest!);
  const awayFromChests = { x: 50, y: 50 };
  // Two more seconds away from the chests show that the second video was not merely delayed.
  stopAt(awayFromChests);
  expect(counts()).toEqual({ videos: 1, openedChests: 1 });

  // The player has to come back for the other one.
  stopAt(secondChest!);
  expect(counts()).toEqual({ videos: 2, openedChests: 2 });
});

test('the player can pick up a free chest without a video', () => {
  const { chests, stopAt, counts } = openEaterWithVideoChests();
  const [chest] = chests;
  // Replaces the kind that the helper has set for this one chest.
  chest!.m_kind.selectedPage = 'free';

  stopAt(chest!);

  expect(counts()).toEqual({ videos: 0, openedChests: 1 });
  // A chest goes into the bag as an entry of the type Pellet.
  expect(eater.owns(GoodsType.Pellet, CHEST_ID)).toBe(true);
});

/** Opens the game for an experienced player with eight pellets and three swords. The list of the bag scrolls. */
function openEaterWithFullBag(): void {
  openEater();
  eater.attack = 1000;
  for (let id = 1; id <= 8; id++) eater.addProp(id, GoodsType.Pellet);
  eater.addProp(thirdSword.ID, GoodsType.Weapon);
  // Added after the stronger third sword, so the strongest sword is not the one that was added
  // last.
  eater.addProp(secondSword.ID, GoodsType.Weapon);
}

/** Waits until the tutorial's hand has moved. Returns the entry of the bag at which it points. */
function goodsPointedAt(): BagEntry | undefined {
  runFor(500);
  const { m_hand: hand, m_banner } = eaterView();
  const { m_list } = m_banner;
  // The fingertip is taken as the middle of the lower edge of the hand. Stage coordinates make it
  // comparable with rows in a different container.
  const fingertip = hand.convertPointTo(stage, { x: hand.width / 2, y: hand.height });
  const isAtHand = (part: DisplayObject) => {
    const { x, y } = part.toLocal(fingertip);
    return part.covers(x, y);
  };
  // The point must also lie within the list itself, because a row that is scrolled out of view can
  // still have coordinates under the hand.
  const row = m_list.rows.find((row) => isAtHand(row) && isAtHand(m_list));
  // `indexOf` translates the row into its place in the bag, which can differ from its place among
  // the rows of the scrolled list. A hidden hand gives undefined.
  return hand.visible && row ? eater.equipment[m_list.indexOf(row)] : undefined;
}

test("the tutorial's hand points to the strongest sword when the player starts a fight without one", () => {
  openEaterWithFullBag();
  chooseGoods(thirdSword.ID, GoodsType.Weapon);
  expect(goodsPointedAt(), 'with a sword in hand').toBeUndefined();

  // The player holds only the chosen goods, so the pellet replaces the sword.
  chooseGoods(secondPellet.ID, GoodsType.Pellet);
  expect(goodsPointedAt(), 'before the fight').toBeUndefined();

  // The call starts the fight. Until then, a player without a sword gets no hint.
  callBeast(firstBeast.ID);
  expect(goodsPointedAt()).toEqual(sword(thirdSword.ID));
});

test("the tutorial's hand points to a new sword that is better than all others", () => {
  const betterSword = weaponEating.getData(5)!;
  openEaterWithFullBag();
  callBeast(firstBeast.ID);
  chooseGoods(secondSword.ID, GoodsType.Weapon);
  // The third sword in the bag is better than the one in hand, yet there is no hint. The hint
  // below must therefore come from the new sword.
  expect(goodsPointedAt()).toBeUndefined();

  eater.addProp(betterSword.ID, GoodsType.Weapon);

  expect(goodsPointedAt()).toEqual(sword(betterSword.ID));
});

test('the bag stays where the player has scrolled it, even if it contains a better sword and a chest', () => {
  openEater();
  // Nine more swords and the chest make the bag long enough to scroll.
  for (let id = 2; id <= 10; id++) eater.addProp(id, GoodsType.Weapon);
  eater.addProp(CHEST_ID, GoodsType.Pellet);
  // Lets a reaction of the bag to the new goods finish before the player scrolls.
  runFor(1000);
  const { m_list } = eaterView().m_banner;
  const positionOfFirstRow = () => m_list.rowAt(0)?.middleIn(stage).x;

  m_list.scrollTo(0);
  const positionAfterScrolling = positionOfFirstRow();
  runFor(1000);

  expect(positionOfFirstRow()).toBe(positionAfterScrolling);
});

/** Opens the game for a strong and healthy player with a sword in hand, who only needs to call the next beast. */
function openEaterReadyToFight(): void {
  openEater();
  const strongPelletId = 9;
  eater.addProp(strongPelletId, GoodsType.Pellet, 20);
  eatAll();
  // Has to come after eating, because the player needs the sword in hand and not a pellet.
  chooseGoods(FIRST_SWORD_ID, GoodsType.Weapon);
  const timeToRecoverMs = 120_000;
  runFor(timeToRecoverMs);
}

test('the arrow to the next beast disappears during a fight', () => {
  openEaterReadyToFight();
  const [arrow] = eaterMap().childrenOf(WayArrow);
  const guideUpdateMs = 700;
  // The arrow is checked 700 ms after a change both times, which gives the guide time to update.
  runFor(guideUpdateMs);
  expect(arrow!.visible).toBe(true);

  callBeast(firstBeast.ID);
  runFor(guideUpdateMs);

  expect(arrow!.visible).toBe(false);
});

/** Tells what the captions of the first four beasts predict. The strength of the beasts increases. */
function predictedOutcomes(): (string | undefined)[] {
  const outcomeByColor = new Map<number, string>([
    [CAPTION_COLORS[FightOutcome.Won], 'won'],
    [CAPTION_COLORS[FightOutcome.Close], 'close'],
    [CAPTION_COLORS[FightOutcome.Lost], 'lost'],
  ]);
  // If two outcomes had the same colour, the later entry would overwrite the earlier one, the size
  // would be 2, and the words returned below would be misleading.
  expect(outcomeByColor.size, 'number of different colours').toBe(3);
  const circles = eaterMap().childrenNamedLike('enemy').slice(0, 4) as TitleHpItem[];
  // A colour that belongs to no outcome becomes undefined and so fails the comparison in the test.
  return circles.map(({ m_titleHp: caption }) => outcomeByColor.get(caption.color));
}

test("the colour of a beast's caption shows how a fight would end", () => {
  openEater();
  // Each call adds three pellets to what was eaten before, so the second check sees the effect of
  // six. The 50 ms let the captions follow.
  const becomeStronger = () => {
    eater.addProp(secondPellet.ID, GoodsType.Pellet, 3);
    eatAll();
    runFor(50);
  };

  expect(predictedOutcomes()).toEqual(['won', 'lost', 'lost', 'lost']);
  becomeStronger();
  // The second beast passes through all three outcomes, while the first stays beatable and the
  // other two remain too strong.
  expect(predictedOutcomes()).toEqual(['won', 'close', 'lost', 'lost']);
  becomeStronger();
  expect(predictedOutcomes()).toEqual(['won', 'won', 'lost', 'lost']);
});

function openSwordShop(): EatingShopWnd {
  tap(eaterView().m_store);
  runFor(WINDOW_OPENING_MS);
  return WindowMgr.Instance.getOpenWindow(EatingShopWnd)!;
}

/** Presses the button of a sword in the shop. If the player can't pay, the coin window opens above the shop. */
const tryToBuySword = (shop: EatingShopWnd, { ID }: { ID: number }) =>
  tap(shop.view.m_listweapon.rowAt(ID - 1)!.getChild('btn'));

test('beasts cannot hurt the player while the shop or the coin window is open', () => {
  const { m_hp: hpBar } = openEater();
  callBeast(firstBeast.ID);
  const shop = openSwordShop();
  const hpBefore = hpBar.value;
  const timeToBiteMs = 5000;

  // A new player has no coins, so this opens the coin window above the shop.
  tryToBuySword(shop, thirdSword);
  runFor(timeToBiteMs);
  expect(hpBar.value).toBe(hpBefore);

  // The shop is still open below. Closing the upper window must not let the fight go on.
  click('EatingCoinWnd/closeBtn');
  runFor(timeToBiteMs);
  expect(hpBar.value).toBe(hpBefore);

  // Back in the game, the same beast has to bite within the same 5 seconds. This shows that it was
  // held back before and not just out of reach.
  click('EatingShopWnd/pauseBtn');
  runFor(timeToBiteMs);
  expect(hpBar.value).toBeLessThan(hpBefore);
});

test("a defeat restores the player's health and removes all beasts", () => {
  const view = openEater();
  const strongBeastId = 3;
  callBeast(strongBeastId);
  const beastCountBefore = beastsOnMap().length;

  const timeToLoseMs = 6000;
  runFor(timeToLoseMs);

  // Confirms that the beast had been there, as otherwise an empty map would prove nothing.
  expect(beastCountBefore).toBe(1);
  expect(beastsOnMap()).toHaveLength(0);
  expect(view.m_hp.m_text.text).toBe(`${NEW_EATER.hp}/${NEW_EATER.hp}`);
});

/** Calls a beast and returns whether it bites a player at this position. A bite pushes the player away. */
function isReachedByBeast(x: number, y: number): boolean {
  const { m_player: player } = eaterMap();
  // No key is held, so the player's position changes only through a bite, and an exact comparison
  // is enough.
  const isPushedAway = () => player.x !== x || player.y !== y;
  const besideFirstCircle = { x: 700, y: 430 };
  // The circle can be tapped only while it is on the screen, so the player goes there first, and
  // the 50 ms let the view follow.
  player.moveTo(besideFirstCircle.x, besideFirstCircle.y);
  runFor(50);
  callBeast(firstBeast.ID);

  player.moveTo(x, y);
  // Gives the beast up to 14 seconds, but stops after the first second in which the player was
  // pushed.
  for (let seconds = 0; seconds < 14 && !isPushedAway(); seconds++) runFor(1000);
  // Stored before the clean-up below, so that the remaining time can't change the answer.
  const isReached = isPushedAway();

  // Removes the beast, so that the next position is tested with a single new one.
  hitAllBeasts(firstBeast.Hp);
  runFor(DEATH_DURATION_MS);
  return isReached;
}

test('a beast reaches the player everywhere on the map', () => {
  openEater();
  const rows = [120, 620, 760, 900, 1160];
  const columns = [260, 700, 1300, 1900, 2540];
  // Five columns and five rows give 25 positions.
  const positions = columns.flatMap((x) => rows.map((y) => ({ x, y })));

  // Collects the positions instead of checking inside a loop, so a failure lists all places that
  // the beast doesn't reach.
  const safePositions = positions.filter(({ x, y }) => !isReachedByBeast(x, y));

  expect(safePositions).toEqual([]);
});

test('a beast that just passed the player is drawn on its old side, facing them, to avoid flickering', () => {
  openEater();
  callBeast(firstBeast.ID);
  const { m_player: player } = eaterMap();
  const [beast] = beastsOnMap();
  // The x at which both middles coincide. For a player at 100 with width 80 and a beast with width
  // 40, it is 120, and both middles are at 140.
  const sameMiddleX = player.x + (player.width - beast!.width) / 2;
  const moveBeast = (distanceRightOfPlayer: number) => {
    beast!.moveTo(sameMiddleX + distanceRightOfPlayer, player.y);
    runFor(500);
  };

  // Close beasts are drawn beside the player. They change sides late, because they would flicker otherwise.
  const [clearlyRight, slightlyLeft] = [60, -12];
  // The order matters: the beast first takes the right side, and the move to -12 then tests
  // whether it keeps it.
  moveBeast(clearlyRight);
  moveBeast(slightlyLeft);

  // `drawnX` is where the beast appears, whereas its x is now 12 px left of the player. The result
  // must still be on the right.
  const drawnDistanceRightOfPlayer = beast!.drawnX - sameMiddleX;
  expect(drawnDistanceRightOfPlayer).toBeGreaterThan(10);
  expect(beast!.m_direction.selectedPage, 'side to which the beast looks').toBe('left');
});

test('the player must tap the discard button twice to lose a sword', () => {
  openEater();
  eater.addProp(thirdSword.ID, GoodsType.Weapon);
  const bagInShop = openSwordShop().view.m_list;
  // Row 0 is the sword of a new player, so row 1 is the third sword.
  tap(bagInShop.rowAt(1));
  const discardButton = WindowMgr.Instance.getOpenWindow(DiscardWnd)?.view.m_btn;
  expect(discardButton?.text).toContain(thirdSword.Name);

  // The first tap only prepares the discard, so the sword must still be in the bag.
  click('DiscardWnd/btn');
  expect(eater.owns(GoodsType.Weapon, thirdSword.ID)).toBe(true);

  // The second of two quick taps would be ignored.
  runFor(500);
  click('DiscardWnd/btn');
  expect(eater.owns(GoodsType.Weapon, thirdSword.ID)).toBe(false);
});

test('the "eat all" button uses up pellets and pills, but no chests', () => {
  openEater();
  eater.addProp(firstPellet.ID, GoodsType.Pellet, 4);
  // In the bag, chests belong to the pellets.
  eater.addProp(CHEST_ID, GoodsType.Pellet, 2);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);

  eatAll();

  expect(eater.equipment).toEqual([sword(1), pellets(CHEST_ID, 2)]);
});

test('the player still holds the same sword after pressing the "eat all" button', () => {
  const { m_banner, m_multiple: damageFactorLabel } = openEater();
  eater.addProp(firstPellet.ID, GoodsType.Pellet);
  eater.addProp(CHEST_ID, GoodsType.Pellet, 2);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);
  eater.addProp(secondSword.ID, GoodsType.Weapon);
  // Pellet and pill were added before this sword, so its index in the bag can change when they are
  // eaten.
  chooseGoods(secondSword.ID, GoodsType.Weapon);

  eatAll();

  expect(eater.equipment[m_banner.m_list.selectedIndex]).toEqual(sword(secondSword.ID));
  // Starts from the factor 1, to which the pill adds 0.1 and the sword its own value. The label
  // shows one decimal, hence `toFixed(1)`.
  const factorWithSword = NEW_EATER.damageFactor + DAMAGE_PILL.addedFactor + secondSword.Attack;
  expect(damageFactorLabel.m_text.text).toBe(factorWithSword.toFixed(1));
});

test('each pellet or pill that the player eats increases hit points, attack or damage', () => {
  const { m_useBtn: eatOneButton } = openEater();
  eater.addProp(secondPellet.ID, GoodsType.Pellet, 2);
  chooseGoods(secondPellet.ID, GoodsType.Pellet);
  const strength = () => ({ hp: eater.hp, attack: eater.attack, damageFactor: eater.damageMultiple });

  tap(eatOneButton);
  // One of the two pellets has been eaten, and the damage factor must not change with it.
  expect(strength()).toEqual({
    hp: NEW_EATER.hp + secondPellet.hp,
    attack: NEW_EATER.attack + secondPellet.attack,
    damageFactor: NEW_EATER.damageFactor,
  });

  // The bag still holds one second pellet. Together with these four and the pill, `eatAll` uses up
  // six pieces, and the damage factor becomes 1 + 0.1 = 1.1.
  eater.addProp(firstPellet.ID, GoodsType.Pellet, 4);
  eater.addProp(DAMAGE_PILL.id, GoodsType.Pellet);
  eatAll();
  // By now, the player has also eaten both of the stronger pellets.
  expect(strength()).toEqual({
    hp: NEW_EATER.hp + 2 * secondPellet.hp + 4 * firstPellet.hp,
    attack: NEW_EATER.attack + 2 * secondPellet.attack + 4 * firstPellet.attack,
    damageFactor: NEW_EATER.damageFactor + DAMAGE_PILL.addedFactor,
  });
});

test('a video doubles the hit points, also those that the player gets from pellets later', () => {
  const { m_hpAD: videoButton, m_hp: hpBar } = openEater();
  // Must come before the tap that starts the video.
  endVideosAtOnce();

  tap(videoButton);
  eater.addProp(secondPellet.ID, GoodsType.Pellet);
  eatAll();

  // The factor applies to the sum: 2 * (200 + gain) and not 2 * 200 + gain.
  expect(hpBar.max).toBe(2 * (NEW_EATER.hp + secondPellet.hp));
});

test('each chest contains either coins or a pill', () => {
  const coinsInChest = 500;
  const { m_useBtn: openButton } = openEater();
  eater.addProp(CHEST_ID, GoodsType.Pellet, 10);
  chooseGoods(CHEST_ID, GoodsType.Pellet);

  for (let i = 0; i < 10; i++) tap(openButton);

  const pills = eater.equipment.filter(({ type }) => type === GoodsType.Pellet);
  const pillCount = pills.reduce((sum, { count }) => sum + count, 0);
  // A new player starts without coins, so the total gives the number of coin chests: 3000 coins
  // would mean six chests, and the other four must have left pills.
  const coinChestCount = eater.coin / coinsInChest;
  expect(pillCount).toBeGreaterThan(0);
  expect(coinChestCount).toBeGreaterThan(0);
  expect(pillCount + coinChestCount).toBe(10);
});

test('the player can use teleports to reach the next map and return', () => {
  const view = openEater();
  const useTeleport = () => {
    // Read inside the function, because the second trip starts on another map with its own player
    // and teleport.
    const map = eaterMap();
    const { x, y } = map.childrenNamedLike('teleport')[0]!;
    map.m_player.moveTo(x, y);
    runFor(50);
    tap(view.m_teleport);
    runFor(2000);
  };

  useTeleport();
  expect(eater.currentMap).toBe(2);

  useTeleport();
  expect(eater.currentMap).toBe(1);
});

test("the shop offers coins for watching a video when the player can't pay for a sword", () => {
  openEater();
  const shop = openSwordShop();
  const tooFewCoins = secondSword.coinCount - 1;

  // After paying for the third sword, the player is one coin short of the second: if that cost
  // 300, 299 would remain.
  eater.coin = thirdSword.coinCount + tooFewCoins;
  tryToBuySword(shop, thirdSword);
  expect({ coins: eater.coin, ownsSword: eater.owns(GoodsType.Weapon, thirdSword.ID) }).toEqual({
    coins: tooFewCoins,
    ownsSword: true,
  });

  // A refused purchase must change neither the coins nor the bag. It also opens the coin window
  // that is clicked below.
  tryToBuySword(shop, secondSword);
  expect({ coins: eater.coin, ownsSword: eater.owns(GoodsType.Weapon, secondSword.ID) }).toEqual({
    coins: tooFewCoins,
    ownsSword: false,
  });

  endVideosAtOnce();
  click('EatingCoinWnd/videoBtn');
  expect(eater.coin).toBe(tooFewCoins + 1000);
});

/** Opens the game. `movesAfter` runs an input and returns the steering events that it causes. */
function openEaterAndRecordSteering() {
  const view = openEater();
  const moves: { angle: number; strength: number; isHeld: boolean }[] = [];
  EventBus.On(
    EventNames.MVC_JOYSTICK_MOVE,
    view,
    (angle: number, strength: number, isHeld: boolean) => void moves.push({ angle, strength, isHeld }),
  );
  const movesAfter = (runInput: () => void) => {
    // Empties the array instead of replacing it, because the listener keeps writing to this one.
    // The returned array is the same, so it is valid until the next call.
    moves.length = 0;
    runInput();
    return moves;
  };
  return { view, movesAfter };
}

/**
 * Angles are in radians, and y grows downwards, so down is positive and up is negative.
 */
const [RIGHT, DOWN_RIGHT, LEFT, UP] = [0, Math.PI / 4, Math.PI, -Math.PI / 2];
const move = (angle: number, strength = 1) => ({ angle, strength, isHeld: true });
const STOP = { angle: 0, strength: 0, isHeld: false };

test('the player walks in the direction of the held keys', () => {
  const { movesAfter } = openEaterAndRecordSteering();

  expect(movesAfter(() => input.keyDown(KEY.D))).toEqual([move(RIGHT)]);
  expect(movesAfter(() => input.keyDown(KEY.S))).toEqual([move(DOWN_RIGHT)]);
  expect(movesAfter(() => input.keyUp(KEY.S))).toEqual([move(RIGHT)]);
  // D is still held, so the direction stays to the right and no event is sent. Once D is released,
  // A takes effect.
  expect(movesAfter(() => input.keyDown(KEY.A))).toEqual([]);
  expect(movesAfter(() => input.keyUp(KEY.D))).toEqual([move(LEFT)]);
  expect(movesAfter(() => input.keyUp(KEY.A))).toEqual([STOP]);
  expect(movesAfter(() => input.keyDown(KEY.W))).toEqual([move(UP)]);
  expect(movesAfter(() => input.releaseAll())).toEqual([STOP]);
});

test('the joystick follows only the first of two fingers', () => {
  const { view, movesAfter } = openEaterAndRecordSteering();
  const [firstFinger, secondFinger] = [1, 2];
  const { x, y } = view.m_Joystick.m_ctrl.middleIn(stage);

  // A distance of 50 px gives half the strength.
  expect(movesAfter(() => input.down(firstFinger, x + 50, y))).toEqual([move(RIGHT, 0.5)]);
  expect(movesAfter(() => input.down(secondFinger, x, y + 50))).toEqual([]);
  // At that rate, 300 px would give 3, but the strength is limited to 1. The first finger still
  // steers although the second came down in between.
  expect(movesAfter(() => input.move(firstFinger, x, y - 300))).toEqual([move(UP)]);
  expect(movesAfter(() => input.up(firstFinger, x, y - 300))).toEqual([STOP]);
  input.releaseAll();
});

// ---- VadidUzira: the player clicks two buttons to become stronger

const clicker = VadidUziraData.inst;
const NEW_CLICKER = { hp: 100, attack: 1 } as const;
const [ATTACK_PER_CLICK, HP_PER_CLICK] = [0.2, 1];
const firstEnemy = UpClickEnemy.getData(1)!;
const firstSoulPellet = soulPellet.getData(1)!;

function openClicker() {
  startGame('VadidUzira', content);
  return WindowMgr.Instance.getOpenWindow(VadidUziraGameWnd)!.view;
}

function hitAllEnemies(damage: number): void {
  const facingRight = 0;
  // Here the handler expects a direction between the area and the damage.
  EventBus.Send(ZovaraZuzEvents.MVC_PLAYER_ATTACK, [WHOLE_MAP, facingRight, damage]);
}

/** Presses the billboard of an enemy. Returns the enemy, which jumps out of it. */
function callEnemy({ m_Scene: street }: VadidUziraGameView, level: number): enemy {
  tap(street.getChild(`addEnemy${level}`));
  // The called enemy is the last one in the scene, so this also works while others are still
  // there.
  return street.m_enemyScene.childrenOf(enemy).at(-1)!;
}

/** Calls the first enemy and kills it. Returns the pellet that it leaves. */
function dropPellet(view: VadidUziraGameView): DisplayObject {
  callEnemy(view, 1);
  hitAllEnemies(firstEnemy.Hp);
  runFor(DEATH_DURATION_MS);
  // Works in a street without other enemies or pellets, since it takes the first object that is
  // left after the enemy's death.
  return view.m_Scene.m_enemyScene.children[0]!;
}

test('clicking a training button increases attack or hit points, and holding it repeats the click', () => {
  const { m_clickAttack: attackButton, m_clickHp: hpButton } = openClicker();
  const hold = (button: DisplayObject, ms: number) => {
    tapAt(button.middleIn(stage), ms);
    runFor(1000);
  };

  tap(attackButton);
  expect(clicker).toMatchObject({ clickNum: 1, attack: NEW_CLICKER.attack + ATTACK_PER_CLICK });

  const shortHoldMs = 100;
  // 100 ms is still a single click, so the hit points rise by exactly 1, from 100 to 101.
  hold(hpButton, shortHoldMs);
  expect(clicker).toMatchObject({ clickNum: 2, hp: NEW_CLICKER.hp + HP_PER_CLICK });

  hold(hpButton, 2000);
  expect(clicker.clickNum).toBeGreaterThan(12);
  // The first click went to the attack, so it is taken off before the hit points are computed.
  // More than ten of the others must come from the 2 seconds of holding.
  const hpClicks = clicker.clickNum - 1;
  expect(clicker.hp).toBe(NEW_CLICKER.hp + hpClicks * HP_PER_CLICK);
});

/** Opens the shop and presses the button of the second weapon. Returns the state of the weapon before that. */
function tryToGetSecondWeapon(): string | undefined {
  const shop = WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(WINDOW_OPENING_MS);
  const weaponRow = shop.view.m_listMouse.rowAt(1)!;
  // Read before the tap, which can change it from 'sale' to 'owned'. A test sees the effect of one
  // call in the result of the next.
  const state = weaponRow.getController('active')?.selectedPage;
  tap(weaponRow.getChild('btn'));
  // The shop has to be closed again, because the tests go on to tap buttons of the game below it.
  shop.close();
  runFor(500);
  return state;
}

test('the second weapon stays locked until the player has clicked as often as the shop demands', () => {
  const { m_clickAttack: attackButton, m_banner: bag, m_damageText: damageText } = openClicker();
  const secondWeapon = mouseProp.getData(2)!;

  // The player needs more clicks than the table says, so the number itself is still one too few.
  const oneClickTooFew = secondWeapon.ClickCount;
  clicker.clickNum = oneClickTooFew;
  expect(tryToGetSecondWeapon()).toBe('locked');

  tap(attackButton);
  // Also shows that the tap on the locked weapon in the previous call had no effect, as the weapon
  // is only now on sale.
  expect(tryToGetSecondWeapon(), 'after enough clicks').toBe('sale');
  expect(tryToGetSecondWeapon(), 'after getting the weapon').toBe('owned');

  tap(bag.m_list.rowAt(1));
  runFor(50);
  // The text shows only the factor of the weapon. The player's own attack has increased with the click.
  expect(damageText.text).toBe(`${secondWeapon.Attack}`);
});

test('an enemy that jumps out of a billboard lands on the floor', () => {
  const view = openClicker();
  const { m_floor: floor } = view.m_Scene;

  const calledEnemy = callEnemy(view, 1);
  // Measured from the lower edge of the enemy. It is positive above the floor, because y grows
  // downwards.
  const heightAboveFloor = () => floor.y - (calledEnemy.y + calledEnemy.height);
  expect(heightAboveFloor()).toBeGreaterThan(100);

  const timeToLandMs = 1500;
  runFor(timeToLandMs);
  // A precision of -1 accepts a distance below 5 px.
  expect(Math.round(heightAboveFloor())).toBeCloseTo(0, -1);
});

/** Steers the player with the keyboard. The pellet is in the air, so the player jumps now and then. */
function walkAndJumpTo(pellet: DisplayObject, player: DisplayObject): void {
  // Gives up after 40 steps of 100 ms. The pellet is disposed when it is picked up, which ends the
  // walk early.
  for (let step = 0; step < 40 && !pellet.disposed; step++) {
    input.keyDown(pellet.x > player.x ? KEY.D : KEY.A);
    // True in the steps 3, 7, 11 and so on, so the player jumps every 400 ms.
    const shouldJump = step % 4 === 3;
    if (shouldJump) input.keyDown(KEY.K);
    runFor(100);
    // Letting go after each step allows a change of direction and makes the next K a new press.
    input.releaseAll();
  }
}

test('the player can pick up and eat a pellet with the keyboard', () => {
  const view = openClicker();
  const pellet = dropPellet(view);
  // The pellet on the street carries the id of its row in the table.
  expect(pellet.data).toBe(firstSoulPellet.ID);

  walkAndJumpTo(pellet, view.m_Scene.m_player);
  expect(clicker.equipment).toEqual([sword(1), pellets(firstSoulPellet.ID, 1)]);

  const pelletRow = view.m_banner.m_list.rowAt(1);
  const eatKey = KEY.L;
  tap(pelletRow);
  input.keyDown(eatKey);
  input.keyUp(eatKey);
  expect(clicker.equipment).toEqual([sword(1)]);
});

test('a pellet and a video increase the gain of each click', () => {
  const { m_banner, m_useBtn: eatButton, m_clickAD: videoButton, m_clickHp: hpButton } = openClicker();
  endVideosAtOnce();
  clicker.addProp(firstSoulPellet.ID, GoodsType.Pellet);
  // The eat button uses the chosen entry, so the pellet has to be selected first.
  tap(m_banner.m_list.rowAt(1));
  tap(eatButton);
  tap(videoButton);

  tap(hpButton);

  const videoFactor = 2;
  // The pellet's effect is added to the basic gain of 1 before the video doubles it: an effect of
  // 0.5 would give 3 per click.
  const gain = videoFactor * (1 + firstSoulPellet.Effect);
  expect(clicker.hp).toBeCloseTo(NEW_CLICKER.hp + gain);
});

test("the tutorial's hand points to the jump button when a pellet is above the player", () => {
  const view = openClicker();
  const { m_hand: hand, m_jumpBtn: jumpButton } = view;
  const { m_player: player } = view.m_Scene;
  const pellet = dropPellet(view);
  runFor(500);
  // Stored before the pellet moves, to show that the hand appears because of the new position.
  const wasVisibleBefore = hand.visible;

  pellet.moveTo(player.x, player.y - 150);
  runFor(500);

  expect(wasVisibleBefore).toBe(false);
  expect({ isVisible: hand.visible, x: hand.x }).toEqual({ isVisible: true, x: jumpButton.x });
});

test('a defeat removes all enemies and pellets from the street, even while the shop is open', () => {
  const view = openClicker();
  const { m_enemyScene: enemiesAndPellets, m_player: player } = view.m_Scene;
  runFor(500);
  // The player returns here after a defeat, and would pick up a pellet that is still there.
  const playerStart = { x: 160, y: 260 };
  dropPellet(view).moveTo(playerStart.x, playerStart.y);
  const strongEnemy = callEnemy(view, 3);
  WindowMgr.Instance.openWindow(VadidUziraItemWnd);
  runFor(WINDOW_OPENING_MS);

  // Puts the player right at the strong enemy, so the defeat follows within 2 seconds although the
  // shop is open.
  player.moveTo(strongEnemy.x, strongEnemy.y);
  const timeToLoseMs = 2000;
  runFor(timeToLoseMs);

  expect(enemiesAndPellets.children).toEqual([]);
  // The pellet lies where the player returns. If it were removed after that, it could end up in
  // the bag.
  expect(clicker.equipment, 'bag without a pellet').toEqual([sword(1)]);
});

test('an enemy faces the player, or left if it is straight above them', () => {
  const view = openClicker();
  const { m_player: player } = view.m_Scene;
  const flyingEnemy = callEnemy(view, 1);
  const directionAt = (distanceRightOfPlayer: number) => {
    // Aligns the middles instead of the left edges, because the two have different widths.
    const sameMiddleX = player.x + (player.width - flyingEnemy.width) / 2;
    flyingEnemy.moveTo(sameMiddleX + distanceRightOfPlayer, 0);
    runFor(STEP_MS);
    return flyingEnemy.m_direction.selectedPage;
  };

  expect(directionAt(-50)).toBe('right');
  // The tie at distance 0 has a fixed result, so the enemy doesn't turn back and forth above the
  // player.
  expect(directionAt(0)).toBe('left');
});

test('after beating the last enemy, the player gets a crown and no more hints', () => {
  const view = openClicker();
  const { m_player: player, m_addEnemy20: lastBillboard } = view.m_Scene;
  const [arrow] = view.m_Scene.childrenOf(WayArrow);
  const hasHint = () => view.m_hand.visible || arrow!.visible;
  const hasCrown = () => player.m_rank.selectedPage === 'king';
  runFor(500);

  // The player can only press a billboard that is on the screen.
  player.x = lastBillboard.x;
  runFor(500);
  // The hint must be visible beforehand, otherwise its absence at the end would say nothing.
  expect({ hasHint: hasHint(), hasCrown: hasCrown() }).toEqual({ hasHint: true, hasCrown: false });

  const lastEnemy = UpClickEnemy.getArr().at(-1)!;
  callEnemy(view, lastEnemy.ID);
  hitAllEnemies(lastEnemy.Hp);
  // Waits beyond the death animation, so that the hints and the crown have time to change.
  runFor(DEATH_DURATION_MS + 500);

  expect({ hasHint: hasHint(), hasCrown: hasCrown() }).toEqual({ hasHint: false, hasCrown: true });
});
