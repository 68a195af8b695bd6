import type { GamePage } from './GamePage.ts';

interface Place {
  readonly x: number;
  readonly y: number;
}

/** So long a finger rests on what it taps. */
const TAP_MS = 50;
/** So long a click's effects take: a window pops in, a page turns. */
const AFTER_TAP_MS = 400;

/**
 * Plays a page as a step of `npm run play` says. What is held at the same time is joined by "+":
 *
 *     500                             waits
 *     d+w:800                         holds keys
 *     GameWnd/shopBtn                 clicks or taps a part
 *     @640,360                        clicks or taps a place of the stage, which is a place of the picture as well
 *     GameWnd/stick>90,0+GameWnd/jumpBtn:800    a finger drags the stick by so much of the stage, another one holds a button
 *     seed=7                          from here on chance has it the same way each time
 */
export class StepRunner {
  constructor(
    private readonly game: GamePage,
    private readonly hasTouch: boolean,
  ) {}

  async run(step: string): Promise<void> {
    const [, seed] = step.match(/^seed=(\d+)$/) ?? [];
    if (seed) return this.game.callDriver('seed', Number(seed));
    const [what = '', ms] = /^\d+$/.test(step) ? ['', step] : step.split(':');
    const things = what.split('+').filter(Boolean);
    const isPart = (thing: string) => /[/@]/.test(thing);
    const keys = things.filter((thing) => !isPart(thing));
    const parts = things.filter(isPart);
    const { keyboard } = this.game.page;
    for (const key of keys) await keyboard.down(key);
    const lift = parts.length ? await this.press(parts) : null;
    await this.game.advance(Number(ms ?? TAP_MS));
    await lift?.();
    for (const key of keys) await keyboard.up(key);
    if (ms === undefined) await this.game.advance(AFTER_TAP_MS);
  }

  /** Returns how to let go again. */
  private async press(parts: readonly string[]): Promise<() => Promise<void>> {
    const ways: { from: Place; to: Place }[] = [];
    for (const part of parts) ways.push(await this.wayOf(part));
    const [from, to] = [ways.map((way) => way.from), ways.map((way) => way.to)];
    return this.hasTouch ? this.touch(from, to) : this.drag(from, to);
  }

  /** Where a finger goes down, and where it moves. */
  private async wayOf(part: string): Promise<{ from: Place; to: Place }> {
    const [path = '', by = '0,0'] = part.split('>');
    const page = this.game.page.viewportSize() ?? { width: 1280, height: 720 };
    const scale = Math.min(page.width / 1280, page.height / 720);
    const onPage = (place: string): Place => {
      const [x = 0, y = 0] = place.split(',').map((length) => Number(length) * scale);
      return { x, y };
    };
    const from = path.startsWith('@') ? onPage(path.slice(1)) : await this.middleOf(path);
    const way = onPage(by);
    return { from, to: { x: from.x + way.x, y: from.y + way.y } };
  }

  private async middleOf(path: string): Promise<Place> {
    const { x, y, width, height } = await this.game.waitFor(path);
    return { x: x + width / 2, y: y + height / 2 };
  }

  private async drag([from, more]: readonly Place[], [to]: readonly Place[]): Promise<() => Promise<void>> {
    if (more) throw new Error('A mouse holds one thing at a time; `--size phone` has fingers');
    const { mouse } = this.game.page;
    await mouse.move(from!.x, from!.y);
    await mouse.down();
    await mouse.move(to!.x, to!.y, { steps: 4 });
    return () => mouse.up();
  }

  private async touch(from: readonly Place[], to: readonly Place[]): Promise<() => Promise<void>> {
    const { page } = this.game;
    const browser = await page.context().newCDPSession(page);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', places: readonly Place[]) =>
      browser.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: places.map((place, id) => ({ ...place, id })),
      });
    await send('touchStart', from);
    await send('touchMove', to);
    return async () => {
      await send('touchEnd', []);
      await browser.detach();
    };
  }
}
