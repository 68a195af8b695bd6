/*
 * Describes the frog swamp as data for the map, along with its reeds and frogs' eggs. A palette
 * with its own ground and leaf colours feeds the floor, grass, bushes and wall trees, while the
 * lily pads keep the valley's palette. Pads and eggs are single pieces at positions inside the
 * three ponds, so moving a pond means moving them as well.
 */
import type { WaterColors } from '#kit';
import {
  artAt,
  bush,
  disc,
  groundTile,
  lilyPad,
  line,
  moved,
  strokedPath,
  times,
  tree,
  tuftOfGrass,
} from '#kit';
import { valley as p, valleyWith } from '../../palette.ts';
import { fallenTrunk, scaledArt } from '../decorations.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

const swamp = valleyWith({ ground: '#86b48c', leaf: '#4f8f6a' });
const grass = tuftOfGrass(swamp);
/**
 * Shared by the three ponds, so they can't differ in colour.
 */
const water: WaterColors = {
  shallow: '#7fbfa4',
  deep: '#5b9f8f',
  bank: '#8f9a6c',
  rim: '#5c7a58',
  light: '#cdeedd',
};

const reeds = artAt(
  -40,
  -66,
  80,
  74,
  times(6, (i) => {
    // Reeds fan out from the middle: the first stands at -27.5 and leans by -10, so its tip is at
    // -37.5, just inside the box that begins at -40. The list needs one height per reed. Odd
    // reeds, the taller ones, also carry a brown head.
    const [x, lean, height] = [(i - 2.5) * 11, (i - 2.5) * 4, [34, 50, 42, 56, 38, 46][i]!];
    return (
      line(`M${x} 4 Q${x} ${-height * 0.6} ${x + lean} ${-height}`, i % 2 ? '#4f8a5a' : '#3f7550', 4.5) +
      (i % 2 ? moved(x + lean, -height, line('M0 -4 V8', '#7a5236', 8), lean) : '')
    );
  }),
);
/** A heap of frogs' eggs on the water. */
const frogEggs = artAt(
  -34,
  -20,
  68,
  40,
  times(9, (i) => {
    // Each egg turns 2.4 radians further and moves outwards with the square root of its index,
    // which keeps the spacing roughly even. The fifth (i = 4) is 16 away from the middle and lands
    // near -15.8, -1.7 after flattening.
    const [distance, angle] = [8 * Math.sqrt(i), i * 2.4];
    const [x, y] = [Math.cos(angle) * distance, Math.sin(angle) * distance * 0.6];
    // The translucent shell comes first so that the dark core stays visible on it.
    return disc(x, y, 7, '#dff5e6', ' opacity="0.75"') + disc(x, y, 2.6, '#2f4a44');
  }),
);

/**
 * The area works out as [110, 1810, 900, 700], the lowest place in the first column. The track
 * joins the top and right gates, and the short strokes follow its course, so they need to be
 * adapted when it changes.
 */
export const frogSwamp: Region = {
  name: '青蛙沼泽',
  area: regionArea(0, 2),
  floor: groundTile(swamp, 'grass'),
  edgeColor: '#5f8f6f',
  groupGroundColor: '#75a67b',
  tracks: [['top', [400, 200], [520, 320], [700, 352], 'right']],
  trackColors: { color: '#b5ae84', edgeColor: '#7d9468' },
  styledPaths: [
    strokedPath('#cfc79c', 7, 'M392 150l26 8 M420 236l28 -4 M520 330l26 8 M640 346l28 -6 M752 352l24 6'),
  ],
  ponds: [
    { x: 210, y: 300, rx: 150, ry: 74, water, bankPlants: [reeds, grass, reeds, grass, grass] },
    { x: 590, y: 560, rx: 190, ry: 76, water, bankPlants: [grass, reeds, grass, grass, reeds] },
    { x: 730, y: 170, rx: 108, ry: 46, water, bankPlants: [reeds, grass, grass] },
  ],
  decorationGroups: [
    [160, 560, 8, 34, [reeds, grass, grass]],
    [860, 470, 4, 30, [reeds, grass]],
    [110, 110, 5, 30, [grass, scaledArt(0.5, bush(swamp, 1))]],
    [530, 160, 4, 30, [grass]],
  ],
  singleDecorations: [
    [lilyPad(p, 1), 250, 312],
    [scaledArt(0.8, lilyPad(p, 2)), 158, 286],
    [frogEggs, 196, 336],
    [lilyPad(p, 2), 520, 556],
    [lilyPad(p, 1), 676, 590],
    [scaledArt(0.8, lilyPad(p, 1)), 616, 524],
    [frogEggs, 590, 590],
    [scaledArt(0.8, lilyPad(p, 1)), 746, 178],
    [fallenTrunk, 330, 480],
    [scaledArt(0.8, bush(swamp, 1)), 840, 650],
  ],
  wallDecorations: [bush(swamp, 1), scaledArt(0.7, tree(swamp, 'round', 4))],
};
