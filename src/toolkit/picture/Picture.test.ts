/*
 * Tests how pictures and clips are laid out and played. A small package is registered once, when
 * the module loads, and the tests with `Picture` objects reach its items by URL. They compare the
 * drawn elements, the size or the frames over time with expected values, while the nine-slice test
 * calls `nineSliceQuads` directly with a picture of its own.
 */
import { expect, test, vi } from 'vitest';
import { runFor, stage } from '#engine';
import type { PictureData } from '../PackageData.ts';
import { UiPackage } from '../UiPackage.ts';
import { PackagePicture } from './PackagePicture.ts';
import { Picture } from './Picture.ts';
import { nineSliceQuads } from './quads.ts';

/** The size of all pictures and of the clip. */
const PICTURE_SIZE = { width: 40, height: 20 } as const;
/**
 * The package id `clippack` and the item id follow each other without a separator, so both must
 * match the package added below.
 */
const ICON_URL = 'ui://clippackicon';
const CLIP_URL = 'ui://clippackclip';

const pictureData: PictureData = {
  type: 'picture',
  name: 'face',
  ...PICTURE_SIZE,
  sheet: 0,
  frame: [0, 0, PICTURE_SIZE.width, PICTURE_SIZE.height],
};

const FRAME_MS = 50;
const frames = ['a', 'b', 'c', 'd'];
UiPackage.add('x/Clips', {
  id: 'clippack',
  name: 'Clips',
  sheets: [],
  resolution: 1,
  items: {
    ...Object.fromEntries(frames.map((id) => [id, { ...pictureData, name: id }])),
    clip: { type: 'clip', name: 'boom', ...PICTURE_SIZE, frames, interval: FRAME_MS },
    icon: { ...pictureData, name: 'icon' },
  },
});

test('a picture keeps its proportions in an object of another shape', () => {
  const icon = new Picture();
  icon.setSize(80, 80);

  icon.icon = ICON_URL;

  // The width is the tighter limit: 80 px wide gives a height of 40, centred between y = 20 and y
  // = 60.
  const drawnHeight = (80 * PICTURE_SIZE.height) / PICTURE_SIZE.width;
  const top = (80 - drawnHeight) / 2;
  expect(icon.elements).toMatchObject([
    { bounds: { minX: 0, minY: top, maxX: 80, maxY: top + drawnHeight } },
  ]);
});

test('a picture that fills upwards shows only its lower part', () => {
  const icon = new Picture({ fill: 'up' });
  icon.icon = ICON_URL;

  icon.fillAmount = 0.25;

  const { width, height } = PICTURE_SIZE;
  // A quarter of 20 px is 5 px, so the visible part starts at y = 15.
  const top = height * (1 - 0.25);
  const corners = [
    [0, top],
    [width, top],
    [width, height],
    [0, height],
  ];
  expect(icon.elements).toMatchObject([{ positions: Float32Array.from(corners.flat()) }]);
});

test('a clip plays the chosen frames the given number of times, then calls `done`', () => {
  const picture = new Picture();
  picture.icon = CLIP_URL;
  stage.addChild(picture);
  const done = vi.fn();

  picture.playClip({ from: 1, to: 2, times: 2, done });
  // Each frame is read before time moves on, so the first entry is the one that `playClip` shows
  // at once. Two plays of two frames last 4 × 50 = 200 ms; the fifth reading therefore comes after
  // the end.
  const shownFrames = Array.from({ length: 5 }, () => {
    const { frame } = picture;
    runFor(FRAME_MS);
    return frame;
  });

  // The last frame stays visible.
  expect(shownFrames).toEqual([1, 2, 1, 2, 2]);
  expect(picture.playing).toBe(false);
  expect(done).toHaveBeenCalledOnce();
  picture.dispose();
});

test('a picture object without a size gets the size of the animation that it shows', () => {
  const picture = new Picture();

  picture.icon = CLIP_URL;

  expect({ width: picture.width, height: picture.height }).toEqual(PICTURE_SIZE);
  picture.dispose();
});

test('nine-slice scaling keeps the size of the ends, and shortens them if there is too little space', () => {
  // A picture of 40 px, with ends of 10 px at the left and right.
  const picture = new PackagePicture({ ...pictureData, width: 40, edges: [10, 0, 10, 0] }, '', 1);
  const columnsFor = (objectWidth: number) => {
    const quads = nineSliceQuads(picture, objectWidth, PICTURE_SIZE.height);
    return quads.map(({ x, width, sourceX, sourceWidth }) => ({ x, width, sourceX, sourceWidth }));
  };

  // Only the middle stretches, from 20 to 80 px. Without edges at the top and bottom, there is a
  // single row.
  expect(columnsFor(100)).toEqual([
    { x: 0, width: 10, sourceX: 0, sourceWidth: 10 },
    { x: 10, width: 80, sourceX: 10, sourceWidth: 20 },
    { x: 90, width: 10, sourceX: 30, sourceWidth: 10 },
  ]);
  // Both ends shrink to 4 px and the middle disappears. The ends are cut rather than squeezed: the
  // right one keeps its outermost pixels, from 40 - 4 = 36.
  expect(columnsFor(8)).toEqual([
    { x: 0, width: 4, sourceX: 0, sourceWidth: 4 },
    { x: 4, width: 4, sourceX: 36, sourceWidth: 4 },
  ]);
});
