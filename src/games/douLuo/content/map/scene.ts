import type { PartSource, Point, Way } from '#kit';
import { alongBank, Chance, filled, outlineOf, pondWays, shape, stand, together } from '#kit';
import type { Gate, Scene } from './Country.ts';
import type { Area } from './plan.ts';
import { columns } from './plan.ts';
import { strip } from './ways.ts';

const TRACK = { width: 96, edge: 8 } as const;
/** From a bed of flowers to the edge of the place. */
const INSIDE = 6;

/** From its ground on. */
export function partsOf(scene: Scene): PartSource[] {
  const { area, trodden, ways: drawn = [], ponds = [], lush, groups, alone } = scene;
  const [left, top, width, height] = area;
  const tracks = (scene.tracks ?? []).map((track) =>
    track.flatMap((at, i) => (typeof at === 'string' ? gateWay(at, area, i === 0) : [at])),
  );
  const chance = new Chance(1);
  const beds = groups.map(([x, y, count, apart]) => {
    const across = Math.min(apart * Math.sqrt(count) + 34, x - INSIDE, width - x - INSIDE);
    return filled(lush, outlineOf({ x, y: y - 8, across, down: across * 0.6 }));
  });
  const ways: Way[] = [
    ...beds,
    ...(trodden
      ? tracks.map((track) => filled(trodden.edge, strip(track, TRACK.width + 2 * TRACK.edge)))
      : []),
    ...(trodden ? tracks.map((track) => filled(trodden.color, strip(track, TRACK.width))) : []),
    ...drawn,
    ...ponds.flatMap((pond) => pondWays(pond, pond.water)),
  ];
  const shift = ({ x = 0, y = 0, ...part }: PartSource): PartSource => ({ ...part, x: x + left, y: y + top });
  return [
    shape('drawing', { width, height, ways }),
    ...ponds.flatMap((pond) => alongBank(pond, pond.along)),
    ...groups.flatMap(([x, y, count, apart, of]) => together(chance, of, count, { x, y }, apart)),
    ...alone.map(([thing, x, y]) => stand(thing, { x, y })),
  ].map(shift);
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
  return isEntered ? ways[gate] : ways[gate].reverse();
}
