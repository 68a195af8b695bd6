// Runs in the browser. Each scene gets a page of its own, so that leftovers of other scenes don't slow it down.
import { loader, Screen } from '#engine';
import { animatedFigures } from './animatedFigures.ts';
import type { BenchScene } from './BenchScene.ts';
import { addBenchPackage, SHEET_URL } from './benchPackage.ts';
import { blockWorld } from './blockWorld.ts';
import { bareSprites, movingPictures } from './pictures.ts';
import { generatedFileSource } from './sheet.ts';

const BATCH_COUNT = 20;
const STEPS_PER_BATCH = 20;

const scenes = { bareSprites, movingPictures, blockWorld, animatedFigures };
export type SceneName = keyof typeof scenes;

/** Returns the milliseconds of script that one step of a scene takes, including drawing. */
export async function measureScene(name: SceneName): Promise<number> {
  loader.source = generatedFileSource;
  const screen = await Screen.open(document.body);
  screen.stopRealTime();
  await loadSheet();
  addBenchPackage();
  return measureStepMs(await scenes[name](screen));
}

function loadSheet(): Promise<unknown> {
  return new Promise((done) => loader.load([{ url: SHEET_URL, type: 'picture' }], { done }));
}

/** Returns the mean of the fastest batch, because it was disturbed least by other programs. */
function measureStepMs({ canvas, step }: BenchScene): number {
  const batchMeans = Array.from({ length: BATCH_COUNT }, (_, batch) => {
    let totalMs = 0;
    for (let i = 0; i < STEPS_PER_BATCH; i++) {
      const start = performance.now();
      step(batch * STEPS_PER_BATCH + i);
      totalMs += performance.now() - start;
      // Not part of the measured time, because the benchmark compares scripts and not graphics drivers.
      finishDrawing(canvas);
    }
    return totalMs / STEPS_PER_BATCH;
  });
  return Math.min(...batchMeans);
}

/** Waits until the graphics driver has drawn everything. Otherwise a full queue would slow down the next step. */
function finishDrawing(canvas: HTMLCanvasElement): void {
  const gl = canvas.getContext('webgl2');
  gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}
