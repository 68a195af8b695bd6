import { expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import type { PictureData } from '../PackageData.ts';
import { UiPackage } from '../UiPackage.ts';
import { PackagePicture } from './PackagePicture.ts';
import { Picture } from './Picture.ts';
import { nineSliceQuads } from './quads.ts';

const pictureData: PictureData = {
  type: 'picture',
  name: 'face',
  width: 40,
  height: 20,
  sheet: 0,
  frame: [0, 0, 40, 20],
  edges: [10, 0, 10, 0],
};

const frames = ['a', 'b', 'c', 'd'];
UiPackage.add('x/Clips', {
  id: 'clippack',
  name: 'Clips',
  sheets: [],
  resolution: 1,
  items: {
    ...Object.fromEntries(frames.map((id) => [id, { ...pictureData, name: id }])),
    clip: { type: 'clip', name: 'boom', width: 40, height: 20, frames, interval: 50 },
    icon: { ...pictureData, name: 'icon', edges: undefined },
  },
});

test('a picture keeps its proportions in an object of another shape', () => {
  const icon = new Picture();
  icon.setSize(80, 80);
  icon.icon = 'ui://clippackicon';
  expect(icon.elements).toMatchObject([{ bounds: { minX: 0, minY: 20, maxX: 80, maxY: 60 } }]);
  const mask = new Picture({ fill: 'up' });
  mask.icon = 'ui://clippackicon';
  mask.fillAmount = 0.25;
  expect(mask.elements).toMatchObject([{ positions: Float32Array.of(0, 15, 40, 15, 40, 20, 0, 20) }]);
});

test('a clip plays the chosen frames the given number of times, then calls `done`', () => {
  const picture = new Picture();
  picture.icon = 'ui://clippackclip';
  stage.addChild(picture);
  const shownFrames: number[] = [];
  let endCalls = 0;
  picture.playClip({ from: 1, to: 2, times: 2, done: () => endCalls++ });
  for (let i = 0; i < 5; i++) {
    shownFrames.push(picture.frame);
    runFor(50);
  }
  expect([shownFrames, endCalls, picture.playing]).toEqual([[1, 2, 1, 2, 2], 1, false]);
  expect([picture.width, picture.height]).toEqual([40, 20]);
  picture.dispose();
});

test('nine-slice scaling keeps the size of the ends, and shortens them if there is too little space', () => {
  const columns = (width: number) =>
    nineSliceQuads(new PackagePicture(pictureData, '', 1), width, 20).map((quad) => [
      quad.x,
      quad.width,
      quad.sourceX,
      quad.sourceWidth,
    ]);
  expect(columns(100)).toEqual([
    [0, 10, 0, 10],
    [10, 80, 10, 20],
    [90, 10, 30, 10],
  ]);
  expect(columns(8)).toEqual([
    [0, 4, 0, 4],
    [4, 4, 36, 4],
  ]);
});
