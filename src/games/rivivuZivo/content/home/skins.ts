/*
 * Describes how the player looks in each skin and turns these descriptions into pictures. A look
 * is plain data, which other screens also use to dress their own figures. When the module loads,
 * each look is drawn on one shared body as a full figure, and the special skins are drawn a second
 * time as a portrait. The results are stored under names derived from the keys of the looks, so
 * renaming a key also renames its pictures.
 */
import type { Art, PersonLook } from '#kit';
import { art, figureArt, person, scaledAt, visibleBoundsOf } from '#kit';

/**
 * Clothes and hair of the skins. The keys are the names in the column `Icon` of the skin table. Names that start with
 * "pf_" are ordinary skins. Those with "tspf_" are special skins, which cost goods.
 */
export const skinLooks: Readonly<Record<string, PersonLook>> = {
  pf_1: {
    hair: 'short',
    hairColor: '#5a3826',
    clothes: 'sport',
    coatColor: '#3f78c9',
    trouserColor: '#33508a',
  },
  pf_2: {
    hair: 'ponytail',
    hairColor: '#7a3f2a',
    clothes: 'dress',
    coatColor: '#ff7f9e',
    trimColor: '#ffffff',
    mood: 'glad',
  },
  pf_3: {
    hair: 'spiky',
    hairColor: '#2f2b3a',
    hat: 'band',
    hatColor: '#ff5a4d',
    clothes: 'vest',
    coatColor: '#ff9e2c',
    trimColor: '#ffffff',
    sleeves: 'none',
    trouserColor: '#d9622b',
  },
  pf_4: {
    hair: 'fringe',
    hairColor: '#33384a',
    glasses: 'round',
    clothes: 'suit',
    coatColor: '#4a5a7a',
    trimColor: '#ffffff',
    trouserColor: '#3b4762',
  },
  pf_5: {
    hair: 'swept',
    hairColor: '#e8b04a',
    hat: 'phones',
    hatColor: '#39c0e0',
    clothes: 'hoodie',
    coatColor: '#8a63d2',
    trouserColor: '#4a4a66',
    mood: 'sly',
  },
  pf_6: {
    hair: 'curly',
    hairColor: '#a5502f',
    hat: 'chef',
    clothes: 'apron',
    coatColor: '#ffffff',
    trimColor: '#ff7f5c',
    trouserColor: '#5a6478',
    mood: 'glad',
  },
  pf_7: {
    hair: 'short',
    hairColor: '#3b2f2a',
    hat: 'police',
    clothes: 'jacket',
    coatColor: '#35558f',
    trimColor: '#cfe2ff',
    trouserColor: '#2c416b',
  },
  pf_8: {
    hair: 'short',
    beard: 'stubble',
    hat: 'miner',
    clothes: 'overalls',
    coatColor: '#e0a03a',
    trimColor: '#c95f3a',
    trouserColor: '#3f6a9a',
    gloveColor: '#8a5a34',
  },
  pf_9: {
    hair: 'short',
    hairColor: '#6b4226',
    beard: 'moustache',
    hat: 'cowboy',
    clothes: 'vest',
    coatColor: '#9a5a34',
    trimColor: '#f2e2c4',
    trouserColor: '#4f6a9a',
    bootColor: '#7a4a2c',
  },
  pf_10: {
    hair: 'long',
    hairColor: '#2f2b3a',
    hat: 'straw',
    clothes: 'shirt',
    coatColor: '#5fb86a',
    trouserColor: '#c9a06a',
    back: 'pack',
    backItemColor: '#a5713f',
    mood: 'glad',
  },
  pf_11: {
    hair: 'long',
    hairColor: '#33241e',
    hat: 'pirate',
    glasses: 'patch',
    clothes: 'coat',
    coatColor: '#a8362e',
    trimColor: '#ffd65c',
    trouserColor: '#3b3f52',
    mood: 'sly',
  },
  pf_12: {
    hat: 'ninja',
    clothes: 'robe',
    coatColor: '#3c4160',
    trimColor: '#e2493b',
    trouserColor: '#2c3050',
    mood: 'angry',
    back: 'scarf',
    backItemColor: '#e2493b',
  },
  pf_13: {
    hair: 'short',
    hat: 'soldier',
    clothes: 'vest',
    coatColor: '#6b7f4a',
    trimColor: '#a5b878',
    trouserColor: '#56683c',
    back: 'pack',
    backItemColor: '#4d5c36',
    mood: 'angry',
  },
  pf_14: {
    hair: 'short',
    hat: 'helmet',
    clothes: 'armour',
    coatColor: '#aebccb',
    trimColor: '#f2c14e',
    trouserColor: '#76869a',
    back: 'cape',
    backItemColor: '#d8433a',
  },
  pf_15: {
    beard: 'long',
    hair: 'short',
    hairColor: '#f4f4f4',
    hat: 'santa',
    clothes: 'fur',
    coatColor: '#dc3f36',
    trimColor: '#ffffff',
    trouserColor: '#b9302a',
    mood: 'glad',
  },
  pf_16: {
    hair: 'swept',
    hairColor: '#2f2b3a',
    hat: 'tophat',
    hatColor: '#4a3a78',
    clothes: 'suit',
    coatColor: '#4a3a78',
    trimColor: '#ffd65c',
    trouserColor: '#37295c',
    back: 'cape',
    backItemColor: '#c33b66',
    mood: 'sly',
  },
  pf_17: {
    hair: 'braid',
    hairColor: '#e8a23a',
    beard: 'full',
    hat: 'viking',
    clothes: 'fur',
    coatColor: '#8a6a4a',
    trouserColor: '#5a4a3c',
    mood: 'wild',
  },
  pf_18: {
    hair: 'bun',
    hairColor: '#33384a',
    clothes: 'robe',
    coatColor: '#f4f7fb',
    trimColor: '#46a08a',
    trouserColor: '#46a08a',
    back: 'quiver',
    mood: 'calm',
  },
  pf_19: {
    hat: 'astronaut',
    clothes: 'space',
    coatColor: '#f2f5f8',
    trimColor: '#ff9e2c',
    trouserColor: '#dfe6ee',
    back: 'tank',
    mood: 'glad',
  },
  pf_20: {
    hair: 'swept',
    hairColor: '#f2b632',
    hat: 'crown',
    clothes: 'robe',
    coatColor: '#b83a5a',
    trimColor: '#ffd65c',
    trouserColor: '#7a2f4a',
    back: 'cape',
    backItemColor: '#ffb83a',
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
    coatColor: '#9a5f38',
    trimColor: '#fff1d0',
    trouserColor: '#c9b08a',
    back: 'scarf',
    backItemColor: '#f4f7fb',
    mood: 'glad',
  },
  tspf_1002: {
    head: 'alien',
    clothes: 'space',
    coatColor: '#5fc9e8',
    trimColor: '#ffe27a',
    trouserColor: '#3f8fc9',
    mood: 'glad',
  },
  tspf_1003: {
    hair: 'long',
    hairColor: '#ffd98a',
    hat: 'circlet',
    clothes: 'dress',
    coatColor: '#fff3b8',
    trimColor: '#ffb83a',
    back: 'wings',
    backItemColor: '#ffffff',
    mood: 'glad',
  },
  tspf_1004: {
    head: 'cat',
    skinColor: '#f2a65a',
    clothes: 'robe',
    coatColor: '#e2493b',
    trimColor: '#ffd65c',
    trouserColor: '#a8362e',
    mood: 'glad',
  },
  tspf_1005: {
    head: 'robot',
    skinColor: '#8fd18a',
    clothes: 'metal',
    coatColor: '#5fb86a',
    trimColor: '#ffd65c',
    trouserColor: '#3f8f5a',
  },
  tspf_1006: {
    head: 'ape',
    hat: 'circlet',
    clothes: 'armour',
    coatColor: '#ffc531',
    trimColor: '#e2493b',
    trouserColor: '#c98a2a',
    back: 'cape',
    backItemColor: '#e2493b',
    mood: 'sly',
  },
  tspf_1007: {
    hair: 'bob',
    hairColor: '#f4f7fb',
    clothes: 'dress',
    coatColor: '#ffffff',
    trimColor: '#e2493b',
    back: 'wings',
    backItemColor: '#ffd6e0',
    mood: 'calm',
  },
  tspf_1008: {
    hair: 'mohawk',
    hairColor: '#ff4fa8',
    glasses: 'dark',
    clothes: 'jacket',
    coatColor: '#6a4fe0',
    trimColor: '#39e0c8',
    trouserColor: '#2c2c56',
    mood: 'sly',
  },
  tspf_1009: {
    hair: 'curly',
    hairColor: '#f7b6d0',
    hat: 'crown',
    clothes: 'dress',
    coatColor: '#c9a0ff',
    trimColor: '#ffffff',
    mood: 'glad',
  },
  tspf_1010: {
    hair: 'long',
    hairColor: '#6a4fa8',
    hat: 'wizard',
    hatColor: '#4a3aa0',
    clothes: 'robe',
    coatColor: '#5a48b8',
    trimColor: '#7fe8ff',
    trouserColor: '#37296c',
    mood: 'sly',
  },
};

/**
 * The skin window shows these pictures at 116 x 145 and 200 x 250. Both have the same ratio of 4
 * to 5 as this size, so the pictures fill their areas without empty strips. A change of the ratio
 * here should be made there as well.
 */
const [WIDTH, HEIGHT] = [120, 150];
/**
 * At this scale, the picture has room for 145 / 0.74, or about 196 units of the figure above its
 * origin, and for about 81 on either side. Taller hats or wider wings would reach beyond the edge.
 */
const BODY_SCALE = 0.74;
/**
 * Width and height of a portrait. The limits for the head leave 8 units free on the left and
 * right, and 82 - 72 = 10 above.
 */
const PORTRAIT_SIZE = 100;
/** The head in a portrait. The area below is covered by a caption. */
const PORTRAIT_HEAD = { maxWidth: 84, maxHeight: 72, chinY: 82 } as const;

/**
 * Shared by all pictures. The portraits also read its slots, so the measured head and the drawn
 * bust come from the same body and their coordinates match.
 */
const personBody = person();
const figureSvg = (look: PersonLook) => figureArt(personBody, look, { hiddenSlots: ['shadow'] }).svg;

/** Draws the head and the shoulders, without anything that would be cut off at the edges. */
function portraitOf(look: PersonLook): Art {
  // This is what the portrait shows. Things on the back or in the hand could stick out far beyond
  // the head, so they are left out along with the shadow.
  const bust = figureArt(personBody, look, { hiddenSlots: ['shadow', 'back', 'held', 'other'] });
  // Slots on any bone but the head. They are taken from the body instead of a fixed list, so that
  // a slot added to another bone is left out of the measurement too.
  const slotsBelowHead = personBody.slots.filter(({ bone }) => bone !== 'head').map(({ name }) => name);
  // Measures the head together with what is attached to it, such as hair or a hat. This drawing
  // serves for the measurement alone and isn't part of the portrait.
  const head = visibleBoundsOf(figureArt(personBody, look, { hiddenSlots: slotsBelowHead }).svg);
  const { maxWidth, maxHeight, chinY } = PORTRAIT_HEAD;
  // The tighter limit wins, so the head keeps its proportions. A head of 60 x 90 allows 84 / 60 =
  // 1.4 and 72 / 90 = 0.8. The result is 0.8, and the head becomes 48 x 72.
  const scale = Math.min(maxWidth / head.width, maxHeight / head.height);
  // Moves the middle of the head to the middle of the portrait. With head.x = -20, a width of 60
  // and a scale of 0.8, the middle is at 10, so x = 50 - 8 = 42.
  const x = PORTRAIT_SIZE / 2 - (head.x + head.width / 2) * scale;
  // Puts the lower edge of the measured head at chinY, whatever its height. With head.y = -190, a
  // height of 90 and a scale of 0.8, y = 82 + 80 = 162, and the head reaches from 10 to 82.
  const y = chinY - (head.y + head.height) * scale;
  return art(PORTRAIT_SIZE, PORTRAIT_SIZE, scaledAt(x, y, scale, bust.svg));
}

/** A picture of each skin from head to feet. Special skins also have a portrait, whose name ends with "-1". */
export const skinPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(skinLooks).flatMap(([name, look]) => {
    // The figure's origin goes to the middle, 5 units above the lower edge.
    const fullFigure = art(WIDTH, HEIGHT, scaledAt(WIDTH / 2, HEIGHT - 5, BODY_SCALE, figureSvg(look)));
    // The outer brackets are needed because flatMap removes one level, and what remains must be a
    // pair of name and picture.
    if (!name.startsWith('ts')) return [[name, fullFigure]];
    // For example, "tspf_1001" yields the pictures "tspf_1001" and "tspf_1001-1".
    return [
      [name, fullFigure],
      [`${name}-1`, portraitOf(look)],
    ];
  }),
);
