import { build } from 'esbuild';
import { openBrowser } from '../browser.ts';
import type { SceneName } from './page.ts';

const SCENE_NAMES: readonly SceneName[] = ['bareSprites', 'movingPictures', 'blockWorld', 'animatedFigures'];
/** Small, because only the script is timed, and there is no graphics card. */
const VIEWPORT_PX = { width: 320, height: 180 };
/** Other programs can only make a measurement longer, so the shortest of several is used. */
const MEASUREMENT_ROUNDS = 4;

/** Returns the milliseconds of script that one step of each scene takes. */
export async function timeScenes(): Promise<Readonly<Record<SceneName, number>>> {
  const { outputFiles } = await build({
    entryPoints: ['build/bench/page.ts'],
    bundle: true,
    format: 'iife',
    globalName: 'bench',
    write: false,
  });
  const script = outputFiles[0]?.text ?? '';
  const browser = await openBrowser();
  const timeScene = async (scene: SceneName): Promise<number> => {
    const page = await browser.newPage({ viewport: VIEWPORT_PX });
    page.on('pageerror', (error) => console.error(error));
    await page.setContent('<body style="margin:0;height:100vh"></body>');
    await page.addScriptTag({ content: script });
    const ms = await page.evaluate<number>(`bench.measureScene('${scene}')`);
    await page.close();
    return ms;
  };
  const bestTimes = {
    bareSprites: Infinity,
    movingPictures: Infinity,
    blockWorld: Infinity,
    animatedFigures: Infinity,
  };
  try {
    // The scenes take turns, so that a busy moment of the machine affects all of them.
    for (let round = 0; round < MEASUREMENT_ROUNDS; round++) {
      for (const scene of SCENE_NAMES) bestTimes[scene] = Math.min(bestTimes[scene], await timeScene(scene));
    }
  } finally {
    await browser.close();
  }
  return bestTimes;
}
