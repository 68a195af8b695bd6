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
const [MINION_DAMAGE, BOSS_DAMAGE] = [10, 65];
const { sys_DuVuAttributes, sys_DuVuSkill } = TableMgr.inst;

/** Returns the value that the table gives an attribute at this level. */
function attributeAt(level: number, kind: DuVuAttrKind): number {
  const { Base, Up } = sys_DuVuAttributes.getData(kind)!;
  return Base + Up * level;
}
const FIRST_HP = attributeAt(0, DuVuAttrKind.HP);
const FIRST_MANA = attributeAt(0, DuVuAttrKind.MaNA);
const FIRST_ENERGY = attributeAt(0, DuVuAttrKind.Energy);
const FIRST_ATK = attributeAt(0, DuVuAttrKind.Atk);

beforeEach(() => startGame('DuVu', content, ...figures));
// Ends the waves of the arena. They would continue during the next test.
afterEach(() => openMap('HomeMap'));

const ui = () => game().m_gameUI;
const hpBar = () => ui().m_SXComp.m_barH;
const manaBar = () => ui().m_SXComp.m_barM;
const energyBar = () => ui().m_SXComp.m_barQ;
const gourd = () => ui().m_hlBtn.m_zz;
const chargeLevel = () => ui().m_gunBtn.m_pn.selectedIndex;
const boss = () => game().m_game.m_gameE.childrenOf(DuVuBoss)[0]!;
const shownOutcome = () => WindowMgr.Instance.getOpenWindow(DuVuResultWnd)?.view.m_end.selectedPage;

const openMap = (map: MapName) => EventBus.Send(EventNames.MVC_CHANGE_MAP, [map]);
const attack = () => EventBus.Send(EventNames.MVC_ATK_NORMAL);
const dash = () => EventBus.Send(EventNames.MVC_ATK_TUIJIN);
const drink = () => EventBus.Send(EventNames.MVC_USE_HULU);
const castSpell = (spell: Spell) => EventBus.Send(EventNames.MVC_USE_SKILL, [spell]);
const addExp = (exp: number) => EventBus.Send(EventNames.MVC_MALOADD_EXP, [exp]);

const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_CREATE_BULLET, [false, damage, player().boundsInParent()]);
const killPlayer = () => hitPlayer(9999);
const killBoss = () => EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, 2500, boss().boundsInParent()]);
const makePlayerImmortal = () => {
  hpBar().value = 1e9;
};

/** Removes all enemies except this one. */
function keepOnly(enemy: DisplayObject | undefined): void {
  for (const other of enemies()) if (other !== enemy) other.dispose();
}

function upgrade(kind: DuVuAttrKind, levels: number): void {
  for (let i = 0; i < levels; i++) GameData.inst.upDuvuAttrLv(kind);
  EventBus.Send(EventNames.MVC_CLOSE_SKILLWIN);
}

/** The player's hits while `action` runs. */
function hitsDuring(action: () => void): { damage: number; area: Box }[] {
  const hits: { damage: number; area: Box }[] = [];
  const listener = {};
  EventBus.On(EventNames.MVC_CREATE_BULLET, listener, (isFromPlayer: boolean, damage: number, area: Box) => {
    if (isFromPlayer) hits.push({ damage, area });
  });
  action();
  EventBus.offAllCaller(listener);
  return hits;
}

// ---- Fights

/** Walks to the gate and chooses the mountain. */
function leaveForMountain(): void {
  holdKeys(2200, RIGHT_KEY);
  click('DuVuGameWnd/handBtn');
  click('DuVuMapSelectWnd/btnLevel0');
}

/** Fights well until the run ends, and is revived up to three times. */
function fightToResult(): void {
  const style = { decisionIntervalMs: 100, dodgeDelayMs: 400, actShare: 1, skipsMinions: false };
  for (let remainingLives = 4; remainingLives > 0 && !isOpen(DuVuResultWnd); remainingLives--) {
    if (isOpen(ReLifeWnd)) click('ReLifeWnd/videoBtn');
    fightUntilWindowOpens(style, 200);
  }
}

test('a new player can win two fights in a row', () => {
  endVideosAtOnce();
  for (const fight of ['first fight', 'second fight']) {
    const { DuvuCoin: coinsBefore, duvuLevel: levelBefore } = GameData.inst;

    leaveForMountain();
    fightToResult();

    const { DuvuCoin: coins, duvuLevel: level, gameCoin: earnedCoins } = GameData.inst;
    expect(shownOutcome(), fight).toBe('won');
    expect(earnedCoins).toBeGreaterThanOrEqual(200);
    expect(coins).toBe(coinsBefore + earnedCoins);
    expect(level).toBeGreaterThan(levelBefore);
    click('DuVuResultWnd/BtnClose');
    runFor(500);
  }
});

test('a video doubles the coins of a won fight', () => {
  endVideosAtOnce();
  openMap('GameMap');
  runFor(100);
  hitPlayer(FIRST_HP / 2);
  killBoss();
  runUntilPressable('DuVuResultWnd/videoBtn');
  const earnedCoins = GameData.inst.gameCoin;

  click('DuVuResultWnd/videoBtn');
  runFor(500);

  expect(earnedCoins).toBeGreaterThan(0);
  expect(GameData.inst.DuvuCoin).toBe(2 * earnedCoins);
  // The player is at home again, and healthy.
  expect(enemies()).toEqual([]);
  expect(hpBar().share).toBe(1);
});

test('a player who attacks rarely and never dodges still earns coins', () => {
  const style = { decisionIntervalMs: 600, dodgeDelayMs: Infinity, actShare: 0.5, skipsMinions: false };
  openMap('GameMap');

  fightUntilWindowOpens(style, 240);

  expect(GameData.inst.DuvuCoin).toBeGreaterThanOrEqual(100);
});

test('the player wins when the player and the boss die together', () => {
  openMap('GameMap');
  runFor(100);
  killPlayer();
  killPlayer();
  runFor(50);
  expect(isOpen(ReLifeWnd)).toBe(true);

  killBoss();
  runFor(1000);
  expect(isOpen(ReLifeWnd)).toBe(false);
  expect(shownOutcome()).toBe('won');
  expect(ui().m_hint.visible).toBe(false);

  // Another hit doesn't change the result.
  killPlayer();
  runFor(500);
  expect(isOpen(ReLifeWnd)).toBe(false);
});

test.each([
  { place: 'on the mountain', map: 'GameMap' },
  { place: 'in the arena', map: 'GameWsMap' },
] as const)('the player loses a fight $place after refusing a revival', ({ map }) => {
  openMap(map);
  runFor(100);
  expect(ui().m_backBtn.visible).toBe(false);

  killPlayer();
  click('ReLifeWnd/BtnClose');
  runUntilPressable('DuVuResultWnd/BtnClose');

  expect(shownOutcome()).toBe('lost');
  // A player without coins gets no offer to double them.
  expect(driver.find('DuVuResultWnd/videoBtn')?.touchable).toBe(false);
});

test('after a revival by video, the player is invulnerable and enemies are stunned for three seconds', () => {
  endVideosAtOnce();
  openMap('GameWsMap');
  runFor(100);
  const [enemy] = enemies();
  killPlayer();
  click('ReLifeWnd/videoBtn');
  const enemyXBefore = enemy!.x;

  runFor(2900);
  hitPlayer(50);
  expect(hpBar().value).toBe(FIRST_HP);
  expect(enemy!.x).toBe(enemyXBefore);

  runFor(200);
  hitPlayer(50);
  expect(hpBar().value).toBe(FIRST_HP - 50);
  expect(enemy!.x).not.toBe(enemyXBefore);
});

test('the player can leave the game from home', () => {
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
  for (let second = 0; second < seconds; second++) {
    keepOnly(undefined);
    runFor(1000);
  }
}

test('each wave in the arena has one enemy more than the wave before', () => {
  openMap('GameWsMap');
  makePlayerImmortal();
  expect(enemies()).toHaveLength(1);

  runFor(19_000);
  expect(enemies()).toHaveLength(1 + 2);

  runFor(18_000);
  expect(enemies()).toHaveLength(1 + 2 + 3);
  expect(remainingTime()).toBe('14:23');
});

test('the arena starts again with the first wave when the player returns to it', () => {
  openMap('GameWsMap');
  makePlayerImmortal();
  runFor(30_000);

  openMap('HomeMap');
  openMap('GameWsMap');

  expect(enemies()).toHaveLength(1);
  expect(remainingTime()).toBe('15:00');
});

test('the player wins in the arena by surviving for 15 minutes', () => {
  openMap('GameWsMap');

  surviveInArena(15 * 60 + 10);

  expect(shownOutcome()).toBe('held');
  expect(remainingTime()).toBe('00:00');
});

test('the game stays fast when more than 130 enemies are in the arena', () => {
  openMap('GameWsMap');
  surviveInArena(175);
  runFor(45_000);
  expect(enemies().length).toBeGreaterThan(130);
  for (const { m_hpBar } of enemies()) m_hpBar.value = 1e9;

  const stepMs = measureStepMs((step) => {
    steer(step / 20);
    attack();
  });

  expect(stepMs).toBeLessThan(2);
});

// ---- Attacks

/** The hits of each move: their share of the player's attack power, and whether they also reach behind the player. */
const BLOW = [{ damageShare: 1, reachesBehind: false }];
const WHIRL = Array.from({ length: 4 }, () => ({ damageShare: 0.4, reachesBehind: true }));
const QUAKE = [{ damageShare: 1, reachesBehind: true }];

test.each([
  { player: 'a beginner', upgradeLevel: 0, combo: 'four blows', moves: [BLOW, BLOW, BLOW, BLOW] },
  {
    player: 'a player with one upgrade',
    upgradeLevel: 1,
    combo: 'two blows, a whirl and a blow',
    moves: [BLOW, BLOW, WHIRL, BLOW],
  },
  {
    player: 'a player with all upgrades',
    upgradeLevel: 3,
    combo: 'two blows, a whirl and a quake',
    moves: [BLOW, BLOW, WHIRL, QUAKE],
  },
])('four attacks in a row by $player are $combo', ({ upgradeLevel, moves }) => {
  upgrade(DuVuAttrKind.GunQing, upgradeLevel);
  upgrade(DuVuAttrKind.Atk, upgradeLevel);
  const attackPower = attributeAt(upgradeLevel, DuVuAttrKind.Atk);

  const hits = hitsDuring(() => {
    for (const _move of moves) {
      attack();
      runFor(500);
    }
  });

  const { x: playerX } = player();
  expect(hits.map(({ damage, area }) => ({ damage, reachesBehind: area.x < playerX }))).toEqual(
    moves.flat().map(({ damageShare, reachesBehind }) => ({
      damage: damageShare * attackPower,
      reachesBehind,
    })),
  );
});

test.each([
  { stance: 'chop', stanceChanges: 0, kind: DuVuAttrKind.GunPi, width: 180, height: 180 },
  { stance: 'pole', stanceChanges: 1, kind: DuVuAttrKind.GunLi, width: 180, height: 180 },
  { stance: 'thrust', stanceChanges: 2, kind: DuVuAttrKind.GunChuo, width: 180, height: 150 },
])(
  'a charged attack in the stance $stance hits an area of $width × $height px',
  ({ stanceChanges, kind, width, height }) => {
    for (let i = 0; i < stanceChanges; i++) click('DuVuGameWnd/gunBtn');

    const hits = hitsDuring(() => {
      press('DuVuGameWnd/gunAtkBtn');
      runFor(1800);
      liftFinger();
      runFor(800);
    });

    const { x, y } = player();
    const { Atk = 0, AtkRate = 0 } = sys_DuVuSkill.getArr().find(({ SkillType }) => SkillType === kind)!;
    // The first charge level doubles the damage.
    const damage = 2 * FIRST_ATK * Atk * AtkRate;
    expect(hits).toEqual([{ damage, area: { x, y: y - height, width, height } }]);
    expect(chargeLevel()).toBe(0);
  },
);

test('pressing the charge key during an attack starts charging after the attack', () => {
  // A charge can now reach the second level. Both levels together take about three seconds.
  upgrade(DuVuAttrKind.GunZHong, 1);
  const TWO_LEVELS_MS = 3200;

  holdKeys(20, ATTACK_KEY);
  holdKeys(TWO_LEVELS_MS, CHARGE_KEY);

  expect(chargeLevel()).toBe(2);
});

test('the player can start charging during a dash', () => {
  dash();
  runFor(50);

  holdKeys(1700, CHARGE_KEY);

  expect(chargeLevel()).toBe(1);
});

// ---- Dashes

const DASH_ENERGY = 20;

test('the player cannot dash during an attack', () => {
  attack();

  dash();

  expect(energyBar().value).toBe(FIRST_ENERGY);
});

test('a dash starts as soon as the player presses the dash key', () => {
  const xBefore = player().x;
  input.keyDown(RIGHT_KEY);
  runFor(20);

  input.keyDown(DASH_KEY);
  runFor(20);
  expect(Math.floor(energyBar().value)).toBe(FIRST_ENERGY - DASH_ENERGY);
  runFor(160);
  const xAfterDash = player().x;
  expect(xAfterDash).toBeGreaterThan(xBefore + 200);

  // After the dash, the player walks on.
  input.keyUp(DASH_KEY);
  runFor(200);
  expect(player().x).toBeGreaterThanOrEqual(xAfterDash + 40);
  input.keyUp(RIGHT_KEY);
});

test('the energy for a dash comes back over time', () => {
  const energyPerSecond = attributeAt(0, DuVuAttrKind.EnergySpeed);
  dash();

  runFor(1000);

  expect(energyBar().value).toBeCloseTo(FIRST_ENERGY - DASH_ENERGY + energyPerSecond, 0);
});

// ---- Damage, healing and spells

test('defence upgrades reduce the damage that the player takes', () => {
  upgrade(DuVuAttrKind.Def, 5);

  hitPlayer(100);

  expect(hpBar().value).toBe(FIRST_HP - 100 * (1 - attributeAt(5, DuVuAttrKind.Def)));
});

test('the armour spell halves the damage for 35 seconds', () => {
  upgrade(DuVuAttrKind.Armor, 1);
  castSpell(Spell.Armour);
  runFor(34_900);
  hitPlayer(100);
  expect(hpBar().value).toBe(FIRST_HP - 50);

  runFor(200);
  // The spell isn't ready again yet.
  castSpell(Spell.Armour);
  hitPlayer(100);
  expect(hpBar().value).toBe(FIRST_HP - 50 - 100);
});

test('the player can drink from the gourd until it is empty', () => {
  const drinks = attributeAt(0, DuVuAttrKind.HuluNum);
  const manaPerDrink = attributeAt(0, DuVuAttrKind.HuLuEff) % 100;
  manaBar().value = 0;
  hitPlayer(100);

  for (let i = 0; i < drinks; i++) {
    drink();
    expect(hpBar().value).toBe(FIRST_HP);
    hitPlayer(100);
  }
  drink();

  expect(hpBar().value).toBe(FIRST_HP - 100);
  expect(manaBar().value).toBe(Math.min(drinks * manaPerDrink, FIRST_MANA));
  expect(gourd().fillAmount).toBe(0);
});

test('a new map restores the health of the player and fills the gourd', () => {
  hitPlayer(100);
  drink();
  hitPlayer(100);

  openMap('GameMap');

  expect(hpBar().share).toBe(1);
  expect(gourd().fillAmount).toBe(1);
});

test('a stunned enemy cannot move for 1.5 seconds', () => {
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameWsMap');
  const [enemy] = enemies();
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
  openMap('GameWsMap');
  enemies()[0]!.moveTo(player().x - 60, player().y);
  runFor(1700);

  castSpell(Spell.Stun);
  runFor(900);

  expect(hpBar().value).toBe(FIRST_HP - MINION_DAMAGE);
  expect(manaBar().value).toBe(FIRST_MANA - 20);
});

test('stunning the boss delays its next attack', () => {
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameMap');
  keepOnly(boss());
  player().moveTo(boss().x - 40, boss().y);
  runFor(2000);

  castSpell(Spell.Stun);
  runFor(2900);
  expect(hpBar().value).toBe(FIRST_HP);

  runFor(1500);
  expect(hpBar().value).toBe(FIRST_HP - BOSS_DAMAGE);
});

// ---- Levels and upgrades

test('the player gets a skill point when reaching a new level', () => {
  const [expForLevel2, expForLevel3] = [150, 200];
  upgrade(DuVuAttrKind.ExpAdd, 5);
  const expFactor = 1 + attributeAt(5, DuVuAttrKind.ExpAdd);

  addExp(expForLevel2 / expFactor);
  addExp(50);

  const { duvuLevel, duvuSkillPoint, duvuExp } = GameData.inst;
  expect({ duvuLevel, duvuSkillPoint, duvuExp }).toEqual({
    duvuLevel: 2,
    duvuSkillPoint: 1,
    duvuExp: 50 * expFactor,
  });
  expect(ui().m_barLv.max).toBe(expForLevel3);
});

test('enemies stand still while the player chooses an upgrade after a new level', () => {
  openMap('GameMap');
  addExp(150);
  runFor(500);
  expect(isOpen(DuVuAttributeWnd)).toBe(true);
  const enemyXsBefore = enemies().map(({ x }) => x);

  runFor(2000);

  expect(enemies().map(({ x }) => x)).toEqual(enemyXsBefore);
});

test('skill points buy an upgrade up to its highest level', () => {
  const { max } = sys_DuVuAttributes.getData(DuVuAttrKind.GunQing)!;
  GameData.inst.duvuSkillPoint = max + 1;
  WindowMgr.Instance.openWindow(DuVuAttributeWnd);

  for (let i = 0; i < max + 2; i++) click('DuVuAttributeWnd/pBtn');

  expect(GameData.inst.getDuvuAttrLv(DuVuAttrKind.GunQing)).toBe(max);
  expect(GameData.inst.duvuSkillPoint).toBe(1);
});

test('the player learns a spell by watching a video to the end', () => {
  GameData.inst.duvuSkillPoint = 1;
  WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  click('DuVuAttributeWnd/tab2');

  endVideosAtOnce(1);
  click('DuVuAttributeWnd/pBtn');
  expect(GameData.inst.getDuvuAttrLv(DuVuAttrKind.Stun)).toBe(0);

  endVideosAtOnce();
  click('DuVuAttributeWnd/pBtn');
  click('DuVuAttributeWnd/closeBtn');
  runFor(500);
  const { m_dsBtn: stunButton, m_langBtn: armourButton } = ui();
  expect(stunButton.visible).toBe(true);
  expect(armourButton.visible).toBe(false);
  expect(GameData.inst.duvuSkillPoint).toBe(1);
});

test('a hint recommends training while the player has unused skill points', () => {
  const shownHint = () => {
    runFor(250);
    return ui().m_hint.text;
  };
  GameData.inst.duvuLevel = 6;
  GameData.inst.duvuSkillPoint = 2;
  expect(shownHint()).toContain('练功场');

  // Without anything left to learn, the hint recommends another stance, and then a fight.
  for (const { ID, max } of sys_DuVuAttributes.getArr()) upgrade(ID, max);
  expect(shownHint()).toContain('换棍势');
  click('DuVuGameWnd/gunBtn');
  expect(shownHint()).toContain('山门');
});

// ---- Maps

test.each([
  { bodyPart: 'head', playerPosition: { x: 872, y: 844 }, enemyPosition: { x: 1031, y: 844 } },
  { bodyPart: 'elbow', playerPosition: { x: 1470, y: 650 }, enemyPosition: { x: 1470, y: 415 } },
])(
  'an enemy walks around the end of a wall that blocks only its $bodyPart',
  ({ playerPosition, enemyPosition }) => {
    openMap('GameMap');
    const enemy = enemies()[0]!;
    keepOnly(enemy);
    player().moveTo(playerPosition.x, playerPosition.y);
    enemy.moveTo(enemyPosition.x, enemyPosition.y);

    runFor(4000);

    const distance = Math.hypot(enemy.x - player().x, enemy.y - player().y);
    expect(distance).toBeLessThanOrEqual(50);
  },
);

test('the player walks around the end of a wall that blocks only their head', () => {
  openMap('GameMap');
  keepOnly(undefined);
  player().moveTo(850, 800);

  holdKeys(1000, RIGHT_KEY);

  expect(player().x).toBeGreaterThan(1000);
});

/** Lets ten enemies and the boss stand exactly where the player is. Returns the ten enemies. */
function crowdAroundPlayer() {
  openMap('GameMap');
  makePlayerImmortal();
  const crowd = enemies().slice(0, 10);
  for (const enemy of [...crowd, boss()]) enemy.moveTo(player().x, player().y);
  runFor(3000);
  return crowd;
}

test('enemies that crowd around the player are drawn side by side', () => {
  const VISIBLE_PART = { width: 40, height: 30 };

  const crowd = crowdAroundPlayer();

  const drawnPositions = [player(), ...crowd].map(({ x, y, drawOffsetX, drawOffsetY }) => ({
    x: x + drawOffsetX,
    y: y + drawOffsetY,
  }));
  const overlaps = (a: PointData, b: PointData) =>
    Math.abs(a.x - b.x) < VISIBLE_PART.width && Math.abs(a.y - b.y) < VISIBLE_PART.height;
  const overlappingPositions = drawnPositions.filter((position, i) =>
    drawnPositions.slice(i + 1).some((other) => overlaps(position, other)),
  );
  expect(overlappingPositions).toEqual([]);
  // The boss makes room to the side.
  expect(Math.abs(boss().drawOffsetX)).toBeGreaterThan(100);
  expect(boss().drawOffsetY).toBe(0);
});

test('enemies in a crowd are drawn near their real positions', () => {
  const MAX_OFFSET_PX = 120;

  const crowd = crowdAroundPlayer();

  const offsets = crowd.map(({ drawOffsetX, drawOffsetY }) => Math.hypot(drawOffsetX, drawOffsetY));
  expect(Math.max(...offsets)).toBeLessThanOrEqual(MAX_OFFSET_PX);
  // They still really stand where the player is.
  expect(crowd.map((enemy) => enemy.boundsInParent().bottom)).toEqual(crowd.map(() => player().y));
});

test("enemies ignore the player's old position after the game is reopened", () => {
  const { x, y } = player();
  click('DuVuGameWnd/backBtn');
  click('DuVuExitWnd/BtnOut');
  WindowMgr.Instance.openWindow(DuVuGameWnd);
  openMap('GameMap');
  const enemy = enemies()[0]!;
  keepOnly(enemy);

  player().moveTo(x + 1000, y);
  enemy.moveTo(x, y);
  runFor(100);

  expect(enemy).toMatchObject({ drawOffsetX: 0, drawOffsetY: 0 });
});

/** The corners of the area in which the waves of the arena appear. */
const ARENA_SPAWN_POINTS = [285, 1765].flatMap((x) => [200, 770].map((y) => ({ x, y })));

test.each([
  { map: 'HomeMap', spawnPoints: [] },
  { map: 'GameMap', spawnPoints: [] },
  { map: 'GameWsMap', spawnPoints: ARENA_SPAWN_POINTS },
] as const)('no wall of $map covers a start position or the area around the boss', ({ map, spawnPoints }) => {
  const { walls, playerStart, enemyPositions, bossPositions } = layoutOf(createMap(map));
  const bodies = [playerStart!, ...enemyPositions, ...spawnPoints].map(
    ({ x, y }): Box => ({ x: x - 40, y: y - 110, width: 80, height: 110 }),
  );
  const bossAreas = bossPositions.map(
    ({ x, y }): Box => ({ x: x - 500, y: y - 500, width: 1000, height: 1000 }),
  );

  const isBlocked = (area: Box) => walls.some((wall) => overlap(wall, area));

  expect([...bodies, ...bossAreas].filter(isBlocked)).toEqual([]);
});
