import { countDrawnIndices } from '#tests/harness/countDrawnIndices';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';
import { serve } from '../serve.ts';

/** Longer than the shell waits until it releases a game. */
const REST_MS = 2000;
/** In a game, so that more than its first figures come. */
const PLAY_MS = 3000;

/** What a game costs a phone. */
interface Load {
  /** Of decoded pictures. */
  readonly bytes: number;
  readonly indices: number;
}

export interface Tour {
  /** Bytes of decoded pictures at the launcher, before and after. */
  readonly before: number;
  readonly after: number;
  readonly games: ReadonlyMap<string, Load>;
}

/** Enters and leaves all games of a built package, one after the other in one page. */
export async function tourGames(folder: string): Promise<Tour> {
  const server = await serve(folder);
  const games = new Map<string, Load>();
  try {
    const game = await GamePage.openAndStart(server.url);
    await game.waitFor('LauncherWnd/gamesBtn');
    const before = await pictureBytes(game);
    for (const name of await game.gameNames()) {
      await game.callDriver('launch', name);
      await game.waitForGame();
      await game.advance(PLAY_MS);
      games.set(name, { bytes: await pictureBytes(game), indices: await countDrawnIndices(game) });
      await game.callDriver('goHome');
      await game.advance(REST_MS);
    }
    return { before, after: await pictureBytes(game), games };
  } finally {
    await closeBrowser();
    await server.close();
  }
}
