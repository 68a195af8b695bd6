import type { FigureBody, PersonLook } from '#kit';
import { figures, monster, person, scaledSvg } from '#kit';

/** The guns as the player holds them. The keys are the names of their pictures in the goods table. */
export const guns = {
  pistol: { held: 'pistol', heldItemColor: '#8fa3b8' },
  revolver: { held: 'revolver', heldItemColor: '#e0b04a' },
  shotgun: { held: 'shotgun', heldItemColor: '#5f9ac0' },
  smg: { held: 'smg', heldItemColor: '#c05a6a' },
  launcher: { held: 'launcher', heldItemColor: '#8a6fd0' },
  raygun: { held: 'raygun', heldItemColor: '#7be0c3' },
} as const satisfies Record<string, PersonLook>;

const pupilLook: PersonLook = {
  hair: 'short',
  hairColor: '#3a2c34',
  mood: 'calm',
  heldInOtherHand: 'lantern',
};

/** The player's clothes. The keys are the names of their pictures and skins in the goods table. */
export const outfits = {
  uniform: {
    ...pupilLook,
    clothes: 'jacket',
    coatColor: '#3f5fa8',
    trimColor: '#ffffff',
    trouserColor: '#2f3a58',
  },
  sport: {
    ...pupilLook,
    clothes: 'sport',
    coatColor: '#e05a4a',
    trimColor: '#ffffff',
    trouserColor: '#b8433a',
  },
  rain: {
    ...pupilLook,
    clothes: 'coat',
    coatColor: '#ffc93a',
    trimColor: '#ffe58a',
    hat: 'hood',
    hatColor: '#ffc93a',
  },
  guard: {
    ...pupilLook,
    clothes: 'vest',
    coatColor: '#2f4a6a',
    trimColor: '#8fd0ff',
    hat: 'police',
    hatColor: '#2f4a6a',
  },
  knight: { ...pupilLook, clothes: 'armour', coatColor: '#b9c6d3', hat: 'helmet', hatColor: '#b9c6d3' },
  ninja: {
    ...pupilLook,
    clothes: 'robe',
    coatColor: '#3c4160',
    trimColor: '#d0564c',
    hat: 'ninja',
    trouserColor: '#2c3048',
  },
  wizard: {
    ...pupilLook,
    clothes: 'robe',
    coatColor: '#6a4fb0',
    trimColor: '#ffd65c',
    hat: 'wizard',
    hatColor: '#6a4fb0',
  },
  space: { ...pupilLook, clothes: 'space', coatColor: '#f4f6fa', hat: 'astronaut', trouserColor: '#e2e8f0' },
} satisfies Record<string, PersonLook>;

const personBody = person({ carries: 'gun' });
const LANTERN_SCALE = 2 / 3;
/** The player's body: a person with a smaller lantern in the front hand, even while they hold a gun. */
export const heroBody: FigureBody<PersonLook> = {
  ...personBody,
  draw: (look) => {
    const parts = personBody.draw(look);
    return { ...parts, other: parts.other ? scaledSvg(LANTERN_SCALE, parts.other) : null };
  },
};

/** Monsters only walk. The code calls this animation "yidong". */
const monsterActions = { yidong: 'walk' } as const;

export default [
  figures({
    path: 'School/player',
    body: heroBody,
    skins: outfits,
    actions: ['stand', 'run'],
    extraPictures: { held: guns },
    scale: 1.1,
  }),
  figures({
    path: 'School/monster/ghost',
    body: monster('ghost'),
    skins: { pale: { color: '#cfe0f5' } },
    actions: monsterActions,
    scale: 1.4,
  }),
  figures({
    path: 'School/monster/pumpkin',
    body: monster('pumpkin'),
    skins: { lantern: { color: '#f0862e' } },
    actions: monsterActions,
    scale: 1.6,
  }),
  figures({
    path: 'School/monster/bones',
    body: person(),
    skins: {
      model: {
        head: 'skull',
        clothes: 'rags',
        coatColor: '#5a6a8a',
        skinColor: '#f0ead8',
        trouserColor: '#3f4a66',
      },
    },
    actions: { yidong: 'run' },
    scale: 1.1,
  }),
];
