import type { Driver } from '#engine';
import type { GamePage } from './GamePage.ts';

/** In the page only. */
declare const driver: Driver;

/** How much the graphics card gets for one picture of the game: corners of triangles. */
export const countDrawnIndices = ({ page }: GamePage): Promise<number> =>
  page.evaluate(
    () =>
      new Promise((done) =>
        // At the beginning of a frame it is drawn at once.
        requestAnimationFrame(() => {
          const card = WebGL2RenderingContext.prototype;
          const { drawElements } = card;
          let indices = 0;
          card.drawElements = function (mode, count, type, offset) {
            indices += count;
            drawElements.call(this, mode, count, type, offset);
          };
          driver.advance(0);
          card.drawElements = drawElements;
          done(indices);
        }),
      ),
  );
