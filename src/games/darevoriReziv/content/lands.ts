import type { Art } from '#kit';
import { forest, inkMountains, meadow, scaled, snowfield } from '#kit';
import type { foes } from './figures.ts';
import { abyss, dusk, embers, frost, night } from './palette.ts';

/** What lies before the gate in a level: how it looks far away, and who comes from there. */
interface Land {
  readonly far: Art;
  readonly foe: keyof typeof foes;
}

/** Drawn smaller than it is shown: the mist takes the edges, and the file is a quarter as large. */
const soft = (far: Art) => scaled(0.5, far);

/** By the ids of the levels. */
export const lands = {
  1: { far: meadow(dusk, 1), foe: 'zombie' },
  2: { far: soft(forest(night, 2)), foe: 'bones' },
  3: { far: soft(inkMountains(embers, 1)), foe: 'goblin' },
  4: { far: soft(snowfield(frost, 3)), foe: 'yeti' },
  5: { far: soft(inkMountains(abyss, 4)), foe: 'shade' },
} as const satisfies Readonly<Record<number, Land>>;
