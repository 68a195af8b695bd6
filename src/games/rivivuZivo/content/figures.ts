/*
 * Registers a figure path with the smoke run as its body and green as its one skin.
 */
import { figures } from '#kit';
import { smoke } from './run/smoke.ts';

export default figures({ path: 'RivivuZivo/yan', body: smoke, skins: { green: '#4fe39a' } });
