import type { Art, PersonLook } from '#kit';
import { figureArt, person, scaled } from '#kit';

/** In the order of the ids in the table. */
const skinLooks: readonly PersonLook[] = [
  // Skin 1: 青衫钓客
  { hair: 'bun', clothes: 'robe', coat: '#4fa58c', trim: '#f4efd8', trousers: '#dfe6d8', boots: '#4a5a52' },
  // Skin 2: 蓑衣渔翁
  {
    hat: 'straw',
    beard: 'long',
    hairColor: '#efeae0',
    clothes: 'fur',
    coat: '#b99a5a',
    trim: '#8a6a38',
    trousers: '#7f8f6a',
    boots: '#5a4630',
    mood: 'glad',
  },
  // Skin 3: 红鲤少年
  {
    hair: 'spiky',
    hairColor: '#2f2a30',
    hat: 'band',
    hatColor: '#ffd23c',
    clothes: 'vest',
    coat: '#e8432f',
    trim: '#ffd98a',
    trousers: '#fff0dc',
    boots: '#b8322a',
    mood: 'glad',
  },
  // Skin 4: 荷塘仙子
  {
    hair: 'long',
    hairColor: '#4a3350',
    hat: 'circlet',
    hatColor: '#ff9ac0',
    clothes: 'dress',
    coat: '#ff9fbc',
    trim: '#e8ffd8',
    trousers: '#8fcf9a',
    boots: '#ffffff',
    mood: 'glad',
  },
  // Skin 5: 沧海剑客
  {
    hair: 'ponytail',
    hairColor: '#22303f',
    clothes: 'coat',
    coat: '#2f6fb0',
    trim: '#dff2ff',
    trousers: '#233c5c',
    boots: '#1c2a3c',
    back: 'scarf',
    backColor: '#8fd0f0',
    mood: 'sly',
  },
  // Skin 6: 月下书生
  {
    hair: 'bun',
    hairColor: '#2c2b3c',
    clothes: 'robe',
    coat: '#e6e4fa',
    trim: '#7a70c8',
    trousers: '#c3c0ec',
    boots: '#55508c',
    glasses: 'round',
  },
  // Skin 7: 赤焰道人
  {
    hair: 'bun',
    hairColor: '#c8402a',
    beard: 'full',
    clothes: 'robe',
    coat: '#d8452c',
    trim: '#ffc23a',
    trousers: '#5c2a24',
    boots: '#3a1d1a',
    mood: 'angry',
  },
  // Skin 8: 寒江雪客
  {
    hat: 'hood',
    hatColor: '#f4fbff',
    clothes: 'fur',
    coat: '#dcecf8',
    trim: '#8fb4d4',
    trousers: '#6f8fb0',
    boots: '#4a6482',
    back: 'cape',
    backColor: '#b4d4ec',
  },
  // Skin 9: 金甲龙将
  {
    hat: 'helmet',
    hatColor: '#ffc93a',
    clothes: 'armour',
    coat: '#f5b92e',
    trim: '#c8302a',
    trousers: '#8c2a24',
    boots: '#6b4a1c',
    back: 'cape',
    backColor: '#d8382f',
  },
  // Skin 10: 云中鹤仙
  {
    hair: 'bun',
    hairColor: '#f2f4f8',
    beard: 'long',
    clothes: 'robe',
    coat: '#ffffff',
    trim: '#3a3f4c',
    trousers: '#e8edf2',
    boots: '#d8402f',
    back: 'wings',
    backColor: '#ffffff',
    mood: 'glad',
  },
  // Skin 11: 四海龙王
  {
    hat: 'crown',
    beard: 'long',
    hairColor: '#9fe6f0',
    skin: '#8fd6c8',
    clothes: 'armour',
    coat: '#2a5fc0',
    trim: '#ffd23f',
    trousers: '#1f3f86',
    boots: '#ffca3a',
    back: 'cape',
    backColor: '#2fae9a',
    mood: 'angry',
  },
];

/** Skins of the figure, "skin1" to "skin11". Their pictures have the same names. */
export const skins: Readonly<Record<string, PersonLook>> = Object.fromEntries(
  skinLooks.map((look, i) => [`skin${i + 1}`, look]),
);

const [PORTRAIT_WIDTH, PORTRAIT_HEIGHT] = [150, 206];
/** Scale at which the list shows the pictures. */
const PORTRAIT_SCALE = 0.78;

function portrait(look: PersonLook): Art {
  const drawn = figureArt(person(), look, { hiddenSlots: ['shadow'] });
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
