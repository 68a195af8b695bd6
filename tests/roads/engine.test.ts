import sharp from 'sharp';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { closeBrowser, GamePage } from '#tests/harness/GamePage';
import type { Served } from '#tests/harness/serveScene';
import { serveScene } from '#tests/harness/serveScene';

let scene: Served;
let game: GamePage;

beforeAll(async () => {
  scene = await serveScene('tests/roads/scenes/boxes.ts');
});
afterEach(() => game.close());
afterAll(async () => {
  scene.close();
  await closeBrowser();
});

/** The colours of the page at these points, as 'red', 'green', 'blue' or 'none'. */
async function coloursAt(...points: readonly (readonly [x: number, y: number])[]): Promise<string[]> {
  const { data, info } = await sharp(await game.page.screenshot())
    .raw()
    .toBuffer({ resolveWithObject: true });
  const ratio = info.width / (game.page.viewportSize()?.width ?? 1);
  return points.map(([x, y]) => {
    const at = (Math.round(y * ratio) * info.width + Math.round(x * ratio)) * info.channels;
    const bright = ['red', 'green', 'blue'].filter((_, channel) => data[at + channel]! > 200);
    return bright.join() || 'none';
  });
}

test('draws sharply, clips turned windows, and shows of a wide layer what is in view', async () => {
  game = await GamePage.open(scene.url, { deviceScaleFactor: 2, viewport: { width: 640, height: 360 } });
  await game.call('advance', 50);
  // Half a page pixel on each side of the red corner's edge.
  expect(await coloursAt([49.5, 20], [50, 20])).toEqual(['red', 'none']);
  // The middle of the diamond, beside it, and where the outer window cuts it.
  const diamond = [
    [150, 130],
    [105, 105],
    [195, 105],
    [150, 199],
    [150, 202],
  ] as const;
  expect(await coloursAt(...diamond)).toEqual(['green', 'none', 'none', 'green', 'none']);
  expect(await coloursAt([325, 225], [25, 225])).toEqual(['blue', 'none']);
  await game.call('launch', '', 600 - 150_000, 700);
  await game.call('advance', 50);
  expect(await coloursAt([325, 225], [150, 130], [400, 130])).toEqual(['blue', 'none', 'green']);
  expect(game.errors).toEqual([]);
});
