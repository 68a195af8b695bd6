import type { Texture } from 'pixi.js';
import type { PackagePicture } from './PackagePicture.ts';

/** A rectangle of the object and the part of the picture that it shows, both in design pixels. */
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

interface Span {
  readonly at: number;
  readonly size: number;
  readonly from: number;
  readonly fromSize: number;
}

/**
 * Corners keep their size, edges and middle stretch. Where there is too little room they lose what lies towards
 * the middle: a bar that is nearly empty is short and still round.
 */
export function ninePartQuads(picture: PackagePicture, width: number, height: number): Quad[] {
  const { data } = picture;
  const [left, top, right, bottom] = data.edges ?? [0, 0, 0, 0];
  const columns = threeSpans(width, data.width, left, right);
  const rows = threeSpans(height, data.height, top, bottom);
  return rows
    .flatMap((row) => columns.map((column) => quadOf(column, row)))
    .flatMap((quad) => cut(quad, picture));
}

function threeSpans(size: number, fromSize: number, start: number, end: number): Span[] {
  const room = Math.min(1, size / (start + end || 1));
  const [a, b] = [start * room, end * room];
  return [
    { at: 0, size: a, from: 0, fromSize: a },
    { at: a, size: size - a - b, from: start, fromSize: fromSize - start - end },
    { at: size - b, size: b, from: fromSize - b, fromSize: b },
  ];
}

/** The picture side by side, the last ones cut off. */
export function tiledQuads(picture: PackagePicture, width: number, height: number): Quad[] {
  const columns = repeatedSpans(width, picture.data.width);
  const rows = repeatedSpans(height, picture.data.height);
  return rows
    .flatMap((row) => columns.map((column) => quadOf(column, row)))
    .flatMap((quad) => cut(quad, picture));
}

function repeatedSpans(size: number, tile: number): Span[] {
  return Array.from({ length: Math.ceil(size / tile) }, (_, i) => {
    const part = Math.min(tile, size - i * tile);
    return { at: i * tile, size: part, from: 0, fromSize: part };
  });
}

function quadOf(column: Span, row: Span): Quad {
  return {
    x: column.at,
    y: row.at,
    width: column.size,
    height: row.size,
    fromX: column.from,
    fromY: row.from,
    fromWidth: column.fromSize,
    fromHeight: row.fromSize,
  };
}

/** Pieces of a picture, each on a place of its own. */
export const pieceQuads = (picture: PackagePicture, pieces: readonly Quad[]): Quad[] =>
  pieces.flatMap((quad) => cut(quad, picture));

/** Cuts a quad to the part of the picture that lies on the sheet; empty edges were left out there. */
function cut(quad: Quad, picture: PackagePicture): Quad[] {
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
