import type { Color } from '#kit';

/** Colours of one of the five seas. */
export interface Sea {
  readonly name: string;
  /** From the top down to the horizon. */
  readonly sky: readonly [Color, Color, Color];
  readonly sun: Color;
  readonly clouds: Color;
  /** The water seen from the boat: at the horizon and next to the hull. */
  readonly surface: readonly [Color, Color];
  /** The water during a dive, from the surface down to the sea floor. */
  readonly water: readonly Color[];
}

/** The five seas by map id. */
export const seas: readonly Sea[] = [
  {
    name: '冰海',
    sky: ['#7cb8ea', '#bfe2f7', '#fff1f4'],
    sun: '#fff6d8',
    clouds: '#ffffff',
    surface: ['#a9e0ee', '#4fb6d8'],
    water: ['#49b4d6', '#2a8fc4', '#1f6aa6', '#1a4a80', '#15305c', '#101f40'],
  },
  {
    name: '碧海',
    sky: ['#3fa4ec', '#8fd4f8', '#e6f8ff'],
    sun: '#fff3b0',
    clouds: '#ffffff',
    surface: ['#6fd6e6', '#1fa0d8'],
    water: ['#1f9fd6', '#147cc0', '#0f5a9c', '#0f3f78', '#0e2a56', '#0b1a3a'],
  },
  {
    name: '江口',
    sky: ['#f08a5a', '#ffc27a', '#fff0c0'],
    sun: '#ffe9a0',
    clouds: '#ffe2c8',
    surface: ['#f4c98a', '#4f9f8c'],
    water: ['#4a9c86', '#2f7f74', '#246460', '#1c4a4c', '#163438', '#102226'],
  },
  {
    name: '仙海',
    sky: ['#5a4fb0', '#b07fd8', '#ffd0e8'],
    sun: '#fff0ff',
    clouds: '#f6d8ff',
    surface: ['#e0a8e8', '#6a78d8'],
    water: ['#6474d6', '#5a5cc0', '#5548a4', '#463882', '#322a62', '#1f1c44'],
  },
  {
    name: '怒海',
    sky: ['#2c2f4e', '#5b4a66', '#d0705a'],
    sun: '#ffb070',
    clouds: '#6a6684',
    surface: ['#a86a62', '#2f6c78'],
    water: ['#2b6672', '#1f4f60', '#1a3c50', '#182c40', '#141e30', '#0c1220'],
  },
];

/** Pages of a controller with one page per sea. Use them with `pages: { sea: bySea((sea) => ({ art: … })) }`. */
export const seaPages = seas.map((_, map) => `${map}`);

export const bySea = <T>(valueFor: (sea: Sea, map: number) => T): Record<string, T> =>
  Object.fromEntries(seas.map((sea, map) => [`${map}`, valueFor(sea, map)]));
