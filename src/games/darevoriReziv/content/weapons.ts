import type { PersonLook } from '#kit';

/** The ways to strike, as the table's `Act` names them: each has a skin, a slot and an attack of the player's own. */
export const ways = ['jian', 'gong', 'luoxuanjian', 'nu', 'qiang'] as const;
export type Way = (typeof ways)[number];

type Weapon = Required<Pick<PersonLook, 'held' | 'heldColor'>> & { readonly way: Way };

/** By the names that the table has for their pictures. */
export const weapons = {
  wp1: { way: 'jian', held: 'sword', heldColor: '#d9a566' },
  wp2: { way: 'jian', held: 'sword', heldColor: '#dfe9f2' },
  wp3: { way: 'luoxuanjian', held: 'saber', heldColor: '#9fd0ff' },
  wp4: { way: 'luoxuanjian', held: 'greatsword', heldColor: '#ffb04a' },
  wp5: { way: 'gong', held: 'bow', heldColor: '#c47a3a' },
  wp6: { way: 'nu', held: 'shotgun', heldColor: '#a0764a' },
  wp7: { way: 'qiang', held: 'rifle', heldColor: '#5c6b7a' },
  wp8: { way: 'qiang', held: 'minigun', heldColor: '#8fb0d0' },
  wp9: { way: 'jian', held: 'katana', heldColor: '#8fe8ff' },
  wp10: { way: 'luoxuanjian', held: 'greatsword', heldColor: '#c07aff' },
  wp11: { way: 'gong', held: 'bow', heldColor: '#7fc8f0' },
  wp12: { way: 'qiang', held: 'raygun', heldColor: '#b06aff' },
} as const satisfies Record<string, Weapon>;
