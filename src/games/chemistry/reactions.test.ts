import { expect, test } from 'vitest';
import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { loadTables } from '../../table/loadTables.ts';
import { applyReaction } from './applyReaction.ts';
import { colours, mixedColour } from './colours.ts';
import { State } from './kinds.ts';
import { Mixture } from './Mixture.ts';
import { NoReactionHint } from './NoReactionHint.ts';

loadTables();
const { sys_Chemicals, sys_ChemicalsMenu, sys_Reaction } = TableMgr.inst;
const menuRowNamed = (name: string) => sys_ChemicalsMenu.getArr().find((row) => row.Name === name)!;

/** Returns the chemical that determines the look of a vessel after all of these were added in turn. */
function visibleChemical(names: readonly string[]): Chemical | undefined {
  const mixture = new Mixture();
  for (const name of names) mixture.add(menuRowNamed(name));
  return mixture.contents.at(-1);
}

test.each([
  { names: ['氯化铁', '硫氰化钾'], state: State.Liquid, colour: 4 },
  { names: ['硫酸铜', '氨水'], state: State.Powder, colour: 11 },
  { names: ['硫酸铜', '氨水', '氨水'], state: State.Liquid, colour: 5 },
  { names: ['硫酸铜', '氨水', '氨水', '乙醇'], state: State.Powder, colour: 5 },
  { names: ['氯化钠', '硝酸银'], state: State.Powder, colour: 7 },
  { names: ['氯化钠', '硝酸银', '氨水'], state: State.Liquid, colour: 1 },
  // The liquid above a precipitate doesn't react again.
  { names: ['氯化钠', '硝酸银', '硝酸银'], state: State.Liquid, colour: 1 },
  { names: ['硫酸铜', '氢氧化钠', '硫酸铜'], state: State.Liquid, colour: 2 },
  // Copper uses up the base, so the indicator doesn't change.
  { names: ['酚酞', '硫酸铜', '氢氧化钠'], state: State.Powder, colour: 11 },
  { names: ['氢氧化钠', '酚酞'], state: State.Liquid, colour: 6 },
  // The base first neutralises the acid. Only the rest of it changes the indicator.
  { names: ['稀盐酸', '酚酞', '氢氧化钠'], state: State.Liquid, colour: 1 },
  { names: ['稀盐酸', '酚酞', '氢氧化钠', '氢氧化钠'], state: State.Liquid, colour: 6 },
  { names: ['氯化铁', '硫氰化钾', '氨水'], state: State.Powder, colour: 8 },
  { names: ['氯化铁', '硫氰化钾', '硝酸银'], state: State.Powder, colour: 7 },
  { names: ['碘', '蒸馏水'], state: State.Liquid, colour: 15 },
  { names: ['碘', '铝粉'], state: State.Powder, colour: 10 },
  { names: ['碘', '铝粉', '蒸馏水'], state: State.Liquid, colour: 8 },
])('mixing $names in turn gives the right colour and state', ({ names, state, colour }) => {
  expect(visibleChemical(names)).toMatchObject({ State: state, Colour: colour });
});

test('every pair of substances reacts or shows a hint, and the hint is shown only once', () => {
  const rows = sys_ChemicalsMenu.getArr();
  const pairs = rows.flatMap((first, i) => rows.slice(i + 1).map((second) => [first, second] as const));
  const unanswered = pairs.filter((pair) => {
    const [mixture, silence] = [new Mixture(), new NoReactionHint()];
    for (const row of pair) mixture.add(row);
    const getText = () => mixture.hadNoReaction && silence.firstTimeTextFor(mixture.contents);
    return mixture.hadNoReaction ? !getText() || getText() : !mixture.isExplosive && !mixture.takeOutcome();
  });
  expect(pairs.length).toBe(120);
  expect(unanswered).toEqual([]);
});

test.each([
  { names: ['蒸馏水', '氯化钠'], hintText: '没有反应' },
  { names: ['碘', '镁粉'], hintText: '干的没有反应，滴点水试试' },
  { names: ['碘', '钠'], hintText: '没有反应' },
  { names: ['镁粉', '蒸馏水'], hintText: '没有反应，加热试试' },
  { names: ['氯化铁', '氯化铁'], hintText: null },
])('the hint for $names is $hintText', ({ names, hintText }) => {
  const mixture = new Mixture();
  for (const name of names) mixture.add(menuRowNamed(name));
  expect([mixture.hadNoReaction, new NoReactionHint().firstTimeTextFor(mixture.contents)]).toEqual([
    true,
    hintText,
  ]);
});

test('a reaction uses up all copies of its reactants and keeps the other chemicals', () => {
  const [ironChloride, salt] = [menuRowNamed('氯化铁'), menuRowNamed('氯化钠')];
  const contents = [salt, ironChloride, sys_Chemicals.getData(ironChloride.ID)!, menuRowNamed('硫氰化钾')];
  const newContents = applyReaction(contents);
  expect(newContents.map(({ ID }) => ID)).toEqual([8, 23]);
  expect(applyReaction(newContents)).toBe(newContents);
});

test('every reaction has valid products and leaves a liquid in the vessel', () => {
  for (const { Formula, Result, Solution, Heat } of sys_Reaction.getArr()) {
    const products = [Result, Solution].flatMap((id) =>
      id === undefined ? [] : [sys_Chemicals.getData(id)],
    );
    expect(products, `${Formula}`).not.toContain(undefined);
    // A dry powder that changes when it is heated.
    if (Heat && Formula.length === 1 && !Solution) continue;
    expect(
      products.some((row) => row?.State === State.Liquid),
      `${Formula}`,
    ).toBe(true);
  }
  for (const { ID, Colour } of [...sys_Chemicals.getArr(), ...sys_ChemicalsMenu.getArr()]) {
    expect(Colour > 0 && Colour < colours.length, `${ID}`).toBe(true);
  }
});

test('no reaction is hidden by an earlier one that needs only some of its reactants', () => {
  const rows = sys_Reaction.getArr();
  const hiddenReactions = rows.filter(({ Formula }, i) =>
    rows.slice(0, i).some((earlier) => earlier.Formula.every((id) => Formula.includes(id))),
  );
  expect(hiddenReactions).toEqual([]);
});

test('mixing a blue and a yellow liquid gives green', () => {
  const [blue, yellow] = [2, 3];
  const channelsOf = (color: number) => [16, 8, 0].map((shift) => (color >> shift) & 0xff);
  expect(`#${mixedColour([blue]).toString(16)}`).toBe(colours[blue]);
  expect(Math.min(...channelsOf(mixedColour([blue, 1])))).toBeGreaterThan(
    Math.min(...channelsOf(mixedColour([blue]))),
  );
  const [red, green, blueChannel] = channelsOf(mixedColour([blue, yellow]));
  expect(green).toBeGreaterThan(1.4 * Math.max(red!, blueChannel!));
});
