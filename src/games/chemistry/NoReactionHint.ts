import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { findReaction } from './applyReaction.ts';
import { ChemicalKind, MAX_HEAT, State } from './kinds.ts';

/** The text shown when chemicals are mixed and nothing happens. Each mixture gets it only once. */
export class NoReactionHint {
  private readonly shownMixtures = new Set<string>();

  /** Returns the text for a mixture that hasn't reacted, but only once. A single substance has none. */
  firstTimeTextFor(contents: readonly Chemical[]): string | null {
    const ids = substanceIds(contents);
    const mixture = ids.join(' ');
    if (ids.length < 2 || this.shownMixtures.has(mixture)) return null;
    this.shownMixtures.add(mixture);
    if (wouldReactWithWater(contents)) return '干的没有反应，滴点水试试';
    const wouldReactWhenHeated = findReaction(contents, MAX_HEAT) !== undefined;
    return wouldReactWhenHeated ? '没有反应，加热试试' : '没有反应';
  }
}

/** Returns the sorted ids without duplicates. Water that only belongs to a solution is not counted as a substance. */
function substanceIds(contents: readonly Chemical[]): number[] {
  const substances = contents.filter((row) => row.ID !== ChemicalKind.Water || row.State === State.Liquid);
  return [...new Set(substances.map(({ ID }) => ID))].sort();
}

/** False for sodium: it would explode. */
function wouldReactWithWater(contents: readonly Chemical[]): boolean {
  const water = TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water);
  const hasSodium = contents.some(({ ID }) => ID === ChemicalKind.Na);
  return water !== undefined && !hasSodium && findReaction([...contents, water]) !== undefined;
}
