import type { PersonLook } from '#kit';

/** Clothes of the player for each armour. The keys are picture names in the item table. */
export const armours: Readonly<Record<string, PersonLook>> = {
  cloth: { clothes: 'vest', coat: '#c98a5a', trim: '#f5e2c0' },
  iron: { clothes: 'armour', coat: '#b9c6d3', trim: '#5c7bd0' },
  bone: { clothes: 'armour', coat: '#f3ecdc', trim: '#c9424a' },
  dragon: { clothes: 'armour', coat: '#d8503f', trim: '#ffd23f' },
  frost: { clothes: 'armour', coat: '#8fd8f5', trim: '#ffffff' },
  star: { clothes: 'armour', coat: '#7a4fd0', trim: '#ffe06a' },
};
