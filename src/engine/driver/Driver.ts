import type { PointData } from 'pixi.js';
import type { Box } from '../Box.ts';
import { bus } from '../Dispatcher.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { stage } from '../display/Stage.ts';
import { input, MOUSE_ID } from '../input/Input.ts';
import { seedRandom } from '../random.ts';
import type { Screen } from '../screen/Screen.ts';
import { STEP_MS } from '../time/Clock.ts';
import { gameClock, interfaceClock } from '../time/clocks.ts';
import { stepDurations } from '../time/StepDurations.ts';
import { runStep } from '../time/steps.ts';
import { Tween } from '../time/Tween.ts';
import { wallClock } from '../time/wallClock.ts';
import { findObject, namesOfVisibleParts } from './findObject.ts';

/** What the driver needs from the game. The shell provides it with `driver.connect()`. */
export interface DrivenGame {
  /** The open windows from bottom to top, with their class names. */
  windows(): readonly { readonly name: string; readonly view: DisplayObject }[];
  launch(name: string, ...args: readonly unknown[]): void;
  /** All names that `launch` accepts. */
  launches(): readonly string[];
  /** Closes all games. */
  goHome(): void;
  /** The save data as a plain object. */
  save(): unknown;
  load(data: unknown): void;
}

/** The position and state of a display object, in pixels of the page. */
export interface FoundObject {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly text: string;
  /** Whether a press on the centre of the object would reach it now. */
  readonly canBePressed: boolean;
  /** Also true while presses there are ignored for a moment, because a window has just opened or closed. */
  readonly canBePressedSoon: boolean;
}

export interface PerformanceStats {
  /** Median script time of the latest steps, in milliseconds. */
  readonly medianStepMs: number;
  /** Script time of the slowest of the latest steps, in milliseconds. */
  readonly maxStepMs: number;
  readonly objectCount: number;
  readonly listenerCount: number;
  readonly timerCount: number;
  readonly tweenCount: number;
}

/** Controls the running package from outside, for tests and tools in a page or in Node. */
export class Driver {
  private game: Partial<DrivenGame> = {};
  private screen: Screen | null = null;
  /** Time that `advance` still has to run. Negative if it has run too much. */
  private pendingMs = 0;
  private readonly collectedErrors: string[] = [];

  connect(game: Partial<DrivenGame>): void {
    this.game = game;
  }

  /** Sets the screen that shows the stage. Without a screen, pixels are stage units. */
  useScreen(screen: Screen): void {
    this.screen = screen;
  }

  /** Returns the class names of the open windows, from bottom to top. */
  windows(): string[] {
    return (this.game.windows?.() ?? []).map(({ name }) => name);
  }

  /**
   * Finds the first visible object on a path such as "LauncherWnd/gamesBtn": a window, then names of objects inside.
   */
  find(path: string): FoundObject | null {
    const object = this.findByPath(path);
    return object && this.describe(object);
  }

  /** Explains why an object can't be pressed. If it doesn't exist, names the parts that do. */
  explainUnpressable(path: string): string {
    const openWindows = `Open windows: ${this.windows().join(', ')}`;
    if (this.findByPath(path)) return `${path} is covered or can't be pressed now. ${openWindows}`;
    const [windowName] = path.split('/');
    const window = this.game.windows?.().findLast(({ name }) => name === windowName);
    if (!window) return `${path} is not there. ${openWindows}`;
    return `${path} is not there. ${windowName} shows: ${namesOfVisibleParts(window.view).join(', ')}`;
  }

  /** Presses the centre of an object with the mouse for one step. Returns false if the object can't be pressed now. */
  press(path: string): boolean {
    const object = this.findByPath(path);
    if (!object || !canBePressed(object)) return false;
    const { x, y } = object.middleIn(stage);
    input.down(MOUSE_ID, x, y);
    runStep();
    input.up(MOUSE_ID, x, y);
    return true;
  }

  /** Runs this much game time as fast as possible, then draws once. */
  advance(ms: number, shouldDraw = true): void {
    this.screen?.stopRealTime();
    this.pendingMs += ms;
    // Runs the nearest number of whole steps. The next call makes up for the difference.
    while (this.pendingMs > STEP_MS / 2) {
      runMeasuredStep();
      this.pendingMs -= STEP_MS;
    }
    if (shouldDraw) this.screen?.drawOncePerFrame();
  }

  /** Lets the game run in real time again after `advance()`. */
  live(): void {
    this.screen?.resumeRealTime();
  }

  /** Makes random numbers repeatable. */
  seed(seed: number): void {
    seedRandom(seed);
  }

  /** Starts a game: `launch('launchMao')` or `launch('Mao')`. `launches()` returns all names. */
  launch(name: string, ...args: readonly unknown[]): void {
    this.game.launch?.(name, ...args);
  }

  /** Returns all names that `launch` accepts. */
  launches(): readonly string[] {
    return this.game.launches?.() ?? [];
  }

  /** Closes all games. */
  goHome(): void {
    this.game.goHome?.();
  }

  /** Returns the save data as a plain object. */
  save(): unknown {
    return this.game.save?.();
  }

  /** Replaces the save data. */
  load(data: unknown): void {
    this.game.load?.(data);
  }

  /** All errors since `collectErrors()` was called. */
  errors(): readonly string[] {
    return this.collectedErrors;
  }

  stats(): PerformanceStats {
    const objects = [...withDescendants(stage)];
    const objectListenerCount = objects.reduce((sum, object) => sum + object.ownListenerCount, 0);
    return {
      medianStepMs: stepDurations.medianMs,
      maxStepMs: stepDurations.maxMs,
      objectCount: objects.length,
      listenerCount: bus.size + objectListenerCount,
      timerCount: gameClock.timerCount + interfaceClock.timerCount,
      tweenCount: Tween.count,
    };
  }

  /** Starts to collect the errors of the page. */
  collectErrors(): void {
    const addError = (error: unknown) => {
      this.collectedErrors.push(error instanceof Error ? (error.stack ?? error.message) : String(error));
    };
    addEventListener('error', ({ error, message }) => addError(error ?? message));
    addEventListener('unhandledrejection', ({ reason }) => addError(reason));
  }

  /** Finds an object by its path. If the path begins with a window, searches there before the whole stage. */
  private findByPath(path: string): DisplayObject | null {
    const names = path.split('/');
    return this.findInWindows(names) ?? findObject(stage, names);
  }

  /** Searches all visible windows with this name, the topmost first. */
  private findInWindows([windowName, ...childNames]: readonly string[]): DisplayObject | null {
    const openWindows = this.game.windows?.() ?? [];
    const searchedWindows = openWindows.filter(({ name, view }) => name === windowName && view.visible);
    for (const { view } of searchedWindows.reverse()) {
      const found = findObject(view, childNames);
      if (found) return found;
    }
    return null;
  }

  private describe(object: DisplayObject): FoundObject {
    return {
      ...this.pageBoundsOf(object),
      text: object.text,
      canBePressed: canBePressed(object),
      canBePressedSoon: isOnStage(object) && input.canPress(object),
    };
  }

  /** Returns the smallest unrotated rectangle around an object, in pixels of the page. */
  private pageBoundsOf(object: DisplayObject): Box {
    const { width, height } = object;
    const corners = [
      { x: 0, y: 0 },
      { x: width, y: 0 },
      { x: width, y: height },
      { x: 0, y: height },
    ].map((corner) => this.toPage(object.convertPointTo(stage, corner)));
    const xs = corners.map(({ x }) => x);
    const ys = corners.map(({ y }) => y);
    const left = Math.min(...xs);
    const top = Math.min(...ys);
    return { x: left, y: top, width: Math.max(...xs) - left, height: Math.max(...ys) - top };
  }

  /** Converts a point of the stage to pixels of the page. Without a screen, they are the same. */
  private toPage(point: PointData): PointData {
    return this.screen?.toPage(point.x, point.y) ?? point;
  }
}

/**
 * Controls the running package for tests and tools. It is the global `driver` of pages with `?driver` in their address.
 */
export const driver = new Driver();

/** Runs one step, during which the time of day also advances, and records how long the scripts took. */
function runMeasuredStep(): void {
  const start = performance.now();
  wallClock.advance(STEP_MS);
  runStep();
  stepDurations.addDurationMs(performance.now() - start);
}

/** Whether a press on the centre of an object would reach it: it is touchable and nothing covers it. */
const canBePressed = (object: DisplayObject) => isOnStage(object) && input.canTap(object);

function isOnStage(object: DisplayObject): boolean {
  const { x, y } = object.middleIn(stage);
  return stage.covers(x, y);
}

function* withDescendants(object: DisplayObject): Generator<DisplayObject> {
  yield object;
  for (const child of object.children) yield* withDescendants(child);
}
