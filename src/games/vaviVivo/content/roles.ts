/*
 * Describes four anglers and paints their portraits. `role1` and `role3` start from a shared
 * `cast` look and override single fields, which works only because the overrides follow the
 * spread. The other two are spelled out in full.
 */
import type { Art, Color, PersonLook } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { portrait } from '#shell/content/cast/portrait';
import { stances } from '#shell/content/cast/stances';

/**
 * `look` is used twice, for the portrait here and for the moving figure, so a change alters both.
 */
interface Role {
  readonly look: PersonLook;
  /** Background of the portrait. */
  readonly backgroundColor: Color;
}

/** Anglers that the player can choose, by the name of their picture and figure. */
export const roles: Readonly<Record<string, Role>> = {
  role1: {
    look: { ...cast.boy, hat: 'straw', hatColor: '#f0cf7a', clothes: 'vest' },
    backgroundColor: '#ffd9a0',
  },
  role2: {
    look: {
      hair: 'braid',
      hairColor: '#3a2b45',
      clothes: 'dress',
      coatColor: '#f28aa8',
      trimColor: '#fff0d8',
      trouserColor: '#7fb08a',
      bootColor: '#b8506f',
      mood: 'glad',
    },
    backgroundColor: '#c9e8c0',
  },
  role3: {
    look: { ...cast.cat, hat: 'straw', hatColor: '#e8c46a', coatColor: '#4b8fa8' },
    backgroundColor: '#bfe2f2',
  },
  role4: {
    look: {
      hair: 'bun',
      hairColor: '#eceff4',
      beard: 'long',
      clothes: 'robe',
      coatColor: '#5a7f9a',
      trimColor: '#e8dcc0',
      trouserColor: '#cfd8dc',
      bootColor: '#4a4a58',
      back: 'scarf',
      backItemColor: '#b8506f',
    },
    backgroundColor: '#ddc8f0',
  },
};

/**
 * Keeps the keys of `roles`. The portraits share one stance and size and differ in look and
 * background.
 */
export const rolePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(roles).map(([name, { look, backgroundColor }]) => [
    name,
    portrait(look, backgroundColor, stances.cheers, 56),
  ]),
);
