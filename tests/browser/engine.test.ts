import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Server } from '#build/serve';
import type { Driver } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { serveScene } from '#tests/harness/serveScene';

/** A global of the page. Only functions that run in the page can use it. */
declare const driver: Driver;

/** A busy page may be notified of its new size several seconds late. */
const RESIZE_TIMEOUT = { timeout: 20_000 } as const;

const CANCEL_POINTER =
  "document.querySelector('canvas').dispatchEvent(new PointerEvent('pointercancel', { pointerType: 'mouse' }))";

let server: Server;
let url: string;
let game: GamePage;

beforeAll(async () => {
  server = await serveScene('tests/browser/scenes/boxes.ts');
  url = `${server.url}?driver`;
});
afterAll(() => server.close());

/** Returns the colours of the page at these points: 'red', 'green', 'blue' or 'none'. */
async function colorsAt(...points: readonly (readonly [x: number, y: number])[]): Promise<string[]> {
  const { data, info } = await sharp(await game.page.screenshot())
    .raw()
    .toBuffer({ resolveWithObject: true });
  const scale = info.width / (game.page.viewportSize()?.width ?? 1);
  return points.map(([x, y]) => {
    const offset = (Math.round(y * scale) * info.width + Math.round(x * scale)) * info.channels;
    const brightChannels = ['red', 'green', 'blue'].filter((_, channel) => data[offset + channel]! > 200);
    return brightChannels.join() || 'none';
  });
}

test('clipped, masked, filtered and scrolled objects are drawn correctly', async () => {
  game = await GamePage.open(url, { deviceScaleFactor: 2, viewport: { width: 640, height: 360 } });

  await game.callDriver('advance', 50);
  // The edge of the red corner is sharp: these are the two canvas pixels next to it.
  expect(await colorsAt([49.5, 20], [50, 20])).toEqual(['red', 'none']);
  // The letter is centred in its text field.
  expect(await colorsAt([199, 265])).toEqual(['red']);
  // A rotated square, clipped by its parent: its centre, points next to it, and points on both sides of the clipped edge.
  const diamondPoints = [
    [150, 130],
    [130, 101],
    [195, 105],
    [150, 199],
    [150, 202],
  ] as const;
  expect(await colorsAt(...diamondPoints)).toEqual(['green', 'none', 'none', 'green', 'none']);
  expect(await colorsAt([325, 225], [25, 225])).toEqual(['blue', 'none']);
  // The filtered box is clipped, too. Half of the masked box is visible.
  expect(await colorsAt([107, 107], [90, 90], [475, 25], [525, 25])).toEqual(['red', 'none', 'blue', 'none']);
  expect(await colorsAt([555, 155], [575, 155])).toEqual(['red', 'none']);

  await game.callDriver('launch', 'scroll');
  await game.callDriver('advance', 50);
  expect(await colorsAt([325, 225], [150, 130], [400, 130])).toEqual(['blue', 'none', 'green']);
  expect(await colorsAt([199, 265])).toEqual(['blue']);
  expect(await colorsAt([505, 155], [525, 155], [535, 155], [555, 155])).toEqual([
    'red',
    'red',
    'none',
    'none',
  ]);

  await game.callDriver('launch', 'take out');
  await game.callDriver('advance', 50);
  expect(await colorsAt([25, 225], [325, 225])).toEqual(['blue', 'blue']);
  expect(game.errors).toEqual([]);
});

test('input works, even after interruptions and resizes', async () => {
  game = await GamePage.open(url);

  await game.click('corner');
  await game.page.keyboard.down('a');
  expect(await game.callDriver('save')).toEqual({
    events: ['pointerDown', 'pointerUp', 'click'],
    isKeyDown: true,
    stageWidth: 1280,
  });

  // On a Mac, the browser sends no event for keys that are released while this one is held.
  await game.page.keyboard.press('Meta');
  expect(await game.callDriver('save')).toMatchObject({ isKeyDown: false });

  // If a phone is locked or the player swipes from the edge, the browser cancels the touch: this is not a click.
  for (const interruption of ["window.dispatchEvent(new Event('blur'))", CANCEL_POINTER]) {
    await game.page.mouse.down();
    await game.page.evaluate(interruption);
    expect(await game.callDriver('save')).toMatchObject({ events: ['pointerDown', 'pointerUp'] });
    await game.page.mouse.up();
  }

  const corner = () => game.callDriver('find', 'corner');
  await game.page.setViewportSize({ width: 1000, height: 500 });
  await expect.poll(corner, RESIZE_TIMEOUT).toMatchObject({ width: 500 / 7.2, touchable: true });
  // For a moment after the resize, the browser may lose clicks.
  const press = async () => {
    await game.click('corner');
    return game.callDriver('save');
  };
  await expect
    .poll(press, RESIZE_TIMEOUT)
    .toMatchObject({ events: ['pointerDown', 'pointerUp', 'click'], stageWidth: 1440 });

  // On a very wide screen, there are borders on the left and right.
  await game.page.setViewportSize({ width: 900, height: 360 });
  await expect.poll(corner, RESIZE_TIMEOUT).toMatchObject({ x: (900 - 800) / 2, y: 0, width: 50 });
  await game.callDriver('advance', 50);
  expect(await colorsAt([45, 20], [55, 20], [855, 20])).toEqual(['none', 'red', 'none']);

  // In a desktop window that is higher than wide, there are borders above and below.
  await game.page.setViewportSize({ width: 640, height: 800 });
  await expect.poll(corner, RESIZE_TIMEOUT).toMatchObject({ x: 0, y: (800 - 360) / 2, width: 50 });
});

test('the stage is rotated on a phone in portrait orientation', async () => {
  game = await GamePage.open(url, {
    viewport: { width: 360, height: 640 },
    hasTouch: true,
    isMobile: true,
  });

  await game.tap('corner');

  expect(await game.callDriver('save')).toMatchObject({
    events: ['pointerDown', 'pointerUp', 'click'],
    stageWidth: 1280,
  });
  // The stage's top left corner is at the top right of the page.
  expect(await colorsAt([340, 20], [20, 20], [340, 620])).toEqual(['red', 'none', 'none']);
});

test('a shape is still drawn after several minutes without changes', async () => {
  game = await GamePage.open(url, { viewport: { width: 640, height: 360 } });
  await game.callDriver('advance', 50);
  await game.page.clock.install();
  await game.page.clock.fastForward(200_000);
  await game.callDriver('advance', 50);

  // Another object changes, so the stage is drawn again.
  await game.callDriver('launch', 'take out');
  await game.page.clock.runFor(100);
  await game.callDriver('advance', 50);

  expect(await colorsAt([525, 325], [25, 225])).toEqual(['green', 'blue']);
});

test('the picture is the same after the WebGL context is lost and restored', async () => {
  game = await GamePage.open(url, { viewport: { width: 640, height: 360 } });
  const screenshotBefore = await game.takeScreenshot();

  await game.page.evaluate(async () => {
    const webgl = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    webgl?.loseContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
    driver.advance(50);
    webgl?.restoreContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
  });

  expect((await game.takeScreenshot()).equals(screenshotBefore)).toBe(true);
});
