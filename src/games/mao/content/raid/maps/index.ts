import { desertVillage } from './desertVillage.ts';
import { harbour } from './harbour.ts';
import { raidMap } from './raidMap.ts';
import { ruinedCity } from './ruinedCity.ts';
import { snowBase } from './snowBase.ts';

/** In the order of the pages of the start window. */
export const plans = [desertVillage, harbour, snowBase, ruinedCity] as const;

export const raidMaps = plans.map((plan, id) => raidMap(id, plan));
