/*
 * Holds everything that makes one shore map look different from another, while the layout stays in
 * the code that draws the land, the water and the obstacles. The position in the list decides the
 * map: shoreMap gets the index plus one as the id, and the entry whose id equals the length of the
 * list is the last map, which has no serpent stand. Appending an entry therefore gives map 8 a
 * serpent stand and makes the new one the last. The code that draws the lists goes through them
 * with a remainder, so the lists for trees, obstacles and flat decorations must not be empty.
 */
import type { Art, Color, GroundKind, Palette } from '#kit';
import {
  bush,
  coral,
  crystals,
  flower,
  hut,
  lilyPad,
  mushroom,
  palettes,
  rock,
  scaled,
  seaweed,
  tent,
  torch,
  tree,
  tuftOfGrass,
} from '#kit';
import { jade } from '../palette.ts';

/** The look of a map. Each drawing is used several times. */
export interface ShoreLook {
  /**
   * Besides the drawings of an entry, this colours the shared parts: soil for the road and its
   * darker rim, ground for the grass patches, and wood or stone for the edges of the landing
   * place.
   */
  readonly palette: Palette;
  readonly ground: GroundKind;
  /** Ground of the landing place. */
  readonly landingPlaceGround: GroundKind;
  /**
   * The land drawings don't use it. The whole look is passed to waterPart and foamPart.
   */
  readonly waterColor: Color;
  /** Trees and rocks along the edges of the land, where players can't walk. */
  readonly edgeTrees: readonly Art[];
  /** Objects that players have to walk around. */
  readonly obstacles: readonly Art[];
  /** Flat objects on the land. Players can walk over them. */
  readonly flatDecorations: readonly Art[];
  /** Objects on the water. */
  readonly floatingObjects: readonly Art[];
  /**
   * Drawn at (1340, 200) without a wall of its own. The wall along the upper map edge already
   * keeps the player's feet below it.
   */
  readonly building: Art;
}

/**
 * Colours that are left out come from jade, because the given ones are spread last. The result is
 * a new object, so one map's colours can't change another's.
 */
const jadePaletteWith = (colors: Partial<Palette>): Palette => ({ ...jade, ...colors });
/**
 * Equal to jade. Maps 2 and 3 use it as well, for a bamboo tree, a bush and tufts of grass, so new
 * colours here affect three maps.
 */
const bambooPalette = jadePaletteWith({});
/**
 * Sets no stone colour, so the stone edges of the landing place on map 2 are a lighter version of
 * the jade stone.
 */
const lotusPalette = jadePaletteWith({ ground: '#a8d49a', leaf: '#4fa878', soil: '#cdb48c' });
const peachPalette = jadePaletteWith({ ground: '#c2d992', leaf: '#f29ab4', soil: '#e6c8a0' });
/**
 * Map 4 has a stone landing place. Its edges use this stone colour, lightened by 0.14.
 */
const maplePalette = jadePaletteWith({
  ground: '#dcb878',
  leaf: '#d9622f',
  soil: '#c99a68',
  stone: '#b8a89a',
});
/**
 * The desert palette has to come first, so that the three colours below replace its values and not
 * the other way round.
 */
const dunesPalette = jadePaletteWith({
  ...palettes.desert,
  ground: '#f2d699',
  leaf: '#6fae5a',
  soil: '#dcae70',
});
/**
 * Map 6 has a landing place of planks, so this wood colour, lightened by 0.16, is the tint of its
 * beams, posts and steps.
 */
const icePalette = jadePaletteWith({ ...palettes.snow, leaf: '#5f9aa8', wood: '#9a8a86' });
const lavaPalette = jadePaletteWith({
  ground: '#7d6468',
  soil: '#5f4a50',
  leaf: '#8a4a42',
  stone: '#6f6068',
  wood: '#7a4a38',
});
/**
 * The landing place of map 8 is stone, so its edges follow the stone colour and not the wood
 * colour.
 */
const serpentPalette = jadePaletteWith({
  ground: '#5f8f8c',
  soil: '#4c7474',
  leaf: '#3f8f7f',
  stone: '#6f8a9c',
  wood: '#6a5a78',
});

/**
 * Returns twelve drawings, a flower and two tufts for each seed. Since decorations are taken in
 * order, every third one on the meadow is a flower. On map 2 the seven gaps between the slabs get
 * the first seven drawings, so flowers grow in gaps 0, 3 and 6.
 */
const flowersAndGrass = (p: Palette, grassPalette: Palette) =>
  [2, 1, 3, 5].flatMap((seed) => [
    scaled(0.7, flower(p, seed)),
    tuftOfGrass(grassPalette),
    tuftOfGrass(grassPalette),
  ]);
/**
 * At 0.4 of the size of the rock it can lie among the flat decorations, which get no wall. Rocks
 * in the obstacle list are drawn larger and do get one.
 */
const pebble = (p: Palette) => scaled(0.4, rock(p, 2));
const lilyPads = (p: Palette) => [0, 1, 2].map((seed) => lilyPad(p, seed));

/** In the order of the ids in the table. */
export const shoreLooks: readonly ShoreLook[] = [
  {
    // Map 1: 竹溪
    palette: bambooPalette,
    ground: 'grass',
    landingPlaceGround: 'planks',
    waterColor: '#45aebb',
    edgeTrees: [tree(bambooPalette, 'bamboo', 1), tree(bambooPalette, 'round', 2)],
    obstacles: [bush(bambooPalette, 1), rock(bambooPalette)],
    flatDecorations: flowersAndGrass(bambooPalette, bambooPalette),
    floatingObjects: [rock(bambooPalette), lilyPad(bambooPalette, 2)],
    building: hut(bambooPalette),
  },
  {
    // Map 2: 荷塘
    palette: lotusPalette,
    ground: 'grass',
    landingPlaceGround: 'stone',
    waterColor: '#3f9f9a',
    edgeTrees: [tree(lotusPalette, 'round', 1), tree(bambooPalette, 'bamboo', 1)],
    obstacles: [bush(bambooPalette, 1), rock(lotusPalette)],
    flatDecorations: flowersAndGrass(lotusPalette, lotusPalette),
    floatingObjects: lilyPads(lotusPalette),
    building: hut(lotusPalette),
  },
  {
    // Map 3: 桃花渡
    palette: peachPalette,
    ground: 'grass',
    landingPlaceGround: 'planks',
    waterColor: '#5fb4cf',
    edgeTrees: [tree(peachPalette, 'blossom', 1), tree(peachPalette, 'blossom', 3)],
    obstacles: [bush(peachPalette, 3), rock(peachPalette)],
    flatDecorations: flowersAndGrass(peachPalette, bambooPalette),
    floatingObjects: [lilyPad(peachPalette, 1), rock(peachPalette)],
    building: hut(peachPalette),
  },
  {
    // Map 4: 枫湖
    palette: maplePalette,
    ground: 'sand',
    landingPlaceGround: 'stone',
    waterColor: '#3f7fa8',
    edgeTrees: [tree(maplePalette, 'autumn', 1), tree(maplePalette, 'pine', 2)],
    obstacles: [bush(maplePalette, 2), rock(maplePalette)],
    flatDecorations: [tuftOfGrass(maplePalette), pebble(maplePalette), scaled(0.5, mushroom('#d9622f'))],
    floatingObjects: [rock(maplePalette), lilyPad(maplePalette, 4)],
    building: hut(maplePalette),
  },
  {
    // Map 5: 沙海绿洲
    palette: dunesPalette,
    ground: 'sand',
    landingPlaceGround: 'planks',
    waterColor: '#2fb5c4',
    edgeTrees: [tree(dunesPalette, 'palm', 1), tree(dunesPalette, 'cactus', 4)],
    obstacles: [scaled(0.6, tree(dunesPalette, 'cactus', 4)), rock(dunesPalette)],
    flatDecorations: [tuftOfGrass(dunesPalette), pebble(dunesPalette)],
    floatingObjects: [rock(dunesPalette), seaweed('#4fb58a', 1)],
    building: tent(dunesPalette),
  },
  {
    // Map 6: 雪岭寒潭
    palette: icePalette,
    ground: 'snow',
    landingPlaceGround: 'planks',
    waterColor: '#5fa8dc',
    edgeTrees: [tree(icePalette, 'snowy', 1), tree(icePalette, 'pine', 3)],
    obstacles: [rock(icePalette), crystals('#9fdcff')],
    flatDecorations: [pebble(icePalette), scaled(0.45, crystals('#c8f0ff')), tuftOfGrass(icePalette)],
    floatingObjects: [rock(icePalette), scaled(0.8, crystals('#c8f0ff'))],
    building: tent(icePalette),
  },
  {
    // Map 7: 赤炎熔湖
    palette: lavaPalette,
    ground: 'soil',
    landingPlaceGround: 'stone',
    waterColor: '#e8582b',
    edgeTrees: [tree(lavaPalette, 'bare', 1), rock(lavaPalette)],
    obstacles: [crystals('#ff8a3c'), rock(lavaPalette)],
    flatDecorations: [pebble(lavaPalette), scaled(0.45, crystals('#ff8a3c'))],
    floatingObjects: [rock(lavaPalette), rock(lavaPalette)],
    building: scaled(1.4, torch(lavaPalette)),
  },
  {
    // Map 8: 灵蛇岛
    palette: serpentPalette,
    ground: 'grass',
    landingPlaceGround: 'stone',
    waterColor: '#3f4f9c',
    edgeTrees: [tree(serpentPalette, 'pine', 2), crystals('#7dffd0'), tree(serpentPalette, 'round', 3)],
    obstacles: [scaled(1.6, mushroom('#b56cf2')), crystals('#8f7df2')],
    flatDecorations: [
      tuftOfGrass(serpentPalette),
      scaled(0.5, mushroom('#b56cf2')),
      scaled(0.7, flower(serpentPalette, 5)),
    ],
    floatingObjects: [coral('#b58cff'), crystals('#7dffd0')],
    building: scaled(1.2, crystals('#58e0a0')),
  },
];
