import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Server } from '#build/serve';
import type { Driver } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { serveScene } from '#tests/harness/serveScene';

/** In the page only. */
declare const driver: Driver;

/** A page hears of its new size a little later, a busy one much later. */
const WITHIN = { timeout: 20_000 } as const;

const CANCEL =
  "document.querySelector('canvas').dispatchEvent(new PointerEvent('pointercancel', { pointerType: 'mouse' }))";

let server: Server;
let url: string;
let game: GamePage;

beforeAll(async () => {
  server = await serveScene('tests/roads/scenes/boxes.ts');
  url = `${server.url}?driver`;
});
afterAll(() => server.close());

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
  game = await GamePage.open(url, { deviceScaleFactor: 2, viewport: { width: 640, height: 360 } });
  await game.callDriver('advance', 50);
  // Half a page pixel on each side of the red corner's edge.
  expect(await coloursAt([49.5, 20], [50, 20])).toEqual(['red', 'none']);
  // A letter in the middle of its place.
  expect(await coloursAt([199, 265])).toEqual(['red']);
  // The middle of the diamond, beside it, and where the outer window cuts it.
  const diamond = [
    [150, 130],
    [130, 101],
    [195, 105],
    [150, 199],
    [150, 202],
  ] as const;
  expect(await coloursAt(...diamond)).toEqual(['green', 'none', 'none', 'green', 'none']);
  expect(await coloursAt([325, 225], [25, 225])).toEqual(['blue', 'none']);
  // The filtered box is cut as well; the masked one is there by half.
  expect(await coloursAt([107, 107], [90, 90], [475, 25], [525, 25])).toEqual([
    'red',
    'none',
    'blue',
    'none',
  ]);
  expect(await coloursAt([555, 155], [575, 155])).toEqual(['red', 'none']);
  await game.callDriver('launch', 'scroll');
  await game.callDriver('advance', 50);
  expect(await coloursAt([325, 225], [150, 130], [400, 130])).toEqual(['blue', 'none', 'green']);
  expect(await coloursAt([199, 265])).toEqual(['blue']);
  expect(await coloursAt([505, 155], [525, 155], [535, 155], [555, 155])).toEqual([
    'red',
    'red',
    'none',
    'none',
  ]);
  await game.callDriver('launch', 'take out');
  await game.callDriver('advance', 50);
  expect(await coloursAt([25, 225], [325, 225])).toEqual(['blue', 'blue']);
  expect(game.errors).toEqual([]);
});

test('hears mouse and keys, also when the page has another size', async () => {
  game = await GamePage.open(url);
  await game.click('corner');
  await game.page.keyboard.down('a');
  expect(await game.callDriver('save')).toEqual({
    heard: ['pointerDown', 'pointerUp', 'click'],
    keys: true,
    width: 1280,
  });
  // On a Mac nobody hears of a key that is let go while this one is held.
  await game.page.keyboard.press('Meta');
  expect(await game.callDriver('save')).toMatchObject({ keys: false });
  // A phone that locks, or a swipe from the edge, takes the finger away.
  for (const taken of ["window.dispatchEvent(new Event('blur'))", CANCEL]) {
    await game.page.mouse.down();
    await game.page.evaluate(taken);
    expect(await game.callDriver('save')).toMatchObject({ heard: ['pointerDown', 'pointerUp'] });
    await game.page.mouse.up();
  }
  const corner = () => game.callDriver('find', 'corner');
  await game.page.setViewportSize({ width: 1000, height: 500 });
  await expect.poll(corner, WITHIN).toMatchObject({ width: 500 / 7.2, touchable: true });
  // For a moment the browser still loses presses on a page of a new size.
  const press = async () => {
    await game.click('corner');
    return game.callDriver('save');
  };
  await expect
    .poll(press, WITHIN)
    .toMatchObject({ heard: ['pointerDown', 'pointerUp', 'click'], width: 1440 });
  // A very wide screen has a rim at its sides.
  await game.page.setViewportSize({ width: 900, height: 360 });
  await expect.poll(corner, WITHIN).toMatchObject({ x: (900 - 800) / 2, y: 0, width: 50 });
  await game.callDriver('advance', 50);
  expect(await coloursAt([45, 20], [55, 20], [855, 20])).toEqual(['none', 'red', 'none']);
  // An upright window on a desk has one above and below.
  await game.page.setViewportSize({ width: 640, height: 800 });
  await expect.poll(corner, WITHIN).toMatchObject({ x: 0, y: (800 - 360) / 2, width: 50 });
});

test('turns the stage on an upright phone, for eyes and fingers', async () => {
  game = await GamePage.open(url, {
    viewport: { width: 360, height: 640 },
    hasTouch: true,
    isMobile: true,
  });
  await game.tap('corner');
  expect(await game.callDriver('save')).toMatchObject({
    heard: ['pointerDown', 'pointerUp', 'click'],
    width: 1280,
  });
  // The stage's top left corner is at the top right of the page.
  expect(await coloursAt([340, 20], [20, 20], [340, 620])).toEqual(['red', 'none', 'none']);
});

test('still shows a drawn form after minutes', async () => {
  game = await GamePage.open(url, { viewport: { width: 640, height: 360 } });
  await game.callDriver('advance', 50);
  await game.page.clock.install();
  await game.page.clock.fastForward(200_000);
  await game.callDriver('advance', 50);
  // Something else changes.
  await game.callDriver('launch', 'take out');
  await game.page.clock.runFor(100);
  await game.callDriver('advance', 50);
  expect(await coloursAt([525, 325], [25, 225])).toEqual(['green', 'blue']);
});

test('shows all that it showed after the graphics card was lost', async () => {
  game = await GamePage.open(url, { viewport: { width: 640, height: 360 } });
  const before = await game.takeScreenshot();
  await game.page.evaluate(async () => {
    const card = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    card?.loseContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
    driver.advance(50);
    card?.restoreContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
  expect((await game.takeScreenshot()).equals(before)).toBe(true);
});
