// `npm run bench`: how much script the engine costs, beside the drawing library's own in the same run.
import * as esbuild from 'esbuild';
import type { Costs } from './bench/page.ts';
import { openBrowser } from './browser.ts';

/** Small, because no graphics card draws here and only the script is timed. */
const VIEWPORT = { width: 320, height: 180 };

const bundle = await esbuild.build({
  entryPoints: ['build/bench/page.ts'],
  bundle: true,
  format: 'iife',
  globalName: 'bench',
  write: false,
});

const browser = await openBrowser();
try {
  const page = await browser.newPage({ viewport: VIEWPORT });
  page.on('console', (message) => console.log(message.text()));
  page.on('pageerror', (error) => console.error(error));
  await page.setContent('<body style="margin:0;height:100vh"></body>');
  await page.addScriptTag({ content: bundle.outputFiles[0]?.text ?? '' });
  const costs = await page.evaluate<Costs>('bench.run()');
  print('2,000 moving pictures', costs.movingPictures, costs.bareSprites * 1.3, '1.3 times bare sprites');
  print('a world of 1,700 blocks', costs.blockWorld, 2);
  print('200 playing figures of 14 parts', costs.figures, 4);
} finally {
  await browser.close();
}

function print(what: string, ms: number, limit: number, remark = ''): void {
  const verdict = ms <= limit ? 'ok      ' : 'TOO SLOW';
  console.log(`${verdict} ${ms.toFixed(2).padStart(6)} ms of ${limit.toFixed(2)}  ${what} ${remark}`);
}
