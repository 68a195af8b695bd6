import { countDrawnIndices } from '#tests/harness/countDrawnIndices';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';
import { serve } from '../serve.ts';

/** The shell releases a game some time after the player has left it. */
const RELEASE_WAIT_MS = 2000;
/** Time in each game, so that its first figures have appeared. */
const PLAY_DURATION_MS = 3000;

/** Memory and graphics load of a game on a phone. */
interface GameCost {
  /** Size of all decoded pictures. */
  readonly decodedPictureBytes: number;
  readonly indicesPerFrame: number;
}

export interface TourResult {
  /** Size of all decoded pictures at the launcher, before and after playing all games. */
  readonly pictureBytesBefore: number;
  readonly pictureBytesAfter: number;
  readonly games: ReadonlyMap<string, GameCost>;
}

/** Opens and leaves all games of a built package in the same page. */
export async function tourGames(folder: string): Promise<TourResult> {
  const server = await serve(folder);
  const games = new Map<string, GameCost>();
  try {
    const game = await GamePage.openAndStart(server.url);
    await game.waitFor('LauncherWnd/gamesBtn');
    const pictureBytesBefore = await pictureBytes(game);
    for (const name of await game.gameNames()) {
      await game.callDriver('launch', name);
      await game.waitForGame();
      await game.advance(PLAY_DURATION_MS);
      games.set(name, {
        decodedPictureBytes: await pictureBytes(game),
        indicesPerFrame: await countDrawnIndices(game),
      });
      await game.callDriver('goHome');
      await game.advance(RELEASE_WAIT_MS);
    }
    return { pictureBytesBefore, pictureBytesAfter: await pictureBytes(game), games };
  } finally {
    await closeBrowser();
    await server.close();
  }
}
