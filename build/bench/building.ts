import type { ChildProcess } from 'node:child_process';
import { spawn } from 'node:child_process';
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { CHANGES_PATH } from '../site/plainFiles.ts';

/** What a fresh machine does not have. */
const MADE = ['node_modules', '.cache', '.git', 'dist'];
/** The layout that is changed, and the file that the page gets of it. */
const LAYOUT = 'src/games/gallery/content/gallery.ts';
const BUILT = 'subpack2/fgui/Gallery.json';

/** Milliseconds that people wait for the builder. */
export interface Waits {
  /** From `npm ci` to a start page that can be played. */
  readonly playable: number;
  /** All content of all games from nothing. */
  readonly everything: number;
  /** From a saved layout to its new files in the page. */
  readonly change: number;
}

/** Installs, starts and changes a copy of the project in which nothing has been made yet. */
export async function timeBuild(): Promise<Waits> {
  const folder = await mkdtemp(path.join(tmpdir(), 'bench-'));
  const started: ChildProcess[] = [];
  const run = (command: string) => {
    // A group of its own can be ended with all that it has started.
    const child = spawn(command, {
      cwd: folder,
      shell: true,
      detached: true,
      env: { ...process.env, PORT: '0' },
    });
    started.push(child);
    return child;
  };
  try {
    await cp('.', folder, { recursive: true, filter: (file) => !MADE.includes(path.normalize(file)) });
    const begin = performance.now();
    await answer(run('npm ci && echo installed'), /installed/);
    const installed = performance.now();
    const game = run('npm run dev');
    const [, url = ''] = await answer(game, /Play at (\S+)/);
    const playable = performance.now() - begin;
    await answer(game, /(\d+) of \1 packages/);
    const everything = performance.now() - installed;
    return { playable, everything, change: await timeChange(path.join(folder, LAYOUT), url) };
  } finally {
    for (const { pid, exitCode } of started) if (pid && exitCode === null) process.kill(-pid);
    await rm(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}

/** Waits until a command says something. */
function answer(child: ChildProcess, words: RegExp): Promise<RegExpExecArray> {
  return new Promise((resolve, reject) => {
    let text = '';
    const read = (data: Buffer) => {
      text += data;
      const found = words.exec(text);
      if (found) resolve(found);
    };
    child.stdout?.on('data', read);
    child.stderr?.on('data', read);
    child.on('exit', () => reject(new Error(text)));
  });
}

/** Moves a button and waits until the page has been told, and has got its new files. */
async function timeChange(layout: string, url: string): Promise<number> {
  const changes = (await fetch(new URL(CHANGES_PATH, url))).body?.getReader();
  const source = await readFile(layout, 'utf8');
  const start = performance.now();
  await writeFile(layout, source.replace('x: 32, y: 20', 'x: 33, y: 21'));
  await changes?.read();
  const built = await (await fetch(new URL(BUILT, url))).text();
  if (!built.includes('"x":33,"y":21')) throw new Error(`${BUILT} has not changed`);
  await changes?.cancel();
  return performance.now() - start;
}
