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
import { reviveBridge } from '../pieces.ts';
import { wallDecorations } from './wallDecorations.ts';

/** Something that stops whoever runs into it. The game knows its pieces by the kind in their names. */
export interface Solid {
  readonly kind: 'wall1' | 'wall2' | 'revive';
  /** `level` is the name of the level that it is for. */
  readonly make: (name: string, level: string) => PartSource;
}

/** What stands on a piece of land and is only seen: how far from its left end, and whether the wind moves it. */
export type Decorations = readonly (readonly [x: number, art: Art, sways?: 'sways'])[];

/** Below the water, where the pattern of the land ends and a plain foot goes on. */
const PATTERN_BOTTOM_Y = 740;
/** So far down whoever hangs on the rope finds a wall to climb, one jump after the other. */
const SEA_BED_Y = 1100;
/** How much of the land's lower end the foot covers. */
const BASE_OVERLAP = 20;
/** Two who jump off each other's heads climb on for as long as they like. */
const END_WALL_SIZE = { width: 40, height: 1_000_000 } as const;

type Material = 'grass' | 'stone' | 'wood';

// Each floats in the air, or goes down into the sea when it has no height.
export const grass = landOf('wall1', 'grass');
export const rock = landOf('wall1', 'stone');
const woodenPlatform = landOf('wall1', 'wood');

/** Too high for one. Whoever is pulled up gets hold of its lower rim. */
export const cliff = (x: number, y: number, width: number): readonly Solid[] => [
  rock(x, y + 30, 60),
  rock(x + 60, y, width - 60),
];

/** Lies on the land, to be climbed over or onto. */
export const block = landOf('wall2', 'stone');

/** Grass down into the sea, with things standing on it. */
export const meadow = (x: number, y: number, width: number, decorations: Decorations) =>
  grass(x, y, width, undefined, decorations);

const NEST_RIM_SIZE = { width: 20, height: 24 } as const;
const NEST_WIDTH = 140;

/** Whoever sits in it cannot be pulled out by a friend who hangs on the rope. */
export const nest = (x: number, y: number): readonly Solid[] => [
  woodenPlatform(x, y, NEST_WIDTH, 40),
  nestRim(x, y),
  nestRim(x + NEST_WIDTH - NEST_RIM_SIZE.width, y),
];

function nestRim(x: number, y: number): Solid {
  const { width, height } = NEST_RIM_SIZE;
  const post = art(width, height + 8, slab(2.25, 2.25, width - 4.5, height + 3, 6, islands.wood));
  return { kind: 'wall1', make: (name) => picture(post, { name, x, y: y - height, height, fit: 'none' }) };
}

/** A row of pillars in the sea, one step apart, on which two have hardly room. */
export const pillars = (x: number, tops: readonly number[]): readonly Solid[] =>
  tops.flatMap((y, i) => {
    const pillarX = x + i * PILLAR_STEP;
    const nextTop = tops[i + 1];
    const pillar = rock(pillarX, y, PILLAR_WIDTH);
    return nextTop
      ? [pillar, ditchFloor(pillarX + PILLAR_WIDTH, PILLAR_STEP - PILLAR_WIDTH, y, nextTop)]
      : [pillar];
  });

const PILLAR_WIDTH = 80;
const PILLAR_STEP = 170;

/** The ground of a gap between two lands: whoever falls in jumps out again, to either side. */
export const ditchFloor = (
  x: number,
  width: number,
  ...landTops: readonly [left: number, right: number]
): Solid =>
  rock(
    x,
    Math.max(Math.min(...landTops) + DITCH_DEPTH_PX, Math.max(...landTops) + MIN_DITCH_DEPTH_PX),
    width,
  );

/** Below the higher land: a jump leads up again even on a rope that is nearly taut. */
const DITCH_DEPTH_PX = 80;
/** Below the lower one. */
const MIN_DITCH_DEPTH_PX = 10;

const landBase = (material: Material): Art =>
  nineSlice(24, 8, box(2.25, -8, 19.5, 24, 0, platformKinds[material](islands).body, outlined), sideEdges(8));

function landOf(kind: Solid['kind'], material: Material) {
  return (x: number, y: number, width: number, height?: number, decorations: Decorations = []): Solid => ({
    kind,
    make: (name, level) => {
      const depth = height ?? SEA_BED_Y - y;
      const ground = platform(islands, material, width, height ?? PATTERN_BOTTOM_Y - y, width);
      const parts: PartSource[] = [picture(ground)];
      if (!height)
        parts.push(
          cover(landBase(material), 0, ground.height - BASE_OVERLAP, width, SEA_BED_Y - PATTERN_BOTTOM_Y),
        );
      if (!height && material !== 'wood') parts.push(...wallDecorations(material, y, width));
      return place(landComponent(`${level}_${name}`, width, depth, parts, decorations), { name, x, y });
    },
  });
}

/** An unseen wall at the left or the right end of a level. */
export const endWall = (x: number): Solid => ({
  kind: 'wall1',
  make: (name) =>
    shape('none', {
      name,
      x: x || -END_WALL_SIZE.width,
      y: SEA_BED_Y - END_WALL_SIZE.height,
      ...END_WALL_SIZE,
    }),
});

/** A bridge with the flag of a revive point. */
export const reviveFlag = (x: number, y: number): Solid => ({
  kind: 'revive',
  make: (name) => place(reviveBridge, { name, x, y }),
});

function landComponent(
  name: string,
  width: number,
  height: number,
  land: readonly PartSource[],
  decorations: Decorations,
) {
  const decorationParts = decorations.map(([x, art], i) => picture(art, { name: `thing${i}`, x, y: 5 }));
  const swayTransitions = decorations.flatMap(([x, , sways], i) =>
    sways ? [[`wind${i}`, swayInWind(`thing${i}`, x)] as const] : [],
  );
  return component(name, width, height, {
    parts: [...decorationParts, ...land],
    transitions: Object.fromEntries(swayTransitions),
  });
}

/** Leaves are never still; each thing has its own time. */
const swayInWind = (part: string, x: number) => sway(part, 1.6, 1500 + (x % 7) * 110);
