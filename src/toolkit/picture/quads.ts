import type { Texture } from 'pixi.js';
import type { PackagePicture } from './PackagePicture.ts';

/**
 * Draws one part of a picture (`source…`) in one area of an object (`x`, `y`, `width` and `height`). All values are
 * design pixels.
 */
export interface Quad {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly sourceX: number;
  readonly sourceY: number;
  readonly sourceWidth: number;
  readonly sourceHeight: number;
}

export interface Mesh {
  readonly positions: Float32Array;
  readonly uvs: Float32Array;
  readonly indices: Uint16Array;
}

/** One column or row of quads: its range in the object (`start`, `size`) and in the picture (`source…`). */
interface PictureSection {
  readonly start: number;
  readonly size: number;
  readonly sourceStart: number;
  readonly sourceSize: number;
}

/**
 * Stretches the middle of a picture and keeps the size of its corners. If there is too little space, the corners lose
 * their inner part: a nearly empty bar is short, but still has round ends.
 */
export function nineSliceQuads(picture: PackagePicture, width: number, height: number): Quad[] {
  const { data } = picture;
  const [left, top, right, bottom] = data.edges ?? [0, 0, 0, 0];
  const columns = sliceSections(width, data.width, left, right);
  const rows = sliceSections(height, data.height, top, bottom);
  return gridQuads(columns, rows, picture);
}

/**
 * Returns the first edge, the stretched middle and the last edge, for an object and a picture of these lengths.
 * The lengths of the edges are those in the picture.
 */
function sliceSections(
  objectLength: number,
  pictureLength: number,
  firstEdgeLength: number,
  lastEdgeLength: number,
): PictureSection[] {
  // If there is no space for both edges, each shows only its outer part. It is not squeezed, because the object and the
  // picture use the same length.
  const visibleShare = Math.min(1, objectLength / (firstEdgeLength + lastEdgeLength || 1));
  const visibleFirst = firstEdgeLength * visibleShare;
  const visibleLast = lastEdgeLength * visibleShare;
  return [
    { start: 0, size: visibleFirst, sourceStart: 0, sourceSize: visibleFirst },
    {
      start: visibleFirst,
      size: objectLength - visibleFirst - visibleLast,
      sourceStart: firstEdgeLength,
      sourceSize: pictureLength - firstEdgeLength - lastEdgeLength,
    },
    {
      start: objectLength - visibleLast,
      size: visibleLast,
      sourceStart: pictureLength - visibleLast,
      sourceSize: visibleLast,
    },
  ];
}

/** Repeats a picture to fill an area. The last column and row are cut off at the edge. */
export function tiledQuads(picture: PackagePicture, width: number, height: number): Quad[] {
  const columns = repeatedSections(width, picture.data.width);
  const rows = repeatedSections(height, picture.data.height);
  return gridQuads(columns, rows, picture);
}

function repeatedSections(size: number, tile: number): PictureSection[] {
  return Array.from({ length: Math.ceil(size / tile) }, (_, i) => {
    const sectionSize = Math.min(tile, size - i * tile);
    return { start: i * tile, size: sectionSize, sourceStart: 0, sourceSize: sectionSize };
  });
}

/** Returns one quad for each column in each row. */
function gridQuads(
  columns: readonly PictureSection[],
  rows: readonly PictureSection[],
  picture: PackagePicture,
): Quad[] {
  const { left, right, top, bottom } = picture.visibleArea;
  const visibleColumns = columns.flatMap((column) => croppedToVisiblePart(column, left, right) ?? []);
  const visibleRows = rows.flatMap((row) => croppedToVisiblePart(row, top, bottom) ?? []);
  return visibleRows.flatMap((row) => visibleColumns.map((column) => quadAtCrossing(column, row)));
}

/** Returns the piece of a picture where this column crosses this row. */
function quadAtCrossing(column: PictureSection, row: PictureSection): Quad {
  return {
    x: column.start,
    y: row.start,
    width: column.size,
    height: row.size,
    sourceX: column.sourceStart,
    sourceY: row.sourceStart,
    sourceWidth: column.sourceSize,
    sourceHeight: row.sourceSize,
  };
}

/** Crops pieces of a picture to its visible area, for `quadsToMesh`. */
export function croppedPieceQuads(picture: PackagePicture, pieces: readonly Quad[]): Quad[] {
  const { left, right, top, bottom } = picture.visibleArea;
  return pieces.flatMap((piece) => {
    const column = croppedToVisiblePart(columnSectionOf(piece), left, right);
    const row = croppedToVisiblePart(rowSectionOf(piece), top, bottom);
    return column && row ? quadAtCrossing(column, row) : [];
  });
}

function columnSectionOf({ x, width, sourceX, sourceWidth }: Quad): PictureSection {
  return { start: x, size: width, sourceStart: sourceX, sourceSize: sourceWidth };
}

function rowSectionOf({ y, height, sourceY, sourceHeight }: Quad): PictureSection {
  return { start: y, size: height, sourceStart: sourceY, sourceSize: sourceHeight };
}

/**
 * Crops a column or row of quads to the visible area of the picture, because the sheet doesn't contain the transparent
 * edges. Returns null if nothing is left.
 */
function croppedToVisiblePart(
  section: PictureSection,
  visibleStart: number,
  visibleEnd: number,
): PictureSection | null {
  const { start, size, sourceStart, sourceSize } = section;
  const croppedStart = Math.max(sourceStart, visibleStart);
  const croppedEnd = Math.min(sourceStart + sourceSize, visibleEnd);
  const isEmpty = croppedEnd <= croppedStart || size <= 0;
  if (isEmpty) return null;
  const scale = size / sourceSize;
  return {
    start: start + (croppedStart - sourceStart) * scale,
    size: (croppedEnd - croppedStart) * scale,
    // Relative to the visible area, because the sheet contains only this part of the picture.
    sourceStart: croppedStart - visibleStart,
    sourceSize: croppedEnd - croppedStart,
  };
}

const CORNERS_PER_QUAD = 4;
/** Each corner has an x and a y. */
const COORDINATES_PER_QUAD = CORNERS_PER_QUAD * 2;
/** The corners of the two triangles of a quad. */
const QUAD_TRIANGLES = [0, 1, 2, 0, 2, 3];

/** Returns the triangles that draw the quads with this texture. */
export function quadsToMesh(quads: readonly Quad[], texture: Texture): Mesh {
  const positions = new Float32Array(quads.length * COORDINATES_PER_QUAD);
  const uvs = new Float32Array(quads.length * COORDINATES_PER_QUAD);
  const indices = new Uint16Array(quads.length * QUAD_TRIANGLES.length);
  quads.forEach((quad, i) => {
    positions.set(cornerPositionsOf(quad), i * COORDINATES_PER_QUAD);
    uvs.set(cornerUvsOf(quad, texture), i * COORDINATES_PER_QUAD);
    const triangles = QUAD_TRIANGLES.map((corner) => i * CORNERS_PER_QUAD + corner);
    indices.set(triangles, i * QUAD_TRIANGLES.length);
  });
  return { positions, uvs, indices };
}

/** Returns the corners of a quad in its object. */
function cornerPositionsOf({ x, y, width, height }: Quad): number[] {
  return cornersOf(x, y, x + width, y + height);
}

/** Returns the corners of a quad on the source of its texture, as fractions of the whole source. */
function cornerUvsOf(quad: Quad, { frame, source: { width, height } }: Texture): number[] {
  const left = frame.x + quad.sourceX;
  const top = frame.y + quad.sourceY;
  const right = left + quad.sourceWidth;
  const bottom = top + quad.sourceHeight;
  return cornersOf(left / width, top / height, right / width, bottom / height);
}

/** Returns the x and y of all corners, clockwise from the top left. */
function cornersOf(left: number, top: number, right: number, bottom: number): number[] {
  return [left, top, right, top, right, bottom, left, bottom];
}
