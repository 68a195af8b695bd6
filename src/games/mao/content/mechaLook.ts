/*
 * Describes the mecha as a strong figure with a gun and gives the robot parts and colours for it.
 */
import type { PersonLook } from '#kit';
import { person } from '#kit';

export const mechaBody = person({ build: 'strong', carries: 'gun' });

export const mechaLook: PersonLook = {
  head: 'robot',
  skinColor: '#ffc83d',
  clothes: 'metal',
  coatColor: '#ff8a3d',
  trouserColor: '#5a6b7c',
  bootColor: '#3d4a58',
  gloveColor: '#ffc83d',
};
