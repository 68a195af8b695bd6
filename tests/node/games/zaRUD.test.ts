/*
 * Plays the game through simulated keys, clicks and time, then checks the save data, hints, health
 * bars and windows. A fresh game starts before each test. Helpers put the player or the save into
 * the needed state, while `runFor` advances the game clock, so cooldowns, healing and boosts
 * depend on how much time a test lets pass. Expected values mostly come from the game's own
 * tables, so a balance change rarely needs an edit here. Some tests send events on the `EventBus`
 * in place of a real fight, to isolate one reaction.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { input, runFor, STEP_MS } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import { VideoOutcome } from '#platform/VideoGate';
import { GameData } from '#savedata/GameData';
import { launch } from '#shell/launch/launch';
import { middleOf, overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import figures from '../../../src/games/zaRUD/content/figures.ts';
import content from '../../../src/games/zaRUD/content/zaRUD.ts';
import '../../../src/games/zaRUD/launch.ts';
import { LandGuide } from '../../../src/games/zaRUD/LandGuide.ts';
import { petFromEgg } from '../../../src/games/zaRUD/pets.ts';
import { Coin, PetFollower } from '../../../src/games/zaRUD/ui/GameZaRUD.gen.ts';
import { PetBagWnd } from '../../../src/games/zaRUD/windows/PetBagWnd.ts';
import { ZaRudGameWnd } from '../../../src/games/zaRUD/ZaRudGameWnd.ts';
import { attack, firstMonster, gameView, landMap, player, steer, stopMoving } from './zaRUDHero.ts';

const [W_KEY, D_KEY, J_KEY] = [87, 68, 74];
/**
 * At 60 steps per second this is 300 pixels per second. Tests use it to turn distances into steps
 * and back.
 */
const SPEED_PX_PER_STEP = 5;
const STEPS_PER_SECOND = 60;
const NEST = { x: 900, y: 800 } as const;
/** After dying, the player starts here again. */
const START = { x: 900, y: 1100 } as const;
const MINUTE_MS = 60_000;
/** The guide looks for its next hint at intervals. */
const HINT_UPDATE_MS = 300;
const RESPAWN_DELAY_MS = 5000;
/** Time without an attack until the player and the monsters heal. */
const HEALING_DELAY_MS = 3000;

/**
 * These rows are read while the module loads, before `beforeEach` runs, so the tables must be
 * filled by then.
 */
const { sys_ZaRUDMonster, sys_ZaRUDPet, sys_ZaRUDRole } = TableMgr.inst;
const level1 = sys_ZaRUDRole.getData(1)!;
const level2 = sys_ZaRUDRole.getData(2)!;
const apple = sys_ZaRUDMonster.getData(1)!;
const goldenApple = sys_ZaRUDMonster.getData(2)!;
const chicken = sys_ZaRUDMonster.getData(3)!;
const chickenBull = sys_ZaRUDMonster.getData(8)!;
const boss = sys_ZaRUDMonster.getData(9)!;

beforeEach(() => {
  // Boosts are not stored, but would continue in the next test.
  GameData.inst.zaRUDBoostTimes = { Atk: 0, Hp: 0 };
  // The boosts are cleared before this call, so the new game starts with no boost time left.
  startGame('ZaRUD', content, ...figures);
});

/**
 * These are functions, not constants, because each test starts a new game and `reopenGame` closes
 * the window. A stored reference could belong to an old view.
 */
const save = () => GameData.inst;
const playerHpBar = () => player().m_hpBar;
const levelBar = () => gameView().m_gameUI.m_levelBar;
const hintText = () => gameView().m_gameUI.m_hint.text;

/** Moves the player to the first monster of a kind. */
function moveToMonster(id: number) {
  const monster = firstMonster(id);
  // This is a jump, not a walk, so no game time passes and an attack can follow at once. The small
  // offset leaves the player overlapping the monster.
  player().moveTo(monster.x + 20, monster.y + 20);
  return monster;
}

function reopenGame(): void {
  // The window may already be closed, for example after the home button of the pause window. Then
  // this step is skipped and the game is just launched again.
  WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)?.close();
  runFor(500);
  launch('ZaRUD');
  runFor(1500);
}

// ---- The first minutes

/** Walks to the nearest apple, and kills it whenever it returns. Each time, the player gains one point of experience. */
function reachLevel2(): void {
  // The attack key stays down during the walk and the long wait, so the player hits the apple as
  // soon as it is back.
  input.keyDown(J_KEY);
  holdKeys(1200, D_KEY);
  // Allows one respawn plus half a second for each point of experience that level 1 needs.
  runFor(level1.UpExp! * (RESPAWN_DELAY_MS + 500));
  input.keyUp(J_KEY);
}

test('a new player gets a free egg at level 2, and can carry the pet from it', () => {
  reachLevel2();
  expect(save().zaRUDLevel).toBe(2);
  expect(hintText()).toContain('免费的蛋');

  player().moveTo(NEST.x, NEST.y);
  click('ZaRudGameWnd/handBtn');
  click('KnockEggWnd/freeBtn');
  click('ZaRudPetGotWnd/okBtn');
  click('KnockEggWnd/closeBtn');
  // The pet depends on the egg, so the test reads its ID from the bag and uses it below to find
  // the right row.
  const [pet] = save().getZaRUDPetIds();
  expect(save().zaRUDEggNum).toBe(1);

  click('ZaRudGameWnd/petBagBtn');
  click(`PetBagWnd/bagList/pet_${pet}`);
  click('PetBagWnd/carryBtn');
  click('PetBagWnd/closeBtn');
  // Carrying a pet moves its ID from the bag to the carried list, so the bag must be empty
  // afterwards.
  expect(save().getZaRUDEqPetIds()).toEqual([pet]);
  expect(save().getZaRUDPetIds()).toEqual([]);
});

/** Gives the player five pets, which are the most that the map shows. */
function carryFivePets(): readonly PetFollower[] {
  for (const id of [1, 2, 3, 4, 5]) save().addZaRUDEqPetId(id);
  // Announces the change after the IDs are in the save, so that the followers match the save when
  // they are looked up.
  EventBus.Send(EventNames.MVC_ZARUD_PET_CHANGE);
  return gameView().m_game.childrenOf(PetFollower);
}

test('pets follow the player in a line', () => {
  const pets = carryFivePets();

  // 1500 ms are 90 steps. The walk must be longer than the 50 steps by which the last pet trails,
  // or the line would not be fully stretched.
  holdKeys(1500, W_KEY);

  // The player has walked up, so the pets are below.
  const playerFeetY = player().y + player().height;
  // Pets are measured from the player's feet, not from the top of the figure. Dividing by the
  // speed gives steps: a pet 50 pixels below the feet is 10 steps behind.
  const stepsBehindPlayer = pets.map(({ y }) => Math.round((y - playerFeetY) / SPEED_PX_PER_STEP));
  expect(stepsBehindPlayer).toEqual([10, 20, 30, 40, 50]);
});

test('pets at the position of the player are drawn side by side', () => {
  const pets = carryFivePets();

  // A set drops duplicates, so its size equals the number of pets only if no two share a drawn
  // position.
  const drawnPositions = new Set(pets.map(({ drawnX }) => drawnX));

  expect(drawnPositions.size).toBe(pets.length);
});

test("a pet close behind the player is drawn beside the player's life bar", () => {
  const distanceBesideLifeBarPx = 116;
  const pets = carryFivePets();

  // The player walks up, and the pets follow in a line below, where the life bar is.
  holdKeys(1500, W_KEY);

  // Only the first pet is so close that the life bar would cover it. The others are drawn at their real position.
  const distancesToRealPosition = pets.map(({ drawOffsetX }) => Math.abs(Math.round(drawOffsetX)));
  expect(distancesToRealPosition).toEqual([distanceBesideLifeBarPx, 0, 0, 0, 0]);
});

/** Walks to the guide's destination, and attacks there unless the guide suggests a rest. */
function followGuide(guide: LandGuide): void {
  // Decides anew on each call, so it has to be called once per step. Only the first destination
  // counts. Without one, the player stays put and attacks.
  const [goal] = guide.destinations;
  if (goal && !overlap(goal, player())) {
    const [goalMiddle, playerMiddle] = [middleOf(goal), middleOf(player())];
    // The angle is in radians on screen axes, where y grows downwards: 0 is right and π is left.
    steer(Math.atan2(goalMiddle.y - playerMiddle.y, goalMiddle.x - playerMiddle.x));
    return;
  }
  stopMoving();
  // The character means "rest". While the hint contains it, the player stands still without
  // attacking, which gives their health time to recover.
  if (!hintText().includes('歇')) attack();
}

/** Returns a function that tells whether the player has died since this call. */
function watchForDeath(): () => boolean {
  let hasDied = false;
  // Checks at each monster attack, because health is full again after a return from death and a
  // check at the end of the test could miss it.
  EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, gameView(), () => {
    if (playerHpBar().value <= 0) hasDied = true;
  });
  return () => hasDied;
}

test('a player who follows the guide reaches level 5, 6 or 7 in four minutes without dying', () => {
  // Eggs are so expensive that the guide never suggests one.
  save().zaRUDEggNum = 99;
  const guide = gameView().m_gameUI.m_hint.getScript(LandGuide)!;
  const hasDied = watchForDeath();

  // Four minutes are 14,400 steps. The player reacts to the guide in each of them, so a new
  // destination takes effect without delay.
  for (let step = 0; step < 4 * 60 * STEPS_PER_SECOND; step++) {
    followGuide(guide);
    runFor(STEP_MS);
  }

  expect([5, 6, 7]).toContain(save().zaRUDLevel);
  expect(hasDied()).toBe(false);
});

// ---- Attacks

/** Hit points of the player and of the first chicken. */
const hpInChickenFight = () => ({
  chicken: firstMonster(chicken.ID).m_hpBar.value,
  player: playerHpBar().value,
});

/** The chicken hits back after each attack. */
const hpAfterAttacks = (count: number) => ({
  chicken: chicken.Hp - count * level1.Atk,
  player: level1.Hp - count * chicken.Atk,
});

test('the player and a monster exchange hits at most every half second', () => {
  moveToMonster(chicken.ID);

  attack();
  expect(hpInChickenFight()).toEqual(hpAfterAttacks(1));

  runFor(500);
  // Exactly 500 ms after the first hit is still too early, so this attack changes nothing.
  attack();
  expect(hpInChickenFight()).toEqual(hpAfterAttacks(1));

  runFor(100);
  attack();
  // The second hit lands 600 ms after the first. The refused attack 100 ms ago has therefore not
  // restarted the waiting time.
  expect(hpInChickenFight()).toEqual(hpAfterAttacks(2));
});

test('the player and the monster heal three seconds after the last attack', () => {
  moveToMonster(chicken.ID);
  attack();
  runFor(1000);
  attack();

  // This is 2.9 seconds after the second attack but 3.9 after the first. Healing counted from the
  // first attack would already show here.
  runFor(HEALING_DELAY_MS - 100);
  expect(hpInChickenFight()).toEqual(hpAfterAttacks(2));

  runFor(200);
  expect(hpInChickenFight()).toEqual({ chicken: chicken.Hp, player: level1.Hp });
});

test('after an attack that just misses, the guide tells the player for a moment to come closer', () => {
  const { x, y } = firstMonster(apple.ID);
  const gapPx = 12;
  // Puts the player's right edge 12 pixels to the left of the apple at the same height, just out
  // of reach.
  player().moveTo(x - player().width - gapPx, y);

  attack();
  runFor(HINT_UPDATE_MS);
  // The hint says "Can't reach, come a little closer".
  expect(hintText()).toBe('打不到，再走近一点');

  // The special hint has to give way to the usual one, which names the apple as the next target.
  runFor(1600);
  expect(hintText()).toContain(apple.Name);
});

/**
 * Sends the attack event with the boss's own bounds and its full health as damage. One hit kills
 * it, wherever the player stands and however weak they are.
 */
const killBoss = () =>
  EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [firstMonster(boss.ID).boundsInParent(), boss.Hp]);

test('a monster leaves its coins only once, even if it is hit again after its death', () => {
  const maxCoinValue = 3;
  killBoss();
  killBoss();
  // The coins stay until the player picks them up.
  runFor(MINUTE_MS);
  // Copies the positions before the player moves, because picking up coins changes the set of
  // `Coin` objects.
  const coinPositions = gameView()
    .m_game.childrenOf(Coin)
    .map(({ x, y }) => ({ x, y }));
  // A coin is worth at most 3, so the number is rounded up: 10 would need 4 coins.
  expect(coinPositions).toHaveLength(Math.ceil(boss.Coin / maxCoinValue));
  expect(save().zaRUDGold).toBe(0);

  for (const { x, y } of coinPositions) {
    player().moveTo(x, y);
    // The game needs a step at each position to notice that the player touches the coin.
    runFor(STEP_MS);
  }
  expect(save().zaRUDGold).toBe(boss.Coin);
});

test('a dead monster returns with full health after five seconds', () => {
  killBoss();

  runFor(RESPAWN_DELAY_MS - 100);
  // A dead monster is hidden, not removed, so `firstMonster` still finds the same boss.
  expect(firstMonster(boss.ID).visible).toBe(false);

  runFor(200);
  expect(firstMonster(boss.ID).visible).toBe(true);
  expect(firstMonster(boss.ID).m_hpBar.value).toBe(boss.Hp);
});

test('a dead player cannot attack, and returns to the start with all coins and full health', () => {
  save().zaRUDGold = 7;
  const monster = moveToMonster(chickenBull.ID);

  // The monster hits back so hard that the player dies.
  attack();
  // Longer than the pause between two hits, so the next attack fails because of the death and not
  // the cooldown. It is also shorter than the healing delay, so the monster's lost health still
  // shows.
  runFor(900);
  attack();
  expect(playerHpBar().value).toBeLessThanOrEqual(0);
  expect(monster.m_hpBar.value).toBe(chickenBull.Hp - level1.Atk);

  click('DeathWnd/okBtn');

  expect(save().zaRUDGold).toBe(7);
  expect({ x: player().x, y: player().y }).toEqual(START);
  expect(playerHpBar().value).toBe(level1.Hp);
});

// ---- Levels

/** Lets the player gain experience, as if they had killed a monster. */
function gainExp(Exp: number): void {
  const monster = firstMonster(1);
  // Skips the fight and reports the death directly. The spread makes a copy, so the changed
  // experience and coins do not alter the shared table row.
  EventBus.Send(EventNames.MVC_ZARUD_MONSTER_DEAD, [
    { ...sys_ZaRUDMonster.getArr()[0]!, Exp, Coin: 1 },
    monster,
  ]);
}

test('surplus experience counts towards the next level', () => {
  // Two points are missing. A gain of 5 uses 2 for the level and leaves 3.
  save().zaRUDExp = level1.UpExp! - 2;

  gainExp(5);

  expect(save().zaRUDLevel).toBe(2);
  expect(save().zaRUDExp).toBe(3);
  const { m_LvTF, value, max } = levelBar();
  expect({ text: m_LvTF.text, value, max }).toEqual({ text: '等级 2', value: 3, max: level2.UpExp });
});

test('the player has more health and attack after levelling up', () => {
  gainExp(level1.UpExp!);
  const { m_hpBar: chickenHpBar } = moveToMonster(chicken.ID);

  attack();

  expect(playerHpBar().max).toBe(level2.Hp);
  expect(chickenHpBar.value).toBe(chicken.Hp - level2.Atk);
});

test('the player has the right size for their level when the game opens', () => {
  const { Lv, Width: width, Height: height } = sys_ZaRUDRole.getArr().at(-1)!;
  // Writes the level straight into the save, without the events of a real level-up. The player's
  // size must therefore come from the save when the game opens again.
  save().zaRUDLevel = Lv;

  reopenGame();

  expect({ width: player().width, height: player().height }).toEqual({ width, height });
});

test('the player gains no more experience after reaching the highest level', () => {
  const lastLevel = sys_ZaRUDRole.getArr().at(-1)!;
  const levelBeforeLast = sys_ZaRUDRole.getArr().at(-2)!;
  save().zaRUDLevel = levelBeforeLast.Lv;
  reopenGame();

  // Exactly enough for the last level, so nothing is left over. The 50 points after it must be
  // dropped, which is why the experience stays at 0.
  gainExp(levelBeforeLast.UpExp!);
  gainExp(50);

  expect(save().zaRUDLevel).toBe(lastLevel.Lv);
  expect(save().zaRUDExp).toBe(0);
  // The label means "highest level" and replaces the level number.
  expect(levelBar().m_LvTF.text).toBe('满级');
});

// ---- Walking

const LEFT = Math.PI;

test('an attack neither stops nor turns a player who faces left and walks up', () => {
  // A short walk turns the figure to the left. Steering has to end before W is held, so that the
  // walk measured below goes straight up.
  steer(LEFT);
  runFor(50);
  stopMoving();
  input.keyDown(W_KEY);
  runFor(100);
  const yBefore = player().y;

  attack();
  // The attack ends within this second.
  runFor(STEPS_PER_SECOND * STEP_MS);
  input.keyUp(W_KEY);

  // 60 steps of 5 pixels make 300 pixels upwards. One step lost to the attack would already fail
  // this check.
  expect(player().y).toBe(yBefore - STEPS_PER_SECOND * SPEED_PX_PER_STEP);
  // A scale of -1 mirrors the figure, which means it still faces left.
  expect(player().m_sk.scaleX).toBe(-1);
});

test('the player stops at the edge of the map', () => {
  player().moveTo(10, START.y);

  steer(LEFT);
  // Six steps would cover 30 pixels, but only 10 are left, so without a limit x would end at -20.
  runFor(100);

  expect(player().x).toBe(0);
});

// ---- Boosts

const doubleAttackButton = () => gameView().m_gameUI.m_atkDbBtn;
const isAttackDoubled = () => doubleAttackButton().m_state.selectedIndex === 1;

test('a video that the player closes early does not double the damage', () => {
  endVideosAtOnce(VideoOutcome.ClosedEarly);

  click('ZaRudGameWnd/atkDbBtn');
  runFor(100);

  expect(isAttackDoubled()).toBe(false);
});

test('the player cannot watch another video while the damage is already doubled', () => {
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
  // The spy is installed after the first video, so it sees only what the second click does.
  const showVideo = vi.spyOn(PlatMgr.AdSdk, 'showRewardVideo');

  click('ZaRudGameWnd/atkDbBtn');

  expect(showVideo).not.toHaveBeenCalled();
});

/** Attacks a monster once, and waits until it has recovered. */
function measureDamage(): number {
  const { m_hpBar } = moveToMonster(goldenApple.ID);
  attack();
  // The damage is read before any time passes, as the difference from full health. The monster
  // must therefore be unhurt when this function starts.
  const damage = goldenApple.Hp - m_hpBar.value;
  // Longer than the healing delay of three seconds, so the next measurement starts at full health
  // again.
  runFor(4000);
  return damage;
}

test('the double damage from a video lasts ten minutes, not counting the time outside the game', () => {
  endVideosAtOnce();
  click('ZaRudGameWnd/atkDbBtn');
  runFor(MINUTE_MS);
  click('ZaRudGameWnd/pauseBtn');
  click('ZaRudPauseWnd/homeBtn');
  runFor(3000);
  expect(WindowMgr.Instance.getOpenWindow(ZaRudGameWnd)).toBeUndefined();

  reopenGame();
  // The text has the form minutes:seconds. After one minute of play and a little more since the
  // return, just under nine minutes are left.
  const [fullMinutesLeft] = doubleAttackButton().text.split(':');
  expect(fullMinutesLeft).toBe('08');
  expect(measureDamage()).toBe(2 * level1.Atk);

  // Together with the first minute and the time since the return, this exceeds ten minutes, so the
  // boost must have ended.
  runFor(9 * MINUTE_MS);
  expect(isAttackDoubled()).toBe(false);
  expect(measureDamage()).toBe(level1.Atk);
});

/** Watches a video at the shrine that doubles health for ten minutes. No time passes. */
function doubleHpAtShrine() {
  endVideosAtOnce();
  const { m_event_Hp: shrine } = landMap();
  player().moveTo(shrine.x, shrine.y);
  // One step runs between the move and the press, so the game has updated once with the player at
  // the shrine.
  runFor(STEP_MS);
  press('ZaRudGameWnd/handBtn');
  liftFinger();
}

/**
 * Means "Health doubling is on and takes effect the next time your health is refilled".
 */
const DOUBLED_HP_MESSAGE = '生命翻倍已开启，下次回满血时生效';

test('doubled health takes effect only when the player heals, as a message at the shrine says', () => {
  doubleHpAtShrine();
  expect(Tips.tipsList.at(-1)?.text).toBe(DOUBLED_HP_MESSAGE);
  expect(playerHpBar().value).toBe(level1.Hp);

  // The chicken hits back, and the player heals some time after a fight.
  moveToMonster(chicken.ID);
  attack();
  runFor(HEALING_DELAY_MS + 100);
  expect(playerHpBar().value).toBe(2 * level1.Hp);
});

test('doubled health also takes effect when the player returns after dying', () => {
  doubleHpAtShrine();

  // The monster hits back so hard that the player dies.
  moveToMonster(chickenBull.ID);
  attack();
  click('DeathWnd/okBtn');

  // Returning from death refills the health, so it counts as the refill that the message
  // announces.
  expect(playerHpBar().value).toBe(2 * level1.Hp);
});

test('the shrine repeats its message when it is used again, but does not prolong the doubled health', () => {
  doubleHpAtShrine();
  runFor(MINUTE_MS);
  // The first message must be gone by now. Otherwise the check after the click could find the old
  // one.
  expect(Tips.tipsList).toEqual([]);

  click('ZaRudGameWnd/handBtn');
  expect(Tips.tipsList.at(-1)?.text).toBe(DOUBLED_HP_MESSAGE);

  // The ten minutes have not started again.
  runFor(1000);
  // 61 seconds of ten minutes have passed, which leaves 08:59. A restarted boost would show more
  // than nine minutes.
  expect(landMap().m_event_Hp.text).toBe('08:59');
});

test('the message about doubled health appears again when the player returns to the game', () => {
  doubleHpAtShrine();
  runFor(MINUTE_MS);

  reopenGame();

  const message = Tips.tipsList.at(-1);
  expect(message?.text).toBe(DOUBLED_HP_MESSAGE);
  // The last child is drawn above its siblings, so no window opened during the launch may come
  // after the message.
  expect(message?.parent?.children.at(-1), 'nothing covers the message').toBe(message);
});

test('the shrine and the button show for ten minutes how long health stays doubled', () => {
  const { m_event_Hp: shrine } = landMap();
  const { m_hpDbBtn: button } = gameView().m_gameUI;
  const remainingTimes = () => [shrine.text, button.text];
  const isRunning = () => ({
    onShrine: shrine.m_c1.selectedPage === 'running',
    onButton: button.m_state.selectedIndex === 1,
  });
  expect(shrine.text).toBe('生命翻倍');
  expect(isRunning()).toEqual({ onShrine: false, onButton: false });

  doubleHpAtShrine();
  expect(isRunning()).toEqual({ onShrine: true, onButton: true });

  runFor(MINUTE_MS + 1000);
  expect(remainingTimes()).toEqual(['08:59', '08:59']);

  runFor(9 * MINUTE_MS);
  // The total is now ten minutes and one second. The countdown stops at zero and does not become
  // negative.
  expect(remainingTimes()).toEqual(['00:00', '00:00']);
  expect(isRunning()).toEqual({ onShrine: false, onButton: false });
});

// ---- Eggs and pets

const priceAfterEggs = (openedEggs: number) => openedEggs * 100;

/** Opens the egg window for a player who has already opened some eggs. */
function openEggWindow({ openedEggs, gold }: { openedEggs: number; gold: number }): void {
  // The save is changed before the window opens, so that price and coins are already right when it
  // appears.
  save().zaRUDEggNum = openedEggs;
  save().zaRUDGold = gold;
  player().moveTo(NEST.x, NEST.y);
  click('ZaRudGameWnd/handBtn');
}

test('a player who buys an egg must confirm the new pet before closing the window', () => {
  openEggWindow({ openedEggs: 2, gold: 450 });

  click('KnockEggWnd/coinBtn');

  // The third egg costs 200 coins, which leaves 250.
  expect(save().zaRUDGold).toBe(450 - priceAfterEggs(2));
  expect(save().zaRUDEggNum).toBe(3);
  expect(save().getZaRUDPetIds()).toHaveLength(1);
  // The pet is already in the bag, but the window that shows it lies over the close button until
  // the player confirms.
  expect(() => press('KnockEggWnd/closeBtn')).toThrow('covered');
});

test('a player who cannot pay for an egg gets 500 coins for a video, and buys the egg with them', () => {
  openEggWindow({ openedEggs: 3, gold: 250 });

  // The price is 300 coins and the player has 250, so this click opens the coin window and no egg
  // is bought.
  click('KnockEggWnd/coinBtn');
  click('ZaRudCoinWnd/videoBtn');
  expect(save().zaRUDGold).toBe(250 + 500);

  click('ZaRudCoinWnd/closeBtn');
  click('KnockEggWnd/coinBtn');
  expect(save().zaRUDGold).toBe(250 + 500 - priceAfterEggs(3));
});

test('an egg for a video costs no coins, but makes the next egg more expensive', () => {
  openEggWindow({ openedEggs: 3, gold: 1000 });

  click('KnockEggWnd/videoBtn');
  expect(save().zaRUDGold).toBe(1000);
  expect(save().zaRUDEggNum).toBe(4);
  const { m_event_KnockEgg: nest } = landMap();
  // The nest shows the price of the next egg, which has risen from 300 to 400 although no coins
  // were spent.
  expect(nest.text).toBe(`${priceAfterEggs(4)}`);

  click('ZaRudPetGotWnd/okBtn');
  click('KnockEggWnd/coinBtn');
  expect(save().zaRUDGold).toBe(1000 - priceAfterEggs(4));
});

test('the guide suggests buying an egg only while the player can get stronger pets', () => {
  // Picks the pet with the highest attack bonus. If several share it, the first one in the table
  // wins.
  const bestPet = sys_ZaRUDPet.getArr().reduce((a, b) => (b.AddAtk > a.AddAtk ? b : a));
  // Rich and experienced enough for an egg.
  save().zaRUDGold = 1_000_000;
  save().zaRUDLevel = 25;

  // Fills each slot with the best pet, so no egg could improve the team. The hint then sends the
  // player to fight.
  for (let i = 0; i < save().zaRUDMaxPetNum; i++) save().addZaRUDEqPetId(bestPet.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('去打');

  // With one pet removed there is room for a better team, so the guide must mention eggs again.
  save().delZaRUDEqPetId(bestPet.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('蛋');
});

test('a strong monster nearby is more important to the guide than a pet to carry', () => {
  const petInBag = 1;
  save().addZaRUDPetId(petInBag);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('宠物');

  // The pet is still in the bag, so both hints would apply now. The warning "too strong" must win.
  moveToMonster(chickenBull.ID);
  runFor(HINT_UPDATE_MS);
  expect(hintText()).toContain('太强了');
});

test('eggs contain each pet as often as the displayed probability says', () => {
  const pets = sys_ZaRUDPet.getArr();
  const totalWeight = pets.reduce((sum, { Weight }) => sum + Weight, 0);
  // With a total of 1000, one unit of weight is exactly 0.1 %, the precision of the displayed
  // values.
  expect(totalWeight).toBe(1000);

  // Tries each number from 0 to 999 once, so the result is an exact count and not a random sample.
  const petsInEggs = Array.from({ length: totalWeight }, (_, randomNumber) => petFromEgg(randomNumber));

  const eggsPerPercent = totalWeight / 100;
  // Pets are compared by identity, so `petFromEgg` has to return the table rows themselves. A pet
  // found 25 times gets 25 / 10 = 2.5 %.
  const percentages = pets.map((pet) => petsInEggs.filter((other) => other === pet).length / eggsPerPercent);
  // The probabilities are rounded to 0.1 %.
  const displayedPercentages = pets.map(({ Rate }) => Math.round(Rate * 10) / 10);
  expect(percentages).toEqual(displayedPercentages);
});

function carryPetFromBag(id: number): void {
  click(`PetBagWnd/bagList/pet_${id}`);
  click('PetBagWnd/carryBtn');
}

test('the player can watch a video to carry one more pet', () => {
  endVideosAtOnce();
  for (const id of [1, 1, 2, 3]) save().addZaRUDPetId(id);
  click('ZaRudGameWnd/petBagBtn');

  for (const id of [1, 1, 2, 3]) carryPetFromBag(id);
  // A new player has three slots, so the fourth attempt leaves pet 3 in the bag. Two pets of the
  // same kind may be carried together.
  expect(save().getZaRUDEqPetIds()).toEqual([1, 1, 2]);
  expect(save().getZaRUDPetIds()).toEqual([3]);

  // The locked slot starts the video. Afterwards the limit is 4 and the waiting pet fits.
  click('PetBagWnd/xdList/locked');
  carryPetFromBag(3);
  expect(save().getZaRUDEqPetIds()).toEqual([1, 1, 2, 3]);
  expect(save().zaRUDMaxPetNum).toBe(4);
});

test('the window scrolls to a new pet or slot that would be out of view', () => {
  endVideosAtOnce();
  const slotCount = 7;
  save().zaRUDMaxPetNum = slotCount;
  // Starts at 1 to fill six of the seven slots. The last one stays free for the pet from the bag.
  for (let i = 1; i < slotCount; i++) save().addZaRUDEqPetId(1);
  save().addZaRUDPetId(2);
  click('ZaRudGameWnd/petBagBtn');
  const { m_xdList: slots } = WindowMgr.Instance.getOpenWindow(PetBagWnd)!.view;
  const isInView = (index: number) => {
    const slot = slots.rowAt(index)!;
    // Converts the slot's corner into the coordinates of the list, which include the scroll
    // position. A slot that is cut off at either side does not count as in view.
    const { x } = slot.convertPointTo(slots, { x: 0, y: 0 });
    return x >= 0 && x + slot.width <= slots.width;
  };

  carryPetFromBag(2);
  expect(isInView(slotCount - 1)).toBe(true);

  // Indexes start at 0, so index 7 is the locked slot after the seven open ones. It has to be in
  // view before it can be clicked.
  slots.scrollTo(slotCount);
  click('PetBagWnd/xdList/locked');
  const nextLockedSlot = slotCount + 1;
  // The unlocked slot keeps index 7 and a new locked one follows at index 8. Both must be visible
  // without further scrolling.
  expect([isInView(slotCount), isInView(nextLockedSlot)]).toEqual([true, true]);
});

test('the player can sell a carried pet after putting it back into the bag', () => {
  for (const id of [1, 2, 3]) save().addZaRUDEqPetId(id);
  click('ZaRudGameWnd/petBagBtn');

  click('PetBagWnd/xdList/pet_2');
  click('PetBagWnd/unequipBtn');
  // The pet has to be selected again here, because it is now an entry of the bag and no longer a
  // carried one.
  click('PetBagWnd/bagList/pet_2');
  click('PetBagWnd/csBtn');

  expect(save().getZaRUDEqPetIds()).toEqual([1, 3]);
  expect(save().getZaRUDPetIds()).toEqual([]);
  expect(save().zaRUDGold).toBe(sys_ZaRUDPet.getData(2)!.Sell);
});

test('all carried pets increase the damage of an attack', () => {
  const petIds = [1, 1, 3];
  for (const id of petIds) save().addZaRUDEqPetId(id);

  const damage = measureDamage();

  // Bonuses are added up, and a pet carried twice counts twice. With 10, 10 and 20 percent the
  // factor would be 1.4.
  const bonusPercent = petIds.reduce((sum, id) => sum + sys_ZaRUDPet.getData(id)!.AddAtk, 0);
  expect(damage).toBeCloseTo(level1.Atk * (1 + bonusPercent / 100));
});

// ---- The map

test('a damage number appears above the given position if the event contains no victim', () => {
  const position = { x: 600, y: 700 };
  const damage = 7;

  EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [position.x, position.y, damage]);

  // The newest effect is the last child of the map, and the number is its first child.
  const [damageNumber] = gameView().m_game.children.at(-1)!.children;
  expect(damageNumber?.x).toBe(position.x);
  expect(damageNumber?.y).toBeLessThan(position.y);
});

test('the number and name above a monster disappear while the monster is behind a button', () => {
  const monster = firstMonster(apple.ID);
  /** Moves the monster to a position on the screen. Returns the alpha of the texts above it there. */
  const captionAlphaAt = (position: { x: number; y: number }) => {
    // The monster's parent has its own coordinates, so the screen position is converted on each
    // call, with the map where it is at that moment.
    const { x, y } = gameView().convertPointTo(monster.parent!, position);
    monster.moveTo(x, y);
    runFor(STEP_MS);
    return { number: monster.m_idTF.alpha, name: monster.m_nameTF.alpha };
  };
  const positionWithoutButton = { x: 600, y: 300 };
  const { x, y } = doubleAttackButton();
  const halfCaptionWidthPx = 85;

  expect(captionAlphaAt(positionWithoutButton)).toEqual({ number: 1, name: 1 });
  // The monster stands to the left of the button, so that the right end of its caption reaches the
  // button. Both texts must then be fully transparent.
  expect(captionAlphaAt({ x: x - halfCaptionWidthPx, y })).toEqual({ number: 0, name: 0 });
});

test('the player fits between any two monsters, and between the nest and the shrines', () => {
  // The player grows with each level.
  const maxPlayerSize = Math.max(...sys_ZaRUDRole.getArr().flatMap(({ Width, Height }) => [Width, Height]));
  /** Returns the space between two objects of the same size: beside or below each other, whichever is larger. */
  const gapBetween = (a: DisplayObject, b: DisplayObject) =>
    Math.max(Math.abs(a.x - b.x) - a.width, Math.abs(a.y - b.y) - a.height);

  for (const namePrefix of ['monster_', 'event_']) {
    const objects = landMap().children.filter(({ name }) => name.startsWith(namePrefix));
    // An object is crowded if at least one other object of its group leaves less room than the
    // largest player needs. It is enough if the gap is wide in one direction.
    const crowdedObjects = objects.filter((object) =>
      objects.some((other) => other !== object && gapBetween(object, other) < maxPlayerSize),
    );

    // Without this check, a renamed prefix would give an empty list and the next check would pass
    // without testing anything.
    expect(objects.length, namePrefix).toBeGreaterThan(1);
    // Compares names instead of a count, so a failure tells which objects stand too close.
    expect(crowdedObjects.map(({ name }) => name)).toEqual([]);
  }
});

test('the monster "monster_7_1" has the index that code outside this project expects', () => {
  // Code outside this project finds the objects on the map by their index.
  expect(landMap().children.indexOf(landMap().m_monster_7_1)).toBe(19);
});
