/*
 * Builds two figures from one shared body, scale and action table, so that only path and skin
 * differ.
 */
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';

const body = person();
const actions = { daiji: 'stand', yidong: 'run', tengkong: 'fall' };
const scale = 0.55;

export default [
  figures({ path: 'zuriDevo/1', body, skins: { red: cast.red }, actions, scale }),
  figures({ path: 'zuriDevo/2', body, skins: { blue: cast.blue }, actions, scale }),
];
