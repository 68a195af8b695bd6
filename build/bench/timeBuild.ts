import type { ChildProcess } from 'node:child_process';
import { spawn } from 'node:child_process';
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { CHANGES_PATH } from '../site/plainFiles.ts';

/** What a fresh machine does not have. */
const EXCLUDED_FOLDERS = ['node_modules', '.cache', '.git', 'dist'];
/** The layout that is changed, and the file that the page gets of it. */
const CHANGED_SOURCE = 'src/games/gallery/content/gallery.ts';
const BUILT_FILE = 'subpack2/fgui/Gallery.json';

/** Milliseconds that people wait for the builder. */
export interface BuildTimes {
  /** From `npm ci` to a start page that can be played. */
  readonly untilPlayableMs: number;
  /** All content of all games from nothing. */
  readonly allContentMs: number;
  /** From a saved layout to its new files in the page. */
  readonly layoutChangeMs: number;
}

/** Installs, starts and changes a copy of the project in which nothing has been made yet. */
export async function timeBuild(): Promise<BuildTimes> {
  const folder = await mkdtemp(path.join(tmpdir(), 'bench-'));
  const processes: ChildProcess[] = [];
  const startCommand = (command: string) => {
    // A group of its own can be ended with all that it has started.
    const child = spawn(command, {
      cwd: folder,
      shell: true,
      detached: true,
      env: { ...process.env, PORT: '0' },
    });
    processes.push(child);
    return child;
  };
  try {
    await cp('.', folder, {
      recursive: true,
      filter: (file) => !EXCLUDED_FOLDERS.includes(path.normalize(file)),
    });
    const startTime = performance.now();
    await waitForOutput(startCommand('npm ci && echo installed'), /installed/);
    const installedTime = performance.now();
    const devServer = startCommand('npm run dev');
    const [, url = ''] = await waitForOutput(devServer, /Play at (\S+)/);
    const untilPlayableMs = performance.now() - startTime;
    await waitForOutput(devServer, /(\d+) of \1 packages/);
    const allContentMs = performance.now() - installedTime;
    return {
      untilPlayableMs,
      allContentMs,
      layoutChangeMs: await timeLayoutChange(path.join(folder, CHANGED_SOURCE), url),
    };
  } finally {
    for (const { pid, exitCode } of processes) if (pid && exitCode === null) process.kill(-pid);
    await rm(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}

/** Waits until a command says something. */
function waitForOutput(child: ChildProcess, pattern: RegExp): Promise<RegExpExecArray> {
  return new Promise((resolve, reject) => {
    let output = '';
    const onData = (data: Buffer) => {
      output += data;
      const match = pattern.exec(output);
      if (match) resolve(match);
    };
    child.stdout?.on('data', onData);
    child.stderr?.on('data', onData);
    child.on('exit', () => reject(new Error(output)));
  });
}

/** Moves a button and waits until the page has been told, and has got its new files. */
async function timeLayoutChange(sourceFile: string, url: string): Promise<number> {
  const changeEvents = (await fetch(new URL(CHANGES_PATH, url))).body?.getReader();
  const source = await readFile(sourceFile, 'utf8');
  const startTime = performance.now();
  await writeFile(sourceFile, source.replace('x: 32, y: 20', 'x: 33, y: 21'));
  await changeEvents?.read();
  const builtText = await (await fetch(new URL(BUILT_FILE, url))).text();
  if (!builtText.includes('"x":33,"y":21')) throw new Error(`${BUILT_FILE} has not changed`);
  await changeEvents?.cancel();
  return performance.now() - startTime;
}
