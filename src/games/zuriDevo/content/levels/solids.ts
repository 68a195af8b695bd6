import type { Art, PartSource } from '#kit';
import {
  art,
  box,
  component,
  cover,
  nineSlice,
  outlined,
  picture,
  place,
  platform,
  platformKinds,
  shape,
  sideEdges,
  slab,
  sway,
} from '#kit';
import { islands } from '../palette.ts';
import { revive } from '../pieces.ts';
import { onWall } from './walls.ts';

/** Something that stops whoever runs into it. The game knows its pieces by the kind in their names. */
export interface Solid {
  readonly kind: 'wall1' | 'wall2' | 'revive';
  /** `level` is the name of the level that it is for. */
  readonly make: (name: string, level: string) => PartSource;
}

/** What stands on a piece of land and is only seen: how far from its left end, and whether the wind moves it. */
export type Scenery = readonly (readonly [x: number, art: Art, sways?: 'sways'])[];

/** Below the water, where the pattern of the land ends and a plain foot goes on. */
const BOTTOM = 740;
/** So far down whoever hangs on the rope finds a wall to climb, one jump after the other. */
const SEA_BED = 1100;
/** How much of the land's lower end the foot covers. */
const OVERLAP = 20;
/** Two who jump off each other's heads climb on for as long as they like. */
const END = { width: 40, height: 1_000_000 } as const;

type Look = 'grass' | 'stone' | 'wood';

// Each floats in the air, or goes down into the sea when it has no height.
export const grass = land('wall1', 'grass');
export const rock = land('wall1', 'stone');
const boards = land('wall1', 'wood');

/** Too high for one. Whoever is pulled up gets hold of its lower rim. */
export const cliff = (x: number, y: number, width: number): readonly Solid[] => [
  rock(x, y + 30, 60),
  rock(x + 60, y, width - 60),
];

/** Lies on the land, to be climbed over or onto. */
export const block = land('wall2', 'stone');

/** Grass down into the sea, with things standing on it. */
export const meadow = (x: number, y: number, width: number, scenery: Scenery) =>
  grass(x, y, width, undefined, scenery);

const RIM = { width: 20, height: 24 } as const;
const NEST_WIDTH = 140;

/** Whoever sits in it cannot be pulled out by a friend who hangs on the rope. */
export const nest = (x: number, y: number): readonly Solid[] => [
  boards(x, y, NEST_WIDTH, 40),
  rim(x, y),
  rim(x + NEST_WIDTH - RIM.width, y),
];

function rim(x: number, y: number): Solid {
  const { width, height } = RIM;
  const post = art(width, height + 8, slab(2.25, 2.25, width - 4.5, height + 3, 6, islands.wood));
  return { kind: 'wall1', make: (name) => picture(post, { name, x, y: y - height, height, fit: 'none' }) };
}

/** A row of pillars in the sea, one step apart, on which two have hardly room. */
export const pillars = (x: number, tops: readonly number[]): readonly Solid[] =>
  tops.flatMap((y, i) => {
    const at = x + i * PILLAR_STEP;
    const next = tops[i + 1];
    const pillar = rock(at, y, PILLAR_WIDTH);
    return next ? [pillar, ditch(at + PILLAR_WIDTH, PILLAR_STEP - PILLAR_WIDTH, y, next)] : [pillar];
  });

const PILLAR_WIDTH = 80;
const PILLAR_STEP = 170;

/** The ground of a gap between two lands: whoever falls in jumps out again, to either side. */
export const ditch = (x: number, width: number, ...lands: readonly [left: number, right: number]): Solid =>
  rock(x, Math.max(Math.min(...lands) + DITCH_DEPTH, Math.max(...lands) + LEAST_DEPTH), width);

/** Below the higher land: a jump leads up again even on a rope that is nearly taut. */
const DITCH_DEPTH = 80;
/** Below the lower one. */
const LEAST_DEPTH = 10;

const foot = (look: Look): Art =>
  nineSlice(24, 8, box(2.25, -8, 19.5, 24, 0, platformKinds[look](islands).body, outlined), sideEdges(8));

function land(kind: Solid['kind'], look: Look) {
  return (x: number, y: number, width: number, height?: number, scenery: Scenery = []): Solid => ({
    kind,
    make: (name, level) => {
      const depth = height ?? SEA_BED - y;
      const ground = platform(islands, look, width, height ?? BOTTOM - y, width);
      const parts: PartSource[] = [picture(ground)];
      if (!height) parts.push(cover(foot(look), 0, ground.height - OVERLAP, width, SEA_BED - BOTTOM));
      if (!height && look !== 'wood') parts.push(...onWall(look, y, width));
      return place(landscape(`${level}_${name}`, width, depth, parts, scenery), { name, x, y });
    },
  });
}

/** An unseen wall at the left or the right end of a level. */
export const end = (x: number): Solid => ({
  kind: 'wall1',
  make: (name) => shape('none', { name, x: x || -END.width, y: SEA_BED - END.height, ...END }),
});

/** A bridge with the flag of a revive point. */
export const flag = (x: number, y: number): Solid => ({
  kind: 'revive',
  make: (name) => place(revive, { name, x, y }),
});

function landscape(
  name: string,
  width: number,
  height: number,
  land: readonly PartSource[],
  scenery: Scenery,
) {
  const things = scenery.map(([x, thing], i) => picture(thing, { name: `thing${i}`, x, y: 5 }));
  const winds = scenery.flatMap(([x, , sways], i) =>
    sways ? [[`wind${i}`, wind(`thing${i}`, x)] as const] : [],
  );
  return component(name, width, height, {
    parts: [...things, ...land],
    transitions: Object.fromEntries(winds),
  });
}

/** Leaves are never still; each thing has its own time. */
const wind = (part: string, x: number) => sway(part, 1.6, 1500 + (x % 7) * 110);
