import { readFileSync } from 'node:fs';
import { runInThisContext } from 'node:vm';
import { tableFiles } from './order.ts';

/** Loads all data tables in Node, for tests. */
export function loadTables(): void {
  for (const name of tableFiles) {
    const file = new URL(`./${name}.js`, import.meta.url);
    runInThisContext(readFileSync(file, 'utf8'), file.pathname);
  }
}
