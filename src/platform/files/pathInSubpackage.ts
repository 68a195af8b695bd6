/** The subpackage with the files that all games share. */
export const SHARED_SUBPACKAGE_NAME = 'subpack2';

/** Returns the folder of a game's subpackage. The files in it keep their usual paths. */
export function gameSubpackageFolder(game: string): string {
  return `games/${game}`;
}

/** Returns where a file is in a game's subpackage. JSON files are compressed to a tenth of their size. */
export function pathInSubpackage(game: string, path: string): string {
  return `${gameSubpackageFolder(game)}/${path}${isCompressedInSubpackage(path) ? '.bin' : ''}`;
}

export function isCompressedInSubpackage(path: string): boolean {
  return path.endsWith('.json');
}
