import type { ChildProcess } from 'node:child_process';
import { spawn } from 'node:child_process';
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { CHANGES_PATH } from '../site/plainFiles.ts';

/** Not copied, so that the project is like a fresh download. */
const EXCLUDED_FOLDERS = ['node_modules', '.cache', '.git', 'dist'];
/** The layout that is changed, and the file that is built from it. */
const CHANGED_SOURCE = 'src/games/gallery/content/gallery.ts';
const BUILT_FILE = 'subpack2/fgui/Gallery.json';
/** Position of a part in the layout, its new position, and the new position in the built file. */
const OLD_POSITION = 'x: 32, y: 20';
const NEW_POSITION = 'x: 33, y: 21';
const BUILT_POSITION = '"x":33,"y":21';

/** Waiting times of developers. */
export interface BuildTimes {
  /** From `npm ci` until the start page can be played. */
  readonly untilPlayableMs: number;
  /** To build the content of all games without a cache, after the installation. */
  readonly allContentMs: number;
  /** From saving a layout until the page has received the new file. */
  readonly layoutChangeMs: number;
}

/** Measures the waiting times in a fresh copy of the project. */
export async function timeBuild(): Promise<BuildTimes> {
  const folder = await mkdtemp(path.join(tmpdir(), 'bench-'));
  const processes: ChildProcess[] = [];
  const startCommand = (command: string) => {
    const child = startIn(folder, command);
    processes.push(child);
    return child;
  };
  try {
    const isIncluded = (file: string) => !EXCLUDED_FOLDERS.includes(path.normalize(file));
    await cp('.', folder, { recursive: true, filter: isIncluded });
    const startTime = performance.now();
    await waitForOutput(startCommand('npm ci && echo installed'), /installed/);
    const installedTime = performance.now();
    const devServer = startCommand('npm run dev');
    const [, url = ''] = await waitForOutput(devServer, /Play at (\S+)/);
    const playableTime = performance.now();
    // The two numbers are the same when all packages are ready.
    await waitForOutput(devServer, /(\d+) of \1 packages/);
    const completeTime = performance.now();
    return {
      untilPlayableMs: playableTime - startTime,
      allContentMs: completeTime - installedTime,
      layoutChangeMs: await timeLayoutChange(path.join(folder, CHANGED_SOURCE), url),
    };
  } finally {
    for (const child of processes) endProcessGroup(child);
    await rm(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}

/** Starts a command in a process group of its own, so that all its child processes can be ended, too. */
function startIn(folder: string, command: string): ChildProcess {
  const env = { ...process.env, PORT: '0' };
  return spawn(command, { cwd: folder, shell: true, detached: true, env });
}

/** Ends a command and its child processes, unless the command has already ended. */
function endProcessGroup({ pid, exitCode }: ChildProcess): void {
  // A negative id stands for the whole group.
  if (pid && exitCode === null) process.kill(-pid);
}

/** Waits until the output of a command matches a pattern. */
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

/** Moves a part of a layout, and returns the time until an open page would have received the new file. */
async function timeLayoutChange(sourceFile: string, url: string): Promise<number> {
  // Connected before the change, as an open page is, because the server sends each notification only once.
  const { body } = await fetch(new URL(CHANGES_PATH, url));
  const notifications = body?.getReader();
  const source = await readFile(sourceFile, 'utf8');
  const startTime = performance.now();
  await writeFile(sourceFile, source.replace(OLD_POSITION, NEW_POSITION));
  await notifications?.read();
  const builtText = await (await fetch(new URL(BUILT_FILE, url))).text();
  if (!builtText.includes(BUILT_POSITION))
    throw new Error(
      `${BUILT_FILE} has not changed. Does ${CHANGED_SOURCE} still have a part at ${OLD_POSITION}?`,
    );
  await notifications?.cancel();
  return performance.now() - startTime;
}
