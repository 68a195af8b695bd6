import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { findReaction } from './applyReaction.ts';
import { ChemicalKind, MAX_HEAT, State } from './kinds.ts';

/** What is said when two things come together and nothing happens: once for each mixture. */
export class NoReactionHint {
  private readonly shownMixtures = new Set<string>();

  /** Null when there is nothing to say, or nothing new. */
  textFor(contents: readonly Chemical[]): string | null {
    // The water of a solution is no substance of its own.
    const substances = contents.filter(({ ID, State: s }) => ID !== ChemicalKind.Water || s === State.Liquid);
    const mixture = [...new Set(substances.map(({ ID }) => ID))].sort().join(' ');
    if (!mixture.includes(' ') || this.shownMixtures.has(mixture)) return null;
    this.shownMixtures.add(mixture);
    const water = TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water);
    // Nobody is sent into an explosion.
    const hasSodium = contents.some(({ ID }) => ID === ChemicalKind.Na);
    if (water && !hasSodium && findReaction([...contents, water])) return '干的没有反应，滴点水试试';
    return findReaction(contents, MAX_HEAT) ? '没有反应，加热试试' : '没有反应';
  }
}
