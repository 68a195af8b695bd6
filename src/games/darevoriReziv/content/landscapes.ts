import type { Art } from '#kit';
import { forest, meadow, mistyMountainsWithTrees, scaled, snowfield } from '#kit';
import type { monsterLooks } from './figures.ts';
import { abyss, dusk, embers, frost, night } from './palette.ts';

/** The background of a level, and the monster that the result windows show with it. */
interface Landscape {
  readonly background: Art;
  readonly monster: keyof typeof monsterLooks;
}

/** Backgrounds in mist may be blurred, so they are drawn at half their size. The file is a quarter as large. */
const halfResolution = (picture: Art) => scaled(0.5, picture);

/** By level id. */
export const landscapes = {
  1: { background: meadow(dusk, 1), monster: 'zombie' },
  2: { background: halfResolution(forest(night, 2)), monster: 'bones' },
  3: { background: halfResolution(mistyMountainsWithTrees(embers, 1)), monster: 'goblin' },
  4: { background: halfResolution(snowfield(frost, 3)), monster: 'yeti' },
  5: { background: halfResolution(mistyMountainsWithTrees(abyss, 4)), monster: 'shade' },
} as const satisfies Readonly<Record<number, Landscape>>;
