import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';

/**
 * Returns the first reaction in the table whose reactants are all present. With `heat`, only reactions that need heat
 * are considered; without it, only the others.
 */
export function findReaction(contents: readonly Chemical[], heat?: number): Reaction | undefined {
  const ids = new Set(contents.map(({ ID }) => ID));
  const matchesHeat = ({ Heat }: Reaction) =>
    heat === undefined ? !Heat : Heat !== undefined && Heat <= heat;
  return TableMgr.inst.sys_Reaction
    .getArr()
    .find((row) => matchesHeat(row) && row.Formula.every((id) => ids.has(id)));
}

/**
 * Returns the contents of a vessel after a reaction, by default the one that happens at room temperature. The products
 * can react again when the next chemical is added.
 */
export function applyReaction(
  contents: readonly Chemical[],
  reaction = findReaction(contents),
): readonly Chemical[] {
  if (!reaction) return contents;
  const { Formula, Solution, Result } = reaction;
  const products = [Solution, Result].flatMap((id) => (id && TableMgr.inst.sys_Chemicals.getData(id)) || []);
  return [...contents.filter(({ ID }) => !Formula.includes(ID)), ...products];
}
