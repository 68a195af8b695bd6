import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

type Engine = typeof import('#engine');

const FRAME_MS = 50;
const WINDOW_TIMEOUT_MS = 60_000;

/** Runs the scripts of the package in their own global scope, as a mini-game runtime does. */
export class ScriptSandbox {
  /** The scripts that were run, in their order. */
  readonly scripts: string[] = [];
  /** Errors and warnings in the console. */
  readonly errors: string[] = [];
  private readonly context: vm.Context;
  private frameCallbacks: (() => void)[] = [];
  private engine: Engine | null = null;
  /** Milliseconds since the start. */
  now = 0;

  constructor(
    private readonly folder: string,
    globals: Readonly<Record<string, unknown>> = {},
  ) {
    this.context = vm.createContext(
      {
        console: { log() {}, warn: this.recordError, error: this.recordError },
        setTimeout,
        clearTimeout,
        setInterval,
        clearInterval,
        performance: { now: () => this.now },
        requestAnimationFrame: (run: (now: number) => void) => this.frameCallbacks.push(() => run(this.now)),
        require: this.run,
        ...globals,
      },
      // Mini-game runtimes don't run code from strings.
      { codeGeneration: { strings: false } },
    );
    const start = Date.now();
    vm.runInContext('Date', this.context).now = () => start + this.now;
  }

  private readonly recordError = (...messages: unknown[]): void => {
    this.errors.push(messages.map(String).join(' '));
  };

  /** Returns the errors and warnings so far, and forgets them. */
  takeErrors(): string[] {
    return this.errors.splice(0);
  }

  readonly run = (file: string): void => {
    this.scripts.push(path.normalize(file));
    const code = readFileSync(path.join(this.folder, file), 'utf8');
    vm.runInContext(code, this.context, { filename: file });
    // Saved now, because the last script deletes `libs`.
    this.engine ??= vm.runInContext("globalThis.libs?.['#engine']", this.context);
  };

  /** Evaluates an expression in the global scope. */
  evaluate(expression: string): unknown {
    return vm.runInContext(expression, this.context);
  }

  get driver(): Engine['driver'] {
    if (!this.engine) throw new Error('the engine has not been loaded');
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
