import { expect, inject, test } from 'vitest';
import type { DisplayObject, Driver, PerformanceStats } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { pictureBytes } from '#tests/harness/pictureBytes';

/** In the page only. */
declare const libs: {
  readonly '#engine': typeof import('#engine');
  readonly '#toolkit': typeof import('#toolkit');
};
declare const driver: Driver;

/** Small, so that it is drawn fast where no graphics card helps. */
const PHONE = { viewport: { width: 640, height: 360 }, hasTouch: true } as const;
const TAPS = 6;
const AFTER_TAP_MS = 400;
/** After so long the shell has released a game. */
const RELEASED_MS = 2000;

/** In the page: the first button in the front window that a finger reaches, has not tapped yet, and that leads further. */
function nextButton(tapped: readonly string[]) {
  const { stage } = libs['#engine'];
  const { Button } = libs['#toolkit'];
  const isWayOut = (name: string) => /^(pause|home|back|close|games|ys|no)/i.test(name);
  const buttonsOf = (from: { readonly children: readonly DisplayObject[] }): string[] =>
    from.children.flatMap((child) => [...(child instanceof Button ? [child.name] : []), ...buttonsOf(child)]);
  for (const name of buttonsOf(stage)) {
    const path = `${driver.windows().at(-1)}/${name}`;
    const found = isWayOut(name) || tapped.includes(path) ? null : driver.find(path);
    if (found?.touchable) return { path, x: found.x + found.width / 2, y: found.y + found.height / 2 };
  }
  return null;
}

/** All games together, on a machine that does much else. */
const TOUR = { timeout: 300_000 } as const;

test(
  'each game opens, is drawn, answers a finger and leaves nothing behind, all in one page',
  TOUR,
  async () => {
    const game = await GamePage.openAndStart(inject('site'), '', PHONE);
    await game.waitFor('LauncherWnd/gamesBtn');
    await game.advance(RELEASED_MS);
    const counts = async () => {
      const { objects, listeners, timers, tweens }: PerformanceStats = await game.callDriver('stats');
      return { objects, listeners, timers, tweens };
    };
    const [before, launcher, pictures] = [
      await counts(),
      await game.takeScreenshot(),
      await pictureBytes(game),
    ];
    for (const name of await game.gameNames()) {
      await game.callDriver('launch', name);
      await game.waitForGame();
      // The window pops in.
      await game.advance(AFTER_TAP_MS);
      expect((await game.takeScreenshot()).equals(launcher), `${name} is drawn`).toBe(false);

      // Some are played without any button.
      const { mouse } = game.page;
      await mouse.move(300, 200);
      await mouse.down();
      await mouse.move(340, 160, { steps: 4 });
      await mouse.up();
      const tapped: string[] = [];
      while (tapped.length < TAPS) {
        const next = await game.page.evaluate(nextButton, tapped);
        if (!next) break;
        tapped.push(next.path);
        await game.page.touchscreen.tap(next.x, next.y);
        await game.advance(AFTER_TAP_MS);
      }

      await game.callDriver('goHome');
      const rest = async () => {
        await game.advance(RELEASED_MS);
        return counts();
      };
      await expect.poll(rest, { timeout: 10_000, message: `after ${name} and ${tapped}` }).toEqual(before);
      expect(game.errors, `of ${name} and ${tapped}`).toEqual([]);
    }
    expect(await pictureBytes(game)).toBe(pictures);
    expect(await game.page.evaluate("libs['#engine'].soundPlayer.music")).toBe('subpack2/sound/bgm.mp3');
  },
);
