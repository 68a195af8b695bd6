import { build } from 'esbuild';
import type { Browser } from 'playwright-core';
import { openBrowser } from '../browser.ts';
import type { SceneName } from './page.ts';

const SCENE_NAMES: readonly SceneName[] = ['bareSprites', 'movingPictures', 'blockWorld', 'animatedFigures'];
/** Small, because only the script is timed, and there is no graphics card. */
const VIEWPORT_PX = { width: 320, height: 180 };
/** Other programs can only make a measurement longer, so the shortest of several is used. */
const MEASUREMENT_ROUNDS = 4;

/** Returns the milliseconds of script that one step of each scene takes. */
export async function timeScenes(): Promise<Readonly<Record<SceneName, number>>> {
  const script = await pageScript();
  const browser = await openBrowser();
  const bestTimes = {
    bareSprites: Infinity,
    movingPictures: Infinity,
    blockWorld: Infinity,
    animatedFigures: Infinity,
  };
  try {
    // The scenes take turns, so that a busy moment of the machine affects all of them.
    for (let round = 0; round < MEASUREMENT_ROUNDS; round++) {
      for (const scene of SCENE_NAMES) {
        const ms = await timeScene(scene, browser, script);
        bestTimes[scene] = Math.min(bestTimes[scene], ms);
      }
    }
  } finally {
    await browser.close();
  }
  return bestTimes;
}

async function pageScript(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ['build/bench/page.ts'],
    bundle: true,
    format: 'iife',
    globalName: 'bench',
    write: false,
  });
  return outputFiles[0]?.text ?? '';
}

async function timeScene(scene: SceneName, browser: Browser, script: string): Promise<number> {
  const page = await browser.newPage({ viewport: VIEWPORT_PX });
  page.on('pageerror', (error) => console.error(error));
  await page.setContent('<body style="margin:0;height:100vh"></body>');
  await page.addScriptTag({ content: script });
  const ms = await page.evaluate<number>(`bench.measureScene('${scene}')`);
  await page.close();
  return ms;
}
