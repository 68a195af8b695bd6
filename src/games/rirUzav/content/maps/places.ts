/*
 * Describes eight waters as plain data: colours, kinds of ground and ready-made drawings. Each
 * palette starts from jade and replaces some colours, and the drawings of an entry are then built
 * from these palettes. All of this happens once, when the module loads, so the palettes and
 * helpers have to be defined above the list that uses them. The landing drawings read only the
 * palette and the shore kind of a Place.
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
  tuft,
} from '#kit';
import { jade } from '../palette.ts';

/** What one water looks like. Everything in it is drawn again and again. */
export interface Place {
  /**
   * Its wood or stone colour, made lighter, also tints the landing drawings: wood when the shore
   * is 'planks', stone for any other kind.
   */
  readonly palette: Palette;
  readonly ground: GroundKind;
  /** Under who fishes. */
  readonly shore: GroundKind;
  readonly water: Color;
  /** Along the edges of the land, where nobody walks. */
  readonly woods: readonly Art[];
  /** In the way, on the land. */
  readonly things: readonly Art[];
  /** On the land, flat enough to walk over. */
  readonly strewn: readonly Art[];
  /** On the water. */
  readonly afloat: readonly Art[];
  readonly house: Art;
}

/**
 * Later spreads win, so the given colours replace those of jade and the rest stay. Each call makes
 * a new object and leaves jade unchanged. A key that is present with the value undefined would
 * still overwrite the jade colour.
 */
const of = (colors: Partial<Palette>): Palette => ({ ...jade, ...colors });
/**
 * Has the plain jade colours. Other entries borrow it: lotus for a tree and a bush, peach for its
 * tufts, so a change here shows in those places too.
 */
const bamboo = of({});
const lotus = of({ ground: '#a8d49a', leaf: '#4fa878', soil: '#cdb48c' });
const peach = of({ ground: '#c2d992', leaf: '#f29ab4', soil: '#e6c8a0' });
/**
 * This shore is 'stone', so the stone colour set here also decides the tint of the landing.
 */
const maple = of({ ground: '#dcb878', leaf: '#d9622f', soil: '#c99a68', stone: '#b8a89a' });
/**
 * The desert colours are spread first, so the ground, leaf and soil written after them win. In the
 * other order the desert values could replace them.
 */
const dunes = of({ ...palettes.desert, ground: '#f2d699', leaf: '#6fae5a', soil: '#dcae70' });
/**
 * The shore is 'planks', so this wood colour is the one that tints the landing.
 */
const ice = of({ ...palettes.snow, leaf: '#5f9aa8', wood: '#9a8a86' });
const embers = of({ ground: '#7d6468', soil: '#5f4a50', leaf: '#8a4a42', stone: '#6f6068', wood: '#7a4a38' });
const serpent = of({
  ground: '#5f8f8c',
  soil: '#4c7474',
  leaf: '#3f8f7f',
  stone: '#6f8a9c',
  wood: '#6a5a78',
});

/**
 * Gives twelve drawings: for each of the four seeds a small flower followed by two tufts. Flowers
 * are at indexes 0, 3, 6 and 9, so whoever goes through the list in order meets one flower in
 * three. The tufts have their own palette, because peach combines its own flowers with bamboo
 * tufts.
 */
const blooming = (p: Palette, grass: Palette) =>
  [2, 1, 3, 5].flatMap((seed) => [scaled(0.7, flower(p, seed)), tuft(grass), tuft(grass)]);
const pebble = (p: Palette) => scaled(0.4, rock(p, 2));
/**
 * The three seeds give lotus a list made only of lily pads, where other entries use a single pad
 * beside a rock.
 */
const pads = (p: Palette) => [0, 1, 2].map((seed) => lilyPad(p, seed));

/** By the ids of the table. */
export const places: readonly Place[] = [
  {
    // 竹溪
    palette: bamboo,
    ground: 'grass',
    shore: 'planks',
    water: '#45aebb',
    woods: [tree(bamboo, 'bamboo', 1), tree(bamboo, 'round', 2)],
    things: [bush(bamboo, 1), rock(bamboo)],
    strewn: blooming(bamboo, bamboo),
    afloat: [rock(bamboo), lilyPad(bamboo, 2)],
    house: hut(bamboo),
  },
  {
    // 荷塘
    palette: lotus,
    ground: 'grass',
    shore: 'stone',
    water: '#3f9f9a',
    woods: [tree(lotus, 'round', 1), tree(bamboo, 'bamboo', 1)],
    things: [bush(bamboo, 1), rock(lotus)],
    strewn: blooming(lotus, lotus),
    afloat: pads(lotus),
    house: hut(lotus),
  },
  {
    // 桃花渡
    palette: peach,
    ground: 'grass',
    shore: 'planks',
    water: '#5fb4cf',
    woods: [tree(peach, 'blossom', 1), tree(peach, 'blossom', 3)],
    things: [bush(peach, 3), rock(peach)],
    strewn: blooming(peach, bamboo),
    afloat: [lilyPad(peach, 1), rock(peach)],
    house: hut(peach),
  },
  {
    // 枫湖
    palette: maple,
    ground: 'sand',
    shore: 'stone',
    water: '#3f7fa8',
    woods: [tree(maple, 'autumn', 1), tree(maple, 'pine', 2)],
    things: [bush(maple, 2), rock(maple)],
    strewn: [tuft(maple), pebble(maple), scaled(0.5, mushroom('#d9622f'))],
    afloat: [rock(maple), lilyPad(maple, 4)],
    house: hut(maple),
  },
  {
    // 沙海绿洲
    palette: dunes,
    ground: 'sand',
    shore: 'planks',
    water: '#2fb5c4',
    woods: [tree(dunes, 'palm', 1), tree(dunes, 'cactus', 4)],
    things: [scaled(0.6, tree(dunes, 'cactus', 4)), rock(dunes)],
    strewn: [tuft(dunes), pebble(dunes)],
    afloat: [rock(dunes), seaweed('#4fb58a', 1)],
    house: tent(dunes),
  },
  {
    // 雪岭寒潭
    palette: ice,
    ground: 'snow',
    shore: 'planks',
    water: '#5fa8dc',
    woods: [tree(ice, 'snowy', 1), tree(ice, 'pine', 3)],
    things: [rock(ice), crystals('#9fdcff')],
    strewn: [pebble(ice), scaled(0.45, crystals('#c8f0ff')), tuft(ice)],
    afloat: [rock(ice), scaled(0.8, crystals('#c8f0ff'))],
    house: tent(ice),
  },
  {
    // 赤炎熔湖
    palette: embers,
    ground: 'soil',
    shore: 'stone',
    water: '#e8582b',
    woods: [tree(embers, 'bare', 1), rock(embers)],
    things: [crystals('#ff8a3c'), rock(embers)],
    strewn: [pebble(embers), scaled(0.45, crystals('#ff8a3c'))],
    afloat: [rock(embers), rock(embers)],
    house: scaled(1.4, torch(embers)),
  },
  {
    // 灵蛇岛
    palette: serpent,
    ground: 'grass',
    shore: 'stone',
    water: '#3f4f9c',
    woods: [tree(serpent, 'pine', 2), crystals('#7dffd0'), tree(serpent, 'round', 3)],
    things: [scaled(1.6, mushroom('#b56cf2')), crystals('#8f7df2')],
    strewn: [tuft(serpent), scaled(0.5, mushroom('#b56cf2')), scaled(0.7, flower(serpent, 5))],
    afloat: [coral('#b58cff'), crystals('#7dffd0')],
    house: scaled(1.2, crystals('#58e0a0')),
  },
];
