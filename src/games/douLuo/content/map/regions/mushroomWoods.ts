/*
 * Builds an autumn wood from three mushroom colours, scattered leaves and a ring of mushrooms.
 * Leaves and ring are computed from the index alone, without chance, so they come out the same on
 * each load. The results flow into one Region object: the leaves as stroked paths on the ground,
 * the ring as single decorations.
 */
import { clearWater, groundTile, mushroom, strokedPath, times, tree, tuftOfGrass } from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { fallenTrunk, rocksIn, scaledArt, treeStump } from '../decorations.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

const [redMushroom, yellowMushroom, paleMushroom] = [
  mushroom('#e0584a'),
  mushroom('#e8a04a'),
  mushroom('#d9c9a8'),
];
const moss = tuftOfGrass(valleyWith({ ground: '#8fa052' }));
const rock = rocksIn(p.stone);

/** Fallen leaves, scattered over the whole region. */
const fallenLeaves = (count: number, firstIndex: number): string =>
  times(count, (i) => {
    // The second batch starts at 17.4, so its indexes fall between whole numbers and do not repeat
    // the places of the first batch, which uses 0 to 16.
    const index = i + firstIndex;
    // The fraction after the multiplication spreads the leaves over x 40 to 850 and y 90 to 670.
    // For index 1 that gives 652, 421. Length and tilt use i and not index, because the remainders
    // need whole numbers.
    return `M${Math.round(40 + ((index * 0.755) % 1) * 810)} ${Math.round(90 + ((index * 0.57) % 1) * 580)}l${i % 2 ? 9 : -8} ${(i % 3) * 3 - 3}`;
  });
/** Mushrooms that grow in a ring. */
const mushroomRing = Array.from({ length: 11 }, (_, i) => {
  // Dividing by the same 11 as the count keeps the last mushroom one step short of the first.
  const angle = (i / 11) * 2 * Math.PI;
  // Sizes repeat after three, and mushrooms 0, 4 and 8 are pale. The ring is an ellipse around
  // 660, 176, so the first one stands at 780, 176. The tuple type lets the sort read y at position
  // 2, which puts the upper mushrooms first in the list.
  return [
    scaledArt([0.62, 0.44, 0.52][i % 3]!, i % 4 ? redMushroom : paleMushroom),
    Math.round(660 + Math.cos(angle) * 120),
    Math.round(176 + Math.sin(angle) * 62),
  ] as const;
}).sort((a, b) => a[2] - b[2]);

/**
 * The moss group at 660, 184 fills the middle of the mushroom ring, so the two belong together
 * when one is moved.
 */
export const mushroomWoods: Region = {
  name: '蘑菇林地',
  area: regionArea(0, 0),
  floor: groundTile(valleyWith({ soil: '#b8906c' }), 'soil'),
  edgeColor: '#8f6a4c',
  groupGroundColor: '#a59a62',
  tracks: [['bottom', [410, 500], [540, 386], [720, 352], 'right']],
  trackColors: { color: '#cfae85', edgeColor: '#9d7854' },
  styledPaths: [
    strokedPath('#d9733a', 9, fallenLeaves(17, 0)),
    strokedPath('#e3a94a', 8, fallenLeaves(15, 17.4)),
  ],
  ponds: [
    {
      x: 690,
      y: 560,
      rx: 118,
      ry: 52,
      water: { ...clearWater, bank: '#a59a62', rim: '#7c6a48' },
      bankPlants: [moss, scaledArt(0.5, yellowMushroom), moss, rock(0.5, 2), moss],
    },
  ],
  decorationGroups: [
    [140, 170, 9, 34, [scaledArt(0.9, yellowMushroom), scaledArt(0.6, yellowMushroom), moss, moss]],
    [660, 184, 6, 34, [moss]],
    [170, 570, 8, 32, [scaledArt(0.7, paleMushroom), moss, scaledArt(0.9, paleMushroom), moss]],
    [470, 600, 5, 28, [scaledArt(0.5, redMushroom), moss, moss]],
    [330, 300, 4, 30, [rock(0.5, 1), moss]],
  ],
  singleDecorations: [
    ...mushroomRing,
    [fallenTrunk, 250, 410],
    [treeStump, 70, 330],
    [treeStump, 840, 250],
    [scaledArt(1.6, redMushroom), 64, 654],
    [scaledArt(1.7, yellowMushroom), 846, 650],
    [scaledArt(1.8, redMushroom), 400, 250],
  ],
  wallDecorations: [redMushroom, scaledArt(0.75, tree(p, 'autumn', 2)), yellowMushroom],
};
