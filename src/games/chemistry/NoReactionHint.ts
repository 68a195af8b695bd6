import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { findReaction } from './applyReaction.ts';
import { ChemicalKind, MAX_HEAT, State } from './kinds.ts';

/** The text shown when chemicals are mixed and nothing happens. Each mixture gets it only once. */
export class NoReactionHint {
  private readonly shownMixtures = new Set<string>();

  /** Returns null for a single substance and for a mixture that already had its text. */
  textFor(contents: readonly Chemical[]): string | null {
    // Water that only belongs to a solution is not counted as a substance.
    const substances = contents.filter(({ ID, State: s }) => ID !== ChemicalKind.Water || s === State.Liquid);
    const mixture = [...new Set(substances.map(({ ID }) => ID))].sort().join(' ');
    if (!mixture.includes(' ') || this.shownMixtures.has(mixture)) return null;
    this.shownMixtures.add(mixture);
    const water = TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water);
    // Adding water to sodium would cause an explosion, so it is never suggested.
    const hasSodium = contents.some(({ ID }) => ID === ChemicalKind.Na);
    if (water && !hasSodium && findReaction([...contents, water])) return '干的没有反应，滴点水试试';
    return findReaction(contents, MAX_HEAT) ? '没有反应，加热试试' : '没有反应';
  }
}
