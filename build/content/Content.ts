import { availableParallelism } from 'node:os';
import path from 'node:path';
import Tinypool from 'tinypool';
import type { ContentModule } from './contentCode.ts';
import { contentCode, workerCode } from './contentCode.ts';
import type { Making, Product, Survey } from './worker.ts';

/** Everything that content folders describe, built into a folder on all cores: on demand, or all of it. */
export class Content {
  private surveys = new Map<string, Survey>();
  private products = new Map<string, Product>();
  /** What was made or is being made, by the code and the number that it comes from. */
  private readonly made = new Map<string, Promise<void>>();

  private constructor(
    private readonly into: string,
    private readonly workers: Tinypool,
  ) {}

  static async open(into: string): Promise<Content> {
    const filename = await workerCode();
    const execArgv = ['--enable-source-maps'];
    return new Content(path.resolve(into), new Tinypool({ filename, runtime: 'child_process', execArgv }));
  }

  close(): Promise<void> {
    return this.workers.destroy();
  }

  /**
   * Reads the descriptions that have changed since the last time and writes their component classes. Returns
   * what is wrong in any of them, for their authors.
   */
  async survey(): Promise<string[]> {
    const modules = await contentCode();
    const surveys = await Promise.all(
      modules.map((module) => this.surveys.get(module.code) ?? this.read(module)),
    );
    this.surveys = new Map(modules.map((module, i) => [module.code, surveys[i]!]));
    const problems = surveys.flatMap(({ problem }) => problem ?? []);
    this.products = new Map();
    for (const product of surveys.flatMap(({ products }) => products)) {
      const other = this.products.get(product.stem);
      if (other) problems.push(`${product.module.file}: ${other.module.file} has a ${product.stem} too`);
      else this.products.set(product.stem, product);
    }
    return problems;
  }

  get all(): readonly Product[] {
    return [...this.products.values()];
  }

  /** What a file is a part of: "fgui/Home_0.webp" belongs to "fgui/Home". */
  productOf(file: string): Product | undefined {
    const stem = file.slice(0, -path.extname(file).length || undefined);
    return this.products.get(stem) ?? this.products.get(stem.replace(/_\d+$/, ''));
  }

  /** Returns when the files of a product lie in their place. */
  make(product: Product): Promise<void> {
    const key = `${product.module.code}#${product.index}`;
    let making = this.made.get(key);
    if (!making) {
      const task: Making = { product, into: this.into };
      making = this.workers.run(task, { name: 'make' }) as Promise<void>;
      this.made.set(key, making);
      making.catch(() => this.made.delete(key));
    }
    return making;
  }

  /** Makes many products side by side, and leaves a worker free for whoever asks for something now. */
  async makeAll(products: readonly Product[], tell: (done: number) => void = () => {}): Promise<void> {
    const rest = products.values();
    let done = 0;
    const line = async () => {
      for (const product of rest) {
        await this.make(product);
        tell(++done);
      }
    };
    await Promise.all(Array.from({ length: Math.max(1, availableParallelism() - 1) }, line));
  }

  private read(module: ContentModule): Promise<Survey> {
    return this.workers.run(module, { name: 'survey' });
  }
}
