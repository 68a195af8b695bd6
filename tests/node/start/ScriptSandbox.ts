import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

type Engine = typeof import('#engine');

const FRAME_MS = 50;
const WINDOW_TIMEOUT_MS = 60_000;

/** Parts of JavaScript that some engines lack. */
const OPTIONAL_GLOBALS = [
  'Atomics',
  'FinalizationRegistry',
  'Intl',
  'SharedArrayBuffer',
  'WeakRef',
  'WebAssembly',
];

/** The drawing library prints this once in WebGL 1. Our scenes are small enough for 16 bits. */
const HARMLESS_WARNING = 'does not support 32 index buffer';

/** Runs the scripts of the package in their own global scope, as a mini-game runtime does. */
export class ScriptSandbox {
  /** The scripts that were run, in their order. */
  readonly scripts: string[] = [];
  /** Errors and warnings in the console. */
  readonly errors: string[] = [];
  private readonly context: vm.Context;
  private frameCallbacks: (() => void)[] = [];
  private loadedEngine: Engine | null = null;
  /** Milliseconds since the start. */
  now = 0;

  constructor(
    private readonly folder: string,
    globals: Readonly<Record<string, unknown>> = {},
    isWebPage = false,
  ) {
    this.context = vm.createContext(
      {
        ...(isWebPage && { performance: { now: () => this.now } }),
        console: { log() {}, warn: this.recordError, error: this.recordError },
        setTimeout,
        clearTimeout,
        setInterval,
        clearInterval,
        // Some runtimes don't pass the time.
        requestAnimationFrame: (run: (now?: number) => void) =>
          this.frameCallbacks.push(() => run(isWebPage ? this.now : undefined)),
        ...globals,
      },
      // Mini-game runtimes don't run code from strings.
      { codeGeneration: { strings: false } },
    );
    for (const name of OPTIONAL_GLOBALS) this.evaluate(`delete globalThis.${name}`);
    // As in a browser, scripts can't replace these objects.
    for (const name of ['window', 'document'].filter((name) => name in globals))
      Object.defineProperty(this.context, name, { configurable: false, writable: false });
    const start = Date.now();
    vm.runInContext('Date', this.context).now = () => start + this.now;
  }

  private readonly recordError = (...messages: unknown[]): void => {
    const text = messages.map(String).join(' ');
    if (!text.includes(HARMLESS_WARNING)) this.errors.push(text);
  };

  /** Returns the errors and warnings so far, and forgets them. */
  takeErrors(): string[] {
    return this.errors.splice(0);
  }

  readonly run = (file: string): void => {
    this.scripts.push(path.normalize(file));
    const code = readFileSync(path.join(this.folder, file), 'utf8');
    // Each script has its own scope, so that only assignments to `globalThis` are seen by the others.
    vm.compileFunction(code, ['require'], { parsingContext: this.context, filename: file })(this.run);
    // Saved now, because the last script deletes `libs`.
    this.loadedEngine ??= vm.runInContext("globalThis.libs?.['#engine']", this.context);
  };

  /** Evaluates an expression in the global scope. */
  evaluate(expression: string): unknown {
    return vm.runInContext(expression, this.context);
  }

  get engine(): Engine {
    if (!this.loadedEngine) throw new Error('the engine has not been loaded');
    return this.loadedEngine;
  }

  get driver(): Engine['driver'] {
    return this.engine.driver;
  }

  async runFrame(): Promise<void> {
    this.now += FRAME_MS;
    for (const run of this.frameCallbacks.splice(0)) run();
    await new Promise(setImmediate);
  }

  /** Runs frames until a window is open and returns its name. */
  async waitForFirstWindow(): Promise<string | undefined> {
    while (this.now < WINDOW_TIMEOUT_MS && this.driver.windows().length === 0) await this.runFrame();
    return this.driver.windows()[0];
  }

  /** Runs frames until an object can be pressed, and returns its centre. */
  async waitFor(name: string): Promise<{ x: number; y: number }> {
    for (const end = this.now + WINDOW_TIMEOUT_MS; this.now < end; ) {
      await this.runFrame();
      const found = this.driver.find(name);
      if (found?.canBePressed) return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
    }
    throw new Error(`${name} cannot be reached; open are ${this.driver.windows()}`);
  }
}
