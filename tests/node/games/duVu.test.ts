/*
 * Plays the game through its open window and checks what the player would see or what the save
 * data holds afterwards. Actions enter as clicks, held keys or messages on the event bus. Game
 * time then advances through helpers such as `runFor`, and the expectations read the bars, hints
 * and windows of the interface, the characters on the map, or `GameData`. Expected numbers come
 * mostly from the same tables that the game uses, taken at upgrade level 0 or at the level that a
 * test has bought. The hooks start the game before each test and return to the home map after it,
 * so a test can open a map straight away.
 */
import type { PointData } from 'pixi.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { Box, DisplayObject } from '#engine';
import { driver, input, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { overlap } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click, liftFinger, press, runUntilPressable } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { measureStepMs } from '#tests/harness/measureStepMs';
import { startGame } from '#tests/harness/startGame';
import { DuVuAttrKind } from '../../../src/games/duVu/attributes.ts';
import content from '../../../src/games/duVu/content/duVu.ts';
import figures from '../../../src/games/duVu/content/figures.ts';
import '../../../src/games/duVu/launch.ts';
import { DuVuGameWnd } from '../../../src/games/duVu/DuVuGameWnd.ts';
import { Spell } from '../../../src/games/duVu/fight/Vitals.ts';
import type { MapName } from '../../../src/games/duVu/maps.ts';
import { createMap, layoutOf } from '../../../src/games/duVu/maps.ts';
import { DuVuBoss } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';
import { DuVuResultWnd } from '../../../src/games/duVu/windows/DuVuResultWnd.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import { enemies, fightUntilWindowOpens, game, isOpen, player, steer } from './duVuHero.ts';

const [RIGHT_KEY, ATTACK_KEY, CHARGE_KEY, DASH_KEY] = [68, 74, 75, 76];
/**
 * Hit points that one hit of a minion or of the boss takes from a player without defence upgrades.
 */
const [MINION_DAMAGE, BOSS_DAMAGE] = [10, 65];
const ENEMY_ATTACK_RANGE_PX = 50;
/** Coins for killing an enemy. */
const [MINION_REWARD, BOSS_REWARD] = [10, 100];
/** How a rewarded video can end. */
const CLOSED_EARLY = 1;
/**
 * The tables are read while this module loads, before the first hook runs, so they must be filled
 * by then. The constants for a new player below depend on this.
 */
const { sys_DuVuAttributes, sys_DuVuSkill } = TableMgr.inst;

/** Returns the value that the table gives an attribute at this level. */
function attributeAt(level: number, kind: DuVuAttrKind): number {
  // Attributes grow linearly: with a base of 100 and a step of 10, level 3 gives 100 + 10 * 3 =
  // 130, and level 0 gives the base alone. A kind without a row in the table makes the
  // destructuring throw.
  const { Base, Up } = sys_DuVuAttributes.getData(kind)!;
  return Base + Up * level;
}
/**
 * Level 0 stands for a player who has bought nothing, which is the state the tests count on right
 * after the start.
 */
const FIRST_HP = attributeAt(0, DuVuAttrKind.HP);
const FIRST_MANA = attributeAt(0, DuVuAttrKind.MaNA);
const FIRST_ENERGY = attributeAt(0, DuVuAttrKind.Energy);
const FIRST_ATK = attributeAt(0, DuVuAttrKind.Atk);
/** Makes combos longer. */
const COMBO_UPGRADE = DuVuAttrKind.GunQing;

// The tests rely on the state this leaves behind: no coins, no experience and no upgrades. One of
// them, for instance, expects exactly 200 coins after a single doubled boss reward.
beforeEach(() => startGame('DuVu', content, ...figures));
// Ends the waves of the arena. They would continue during the next test.
afterEach(() => openMap('HomeMap'));

const ui = () => game().m_gameUI;
const hpBar = () => ui().m_SXComp.m_barH;
const manaBar = () => ui().m_SXComp.m_barM;
const energyBar = () => ui().m_SXComp.m_barQ;
const gourd = () => ui().m_hlBtn.m_zz;
const chargeLevel = () => ui().m_gunBtn.m_pn.selectedIndex;
/**
 * Usable only on a map that has a boss. Elsewhere the result is undefined in spite of the
 * assertion, and the caller fails when it reads a property of it.
 */
const boss = () => game().m_game.m_gameE.childrenOf(DuVuBoss)[0]!;
/**
 * Undefined while the result window is closed, so comparing it with an outcome also checks that
 * the window is open.
 */
const shownOutcome = () => WindowMgr.Instance.getOpenWindow(DuVuResultWnd)?.view.m_end.selectedPage;

/**
 * The new map is in place as soon as the message is sent: some tests read `enemies()` right
 * afterwards without running any time.
 */
const openMap = (map: MapName) => EventBus.Send(EventNames.MVC_CHANGE_MAP, [map]);
const attack = () => EventBus.Send(EventNames.MVC_ATK_NORMAL);
const dash = () => EventBus.Send(EventNames.MVC_ATK_TUIJIN);
const drink = () => EventBus.Send(EventNames.MVC_USE_HULU);
const castSpell = (spell: Spell) => EventBus.Send(EventNames.MVC_USE_SKILL, [spell]);
const addExp = (exp: number) => EventBus.Send(EventNames.MVC_MALOADD_EXP, [exp]);

/**
 * The hit covers exactly the area where the player stands now, so it doesn't matter where the
 * enemies are or which way anyone faces. The damage is the value before defence and armour are
 * taken off.
 */
const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_CREATE_BULLET, [false, damage, player().boundsInParent()]);
const killPlayer = () => hitPlayer(9999);
/**
 * The first argument marks the hit as one of the player's, which is also how `hitsDuring` tells
 * the two sides apart.
 */
const killBoss = () => EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, 2500, boss().boundsInParent()]);
const makePlayerImmortal = () => {
  // The value of the bar is itself the player's hit points, so writing it is enough. Call this
  // after `openMap`, because a new map restores the player's health.
  hpBar().value = 1e9;
};

const removeEnemies = () => {
  // Disposing takes enemies off the map without a hit by the player.
  for (const enemy of enemies()) enemy.dispose();
};
function removeOtherEnemies(enemy: DisplayObject): void {
  for (const other of enemies()) if (other !== enemy) other.dispose();
}

function upgrade(kind: DuVuAttrKind, levels: number): void {
  // Raises the saved level one step at a time, without the upgrade window. The message follows the
  // loop so that its listeners find the final level. With 0 levels the loop does nothing, but the
  // message is still sent.
  for (let i = 0; i < levels; i++) GameData.inst.upDuvuAttrLv(kind);
  EventBus.Send(EventNames.MVC_CLOSE_SKILLWIN);
}

/** The player's hits while `action` runs. */
function hitsDuring(action: () => void): { damage: number; area: Box }[] {
  const hits: { damage: number; area: Box }[] = [];
  // An empty object that serves as the identity of this subscription, so that exactly this
  // listener can be removed again below.
  const listener = {};
  EventBus.On(EventNames.MVC_CREATE_BULLET, listener, (isFromPlayer: boolean, damage: number, area: Box) => {
    if (isFromPlayer) hits.push({ damage, area });
  });
  // The action has to run the game time that its hits need, because the listener is removed as
  // soon as the action returns. Later hits aren't recorded.
  action();
  EventBus.offAllCaller(listener);
  return hits;
}

// ---- Fights

/** Walks to the gate and chooses the mountain. */
function leaveForMountain(): void {
  // Walking right for this long brings the player from the start position to the gate, where the
  // button can be pressed.
  holdKeys(2200, RIGHT_KEY);
  click('DuVuGameWnd/handBtn');
  click('DuVuMapSelectWnd/btnLevel0');
}

/** Fights well until the run ends. After a death, the player is revived by a video, up to three times. */
function fightToResult(): void {
  endVideosAtOnce();
  const style = { decisionIntervalMs: 100, dodgeDelayMs: 400, actShare: 1, skipsMinions: false };
  // Four lives are the first one and three revivals. Each pass fights until a window opens or the
  // time is up, and the next pass begins by leaving the revival window through the video. After a
  // fourth death the loop ends without a result window, so `shownOutcome` is undefined and the
  // test fails.
  for (let remainingLives = 4; remainingLives > 0 && !isOpen(DuVuResultWnd); remainingLives--) {
    if (isOpen(ReLifeWnd)) click('ReLifeWnd/videoBtn');
    fightUntilWindowOpens(style, 200);
  }
}

test('a new player can win two fights in a row, and gets coins and a new level each time', () => {
  // The second round starts from what the first one left behind, so it also covers the way home
  // and a new departure. The text only labels a failed expectation.
  for (const fight of ['first fight', 'second fight']) {
    const { DuvuCoin: coinsBefore, duvuLevel: levelBefore } = GameData.inst;

    leaveForMountain();
    fightToResult();

    const { DuvuCoin: coins, duvuLevel: level, gameCoin: earnedCoins } = GameData.inst;
    expect(shownOutcome(), fight).toBe('won');
    // At least 100 + 10 * 10 = 200 coins: the boss and the worth of ten minions.
    expect(earnedCoins).toBeGreaterThanOrEqual(BOSS_REWARD + 10 * MINION_REWARD);
    expect(coins).toBe(coinsBefore + earnedCoins);
    expect(level).toBeGreaterThan(levelBefore);
    click('DuVuResultWnd/BtnClose');
    runFor(500);
  }
});

test('a wounded winner watches a video to double the coins, and returns home healthy', () => {
  endVideosAtOnce();
  openMap('GameMap');
  runFor(100);
  // Without this wound, the full health bar at the end would not show that returning home heals
  // the player.
  hitPlayer(FIRST_HP / 2);
  killBoss();
  runUntilPressable('DuVuResultWnd/videoBtn');

  click('DuVuResultWnd/videoBtn');
  runFor(500);

  // Only the boss was killed, so the balance is exactly 2 * 100 = 200 coins.
  expect(GameData.inst.DuvuCoin).toBe(2 * BOSS_REWARD);
  expect(enemies(), 'enemies at home').toEqual([]);
  expect(hpBar().filledShare).toBe(1);
});

test('a player who attacks rarely and never dodges still earns coins', () => {
  // An infinite delay means that a dodge never becomes due.
  const style = { decisionIntervalMs: 600, dodgeDelayMs: Infinity, actShare: 0.5, skipsMinions: false };
  const maxSeconds = 240;
  openMap('GameMap');

  fightUntilWindowOpens(style, maxSeconds);

  expect(GameData.inst.DuvuCoin).toBeGreaterThanOrEqual(10 * MINION_REWARD);
});

test('the player wins if the boss dies while the player can still be revived', () => {
  openMap('GameMap');
  runFor(100);
  killPlayer();
  // Further hits on a dead player have no effect.
  killPlayer();
  runFor(50);
  expect(isOpen(ReLifeWnd)).toBe(true);

  // The revival window is still open here, so the player is dead but hasn't lost yet.
  killBoss();
  runFor(1000);
  expect(shownOutcome()).toBe('won');
  expect(isOpen(ReLifeWnd)).toBe(false);
  expect(ui().m_hint.visible, 'hint on the next goal').toBe(false);

  // After the victory even a deadly hit must not bring the revival window back.
  killPlayer();
  runFor(500);
  expect(isOpen(ReLifeWnd), 'after a hit on the winner').toBe(false);
});

test.each([
  { place: 'on the mountain', map: 'GameMap' },
  { place: 'in the arena', map: 'GameWsMap' },
] as const)('the player loses a fight $place after refusing a revival', ({ map }) => {
  openMap(map);
  runFor(100);
  killPlayer();

  click('ReLifeWnd/BtnClose');
  runUntilPressable('DuVuResultWnd/BtnClose');

  expect(shownOutcome()).toBe('lost');
  // A player without coins gets no offer to double them.
  expect(driver.find('DuVuResultWnd/videoBtn')?.canBePressed).toBe(false);
});

test('after a revival by video, the player is invulnerable and enemies are stunned for three seconds', () => {
  endVideosAtOnce();
  openMap('GameWsMap');
  runFor(100);
  const [enemy] = enemies();
  killPlayer();
  click('ReLifeWnd/videoBtn');
  // Taken after the revival, when the stun has begun, so that a later difference can only come
  // from the enemy walking.
  const enemyXBefore = enemy!.x;

  // The two hits lie on both sides of the limit of three seconds. At 2.9 seconds the hit has no
  // effect and the enemy hasn't moved, and at 3.1 seconds the hit costs 50 points and the enemy
  // has walked.
  runFor(2900);
  hitPlayer(50);
  expect(hpBar().value).toBe(FIRST_HP);
  expect(enemy!.x).toBe(enemyXBefore);

  runFor(200);
  hitPlayer(50);
  expect(hpBar().value).toBe(FIRST_HP - 50);
  expect(enemy!.x).not.toBe(enemyXBefore);
});

test('the player can leave the game with a button that is only on the home map', () => {
  for (const map of ['GameMap', 'GameWsMap'] as const) {
    openMap(map);
    expect(ui().m_backBtn.visible, map).toBe(false);
  }

  openMap('HomeMap');
  click('DuVuGameWnd/backBtn');
  click('DuVuExitWnd/BtnOut');
  runFor(500);

  expect(isOpen(DuVuGameWnd)).toBe(false);
});

// ---- The arena

const remainingTime = () => ui().m_timeTF.text;

/** Removes all enemies before they can hurt the player. */
function surviveInArena(seconds: number): void {
  makePlayerImmortal();
  // Clears the map once per second of game time. The last second has no removal after it, so
  // enemies that appear then stay on the map.
  for (let second = 0; second < seconds; second++) {
    removeEnemies();
    runFor(1000);
  }
}

/** Lets more than 130 enemies gather around the player, all of them immortal. */
function fillArena(): void {
  const SECONDS_UNTIL_WAVES_ARE_LARGEST = 175;
  openMap('GameWsMap');
  surviveInArena(SECONDS_UNTIL_WAVES_ARE_LARGEST);
  // Another nine waves, one every five seconds.
  runFor(45_000);
  // More than 130 enemies from nine waves means over 14 per wave on average, which is why the
  // waves have to grow first.
  expect(enemies().length).toBeGreaterThan(130);
  // Otherwise the attacks during the measurement would thin out the crowd, and the measured steps
  // would become cheaper.
  for (const { m_hpBar } of enemies()) m_hpBar.value = 1e9;
}

test('each wave in the arena has one more enemy, until the player leaves and comes back', () => {
  openMap('GameWsMap');
  makePlayerImmortal();
  expect(enemies()).toHaveLength(1);

  // Each time, the next wave follows one second sooner.
  runFor(19_000);
  expect(enemies()).toHaveLength(1 + 2);

  runFor(18_000);
  expect(enemies()).toHaveLength(1 + 2 + 3);
  // 19 + 18 = 37 seconds have passed, and 15:00 minus 0:37 is 14:23.
  expect(remainingTime()).toBe('14:23');

  // Leaving has to reset both the size of the waves and the clock, so both are checked again after
  // the return.
  openMap('HomeMap');
  openMap('GameWsMap');

  expect(enemies()).toHaveLength(1);
  expect(remainingTime()).toBe('15:00');
});

test('the player wins in the arena by surviving for 15 minutes', () => {
  openMap('GameWsMap');

  // Runs ten seconds past the limit, so that the result window has time to open and the clock is
  // seen to stop at zero.
  surviveInArena(15 * 60 + 10);

  expect(shownOutcome()).toBe('held');
  expect(remainingTime()).toBe('00:00');
});

test('the game stays fast when more than 130 enemies are in the arena', () => {
  fillArena();

  const walkInCirclesAndAttack = (step: number) => {
    // The angle grows by 0.05 with each step, so the player keeps turning instead of walking off
    // in one direction.
    steer(step / 20);
    attack();
  };
  const stepMs = measureStepMs(walkInCirclesAndAttack);

  expect(stepMs).toBeLessThan(2);
});

// ---- Attacks

/** A hit: its share of the player's attack power, and whether it also reaches behind the player. */
const BLOW = { damageShare: 1, reachesBehind: false };
/**
 * Deals the same damage as a blow and differs only in its area, which begins on the left of a
 * player who faces right.
 */
const QUAKE = { damageShare: 1, reachesBehind: true };
/** A whirl hits four times. */
const WHIRL = Array.from({ length: 4 }, () => ({ damageShare: 0.4, reachesBehind: true }));

// The whirl counts as one press but as four hits. Without upgrades four presses give 4 hits, and
// in the other two cases 2 + 4 + 1 = 7.
test.each([
  {
    upgrades: 'no combo upgrade',
    upgradeLevel: 0,
    combo: 'four blows',
    expectedHits: [BLOW, BLOW, BLOW, BLOW],
  },
  {
    upgrades: 'one combo upgrade',
    upgradeLevel: 1,
    combo: 'two blows, a whirl and a blow',
    expectedHits: [BLOW, BLOW, ...WHIRL, BLOW],
  },
  {
    upgrades: 'all combo upgrades',
    upgradeLevel: 3,
    combo: 'two blows, a whirl and a quake',
    expectedHits: [BLOW, BLOW, ...WHIRL, QUAKE],
  },
])('pressing attack four times with $upgrades performs $combo', ({ upgradeLevel, expectedHits }) => {
  upgrade(COMBO_UPGRADE, upgradeLevel);
  // Attack power rises together with the combo, so the expected damage also shows that hits use
  // the upgraded value and not the first one.
  upgrade(DuVuAttrKind.Atk, upgradeLevel);
  const attackPower = attributeAt(upgradeLevel, DuVuAttrKind.Atk);

  const hits = hitsDuring(() => {
    for (let i = 0; i < 4; i++) {
      attack();
      // The wait also follows the last press, because its hits must land before the listener is
      // removed.
      runFor(500);
    }
  });

  const { x: playerX } = player();
  // The player faces right, so an area whose left edge is smaller than the player's x extends
  // behind their back.
  expect(hits.map(({ damage, area }) => ({ damage, reachesBehind: area.x < playerX }))).toEqual(
    expectedHits.map(({ damageShare, reachesBehind }) => ({
      damage: damageShare * attackPower,
      reachesBehind,
    })),
  );
});

/** Long enough to reach charge level 1. */
const TIME_FOR_ONE_LEVEL_MS = 1800;
/** A charged attack hits within this time after the release of the button. */
const TIME_TO_STRIKE_MS = 800;

/** Damage of a charged attack at charge level 1, which is twice as high as without a charge. */
function damageAtChargeLevel1(stanceUpgrade: DuVuAttrKind): number {
  // The row of the stance holds two factors that are multiplied. With an attack power of 10, an
  // `Atk` of 1.5 and an `AtkRate` of 2, the result would be 2 * 10 * 1.5 * 2 = 60.
  const { Atk, AtkRate } = sys_DuVuSkill.getArr().find(({ SkillType }) => SkillType === stanceUpgrade)!;
  return 2 * FIRST_ATK * Atk! * AtkRate!;
}

test.each([
  { stance: 'chop', stanceChanges: 0, stanceUpgrade: DuVuAttrKind.GunPi, width: 180, height: 180 },
  { stance: 'pole', stanceChanges: 1, stanceUpgrade: DuVuAttrKind.GunLi, width: 180, height: 180 },
  { stance: 'thrust', stanceChanges: 2, stanceUpgrade: DuVuAttrKind.GunChuo, width: 180, height: 150 },
])(
  'a charged attack in the stance $stance hits an area of $width × $height px',
  ({ stanceChanges, stanceUpgrade, width, height }) => {
    // Each click moves on to the next stance, beginning with the chop.
    for (let i = 0; i < stanceChanges; i++) click('DuVuGameWnd/gunBtn');
    const { x, y } = player();

    const hits = hitsDuring(() => {
      press('DuVuGameWnd/gunAtkBtn');
      runFor(TIME_FOR_ONE_LEVEL_MS);
      // Letting go triggers the attack. The wait after it belongs inside the recorded action,
      // since the hit comes some time later.
      liftFinger();
      runFor(TIME_TO_STRIKE_MS);
    });

    // The player faces right and still stands at the same place, the lower left corner of the area.
    const area = { x, y: y - height, width, height };
    // Comparing the whole list also proves that the attack hits once and not several times.
    expect(hits).toEqual([{ area, damage: damageAtChargeLevel1(stanceUpgrade) }]);
    expect(chargeLevel(), 'after the attack').toBe(0);
  },
);

test('pressing the charge key during an attack starts charging after the attack', () => {
  const ALLOWED_CHARGE_LEVELS_UPGRADE = DuVuAttrKind.GunZHong;
  upgrade(ALLOWED_CHARGE_LEVELS_UPGRADE, 1);
  const TIME_FOR_TWO_LEVELS_MS = 3200;

  // A short tap is enough to start an attack, which is still running when the charge key goes
  // down.
  holdKeys(20, ATTACK_KEY);
  holdKeys(TIME_FOR_TWO_LEVELS_MS, CHARGE_KEY);

  // Read without running more time, because the charge level returns to 0 once the charged attack
  // is over.
  expect(chargeLevel()).toBe(2);
});

test('the player can start to charge up an attack during a dash', () => {
  dash();
  // A dash lasts about 180 ms, so the charge key goes down in the middle of it.
  runFor(50);

  holdKeys(TIME_FOR_ONE_LEVEL_MS, CHARGE_KEY);

  expect(chargeLevel()).toBe(1);
});

// ---- Dashes

const DASH_ENERGY = 20;
const ENERGY_PER_SECOND = attributeAt(0, DuVuAttrKind.EnergySpeed);

test('the player cannot dash during an attack, but can do so afterwards', () => {
  const timeToEndAttackMs = 600;
  attack();

  dash();
  runFor(timeToEndAttackMs);
  // A postponed dash would have started when the attack ended, and would already have used energy
  // by now.
  expect(energyBar().value, 'the dash is ignored, not postponed').toBe(FIRST_ENERGY);

  dash();
  expect(energyBar().value).toBe(FIRST_ENERGY - DASH_ENERGY);
});

test('a walking player dashes as soon as the dash key is pressed, and then walks on', () => {
  const dashMs = 180;
  const distanceCoveredIn = (ms: number) => {
    const xBefore = player().x;
    runFor(ms);
    return player().x - xBefore;
  };
  input.keyDown(RIGHT_KEY);
  // The same duration is measured three times: walking, dashing, and walking again. This makes the
  // distances directly comparable.
  const walkedPx = distanceCoveredIn(dashMs);

  input.keyDown(DASH_KEY);
  const dashedPx = distanceCoveredIn(dashMs);
  expect(dashedPx).toBeGreaterThan(5 * walkedPx);
  const regainedEnergy = (dashMs / 1000) * ENERGY_PER_SECOND;
  // Energy comes back even during the dash, 0.18 seconds' worth here. Precision 0 accepts a
  // difference of less than 0.5.
  expect(energyBar().value).toBeCloseTo(FIRST_ENERGY - DASH_ENERGY + regainedEnergy, 0);

  input.keyUp(DASH_KEY);
  // The right key was held the whole time, so the player must return to exactly the former walking
  // speed without a new key press.
  expect(distanceCoveredIn(dashMs)).toBe(walkedPx);
  input.keyUp(RIGHT_KEY);
});

test('the energy for a dash comes back over time', () => {
  dash();

  runFor(1000);

  expect(energyBar().value).toBeCloseTo(FIRST_ENERGY - DASH_ENERGY + ENERGY_PER_SECOND, 0);
});

// ---- Damage, healing and spells

test('defence upgrades reduce the damage that the player takes', () => {
  upgrade(DuVuAttrKind.Def, 5);

  hitPlayer(100);

  // The attribute is a share of the damage: a value of 0.2 would turn 100 into 80.
  expect(hpBar().value).toBe(FIRST_HP - 100 * (1 - attributeAt(5, DuVuAttrKind.Def)));
});

test('the armour spell halves the damage for 35 seconds, in addition to the defence upgrades', () => {
  upgrade(DuVuAttrKind.Armor, 1);
  upgrade(DuVuAttrKind.Def, 5);
  const damageWithoutArmour = 100 * (1 - attributeAt(5, DuVuAttrKind.Def));

  castSpell(Spell.Armour);
  // The hits come 34.9 and 35.1 seconds after the spell. If defence reduced 100 to 80, the first
  // would cost 40 and the second 80, so 120 in total.
  runFor(34_900);
  hitPlayer(100);
  expect(hpBar().value).toBe(FIRST_HP - damageWithoutArmour / 2);

  runFor(200);
  // The spell isn't ready again yet.
  castSpell(Spell.Armour);
  hitPlayer(100);
  expect(hpBar().value).toBe(FIRST_HP - damageWithoutArmour / 2 - damageWithoutArmour);
});

test('the armour spell needs no mana', () => {
  upgrade(DuVuAttrKind.Armor, 1);
  // With an empty mana bar, any cost would prevent the spell, and the hit would take the full 100.
  manaBar().value = 0;

  castSpell(Spell.Armour);
  hitPlayer(100);

  expect(hpBar().value).toBe(FIRST_HP - 100 / 2);
});

test('every drink from the gourd heals the player until the gourd is empty', () => {
  const drinks = attributeAt(0, DuVuAttrKind.HuluNum);
  for (let i = 0; i < drinks; i++) {
    hitPlayer(100);
    drink();
    // Each drink has to make up for the whole hit of 100 points, and must not raise the health
    // above the maximum.
    expect(hpBar().value).toBe(FIRST_HP);
  }
  expect(gourd().fillAmount).toBe(0);

  hitPlayer(100);
  drink();

  expect(hpBar().value).toBe(FIRST_HP - 100);
});

test('a drink restores mana, but not more than the maximum', () => {
  // The table combines both effects of a drink in one number: hit points × 100 + mana.
  const manaPerDrink = attributeAt(0, DuVuAttrKind.HuLuEff) % 100;
  // The remainder is the mana part: 30050, for example, would mean 300 hit points and 50 mana.
  // This works as long as the mana stays below 100.
  manaBar().value = 0;
  drink();
  expect(manaBar().value).toBe(manaPerDrink);

  // One point below the maximum, so that nearly the whole drink is surplus and the upper limit
  // takes effect.
  manaBar().value = FIRST_MANA - 1;
  drink();
  expect(manaBar().value).toBe(FIRST_MANA);
});

test('a new map restores the health of the player and fills the gourd', () => {
  hitPlayer(100);
  drink();
  // The second hit comes after the drink, so that the player is wounded and the gourd is no longer
  // full when the map changes.
  hitPlayer(100);

  openMap('GameMap');

  expect(hpBar().filledShare).toBe(1);
  expect(gourd().fillAmount).toBe(1);
});

test('a stunned enemy cannot move for 1.5 seconds', () => {
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameWsMap');
  const [enemy] = enemies();
  // The enemy stands on the left of the player, so walking towards the player increases its x.
  enemy!.moveTo(player().x - 300, player().y);
  runFor(100);
  const xBefore = enemy!.x;

  castSpell(Spell.Stun);
  runFor(1400);
  expect(enemy!.x).toBe(xBefore);

  runFor(500);
  expect(enemy!.x).toBeGreaterThan(xBefore);
});

test('a stunned enemy finishes the attack that it has started', () => {
  const STUN_MANA = 20;
  openMap('GameWsMap');
  enemies()[0]!.moveTo(player().x - 60, player().y);
  // The enemy lifts its weapon after 1.5 seconds, and hits after 2.1 seconds.
  runFor(1700);

  // Cast at 1.7 seconds, between the lifting of the weapon and the hit. The run then goes on to
  // 2.6 seconds, past the moment of the hit.
  castSpell(Spell.Stun);
  runFor(900);

  expect(hpBar().value).toBe(FIRST_HP - MINION_DAMAGE);
  // The mana spent shows that the spell was really cast, so the hit landed in spite of the stun.
  expect(manaBar().value).toBe(FIRST_MANA - STUN_MANA);
});

test('the boss skips an attack that is due while it is stunned', () => {
  const attackIntervalMs = 2500;
  const msBetweenStunAndAttack = 500;
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameMap');
  // With the others gone, lost hit points can only come from the boss.
  removeOtherEnemies(boss());
  player().moveTo(boss().x - 40, boss().y);

  // The stun begins at 2.0 seconds and the first attack is due at 2.5, well within the stun of 1.5
  // seconds. The next run of 0.5 + 2.5 seconds ends at 5.0, when the second attack is due.
  runFor(attackIntervalMs - msBetweenStunAndAttack);
  castSpell(Spell.Stun);
  runFor(msBetweenStunAndAttack + attackIntervalMs);
  expect(hpBar().value, 'after the first attack, which the boss has skipped').toBe(FIRST_HP);

  // The second attack is due now, and hits the player within 1.4 seconds.
  runFor(1400);
  expect(hpBar().value).toBe(FIRST_HP - BOSS_DAMAGE);
});

// ---- Levels and upgrades

/** Each level needs 50 points of experience more than the one before. */
const [EXP_FOR_LEVEL_2, EXP_FOR_LEVEL_3] = [150, 200];

test('the player gets a skill point when reaching a new level', () => {
  addExp(EXP_FOR_LEVEL_2 + 10);

  const { duvuLevel, duvuSkillPoint, duvuExp } = GameData.inst;
  // Of the 160 points, 150 pay for level 2 and the remaining 10 count towards level 3.
  expect({ duvuLevel, duvuSkillPoint, duvuExp }).toEqual({ duvuLevel: 2, duvuSkillPoint: 1, duvuExp: 10 });
  expect(ui().m_barLv.max).toBe(EXP_FOR_LEVEL_3);
});

test('upgrades increase the experience that the player gets', () => {
  upgrade(DuVuAttrKind.ExpAdd, 5);

  addExp(50);

  expect(GameData.inst.duvuExp).toBe(50 * (1 + attributeAt(5, DuVuAttrKind.ExpAdd)));
});

test('enemies stand still while the player chooses an upgrade after a new level', () => {
  openMap('GameMap');
  addExp(EXP_FOR_LEVEL_2);
  runFor(500);
  expect(isOpen(DuVuAttributeWnd)).toBe(true);
  // Recorded once the window is open, because enemies may still walk before that.
  const enemyXsBefore = enemies().map(({ x }) => x);

  runFor(2000);

  expect(enemies().map(({ x }) => x)).toEqual(enemyXsBefore);
});

test('skill points buy an upgrade up to its highest level', () => {
  const { max } = sys_DuVuAttributes.getData(COMBO_UPGRADE)!;
  // One point and two clicks more than needed: the surplus clicks must neither raise the level
  // above the maximum nor use up the last point.
  GameData.inst.duvuSkillPoint = max + 1;
  WindowMgr.Instance.openWindow(DuVuAttributeWnd);

  for (let i = 0; i < max + 2; i++) click('DuVuAttributeWnd/pBtn');

  expect(GameData.inst.getDuvuAttrLv(COMBO_UPGRADE)).toBe(max);
  expect(GameData.inst.duvuSkillPoint).toBe(1);
});

test('the player pays for a spell by watching a video to the end, not with skill points', () => {
  const learnFirstSpell = () => click('DuVuAttributeWnd/pBtn');
  GameData.inst.duvuSkillPoint = 1;
  WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  click('DuVuAttributeWnd/tab2');

  // A video that is closed early must not teach the spell. The second attempt uses the same
  // button, and differs only in how the video ends.
  endVideosAtOnce(CLOSED_EARLY);
  learnFirstSpell();
  expect(GameData.inst.getDuvuAttrLv(DuVuAttrKind.Stun)).toBe(0);

  endVideosAtOnce();
  learnFirstSpell();
  click('DuVuAttributeWnd/closeBtn');
  runFor(500);
  const { m_dsBtn: firstSpellButton, m_langBtn: secondSpellButton } = ui();
  expect(firstSpellButton.visible).toBe(true);
  expect(secondSpellButton.visible).toBe(false);
  expect(GameData.inst.duvuSkillPoint).toBe(1);
});

test('hints recommend training to an experienced player, then another stance, then a fight', () => {
  const shownHint = () => {
    // Gives the hint time to follow the change that was just made.
    runFor(250);
    return ui().m_hint.text;
  };
  const [TRAINING_GROUND, CHANGE_STANCE, MOUNTAIN_GATE] = ['练功场', '换棍势', '山门'];
  GameData.inst.duvuLevel = 6;
  GameData.inst.duvuSkillPoint = 2;
  expect(shownHint()).toContain(TRAINING_GROUND);

  // Now there is nothing left to learn.
  for (const { ID, max } of sys_DuVuAttributes.getArr()) upgrade(ID, max);
  expect(shownHint()).toContain(CHANGE_STANCE);

  click('DuVuGameWnd/gunBtn');
  expect(shownHint()).toContain(MOUNTAIN_GATE);
});

// ---- Maps

/**
 * Two walls on the mountain. Characters can pass below the vertical one, and on the right of the horizontal one. They
 * bump into a wall with their whole body, and their position is the middle of their feet.
 */
const VERTICAL_WALL = { left: 900, right: 990, bottom: 760 };
const HORIZONTAL_WALL = { right: 1440, top: 420, bottom: 520 };
const ENEMY_SIZE = { width: 80, height: 104 };
const PLAYER_WIDTH = 54;

/** The end of the wall is in the way of this much of the enemy's body. */
const BLOCKED_PX = 20;

test.each([
  {
    wallEnd: 'lower',
    // The enemy is on the right of the wall, and the player on its left.
    enemyBody: { left: VERTICAL_WALL.right + 1, top: VERTICAL_WALL.bottom - BLOCKED_PX },
    enemyToPlayer: { x: -160, y: 0 },
  },
  {
    wallEnd: 'right',
    // The enemy is above the wall, and the player below it.
    enemyBody: { left: HORIZONTAL_WALL.right - BLOCKED_PX, top: HORIZONTAL_WALL.top - ENEMY_SIZE.height - 1 },
    enemyToPlayer: { x: 0, y: 230 },
  },
])(
  'an enemy that bumps into the $wallEnd end of a wall walks around it to the player',
  ({ enemyBody, enemyToPlayer }) => {
    openMap('GameMap');
    const enemy = enemies()[0]!;
    removeOtherEnemies(enemy);
    // Converts the upper left corner of the body to the middle of the feet. For the lower end, the
    // corner (991, 740) becomes (1031, 844), and the player stands at (871, 844) across the wall.
    // For the right end, (1420, 315) becomes (1460, 419), with the player 230 px further down.
    enemy.moveTo(enemyBody.left + ENEMY_SIZE.width / 2, enemyBody.top + ENEMY_SIZE.height);
    player().moveTo(enemy.x + enemyToPlayer.x, enemy.y + enemyToPlayer.y);

    runFor(4000);

    const distance = Math.hypot(enemy.x - player().x, enemy.y - player().y);
    // Within this distance the enemy has come as close as it needs to for an attack.
    expect(distance).toBeLessThanOrEqual(ENEMY_ATTACK_RANGE_PX);
  },
);

test('a player who bumps into the lower end of a wall walks around it', () => {
  openMap('GameMap');
  removeEnemies();
  // The feet could pass below the wall, but the head bumps into it.
  const feet = { x: VERTICAL_WALL.left - 50, y: VERTICAL_WALL.bottom + 40 };
  player().moveTo(feet.x, feet.y);

  holdKeys(1000, RIGHT_KEY);

  // The left edge is compared, so the whole body must have passed the wall and not just the feet.
  const leftSideOfPlayer = player().x - PLAYER_WIDTH / 2;
  expect(leftSideOfPlayer).toBeGreaterThan(VERTICAL_WALL.right);
});

/** Returns the characters that are drawn so close to another one that one of them hides the other. */
function hiddenCharacters(characters: readonly DisplayObject[]): DisplayObject[] {
  const areDrawnTogether = (one: DisplayObject, other: DisplayObject) =>
    Math.abs(one.drawnX - other.drawnX) < 40 && Math.abs(one.drawnY - other.drawnY) < 30;
  // Compares each pair once and reports the earlier character of a pair that overlaps. An empty
  // list therefore means that nobody is hidden.
  return characters.filter((one, i) => characters.slice(i + 1).some((other) => areDrawnTogether(one, other)));
}

test("enemies at the player's position are drawn side by side around the player", () => {
  const maxDrawOffsetPx = 120;
  openMap('GameMap');
  makePlayerImmortal();
  const crowd = enemies().slice(0, 10);
  for (const enemy of [...crowd, boss()]) enemy.moveTo(player().x, player().y);

  runFor(3000);

  expect(hiddenCharacters([player(), ...crowd])).toEqual([]);
  for (const enemy of crowd) {
    expect(Math.hypot(enemy.drawOffsetX, enemy.drawOffsetY)).toBeLessThanOrEqual(maxDrawOffsetPx);
    // Only the drawing is shifted. The feet stay at the player's height, so hits and walls still
    // use the true place.
    expect(enemy.boundsInParent().bottom, 'the real position').toBe(player().y);
  }
  // The boss is drawn at the same height as the player, and so far away that both are visible.
  expect(boss().drawOffsetY).toBe(0);
  expect(Math.abs(boss().drawOffsetX)).toBeGreaterThan(100);
});

test('after the game is reopened, enemies no longer make room for the player of the previous game', () => {
  // An enemy at the player's position is drawn beside the player, so that both are visible.
  const { x: oldX, y: oldY } = player();
  // Closes and reopens the window within the same test, without a new start, so that anything
  // remembered about the old player would still be there.
  click('DuVuGameWnd/backBtn');
  click('DuVuExitWnd/BtnOut');
  WindowMgr.Instance.openWindow(DuVuGameWnd);
  openMap('GameMap');
  const enemy = enemies()[0]!;
  removeOtherEnemies(enemy);

  // Now the player is far away from the enemy.
  enemy.moveTo(oldX, oldY);
  // The enemy stands where the old player was and 1000 px from the new one, so an offset could
  // only come from the old player.
  player().moveTo(oldX + 1000, oldY);
  runFor(100);

  expect(enemy).toMatchObject({ drawOffsetX: 0, drawOffsetY: 0 });
});

/** The area of a character who stands at this point. */
const bodyAt = ({ x, y }: PointData): Box => ({ x: x - 40, y: y - 110, width: 80, height: 110 });
const areaAroundBoss = ({ x, y }: PointData): Box => ({ x: x - 500, y: y - 500, width: 1000, height: 1000 });

/** The corners of the area in which the waves of the arena appear. */
const ARENA_SPAWN_POINTS = [285, 1765].flatMap((x) => [200, 770].map((y) => ({ x, y })));

test.each([
  { map: 'HomeMap', spawnPoints: [] },
  { map: 'GameMap', spawnPoints: [] },
  { map: 'GameWsMap', spawnPoints: ARENA_SPAWN_POINTS },
] as const)('no wall of $map covers a start position or the area around the boss', ({ map, spawnPoints }) => {
  const { walls, playerStart, enemyPositions, bossPositions } = layoutOf(createMap(map));
  // The player's start is required on each of the three maps. A map without enemy or boss
  // positions simply adds no areas.
  const bodies = [playerStart!, ...enemyPositions, ...spawnPoints].map(bodyAt);
  const bossAreas = bossPositions.map(areaAroundBoss);

  const isBlocked = (area: Box) => walls.some((wall) => overlap(wall, area));

  // Comparing the blocked areas with an empty list, rather than counting them, makes a failure
  // show which places are covered.
  expect([...bodies, ...bossAreas].filter(isBlocked)).toEqual([]);
});
