/*
 * Plays the chemistry game through its own windows with simulated fingers and checks what is then
 * on the table, in the tubes and on the screen. A typical test drags equipment and bottles out of
 * the menu, takes off caps, carries a chemical to a tube and compares the ids of the tube's
 * contents in order. The helpers find items by name, turn positions into drags and let game time
 * pass, so their calls depend on what earlier calls put on the table. Some helpers call the item
 * scripts directly, to reach a state without the gestures. The guide tests instead perform
 * whatever gesture the guide hints at next.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { driver, input, MOUSE_ID, runFor, stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, drag, liftFinger, press } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { ChemistryFailWindow } from '../../../src/games/chemistry/ChemistryFailWindow.ts';
import { ChemistryGameWnd } from '../../../src/games/chemistry/ChemistryGameWnd.ts';
import { colours } from '../../../src/games/chemistry/colours.ts';
import content from '../../../src/games/chemistry/content/chemistry.ts';
import { ExperimentGuide } from '../../../src/games/chemistry/guide/ExperimentGuide.ts';
import { TutorialProgress, tutorialProgress } from '../../../src/games/chemistry/guide/tutorialProgress.ts';
import '../../../src/games/chemistry/launch.ts';
import { LabItem } from '../../../src/games/chemistry/items/LabItem.ts';
import { TestTubeScript } from '../../../src/games/chemistry/items/TestTubeScript.ts';
import { ChemicalKind, EquipmentKind, Lesson, MenuTab, State } from '../../../src/games/chemistry/kinds.ts';
import { LabTable } from '../../../src/games/chemistry/table/LabTable.ts';
import type {
  AlcoholLamp,
  Candle,
  MatchBox,
  TestTube,
} from '../../../src/games/chemistry/ui/GameChemistry.gen.ts';

/**
 * First part of the paths for `click` and `press`. The parts after it lead down to a menu entry, a
 * button or an item on the table.
 */
const LAB = 'ChemistryGameWnd';
const { AlcoholLamp: LAMP, Match: MATCHES, MedicineSpoon: SPOON } = EquipmentKind;
const { RubberDropper: DROPPER, TestTube: TUBE, Tweezers: TWEEZERS } = EquipmentKind;
const { Water, Ethanol, FeCl3, BlueCrystals } = ChemicalKind;
/** Several colourless salt solutions have the same id. */
const COLOURLESS_SALT = ChemicalKind.NaCl;
/** Ids of chemicals that only reactions produce. */
const [COPPER_HYDROXIDE, BLOOD_RED_COMPLEX, COPPER_OXIDE, MAGNESIUM_OXIDE] = [17, 23, 34, 38];

/**
 * Read once while the module loads, before `startGame` has run. The tests therefore rely on these
 * table objects staying in use from one game to the next.
 */
const { sys_Chemicals, sys_ChemicalsMenu, sys_Equipment, sys_TestTemplate } = TableMgr.inst;

beforeEach(() => startGame('Chemistry', content));

/**
 * Asks for the window on every call, because the game is started again before each test. After the
 * lab has closed, reading `view` throws, so tests that close it ask `WindowMgr` or `driver`
 * instead.
 */
const lab = () => WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)!.view;
const pressClearButton = () => click(`${LAB}/gameUI/czBtn`);
const hasExploded = () => lab().m_bz.selectedPage === 'exploded';
/**
 * Moves the table without a finger, relative to where it is now. A negative `dx` moves it to the
 * left, and a positive `dy` moves it down.
 */
const panTable = (dx: number, dy: number) => lab().m_game.getScript(LabTable)!.pan(dx, dy);

// ---- Items on the table

const labItems = () => lab().m_game.children.filter((child) => child.getScript(LabItem));
/**
 * Returns the first match in child order, so with two tubes on the table, the helpers work with
 * just one of them. The `!` hides that the result is undefined when no item has this name, and
 * some tests check for exactly that. The type argument isn't checked either.
 */
const itemNamed = <Item extends DisplayObject>(name: string) =>
  labItems().find((child): child is Item => child.name === name)!;
/**
 * Null while a dropper is empty. A filled spoon holds the same row object as the menu table, so
 * `toBe` can compare the two.
 */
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
  // Depends on the numeric order of the tabs: those up to `Heat` show equipment, and the later
  // ones show chemicals.
  const list = tab <= MenuTab.Heat ? equipmentList : chemicalsList;
  // Brings the row into view before the finger presses it. An entry far down the list could
  // otherwise not be reached.
  list.scrollTo(list.rows.findIndex((row) => row.name === name));
  press(`${LAB}/menu/${name}`);
  // The drag goes sideways, because a vertical one scrolls the list instead of taking an item out.
  drag(-400, 0);
  liftFinger();
  runFor(300);
  // The new item is the last of the table's children. Moving it directly makes its position
  // independent of where the finger let go, so tests can calculate with exact coordinates.
  labItems().at(-1)!.moveTo(x, y);
}

function addEquipment(kind: EquipmentKind, x: number, y: number): void {
  // For equipment, the `State` column is the number of the menu tab that shows it.
  const { Name, State: tab } = sys_Equipment.getData(kind)!;
  dragFromMenu(tab, Name, x, y);
}

const addTube = () => addEquipment(TUBE, 200, 300);
const addDropper = () => addEquipment(DROPPER, 320, 650);

function addBottle(formula: string, x: number, y: number): void {
  // Anything that isn't a liquid is looked for in the tab for solids.
  const tab = chemicalWith(formula).State === State.Liquid ? MenuTab.Liquids : MenuTab.Solids;
  dragFromMenu(tab, bottleName(formula), x, y);
}

/** Clicks the menu entry of a locked bottle, which unlocks it with a video. */
function unlockBottle(formula: string): void {
  // Opens the tab for solids whatever the formula is, so this works for solids only.
  click(`${LAB}/menu/tab${MenuTab.Solids}`);
  click(`${LAB}/menu/${bottleName(formula)}`);
}

/** Puts bottles next to each other on the table and takes off their caps. */
function addOpenBottles(...formulas: readonly string[]): void {
  // Two formulas give bottles at x = 420 and x = 600.
  for (const [i, formula] of formulas.entries()) addBottle(formula, 420 + 180 * i, 250);
  for (const formula of formulas) openBottle(formula);
}

// ---- What the player does with them

/** Drags an item to a position on the table. `part` is the part to press. */
function dragItem(part: string, toX: number, toY: number): void {
  // Only the first segment of the path names the item. A longer path presses a part of it, while
  // the distance is still measured from the item's own origin.
  const item = itemNamed(part.split('/')[0]!);
  press(`${LAB}/game/${part}`);
  // Both positions are in the coordinates of the table, so the distance stays right after the
  // table has been panned. A tube at (300, 250) that should go to (300, 290) is dragged by (0,
  // 40).
  drag(toX - item.x, toY - item.y);
  liftFinger();
  runFor(1000);
}

function throwAway(itemName: string): void {
  click(`${LAB}/game/${itemName}`);
  runFor(300);
  const trashButton = 'ljtBtn';
  click(`${LAB}/game/${itemName}/${trashButton}`);
}

/**
 * The cap becomes an item of its own, such as `CapBottle` or `CapAlcoholLamp`, which tests can
 * drag back later.
 */
function takeOffCap(itemName: string): void {
  click(`${LAB}/game/${itemName}/gaizi`);
  runFor(300);
}

const openBottle = (formula: string) => takeOffCap(bottleName(formula));

function dipDropperInto(formula: string): void {
  const bottle = bottleWith(formula);
  // A bottle at (420, 250) sends the dropper to (477, 350). Moving it there doesn't fill it yet;
  // that takes a squeeze.
  dragItem('RubberDropper', bottle.x + 57, bottle.y + 100);
}

/**
 * The same gesture fills the dropper in an open bottle and empties it at a tube, so the place
 * where it was last put decides what happens.
 */
function squeezeDropper(): void {
  click(`${LAB}/game/RubberDropper/bulb`);
  runFor(300);
}

/** Fills the dropper from a bottle and empties it into the tube. */
function dripFrom(formula: string): void {
  dipDropperInto(formula);
  squeezeDropper();
  dragItem('RubberDropper', itemNamed('TestTube').x, itemNamed('TestTube').y);
  squeezeDropper();
}

/** Takes a solid out of its bottle. */
function fillTool(tool: 'Tweezers' | 'MedicineSpoon', formula: string): void {
  // Unlike the dropper, these tools need no second gesture: they are full once they have been
  // dropped on an open bottle. A bottle at (420, 250) sends the tool to (460, 290).
  const bottle = bottleWith(formula);
  dragItem(tool, bottle.x + 40, bottle.y + 40);
}

/** Moves a filled tool to the opening of the tube. */
function emptyIntoTube(tool: 'Tweezers' | 'MedicineSpoon'): void {
  const { x, y } = itemNamed('TestTube');
  // A tube at (200, 300) gets the tool at (200, 200). With the wait in `dragItem`, two seconds
  // pass before a test looks at the contents.
  dragItem(tool, x, y - 100);
  runFor(1000);
}

/** Takes a burning match out of its box, moves it to another object and releases it. */
function dragMatchTo(target: DisplayObject): void {
  const { m_hc: protrudingMatch } = itemNamed<MatchBox>('MatchBox');
  // The match and its target have different parents, so both middles are converted to stage
  // coordinates before they are subtracted.
  const [start, end] = [protrudingMatch.middleIn(stage), target.middleIn(stage)];
  press(`${LAB}/game/MatchBox/hc`);
  drag(end.x - start.x, end.y - start.y);
  // No time passes after the release. Tests can check the effect at once, or choose how long the
  // match may keep moving.
  liftFinger();
}

/** Puts chemicals into the tube without a tool. Each liquid also brings water with it. */
function addToTube(...formulas: readonly string[]): void {
  // Adds the chemicals one after the other, so a reaction between the first two can happen before
  // the third arrives.
  for (const formula of formulas) tube().addChemical(chemicalWith(formula));
}

/** Holds the tube above a flame. */
function heatTube(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    // The tube cools down when nothing heats it, so the event is sent again for every second. Nine
    // seconds mean nine events, each followed by 1000 ms of game time.
    EventBus.Send(EventNames.MVC_FIRE, [tube().owner.m_beFire]);
    runFor(1000);
  }
}

// ---- Chemicals in a test tube

test('two liquids react when the player drips them into the same test tube', () => {
  addTube();
  addEquipment(TUBE, 60, 300);
  addDropper();
  addOpenBottles('FeCl₃', 'KSCN');

  // Each liquid brings water with it.
  dripFrom('FeCl₃');
  expect(chemicalIdsInTube()).toEqual([Water, FeCl3]);

  dripFrom('KSCN');
  // The water of the second dose adds no second entry, and the product takes the place of `FeCl3`.
  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
  // The other tube is still empty.
  expect(chemicalIdsInAllTubes()).toEqual([Water, BLOOD_RED_COMPLEX]);
});

test('the liquid in a test tube rises with each dose and has the colour of the product', () => {
  const DOSE_HEIGHT_PX = 20;
  addTube();

  addToTube('FeCl₃', 'KSCN');
  runFor(1000);

  const { m_yt: liquid, height: tubeHeight } = itemNamed<TestTube>('TestTube');
  // The mask's y is measured from the top of the tube, so the filled height is what remains below
  // it. Two doses of 20 px leave the mask 40 px above the bottom.
  const liquidHeight = tubeHeight - liquid.m_mask.y;
  expect(liquidHeight).toBe(2 * DOSE_HEIGHT_PX);
  expect(liquid.m_colour.selectedIndex).toBe(sys_Chemicals.getData(BLOOD_RED_COMPLEX)!.Colour);
});

// `as const` keeps the tool names as literal types, which `fillTool` and `emptyIntoTube` require.
test.each([
  { solid: 'a lump of marble', formula: 'CaCO₃', toolKind: TWEEZERS, tool: 'Tweezers' },
  { solid: 'magnesium powder', formula: 'Mg', toolKind: SPOON, tool: 'MedicineSpoon' },
] as const)('acid in a test tube dissolves $solid', ({ formula, toolKind, tool }) => {
  addTube();
  addEquipment(toolKind, 400, 650);
  addOpenBottles(formula);
  // The acid has to be in the tube first, so that the solid meets it on arrival.
  addToTube('HCl');

  fillTool(tool, formula);
  // The tool stays full when the player puts it down on the table.
  dragItem(tool, 700, 640);
  emptyIntoTube(tool);

  expect(chemicalIdsInTube().at(-1)).toBe(COLOURLESS_SALT);
});

test('sodium explodes in water but not in ethanol', () => {
  addTube();
  addEquipment(TWEEZERS, 400, 650);
  // A locked bottle can't be dragged out of the menu, so this has to come before `addOpenBottles`.
  unlockBottle('Na');
  addOpenBottles('Na');
  const dropSodiumIntoTube = () => {
    fillTool('Tweezers', 'Na');
    emptyIntoTube('Tweezers');
  };

  addToTube('C₂H₅OH');
  dropSodiumIntoTube();
  // The reaction uses up the sodium. The ethanol brought water with it, which is harmless.
  expect(chemicalIdsInTube()).toEqual([Water, Ethanol]);
  expect(hasExploded()).toBe(false);

  // The tube still holds the ethanol and its water. The extra dose of water is the only difference
  // between the two drops, so it must be the cause of the explosion.
  addToTube('H₂O');
  dropSodiumIntoTube();
  expect(hasExploded()).toBe(true);
});

// ---- Heat

const lamp = () => itemNamed<AlcoholLamp>('AlcoholLamp');

test('a test tube gets hot above a burning lamp and cools down when the lamp is capped', () => {
  addEquipment(TUBE, 300, 250);
  addEquipment(LAMP, 214, 440);
  addEquipment(MATCHES, 500, 440);
  const tubeInFlame = { x: 300, y: 290 };

  // The cap comes off before the match arrives. It stays on the table as `CapAlcoholLamp` and is
  // used below to put out the flame.
  takeOffCap('AlcoholLamp');
  dragMatchTo(lamp().m_fire);
  dragItem('TestTube', tubeInFlame.x, tubeInFlame.y);
  // `dragItem` has already run one second, so the tube has had about ten seconds at the flame when
  // its heat is read.
  runFor(9000);
  expect(tube().heat).toBeGreaterThan(8);

  dragItem('CapAlcoholLamp', lamp().x + 60, lamp().y + 10);
  runFor(12_000);
  expect(lamp().m_flame.selectedPage).toBe('unlit');
  expect(tube().heat).toBe(0);
});

test('water cracks the glass of a hot test tube, and boils until the tube has cooled down', () => {
  addTube();
  const { m_c2: glass, m_boilState: water } = tube().owner;

  // The order matters: the glass cracks because the tube is already hot when the water comes in.
  // The second call to `heatTube` then makes the water boil.
  heatTube(9);
  addToTube('H₂O');
  heatTube(1);
  expect({ glass: glass.selectedPage, water: water.selectedPage }).toEqual({
    glass: 'cracked',
    water: 'boiling',
  });

  const timeToCoolDownMs = 12_000;
  runFor(timeToCoolDownMs);
  expect(water.selectedPage).toBe('calm');
});

test.each([
  { change: 'magnesium burns', formula: 'Mg', seconds: 8, result: MAGNESIUM_OXIDE },
  { change: 'ethanol disappears', formula: 'C₂H₅OH', seconds: 15, result: undefined },
])('$change within $seconds seconds when heated in a test tube', ({ formula, seconds, result }) => {
  addTube();
  addToTube(formula);

  heatTube(seconds);

  // `at(-1)` finds nothing in an empty tube, so an undefined result means that the water which
  // came with the ethanol has gone too.
  expect(tube().contents.at(-1)?.ID).toBe(result);
});

test('a blue powder turns black when heated, and stays black when the liquid around it dries', () => {
  addTube();
  // These two form the blue copper hydroxide, which heating then turns into copper oxide.
  addToTube('CuSO₄', 'NaOH');
  const { m_fm: powder } = tube().owner;
  // The colour pages of the powder have the same order as `colours`, so a position in that list
  // can be compared with the selected index.
  const black = colours.indexOf('#4d4440');

  heatTube(8);
  expect(chemicalIdsInTube().at(-1)).toBe(COPPER_OXIDE);
  expect(powder.m_colour.selectedIndex).toBe(black);

  // Brings the total to 20 seconds, long enough for the liquid to dry. The powder must not take on
  // another colour when that happens.
  heatTube(12);
  expect(powder.m_colour.selectedIndex).toBe(black);
});

test('a heated solution dries to crystals of its colour, which react again when a liquid is added', () => {
  const copperSulfate = chemicalWith('CuSO₄');
  addTube();
  addToTube('CuSO₄');

  heatTube(15);
  // The id and the colour are those of the bottle, but the state has changed from liquid to
  // powder. The dried entry therefore can't be compared with the table row as a whole.
  expect(tube().contents.at(-1)).toMatchObject({
    ID: copperSulfate.ID,
    State: State.Powder,
    Colour: copperSulfate.Colour,
  });

  addToTube('NaOH');
  expect(chemicalIdsInTube().at(-1)).toBe(COPPER_HYDROXIDE);
});

test('ethanol burns away after a match has touched the opening of its test tube', () => {
  addTube();
  addEquipment(MATCHES, 500, 440);
  addToTube('C₂H₅OH');
  const { m_burning: flame } = tube().owner;

  dragMatchTo(tube().mouth);
  // Checked without any wait, so the ethanol must catch fire as soon as the match is released at
  // the opening.
  expect(flame.visible).toBe(true);

  runFor(5000);
  // The water that came with the ethanol has to disappear as well, or one entry would be left.
  expect(tube().contents).toEqual([]);
  expect(flame.visible).toBe(false);
});

test('a match moves away from the lamp after lighting it', () => {
  addEquipment(LAMP, 600, 440);
  addEquipment(MATCHES, 880, 440);
  takeOffCap('AlcoholLamp');

  dragMatchTo(lamp().m_fire);
  runFor(400);

  const match = itemNamed('Match');
  expect(lamp().m_flame.selectedPage).toBe('lit');
  // The box is on the right of the lamp, yet the match has to end up completely on the left of it.
  expect(match.x + match.width).toBeLessThan(lamp().x);
});

// ---- Bottles and tools

test('a spoon between two bottles takes powder from the nearer bottle', () => {
  addEquipment(SPOON, 300, 600);
  addBottle('Mg', 420, 250);
  addBottle('Al', 560, 250);
  // Both bottles are open, so only the distance can decide between them.
  for (const formula of ['Mg', 'Al']) openBottle(formula);

  // The spoon's x is 40 px from that of the magnesium bottle (420) and 100 px from that of the
  // aluminium bottle (560).
  dragItem('MedicineSpoon', 460, 300);

  expect(contentsOfTool('MedicineSpoon')).toBe(chemicalWith('Mg'));
});

test('a dropper stays empty when it is squeezed in a closed bottle', () => {
  addDropper();
  const closedBottle = 'FeCl₃';
  addBottle(closedBottle, 150, 240);

  dipDropperInto(closedBottle);
  squeezeDropper();

  expect(contentsOfTool('RubberDropper')).toBeNull();
});

test('the player cannot close a bottle while a dropper is in it', () => {
  addDropper();
  addOpenBottles('FeCl₃');
  const bottle = bottleWith('FeCl₃');
  const putCapOnBottle = () => dragItem('CapBottle', bottle.x + 22, bottle.y + 10);
  const putCapOnTable = () => dragItem('CapBottle', 700, 600);
  // A cap that is on its bottle is not an item, so finding `CapBottle` on the table means that the
  // bottle is open.
  const hasLooseCap = () => itemNamed('CapBottle') !== undefined;

  dipDropperInto('FeCl₃');
  putCapOnBottle();
  expect(hasLooseCap()).toBe(true);

  // Moves the cap away first, so that the second attempt is a real drop on the bottle and not a
  // leftover of the first.
  putCapOnTable();
  throwAway('RubberDropper');
  expect(itemNamed('RubberDropper')).toBeUndefined();

  putCapOnBottle();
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

test('the player can slide the menu out and in again', () => {
  const { m_menu: menu } = lab().m_gameUI;
  // Copies the number before the menu moves, because `menu.x` changes during the slide.
  const { x: openX } = menu;

  click(`${LAB}/menu/outBtn`);
  runFor(1000);
  expect(menu.x).toBeGreaterThan(openX);

  click(`${LAB}/menu/inBtn`);
  runFor(1000);
  expect(menu.x).toBe(openX);
});

test('lab items move together out of the way of the menu when the game window gets narrower', () => {
  // The window has to be wide before the lesson puts out its items. Only then are they in the way
  // when it shrinks by 200 px.
  stage.fit(1480, 720);
  startLesson(Lesson.DustExplosion);
  const itemSpacing = () => itemNamed('MatchBox').x - itemNamed('Candle').x;
  const spacingBefore = itemSpacing();

  stage.fit(1280, 720);
  runFor(300);

  const { occupiedArea } = itemNamed('MatchBox').getScript(LabItem)!;
  expect(occupiedArea.right).toBeLessThanOrEqual(lab().m_gameUI.m_menu.x);
  // Equal spacing shows that the items moved as a group. Pushing back each item on its own would
  // squeeze them together at the menu.
  expect(itemSpacing()).toBe(spacingBefore);
});

test('the menu ends at the right edge when the game window gets narrower while the menu slides in', () => {
  const { m_menu } = lab().m_gameUI;
  stage.fit(1480, 720);
  click(`${LAB}/menu/outBtn`);
  runFor(300);
  press(`${LAB}/menu/inBtn`);
  liftFinger();
  // Much shorter than the slide, so the new size arrives while the menu is still moving. Its end
  // position must then follow the new width and not the one at the start of the slide.
  runFor(100);

  stage.fit(1280, 720);
  runFor(300);

  expect(m_menu.x + m_menu.width).toBe(stage.width);
});

// A vertical drag on an unlocked entry scrolls the list, and a sideways drag on a locked entry
// does nothing. Neither may leave an item behind.
test.each([
  { action: 'scrolls the menu', tab: MenuTab.Liquids, formula: 'CuSO₄', dx: 0, dy: -600 },
  { action: 'drags a locked item to the table', tab: MenuTab.Solids, formula: 'Na', dx: -400, dy: 0 },
])('the table stays empty when the player $action', ({ tab, formula, dx, dy }) => {
  click(`${LAB}/menu/tab${tab}`);

  press(`${LAB}/menu/${bottleName(formula)}`);
  drag(dx, dy);
  liftFinger();

  expect(labItems()).toEqual([]);
});

test('moving the mouse without pressing it moves neither an item nor the table', () => {
  addEquipment(TUBE, 300, 300);

  // Puts the mouse over the tube first, so that the second move would drag it if hovering counted
  // as pressing.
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
  // The table follows the first finger alone: from (600, 600) to (650, 610) is (50, 10). The 40 px
  // of the second finger must not be added.
  expect(lab().m_game).toMatchObject({ x: 50, y: 10 });
});

test('the button that clears the table asks for confirmation only after a reaction', () => {
  addTube();
  addToTube('FeCl₃', 'KSCN');

  pressClearButton();
  click('ClearTableWindow/noBtn');
  expect(labItems()).toHaveLength(1);

  pressClearButton();
  click('ClearTableWindow/yesBtn');
  expect(labItems()).toEqual([]);

  addTube();
  // Nobody answers a question here, so the table must be cleared at once. This also shows that
  // clearing it forgets the earlier reaction.
  pressClearButton();
  expect(labItems()).toEqual([]);
});

// ---- Lessons

const lessonName = (lesson: Lesson) => sys_TestTemplate.getData(lesson)!.Name;

function openListOfLessons(): void {
  click(`${LAB}/menu/guidedTab`);
}

/** The first click on a lesson unlocks it with a video. The second one starts it. */
const clickLesson = (lesson: Lesson) => click(`${LAB}/menu/${lessonName(lesson)}`);

function startLesson(lesson: Lesson): void {
  openListOfLessons();
  clickLesson(lesson);
  clickLesson(lesson);
}

function lightCandle(): void {
  dragMatchTo(itemNamed<Candle>('Candle').m_fire);
  runFor(400);
}

/**
 * The candle must be lit before this, because in the jar it is no longer an item of its own that a
 * match could be dragged to.
 */
const putCandleIntoJar = () => dragItem('Candle', 190, 420);

/** Squeezes the blower and waits until the flour has reached the flame. */
function blowUpFlour(): void {
  click(`${LAB}/game/DustVessel/touch`);
  runFor(2100);
}

/** Follows the lesson about the dust explosion to its end. */
function causeDustExplosion(): void {
  startLesson(Lesson.DustExplosion);
  lightCandle();
  putCandleIntoJar();
  blowUpFlour();
}

test('flour explodes when the player blows it at a burning candle, and a new experiment can follow', () => {
  startLesson(Lesson.DustExplosion);

  lightCandle();
  putCandleIntoJar();
  expect(itemNamed('Candle')).toBeUndefined();
  expect(hasExploded()).toBe(false);

  blowUpFlour();
  expect(hasExploded()).toBe(true);

  click('ChemistryFailWindow/newBtn');
  expect(hasExploded()).toBe(false);
  expect(labItems()).toEqual([]);
});

test('the player can leave the lab after an explosion', () => {
  causeDustExplosion();

  click('ChemistryFailWindow/homeBtn');
  // Gives the windows time to close. After that, neither the lab nor the fail window may be left.
  runFor(500);

  expect(driver.windows()).toEqual([]);
});

test('a match does not disappear under the menu after lighting a candle', () => {
  // In this lesson, the matches are so close to the menu that there is no room on their right.
  startLesson(Lesson.DustExplosion);

  lightCandle();

  const { occupiedArea: areaOfMatch } = itemNamed('Match').getScript(LabItem)!;
  expect(areaOfMatch.right).toBeLessThan(lab().m_gameUI.m_menu.x);
});

test('clearing the table after an explosion keeps the fail window closed until the next explosion', () => {
  const timeToOpenFailWindowMs = 2500;
  causeDustExplosion();

  // Clears the table before the fail window has opened, so the opening that is still pending has
  // to be cancelled.
  pressClearButton();
  runFor(timeToOpenFailWindowMs);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryFailWindow)).toBeUndefined();

  causeDustExplosion();
  // The same wait is enough for the window to open here, which proves that the check above didn't
  // simply look too early.
  runFor(timeToOpenFailWindowMs);
  expect(WindowMgr.Instance.getOpenWindow(ChemistryFailWindow)).toBeDefined();
});

test('the first click on a locked lesson unlocks it, and the second one starts it', () => {
  openListOfLessons();

  clickLesson(Lesson.DustExplosion);
  expect(labItems()).toEqual([]);

  clickLesson(Lesson.DustExplosion);
  expect(labItems()).not.toEqual([]);
});

test('the home button closes the lab', () => {
  click(`${LAB}/gameUI/pauseBtn`);
  click('ChemistryPauseWindow/homeBtn');
  runFor(500);

  expect(WindowMgr.Instance.getOpenWindow(ChemistryGameWnd)).toBeUndefined();
});

// ---- The guide

const newGuide = () => new ExperimentGuide(lab().m_game.getScript(LabTable)!, lab().m_gameUI.m_menu);

/** Follows the hints of the guide until there are none, or until it has given this number of hints. */
function followGuide({ maxSteps } = { maxSteps: 60 }): void {
  // One guide is kept for the whole run. Each hint is asked for after the previous gesture has
  // taken effect, so it reflects the current table.
  const guide = newGuide();
  // The limit ends a run in which the guide repeats itself. The test then fails at its own
  // expectations instead of hanging.
  for (let step = 0; step < maxSteps; step++) {
    const hint = guide.nextHint();
    if (!hint) break;
    const from = hint.start ?? hint.target.middleIn(stage);
    // A hint without a destination is a click: the finger goes down and up at the same point.
    const to = hint.destination ?? from;
    input.down(1, from.x, from.y);
    input.move(1, to.x, to.y);
    input.up(1, to.x, to.y);
    runFor(1200);
  }
  runFor(1000);
}

/** Page of the menu. */
const LIST_OF_LESSONS = 'templates';

test('the guide leads a new player first to a reaction, then to the list of lessons', () => {
  followGuide();

  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
  expect(lab().m_gameUI.m_menu.m_menuMode.selectedPage).toBe(LIST_OF_LESSONS);
});

test.each([
  { player: 'a new player', progress: TutorialProgress.NotStarted },
  { player: 'a player who has finished the tutorial', progress: TutorialProgress.Done },
])(
  'the guide leads $player through an unlocked lesson, using only the items on the table',
  ({ progress }) => {
    const productOfLesson = BlueCrystals;
    // Has to be set before `followGuide` creates the guide.
    tutorialProgress.value = progress;
    openListOfLessons();
    // The first click only unlocks the lesson.
    clickLesson(Lesson.Complexes);

    followGuide();

    expect(chemicalIdsInAllTubes()).toContain(productOfLesson);
    // All items of the lesson are on the table, so the guide takes none from the other pages.
    expect(lab().m_gameUI.m_menu.m_menuMode.selectedPage).toBe(LIST_OF_LESSONS);
  },
);

test('the guide suggests a lesson again if the player has cleared its table before any reaction', () => {
  // This lesson is finished, so the guide doesn't suggest it.
  causeDustExplosion();
  startLesson(Lesson.Complexes);

  pressClearButton();

  // A new guide has to work this out from the saved progress and the lab, since it has seen none
  // of the earlier steps.
  expect(newGuide().nextHint()?.target.name).toBe(lessonName(Lesson.Complexes));
});

/** Takes away a bottle whose menu entry is near the top, and scrolls the menu to its end. */
function removeBottleFromTopOfMenu(): void {
  bottleWith('CuSO₄').dispose();
  // Leaves the list of lessons, because the tabs with chemicals belong to the free mode of the
  // menu.
  click(`${LAB}/menu/freeTab`);
  click(`${LAB}/menu/tab${MenuTab.Liquids}`);
  const { m_ypList: chemicalsList } = lab().m_gameUI.m_menu;
  // With the list at its end, the guide has to scroll back up before the player can take the
  // missing bottle.
  chemicalsList.scrollTo(chemicalsList.count - 1);
}

// The preparations are functions because this table is built while the module loads, when there is
// no lab yet. Each one runs after its lesson has put out the items.
test.each([
  ['a bottle from the lower end of the menu is lost', () => bottleWith('C₂H₅OH').dispose()],
  ['a bottle from the top of the menu is lost', removeBottleFromTopOfMenu],
  ['the table was dragged up and left', () => panTable(-900, -600)],
  ['the table was dragged down', () => panTable(70, 450)],
])('the guide leads to the end of the crystal lesson even if %s', (_situation, prepare) => {
  startLesson(Lesson.Complexes);
  prepare();

  followGuide();

  expect(chemicalIdsInAllTubes()).toContain(BlueCrystals);
  expect(lab().m_gameUI.m_hint).toMatchObject({ visible: true, text: '成功了！析出蓝色晶体' });
});

/**
 * Compared word for word with the hint, so a change to the wording in the guide has to be made
 * here too.
 */
const DRAG_TABLE_BACK = '东西在屏幕外，把桌面拖回来';

test('the guide tells the player to drag the table back when the next items are off the screen', () => {
  addTube();
  addDropper();
  addBottle('FeCl₃', 150, 240);
  const [farToTheLeft, down] = [-1500, 500];
  panTable(farToTheLeft, down);

  const { text, target: nextItem, start: startOfDrag } = newGuide().nextHint()!;

  expect(text).toBe(DRAG_TABLE_BACK);
  // The pan takes a tube at x = 200 to about -1300. The drag must start at a visible point
  // instead, as the finger can't reach the item itself.
  expect(nextItem.middleIn(stage).x, 'off the screen').toBeLessThan(0);
  expect(startOfDrag?.x, 'on the screen').toBeGreaterThan(0);
});

test('the guide leads to a reaction even if the next bottle is off the screen and behind the dropper', () => {
  addTube();
  addDropper();
  addBottle('FeCl₃', 150, 240);
  // The bottle is still closed, so the dropper stays in front of it.
  dipDropperInto('FeCl₃');
  const [farToTheLeft, down] = [-1500, 500];
  panTable(farToTheLeft, down);
  expect(newGuide().text, 'before the dropper is moved away').toBe(DRAG_TABLE_BACK);

  followGuide();

  expect(chemicalIdsInTube()).toEqual([Water, BLOOD_RED_COMPLEX]);
});

test('the guide leads to a chemical reaction even if the first test tube is off the screen', () => {
  // Follows a single hint, which puts the first tube on the table. The later call creates a new
  // guide, which has to carry on from there.
  const takeTestTube = () => followGuide({ maxSteps: 1 });
  takeTestTube();
  const [farToTheLeft, down] = [-1000, 150];
  panTable(farToTheLeft, down);

  followGuide();

  expect(chemicalIdsInTube()).toContain(BLOOD_RED_COMPLEX);
});

const moveCandleUp = (distancePx: number) => {
  itemNamed('Candle').y -= distancePx;
};

test.each([
  {
    situation: 'panning the table far to the left',
    prepare: () => panTable(-1000, 150),
    firstStep: DRAG_TABLE_BACK,
  },
  {
    // The guide must not suggest a new candle from the menu, because that would require a video.
    situation: 'throwing the candle away',
    prepare: () => itemNamed('Candle').dispose(),
    firstStep: '东西不全，点一下重新摆好',
  },
  {
    situation: 'moving the candle up a little',
    // A shift of 3 px must not count as a missing or misplaced candle, so the first hint is still
    // to light it.
    prepare: () => moveCandleUp(3),
    firstStep: '抽一根火柴，点燃蜡烛',
  },
  {
    situation: 'moving the wick off the screen',
    prepare: () => moveCandleUp(438),
    firstStep: DRAG_TABLE_BACK,
  },
])('the guide leads to the dust explosion after $situation', ({ prepare, firstStep }) => {
  startLesson(Lesson.DustExplosion);
  prepare();
  // Reads the hint from a guide of its own, which performs no gesture, so `followGuide` below
  // starts from the same situation.
  expect(newGuide().text).toBe(firstStep);

  followGuide();

  expect(hasExploded()).toBe(true);
});
