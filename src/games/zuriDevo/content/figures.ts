import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';

const body = person();
const { fall } = body.moves;
const actions = {
  daiji: 'stand',
  yidong: 'run',
  // Whoever hangs in the air throws no shadow at the feet.
  tengkong: { ...fall!, looks: { ...fall!.looks, shadow: { 0: null } } },
};
const scale = 0.55;

export default [
  figures({ path: 'zuriDevo/1', body, skins: { red: cast.red }, actions, scale }),
  figures({ path: 'zuriDevo/2', body, skins: { blue: cast.blue }, actions, scale }),
];
