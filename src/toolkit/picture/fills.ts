import type { PicturePart } from '../PackageData.ts';
import type { PackagePicture } from './PackagePicture.ts';
import type { Mesh } from './quads.ts';

type FillDirection = NonNullable<PicturePart['fill']>;
type Corner = readonly [x: number, y: number];

/** Returns the outline of the filled part of a square from (0, 0) to (1, 1). `amount` is the share that is filled. */
function filledPartOutline(fillDirection: FillDirection, amount: number): Corner[] {
  switch (fillDirection) {
    case 'right':
      return rectangle(0, 0, amount, 1);
    case 'left':
      return rectangle(1 - amount, 0, 1, 1);
    case 'down':
      return rectangle(0, 0, 1, amount);
    case 'up':
      return rectangle(0, 1 - amount, 1, 1);
    case 'clockwise':
      return sectorPassedByClockHand(amount);
    case 'counterclockwise':
      return sectorPassedByClockHand(amount).map(([x, y]) => [1 - x, y]);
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

/** The corners of the square. A clock hand points at each of them after this fraction of a turn. */
const SQUARE_CORNERS: readonly { readonly passedAt: number; readonly corner: Corner }[] = [
  { passedAt: 0.125, corner: [1, 0] },
  { passedAt: 0.375, corner: [1, 1] },
  { passedAt: 0.625, corner: [0, 1] },
  { passedAt: 0.875, corner: [0, 0] },
];

/**
 * Returns the part of the square that a clock hand has passed, starting at 12 o'clock. `turn` is how far it has turned,
 * from 0 to 1 for a full circle.
 */
function sectorPassedByClockHand(turn: number): Corner[] {
  const center: Corner = [0.5, 0.5];
  const top: Corner = [0.5, 0];
  const passedCorners = SQUARE_CORNERS.filter(({ passedAt }) => passedAt < turn).map(({ corner }) => corner);
  return [center, top, ...passedCorners, clockHandTipAt(turn)];
}

/** Returns the point on the edge of the square at which the clock hand points. */
function clockHandTipAt(turn: number): Corner {
  const angle = turn * Math.PI * 2;
  const [x, y] = [Math.sin(angle), -Math.cos(angle)];
  // Every edge is 0.5 away from the centre, either horizontally or vertically.
  const length = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  return [0.5 + x * length, 0.5 + y * length];
}

/** Returns a mesh of the filled part of a picture that is stretched to a size. */
export function filledPartMesh(
  picture: PackagePicture,
  width: number,
  height: number,
  fillDirection: FillDirection,
  amount: number,
): Mesh {
  const corners = filledPartOutline(fillDirection, amount);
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
    // The triangles from the first corner to each pair of neighbouring corners fill the outline.
    indices: new Uint16Array(corners.slice(2).flatMap((_, i) => [0, i + 1, i + 2])),
  };
}
