import type { Texture } from 'pixi.js';
import type { PackagePicture } from './PackagePicture.ts';

/** Draws one part of a picture (`from…`) in one area of an object (`x` to `height`). All are design pixels. */
export interface Quad {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly fromX: number;
  readonly fromY: number;
  readonly fromWidth: number;
  readonly fromHeight: number;
}

export interface Mesh {
  readonly positions: Float32Array;
  readonly uvs: Float32Array;
  readonly indices: Uint16Array;
}

/** One column or row of quads: its part of the object (`start`, `size`) and of the picture (`from…`). */
interface Section {
  readonly start: number;
  readonly size: number;
  readonly fromStart: number;
  readonly fromSize: number;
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

function sliceSections(size: number, fromSize: number, start: number, end: number): Section[] {
  const shrinkFactor = Math.min(1, size / (start + end || 1));
  const [startSize, endSize] = [start * shrinkFactor, end * shrinkFactor];
  return [
    { start: 0, size: startSize, fromStart: 0, fromSize: startSize },
    {
      start: startSize,
      size: size - startSize - endSize,
      fromStart: start,
      fromSize: fromSize - start - end,
    },
    { start: size - endSize, size: endSize, fromStart: fromSize - endSize, fromSize: endSize },
  ];
}

/** Repeats a picture to fill an area. The last column and row are cut off at the edge. */
export function tiledQuads(picture: PackagePicture, width: number, height: number): Quad[] {
  const columns = repeatedSections(width, picture.data.width);
  const rows = repeatedSections(height, picture.data.height);
  return gridQuads(columns, rows, picture);
}

function repeatedSections(size: number, tile: number): Section[] {
  return Array.from({ length: Math.ceil(size / tile) }, (_, i) => {
    const sectionSize = Math.min(tile, size - i * tile);
    return { start: i * tile, size: sectionSize, fromStart: 0, fromSize: sectionSize };
  });
}

/** Returns one quad for each column in each row. */
function gridQuads(columns: readonly Section[], rows: readonly Section[], picture: PackagePicture): Quad[] {
  const quads = rows.flatMap((row) => columns.map((column) => quadOf(column, row)));
  return pieceQuads(picture, quads);
}

function quadOf(column: Section, row: Section): Quad {
  return {
    x: column.start,
    y: row.start,
    width: column.size,
    height: row.size,
    fromX: column.fromStart,
    fromY: row.fromStart,
    fromWidth: column.fromSize,
    fromHeight: row.fromSize,
  };
}

export function pieceQuads(picture: PackagePicture, pieces: readonly Quad[]): Quad[] {
  return pieces.flatMap((quad) => cropToVisible(quad, picture));
}

/** Removes the transparent edges from a quad, because the sheet doesn't contain them. Returns 0 or 1 quads. */
function cropToVisible(quad: Quad, picture: PackagePicture): Quad[] {
  const area = picture.visibleArea;
  const left = Math.max(quad.fromX, area.x);
  const top = Math.max(quad.fromY, area.y);
  const right = Math.min(quad.fromX + quad.fromWidth, area.right);
  const bottom = Math.min(quad.fromY + quad.fromHeight, area.bottom);
  if (right <= left || bottom <= top || quad.width <= 0 || quad.height <= 0) return [];
  const [scaleX, scaleY] = [quad.width / quad.fromWidth, quad.height / quad.fromHeight];
  return [
    {
      x: quad.x + (left - quad.fromX) * scaleX,
      y: quad.y + (top - quad.fromY) * scaleY,
      width: (right - left) * scaleX,
      height: (bottom - top) * scaleY,
      fromX: left - area.x,
      fromY: top - area.y,
      fromWidth: right - left,
      fromHeight: bottom - top,
    },
  ];
}

export function quadsToMesh(quads: readonly Quad[], texture: Texture): Mesh {
  const positions = new Float32Array(quads.length * 8);
  const uvs = new Float32Array(quads.length * 8);
  const indices = new Uint16Array(quads.length * 6);
  const { x, y } = texture.frame;
  const { width, height } = texture.source;
  quads.forEach((quad, i) => {
    const [right, bottom] = [quad.x + quad.width, quad.y + quad.height];
    positions.set([quad.x, quad.y, right, quad.y, right, bottom, quad.x, bottom], i * 8);
    const [u0, v0] = [(x + quad.fromX) / width, (y + quad.fromY) / height];
    const [u1, v1] = [(x + quad.fromX + quad.fromWidth) / width, (y + quad.fromY + quad.fromHeight) / height];
    uvs.set([u0, v0, u1, v0, u1, v1, u0, v1], i * 8);
    indices.set([i * 4, i * 4 + 1, i * 4 + 2, i * 4, i * 4 + 2, i * 4 + 3], i * 6);
  });
  return { positions, uvs, indices };
}
