import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';

/**
 * What happens in a vessel: the first reaction in the table whose reactants are all there. In one that is being heated
 * only what needs the heat happens by itself.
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
 * What becomes of a vessel's contents by one reaction: by the one that happens by itself, unless another is told. What
 * comes of it can react again as soon as the vessel gets something more.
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
