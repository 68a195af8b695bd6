import type { PicturePart } from '../PackageData.ts';
import type { PackagePicture } from './PackagePicture.ts';
import type { Mesh } from './quads.ts';

type Fill = NonNullable<PicturePart['fill']>;
type Corner = readonly [x: number, y: number];

/** The outline of the filled part of a unit square, convex as seen from its first corner. */
function outline(fill: Fill, amount: number): Corner[] {
  switch (fill) {
    case 'right':
      return rectangle(0, 0, amount, 1);
    case 'left':
      return rectangle(1 - amount, 0, 1, 1);
    case 'down':
      return rectangle(0, 0, 1, amount);
    case 'up':
      return rectangle(0, 1 - amount, 1, 1);
    case 'clockwise':
      return sector(amount);
    case 'counterclockwise':
      return sector(amount).map(([x, y]) => [1 - x, y]);
  }
}

function rectangle(left: number, top: number, right: number, bottom: number): Corner[] {
  return [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ];
}

/** From the middle to the top and around, over the corners on the way, to where the hand stands. */
function sector(amount: number): Corner[] {
  const corners: [turn: number, corner: Corner][] = [
    [0.125, [1, 0]],
    [0.375, [1, 1]],
    [0.625, [0, 1]],
    [0.875, [0, 0]],
  ];
  const angle = amount * Math.PI * 2;
  const [x, y] = [Math.sin(angle), -Math.cos(angle)];
  const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  const passed = corners.filter(([turn]) => turn < amount).map(([, corner]) => corner);
  return [[0.5, 0.5], [0.5, 0], ...passed, [0.5 + x * reach, 0.5 + y * reach]];
}

/** The filled part of a picture, stretched to a size. */
export function filledShape(
  picture: PackagePicture,
  width: number,
  height: number,
  fill: Fill,
  amount: number,
): Mesh {
  const corners = outline(fill, amount);
  const { frame, source } = picture.texture;
  const area = picture.visibleArea;
  const [scaleX, scaleY] = [width / picture.data.width, height / picture.data.height];
  return {
    positions: new Float32Array(
      corners.flatMap(([x, y]) => [(area.x + x * area.width) * scaleX, (area.y + y * area.height) * scaleY]),
    ),
    uvs: new Float32Array(
      corners.flatMap(([x, y]) => [
        (frame.x + x * frame.width) / source.width,
        (frame.y + y * frame.height) / source.height,
      ]),
    ),
    indices: new Uint16Array(corners.slice(2).flatMap((_, i) => [0, i + 1, i + 2])),
  };
}
