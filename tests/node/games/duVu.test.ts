import type { PointData } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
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
import type { MapName } from '../../../src/games/duVu/maps.ts';
import { createMap, layoutOf } from '../../../src/games/duVu/maps.ts';
import { DuVuBoss } from '../../../src/games/duVu/ui/GameDuVu.gen.ts';
import { DuVuAttributeWnd } from '../../../src/games/duVu/windows/DuVuAttributeWnd.ts';
import { DuVuResultWnd } from '../../../src/games/duVu/windows/DuVuResultWnd.ts';
import { ReLifeWnd } from '../../../src/games/duVu/windows/ReLifeWnd.ts';
import { enemies, fightUntilWindowOpens, game, isOpen, player, steer } from './duVuHero.ts';

const [D, J, K, L] = [68, 74, 75, 76];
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

const ui = () => game().m_gameUI;
const hpBar = () => ui().m_SXComp.m_barH;
const openMap = (map: MapName) => EventBus.Send(EventNames.MVC_CHANGE_MAP, [map]);
const hitPlayer = (damage: number) =>
  EventBus.Send(EventNames.MVC_CREATE_BULLET, [false, damage, player().boundsInParent()]);
const killBoss = () => {
  const [boss] = game().m_game.m_gameE.childrenOf(DuVuBoss);
  EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, 2500, boss!.boundsInParent()]);
};
const shownOutcome = () => WindowMgr.Instance.getOpenWindow(DuVuResultWnd)?.view.m_end.selectedPage;
const addExp = (exp: number) => EventBus.Send(EventNames.MVC_MALOADD_EXP, [exp]);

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

// ---- Runs

test('a new player can win two fights in a row', () => {
  endVideosAtOnce();
  for (const run of [1, 2]) {
    const [coinsBefore, levelBefore] = [GameData.inst.DuvuCoin, GameData.inst.duvuLevel];
    holdKeys(2200, D);
    click('DuVuGameWnd/handBtn');
    click('DuVuMapSelectWnd/btnLevel0');
    for (let remainingLives = 4; remainingLives > 0 && !isOpen(DuVuResultWnd); remainingLives--) {
      if (isOpen(ReLifeWnd)) click('ReLifeWnd/videoBtn');
      fightUntilWindowOpens(
        { decisionIntervalMs: 100, dodgeDelayMs: 400, actShare: 1, skipsMinions: false },
        200,
      );
    }
    expect([run, shownOutcome()]).toEqual([run, 'won']);
    const earned = GameData.inst.gameCoin;
    expect([
      earned >= 200,
      GameData.inst.DuvuCoin - coinsBefore,
      GameData.inst.duvuLevel > levelBefore,
    ]).toEqual([true, earned, true]);
    click('DuVuResultWnd/videoBtn');
    runFor(500);
    expect([GameData.inst.DuvuCoin - coinsBefore, enemies().length, hpBar().share]).toEqual([
      earned * 2,
      0,
      1,
    ]);
  }
  click('DuVuGameWnd/backBtn');
  click('DuVuExitWnd/BtnOut');
  runFor(500);
  expect(isOpen(DuVuGameWnd)).toBe(false);
});

test('a player who attacks rarely and never dodges still earns coins', () => {
  openMap('GameMap');
  fightUntilWindowOpens(
    { decisionIntervalMs: 600, dodgeDelayMs: Number.POSITIVE_INFINITY, actShare: 0.5, skipsMinions: false },
    240,
  );
  expect(GameData.inst.DuvuCoin).toBeGreaterThanOrEqual(100);
});

test('the player wins when the player and the boss die together', () => {
  openMap('GameMap');
  runFor(100);
  hitPlayer(9999);
  hitPlayer(9999);
  runFor(50);
  expect(isOpen(ReLifeWnd)).toBe(true);
  killBoss();
  runFor(1000);
  expect([isOpen(ReLifeWnd), shownOutcome(), ui().m_hint.visible]).toEqual([false, 'won', false]);
  hitPlayer(9999);
  runFor(500);
  expect(isOpen(ReLifeWnd)).toBe(false);
});

test('the player loses the fight after refusing a revival', () => {
  const outcomes = (['GameMap', 'GameWsMap'] as const).map((map) => {
    openMap(map);
    runFor(100);
    const canLeave = ui().m_backBtn.visible;
    hitPlayer(9999);
    click('ReLifeWnd/BtnClose');
    runUntilPressable('DuVuResultWnd/BtnClose');
    const result = [canLeave, shownOutcome(), driver.find('DuVuResultWnd/videoBtn')?.touchable];
    click('DuVuResultWnd/BtnClose');
    return result;
  });
  expect(outcomes).toEqual(Array(2).fill([false, 'lost', false]));
});

test('the waves of enemies in the arena get larger over time', () => {
  openMap('GameWsMap');
  const enemyCounts = [0, 19_000, 18_000].map((ms) => {
    runFor(ms);
    hpBar().value = hpBar().max;
    return enemies().length;
  });
  expect([enemyCounts, ui().m_timeTF.text]).toEqual([[1, 3, 6], '14:23']);
  openMap('HomeMap');
  openMap('GameWsMap');
  expect([enemies().length, ui().m_timeTF.text]).toEqual([1, '15:00']);
  hpBar().value = 1e9;
  const surviveFor = (seconds: number) => {
    for (let s = 0; s < seconds; s++) {
      for (const enemy of enemies()) enemy.dispose();
      runFor(1000);
    }
  };
  surviveFor(175);
  runFor(45_000);
  expect(enemies().length).toBeGreaterThan(130);
  for (const { m_hpBar } of enemies()) m_hpBar.value = 1e9;
  const attackAllAround = (step: number) => {
    steer(step / 20);
    EventBus.Send(EventNames.MVC_ATK_NORMAL);
  };
  expect(measureStepMs(attackAllAround)).toBeLessThan(2);
  surviveFor(690);
  expect([shownOutcome(), ui().m_timeTF.text]).toEqual(['held', '00:00']);
});

test('the player is invulnerable for three seconds after a revival by video', () => {
  endVideosAtOnce();
  openMap('GameWsMap');
  runFor(100);
  hitPlayer(9999);
  click('ReLifeWnd/videoBtn');
  const [enemy] = enemies();
  const xBefore = enemy?.x;
  runFor(2900);
  hitPlayer(50);
  expect([hpBar().share, enemy?.x]).toEqual([1, xBefore]);
  runFor(200);
  hitPlayer(50);
  expect([hpBar().value, enemy?.x === xBefore]).toEqual([FIRST_HP - 50, false]);
});

// ---- Attacks

test.each([
  [0, [1, 1, 1, 1]],
  [1, [1, 1, 0.4, 0.4, 0.4, 0.4, 1]],
  [3, [1, 1, 0.4, 0.4, 0.4, 0.4, 1]],
])('four attacks do the expected damage when both attack skills have level %i', (level, damageFactors) => {
  upgrade(DuVuAttrKind.GunQing, level);
  upgrade(DuVuAttrKind.Atk, level);
  const hits = hitsDuring(() => {
    for (let i = 0; i < 4; i++) {
      EventBus.Send(EventNames.MVC_ATK_NORMAL);
      runFor(500);
    }
  });
  const atk = attributeAt(level, DuVuAttrKind.Atk);
  expect(hits.map(({ damage }) => damage)).toEqual(damageFactors.map((factor) => factor * atk));
});

test.each([
  ['chop', 0, DuVuAttrKind.GunPi, 180, 180],
  ['pole', 1, DuVuAttrKind.GunLi, 180, 180],
  ['thrust', 2, DuVuAttrKind.GunChuo, 180, 150],
])(
  'a fully charged attack in the stance "%s" has the expected damage and hit area',
  (_name, stanceChanges, kind, width, height) => {
    for (let i = 0; i < stanceChanges; i++) click('DuVuGameWnd/gunBtn');
    const { x, y } = player();
    const hits = hitsDuring(() => {
      press('DuVuGameWnd/gunAtkBtn');
      runFor(1800);
      liftFinger();
      runFor(800);
    });
    const { Atk = 0, AtkRate = 0 } = sys_DuVuSkill.getArr().find(({ SkillType }) => SkillType === kind)!;
    const damage = FIRST_ATK * Atk * AtkRate * 2;
    expect(hits).toEqual([{ damage, area: { x, y: y - height, width, height } }]);
    expect(ui().m_gunBtn.m_pn.selectedIndex).toBe(0);
  },
);

test('pressing the charge key during an attack starts charging after the attack', () => {
  upgrade(DuVuAttrKind.GunZHong, 1);
  input.keyDown(J);
  runFor(20);
  input.keyUp(J);
  holdKeys(3200, K);
  expect(ui().m_gunBtn.m_pn.selectedIndex).toBe(2);
});

test('a dash starts as soon as the player presses the dash key', () => {
  const energy = ui().m_SXComp.m_barQ;
  EventBus.Send(EventNames.MVC_ATK_NORMAL);
  EventBus.Send(EventNames.MVC_ATK_TUIJIN);
  expect(energy.value).toBe(FIRST_ENERGY);
  runFor(600);
  const { x } = player();
  input.keyDown(D);
  runFor(20);
  // The dash starts when the key is pressed, not when it is released.
  input.keyDown(L);
  runFor(20);
  expect(Math.floor(energy.value)).toBe(FIRST_ENERGY - 20);
  runFor(160);
  input.keyUp(L);
  const xAfterDash = player().x;
  runFor(200);
  input.keyUp(D);
  expect([xAfterDash - x > 200, player().x - xAfterDash >= 40]).toEqual([true, true]);
  const energyRestored = 0.38 * attributeAt(0, DuVuAttrKind.EnergySpeed);
  expect(Math.floor(energy.value)).toBe(Math.floor(FIRST_ENERGY - 20 + energyRestored));
});

test('the player can start charging during a dash', () => {
  EventBus.Send(EventNames.MVC_ATK_TUIJIN);
  runFor(50);
  holdKeys(1700, K);
  expect(ui().m_gunBtn.m_pn.selectedIndex).toBe(1);
});

// ---- Damage, healing and spells

test('armour and defence upgrades reduce the damage that the player takes', () => {
  const { m_barM: mana } = ui().m_SXComp;
  const gourd = ui().m_hlBtn.m_zz;
  upgrade(DuVuAttrKind.Armor, 1);
  upgrade(DuVuAttrKind.Def, 5);
  mana.value = 0;
  EventBus.Send(EventNames.MVC_USE_SKILL, [1]);
  runFor(20);
  hitPlayer(200);
  const damageShare = 1 - attributeAt(5, DuVuAttrKind.Def);
  expect(hpBar().value).toBe(FIRST_HP - 200 * damageShare * 0.5);
  const drinks = attributeAt(0, DuVuAttrKind.HuluNum);
  for (let i = 0; i < drinks + 1; i++) {
    EventBus.Send(EventNames.MVC_USE_HULU);
    hitPlayer(100);
  }
  // The gourd is empty at the last attempt.
  const manaPerDrink = attributeAt(0, DuVuAttrKind.HuLuEff) % 100;
  const hpAfterLastDrink = FIRST_HP - 100 * damageShare;
  expect([hpBar().value, mana.value, gourd.fillAmount]).toEqual([
    hpAfterLastDrink,
    Math.min(drinks * manaPerDrink, FIRST_MANA),
    0,
  ]);
  runFor(35_000);
  EventBus.Send(EventNames.MVC_USE_SKILL, [1]);
  hitPlayer(100);
  expect(hpBar().value).toBe(hpAfterLastDrink - 100 * damageShare);
  openMap('GameMap');
  expect([hpBar().share, gourd.fillAmount]).toEqual([1, 1]);
});

test('a stunned enemy cannot move', () => {
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameWsMap');
  const [enemy] = enemies();
  enemy!.moveTo(player().x - 60, player().y);
  runFor(1700);
  EventBus.Send(EventNames.MVC_USE_SKILL, [2]);
  runFor(1400);
  expect([hpBar().value, ui().m_SXComp.m_barM.value]).toEqual([FIRST_HP - 10, FIRST_MANA - 20]);
  enemy!.moveTo(player().x - 300, player().y);
  const xBefore = enemy!.x;
  runFor(80);
  expect(enemy!.x).toBe(xBefore);
  runFor(500);
  expect(enemy!.x).toBeGreaterThan(xBefore);
});

test('stunning the boss cancels its next attack', () => {
  upgrade(DuVuAttrKind.Stun, 1);
  openMap('GameMap');
  const [boss] = game().m_game.m_gameE.childrenOf(DuVuBoss);
  for (const enemy of enemies()) if (enemy !== boss) enemy.dispose();
  player().moveTo(boss!.x - 40, boss!.y);
  runFor(2000);
  EventBus.Send(EventNames.MVC_USE_SKILL, [2]);
  runFor(2900);
  expect(hpBar().share).toBe(1);
  runFor(1500);
  expect(hpBar().value).toBe(FIRST_HP - 65);
});

// ---- Levels and upgrades

test('the player gets a skill point when reaching a new level', () => {
  upgrade(DuVuAttrKind.ExpAdd, 5);
  const expFactor = 1 + attributeAt(5, DuVuAttrKind.ExpAdd);
  openMap('GameMap');
  addExp(100);
  runFor(500);
  expect([GameData.inst.duvuLevel, ui().m_barLv.max, isOpen(DuVuAttributeWnd)]).toEqual([2, 200, true]);
  const positionsBefore = enemies().map(({ x }) => x);
  runFor(2000);
  expect(enemies().map(({ x }) => x)).toEqual(positionsBefore);
  addExp(50);
  const { duvuLevel, duvuSkillPoint, duvuExp } = GameData.inst;
  expect([duvuLevel, duvuSkillPoint, duvuExp]).toEqual([2, 1, 150 * expFactor - 150]);
});

test('the player can watch a video to get an upgrade', () => {
  const { max } = sys_DuVuAttributes.getData(DuVuAttrKind.GunQing)!;
  GameData.inst.duvuSkillPoint = max + 1;
  WindowMgr.Instance.openWindow(DuVuAttributeWnd);
  runUntilPressable('DuVuAttributeWnd/pBtn');
  for (let i = 0; i < max + 2; i++) click('DuVuAttributeWnd/pBtn');
  expect([GameData.inst.getDuvuAttrLv(DuVuAttrKind.GunQing), GameData.inst.duvuSkillPoint]).toEqual([max, 1]);
  click('DuVuAttributeWnd/tab2');
  endVideosAtOnce(1);
  click('DuVuAttributeWnd/pBtn');
  expect(GameData.inst.getDuvuAttrLv(DuVuAttrKind.Stun)).toBe(0);
  endVideosAtOnce();
  click('DuVuAttributeWnd/pBtn');
  click('DuVuAttributeWnd/closeBtn');
  runFor(500);
  expect([GameData.inst.duvuSkillPoint, ui().m_dsBtn.visible, ui().m_langBtn.visible]).toEqual([
    1,
    true,
    false,
  ]);
});

test('a hint recommends training while the player has unused skill points', () => {
  const shownHint = () => {
    runFor(250);
    return ui().m_hint.text;
  };
  GameData.inst.duvuLevel = 6;
  GameData.inst.duvuSkillPoint = 2;
  expect(shownHint()).toContain('练功场');
  for (const { ID, max } of sys_DuVuAttributes.getArr()) upgrade(ID, max);
  expect(shownHint()).toContain('换棍势');
  click('DuVuGameWnd/gunBtn');
  expect(shownHint()).toContain('山门');
});

// ---- Maps

test.each([
  ['head', { x: 872, y: 844 }, { x: 1031, y: 844 }],
  ['elbow', { x: 1470, y: 650 }, { x: 1470, y: 415 }],
])(
  'an enemy walks around the end of a wall that blocks only its %s',
  (_bodyPart, playerPosition, enemyPosition) => {
    openMap('GameMap');
    const [enemy] = enemies();
    for (const other of enemies()) if (other !== enemy) other.dispose();
    player().moveTo(playerPosition.x, playerPosition.y);
    enemy!.moveTo(enemyPosition.x, enemyPosition.y);
    runFor(4000);
    expect(Math.hypot(enemy!.x - player().x, enemy!.y - player().y)).toBeLessThanOrEqual(50);
  },
);

test('enemies that crowd around the player are drawn side by side', () => {
  openMap('GameMap');
  const group = enemies().slice(0, 10);
  const boss = enemies().at(-1)!;
  hpBar().value = 1e9;
  for (const enemy of [...group, boss]) enemy.moveTo(player().x, player().y);
  runFor(3000);
  const drawnPositions = group.map(({ x, y, drawOffsetX, drawOffsetY }) => ({
    x: x + drawOffsetX,
    y: y + drawOffsetY,
  }));
  const covers = (a: PointData, b: PointData) => Math.abs(a.x - b.x) < 40 && Math.abs(a.y - b.y) < 30;
  expect(
    drawnPositions.filter(
      (position, i) =>
        covers(position, player()) || drawnPositions.slice(i + 1).some((other) => covers(position, other)),
    ),
  ).toEqual([]);
  expect(group.filter(({ drawOffsetX, drawOffsetY }) => Math.hypot(drawOffsetX, drawOffsetY) > 120)).toEqual(
    [],
  );
  expect([Math.abs(boss.drawOffsetX) > 100, boss.drawOffsetY]).toEqual([true, 0]);
  expect(group.every((enemy) => enemy.boundsInParent().bottom === player().y)).toBe(true);
});

test("enemies ignore the player's old position after the game is reopened", () => {
  const { x, y } = player();
  click('DuVuGameWnd/backBtn');
  click('DuVuExitWnd/BtnOut');
  WindowMgr.Instance.openWindow(DuVuGameWnd);
  openMap('GameMap');
  const [enemy] = enemies();
  for (const other of enemies()) if (other !== enemy) other.dispose();
  player().moveTo(x + 1000, y);
  enemy!.moveTo(x, y);
  runFor(100);
  expect([enemy!.drawOffsetX, enemy!.drawOffsetY]).toEqual([0, 0]);
});

test('the player walks around the end of a wall that blocks only their head', () => {
  openMap('GameMap');
  for (const enemy of enemies()) enemy.dispose();
  player().moveTo(850, 800);
  holdKeys(1000, D);
  expect(player().x).toBeGreaterThan(1000);
});

test('on every map, no wall covers a start position or the area around the boss', () => {
  const body = ({ x, y }: { x: number; y: number }, width: number, height: number): Box => ({
    x: x - width / 2,
    y: y - height,
    width,
    height,
  });
  const bossArea = ({ x, y }: { x: number; y: number }): Box => body({ x, y: y + 500 }, 1000, 1000);
  const blockedAreas = (['HomeMap', 'GameMap', 'GameWsMap'] as const).flatMap((name) => {
    const { walls, playerStart, enemyPositions, bossPositions } = layoutOf(createMap(name));
    const spawnPoints =
      name === 'GameWsMap' ? [285, 1765].flatMap((x) => [200, 770].map((y) => ({ x, y }))) : [];
    const bodies = [playerStart!, ...enemyPositions, ...spawnPoints].map((point) => body(point, 80, 110));
    return [...bodies, ...bossPositions.map(bossArea)].filter((area) =>
      walls.some((wall) => overlap(wall, area)),
    );
  });
  expect(blockedAreas).toEqual([]);
});
