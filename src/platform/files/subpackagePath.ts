/** The folder of a game's subpackage. Its files lie there under the addresses that they go by. */
export function subpackageFolder(game: string): string {
  return `games/${game}`;
}

/** Where a file of a game lies. Descriptions are packed there: they shrink to a tenth. */
export function subpackagePath(game: string, address: string): string {
  return `${subpackageFolder(game)}/${address}${isPacked(address) ? '.bin' : ''}`;
}

export function isPacked(address: string): boolean {
  return address.endsWith('.json');
}
