import type { Color, PersonLook } from '#kit';

export interface Armour extends PersonLook {
  readonly clothes: 'vest' | 'armour';
  readonly coatColor: Color;
  readonly trimColor: Color;
}

/** Clothes of the player for each armour. The keys are picture names in the item table. */
export const armours: Readonly<Record<string, Armour>> = {
  cloth: { clothes: 'vest', coatColor: '#c98a5a', trimColor: '#f5e2c0' },
  iron: { clothes: 'armour', coatColor: '#b9c6d3', trimColor: '#5c7bd0' },
  bone: { clothes: 'armour', coatColor: '#f3ecdc', trimColor: '#c9424a' },
  dragon: { clothes: 'armour', coatColor: '#d8503f', trimColor: '#ffd23f' },
  frost: { clothes: 'armour', coatColor: '#8fd8f5', trimColor: '#ffffff' },
  star: { clothes: 'armour', coatColor: '#7a4fd0', trimColor: '#ffe06a' },
};
