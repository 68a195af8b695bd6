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
  platformLooks,
  shape,
  sideEdges,
  slab,
  sway,
} from '#kit';
import { islands } from '../palette.ts';
import { reviveBridge } from '../pieces.ts';
import { wallDecorations } from './wallDecorations.ts';

/** A piece of a level that stops players. The code recognises pieces by the kind in their names. */
export interface Solid {
  readonly kind: 'wall1' | 'wall2' | 'revive';
  /** `level` is the name of the level. */
  readonly make: (name: string, level: string) => PartSource;
}

/**
 * Decorations on a piece of land, without collision: distance from its left end, drawing, and whether it sways in the
 * wind.
 */
export type Decorations = readonly (readonly [x: number, art: Art, sways?: 'sways'])[];

/** The pattern of the land ends here, below the water. A plain base continues downwards. */
const PATTERN_BOTTOM_Y = 740;
/** The land goes down this far, so that a player who hangs on the rope finds a wall to climb. */
const SEA_BED_Y = 1100;
/** How far the plain base covers the lower end of the pattern. */
const BASE_OVERLAP = 20;
/** Extremely high, because two players can climb on and on by jumping off each other's heads. */
const END_WALL_SIZE = { width: 40, height: 1_000_000 } as const;

type Material = 'grass' | 'stone' | 'wood';

// These functions create a piece of land. Without a height, it goes down to the sea bed.
export const grass = landMaker('wall1', 'grass');
export const rock = landMaker('wall1', 'stone');
const woodenPlatform = landMaker('wall1', 'wood');

/** A cliff that is too high for a single player. A player who is pulled up first reaches a lower step. */
export const cliff = (x: number, y: number, width: number): readonly Solid[] => [
  rock(x, y + 30, 60),
  rock(x + 60, y, width - 60),
];

/** A stone block on the land. Players climb over it or onto it. */
export const block = landMaker('wall2', 'stone');

/** Grassland that goes down to the sea bed, with decorations. */
export const meadow = (x: number, y: number, width: number, decorations: Decorations) =>
  grass(x, y, width, undefined, decorations);

const NEST_RIM_SIZE = { width: 20, height: 24 } as const;
const NEST_WIDTH = 140;

/** A player in a nest can't be pulled out by the other one, who hangs on the rope. */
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

/** A row of pillars in the sea. Each one has barely enough space for two players. */
export const pillars = (x: number, topYs: readonly number[]): readonly Solid[] =>
  topYs.flatMap((y, i) => {
    const pillarX = x + i * PILLAR_STEP;
    const nextTop = topYs[i + 1];
    const pillar = rock(pillarX, y, PILLAR_WIDTH);
    return nextTop
      ? [pillar, ditchFloor(pillarX + PILLAR_WIDTH, PILLAR_STEP - PILLAR_WIDTH, y, nextTop)]
      : [pillar];
  });

const PILLAR_WIDTH = 80;
const PILLAR_STEP = 170;

/** The floor of a gap between two pieces of land. Players who fall in can jump out on both sides. */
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

/** Usual depth of a ditch below its higher bank. A player can jump out even if the rope is almost taut. */
const DITCH_DEPTH_PX = 80;
/** A ditch is at least this much deeper than its lower bank. */
const MIN_DITCH_DEPTH_PX = 10;

const landBase = (material: Material): Art =>
  nineSlice(
    24,
    8,
    box(2.25, -8, 19.5, 24, 0, platformLooks[material](islands).bodyColor, outlined),
    sideEdges(8),
  );

function landMaker(kind: Solid['kind'], material: Material) {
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

/** An invisible wall at the left or right end of a level. */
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

/** A small bridge with the flag of a revive point. */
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

/** Each decoration sways at its own speed. */
const swayInWind = (part: string, x: number) => sway(part, 1.6, 1500 + (x % 7) * 110);
