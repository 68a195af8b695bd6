import { countDrawnIndices } from '#tests/harness/countDrawnIndices';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';
import { serve } from '../serve.ts';

/** The shell releases a game some time after the player has left it. */
const GAME_RELEASE_WAIT_MS = 2000;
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
  readonly pictureBytesBeforeTour: number;
  readonly pictureBytesAfterTour: number;
  readonly costsByGame: ReadonlyMap<string, GameCost>;
}

/** Opens and leaves all games of a built package in the same page. */
export async function tourGames(folder: string): Promise<TourResult> {
  const server = await serve(folder);
  try {
    // Also opens the browser.
    const page = await GamePage.openAndStart(server.url);
    await page.waitFor('LauncherWnd/gamesBtn');
    const pictureBytesBeforeTour = await pictureBytes(page);
    const costsByGame = new Map<string, GameCost>();
    for (const game of await page.gameNames()) costsByGame.set(game, await visitGame(page, game));
    return {
      pictureBytesBeforeTour,
      pictureBytesAfterTour: await pictureBytes(page),
      costsByGame,
    };
  } finally {
    await closeBrowser();
    await server.close();
  }
}

/** Opens a game from the launcher, measures its load, and returns to the launcher. */
async function visitGame(page: GamePage, game: string): Promise<GameCost> {
  await page.callDriver('launch', game);
  await page.waitForGame();
  await page.advance(PLAY_DURATION_MS);
  const cost = {
    decodedPictureBytes: await pictureBytes(page),
    indicesPerFrame: await countDrawnIndices(page),
  };
  await page.callDriver('goHome');
  await page.advance(GAME_RELEASE_WAIT_MS);
  return cost;
}
