import type { Art } from '#kit';
import { forest, inkMountains, meadow, scaled, snowfield } from '#kit';
import type { monsterLooks } from './figures.ts';
import { abyss, dusk, embers, frost, night } from './palette.ts';

/** What lies before the gate in a level: how it looks far away, and who comes from there. */
interface Landscape {
  readonly background: Art;
  readonly monster: keyof typeof monsterLooks;
}

/** Drawn smaller than it is shown: the mist takes the edges, and the file is a quarter as large. */
const halfResolution = (picture: Art) => scaled(0.5, picture);

/** By the ids of the levels. */
export const landscapes = {
  1: { background: meadow(dusk, 1), monster: 'zombie' },
  2: { background: halfResolution(forest(night, 2)), monster: 'bones' },
  3: { background: halfResolution(inkMountains(embers, 1)), monster: 'goblin' },
  4: { background: halfResolution(snowfield(frost, 3)), monster: 'yeti' },
  5: { background: halfResolution(inkMountains(abyss, 4)), monster: 'shade' },
} as const satisfies Readonly<Record<number, Landscape>>;
