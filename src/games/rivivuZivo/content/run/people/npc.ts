/*
 * Builds a bystander from stacked pictures: body, hair, headwear and a carried object. The first
 * three are drawn by `personArt` with different slots but share one size and anchor, so they line
 * up in any combination. Each layer has its own controller, so 7 outfits, 10 hairstyles and 10
 * headwear pages give 700 looks from only 26 figure pictures. A page name is the index of an entry
 * in its list, so reordering a list changes what existing page numbers show.
 */
import type { PersonLook } from '#kit';
import { component, icon, picture } from '#kit';
import {
  FEET_POSITION,
  figurePlacement,
  PERSON_HEIGHT,
  PERSON_WIDTH,
  personArt,
  personShadow,
} from './personArt.ts';

/** Parts of the body that are drawn with the hair. */
const HEAD_SLOTS = ['hair', 'tail'];
/** Parts of the body that are drawn with the clothes. */
const BODY_SLOTS = [
  'farArm',
  'farLeg',
  'farFoot',
  'nearLeg',
  'nearFoot',
  'trunk',
  'skirt',
  'head',
  'face',
  'nearArm',
];

/**
 * Entry i is page i of `tx`. The controller's page count is written separately as 7, so it must
 * change together with this list. Hair set here would have no effect, because `hair: 'bald'` is
 * spread after each look.
 */
const outfits: readonly PersonLook[] = [
  { clothes: 'sport', coatColor: '#5a8fd8', trouserColor: '#3f6aa8' },
  { clothes: 'sport', coatColor: '#e87a6a', trouserColor: '#a8463f', skinColor: '#f2c49a' },
  { clothes: 'shirt', coatColor: '#ffffff', trouserColor: '#4a5a7a', skinColor: '#e0a87a' },
  { clothes: 'dress', coatColor: '#7fb8e8', trimColor: '#ffffff' },
  { clothes: 'hoodie', coatColor: '#f0c04a', trouserColor: '#6a5a4a' },
  { clothes: 'suit', coatColor: '#6a7a8a', trouserColor: '#4a5868', skinColor: '#f2c49a' },
  { clothes: 'stripes', coatColor: '#ffffff', trimColor: '#55b08a', trouserColor: '#4a6a5a' },
];
/**
 * Entry i is page i of `hairdo`, whose count of 10 must match this list. `satisfies` checks the
 * entries but keeps the exact tuple type, so `hairstyles[0]` is known to exist, while
 * `headwear[1]` needs an assertion.
 */
const hairstyles = [
  { hair: 'short', hairColor: '#4a3428' },
  { hair: 'ponytail', hairColor: '#2f2b3a' },
  { hair: 'fringe', hairColor: '#7a4a2c' },
  { hair: 'curly', hairColor: '#a5602f' },
  { hair: 'bob', hairColor: '#33384a' },
  { hair: 'spiky', hairColor: '#2f2b3a' },
  { hair: 'long', hairColor: '#8a5a34' },
  { hair: 'bun', hairColor: '#4a3428' },
  { hair: 'swept', hairColor: '#c98a3a' },
  { hair: 'braid', hairColor: '#3b2f2a' },
] as const satisfies readonly PersonLook[];
/** Hats and glasses, drawn over the hair. Page 0 has none. */
const headwear: readonly (PersonLook | null)[] = [
  null,
  { glasses: 'round' },
  { hat: 'cap', hatColor: '#e8604f' },
  { hat: 'phones', hatColor: '#3aa0f0' },
  { hat: 'band', hatColor: '#ff9e2c' },
  { glasses: 'dark' },
  { hat: 'beanie', hatColor: '#7a5fd0' },
  { hat: 'straw' },
  { hat: 'cap', hatColor: '#4c9f5a' },
  { glasses: 'goggles' },
];

/**
 * The book is the default art of the part `thing`, so its `pages` name only the ball and the bag.
 * On the page `nothing` the part is hidden by `visibleOn`.
 */
const [book, ball, bag] = [
  icon('noto:green-book', 34),
  icon('noto:basketball', 34),
  icon('noto:backpack', 40),
];

/**
 * Page names are strings: a count of 3 gives '0', '1', '2', the same keys that the lists produce
 * with their indexes. For headwear, `slice(1)` leaves out '0', so the part `extra` is hidden where
 * the list holds null.
 */
const numberedPages = (count: number) => Array.from({ length: count }, (_, i) => `${i}`);

/** A bystander. Clothes (`tx`), hair, headwear (`yc`) and the carried object (`wpType`) are chosen separately. */
export const npc = component('Npc', PERSON_WIDTH, PERSON_HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: {
    wpType: ['nothing', 'book', 'ball', 'bag'],
    tx: numberedPages(7),
    hairdo: numberedPages(10),
    yc: numberedPages(10),
  },
  parts: [
    picture(personShadow, { name: 'bg', index: 0, ...FEET_POSITION }),
    picture(personArt({ ...outfits[0], hair: 'bald' }, BODY_SLOTS), {
      name: 'skin',
      index: 2,
      ...figurePlacement,
      pages: {
        tx: Object.fromEntries(
          outfits.map((look, i) => [`${i}`, { art: personArt({ ...look, hair: 'bald' }, BODY_SLOTS) }]),
        ),
      },
    }),
    picture(personArt(hairstyles[0], HEAD_SLOTS), {
      name: 'hair',
      index: 3,
      ...figurePlacement,
      pages: {
        hairdo: Object.fromEntries(
          hairstyles.map((look, i) => [`${i}`, { art: personArt(look, HEAD_SLOTS) }]),
        ),
      },
    }),
    picture(personArt(headwear[1]!, HEAD_SLOTS), {
      name: 'extra',
      index: 4,
      ...figurePlacement,
      visibleOn: { yc: numberedPages(10).slice(1) },
      pages: {
        yc: Object.fromEntries(
          headwear.flatMap((look, i) =>
            look ? [[`${i}`, { art: personArt({ hair: 'bald', ...look }, HEAD_SLOTS) }]] : [],
          ),
        ),
      },
    }),
    picture(book, {
      name: 'thing',
      x: FEET_POSITION.x + 8,
      y: FEET_POSITION.y - 52,
      visibleOn: { wpType: ['book', 'ball', 'bag'] },
      pages: { wpType: { ball: { art: ball }, bag: { art: bag } } },
    }),
  ],
});
