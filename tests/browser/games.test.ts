import { expect, inject, test } from 'vitest';
import type { DisplayObject, Driver, PerformanceStats } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';

/** Globals of the page. Only functions that run in the page can use them. */
declare const libs: {
  readonly '#engine': typeof import('#engine');
  readonly '#toolkit': typeof import('#toolkit');
};
declare const driver: Driver;

/** Opens instead of a game. */
const LAUNCHER = '';
/** A small screen, which is drawn fast even without a graphics card. */
const PHONE = { viewport: { width: 640, height: 360 }, hasTouch: true } as const;
const MAX_TAPS = 6;
const DELAY_AFTER_TAP_MS = 400;
/** Time after which the shell has released a closed game. */
const RELEASE_DELAY_MS = 2000;
/** Music of the launcher after the player has returned from a game. */
const LAUNCHER_MUSIC = 'subpack2/sound/bgm.mp3';

/**
 * Returns the path and centre of a button in the front window that can be pressed, was not tapped before, and doesn't leave
 * the game. Runs in the page.
 */
function nextButton(tappedPaths: readonly string[]) {
  const { stage } = libs['#engine'];
  const { Button } = libs['#toolkit'];
  const isLeaveButton = (name: string) => /^(pause|home|back|close|games|ys|no)/i.test(name);
  const buttonNamesIn = (parent: { readonly children: readonly DisplayObject[] }): string[] =>
    parent.children.flatMap((child) => [
      ...(child instanceof Button ? [child.name] : []),
      ...buttonNamesIn(child),
    ]);
  for (const name of buttonNamesIn(stage)) {
    const path = `${driver.windows().at(-1)}/${name}`;
    const found = isLeaveButton(name) || tappedPaths.includes(path) ? null : driver.find(path);
    if (found?.canBePressed) return { path, x: found.x + found.width / 2, y: found.y + found.height / 2 };
  }
  return null;
}

/** Drags over the screen, because some games have no buttons. */
async function drag({ page: { mouse } }: GamePage): Promise<void> {
  await mouse.move(300, 200);
  await mouse.down();
  await mouse.move(340, 160, { steps: 4 });
  await mouse.up();
}

/** Taps up to `MAX_TAPS` different buttons and returns their paths. */
async function tapButtons(game: GamePage): Promise<string[]> {
  const tappedPaths: string[] = [];
  while (tappedPaths.length < MAX_TAPS) {
    const button = await game.page.evaluate(nextButton, tappedPaths);
    if (!button) break;
    tappedPaths.push(button.path);
    await game.page.touchscreen.tap(button.x, button.y);
    await game.advance(DELAY_AFTER_TAP_MS);
  }
  return tappedPaths;
}

/** For all games together, on a busy machine. */
const ALL_GAMES_TIMEOUT = { timeout: 300_000 } as const;

test(
  'every game can be opened, played and closed without leaving anything behind',
  ALL_GAMES_TIMEOUT,
  async () => {
    const game = await GamePage.openAndStart(inject('site'), LAUNCHER, PHONE);
    await game.waitFor('LauncherWnd/gamesBtn');
    /** Counts everything that a game could leave behind. */
    const countAfterRelease = async () => {
      await game.advance(RELEASE_DELAY_MS);
      const { objectCount, listenerCount, timerCount, tweenCount }: PerformanceStats =
        await game.callDriver('stats');
      return { objectCount, listenerCount, timerCount, tweenCount };
    };
    const countsBefore = await countAfterRelease();
    const launcherScreenshot = await game.takeScreenshot();
    const pictureBytesBefore = await pictureBytes(game);

    for (const name of await game.gameNames()) {
      await game.callDriver('launch', name);
      await game.waitForGame();
      // Waits for the opening animation of the window.
      await game.advance(DELAY_AFTER_TAP_MS);
      expect((await game.takeScreenshot()).equals(launcherScreenshot), `${name} is drawn`).toBe(false);

      await drag(game);
      const tappedPaths = await tapButtons(game);

      await game.callDriver('goHome');
      await expect
        .poll(countAfterRelease, {
          timeout: 10_000,
          message: `left over from ${name} after tapping ${tappedPaths}`,
        })
        .toEqual(countsBefore);
      expect(game.errors, `errors in ${name} after tapping ${tappedPaths}`).toEqual([]);
    }

    expect(await pictureBytes(game)).toBe(pictureBytesBefore);
    expect(await game.page.evaluate("libs['#engine'].soundPlayer.music")).toBe(LAUNCHER_MUSIC);
  },
);
