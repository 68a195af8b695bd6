import type { GamePage } from './GamePage.ts';

/** A point of the page, or a distance, in page pixels. */
interface Point {
  readonly x: number;
  readonly y: number;
}

/** How the mouse or a finger moves while it is down. If it only presses, both points are the same. */
interface Drag {
  readonly from: Point;
  readonly to: Point;
}

const TAP_DURATION_MS = 50;
/** Time for the effects of a tap: a window opens or a page changes. */
const DELAY_AFTER_TAP_MS = 400;

/**
 * Runs the steps of `npm run play`. Keys and objects that are held at the same time are joined by "+":
 *
 *     500                             waits 500 ms
 *     d+w:800                         holds two keys for 800 ms
 *     GameWnd/shopBtn                 clicks or taps an object
 *     @640,360                        clicks or taps a position on the stage
 *     GameWnd/stick>90,0+GameWnd/jumpBtn:800    one finger drags the stick 90 px to the right, another holds a button
 *     seed=7                          makes random numbers the same in every run
 */
export class StepRunner {
  constructor(
    private readonly game: GamePage,
    private readonly hasTouch: boolean,
  ) {}

  async run(step: string): Promise<void> {
    const seed = /^seed=(\d+)$/.exec(step)?.[1];
    if (seed) return this.game.callDriver('seed', Number(seed));
    if (/^\d+$/.test(step)) return this.game.advance(Number(step));

    const [inputs = '', durationMs] = step.split(':');
    await this.hold(inputs.split('+').filter(Boolean), Number(durationMs ?? TAP_DURATION_MS));
    if (durationMs === undefined) await this.game.advance(DELAY_AFTER_TAP_MS);
  }

  /** Holds keys and objects for a time, then releases them. */
  private async hold(inputs: readonly string[], durationMs: number): Promise<void> {
    const isTarget = (input: string) => /[/@]/.test(input);
    const targets = inputs.filter(isTarget);
    const keys = inputs.filter((input) => !isTarget(input));
    const { keyboard } = this.game.page;
    for (const key of keys) await keyboard.down(key);
    const release = targets.length > 0 ? await this.press(targets) : null;
    await this.game.advance(durationMs);
    await release?.();
    for (const key of keys) await keyboard.up(key);
  }

  /** Presses and drags all targets at the same time. Returns a function that releases them. */
  private async press(targets: readonly string[]): Promise<() => Promise<void>> {
    const drags: Drag[] = [];
    for (const target of targets) drags.push(await this.dragOf(target));
    return this.hasTouch ? this.dragFingers(drags) : this.dragMouse(drags);
  }

  /** Returns the drag for a target such as "GameWnd/stick>90,0" or "@640,360". */
  private async dragOf(target: string): Promise<Drag> {
    const [start = '', distance = '0,0'] = target.split('>');
    const from = start.startsWith('@') ? this.toPagePixels(start.slice(1)) : await this.centerOf(start);
    const { x, y } = this.toPagePixels(distance);
    return { from, to: { x: from.x + x, y: from.y + y } };
  }

  /** Converts "x,y" in stage units. */
  private toPagePixels(stagePoint: string): Point {
    const { width, height } = this.game.page.viewportSize() ?? { width: 1280, height: 720 };
    const scale = Math.min(width / 1280, height / 720);
    const [x = 0, y = 0] = stagePoint.split(',').map(Number);
    return { x: x * scale, y: y * scale };
  }

  private async centerOf(path: string): Promise<Point> {
    const { x, y, width, height } = await this.game.waitFor(path);
    return { x: x + width / 2, y: y + height / 2 };
  }

  private async dragMouse([drag, ...otherDrags]: readonly Drag[]): Promise<() => Promise<void>> {
    if (otherDrags.length > 0)
      throw new Error('The mouse can hold only one object. Use `--size phone` for several fingers');
    const { from, to } = drag!;
    const { mouse } = this.game.page;
    await mouse.move(from.x, from.y);
    await mouse.down();
    await mouse.move(to.x, to.y, { steps: 4 });
    return () => mouse.up();
  }

  private async dragFingers(drags: readonly Drag[]): Promise<() => Promise<void>> {
    const { page } = this.game;
    const session = await page.context().newCDPSession(page);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: readonly Point[]) =>
      session.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: points.map((point, id) => ({ ...point, id })),
      });
    await send(
      'touchStart',
      drags.map(({ from }) => from),
    );
    await send(
      'touchMove',
      drags.map(({ to }) => to),
    );
    return async () => {
      await send('touchEnd', []);
      await session.detach();
    };
  }
}
