import { bus } from '../Dispatcher.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { input, MOUSE_ID } from '../input/Input.ts';
import { objectAt } from '../input/objectAt.ts';
import { seedRandom } from '../random.ts';
import type { Screen } from '../screen/Screen.ts';
import { STEP_MS } from '../time/Clock.ts';
import { gameClock, interfaceClock } from '../time/clocks.ts';
import { stepCosts } from '../time/StepCosts.ts';
import { runStep } from '../time/steps.ts';
import { Tween } from '../time/Tween.ts';
import { wallClock } from '../time/wallClock.ts';
import { findObject } from './findObject.ts';

/** What the driver cannot know by itself; the floors above connect it. */
export interface DrivenGame {
  /** The open windows from bottom to top, by the names of their classes. */
  windows(): readonly { readonly name: string; readonly view: DisplayObject }[];
  launch(name: string, ...args: readonly unknown[]): void;
  /** The names of all launch operations. */
  launches(): readonly string[];
  /** Closes all games from outside. */
  goHome(): void;
  /** The save data as a plain object. */
  save(): unknown;
  load(data: unknown): void;
}

/** An object as the page shows it, in its pixels. */
export interface FoundObject {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly text: string;
  /** Whether a press on its middle would reach it now. */
  readonly touchable: boolean;
}

export interface PerformanceStats {
  /** Milliseconds of script for each of the latest steps. */
  readonly median: number;
  readonly worst: number;
  readonly objects: number;
  readonly listeners: number;
  readonly timers: number;
  readonly tweens: number;
}

/** Sees and drives the running package from outside: for tests of every kind, in a page and in Node. */
export class Driver {
  private game: Partial<DrivenGame> = {};
  private screen: Screen | null = null;
  private pendingMs = 0;
  private readonly collectedErrors: string[] = [];

  connect(game: Partial<DrivenGame>): void {
    this.game = game;
  }

  /** Takes the screen that the stage is drawn on. Without one, pixels are stage units. */
  useScreen(screen: Screen): void {
    this.screen = screen;
  }

  windows(): string[] {
    return (this.game.windows?.() ?? []).map(({ name }) => name);
  }

  /** The first visible object on a path such as "LauncherWnd/gamesBtn": a window, then names below it. */
  find(path: string): FoundObject | null {
    const object = this.findByPath(path);
    return object && this.describe(object);
  }

  /** Presses the middle of an object with the mouse, for a step; false when nothing can press it now. */
  press(path: string): boolean {
    const object = this.findByPath(path);
    if (!object || !canBePressed(object)) return false;
    const { x, y } = object.middleIn(stage);
    input.down(MOUSE_ID, x, y);
    runStep();
    input.up(MOUSE_ID, x, y);
    return true;
  }

  /** Winds the game on at full speed, with the clock that it reads, and draws it once, unless nobody is to look. */
  advance(ms: number, shouldDraw = true): void {
    this.screen?.stopRealTime();
    for (this.pendingMs += ms; this.pendingMs > STEP_MS / 2; this.pendingMs -= STEP_MS) {
      const start = performance.now();
      wallClock.advance(STEP_MS);
      runStep();
      stepCosts.add(performance.now() - start);
    }
    if (shouldDraw) this.screen?.drawOncePerFrame();
  }

  /** Real time again. */
  live(): void {
    this.screen?.resumeRealTime();
  }

  /** The same chance for the same number. */
  seed(seed: number): void {
    seedRandom(seed);
  }

  /** Starts a game by the name of its launch operation. */
  launch(name: string, ...args: readonly unknown[]): void {
    this.game.launch?.(name, ...args);
  }

  launches(): readonly string[] {
    return this.game.launches?.() ?? [];
  }

  /** Closes all games, whatever they are doing. */
  goHome(): void {
    this.game.goHome?.();
  }

  save(): unknown {
    return this.game.save?.();
  }

  load(data: unknown): void {
    this.game.load?.(data);
  }

  /** Every error so far. */
  errors(): readonly string[] {
    return this.collectedErrors;
  }

  stats(): PerformanceStats {
    const objects = [...withDescendants(stage)];
    return {
      median: stepCosts.median,
      worst: stepCosts.worst,
      objects: objects.length,
      listeners: objects.reduce((sum, { ownListenerCount }) => sum + ownListenerCount, bus.size),
      timers: gameClock.timerCount + interfaceClock.timerCount,
      tweens: Tween.count,
    };
  }

  /** Collects the errors of the page from now on. */
  collectErrors(): void {
    const addError = (error: unknown) => {
      this.collectedErrors.push(error instanceof Error ? (error.stack ?? error.message) : String(error));
    };
    addEventListener('error', ({ error, message }) => addError(error ?? message));
    addEventListener('unhandledrejection', ({ reason }) => addError(reason));
  }

  /** The topmost window of that name answers; a path may also begin at any object of the stage. */
  private findByPath(path: string): DisplayObject | null {
    const [windowName, ...childNames] = path.split('/');
    for (const { name, view } of [...(this.game.windows?.() ?? [])].reverse()) {
      const found = name === windowName && view.visible ? findObject(view, childNames) : null;
      if (found) return found;
    }
    return findObject(stage, path.split('/'));
  }

  private describe(object: DisplayObject): FoundObject {
    const { width, height, text } = object;
    const corners = [
      { x: 0, y: 0 },
      { x: width, y: 0 },
      { x: width, y: height },
      { x: 0, y: height },
    ].map((corner) => {
      const { x, y } = object.convertPointTo(stage, corner);
      return this.screen?.toPage(x, y) ?? { x, y };
    });
    const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
    const [x, y] = [Math.min(...xs), Math.min(...ys)];
    return {
      x,
      y,
      width: Math.max(...xs) - x,
      height: Math.max(...ys) - y,
      text,
      touchable: canBePressed(object),
    };
  }
}

export const driver = new Driver();

/** Whether a press on the middle of an object would reach it: nothing covers it, and it takes presses. */
function canBePressed(object: DisplayObject): boolean {
  const { x, y } = object.middleIn(stage);
  if (x < 0 || y < 0 || x >= stage.width || y >= stage.height) return false;
  const topObject = objectAt(x, y);
  for (let ancestor = topObject?.touchable ? topObject : null; ancestor; ancestor = ancestor.parent)
    if (ancestor === object) return true;
  return false;
}

function* withDescendants(object: DisplayObject): Generator<DisplayObject> {
  yield object;
  for (const child of object.children) yield* withDescendants(child);
}
