import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';

/**
 * What becomes of a vessel's contents: at most one reaction, the first in the table whose reactants are all there.
 * What comes of it can react again as soon as the vessel gets something more. Without a reaction it is the same list.
 * In a vessel that is being heated only what needs the heat happens by itself.
 */
export function applyReaction(contents: readonly Chemical[], heat?: number): readonly Chemical[] {
  const { sys_Reaction, sys_Chemicals } = TableMgr.inst;
  const ids = new Set(contents.map(({ ID }) => ID));
  const isWarm = ({ Heat }: Reaction) => (heat === undefined ? !Heat : Heat !== undefined && Heat <= heat);
  const reaction = sys_Reaction.getArr().find((row) => isWarm(row) && row.Formula.every((id) => ids.has(id)));
  if (!reaction) return contents;
  const { Formula, Solution, Result } = reaction;
  const products = [Solution, Result].flatMap((id) => (id && sys_Chemicals.getData(id)) || []);
  return [...contents.filter(({ ID }) => !Formula.includes(ID)), ...products];
}
