import { runFor } from '#engine';
import { closeGames, launch } from '#shell/launch/launch';

const MODE_FOR_TWO_PLAYERS = 0;
/** The loading window closes when its progress bar is full. */
const LOADING_MS = 3100;

/** Opens the world for two players, after `startGame()` has opened the one for a single player. */
export function openWorldForTwo(): void {
  closeGames();
  launch('HjmWorld', MODE_FOR_TWO_PLAYERS);
  runFor(LOADING_MS);
}
