import type { PersonLook } from '#kit';
import { person } from '#kit';

export const mechaBody = person({ build: 'strong', carries: 'gun' });

export const mechaLook: PersonLook = {
  head: 'robot',
  skin: '#ffc83d',
  clothes: 'metal',
  coat: '#ff8a3d',
  trousers: '#5a6b7c',
  boots: '#3d4a58',
  gloves: '#ffc83d',
};
