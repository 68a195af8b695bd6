import { Resvg } from '@resvg/resvg-js';
import { lerp } from '../art/lerp.ts';
import type { Point } from '../art/smooth.ts';
import { hash } from './shadedPath.ts';

type MovePoint = (point: Point) => Point;

/** Lines are cut into pieces of about this length, so that straight lines can bend. */
const PIECE_LENGTH_PX = 2;

/** Moves all points of a drawing. Lines bend, but keep their width. */
export function reshaped(svg: string, move: MovePoint): string {
  const { contents, clipPaths } = simplified(svg);
  return reshapedTags(contents, clipPaths, move);
}

/** The markup of clip paths by id. */
type ClipPaths = ReadonlyMap<string, string>;

const CLIP_PATH_PATTERN = /<clipPath id="([^"]+)"[^>]*>([\s\S]*?)<\/clipPath>/g;

/** Returns a drawing that only has groups and paths, and its clip paths. The paths have the commands M, L, Q, C and Z. */
function simplified(svg: string): { readonly contents: string; readonly clipPaths: ClipPaths } {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1">${svg}</svg>`;
  const drawing = new Resvg(markup, { font: { loadSystemFonts: false } }).toString();
  const clipPaths = new Map([...drawing.matchAll(CLIP_PATH_PATTERN)].map(([, id, shape]) => [id!, shape!]));
  const contents = drawing.replace(CLIP_PATH_PATTERN, '').replace(/<\/?svg[^>]*>/g, '');
  return { contents, clipPaths };
}

const GROUP_OR_PATH_PATTERN = /<\/?(?:g|path)\b[^>]*>/g;

function reshapedTags(markup: string, clipPaths: ClipPaths, moveAll: MovePoint): string {
  /** How points move inside of each open group. */
  const moves = [moveAll];
  return markup.replace(GROUP_OR_PATH_PATTERN, (tag) => {
    if (tag === '</g>') {
      moves.pop();
      return tag;
    }
    const move = moveInCoordinatesOf(tag, moves.at(-1)!);
    const isGroup = tag.startsWith('<g');
    if (isGroup) moves.push(move);
    return isGroup ? withReshapedClipPath(tag, clipPaths, move) : withReshapedPath(tag, move);
  });
}

/** Converts a movement to the coordinates inside of an element, which can have a transformation. */
function moveInCoordinatesOf(tag: string, move: MovePoint): MovePoint {
  const matrix = attributeOf(tag, 'transform');
  if (!matrix) return move;
  const [a = 1, b = 0, c = 0, d = 1, e = 0, f = 0] = numbersIn(matrix);
  const determinant = a * d - b * c;
  return ([x, y]) => {
    const [movedX, movedY] = move([a * x + c * y + e, b * x + d * y + f]);
    const dx = movedX - e;
    const dy = movedY - f;
    return [(d * dx - c * dy) / determinant, (a * dy - b * dx) / determinant];
  };
}

/** Adds a clip path for a single group. Groups that shared one can need different ones after the movement. */
function withReshapedClipPath(groupTag: string, clipPaths: ClipPaths, move: MovePoint): string {
  const reference = attributeOf(groupTag, 'clip-path');
  if (!reference) return groupTag;
  const id = reference.slice('url(#'.length, -1);
  const shape = reshapedTags(clipPaths.get(id)!, clipPaths, move);
  const newId = `r${hash(shape)}`;
  return `<clipPath id="${newId}">${shape}</clipPath>${groupTag.replace(reference, `url(#${newId})`)}`;
}

function withReshapedPath(pathTag: string, move: MovePoint): string {
  const path = attributeOf(pathTag, 'd')!;
  return pathTag.replace(path, reshapedPath(path, move));
}

function reshapedPath(path: string, move: MovePoint): string {
  let start: Point = [0, 0];
  let current: Point = [0, 0];
  const newCommands = path.match(/[MLQCZ][^MLQCZ]*/g)!.map((command) => {
    const isStart = command.startsWith('M');
    const isEnd = command.startsWith('Z');
    const points = isEnd ? [start] : pointsIn(command);
    const curve = [current, ...points];
    current = points.at(-1)!;
    if (isStart) {
      start = current;
      return `M${formatPoint(move(start))}`;
    }
    const newLine = pointsOnCurve(curve).map((point) => `L${formatPoint(move(point))}`);
    return newLine.join('') + (isEnd ? 'Z' : '');
  });
  return newCommands.join('');
}

/** A Bézier curve: its start, any number of handles, and its end. Without handles, it is a straight line. */
type Curve = readonly Point[];

/** Returns the ends of the pieces into which a curve is cut. */
function pointsOnCurve(curve: Curve): Point[] {
  const maxLength = curve.slice(1).reduce((sum, point, i) => sum + distance(curve[i]!, point), 0);
  const pieces = Math.max(1, Math.ceil(maxLength / PIECE_LENGTH_PX));
  return Array.from({ length: pieces }, (_, i) => pointOnCurve(curve, (i + 1) / pieces));
}

/** Returns the point at which a share of the curve has passed, with the algorithm of De Casteljau. */
function pointOnCurve(curve: Curve, share: number): Point {
  if (curve.length === 1) return curve[0]!;
  const pointsBetween = curve.slice(1).map(([x, y], i): Point => {
    const [previousX, previousY] = curve[i]!;
    return [lerp(previousX, x, share), lerp(previousY, y, share)];
  });
  return pointOnCurve(pointsBetween, share);
}

const distance = ([x1, y1]: Point, [x2, y2]: Point): number => Math.hypot(x2 - x1, y2 - y1);

const numbersIn = (text: string): number[] => (text.match(/-?[\d.]+(?:e-?\d+)?/g) ?? []).map(Number);

function pointsIn(command: string): Point[] {
  const numbers = numbersIn(command);
  return Array.from({ length: numbers.length / 2 }, (_, i) => [numbers[2 * i]!, numbers[2 * i + 1]!]);
}

const formatPoint = ([x, y]: Point): string => `${x.toFixed(2)} ${y.toFixed(2)}`;

const attributeOf = (tag: string, name: string): string | undefined =>
  new RegExp(` ${name}="([^"]*)"`).exec(tag)?.[1];
