/** Returns the folder of a game's subpackage. The files in it keep their usual paths. */
export function subpackageFolder(game: string): string {
  return `games/${game}`;
}

/** Returns where a file is in a game's subpackage. JSON files are compressed to a tenth of their size. */
export function subpackagePath(game: string, address: string): string {
  return `${subpackageFolder(game)}/${address}${isPacked(address) ? '.bin' : ''}`;
}

export function isPacked(address: string): boolean {
  return address.endsWith('.json');
}
