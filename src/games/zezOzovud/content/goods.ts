/*
 * Defines what the player and the pets look like with their tools, and draws a square picture for
 * every weapon, food and pet. The figures module builds its skins from the same two tables, so an
 * icon and the figure in the game can't drift apart. The pictures are drawn once, while the module
 * loads, so the tables, the body and the icon size must be declared before them.
 */
import type { Art, HeldItem, PersonLook } from '#kit';
import {
  art,
  at,
  compose,
  figureArt,
  fittedIntoSquare,
  heldItemPicture,
  icon,
  oreColors,
  oval,
  person,
} from '#kit';

/** What the player's figure holds for each weapon, with its colour. The keys are the `icon` names of the table. */
export const weapons = {
  wp1: ['pickaxe', '#b9773a'],
  wp2: ['pickaxe', '#8f95a3'],
  wp3: ['hammer', '#c3ccd8'],
  wp4: ['axe', oreColors.copper],
  wp5: ['shovel', '#dfe9f2'],
  wp6: ['club', '#7a5a66'],
  wp7: ['spear', oreColors.silver],
  wp8: ['pickaxe', oreColors.gold],
  wp9: ['greatsword', '#5b6a86'],
  wp10: ['katana', oreColors.amethyst],
  wp11: ['staff', oreColors.emerald],
  wp12: ['hammer', '#ff6a3c'],
  wp13: ['trident', '#4aa8ff'],
  wp14: ['axe', '#ffe45c'],
  wp15: ['pickaxe', oreColors.diamond],
} as const satisfies Record<string, readonly [HeldItem, `#${string}`]>;

/**
 * Spread first in each pet, so that a pet's own entries win: pets 6, 7 and 8 replace the overalls
 * but keep the trim and boot colours.
 */
const petClothes = { clothes: 'overalls', trimColor: '#fff3dc', bootColor: '#6a4433' } as const;

/** Figures of the pets, by id. */
export const pets: Readonly<Record<number, PersonLook>> = {
  1: { ...petClothes, head: 'chick', coatColor: '#e2574c', held: 'hammer', heldItemColor: '#b9773a' },
  2: { ...petClothes, head: 'cat', skinColor: '#f2a25c', coatColor: '#3f8fd0', held: 'pickaxe' },
  3: { ...petClothes, head: 'pig', skinColor: '#ffb3bd', coatColor: '#4fa86a', held: 'shovel' },
  4: { ...petClothes, head: 'ape', coatColor: '#d9b03a', held: 'club' },
  5: { ...petClothes, head: 'ox', coatColor: '#7a5fd0', held: 'hammer', hat: 'miner', hatColor: '#ffc531' },
  6: {
    ...petClothes,
    head: 'skull',
    clothes: 'coat',
    coatColor: '#3b3f52',
    held: 'pickaxe',
    heldItemColor: oreColors.ruby,
  },
  7: { ...petClothes, head: 'alien', clothes: 'space', coatColor: '#58c7b8', held: 'raygun' },
  8: { ...petClothes, head: 'robot', clothes: 'metal', held: 'greatsword', heldItemColor: oreColors.diamond },
};

/**
 * Shared by the icons below and the animated pets. It carries a tool because every pet has a
 * `held` item.
 */
export const petBody = person({ build: 'child', carries: 'tool' });

const ICON_SIZE = 100;

/**
 * Pairs of picture name and picture, such as `pet2` for the cat.
 */
const petPictures = Object.entries(pets).map(([id, look]): [string, Art] => {
  // The ground shadow is left out, so only the figure itself is fitted into the square.
  const { svg } = figureArt(petBody, look, { hiddenSlots: ['shadow'] });
  return [`pet${id}`, fittedIntoSquare(svg, ICON_SIZE, 0)];
});

/**
 * The spots are placed by hand on a square of 100, so they have to move if `ICON_SIZE` changes.
 */
const rottenApple = compose(
  icon('noto:red-apple', ICON_SIZE),
  art(
    ICON_SIZE,
    ICON_SIZE,
    oval(32, 66, 16, 14, '#8a5a2c') +
      oval(32, 67, 10, 8, '#5e3a1c') +
      oval(66, 52, 8, 7, '#8a5a2c') +
      oval(58, 82, 9, 6, '#8a5a2c'),
  ),
  at(50, 40, icon('noto:worm', 46)),
);

export const goodsPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(
    Object.entries(weapons).map(([name, [kind, color]]) => [name, heldItemPicture(kind, ICON_SIZE, color)]),
  ),
  food0: rottenApple,
  food1: icon('noto:red-apple', ICON_SIZE),
  food2: compose(
    icon('noto:basket', ICON_SIZE),
    ...[20, 44, 32].map((x) => at(x, 4, icon('noto:red-apple', 36))),
  ),
  ...Object.fromEntries(petPictures),
};
