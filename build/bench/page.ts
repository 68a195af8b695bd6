// Runs in the browser, one scene for each page, so that none is slowed down by the traces of another.
import { loader, Screen } from '#engine';
import { blockWorld } from './blockWorld.ts';
import { addContent, SHEET } from './content.ts';
import { figures } from './figures.ts';
import { bareSprites, movingPictures } from './pictures.ts';
import type { Scene } from './Scene.ts';
import { drawnFiles } from './sheet.ts';

const BATCHES = 20;
const BATCH_STEPS = 20;

const scenes = { bareSprites, movingPictures, blockWorld, figures };
export type SceneName = keyof typeof scenes;

/** Milliseconds of script for one step of a scene and its drawing. */
export async function run(name: SceneName): Promise<number> {
  loader.source = drawnFiles;
  const screen = await Screen.open(document.body);
  screen.stopRealTime();
  await new Promise<void>((done) => loader.load([{ url: SHEET, type: 'picture' }], { done: () => done() }));
  addContent();
  return time(await scenes[name](screen));
}

/** The mean of the batch of steps that the rest of the machine disturbed least. */
function time({ canvas, step }: Scene): number {
  const means = Array.from({ length: BATCHES }, (_, batch) => {
    let spent = 0;
    for (let i = 0; i < BATCH_STEPS; i++) {
      const start = performance.now();
      step(batch * BATCH_STEPS + i);
      spent += performance.now() - start;
      finishDrawing(canvas);
    }
    return spent / BATCH_STEPS;
  });
  return Math.min(...means);
}

/** Waits for the drawing, which happens elsewhere: a full queue would hold up the next step. */
function finishDrawing(canvas: HTMLCanvasElement): void {
  const card = canvas.getContext('webgl2');
  card?.readPixels(0, 0, 1, 1, card.RGBA, card.UNSIGNED_BYTE, new Uint8Array(4));
}
