/*
 * Defines the hunter's body and look once, then combines them into animated figures.
 */
import type { PersonLook } from '#kit';
import { figures, person } from '#kit';

/**
 * Exported apart from the look, because still pictures need both without the animations.
 */
export const hunterBody = person({ carries: 'blade' });

/** The held item is drawn separately. */
export const hunter: PersonLook = {
  hair: 'spiky',
  hairColor: '#3a4a8a',
  mood: 'glad',
  clothes: 'vest',
  coatColor: '#4f58c8',
  trimColor: '#ffd65c',
  trouserColor: '#35406b',
  bootColor: '#6a4a3a',
  gloveColor: '#7a5a44',
  back: 'cape',
  backItemColor: '#d9506a',
};

/**
 * Each key under `actions` selects a movement of the body.
 */
export default figures({
  path: 'DL/tafangrenwu',
  body: hunterBody,
  skins: { plain: hunter },
  actions: { daiji: 'stand', yidong: 'run', gongji: 'blade' },
  scale: 0.8,
});
