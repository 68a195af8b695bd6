import type { Body, PersonLook } from '#kit';
import { dragon, figures, line, moved, muzzleFlash, OUTLINE, person } from '#kit';
import { ARMOUR_SLOTS } from '../kinds.ts';
import { armours } from './armours.ts';
import { playerMoves, withDuration } from './moves.ts';
import type { WeaponKind } from './weapons.ts';
import { weaponKinds, weapons } from './weapons.ts';

interface ArmedLook extends PersonLook {
  readonly kind?: WeaponKind;
}

const personBody = person({ carries: 'blade' });

/** The front part of a crossbow. Its stock is drawn like that of a gun. */
const crossbowBow =
  line('M44 -30 L20 0 L44 30', '#ffffff', 2.5) +
  line('M44 -32 Q66 0 44 32', OUTLINE, 14) +
  line('M44 -32 Q66 0 44 32', '#d8a04a', 6.5);

/**
 * A person with a separate slot for each kind of weapon. The usual slot `held` is in front of these slots and shows the
 * muzzle flash and the drawn bow.
 */
export const armedBody: Body<ArmedLook> = {
  ...personBody,
  slots: personBody.slots.flatMap((slot) =>
    slot.name === 'held' ? [...weaponKinds.map((name) => ({ name, bone: 'held' })), slot] : [slot],
  ),
  draw: ({ kind = 'jian', ...look }) => {
    const { held = '', ...parts } = personBody.draw(look);
    const weaponSvg = look.held ? (kind === 'nu' ? crossbowBow : '') + held : null;
    return {
      ...parts,
      ...Object.fromEntries(weaponKinds.map((name) => [name, name === kind ? weaponSvg : null])),
      held: null,
      'held/fire': kind === 'nu' || kind === 'qiang' ? moved(78, -3, muzzleFlash(60).svg) : null,
    };
  },
};

export const playerLook: PersonLook = {
  hair: 'spiky',
  hairColor: '#7a3a24',
  mood: 'glad',
  clothes: 'vest',
  coat: '#8f4a86',
  trim: '#fff0d8',
  trousers: '#4d5a8a',
  boots: '#7a4a34',
  hat: 'band',
  hatColor: '#ff9430',
  back: 'scarf',
  backColor: '#ff9430',
};

const firstWeaponOf = (kind: WeaponKind) => Object.values(weapons).find((weapon) => weapon.kind === kind);
const weaponsOf = (kind: WeaponKind) =>
  Object.fromEntries(Object.entries(weapons).filter(([, weapon]) => weapon.kind === kind));

const armourPiecesFor = (slot: string) =>
  Object.fromEntries(
    Object.entries(armours).map(([name, look]) => [`${name}/${slot}`, { ...playerLook, ...look }]),
  );

const playerFigure = figures<ArmedLook>({
  path: 'DarevoriReziv/nanhai',
  body: armedBody,
  skins: {
    default: playerLook,
    ...Object.fromEntries(weaponKinds.map((kind) => [kind, { ...playerLook, ...firstWeaponOf(kind), kind }])),
  },
  actions: playerMoves,
  extras: {
    ...Object.fromEntries(weaponKinds.map((kind) => [kind, weaponsOf(kind)])),
    ...Object.fromEntries(ARMOUR_SLOTS.map((slot) => [slot, armourPiecesFor(slot)])),
  },
  scale: 0.9,
});

// ---- Monsters

export const monsterBody = (name: keyof typeof monsterLooks) =>
  person({ build: monsterBuilds[name], carries: 'held' in monsterLooks[name] ? 'blade' : 'nothing' });
const monsterBuilds = {
  zombie: 'plain',
  bones: 'plain',
  goblin: 'child',
  giant: 'stout',
  king: 'strong',
  yeti: 'stout',
  bull: 'strong',
  shade: 'tall',
  lord: 'strong',
} as const;

/** Duration of an ordinary monster's attack animation. */
const ATTACK_MS = 900;
/** Bosses attack more slowly, so that the player has time to roll away. */
const BOSS_ATTACK_MS = 2000;

/** Creates a monster with two legs. The animation names are the same for all monsters. */
function monsterFigure(name: keyof typeof monsterLooks, attackMove: string, scale = 0.9, ms = ATTACK_MS) {
  const body = monsterBody(name);
  return figures<PersonLook>({
    path: `DarevoriReziv/monster/${name}`,
    body,
    skins: { [name]: monsterLooks[name], ...variantSkinsOf(name) },
    actions: { yidong: 'walk', daiji: 'stand', gongji: withDuration(body.moves[attackMove], ms) },
    scale,
  });
}

/** Monsters with two legs, by their names in the monster table. */
export const monsterLooks = {
  zombie: {
    head: 'zombie',
    clothes: 'rags',
    coat: '#5a7fa8',
    trousers: '#5a4a52',
    hairColor: '#3f3a34',
    mood: 'sad',
  },
  bones: {
    head: 'skull',
    skin: '#f3ecdc',
    clothes: 'armour',
    coat: '#6f7f9a',
    trim: '#c9424a',
    trousers: '#48506a',
    gloves: '#f3ecdc',
    held: 'sword',
    mood: 'angry',
  },
  goblin: {
    head: 'pointed',
    skin: '#c8603c',
    clothes: 'fur',
    coat: '#7a4a34',
    trousers: '#4a3038',
    hair: 'mohawk',
    hairColor: '#ffb347',
    held: 'club',
    mood: 'wild',
  },
  giant: {
    head: 'zombie',
    clothes: 'overalls',
    coat: '#a8503f',
    trim: '#4d5a8a',
    trousers: '#4d5a8a',
    hair: 'bald',
    mood: 'wild',
    held: 'hammer',
  },
  king: {
    head: 'skull',
    skin: '#f3ecdc',
    clothes: 'robe',
    coat: '#4a3f8c',
    trim: '#ffd23f',
    trousers: '#2f2a58',
    hat: 'crown',
    gloves: '#f3ecdc',
    back: 'cape',
    backColor: '#c9424a',
    held: 'greatsword',
    mood: 'angry',
  },
  yeti: {
    head: 'ape',
    skin: '#a9c4e0',
    clothes: 'fur',
    coat: '#eef6ff',
    trousers: '#c4d8ec',
    held: 'club',
    heldColor: '#8fd8f5',
    mood: 'angry',
  },
  bull: {
    head: 'ox',
    skin: '#5f7fa8',
    clothes: 'armour',
    coat: '#8fd8f5',
    trim: '#ffffff',
    trousers: '#3f5a8a',
    held: 'axe',
    heldColor: '#c8f0ff',
    mood: 'angry',
  },
  // A ghost with a hood.
  shade: {
    head: 'skull',
    skin: '#b89af0',
    clothes: 'robe',
    coat: '#3a2a6a',
    trim: '#a05aff',
    trousers: '#1f1640',
    hat: 'hood',
    hatColor: '#3a2a6a',
    held: 'trident',
    heldColor: '#c07aff',
    mood: 'wild',
  },
  lord: {
    head: 'pointed',
    skin: '#7a3fb0',
    clothes: 'armour',
    coat: '#2f1f58',
    trim: '#ff5ac8',
    trousers: '#1f1640',
    hat: 'viking',
    hatColor: '#ff5ac8',
    back: 'wings',
    backColor: '#5a2a8a',
    held: 'greatsword',
    heldColor: '#ff5ac8',
    mood: 'wild',
  },
} as const satisfies Record<string, PersonLook>;

/**
 * Additional looks for monsters that appear in groups, so that they are not all alike. Only the differences from
 * `monsterLooks` are listed.
 */
const lookVariants: Partial<Record<keyof typeof monsterLooks, readonly Partial<PersonLook>[]>> = {
  zombie: [
    { coat: '#a8674f', trousers: '#4a5240', hair: 'mohawk', hairColor: '#8a4a5a' },
    { coat: '#7f9a5a', trousers: '#5a4a62', hair: 'bald' },
  ],
  bones: [
    { coat: '#8a5a52', trim: '#e0b050' },
    { coat: '#4f7a72', trim: '#d8dee8' },
  ],
  goblin: [{ skin: '#b0803a', coat: '#4f5a42', hairColor: '#e8654a' }],
  yeti: [{ skin: '#c9b4d8', coat: '#f2ecf6' }],
  shade: [{ skin: '#f0a0d0', coat: '#5a2452', hatColor: '#5a2452' }],
};

const variantSkinsOf = (name: keyof typeof monsterLooks): Record<string, PersonLook> =>
  Object.fromEntries(
    (lookVariants[name] ?? []).map((look, i) => [`${name}${i + 2}`, { ...monsterLooks[name], ...look }]),
  );

export const dragonBody = dragon();
export const dragonLook = {
  color: '#c9424a',
  belly: '#ffcf8a',
  crest: '#ff9430',
  wings: '#8a2f4a',
  angry: true,
} as const;

export default [
  playerFigure,
  monsterFigure('zombie', 'punch'),
  monsterFigure('bones', 'blade'),
  monsterFigure('goblin', 'blade'),
  monsterFigure('giant', 'blade', 1.5, BOSS_ATTACK_MS),
  monsterFigure('king', 'blade', 1.6, BOSS_ATTACK_MS),
  monsterFigure('yeti', 'blade', 1),
  monsterFigure('bull', 'blade', 1.75, BOSS_ATTACK_MS),
  monsterFigure('shade', 'stab'),
  monsterFigure('lord', 'blade', 1.95, BOSS_ATTACK_MS),
  figures({
    path: 'DarevoriReziv/monster/dragon',
    body: dragonBody,
    skins: { red: dragonLook },
    actions: { yidong: 'walk', daiji: 'stand', gongji: withDuration(dragonBody.moves.bite, BOSS_ATTACK_MS) },
    scale: 2,
  }),
];
