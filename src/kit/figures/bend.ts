import type { SlotData } from '#animation';
import { clipped, moved } from '../art/shapes.ts';
import type { Mover } from './Mover.ts';
import { hash } from './shadedPath.ts';

/** A joint bends over so many slices, and half of the bone before it. */
const SLICES = 9;
/** Slices lie over each other by so much, so that no gap opens on the outer side. */
const OVERLAP_PX = 1.6;
/** More than any picture is long. */
const FAR = 400;

/** A picture that lies along several bones, bent as they are held. */
export function bent(svg: string, { bone, bends = [] }: SlotData, mover: Mover): string {
  const { pose, rest } = mover;
  const bones = [bone, ...bends].map((name) => mover.numberOf(name));
  const places = bones.map((number) => rest.at(number));
  const [first, second] = [places[0]!, places[1]!];
  const lies = Math.abs(second.x - first.x) > Math.abs(second.y - first.y);
  const joints = places.map(({ x, y }) => (lies ? x - first.x : y - first.y));
  const way = Math.sign(joints[1]!);

  const name = `b${hash(svg)}`;
  let count = 0;
  const heldAt = (i: number, place: number): Held => {
    const on = (along: number) => pose.pointOn(bones[i]!, lies ? along : 0, lies ? 0 : along);
    const [here, further] = [on(place - joints[i]!), on(place - joints[i]! + 1)];
    const size = Math.hypot(further.x - here.x, further.y - here.y);
    return { ...here, size, angle: pose.at(bones[i]!).angle };
  };
  /** The picture between two places on the line, held by a third one, of which a share belongs to the next bone. */
  const piece = (from: number, to: number, by: number, i: number, share: number): string => {
    const [here, next] = [heldAt(i, by), heldAt(Math.min(i + 1, bones.length - 1), by)];
    const turn = next.angle - here.angle;
    const angle = here.angle + share * (turn - 360 * Math.round(turn / 360));
    const [x, y] = [here.x + share * (next.x - here.x), here.y + share * (next.y - here.y)];
    const size = here.size + share * (next.size - here.size);
    const [start, length] = [Math.min(from, to) - OVERLAP_PX, Math.abs(to - from) + 2 * OVERLAP_PX];
    const window = lies
      ? `x="${start}" y="${-FAR}" width="${length}" height="${2 * FAR}"`
      : `x="${-FAR}" y="${start}" width="${2 * FAR}" height="${length}"`;
    const clip = `${name}${hash(`${x} ${y} ${angle}`)}${count++}`;
    const shown = clipped(clip, `<rect ${window}/>`, `<use href="#${name}"/>`);
    const grown = lies ? `scale(${size} 1) translate(${-by} 0)` : `scale(1 ${size}) translate(0 ${-by})`;
    return moved(x, y, `<g transform="${grown}">${shown}</g>`, angle);
  };

  let pieces = '';
  let at = -way * FAR;
  for (let i = 1; i < bones.length; i++) {
    const reach = Math.abs(joints[i]! - joints[i - 1]!) / 2;
    const begin = joints[i]! - way * reach;
    const edge = (slice: number) => begin + (way * 2 * reach * slice) / SLICES;
    pieces += piece(at, begin, begin, i - 1, 0);
    for (let slice = 0; slice < SLICES; slice++) {
      const [from, to] = [edge(slice), edge(slice + 1)];
      const part = (slice + 0.5) / SLICES;
      pieces += piece(from, to, (from + to) / 2, i - 1, part * part * (3 - 2 * part));
    }
    at = joints[i]! + way * reach;
  }
  pieces += piece(at, way * FAR, at, bones.length - 1, 0);
  return `<defs><g id="${name}">${svg}</g></defs>${pieces}`;
}

interface Held {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** How much longer than at rest. */
  readonly size: number;
}
