import type { Chemical } from '#core/rows/chemistry';
import { COLOURLESS_PAGE, WHITE_PAGE } from './colours.ts';
import { ChemicalKind, State } from './kinds.ts';

/** What remains of a solution without its water. Keeps the solution, because a liquid dissolves the crystals again. */
interface Crystals extends Chemical {
  readonly solution: Chemical;
}

/** Returns the contents that remain after a vessel has boiled dry. */
export function boilingResidue(contents: readonly Chemical[]): Chemical[] {
  return contents
    .filter(({ ID, Volatile }) => ID !== ChemicalKind.Water && !Volatile)
    .map((row) => (row.State === State.Liquid ? crystalsOf(row) : row));
}

function crystalsOf(solution: Chemical): Crystals {
  const Colour = solution.Colour === COLOURLESS_PAGE ? WHITE_PAGE : solution.Colour;
  return { ID: solution.ID, State: State.Powder, Colour, solution };
}

const isCrystals = (row: Chemical): row is Crystals => 'solution' in row;

export const withDissolvedCrystals = (contents: readonly Chemical[]): Chemical[] =>
  contents.map((row) => (isCrystals(row) ? row.solution : row));
