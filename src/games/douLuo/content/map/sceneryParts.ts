import type { PartSource, Point } from '#kit';
import { landscape } from '#kit';
import type { Area } from './plan.ts';
import { COLUMN_X } from './plan.ts';
import type { AreaScenery, Gate } from './Region.ts';

/** All parts of the scenery, from bottom to top. */
export function sceneryParts({ area, tracks = [], ...scene }: AreaScenery): PartSource[] {
  const [left, top, width, height] = area;
  const trackPoints = tracks.map((track) =>
    track.flatMap((point, i) =>
      typeof point === 'string' ? pointsThroughGate(point, area, i === 0) : [point],
    ),
  );
  return landscape({ width, height }, { ...scene, tracks: trackPoints }).map(({ x = 0, y = 0, ...part }) => ({
    ...part,
    x: x + left,
    y: y + top,
  }));
}

/**
 * Points that lead a track straight through a gate: into the region at the start of the track, out of it at the end.
 */
function pointsThroughGate(gate: Gate, [left, , width, height]: Area, isEntrance: boolean): Point[] {
  const [middleX, middleY] = [left === COLUMN_X[0] ? 370 : 415, height / 2];
  const pointsByGate: Record<Gate, Point[]> = {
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
  return isEntrance ? pointsByGate[gate] : pointsByGate[gate].reverse();
}
