import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { openBrowser } from '#build/browser';
import type { Driver, FoundObject } from '#engine';

/** The driver's functions that take and give plain data: all of them can be called from outside the page. */
type DriverCall = Exclude<keyof Driver, 'connect' | 'watch' | 'collectErrors'>;

/**
 * Pixels of the canvas for each of the page. Without a graphics card every one of them takes its time: roads look
 * at a quarter of them each way, and whoever takes pictures by a script of his own gets them sharp.
 */
const SHARPNESS = process.env.VITEST ? 0.25 : 1;

const SHORTEST_SLEEP_MS = 1500;

/** What stands beneath every game or before it. */
const SHELL = ['LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd', 'PrivacyWnd'];

let browser: Promise<Browser> | null = null;

/** One page of the running package in a real browser, played through its driver with real mouse and fingers. */
export class GamePage {
  /** What the page wrote as errors, and what it threw. */
  readonly errors: string[] = [];

  private constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  /** Opens an address; `?driver` must be in it. All pages share one browser until `closeBrowser`. */
  static async open(url: string, options: BrowserContextOptions = {}): Promise<GamePage> {
    const context = await (await sharedBrowser()).newContext({
      viewport: { width: 1280, height: 720 },
      deviceScaleFactor: SHARPNESS,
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

  /** The same address in a second page of the same player. */
  openSecondPage(): Promise<GamePage> {
    return GamePage.openIn(this.page.context(), this.page.url());
  }

  /** All pages that are open sleep meanwhile, as a system lets those do that nobody looks at: never for a moment only. */
  async suspendPagesWhile(run: () => Promise<void>): Promise<void> {
    const session = await (await sharedBrowser()).newBrowserCDPSession();
    const { processInfo } = await session.send('SystemInfo.getProcessInfo');
    const pages = processInfo.filter(({ type }) => type === 'renderer');
    const tell = (signal: NodeJS.Signals) => {
      for (const { id } of pages) process.kill(id, signal);
    };
    tell('SIGSTOP');
    const moment = new Promise((resolve) => setTimeout(resolve, SHORTEST_SLEEP_MS));
    await Promise.all([run(), moment]).finally(() => tell('SIGCONT'));
  }

  /** Opens a game by the name of its launch operation, the way a new player comes to it; without a name, the launcher. */
  static async enter(
    site: string,
    game = '',
    options: BrowserContextOptions = {},
    argument?: string,
  ): Promise<GamePage> {
    const passed = argument === undefined ? '' : `&with=${argument}`;
    const opened = await GamePage.open(`${site}?driver&launch=${game}${passed}`, options);
    await opened.waitUntil('driver.launches().length > 0');
    const names = await opened.gameNames();
    if (game && !names.includes(game)) throw new Error(`There is no game "${game}", but ${names.join(', ')}`);
    await opened.press('PrivacyWnd/Btnyes', options.hasTouch);
    await opened.press('LoadingScreenWnd/startBtn', options.hasTouch);
    return opened;
  }

  /** Begins the page anew. What was still on its way to the old one fails with it, which is no fault. */
  async reload(): Promise<void> {
    const errors = [...this.errors];
    await this.page.reload({ waitUntil: 'commit' });
    this.errors.splice(0, this.errors.length, ...errors);
    await this.waitUntil('window.driver');
  }

  /** Waits until something holds in the page. Asked from outside: a strict page runs no text that asks again by itself. */
  async waitUntil(condition: string, withinMs = 30_000): Promise<void> {
    for (const end = Date.now() + withinMs; Date.now() < end; ) {
      // A page that begins anew does not answer.
      if (await this.page.evaluate(`Boolean(${condition})`).catch(() => false)) return;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`It never comes to ${condition}`);
  }

  callDriver<Name extends DriverCall>(
    name: Name,
    ...args: Parameters<Driver[Name]>
  ): Promise<ReturnType<Driver[Name]>> {
    return this.page.evaluate(`driver.${name}(...${JSON.stringify(args)})`);
  }

  /** All games, by the names of their launch operations. */
  async gameNames(): Promise<string[]> {
    return (await this.callDriver('launches')).flatMap((name) => name.split('launch')[1] ?? []);
  }

  /** Winds the game on. Nothing is drawn: `picture` does that. */
  advance(ms: number): Promise<void> {
    return this.callDriver('advance', ms, false);
  }

  /** Winds the game on until something is there and can be pressed, while its files arrive in real time. */
  async waitFor(path: string, withinMs = 20_000): Promise<FoundObject> {
    for (const end = Date.now() + withinMs; Date.now() < end; ) {
      const found = await this.page.evaluate<FoundObject | null>(
        `driver.advance(100, false), driver.find(${JSON.stringify(path)})`,
      );
      if (found?.touchable) return found;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`${path} cannot be reached; open are ${await this.callDriver('windows')}`);
  }

  /** Winds the game on until a window stands over the shell's own: that of a game that was started. */
  async waitForGame(withinMs = 60_000): Promise<string> {
    for (const end = Date.now() + withinMs; Date.now() < end; ) {
      await this.advance(100);
      const front = (await this.callDriver('windows')).at(-1);
      if (front && !SHELL.includes(front)) return front;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`No game opens; open are ${await this.callDriver('windows')}`);
  }

  async click(path: string): Promise<void> {
    await this.page.mouse.click(...middleOf(await this.waitFor(path)));
  }

  /** Touches with a finger; the page must have been opened with `hasTouch`. */
  async tap(path: string): Promise<void> {
    await this.page.touchscreen.tap(...middleOf(await this.waitFor(path)));
  }

  private press(path: string, byFinger = false): Promise<void> {
    return byFinger ? this.tap(path) : this.click(path);
  }

  /** Draws the game and takes a picture of the page, as PNG. */
  async takeScreenshot(file?: string): Promise<Buffer> {
    await this.callDriver('advance', 0);
    return this.page.screenshot({ path: file });
  }
}

function sharedBrowser(): Promise<Browser> {
  browser ??= openBrowser();
  return browser;
}

/** Closes all pages and forgets what they have stored. */
export async function closePages(): Promise<void> {
  for (const context of (await browser)?.contexts() ?? []) await context.close();
}

/** Ends the browser of all pages. */
export async function closeBrowser(): Promise<void> {
  await (await browser)?.close();
  browser = null;
}

function middleOf({ x, y, width, height }: FoundObject): [x: number, y: number] {
  return [x + width / 2, y + height / 2];
}
