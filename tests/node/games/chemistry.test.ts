import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { input, MOUSE_ID, runFor, stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { ChemistryFailWindow } from '../../../src/games/chemistry/ChemistryFailWindow.ts';
import { ChemistryGameWnd } from '../../../src/games/chemistry/ChemistryGameWnd.ts';
import content from '../../../src/games/chemistry/content/chemistry.ts';
import { ExperimentGuide } from '../../../src/games/chemistry/guide/ExperimentGuide.ts';
import '../../../src/games/chemistry/launch.ts';
import { LabItem } from '../../../src/games/chemistry/items/LabItem.ts';
import { TestTubeScript } from '../../../src/games/chemistry/items/TestTubeScript.ts';
import { LabTable } from '../../../src/games/chemistry/table/LabTable.ts';
import type { AlcoholLamp, TestTube } from '../../../src/games/chemistry/ui/GameChemistry.gen.ts';

const LAB = 'ChemistryGameWnd';
const [GLASS, HEAT, SOLIDS, LIQUIDS] = [0, 1, 2, 3];

beforeEach(() => startGame('Chemistry', content));

const lab = () => WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)!.view;
const labItems = () => lab().m_game.children.filter((child) => child.getScript(LabItem));
const itemNamed = <Item extends DisplayObject>(name: string) =>
  labItems().find((child): child is Item => child.name === name)!;
const tube = () => itemNamed('TestTube').getScript(TestTubeScript)!;
const chemicalIdsInTube = () => tube().contents.map(({ ID }) => ID);

/** Drags an item out of the menu and puts it at a position on the table. */
function dragFromMenu(tab: number, name: string, x: number, y: number): void {
  click(`${LAB}/menu/tab${tab}`);
  const { m_qcList, m_ypList } = lab().m_gameUI.m_menu;
  const list = tab < SOLIDS ? m_qcList : m_ypList;
  list.scrollTo(list.rows.findIndex((row) => row.name === name));
  press(`${LAB}/menu/${name}`);
  drag(-400, 0);
  liftFinger();
  runFor(300);
  labItems().at(-1)!.moveTo(x, y);
}

/** Drags an item to a position on the table. `part` is the part to press. */
function dragItem(part: string, toX: number, toY: number): void {
  const item = itemNamed(part.split('/')[0]!);
  press(`${LAB}/game/${part}`);
  drag(toX - item.x, toY - item.y);
  liftFinger();
  runFor(1000);
}

function takeOffCap(bottle: string): void {
  click(`${LAB}/game/${bottle}/gaizi`);
  runFor(300);
}

function dripFrom(bottle: string): void {
  const { x, y } = itemNamed(bottle);
  dragItem('RubberDropper', x + 57, y + 100);
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
  dragItem('RubberDropper', itemNamed('TestTube').x, itemNamed('TestTube').y);
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
}

test('two liquids react when the player drips them into the same test tube', () => {
  dragFromMenu(GLASS, '试管', 200, 300);
  dragFromMenu(GLASS, '试管', 60, 300);
  dragFromMenu(GLASS, '胶头滴管', 320, 650);
  dragFromMenu(LIQUIDS, '氯化铁', 420, 250);
  dragFromMenu(LIQUIDS, '硫氰化钾', 600, 250);
  takeOffCap('氯化铁');
  takeOffCap('硫氰化钾');
  dripFrom('氯化铁');
  expect(chemicalIdsInTube()).toEqual([2, 6]);
  dripFrom('硫氰化钾');
  runFor(1000);
  expect(chemicalIdsInTube()).toEqual([2, 23]);
  const filledTubes = labItems().filter((each) => each.getScript(TestTubeScript)?.contents.length);
  expect(filledTubes).toEqual([itemNamed('TestTube')]);
  const { m_yt, height } = itemNamed<TestTube>('TestTube');
  expect([m_yt.m_colour.selectedIndex, height - m_yt.m_mask.y]).toEqual([4, 40]);
});

test('acid in a test tube dissolves marble and magnesium powder', () => {
  dragFromMenu(GLASS, '试管', 200, 300);
  dragFromMenu(GLASS, '胶头滴管', 320, 650);
  dragFromMenu(GLASS, '镊子', 400, 650);
  dragFromMenu(GLASS, '药匙', 500, 600);
  dragFromMenu(LIQUIDS, '稀盐酸', 420, 250);
  dragFromMenu(SOLIDS, '大理石', 600, 250);
  dragFromMenu(SOLIDS, '镁粉', 780, 250);
  for (const bottle of ['稀盐酸', '大理石', '镁粉']) takeOffCap(bottle);
  dripFrom('稀盐酸');
  for (const [tool, bottle] of [
    ['Tweezers', '大理石'],
    ['MedicineSpoon', '镁粉'],
  ] as const) {
    const { x, y } = itemNamed(bottle);
    dragItem(tool, x + 40, y + 40);
    dragItem(tool, 200, 200);
    runFor(1000);
    expect(chemicalIdsInTube().at(-1)).toBe(8);
    dragItem(tool, 700, 600);
    dripFrom('稀盐酸');
  }
});

test('sodium explodes in water but not in ethanol', () => {
  dragFromMenu(GLASS, '试管', 200, 300);
  dragFromMenu(GLASS, '胶头滴管', 320, 650);
  dragFromMenu(GLASS, '镊子', 400, 650);
  dragFromMenu(LIQUIDS, '乙醇', 420, 250);
  dragFromMenu(LIQUIDS, '蒸馏水', 780, 250);
  click(`${LAB}/menu/tab${SOLIDS}`);
  press(`${LAB}/menu/钠`);
  drag(-400, 0);
  liftFinger();
  expect(itemNamed('钠')).toBeUndefined();
  click(`${LAB}/menu/钠`);
  dragFromMenu(SOLIDS, '钠', 600, 250);
  for (const bottle of ['乙醇', '蒸馏水', '钠']) takeOffCap(bottle);
  dripFrom('乙醇');
  dragItem('Tweezers', 640, 290);
  dragItem('Tweezers', 200, 200);
  runFor(1000);
  expect([chemicalIdsInTube(), lab().m_bz.selectedPage]).toEqual([[2, 5], 'whole']);

  dragItem('Tweezers', 640, 290);
  dragItem('Tweezers', 700, 640);
  dripFrom('蒸馏水');
  dragItem('Tweezers', 200, 200);
  runFor(1000);
  expect(lab().m_bz.selectedPage).toBe('exploded');
});

test('a hot test tube cracks when the player adds water', () => {
  dragFromMenu(GLASS, '试管', 300, 250);
  dragFromMenu(GLASS, '胶头滴管', 100, 650);
  dragFromMenu(HEAT, '酒精灯', 214, 440);
  dragFromMenu(HEAT, '火柴', 500, 440);
  dragFromMenu(LIQUIDS, '蒸馏水', 600, 100);
  takeOffCap('AlcoholLamp');
  takeOffCap('蒸馏水');
  press(`${LAB}/game/MatchBox/hc`);
  drag(-280, -80);
  liftFinger();
  dragItem('TestTube', 300, 290);
  runFor(9000);
  expect(tube().heat).toBeGreaterThan(8);
  dripFrom('蒸馏水');
  const { m_c2, m_boilState } = itemNamed<TestTube>('TestTube');
  expect([m_c2.selectedPage, m_boilState.selectedPage]).toEqual(['cracked', 'boiling']);

  dragItem('CapAlcoholLamp', 274, 450);
  runFor(12_000);
  const { m_flame } = itemNamed<AlcoholLamp>('AlcoholLamp');
  expect([m_flame.selectedPage, tube().heat, m_boilState.selectedPage]).toEqual(['unlit', 0, 'calm']);
});

/** Adds chemicals to the tube and heats it. */
function addAndHeat(names: readonly string[], seconds: number): void {
  for (const name of names) {
    tube().addChemical(TableMgr.inst.sys_ChemicalsMenu.getArr().find((row) => row.Name === name)!);
  }
  for (; seconds > 0; seconds--) {
    EventBus.Send(EventNames.MVC_FIRE, [tube().owner.m_beFire]);
    runFor(1000);
  }
}

test.each([
  {
    change: 'a blue powder turns black',
    names: ['硫酸铜', '氢氧化钠'],
    seconds: 8,
    last: { ID: 34, Colour: 14 },
  },
  { change: 'magnesium burns', names: ['镁粉'], seconds: 8, last: { ID: 38 } },
  {
    change: 'a solution dries to crystals',
    names: ['硫酸铜'],
    seconds: 15,
    last: { ID: 3, State: 2, Colour: 2 },
  },
  { change: 'ethanol disappears', names: ['乙醇'], seconds: 15, last: undefined },
])('$change within $seconds seconds when heated in a test tube', ({ names, seconds, last }) => {
  dragFromMenu(GLASS, '试管', 300, 300);
  addAndHeat(names, seconds);
  if (last) expect(tube().contents.at(-1)).toMatchObject(last);
  else expect(tube().contents).toEqual([]);
});

test('a black powder stays black when the salt solution around it dries', () => {
  dragFromMenu(GLASS, '试管', 300, 300);
  addAndHeat(['硫酸铜', '氢氧化钠'], 20);
  expect(tube().owner.m_fm.m_colour.selectedIndex).toBe(14);
});

test('a burning match at the opening of a test tube ignites the ethanol inside', () => {
  dragFromMenu(GLASS, '试管', 300, 300);
  dragFromMenu(HEAT, '火柴', 500, 440);
  addAndHeat(['乙醇'], 0);
  press(`${LAB}/game/MatchBox/hc`);
  drag(-260, -290);
  liftFinger();
  expect(tube().owner.m_burning.visible).toBe(true);
  runFor(5000);
  expect([tube().contents, tube().owner.m_burning.visible]).toEqual([[], false]);
});

test('a match moves away from the lamp after lighting it', () => {
  dragFromMenu(HEAT, '酒精灯', 600, 440);
  dragFromMenu(HEAT, '火柴', 880, 440);
  takeOffCap('AlcoholLamp');
  press(`${LAB}/game/MatchBox/hc`);
  drag(-260, -80);
  liftFinger();
  runFor(400);
  const { x, width } = itemNamed('Match');
  expect(itemNamed<AlcoholLamp>('AlcoholLamp').m_flame.selectedPage).toBe('lit');
  expect(x + width).toBeLessThan(600);
});

test('the crystals of a dried solution react again when a liquid is added', () => {
  dragFromMenu(GLASS, '试管', 300, 300);
  addAndHeat(['氯化钠'], 15);
  addAndHeat(['硝酸银'], 0);
  expect(chemicalIdsInTube().at(-1)).toBe(20);
});

test('the button that clears the table asks for confirmation after a reaction', () => {
  dragFromMenu(GLASS, '试管', 300, 300);
  addAndHeat(['氯化铁', '硫氰化钾'], 0);
  click(`${LAB}/gameUI/czBtn`);
  click('ClearTableWindow/noBtn');
  expect(labItems().length).toBe(1);
  click(`${LAB}/gameUI/czBtn`);
  click('ClearTableWindow/yesBtn');
  expect(labItems()).toEqual([]);
  dragFromMenu(GLASS, '试管', 300, 300);
  click(`${LAB}/gameUI/czBtn`);
  expect(labItems()).toEqual([]);
});

const newGuide = () => new ExperimentGuide(lab().m_game.getScript(LabTable)!, lab().m_gameUI.m_menu);

test('the player can start a new experiment after causing a dust explosion', () => {
  click(`${LAB}/menu/guidedTab`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  expect(labItems()).toEqual([]);
  const causeExplosion = () => {
    click(`${LAB}/menu/粉尘爆炸实验`);
    press(`${LAB}/game/MatchBox/hc`);
    drag(-60, -60);
    liftFinger();
    runFor(400);
    // The match and its trash button are reachable.
    expect(itemNamed('Match').x + 90).toBeLessThan(lab().m_gameUI.m_menu.x);
    dragItem('Candle', 190, 420);
    expect(itemNamed('Candle')).toBeUndefined();
    click(`${LAB}/game/DustVessel/touch`);
    runFor(2100);
    expect(lab().m_bz.selectedPage).toBe('exploded');
  };
  causeExplosion();
  // Clearing the table in time cancels the fail window.
  click(`${LAB}/gameUI/czBtn`);
  runFor(2500);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryFailWindow)).toBeUndefined();

  causeExplosion();
  click('ChemistryFailWindow/newBtn');
  expect([lab().m_bz.selectedPage, labItems()]).toEqual(['whole', []]);
  // The dust explosion counts as finished. The other lesson doesn't, because the table was cleared before any reaction.
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/简单配合物的形成`);
  click(`${LAB}/gameUI/czBtn`);
  expect(newGuide().nextHint()?.target.name).toBe('简单配合物的形成');

  click(`${LAB}/gameUI/pauseBtn`);
  click('ChemistryPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)).toBeUndefined();
});

/** Follows the hints of the guide until there are none. */
function followGuide(maxSteps = 60): void {
  const guide = newGuide();
  for (let step = 0; step < maxSteps; step++) {
    const hint = guide.nextHint();
    if (!hint) return;
    const from = hint.start ?? hint.target.middleIn(stage);
    const to = hint.destination ?? from;
    input.down(1, from.x, from.y);
    input.move(1, to.x, to.y);
    input.up(1, to.x, to.y);
    runFor(1200);
  }
}

test("the tutorial's hints lead the player through the first reaction and both lessons", () => {
  followGuide();
  expect([chemicalIdsInTube(), lab().m_gameUI.m_menu.m_menuMode.selectedPage]).toEqual([
    [2, 23],
    'templates',
  ]);
  click(`${LAB}/menu/简单配合物的形成`);
  followGuide();
  expect(
    labItems().flatMap((each) => each.getScript(TestTubeScript)?.contents.map(({ ID }) => ID) ?? []),
  ).toContain(19);
  runFor(3000);
  expect(lab().m_gameUI.m_hint).toMatchObject({ visible: true, text: '成功了！析出蓝色晶体' });
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/粉尘爆炸实验`);
  // The guide must not suggest a new candle, which would require a video.
  itemNamed('Candle').dispose();
  followGuide();
  runFor(1000);
  expect(lab().m_bz.selectedPage).toBe('exploded');
});

test("the tutorial's hints still lead to a reaction when items overlap", () => {
  dragFromMenu(GLASS, '试管', 200, 300);
  dragFromMenu(GLASS, '胶头滴管', 320, 650);
  dragFromMenu(LIQUIDS, '氯化铁', 150, 240);
  dragItem('RubberDropper', 207, 330);
  click(`${LAB}/game/RubberDropper/bulb`);
  expect(itemNamed('RubberDropper').getScript(LabItem)?.m_data).toBeNull();
  lab().m_game.getScript(LabTable)!.pan(-1500, 500);
  const { target, start } = newGuide().nextHint()!;
  expect([target.middleIn(stage).x < 0, start && start.x > 0]).toEqual([true, true]);
  followGuide();
  expect(chemicalIdsInTube()).toEqual([2, 23]);
});

const panTable = (dx: number, dy: number) => lab().m_game.getScript(LabTable)!.pan(dx, dy);

function startLesson(name: string): void {
  click(`${LAB}/menu/guidedTab`);
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/${name}`);
}

function throwAwayBottleOfFirstRow(): void {
  itemNamed('硫酸铜').dispose();
  click(`${LAB}/menu/freeTab`);
  click(`${LAB}/menu/tab${LIQUIDS}`);
  const { m_ypList } = lab().m_gameUI.m_menu;
  m_ypList.scrollTo(m_ypList.count - 1);
}

test.each([
  {
    mishap: 'a bottle was thrown away whose menu entry is below the visible ones',
    causeMishap: () => itemNamed('乙醇').dispose(),
  },
  {
    mishap: 'a bottle was thrown away whose menu entry is above the visible ones',
    causeMishap: throwAwayBottleOfFirstRow,
  },
  { mishap: 'the table was panned up and to the left', causeMishap: () => panTable(-900, -600) },
  { mishap: 'the table was panned down to the buttons', causeMishap: () => panTable(70, 450) },
])(
  'the tutorial still leads the player to the end of the crystal lesson after $mishap',
  ({ causeMishap }) => {
    startLesson('简单配合物的形成');
    causeMishap();
    followGuide();
    const made = labItems().flatMap((each) => each.getScript(TestTubeScript)?.contents ?? []);
    expect([made.some(({ ID }) => ID === 19), newGuide().text]).toEqual([true, '成功了！析出蓝色晶体']);
  },
);

test.each([
  {
    experiment: 'the first reaction',
    start: () => followGuide(1),
    isDone: () => chemicalIdsInTube().includes(23),
  },
  {
    experiment: 'the dust explosion',
    start: () => startLesson('粉尘爆炸实验'),
    isDone: () => lab().m_bz.selectedPage === 'exploded',
  },
])(
  'the tutorial leads the player to $experiment even after the table was panned far to the left',
  ({ start, isDone }) => {
    start();
    panTable(-1000, 150);
    followGuide();
    runFor(1000);
    expect(isDone()).toBe(true);
  },
);

test.each([
  { place: 'a little higher than at first', candleY: 447, hint: '抽一根火柴，点燃蜡烛' },
  { place: 'so high that its wick is off the screen', candleY: 12, hint: '东西在屏幕外，把桌面拖回来' },
])('the tutorial says $hint when the candle stands $place', ({ candleY, hint }) => {
  startLesson('粉尘爆炸实验');

  itemNamed('Candle').y = candleY;

  expect(newGuide().text).toBe(hint);
  followGuide();
  runFor(1000);
  expect(lab().m_bz.selectedPage).toBe('exploded');
});

test('a spoon between two bottles takes powder from the nearer bottle', () => {
  dragFromMenu(GLASS, '药匙', 300, 600);
  dragFromMenu(SOLIDS, '镁粉', 420, 250);
  dragFromMenu(SOLIDS, '铝粉', 560, 250);
  for (const bottle of ['镁粉', '铝粉']) takeOffCap(bottle);
  dragItem('MedicineSpoon', 460, 300);
  expect(itemNamed('MedicineSpoon').getScript(LabItem)?.m_data).toMatchObject({ Name: '镁粉' });
});

test('the player cannot close a bottle while a dropper is in it', () => {
  dragFromMenu(GLASS, '胶头滴管', 320, 650);
  dragFromMenu(LIQUIDS, '氯化铁', 420, 250);
  takeOffCap('氯化铁');
  const isClosed = () => {
    dragItem('CapBottle', 442, 260);
    return itemNamed('CapBottle') === undefined;
  };
  dragItem('RubberDropper', 477, 350);
  expect(isClosed()).toBe(false);
  dragItem('CapBottle', 700, 600);
  click(`${LAB}/game/RubberDropper`);
  runFor(300);
  click(`${LAB}/game/RubberDropper/ljtBtn`);
  expect(itemNamed('RubberDropper')).toBeUndefined();
  expect(isClosed()).toBe(true);
});

test('an item slides back into view when the player drops it behind the menu', () => {
  dragFromMenu(LIQUIDS, '氯化铁', 420, 250);
  for (const [toX, toY] of [
    [40, 700],
    [1100, -100],
  ] as const) {
    dragItem('氯化铁', toX, toY);
    const { x, y, width, height } = itemNamed('氯化铁').getScript(LabItem)!.occupiedArea;
    expect([x > 0, y > 0, x + width < lab().m_gameUI.m_menu.x]).toEqual([true, true, true]);
    expect(y + height).toBeLessThanOrEqual(lab().m_gameUI.m_czBtn.y);
  }
});

test('lab items stay clear of the menu when the game window gets narrower', () => {
  stage.fit(1480, 720);
  click(`${LAB}/menu/guidedTab`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  const itemSpacing = () => itemNamed('MatchBox').x - itemNamed('Candle').x;
  const spacingBefore = itemSpacing();
  stage.fit(1280, 720);
  runFor(300);
  const { occupiedArea: room } = itemNamed('MatchBox').getScript(LabItem)!;
  expect([room.right <= lab().m_gameUI.m_menu.x, itemSpacing()]).toEqual([true, spacingBefore]);
});

test('scrolling the menu does not drag an item out of it', () => {
  click(`${LAB}/menu/tab${LIQUIDS}`);
  press(`${LAB}/menu/硫酸铜`);
  drag(0, -600);
  liftFinger();
  expect(labItems()).toEqual([]);
});

test('a second finger does not pan the table while the first finger pans it', () => {
  dragFromMenu(GLASS, '试管', 300, 300);
  input.move(MOUSE_ID, 300, 300);
  input.move(MOUSE_ID, 500, 400);
  expect([itemNamed('TestTube').x, lab().m_game.x]).toEqual([300, 0]);

  input.down(1, 600, 600);
  input.down(2, 300, 300);
  input.move(2, 340, 300);
  input.move(1, 650, 610);
  expect([itemNamed('TestTube').x, lab().m_game.x, lab().m_game.y]).toEqual([300, 50, 10]);
});
