import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Server } from '#build/serve';
import type { Driver, FoundObject } from '#engine';
import { GamePage } from '#tests/harness/GamePage';
import { serveScene } from '#tests/harness/serveScene';
import type { Area } from './scenes/areas.ts';
import {
  CLIP,
  CLIP_SHIFT_X,
  CORNER,
  CROWDED_CLIP,
  FILTERED_BOX,
  LAYER_BOX,
  LETTER,
  MASKED_BOX,
  MOVE_OBJECTS,
  MOVED_CROWDED_CLIP,
  SHAPE,
  SQUARE_TIP,
  TAKE_BOX_OUT,
  TAKEN_OUT_BOX,
} from './scenes/areas.ts';

/** A global of the page. Only functions that run in the page can use it. */
declare const driver: Driver;

/** A busy page may be notified of its new size several seconds late. */
const RESIZE_TIMEOUT = { timeout: 20_000 } as const;

/** Code for the page: the two ways in which a browser interrupts a press. */
const LOSE_FOCUS = "window.dispatchEvent(new Event('blur'))";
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

/** A point of the stage. */
type Point = readonly [x: number, y: number];

const middleOf = ({ x, y, width, height }: Area): Point => [x + width / 2, y + height / 2];
/** Returns a point this far to the right of an area. With a negative distance, the point is inside. */
const rightOf = ({ x, y, width, height }: Area, distance: number): Point => [
  x + width + distance,
  y + height / 2,
];

const drawStage = () => game.callDriver('advance', 50);

/** Draws the stage on a page of half its size, and compares the colours at these points of the stage. */
async function expectStageColors(
  expected: readonly (readonly [place: string, point: Point, color: string])[],
): Promise<void> {
  await drawStage();
  const colors = await colorsAt(...expected.map(([, [x, y]]) => [x / 2, y / 2] as const));

  const colorsByPlace = Object.fromEntries(expected.map(([place], i) => [place, colors[i]]));
  expect(colorsByPlace).toEqual(Object.fromEntries(expected.map(([place, , color]) => [place, color])));
}

/** A point of the stage, with its colours before and after `MOVE_OBJECTS`. */
type PointWithColors = readonly [place: string, point: Point, before: string, after: string];

/** The square is rotated by 45 degrees, in a container that cuts off its lower part. The container moves to the right. */
const SQUARE: readonly PointWithColors[] = [
  ['square, below its upper tip', [SQUARE_TIP.x, SQUARE_TIP.y + 60], 'green', 'none'],
  ['square, after the move', [SQUARE_TIP.x + CLIP_SHIFT_X, SQUARE_TIP.y + 60], 'none', 'green'],
  ['left of its upper tip', [SQUARE_TIP.x - 40, SQUARE_TIP.y + 2], 'none', 'none'],
  ['right of its upper tip', [SQUARE_TIP.x + 90, SQUARE_TIP.y + 10], 'none', 'none'],
  ['square, inside the container', [SQUARE_TIP.x, CLIP.y + CLIP.height - 2], 'green', 'none'],
  ['square, below the container', [SQUARE_TIP.x, CLIP.y + CLIP.height + 4], 'none', 'none'],
];

/** A small container is full of boxes that are wider than itself. It moves to the left and gets wider. */
const CROWD: readonly PointWithColors[] = [
  ['crowd', middleOf(CROWDED_CLIP), 'red', 'none'],
  ['right of the crowd', rightOf(CROWDED_CLIP, 10), 'none', 'none'],
  ['moved crowd, left part', [MOVED_CROWDED_CLIP.x + 10, MOVED_CROWDED_CLIP.y + 10], 'none', 'red'],
  ['moved crowd, right part', rightOf(MOVED_CROWDED_CLIP, -10), 'none', 'red'],
  ['right of the moved crowd', rightOf(MOVED_CROWDED_CLIP, 10), 'none', 'none'],
];

const MASK_AND_FILTER: readonly PointWithColors[] = [
  ['last pixel of the corner box', rightOf(CORNER, -1), 'red', 'red'],
  ['first pixel beside the corner box', rightOf(CORNER, 0), 'none', 'none'],
  ['left half of the masked box', [MASKED_BOX.x + 50, MASKED_BOX.y + 50], 'blue', 'blue'],
  ['right half of the masked box', rightOf(MASKED_BOX, -50), 'none', 'none'],
  // This box moves with the container of the square.
  ['green box that a filter turns red', [CLIP.x + 14, CLIP.y + 14], 'red', 'none'],
  ['filtered box, outside the container', [FILTERED_BOX.x + 30, FILTERED_BOX.y + 30], 'none', 'none'],
];

const LETTER_AND_LAYER: readonly PointWithColors[] = [
  ['letter, which changes its colour', middleOf(LETTER), 'red', 'blue'],
  // The layer is scrolled so far that another one of its boxes is here.
  ['box of the layer', middleOf(LAYER_BOX), 'blue', 'blue'],
  ['place without a box', middleOf(TAKEN_OUT_BOX), 'none', 'none'],
];

// One test for all objects, because opening a page and taking screenshots takes long.
test('objects are drawn in the right place and colour, also after they have moved', async () => {
  const points = [...SQUARE, ...CROWD, ...MASK_AND_FILTER, ...LETTER_AND_LAYER];
  // On this page, each unit of the stage is one pixel.
  game = await GamePage.open(url, { deviceScaleFactor: 2, viewport: { width: 640, height: 360 } });

  await expectStageColors(points.map(([place, point, before]) => [place, point, before]));

  await game.callDriver('launch', MOVE_OBJECTS);
  await expectStageColors(points.map(([place, point, _before, after]) => [place, point, after]));

  // A box from the invisible part of the layer appears as soon as it is in a visible place.
  await game.callDriver('launch', TAKE_BOX_OUT);
  await expectStageColors([
    ['box that was taken out of the layer', middleOf(TAKEN_OUT_BOX), 'blue'],
    ['box that is still in the layer', middleOf(LAYER_BOX), 'blue'],
  ]);
  expect(game.errors).toEqual([]);
});

/** Returns what the scene knows: the pointer events since the last call, whether the key A is down, and the stage's width. */
const sceneState = () => game.callDriver('save');
const CLICK_EVENTS = ['pointerDown', 'pointerUp', 'click'];

test('a held key counts as released after the Meta key was pressed', async () => {
  game = await GamePage.open(url);
  // The page receives keys as soon as the stage is open.
  await game.waitFor('corner');
  await game.page.keyboard.down('a');
  expect(await sceneState()).toMatchObject({ isKeyDown: true });

  // On a Mac, the browser sends no event for keys that are released while this one is held.
  await game.page.keyboard.press('Meta');

  expect(await sceneState()).toMatchObject({ isKeyDown: false });
});

test('a press ends without a click when the browser interrupts it', async () => {
  game = await GamePage.open(url);
  await game.click('corner');
  expect(await sceneState()).toMatchObject({ events: CLICK_EVENTS });

  // This happens when a phone is locked or the player swipes from the edge.
  for (const interruption of [LOSE_FOCUS, CANCEL_POINTER]) {
    await game.page.mouse.down();
    await game.page.evaluate(interruption);
    expect(await sceneState()).toMatchObject({ events: ['pointerDown', 'pointerUp'] });

    await game.page.mouse.up();
    expect(await sceneState()).toMatchObject({ events: [] });
  }
});

/** Waits until the red box in the upper left corner of the stage has this position and size on the page. */
const waitForCorner = (expected: Partial<FoundObject>) =>
  expect.poll(() => game.callDriver('find', 'corner'), RESIZE_TIMEOUT).toMatchObject(expected);

test('the stage fits the page after a resize, and can still be clicked', async () => {
  game = await GamePage.open(url);
  const clickCorner = async () => {
    await game.click('corner');
    return sceneState();
  };
  expect(await clickCorner()).toMatchObject({ stageWidth: 1280 });

  const newSize = { width: 1000, height: 500 };
  await game.page.setViewportSize(newSize);

  // The stage is always 720 units high.
  const scale = newSize.height / 720;
  await waitForCorner({ width: CORNER.width * scale, canBePressed: true });
  // For a moment after the resize, the browser may lose clicks.
  await expect
    .poll(clickCorner, RESIZE_TIMEOUT)
    .toMatchObject({ events: CLICK_EVENTS, stageWidth: newSize.width / scale });
});

test('a very wide or high page has borders around the stage', async () => {
  game = await GamePage.open(url);

  // On both pages, the stage is drawn at half its size.
  const widestStage = { width: 800, height: 360 };
  const widePage = { width: 900, height: widestStage.height };
  const leftBorder = (widePage.width - widestStage.width) / 2;
  await game.page.setViewportSize(widePage);
  await waitForCorner({ x: leftBorder, y: 0, width: CORNER.width / 2 });
  await drawStage();
  const [inLeftBorder, inCorner, inRightBorder] = await colorsAt(
    [leftBorder - 5, 20],
    [leftBorder + 5, 20],
    [widePage.width - leftBorder + 5, 20],
  );
  expect({ inLeftBorder, inCorner, inRightBorder }).toEqual({
    inLeftBorder: 'none',
    inCorner: 'red',
    inRightBorder: 'none',
  });

  const highestStage = { width: 640, height: 360 };
  const highPage = { width: highestStage.width, height: 800 };
  const topBorder = (highPage.height - highestStage.height) / 2;
  await game.page.setViewportSize(highPage);
  await waitForCorner({ x: 0, y: topBorder, width: CORNER.width / 2 });
});

test('the stage is rotated on a phone in portrait orientation', async () => {
  game = await GamePage.open(url, {
    viewport: { width: 360, height: 640 },
    hasTouch: true,
    isMobile: true,
  });

  await game.tap('corner');

  expect(await sceneState()).toMatchObject({
    events: CLICK_EVENTS,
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
  await drawStage();
  await game.page.clock.install();

  // The renderer takes shapes for unused if they have not changed for a minute.
  await game.page.clock.fastForward(200_000);
  await drawStage();
  // The stage is drawn again, because another object changes. Meanwhile, the renderer removes unused shapes.
  await game.callDriver('launch', TAKE_BOX_OUT);
  await game.page.clock.runFor(100);

  await expectStageColors([
    ['shape that has not changed', middleOf(SHAPE), 'green'],
    ['box that has changed', middleOf(TAKEN_OUT_BOX), 'blue'],
  ]);
});

/** Takes the graphics context away, as browsers do when they need memory, and gives it back after a failed frame. */
async function loseAndRestoreWebGl(): Promise<void> {
  await game.page.evaluate(async () => {
    const webgl = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    webgl?.loseContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
    driver.advance(50);
    webgl?.restoreContext();
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
}

test('the picture is the same after the WebGL context is lost and restored', async () => {
  game = await GamePage.open(url, { viewport: { width: 640, height: 360 } });
  const screenshotBefore = await game.takeScreenshot();

  await loseAndRestoreWebGl();

  expect((await game.takeScreenshot()).equals(screenshotBefore)).toBe(true);
});
