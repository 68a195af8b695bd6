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

/** Draws the stage on a page of half its size, and compares the colours at these points of the stage. */
async function expectStageColors(
  points: readonly (readonly [place: string, x: number, y: number, color: string])[],
): Promise<void> {
  await game.callDriver('advance', 50);
  const colors = await colorsAt(...points.map(([, x, y]) => [x / 2, y / 2] as const));

  const colorsByPlace = Object.fromEntries(points.map(([place], i) => [place, colors[i]]));
  expect(colorsByPlace).toEqual(Object.fromEntries(points.map(([place, , , color]) => [place, color])));
}

test('clipped, masked and filtered objects are drawn correctly, also after they have moved', async () => {
  game = await GamePage.open(url, { deviceScaleFactor: 2, viewport: { width: 640, height: 360 } });

  await expectStageColors([
    ['last pixel of the red corner', 99, 40, 'red'],
    ['first pixel beside the red corner', 100, 40, 'none'],
    ['middle of the text field with the letter', 398, 530, 'red'],
    ['centre of the rotated square', 300, 260, 'green'],
    ['left of the upper tip of the rotated square', 260, 202, 'none'],
    ['right of the upper tip of the rotated square', 390, 210, 'none'],
    ['rotated square, above the edge that clips it', 300, 398, 'green'],
    ['rotated square, below the edge that clips it', 300, 404, 'none'],
    ['visible box of the wide layer', 650, 450, 'blue'],
    ['empty place on the left', 50, 450, 'none'],
    ['filtered box, inside its container', 214, 214, 'red'],
    ['filtered box, outside its container', 180, 180, 'none'],
    ['visible half of the masked box', 950, 50, 'blue'],
    ['hidden half of the masked box', 1050, 50, 'none'],
    ['container of many boxes', 1110, 310, 'red'],
    ['right of the container of many boxes', 1150, 310, 'none'],
  ]);

  await game.callDriver('launch', 'scroll');
  await expectStageColors([
    ['another box of the wide layer', 650, 450, 'blue'],
    ['old position of the rotated square', 300, 260, 'none'],
    ['new position of the rotated square', 800, 260, 'green'],
    ['letter in its new colour', 398, 530, 'blue'],
    ['left part of the wider container of many boxes', 1010, 310, 'red'],
    ['right part of the wider container of many boxes', 1050, 310, 'red'],
    ['right of the wider container of many boxes', 1070, 310, 'none'],
    ['old position of the container of many boxes', 1110, 310, 'none'],
  ]);

  await game.callDriver('launch', 'take out');
  await expectStageColors([
    ['box that was taken out of the wide layer', 50, 450, 'blue'],
    ['box that is still in the wide layer', 650, 450, 'blue'],
  ]);
  expect(game.errors).toEqual([]);
});

test('a held key counts as released after the Meta key was pressed', async () => {
  game = await GamePage.open(url);
  // The page receives keys as soon as the stage is open.
  await game.waitFor('corner');
  await game.page.keyboard.down('a');
  expect(await game.callDriver('save')).toMatchObject({ isKeyDown: true });

  // On a Mac, the browser sends no event for keys that are released while this one is held.
  await game.page.keyboard.press('Meta');

  expect(await game.callDriver('save')).toMatchObject({ isKeyDown: false });
});

test('a press ends without a click when the browser interrupts it', async () => {
  game = await GamePage.open(url);
  await game.click('corner');
  expect(await game.callDriver('save')).toMatchObject({ events: ['pointerDown', 'pointerUp', 'click'] });

  // This happens when a phone is locked or the player swipes from the edge.
  for (const interruption of ["window.dispatchEvent(new Event('blur'))", CANCEL_POINTER]) {
    await game.page.mouse.down();
    await game.page.evaluate(interruption);
    expect(await game.callDriver('save')).toMatchObject({ events: ['pointerDown', 'pointerUp'] });

    await game.page.mouse.up();
    expect(await game.callDriver('save')).toMatchObject({ events: [] });
  }
});

test('the stage fits the page after a resize, and can still be clicked', async () => {
  game = await GamePage.open(url);
  const cornerOnPage = () => game.callDriver('find', 'corner');
  const clickCorner = async () => {
    await game.click('corner');
    return game.callDriver('save');
  };
  expect(await clickCorner()).toMatchObject({ stageWidth: 1280 });

  // The stage is always 720 high, and the corner is a square of 100.
  await game.page.setViewportSize({ width: 1000, height: 500 });
  await expect
    .poll(cornerOnPage, RESIZE_TIMEOUT)
    .toMatchObject({ width: (100 * 500) / 720, touchable: true });
  // For a moment after the resize, the browser may lose clicks.
  await expect
    .poll(clickCorner, RESIZE_TIMEOUT)
    .toMatchObject({ events: ['pointerDown', 'pointerUp', 'click'], stageWidth: (1000 * 720) / 500 });
});

test('a very wide or high page has borders around the stage', async () => {
  game = await GamePage.open(url);
  const cornerOnPage = () => game.callDriver('find', 'corner');

  const widestStage = { width: 800, height: 360 };
  await game.page.setViewportSize({ width: 900, height: widestStage.height });
  const leftBorder = (900 - widestStage.width) / 2;
  await expect.poll(cornerOnPage, RESIZE_TIMEOUT).toMatchObject({ x: leftBorder, y: 0, width: 50 });
  await game.callDriver('advance', 50);
  const [inLeftBorder, inCorner, inRightBorder] = await colorsAt(
    [leftBorder - 5, 20],
    [leftBorder + 5, 20],
    [900 - leftBorder + 5, 20],
  );
  expect({ inLeftBorder, inCorner, inRightBorder }).toEqual({
    inLeftBorder: 'none',
    inCorner: 'red',
    inRightBorder: 'none',
  });

  const highestStage = { width: 640, height: 360 };
  await game.page.setViewportSize({ width: highestStage.width, height: 800 });
  const topBorder = (800 - highestStage.height) / 2;
  await expect.poll(cornerOnPage, RESIZE_TIMEOUT).toMatchObject({ x: 0, y: topBorder, width: 50 });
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
  const [topRight, topLeft, bottomRight] = await colorsAt([340, 20], [20, 20], [340, 620]);
  expect({ topRight, topLeft, bottomRight }).toEqual({
    topRight: 'red',
    topLeft: 'none',
    bottomRight: 'none',
  });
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

  await expectStageColors([
    ['shape that has not changed', 1050, 650, 'green'],
    ['box that was taken out of the wide layer', 50, 450, 'blue'],
  ]);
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
