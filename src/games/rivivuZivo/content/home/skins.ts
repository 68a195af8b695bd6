import type { Art, PersonLook } from '#kit';
import { art, figureArt, person, scaledAt, visibleBoundsOf } from '#kit';

/**
 * Clothes and hair of the skins. The keys are the names in the column `Icon` of the skin table. Names that start with
 * "pf_" are ordinary skins. Those with "tspf_" are special skins, which cost goods.
 */
export const skinLooks: Readonly<Record<string, PersonLook>> = {
  pf_1: { hair: 'short', hairColor: '#5a3826', clothes: 'sport', coat: '#3f78c9', trousers: '#33508a' },
  pf_2: {
    hair: 'ponytail',
    hairColor: '#7a3f2a',
    clothes: 'dress',
    coat: '#ff7f9e',
    trim: '#ffffff',
    mood: 'glad',
  },
  pf_3: {
    hair: 'spiky',
    hairColor: '#2f2b3a',
    hat: 'band',
    hatColor: '#ff5a4d',
    clothes: 'vest',
    coat: '#ff9e2c',
    trim: '#ffffff',
    sleeves: 'none',
    trousers: '#d9622b',
  },
  pf_4: {
    hair: 'fringe',
    hairColor: '#33384a',
    glasses: 'round',
    clothes: 'suit',
    coat: '#4a5a7a',
    trim: '#ffffff',
    trousers: '#3b4762',
  },
  pf_5: {
    hair: 'swept',
    hairColor: '#e8b04a',
    hat: 'phones',
    hatColor: '#39c0e0',
    clothes: 'hoodie',
    coat: '#8a63d2',
    trousers: '#4a4a66',
    mood: 'sly',
  },
  pf_6: {
    hair: 'curly',
    hairColor: '#a5502f',
    hat: 'chef',
    clothes: 'apron',
    coat: '#ffffff',
    trim: '#ff7f5c',
    trousers: '#5a6478',
    mood: 'glad',
  },
  pf_7: {
    hair: 'short',
    hairColor: '#3b2f2a',
    hat: 'police',
    clothes: 'jacket',
    coat: '#35558f',
    trim: '#cfe2ff',
    trousers: '#2c416b',
  },
  pf_8: {
    hair: 'short',
    beard: 'stubble',
    hat: 'miner',
    clothes: 'overalls',
    coat: '#e0a03a',
    trim: '#c95f3a',
    trousers: '#3f6a9a',
    gloves: '#8a5a34',
  },
  pf_9: {
    hair: 'short',
    hairColor: '#6b4226',
    beard: 'moustache',
    hat: 'cowboy',
    clothes: 'vest',
    coat: '#9a5a34',
    trim: '#f2e2c4',
    trousers: '#4f6a9a',
    boots: '#7a4a2c',
  },
  pf_10: {
    hair: 'long',
    hairColor: '#2f2b3a',
    hat: 'straw',
    clothes: 'shirt',
    coat: '#5fb86a',
    trousers: '#c9a06a',
    back: 'pack',
    backColor: '#a5713f',
    mood: 'glad',
  },
  pf_11: {
    hair: 'long',
    hairColor: '#33241e',
    hat: 'pirate',
    glasses: 'patch',
    clothes: 'coat',
    coat: '#a8362e',
    trim: '#ffd65c',
    trousers: '#3b3f52',
    mood: 'sly',
  },
  pf_12: {
    hat: 'ninja',
    clothes: 'robe',
    coat: '#3c4160',
    trim: '#e2493b',
    trousers: '#2c3050',
    mood: 'angry',
    back: 'scarf',
    backColor: '#e2493b',
  },
  pf_13: {
    hair: 'short',
    hat: 'soldier',
    clothes: 'vest',
    coat: '#6b7f4a',
    trim: '#a5b878',
    trousers: '#56683c',
    back: 'pack',
    backColor: '#4d5c36',
    mood: 'angry',
  },
  pf_14: {
    hair: 'short',
    hat: 'helmet',
    clothes: 'armour',
    coat: '#aebccb',
    trim: '#f2c14e',
    trousers: '#76869a',
    back: 'cape',
    backColor: '#d8433a',
  },
  pf_15: {
    beard: 'long',
    hair: 'short',
    hairColor: '#f4f4f4',
    hat: 'santa',
    clothes: 'fur',
    coat: '#dc3f36',
    trim: '#ffffff',
    trousers: '#b9302a',
    mood: 'glad',
  },
  pf_16: {
    hair: 'swept',
    hairColor: '#2f2b3a',
    hat: 'tophat',
    hatColor: '#4a3a78',
    clothes: 'suit',
    coat: '#4a3a78',
    trim: '#ffd65c',
    trousers: '#37295c',
    back: 'cape',
    backColor: '#c33b66',
    mood: 'sly',
  },
  pf_17: {
    hair: 'braid',
    hairColor: '#e8a23a',
    beard: 'full',
    hat: 'viking',
    clothes: 'fur',
    coat: '#8a6a4a',
    trousers: '#5a4a3c',
    mood: 'wild',
  },
  pf_18: {
    hair: 'bun',
    hairColor: '#33384a',
    clothes: 'robe',
    coat: '#f4f7fb',
    trim: '#46a08a',
    trousers: '#46a08a',
    back: 'quiver',
    mood: 'calm',
  },
  pf_19: {
    hat: 'astronaut',
    clothes: 'space',
    coat: '#f2f5f8',
    trim: '#ff9e2c',
    trousers: '#dfe6ee',
    back: 'tank',
    mood: 'glad',
  },
  pf_20: {
    hair: 'swept',
    hairColor: '#f2b632',
    hat: 'crown',
    clothes: 'robe',
    coat: '#b83a5a',
    trim: '#ffd65c',
    trousers: '#7a2f4a',
    back: 'cape',
    backColor: '#ffb83a',
    mood: 'glad',
  },

  // These skins match the goods that pay for them: paper plane, marbles, lucky star, rattle drum, tin frog, bamboo
  // dragonfly, paper crane, kaleidoscope, music box and crystal ball.
  tspf_1001: {
    hair: 'short',
    hairColor: '#8a5a34',
    hat: 'beanie',
    hatColor: '#9a5f38',
    glasses: 'goggles',
    clothes: 'jacket',
    coat: '#9a5f38',
    trim: '#fff1d0',
    trousers: '#c9b08a',
    back: 'scarf',
    backColor: '#f4f7fb',
    mood: 'glad',
  },
  tspf_1002: {
    head: 'alien',
    clothes: 'space',
    coat: '#5fc9e8',
    trim: '#ffe27a',
    trousers: '#3f8fc9',
    mood: 'glad',
  },
  tspf_1003: {
    hair: 'long',
    hairColor: '#ffd98a',
    hat: 'circlet',
    clothes: 'dress',
    coat: '#fff3b8',
    trim: '#ffb83a',
    back: 'wings',
    backColor: '#ffffff',
    mood: 'glad',
  },
  tspf_1004: {
    head: 'cat',
    skin: '#f2a65a',
    clothes: 'robe',
    coat: '#e2493b',
    trim: '#ffd65c',
    trousers: '#a8362e',
    mood: 'glad',
  },
  tspf_1005: {
    head: 'robot',
    skin: '#8fd18a',
    clothes: 'metal',
    coat: '#5fb86a',
    trim: '#ffd65c',
    trousers: '#3f8f5a',
  },
  tspf_1006: {
    head: 'ape',
    hat: 'circlet',
    clothes: 'armour',
    coat: '#ffc531',
    trim: '#e2493b',
    trousers: '#c98a2a',
    back: 'cape',
    backColor: '#e2493b',
    mood: 'sly',
  },
  tspf_1007: {
    hair: 'bob',
    hairColor: '#f4f7fb',
    clothes: 'dress',
    coat: '#ffffff',
    trim: '#e2493b',
    back: 'wings',
    backColor: '#ffd6e0',
    mood: 'calm',
  },
  tspf_1008: {
    hair: 'mohawk',
    hairColor: '#ff4fa8',
    glasses: 'dark',
    clothes: 'jacket',
    coat: '#6a4fe0',
    trim: '#39e0c8',
    trousers: '#2c2c56',
    mood: 'sly',
  },
  tspf_1009: {
    hair: 'curly',
    hairColor: '#f7b6d0',
    hat: 'crown',
    clothes: 'dress',
    coat: '#c9a0ff',
    trim: '#ffffff',
    mood: 'glad',
  },
  tspf_1010: {
    hair: 'long',
    hairColor: '#6a4fa8',
    hat: 'wizard',
    hatColor: '#4a3aa0',
    clothes: 'robe',
    coat: '#5a48b8',
    trim: '#7fe8ff',
    trousers: '#37296c',
    mood: 'sly',
  },
};

const [WIDTH, HEIGHT] = [120, 150];
const BODY_SCALE = 0.74;
const PORTRAIT_SIZE = 100;
/** The head in a portrait. The area below is covered by a caption. */
const PORTRAIT_HEAD = { maxWidth: 84, maxHeight: 72, chinY: 82 } as const;

const personBody = person();
const figureSvg = (look: PersonLook) => figureArt(personBody, look, { hiddenSlots: ['shadow'] }).svg;

/** Draws the head and the shoulders, without anything that would be cut off at the edges. */
function portraitOf(look: PersonLook): Art {
  const bust = figureArt(personBody, look, { hiddenSlots: ['shadow', 'back', 'held', 'other'] });
  const slotsBelowHead = personBody.slots.filter(({ bone }) => bone !== 'head').map(({ name }) => name);
  const head = visibleBoundsOf(figureArt(personBody, look, { hiddenSlots: slotsBelowHead }).svg);
  const { maxWidth, maxHeight, chinY } = PORTRAIT_HEAD;
  const scale = Math.min(maxWidth / head.width, maxHeight / head.height);
  const x = PORTRAIT_SIZE / 2 - (head.x + head.width / 2) * scale;
  const y = chinY - (head.y + head.height) * scale;
  return art(PORTRAIT_SIZE, PORTRAIT_SIZE, scaledAt(x, y, scale, bust.svg));
}

/** A picture of each skin from head to feet. Special skins also have a portrait, whose name ends with "-1". */
export const skinPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(skinLooks).flatMap(([name, look]) => {
    const fullFigure = art(WIDTH, HEIGHT, scaledAt(WIDTH / 2, HEIGHT - 5, BODY_SCALE, figureSvg(look)));
    if (!name.startsWith('ts')) return [[name, fullFigure]];
    return [
      [name, fullFigure],
      [`${name}-1`, portraitOf(look)],
    ];
  }),
);
