import type { ChildProcess } from 'node:child_process';
import { spawn } from 'node:child_process';
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { CHANGE_EVENTS_PATH } from '../site/unbundledFiles.ts';

/** Not copied, so that the project is like a fresh download. */
const EXCLUDED_FOLDERS = ['node_modules', '.cache', '.git', 'dist'];
/** The layout in which a part is moved, and the file that is built from it. */
const CHANGED_SOURCE = 'src/games/gallery/content/gallery.ts';
const BUILT_FILE = 'subpack2/fgui/Gallery.json';
const OLD_POSITION = 'x: 32, y: 20';
const NEW_POSITION = 'x: 33, y: 21';
const NEW_POSITION_IN_JSON = '"x":33,"y":21';

/** Waiting times of developers. */
export interface BuildTimes {
  /** From `npm ci` until the start page can be played. */
  readonly untilPlayableMs: number;
  /** To build the content of all games without a cache, after the installation. */
  readonly contentBuildMs: number;
  /** From saving a layout until the page has received the new file. */
  readonly layoutChangeMs: number;
}

/** Measures the waiting times in a fresh copy of the project. */
export async function timeBuild(): Promise<BuildTimes> {
  const folder = await mkdtemp(path.join(tmpdir(), 'bench-'));
  try {
    await copyProjectTo(folder);
    const installationMs = await timeInstallation(folder);
    const { startMs, contentBuildMs, layoutChangeMs } = await timeDevServer(folder);
    return { untilPlayableMs: installationMs + startMs, contentBuildMs, layoutChangeMs };
  } finally {
    await rm(folder, { recursive: true, force: true, maxRetries: 5 });
  }
}

async function copyProjectTo(folder: string): Promise<void> {
  const isIncluded = (file: string) => !EXCLUDED_FOLDERS.includes(path.normalize(file));
  await cp('.', folder, { recursive: true, filter: isIncluded });
}

async function timeInstallation(folder: string): Promise<number> {
  const startTime = performance.now();
  await waitForOutput(startCommandIn(folder, 'npm ci && echo installed'), /installed/);
  return performance.now() - startTime;
}

/** Starts the development server. Returns the time until the start page can be played, and the later waiting times. */
async function timeDevServer(folder: string) {
  const startTime = performance.now();
  const server = startCommandIn(folder, 'npm run dev');
  try {
    const [, url = ''] = await waitForOutput(server, /Play at (\S+)/);
    const startMs = performance.now() - startTime;
    // The two numbers are the same when all packages are ready.
    await waitForOutput(server, /(\d+) of \1 packages/);
    const contentBuildMs = performance.now() - startTime;
    const layoutChangeMs = await timeLayoutChange(path.join(folder, CHANGED_SOURCE), url);
    return { startMs, contentBuildMs, layoutChangeMs };
  } finally {
    endProcessGroup(server);
  }
}

/** Starts a command in a process group of its own, so that all its child processes can be ended, too. */
function startCommandIn(folder: string, command: string): ChildProcess {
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
  // Open pages receive a notification when a change has been built.
  const { body } = await fetch(new URL(CHANGE_EVENTS_PATH, url));
  const notifications = body!.getReader();
  const startTime = performance.now();
  await movePartInLayout(sourceFile);
  await notifications.read();
  const newFile = await fetchText(new URL(BUILT_FILE, url));
  const waitingMs = performance.now() - startTime;
  await notifications.cancel();
  checkMovedPart(newFile);
  return waitingMs;
}

async function fetchText(url: URL): Promise<string> {
  const response = await fetch(url);
  return response.text();
}

async function movePartInLayout(sourceFile: string): Promise<void> {
  const source = await readFile(sourceFile, 'utf8');
  await writeFile(sourceFile, source.replace(OLD_POSITION, NEW_POSITION));
}

/** Throws an error if the built file doesn't contain the new position of the part. */
function checkMovedPart(builtFile: string): void {
  const hasMoved = builtFile.includes(NEW_POSITION_IN_JSON);
  if (hasMoved) return;
  const possibleReason = `Does ${CHANGED_SOURCE} still have a part at ${OLD_POSITION}?`;
  throw new Error(`${BUILT_FILE} has not changed. ${possibleReason}`);
}
