/*
 * Defines the animated figures of the player and the monsters. A look holds colours and clothes, a
 * body draws it in slots and brings the moves, and `figures` joins both with skins and named
 * actions. The player's weapons and armour are additional pictures for single slots, while a
 * monster's variants are whole skins. The constants for monsters are read by functions that stand
 * above them, so those functions may run only after the constants are set, as in the list at the
 * end.
 */
import type { FigureBody, PersonLook } from '#kit';
import { dragon, figures, line, moved, muzzleFlash, OUTLINE, person } from '#kit';
import { ARMOUR_SLOTS } from '../kinds.ts';
import { armours } from './armours.ts';
import { playerMoves, withDuration } from './moves.ts';
import type { WeaponKind } from './weapons.ts';
import { weaponKinds, weapons } from './weapons.ts';

/**
 * `kind` decides which weapon slot gets the drawing. `playerLook` has none, so `draw` falls back
 * to `jian`.
 */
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
export const armedBody: FigureBody<ArmedLook> = {
  ...personBody,
  slots: personBody.slots.flatMap((slot) =>
    slot.name === 'held' ? [...weaponKinds.map((name) => ({ name, bone: 'held' })), slot] : [slot],
  ),
  draw: ({ kind = 'jian', ...look }) => {
    // Takes `held` out of the finished parts, so that the weapon can be filed under its kind
    // instead.
    const { held = '', ...parts } = personBody.draw(look);
    // A look without `held` leaves the weapon slots empty. For `nu`, the bow comes first, so the
    // stock is drawn over it.
    const weaponSvg = look.held ? (kind === 'nu' ? crossbowBow : '') + held : null;
    // For `nu`, the slot `nu` gets the bow and stock, the other kinds get null, and `held/fire`
    // gets the muzzle flash. These entries must follow `parts` to take precedence.
    return {
      ...parts,
      ...Object.fromEntries(weaponKinds.map((name) => [name, name === kind ? weaponSvg : null])),
      held: null,
      'held/fire': kind === 'nu' || kind === 'qiang' ? moved(78, -3, muzzleFlash(60).svg) : null,
    };
  },
};

/**
 * The base for each player skin and armour piece. An armour replaces `clothes`, `coatColor` and
 * `trimColor`; hair, headband and scarf stay the same.
 */
export const playerLook: PersonLook = {
  hair: 'spiky',
  hairColor: '#7a3a24',
  mood: 'glad',
  clothes: 'vest',
  coatColor: '#8f4a86',
  trimColor: '#fff0d8',
  trouserColor: '#4d5a8a',
  bootColor: '#7a4a34',
  hat: 'band',
  hatColor: '#ff9430',
  back: 'scarf',
  backItemColor: '#ff9430',
};

/**
 * Takes the first match in the order of `weapons`. If there is none, the result is undefined, and
 * spreading it into a skin adds nothing.
 */
const firstWeaponOf = (kind: WeaponKind) => Object.values(weapons).find((weapon) => weapon.kind === kind);
/**
 * Keeps the weapon names as keys, so they become the picture names within the slot of that kind.
 */
const weaponsOf = (kind: WeaponKind) =>
  Object.fromEntries(Object.entries(weapons).filter(([, weapon]) => weapon.kind === kind));

/**
 * Puts the slot into the key, because each armour needs a picture for each slot: `iron` gives
 * `iron/` plus the slot's name. The look is a complete one, with the armour's fields spread last
 * so that they win over `playerLook`.
 */
const armourPiecesFor = (slot: string) =>
  Object.fromEntries(
    Object.entries(armours).map(([name, look]) => [`${name}/${slot}`, { ...playerLook, ...look }]),
  );

/**
 * Each weapon kind has a skin that shows its first weapon. The full sets of weapons and armour
 * pieces are in `extraPictures`, keyed by slot.
 */
const playerFigure = figures<ArmedLook>({
  path: 'DarevoriReziv/nanhai',
  body: armedBody,
  skins: {
    default: playerLook,
    ...Object.fromEntries(weaponKinds.map((kind) => [kind, { ...playerLook, ...firstWeaponOf(kind), kind }])),
  },
  actions: playerMoves,
  extraPictures: {
    ...Object.fromEntries(weaponKinds.map((kind) => [kind, weaponsOf(kind)])),
    ...Object.fromEntries(ARMOUR_SLOTS.map((slot) => [slot, armourPiecesFor(slot)])),
  },
  scale: 0.9,
});

// ---- Monsters

export const monsterBody = (name: keyof typeof monsterLooks) =>
  person({ build: monsterBuilds[name], carries: 'held' in monsterLooks[name] ? 'blade' : 'nothing' });
/**
 * Needs an entry for each key of `monsterLooks`, since `monsterBody` looks up both with the same
 * name.
 */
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
  // The same body draws the figure and supplies the attack move, so `attackMove` has to be a move
  // of this body. `zombie` is the one look without `held`, which is why its body carries nothing
  // and it attacks with `punch`.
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
    coatColor: '#5a7fa8',
    trouserColor: '#5a4a52',
    hairColor: '#3f3a34',
    mood: 'sad',
  },
  bones: {
    head: 'skull',
    skinColor: '#f3ecdc',
    clothes: 'armour',
    coatColor: '#6f7f9a',
    trimColor: '#c9424a',
    trouserColor: '#48506a',
    gloveColor: '#f3ecdc',
    held: 'sword',
    mood: 'angry',
  },
  goblin: {
    head: 'pointed',
    skinColor: '#c8603c',
    clothes: 'fur',
    coatColor: '#7a4a34',
    trouserColor: '#4a3038',
    hair: 'mohawk',
    hairColor: '#ffb347',
    held: 'club',
    mood: 'wild',
  },
  giant: {
    head: 'zombie',
    clothes: 'overalls',
    coatColor: '#a8503f',
    trimColor: '#4d5a8a',
    trouserColor: '#4d5a8a',
    hair: 'bald',
    mood: 'wild',
    held: 'hammer',
  },
  king: {
    head: 'skull',
    skinColor: '#f3ecdc',
    clothes: 'robe',
    coatColor: '#4a3f8c',
    trimColor: '#ffd23f',
    trouserColor: '#2f2a58',
    hat: 'crown',
    gloveColor: '#f3ecdc',
    back: 'cape',
    backItemColor: '#c9424a',
    held: 'greatsword',
    mood: 'angry',
  },
  yeti: {
    head: 'ape',
    skinColor: '#a9c4e0',
    clothes: 'fur',
    coatColor: '#eef6ff',
    trouserColor: '#c4d8ec',
    held: 'club',
    heldItemColor: '#8fd8f5',
    mood: 'angry',
  },
  bull: {
    head: 'ox',
    skinColor: '#5f7fa8',
    clothes: 'armour',
    coatColor: '#8fd8f5',
    trimColor: '#ffffff',
    trouserColor: '#3f5a8a',
    held: 'axe',
    heldItemColor: '#c8f0ff',
    mood: 'angry',
  },
  // A ghost with a hood.
  shade: {
    head: 'skull',
    skinColor: '#b89af0',
    clothes: 'robe',
    coatColor: '#3a2a6a',
    trimColor: '#a05aff',
    trouserColor: '#1f1640',
    hat: 'hood',
    hatColor: '#3a2a6a',
    held: 'trident',
    heldItemColor: '#c07aff',
    mood: 'wild',
  },
  lord: {
    head: 'pointed',
    skinColor: '#7a3fb0',
    clothes: 'armour',
    coatColor: '#2f1f58',
    trimColor: '#ff5ac8',
    trouserColor: '#1f1640',
    hat: 'viking',
    hatColor: '#ff5ac8',
    back: 'wings',
    backItemColor: '#5a2a8a',
    held: 'greatsword',
    heldItemColor: '#ff5ac8',
    mood: 'wild',
  },
} as const satisfies Record<string, PersonLook>;

/**
 * Additional looks for monsters that appear in groups, so that they are not all alike. Only the differences from
 * `monsterLooks` are listed.
 */
const lookVariants: Partial<Record<keyof typeof monsterLooks, readonly Partial<PersonLook>[]>> = {
  zombie: [
    { coatColor: '#a8674f', trouserColor: '#4a5240', hair: 'mohawk', hairColor: '#8a4a5a' },
    { coatColor: '#7f9a5a', trouserColor: '#5a4a62', hair: 'bald' },
  ],
  bones: [
    { coatColor: '#8a5a52', trimColor: '#e0b050' },
    { coatColor: '#4f7a72', trimColor: '#d8dee8' },
  ],
  goblin: [{ skinColor: '#b0803a', coatColor: '#4f5a42', hairColor: '#e8654a' }],
  yeti: [{ skinColor: '#c9b4d8', coatColor: '#f2ecf6' }],
  shade: [{ skinColor: '#f0a0d0', coatColor: '#5a2452', hatColor: '#5a2452' }],
};

/**
 * Numbering starts at 2 because the basic look has the plain name: `zombie` has two variants, so
 * its skins are `zombie`, `zombie2` and `zombie3`. A variant keeps what it does not list, such as
 * the head. Monsters without variants, such as `giant`, add no skins.
 */
const variantSkinsOf = (name: keyof typeof monsterLooks): Record<string, PersonLook> =>
  Object.fromEntries(
    (lookVariants[name] ?? []).map((look, i) => [`${name}${i + 2}`, { ...monsterLooks[name], ...look }]),
  );

/**
 * The dragon has a body of its own instead of a person's, so it is not in `monsterLooks` and does
 * not go through `monsterFigure`.
 */
export const dragonBody = dragon();
export const dragonLook = {
  color: '#c9424a',
  bellyColor: '#ffcf8a',
  crestColor: '#ff9430',
  wingColor: '#8a2f4a',
  angry: true,
} as const;

/**
 * Runs after the constants above are set, which `monsterBody` relies on. Left-out arguments mean a
 * scale of 0.9 and an attack of 900 ms: `zombie` uses both defaults, `yeti` changes only the scale
 * to 1, and `giant` gets 1.5 and 2000 ms. The dragon repeats the action names `yidong`, `daiji`
 * and `gongji`, so it can be animated like the others.
 */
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
