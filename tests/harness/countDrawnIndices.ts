import type { Driver } from '#engine';
import type { GamePage } from './GamePage.ts';

/** A global of the page. Only functions that run in the page can use it. */
declare const driver: Driver;

/** Counts the triangle corners that WebGL draws for one frame of the game. */
export const countDrawnIndices = ({ page }: GamePage): Promise<number> =>
  page.evaluate(
    () =>
      new Promise((resolve) =>
        // At the start of an animation frame, `advance` draws immediately.
        requestAnimationFrame(() => {
          const webgl = WebGL2RenderingContext.prototype;
          const { drawElements } = webgl;
          let indexCount = 0;
          webgl.drawElements = function (mode, count, type, offset) {
            indexCount += count;
            drawElements.call(this, mode, count, type, offset);
          };
          driver.advance(0);
          webgl.drawElements = drawElements;
          resolve(indexCount);
        }),
      ),
  );
