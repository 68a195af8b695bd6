/*
 * Defines one shared soldier body and the looks that dress it, each a set of changes to common
 * defaults.
 */
import type { PersonLook } from '#kit';
import { person } from '#kit';

export const soldierBody = person({ build: 'stout', carries: 'gun' });

/**
 * `look` is spread last, so it wins over the defaults. Even `hat: undefined` counts, which is how
 * the ox and the bull lose the soldier's hat.
 */
const soldier = (look: PersonLook): PersonLook => ({
  clothes: 'vest',
  hat: 'soldier',
  bootColor: '#3a3a3a',
  ...look,
});

export const soldiers = {
  sergeant: soldier({ head: 'pig', coatColor: '#5f7a3c' }),
  desert: soldier({ head: 'pig', skinColor: '#e8a08a', coatColor: '#c9a05a', hatColor: '#b08a48' }),
  ox: soldier({ head: 'ox', coatColor: '#7a5a3c', hat: undefined }),
  navy: soldier({ head: 'ape', coatColor: '#3f5f8f', hatColor: '#3f5f8f' }),
  raider: soldier({ head: 'pig', coatColor: '#8f3f3a', hat: 'band', hatColor: '#c8403a' }),
  bull: soldier({ head: 'ox', coatColor: '#4a5560', hat: undefined, skinColor: '#6a5a52' }),
} as const satisfies Readonly<Record<string, PersonLook>>;
