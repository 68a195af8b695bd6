import { spawn } from 'node:child_process';
import { readdir } from 'node:fs/promises';
import path from 'node:path';
import { findBrowser } from './browser.ts';
import { testPackageFolder } from './cache.ts';
import { progress } from './progress.ts';
import { addVersionToLinks } from './site/addVersionToLinks.ts';
import { Site } from './site/Site.ts';
import { testTarget } from './site/targets.ts';
import { ROADS, testsOf } from './testsOf.ts';

interface Check {
  readonly what: string;
  readonly command: string;
  /** What mends most of it. */
  readonly mend?: string;
}

/** `npm test -- zuriDevo` checks types, lint and what concerns that game; a part of one is known by its name too. */
const game = process.argv[2];
const home = game && (await homeOf(game));
const tests = game ? await testsOf(game) : null;
if (tests?.length === 0) console.log(`There are no tests of ${game}`);

const onSources: readonly Check[] = [
  { what: 'types', command: 'tsc && tsc -p src' },
  { what: 'lint and format', command: 'biome check --error-on-warnings', mend: 'npm run fix' },
  { what: 'floors', command: 'depcruise src --config build/floors.cjs' },
];
const onPackage: readonly Check[] = [
  ...runTests('tests in Node', 'node', (test) => !test.startsWith(ROADS)),
  ...runTests('roads in the browser', 'roads', (test) => test.startsWith(ROADS)),
];

const site = await Site.open(testPackageFolder, { dev: false, target: testTarget });
// The component classes come first: all that is checked relies on them.
const problems = await site.readDescriptions();
// The sources are checked while the content is made that the tests play.
const results = await Promise.all([makeContent(), ...onSources.map(run)]);
// One after the other: both want all of the machine.
for (const check of onPackage) results.push(await run(check));
const failures = results.filter(({ ok }) => !ok).map(({ what }) => what);
if (failures.length) {
  console.error(`\nFailed: ${failures.join(', ')}`);
  process.exitCode = 1;
} else {
  console.log(`\nPassed: ${results.map(({ what }) => what).join(', ')}`);
}

async function makeContent() {
  const isOfOthers = (file: string) => home && file.startsWith('src/games/') && !file.startsWith(home);
  const wanted = site.content.all.filter(({ module }) => !isOfOthers(module.file));
  const [inStart, inContent] = await Promise.all([
    site.writeStartFiles(),
    site.content.makeAll(wanted, progress(wanted.length)),
    findBrowser(),
  ]);
  problems.push(...inStart, ...inContent);
  await site.close();
  await addVersionToLinks(testPackageFolder);
  for (const problem of problems) console.error(problem);
  return { what: 'the package', ok: problems.length === 0 };
}

/** The folder of a game, or of the game that it is a part of. */
async function homeOf(name: string): Promise<string> {
  const folders = await readdir('src/games', { recursive: true });
  const found = folders.find((folder) => path.basename(folder) === name);
  if (!found) {
    const games = folders.filter((folder) => !folder.includes(path.sep));
    console.error(`There is no "${name}" in src/games/, but ${games.join(', ')}`);
    process.exit(1);
  }
  return `src/games/${found.split(path.sep)[0]}/`;
}

/** Those of a game if one was named: of some it has none. */
function runTests(what: string, project: string, isOfProject: (test: string) => boolean): Check[] {
  const some = tests?.filter(isOfProject);
  if (some?.length === 0) return [];
  return [{ what, command: ['vitest run --project', project, ...(some ?? [])].join(' ') }];
}

/** Runs one check; what it says is shown whole, and only if it fails. */
function run({ what, command, mend }: Check): Promise<{ what: string; ok: boolean }> {
  return new Promise((resolve) => {
    const start = performance.now();
    const output: Buffer[] = [];
    const child = spawn(command, {
      shell: true,
      env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' },
    });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data: Buffer) => output.push(data));
    child.on('close', (code) => {
      const ok = code === 0;
      console.log(`${ok ? '✓' : '✗'} ${what} (${((performance.now() - start) / 1000).toFixed(1)} s)`);
      if (!ok) console.error(Buffer.concat(output).toString());
      if (!ok && mend) console.error(`\`${mend}\` mends most of this.`);
      resolve({ what, ok });
    });
  });
}
