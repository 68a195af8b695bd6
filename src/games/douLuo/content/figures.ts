import type { PersonLook } from '#kit';
import { figures, person } from '#kit';

export const hunterBody = person({ carries: 'blade' });

/** The held item is drawn separately. */
export const hunter: PersonLook = {
  hair: 'spiky',
  hairColor: '#3a4a8a',
  mood: 'glad',
  clothes: 'vest',
  coat: '#4f58c8',
  trim: '#ffd65c',
  trousers: '#35406b',
  boots: '#6a4a3a',
  gloves: '#7a5a44',
  back: 'cape',
  backColor: '#d9506a',
};

export default figures({
  path: 'DL/tafangrenwu',
  body: hunterBody,
  skins: { plain: hunter },
  actions: { daiji: 'stand', yidong: 'run', gongji: 'blade' },
  scale: 0.8,
});
