import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';

/**
 * What becomes of a vessel's contents: at most one reaction, the first in the table whose reactants are all there.
 * What comes of it can react again as soon as the vessel gets something more. Without a reaction it is the same list.
 */
export function applyReaction(contents: readonly Chemical[]): readonly Chemical[] {
  const { sys_Reaction, sys_Chemicals } = TableMgr.inst;
  const ids = new Set(contents.map(({ ID }) => ID));
  const reaction = sys_Reaction.getArr().find(({ Formula }) => Formula.every((id) => ids.has(id)));
  if (!reaction) return contents;
  const { Formula, Solution, Result } = reaction;
  const products = [Solution, Result].flatMap((id) => (id && sys_Chemicals.getData(id)) || []);
  return [...contents.filter(({ ID }) => !Formula.includes(ID)), ...products];
}
