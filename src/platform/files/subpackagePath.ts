/** Returns the folder of a game's subpackage. The files in it keep their usual paths. */
export function subpackageFolder(game: string): string {
  return `games/${game}`;
}

/** Returns where a file is in a game's subpackage. JSON files are compressed to a tenth of their size. */
export function subpackagePath(game: string, path: string): string {
  return `${subpackageFolder(game)}/${path}${isCompressed(path) ? '.bin' : ''}`;
}

export function isCompressed(path: string): boolean {
  return path.endsWith('.json');
}
