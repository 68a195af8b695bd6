/*
 * Holds the looks of the angler's skins and draws a portrait for each. The list of looks is turned
 * into a record keyed by position, and the portraits are made from that record, so a skin and its
 * picture share one key. All of this happens once, when the module loads. The order of the list
 * therefore decides the ids: a look inserted before the third would turn `skin3` into `skin4` and
 * shift all that follow, while one added at the end leaves the others as they are.
 */
import type { Art, PersonLook } from '#kit';
import { figureArt, person, scaled } from '#kit';

/** In the order of the ids in the table. */
const skinLooks: readonly PersonLook[] = [
  // Skin 1: 青衫钓客
  {
    hair: 'bun',
    clothes: 'robe',
    coatColor: '#4fa58c',
    trimColor: '#f4efd8',
    trouserColor: '#dfe6d8',
    bootColor: '#4a5a52',
  },
  // Skin 2: 蓑衣渔翁
  {
    hat: 'straw',
    beard: 'long',
    hairColor: '#efeae0',
    clothes: 'fur',
    coatColor: '#b99a5a',
    trimColor: '#8a6a38',
    trouserColor: '#7f8f6a',
    bootColor: '#5a4630',
    mood: 'glad',
  },
  // Skin 3: 红鲤少年
  {
    hair: 'spiky',
    hairColor: '#2f2a30',
    hat: 'band',
    hatColor: '#ffd23c',
    clothes: 'vest',
    coatColor: '#e8432f',
    trimColor: '#ffd98a',
    trouserColor: '#fff0dc',
    bootColor: '#b8322a',
    mood: 'glad',
  },
  // Skin 4: 荷塘仙子
  {
    hair: 'long',
    hairColor: '#4a3350',
    hat: 'circlet',
    hatColor: '#ff9ac0',
    clothes: 'dress',
    coatColor: '#ff9fbc',
    trimColor: '#e8ffd8',
    trouserColor: '#8fcf9a',
    bootColor: '#ffffff',
    mood: 'glad',
  },
  // Skin 5: 沧海剑客
  {
    hair: 'ponytail',
    hairColor: '#22303f',
    clothes: 'coat',
    coatColor: '#2f6fb0',
    trimColor: '#dff2ff',
    trouserColor: '#233c5c',
    bootColor: '#1c2a3c',
    back: 'scarf',
    backItemColor: '#8fd0f0',
    mood: 'sly',
  },
  // Skin 6: 月下书生
  {
    hair: 'bun',
    hairColor: '#2c2b3c',
    clothes: 'robe',
    coatColor: '#e6e4fa',
    trimColor: '#7a70c8',
    trouserColor: '#c3c0ec',
    bootColor: '#55508c',
    glasses: 'round',
  },
  // Skin 7: 赤焰道人
  {
    hair: 'bun',
    hairColor: '#c8402a',
    beard: 'full',
    clothes: 'robe',
    coatColor: '#d8452c',
    trimColor: '#ffc23a',
    trouserColor: '#5c2a24',
    bootColor: '#3a1d1a',
    mood: 'angry',
  },
  // Skin 8: 寒江雪客
  {
    hat: 'hood',
    hatColor: '#f4fbff',
    clothes: 'fur',
    coatColor: '#dcecf8',
    trimColor: '#8fb4d4',
    trouserColor: '#6f8fb0',
    bootColor: '#4a6482',
    back: 'cape',
    backItemColor: '#b4d4ec',
  },
  // Skin 9: 金甲龙将
  {
    hat: 'helmet',
    hatColor: '#ffc93a',
    clothes: 'armour',
    coatColor: '#f5b92e',
    trimColor: '#c8302a',
    trouserColor: '#8c2a24',
    bootColor: '#6b4a1c',
    back: 'cape',
    backItemColor: '#d8382f',
  },
  // Skin 10: 云中鹤仙
  {
    hair: 'bun',
    hairColor: '#f2f4f8',
    beard: 'long',
    clothes: 'robe',
    coatColor: '#ffffff',
    trimColor: '#3a3f4c',
    trouserColor: '#e8edf2',
    bootColor: '#d8402f',
    back: 'wings',
    backItemColor: '#ffffff',
    mood: 'glad',
  },
  // Skin 11: 四海龙王
  {
    hat: 'crown',
    beard: 'long',
    hairColor: '#9fe6f0',
    skinColor: '#8fd6c8',
    clothes: 'armour',
    coatColor: '#2a5fc0',
    trimColor: '#ffd23f',
    trouserColor: '#1f3f86',
    bootColor: '#ffca3a',
    back: 'cape',
    backItemColor: '#2fae9a',
    mood: 'angry',
  },
];

/** Skins of the figure, "skin1" to "skin11". Their pictures have the same names. */
export const skins: Readonly<Record<string, PersonLook>> = Object.fromEntries(
  skinLooks.map((look, i) => [`skin${i + 1}`, look]),
);

/**
 * Size of the portrait's box before scaling. At 0.78, 150 by 206 comes to 117 by about 161.
 */
const [PORTRAIT_WIDTH, PORTRAIT_HEIGHT] = [150, 206];
/** Scale at which the list shows the pictures. */
const PORTRAIT_SCALE = 0.78;

/**
 * Draws a look standing alone, without the shadow, in a box that is the same for all skins.
 */
function portrait(look: PersonLook): Art {
  const drawn = figureArt(person(), look, { hiddenSlots: ['shadow'] });
  // The box of the drawing is replaced, so hats, capes and wings don't change the size of the
  // picture. It reaches 75 to both sides of the origin, and from 198 above it to 8 below. The new
  // values must come after the spread, or those of the drawing would win.
  return scaled(PORTRAIT_SCALE, {
    ...drawn,
    x: -PORTRAIT_WIDTH / 2,
    y: 8 - PORTRAIT_HEIGHT,
    width: PORTRAIT_WIDTH,
    height: PORTRAIT_HEIGHT,
  });
}

export const skinPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(skins).map(([name, look]) => [name, portrait(look)]),
);
