import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';

/**
 * Returns the first reaction in the table whose reactants are all present. With `heat`, only reactions that need heat
 * are considered; without it, only the others.
 */
export function findReaction(contents: readonly Chemical[], heat?: number): Reaction | undefined {
  const presentIds = new Set(contents.map(({ ID }) => ID));
  return TableMgr.inst.sys_Reaction.getArr().find((reaction) => {
    const { Formula: reactantIds } = reaction;
    return happensAtHeat(reaction, heat) && reactantIds.every((id) => presentIds.has(id));
  });
}

function happensAtHeat({ Heat: requiredHeat }: Reaction, heat?: number): boolean {
  if (heat === undefined) return !requiredHeat;
  return requiredHeat !== undefined && requiredHeat <= heat;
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
  const { Formula: reactantIds, Solution: solutionId, Result: resultId } = reaction;
  const unusedChemicals = contents.filter(({ ID }) => !reactantIds.includes(ID));
  const products = [solutionId, resultId].flatMap(
    (id) => (id && TableMgr.inst.sys_Chemicals.getData(id)) || [],
  );
  return [...unusedChemicals, ...products];
}
