import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

type Engine = typeof import('#engine');

const FRAME_MS = 50;
const LONGEST_MS = 60_000;

/** A global scope in which the scripts of the package run as a mini-game runtime runs them. */
export class ScriptSandbox {
  /** The scripts that were asked for, in their order. */
  readonly scripts: string[] = [];
  /** What the package wrote as errors. */
  readonly errors: string[] = [];
  private readonly scope: vm.Context;
  private frames: (() => void)[] = [];
  private engine: Engine | null = null;
  /** Milliseconds since the start. */
  now = 0;

  constructor(
    private readonly folder: string,
    globals: Readonly<Record<string, unknown>> = {},
  ) {
    this.scope = vm.createContext(
      {
        console: { log() {}, warn: this.note, error: this.note },
        setTimeout,
        clearTimeout,
        setInterval,
        clearInterval,
        performance: { now: () => this.now },
        requestAnimationFrame: (run: (now: number) => void) => this.frames.push(() => run(this.now)),
        require: this.run,
        ...globals,
      },
      // Mini-game runtimes run no code that comes as a text.
      { codeGeneration: { strings: false } },
    );
    const start = Date.now();
    vm.runInContext('Date', this.scope).now = () => start + this.now;
  }

  private readonly note = (...what: unknown[]): void => {
    this.errors.push(what.map(String).join(' '));
  };

  readonly run = (file: string): void => {
    this.scripts.push(path.normalize(file));
    const code = readFileSync(path.join(this.folder, file), 'utf8');
    vm.runInContext(code, this.scope, { filename: file });
    // The last script takes it out of reach.
    this.engine ??= vm.runInContext("globalThis.libs?.['#engine']", this.scope);
  };

  /** A value of the global scope. */
  evaluate(expression: string): unknown {
    return vm.runInContext(expression, this.scope);
  }

  get driver(): Engine['driver'] {
    if (!this.engine) throw new Error('the engine has not been loaded');
    return this.engine.driver;
  }

  async runFrame(): Promise<void> {
    this.now += FRAME_MS;
    for (const run of this.frames.splice(0)) run();
    await new Promise(setImmediate);
  }

  /** Lets frames pass until a window is open; tells its name. */
  async waitForFirstWindow(): Promise<string | undefined> {
    while (this.now < LONGEST_MS && this.driver.windows().length === 0) await this.runFrame();
    return this.driver.windows()[0];
  }

  /** Lets frames pass until something can be pressed; tells where. */
  async waitFor(name: string): Promise<{ x: number; y: number }> {
    for (const end = this.now + LONGEST_MS; this.now < end; ) {
      await this.runFrame();
      const found = this.driver.find(name);
      if (found?.touchable) return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
    }
    throw new Error(`${name} cannot be reached; open are ${this.driver.windows()}`);
  }
}
