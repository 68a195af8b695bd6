import type { PersonLook } from '#kit';

/**
 * Sword, bow, spiral sword, crossbow and gun. These are the values of the column `Act` in the item table. The
 * player's figure has a skin, a slot and an attack animation for each.
 */
export const weaponKinds = ['jian', 'gong', 'luoxuanjian', 'nu', 'qiang'] as const;
export type WeaponKind = (typeof weaponKinds)[number];

type WeaponLook = Required<Pick<PersonLook, 'held' | 'heldItemColor'>> & { readonly kind: WeaponKind };

/** By the picture names in the item table. */
export const weapons = {
  wp1: { kind: 'jian', held: 'sword', heldItemColor: '#d9a566' },
  wp2: { kind: 'jian', held: 'sword', heldItemColor: '#dfe9f2' },
  wp3: { kind: 'luoxuanjian', held: 'saber', heldItemColor: '#9fd0ff' },
  wp4: { kind: 'luoxuanjian', held: 'greatsword', heldItemColor: '#ffb04a' },
  wp5: { kind: 'gong', held: 'bow', heldItemColor: '#c47a3a' },
  wp6: { kind: 'nu', held: 'shotgun', heldItemColor: '#a0764a' },
  wp7: { kind: 'qiang', held: 'rifle', heldItemColor: '#5c6b7a' },
  wp8: { kind: 'qiang', held: 'minigun', heldItemColor: '#8fb0d0' },
  wp9: { kind: 'jian', held: 'katana', heldItemColor: '#8fe8ff' },
  wp10: { kind: 'luoxuanjian', held: 'greatsword', heldItemColor: '#c07aff' },
  wp11: { kind: 'gong', held: 'bow', heldItemColor: '#7fc8f0' },
  wp12: { kind: 'qiang', held: 'raygun', heldItemColor: '#b06aff' },
} as const satisfies Record<string, WeaponLook>;
