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
import { ChemicalKind, EquipmentKind, Lesson, MenuTab, State } from '../../../src/games/chemistry/kinds.ts';
import { LabTable } from '../../../src/games/chemistry/table/LabTable.ts';
import type { AlcoholLamp, TestTube } from '../../../src/games/chemistry/ui/GameChemistry.gen.ts';

const LAB = 'ChemistryGameWnd';
const { AlcoholLamp: LAMP, Match: MATCHES, MedicineSpoon: SPOON } = EquipmentKind;
const { RubberDropper: DROPPER, TestTube: TUBE, Tweezers: TWEEZERS } = EquipmentKind;
const { Water, Ethanol, FeCl3, BlueCrystals } = ChemicalKind;
/** Several colourless salt solutions have the same id. */
const COLOURLESS_SALT = ChemicalKind.NaCl;
/** Ids of chemicals that only reactions produce. */
const [SILVER_CHLORIDE, BLOOD_RED_COMPLEX, COPPER_OXIDE, MAGNESIUM_OXIDE] = [20, 23, 34, 38];

const { sys_Chemicals, sys_ChemicalsMenu, sys_Equipment, sys_TestTemplate } = TableMgr.inst;

beforeEach(() => startGame('Chemistry', content));

const lab = () => WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)!.view;
const pressClearButton = () => click(`${LAB}/gameUI/czBtn`);
const hasExploded = () => lab().m_bz.selectedPage === 'exploded';
const panTable = (dx: number, dy: number) => lab().m_game.getScript(LabTable)!.pan(dx, dy);

// ---- Items on the table

const labItems = () => lab().m_game.children.filter((child) => child.getScript(LabItem));
const itemNamed = <Item extends DisplayObject>(name: string) =>
  labItems().find((child): child is Item => child.name === name)!;
const contentsOfTool = (name: string) => itemNamed(name).getScript(LabItem)!.m_data;

const tube = () => itemNamed('TestTube').getScript(TestTubeScript)!;
const chemicalIdsInTube = () => tube().contents.map(({ ID }) => ID);
const chemicalIdsInAllTubes = () =>
  labItems().flatMap((item) => item.getScript(TestTubeScript)?.contents.map(({ ID }) => ID) ?? []);

/** Finds a chemical by the formula on its bottle. */
const chemicalWith = (formula: string) =>
  sys_ChemicalsMenu.getArr().find(({ FormulaText }) => FormulaText === formula)!;
/** Bottles are named after their contents, in the menu and on the table. */
const bottleName = (formula: string) => chemicalWith(formula).Name;
const bottleWith = (formula: string) => itemNamed(bottleName(formula));

/** Drags an item out of the menu and puts it at a position on the table. */
function dragFromMenu(tab: number, name: string, x: number, y: number): void {
  click(`${LAB}/menu/tab${tab}`);
  const { m_qcList: equipmentList, m_ypList: chemicalsList } = lab().m_gameUI.m_menu;
  const list = tab <= MenuTab.Heat ? equipmentList : chemicalsList;
  list.scrollTo(list.rows.findIndex((row) => row.name === name));
  press(`${LAB}/menu/${name}`);
  drag(-400, 0);
  liftFinger();
  runFor(300);
  labItems().at(-1)!.moveTo(x, y);
}

function addEquipment(kind: EquipmentKind, x: number, y: number): void {
  const { Name, State: tab } = sys_Equipment.getData(kind)!;
  dragFromMenu(tab, Name, x, y);
}

function addBottle(formula: string, x: number, y: number): void {
  const tab = chemicalWith(formula).State === State.Liquid ? MenuTab.Liquids : MenuTab.Solids;
  dragFromMenu(tab, bottleName(formula), x, y);
}

/** Puts bottles next to each other on the table and takes off their caps. */
function addOpenBottles(...formulas: readonly string[]): void {
  for (const [i, formula] of formulas.entries()) addBottle(formula, 420 + 180 * i, 250);
  for (const formula of formulas) openBottle(formula);
}

// ---- What the player does with them

/** Drags an item to a position on the table. `part` is the part to press. */
function dragItem(part: string, toX: number, toY: number): void {
  const item = itemNamed(part.split('/')[0]!);
  press(`${LAB}/game/${part}`);
  drag(toX - item.x, toY - item.y);
  liftFinger();
  runFor(1000);
}

function takeOffCap(itemName: string): void {
  click(`${LAB}/game/${itemName}/gaizi`);
  runFor(300);
}

const openBottle = (formula: string) => takeOffCap(bottleName(formula));

function squeezeDropper(): void {
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
}

/** Fills the dropper from a bottle and empties it into the tube. */
function dripFrom(formula: string): void {
  const bottle = bottleWith(formula);
  dragItem('RubberDropper', bottle.x + 57, bottle.y + 100);
  squeezeDropper();
  dragItem('RubberDropper', itemNamed('TestTube').x, itemNamed('TestTube').y);
  squeezeDropper();
}

/** Takes a solid out of its bottle. */
function fillTool(tool: 'Tweezers' | 'MedicineSpoon', formula: string): void {
  const bottle = bottleWith(formula);
  dragItem(tool, bottle.x + 40, bottle.y + 40);
}

/** Moves a filled tool to the tube, which must be at its usual position. */
function emptyIntoTube(tool: 'Tweezers' | 'MedicineSpoon'): void {
  dragItem(tool, 200, 200);
  runFor(1000);
}

/** Takes a burning match out of its box, moves it by this distance and releases it. */
function dragMatch(dx: number, dy: number): void {
  press(`${LAB}/game/MatchBox/hc`);
  drag(dx, dy);
  liftFinger();
}

/** Puts chemicals into the tube without a tool. */
function addToTube(...formulas: readonly string[]): void {
  for (const formula of formulas) tube().addChemical(chemicalWith(formula));
}

/** Holds the tube above a flame. */
function heatTube(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    EventBus.Send(EventNames.MVC_FIRE, [tube().owner.m_beFire]);
    runFor(1000);
  }
}

// ---- Chemicals in a test tube

test('two liquids react when the player drips them into the same test tube', () => {
  addEquipment(TUBE, 200, 300);
  addEquipment(TUBE, 60, 300);
  addEquipment(DROPPER, 320, 650);
  addOpenBottles('FeCl₃', 'KSCN');

  dripFrom('FeCl₃');
  expect(chemicalIdsInTube()).toEqual([Water, FeCl3]);

  dripFrom('KSCN');
  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
  // The other tube is still empty.
  expect(chemicalIdsInAllTubes()).toEqual(chemicalIdsInTube());
});

test('the liquid in a test tube shows the number of doses and the colour of the product', () => {
  const DOSE_HEIGHT_PX = 20;
  addEquipment(TUBE, 200, 300);

  addToTube('FeCl₃', 'KSCN');
  runFor(1000);

  const { m_yt: liquid, height: tubeHeight } = itemNamed<TestTube>('TestTube');
  expect(tubeHeight - liquid.m_mask.y).toBe(2 * DOSE_HEIGHT_PX);
  expect(liquid.m_colour.selectedIndex).toBe(sys_Chemicals.getData(BLOOD_RED_COMPLEX)!.Colour);
});

test.each([
  { solid: 'a lump of marble', formula: 'CaCO₃', toolKind: TWEEZERS, tool: 'Tweezers' },
  { solid: 'magnesium powder', formula: 'Mg', toolKind: SPOON, tool: 'MedicineSpoon' },
] as const)('acid in a test tube dissolves $solid', ({ formula, toolKind, tool }) => {
  addEquipment(TUBE, 200, 300);
  addEquipment(toolKind, 400, 650);
  addOpenBottles(formula);
  addToTube('HCl');

  fillTool(tool, formula);
  emptyIntoTube(tool);

  expect(chemicalIdsInTube().at(-1)).toBe(COLOURLESS_SALT);
});

test('sodium explodes in water but not in ethanol', () => {
  addEquipment(TUBE, 200, 300);
  addEquipment(TWEEZERS, 400, 650);
  click(`${LAB}/menu/tab${MenuTab.Solids}`);
  click(`${LAB}/menu/${bottleName('Na')}`);
  addOpenBottles('Na');

  addToTube('C₂H₅OH');
  fillTool('Tweezers', 'Na');
  emptyIntoTube('Tweezers');
  expect(chemicalIdsInTube()).toEqual([Water, Ethanol]);
  expect(hasExploded()).toBe(false);

  fillTool('Tweezers', 'Na');
  dragItem('Tweezers', 700, 640);
  addToTube('H₂O');
  emptyIntoTube('Tweezers');
  expect(hasExploded()).toBe(true);
});

// ---- Heat

/** Lights a lamp below a tube, and waits until the tube is hot. */
function heatTubeAboveLamp(): void {
  addEquipment(TUBE, 300, 250);
  addEquipment(LAMP, 214, 440);
  addEquipment(MATCHES, 500, 440);
  takeOffCap('AlcoholLamp');

  const matchBoxToWick = { dx: -280, dy: -80 };
  dragMatch(matchBoxToWick.dx, matchBoxToWick.dy);
  const tubeInFlame = { x: 300, y: 290 };
  dragItem('TestTube', tubeInFlame.x, tubeInFlame.y);
  runFor(9000);
}

test('a hot test tube cracks when the player adds water', () => {
  heatTubeAboveLamp();
  expect(tube().heat).toBeGreaterThan(8);

  addToTube('H₂O');
  runFor(1000);

  const { m_c2: glass, m_boilState: water } = itemNamed<TestTube>('TestTube');
  expect(glass.selectedPage).toBe('cracked');
  expect(water.selectedPage).toBe('boiling');
});

test('a test tube cools down after the player has put the cap on the lamp', () => {
  heatTubeAboveLamp();
  addToTube('H₂O');

  dragItem('CapAlcoholLamp', 274, 450);
  runFor(12_000);

  const { m_boilState: water } = itemNamed<TestTube>('TestTube');
  expect(itemNamed<AlcoholLamp>('AlcoholLamp').m_flame.selectedPage).toBe('unlit');
  expect(tube().heat).toBe(0);
  expect(water.selectedPage).toBe('calm');
});

test.each([
  { change: 'a blue powder turns black', formulas: ['CuSO₄', 'NaOH'], seconds: 8, result: COPPER_OXIDE },
  { change: 'magnesium burns', formulas: ['Mg'], seconds: 8, result: MAGNESIUM_OXIDE },
  { change: 'ethanol disappears', formulas: ['C₂H₅OH'], seconds: 15, result: undefined },
])('$change within $seconds seconds when heated in a test tube', ({ formulas, seconds, result }) => {
  addEquipment(TUBE, 300, 300);
  addToTube(...formulas);

  heatTube(seconds);

  expect(tube().contents.at(-1)?.ID).toBe(result);
});

test('a heated solution dries to crystals of the same colour', () => {
  const copperSulfate = chemicalWith('CuSO₄');
  addEquipment(TUBE, 300, 300);
  addToTube('CuSO₄');

  heatTube(15);

  expect(tube().contents.at(-1)).toMatchObject({
    ID: copperSulfate.ID,
    State: State.Powder,
    Colour: copperSulfate.Colour,
  });
});

test('a black powder stays black when the salt solution around it dries', () => {
  addEquipment(TUBE, 300, 300);
  addToTube('CuSO₄', 'NaOH');

  heatTube(20);

  const { m_fm: powder } = tube().owner;
  expect(powder.m_colour.selectedIndex).toBe(sys_Chemicals.getData(COPPER_OXIDE)!.Colour);
});

test('the crystals of a dried solution react again when a liquid is added', () => {
  addEquipment(TUBE, 300, 300);
  addToTube('NaCl');
  heatTube(15);

  addToTube('AgNO₃');

  expect(chemicalIdsInTube().at(-1)).toBe(SILVER_CHLORIDE);
});

test('ethanol burns away after a match has touched the opening of its test tube', () => {
  addEquipment(TUBE, 300, 300);
  addEquipment(MATCHES, 500, 440);
  addToTube('C₂H₅OH');
  const { m_burning: flame } = tube().owner;

  dragMatch(-260, -290);
  expect(flame.visible).toBe(true);

  runFor(5000);
  expect(tube().contents).toEqual([]);
  expect(flame.visible).toBe(false);
});

test('a match moves away from the lamp after lighting it', () => {
  addEquipment(LAMP, 600, 440);
  addEquipment(MATCHES, 880, 440);
  takeOffCap('AlcoholLamp');

  dragMatch(-260, -80);
  runFor(400);

  const lamp = itemNamed<AlcoholLamp>('AlcoholLamp');
  const match = itemNamed('Match');
  expect(lamp.m_flame.selectedPage).toBe('lit');
  expect(match.x + match.width).toBeLessThan(lamp.x);
});

// ---- Bottles and tools

test('a spoon between two bottles takes powder from the nearer bottle', () => {
  addEquipment(SPOON, 300, 600);
  addBottle('Mg', 420, 250);
  addBottle('Al', 560, 250);
  for (const formula of ['Mg', 'Al']) openBottle(formula);

  dragItem('MedicineSpoon', 460, 300);

  expect(contentsOfTool('MedicineSpoon')).toBe(chemicalWith('Mg'));
});

test('a dropper stays empty when it is squeezed in a closed bottle', () => {
  addEquipment(DROPPER, 320, 650);
  addBottle('FeCl₃', 150, 240);

  dragItem('RubberDropper', 207, 330);
  squeezeDropper();

  expect(contentsOfTool('RubberDropper')).toBeNull();
});

test('the player cannot close a bottle while a dropper is in it', () => {
  addEquipment(DROPPER, 320, 650);
  addOpenBottles('FeCl₃');
  dragItem('RubberDropper', 477, 350);
  const hasLooseCap = () => itemNamed('CapBottle') !== undefined;

  dragItem('CapBottle', 442, 260);
  expect(hasLooseCap()).toBe(true);

  dragItem('CapBottle', 700, 600);
  click(`${LAB}/game/RubberDropper`);
  runFor(300);
  click(`${LAB}/game/RubberDropper/ljtBtn`);
  expect(itemNamed('RubberDropper')).toBeUndefined();

  dragItem('CapBottle', 442, 260);
  expect(hasLooseCap()).toBe(false);
});

// ---- The table and the menu

test.each([
  { place: 'behind the buttons', x: 40, y: 700 },
  { place: 'behind the menu', x: 1100, y: -100 },
])('an item slides back into view when the player drops it $place', ({ x, y }) => {
  addBottle('FeCl₃', 420, 250);

  dragItem(bottleName('FeCl₃'), x, y);

  const { m_menu, m_czBtn: clearButton } = lab().m_gameUI;
  const { left, top, right, bottom } = bottleWith('FeCl₃').getScript(LabItem)!.occupiedArea;
  expect(left).toBeGreaterThan(0);
  expect(top).toBeGreaterThan(0);
  expect(right).toBeLessThan(m_menu.x);
  expect(bottom).toBeLessThanOrEqual(clearButton.y);
});

test('lab items stay clear of the menu when the game window gets narrower', () => {
  stage.fit(1480, 720);
  startLesson(Lesson.DustExplosion);
  const itemSpacing = () => itemNamed('MatchBox').x - itemNamed('Candle').x;
  const spacingBefore = itemSpacing();

  stage.fit(1280, 720);
  runFor(300);

  const { occupiedArea } = itemNamed('MatchBox').getScript(LabItem)!;
  expect(occupiedArea.right).toBeLessThanOrEqual(lab().m_gameUI.m_menu.x);
  expect(itemSpacing()).toBe(spacingBefore);
});

test('scrolling the menu does not drag an item out of it', () => {
  click(`${LAB}/menu/tab${MenuTab.Liquids}`);

  press(`${LAB}/menu/${bottleName('CuSO₄')}`);
  drag(0, -600);
  liftFinger();

  expect(labItems()).toEqual([]);
});

test('the player cannot drag a locked item out of the menu', () => {
  click(`${LAB}/menu/tab${MenuTab.Solids}`);

  press(`${LAB}/menu/${bottleName('Na')}`);
  drag(-400, 0);
  liftFinger();

  expect(labItems()).toEqual([]);
});

test('moving the mouse without pressing it moves neither an item nor the table', () => {
  addEquipment(TUBE, 300, 300);

  input.move(MOUSE_ID, 300, 300);
  input.move(MOUSE_ID, 500, 400);

  expect(itemNamed('TestTube').x).toBe(300);
  expect(lab().m_game.x).toBe(0);
});

test('a second finger moves nothing while the first finger pans the table', () => {
  addEquipment(TUBE, 300, 300);

  input.down(1, 600, 600);
  input.down(2, 300, 300);
  input.move(2, 340, 300);
  input.move(1, 650, 610);

  expect(itemNamed('TestTube').x).toBe(300);
  expect(lab().m_game).toMatchObject({ x: 50, y: 10 });
});

test('the button that clears the table asks for confirmation after a reaction', () => {
  addEquipment(TUBE, 300, 300);
  addToTube('FeCl₃', 'KSCN');

  pressClearButton();
  click('ClearTableWindow/noBtn');
  expect(labItems()).toHaveLength(1);

  pressClearButton();
  click('ClearTableWindow/yesBtn');
  expect(labItems()).toEqual([]);
});

test('clearing the table needs no confirmation if nothing has reacted since the last time', () => {
  addEquipment(TUBE, 300, 300);
  addToTube('FeCl₃', 'KSCN');
  pressClearButton();
  click('ClearTableWindow/yesBtn');
  addEquipment(TUBE, 300, 300);

  pressClearButton();

  expect(labItems()).toEqual([]);
});

// ---- Lessons

const lessonName = (lesson: Lesson) => sys_TestTemplate.getData(lesson)!.Name;

function startLesson(lesson: Lesson): void {
  click(`${LAB}/menu/guidedTab`);
  // The first click unlocks the lesson with a video.
  for (let press = 0; press < 2; press++) click(`${LAB}/menu/${lessonName(lesson)}`);
}

/** Follows the lesson about the dust explosion to its end. */
function causeDustExplosion(): void {
  startLesson(Lesson.DustExplosion);
  dragMatch(-60, -60);
  runFor(400);
  dragItem('Candle', 190, 420);
  click(`${LAB}/game/DustVessel/touch`);
  runFor(2100);
}

test('flour explodes when the player blows it at a burning candle', () => {
  causeDustExplosion();

  expect(hasExploded()).toBe(true);
  // The candle is in the jar now. The match and its trash button are still within reach.
  const TRASH_BUTTON_DISTANCE_PX = 90;
  expect(itemNamed('Candle')).toBeUndefined();
  expect(itemNamed('Match').x + TRASH_BUTTON_DISTANCE_PX).toBeLessThan(lab().m_gameUI.m_menu.x);
});

test('the player can start a new experiment after an explosion', () => {
  causeDustExplosion();

  click('ChemistryFailWindow/newBtn');

  expect(hasExploded()).toBe(false);
  expect(labItems()).toEqual([]);
});

test('clearing the table after an explosion keeps the fail window from opening', () => {
  causeDustExplosion();

  pressClearButton();
  runFor(2500);

  expect(WindowMgr.Instance.getOpenWindow(ChemistryFailWindow)).toBeUndefined();
});

test('the first click on a locked lesson only unlocks it', () => {
  click(`${LAB}/menu/guidedTab`);

  click(`${LAB}/menu/${lessonName(Lesson.DustExplosion)}`);

  expect(labItems()).toEqual([]);
});

test('the home button closes the lab', () => {
  click(`${LAB}/gameUI/pauseBtn`);
  click('ChemistryPauseWindow/homeBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)).toBeUndefined();
});

// ---- The guide

const newGuide = () => new ExperimentGuide(lab().m_game.getScript(LabTable)!, lab().m_gameUI.m_menu);

/** Follows the hints of the guide until there are none. */
function followGuide(maxSteps = 60): void {
  const guide = newGuide();
  for (let step = 0; step < maxSteps; step++) {
    const hint = guide.nextHint();
    if (!hint) break;
    const from = hint.start ?? hint.target.middleIn(stage);
    const to = hint.destination ?? from;
    input.down(1, from.x, from.y);
    input.move(1, to.x, to.y);
    input.up(1, to.x, to.y);
    runFor(1200);
  }
  runFor(1000);
}

test('the guide leads a new player through a first reaction to the list of lessons', () => {
  followGuide();

  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
  expect(lab().m_gameUI.m_menu.m_menuMode.selectedPage).toBe('templates');
});

test('the guide leads the player through a lesson that they have just unlocked', () => {
  click(`${LAB}/menu/guidedTab`);
  click(`${LAB}/menu/${lessonName(Lesson.Complexes)}`);

  followGuide();

  expect(chemicalIdsInAllTubes()).toContain(BlueCrystals);
});

test('the guide suggests a lesson again if the table was cleared before any reaction', () => {
  causeDustExplosion();
  startLesson(Lesson.Complexes);

  pressClearButton();

  expect(newGuide().nextHint()?.target.name).toBe(lessonName(Lesson.Complexes));
});

/** Throws the bottle away whose menu entry is first, and scrolls the menu to its end. */
function throwAwayFirstBottleOfMenu(): void {
  bottleWith('CuSO₄').dispose();
  click(`${LAB}/menu/freeTab`);
  click(`${LAB}/menu/tab${MenuTab.Liquids}`);
  const { m_ypList: chemicalsList } = lab().m_gameUI.m_menu;
  chemicalsList.scrollTo(chemicalsList.count - 1);
}

test.each([
  {
    mishap: 'a bottle was thrown away whose menu entry is below the visible ones',
    causeMishap: () => bottleWith('C₂H₅OH').dispose(),
  },
  {
    mishap: 'a bottle was thrown away whose menu entry is above the visible ones',
    causeMishap: throwAwayFirstBottleOfMenu,
  },
  { mishap: 'the table was panned up and to the left', causeMishap: () => panTable(-900, -600) },
  { mishap: 'the table was panned down to the buttons', causeMishap: () => panTable(70, 450) },
])('the guide leads the player to the end of the crystal lesson after $mishap', ({ causeMishap }) => {
  startLesson(Lesson.Complexes);
  causeMishap();

  followGuide();

  expect(chemicalIdsInAllTubes()).toContain(BlueCrystals);
  expect(lab().m_gameUI.m_hint).toMatchObject({ visible: true, text: '成功了！析出蓝色晶体' });
});

test('the guide leads the player to a first reaction even if items overlap outside the screen', () => {
  addEquipment(TUBE, 200, 300);
  addEquipment(DROPPER, 320, 650);
  addBottle('FeCl₃', 150, 240);
  dragItem('RubberDropper', 207, 330);
  panTable(-1500, 500);

  const { target, start: dragStart } = newGuide().nextHint()!;
  expect(target.middleIn(stage).x).toBeLessThan(0);
  expect(dragStart?.x).toBeGreaterThan(0);

  followGuide();
  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
});

test('the guide leads the player to a first reaction even if the table was panned far to the left', () => {
  followGuide(1);
  panTable(-1000, 150);

  followGuide();

  expect(chemicalIdsInTube()).toContain(BLOOD_RED_COMPLEX);
});

test.each([
  { mishap: 'the table was panned far to the left', causeMishap: () => panTable(-1000, 150) },
  // The guide must not suggest a new candle from the menu, because that would require a video.
  { mishap: 'the candle was thrown away', causeMishap: () => itemNamed('Candle').dispose() },
])('the guide leads the player to the dust explosion after $mishap', ({ causeMishap }) => {
  startLesson(Lesson.DustExplosion);
  causeMishap();

  followGuide();

  expect(hasExploded()).toBe(true);
});

test.each([
  { place: 'a little higher than at first', candleY: 447, firstStep: '抽一根火柴，点燃蜡烛' },
  { place: 'so high that its wick is off the screen', candleY: 12, firstStep: '东西在屏幕外，把桌面拖回来' },
])('the guide leads the player to the dust explosion when the candle stands $place', (testCase) => {
  startLesson(Lesson.DustExplosion);
  itemNamed('Candle').y = testCase.candleY;
  expect(newGuide().text).toBe(testCase.firstStep);

  followGuide();

  expect(hasExploded()).toBe(true);
});
