import type { Chemical } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { reactionIn } from './applyReaction.ts';
import { ChemicalKind, HOTTEST, State } from './kinds.ts';

/** What is said when two things come together and nothing happens: once for each mixture. */
export class Silence {
  private readonly told = new Set<string>();

  /** Null when there is nothing to say, or nothing new. */
  wordsFor(contents: readonly Chemical[]): string | null {
    // The water of a solution is no substance of its own.
    const substances = contents.filter(({ ID, State: s }) => ID !== ChemicalKind.Water || s === State.Liquid);
    const mixture = [...new Set(substances.map(({ ID }) => ID))].sort().join(' ');
    if (!mixture.includes(' ') || this.told.has(mixture)) return null;
    this.told.add(mixture);
    const water = TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water);
    // Nobody is sent into an explosion.
    const hasSodium = contents.some(({ ID }) => ID === ChemicalKind.Na);
    if (water && !hasSodium && reactionIn([...contents, water])) return '干的没有反应，滴点水试试';
    return reactionIn(contents, HOTTEST) ? '没有反应，加热试试' : '没有反应';
  }
}
