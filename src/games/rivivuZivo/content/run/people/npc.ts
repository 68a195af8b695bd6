import type { PersonLook } from '#kit';
import { component, icon, picture } from '#kit';
import { FOOT, figure, HEIGHT, shadow, standing, WIDTH } from './standing.ts';

const HEAD = ['hair', 'tail'];
const BODY = [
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

const outfits: readonly PersonLook[] = [
  { clothes: 'sport', coat: '#5a8fd8', trousers: '#3f6aa8' },
  { clothes: 'sport', coat: '#e87a6a', trousers: '#a8463f', skin: '#f2c49a' },
  { clothes: 'shirt', coat: '#ffffff', trousers: '#4a5a7a', skin: '#e0a87a' },
  { clothes: 'dress', coat: '#7fb8e8', trim: '#ffffff' },
  { clothes: 'hoodie', coat: '#f0c04a', trousers: '#6a5a4a' },
  { clothes: 'suit', coat: '#6a7a8a', trousers: '#4a5868', skin: '#f2c49a' },
  { clothes: 'stripes', coat: '#ffffff', trim: '#55b08a', trousers: '#4a6a5a' },
];
const hairs = [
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
/** Worn over the hair; the first page is nothing. */
const extras: readonly (PersonLook | null)[] = [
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

const [book, ball, bag] = [
  icon('noto:green-book', 34),
  icon('noto:basketball', 34),
  icon('noto:backpack', 40),
];

const numbered = (count: number) => Array.from({ length: count }, (_, i) => `${i}`);

/** Somebody of the school, put together of what he wears, his hair, his hat and what he carries. */
export const npc = component('Npc', WIDTH, HEIGHT, {
  anchor: [0.5, 1],
  clickThrough: true,
  controllers: {
    wpType: ['nothing', 'book', 'ball', 'bag'],
    tx: numbered(7),
    hairdo: numbered(10),
    yc: numbered(10),
  },
  parts: [
    picture(shadow, { name: 'bg', index: 0, ...FOOT }),
    picture(standing({ ...outfits[0], hair: 'bald' }, BODY), {
      name: 'skin',
      index: 2,
      ...figure,
      pages: {
        tx: Object.fromEntries(
          outfits.map((look, i) => [`${i}`, { art: standing({ ...look, hair: 'bald' }, BODY) }]),
        ),
      },
    }),
    picture(standing(hairs[0], HEAD), {
      name: 'hair',
      index: 3,
      ...figure,
      pages: { hairdo: Object.fromEntries(hairs.map((look, i) => [`${i}`, { art: standing(look, HEAD) }])) },
    }),
    picture(standing(extras[1]!, HEAD), {
      name: 'extra',
      index: 4,
      ...figure,
      visibleOn: { yc: numbered(10).slice(1) },
      pages: {
        yc: Object.fromEntries(
          extras.flatMap((look, i) =>
            look ? [[`${i}`, { art: standing({ hair: 'bald', ...look }, HEAD) }]] : [],
          ),
        ),
      },
    }),
    picture(book, {
      name: 'thing',
      x: FOOT.x + 8,
      y: FOOT.y - 52,
      visibleOn: { wpType: ['book', 'ball', 'bag'] },
      pages: { wpType: { ball: { art: ball }, bag: { art: bag } } },
    }),
  ],
});
