import { expect, test } from 'vitest';
import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { loadTables } from '../../table/loadTables.ts';
import { applyReaction } from './applyReaction.ts';
import { colours, mixedColour } from './colours.ts';
import { State } from './kinds.ts';
import { Mixture } from './Mixture.ts';
import { NoReactionHint } from './NoReactionHint.ts';

loadTables();
const { sys_Chemicals, sys_ChemicalsMenu, sys_Reaction } = TableMgr.inst;

/** The names of the states and colours, in the order of their numbers in the tables. */
const stateNames = ['liquid', 'lump', 'powder'];
const colourNames = [
  'empty',
  'colourless',
  'blue',
  'yellow',
  'blood red',
  'deep blue',
  'pink',
  'white',
  'rusty',
  'iodine-coloured',
  'metallic',
  'pale blue',
  'copper-coloured',
  'green',
  'black',
  'amber',
];

/** The label of the bottle with phenolphthalein. It turns pink in a base. */
const INDICATOR = '指示剂';

/** Finds a chemical by the formula on its bottle. */
const chemicalWith = (formula: string) =>
  sys_ChemicalsMenu.getArr().find(({ FormulaText }) => FormulaText === formula)!;

/** Returns a mixture to which these chemicals were added in turn. */
function mixtureOf(chemicals: readonly Chemical[]): Mixture {
  const mixture = new Mixture();
  for (const chemical of chemicals) mixture.add(chemical);
  return mixture;
}

// ---- Mixtures

test.each([
  { formulas: ['FeCl₃', 'KSCN'], colour: 'blood red', state: 'liquid' },
  { formulas: ['CuSO₄', 'NH₃·H₂O'], colour: 'pale blue', state: 'powder' },
  { formulas: ['CuSO₄', 'NH₃·H₂O', 'NH₃·H₂O'], colour: 'deep blue', state: 'liquid' },
  { formulas: ['CuSO₄', 'NH₃·H₂O', 'NH₃·H₂O', 'C₂H₅OH'], colour: 'deep blue', state: 'powder' },
  { formulas: ['NaCl', 'AgNO₃'], colour: 'white', state: 'powder' },
  { formulas: ['NaCl', 'AgNO₃', 'NH₃·H₂O'], colour: 'colourless', state: 'liquid' },
  // The liquid above a precipitate doesn't react again.
  { formulas: ['NaCl', 'AgNO₃', 'AgNO₃'], colour: 'colourless', state: 'liquid' },
  { formulas: ['CuSO₄', 'NaOH', 'CuSO₄'], colour: 'blue', state: 'liquid' },
  // Copper uses up the base, so the indicator doesn't change.
  { formulas: [INDICATOR, 'CuSO₄', 'NaOH'], colour: 'pale blue', state: 'powder' },
  { formulas: ['NaOH', INDICATOR], colour: 'pink', state: 'liquid' },
  // The base first neutralises the acid. Only the rest of it changes the indicator.
  { formulas: ['HCl', INDICATOR, 'NaOH'], colour: 'colourless', state: 'liquid' },
  { formulas: ['HCl', INDICATOR, 'NaOH', 'NaOH'], colour: 'pink', state: 'liquid' },
  { formulas: ['FeCl₃', 'KSCN', 'NH₃·H₂O'], colour: 'rusty', state: 'powder' },
  { formulas: ['FeCl₃', 'KSCN', 'AgNO₃'], colour: 'white', state: 'powder' },
  { formulas: ['I₂', 'H₂O'], colour: 'amber', state: 'liquid' },
  { formulas: ['I₂', 'Al'], colour: 'metallic', state: 'powder' },
  { formulas: ['I₂', 'Al', 'H₂O'], colour: 'rusty', state: 'liquid' },
])('adding $formulas in turn results in a $colour $state', ({ formulas, colour, state }) => {
  const mixture = mixtureOf(formulas.map(chemicalWith));

  // The newest chemical determines the look.
  const { Colour, State: stateNumber } = mixture.contents.at(-1)!;
  expect({ colour: colourNames[Colour], state: stateNames[stateNumber] }).toEqual({ colour, state });
});

test('a reaction uses up all copies of its reactants and keeps the other chemicals', () => {
  const salt = chemicalWith('NaCl');
  const ironFromBottle = chemicalWith('FeCl₃');
  // Products of reactions are in another table. This one is the same chemical as in the bottle.
  const ironFromReaction = sys_Chemicals.getData(ironFromBottle.ID)!;
  const bloodRedComplex = sys_Chemicals.getData(23)!;

  const newContents = applyReaction([salt, ironFromBottle, ironFromReaction, chemicalWith('KSCN')]);
  expect(newContents).toEqual([salt, bloodRedComplex]);

  const contentsWithoutReaction = applyReaction(newContents);
  expect(contentsWithoutReaction).toBe(newContents);
});

// ---- Hints

/** Returns each combination of two different substances once. */
function pairsOfSubstances(): (readonly [Chemical, Chemical])[] {
  const substances = sys_ChemicalsMenu.getArr();
  return substances.flatMap((first, i) => substances.slice(i + 1).map((second) => [first, second] as const));
}

test('every pair of substances reacts, explodes or shows a hint that appears only once', () => {
  const SUBSTANCE_COUNT = 16;
  const pairs = pairsOfSubstances();
  const showsHintOnce = (contents: readonly Chemical[]) => {
    const hint = new NoReactionHint();
    const [firstText, secondText] = [hint.firstTimeTextFor(contents), hint.firstTimeTextFor(contents)];
    return firstText !== null && secondText === null;
  };
  const hasEffect = (pair: readonly Chemical[]) => {
    const mixture = mixtureOf(pair);
    if (mixture.hadNoReaction) return showsHintOnce(mixture.contents);
    return mixture.isExplosive || mixture.takeOutcome() !== null;
  };

  const pairsWithoutEffect = pairs.filter((pair) => !hasEffect(pair));

  expect(pairs).toHaveLength((SUBSTANCE_COUNT * (SUBSTANCE_COUNT - 1)) / 2);
  expect(pairsWithoutEffect).toEqual([]);
});

test.each([
  { formulas: ['H₂O', 'NaCl'], hint: 'says so', hintText: '没有反应' },
  { formulas: ['I₂', 'Mg'], hint: 'recommends water', hintText: '干的没有反应，滴点水试试' },
  // Sodium would explode in water.
  { formulas: ['I₂', 'Na'], hint: 'says so', hintText: '没有反应' },
  { formulas: ['Mg', 'H₂O'], hint: 'recommends heat', hintText: '没有反应，加热试试' },
  // Nobody expects a substance to react with itself.
  { formulas: ['FeCl₃', 'FeCl₃'], hint: 'is missing', hintText: null },
])('if $formulas do not react, the hint $hint', ({ formulas, hintText }) => {
  const { hadNoReaction, contents } = mixtureOf(formulas.map(chemicalWith));

  const shownText = new NoReactionHint().firstTimeTextFor(contents);

  expect({ hadNoReaction, shownText }).toEqual({ hadNoReaction: true, shownText: hintText });
});

// ---- Tables

const productsOf = ({ Result, Solution }: Reaction) =>
  [Result, Solution].filter((id) => id !== undefined).map((id) => sys_Chemicals.getData(id));

test('every reaction has products that exist', () => {
  const reactionsWithMissingProduct = sys_Reaction
    .getArr()
    .filter((reaction) => productsOf(reaction).includes(undefined));

  expect(reactionsWithMissingProduct).toEqual([]);
});

test('every reaction leaves a liquid, unless a dry powder was heated', () => {
  const leavesLiquid = (reaction: Reaction) =>
    productsOf(reaction).some((product) => product?.State === State.Liquid);
  // A powder that is heated alone and without a solution is dry.
  const heatsDryPowder = ({ Heat, Formula, Solution }: Reaction) =>
    Heat !== undefined && Formula.length === 1 && !Solution;

  const unexpectedlyDryReactions = sys_Reaction
    .getArr()
    .filter((reaction) => !leavesLiquid(reaction) && !heatsDryPowder(reaction));

  expect(unexpectedlyDryReactions).toEqual([]);
});

test('every reaction can happen, because no earlier one needs only some of its reactants', () => {
  const reactions = sys_Reaction.getArr();

  // If several reactions are possible, only the first one in the table happens.
  const impossibleReactions = reactions.filter(({ Formula: reactants }, i) =>
    reactions.slice(0, i).some((earlier) => earlier.Formula.every((id) => reactants.includes(id))),
  );

  expect(impossibleReactions).toEqual([]);
});

test('every chemical has a colour', () => {
  const chemicals: readonly Chemical[] = [...sys_Chemicals.getArr(), ...sys_ChemicalsMenu.getArr()];

  // The first colour stands for an empty vessel.
  const hasColour = ({ Colour }: Chemical) => Colour > 0 && Colour < colours.length;
  expect(chemicals.filter((chemical) => !hasColour(chemical))).toEqual([]);
});

// ---- Colours

const COLOURLESS_LIQUID = colourNames.indexOf('colourless');
const BLUE_LIQUID = colourNames.indexOf('blue');
const YELLOW_LIQUID = colourNames.indexOf('yellow');

/** Returns the red, green and blue of a mixture. */
const rgbOfMixture = (...liquids: readonly number[]) =>
  [16, 8, 0].map((shift) => (mixedColour(liquids) >> shift) & 0xff) as [number, number, number];

test('a blue liquid becomes paler when a colourless one is added', () => {
  // White has the highest value of red, green and blue, so the lowest of the three shows how pale a colour is.
  const palenessOf = (...liquids: readonly number[]) => Math.min(...rgbOfMixture(...liquids));
  const unmixedColour = `#${mixedColour([BLUE_LIQUID]).toString(16)}`;
  expect(unmixedColour).toBe(colours[BLUE_LIQUID]);

  expect(palenessOf(BLUE_LIQUID, COLOURLESS_LIQUID)).toBeGreaterThan(palenessOf(BLUE_LIQUID));
});

test('mixing a blue and a yellow liquid gives green', () => {
  const [red, green, blue] = rgbOfMixture(BLUE_LIQUID, YELLOW_LIQUID);

  expect(green).toBeGreaterThan(1.4 * Math.max(red, blue));
});
