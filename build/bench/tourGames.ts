import { countDrawnIndices } from '#tests/harness/countDrawnIndices';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';
import { serve } from '../serve.ts';

/** Longer than the shell waits until it releases a game. */
const RELEASE_WAIT_MS = 2000;
/** In a game, so that more than its first figures come. */
const PLAY_DURATION_MS = 3000;

/** What a game costs a phone. */
interface GameCost {
  /** Of decoded pictures. */
  readonly decodedBytes: number;
  readonly indicesPerFrame: number;
}

export interface TourResult {
  /** Bytes of decoded pictures at the launcher, before and after. */
  readonly bytesBefore: number;
  readonly bytesAfter: number;
  readonly games: ReadonlyMap<string, GameCost>;
}

/** Enters and leaves all games of a built package, one after the other in one page. */
export async function tourGames(folder: string): Promise<TourResult> {
  const server = await serve(folder);
  const games = new Map<string, GameCost>();
  try {
    const game = await GamePage.enter(server.url);
    await game.waitFor('LauncherWnd/gamesBtn');
    const bytesBefore = await pictureBytes(game);
    for (const name of await game.gameNames()) {
      await game.callDriver('launch', name);
      await game.waitForGame();
      await game.advance(PLAY_DURATION_MS);
      games.set(name, {
        decodedBytes: await pictureBytes(game),
        indicesPerFrame: await countDrawnIndices(game),
      });
      await game.callDriver('goHome');
      await game.advance(RELEASE_WAIT_MS);
    }
    return { bytesBefore, bytesAfter: await pictureBytes(game), games };
  } finally {
    await closeBrowser();
    await server.close();
  }
}
