/*
 * Tests a fishing game from the walk to the water up to trades, skills and skins, mostly by
 * clicking the buttons a player would use. The helpers build on each other: walking to the water
 * makes throwing possible, a bite makes hooking possible, and a fight ends with a landed or an
 * escaped fish. `fishingState` tells which of these phases the game is in, and the helpers run
 * time until the wanted one is reached. The save holds coins, fish, rods, skills and level, and
 * many tests write to it first to reach a situation quickly. Where the save is changed behind the
 * game's back, an event or a change of map lets the game notice it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { input, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame, startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import figures from '../../../src/games/rirUzav/content/figures.ts';
import content from '../../../src/games/rirUzav/content/rirUzav.ts';
import { attackPower } from '../../../src/games/rirUzav/formulas.ts';
import '../../../src/games/rirUzav/launch.ts';
import { FishingState, GRASS_CARP_ID, SERPENT_ISLAND_ID } from '../../../src/games/rirUzav/constants.ts';
import { nextStep } from '../../../src/games/rirUzav/nextStep.ts';
import { RirUzavGameWnd } from '../../../src/games/rirUzav/RirUzavGameWnd.ts';
import { parseRequirements, tryToPay } from '../../../src/games/rirUzav/requirements.ts';
import type { QualityItem } from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { BagWnd, Fish, Player, RewardWnd, SellWnd } from '../../../src/games/rirUzav/ui/GameRirUzav.gen.ts';
import { RirUzavRodWindow } from '../../../src/games/rirUzav/windows/RirUzavRodWindow.ts';
import { RirUzavSkinWindow } from '../../../src/games/rirUzav/windows/RirUzavSkinWindow.ts';

/**
 * D walks to the right. J hooks a fish that bites and pulls one that is hooked.
 */
const [KEY_D, KEY_J] = [68, 74];
const [GAME_UI, BAG] = ['RirUzavGameWnd/gameUI', 'RirUzavRodWindow'] as const;
/**
 * What the save contains right after the start. Tests compare against it to see what was earned or
 * paid.
 */
const NEW_PLAYER = { coins: 50_000, grassCarps: 10 } as const;
/**
 * In a price, this id stands for coins instead of a fish.
 */
const COINS_ID = 0;
const HINT_UPDATE_MS = 500;
/** Time after which the camera has reached a new target. */
const CAMERA_GLIDE_MS = 1000;
/** Time from the press of the throw button until a fish bites. */
const BITE_DELAY_MS = 5000;

const { sys_RirUzav, sys_RirUzavRod, sys_RirUzavSkill, sys_RirUzavSkin, sys_RirUzavMap } = TableMgr.inst;
const bambooRod = sys_RirUzavRod.getData(1)!;
const jadeRod = sys_RirUzavRod.getData(2)!;
const peachRod = sys_RirUzavRod.getData(3)!;
const lastRod = sys_RirUzavRod.getArr().at(-1)!;
/**
 * Cost of the first upgrade of this rod. A table value of 1000 would give 1200.
 */
const bambooUpgradePrice = Math.floor(bambooRod.Coin * 1.2);
const meteorSkill = sys_RirUzavSkill.getData(1)!;
/**
 * The entry is a pair of id and amount, so the price is its second element.
 */
const meteorPrice = meteorSkill.Unlock[1]!;
const starfallSkill = sys_RirUzavSkill.getData(2)!;
const grouper = sys_RirUzav.getData(1)!;
const perch = sys_RirUzav.getData(5)!;
const grassCarp = sys_RirUzav.getData(GRASS_CARP_ID)!;
/** At level 1, players do 1 % more damage. */
const pullDamage = (rodAttack: number, skinBonus = 0) => Math.floor(rodAttack * (1 + skinBonus + 0.01));

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startGame('RirUzav', content, figures);
});

/**
 * Looked up on each use and not stored, so that checks after `reloadGame` read the current save.
 */
const save = () => GameData.inst;
const gameView = () => WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)!.view;
const gameUI = () => gameView().m_gameUI;
const hintText = () => gameUI().m_hint.text;
const fishHpBar = () => gameUI().m_fishHpBar;
/**
 * The buttons switch pages along with the phase of fishing, and the page numbers match the values
 * of the enum. Reordering one of them without the other would break these tests.
 */
const fishingState = (): FishingState => gameUI().m_btnType.selectedIndex;
/**
 * Other anglers have the same component, so the player is recognised by their place in the drawing
 * order.
 */
const player = () =>
  gameView()
    .m_game.childrenOf(Player)
    .find(({ zIndex }) => zIndex === 1)!;
const hookedFish = () => gameView().m_game.childrenOf(Fish)[0];
const grassCarpCount = () => save().hasFishBagCount(GRASS_CARP_ID);
/**
 * The hand button carries the name of the zone that the player stands in.
 */
const currentZone = () => gameUI().m_hand.data;
const fishCountInBag = () => save().RirUzavBag.reduce((sum, { count }) => sum + count, 0);
const changeMap = (mapId: number) => EventBus.Send(EventNames.MVC_RIRUZAVCHANGE_MAP, [mapId]);
/** The camera follows a swimming fish with a delay of one step, so this check is not exact. */
const expectCentered = (object: DisplayObject) =>
  expect(object.middleIn(stage).x).toBeCloseTo(stage.width / 2, -1);

/**
 * Looks before it waits, so it returns without running time if the state is already reached. After
 * 20 seconds it fails with the name of the state in which the game is stuck, because a numeric
 * enum also maps values back to names.
 */
function runUntilState(wantedState: FishingState): void {
  for (let ms = 0; fishingState() !== wantedState; ms += 50) {
    if (ms > 20_000) throw new Error(`it stays ${FishingState[fishingState()]}`);
    runFor(50);
  }
}

function walkToWater(): void {
  input.keyDown(KEY_D);
  runUntilState(FishingState.Ready);
  // Walks on for a moment after the water is in reach, so that the player stands at its edge.
  runFor(500);
  input.keyUp(KEY_D);
}

/** A place on the way to the water. */
type ZoneOnTheWay = 'Exchange' | 'Skin';

/**
 * Walks only to the right, so the zone must still lie ahead. Checking every 50 ms keeps the player
 * from running through it unnoticed.
 */
function walkToZone(zone: ZoneOnTheWay): void {
  input.keyDown(KEY_D);
  while (currentZone() !== zone) runFor(50);
  input.keyUp(KEY_D);
}

function walkToAndUseZone(zone: ZoneOnTheWay): void {
  walkToZone(zone);
  click(`${GAME_UI}/hand`);
}

const throwLine = () => click(`${GAME_UI}/paoBtn`);

/**
 * The click that hooks the fish is also the first pull, so the fish has already lost hit points
 * when this returns.
 */
function hookFish(): void {
  throwLine();
  runUntilState(FishingState.Bite);
  click(`${GAME_UI}/shangBtn`);
}

const pullFish = () => click(`${GAME_UI}/xianBtn`);

function defeatFish(): void {
  hookFish();
  // Stops as soon as the fight is over. For a fish that the rod can beat, this leaves it on its
  // way to the land.
  while (fishingState() === FishingState.Fight) pullFish();
}

/**
 * Without further pulls, the only way out of the fight is the escape of the fish, after which the
 * player can throw again.
 */
function runUntilFishEscapes(): void {
  runUntilState(FishingState.Ready);
}

function waitForNextThrow(): void {
  // The window with the catch appears only once the fish is on land, and it has to be closed
  // before the next throw.
  runUntilPressable('RirUzavCatchWindow/okBtn');
  click('RirUzavCatchWindow/okBtn');
  runUntilState(FishingState.Ready);
}

/** Returns the id of the fish. */
function catchFish(): number {
  // Copies the numbers before the catch, so later changes to the bag don't affect them.
  const oldCounts = new Map(save().RirUzavBag.map(({ id, count }) => [id, count]));
  defeatFish();
  waitForNextThrow();
  // The caught fish is the one whose count has grown. A kind that was not in the bag before counts
  // as 0, so its first catch is found too.
  return save().RirUzavBag.find(({ id, count }) => count > (oldCounts.get(id) ?? 0))!.id;
}

function holdRod(rodId: number): void {
  save().addRirUzavRod(rodId);
  save().RirUzavRodId = rodId;
  // Writing to the save alone does not tell the running game about the other rod.
  EventBus.Send(EventNames.MVC_CHANGE_ROD);
}

/** Opens the buttons for the skills of this type. The type has the same name as its second skill. */
const showMeteorSkills = () => click(`${GAME_UI}/skillList1/${starfallSkill.Name}`);
/**
 * Works only while the list of the skill's type is open, which `showMeteorSkills` takes care of.
 */
const pressSkillButton = ({ Name }: { Name: string }) => click(`${GAME_UI}/skillList2/${Name}`);

/** Hooks a fish that survives some hits. The player has the skill "starfall". */
function hookStrongFish(): void {
  // The skill is added before the fight begins, so its button exists when the fight needs it.
  save().addRirUzavSkill(starfallSkill.ID, starfallSkill.type);
  hookFish();
  // Raises only the current value, after the first pull has been counted. The difference to the
  // maximum is therefore no measure of damage here.
  fishHpBar().value = 10_000;
}

/** The bag opens with the fish. */
function openBag(): BagWnd {
  click(`${GAME_UI}/bagBtn`);
  return WindowMgr.Instance.getOpenWindow(RirUzavRodWindow)!.view;
}

function openBagTab(tab: 'rodsTab' | 'skillsTab'): BagWnd {
  const bag = openBag();
  click(`${BAG}/${tab}`);
  return bag;
}

// ---- Catching fish

test('a new player can catch two fish, one after the other', () => {
  walkToWater();

  // The player does not walk again between the two catches, which shows that the place at the
  // water stays usable.
  for (const catchCount of [1, 2]) {
    catchFish();

    expect(fishCountInBag()).toBe(NEW_PLAYER.grassCarps + catchCount);
    expect(save().RirUzavExp).toBe(catchCount);
    expect(hookedFish()).toBeUndefined();
    // The camera has followed the fish and returns to the player.
    runFor(CAMERA_GLIDE_MS);
    expectCentered(player());
  }
});

/** Ways to get ready for a fish. After a catch, the next fight must begin like the first one. */
const fishOnSameVisit = [
  { fish: 'first', prepare: walkToWater },
  {
    fish: 'second',
    // Catches one fish beforehand, so that anything left over from that fight would show up in the
    // next one.
    prepare: () => {
      walkToWater();
      catchFish();
    },
  },
];

test.each(fishOnSameVisit)(
  'hooking the $fish fish counts as the first pull, which hurts it and brings it closer',
  ({ prepare }) => {
    // In pixels: where the float lands in front of the player, and how far one pull moves the
    // fish.
    const [floatDistance, pullDistance] = [600, 40];
    prepare();

    hookFish();

    expect(fishHpBar().value).toBeLessThan(fishHpBar().max);
    // 560 px is expected. The precision of -1 accepts a deviation of less than 5 px.
    expect(hookedFish()!.x - player().x).toBeCloseTo(floatDistance - pullDistance, -1);
  },
);

test('the key that hooks a fish pulls it only when it is pressed again', () => {
  const damage = pullDamage(bambooRod.Atk);
  walkToWater();
  throwLine();
  runUntilState(FishingState.Bite);
  const lostHp = () => fishHpBar().max - fishHpBar().value;

  // The first press hooks the fish and does the damage of one pull. Keeping the key down must not
  // add another.
  holdKeys(200, KEY_J);
  expect(lostHp()).toBe(damage);

  holdKeys(200, KEY_J);
  expect(lostHp()).toBe(2 * damage);
});

test.each(fishOnSameVisit)('the player cannot walk while the $fish fish is hooked', ({ prepare }) => {
  prepare();
  hookFish();
  const playerX = player().x;

  holdKeys(200, KEY_D);

  expect(player().x).toBe(playerX);
});

test.each(fishOnSameVisit)(
  'the camera moves to the $fish fish when the player pulls it, and back when they use a skill',
  ({ prepare }) => {
    prepare();
    // The extra hit points keep the fight going through the pull and the skill.
    hookStrongFish();
    // Hooking alone leaves the camera at the player, although it counts as a pull.
    expectCentered(player());

    pullFish();
    runFor(CAMERA_GLIDE_MS);
    expectCentered(hookedFish()!);

    showMeteorSkills();
    pressSkillButton(starfallSkill);
    runFor(CAMERA_GLIDE_MS);
    expectCentered(player());
  },
);

test('automatic reeling defeats the fish without moving the camera', () => {
  endVideosAtOnce();
  walkToWater();
  click(`${GAME_UI}/autoBtn`);

  hookFish();
  // No pull button is pressed here, so the fish can only be defeated by the automatic reeling.
  runUntilState(FishingState.Landing);

  expectCentered(player());
});

/** Presses the button that continues the game: the one at the hand, or the one that closes the front window. */
function followHand(): void {
  // The last window on the stack is the one in front.
  const { view } = WindowMgr.Instance.stack.at(-1)!;
  if (view instanceof RewardWnd) click('RirUzavCatchWindow/okBtn');
  else if (view instanceof SellWnd) {
    // Sells the whole stock at once, as a player would who drags the bar to its end.
    view.m_bar.value = view.m_bar.max;
    // The hand is tried last, after the windows that need their own button. If it points nowhere
    // and the bag is open, the bag is closed so that the game goes on.
    click('RirUzavSellWindow/sellBtn');
  } else if (!tapWhereHandPoints() && view instanceof BagWnd) click(`${BAG}/closeBtn`);
}

test("a player who follows the tutorial's hand reaches level 3 and upgrades the rod twice in four minutes", () => {
  const [tapIntervalMs, timeLimitMs] = [220, 4 * 60_000];
  const firstRodLevel = 1;
  walkToWater();

  // Makes at most about 1090 taps and stops early at level 3. If the guide ever leads into a dead
  // end, the time runs out and the checks below fail.
  for (let ms = 0; ms <= timeLimitMs && save().RirUzavLevel < 3; ms += tapIntervalMs) {
    followHand();
    runFor(tapIntervalMs);
  }

  expect(save().RirUzavLevel).toBe(3);
  expect(save().nowFishRodLevel()).toBeGreaterThanOrEqual(firstRodLevel + 2);
});

test('a fish that the player does not pull escapes, but not while the bag is open', () => {
  walkToWater();
  hookFish();

  click(`${GAME_UI}/bagBtn`);
  // Long enough for a neglected fish to get away, if the open bag did not stop the fight.
  runFor(20_000);
  click(`${BAG}/closeBtn`);
  expect(fishingState()).toBe(FishingState.Fight);

  runUntilFishEscapes();
  expect(hookedFish()).toBeUndefined();
  // A fish that escapes gives no experience.
  expect(save().RirUzavExp).toBe(0);
});

test('the player can throw the line on a new map even if the old line was still being pulled in', () => {
  walkToWater();
  hookFish();
  runUntilFishEscapes();
  // The throw button is hidden until the line has been pulled in.
  expect(gameUI().m_paoBtn.visible).toBe(false);

  // Changes the map in the middle of pulling in. The button has to come back even though the old
  // line never arrived.
  changeMap(1);
  walkToWater();
  throwLine();

  expect(fishingState()).toBe(FishingState.Waiting);
});

test('the guide tells a player who holds the reel button to tap it instead', () => {
  walkToWater();
  hookFish();

  input.keyDown(KEY_J);
  // Holding must not count as giving up either: the fish is still hooked afterwards.
  runFor(1500);
  // Says that the player should tap repeatedly and not hold the button.
  expect(hintText()).toBe('要连点收线，不是按住');
  expect(fishingState()).toBe(FishingState.Fight);

  input.keyUp(KEY_J);
  // The hint is refreshed at intervals, so the new text takes a moment to appear.
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toBe('连点收线，把鱼拉到岸边');
});

test('the guide tells the player to give up when a fish is too strong', () => {
  const mapWithStrongFish = 4;
  changeMap(mapWithStrongFish);
  walkToWater();

  hookFish();
  runFor(HINT_UPDATE_MS);

  // Tells the player to let go and try other waters. The pointer disappears as well, so that
  // nothing invites them to go on pulling.
  expect(hintText()).toBe('这条鱼太强了，松手，换片水域');
  expect(gameUI().m_pointer.visible).toBe(false);
});

test('a defeated fish counts as caught even if the page reloads before it is on land', () => {
  walkToWater();
  defeatFish();

  // The fish is defeated but not on land yet, so the catch has to be in the save by now.
  reloadGame();

  expect(fishCountInBag()).toBe(NEW_PLAYER.grassCarps + 1);
  expect(save().RirUzavExp).toBe(1);
});

test('the player can pull the line in before a fish bites', () => {
  walkToWater();
  throwLine();

  click(`${GAME_UI}/shouBtn`);
  // Twice the usual delay, so a bite that was still scheduled would have happened.
  runFor(2 * BITE_DELAY_MS);

  expect(fishingState()).toBe(FishingState.Ready);
  runUntilPressable(`${GAME_UI}/paoBtn`);
});

test('after ten catches on the same map, only rare fish bite', () => {
  // Defeats each fish at once.
  holdRod(lastRod.ID);
  walkToWater();
  for (let i = 0; i < 10; i++) catchFish();

  // Runs the four catches one after the other. The arguments that `Array.from` passes are ignored.
  const laterCatches = Array.from({ length: 4 }, catchFish);

  const { Fish2: rareFish } = sys_RirUzavMap.getData(1)!;
  // Lists the wrong fish instead of counting them, so a failure shows their ids.
  expect(laterCatches.filter((id) => !rareFish.includes(id))).toEqual([]);
});

test.each([
  { level: 1, catches: 6 },
  { level: 2, catches: 8 },
])('at level $level, the player reaches the next level with catch number $catches', ({ level, catches }) => {
  save().RirUzavLevel = level;
  // One catch short of the next level. At level 1 the counter goes from 5 to 6, the level becomes
  // 2, and the counter starts again at 0.
  save().RirUzavExp = catches - 1;
  walkToWater();

  catchFish();

  expect({ level: save().RirUzavLevel, catches: save().RirUzavExp }).toEqual({
    level: level + 1,
    catches: 0,
  });
});

test('during a pause, no fish bites, and the player can leave the game', () => {
  walkToWater();
  throwLine();

  click(`${GAME_UI}/pauseBtn`);
  // Four seconds longer than a bite normally takes.
  runFor(BITE_DELAY_MS + 4000);
  expect(fishingState()).toBe(FishingState.Waiting);

  click('RirUzavPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(RirUzavGameWnd)).toBeUndefined();
});

// ---- Maps

test('on every map, the player can walk from the car to the water and throw the line', () => {
  for (const { ID } of sys_RirUzavMap.getArr()) {
    changeMap(ID);
    runFor(100);
    expect(currentZone()).toBe('Car');

    walkToWater();
    throwLine();
    // Stops one second before the bite, so the line must still be in the water.
    runFor(BITE_DELAY_MS - 1000);
    expect(fishingState()).toBe(FishingState.Waiting);
  }
});

test('no fish bites after the player has left the map', () => {
  walkToWater();
  throwLine();
  runFor(BITE_DELAY_MS - 1000);

  changeMap(1);
  // Together with the time on the old map, this makes seven seconds, two more than a bite needs.
  runFor(3000);

  expect(fishingState()).toBe(FishingState.AwayFromWater);
  expect(hookedFish()).toBeUndefined();
});

test('the player can drive to another map', () => {
  click(`${GAME_UI}/hand`);
  click('RirUzavMapWindow/list/荷塘');

  expect(gameView().m_game.children[0]?.name).toBe('Map2');
});

test('other anglers at the water make room for the player and for each other', () => {
  const minDistance = 140;
  // With these random numbers, some of the anglers are too close to each other at first.
  vi.spyOn(Math, 'random').mockReturnValue(0.6);
  // The anglers are placed when the map opens, so the random numbers have to be fixed before.
  changeMap(1);

  const timeToReachWaterMs = 15_000;
  holdKeys(timeToReachWaterMs, KEY_D);

  const playerAndAnglers = gameView().m_game.childrenOf(Player);
  // Sorted by height with a numeric comparison, because the default order of `sort` compares
  // numbers as text.
  const heights = playerAndAnglers.map(({ drawnY }) => drawnY).sort((a, b) => a - b);
  // Only neighbours need checking: heights of 100, 250 and 400 give distances of 150 and 150.
  const distances = heights.slice(1).map((y, i) => y - heights[i]!);
  // Makes sure that there are at least two other anglers. With fewer, the distances would prove
  // little.
  expect(playerAndAnglers.length).toBeGreaterThan(2);
  expect(Math.min(...distances)).toBeGreaterThanOrEqual(minDistance);
});

// ---- Skills

/** Uses a skill that lasts this long, as if the player had pressed its button. */
function useSkill(seconds: number): void {
  const item = gameUI().m_skillList1.rowAt(0)!;
  // Sends a copy of the row with another duration, so the table stays unchanged for later tests.
  EventBus.Send(EventNames.MVC_RIRUZAV_USE_SKILL, [{ ...meteorSkill, Duration: seconds }, item]);
}

/** Gives the player a skill. Returns a function that receives the damage of each hit. */
function recordSkillHits() {
  save().addRirUzavSkill(meteorSkill.ID, meteorSkill.type);
  const onHit = vi.fn();
  // Listens to the event that carries the damage, so hits are counted even though no fish is
  // hooked.
  EventBus.On(EventNames.MVC_FISH_BEATK, gameView(), onHit);
  return onHit;
}

test('a skill hits the fish every 0.2 seconds', () => {
  const damagePerHit = (meteorSkill.Atk1 + meteorSkill.Atk2) * attackPower();
  const onHit = recordSkillHits();
  const hitsWithin = (seconds: number) => {
    // Forgets the hits of earlier uses but keeps the listener.
    onHit.mockClear();
    useSkill(seconds);
    // Longer than any of the durations tried here, so the skill has ended before the next use.
    runFor(4000);
    return onHit.mock.calls;
  };

  // 0.6 seconds hold three intervals of 0.2, and one second holds five. Each call is recorded as
  // the list of its arguments, hence the inner brackets.
  expect(hitsWithin(0.6)).toEqual(Array(3).fill([damagePerHit]));
  expect(hitsWithin(1)).toEqual(Array(5).fill([damagePerHit]));
  // The sum of ten intervals is slightly below 2, so there is one more hit.
  expect(hitsWithin(2)).toEqual(Array(11).fill([damagePerHit]));
});

test('a skill cannot be used again before it has ended', () => {
  const onHit = recordSkillHits();
  const useSkillForOneSecond = () => useSkill(1);
  const hitsPerUse = 5;

  useSkillForOneSecond();
  // The first use is still running, so the second one must be ignored and must not restart or
  // extend it.
  runFor(100);
  useSkillForOneSecond();
  runFor(4000);
  expect(onHit, 'hits of the first use only').toHaveBeenCalledTimes(hitsPerUse);

  useSkillForOneSecond();
  runFor(4000);
  expect(onHit).toHaveBeenCalledTimes(2 * hitsPerUse);
});

/** Hooks a fish, defeats it with a skill, and stops while the skill is still running. */
function defeatFishWithSkill(): void {
  walkToWater();
  hookStrongFish();
  showMeteorSkills();
  pressSkillButton(starfallSkill);
  // Lets the skill get going. The low hit points in the next line then leave the kill to its next
  // hit.
  runFor(1000);
  fishHpBar().value = 1;
  runUntilState(FishingState.Landing);
}

test('the player stops reeling when a skill has defeated the fish', () => {
  defeatFishWithSkill();
  // Replaces the method on the prototype, so it sees the animations of whichever figure plays one.
  // It is installed after the defeat, because reeling before that is fine.
  const playAnimation = vi.spyOn(Figure.prototype, 'play');

  runFor(700);

  expect(playAnimation).not.toHaveBeenCalledWith('reel');
});

test('a skill must cool down before the player can use it on the next fish', () => {
  defeatFishWithSkill();
  waitForNextThrow();
  hookFish();
  // Read after hooking, so the damage of the first pull is not mistaken for a hit by the skill.
  const hpBefore = fishHpBar().value;

  pressSkillButton(starfallSkill);

  expect(fishHpBar().value).toBe(hpBefore);
});

test('a skill that the player learns during a fight can be used in the same fight', () => {
  save().RirUzavCoin = meteorPrice;
  walkToWater();
  hookFish();
  // The list of skills is open but still empty. It must be updated later.
  showMeteorSkills();

  openBagTab('skillsTab');
  click(`${BAG}/list/${meteorSkill.Name}`);
  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/closeBtn`);
  // Time may pass while the bag is used, so the hit points are read only after it is closed.
  const hpBefore = fishHpBar().value;
  showMeteorSkills();
  pressSkillButton(meteorSkill);

  expect(fishHpBar().value).toBeLessThan(hpBefore);
});

// ---- The bag

test('the player can sell all fish of a kind', () => {
  const { m_list } = openBag();
  click(`${BAG}/list/${grassCarp.Name}`);
  click(`${BAG}/fishComp/sellBtn`);

  const addOne = () => click('RirUzavSellWindow/jiaBtn');
  // The window starts with an amount of 1, so nine clicks are enough for ten fish.
  for (let amount = 1; amount < NEW_PLAYER.grassCarps; amount++) addOne();
  click('RirUzavSellWindow/sellBtn');
  runFor(500);

  expect(save().RirUzavCoin).toBe(NEW_PLAYER.coins + NEW_PLAYER.grassCarps * grassCarp.Price);
  expect(m_list.count).toBe(0);
});

test('an upgraded rod does more damage and has a stronger line', () => {
  save().RirUzavCoin = bambooUpgradePrice + 4000;
  const strength = () => ({ damage: attackPower(), line: gameUI().m_lineBar.max });
  // Damage grows with the level as a factor, while the line gains a fixed amount per level. At
  // level 2 that is twice the attack, and `Line1` plus twice `Line2`.
  const strengthAtLevel = (level: number) => ({
    damage: pullDamage(bambooRod.Atk * level),
    line: bambooRod.Line1 + bambooRod.Line2 * level,
  });
  expect(strength()).toEqual(strengthAtLevel(1));

  openBagTab('rodsTab');
  click(`${BAG}/list/${bambooRod.Name}`);
  click(`${BAG}/rodComp/upBtn`);

  expect(strength()).toEqual(strengthAtLevel(2));
  // Only the surplus is left, so exactly the expected price was paid.
  expect(save().RirUzavCoin).toBe(4000);
});

test.each([
  ['upgrade', { rod: bambooRod, button: 'upBtn', newLevel: 2 }],
  ['unlock', { rod: jadeRod, button: 'unlockBtn', newLevel: 1 }],
])('the player can watch a video to %s a rod without paying', (_action, { rod, button, newLevel }) => {
  endVideosAtOnce();
  openBagTab('rodsTab');
  click(`${BAG}/list/${rod.Name}`);

  click(`${BAG}/rodComp/${button}`);
  // The button of the rod leads to this window, and its own button starts the video.
  click('RirUzavUnlockFishWindow/unlockBtn');

  expect(save().getRirUzavRod(rod.ID)).toEqual({ id: rod.ID, level: newLevel });
  // Neither coins nor fish may be used up when the video pays.
  expect({ coins: save().RirUzavCoin, grassCarps: grassCarpCount() }).toEqual(NEW_PLAYER);
});

test('the player can learn a skill and upgrade it', () => {
  const upgradePrice = meteorSkill.Coin;
  // Exactly enough for learning and one upgrade, so 0 coins at the end confirms both prices.
  save().RirUzavCoin = meteorPrice + upgradePrice;
  openBagTab('skillsTab');
  click(`${BAG}/list/${meteorSkill.Name}`);

  click(`${BAG}/skillComp/unlockBtn`);
  click(`${BAG}/skillComp/upBtn`);

  expect(save().hasRirUzavSkill(meteorSkill.ID)?.level).toBe(2);
  expect(save().RirUzavCoin).toBe(0);
});

test('a better rod takes effect at once when the player changes rods during a fight', () => {
  save().addRirUzavRod(peachRod.ID);
  walkToWater();
  hookFish();
  // Already includes the first pull with the bamboo rod, so the later difference belongs to the
  // new rod alone.
  const hpBefore = fishHpBar().value;

  openBagTab('rodsTab');
  click(`${BAG}/list/${peachRod.Name}`);
  click(`${BAG}/rodComp/useBtn`);
  click(`${BAG}/closeBtn`);
  pullFish();

  expect(save().RirUzavRodId).toBe(peachRod.ID);
  expect(gameUI().m_lineBar.max).toBe(peachRod.Line1 + peachRod.Line2);
  expect(hpBefore - fishHpBar().value).toBe(pullDamage(peachRod.Atk));
});

/** Names of the selected item: in the panel beside the list, and in the list, where a filter can hide it. */
const selectionIn = ({ m_nameTF, m_list }: BagWnd) => ({
  inPanel: m_nameTF.text,
  inList: m_list.rowAt(m_list.selectedIndex)?.text,
});

test('a fish in the bag stays selected while the filter for qualities hides it', () => {
  // The carp has the same quality as the perch and is listed before it. It must not be selected instead.
  const jadeCarp = sys_RirUzav.getData(4)!;
  for (const { ID } of [jadeCarp, perch]) save().addFishBag(ID);
  const bag = openBag();
  const { m_cl: qualityFilter } = bag.m_clComp;
  click(`${BAG}/list/${perch.Name}`);

  // The number of a quality is also the page number of the filter.
  qualityFilter.selectedIndex = grassCarp.Quality;
  // The panel keeps the perch, but the list has no row for it at the moment.
  expect(selectionIn(bag)).toEqual({ inPanel: perch.Name, inList: undefined });

  qualityFilter.selectedIndex = perch.Quality;
  expect(selectionIn(bag)).toEqual({ inPanel: perch.Name, inList: perch.Name });
});

test('a skill in the bag stays selected while the filter for types hides it', () => {
  // Page numbers of the filter for types.
  const [meteorPage, lightningPage] = [0, 1];
  const bag = openBagTab('skillsTab');
  const { m_df: typeFilter } = bag.m_dfComp;
  click(`${BAG}/list/${meteorSkill.Name}`);

  typeFilter.selectedIndex = lightningPage;
  expect(selectionIn(bag)).toEqual({ inPanel: meteorSkill.Name, inList: undefined });

  typeFilter.selectedIndex = meteorPage;
  expect(selectionIn(bag)).toEqual({ inPanel: meteorSkill.Name, inList: meteorSkill.Name });
});

// ---- Prices and trades

test('the player gets ten million coins for a video', () => {
  endVideosAtOnce();

  click(`${GAME_UI}/flBtn`);

  expect(save().RirUzavCoin).toBe(NEW_PLAYER.coins + 10_000_000);
});

/**
 * Prices are flat lists in which id and amount alternate. Three grass carps and two groupers
 * become the carp's id, 3, the grouper's id, 2.
 */
const grassCarps = (amount: number) => [GRASS_CARP_ID, amount];
const groupers = (amount: number) => [grouper.ID, amount];
const coins = (amount: number) => [COINS_ID, amount];

test.each([
  [
    'nothing if they lack some of the fish in the price',
    { price: [...grassCarps(3), ...groupers(2)], paid: { coins: 0, grassCarps: 0 }, isPaid: false },
  ],
  [
    'nothing if they have too few coins',
    { price: coins(NEW_PLAYER.coins + 1), paid: { coins: 0, grassCarps: 0 }, isPaid: false },
  ],
  [
    'only the coins if the price has both, because the fish only have to be in the bag',
    { price: [...grassCarps(3), ...coins(500)], paid: { coins: 500, grassCarps: 0 }, isPaid: true },
  ],
  [
    'all fish if the price has no coins',
    { price: [...grassCarps(3), ...groupers(1)], paid: { coins: 0, grassCarps: 3 }, isPaid: true },
  ],
])('the player pays %s', (_payment, { price, paid, isPaid }) => {
  // With one grouper in the bag, a price of two groupers is too high and a price of one can be
  // paid.
  save().addFishBag(grouper.ID);

  expect(tryToPay(price)).toBe(isPaid);

  // Computes what is gone from the save, so a failed payment has to leave both values at 0.
  expect({
    coins: NEW_PLAYER.coins - save().RirUzavCoin,
    grassCarps: NEW_PLAYER.grassCarps - grassCarpCount(),
  }).toEqual(paid);
});

test('the guide does not suggest selling grass carps, even if this would pay for an upgrade', () => {
  const coinsAfterSale = NEW_PLAYER.coins + NEW_PLAYER.grassCarps * grassCarp.Price;
  // Checks the situation itself first. If a sale could not pay for the upgrade, the missing
  // suggestion would prove nothing.
  expect(coinsAfterSale, 'enough for an upgrade').toBeGreaterThan(bambooUpgradePrice);
  // Before the first catch, the guide never suggests a sale.
  const catchCount = 1;
  save().RirUzavExp = catchCount;

  expect(nextStep().kind, 'suggested instead of a sale').toBe('fish');
});

test('the player can trade grass carps for another fish and then leave the trader', () => {
  const carpsPerGrouper = 4;
  walkToAndUseZone('Exchange');

  click(`ExchangeWnd/list/${grouper.Name}/tradeBtn`);
  expect(save().hasFishBagCount(grouper.ID)).toBe(1);
  // Four of the ten carps are gone, and six remain.
  expect(grassCarpCount()).toBe(NEW_PLAYER.grassCarps - carpsPerGrouper);

  click('ExchangeWnd/closeBtn');
  runFor(500);
  expect(WindowMgr.Instance.stack.map(({ view }) => view.name)).not.toContain('ExchangeWnd');
});

/** Gives the player all fish that are needed to unlock the jade rod, except some perches. */
function addFishForJadeRod({ missingPerches }: { missingPerches: number }): void {
  // Each call adds a single fish, so it is repeated for the required amount.
  for (const { id, amount } of parseRequirements(jadeRod.UnlockFish))
    for (let i = 0; i < amount; i++) save().addFishBag(id);
  // Takes the missing perches out again, after the full amount has been added.
  save().delFishBag(perch.ID, missingPerches);
}

test('the guide suggests a trade if the player has enough grass carps for all missing fish', () => {
  const arriveOnMapAndReadHint = () => {
    // Arriving on a map makes the guide look at the save again, even if it is the map where the
    // player already is.
    changeMap(1);
    runFor(HINT_UPDATE_MS);
    return hintText();
  };

  // A perch costs eight grass carps. The player has ten, which is not enough for two perches.
  addFishForJadeRod({ missingPerches: 2 });
  // Two perches would cost 16 carps, so the hint must not mention the old man who trades fish.
  expect(arriveOnMapAndReadHint()).not.toContain('老人');

  // Now one perch is missing. It costs 8 carps, and the player has 10.
  save().addFishBag(perch.ID);
  expect(arriveOnMapAndReadHint(), 'with one missing perch').toContain(`老人，用草鱼换${perch.Name}`);
});

test('the guide leads the player to the trader for the last missing fish, and then suggests unlocking the rod', () => {
  addFishForJadeRod({ missingPerches: 1 });
  // The guide notices the new fish when the player arrives on a map.
  changeMap(1);

  walkToZone('Exchange');
  runFor(HINT_UPDATE_MS);
  // The hand of the guide must point at the button that opens the trader. Otherwise the next click
  // would not find the window.
  tapWhereHandPoints();
  click(`ExchangeWnd/list/${perch.Name}/tradeBtn`);
  click('ExchangeWnd/closeBtn');

  expect(nextStep()).toMatchObject({ kind: 'unlock', id: jadeRod.ID });
});

/** Gives the player all rods and skills, with the best rod in hand. */
function ownAllRodsAndSkills(): void {
  for (const { ID } of sys_RirUzavRod.getArr()) save().addRirUzavRod(ID);
  for (const { ID, type } of sys_RirUzavSkill.getArr()) save().addRirUzavSkill(ID, type);
  save().RirUzavRodId = lastRod.ID;
}

test.each([
  ['how many levels are left to the next title', { level: 18, expectedText: '再升2级就是“烟波钓叟”' }],
  ['that they are famous after the last title', { level: 95, expectedText: '四海闻名' }],
])('the guide tells a player who owns all rods and skills %s', (_topic, { level, expectedText }) => {
  // The save is filled before the map changes, so the guide sees the final state when the player
  // arrives.
  ownAllRodsAndSkills();
  save().RirUzavLevel = level;
  // Without coins, the guide suggests no upgrade.
  save().RirUzavCoin = 0;
  // On this map, the guide does not suggest going to another map.
  const bestMapForLastRod = 7;
  changeMap(bestMapForLastRod);

  walkToWater();

  // Level 18 has two levels to go, so the next title comes at level 20. After the last title, the
  // text only says that the player is famous everywhere.
  expect(hintText()).toContain(expectedText);
});

// ---- Skins

/** Opens the window with all skins. Returns a function that tells which of the first three the player owns. */
function openSkinWindow() {
  // The skins are unlocked with videos, which have to end immediately for the clicks that follow.
  endVideosAtOnce();
  walkToAndUseZone('Skin');
  const { m_list } = WindowMgr.Instance.getOpenWindow(RirUzavSkinWindow)!.view;
  // Reads the rows on each call, so the same function shows the state before and after a change.
  return () => [0, 1, 2].map((index) => (m_list.rowAt(index) as QualityItem).m_state.selectedPage);
}

/**
 * Selects the skin in the list first, because the buttons beside it act on the selected one. It is
 * still selected when `putOnSelectedSkin` is called.
 */
function unlockSecondSkin(): void {
  click('RirUzavSkinWindow/list/蓑衣渔翁');
  click('RirUzavSkinWindow/skinComp/unlockBtn');
}

function putOnSelectedSkin(): void {
  click('RirUzavSkinWindow/skinComp/useBtn');
}

test('the player can unlock a skin with a video and put it on', () => {
  const skinStates = openSkinWindow();
  expect(skinStates()).toEqual(['worn', 'locked', 'locked']);

  unlockSecondSkin();
  expect(skinStates()).toEqual(['worn', 'owned', 'locked']);

  putOnSelectedSkin();
  expect(skinStates()).toEqual(['owned', 'worn', 'locked']);
});

test.each([
  { wornSkin: 'the old skin', wornSkinId: 1, changeSkin: () => {} },
  { wornSkin: 'the new skin', wornSkinId: 2, changeSkin: putOnSelectedSkin },
])('a new skin makes the player stronger while they wear $wornSkin', ({ wornSkinId, changeSkin }) => {
  // The bonus is a share that is added to the one for the level. An attack of 150 with a bonus of
  // 0.1 gives 150 times 1.11, rounded down to 166.
  const { atk: skinBonus } = sys_RirUzavSkin.getData(2)!;
  openSkinWindow();
  expect(attackPower()).toBe(pullDamage(bambooRod.Atk));

  unlockSecondSkin();
  changeSkin();
  expect(save().RirUzavSkinNow).toBe(wornSkinId);
  // The same value is expected in both cases: owning the skin is what counts, not wearing it.
  expect(attackPower()).toBe(pullDamage(bambooRod.Atk, skinBonus));

  click('RirUzavSkinWindow/closeBtn');
  walkToWater();
  hookFish();
  // Checks the bonus in a real fight as well, where hooking does the damage of one pull.
  expect(fishHpBar().max - fishHpBar().value).toBe(attackPower());
});

// ---- Tables

test('all pictures, maps and figures that the tables name exist', () => {
  // The player rides to this island, so the list of maps for the car has no picture of it.
  const mapsForCar = sys_RirUzavMap.getArr().filter(({ ID }) => ID !== SERPENT_ISLAND_ID);
  const pictureNames = [
    ...sys_RirUzav.getArr().map(({ ID }) => `wp${ID}`),
    ...sys_RirUzavRod.getArr().map(({ Icon }) => Icon),
    ...sys_RirUzavSkill.getArr().flatMap(({ Icon, type }) => [Icon, `jn${type}`]),
    ...sys_RirUzavSkin.getArr().map(({ ID }) => `skin${ID}`),
    ...sys_RirUzavMap.getArr().map(({ ID }) => `Map${ID}`),
    ...mapsForCar.map(({ ID }) => `dt${ID}`),
  ];
  // Only skills name a figure in their table. The paths must match those of the loaded figures
  // exactly.
  const figurePaths = sys_RirUzavSkill.getArr().map(({ sk }) => `RirUzav/${sk}`);

  // Collects the names that have no picture, so that a failure lists them instead of only saying
  // that something is missing.
  const missingPictures = pictureNames.filter((name) => !UIHelper.getItemURL('GameRirUzav', name));
  const missingFigures = figurePaths.filter((path) => !figures.some((figure) => figure.path === path));

  expect(missingPictures).toEqual([]);
  expect(missingFigures).toEqual([]);
});

test('maps have only fish that are in the table of fish', () => {
  const fishIds = sys_RirUzav.getArr().map(({ ID }) => ID);
  // Joins the common and the rare fish of each map. An id without a row in the table could
  // otherwise bite without having a name or a price.
  const fishOnMaps = sys_RirUzavMap.getArr().flatMap(({ Fish1, Fish2 }) => [...Fish1, ...Fish2]);

  expect(fishOnMaps.filter((id) => !fishIds.includes(id))).toEqual([]);
});
