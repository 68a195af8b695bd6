import { spawn } from 'node:child_process';
import { findBrowser } from './browser.ts';
import { progress } from './progress.ts';
import { Site } from './site/Site.ts';

interface Check {
  readonly what: string;
  readonly command: string;
}

const onSources: readonly Check[] = [
  { what: 'types', command: 'tsc' },
  { what: 'lint and format', command: 'biome check --error-on-warnings' },
  { what: 'floors', command: 'depcruise src --config build/floors.cjs' },
];
const onPackage: readonly Check[] = [
  { what: 'tests in Node', command: 'vitest run --project node' },
  { what: 'roads in the browser', command: 'vitest run --project roads' },
];

const site = await Site.open('dist', { dev: false });
// The component classes come first: all that is checked relies on them.
const problems = await site.refresh();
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
  const { all } = site.content;
  problems.push(...(await site.content.makeAll(all, progress(all.length))));
  await Promise.all([site.close(), findBrowser()]);
  for (const problem of problems) console.error(problem);
  return { what: 'the package', ok: problems.length === 0 };
}

/** Runs one check; what it says is shown whole, and only if it fails. */
function run({ what, command }: Check): Promise<{ what: string; ok: boolean }> {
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
      resolve({ what, ok });
    });
  });
}
