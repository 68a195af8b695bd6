/*
 * Tests drawings at two levels. The first tests build whole `Drawing` objects and probe single
 * points, so path parsing, line joins and piece offsets all take part. The last one groups plain
 * `ColoredPath` lists and compares the resulting draw order with the original one.
 */
import { expect, test } from 'vitest';
import type { StyledPathData } from '#toolkit';
import { Shape } from '#toolkit';
import type { ColoredPath } from './ColoredPath.ts';
import { toColoredPaths } from './ColoredPath.ts';
import { Drawing } from './Drawing.ts';
import { groupIntoPieces } from './groupIntoPieces.ts';

/**
 * The pen of a piece draws relative to the position of the piece, so the point is shifted before
 * the check.
 */
const isDrawn = (paths: readonly StyledPathData[], x: number, y: number): boolean =>
  new Drawing(paths).children.some(
    (piece) => piece instanceof Shape && piece.pen.containsPoint({ x: x - piece.x, y: y - piece.y }),
  );

test.each<
  [description: string, path: StyledPathData, inside: [x: number, y: number], outside: [x: number, y: number]]
>([
  ['an area', ['M10 10 L90 10 L50 60 Z', 0xff9e4a], [50, 30], [12, 50]],
  ['the line around an area', ['M10 10 H90 V60 H10 Z', 0xff9e4a, 0, 8], [50, 7], [50, 5]],
  ['the round end of a line', ['M100 100 H200', null, 0, 40], [83, 100], [84, 84]],
  ['the round corner of a line', ['M100 100 H200 V200', null, 0, 40], [213, 87], [217, 83]],
  [
    'the round corner where a line closes',
    ['M100 100 H200 V200 H100 V100 Z', null, 0, 40],
    [87, 87],
    [83, 83],
  ],
])('%s covers a point inside, but not a point just outside', (_, path, inside, outside) => {
  expect(isDrawn([path], ...inside)).toBe(true);
  expect(isDrawn([path], ...outside)).toBe(false);
});

/** Creates triangles of many sizes, scattered over an area of 5000 × 3000 px. */
function scatteredTriangles(count: number): ColoredPath[] {
  const triangles = Array.from({ length: count }, (_, i): StyledPathData => {
    // Remainders scatter the values, yet they are the same in every run.
    const [x, y] = [(i * 3777) % 5000, (i * 2311) % 3000];
    const [width, height] = [10 + ((i * 577) % 900), 10 + ((i * 331) % 300)];
    return [`M${x} ${y} h${width} v${height} z`, 0xffffff];
  });
  return triangles.flatMap(toColoredPaths);
}

interface Overlap {
  readonly lower: ColoredPath;
  readonly upper: ColoredPath;
}

/** Returns all pairs of paths that overlap. The upper path is drawn later. */
function overlapsOf(paths: readonly ColoredPath[]): Overlap[] {
  return paths.flatMap((upper, i) => {
    const pathsBelow = paths.slice(0, i);
    const overlappedPaths = pathsBelow.filter((lower) => lower.bounds.intersects(upper.bounds));
    return overlappedPaths.map((lower) => ({ lower, upper }));
  });
}

test('a large drawing is split into few small pieces without changing which paths cover others', () => {
  const paths = scatteredTriangles(300);

  const pieces = groupIntoPieces(paths);

  expect(pieces.length).toBeLessThan(paths.length / 2);
  const screenArea = 1280 * 720;
  for (const { bounds } of pieces) expect(bounds.width * bounds.height).toBeLessThan(screenArea);

  const drawOrder = pieces.flatMap((piece) => piece.paths);
  // Must hold for the next check to mean anything: `indexOf` gives -1 for a lost lower path, which
  // would not count as reversed.
  expect(drawOrder).toHaveLength(paths.length);
  const isReversed = ({ lower, upper }: Overlap) => drawOrder.indexOf(lower) > drawOrder.indexOf(upper);
  expect(overlapsOf(paths).filter(isReversed)).toEqual([]);
});
