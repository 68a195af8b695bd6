/** The folder of a game's subpackage. Its files lie there under the addresses that they go by. */
export function subpackageFolder(game: string): string {
  return `games/${game}`;
}
