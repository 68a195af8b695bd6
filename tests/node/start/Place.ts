import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';

type Engine = typeof import('#engine');

const FRAME_MS = 50;

/** A global scope in which the scripts of the package run as a mini-game runtime runs them. */
export class Place {
  /** The scripts that were asked for, in their order. */
  readonly scripts: string[] = [];
  private readonly scope: vm.Context;
  private frames: (() => void)[] = [];
  private now = 0;

  constructor(
    private readonly folder: string,
    globals: Readonly<Record<string, unknown>> = {},
  ) {
    this.scope = vm.createContext({
      console: { ...console, log() {} },
      setTimeout,
      performance: { now: () => this.now },
      requestAnimationFrame: (run: (now: number) => void) => this.frames.push(() => run(this.now)),
      require: this.run,
      ...globals,
    });
  }

  readonly run = (file: string): void => {
    this.scripts.push(path.normalize(file));
    const code = readFileSync(path.join(this.folder, file), 'utf8');
    vm.runInContext(code, this.scope, { filename: file });
  };

  /** A value of the global scope. */
  read(expression: string): unknown {
    return vm.runInContext(expression, this.scope);
  }

  get driver(): Engine['driver'] {
    return vm.runInContext("libs['#engine'].driver", this.scope);
  }

  /** Lets frames pass until something can be pressed; tells where. */
  async reach(name: string): Promise<{ x: number; y: number }> {
    for (let frame = 0; frame < 400; frame++) {
      this.now += FRAME_MS;
      for (const run of this.frames.splice(0)) run();
      await new Promise(setImmediate);
      const found = this.driver.find(name);
      if (found?.touchable) return { x: found.x + found.width / 2, y: found.y + found.height / 2 };
    }
    throw new Error(`${name} cannot be reached; open are ${this.driver.windows()}`);
  }
}
