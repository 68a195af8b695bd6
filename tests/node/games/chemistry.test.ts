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
const things = () => lab().m_game.children.filter((child) => child.getScript(LabItem));
const thing = <Thing extends DisplayObject>(name: string) =>
  things().find((child): child is Thing => child.name === name)!;
const tube = () => thing('TestTube').getScript(TestTubeScript)!;
const ids = () => tube().contents.map(({ ID }) => ID);

/** Out of the menu onto the table; it comes to lie with its upper left corner there. */
function take(tab: number, name: string, x: number, y: number): void {
  click(`${LAB}/menu/tab${tab}`);
  const { m_qcList, m_ypList } = lab().m_gameUI.m_menu;
  const list = tab < SOLIDS ? m_qcList : m_ypList;
  list.scrollTo(list.rows.findIndex((row) => row.name === name));
  press(`${LAB}/menu/${name}`);
  drag(-400, 0);
  liftFinger();
  runFor(300);
  things().at(-1)!.moveTo(x, y);
}

/** Carries a thing so that its origin comes to another place. */
function carry(part: string, toX: number, toY: number): void {
  const item = thing(part.split('/')[0]!);
  press(`${LAB}/game/${part}`);
  drag(toX - item.x, toY - item.y);
  liftFinger();
  runFor(1000);
}

function open(bottle: string): void {
  click(`${LAB}/game/${bottle}/gaizi`);
  runFor(300);
}

function drip(bottle: string): void {
  const { x, y } = thing(bottle);
  carry('RubberDropper', x + 57, y + 100);
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
  carry('RubberDropper', thing('TestTube').x, thing('TestTube').y);
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
}

test('two liquids that are dripped into a tube react there alone, and stand as high as there are doses', () => {
  take(GLASS, '试管', 200, 300);
  take(GLASS, '试管', 60, 300);
  take(GLASS, '胶头滴管', 320, 650);
  take(LIQUIDS, '氯化铁', 420, 250);
  take(LIQUIDS, '硫氰化钾', 600, 250);
  open('氯化铁');
  open('硫氰化钾');
  drip('氯化铁');
  expect(ids()).toEqual([2, 6]);
  drip('硫氰化钾');
  runFor(1000);
  expect(ids()).toEqual([2, 23]);
  const filled = things().filter((each) => each.getScript(TestTubeScript)?.contents.length);
  expect(filled).toEqual([thing('TestTube')]);
  const { m_yt, height } = thing<TestTube>('TestTube');
  expect([m_yt.m_colour.selectedIndex, height - m_yt.m_mask.y]).toEqual([4, 40]);
});

test('tweezers drop a lump, a spoon pours a powder, and gas goes off until nothing is left of them', () => {
  take(GLASS, '试管', 200, 300);
  take(GLASS, '胶头滴管', 320, 650);
  take(GLASS, '镊子', 400, 650);
  take(GLASS, '药匙', 500, 600);
  take(LIQUIDS, '稀盐酸', 420, 250);
  take(SOLIDS, '大理石', 600, 250);
  take(SOLIDS, '镁粉', 780, 250);
  for (const bottle of ['稀盐酸', '大理石', '镁粉']) open(bottle);
  drip('稀盐酸');
  for (const [tool, bottle] of [
    ['Tweezers', '大理石'],
    ['MedicineSpoon', '镁粉'],
  ] as const) {
    const { x, y } = thing(bottle);
    carry(tool, x + 40, y + 40);
    carry(tool, 200, 200);
    runFor(1000);
    expect(ids().at(-1)).toBe(8);
    carry(tool, 700, 600);
    drip('稀盐酸');
  }
});

test('a locked entry stays in the menu until its video was seen; sodium fizzes in ethanol and goes off in water', () => {
  take(GLASS, '试管', 200, 300);
  take(GLASS, '胶头滴管', 320, 650);
  take(GLASS, '镊子', 400, 650);
  take(LIQUIDS, '乙醇', 420, 250);
  take(LIQUIDS, '蒸馏水', 780, 250);
  click(`${LAB}/menu/tab${SOLIDS}`);
  press(`${LAB}/menu/钠`);
  drag(-400, 0);
  liftFinger();
  expect(thing('钠')).toBeUndefined();
  click(`${LAB}/menu/钠`);
  take(SOLIDS, '钠', 600, 250);
  for (const bottle of ['乙醇', '蒸馏水', '钠']) open(bottle);
  drip('乙醇');
  carry('Tweezers', 640, 290);
  carry('Tweezers', 200, 200);
  runFor(1000);
  expect([ids(), lab().m_bz.selectedPage]).toEqual([[2, 5], 'whole']);

  carry('Tweezers', 640, 290);
  carry('Tweezers', 700, 640);
  drip('蒸馏水');
  carry('Tweezers', 200, 200);
  runFor(1000);
  expect(lab().m_bz.selectedPage).toBe('exploded');
});

test('a match lights the open lamp, the tube over it boils, cools beside it, and cracks when it was hot and dry', () => {
  take(GLASS, '试管', 300, 250);
  take(GLASS, '胶头滴管', 100, 650);
  take(HEAT, '酒精灯', 214, 440);
  take(HEAT, '火柴', 500, 440);
  take(LIQUIDS, '蒸馏水', 600, 100);
  open('AlcoholLamp');
  open('蒸馏水');
  press(`${LAB}/game/MatchBox/hc`);
  drag(-280, -80);
  liftFinger();
  carry('TestTube', 300, 290);
  runFor(9000);
  expect(tube().heat).toBeGreaterThan(8);
  drip('蒸馏水');
  const { m_c2, m_boilState } = thing<TestTube>('TestTube');
  expect([m_c2.selectedPage, m_boilState.selectedPage]).toEqual(['cracked', 'boiling']);

  carry('CapAlcoholLamp', 274, 450);
  runFor(12_000);
  const { m_flame } = thing<AlcoholLamp>('AlcoholLamp');
  expect([m_flame.selectedPage, tube().heat, m_boilState.selectedPage]).toEqual(['unlit', 0, 'calm']);
});

/** Into the tube, and over a flame for so long. */
function heat(names: readonly string[], seconds: number): void {
  for (const name of names) {
    tube().addChemical(TableMgr.inst.sys_ChemicalsMenu.getArr().find((row) => row.Name === name)!);
  }
  for (; seconds > 0; seconds--) {
    EventBus.Send(EventNames.MVC_FIRE, [tube().owner.m_beFire]);
    runFor(1000);
  }
}

test.each([
  { names: ['硫酸铜', '氢氧化钠'], seconds: 8, last: { ID: 34, Colour: 14 } },
  { names: ['镁粉'], seconds: 8, last: { ID: 38 } },
  { names: ['硫酸铜'], seconds: 15, last: { ID: 3, State: 2, Colour: 2 } },
  { names: ['乙醇'], seconds: 15, last: undefined },
])('$names over a lamp for $seconds s', ({ names, seconds, last }) => {
  take(GLASS, '试管', 300, 300);
  heat(names, seconds);
  if (last) expect(tube().contents.at(-1)).toMatchObject(last);
  else expect(tube().contents).toEqual([]);
});

test('what has turned black stays black among the salt when the water has boiled away', () => {
  take(GLASS, '试管', 300, 300);
  heat(['硫酸铜', '氢氧化钠'], 20);
  expect(tube().owner.m_fm.m_colour.selectedIndex).toBe(14);
});

test('a match at the mouth lights ethanol, which burns up', () => {
  take(GLASS, '试管', 300, 300);
  take(HEAT, '火柴', 500, 440);
  heat(['乙醇'], 0);
  press(`${LAB}/game/MatchBox/hc`);
  drag(-260, -290);
  liftFinger();
  expect(tube().owner.m_burning.visible).toBe(true);
  runFor(5000);
  expect([tube().contents, tube().owner.m_burning.visible]).toEqual([[], false]);
});

test('a match that has lit the lamp does not lie behind it', () => {
  take(HEAT, '酒精灯', 600, 440);
  take(HEAT, '火柴', 880, 440);
  open('AlcoholLamp');
  press(`${LAB}/game/MatchBox/hc`);
  drag(-260, -80);
  liftFinger();
  runFor(400);
  const { x, width } = thing('Match');
  expect(thing<AlcoholLamp>('AlcoholLamp').m_flame.selectedPage).toBe('lit');
  expect(x + width).toBeLessThan(600);
});

test('a liquid dissolves the crystals of a solution that has boiled dry', () => {
  take(GLASS, '试管', 300, 300);
  heat(['氯化钠'], 15);
  heat(['硝酸银'], 0);
  expect(ids().at(-1)).toBe(20);
});

test('the table is not cleared by one tap when something has reacted', () => {
  take(GLASS, '试管', 300, 300);
  heat(['氯化铁', '硫氰化钾'], 0);
  click(`${LAB}/gameUI/czBtn`);
  click('ChemistryClearWindow/noBtn');
  expect(things().length).toBe(1);
  click(`${LAB}/gameUI/czBtn`);
  click('ChemistryClearWindow/yesBtn');
  expect(things()).toEqual([]);
  take(GLASS, '试管', 300, 300);
  click(`${LAB}/gameUI/czBtn`);
  expect(things()).toEqual([]);
});

const newGuide = () => new ExperimentGuide(lab().m_game.getScript(LabTable)!, lab().m_gameUI.m_menu);

test('a template is unlocked and laid out; a lit candle and a puff of flour blow it up, and a new table is whole', () => {
  click(`${LAB}/menu/guidedTab`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  expect(things()).toEqual([]);
  const begin = () => {
    click(`${LAB}/menu/粉尘爆炸实验`);
    press(`${LAB}/game/MatchBox/hc`);
    drag(-60, -60);
    liftFinger();
    runFor(400);
    // In sight, with its way to be thrown away.
    expect(thing('Match').x + 90).toBeLessThan(lab().m_gameUI.m_menu.x);
    carry('Candle', 190, 420);
    expect(thing('Candle')).toBeUndefined();
    click(`${LAB}/game/DustVessel/touch`);
    runFor(2100);
    expect(lab().m_bz.selectedPage).toBe('exploded');
  };
  begin();
  // Another table in time: nobody is asked for one.
  click(`${LAB}/gameUI/czBtn`);
  runFor(2500);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryFailWindow)).toBeUndefined();

  begin();
  click('ChemistryFailWindow/newBtn');
  expect([lab().m_bz.selectedPage, things()]).toEqual(['whole', []]);
  // The first one is done. The other one, unlocked and laid out, is not when the table is cleared.
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/简单配合物的形成`);
  click(`${LAB}/gameUI/czBtn`);
  expect(newGuide().nextHint()?.target.name).toBe('简单配合物的形成');

  click(`${LAB}/gameUI/pauseBtn`);
  click('ChemistryPauseWindow/homeBtn');
  runFor(500);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)).toBeUndefined();
});

/** Does what the guiding hand shows, until it shows nothing more. */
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

test('whoever follows the hand sees a first reaction, then the templates, and both of them to their ends', () => {
  followGuide();
  expect([ids(), lab().m_gameUI.m_menu.m_menuMode.selectedPage]).toEqual([[2, 23], 'templates']);
  click(`${LAB}/menu/简单配合物的形成`);
  followGuide();
  expect(
    things().flatMap((each) => each.getScript(TestTubeScript)?.contents.map(({ ID }) => ID) ?? []),
  ).toContain(19);
  runFor(3000);
  expect(lab().m_gameUI.m_hint).toMatchObject({ visible: true, text: '成功了！析出蓝色晶体' });
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/粉尘爆炸实验`);
  // Another candle would cost a video.
  thing('Candle').dispose();
  followGuide();
  runFor(1000);
  expect(lab().m_bz.selectedPage).toBe('exploded');
});

test('whoever lays a bottle on the tube and a dropper on its cork, and pushes the table away, is led on', () => {
  take(GLASS, '试管', 200, 300);
  take(GLASS, '胶头滴管', 320, 650);
  take(LIQUIDS, '氯化铁', 150, 240);
  carry('RubberDropper', 207, 330);
  click(`${LAB}/game/RubberDropper/bulb`);
  expect(thing('RubberDropper').getScript(LabItem)?.m_data).toBeNull();
  lab().m_game.getScript(LabTable)!.pan(-1500, 500);
  const { target: at, start: from } = newGuide().nextHint()!;
  expect([at.middleIn(stage).x < 0, from && from.x > 0]).toEqual([true, true]);
  followGuide();
  expect(ids()).toEqual([2, 23]);
});

const push = (byX: number, byY: number) => lab().m_game.getScript(LabTable)!.pan(byX, byY);

function startLesson(name: string): void {
  click(`${LAB}/menu/guidedTab`);
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/${name}`);
}

function throwAwayBottleOfFirstRow(): void {
  thing('硫酸铜').dispose();
  click(`${LAB}/menu/freeTab`);
  click(`${LAB}/menu/tab${LIQUIDS}`);
  const { m_ypList } = lab().m_gameUI.m_menu;
  m_ypList.scrollTo(m_ypList.count - 1);
}

test.each([
  { after: 'a bottle was thrown away whose row is far down', mishap: () => thing('乙醇').dispose() },
  { after: 'a bottle was thrown away whose row is above the view', mishap: throwAwayBottleOfFirstRow },
  { after: 'the full table was pushed up and aside', mishap: () => push(-900, -600) },
  { after: 'it was pushed down to the buttons', mishap: () => push(70, 450) },
])('the hand leads on to the crystals after $after', ({ mishap }) => {
  startLesson('简单配合物的形成');
  mishap();
  followGuide();
  const made = things().flatMap((each) => each.getScript(TestTubeScript)?.contents ?? []);
  expect([made.some(({ ID }) => ID === 19), newGuide().text]).toEqual([true, '成功了！析出蓝色晶体']);
});

test.each([
  {
    experiment: 'the first experiment',
    start: () => followGuide(1),
    isDone: () => ids().includes(23),
  },
  {
    experiment: 'the dust explosion',
    start: () => startLesson('粉尘爆炸实验'),
    isDone: () => lab().m_bz.selectedPage === 'exploded',
  },
])('the hand leads to the end of $experiment after the table was pushed far left', ({ start, isDone }) => {
  start();
  push(-1000, 150);
  followGuide();
  runFor(1000);
  expect(isDone()).toBe(true);
});

test('of two bottles side by side a spoon takes from the one that is nearer to its bowl', () => {
  take(GLASS, '药匙', 300, 600);
  take(SOLIDS, '镁粉', 420, 250);
  take(SOLIDS, '铝粉', 560, 250);
  for (const bottle of ['镁粉', '铝粉']) open(bottle);
  carry('MedicineSpoon', 460, 300);
  expect(thing('MedicineSpoon').getScript(LabItem)?.m_data).toMatchObject({ Name: '镁粉' });
});

test('a bottle takes its own cap, but not while a dropper stands in it', () => {
  take(GLASS, '胶头滴管', 320, 650);
  take(LIQUIDS, '氯化铁', 420, 250);
  open('氯化铁');
  const isClosed = () => {
    carry('CapBottle', 442, 260);
    return thing('CapBottle') === undefined;
  };
  carry('RubberDropper', 477, 350);
  expect(isClosed()).toBe(false);
  carry('CapBottle', 700, 600);
  click(`${LAB}/game/RubberDropper`);
  runFor(300);
  click(`${LAB}/game/RubberDropper/ljtBtn`);
  expect(thing('RubberDropper')).toBeUndefined();
  expect(isClosed()).toBe(true);
});

test('what is let go under the buttons, the menu or beyond the edge comes out, so that its dropper can be squeezed', () => {
  take(LIQUIDS, '氯化铁', 420, 250);
  for (const [toX, toY] of [
    [40, 700],
    [1100, -100],
  ] as const) {
    carry('氯化铁', toX, toY);
    const { x, y, width, height } = thing('氯化铁').getScript(LabItem)!.occupiedArea;
    expect([x > 0, y > 0, x + width < lab().m_gameUI.m_menu.x]).toEqual([true, true, true]);
    expect(y + height).toBeLessThanOrEqual(lab().m_gameUI.m_czBtn.y);
  }
});

test('in a window that gets narrower the things of a lesson come out from under the menu, side by side', () => {
  stage.fit(1480, 720);
  click(`${LAB}/menu/guidedTab`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  click(`${LAB}/menu/粉尘爆炸实验`);
  const apart = () => thing('MatchBox').x - thing('Candle').x;
  const before = apart();
  stage.fit(1280, 720);
  runFor(300);
  const { occupiedArea: room } = thing('MatchBox').getScript(LabItem)!;
  expect([room.right <= lab().m_gameUI.m_menu.x, apart()]).toEqual([true, before]);
});

test('who scrolls the list to its end takes nothing out of it', () => {
  click(`${LAB}/menu/tab${LIQUIDS}`);
  press(`${LAB}/menu/硫酸铜`);
  drag(0, -600);
  liftFinger();
  expect(things()).toEqual([]);
});

test('only a hand moves the table and what lies on it, and one at a time', () => {
  take(GLASS, '试管', 300, 300);
  input.move(MOUSE_ID, 300, 300);
  input.move(MOUSE_ID, 500, 400);
  expect([thing('TestTube').x, lab().m_game.x]).toEqual([300, 0]);

  input.down(1, 600, 600);
  input.down(2, 300, 300);
  input.move(2, 340, 300);
  input.move(1, 650, 610);
  expect([thing('TestTube').x, lab().m_game.x, lab().m_game.y]).toEqual([300, 50, 10]);
});
