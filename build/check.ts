import { spawn } from 'node:child_process';
import { cp, readdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { findBrowser } from './browser.ts';
import { testPackageFolder, testSiteFolder } from './cache.ts';
import { exitWithError } from './exitWithError.ts';
import { progressLogger } from './progressLogger.ts';
import { createRelease } from './site/createRelease.ts';
import { Site } from './site/Site.ts';
import { testTarget } from './site/targets.ts';
import { BROWSER_TEST_FOLDER, testsOf } from './testsOf.ts';

interface Check {
  readonly name: string;
  readonly command: string;
  /** Command that fixes most of the problems. */
  readonly fixCommand?: string;
}

interface CheckResult {
  readonly name: string;
  readonly ok: boolean;
}

/** With names of games or of their parts, as in `npm test -- zuriDevo mao`, only the tests of these run. */
const gameNames = process.argv.slice(2);
const gameFolders = await Promise.all(gameNames.map(gameFolderOf));
const gameTests = gameNames.length > 0 ? await testsOfAll(gameNames) : null;

const sourceChecks: readonly Check[] = [
  { name: 'types', command: 'tsc && tsc -p src' },
  { name: 'lint and format', command: 'biome check --error-on-warnings', fixCommand: 'npm run fix' },
  { name: 'import rules', command: 'depcruise src --config build/floors.cjs' },
];
const packageChecks: readonly Check[] = [
  ...testChecks('tests in Node', 'node', (test) => !test.startsWith(BROWSER_TEST_FOLDER)),
  ...testChecks('tests in the browser', 'browser', (test) => test.startsWith(BROWSER_TEST_FOLDER)),
];

const site = await Site.open(testSiteFolder, { isDevelopment: false, target: testTarget });
// All checks need the component classes, so write them first.
const descriptionProblems = await site.readContentAndWriteClasses();
// Check the sources while the content for the tests is being built.
const results = await Promise.all([checkContent(descriptionProblems), ...sourceChecks.map(runCheck)]);
// Unpacks the browser before several tests need it at once.
await findBrowser();
// One after the other, because both use all cores.
for (const check of packageChecks) results.push(await runCheck(check));
const failedChecks = results.filter(({ ok }) => !ok).map(({ name }) => name);
if (failedChecks.length) {
  console.error(`\nFailed: ${failedChecks.join(', ')}`);
  process.exitCode = 1;
} else {
  console.log(`\nPassed: ${results.map(({ name }) => name).join(', ')}`);
}

/** Builds the package for the tests, and prints all problems in its sources. */
async function checkContent(descriptionProblems: readonly string[]): Promise<CheckResult> {
  const problems = [...descriptionProblems, ...(await buildTestPackage())];
  for (const problem of problems) console.error(problem);
  return { name: 'content', ok: problems.length === 0 };
}

/** Builds the scripts and the content for the tests. Returns the problems in their sources. */
async function buildTestPackage(): Promise<string[]> {
  const entries = site.content.allEntries.filter(({ module }) => isNeededByTests(module.file));
  const [scriptProblems, contentProblems] = await Promise.all([
    site.writeStartFiles(),
    site.content.buildAll(entries, progressLogger(entries.length)),
  ]);
  await site.close();
  await rm(testPackageFolder, { recursive: true, force: true });
  await cp(testSiteFolder, testPackageFolder, { recursive: true });
  await createRelease(testPackageFolder);
  return [...scriptProblems, ...contentProblems];
}

/** The tests of some games don't need the content of the others. */
function isNeededByTests(contentFile: string): boolean {
  if (gameFolders.length === 0) return true;
  const isShared = !contentFile.startsWith('src/games/');
  return isShared || gameFolders.some((folder) => contentFile.startsWith(folder));
}

async function testsOfAll(names: readonly string[]): Promise<string[]> {
  const tests = await Promise.all(names.map(testsOf));
  names.forEach((name, i) => {
    if (tests[i]!.length === 0) console.log(`"${name}" has no tests of its own.`);
  });
  return [...new Set(tests.flat())];
}

/** Returns the folder of a game. `name` can also be a folder inside it. */
async function gameFolderOf(name: string): Promise<string> {
  const folders = await readdir('src/games', { recursive: true });
  const folderWithName = folders.find((folder) => path.basename(folder) === name);
  if (!folderWithName) {
    const games = folders.filter((folder) => !folder.includes(path.sep));
    exitWithError(`There is no folder "${name}" in src/games/. Games: ${games.join(', ')}`);
  }
  const [game] = folderWithName.split(path.sep);
  return `src/games/${game}/`;
}

/** Returns an empty list if the chosen games have no tests in this project. */
function testChecks(name: string, project: string, isOfProject: (test: string) => boolean): Check[] {
  const selectedTests = gameTests?.filter(isOfProject);
  if (selectedTests?.length === 0) return [];
  return [{ name, command: ['vitest run --project', project, ...(selectedTests ?? [])].join(' ') }];
}

/** Runs one check. Prints its output only if it fails. */
async function runCheck({ name, command, fixCommand }: Check): Promise<CheckResult> {
  const start = performance.now();
  const { ok, output } = await runCommand(command);
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (!ok) {
    console.error(output);
    if (fixCommand) console.error(`Run \`${fixCommand}\` to fix most of these problems.`);
  }
  return { name, ok };
}

function runCommand(command: string): Promise<{ ok: boolean; output: string }> {
  return new Promise((resolve) => {
    const output: Buffer[] = [];
    const child = spawn(command, {
      shell: true,
      env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' },
    });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data: Buffer) => output.push(data));
    child.on('close', (code) => resolve({ ok: code === 0, output: Buffer.concat(output).toString() }));
  });
}
