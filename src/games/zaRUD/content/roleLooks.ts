/*
 * Holds seven looks as plain data and derives the pictures for the attack button from them. The
 * order of the array matters: position i becomes the key held_role_(i + 1), so a look inserted in
 * the middle renumbers the pictures after it.
 */
import type { Art, PersonLook } from '#kit';
import { heldItemPicture } from '#kit';

interface RoleLook {
  /**
   * Never shrinks along the list, from 0.68 to 0.9. The last two looks share 0.9, so only their
   * outfits tell them apart.
   */
  readonly scale: number;
  /**
   * Without held, the weapon picture falls back to a bat, while the outfit itself stays unchanged.
   * Without heldItemColor, as in the first two looks, heldItemPicture receives undefined as its
   * colour.
   */
  readonly outfit: PersonLook;
}

/** The player's looks, from the first to the last. The red curls stay the same, but size and weapons grow. */
export const roleLooks: readonly RoleLook[] = [
  { scale: 0.68, outfit: { held: 'bat' } },
  {
    scale: 0.73,
    outfit: { hat: 'band', hatColor: '#ffd23c', held: 'hammer', back: 'scarf', backItemColor: '#ffd23c' },
  },
  {
    scale: 0.78,
    outfit: { hat: 'viking', clothes: 'armour', trimColor: '#ff9a3c', held: 'axe', heldItemColor: '#8fd8ff' },
  },
  {
    scale: 0.82,
    outfit: {
      hat: 'helmet',
      hatColor: '#7a8cf5',
      clothes: 'armour',
      trimColor: '#7a8cf5',
      held: 'greatsword',
      heldItemColor: '#c9b8ff',
      back: 'cape',
      backItemColor: '#7a8cf5',
    },
  },
  {
    scale: 0.87,
    outfit: {
      hat: 'wizard',
      hatColor: '#a04fe0',
      clothes: 'robe',
      trimColor: '#a04fe0',
      held: 'trident',
      heldItemColor: '#ff7ad0',
      back: 'cape',
      backItemColor: '#f2679c',
    },
  },
  {
    scale: 0.9,
    outfit: {
      hat: 'crown',
      clothes: 'armour',
      coatColor: '#ffd84a',
      trimColor: '#ff5f8f',
      held: 'greatsword',
      heldItemColor: '#ffe45c',
      back: 'wings',
      backItemColor: '#ffffff',
    },
  },
  {
    scale: 0.9,
    outfit: {
      hat: 'circlet',
      clothes: 'space',
      coatColor: '#1f9f8f',
      trimColor: '#35d0ff',
      held: 'greatsword',
      heldItemColor: '#6ff0ff',
      back: 'wings',
      backItemColor: '#8fe8ff',
    },
  },
];

/** Pictures of the weapons for the attack button: `held_role_1` and so on. */
export const weaponPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  roleLooks.map(({ outfit: { held = 'bat', heldItemColor } }, i) => [
    `held_role_${i + 1}`,
    heldItemPicture(held, 104, heldItemColor),
  ]),
);
