import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { openBrowser } from '#build/browser';
import type { Driver, FoundObject } from '#engine';

/** Functions of the driver that can be called from outside the page, because they take and return plain data. */
type DriverCall = Exclude<keyof Driver, 'connect' | 'watch' | 'collectErrors'>;

/**
 * Canvas pixels per page pixel, in width and height. Tests use fewer, because drawing is slow without a graphics card.
 * Other scripts get sharp screenshots.
 */
const CANVAS_SCALE = process.env.VITEST ? 0.25 : 1;

const MIN_SUSPEND_MS = 1500;

/** Windows that belong to the shell, not to a game. */
const SHELL_WINDOWS = ['LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd', 'PrivacyWnd'];

let browser: Promise<Browser> | null = null;

/** A browser page that runs the package. Tests control it through its driver and with real mouse and touch input. */
export class GamePage {
  /** Errors that the page has logged or thrown. */
  readonly errors: string[] = [];

  private constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  /** Opens a URL, which must contain `?driver`. All pages share one browser until `closeBrowser`. */
  static async open(url: string, options: BrowserContextOptions = {}): Promise<GamePage> {
    const context = await (await sharedBrowser()).newContext({
      viewport: { width: 1280, height: 720 },
      deviceScaleFactor: CANVAS_SCALE,
      ...options,
    });
    return GamePage.openIn(context, url);
  }

  private static async openIn(context: BrowserContext, url: string): Promise<GamePage> {
    const opened = new GamePage(await context.newPage());
    await opened.page.goto(url);
    await opened.waitUntil('window.driver');
    return opened;
  }

  /** Opens the same URL in a second page, which shares the storage of this one. */
  openSecondPage(): Promise<GamePage> {
    return GamePage.openIn(this.page.context(), this.page.url());
  }

  /** Suspends all pages that are open now until `run` has finished, as a system does with pages in the background. */
  async suspendPagesWhile(run: () => Promise<void>): Promise<void> {
    const session = await (await sharedBrowser()).newBrowserCDPSession();
    const { processInfo } = await session.send('SystemInfo.getProcessInfo');
    const pageProcesses = processInfo.filter(({ type }) => type === 'renderer');
    const sendSignal = (signal: NodeJS.Signals) => {
      for (const { id } of pageProcesses) process.kill(id, signal);
    };
    sendSignal('SIGSTOP');
    const minimumTime = new Promise((resolve) => setTimeout(resolve, MIN_SUSPEND_MS));
    await Promise.all([run(), minimumTime]).finally(() => sendSignal('SIGCONT'));
  }

  /**
   * Opens the package as a new player, accepts the privacy notice and presses start. `game` is the name of a launch
   * operation without "launch", such as "Mao"; if it is empty, the launcher opens.
   */
  static async openAndStart(
    site: string,
    game = '',
    options: BrowserContextOptions = {},
    argument?: string,
  ): Promise<GamePage> {
    const argumentInUrl = argument === undefined ? '' : `&with=${argument}`;
    const opened = await GamePage.open(`${site}?driver&launch=${game}${argumentInUrl}`, options);
    await opened.waitUntil('driver.launches().length > 0');
    const names = await opened.gameNames();
    if (game && !names.includes(game))
      throw new Error(`There is no game "${game}". Choose one of ${names.join(', ')}`);
    await opened.press('PrivacyWnd/Btnyes', options.hasTouch);
    await opened.press('LoadingScreenWnd/startBtn', options.hasTouch);
    return opened;
  }

  /** Reloads the page. Requests that this cancels don't count as errors. */
  async reload(): Promise<void> {
    const errors = [...this.errors];
    await this.page.reload({ waitUntil: 'commit' });
    this.errors.splice(0, this.errors.length, ...errors);
    await this.waitUntil('window.driver');
  }

  /**
   * Waits until a JavaScript expression is true in the page. Playwright's `waitForFunction` can't do this, because the page's
   * security policy forbids it to evaluate strings.
   */
  async waitUntil(condition: string, timeoutMs = 30_000): Promise<void> {
    for (const end = Date.now() + timeoutMs; Date.now() < end; ) {
      // Fails while the page is reloading.
      if (await this.page.evaluate(`Boolean(${condition})`).catch(() => false)) return;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`Not true within ${timeoutMs} ms: ${condition}`);
  }

  callDriver<Name extends DriverCall>(
    name: Name,
    ...args: Parameters<Driver[Name]>
  ): Promise<ReturnType<Driver[Name]>> {
    return this.page.evaluate(`driver.${name}(...${JSON.stringify(args)})`);
  }

  /** All launch names, without "launch". */
  async gameNames(): Promise<string[]> {
    return (await this.callDriver('launches')).flatMap((name) => name.split('launch')[1] ?? []);
  }

  /** Runs the game for this much game time without drawing. `takeScreenshot` draws. */
  advance(ms: number): Promise<void> {
    return this.callDriver('advance', ms, false);
  }

  /** Runs the game until an object can be pressed, and returns it. The time limit is in real time, as files are loading. */
  async waitFor(path: string, timeoutMs = 20_000): Promise<FoundObject> {
    for (const end = Date.now() + timeoutMs; Date.now() < end; ) {
      const found = await this.page.evaluate<FoundObject | null>(
        `driver.advance(100, false), driver.find(${JSON.stringify(path)})`,
      );
      if (found?.canBePressed) return found;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(await this.callDriver('explainUnpressable', path));
  }

  /** Runs the package until a game's window is in front, and returns the name of the window. */
  async waitForGame(timeoutMs = 60_000): Promise<string> {
    for (const end = Date.now() + timeoutMs; Date.now() < end; ) {
      await this.advance(100);
      const front = (await this.callDriver('windows')).at(-1);
      if (front && !SHELL_WINDOWS.includes(front)) return front;
      const missingFile = this.errors.find((error) => error.startsWith('cannot load'));
      if (missingFile) throw new Error(`The game has not opened: ${missingFile}`);
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`No game has opened. Open windows: ${await this.callDriver('windows')}`);
  }

  async click(path: string): Promise<void> {
    await this.page.mouse.click(...centerOf(await this.waitFor(path)));
  }

  /** Taps an object with a finger. The page must have been opened with `hasTouch`. */
  async tap(path: string): Promise<void> {
    await this.page.touchscreen.tap(...centerOf(await this.waitFor(path)));
  }

  private press(path: string, hasTouch = false): Promise<void> {
    return hasTouch ? this.tap(path) : this.click(path);
  }

  /** Draws the game and returns a screenshot of the page as PNG. */
  async takeScreenshot(file?: string): Promise<Buffer> {
    await this.callDriver('advance', 0);
    return this.page.screenshot({ path: file });
  }
}

function sharedBrowser(): Promise<Browser> {
  browser ??= openBrowser();
  return browser;
}

/** Closes all pages and deletes their storage. */
export async function closePages(): Promise<void> {
  for (const context of (await browser)?.contexts() ?? []) await context.close();
}

/** Closes the browser that all pages share. */
export async function closeBrowser(): Promise<void> {
  await (await browser)?.close();
  browser = null;
}

function centerOf({ x, y, width, height }: FoundObject): [x: number, y: number] {
  return [x + width / 2, y + height / 2];
}
