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
const named = (name: string) => sys_ChemicalsMenu.getArr().find((row) => row.Name === name)!;

/** What is seen of a vessel into which all of this was poured, one after the other. */
function seen(names: readonly string[]): Chemical | undefined {
  const mixture = new Mixture();
  for (const name of names) mixture.add(named(name));
  return mixture.contents.at(-1);
}

test.each([
  { names: ['氯化铁', '硫氰化钾'], state: State.Liquid, colour: 4 },
  { names: ['硫酸铜', '氨水'], state: State.Powder, colour: 11 },
  { names: ['硫酸铜', '氨水', '氨水'], state: State.Liquid, colour: 5 },
  { names: ['硫酸铜', '氨水', '氨水', '乙醇'], state: State.Powder, colour: 5 },
  { names: ['氯化钠', '硝酸银'], state: State.Powder, colour: 7 },
  { names: ['氯化钠', '硝酸银', '氨水'], state: State.Liquid, colour: 1 },
  // What is left above a precipitate knows nothing more to do.
  { names: ['氯化钠', '硝酸银', '硝酸银'], state: State.Liquid, colour: 1 },
  { names: ['硫酸铜', '氢氧化钠', '硫酸铜'], state: State.Liquid, colour: 2 },
  // Copper takes the base before the indicator sees it.
  { names: ['酚酞', '硫酸铜', '氢氧化钠'], state: State.Powder, colour: 11 },
  { names: ['氢氧化钠', '酚酞'], state: State.Liquid, colour: 6 },
  // The acid is used up first; the indicator shows only what is left over.
  { names: ['稀盐酸', '酚酞', '氢氧化钠'], state: State.Liquid, colour: 1 },
  { names: ['稀盐酸', '酚酞', '氢氧化钠', '氢氧化钠'], state: State.Liquid, colour: 6 },
  { names: ['氯化铁', '硫氰化钾', '氨水'], state: State.Powder, colour: 8 },
  { names: ['氯化铁', '硫氰化钾', '硝酸银'], state: State.Powder, colour: 7 },
  { names: ['碘', '蒸馏水'], state: State.Liquid, colour: 15 },
  { names: ['碘', '铝粉'], state: State.Powder, colour: 10 },
  { names: ['碘', '铝粉', '蒸馏水'], state: State.Liquid, colour: 8 },
])('$names', ({ names, state, colour }) => {
  expect(seen(names)).toMatchObject({ State: state, Colour: colour });
});

test('whatever two substances come together, there is an answer, and the same one is not given twice', () => {
  const rows = sys_ChemicalsMenu.getArr();
  const pairs = rows.flatMap((one, i) => rows.slice(i + 1).map((other) => [one, other] as const));
  const unanswered = pairs.filter((pair) => {
    const [mixture, silence] = [new Mixture(), new NoReactionHint()];
    for (const row of pair) mixture.add(row);
    const words = () => mixture.isUnchanged && silence.textFor(mixture.contents);
    return mixture.isUnchanged ? !words() || words() : !mixture.explodes && !mixture.takeOutcome();
  });
  expect(pairs.length).toBe(120);
  expect(unanswered).toEqual([]);
});

test.each([
  { names: ['蒸馏水', '氯化钠'], words: '没有反应' },
  { names: ['碘', '镁粉'], words: '干的没有反应，滴点水试试' },
  { names: ['碘', '钠'], words: '没有反应' },
  { names: ['镁粉', '蒸馏水'], words: '没有反应，加热试试' },
  { names: ['氯化铁', '氯化铁'], words: null },
])('$names: $words', ({ names, words }) => {
  const mixture = new Mixture();
  for (const name of names) mixture.add(named(name));
  expect([mixture.isUnchanged, new NoReactionHint().textFor(mixture.contents)]).toEqual([true, words]);
});

test('reactants go with all their copies, others stay', () => {
  const [iron, salt] = [named('氯化铁'), named('氯化钠')];
  const contents = [salt, iron, sys_Chemicals.getData(iron.ID)!, named('硫氰化钾')];
  const after = applyReaction(contents);
  expect(after.map(({ ID }) => ID)).toEqual([8, 23]);
  expect(applyReaction(after)).toBe(after);
});

test('every product is known, has a colour, and leaves a liquid in the vessel', () => {
  for (const { Formula, Result, Solution, Heat } of sys_Reaction.getArr()) {
    const products = [Result, Solution].flatMap((id) =>
      id === undefined ? [] : [sys_Chemicals.getData(id)],
    );
    expect(products, `${Formula}`).not.toContain(undefined);
    // A dry powder in the heat.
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

test('no reaction waits behind a shorter one that takes its reactants first', () => {
  const rows = sys_Reaction.getArr();
  const hidden = rows.filter(({ Formula }, i) =>
    rows.slice(0, i).some((earlier) => earlier.Formula.every((id) => Formula.includes(id))),
  );
  expect(hidden).toEqual([]);
});

test('a liquid keeps its colour when it is alone, water thins it, and blue with yellow is green', () => {
  const [blue, yellow] = [2, 3];
  const parts = (color: number) => [16, 8, 0].map((shift) => (color >> shift) & 0xff);
  expect(`#${mixedColour([blue]).toString(16)}`).toBe(colours[blue]);
  expect(Math.min(...parts(mixedColour([blue, 1])))).toBeGreaterThan(Math.min(...parts(mixedColour([blue]))));
  const [red, green, last] = parts(mixedColour([blue, yellow]));
  expect(green).toBeGreaterThan(1.4 * Math.max(red!, last!));
});
