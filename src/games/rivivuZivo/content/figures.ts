import { figures } from '#kit';
import { casing } from './run/casing.ts';
import { smoke } from './run/smoke.ts';

export default [
  figures({ path: 'RivivuZivo/yan', body: smoke, skins: { green: '#4fe39a' } }),
  figures({ path: 'Dav/danke', body: casing, skins: { brass: null } }),
];
