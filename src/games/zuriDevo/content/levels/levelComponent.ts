import type { ComponentSource } from '#kit';
import { component, place } from '#kit';
import { door, key, player, ropeLine } from '../pieces.ts';
import { SEA_Y, water } from '../water.ts';
import type { Solid } from './solids.ts';

type Point = readonly [x: number, y: number];

export interface LevelSource {
  readonly id?: string;
  readonly width: number;
  /** Walls, blocks and revive points. They are named by their kind: "wall1", then "wall1_2". */
  readonly solids: readonly Solid[];
  /** Middle of the key. */
  readonly key: Point;
  /** Lower left corners of the door and of the two players. */
  readonly door: Point;
  readonly playerFeet: readonly [Point, Point];
}

/** Height of the waves above the water surface. */
const WAVE_HEIGHT = 16;
const topLeftFor = ([x, y]: Point, { height }: ComponentSource) => ({ x, y: y - height });

/** Creates a level with the names that the code expects: solid pieces, key, door, rope and players. */
export function levelComponent(name: string, source: LevelSource): ComponentSource {
  const { id, width, solids, playerFeet } = source;
  const nameOf = (kind: string, i: number) => {
    const earlierCount = solids.slice(0, i).filter((solid) => solid.kind === kind).length;
    return earlierCount ? `${kind}_${earlierCount + 1}` : kind;
  };
  return component(name, width, 720, {
    id,
    clickThrough: true,
    parts: [
      ...solids.map(({ kind, make }, i) => make(nameOf(kind, i), name)),
      place(key, { name: 'key', x: source.key[0], y: source.key[1] }),
      place(door, { name: 'door', ...topLeftFor(source.door, door) }),
      place(ropeLine, { name: 'line' }),
      place(player, { name: 'Player1', ...topLeftFor(playerFeet[0], player) }),
      place(player, { name: 'Player2', ...topLeftFor(playerFeet[1], player) }),
      place(water(width), { y: SEA_Y - WAVE_HEIGHT }),
    ],
  });
}
