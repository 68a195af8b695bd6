/*
 * Builds a background for each battle from the common layout and a style with its own colours and
 * plants. Groves and lanterns get their positions first. Groups of small plants then fill the
 * remaining space, away from both and from each other. The parts are listed from the ground
 * upwards: tile, patches, roads and ponds, then plants and woods, then upright objects sorted by
 * y, and finally a row along the upper edge. All three backgrounds are built once, when the module
 * is loaded.
 */
import type { Art, Color, Palette, PartSource, Patch, WaterColors } from '#kit';
import {
  Chance,
  clearWater,
  component,
  crystals,
  decorationsAlongBank,
  filledPath,
  groundTile,
  lilyPad,
  patchOutline,
  picture,
  place,
  pondPaths,
  rock,
  scatteredPoints,
  shape,
  tiledBeyondMap,
  tree,
  woodsAround,
} from '#kit';
import { landscapes, peak } from '../palette.ts';
import type { Position } from './battlePlan.ts';
import {
  BATTLE_MAP_SIZE,
  boxClearings,
  boxPositions,
  gatePositions,
  isFarFromBoxes,
  isFreePosition,
  ponds,
  roads,
  stoneCircles,
} from './battlePlan.ts';
import { borderTrees } from './borderTrees.ts';
import type { Plants } from './plants.ts';
import { abyssPlants, desertPlants, mountainPlants, plantGroups } from './plants.ts';
import type { RoadColors } from './roadPaths.ts';
import { mountainRoad, pointsBeside, roadPaths } from './roadPaths.ts';
import { oldGate, standingStone, stoneLantern } from './ruins.ts';

// The landscapes of the three battles. They are only pictures: nothing blocks the player.

interface LandStyle {
  readonly palette: Palette;
  readonly tile: 'grass' | 'sand' | 'stone';
  /** Trees, cactuses or crystals, in groves and along the upper edge. */
  readonly tallObjects: readonly Art[];
  /**
   * Its `plants` grow along the banks of the ponds, and its `groups` are spread over the land.
   */
  readonly groundPlants: Plants;
  /** Trees outside the map. Default: `tallObjects`. */
  readonly borderTrees?: readonly Art[];
  readonly roadColors: RoadColors;
  readonly water: WaterColors;
  /**
   * One of each is placed on every pond. Without them, the ponds stay bare.
   */
  readonly waterPlants?: readonly Art[];
  readonly lantern: Art;
  /** A stone of the stone circles. */
  readonly standingStone: Art;
  /**
   * Passed on to `oldGate` as separate arguments, so the order matters.
   */
  readonly gateColors: readonly [gate: Color, climbingPlants: Color];
  /** Colours of the darker and the paler patches of ground. */
  readonly groundColors: readonly [dark: Color, pale: Color];
}

/**
 * Taken by position: the desert has to stay second and the abyss third in `landscapes`. The first
 * is skipped because `peak` is imported directly.
 */
const [, { palette: desertPalette }, { palette: abyssPalette }] = landscapes;
const bambooStyle: LandStyle = {
  palette: peak,
  tile: 'grass',
  tallObjects: [tree(peak, 'bamboo', 1), tree(peak, 'bamboo', 2), tree(peak, 'blossom', 3)],
  groundPlants: mountainPlants,
  borderTrees,
  roadColors: mountainRoad,
  water: clearWater,
  waterPlants: [lilyPad(peak, 1), lilyPad(peak, 2)],
  lantern: stoneLantern('#c4d0cb', '#ffd87a'),
  standingStone: standingStone('#b4c2bc', '#4fe0b0'),
  gateColors: ['#c25a48', '#5fa86a'],
  groundColors: ['#97c784', '#bbdd9c'],
};
/**
 * Without `borderTrees`, the cactus, the bare tree and the rock also form the woods around the
 * map.
 */
const desertStyle: LandStyle = {
  palette: desertPalette,
  tile: 'sand',
  tallObjects: [tree(desertPalette, 'cactus', 1), tree(desertPalette, 'bare', 2), rock(desertPalette, 5)],
  groundPlants: desertPlants,
  roadColors: ['#e0b878', '#c0925a', '#e9cfa0'],
  water: { shallow: '#7fd6dc', deep: '#4fb6c4', bank: '#d9a866', rim: '#9a6f3e', light: '#e4fafb' },
  lantern: stoneLantern('#d8b078', '#ffb04a'),
  standingStone: standingStone('#c99a62', '#ffd35c'),
  gateColors: ['#c79a68', '#e8c88a'],
  groundColors: ['#e3be7a', '#f5dba3'],
};
const abyssStyle: LandStyle = {
  palette: abyssPalette,
  tile: 'stone',
  tallObjects: [crystals('#b56cf2'), tree(abyssPalette, 'bare', 4), crystals('#5ac8e8')],
  groundPlants: abyssPlants,
  roadColors: ['#a49bc9', '#4f4776', '#8a80b6'],
  water: { shallow: '#9a5cf0', deep: '#7b3fd0', bank: '#5a4f86', rim: '#342c58', light: '#e0c0ff' },
  lantern: stoneLantern('#8a7fb8', '#c98aff'),
  standingStone: standingStone('#7468a4', '#e09aff'),
  gateColors: ['#a596dc', '#c98aff'],
  groundColors: ['#6f65a0', '#8f84be'],
};

/** Returns positions on both sides of a box. */
const lanternPositionsOf = ({ x, y }: Position): Position[] =>
  [-150, 150].map((offset) => ({ x: x + offset, y: y - 24 }));

/** Stones around an area, with a gap at the bottom. */
const stoneCircle = ({ x, y, rx, ry }: Patch, ringStone: Art): PartSource[] =>
  Array.from({ length: 7 }, (_, i) => Math.PI * (0.85 + (i * 1.3) / 6))
    .map((angle) => ({
      x: Math.round(x + Math.cos(angle) * rx),
      y: Math.round(y + Math.sin(angle) * ry),
    }))
    .sort((a, b) => a.y - b.y)
    .map((place) => picture(ringStone, place));

/** Wide flat patches in all given colours and in different sizes. */
const groundPatches = (colors: readonly Color[], area: readonly [number, number, number, number]) =>
  colors.map((color, colorIndex) => {
    // The points are shared out by index. With two colours, the dark one gets the points 0, 2, 4
    // and so on, and the pale one gets the rest.
    const patches = scatteredPoints(GROUND_PATCH_COUNT, area).map((at, i) => {
      // Varies the width without random numbers: `i` = 0, 1, 2, 3 give 130, 187, 244 and 151. The
      // result always stays below 280.
      const rx = 130 + ((i * 57) % 150);
      return i % colors.length === colorIndex ? patchOutline({ ...at, rx, ry: rx * 0.42 }) : '';
    });
    // All patches of a colour become a single path.
    return filledPath(color, patches.join(''));
  });

/**
 * Declared below `groundPatches`, which works because that function first runs at the end of the
 * module. A call above this line would throw an error.
 */
const GROUND_PATCH_COUNT = 90;
/** Number of positions to try for groves. */
const GROVE_TRIES = 70;
/** Number of random positions to try for groups of small plants. */
const PLANT_GROUP_TRIES = 1500;
/** Along the roads, positions at this distance from each other are tried first. */
const ROADSIDE_SPACING_PX = 60;

/** Minimum distance between plant groups, so that they don't overlap. */
const GROUP_SPACING_PX = 300;
/**
 * True for an empty list, so the first plant group can't fail this test against the other groups.
 * A position at exactly `distance` is refused.
 */
const isFartherThan = (positions: readonly Position[], { x, y }: Position, distance: number) =>
  positions.every((other) => Math.hypot(other.x - x, other.y - y) > distance);

function createBackground(name: string, style: LandStyle) {
  const {
    palette,
    tile,
    tallObjects,
    groundPlants,
    borderTrees = tallObjects,
    roadColors,
    water,
    waterPlants = [],
    lantern,
    standingStone: stone,
    gateColors,
    groundColors,
  } = style;
  // Gets the length of the name, which is 10 for `BambooLand` and `DesertLand` and 9 for
  // `AbyssLand`. A new name of another length can therefore move the plants.
  const random = new Chance(name.length);
  const groveGroups = plantGroups(`${name}Grove`, tallObjects, 7, 74);
  // Left, top, width and height: x from 80 to 5520 and y from 300 to 3560. The wide strip at the
  // top is left for the row of tall objects.
  const plantArea = [80, 300, BATTLE_MAP_SIZE.width - 160, BATTLE_MAP_SIZE.height - 340] as const;
  // With radius 170, a grove has to be more than 240 px from the road points and more than 290 px
  // from landmarks. Positions that fail are dropped and not replaced, so there can be fewer groves
  // than tries.
  const grovePositions = scatteredPoints(GROVE_TRIES, plantArea).filter((at) => isFreePosition(at, 170));
  // Lanterns along the roads are left out near boxes, because each box gets its own pair. The box
  // at (3500, 520) has lanterns at (3350, 496) and (3650, 496).
  const lanternPositions = [
    ...pointsBeside(roads, 560, 92).filter(isFarFromBoxes),
    ...boxPositions.flatMap(lanternPositionsOf),
  ];
  const [left, top, width, height] = plantArea;
  // These draws come before those for the upper row, which uses the same `random`. Changing the
  // number of tries can therefore shift that row too.
  const randomPositions = Array.from({ length: PLANT_GROUP_TRIES }, () => ({
    x: Math.round(left + random.next() * width),
    y: Math.round(top + random.next() * height),
  }));
  const groupPositions: Position[] = [];
  // Positions are accepted in order, and each accepted one blocks its surroundings. The roadsides
  // come first so that they get their plants before the random positions use up the space.
  for (const at of [...pointsBeside(roads, ROADSIDE_SPACING_PX, 185), ...randomPositions]) {
    const isFreeForGroup =
      isFreePosition(at, 90) &&
      isFartherThan(grovePositions, at, 240) &&
      isFartherThan(lanternPositions, at, 130);
    // Compares with the groups accepted so far. After one at (1000, 1000), a position at (1240,
    // 1180) is refused, since it is exactly 300 px away.
    if (isFreeForGroup && isFartherThan(groupPositions, at, GROUP_SPACING_PX)) groupPositions.push(at);
  }
  // The sorting by y lets objects further down cover those behind them. The row at the end isn't
  // sorted with them: its 61 objects, 94 px apart, reach x 5640 and so pass the right edge at
  // 5600.
  return component(name, BATTLE_MAP_SIZE.width, BATTLE_MAP_SIZE.height, {
    clickThrough: true,
    parts: [
      picture(groundTile(palette, tile), tiledBeyondMap(BATTLE_MAP_SIZE)),
      shape('drawing', {
        ...BATTLE_MAP_SIZE,
        paths: [
          ...groundPatches(groundColors, plantArea),
          ...roadPaths(roads, roadColors, [...boxClearings, ...stoneCircles]),
          ...ponds.flatMap((pond) => pondPaths(pond, water)),
        ],
      }),
      ...ponds.flatMap((pond) => decorationsAlongBank(pond, groundPlants.plants)),
      ...ponds.flatMap(({ x, y, rx }) =>
        waterPlants.map((leaf, i) => picture(leaf, { x: x + rx * (0.5 - i * 0.4), y: y + 20 - i * 56 })),
      ),
      ...woodsAround(BATTLE_MAP_SIZE, borderTrees),
      ...[
        ...groupPositions.map((at, i) => place(groundPlants.groups[i % groundPlants.groups.length]!, at)),
        ...grovePositions.map((at, i) => place(groveGroups[i % groveGroups.length]!, at)),
        ...stoneCircles.flatMap((circle) => stoneCircle(circle, stone)),
        ...lanternPositions.map((at) => picture(lantern, at)),
        ...gatePositions.map((at) => picture(oldGate(...gateColors), at)),
      ].sort((a, b) => (a.y ?? 0) - (b.y ?? 0)),
      ...Array.from({ length: 61 }, (_, i) =>
        picture(tallObjects[i % tallObjects.length]!, {
          x: i * 94 + random.between(-16, 16),
          y: (i % 2 ? 116 : 172) + random.between(-8, 8),
        }),
      ),
    ],
  });
}

/** By battle number. */
export const battleBackgrounds = [
  createBackground('BambooLand', bambooStyle),
  createBackground('DesertLand', desertStyle),
  createBackground('AbyssLand', abyssStyle),
] as const;
