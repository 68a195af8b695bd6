import type { Chemical } from '#core/rows/chemistry';
import { Chemicals, State } from './kinds.ts';

/** A solution without its water: a liquid dissolves it again. */
interface Crystals extends Chemical {
  readonly solution: Chemical;
}

/** By the pages of `colours.ts`: what has no colour as a liquid is white as a powder. */
const [CLEAR, WHITE] = [1, 7];

/** What stays in a vessel that has boiled dry. */
export function dried(contents: readonly Chemical[]): Chemical[] {
  return contents
    .filter(({ ID, Volatile }) => ID !== Chemicals.Water && !Volatile)
    .map((row) => (row.State === State.Liquid ? crystalsOf(row) : row));
}

function crystalsOf(solution: Chemical): Crystals {
  const Colour = solution.Colour === CLEAR ? WHITE : solution.Colour;
  return { ID: solution.ID, State: State.Powder, Colour, solution };
}

const isCrystals = (row: Chemical): row is Crystals => 'solution' in row;

export const dissolved = (contents: readonly Chemical[]): Chemical[] =>
  contents.map((row) => (isCrystals(row) ? row.solution : row));
