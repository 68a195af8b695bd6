/*
 * Turns a scene into parts placed on the whole map. Gate names in the tracks are first replaced by
 * points, then landscape draws in local coordinates, and finally each part is moved by the area's
 * corner.
 */
import type { PartSource, Point } from '#kit';
import { landscape } from '#kit';
import type { Gate, Scene } from './Country.ts';
import type { Area } from './plan.ts';
import { columns } from './plan.ts';

/** From its ground on. */
export function partsOf({ area, tracks = [], ...scene }: Scene): PartSource[] {
  const [left, top, width, height] = area;
  // Only a gate at the very start of a track counts as an entrance.
  const walked = tracks.map((track) =>
    track.flatMap((at, i) => (typeof at === 'string' ? gateWay(at, area, i === 0) : [at])),
  );
  return landscape({ width, height }, { ...scene, tracks: walked }).map(({ x = 0, y = 0, ...part }) => ({
    ...part,
    x: x + left,
    y: y + top,
  }));
}

/** Straight through the gate, from outside or from inside. */
function gateWay(gate: Gate, [left, , width, height]: Area, isEntered: boolean): Point[] {
  const [middleX, middleY] = [left === columns[0] ? 370 : 415, height / 2];
  const ways: Record<Gate, Point[]> = {
    left: [
      [0, middleY],
      [60, middleY],
    ],
    right: [
      [width, middleY],
      [width - 60, middleY],
    ],
    top: [
      [middleX, 0],
      [middleX, 60],
    ],
    bottom: [
      [middleX, height],
      [middleX, height - 60],
    ],
  };
  // The points are listed from the edge inwards, so a way out needs them reversed. Reversing in
  // place is harmless, since the lists are new on each call.
  return isEntered ? ways[gate] : ways[gate].reverse();
}
